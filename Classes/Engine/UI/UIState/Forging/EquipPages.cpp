#include "EquipPages.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Records/Forging.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITables.h"
#include "Game/GameModule/ModItem.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Item/ItemKind.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Login/LoginData.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/RoleData.h"
#include "MaterialShop.h"

namespace {

enum { PLACE_Material, PLACE_Protection, PLACE_Added, PLACE_Coins, PLACE_Second = 5 };

void ShowPiece(const CtrlRef& cell, const CObject_Item* piece, int tid, int circle)
{
    ItemLook look = piece ? LookOf(tid) : ItemLook();
    if (look.id > 0) look.circle = circle;
    ShowItem(cell, look);
}

} // namespace

void CEquipPage::registerAllCallFunc()
{
    Bind({
        {UI_HIDDEN, &CEquipPage::StopRun},
        {UIEvent::UpdateItem, &CEquipPage::Refresh},
        {CMD_EquipOptypeResult, &CEquipPage::OnResult},
        {CMD_GetMaterialsNotice, &CEquipPage::StopRun},
        {Every(1000), &CEquipPage::OnWait},
        {"Process_Grid_Equip", UI_CLICK, &CEquipPage::OnPiece},
        {"Process_Grid_Result", UI_CLICK, &CEquipPage::OnPreview},
        {"Process_Grid_Stuff", UI_CLICK, &CEquipPage::OnMaterial},
        {"Process_Grid_SubStuff", UI_CLICK, &CEquipPage::OnMaterial},
        {"Process_Grid_AddStuff", UI_CLICK, &CEquipPage::OnMaterial},
        {"Process_Grid_Protect", UI_CLICK, &CEquipPage::OnMaterial},
        {"Process_Grid_Wash", UI_CLICK, &CEquipPage::OnMaterial},
        {"Process_Grid_Lock", UI_CLICK, &CEquipPage::OnMaterial},
        {"Button_Start", UI_CLICK, &CEquipPage::OnStart},
        {"Button_Shin", UI_CLICK, &CEquipPage::OnRun},
    });
}

void CEquipPage::Draw()
{
    m_nPiece = Fits(FindItem(m_Work.piece), m_Purpose) ? m_Work.piece : 0;
    AskPrice();
    Ctrl("Static_Red").ToTop();
}

void CEquipPage::PutIn(int64_t piece)
{
    if (!IsOpen() || !MayOpen()) return;
    m_Work.piece = piece;
    Draw();
}

const CObject_Item* CEquipPage::Piece() const
{
    const CObject_Item* piece = FindItem(m_nPiece);
    return piece && piece->GetTemplate() && Keeps(*piece) ? piece : nullptr;
}

PriceOf CEquipPage::Chosen() const
{
    const CObject_Item* piece = Piece();
    return Fits(piece, m_Purpose) ? PriceOf{{{0, piece->id}}, Priced(*piece)} : PriceOf();
}

void CEquipPage::OnResult(int)
{
    const auto [item, operation, code] = RoleData<ForgingData>().outcome;
    if (item != m_nPiece || !IsResultOf(operation)) return;
    if (m_Work.runs && (code != 1 || !Start())) StopRun();
    if (!m_Work.runs) AskPrice(); // of the next step
}

void CEquipPage::DrawWork()
{
    const CObject_Item* piece = Piece();
    if (!piece) StopRun();
    Ctrl("Static_Nothing").Visible(!piece);
    Ctrl("Button_Start", "Ani_New").Play(Fits(piece, m_Purpose) && !IsAwaited());
    ShowPiece(Ctrl("Process_Grid_Equip"), piece, piece ? piece->tid : 0, piece ? piece->circle : 0);
    DrawPiece(piece);
    DrawCosts();
    DrawRun();
}

void CEquipPage::DrawCosts() const
{
    int64_t coins = 0;
    std::vector<ForgingNeed> needs{Locks()};
    for (const ForgingData::Material& row : Price().places) {
        if (row.kind == PRICE_Coins || (row.kind >= 0 && row.place == PLACE_Coins)) coins += row.count;
        if (Counts(row, PRICE_Item) && Takes(row.place)) needs.push_back(NeedOf(row, Piece()));
    }
    Ctrl("Static_Need_Coin").Caption(IsPriced() ? "需要金币：" + tostring(coins) : "");
    TellIngots(IsPriced() && Ingots() ? "需要元宝：" + tostring(IngotsFor(needs)) : "");
}

void CEquipPage::ShowPlace(int place, const char* cell, const char* label, bool shown) const
{
    const auto row = std::ranges::find_if(Price().places, [&](const ForgingData::Material& material) {
        return material.place == place && Counts(material, PRICE_Item);
    });
    const bool isThere = row != Price().places.end();
    ForgingNeed need = isThere ? NeedOf(*row, Piece()) : ForgingNeed();
    Ctrl(label).Caption(isThere && Takes(place) ? "需要" + tostring(need.count) + "个" : "");
    if (!Takes(place)) need.count = 0;
    ShowMaterial(Ctrl(cell), isThere ? row->item : 0, need);
    Ctrl(cell).Visible(shown);
    Ctrl(label).Visible(shown);
}

void CEquipPage::ShowSharpness(const CObject_Item* piece, int most) const
{
    for (const char* name : {"Pic_Sharp_Back", "Progress_Sharp", "Static_Strong_Sharp"}) Ctrl(name).Visible(piece);
    if (!piece) return;
    Ctrl("Progress_Sharp").Percent(piece->sharpness, most);
    Ctrl("Static_Strong_Sharp").Caption(tostring(piece->sharpness) + "/" + tostring(most));
}

void CEquipPage::ShowProcess(bool lit) const
{
    constexpr int arrow = 27023, litArrow = 27024;
    Ctrl("Pic_process").Pic(lit ? litArrow : arrow);
}

void CEquipPage::ShowStart(bool repeats) const
{
    if (const CtrlRef place = Ctrl(repeats ? "Place_Beside" : "Place_Alone"))
        Ctrl("Button_Start").Set<ATTR_X>(place.Get<ATTR_X>());
    Ctrl("Button_Shin").Visible(repeats);
}

void CEquipPage::Explain(int description) const { Ctrl("Static_Red", "Infor").Text(GetDescriptionString(description)); }

void CEquipPage::Operate(FORGING operation, const std::vector<int>& choices)
{
    constexpr double longest = 15; // seconds
    m_Patience.Start(longest);
    Order({{0, m_nPiece}}, operation, choices);
}

void CEquipPage::OnStart()
{
    Start();
    DrawRun();
}

void CEquipPage::OnPiece(const Tap& tap)
{
    const CObject_Item* piece = Piece();
    if (!piece) return Pick();
    m_Window.Mark(tap);
    ShowItemTip(tap.at, StoryOf(piece), {{BTN_ChangeEquip, [this] { Pick(); }}});
}

void CEquipPage::Pick()
{
    if (MayOpen()) PickItem({m_Purpose}, [this](int64_t piece) { PutIn(piece); });
}

void CEquipPage::OnPreview(const Tap& tap)
{
    const CObject_Item* piece = Piece();
    if (!piece) return;
    m_Window.Mark(tap);
    ShowItemTip(tap.at, Preview(*piece));
}

// ---- Again and again, until it succeeds or anything else happens.

void CEquipPage::OnRun()
{
    if (m_Work.runs) return StopRun();
    m_Work.runs = !IsAwaited() && Start() && RoleData<ForgingData>().ordered; // unless it was refused
    DrawRun();
}

void CEquipPage::OnWait()
{
    if (m_Work.runs && (m_Patience.Left() == 0 || LoginData::m_IsReLogin)) StopRun();
    DrawRun(); // an answer may never have come
}

void CEquipPage::StopRun()
{
    m_Work.runs = false;
    DrawRun();
}

void CEquipPage::DrawRun() const
{
    constexpr int start = 27017, stop = 27022;
    const bool mayStart = Piece() && !IsAwaited();
    Ctrl(StartButton()).Enabled(mayStart && !m_Work.runs);
    Ctrl("Button_Shin").Enabled(mayStart || m_Work.runs);
    Ctrl("Button_Shin", "Pic_Fornt").Pic(m_Work.runs ? stop : start);
}

// ---- Into a better piece

FORGING CUpgradePage::Priced(const CObject_Item& piece) const
{
    return piece.GetType() == ITEM_Footprint ? FORGING_UpgradeFootprint : FORGING_Upgrade;
}

bool CUpgradePage::IsResultOf(int operation) const
{
    return operation == FORGING_Upgrade || operation == FORGING_UpgradeFootprint;
}

void CUpgradePage::DrawPiece(const CObject_Item* piece)
{
    constexpr int about = 6, aboutFootprints = 40, lastLevel = 69;
    const ForgingData& price = Price();
    const bool walks = piece && piece->GetType() == ITEM_Footprint;
    ShowPiece(Ctrl("Process_Grid_Result"), piece, price.result, piece ? piece->circle : 0);
    ShowPlace(PLACE_Material, "Process_Grid_Stuff", "Static_Stuff_Num");
    ShowPlace(PLACE_Added, "Process_Grid_AddStuff", "Static_AddStuff_Num", !walks && piece && piece->circle >= 0);
    ShowSharpness(walks ? piece : nullptr, price.values[2]);
    ShowProcess(piece && !walks);
    ShowStart(walks);
    Explain(walks ? aboutFootprints : about);

    std::string asks;
    const int strength = price.chance; // of clothes and weapons: the one that they must have
    if (piece && !walks && strength != 0) {
        const int level = piece->GetNeedLevel();
        if (piece->level < strength)
            asks = "需要强化等级+" + tostring(strength);
        else if (level <= lastLevel)
            asks = "升级" + tostring(level == 60 ? 70 : level + 5) + "级装备";
    }
    Ctrl("Static_Need_StrongLevel").Caption(asks);
}

ItemStory CUpgradePage::Preview(const CObject_Item& piece) const
{
    return StoryOf(Price().result, {.strength = piece.level, .circle = piece.circle, .found = LinesOf(piece)});
}

bool CUpgradePage::Start()
{
    const CObject_Item* piece = Piece();
    if (piece) Operate(Priced(*piece), {0, Ingots(), kPayMode});
    return piece;
}

// ---- Stronger

void CStrengthenPage::registerAllCallFunc()
{
    CEquipPage::registerAllCallFunc();
    Bind({{"Button_Protect", UI_CLICK, &CStrengthenPage::OnProtect}});
}

void CStrengthenPage::Draw()
{
    m_bProtects = false;
    CEquipPage::Draw();
}

FORGING CStrengthenPage::Priced(const CObject_Item& piece) const
{
    constexpr int lastUsual = 10;
    const int kind = piece.GetType();
    return kind == ITEM_Wings     ? FORGING_StrengthenWings
           : kind == ITEM_Phantom ? FORGING_StrengthenPhantom
           : kind <= lastUsual    ? FORGING_Strengthen
                                  : FORGING_Upgrade;
}

bool CStrengthenPage::IsResultOf(int operation) const
{
    return operation == FORGING_Strengthen || operation == FORGING_StrengthenWings ||
           operation == FORGING_StrengthenPhantom;
}

void CStrengthenPage::DrawPiece(const CObject_Item* piece)
{
    constexpr int about = 7, aboutWings = 14, aboutPhantoms = 38;
    constexpr int usual = 27021, ofWings = 27018, ofPhantoms = 27019, sure = 10'000;
    constexpr int secondFrom = 5;
    const int kind = piece ? piece->GetType() : 0;
    const bool wings = kind == ITEM_Wings, phantom = kind == ITEM_Phantom, grows = IsCanStrong(piece);
    const auto* sharp = piece ? Row<_DBC_STRONGSHARP>(piece->level) : nullptr;
    if (wings || phantom) m_bProtects = false;

    ShowPiece(Ctrl("Process_Grid_Result"), piece, piece ? piece->tid : 0, piece ? piece->circle : 0);
    Ctrl("Static_Strong_Level")
        .Caption(!piece  ? ""
                 : grows ? "下一次强化+" + tostring(piece->level + 1)
                         : "强化达到上限");
    const int chance = m_bProtects ? sure : Price().chance;
    Ctrl("Static_Strong_Rate").Caption(IsPriced() ? "强化概率:" + tofstring(float(chance) / 100) + "%" : "");
    Ctrl("Static_Strong_Rate").Visible(!wings && !phantom);
    ShowPlace(PLACE_Material, "Process_Grid_Stuff", "Static_Stuff_Num");
    ShowPlace(PLACE_Second, "Process_Grid_SubStuff", "Static_SubStuff_Num", wings && piece->level >= secondFrom);
    ShowSharpness((wings || phantom) && grows ? piece : nullptr,
                  !sharp ? 0 : int(wings ? sharp->wings : sharp->phantom));
    DrawProtection(IsPriced() && !wings && !phantom && (m_bProtects || chance != sure));
    ShowStart(wings || phantom);
    Ctrl("Button_Start", "Pic_Start").Pic(wings ? ofWings : phantom ? ofPhantoms : usual);
    Explain(wings ? aboutWings : phantom ? aboutPhantoms : about);
}

void CStrengthenPage::DrawProtection(bool offered) const
{
    ShowPlace(PLACE_Protection, "Process_Grid_Protect", "Static_Protect_Num", offered);
    Ctrl("Button_Protect").Visible(offered);
    Ctrl("Text_Protect").Visible(offered);
    Ctrl("Button_Protect").Checked(m_bProtects);
    Ctrl("pic_protect").Visible(m_bProtects);
    ShowProcess(offered);
}

bool CStrengthenPage::Takes(int place) const { return place != PLACE_Protection || m_bProtects; }

void CStrengthenPage::OnProtect()
{
    m_bProtects = !m_bProtects;
    Refresh();
}

// With the last level some wings become others.
ItemStory CStrengthenPage::Preview(const CObject_Item& piece) const
{
    constexpr int beforeLast = 9;
    static constexpr std::pair<int, int> becomes[] = {{2212, 574}, {2213, 575}, {2215, 579}};
    const auto other = std::ranges::find(becomes, piece.tid, &std::pair<int, int>::first);
    if (piece.level == beforeLast && other != std::end(becomes))
        return StoryOf(other->second, {.strength = beforeLast + 1, .circle = piece.circle, .found = LinesOf(piece)});
    return StoryOf(&piece, {.strength = piece.level + IsCanStrong(&piece)});
}

bool CStrengthenPage::Start()
{
    constexpr NOTICE strongest{51};
    const CObject_Item* piece = Piece();
    if (!piece) return false;
    if (!IsCanStrong(piece)) {
        Notice(strongest);
        return false;
    }
    const FORGING priced = Priced(*piece);
    Operate(priced == FORGING_Upgrade ? FORGING_Strengthen : priced, {m_bProtects, Ingots(), kPayMode});
    return true;
}

// ---- Reborn

void CForgePage::DrawPiece(const CObject_Item* piece)
{
    constexpr int about = 9;
    const int tid = piece ? piece->tid : 0, circle = piece ? piece->circle : 0;
    const bool needsTwo = !piece || piece->GetTemplate()->forgeLayout == 0;
    const bool hasTwo = !piece || std::ranges::any_of(ItemsOf(BAG_Main), [&](const CObject_Item* other) {
        return other != piece && other->tid == tid && other->circle == circle;
    });
    ShowPiece(Ctrl("Process_Grid_SubEquip"), piece, tid, circle);
    Ctrl("Process_Grid_SubEquip", "Static_HidePic").Pic(hasTwo ? 0 : PIC_Refused);
    for (const char* name : {"Process_Grid_SubEquip", "Static_red3", "Static_red23"}) Ctrl(name).Visible(needsTwo);
    ShowPiece(Ctrl("Process_Grid_Result"), piece, tid, circle + 1);
    ShowPlace(PLACE_Material, "Process_Grid_Stuff", "Static_Stuff_Num");
    ShowProcess(piece);
    Explain(about);
}

ItemStory CForgePage::Preview(const CObject_Item& piece) const { return StoryOf(&piece, {.circle = piece.circle + 1}); }

// No piece may be reborn more often than he.
bool CForgePage::Start()
{
    const CObject_Item* piece = Piece();
    if (!piece) return false;
    if (piece->circle >= MySelf().circle)
        Ask(BOX_NeedsRebirth);
    else
        Operate(FORGING_Circle, {Ingots(), kPayMode});
    return true;
}
