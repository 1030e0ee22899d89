#include "Pata2PartnerState.h"

#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Records/Tower.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Ride/ModPet.h"
#include "Game/Object/Item/KnownItems.h"

namespace {

bool MayCall(const _DBC_PARTNER& partner) { return partner.id >= 1 && partner.id <= 5; }

std::string GetDetailAttributeString(const _DBC_PARTNER& partner)
{
    std::string text;
    const auto line = [&text](const char* what, const std::string& value) {
        text += what + Coloured(2, value) + "\\n";
    };
    const auto range = [](const auto& value) { return std::to_string(value.least) + "-" + std::to_string(value.most); };
    line("名称：", partner.name);
    line("战力：", std::to_string(partner.power));
    line("生命值：", std::to_string(partner.hp));
    line("魔法值：", std::to_string(partner.mp));
    line("物理攻击:", range(partner.attacks[0]));
    line("魔法攻击：", range(partner.attacks[1]));
    line("道术攻击：", range(partner.attacks[2]));
    line("物理防御：", range(partner.defences[0]));
    line("魔法防御：", range(partner.defences[1]));
    line("准确：", std::to_string(partner.accuracy));
    line("敏捷：", std::to_string(partner.agility));
    return text + "{002温馨提示:}{007召唤的伙伴不会攻击玩家！}";
}

} // namespace

void CPata2PartnerState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CPata2PartnerState::Draw},
        {"List_Partner", UI_CLICK, &CPata2PartnerState::OnPartnerList},
    });
}

void CPata2PartnerState::Draw()
{
    for (auto [row, partner] : Ctrl("List_Partner").Fill(Rows<_DBC_PARTNER>())) {
        row["Pic_Partner"].Pic(partner.picture);
        row["Text_Power"].Caption(partner.power);
        row["Text_Money"].Text("所需元宝:" + Coloured(7, std::to_string(partner.ingots)));
        row["CallPartner"].Enabled(MayCall(partner));
    }
}

// With an item that calls him it costs no ingots.
void CPata2PartnerState::OnPartnerList(const Tap& tap)
{
    const auto* partner = Line<_DBC_PARTNER>(tap.index);
    if (!partner) return;
    if (tap.part == "Pic_Partner") ShowTips(tap.at, GetDetailAttributeString(*partner));
    if (tap.part != "CallPartner" || !MayCall(*partner)) return;
    if (m_Comes && m_nCalled == partner->id) return Notice(NOTICE_TooSoon); // he is on his way
    if (const CObject_Item* item = CheckTheItemByTID(partner->calledBy))
        EventManager()->SetGameEvent(REQUEST_UseItem, item->id);
    else
        ModPet()->Request_CallPartner(partner->partner);
    m_Comes.Begin();
    m_nCalled = partner->id;
}
