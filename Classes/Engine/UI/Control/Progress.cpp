#include "Engine/UI/Control/Progress.h"

#include "Stage/Log.h"

using stage::Gauge;

void CProgress::Create(CUIObject* parent, const CCtrlDef& def)
{
    CUIObject::Create(parent, def);
    const auto picture = stage::Picture::make(std::string(def.attribute.progresspath));
    if (!picture || picture->size().w <= 0 || picture->size().h <= 0) return;
    picture->scale({size().w / picture->size().w, size().h / picture->size().h});

    static const std::unordered_map<int, std::pair<Gauge::From, bool>> ways = {
        {0, {Gauge::Round, false}}, {1, {Gauge::Round, false}}, {2, {Gauge::Left, false}}, {3, {Gauge::Bottom, false}},
        {4, {Gauge::Right, false}}, {5, {Gauge::Right, false}}, {21, {Gauge::Left, true}}, {51, {Gauge::Right, true}},
    };
    const auto way = ways.find(def.attribute.progresstype);
    if (way == ways.end()) {
        stage::Log::line("Invalid Progress Type %d", def.attribute.progresstype);
        return;
    }
    m_pGauge = Gauge::make(picture, way->second.first, way->second.second);
    m_pGauge->anchor({0, 0});
    attach(m_pGauge);
}

void CProgress::OnSetPercentage(float percent)
{
    if (m_pGauge) m_pGauge->percent(percent);
}
