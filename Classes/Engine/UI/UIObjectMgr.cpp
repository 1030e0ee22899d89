#include "Engine/UI/UIObjectMgr.h"

#include "Stage/Log.h"

CUIObjectMgr* UIObjectMgr()
{
    static auto& one = *new CUIObjectMgr;
    return &one;
}

void CUIObjectMgr::AddUIControl(const std::string& name, CUIObject* control)
{
    if (!control) return stage::Log::line("invalid strName or control %s", name.c_str());
    if (!name.empty() && !GetUIControl(name)) m_Controls[name] = control;
}

CUIObject* CUIObjectMgr::GetUIControl(const std::string& name) const
{
    const auto found = m_Controls.find(name);
    return found == m_Controls.end() ? nullptr : found->second.get();
}
