#include "EscortBelleState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Records/Activity.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Quest/ModQuest.h"
#include "Game/Object/Bag/ExpCard.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/RoleData.h"

constexpr BOX kOffersCard{20140};

constexpr CEscortOffers::Kind kBelles{
    .belles = {"水琉璃", "清雅妃", "梦瑶姬", "霓裳公主", "金翼艳后"},
    .names = 28000,
    .forGuild = false,
    .offered = CMD_OpenDartUI,
    .refreshed = CMD_FreshDartResult,
};

CEscortBelleState::CEscortBelleState() : CEscortOffers("Dialog_EscortBelle", kBelles) {}

int CEscortBelleState::Quality() const
{
    const EscortOffer& offer = RoleData<EscortOffer>();
    const int known = QualityOf(offer.belle);
    return known > 0 ? known : offer.quality;
}

void CEscortBelleState::OnShow()
{
    constexpr int kAbout = 15, kPrice = 2;
    Ctrl("Escort_Des", "Text_Desc").Text(GetDescriptionString(kAbout));
    Ctrl("Text_Spend").Text(GetExpense(kPrice));
    for (const char* hint : {"Static_start", "Static_Refresh"}) Ctrl(hint).Visible(false);
    CEscortOffers::OnShow();
}

void CEscortBelleState::DrawOffer()
{
    const EscortOffer& offer = RoleData<EscortOffer>();
    DrawBelle(offer.belle, offer.awards);
    Ctrl("TTF_Count").Caption(tostring(offer.escorts) + "/" + tostring(offer.mostEscorts));
    const std::string refreshes = tostring(offer.freeRefreshes) + "/" + tostring(offer.mostRefreshes);
    Ctrl("TTF_RefreshCounter").Text("免费刷新次数: " + Coloured(2, refreshes));
}

// All awards are double for a while each day.
void CEscortBelleState::DrawHours()
{
    constexpr int kDouble = 72, kStart = 1800, kEnd = 1830;
    const auto* hours = Row<_DBC_ACTIVE>(kDouble);
    const bool now = IsInDoubleTime(ServerNow(), hours ? int(hours->start) : kStart, hours ? int(hours->end) : kEnd);
    Ctrl("TTF_Prompt").Visible(!now);
}

void CEscortBelleState::Start()
{
    const EscortOffer& offer = RoleData<EscortOffer>();
    const int card = offer.escorts < offer.mostEscorts ? OfferedExpCard() : 0;
    if (card > 0 && !IsNoShowAgain(kOffersCard))
        Ask(kOffersCard, {CObject_Item::GetItemName(card)}, {card});
    else
        ModQuest()->Request_StartAdvDart(false);
    HideOnceSaid();
}

bool IsInDoubleTime(const SYSTEMTIME_EX& now, int start, int end)
{
    const auto seconds = [](int64_t hour, int64_t minute) { return hour * 3600 + minute * 60; };
    const int64_t time = seconds(now.hour, now.minute) + now.second;
    return seconds(start / 100, start % 100) <= time && time <= seconds(end / 100, end % 100);
}
