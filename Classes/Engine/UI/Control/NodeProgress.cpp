/*
 * Places a knob along a track, either at a percentage or sliding from start to end a number of
 * times. Create makes the track first and the knob after it, so a knob implies a track, and KnobAt
 * may use both once the knob is there.
 */
#include "Engine/UI/Control/NodeProgress.h"

#include "Stage/Log.h"
#include "Stage/Motion.h"

using stage::Motion;
using stage::Picture;

void CNodeProgress::Create(CUIObject* parent, const CCtrlDef& def)
{
    CUIObject::Create(parent, def);
    const CAttribute& a = def.attribute;
    m_bHorizontal = a.progresstype != 0;
    const std::string track(a.progresspath);
    m_pTrack = Picture::make(track);
    if (!m_pTrack) {
        stage::Log::line("not create sprite file = %s", track.c_str());
        return;
    }
    m_pTrack->anchor({0, 0});
    attach(m_pTrack);
    m_pKnob = Picture::make(std::string(a.pic));
    if (!m_pKnob) return;
    m_pKnob->anchor(m_bHorizontal ? stage::Vec{0, 0.5f} : stage::Vec{0.5f, 0});
    m_pKnob->position(KnobAt(0));
    m_pTrack->attach(m_pKnob);
    if (a.delaytime > 0) AutoMove(a.delaytime, a.aniplaytimes);
}

// Along the middle line of the track.
stage::Vec CNodeProgress::KnobAt(float share) const
{
    // The knob's own length is taken off the way, so it stops flush with the end: on a track of
    // 200 a knob of 20 stands at 90 for a half and at 180 for the whole.
    const stage::Size track = m_pTrack->size(), knob = m_pKnob->size();
    if (m_bHorizontal) return {(track.w - knob.w) * share, track.h / 2};
    return {track.w / 2, (track.h - knob.h) * share};
}

void CNodeProgress::OnSetPercentage(float percent)
{
    // Values out of range are ignored, not clamped, and written this way the test turns away NaN
    // too.
    if (!m_pKnob || !(percent >= 0 && percent <= 100)) return;
    m_fPercentage = percent;
    m_pKnob->position(KnobAt(percent / 100));
}

void CNodeProgress::AutoMove(float seconds, int times)
{
    // Each round begins with a jump back to the start; otherwise the second would move from the
    // end to the end. The stored percentage doesn't follow the slide.
    const auto start = Motion::call([from = KnobAt(0)](Node& knob) { knob.position(from); });
    m_pKnob->run(Motion::times(Motion::row({start, Motion::move(KnobAt(1), seconds)}), times));
}
