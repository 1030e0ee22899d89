/*
 * Shows the guild's talk, its notice and its members, and sends what the player writes or speaks.
 * OnShow asks for fresh data but draws what is already held, and the answers draw notice and
 * members again. The talk is written out in full only on showing; after that OnLine appends one
 * line at a time. Say and WhoHears are the two ways out, for text and for voice, which this class
 * provides as the talker of its CChatInput.
 */
#include "FactionChatState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/SoundEngine.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Chat/ModChat.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Chat/ChatRules.h"
#include "Game/Object/Chat/ChatSystem.h"
#include "Game/Object/Guild/GuildSystem.h"
#include "Game/Object/Notice/PendingNotices.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/Role/Portrait.h"
#include "Game/Object/RoleData.h"
#include "GuildControls.h"

constexpr const char *kList = "Chat_Bar", *kText = "TXT_Message";
constexpr BOX kNotice{20033}, kCallForHelp{20127};

void CFactionChatState::registerAllCallFunc()
{
    constexpr auto edit = [] { Ask(kNotice); };
    Bind({
        {UI_SHOWN, &CFactionChatState::OnShow},
        {UI_HIDDEN, &CFactionChatState::OnHidden},
        {CMD_GetGuildInfo, &CFactionChatState::DrawNotice},
        {UIEvent::GuildNotice, &CFactionChatState::DrawNotice},
        {CMD_GetMemberList, &CFactionChatState::DrawMembers},
        {CMD_AddOrLeaveGuild, &CFactionChatState::DrawMembers},
        {UIEvent::ChatLine, &CFactionChatState::OnLine},
        {{kList, kText}, UI_CLICK, &CFactionChatState::OnClickMsg},
        {"Member_List", UI_CLICK, &CFactionChatState::OnMember},
        {"Button_Edit", UI_CLICK, edit},
        {"Button_Help", UI_CLICK, &CFactionChatState::OnHelp},
    });
}

void CFactionChatState::OnShow()
{
    ModFaction()->Request_GetGuildInfo();
    ModFaction()->Request_GetMemberList();
    RemoveNotice(PENDING_GuildChat);
    // Done here and in OnLine, the two moments at which guild lines come into view.
    GetChatSystem()->UpdateMsgCount(CHANNEL_Guild);
    ShowLines(Ctrl(kList), RoleData<ChatLists>()[CHANNEL_Guild].lines, TalkText);
    DrawNotice();
    DrawMembers();
}

void CFactionChatState::OnHidden()
{
    // A voice message should not play on once the window is gone. The engine is tested first
    // because GetMe may give null.
    if (CSoundEngine::GetMe()) CSoundEngine::GetMe()->StopPlayVoice();
}

void CFactionChatState::DrawNotice()
{
    Ctrl("Button_Edit").Visible(GetGuildSystem()->IsMySelfGuildLeader());
    // The chat has a notice of its own, chatNotice, apart from the one on the guild's card.
    ShowGuildNotice(Ctrl(), "TXT_Notice", GetGuildSystem()->self.chatNotice);
}

void CFactionChatState::DrawMembers()
{
    for (auto [row, member] : Ctrl("Member_List").Fill(GetGuildSystem()->members)) {
        row["Pic_Head"].Pic(GetHeroPic(member.job, member.sex, member.online));
        row["Text_Name"].Caption(member.name);
    }
}

void CFactionChatState::OnLine(int list)
{
    if (list != CHANNEL_Guild) return;
    GetChatSystem()->UpdateMsgCount(CHANNEL_Guild);
    // Takes just the last line, so the event must come after the line is stored and once for each:
    // two lines stored before a single event would show only the second.
    Ctrl(kList, kText).Set<ATTR_APPEND_TEXT>(RunsOf(TalkText(RoleData<ChatLists>()[CHANNEL_Guild].lines.back())));
    Ctrl(kList).ToEnd();
}

void CFactionChatState::OnClickMsg(const Tap& tap) { HandleClickMsg(tap, WND_FactionChatState); }

void CFactionChatState::OnMember(const Tap& tap)
{
    const GuildMember* member = At(GetGuildSystem()->members, tap.index);
    // The index fits because DrawMembers fills the rows straight from the same list. There is no
    // menu for an index without a member, nor for oneself.
    if (member && member->name != MySelf().name) ShowMemberMenu(tap.at, *member, false);
}

void CFactionChatState::OnHelp() { Ask(kCallForHelp, {GetMsgBoxPrice(kCallForHelp)}); }

void CFactionChatState::Say(const std::string& text)
{
    // The input is emptied only once the request has gone out. A refused or unsent text stays, to
    // be changed or tried again.
    if (!IsInvalidMsg(text) && ModFaction()->Request_GuildChat(text) > 0) m_Input.Clear();
}

CFactionChatState::Hearer CFactionChatState::WhoHears()
{
    // Captures nothing, so it does not depend on this window still being there when the clip is
    // ready.
    return [](const std::string& clip) { ModChat()->Request_SendVoiceByChannleID(CHANNEL_Guild, clip); };
}
