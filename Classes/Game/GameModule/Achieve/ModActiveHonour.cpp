// The player's honour, which opens a bonus for a time.
#include "ClientNet/Source/CommandTable.h"
#include "Engine/Base/TimeSystem.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Skill/Buffs.h"

namespace {

void Handle_LeftTime(int seconds)
{
    constexpr int64_t second = 1'000;
    if (seconds < 0) return;
    RoleData<Buffs>().AddBuffInfo({.type = Buffs::kHonour,
                                   .level = Buffs::kAllLevels,
                                   .name = "荣誉开启",
                                   .end = GetMSTime() + seconds * second});
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_OpenHumor, 33, Ignored, "%d", "", SENT::OnceSeen},
    {CMD_UpGrandHumor, 34, Ignored, "", "", SENT::Once},
    {CMD_LeftTime, 35, On<Handle_LeftTime>, "", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);

int CModActive::Response_OpenHumor(int value) { return Send<CMD_OpenHumor>(value); }

int CModActive::Response_UpGrandHumor() { return Send<CMD_UpGrandHumor>(); }
