package host;

/** The client, as the host drives it. All calls but those about input come from the thread that owns the GL context. */
final class Game {
    static final int DOWN = 0, MOVED = 1, UP = 2, CANCELLED = 3; // touches
    static final int BACK = 0, MENU = 1; // keys

    static {
        System.loadLibrary("client");
    }

    /** Does nothing by itself: the first use of the class loads the client. */
    static void load() {}

    /** Only on a phone, and first: the app's AssetManager. What is installed lies there; its folder is "assets/". */
    static native void assets(Object manager);

    static native void folders(String installed, String writable);

    static native void start(int width, int height); // at each new surface

    static native boolean frame(); // false: the game has ended

    static native void touch(int phase, int id, float x, float y); // pixels from the top left

    static native void key(int which);

    static native void typed(String text);

    static native void erased();

    static native void keyboard(int phase, float height); // 0 will show, 1 shown, 2 will hide, 3 hidden; pixels

    static native void background();

    static native void foreground();

    static native void surfaceGone();

    static native void lowMemory();

    static native void closed();

    private Game() {}
}
