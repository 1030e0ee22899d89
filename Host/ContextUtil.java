package host;

import java.io.File;
import java.io.IOException;
import java.nio.file.Files;
import java.nio.file.Path;
import javax.xml.parsers.DocumentBuilderFactory;
import org.w3c.dom.NodeList;

/** The device and the installation. */
final class ContextUtil {
    static String settings; // the client's settings file
    static Path voice; // what the microphone hears; null: there is none

    private static String password = "";

    static int getNumCores() {
        return Runtime.getRuntime().availableProcessors();
    }

    static long getMemsFree() throws IOException {
        for (String line : Files.readAllLines(Path.of("/proc/meminfo")))
            if (line.startsWith("MemAvailable:")) return Long.parseLong(line.replaceAll("\\D", "")) * 1024;
        return 0;
    }

    static int phoneNetType() {
        return 1;
    }

    static String phoneModel() {
        return "desktop";
    }

    static String getAndroidPhoneInfo() {
        return System.getProperty("os.name") + " " + System.getProperty("os.version");
    }

    static String GetVersion() throws Exception {
        return setting("version");
    }

    static String GetLibVersion() throws Exception {
        return setting("libversion");
    }

    static String getSPID() {
        return "local";
    }

    static void copyStr2Clipboard(String text) {
        Window.clipboard(text);
    }

    /** The file that is being recorded, in a folder of its own: the client deletes that when it has read it. */
    static String startRecording() throws IOException {
        if (voice == null) return "";
        return Files.copy(voice, Files.createTempDirectory("voice").resolve("voice.amr")).toString();
    }

    static void stopRecording() {}

    static void keepPassword(String text) { // gone at the end
        password = text;
    }

    static String keptPassword() {
        return password;
    }

    private static String setting(String name) throws Exception {
        NodeList found = DocumentBuilderFactory.newInstance().newDocumentBuilder().parse(new File(settings))
                .getElementsByTagName(name);
        return found.getLength() == 0 ? "" : found.item(0).getTextContent();
    }

    private ContextUtil() {}
}
