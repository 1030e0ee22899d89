// Windows of short lines: what waits appears one a second, three at a time, and each goes by itself.
#pragma once
#include "Engine/UI/UIState.h"

struct SLineTimes {
    int64_t shown = 3000; // each line, in milliseconds
    int64_t idle = 3500;  // since the last one came: the window goes
};

class CFloatingLines : public CUIState {
public:
    void registerAllCallFunc() override;
    void Release() override;
    void Tick() override;
    bool OnlyTells() const override { return true; }

protected:
    struct Line {
        std::string control;
        int64_t since = 0;
    };
    explicit CFloatingLines(CtrlPath root, SLineTimes times = {}) : CUIState(root), m_Times(times) {}

    virtual void Forget() { m_Shown.clear(); } // what waits, too
    virtual bool IsAnyWaiting() const = 0;
    virtual bool MayCome() { return true; }                             // the window, for what waits
    virtual bool ShowFirst(const CtrlRef& line) = 0;                    // false: older ones leave no room for it yet
    virtual void Place(const std::deque<Line>& shown, int64_t now) = 0; // the oldest first
    void Pause();                                                       // before the next one comes

private:
    void OnShow();
    void ShowNext(int64_t now);
    void Retire(int64_t now);

    const SLineTimes m_Times;
    std::deque<Line> m_Shown;
    int64_t m_nLastShown = 0;
};

// Texts in a stack, the newest at the bottom.
class CFloatingTexts : public CFloatingLines {
public:
    bool IsCovered() { return !Covering().empty(); }
    bool IsAnyWaiting() const override { return !m_Waiting.empty(); }

protected:
    explicit CFloatingTexts(CtrlPath root, SLineTimes times = {}, float lowest = 0);
    void Wait(std::string_view markup); // for its turn
    bool IsWaiting(std::string_view markup) const;
    void KeepLatest(size_t waiting);
    void Forget() override;
    bool ShowFirst(const CtrlRef& line) override;

private:
    virtual CFloatingTexts* Below() { return nullptr; } // on whose lines these stand now
    stage::Box Room();
    std::vector<stage::Box> Covering(); // windows that lie there
    float Lowest();                     // where the newest line stands
    float Left();                       // where all of them begin
    void Place(const std::deque<Line>& shown, int64_t now) override;
    float Height(float gap = 0); // of what is shown, with what is below it

    const float m_fLowest;
    std::optional<stage::Box> m_Room; // known as long as its layout is put away, too
    std::deque<std::string> m_Waiting;
};
