// Controls that are known by a name in the whole program.
#pragma once
#include "Engine/UI/UIObject.h"

class CUIObjectMgr {
public:
    void AddUIControl(const std::string& name, CUIObject* control); // the first of a name stays while it lives
    CUIObject* GetUIControl(const std::string& name) const;         // null when there is none
    void RemoveControl(const std::string& name) { m_Controls.erase(name); }

private:
    std::map<std::string, stage::Weak<CUIObject>> m_Controls;
};
CUIObjectMgr* UIObjectMgr();
