#include "WheelLights.h"

void CDrawLight::Start()
{
    constexpr int slowest = 400;
    m_Phase = Runs;
    m_nSlow = 0;
    m_Light.Start(1, slowest);
}

void CDrawLight::Slow(size_t prizes)
{
    m_Phase = Slows;
    m_nMark = m_Light.cell;
    m_nLaps = std::max(int(prizes), 1);
    m_nSlow = 0;
}

void CDrawLight::Rest(int cell)
{
    m_Phase = Rests;
    m_Light.cell = cell;
}

bool CDrawLight::Step(int64_t now)
{
    constexpr int faster = 50, fastest = 50;
    if (m_Phase == Rests || !m_Light.Step(now, 0)) return false;
    if (m_Phase == Slows)
        SlowDown();
    else if (m_Light.wait > fastest)
        m_Light.wait -= faster;
    return true;
}

void CDrawLight::SlowDown()
{
    constexpr int slower = 10, aLap = 40, lastSteps = 20, untilLaps = 100, slow = 200;
    int& wait = m_Light.wait;
    if (wait < untilLaps) {
        wait += slower;
        return;
    }
    if (m_Light.cell == m_nMark) {
        wait += aLap;
        --m_nLaps;
    }
    if (m_nLaps <= 0) wait += lastSteps;
    if (wait > slow) ++m_nSlow;
}

void CSpinLight::Start(int prize, int chance)
{
    constexpr int fewestFast = 50, fewest = 6, most = 18, shift = 10, step = 50;
    m_nFast = fewestFast + chance;
    m_nSlow = kCells - 1 - (m_nFast - prize) % kCells;
    if (m_nSlow < fewest) {
        m_nSlow += shift;
        m_nFast -= shift;
    } else if (m_nSlow > most) {
        m_nSlow -= shift;
        m_nFast += shift;
    }
    m_nSteps = 0;
    m_Light.Start(1, step);
}

bool CSpinLight::Step(int64_t now)
{
    constexpr int fast = 50, slower = 800;
    if (!IsRunning()) return false;
    const int slow = std::max(m_nSteps + 2 - m_nFast, 0); // the way to the step after this one
    m_Light.wait = fast + slow * slower / m_nSlow;
    if (!m_Light.Step(now, 0)) return false;
    ++m_nSteps;
    return true;
}
