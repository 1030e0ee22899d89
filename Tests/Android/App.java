package host;

import java.util.concurrent.Executors;
import java.util.concurrent.ScheduledExecutorService;
import java.util.concurrent.ScheduledFuture;
import java.util.concurrent.TimeUnit;

/** An activity of the phone's app: what it calls, when, and on which thread. */
final class App {
    static final int WIDTH = 1280, HEIGHT = 720;

    /** The game's thread. It outlives each activity, as the game does. */
    private static final ScheduledExecutorService game = Executors.newSingleThreadScheduledExecutor();
    private static ScheduledFuture<?> frames;
    private static boolean visible;

    void onCreate(AssetManager assets, String files) {
        Game.assets(assets);
        Game.folders("assets/", files);
    }

    void onResume() {
        game.execute(Game::foreground);
    }

    void surfaceChanged() {
        game.execute(() -> {
            visible = Surface.open(WIDTH, HEIGHT);
            Game.start(WIDTH, HEIGHT);
            if (frames == null) frames = game.scheduleWithFixedDelay(App::frame, 0, 1, TimeUnit.MILLISECONDS);
        });
    }

    /** Also without a surface: the game goes on. */
    private static void frame() {
        if (!Game.frame()) System.exit(0); // it starts once in a process
        if (visible) Surface.swap();
    }

    void onTouch(int phase, int finger, float x, float y) {
        Game.touch(phase, finger, x, y);
    }

    void onPause() {
        game.execute(Game::background);
    }

    void surfaceDestroyed() throws Exception {
        game.submit(() -> {
            Game.surfaceGone();
            Surface.close();
            visible = false;
        }).get(); // nothing may be drawn any more
    }

    void onTrimMemory() {
        Game.lowMemory();
    }

    /** What is to be seen. */
    int[] picture() throws Exception {
        return game.submit(() -> Surface.pixels(WIDTH, HEIGHT)).get();
    }
}
