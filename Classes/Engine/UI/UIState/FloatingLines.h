// A window of short lines that float up: one new line a second, each for three seconds, three at a time.
#pragma once
#include "Engine/UI/UIState.h"

class CFloatingLines : public CUIState {
public:
    void registerAllCallFunc() override;
    void Release() override;
    void Forget() override;
    void Tick() override;

protected:
    using CUIState::CUIState;
    void Wait(std::string_view markup); // for its turn
    bool IsWaiting(std::string_view markup) const;
    void KeepLatest(size_t waiting);

private:
    struct Line {
        std::string control;
        int64_t since = 0;
    };
    void OnShow();
    void Retire(int64_t now);
    void ShowNext(int64_t now);
    void Stack();
    std::string FreeControl() const;
    float Height() const; // of what is shown

    std::deque<std::string> m_Waiting;
    std::deque<Line> m_Shown; // the oldest first
    int64_t m_nLastShown = 0;
};
