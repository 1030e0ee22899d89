package host;

/** A window of the desktop in place of the phone's surface. Without a display it works unseen. */
final class Window {
    static {
        System.loadLibrary("window"); // first, and the client with it: so both see the same statics
        Game.load();
    }

    static native boolean open(int width, int height);

    static native void poll(); // hands on what the player did

    static native void swap();

    static native boolean save(String png);

    static native void clipboard(String text);

    static native void keyboard(boolean open);

    static native String font();

    static native void close();

    /** Whether nothing moves any more, and every picture is there. */
    static native boolean settled();

    /** Milliseconds, as the game knows them. */
    static native long now();

    /** What it takes for them from now on; 0: the real ones. */
    static native void time(long now);

    /** Whether the client is still on its way to the login window, or loads what the game needs behind it. */
    static native boolean loading();

    /** Opens one of the client's own windows, by its number or name; else says why not. */
    static native String show(String name);

    static native boolean shown(String name);

    /** The names of all windows. */
    static native String all();

    /** Hides whatever lies over the world. */
    static native void hide();

    /** Goes past the login window: nothing is shown, and the game server of this machine speaks. */
    static native void enter(int port);

    /** The middle of a control in pixels, or null when there is none to be seen: "Dialog_Login/Button_Close". */
    static native float[] find(String path);

    /** A line for the path of each button that can be tapped now. */
    static native String buttons();

    /** The same for the tabs among them. */
    static native String tabs();

    /** Whether the page behind this tab is open. */
    static native boolean chosen(String path);

    /** What comes by itself while he reads a window: somebody speaks, something is told in passing. No other lies on it. */
    static native void bustle(String window);

    private Window() {}
}
