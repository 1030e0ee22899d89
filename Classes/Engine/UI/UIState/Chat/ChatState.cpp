#include "ChatState.h"

#include "Engine/Base/SoundEngine.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Chat/ChatCommands.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Chat/ModChat.h"
#include "Game/Object/Chat/ChatRules.h"
#include "Game/Object/Chat/ChatSystem.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

constexpr NOTICE kNoGuild{167}, kNoPartner{168}, kNoVoiceYet{169};
constexpr const char *kText = "TXT_Message", *kMenu = "Static_ChildMenu";

} // namespace

void CChatState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CChatState::OnShow},
        {UI_HIDDEN, &CChatState::OnHidden},
        {UIEvent::ChatLine, &CChatState::OnLine},
        {"Button_Speaker", UI_CLICK, &CChatState::OnSpeaker},
        {"Button_Select", UI_CLICK, &CChatState::OnChildMenu},
        {"Button_Face", UI_CLICK, &CChatState::OnFace},
        {"Button_Hide", UI_CLICK, &CChatState::OnHideMenuAndExpression},
    });
    for (const SChannel& channel : kChannels) {
        Bind({{channel.tabButton, UI_CLICK, &CChatState::OnChangeLabel, channel.id}});
        if (*channel.menuButton)
            Bind({{{kMenu, channel.menuButton}, UI_CLICK, &CChatState::OnChangeChannel, channel.id}});
        if (channel.id != CHANNEL_Sell) // nothing in an advertisement can be touched
            Bind({{{channel.list, kText}, UI_CLICK, &CChatState::OnClickMsg}});
    }
}

void CChatState::OnShow(std::string_view partner)
{
    if (!partner.empty()) {
        RoleData<OwnChat>().partner = partner;
        m_Tab = CHANNEL_Private;
    }
    OnChangeLabel(m_Tab);
}

void CChatState::OnHidden()
{
    auto& own = RoleData<OwnChat>();
    own.any = 0;
    own.horn = false;
    if (CSoundEngine::GetMe()) CSoundEngine::GetMe()->StopPlayVoice();
}

// Tabs

void CChatState::OnChangeLabel(CHANNEL tab)
{
    m_Tab = tab;
    for (const SChannel& channel : kChannels) {
        Ctrl(channel.list).Visible(channel.id == tab);
        Ctrl(channel.tabButton).Selected(channel.id == tab);
    }
    ShowLines(Ctrl(ChannelOf(tab).list), RoleData<ChatLists>()[tab].lines, ChatText);
    DrawMarks();
    OnChangeChannel(*ChannelOf(tab).menuButton ? tab : CHANNEL_World);
}

// He goes on reading where he is, unless he has spoken himself.
void CChatState::OnLine(CHANNEL list)
{
    if (list == m_Tab) {
        const SChannel& channel = ChannelOf(list);
        const ChatLine& line = RoleData<ChatLists>()[list].lines.back();
        const bool own = line.speaker == (list == CHANNEL_Private ? "" : MySelf().name);
        Ctrl(channel.list, kText).Set<ATTR_APPEND_TEXT>(RunsOf(ChatText(line)));
        if (own || channel.tab != list) Ctrl(channel.list).ToEnd();
    }
    DrawMarks();
}

void CChatState::DrawMarks()
{
    GetChatSystem()->UpdateMsgCount(m_Tab);
    Ctrl("Button_Speaker").Selected(RoleData<OwnChat>().horn);
    for (const SChannel& channel : kChannels)
        Ctrl(channel.tabButton, "Pic_HaveMsg").Visible(RoleData<ChatLists>()[channel.id].unread > 0);
}

void CChatState::OnSpeaker()
{
    auto& own = RoleData<OwnChat>();
    own.horn = !own.horn;
    OnChangeLabel(CHANNEL_All);
}

// A touched player is whom he may speak to next.
void CChatState::OnClickMsg(const Tap& tap)
{
    HandleClickMsg(tap, WND_ChatState);
    DrawChannel();
}

// The channel that he speaks on

void CChatState::OnChildMenu()
{
    const CtrlRef menu = Ctrl(kMenu);
    menu.Visible(!menu.Get<ATTR_VISIBLE>());
    m_Input.HideFaces();
}

void CChatState::OnFace()
{
    Ctrl(kMenu).Visible(false);
    m_Input.OnFace();
}

void CChatState::OnHideMenuAndExpression()
{
    Ctrl(kMenu).Visible(false);
    m_Input.HideFaces();
}

void CChatState::OnChangeChannel(CHANNEL channel)
{
    m_Channel = channel;
    DrawChannel();
    Ctrl(kMenu).Visible(false);
}

void CChatState::DrawChannel()
{
    constexpr int kNames = 1000;
    for (const SChannel& channel : kChannels)
        if (*channel.menuButton) Ctrl(kMenu, channel.menuButton).Selected(channel.id == m_Channel);
    Ctrl("Pic_Select").Pic(kNames + m_Channel);
    Ctrl("Static_SecreatName").Caption(RoleData<OwnChat>().partner);
    for (const char* control : {"Static_SecreatName", "Pic_SecreatName"})
        Ctrl(control).Visible(m_Channel == CHANNEL_Private);
}

// What he says

bool CChatState::MayUseVoice()
{
    constexpr int kLevel = 40;
    const SMySelf me = MySelf();
    const bool may = me.level >= kLevel || me.circle > 0;
    if (!may) Notice(kNoVoiceYet);
    return may;
}

bool CChatState::HasPartner()
{
    const bool has = m_Channel != CHANNEL_Private || !RoleData<OwnChat>().partner.empty();
    if (!has) Notice(kNoPartner);
    return has;
}

CChatState::Hearer CChatState::WhoHears()
{
    if (!HasPartner()) return {};
    if (m_Channel != CHANNEL_Private)
        return
            [channel = m_Channel](const std::string& clip) { ModChat()->Request_SendVoiceByChannleID(channel, clip); };
    return [partner = RoleData<OwnChat>().partner](const std::string& clip) {
        if (ModChat()->Request_SendVoiceByActorName(partner, clip) <= 0) return;
        const int own = GetChatSystem()->WriteVoiceToFile(clip);
        GetChatSystem()->AddLine({.channel = CHANNEL_Private, .clip = own, .receiver = partner});
    };
}

void CChatState::Say(const std::string& text)
{
    if (IsWorthIt(text) && (OnGMCmd(text) || Send(text))) m_Input.Clear();
}

void CChatState::OnSendEmoji(const std::string& text)
{
    if (IsWorthIt(text)) Send(text);
}

// What says nothing, or to nobody, isn't kept.
bool CChatState::IsWorthIt(const std::string& text)
{
    const bool hasGuild = GetHero() && GetHero()->GetGuildID() > 0;
    if (m_Channel == CHANNEL_Guild && !hasGuild)
        Notice(kNoGuild);
    else if (HasPartner() && !IsInvalidMsg(text))
        return true;
    m_Input.Clear();
    return false;
}

// In the line, for another try.
bool CChatState::MustStay(const std::string& text) const
{
    if (m_Channel == CHANNEL_Private && text.size() > CModChat::kLongestSecret) {
        ShowClientNotice("超过了最大长度限制！");
        return true;
    }
    const auto [why, seconds] = MustWait(m_Channel, text, RoleData<OwnChat>(), GetMSTime());
    if (why) Notice(why, seconds);
    return why;
}

// Whether it went out. What doesn't, because the line is lost, stays for another try, too.
bool CChatState::Send(const std::string& text)
{
    if (MustStay(text)) return false;
    auto& own = RoleData<OwnChat>();
    const bool toOne = m_Channel == CHANNEL_Private;
    const int sent =
        toOne ? ModChat()->Request_SecretChatMsg(own.partner, text) : ModChat()->Request_SendChatMsg(m_Channel, text);
    if (sent <= 0) return false;
    own.any = GetMSTime();
    if (m_Channel == CHANNEL_World) own.world = own.any;
    if (m_Channel == CHANNEL_Map) own.map = own.any;
    if (toOne) GetChatSystem()->AddLine({.channel = CHANNEL_Private, .text = text, .receiver = own.partner});
    return true;
}

void CChatState::OnSendEquipShow(const std::string& text)
{
    auto& own = RoleData<OwnChat>();
    const int64_t now = GetMSTime();
    const auto [why, seconds] = MustWaitThere(CHANNEL_World, text, own, now);
    if (why) return Notice(why, seconds);
    ModChat()->Request_SendChatMsg(CHANNEL_World, text);
    own.world = now;
}
