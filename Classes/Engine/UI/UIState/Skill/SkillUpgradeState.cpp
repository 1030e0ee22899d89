#include "SkillUpgradeState.h"

#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Game/Object/Bag/Bag.h"

static constexpr int kUpgradeItem = 11'103, kMostItems = 10;

void CSkillUpgradeState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CSkillUpgradeState::OnShow},
        {UIEvent::UpdateItem, &CSkillUpgradeState::Draw},
        {"Button_Item", UI_CLICK, &CSkillUpgradeState::OnItem},
    });
}

void CSkillUpgradeState::OnShow()
{
    for (const char* button : {"Button_Upgrade", "Button_IngotUpgrade"}) Ctrl(button).Enabled(false); // it only counts
    m_Items.Start(0, kMostItems);
    Draw();
}

void CSkillUpgradeState::OnCount(int items)
{
    const int owned = CObject_Bag::GetAllBagItemNum(kUpgradeItem);
    ShowItem(Ctrl("Button_Item"), LookOf(kUpgradeItem, owned));
    Ctrl("Button_Upgrade").Visible(items <= owned);
    Ctrl("Button_IngotUpgrade").Visible(items > owned);
}
