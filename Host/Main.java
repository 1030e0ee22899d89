package host;

import java.nio.file.Path;
import java.util.ArrayList;
import java.util.Arrays;
import java.util.Iterator;
import java.util.List;

/** Runs the client in a window of this desktop, and does what the options of ./run ask for. */
public final class Main {
    private static final int QUIET_STEPS = 20; // so long an answer of the local server may take
    private static final double LONG_TOUCH = 0.8; // seconds
    private static final int LOADING_STEPS = 1200; // without its server the client tries for ever

    private int width = 1280, height = 720;
    private String installed, writable, account = "player", picture, pictures;
    private int page; // of the window that is being pictured
    private boolean windows; // some were named
    private boolean filmed; // then it ends, as it does with a picture
    private final List<Runnable> deeds = new ArrayList<>(); // in the order given, each on a settled screen

    /** Ends the run with one line and exit code 1. */
    private static final class Stop extends RuntimeException {
        Stop(String reason) {
            super(reason);
        }
    }

    public static void main(String[] words) {
        Thread.setDefaultUncaughtExceptionHandler((thread, thrown) -> {
            if (thrown instanceof Stop) System.err.println(thrown.getMessage());
            else thrown.printStackTrace();
        });
        new Main(List.of(words)).run();
    }

    private Main(List<String> words) {
        for (Iterator<String> word = words.iterator(); word.hasNext();) {
            String option = word.next();
            if (!word.hasNext()) throw new Stop(option + " needs a value");
            String value = word.next();
            switch (option) {
                case "--installed" -> installed = value;
                case "--writable" -> writable = value;
                case "--settings" -> ContextUtil.settings = value;
                case "--voice" -> ContextUtil.voice = Path.of(value);
                case "--account" -> account = value;
                case "--picture" -> picture = value;
                case "--pictures" -> pictures = value;
                case "--size" -> size(value);
                case "--enter" -> deeds.add(0, () -> Window.enter(Integer.parseInt(value)));
                case "--tap" -> deeds.add(() -> tap(value, 0));
                case "--double" -> deeds.add(() -> {
                    tap(value, 0);
                    step();
                    tap(value, 0);
                });
                case "--hold" -> deeds.add(() -> tap(value, LONG_TOUCH));
                case "--swipe" -> deeds.add(() -> swipe(value));
                case "--wait" -> deeds.add(() -> pass(seconds(value)));
                case "--film" -> filmed = deeds.add(() -> film(value));
                case "--window" -> {
                    windows = true;
                    deeds.add(() -> show(value));
                }
                case "--type" -> deeds.add(() -> type(value));
                default -> throw new Stop("unknown option " + option);
            }
        }
    }

    private void run() {
        if (!Window.open(width, height)) throw new Stop("there can be no window");
        endWithTheProcess(Thread.currentThread());
        try {
            Game.folders(installed, writable);
            Game.start(width, height);
            QrtnInterfaces.logIn(account);
            play();
        } finally {
            Game.closed();
            while (Game.frame()) {}
            Window.close();
        }
    }

    private void play() {
        for (Runnable deed : deeds) {
            settle();
            deed.run();
        }
        if (pictures != null) {
            if (!windows) for (String name : Window.all().split(" ")) show(name);
            return;
        }
        if (picture == null) {
            while (!filmed && step()) {}
            return;
        }
        settle();
        save(picture);
    }

    /** Whoever ends the process lets the client come to its end first. */
    private static void endWithTheProcess(Thread game) {
        Runtime.getRuntime().addShutdownHook(new Thread(() -> {
            Game.closed();
            try {
                game.join(5000);
            } catch (InterruptedException stopped) {
                return;
            }
        }));
    }

    private static boolean step() {
        Window.swap();
        Window.poll();
        return Game.frame();
    }

    private static void settle() {
        int quiet = 0;
        for (int patience = LOADING_STEPS; quiet < QUIET_STEPS; quiet = Window.settled() ? quiet + 1 : 0) {
            if (!step()) throw new Stop("the client has ended early");
            if (Window.loading() && --patience > 0) quiet = 0;
        }
    }

    private void size(String text) {
        if (!text.matches("\\d{1,5}x\\d{1,5}")) throw new Stop("no size: " + text);
        width = Integer.parseInt(text.substring(0, text.indexOf('x')));
        height = Integer.parseInt(text.substring(text.indexOf('x') + 1));
    }

    private static double seconds(String text) {
        if (!text.matches("\\d{1,4}(\\.\\d+)?")) throw new Stop("no time: " + text);
        return Double.parseDouble(text);
    }

    private static void pass(double seconds) {
        for (long end = System.nanoTime() + (long) (seconds * 1e9); System.nanoTime() < end;)
            if (!step()) throw new Stop("the client has ended early");
    }

    /** What lasts a moment, such as a blow, is seen in one of them: the game's time waits for each picture. */
    private static void film(String folder) {
        final int pictures = 50, steps = 3;
        long time = Window.now();
        for (int n = 0; n < pictures; n++) {
            for (int each = 0; each < steps; each++) {
                Window.time(time += 100 / steps);
                if (!step()) throw new Stop("the client has ended early");
            }
            save(String.format("%s/%02d.png", folder, n));
        }
        Window.time(0);
    }

    private static void swipe(String way) {
        if (!way.matches("\\d{1,5}(,\\d{1,5}){3}")) throw new Stop("no way: " + way);
        final int moves = 8; // a list follows a finger, it doesn't jump after it
        int[] at = Arrays.stream(way.split(",")).mapToInt(Integer::parseInt).toArray();
        Game.touch(Game.DOWN, 0, at[0], at[1]);
        for (int n = 1; n <= moves; n++) {
            step();
            Game.touch(Game.MOVED, 0, at[0] + (at[2] - at[0]) * n / moves, at[1] + (at[3] - at[1]) * n / moves);
        }
        step();
        Game.touch(Game.UP, 0, at[2], at[3]);
    }

    private static void tap(String place, double held) {
        if (place.equals("back")) {
            Game.key(Game.BACK);
            return;
        }
        float[] at = Window.find(place);
        if (place.matches("\\d{1,5},\\d{1,5}")) {
            String[] numbers = place.split(",");
            at = new float[] {Integer.parseInt(numbers[0]), Integer.parseInt(numbers[1])};
        }
        if (at == null) throw new Stop("not to be seen: " + place + "; there are:" + Window.buttons());
        Game.touch(Game.DOWN, 0, at[0], at[1]);
        step();
        pass(held);
        Game.touch(Game.UP, 0, at[0], at[1]);
    }

    private void show(String name) {
        String reason = Window.show(name);
        if (reason != null) throw new Stop(reason);
        settle();
        if (!Window.shown(name)) System.err.println(name + " shows nothing yet");
        if (pictures == null) return;
        Window.bustle(name);
        settle();
        save(pictures + "/" + name + ".png");
        page = 1;
        turnPages(name, 0);
        Window.hide();
    }

    /** Saves a picture of each other page, and first of those inside this one: their tabs lie deeper than its own. */
    private void turnPages(String name, int outside) {
        List<String> inside = Window.tabs().trim().lines().map(String::strip).filter(tab -> depth(tab) > outside).toList();
        if (inside.isEmpty()) return;
        int depth = inside.stream().mapToInt(Main::depth).min().getAsInt();
        List<String> others = inside.stream().filter(tab -> depth(tab) == depth && !Window.chosen(tab)).toList();
        turnPages(name, depth);
        for (String tab : others) {
            if (!Window.shown(name) || Window.find(tab) == null) continue;
            tap(tab, 0);
            settle();
            save(String.format("%s/%s_%02d.png", pictures, name, ++page));
            turnPages(name, depth);
        }
    }

    private static int depth(String path) {
        return path.split("/").length;
    }

    private static void save(String png) {
        if (!Window.save(png)) throw new Stop("no picture in " + png);
    }

    private static void type(String text) {
        Game.typed(text.replace("\\n", "\n"));
    }
}
