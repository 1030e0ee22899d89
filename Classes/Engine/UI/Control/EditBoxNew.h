// The input line of the chat windows. It hangs in their dialog and is touched before it.
#pragma once
#include "Stage/InputLine.h"

class CEditBoxNew : public stage::InputLine {
public:
    static stage::Ref<CEditBoxNew> CreateBox(float x, float y, float width, float height);
    bool down(const stage::Touch& touch) override;
    void insert(const std::string& typed) override;

private:
    bool IsCovered(const stage::Touch& touch) const;
};
