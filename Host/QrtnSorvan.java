package host;

/** Sharing with friends. */
final class QrtnSorvan {
    static void shareToQQ(String title, String text, String address, String picture) {
        System.out.println("shared: " + String.join(", ", title, text, address, picture));
    }

    static void onNativeCrashed() {}

    private QrtnSorvan() {}
}
