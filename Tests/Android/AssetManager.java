package host;

import java.lang.ref.Cleaner;

/** The phone's reader of what an app was packed with. It ends when Java has dropped it. */
final class AssetManager {
    private static final Cleaner cleaner = Cleaner.create();
    private final long reader;

    AssetManager(String folder) {
        long opened = reader = open(folder);
        cleaner.register(this, () -> close(opened));
    }

    private static native long open(String folder);

    private static native void close(long reader);
}
