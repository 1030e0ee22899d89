#include "HeroPage.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/Base/StoredSettings.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Bag/ItemActions.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UIState/Role/Figure.h"
#include "Game/GameModule/Companion/ModGirl.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Item/BonusStory.h"
#include "Game/Object/Item/ItemKind.h"
#include "Game/Object/Item/ItemLink.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Role/Portrait.h"
#include "Game/Object/Shop/ShopGoods.h"

namespace {

constexpr Numbered kHeroes{"Button_Hero", 1, 4}, kSlots{"Static_Role_Left&Button_Equip_", 1, Hero_Obj::kSlots};
constexpr Numbered kColumns{"Bag_Grid_", 0, 2};

// Whoever has no portrait has no tab.
Hero_Obj* HeroOf(int tab)
{
    Hero_Obj* hero = GetHeroSystem()->GetHeroByIndex(tab - 1);
    return hero && !HeroPortrait(hero->kind, hero->sex).empty() ? hero : nullptr;
}

// He wears the same as the player, in the same order.
int KindAt(int slot) { return CObject_Bag::GetEquipTypeByBagUIPos(WORN_First + slot - 1); }

// Who was seen fighting is the one who comes when one is called.
void RememberFighter(const Hero_Obj& hero)
{
    if (hero.state != Hero_Obj::Summoned || CDefaultCallHero::hero == hero.id) return;
    CDefaultCallHero::hero = hero.id;
    CDefaultCallHero::SaveDefaultCallHeroID();
}

// What he can use of the player's things. Equipment is offered where it is worn.
std::vector<int64_t> ThingsFor(const Hero_Obj& hero)
{
    constexpr size_t fewestRows = 5;
    std::vector<int64_t> ids;
    for (const CObject_Item* item : ItemsOf(BAG_Main)) {
        const auto* row = item->GetTemplate();
        if (row && row->notForHeroes != 1 && (IsMedicaments(row->type) || IsFunctionProp(row->type)) &&
            IsCanUseProp(*row, item->circle, {hero.circle, hero.level, hero.sex, hero.job}))
            ids.push_back(item->id);
    }
    const auto columns = size_t(kColumns.Count());
    ids.resize(std::max((ids.size() + columns - 1) / columns, fewestRows) * columns);
    return ids;
}

void UseFor(int id, int64_t thing)
{
    constexpr NOTICE onlyInCombat{162};
    constexpr int byHero = 1;
    const Hero_Obj* hero = GetHeroSystem()->GetHero(id);
    if (!hero || !FindItem(thing)) return;
    if (hero->state != Hero_Obj::Summoned) return Notice(onlyInCombat);
    EventManager()->SetGameEvent(REQUEST_UseItem, thing, byHero);
    CloseTips();
}

void TakeOff(int hero, int64_t piece)
{
    if (!RefusedWithoutRoom()) ModGirl()->Request_TakeOffHeroEquip(hero, piece);
    CloseTips();
}

} // namespace

void CHeroPage::registerAllCallFunc()
{
    Bind({
        {UIEvent::UpdateItem, &CHeroPage::Update},
        {UIEvent::UpdateHeroInfo, &CHeroPage::Update},
        {CMD_AddHero, &CHeroPage::Update},
        {CMD_DeleteHero, &CHeroPage::Update},
        {CMD_SendHeroSkill, &CHeroPage::Update},
        {kHeroes, UI_CLICK, &CHeroPage::OnHero},
        {"Button_HeroAttribInfo", UI_CLICK, &CHeroPage::OnSide, SIDE_Sheet},
        {"Button_HeroBagInfo", UI_CLICK, &CHeroPage::OnSide, SIDE_Bag},
        {"Static_Role_Left&Button_Combat", UI_CLICK, &CHeroPage::OnCombat},
        {"Static_Role_Left&Button_Sleep", UI_CLICK, &CHeroPage::OnCombat},
        {"Static_Role_Left&Button_Appendage", UI_CLICK, &CHeroPage::OnAttach},
        {"Static_Attr&Button_Free", UI_CLICK, &CHeroPage::OnRelease},
        {"Static_Attr&Button_ChangName", UI_CLICK, &CHeroPage::OnRename},
        {"Static_Attr&Button_ChangLife", UI_CLICK, &CHeroPage::OnRebirth},
        {"Static_Attr&Button_LearnSkill", UI_CLICK, &CHeroPage::OnSkills},
        {"Static_Attr&Button_AddAttribute", UI_CLICK, &CHeroPage::OnBonus},
        {kSlots, UI_CLICK, &CHeroPage::OnPiece},
        {kSlots, UI_DOUBLE_CLICK, &CHeroPage::OnDoubleTap},
        {"Static_HeroBag", UI_CLICK, &CHeroPage::OnItem},
        {"Static_HeroBag", UI_DOUBLE_CLICK, &CHeroPage::OnDoubleTapItem},
    });
}

Hero_Obj* CHeroPage::Hero() const { return GetHeroSystem()->GetHero(m_nHero); }

// What he sees

void CHeroPage::Draw()
{
    m_nSide = SIDE_Sheet;
    Update();
}

void CHeroPage::Update()
{
    constexpr int exp = 24;
    for (int n = kHeroes.first; n <= kHeroes.last; ++n)
        if (const Hero_Obj* same = HeroOf(n); same && same->id == m_nHero) m_nTab = n; // the list may have changed
    const Hero_Obj* hero = HeroOf(m_nTab);
    m_nHero = hero ? hero->id : 0;
    Ctrl().Shows(m_nHero);
    DrawTabs();
    for (int n = kSlots.first; n <= kSlots.last; ++n)
        ShowWorn(Ctrl(kSlots[n]), hero ? hero->GetHeroItemByPos(n) : nullptr);
    ShowFigure(Ctrl(), hero ? LookOf(*hero) : Look());
    Ctrl("Static_Role_Left", "Static_Name").Caption(hero ? hero->name : "");

    const bool sheet = hero && m_nSide == SIDE_Sheet;
    for (const char* part : {"Static_Attr", "View_Skill", "pic_heropic_right"}) Ctrl(part).Visible(sheet);
    Ctrl("Static_HeroBag").Visible(hero && !sheet);
    Ctrl("Text_Nobody").Visible(!hero);
    if (!hero) return;
    RememberFighter(*hero);
    const CtrlRef attributes = Ctrl("Static_Attr");
    ShowSheet(attributes, SheetOf(*hero));
    ShowRoleLine(attributes, exp, {hero->exp, hero->maxExp});
    attributes["Text_Power"].Caption(hero->power);
    DrawSkills(*hero);
    DrawBag(*hero);
}

void CHeroPage::DrawTabs() const
{
    constexpr int empty = 47004; // a picture
    for (int n = kHeroes.first; n <= kHeroes.last; ++n) {
        const Hero_Obj* hero = HeroOf(n);
        const CtrlRef tab = Ctrl(kHeroes[n]);
        tab["Button_Hero"].Selected(n == m_nTab);
        tab["pic_heropic"].Pic(hero ? HeroPortrait(hero->kind, hero->sex, n == m_nTab) : "");
        tab["pic_Get"].Pic(hero ? 0 : empty);
        tab["pic_status"].Pic(hero ? HeroStateMark(hero->state) : 0);
    }
    const Hero_Obj* hero = Hero();
    const struct {
        const char* button;
        bool chosen;
    } states[] = {{"Button_Sleep", hero && hero->state == Hero_Obj::Resting},
                  {"Button_Combat", hero && hero->state == Hero_Obj::Summoned},
                  {"Button_Appendage", hero && hero->state != Hero_Obj::Resting && hero->state != Hero_Obj::Summoned}};
    for (const auto& [button, chosen] : states) {
        Ctrl("Static_Role_Left", button).Enabled(hero);
        Ctrl("Static_Role_Left", button).Selected(chosen);
    }
    Ctrl("Button_HeroAttribInfo").Selected(m_nSide == SIDE_Sheet);
    Ctrl("Button_HeroBagInfo").Selected(m_nSide == SIDE_Bag);
    Ctrl("Button_HeroBagInfo").Enabled(hero);
}

void CHeroPage::DrawSkills(const Hero_Obj& hero) const
{
    constexpr int switchedOff = 1;
    std::vector<ShownSkill> skills;
    for (int slot = 1; slot <= Hero_Obj::kSkills; ++slot)
        if (const CHeroSkill* skill = hero.GetHeroSkillBySlot(slot))
            skills.push_back({skill->id, skill->state == switchedOff});
    ShowSkills(Ctrl("View_Skill"), Hero_Obj::kSkills, skills);
}

void CHeroPage::DrawBag(const Hero_Obj& hero)
{
    if (m_nSide != SIDE_Bag) return;
    m_Bag = ThingsFor(hero);
    for (auto [cell, id] : Ctrl("Static_HeroBag").Fill(m_Bag, {"Row"}, kColumns)) ShowItem(cell, LookOf(FindItem(id)));
}

// What he chooses

void CHeroPage::OnHero(int n)
{
    constexpr BOX nobody{20118};
    m_Window.Unmark();
    m_nTab = n;
    m_nHero = 0;
    Draw();
    if (!Hero()) Ask(nobody);
}

void CHeroPage::OnSide(int side)
{
    if (side == SIDE_Bag && !Hero()) return;
    m_Window.Unmark();
    m_nSide = side;
    Update();
    Ctrl("Static_HeroBag").ToTop();
}

// What he does with him

// One switch, whichever of the two is pressed.
void CHeroPage::OnCombat()
{
    const Hero_Obj* hero = Hero();
    if (!hero || hero->state < Hero_Obj::Resting || hero->state > Hero_Obj::Attached) return;
    ModGirl()->Request_ApplySetHeroState(hero->id,
                                         hero->state == Hero_Obj::Resting ? Hero_Obj::Summoned : Hero_Obj::Resting);
}

void CHeroPage::OnAttach()
{
    if (Hero()) ModGirl()->Request_ApplySetHeroState(m_nHero, Hero_Obj::Attached);
}

void CHeroPage::OnRelease()
{
    constexpr BOX releases{20068};
    if (Hero()) Ask(releases, {}, {m_nHero});
}

void CHeroPage::OnRename()
{
    constexpr BOX renames{20157};
    if (!RefusedOnCrossServer() && Hero()) Ask(renames, {}, {m_nHero});
}

void CHeroPage::OnRebirth()
{
    constexpr NOTICE tooLow{208};
    constexpr int fromLevel = 70, raisesHim = 830;
    if (RefusedOnCrossServer()) return;
    const Hero_Obj* hero = Hero();
    if (!hero) return;
    if (hero->level < fromLevel) {
        Notice(tooLow);
        return BuyGoodsByItemTID(raisesHim);
    }
    m_Window.HideForm();
    Open(WND_HeroChangeLife, hero->id);
}

void CHeroPage::OnSkills()
{
    if (RefusedOnCrossServer() || !Hero()) return;
    m_Window.HideForm();
    Open(WND_HeroSkillState);
}

void CHeroPage::OnBonus(const Tap& tap)
{
    if (const Hero_Obj* hero = Hero()) ShowTips(tap.at, AttachStory(hero->circle, hero->power));
}

// His things

void CHeroPage::OnPiece(const Tap& tap, int n)
{
    m_Window.Mark(tap);
    const Hero_Obj* hero = Hero();
    if (!hero) return;
    const CObject_Item* item = hero->GetHeroItemByPos(n);
    if (!item) return ChangeHeroEquip(m_nHero, KindAt(n));
    const int64_t id = item->id;
    std::vector<TipButton> buttons{
        {BTN_ChangeEquip, [who = m_nHero, kind = item->GetType(), id] { ChangeHeroEquip(who, kind, id); }}};
    if (std::string link = FormatEquip(item); !link.empty())
        buttons.push_back({BTN_ShowInChat, [link = std::move(link)] { ShowInChat(link); }});
    buttons.push_back({BTN_Unequip, [who = m_nHero, id] { TakeOff(who, id); }});
    ShowItemTip(tap.at, StoryOf(item), std::move(buttons));
}

void CHeroPage::OnDoubleTap(const Tap& tap, int n)
{
    m_Window.Mark(tap);
    const Hero_Obj* hero = Hero();
    if (!hero) return;
    const CObject_Item* item = hero->GetHeroItemByPos(n);
    item ? TakeOff(m_nHero, item->id) : ChangeHeroEquip(m_nHero, KindAt(n));
}

void CHeroPage::OnItem(const Tap& tap)
{
    m_Window.Mark(tap);
    const int64_t* touched = At(m_Bag, tap.index);
    const CObject_Item* item = touched ? FindItem(*touched) : nullptr;
    if (item && Hero())
        ShowItemTip(tap.at, StoryOf(item), {{BTN_Use, [who = m_nHero, id = item->id] { UseFor(who, id); }}});
}

void CHeroPage::OnDoubleTapItem(const Tap& tap)
{
    if (const int64_t* id = At(m_Bag, tap.index)) UseFor(m_nHero, *id);
}
