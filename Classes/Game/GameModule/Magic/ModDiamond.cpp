#include "ModDiamond.h"

#include "ClientNet/Source/CommandTable.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIStates.h"
#include "Game/Object/Magic/DiamondSystem.h"
#include "Game/Object/RoleData.h"

namespace {

void Handle_GetDiamondData(int owner, const std::vector<SlotDiamonds>& slots)
{
    for (const auto& [slot, gems] : slots)
        for (int hole = 0; hole < CDiamondSystem::kHoles; ++hole)
            GetDiamondSystem()->SetDiamond(owner, slot, hole, gems[hole]);
    Announce(UIEvent::UpdateStoneInfo);
}

void Handle_GetOtherDiamondData(int value, const std::vector<SlotDiamonds>& slots)
{
    RoleData<OtherDiamonds>() = {value, slots};
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_TakeOnDiamond, 1, Ignored, "%d%d%d%l%d", ""},
    {CMD_TakeOffDiamond, 2, Ignored, "%d%d%d%d", ""},
    {CMD_GetDiamondData, 3, On<Handle_GetDiamondData>, "%d", "%d%[%d%d%d%d%d%d]"},
    {CMD_UpgradeDiamond, 4, Ignored, "%d%d%d%d", "", SENT::Once},
    {CMD_UpdateDiamondData, 6, On<Handle_GetDiamondData>, "%d", "%d%[%d%d%d%d%d%d]"},
    {CMD_GetOtherDiamondData, 7, On<Handle_GetOtherDiamondData>, "%s%d", "%d%[%d%d%d%d%d%d]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModDiamond, kCmds);

int CModDiamond::Request_TakeOnDiamond(int owner, int slot, int hole, int64_t gem, int character)
{
    return Send<CMD_TakeOnDiamond>(owner, slot, hole, gem, character);
}

int CModDiamond::Request_TakeOffDiamond(int owner, int slot, int hole, int character)
{
    return Send<CMD_TakeOffDiamond>(owner, slot, hole, character);
}

int CModDiamond::Request_UpgradeDiamond(int owner, int slot, int hole, int character)
{
    return Send<CMD_UpgradeDiamond>(owner, slot, hole, character);
}

int CModDiamond::Request_GetDiamondData(int owner) { return Send<CMD_GetDiamondData>(owner); }

int CModDiamond::Request_GetOtherDiamondData(const std::string& name, int value)
{
    return name.empty() ? -1 : Send<CMD_GetOtherDiamondData>(name, value);
}
