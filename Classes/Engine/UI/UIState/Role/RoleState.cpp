#include "RoleState.h"

void CRoleState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CRoleState::OnShow},
        {"Button_Help", UI_CLICK, &CRoleState::OnHelp},
        {Swipe("dirslider"), &CRoleState::OnTurnPage},
    });
}

// Whatever he may open then, the first page is there.
void CRoleState::OnShow(int page)
{
    if (!Page()) OpenPage(m_Role);
    if (page > 0) OpenPage(page);
}

void CRoleState::OnHelp()
{
    constexpr int topic = 1; // of the first page; the others follow
    Open(WND_HelpState, topic + PageNumber());
}
