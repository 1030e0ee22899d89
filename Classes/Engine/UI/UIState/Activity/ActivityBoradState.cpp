#include "ActivityBoradState.h"

#include "Game/Object/Activity/ActivityBoard.h"

void CActivityBoradState::registerAllCallFunc()
{
    Bind({{UI_SHOWN, &CActivityBoradState::Draw}, {Every(100), &CActivityBoradState::Draw}});
}

bool CActivityBoradState::ComesBack() const { return RoleData<ActivityBoard>().starts.Left() > 0; }

// The last second is 0.
void CActivityBoradState::Draw()
{
    const int64_t left = RoleData<ActivityBoard>().starts.Left();
    Ctrl("CountDown").Caption(std::max<int64_t>(left - 1, 0));
    if (left <= 0) HideForm();
}
