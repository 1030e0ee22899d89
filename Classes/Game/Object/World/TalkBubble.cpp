#include "TalkBubble.h"

#include "Engine/UI/CtrlDef.h"
#include "Engine/UI/RichText.h"
#include "Render/RenderObj/RenderSystem.h"

namespace {

// Of its lines, whatever room they had.
float WidthOf(const CUIObject& text)
{
    float width = 0;
    for (const CUIObject* paragraph : text.Children())
        for (const CUIObject* line : paragraph->Children())
            for (const CUIObject* run : line->Children()) width = std::max(width, run->box().x + run->box().w);
    return width;
}

} // namespace

CTalkBubble::CTalkBubble(const std::string& text)
{
    constexpr float marginX = 5, marginY = 10, point = 24; // of the tail
    constexpr int room = 50;                               // three lines: all of it stands in the chat
    const CCtrlDef* def = CDefCtrlMgr::sharedDefCtrlMgr()->GetCtrlDef("paopao");
    m_Bubble = def ? CreateObject(*def, nullptr, nullptr) : nullptr;
    CUIObject* content = m_Bubble ? m_Bubble->Child("content") : nullptr;
    if (!content) return;
    CRenderSystem::AddSenceChild(LAYER_BEYOND, m_Bubble, 1); // over the names of those behind

    std::vector<CTextLable> runs;
    FormatString(ShortText(text, room), runs);
    content->OnSetCX(0);
    content->OnSetCY(0);
    content->OnAppendText(_FormatString(runs));
    content->OnSetPosition({marginX, marginY});
    content->OnSetVisibled(true);
    m_Bubble->anchor({0.5f, 0});
    const float width = WidthOf(*content) + 2 * marginX;
    m_Bubble->OnSetCX(width);
    if (CUIObject* tail = m_Bubble->Child("tail")) tail->OnSetX(std::max(width / 2 - point, 0.0f));
    m_Bubble->OnSetCY(content->OnGetCY() + 2 * marginY);
    m_Bubble->OnSetVisibled(true);
}

CTalkBubble::~CTalkBubble()
{
    if (m_Bubble) m_Bubble->detachSelf();
}

bool CTalkBubble::Tick(stage::Vec place, int elapsed)
{
    constexpr int stays = 8'000;
    constexpr float above = 100;
    if (m_Bubble) m_Bubble->OnSetPosition({place.x, place.y + above});
    return (m_nAge += elapsed) < stays;
}
