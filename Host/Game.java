package host;

/** The client, as its host drives it. Platform/Android/README.md says when, and on which thread. */
public final class Game {
    public static final int DOWN = 0, MOVED = 1, UP = 2, CANCELLED = 3; // touches
    public static final int BACK = 0, MENU = 1; // keys

    static {
        System.loadLibrary("client");
    }

    /** Does nothing by itself: the first use of the class loads the client. */
    public static void load() {}

    /** On a phone alone: the app's AssetManager, which reads what is installed. */
    public static native void assets(Object manager);

    public static native void folders(String installed, String writable);

    public static native void start(int width, int height);

    public static native boolean frame(); // false: the game has ended

    public static native void touch(int phase, int id, float x, float y); // pixels from the surface's top left

    public static native void key(int which);

    public static native void typed(String text); // whole words; "\n" is the keyboard's last key

    public static native void erased(); // one character

    /** 0 will show, 1 shown, 2 will hide, 3 hidden; how many pixels of the surface it covers, 0 if that isn't known. */
    public static native void keyboard(int phase, float height);

    public static native void background();

    public static native void foreground();

    public static native void surfaceGone();

    public static native void lowMemory();

    public static native void closed();

    private Game() {}
}
