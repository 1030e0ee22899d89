package host;

import java.io.IOException;
import java.nio.file.Files;
import java.nio.file.Path;
import java.util.ArrayList;
import java.util.HashMap;
import java.util.List;
import java.util.Map;

/** The whole client in the desktop's host, with results from many threads while it runs. */
final class HostTest {
    private static final int THREADS = 8, EACH = 1250;

    public static void main(String[] words) throws IOException {
        Checks.load();
        Checks.expect(true, Window.open(800, 480));
        Game.folders(words[0], words[1]);
        ContextUtil.settings = words[0] + "config_sorvan.xml";
        Game.start(800, 480);
        Game.start(800, 480); // a new surface
        Checks.expect(1L, Checks.lines("InitStaticMemeber Begin"));
        Checks.expect(ContextUtil.getNumCores() + "|desktop|战士😀", Checks.answers());

        Checks.expect("game game game page game ", Checks.pages());
        Checks.expect("[0 0 0 0, loading.html, Finance, show, mycz?serverid=3&money=30, close]", KPWebView.log.toString());
        Checks.pay();
        Checks.expect(3L, Checks.lines("--jni  callback----event code"));
        record(Path.of(words[0], "version.txt"));

        reachLogin();

        Checks.listen();
        List<Thread> threads = new ArrayList<>();
        for (int code = 1000; code < 1000 + THREADS; ++code) threads.add(post(code));
        while (threads.stream().anyMatch(Thread::isAlive)) Checks.expect(true, Game.frame());
        Checks.expect(true, Game.frame());
        Checks.expect(THREADS * EACH, Checks.delivered());

        Game.closed();
        while (Game.frame()) {}
        Window.close();
    }

    /** The publisher's answer leads to the login, which lets the packages come first. */
    private static void reachLogin() {
        Checks.expect(true, Game.frame());
        new Thread(() -> QrtnInterfaces.callJni(1, new HashMap<>())).start();
        while (Checks.lines("/updatapacket.zip start") == 0) Checks.expect(true, Game.frame());
        Checks.expect(1L, Checks.lines("the not auto login Loginstatue shut down"));
        Checks.expect(0L, Checks.lines("CGamePro_Login::Init"));
    }

    private static void record(Path voice) throws IOException {
        Checks.expect("", Checks.record());
        ContextUtil.voice = voice;
        Path recorded = Path.of(Checks.record());
        Checks.expect(-1L, Files.mismatch(voice, recorded));
        Files.delete(recorded);
        Files.delete(recorded.getParent()); // its own
    }

    private static Thread post(int code) {
        Thread thread = new Thread(() -> {
            for (int n = 0; n < EACH; ++n)
                QrtnInterfaces.callJni(code, new HashMap<>(Map.of("n", "" + n, "text", "战士😀")));
        });
        thread.start();
        return thread;
    }
}
