#include "Engine/UI/UIState/Notice/AttribChangeMessage.h"

#include "Engine/Base/Records/Player.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Chat/ChatSystem.h"
#include "Game/Object/Item/ItemText.h"

constexpr int64_t kRises = 2800; // milliseconds

CAttribChangeMessage::CAttribChangeMessage() : CFloatingLines("Dialog_AttribChange", {.shown = kRises})
{
    OnEvent({{UIEvent::AttribChange, &CAttribChangeMessage::AddMessageValue}});
}

void CAttribChangeMessage::Forget()
{
    CFloatingLines::Forget();
    m_Waiting.clear();
}

void CAttribChangeMessage::AddMessageValue(int attribute, float by, bool floats)
{
    const AttribText text = GetPlayAttribName(attribute, by);
    if (text.value.empty() || IsShowing(WND_LoadingState)) return;
    if (!floats)
        GetChatSystem()->AddSystemMsg(Coloured(by > 0 ? COLOUR_Fine : COLOUR_Refused, text.name + text.value));
    else if (Row<_DBC_ATTRIB_CHANGE_PIC>(attribute))
        AddListInfo(attribute, int64_t(by));
}

// Changes of one attribute become one line, as long as it waits.
void CAttribChangeMessage::AddListInfo(int attribute, int64_t by)
{
    const auto same = std::ranges::find(m_Waiting, attribute, &SChange::attribute);
    if (same == m_Waiting.end()) return m_Waiting.push_back({attribute, by});
    same->by += by;
    if (same->by == 0) m_Waiting.erase(same);
}

bool CAttribChangeMessage::ShowFirst(const CtrlRef& line)
{
    const auto [attribute, by] = m_Waiting.front();
    m_Waiting.pop_front();
    const auto* row = Row<_DBC_ATTRIB_CHANGE_PIC>(attribute);
    line.Pic(row->picture);
    line["Attrib_Num"].Caption((by > 0 ? "+" : "") + tostring(by));
    line["Attrib_Num"].Set<ATTR_X>(row->numberX);
    return true;
}

void CAttribChangeMessage::Place(const std::deque<Line>& shown, int64_t now)
{
    const float from = Ctrl("TXT_Start").Get<ATTR_Y>(), to = Ctrl("TXT_End").Get<ATTR_Y>();
    for (const Line& line : shown)
        Ctrl(line.control).Set<ATTR_Y>(from + (to - from) * float(now - line.since) / float(kRises));
}
