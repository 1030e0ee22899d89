#include "Engine/UI/UIState/Notice/ScrollNoticeState.h"

#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Notice/TextPlaces.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Stage/Utf8.h"

CScrollNoticeState::CScrollNoticeState() : CUIState("Dialog_ScrollNotice")
{
    OnEvent({{UIEvent::SystemText, &CScrollNoticeState::OnSystemText}});
}

static std::string Shortened(std::string text)
{
    constexpr size_t kLongest = 1023;
    if (text.size() <= kLongest) return text;
    text.resize(kLongest + 1);
    stage::Utf8::dropLast(text); // it may be only a part of it
    return text;
}

void CScrollNoticeState::OnSystemText(int place, std::string_view text)
{
    constexpr int kBars = TEXT_Bar | TEXT_BarToo | TEXT_BarAlso;
    if (!(place & kBars) || text.empty()) return;
    m_Lines.push_back(Coloured(2, CQuestObj::ProcessContentStr(Shortened(std::string(text)))));
    if (m_Lines.size() == 1) ShowFirst();
}

void CScrollNoticeState::ShowFirst()
{
    constexpr float kByte = 6; // of a long line in small letters
    if (!IsFormShow()) ShowForm();
    const std::string& text = m_Lines.front();
    m_nSince = GetMSTime();
    m_fLength = kByte * float(text.size());
    for (auto [row, line] : Ctrl("Scroll_Font").Fill(std::span(&text, 1))) {
        row["TXT_Message"].Text(line);
        m_fLength = std::max(m_fLength, row["TXT_Message"].Get<ATTR_CX>());
    }
}

void CScrollNoticeState::Tick()
{
    constexpr float kPoint = 15; // milliseconds
    if (m_Lines.empty()) return;
    const CtrlRef list = Ctrl("Scroll_Font");
    const float x = list.Get<ATTR_CX>() - float(GetMSTime() - m_nSince) / kPoint;
    list.Set<ATTR_OFFSET_X>(x);
    if (x >= -m_fLength) return;
    m_Lines.pop_front();
    m_Lines.empty() ? HideForm() : ShowFirst();
}
