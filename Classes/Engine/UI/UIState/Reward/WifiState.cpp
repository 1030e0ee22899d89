#include "WifiState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/PlatformHelper.h"
#include "Engine/Base/Records/Award.h"
#include "Engine/Base/Records/Ride.h"
#include "Engine/UI/UIState/Role/Figure.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Reward/GiftCodes.h"
#include "PrizeCells.h"

void CWifiState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CWifiState::OnShow},
        {CMD_ValidateCardFlag, &CWifiState::OnTaken},
        {{"Pic_Wifi&Button_Item", 1, 9}, UI_CLICK, &CWifiState::OnItem},
        {"Pic_Wifi&Button_GetAward", UI_CLICK, &CWifiState::OnGetAward},
        {"Pic_Wifi&Button_ShowTooltip", UI_CLICK, &CWifiState::OnShowTooltip},
    });
}

void CWifiState::OnShow()
{
    constexpr stage::Vec place{290, 306};
    const CtrlRef panel = Ctrl("Pic_Wifi");
    std::vector<ItemLook> awards;
    for (const auto& award : Rows<_DBC_WIFI>()) awards.push_back(LookOf(award.item, award.count));
    ShowPrizes(panel, {"Button_Item", 1, 9}, awards);

    const auto* first = Row<_DBC_WIFI>(1);
    const auto* ride = first ? Row<_DBC_RIDE>(first->ride) : nullptr;
    ShowRide(panel, ride ? LookOf(*ride, true) : RideLook(), place, {"Pic_Model", "Pic_ModleEffect"});

    const bool isOverWifi = CPlatformHelper::sharedHelper()->phoneNetType() == NET_Wifi;
    panel["Button_GetAward"].Enabled(isOverWifi);
    panel["Button_GetAward"]["Ani_Go"].Play(isOverWifi);
}

void CWifiState::OnTaken()
{
    if (RoleData<GiftCodes>().IsUsed(GiftCodes::kWifi)) HideForm();
}

void CWifiState::OnGetAward() { ModActive()->Request_ValidateCode(GiftCodes::kWifi, "wifi"); }

void CWifiState::OnShowTooltip(const Tap& tap)
{
    constexpr int package = 1114;
    ShowItemTip(tap.at, StoryOf(package));
}
