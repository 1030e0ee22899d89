#include "MSGEquipShowState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Forging/ForgingData.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/RoleData.h"

// The server alone replaces it, whatever the answer.
void CMSGEquipShowState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CMSGEquipShowState::OnShow},
        {CMD_NowEquipHight, &CMSGEquipShowState::OnShow},
        {"Button_Enter", UI_CLICK, &CMSGEquipShowState::OnCancel},
        {"Button_Cancel", UI_CLICK, &CMSGEquipShowState::OnCancel},
    });
}

void CMSGEquipShowState::OnShow()
{
    constexpr int colour = 2;
    const std::string name = CObject_Item::GetItemName(RoleData<EquipmentNews>().item);
    Ctrl("StaticText_Content")
        .Text(name.empty() ? "" : "获得物品" + Coloured(colour, name) + "的战力值比当前的装备高，是否进行替换装备");
}

void CMSGEquipShowState::OnCancel()
{
    RoleData<EquipmentNews>() = {};
    HideForm();
}
