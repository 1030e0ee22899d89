package host;

/** The phone's surface, with a drawing context for the thread that opens it. */
final class Surface {
    static native boolean open(int width, int height);

    static native void swap();

    /** What is to be seen, row by row, a number for each pixel: red in its lowest byte, then green and blue. */
    static native int[] pixels(int width, int height);

    static native void close();

    private Surface() {}
}
