// The newest lines of the chat, on the main screen. They come while he fights; those of before wait until then.
#pragma once
#include "Engine/UI/UIState/Notice/FloatingLines.h"

class CSystemMsgState : public CFloatingTexts {
public:
    CSystemMsgState();
    void ShowForm() override;
    void Tick() override;
    void AddNoticeMsg(std::string_view markup); // unless it waits already

private:
    bool MayCome() override;
    void OnSystemText(int place, std::string_view text);
};
