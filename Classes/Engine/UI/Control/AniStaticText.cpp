#include "Engine/UI/Control/AniStaticText.h"

#include "Engine/Base/TimeSystem.h"
#include "Stage/Motion.h"

using stage::Motion;

void CAniStaticText::Create(CUIObject* parent, const CCtrlDef& def)
{
    CStaticText::Create(parent, def);
    m_nAniType = def.attribute.anitype;
    m_nFadeTime = int(def.attribute.delaytime);
}

void CAniStaticText::OnAppendText(std::string_view runs)
{
    m_Waiting.emplace_back(runs);
    if (!m_Update) m_Update = everyFrame([this](float) { update(); });
}

void CAniStaticText::update()
{
    constexpr int64_t kPace = 300; // milliseconds between two lines, whichever control they stand in
    static int64_t next = 0;
    const int64_t now = GetMSTime();
    if (now < next) return;
    next = now + kPace;
    const CUIObject* last = Children().empty() ? nullptr : Children().back();
    AppendText(m_Waiting.front());
    m_Waiting.pop_front();
    if (m_Waiting.empty()) m_Update = {};
    if (!Children().empty() && Children().back() != last) Animate(*Children().back());
}

void CAniStaticText::Animate(CUIObject& line)
{
    const auto remove = Motion::call(*this, [this](Node& ended) {
        RemoveText(static_cast<CUIObject&>(ended));
        CentreText();
    });
    switch (m_nAniType) {
    case 1:
        line.scale({4, 4});
        line.run(Motion::row({Motion::together(Motion::scale(1, 0.3f), Motion::vanish(3)), remove}));
        break;
    case 2:
        line.scale({0.1f, 0.1f});
        line.run(Motion::row({Motion::scale(4, 0.2f), Motion::scale(0.5f, 0.2f), Motion::scale(2, 0.2f),
                              Motion::scale(1, 0.25f), Motion::vanish(2), remove}));
        break;
    case 3:
        line.run(Motion::row({Motion::vanish(float(m_nFadeTime)), remove}));
    }
}
