#include "ItemCell.h"

#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITables.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/Item/ItemKind.h"
#include "Game/Object/Item/ItemText.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/Trade/StallData.h"
#include "SampleTooltipState.h"
#include "Stage/Screen.h"
#include "ToolTipOtherState.h"
#include "ToolTipState.h"

namespace {

constexpr int kInsured = 11001, kNotInsured = 11002, kOnStall = 11005;
constexpr int kBound = 11013, kTaken = 90001, kAhead = 90002;

void Mark(const CtrlRef& mark, bool shown, std::string_view picture)
{
    mark.Pic(shown ? picture : "");
    mark.Visible(shown);
}

bool MeetsConditions(const CObject_Item& item)
{
    const bool hasStars =
        item.GetType() == ITEM_MagicWeapon && item.circle > 1; // in place of rebirths that it asks for
    return (hasStars || MySelf().circle >= item.circle) && ShowNeedConds(item.tid).met;
}

bool IsEmpty(const ItemStory& story) { return story.title.empty() && story.text.empty(); }

ItemStory Worn(ItemStory story)
{
    story.title += "\\n（当前装备）";
    return story;
}

} // namespace

ItemLook LookOf(const CObject_Item* item)
{
    const auto* row = item ? item->GetTemplate() : nullptr;
    if (!row) return {};
    const bool equipment = IsEquipProp(row->type); // which is never stacked
    ItemLook look = LookOf(item->tid, equipment ? 1 : item->count, item->bound != 0);
    look.id = item->id;
    look.circle = equipment ? item->circle : 0;
    if (row->insured > 0) look.insured = item->insured;
    return look;
}

ItemLook LookOf(int tid, int count, bool bound)
{
    if (!Row<_DBC_ITEM_TEMPLATE>(tid)) return {};
    return {CObject_Item::GetItemIconPath(tid), count, 0, -1, bound, tid};
}

ItemLook LookOfAward(int kind, int id, int count)
{
    if (kind == 0) return LookOf(id, count);
    return {GetQuestAwardIcon(kind), count};
}

void ShowItem(const CtrlRef& cell, const ItemLook& look, const CellNames& names)
{
    const CtrlRef icon = cell[names.icon];
    (icon ? icon : cell).Pic(look.icon); // a cell may be the picture itself
    cell[names.count].Caption(look.count > 1 ? tostring(look.count) : "");
    Mark(cell["Pic_Bind"], look.bound, GetUIPic(kBound));
    Mark(cell["Pic_Protect"], look.insured >= 0, GetUIPic(look.insured > 0 ? kInsured : kNotInsured));
    Mark(cell["Pic_Quality"], look.circle > 0, GetCirclePic(look.circle));
    cell.Set<ATTR_PARAM_INT64>(look.id);
}

void ShowBagCell(const CtrlRef& cell, const CObject_Item* item, bool locked)
{
    const auto* row = item ? item->GetTemplate() : nullptr;
    ShowItem(cell, LookOf(item));
    cell["Pic_Enable"].Pic(row && !MeetsConditions(*item) ? PIC_Red : 0);
    cell["Static_NoUsePic"].Pic(row && !ForHero(row->job, row->sex) ? PIC_Refused : 0);
    cell["Static_HidePic"].Pic(row && IsOnStall(item->id) ? kOnStall : 0);
    cell["Pic_Lock"].Visible(locked);
    for (const char* part : {"CD_GridActive", "CD_Move", "Static_CDTime"}) cell[part].Visible(false);
}

void OfferPreview(std::vector<TipButton>& buttons, int item)
{
    if (IsShowEquipPreview(item)) buttons.push_back({BTN_Preview, [item] { Open(WND_EquipPreviewState, item); }});
}

void ShowItemTip(stage::Vec at, const ItemStory& story, std::vector<TipButton> buttons, const ItemStory& worn)
{
    CloseTips();
    if (IsEmpty(story)) return;
    const bool alone = IsEmpty(worn);
    std::vector<CTipPanel*> panels;
    std::vector<stage::Size> sizes;
    if (!alone || !buttons.empty()) {
        panels.push_back(ToolTipState());
        sizes.push_back(ToolTipState()->Show(story, std::move(buttons), alone));
    }
    if (!alone || panels.empty()) {
        panels.push_back(ToolTipOtherState());
        sizes.push_back(ToolTipOtherState()->Tell(alone ? story : Worn(worn)));
    }
    const auto places = CTipPanel::Places(at, stage::Screen::design(), CTipPanel::Floor(), sizes);
    for (size_t i = 0; i < panels.size(); ++i) panels[i]->Ctrl().Set<ATTR_POS>(places[i]);
}

void CloseTips()
{
    for (const WND tip : {WND_ToolTipState, WND_ToolTipOtherState}) Close(tip);
}

void ShowTips(stage::Vec at, std::string_view text) { SampleTooltipState()->ShowTips(at, text); }

STEP StepState(int64_t reached, int64_t taken, int n)
{
    const auto has = [&](int64_t steps) { return n >= 1 && (steps >> std::min(n - 1, 63) & 1) != 0; };
    return has(taken) ? STEP_Taken : has(reached) ? STEP_Ready : STEP_Closed;
}

void ShowStep(const CtrlRef& row, STEP step)
{
    if (step == STEP_Ready)
        row["Pic_Finish"].Pic("");
    else
        row["Pic_Finish"].Pic(step == STEP_Taken ? kTaken : kAhead);
    row["Button_GetAward"].Visible(step == STEP_Ready);
}

bool ForHero(int job, int sex)
{
    const SMySelf hero = MySelf();
    const bool anyJob = job < 1, anySex = sex != 0 && sex != 1;
    return (anyJob || hero.job == job) && (anySex || hero.sex == sex);
}
