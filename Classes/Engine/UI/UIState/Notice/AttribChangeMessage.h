// What the hero has gained or lost rises beside him, attribute by attribute.
#pragma once
#include "Engine/UI/UIState/Notice/FloatingLines.h"

class CAttribChangeMessage : public CFloatingLines {
public:
    CAttribChangeMessage();

private:
    struct SChange {
        int attribute = 0;
        int64_t by = 0;
    };
    void AddMessageValue(int attribute, float by, bool floats);
    void AddListInfo(int attribute, int64_t by);
    void Forget() override;
    bool IsAnyWaiting() const override { return !m_Waiting.empty(); }
    bool ShowFirst(const CtrlRef& line) override;
    void Place(const std::deque<Line>& shown, int64_t now) override;

    std::deque<SChange> m_Waiting;
};
