#include "ModSendFlower.h"

#include "ClientNet/Source/CommandTable.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Found.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Mail/Presents.h"

namespace {

void HandleSendPlayerFlower(int, const std::string& giver, int giverID, int code, int kind, const std::string& message,
                            int isAnonymous, CObject_PlayerMySelf& hero)
{
    constexpr int present = 1;
    constexpr NOTICE isSent{217};
    if (giver.empty() || kind != present) return;
    if (giver == hero.GetCharName()) return Notice(isSent);
    RoleData<Presents>().push_back({giver, giverID, code, message, isAnonymous});
    NGuideMgr()->CreateOtherGuide(GUIDE_Flowers, WND_AcceptPresentState);
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_SendPlayerFlower, 4, On<HandleSendPlayerFlower>, "%s%s%d%d%s%d%d", "%d%s%d%d%d%s%d"},
    {CMD_ThanksForFlower, 5, Ignored, "%s", "", SENT::InTime},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModSendFlower, kCmds);

int CModSendFlower::RequestSendPlayerFlower(const std::string& from, const std::string& to, int toID, int code,
                                            const std::string& message, int forIngots, int isAnonymous)
{
    return Send<CMD_SendPlayerFlower>(from, to, toID, code, message, forIngots, isAnonymous);
}

int CModSendFlower::RequestThanksForFlower(const std::string& giver) { return Send<CMD_ThanksForFlower>(giver); }
