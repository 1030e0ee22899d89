// The server's free texts. Each says by a mask in which places it wants to stand.
#include "ClientNet/Source/JsonRecords.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState/LoadingNotice.h"
#include "Engine/UI/UIState/Notices.h"
#include "Engine/UI/UIState/UpNoticeState.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Chat/ChatSystem.h"
#include "Game/Object/ObjectManager.h"

namespace {

enum PLACE { Chat = 1, Top = 2, Floats = 4, System = 16, Channel = 128, FloatsToo = 256 };

void FloatAndChat(const std::string& text)
{
    ShowClientNotice(text);
    SendSysTemMsg(text);
}

void ShowAt(int place, const std::string& text)
{
    constexpr int systemNotice = 18;
    switch (place) {
    case Chat:
    case Channel:
        SendSysTemMsg(text);
        break;
    case Top:
        UpNoticeState()->AddNoticeMsg(text);
        break;
    case Floats:
    case FloatsToo:
        FloatAndChat(text);
        break;
    case System:
        AddNotice({.type = systemNotice, .args = {text}});
        break;
    default:
        break;
    }
    if (UIManager()) UIManager()->SetEvent(UIEvent::SystemText, place, text);
}

} // namespace

void CModPlayer::GetBroadCastMsg(const strBroadCastMsg& message)
{
    for (const int place : CChatSystem::GetSystemType(message.nType)) ShowAt(place, message.szTipMsg);
}

void CModPlayer::Handle_ShowTipMsg(int places, const std::string& text)
{
    if (UIManager()) LodingNoticeState()->SetIsShowWait(false);
    for (const int place : CChatSystem::GetSystemType(places))
        if (place == Floats)
            Ask(BOX_Warning, {text});
        else
            ShowAt(place, text);
}
