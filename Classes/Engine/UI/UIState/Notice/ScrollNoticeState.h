// Broadcasts run by on the main screen, one after the other.
#pragma once
#include "Engine/UI/UIState.h"

class CScrollNoticeState : public CUIState {
public:
    CScrollNoticeState();
    void Tick() override;
    bool OnlyTells() const override { return true; }

private:
    void OnSystemText(int place, std::string_view text);
    void ShowFirst();

    std::deque<std::string> m_Lines; // the first one runs
    int64_t m_nSince = 0;            // it does
    float m_fLength = 0;             // of it
};
