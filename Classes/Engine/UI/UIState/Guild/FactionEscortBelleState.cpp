/*
 * Supplies the guild's part of CEscortOffers: which princesses there are, where the current offer
 * is read and how the escort begins. The constructor hands kPrincesses to the base class, and the
 * overrides read the offer from RoleData<GuildEscort>.
 */
#include "FactionEscortBelleState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Text.h"
#include "Engine/Base/TimeSystem.h"
#include "Game/GameModule/Quest/ModQuest.h"
#include "Game/Object/Guild/GuildEscort.h"
#include "Game/Object/RoleData.h"

constexpr CEscortOffers::Kind kPrincesses{
    .belles = {"圣尊公主", "御国公主", "尊皇公主", "护国公主", "梦蕾公主"},
    .names = 28010,
    .forGuild = true,
    .offered = CMD_DartAdvUIInfo,
    .refreshed = CMD_DartAdvResult,
};

CFactionEscortBelleState::CFactionEscortBelleState() : CEscortOffers("Dialog_FactionEscortBelle", kPrincesses) {}

// Never less than 1, even if QualityOf gives 0 for the princess.
int CFactionEscortBelleState::Quality() const { return std::max(QualityOf(RoleData<GuildEscort>().belle.princess), 1); }

void CFactionEscortBelleState::DrawOffer()
{
    const FactionEscortBelle& offer = RoleData<GuildEscort>().belle;
    DrawBelle(offer.princess, offer.awards);
    Ctrl("TTF_Count").Caption(tostring(offer.escorted) + "/" + tostring(offer.escortMax));
    Ctrl("TTF_RefreshCounter").Caption(tostring(offer.refreshed) + "/" + tostring(offer.refreshMax));
}

// From ten o'clock at night on all awards are double.
void CFactionEscortBelleState::DrawHours()
{
    constexpr int late = 22;
    // Goes by the server's hour, not the device's: the prompt is there at 21:59, gone at 22:00 and
    // back at midnight, when the hour is 0.
    Ctrl("TTF_Prompt").Visible(ServerNow().hour < late);
}

void CFactionEscortBelleState::Start()
{
    ModQuest()->Request_StartAdvDart(true);
    HideOnceSaid();
}
