// The platform of a Java host. What the host lacks or fails at gets the usual answer.
#pragma once
#include "Engine/Base/PlatformHelper.h"

class CAndroidHelper : public CPlatformHelper {
public:
    int getCpuNum() override;
    int64_t getMensFree() override;
    int phoneNetType() override;
    std::string getAndroidPhoneInfo() override;
    std::string getPhoneModle() override;
    void copyStr2Clipboard(const std::string& text) override;
    std::string startRecording() override;
    void stopRecording() override;
    std::string getSPID() override;
    std::string GetVersion() override;
    std::string GetLibVersion() override;
    void shareToQQ(const std::string&, const std::string&, const std::string&, const std::string&) override;
    void keepPassword(const std::string&) override;
    std::string keptPassword() override;
    void call(const std::string& name) override;
    void call(const std::string& name, const StringMap& values) override;
};

class CAndroidHelperFactory : public CPlatformHelperFactory {
public:
    CPlatformHelper* getHelper() override { return new CAndroidHelper; }
};
