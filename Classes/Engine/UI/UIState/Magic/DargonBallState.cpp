#include "DargonBallState.h"

#include "Engine/Base/Records/Magic.h"
#include "Engine/Base/Text.h"
#include "Game/Object/Magic/DargonBalls.h"
#include "Game/Object/RoleData.h"

void CDargonBallState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CDargonBallState::OnShow},
        {"Button_exit", UI_CLICK, &CDargonBallState::OnClose},
        {"Scroll_List", UI_CLICK, &CDargonBallState::OnChoose},
    });
}

void CDargonBallState::OnShow()
{
    const DargonBalls& owned = RoleData<DargonBalls>();
    m_Balls = Series<_DBC_DARGON_BALL>(0, 0, 1, DargonBalls::kAll);
    for (auto [row, ball] : Ctrl("Scroll_List").Fill(m_Balls)) {
        row["Button_DargonBall"]["Static_DargonBallText"].Caption(ball->name);
        row["Button_DargonBall"]["Pic_Ball"].Visible(owned.Has(ball->id));
    }
    const auto* all = Row<_DBC_DARGON_BALL>(0);
    Ctrl("Static_DargonBallInfoText").Text(all ? std::string_view(all->description) : "");
    Ctrl("Static_DargonBallNumText").Caption(all ? "您拥有了" + tostring(owned.Count()) + "颗龙珠" : "");
}

void CDargonBallState::OnChoose(const Tap& tap)
{
    const auto* ball = At(m_Balls, tap.index);
    if (ball) Ctrl("Static_DargonBallInfoText").Text((*ball)->description);
}
