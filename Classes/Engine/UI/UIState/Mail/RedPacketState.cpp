#include "RedPacketState.h"

#include "ClientNet/Source/Commands.h"
#include "ClientNet/Source/KeepSent.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Mail/RedPackets.h"

namespace {

constexpr int kTaken = 84, kGiven = 87; // descriptions

RedPackets& Packets() { return RoleData<RedPackets>(); }
std::set<int>& Marked() { return RoleData<MarkedRedPackets>(); }

std::string Positive(int number) { return number > 0 ? tostring(number) : ""; }

void TakeOffers()
{
    const CKeepSent nothing; // he takes each once
    for (const int packet : std::exchange(RoleData<RedPacketOffers>().open, {}))
        ModActive()->Request_RobRedpack(packet);
}

} // namespace

void CRedPacketState::registerAllCallFunc()
{
    constexpr const char* list = "Pic_RedPacketHistory&List_RedPacket";
    Bind({
        {UI_SHOWN, &CRedPacketState::OnShow},
        {CMD_RedpackList, &CRedPacketState::OnList},
        {CMD_DeleteRedpack, &CRedPacketState::OnList},
        {CMD_RedpackDetail, &CRedPacketState::ShowRedPacketDetail},
        {CMD_AddRedPacketRecorder, &CRedPacketState::ShowProvider},
        {CMD_ShowRedPack, TakeOffers},
        {CMD_GiveRedpack, &CRedPacketState::OnGiven},
        {list, UI_CELL, &CRedPacketState::OnFillRedPacketData},
        {list, UI_CLICK, &CRedPacketState::OnRedPacket},
        {"Pic_RedPacketHistory&Button_Delete", UI_CLICK, &CRedPacketState::OnClickDeleteRedPacket},
        {"Pic_RedPacketHistory&Button_Provide", UI_CLICK, WND_RedPacketSendState},
    });
}

void CRedPacketState::OnShow()
{
    m_nOpened = Packets().looked = -1; // its record may have grown
    Marked().clear();
    TakeOffers();
    ModActive()->Request_RedPacketList();
    OnList();
}

void CRedPacketState::OnList()
{
    const CRedPakcet* packet = OnView();
    if (packet && packet->id != Packets().looked) ModActive()->Request_RedPacketDetail(packet->id);
    ShowRedPacketList();
}

void CRedPacketState::OnGiven()
{
    if (Packets().isGiven) ModActive()->Request_RedPacketList();
}

const CRedPakcet* CRedPacketState::OnView() const
{
    const auto& packets = Packets().all;
    const auto opened = std::ranges::find(packets, m_nOpened, &CRedPakcet::id);
    return opened != packets.end() ? &*opened : At(packets, 0);
}

void CRedPacketState::ShowRedPacketList()
{
    Ctrl("Pic_RedPacketHistory", "List_RedPacket").Cells(Packets().all.size());
    Ctrl("Pic_RedPacketHistory", "Button_Delete").Enabled(!Marked().empty());
    ShowProvider();
}

void CRedPacketState::OnFillRedPacketData(const Cell& cell)
{
    const CRedPakcet* packet = At(Packets().all, cell.index);
    if (!packet) return;
    cell.Shows(packet->id);
    cell["TTF_RedPacketName"].Caption(packet->giver + "的红包");
    cell["Button_Check"].Checked(Marked().contains(packet->id));
    cell["Button_Detail"].Selected(packet == OnView());
}

void CRedPacketState::OnRedPacket(const Tap& tap)
{
    const CRedPakcet* packet = At(Packets().all, tap.index);
    if (!packet) return;
    if (tap.part == "Button_Check") {
        if (!Marked().erase(packet->id)) Marked().insert(packet->id);
    } else if (tap.part == "Button_Detail") {
        m_nOpened = packet->id;
        ModActive()->Request_RedPacketDetail(packet->id);
    }
    ShowRedPacketList();
}

void CRedPacketState::OnClickDeleteRedPacket()
{
    std::vector<int> packets;
    for (const CRedPakcet& packet : Packets().all)
        if (Marked().contains(packet.id)) packets.push_back(packet.id);
    if (!packets.empty()) ModActive()->Request_DeleteRedPacket(packets);
}

void CRedPacketState::ShowRedPacketDetail()
{
    ShowProvider();
    Ctrl("Scroll_Record").ToTop();
}

void CRedPacketState::ShowProvider()
{
    const CRedPakcet* shown = OnView();
    const CRedPakcet packet = shown ? *shown : CRedPakcet();
    const bool isTold = shown && packet.id == Packets().looked;
    const CtrlRef facts = Ctrl("Pic_RedPacketProvide"), record = Ctrl("Scroll_Record", "Text_Desc");
    facts.Visible(shown);
    facts["TTF_Scope"].Caption(packet.scope == 1 ? "行会" : "世界");
    facts["TTF_Enchase"].Caption(Positive(packet.ingots));
    facts["TTF_Amount"].Caption(Positive(packet.shares));
    Ctrl("TTF_Desc")
        .Caption(isTold ? FormatClientString(GetDescriptionString(kGiven), {packet.giver, packet.text}) : "");
    if (!isTold) return record.Text("");
    record.Lines(Packets().shares, [&](const RedPackets::Share& share) {
        return FormatClientString(GetDescriptionString(kTaken),
                                  {PlainText(share.name), PlainText(packet.giver), share.amount});
    });
}
