// Golden eggs; and a draw begins, of which ModPlayerLuck.cpp has the rest.
#include "ClientNet/Source/CommandTable.h"
#include "ClientNet/Source/KeepSent.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Reward/GoldEggs.h"
#include "Game/Object/Reward/LuckData.h"

namespace {

void Handle_OpenGoldEgg(int result) { RoleData<GoldEggs>().areOpened = result > 0; }

void Handle_GetGoldEggLog(int whose, const std::vector<OpenEggInfo>& eggs)
{
    enum { Own = 1, Everybodys };
    RoleData<GoldEggs>().asked.End();
    if (whose != Own && whose != Everybodys) return;
    auto& log = whose == Own ? RoleData<GoldEggs>().own : RoleData<GoldEggs>().everybodys;
    std::ranges::copy_if(eggs, std::back_inserter(log), [](const OpenEggInfo& egg) { return egg.time >= 0; });
    if (log.size() > GoldEggs::kMostLines) log.erase(log.begin(), log.end() - GoldEggs::kMostLines);
}

void Handle_CanDoLuck(int freeTurns)
{
    PrizeDraw& draw = RoleData<PrizeDraw>();
    draw.freeTurns = freeTurns;
    draw.isDoubtful = false;
    draw.asked.End();
    draw.drawsSince = GetMSTime();
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_CanDoLuck, 32, On<Handle_CanDoLuck>, "", "%d"},
    {CMD_OpenGoldEgg, 43, On<Handle_OpenGoldEgg>, "%d", "%d", SENT::Once},
    {CMD_GetGoldEggLog, 82, On<Handle_GetGoldEggLog>, "", "%d%[%l%s%s]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);

int CModActive::Request_OpenGoldEgg(int count) { return Send<CMD_OpenGoldEgg>(count); }

int CModActive::Request_GetGoldEggLog()
{
    const CKeepSent nothing; // the window asks anew itself
    GoldEggs& eggs = RoleData<GoldEggs>();
    if (eggs.asked) return 0;
    eggs.asked.Begin();
    eggs.own.clear(); // they come whole
    eggs.everybodys.clear();
    return Send<CMD_GetGoldEggLog>();
}
