#include "ChatInput.h"

#include "Engine/Base/PlatformHelper.h"
#include "Engine/Base/SoundEngine.h"
#include "Engine/UI/Control/StaticText.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState/Chat/Expression.h"
#include "Engine/UI/UIState/OtherPlayer/PopupState.h"
#include "Game/Object/Chat/ChatLinks.h"
#include "Game/Object/Chat/ChatSystem.h"
#include "Game/Object/Item/ItemLink.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/RoleData.h"

namespace {

constexpr const char* kSounds = "VoiceChatAni"; // while somebody is heard

void ShowSound(const CUIPiece& chat, bool sounds)
{
    chat.Ctrl(kSounds).Play(sounds);
    chat.Ctrl(kSounds).Visible(sounds);
}

} // namespace

void CChatInput::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CChatInput::OnShow},
        {UI_HIDDEN, &CChatInput::OnHidden},
        {UIEvent::VoiceOver, &CChatInput::OnVoiceOver},
        {"Button_Send", UI_CLICK, &CChatInput::OnSend},
        {"Button_Face", UI_CLICK, &CChatInput::OnFace},
        {"Button_Hide", UI_CLICK, &CChatInput::HideFaces},
        {"Button_Voice", UI_CLICK, &CChatInput::OnVoice},
        {"Button_KeyBoard", UI_CLICK, &CChatInput::Type, true},
        {"Button_PressSpeak", UI_DOWN, &CChatInput::OnPressSpeak},
        {"Button_PressSpeak", UI_CLICK, &CChatInput::OnSpoken},
        {"Button_PressSpeak", UI_RELEASED, &CChatInput::OnNotSpoken},
        {"Button_PressSpeak", UI_CANCELLED, &CChatInput::OnNotSpoken},
    });
}

// It may be shown already, with another subject: then what he has typed stays.
void CChatInput::OnShow()
{
    const CtrlRef line = Ctrl(m_Line.control);
    stage::Node* place = (line ? line : Ctrl()).Control();
    if (!place || (m_pBox && m_pBox->parent() == place)) return;
    const auto [x, y, w, h] = line ? stage::Box{0, 0, place->size().w, place->size().h} : m_Line.without;
    m_pBox = CEditBoxNew::CreateBox(x + w / 2, y + h / 2, w, h);
    if (!m_pBox) return;
    m_pBox->done = [this] { OnSend(); };
    place->attach(m_pBox);
    Type(true);
    ShowSound(*this, false);
}

void CChatInput::OnHidden()
{
    OnNotSpoken();
    HideFaces();
    if (const auto box = std::exchange(m_pBox, nullptr)) box->detachSelf();
}

std::string CChatInput::Text() const { return m_pBox ? m_pBox->text() : ""; }

// Half of a face would be none.
void CChatInput::Add(const std::string& face)
{
    if (!m_pBox) return;
    const std::string before = m_pBox->text(), whole = before + face;
    m_pBox->text(whole);
    if (m_pBox->text() != whole) m_pBox->text(before);
}

void CChatInput::Clear()
{
    if (m_pBox) m_pBox->text("");
}

void CChatInput::Restart()
{
    OnNotSpoken();
    Clear();
}

float CChatInput::ScreenY() const { return m_pBox ? m_pBox->toDesign({0, 0}).y : 0; }

void CChatInput::OnSend()
{
    HideFaces();
    m_Talker.Say(Text());
}

void CChatInput::OnFace()
{
    if (IsShowing(WND_Expression)) return HideFaces();
    const stage::Box button = Ctrl("Button_Face").Get<ATTR_WORLD_RECT>();
    PickFace({button.x + button.w / 2, button.y + button.h}, [this](const std::string& code) { Add(code); });
}

void CChatInput::HideFaces() { Close(WND_Expression); }

void CChatInput::OnVoice()
{
    if (m_Talker.MayUseVoice()) Type(false);
}

void CChatInput::Type(bool types)
{
    const bool voice = !CPlatformHelper::sharedHelper()->IsCheckVersion();
    if (m_pBox) m_pBox->visible(types);
    Ctrl("Button_Voice").Visible(types && voice);
    Ctrl("Button_KeyBoard").Visible(!types && voice);
    Ctrl("Button_PressSpeak").Visible(!types);
}

void CChatInput::OnPressSpeak()
{
    m_Hearer = m_Talker.WhoHears();
    if (!m_Hearer) return;
    GetChatSystem()->StartRecording();
    ShowSound(*this, true);
}

void CChatInput::OnSpoken()
{
    const auto hearer = std::exchange(m_Hearer, {});
    if (!hearer || !GetChatSystem()->IsRecording()) return;
    Type(true);
    const std::string clip = GetChatSystem()->EndRecording();
    OnVoiceOver();
    if (!clip.empty()) hearer(clip);
}

void CChatInput::OnNotSpoken()
{
    GetChatSystem()->EndRecordingFailed();
    OnVoiceOver();
}

void CChatInput::OnVoiceOver() { ShowSound(*this, false); }

void ShowLines(const CtrlRef& view, const std::deque<ChatLine>& lines, std::string (*toText)(const ChatLine&))
{
    const CtrlRef text = view["TXT_Message"];
    text.Text("");
    if (const auto* list = dynamic_cast<const CStaticText*>(text.Control())) {
        std::vector<std::string> kept; // the newest first, as far as there is room
        float room = list->MaxHeight();
        for (auto line = lines.rbegin(); line != lines.rend() && room > 0; ++line)
            room -= list->HeightOf(kept.emplace_back(RunsOf(toText(*line))));
        for (const std::string& runs : kept | std::views::reverse) text.Set<ATTR_APPEND_TEXT>(runs);
    }
    view.ToEnd();
}

namespace {

void OnName(const std::string& name, stage::Vec at, WND chat)
{
    const std::string own = MySelf().name;
    if (chat == WND_SingleChatState || name.empty() || own.empty() || name == own) return;
    if (chat == WND_ChatState) RoleData<OwnChat>().partner = name;
    ShowPlayerMenu(at, {.name = name}, {BTN_LookAtEquip, BTN_Whisper, BTN_AddFriend, BTN_Trade});
}

void OnPlace(const LinkedPlace& place)
{
    if (place.scene >= 1) CQuestObj::Quest_MoveTo({.scene = place.scene, .tile = {place.x, place.y}});
}

void OnClip(int clip, const CUIPiece& chat)
{
    GetChatSystem()->PlayVoice(clip);
    ShowSound(chat, CSoundEngine::GetMe() && CSoundEngine::GetMe()->IsPlayingVoice());
}

} // namespace

void HandleClickMsg(const Tap& tap, WND chat)
{
    const std::string link(tap.part); // the line may go meanwhile
    if (link.empty()) return;
    const std::string_view rest = std::string_view(link).substr(1);
    switch (link[0]) {
    case '3':
        return ShowItemTip(tap.at, StoryOfLink(rest));
    case '4':
        return OnName(ParseName(link), tap.at, chat);
    case '5':
        return OnPlace(ParsePlace(link));
    case '7':
        return ShowItemTip(tap.at, StoryOf(ParseItemString(rest)));
    case 'V':
    case 'v':
        return OnClip(ParseVoice(link), *UIManager()->GetState(chat));
    }
}
