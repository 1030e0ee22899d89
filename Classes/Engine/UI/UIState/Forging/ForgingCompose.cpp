#include "ForgingCompose.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Records/Forging.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Records/SpecialItem.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModItem.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/Trade/StallData.h"
#include "MaterialShop.h"

namespace {

constexpr int kNotByItself = 0;

// What one may choose for an operation, in the order of the table.
template <class Fits> void Fill(CChooser& chooser, int make, Fits fits)
{
    chooser.Clear();
    for (const auto& row : Rows<_DBC_EQUIP_FORGING_TARGET>())
        if (row.make == make && row.open != 0 && fits(row)) chooser.Add(row.name, row.target);
}

// The first one; 0 for none.
int FirstTarget(int make, int group = -1)
{
    for (const auto& row : Rows<_DBC_EQUIP_FORGING_TARGET>())
        if (row.make == make && row.open != 0 && (group < 0 || row.group == group)) return row.target;
    return 0;
}

// The one that is made of the stone before it.
int StoneOf(int kind, int level)
{
    for (const auto& row : Rows<_DBC_HUNSHI>())
        if (row.kind == kind && row.level == level && Row<_DBC_ITEM_TEMPLATE>(row.id - 1)) return row.id;
    return 0;
}

} // namespace

void CComposePage::registerAllCallFunc()
{
    Bind({
        {UIEvent::UpdateItem, &CComposePage::Refresh},
        {CMD_EquipOptypeResult, &CComposePage::DrawStart},
        {CMD_GetMaterialsNotice, &CComposePage::DrawStart},
        {Every(1000), &CComposePage::DrawStart}, // an answer may never have come
        {"Process_Grid_Result", UI_CLICK, &CComposePage::OnItem},
        {m_Cells, UI_CLICK, &CComposePage::OnItem},
        {"Button_Compose", UI_CLICK, &CComposePage::OnStart},
    });
}

bool CComposePage::TakesIngots() const { return MakeOf(m_Work.operation).takesIngots; }

std::vector<ForgingData::Material> CComposePage::Materials() const
{
    std::vector<Material> materials = Price().materials;
    std::erase_if(materials, [](const Material& row) { return !Counts(row, PRICE_Item); });
    return materials;
}

ForgingNeed CComposePage::NeedFor(const Material& material) const
{
    ForgingNeed need = NeedOf(material);
    need.count *= Times();
    return need;
}

void CComposePage::DrawCosts() const
{
    const int64_t coins = SumOf(Price(), PRICE_Coins) * Times();
    std::vector<ForgingNeed> needs;
    for (const Material& row : Materials()) needs.push_back(NeedFor(row));
    Cost("Static_Need_Coin").Caption(coins > 0 ? "需要金币：" + tostring(coins) : "");
    const int64_t ingots = Ingots() ? IngotsFor(needs) : 0;
    TellIngots(ingots > 0 ? "需要元宝：" + tostring(ingots) : "");
}

void CComposePage::DrawWork()
{
    ShowItem(Ctrl("Process_Grid_Result"), LookOf(Result()));
    DrawStart();
    Clear();
    DrawMaterials();
    DrawCosts();
}

void CComposePage::DrawStart() const
{
    Ctrl("Button_Compose").Enabled(Row<_DBC_ITEM_TEMPLATE>(Result()) && !IsAwaited());
}

void CComposePage::OnStart()
{
    Start();
    DrawStart();
}

void CComposePage::Clear() const
{
    for (int cell = 1; cell <= m_Cells.last; ++cell) ShowNeed(cell, nullptr, true, "");
}

void CComposePage::ShowNeed(int cell, const Material* material, bool isMet, const std::string& count) const
{
    if (cell > m_Cells.last) return;
    const CtrlRef place = Ctrl(m_Cells[cell]);
    ShowMaterial(place, material ? material->item : 0, {1, isMet, 0});
    place["Static_Num"].Caption(count);
}

void CComposePage::ShowEach(const Material& material, int owned) const
{
    for (int cell = 1; cell <= std::min<int>(material.count, m_Cells.last); ++cell)
        ShowNeed(cell, &material, cell <= owned, "");
}

void CComposePage::Make(const std::vector<ForgedItem>& items, const std::vector<int>& choices)
{
    Order(items, MakeOf(m_Work.operation).code, choices);
}

// ---- Books, materials, beads, medals

void CMakePage::registerAllCallFunc()
{
    CComposePage::registerAllCallFunc();
    Bind({
        {"Button_TopSkill", UI_CLICK, &CMakePage::OnBooks, 0},
        {"Button_CircleSkill", UI_CLICK, &CMakePage::OnBooks, 1},
    });
}

void CMakePage::Draw()
{
    const bool books = m_Work.operation == MAKE_SkillBook;
    for (const char* name : {"Button_TopSkill", "Button_CircleSkill"}) Ctrl(name).Visible(books);
    Ctrl("Pic_Select").Visible(!books);
    Offer();
    m_Count.StartAt(1, 0, 99); // may ask for the price of what is offered
}

void CMakePage::OnBooks(int page)
{
    m_Work.page = page;
    Offer();
}

void CMakePage::Offer()
{
    const int make = m_Work.operation, page = m_Work.page;
    Choose(page == 1, {{"Button_TopSkill"}, {"Button_CircleSkill"}});
    Fill(m_What, make, [&](const auto& row) { return make != MAKE_SkillBook || row.group == page; });
    ForgetPrice();
    m_nTarget = 0;
    m_What.Choose(FirstTarget(make, make == MAKE_SkillBook ? page : -1));
    if (m_nTarget == 0) Refresh();
}

int CMakePage::Kind() const
{
    switch (m_Work.operation) {
    case MAKE_SkillBook:
        return m_Work.page == 0 ? 1 : 2;
    case MAKE_Material:
        return 4;
    case MAKE_Medal:
        return 3;
    default:
        return 0;
    }
}

void CMakePage::OnTarget(int target)
{
    m_nTarget = target;
    Refresh();
}

PriceOf CMakePage::Chosen() const
{
    return m_nTarget > 0 ? PriceOf{{}, MakeOf(m_Work.operation).code, {Kind(), m_nTarget}} : PriceOf();
}

void CMakePage::DrawMaterials()
{
    int cell = 0;
    for (const Material& row : Materials()) {
        const ForgingNeed need = NeedFor(row);
        ShowNeed(++cell, &row, need.IsMet(), tostring(need.count));
    }
    Ctrl("Static_Power_Rate").Caption(IsPriced() ? tostring(Price().chance / 100) + "%" : "");
}

bool CMakePage::Start()
{
    if (m_Count.Shown() < 1)
        Notice(NOTICE_HowMany);
    else if (m_nTarget > 0)
        Make({}, {Kind(), m_nTarget, m_Count.Shown(), Ingots(), kNotByItself, kPayMode});
    return true;
}

// ---- Soul stones

// One price is asked, when all is chosen.
void CStoneMakePage::Draw()
{
    enum { Levels, Kinds };
    const int make = m_Work.operation;
    const auto [level, kind] = make == MAKE_Stone ? std::pair(2, 6) : std::pair(1, 8);
    m_bFilled = false;
    Fill(m_Level, make, [](const auto& row) { return row.group == Levels; });
    Fill(m_Kind, make, [](const auto& row) { return row.group == Kinds; });
    for (const int usual : {FirstTarget(make, Levels), level}) m_Level.Choose(usual);
    for (const int usual : {FirstTarget(make, Kinds), kind}) m_Kind.Choose(usual);
    m_bFilled = FirstTarget(make, Levels) > 0 && FirstTarget(make, Kinds) > 0;
    m_nStone = 0;
    ForgetPrice();
    m_bFilled ? OnChosen(0) : Refresh();
}

ForgingNeed CStoneMakePage::NeedFor(const Material& material) const
{
    return {material.count, CObject_Bag::GetStoneBagItemNumber(material.item), material.price};
}

void CStoneMakePage::OnChosen(int)
{
    if (!m_bFilled) return;
    m_nStone = StoneOf(m_Kind.Value(), m_Level.Value());
    Refresh();
}

PriceOf CStoneMakePage::Chosen() const
{
    return m_nStone > 0 ? PriceOf{{}, MakeOf(m_Work.operation).code, {m_nStone}} : PriceOf();
}

void CStoneMakePage::DrawMaterials()
{
    int cell = 0;
    for (const Material& row : Materials()) {
        ++cell;
        if (row.place != 0) continue;
        const int owned = CObject_Bag::GetStoneBagItemNumber(row.item);
        m_Work.operation == MAKE_Stone ? ShowEach(row, owned) : ShowNeed(cell, &row, owned >= row.count, "");
    }
}

bool CStoneMakePage::Start()
{
    if (m_nStone > 0) Make({}, {m_nStone, Ingots(), kNotByItself, kPayMode});
    return m_nStone > 0;
}

// ---- Wings

void CWingPage::Draw()
{
    Fill(m_What, MAKE_Wings, [](const auto&) { return true; });
    ForgetPrice();
    m_nTarget = 0;
    m_What.Choose(FirstTarget(MAKE_Wings));
    if (m_nTarget == 0) Refresh();
}

void CWingPage::OnTarget(int target)
{
    m_nTarget = target;
    Refresh();
}

PriceOf CWingPage::Chosen() const
{
    return m_nTarget > 0 ? PriceOf{{}, MakeOf(MAKE_Wings).code, {m_nTarget}} : PriceOf();
}

// The first wings take two materials, crosswise; all others as many feathers as there are cells for.
void CWingPage::DrawMaterials()
{
    const auto materials = Materials();
    if (materials.empty()) return;
    if (m_nTarget > 1) return ShowEach(materials[0], CObject_Bag::GetBagItemNumber(materials[0].item));
    for (int n = 0; n < std::min<int>(int(materials.size()), 2); ++n) {
        const Material& row = materials[size_t(n)];
        ShowNeed(2 - n, &row, NeedOf(row).IsMet(), row.count > 1 ? tostring(row.count) : "");
    }
}

// It names the pieces of the first material: the last ones in his bag.
bool CWingPage::Start()
{
    const auto materials = Materials();
    if (m_nTarget <= 0) return false;
    std::vector<ForgedItem> feathers;
    if (!materials.empty())
        for (const CObject_Item* item : ItemsOf(BAG_Main))
            if (item->tid == materials[0].item && !WhereOffered(item->id)) feathers.push_back({0, item->id});
    const size_t taken = materials.empty() ? 0 : size_t(std::max<int>(materials.back().count, 0));
    if (feathers.size() > taken) feathers.erase(feathers.begin(), feathers.end() - ptrdiff_t(taken));
    Make(feathers, {m_nTarget, Ingots(), kNotByItself, kPayMode});
    return true;
}
