// The server's free texts. Each says by a mask in which places it wants to stand.
#include "ClientNet/Source/CommandTable.h"
#include "ClientNet/Source/JsonRecords.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState/LoadingNotice.h"
#include "Engine/UI/UIState/Notices.h"
#include "Engine/UI/UIState/UpNoticeState.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Chat/ChatSystem.h"
#include "Game/Object/ObjectManager.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/ServerQuestion.h"

namespace {

enum PLACE {
    Chat = 1,
    Top = 2,
    Floats = 4,
    Bar = 8,
    System = 16,
    BarToo = 32,
    BarAlso = 64,
    Channel = 128,
    FloatsToo = 256
};

void FloatAndChat(const std::string& text)
{
    ShowClientNotice(text);
    SendSysTemMsg(text);
}

void ShowAt(int place, const std::string& text)
{
    switch (place) {
    case Chat:
    case Channel:
        SendSysTemMsg(text);
        break;
    case Top:
        UpNoticeState()->AddNoticeMsg(text);
        [[fallthrough]];
    case Bar:
    case BarToo:
    case BarAlso:
        GetChatSystem()->AddLine({.channel = CHANNEL_World, .text = text});
        break;
    case Floats:
    case FloatsToo:
        FloatAndChat(text);
        break;
    case System:
        AddNotice({WAITING_Text, {text}});
        break;
    default:
        break;
    }
    if (UIManager()) UIManager()->SetEvent(UIEvent::SystemText, place, text);
}

void GetBroadCastMsg(const strBroadCastMsg& message)
{
    for (const int place : CChatSystem::GetSystemType(message.nType)) ShowAt(place, message.szTipMsg);
}

void Handle_ShowTipMsg(int places, const std::string& text)
{
    if (UIManager()) LodingNoticeState()->SetIsShowWait(false);
    for (const int place : CChatSystem::GetSystemType(places))
        if (place == Floats)
            Ask(BOX_Warning, {text});
        else
            ShowAt(place, text);
}

void Handle_MessageBox(int64_t id, const std::string& text, const std::vector<std::string>& answers, int seconds,
                       int echo, Skip, Skip, Skip, Skip, Skip, Skip)
{
    RoleData<ServerQuestion>() = {id, text, answers, seconds, echo};
    Open(WND_ServerMsgBoxState);
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_Receive_Player_Delay_Notify_Message, 9, Ignored, "", "%[%s%d]"},
    {CMD_GetGameAssistantInfo, 42, Ignored, "",
     "%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%[%d%d%d]"},
    {CMD_PlayerTrumpet, 51, Ignored, "%d%s", "%d"},
    {CMD_SendStringMsg, 78, Ignored, "%s%d", "%s%d"},
    {CMD_OpenUI, 79, HANDLER_LATER, "", "%d%s%d"},
    {CMD_ShowTipMsg, 94, On<Handle_ShowTipMsg>, "%d", "%d%s"},
    {CMD_MessageBox, 97, On<Handle_MessageBox>, "%l%d%d", "%l%s%[%s]%d%d%d%s%d%d%d%d"},
    {CMD_SystemMsgByID, 98, HANDLER_LATER, "%d", "%d"},
    {CMD_SendTipsWithID, 137, HANDLER_LATER, "", "%d%d%[%d%d%s]"},
    {CMD_WarningTips, 139, HANDLER_LATER, "", "%s"},
    {CMD_Delete_SingWnd, 204, Ignored, "%d", ""},
    {CMD_StartSingWnd, 205, HANDLER_LATER, "", "%d%d%d%d%s"},
    {CMD_SystemMsg, 209, HANDLER_LATER, "", "%s%d"},
    {CMD_GoReincarnation, 225, HANDLER_LATER, "", "%d%d%d%d%s"},
    {Record<strBroadCastMsg>, On<GetBroadCastMsg>},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModPlayer, kCmds);

int CModPlayer::Request_MessageBox(int64_t id, int answer, int echo) { return Send<CMD_MessageBox>(id, answer, echo); }
