// Red packets.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Chat/ChatLinks.h"
#include "Game/Object/Chat/ChatSystem.h"
#include "Game/Object/Mail/RedPackets.h"

namespace {

RedPackets& Packets() { return RoleData<RedPackets>(); }

void Handle_RedpackList(const std::vector<CRedPakcet>& packets) { Packets().all = packets; }

void Handle_GiveRedpack(int result) { Packets().isGiven = result == 0; }

void Handle_ShowRedPack(const std::string& giver, int packet)
{
    auto& [open, told] = RoleData<RedPacketOffers>();
    if (!told.insert(packet).second) return;
    open.push_back(packet);
    GetChatSystem()->HearLine({.channel = CHANNEL_World, .text = FormatName(giver) + "发了红包，打开“红包”就能抢！"});
}

void Handle_RedpackDetail(const std::vector<RedPackets::Share>& shares, int packet)
{
    Packets().looked = packet;
    Packets().shares = shares;
}

void Handle_AddRedPacketRecorder(const RedPackets::Share& share, int packet)
{
    if (packet == Packets().looked) Packets().shares.push_back(share);
}

void Handle_DeleteRedpack(int result)
{
    if (Packets().deleting.empty()) return;
    const std::vector<int> asked = std::move(Packets().deleting.front());
    Packets().deleting.pop_front();
    if (result != 0) return;
    for (const int packet : asked) {
        std::erase_if(Packets().all, [&](const CRedPakcet& each) { return each.id == packet; });
        RoleData<MarkedRedPackets>().erase(packet);
    }
}

void Handle_RedPacketTimeOut(int packet) { std::erase(RoleData<RedPacketOffers>().open, packet); }

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_RedpackList, 162, On<Handle_RedpackList>, "", "%[%s%d%s%d%d%d%d%d]"},
    {CMD_GiveRedpack, 163, On<Handle_GiveRedpack>, "%d%d%d", "%d", SENT::Once},
    {CMD_ShowRedPack, 164, On<Handle_ShowRedPack>, "", "%s%d"},
    {CMD_RobRedpack, 165, Ignored, "%d", "", SENT::Surely},
    {CMD_RedpackDetail, 166, On<Handle_RedpackDetail>, "%d", "%[%s%d]%d"},
    {CMD_DeleteRedpack, 167, On<Handle_DeleteRedpack>, "%[%d]", "%d"},
    {CMD_RedPacketTimeOut, 168, On<Handle_RedPacketTimeOut>, "", "%d"},
    {CMD_AddRedPacketRecorder, 169, On<Handle_AddRedPacketRecorder>, "", "%s%d%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);

int CModActive::Request_RedPacketList() { return Send<CMD_RedpackList>(); }

int CModActive::Request_ProvideRedPacket(int scope, int ingots, int shares)
{
    return Send<CMD_GiveRedpack>(scope, ingots, shares);
}

int CModActive::Request_RobRedpack(int packet) { return Send<CMD_RobRedpack>(packet); }

int CModActive::Request_RedPacketDetail(int packet) { return Send<CMD_RedpackDetail>(packet); }

int CModActive::Request_DeleteRedPacket(const std::vector<int>& packets)
{
    const int sent = Send<CMD_DeleteRedpack>(packets);
    if (sent > 0) Packets().deleting.push_back(packets);
    return sent;
}
