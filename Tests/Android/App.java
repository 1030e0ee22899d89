package host;

import java.util.concurrent.Executors;
import java.util.concurrent.ScheduledExecutorService;
import java.util.concurrent.ScheduledFuture;
import java.util.concurrent.TimeUnit;

/** An activity of the phone's app: what it calls, when, and on which thread. */
final class App {
    static final int WIDTH = 1280, HEIGHT = 720;

    /** It has the drawing context, and outlives each activity, as the game does. */
    private static final ScheduledExecutorService game = Executors.newSingleThreadScheduledExecutor();
    private static ScheduledFuture<?> frames;
    private static App shown; // whose surface the game draws on

    void onCreate(AssetManager assets, String files) {
        Game.assets(assets);
        Game.folders("assets/", files);
    }

    void onResume() {
        Game.foreground();
    }

    void surfaceChanged() {
        game.execute(() -> {
            shown = this;
            Surface.open(WIDTH, HEIGHT);
            Game.start(WIDTH, HEIGHT);
            if (frames == null) frames = game.scheduleWithFixedDelay(App::frame, 0, 1, TimeUnit.MILLISECONDS);
        });
    }

    /** Also without a surface: the game goes on. */
    private static void frame() {
        if (!Game.frame()) System.exit(0); // it starts once in a process
        if (shown != null) Surface.swap();
    }

    void onTouch(int phase, int finger, float x, float y) {
        Game.touch(phase, finger, x, y);
    }

    void onPause() {
        Game.background();
    }

    void surfaceDestroyed() throws Exception {
        game.submit(() -> {
            if (shown != this) return; // a new activity was faster
            Game.surfaceGone();
            Surface.close();
            shown = null;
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
