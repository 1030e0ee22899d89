// The way to the host and through it to the publisher: the device, texts of the installation, voice, and commands whose
// results come back later. This one answers where there is no Java; Platform/Android asks the host.
#pragma once

using StringMap = std::map<std::string, std::string>;

struct PlatformResult {
    int code = 0;
    StringMap values;
};

enum NET_KIND : int { NET_Wifi = 1, NET_Mobile }; // as the phone tells it

class CPlatformHelper {
public:
    using ResultFunction = std::function<void(StringMap&)>;
    using ParamFunction = std::function<bool(StringMap&)>;

    CPlatformHelper();
    virtual ~CPlatformHelper() = default;
    static CPlatformHelper* sharedHelper(); // from any thread

    // The device.
    virtual int getCpuNum() { return 2; }
    virtual int64_t getMensFree() { return 0; }     // bytes; 0: not known
    virtual int phoneNetType() { return NET_Wifi; } // a NET_KIND
    virtual std::string getOSVersion() { return "0"; }
    virtual std::string getPhoneNum() { return "00-00-00-00-00-00-00-00"; }
    virtual std::string getNetType() { return "0"; }
    virtual std::string getAndroidPhoneInfo() { return ""; }
    virtual std::string getPhoneModle() { return ""; }
    virtual void copyStr2Clipboard(const std::string& text) {}
    virtual void enterForeground() {}
    virtual void MemoryWaring();

    // Voice: the file that is being recorded, or nothing.
    virtual std::string startRecording() { return ""; }
    virtual void stopRecording() {}
    virtual bool WavToAmr(const std::string& wav, const std::string& amr) { return true; }
    virtual bool AmrToWav(const std::string& amr, const std::string& wav) { return true; }

    // The installation.
    virtual int getPlatform() { return -1; }
    virtual std::string getSPID() { return ""; } // the channel it came through
    virtual std::string GetVersion();
    virtual std::string GetLibVersion();
    virtual std::string GetServerIndex();
    virtual void PlatFromInit(); // its folders below the writable one
    virtual bool IsCheckVersion() { return m_checkVersion; }
    virtual void SetCheckVersion(bool check) { m_checkVersion = check; }
    virtual void UpdataVersion(StringMap&) {}
    virtual void CancalUpdataVersion(StringMap&) {}
    virtual void DoUpdateVersion() {}
    virtual void CancleUpdateVersion() {}
    virtual bool IsAppStore() { return false; }
    virtual void RequstAppstoreComment() {}

    // The publisher.
    virtual void InitSDK();
    virtual void InitSDKSucceed();
    virtual bool CheckToken(StringMap&) { return true; }
    virtual bool IsEnterGamed() { return true; }
    virtual bool IsNeedCallBackExit() { return false; }
    virtual bool IsChangeAccountShow() { return true; }
    virtual void shareToQQ(const std::string&, const std::string&, const std::string&, const std::string&) {}
    virtual void SendMsgByBox(const std::string&) {}

    // The password of the last login, which the host alone remembers. One that can't has none.
    virtual void keepPassword(const std::string&) {}
    virtual std::string keptPassword() { return ""; }

    // Commands. getParam adds what every command of this name carries.
    virtual void call(const std::string& name);
    virtual void call(const std::string& name, const StringMap& values) {}
    virtual void registerParamFunc(const std::string& name, ParamFunction);
    virtual bool getParam(const std::string& name, StringMap& values);
    virtual void testmap(StringMap&) {}

    // Results: queued on any thread, delivered on the game thread at the start of the next frame.
    virtual void callback(int code, const StringMap& values);
    virtual void regisiter(int code, ResultFunction);
    virtual void TickProCallBackInfo();

    // The last error that the host has reported.
    static int getLastErrorID();
    static std::string getLastErrorDesc();
    static void resetLastError();

private:
    std::optional<PlatformResult> GetHeadCallBackInfo();

    std::map<int, ResultFunction> m_results;
    std::map<std::string, ParamFunction> m_params;
    bool m_checkVersion = false;
    std::mutex m_lock;
    std::deque<PlatformResult> m_queue;
};

// Makes the helper of this system. The first one registered stays.
class CPlatformHelperFactory {
public:
    virtual ~CPlatformHelperFactory() = default;
    virtual CPlatformHelper* getHelper() { return new CPlatformHelper; }

    static void registerFactory(CPlatformHelperFactory&);
    static void clearFactory();
    static CPlatformHelperFactory& sharedHelperFactory();
};
