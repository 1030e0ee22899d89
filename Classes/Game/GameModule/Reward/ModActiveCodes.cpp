// Codes that are good for a present.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Reward/GiftCodes.h"
#include "Game/Object/Screen/AwardTips.h"

namespace {

void Handle_ValidateCardFlag(int used)
{
    RoleData<GiftCodes>().used = used;
    TellAwardsChanged();
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_ValidateCode, 44, Ignored, "%d%s", ""},
    {CMD_ValidateCardFlag, 45, On<Handle_ValidateCardFlag>, "", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);

int CModActive::Request_ValidateCode(int kind, const std::string& code)
{
    return code.empty() ? -1 : Send<CMD_ValidateCode>(kind, code);
}

int CModActive::Request_ValidateCardFlag() { return Send<CMD_ValidateCardFlag>(); }
