#include "DevourPanel.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Records/Magic.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Magic/Mod_MagicItem.h"
#include "Game/Object/Item/ItemText.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Magic/MagicAttributes.h"
#include "Game/Object/Magic/MagicBeads.h"
#include "Game/Object/RoleData.h"
#include "MagicBeadPage.h"
#include "MagicCells.h"

namespace {

constexpr Numbered kCells{"Static_BagMagicBreadGrid&Bag_Grid_", 1, 28};

const CObject_Item* Target() { return FindIn(RoleData<KnownItems>().magicBread, RoleData<MagicBeads>().target); }

} // namespace

void CDevourPage::registerAllCallFunc()
{
    Bind({
        {CMD_HandGetMagicBagData, &CDevourPage::DrawBeads},
        {kCells, UI_CLICK, &CDevourPage::OnBead},
        {"Button_Swallow", UI_CLICK, &CDevourPage::OnDevour},
        {"Button_CancleSwallow", UI_CLICK, &CDevourPage::OnNone},
        {"Button_ChoseSwallow", UI_CLICK, &CDevourPage::OnMenu},
        {Outside("Choseblackbox"), UI_DOWN, &CDevourPage::OnElse},
        {"Choseblackbox&Button_All", UI_CLICK, &CDevourPage::OnQualities, 0b11},
        {"Choseblackbox&Button_Blue", UI_CLICK, &CDevourPage::OnQualities, 0b100},
        {"Choseblackbox&Button_Green", UI_CLICK, &CDevourPage::OnQualities, 0b10},
        {"Choseblackbox&Button_White", UI_CLICK, &CDevourPage::OnQualities, 0b1},
        {"Button_Close", UI_CLICK, &CDevourPage::OnBack},
    });
}

std::vector<const CObject_Item*> CDevourPage::Others() const
{
    std::vector<const CObject_Item*> others;
    for (const auto& bead : RoleData<KnownItems>().magicBread)
        if (bead->id > 0 && bead->id != RoleData<MagicBeads>().target) others.push_back(bead.get());
    others.resize(size_t(kCells.Count()));
    return others;
}

void CDevourPage::Draw()
{
    m_Window.Ctrl("Button_WeaponAdd").Selected(true); // it belongs to the beads
    ShowMenu(false);
    DrawBeads();
}

void CDevourPage::DrawBeads()
{
    const auto& chosen = RoleData<MagicBeads>().chosen;
    const auto others = Others();
    for (int cell = kCells.first; cell <= kCells.last; ++cell) {
        const CObject_Item* bead = others[size_t(cell) - 1];
        ShowBead(Ctrl(kCells[cell]), bead);
        const bool isChosen = bead && std::ranges::count(chosen, bead->id) > 0;
        Ctrl(kCells[cell], "Pic_Check").Pic(isChosen ? kBeadMark : 0);
    }
    const CObject_Item* bead = Target();
    ShowBead(Ctrl("Button_MagicBead"), bead);
    if (!bead) return;
    std::string gives = "{007魔珠属性:}";
    for (const auto& [id, value] : BeadAttributes(bead->tid, bead->circle, bead->level))
        gives += ShowBaseAttrib(id, value);
    const bool isFull = bead->level >= MagicBeads::kMostLevel;
    const auto* next = isFull ? nullptr : Row<_DBC_MAGICBREADEXP>((int64_t(bead->circle) + 1) * 100 + bead->level + 1);
    const int64_t exp = bead->Experience();
    Ctrl("Static_Name").Caption("魔珠名称: " + BeadName(*bead));
    Ctrl("Static_Quality").Caption("魔珠品质： " + GetBeadColorDesc(bead->circle));
    Ctrl("Static_Level").Caption("魔珠等级: " + tostring(bead->level));
    Ctrl("Static_Attribute").Text(gives);
    Ctrl("Static_ExpNum").Caption(next ? tostring(exp) + "/" + tostring(next->exp) : "");
    Ctrl("Progress_Exp").Percent(isFull ? 1 : exp, isFull ? 1 : next ? int(next->exp) : 0);
}

void CDevourPage::OnBead(int cell)
{
    constexpr NOTICE nothing{91};
    const CObject_Item* bead = Others()[size_t(cell) - 1];
    if (!bead) return Notice(nothing);
    auto& chosen = RoleData<MagicBeads>().chosen;
    if (std::erase(chosen, bead->id) == 0) chosen.push_back(bead->id);
    DrawBeads();
}

void CDevourPage::OnDevour()
{
    constexpr NOTICE isFull{87}, noneChosen{88};
    const CObject_Item* target = Target();
    if (!target) return;
    if (target->level >= MagicBeads::kMostLevel) return Notice(isFull);
    const auto& chosen = RoleData<MagicBeads>().chosen;
    if (chosen.empty()) return Notice(noneChosen);
    ModMagicItem()->Request_DevourMagicBead(target->id, chosen);
}

void CDevourPage::OnNone() { OnQualities(0); }

// A bit for each quality.
void CDevourPage::OnQualities(int choice)
{
    auto& chosen = RoleData<MagicBeads>().chosen;
    chosen.clear();
    for (const CObject_Item* bead : Others())
        if (bead && bead->circle >= 0 && bead->circle < 3 && choice >> bead->circle & 1) chosen.push_back(bead->id);
    Draw();
}

void CDevourPage::OnElse(const Tap& tap)
{
    if (m_bMenu && tap.part != "Button_ChoseSwallow") ShowMenu(false);
}

void CDevourPage::ShowMenu(bool shown)
{
    m_bMenu = shown;
    Ctrl("Choseblackbox").Visible(shown);
}

void CDevourPage::OnBack() { m_Window.OpenPage(MAGIC_Beads); }
