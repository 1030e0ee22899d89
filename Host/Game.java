package host;

/**
 * The client, as the host drives it. What is about files, input and memory may come on any thread, all else on the one that
 * owns the GL context.
 */
public final class Game {
    public static final int DOWN = 0, MOVED = 1, UP = 2, CANCELLED = 3; // touches
    public static final int BACK = 0, MENU = 1; // keys

    static {
        System.loadLibrary("client");
    }

    /** Does nothing by itself: the first use of the class loads the client. */
    public static void load() {}

    /** On a phone alone, and first: the app's AssetManager, which reads what is installed. Its folder is "assets/". */
    public static native void assets(Object manager);

    public static native void folders(String installed, String writable);

    public static native void start(int width, int height); // at each new surface, which has 8 bits of stencil

    public static native boolean frame(); // false: the game has ended, and its process has to: it starts once in each

    public static native void touch(int phase, int id, float x, float y); // pixels from the top left

    public static native void key(int which);

    public static native void typed(String text);

    public static native void erased();

    public static native void keyboard(int phase, float height); // 0 will show, 1 shown, 2 will hide, 3 hidden; pixels

    public static native void background();

    public static native void foreground();

    public static native void surfaceGone();

    public static native void lowMemory();

    public static native void closed();

    private Game() {}
}
