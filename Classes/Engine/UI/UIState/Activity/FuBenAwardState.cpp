#include "FuBenAwardState.h"

#include "Engine/Base/Text.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Game/GameModule/World/ModTown.h"
#include "Game/Object/Activity/DungeonData.h"
#include "Game/Object/RoleData.h"

constexpr Numbered kAwards{"Button_Goods_", 1, 3};

void CFuBenAwardState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CFuBenAwardState::OnShow},
        {UI_HIDDEN, &CFuBenAwardState::OnHidden},
        {Every(1000), &CFuBenAwardState::OnSecond},
        {kAwards, UI_CLICK, &CFuBenAwardState::OnClickAward},
        {"Button_GetNormalAward", UI_CLICK, &CFuBenAwardState::OnChoose, 1},
        {"Button_GetDoubleAward", UI_CLICK, &CFuBenAwardState::OnChoose, 2},
    });
}

void CFuBenAwardState::OnShow()
{
    constexpr int patience = 30, paidInIngots = 15;
    const DungeonData& data = RoleData<DungeonData>();
    for (int n = kAwards.first; n <= kAwards.last; ++n) {
        const auto* award = At(data.awards, n - 1);
        ItemLook look = award ? LookOf(award->item, award->count, award->bound != 0) : ItemLook();
        if (award && look.id > 0) look.circle = award->circle;
        ShowItem(Ctrl(kAwards[n]), look, {"Pic_Grid", "Text_Num"});
    }
    int ingots = 0;
    for (const DungeonCost& cost : data.costs)
        if (cost.type == paidInIngots) ingots = cost.amount;
    Ctrl("Text_NeedNum").Caption(ingots > 0 ? "双倍奖励需要" + tostring(ingots) + "元宝" : "");
    m_Left.Start(patience);
    m_Asked.End();
    OnSecond();
}

void CFuBenAwardState::OnSecond()
{
    Ctrl("Text_Time").Caption(tostring(m_Left.Left()) + "秒后将自动为您选择单倍奖励");
    for (const char* answer : {"Button_GetNormalAward", "Button_GetDoubleAward"}) Ctrl(answer).Enabled(!m_Asked);
    if (m_Left.Left() <= 0) HideForm();
}

// Whatever hides it, but for the server, which has given them.
void CFuBenAwardState::OnHidden()
{
    CloseTips();
    ClaimDungeonAwards();
}

// Each request for twice the awards costs ingots.
void CFuBenAwardState::OnChoose(int times)
{
    ModTown()->Request_GetFunbenCompletedAwards(times);
    m_Asked.Begin();
    OnSecond();
}

void CFuBenAwardState::OnClickAward(const Tap& tap, int n)
{
    const auto* award = At(RoleData<DungeonData>().awards, n - 1);
    if (award) ShowItemTip(tap.at, StoryOf(award->item, {.strength = award->strong, .circle = award->circle}));
}
