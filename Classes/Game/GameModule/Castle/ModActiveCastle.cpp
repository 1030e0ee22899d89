// The castle: who holds it, and its taxes.
#include "ClientNet/Source/CommandTable.h"
#include "ClientNet/Source/JsonRecords.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Castle/CastleData.h"
#include "Game/Object/RoleData.h"

namespace {

CastleData& Castle() { return RoleData<CastleData>(); }

void Handle_GetOverLordInfor(const std::vector<SeatHolder>& lords) { RoleData<CastleSeats>().Take(lords); }

void Handle_SBKBaseInfo(const std::vector<strSBKBaseItemInfo>& posts)
{
    Castle().holders.clear();
    Castle().awards.clear();
    for (const strSBKBaseItemInfo& post : posts) {
        Castle().holders.push_back(post.szName);
        Castle().awards.push_back(post.nItemNum);
    }
}

void HandleTaxingInfo(const strTaxing& tax)
{
    constexpr BOX taxes{20072};
    Ask(taxes, {tax.maxTaxing, tax.nRate, tax.rData, tax.curWorldNum, tax.nTaxing}, {tax.nTaxing});
}

std::vector<std::string> Names(const std::string& first, const std::vector<std::string>& others)
{
    std::vector<std::string> names{first};
    names.insert(names.end(), others.begin(), others.end());
    return names;
}

void Handle_CombineFirstSbkData(const std::string& first, const std::vector<std::string>& others)
{
    Castle().firstWar = Names(first, others);
}

void Handle_CombineDefendSbkData(const std::string& first, const std::vector<std::string>& others)
{
    Castle().defence = Names(first, others);
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GetOverLordInfor, 53, On<Handle_GetOverLordInfor>, "", "%[%d%s%d%d]"},
    {CMD_SBKBaseInfo, 98, On<Handle_SBKBaseInfo>, "", "%[%d%s%d]"},
    {CMD_SBKTaxing, 99, On<HandleTaxingInfo>, "", "%d%d%d%d%d"},
    {CMD_CombineFirstSbkData, 138, On<Handle_CombineFirstSbkData>, "", "%s%[%s]"},
    {CMD_CombineDefendSbkData, 141, On<Handle_CombineDefendSbkData>, "", "%s%[%s]"},
    {Record<strTaxing>, On<HandleTaxingInfo>},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);

int CModActive::Request_SBKPosActors() { return Send<CMD_GetOverLordInfor>(); }

int CModActive::Request_CombineFirstSbkData() { return Send<CMD_CombineFirstSbkData>(); }

int CModActive::Request_CombineDefendSbkData() { return Send<CMD_CombineDefendSbkData>(); }
