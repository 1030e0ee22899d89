#include "RedPacketState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/RedPackets.h"

namespace {

constexpr int kTaken = 84, kGiven = 87; // descriptions

RedPackets& Packets() { return RoleData<RedPackets>(); }

const CRedPakcet* PacketOf(int id)
{
    const auto packet = std::ranges::find(Packets().all, id, &CRedPakcet::id);
    return packet != Packets().all.end() ? &*packet : nullptr;
}

std::string Positive(int number) { return number > 0 ? tostring(number) : ""; }

// What others offered while the window was closed.
void TakeOffers()
{
    for (const auto& offer : std::exchange(Packets().offers, {})) ModActive()->Request_RobRedpack(offer.id);
}

} // namespace

void CRedPacketState::registerAllCallFunc()
{
    constexpr const char* list = "Pic_RedPacketHistory&List_RedPacket";
    Bind({
        {UI_SHOWN, &CRedPacketState::OnShow},
        {CMD_RedpackList, &CRedPacketState::ShowRedPacketList},
        {CMD_DeleteRedpack, &CRedPacketState::ShowRedPacketList},
        {CMD_RedpackDetail, &CRedPacketState::ShowProvider},
        {CMD_AddRedPacketRecorder, &CRedPacketState::ShowProvider},
        {CMD_GiveRedpack, [] { ModActive()->Request_RedPacketList(); }},
        {list, UI_CELL, &CRedPacketState::OnFillRedPacketData},
        {list, UI_CLICK, &CRedPacketState::OnRedPacket},
        {"Pic_RedPacketHistory&Button_Delete", UI_CLICK, &CRedPacketState::OnClickDeleteRedPacket},
        {"Pic_RedPacketHistory&Button_Provide", UI_CLICK, WND_RedPacketSendState},
    });
}

void CRedPacketState::OnShow()
{
    m_nOpened = -1;
    TakeOffers();
    ModActive()->Request_RedPacketList();
    ShowRedPacketList();
}

void CRedPacketState::ShowRedPacketList()
{
    const auto& packets = Packets().all;
    Ctrl("Pic_RedPacketHistory", "List_RedPacket").Cells(packets.size());
    Ctrl("Pic_RedPacketHistory", "Button_Delete").Enabled(!packets.empty());
    if (!packets.empty() && !PacketOf(m_nOpened)) ModActive()->Request_RedPacketDetail(packets.front().id);
    ShowProvider();
}

void CRedPacketState::OnFillRedPacketData(const Cell& cell)
{
    const CRedPakcet* packet = At(Packets().all, cell.index);
    if (!packet) return;
    cell["TTF_RedPacketName"].Caption(packet->giver + "的红包");
    cell["Button_Check"].Checked(Packets().marked.contains(packet->id));
}

void CRedPacketState::OnRedPacket(const Tap& tap)
{
    const CRedPakcet* packet = At(Packets().all, tap.index);
    if (!packet) return;
    if (tap.part == "Button_Check") {
        auto& marked = Packets().marked;
        if (!marked.erase(packet->id)) marked.insert(packet->id);
        tap.ctrl.Checked(marked.contains(packet->id));
    } else if (tap.part == "Button_Detail") {
        m_nOpened = packet->id;
        ModActive()->Request_RedPacketDetail(packet->id);
        ShowProvider();
    }
}

void CRedPacketState::OnClickDeleteRedPacket()
{
    std::vector<int> packets;
    for (const CRedPakcet& packet : Packets().all)
        if (Packets().marked.contains(packet.id)) packets.push_back(packet.id);
    if (!packets.empty()) ModActive()->Request_DeleteRedPacket(packets);
}

void CRedPacketState::ShowProvider()
{
    static const CRedPakcet none;
    const RedPackets& known = Packets();
    const CRedPakcet* opened = PacketOf(m_nOpened);
    const CRedPakcet& packet = opened ? *opened : known.all.empty() ? none : known.all.front();
    const CtrlRef facts = Ctrl("Pic_RedPacketProvide"), record = Ctrl("Scroll_Record", "Text_Desc");
    facts.Visible(!known.all.empty());
    facts["TTF_Scope"].Caption(packet.scope == 1 ? "行会" : "世界");
    facts["TTF_Enchase"].Caption(Positive(packet.ingots));
    facts["TTF_Amount"].Caption(Positive(packet.shares));
    const bool isTold = !known.all.empty() && packet.id == known.looked;
    Ctrl("TTF_Desc")
        .Caption(isTold ? FormatClientString(GetDescriptionString(kGiven), {packet.giver, packet.text}) : "");
    if (!isTold) return record.Text("");
    record.Lines(known.shares, [&](const RedPackets::Share& share) {
        return FormatClientString(GetDescriptionString(kTaken),
                                  {PlainText(share.name), PlainText(packet.giver), share.amount});
    });
}
