#include "ChangeRoleWaitState.h"

#include "Engine/Procedure/LeaveWorld.h"
#include "Engine/UI/UITexts.h"

constexpr BOX kNoAnswer{20102};

void CChangeRoleWaitState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CChangeRoleWaitState::OnShow},
        {Every(1000), &CChangeRoleWaitState::OnSecond},
    });
}

void CChangeRoleWaitState::OnShow()
{
    m_nDots = 1;
    m_nLeft = 10;
    OnSecond();
}

void CChangeRoleWaitState::OnSecond()
{
    constexpr int most = 6;
    if (m_nLeft < 0) return;
    if (m_nLeft-- == 0) return Ask(kNoAnswer);
    Ctrl("Text_Content").Caption("正在请求角色信息" + std::string(size_t(m_nDots), '.'));
    m_nDots = m_nDots == most ? 2 : m_nDots + 1;
}

void CChangeRoleWaitState::OnClose() { OnHeroLoginBack(); }
