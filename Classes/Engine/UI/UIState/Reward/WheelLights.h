// How the lights of two wheels run, and where they rest. Both are stepped by the clock, in milliseconds.
#pragma once
#include "Engine/UI/RunningLight.h"

// While the server draws it runs at its full pace. Once the prizes have come it slows down, a little later for many,
// and rests where the last of them lies.
class CDrawLight {
public:
    static constexpr int kCells = 14;
    void Start();
    void Slow(size_t prizes); // they have come
    void Rest(int cell);
    bool Step(int64_t now);                             // one cell on
    bool MayRest() const { return m_nSlow > 0; }        // on the last prize
    bool MustRest() const { return m_nSlow >= kCells; } // it lies nowhere
    bool IsRunning() const { return m_Phase != Rests; }
    bool IsWaiting() const { return m_Phase == Runs; } // for the prizes
    int Cell() const { return m_Light.cell; }

private:
    enum PHASE { Rests, Runs, Slows };
    void SlowDown();

    PHASE m_Phase = Rests;
    RunningLight m_Light{.cells = kCells};
    int m_nMark = 1; // a lap ends on this cell
    int m_nLaps = 0; // until it slows down for good
    int m_nSlow = 0; // cells that it has passed slowly enough to rest there
};

// It is known from the beginning where it rests: chance only says how far it runs until then.
class CSpinLight {
public:
    static constexpr int kCells = 24;
    void Start(int prize, int chance); // from 0; 0 to 99
    bool Step(int64_t now);            // one cell on
    bool IsRunning() const { return m_nSteps < m_nFast + m_nSlow + 1; }
    int Cell() const { return m_Light.cell; }

private:
    RunningLight m_Light{.cells = kCells};
    int m_nFast = 0, m_nSlow = 0; // steps, and one more
    int m_nSteps = 1;             // that it has done
};
