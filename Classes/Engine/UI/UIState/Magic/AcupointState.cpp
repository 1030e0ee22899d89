#include "AcupointState.h"

#include "Engine/Base/Records/Magic.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UIState/Role/Figure.h"
#include "Engine/UI/UIState/Role/RolePages.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Magic/Acupoints.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

constexpr Numbered kStages{"Button_Rob_", 1, 18};
constexpr int kProp = 60'000'062;
constexpr const char *kDetails = "Static_Acupoint_Details", *kMore = "Static_Acupoint_Include_Info_Black";

std::string WaitText(int64_t seconds, int64_t since)
{
    const int64_t left = seconds - (GetMSTime() - since) / 1000;
    return left > 0 ? tostring(std::max<int64_t>(left / 60, 1)) + "分钟" : "就绪！";
}

} // namespace

void CAcupointState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CAcupointState::OnShow},
        {UIEvent::UpdateItem, &CAcupointState::DrawProps},
        {Every(1000), &CAcupointState::DrawDetails}, // nobody tells of what changes
        {Every(1000), &CAcupointState::DrawWaits},
        {"Button_Rob_FindProp", UI_CLICK, &CAcupointState::OnFindProp},
        {{kMore, "Button_Rob_Prop&Button_Grid"}, UI_CLICK, &CAcupointState::OnItem},
        {"Acupoint_Close", UI_CLICK, &CAcupointState::OnClose},
    });
}

void CAcupointState::OnShow()
{
    DrawStages();
    DrawDetails();
    DrawWaits();
    DrawProps();
    Ctrl(kDetails, "Button_Rob_Hope").Enabled(false); // the server knows neither
    Ctrl("Button_Rob_Start").Enabled(false);
    if (GetHero()) ShowFigure(Ctrl(kDetails, "Static_Role_Modle"), LookOf(*GetHero()));
}

// Those that are done, the present one and the next.
void CAcupointState::DrawStages()
{
    const int current = RoleData<Acupoints>().GetCurrentRobLevel();
    const auto stages = std::views::iota(1, std::clamp(current + 1, 1, kStages.last) + 1);
    for (auto [button, stage] : Ctrl("Static_Acupoint_LeftFunction", "ScrollView_Rob").Fill(stages, kStages))
        button.Enabled(stage == current);
}

void CAcupointState::DrawDetails()
{
    const Acupoints& own = RoleData<Acupoints>();
    const CtrlRef details = Ctrl(kDetails), more = Ctrl(kMore);
    if (own.step == Acupoints::kImmortal) return details["Static_Rob_Number"].Caption("恭喜你成仙了！");
    const auto* step = Row<_DBC_ACUPOINT>(own.step);
    if (!step) return;
    const int chance = std::min(own.chance + own.addedChance, int(step->mostChance));
    details["Static_Rob_Number"].Caption(step->name);
    details["Static_Rob_Level_Value"].Caption(step->level);
    details["Static_Rob_Sword_Value"].Caption(tostring(own.sword) + "/" + tostring(step->sword));
    details["Static_Rob_Award_Value"].Caption(tostring(step->award) + "属性点");
    more["Static_Rob_Current_Random_Value"].Caption(tostring(chance) + "%");
    more["Static_Rob_Max_Random_Value"].Caption(tostring(step->mostChance) + "%");
    more["Loading"].Percent(chance, 100);
}

void CAcupointState::DrawWaits()
{
    const Acupoints& own = RoleData<Acupoints>();
    Ctrl(kDetails, "Static_Rob_Hope_CD_Value").Caption(WaitText(own.hopeWait, m_nLastHope));
    Ctrl("Static_Rob_CD_Value").Caption(WaitText(own.robWait, m_nLastRob));
}

void CAcupointState::DrawProps()
{
    const CObject_Item* prop = FindItemByTID(kProp);
    ShowItem(Ctrl(kMore, "Button_Rob_Prop", "Button_Grid"), prop ? LookOf(kProp) : ItemLook());
    m_Props.StartAt(m_Props.Value(), 0, CObject_Bag::GetBagItemNumber(kProp));
    OnProps(m_Props.Value());
}

void CAcupointState::OnFindProp()
{
    DrawProps();
    Mark(Ctrl(kMore, "Button_Rob_Prop", "Button_Grid"));
}

void CAcupointState::OnProps(int)
{
    const int owned = CObject_Bag::GetBagItemNumber(kProp);
    const CtrlRef more = Ctrl(kMore);
    more["Button_Rob_Prop"]["Button_Grid"].Enabled(owned > 0);
    Ctrl("Button_Rob_FindProp").Enabled(owned > 0);
    if (owned < 1) more["Button_Rob_Prop"]["Static_Prop_Num"].Caption("");
}
