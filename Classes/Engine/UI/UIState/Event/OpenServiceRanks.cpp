#include "OpenServiceRanks.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Records/Event.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/RichText.h"
#include "Game/Object/Castle/CastleData.h"
#include "Game/Object/Shop/RechargeEvents.h"

namespace {

constexpr Numbered kCells{"Item_Button", 1, 6};
constexpr int kPlaces = 3;

// What the own player would get.
std::vector<const _DBC_MORE_ACTIVE_AWARD*> AwardsOf(int event, int place)
{
    std::vector<const _DBC_MORE_ACTIVE_AWARD*> awards;
    for (const auto& award : Rows<_DBC_MORE_ACTIVE_AWARD>())
        if (award.event == event && award.place == place && ForHero(award.job, award.sex)) awards.push_back(&award);
    return awards;
}

// The first three have a cell each, as far as the table has them one after the other; the rest is for everybody.
std::array<ItemLook, 6> LooksOf(int event)
{
    std::array<ItemLook, 6> looks;
    int place = 1;
    size_t further = kPlaces;
    for (const auto& award : Rows<_DBC_MORE_ACTIVE_AWARD>()) {
        if (award.event != event || !ForHero(award.job, award.sex)) continue;
        if (award.place == place && place <= kPlaces)
            looks[size_t(place++ - 1)] = LookOf(award.item, award.count);
        else if (award.place == 0 && further < looks.size())
            looks[further++] = LookOf(award.item, award.count);
    }
    return looks;
}

} // namespace

void COrdealPage::registerAllCallFunc()
{
    Bind({
        {CMD_GetCombineDaysAwardName, &COrdealPage::Draw},
        {kCells, UI_CLICK, &COrdealPage::OnItem},
    });
}

void COrdealPage::Draw()
{
    const int event = m_Ordeal + 1; // in the table of awards
    for (int n = kCells.first; const ItemLook& look : LooksOf(event)) ShowItem(Ctrl(kCells[n++]), look);

    std::array<std::string, kPlaces> names;
    for (const OrdealRanking& ranking : RoleData<EventHub>().ordeals)
        for (size_t place = 0; ranking.ordeal == m_Ordeal && place < names.size(); ++place)
            names[place] = place < ranking.names.size() ? ranking.names[place] : "";
    for (size_t place = 0; place < names.size(); ++place)
        Ctrl(Numbered{"Text_Name", 1}[int(place) + 1]).Caption(names[place].empty() ? "虚位以待" : names[place]);
}

void CGuildWarPage::registerAllCallFunc()
{
    Bind({
        {m_War == GUILD_WAR_First ? CMD_CombineFirstSbkData : CMD_CombineDefendSbkData, &CGuildWarPage::Draw},
        {"AwardItem_1", UI_CLICK, &CGuildWarPage::OnItem},
        {"AwardItem_2", UI_CLICK, &CGuildWarPage::OnItem},
    });
}

void CGuildWarPage::Draw()
{
    const CastleData& castle = RoleData<CastleData>();
    const auto& guilds = m_War == GUILD_WAR_First ? castle.firstWar : castle.defence;
    const bool isKnown = !guilds.empty() && !guilds.front().empty();
    Ctrl("TopOne").Caption(isKnown ? guilds.front() : "虚位以待");
    Ctrl("TopOther").Lines(guilds | std::views::drop(1), [](const std::string& guild) {
        return "{002" + PlainText(guild) + "}";
    });
    for (const int place : {1, 2})
        ShowGifts(Ctrl(Numbered{"AwardItem_"}[place]), AwardsOf(m_War, place),
                  [](const auto* award) { return LookOf(award->item, award->count); }, "Item_Button", {});
}

void CRechargeReturnPage::registerAllCallFunc() { Bind({{CMD_AppstoreGetChrageRanking, &CRechargeReturnPage::Draw}}); }

void CRechargeReturnPage::Draw()
{
    constexpr int forRecharging = 7;
    const auto& names = RoleData<RechargeEvents>().returnNames;
    std::vector<const _DBC_RECHARGE_AWARD_DATA*> ranks;
    for (const auto& rank : Rows<_DBC_RECHARGE_AWARD_DATA>())
        if (rank.kind == forRecharging) ranks.push_back(&rank);
    for (auto [item, rank] : Ctrl("Award_List").Fill(ranks)) {
        const CtrlRef row = item["Button_Return"];
        const auto* name = At(names, item.index);
        row["Text_Top"].Caption("第" + tostring(item.index + 1) + "名");
        row["Text_Name"].Caption(name ? *name : "");
        row["Text_Num"].Caption(rank->award);
    }
}
