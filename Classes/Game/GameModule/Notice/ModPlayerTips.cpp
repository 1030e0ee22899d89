// The server's free texts. Each says by a mask in which places it wants to stand.
#include "ClientNet/Source/CommandTable.h"
#include "ClientNet/Source/JsonRecords.h"
#include "ClientNet/Source/Unheard.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Chat/ChatLinks.h"
#include "Game/Object/Chat/ChatSystem.h"
#include "Game/Object/Found.h"
#include "Game/Object/Notice/PendingNotices.h"
#include "Game/Object/Notice/ServerQuestion.h"
#include "Game/Object/Notice/TextPlaces.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Shop/ShopGoods.h"

namespace {

void FloatAndChat(const std::string& text)
{
    ShowClientNotice(CQuestObj::ProcessContentStr(text));
    SendSysTemMsg(text);
}

void ShowAt(int place, const std::string& text)
{
    switch (place) {
    case TEXT_Chat:
    case TEXT_Channel:
        SendSysTemMsg(text);
        break;
    case TEXT_Top:
        SendMsgTips(TIP_Rising, text);
        [[fallthrough]];
    case TEXT_Bar:
    case TEXT_BarToo:
    case TEXT_BarAlso:
        GetChatSystem()->AddLine({.channel = CHANNEL_World, .text = text});
        break;
    case TEXT_Floats:
    case TEXT_FloatsToo:
        FloatAndChat(text);
        break;
    case TEXT_System:
        AddNotice({PENDING_Text, {text}});
        break;
    default:
        return;
    }
    Announce(UIEvent::SystemText, place, text);
}

// A refusal is said before his eyes. What passes elsewhere is told to everybody.
void HearNotice(int places)
{
    if (places & (TEXT_Floats | TEXT_FloatsToo)) Unheard().OnNotice();
}

void GetBroadCastMsg(const strBroadCastMsg& message)
{
    for (const int place : CChatSystem::GetSystemType(message.nType)) ShowAt(place, message.szTipMsg);
}

void Handle_ShowTipMsg(int places, const std::string& text)
{
    HearNotice(places);
    ShowWaiting(false);
    for (const int place : CChatSystem::GetSystemType(places))
        if (place == TEXT_Floats)
            Ask(BOX_Warning, {text});
        else
            ShowAt(place, text);
}

void Handle_MessageBox(int64_t id, const std::string& text, const std::vector<std::string>& answers, int seconds,
                       int echo, Skip, Skip, Skip, Skip, Skip, Skip)
{
    ShowWaiting(false); // an NPC may answer so
    auto& question = RoleData<ServerQuestion>();
    question = {id, text, answers, seconds, echo};
    question.time.Start(seconds);
    question.waits = true;
    Open(WND_ServerMsgBoxState);
}

void Handle_OpenUI(int what, const std::string& text, Skip)
{
    enum { Guild = 5, Information = 15, Buy = 51 };
    constexpr BOX information{20107};
    const auto* hero = GetHero();
    switch (what) {
    case Guild:
        if (hero && hero->GetGuildID() != 0)
            Open(WND_FactionDetailState);
        else if (IsShowing(WND_FactionState))
            Close(WND_FactionState);
        else
            Open(WND_FactionState);
        break;
    case Information:
        Ask(information);
        break;
    case Buy:
        BuyGoodsByItemTID(ToInt(text));
        break;
    }
}

void Handle_SystemMsgByID(int which)
{
    constexpr int first = 232; // notices
    Unheard().OnNotice();
    if (which == 1 || which == 2) Notice(NOTICE(first + which - 1));
}

struct TipValue {
    int kind = 0, number = 0;
    std::string text;
};
void Handle_SendTipsWithID(int notice, int places, const std::vector<TipValue>& values)
{
    constexpr int isText = 4, lastNotice = 1'183;
    HearNotice(places);
    std::array<SParam, 10> all;
    if (notice > lastNotice || values.size() > all.size()) return;
    for (size_t i = 0; i < values.size(); ++i)
        all[i] = values[i].kind == isText ? SParam(SaidText(values[i].text)) : SParam(values[i].number);
    const std::string text = FormatClientString(
        GetSystemNotice(notice), {all[0], all[1], all[2], all[3], all[4], all[5], all[6], all[7], all[8], all[9]});
    if (!text.empty()) GetBroadCastMsg({text, places});
}

void Handle_WarningTips(const std::string& text)
{
    Unheard().OnNotice();
    Ask(BOX_Warning, {text});
}

void Handle_SystemMsg(const std::string& text, Skip)
{
    Unheard().OnNotice();
    ShowClientNotice(text);
}

void Handle_StartSingWnd(int question, Skip, Skip, Skip, const std::string& text)
{
    constexpr BOX leaveScene{20023};
    Ask(leaveScene, {text}, {question});
}

void Handle_GoReincarnation(CObject_PlayerMySelf&, int unread, int scene, int x, int y, const std::string& text)
{
    const std::string place = tostring(scene) + "|" + tostring(unread);
    if (scene > 0 && x > 0 && y > 0) AddNotice({PENDING_Rebirth, {place, x, y, text}});
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_Receive_Player_Delay_Notify_Message, 9, Ignored, "", "%[%s%d]"},
    {CMD_GetGameAssistantInfo, 42, Ignored, "",
     "%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%[%d%d%d]"},
    {CMD_PlayerTrumpet, 51, Ignored, "%d%s", "%d"},
    {CMD_SendStringMsg, 78, Ignored, "%s%d", "%s%d"},
    {CMD_OpenUI, 79, On<Handle_OpenUI>, "", "%d%s%d"},
    {CMD_ShowTipMsg, 94, On<Handle_ShowTipMsg>, "%d", "%d%s"},
    {CMD_MessageBox, 97, On<Handle_MessageBox>, "%l%d%d", "%l%s%[%s]%d%d%d%s%d%d%d%d"},
    {CMD_SystemMsgByID, 98, On<Handle_SystemMsgByID>, "%d", "%d"},
    {CMD_SendTipsWithID, 137, On<Handle_SendTipsWithID>, "", "%d%d%[%d%d%s]"},
    {CMD_WarningTips, 139, On<Handle_WarningTips>, "", "%s"},
    {CMD_Delete_SingWnd, 204, Ignored, "%d", ""},
    {CMD_StartSingWnd, 205, On<Handle_StartSingWnd>, "", "%d%d%d%d%s"},
    {CMD_SystemMsg, 209, On<Handle_SystemMsg>, "", "%s%d"},
    {CMD_GoReincarnation, 225, On<Handle_GoReincarnation>, "", "%d%d%d%d%s"},
    {Record<strBroadCastMsg>, On<GetBroadCastMsg>},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModPlayer, kCmds);

int CModPlayer::Request_MessageBox(int64_t id, int answer, int echo) { return Send<CMD_MessageBox>(id, answer, echo); }

int CModPlayer::Request_Delete_SingWnd(int answer) { return Send<CMD_Delete_SingWnd>(answer); }
