package host;

import java.awt.image.BufferedImage;
import java.io.File;
import java.util.stream.IntStream;
import javax.imageio.ImageIO;

/** He goes from the login into the village, and is there again whenever the phone has made the activity anew. */
final class AppTest {
    public static void main(String[] words) throws Exception {
        System.loadLibrary("android"); // the phone's own
        App app = open(words[0], words[1]);
        QrtnInterfaces.logIn("player");
        while (!isVillage(app.picture())) {
            tap(app, 710, 640); // there lies the red button of each window on the way, and in the village the ground
            if (!isVillage(app.picture())) tap(app, 984, 60); // and there what closes the news
        }
        int[] before = settled(app);

        app.onPause();
        app.surfaceDestroyed();
        app.onTrimMemory();
        Thread.sleep(1000);
        System.gc(); // with the first AssetManager
        app = open(words[0], words[1]);
        while (!alike(before, settled(app))) {}

        App old = app;
        old.onPause();
        app = open(words[0], words[1]);
        old.surfaceDestroyed(); // later than the new one's comes, if he is quick
        while (!alike(before, settled(app))) {}
        save(app.picture(), words[2]);
        Game.closed();
    }

    private static App open(String installed, String files) {
        App app = new App();
        app.onCreate(new AssetManager(installed), files);
        app.onResume();
        app.surfaceChanged();
        return app;
    }

    private static void tap(App app, int x, int y) throws Exception {
        app.onTouch(Game.DOWN, 0, x, y);
        Thread.sleep(100);
        app.onTouch(Game.UP, 0, x, y);
        Thread.sleep(400);
    }

    /** A third of it is grass, as of nothing else. */
    private static boolean isVillage(int[] picture) {
        return IntStream.of(picture).filter(pixel -> (pixel >> 8 & 255) > Math.max(pixel & 255, pixel >> 16 & 255)).count()
                > picture.length / 3;
    }

    /** But for what moves. */
    private static boolean alike(int[] one, int[] other) {
        return IntStream.range(0, one.length).filter(n -> one[n] != other[n]).count() < one.length / 10;
    }

    private static int[] settled(App app) throws Exception {
        for (int[] before = app.picture();;) {
            Thread.sleep(500);
            int[] now = app.picture();
            if (alike(before, now)) return now;
            before = now;
        }
    }

    private static void save(int[] pixels, String png) throws Exception {
        BufferedImage picture = new BufferedImage(App.WIDTH, App.HEIGHT, BufferedImage.TYPE_INT_BGR);
        picture.getRaster().setDataElements(0, 0, App.WIDTH, App.HEIGHT, pixels);
        ImageIO.write(picture, "png", new File(png));
    }
}
