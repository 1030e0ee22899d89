#include "SingleChatState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState/OtherPlayer/PopupState.h"
#include "Engine/UI/UIState/Service/GameSharingState.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Chat/ModChat.h"
#include "Game/Object/Chat/ChatLinks.h"
#include "Game/Object/Chat/ChatRules.h"
#include "Game/Object/Chat/ChatSystem.h"
#include "Game/Object/Notice/PendingNotices.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/Role/Portrait.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

constexpr const char *kList = "Chat_Bar", *kText = "TXT_Message";
constexpr const char* kForPartner[] = {"Button_Lookup",        "Button_CopyName",  "Button_InviteJoinTeam",
                                       "Button_ApplyJoinTeam", "Button_AddFriend", "Button_InviteGuild",
                                       "Button_Presented",     "Button_SendPos",   "Button_Send"};

const ChatPartner* Partner() // null: the window stands open without one
{
    const auto& talks = RoleData<PrivateTalks>();
    const auto talk = talks.with.find(talks.open);
    return talk == talks.with.end() ? nullptr : &talk->second.partner;
}

// At once: what the server sends back could come when he talks with another one.
void AddOwn(ChatLine line)
{
    line.channel = CHANNEL_Private;
    line.speaker = MySelf().name;
    GetChatSystem()->AddTalkLine({.name = line.speaker}, line);
}

} // namespace

void CSingleChatState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CSingleChatState::OnShow},
        {UI_HIDDEN, &CSingleChatState::OnHidden},
        {UIEvent::TalkLine, &CSingleChatState::OnLine},
        {CMD_ChangeRoleName, &CSingleChatState::OnRenamed},
        {{kList, kText}, UI_CLICK, &CSingleChatState::OnClickMsg},
        {"Button_SendPos", UI_CLICK, &CSingleChatState::OnSendMyPos},
        {"Button_Presented", UI_CLICK, &CSingleChatState::OnGiftingFlowers},
        {"Button_CopyName", UI_CLICK, &CSingleChatState::OnCopyName},
        {"Button_Lookup", UI_CLICK, &CSingleChatState::OnPlayer, BTN_LookAtEquip},
        {"Button_InviteJoinTeam", UI_CLICK, &CSingleChatState::OnPlayer, BTN_InviteToTeam},
        {"Button_ApplyJoinTeam", UI_CLICK, &CSingleChatState::OnApplyJoinTeam},
        {"Button_InviteGuild", UI_CLICK, &CSingleChatState::OnPlayer, BTN_InviteToGuild},
        {"Button_AddFriend", UI_CLICK, &CSingleChatState::OnPlayer, BTN_AddFriend},
    });
}

// The talk with another one ends, as if the window had been closed.
void CSingleChatState::OnShow(std::string_view who)
{
    auto& talks = RoleData<PrivateTalks>();
    const std::string name(who);
    if (name != talks.open && talks.with.contains(name)) {
        talks.with.erase(talks.open);
        talks.open = name;
        m_Input.Restart();
    }
    const ChatPartner* partner = Partner();
    ShowLines(Ctrl(kList), partner ? talks.with[talks.open].lines : std::deque<ChatLine>(), TalkText);
    for (const char* button : kForPartner) Ctrl(button).Enabled(partner);
    if (!partner) return;
    RemoveNotice(PENDING_PrivateChat, partner->name);
    Ctrl("Pic_Hero").Pic(GetHeroPic(partner->job, partner->sex, 1));
    Ctrl("Text_Name").Caption(partner->name);
    Ctrl("Text_Job").Caption(GetStringJob(partner->job));
    Ctrl("Text_Level").Caption(partner->level);
}

void CSingleChatState::OnHidden()
{
    auto& talks = RoleData<PrivateTalks>();
    talks.with.erase(std::exchange(talks.open, ""));
    m_LastPosTime = 0;
}

void CSingleChatState::OnLine(std::string_view text)
{
    Ctrl(kList, kText).Set<ATTR_APPEND_TEXT>(RunsOf(text));
    Ctrl(kList).ToEnd();
}

void CSingleChatState::OnRenamed() { Ctrl("Text_Name").Caption(RoleData<PrivateTalks>().open); }

void CSingleChatState::OnClickMsg(const Tap& tap) { HandleClickMsg(tap, WND_SingleChatState); }

// What else can be done with him

void CSingleChatState::OnPlayer(TIP_BUTTON what)
{
    if (Partner()) DoWithPlayer(what, {.name = Partner()->name});
}

void CSingleChatState::OnApplyJoinTeam()
{
    if (Partner()) DoWithPlayer(BTN_InviteToTeam, {.name = Partner()->name, .joins = true});
}

void CSingleChatState::OnGiftingFlowers()
{
    if (!Partner() || RefusedOnCrossServer()) return;
    DoWithPlayer(BTN_GiveGift, {.name = Partner()->name, .id = Partner()->id});
    OnClose();
}

void CSingleChatState::OnCopyName()
{
    if (Partner()) Copy2SystemClipboard(Partner()->name);
}

// What he says

// What doesn't go out, because the line is lost, stays for another try.
void CSingleChatState::Say(const std::string& text)
{
    if (!Partner() || IsInvalidMsg(text) || Send(text)) m_Input.Clear();
}

CSingleChatState::Hearer CSingleChatState::WhoHears()
{
    if (!Partner()) return {};
    return [name = Partner()->name](const std::string& clip) {
        if (ModChat()->Request_SendVoiceByActorName(name, clip) > 0)
            AddOwn({.clip = GetChatSystem()->WriteVoiceToFile(clip)});
    };
}

// Also one that leads nowhere makes him wait for the next.
void CSingleChatState::OnSendMyPos()
{
    constexpr int kWait = 3'000;
    const int64_t now = GetMSTime();
    if (m_LastPosTime > 0 && now - m_LastPosTime < kWait) return Notice(NOTICE_TooSoon);
    m_LastPosTime = now;
    const int scene = MySelf().scene;
    if (!GetSceneCity(scene) || !GetHero()) return;
    const auto [x, y] = GetHero()->GetTilePosition();
    Send("我当前在" + FormatPlayerPos(scene, int(x), int(y)) + "点击前往！");
}

bool CSingleChatState::Send(const std::string& text)
{
    const ChatPartner* partner = Partner();
    if (!partner || ModChat()->Request_DialogChat(partner->id, partner->name, text) <= 0) return false;
    GetChatSystem()->AddLine({.channel = CHANNEL_Private, .text = text, .receiver = partner->name});
    AddOwn({.text = text});
    return true;
}
