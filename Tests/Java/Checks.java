package host;

/** How the Java tests look into the client. */
final class Checks {
    static {
        System.loadLibrary("checks");
    }

    /** The first use of the class comes before the client's, to hear its first lines. */
    static void load() {}

    static native String log(); // everything so far

    static native String answers(); // cores, model and kept password, as the client gets them

    static native void listen(); // to the results 1000 to 1007

    static native int delivered(); // of these, in their order

    static native void pay();

    static native String record(); // the file

    static native String pages(); // what is to be seen while the publisher's pages open and close

    static void expect(Object expected, Object actual) {
        if (!expected.equals(actual)) throw new AssertionError("expected " + expected + ", not " + actual);
    }

    /** How often the client has logged a line that contains the text. */
    static long lines(String text) {
        return log().lines().filter(line -> line.contains(text)).count();
    }

    private Checks() {}
}
