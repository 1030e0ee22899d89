#include "RolePage.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Bits.h"
#include "Engine/Base/GameEventMannager.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState/Bag/ItemActions.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITables.h"
#include "Figure.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Achieve/TitleData.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Friend/FriendSystem.h"
#include "Game/Object/Guild/GuildSystem.h"
#include "Game/Object/Item/BonusStory.h"
#include "Game/Object/Item/ItemKind.h"
#include "Game/Object/Item/ItemLink.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Role/RoleSheet.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

constexpr Numbered kSlots{"Static_Role_Left&Button_Equip_", 1, 17};

// Fashion and phantom weapon, as the request numbers them.
constexpr struct {
    const char* button;
    int bit; // set: he doesn't want it to be seen
} kHidden[] = {{"Static_Role_Left&Button_HideCloth", 7}, {"Static_Role_Left&Button_HideWeapon", 18}};

const CObject_Item* WornAt(int n)
{
    const CObject_Bag* bag = CObject_Bag::FindBag(BAG_Equipment);
    return bag ? bag->GetItemByUIPos(WORN_First + n - 1) : nullptr;
}

int KindAt(int n) { return CObject_Bag::GetEquipTypeByBagUIPos(WORN_First + n - 1); }

PlayerValues ValuesOf(const CObject_PlayerMySelf& hero)
{
    const CObj_HeroAttrib& own = hero.m_Attrib;
    return {{.job = hero.GetJob(),
             .circle = hero.GetCircle(),
             .level = hero.GetLevel(),
             .hp = hero.GetHp(),
             .maxHp = hero.GetMaxHp(),
             .mp = hero.GetMp(),
             .maxMp = hero.GetMaxMp(),
             .attributes = {{{{own.nMinPhyAttack, own.nMaxPhyAttack},
                              {own.nMinMagicAttack, own.nMaxMagicAttack},
                              {own.nMinDoxiAttack, own.nMaxDoxiAttack},
                              {own.nMinPhyDefense, own.nMaxPhyDefense},
                              {own.nMinMagicDefense, own.nMaxMagicDefense}}},
                            {own.nHitValue, own.nDoValue, own.nLuck, own.nCurse}}},
            hero.GetCharName(),
            GetGuildSystem()->self.name,
            {own.fMagicHitRate, own.fMagicDogeRate, own.fMpRenew, own.fToxicDogeRate, own.fToxicRenew, own.fHpRenew},
            {own.nCombat1, own.nCombat2, own.nCombat3}};
}

void AskToInsure(int64_t id)
{
    constexpr BOX insures{20143};
    if (const CObject_Item* item = FindItem(id))
        Ask(insures, {PlainText(item->GetName()), item->GetInsurable()}, {id}, id);
}

std::vector<TipButton> ButtonsFor(const CObject_Item& item)
{
    const int64_t id = item.id;
    const int kind = item.GetType();
    std::vector<TipButton> buttons{{BTN_ChangeEquip, [kind, id] { ChangeEquip(kind, id); }}};
    if (item.GetInsurable() > 0) buttons.push_back({BTN_Insure, [id] { AskToInsure(id); }});
    if (std::string link = FormatEquip(&item); !link.empty())
        buttons.push_back({BTN_ShowInChat, [link = std::move(link)] { ShowInChat(link); }});
    buttons.push_back({BTN_Unequip, [id] { TakeOffItem(id); }});
    return buttons;
}

} // namespace

void CRolePage::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CRolePage::OnShow},
        {UIEvent::UpdateItem, &CRolePage::Draw},
        {UIEvent::UpdateSocialMask, &CRolePage::Draw},
        {UIEvent::UpdateRoleAttrib, &CRolePage::DrawValues},
        {CMD_Role_Attrib, &CRolePage::DrawValues},
        {CMD_LoadPlayerTitle, &CRolePage::DrawValues},
        {CMD_UpdataSocial, &CRolePage::DrawValues}, // his mate
        {kSlots, UI_CLICK, &CRolePage::OnPiece},
        {kSlots, UI_DOUBLE_CLICK, &CRolePage::OnDoubleTap},
        {kHidden[0].button, UI_CLICK, &CRolePage::OnHide, 0},
        {kHidden[1].button, UI_CLICK, &CRolePage::OnHide, 1},
        {"Button_Strong", UI_CLICK, &CRolePage::OnStrength},
        {"Button_Reincarnated", UI_CLICK, &CRolePage::OnCircle},
        {"Button_Stone", UI_CLICK, &CRolePage::OnStones},
        {"Static_Role_Right&Button_LookUpAttrDesc", UI_CLICK, &CRolePage::OnHelp},
    });
}

void CRolePage::OnShow()
{
    if (GetHero()) ModPlayer()->Request_Role_Attrib(GetHero()->GetServerID());
}

void CRolePage::Draw()
{
    const CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return;
    for (const auto& [button, bit] : kHidden) Ctrl(button).Checked(!IsTrue(hero->GetShowFlags(), bit));
    ShowFigure(Ctrl(), LookOf(*hero));
    DrawValues();
}

void CRolePage::DrawValues()
{
    constexpr int experience = 21, mate = 23, crime = 25;
    const CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return;
    for (int n = kSlots.first; n <= kSlots.last; ++n) {
        const CtrlRef slot = Ctrl(kSlots[n]);
        const CObject_Item* item = WornAt(n);
        ShowItem(slot, LookOf(item));
        slot["Static_HidePic"].Pic(IsDurableZero(item) ? PIC_Refused : 0);
    }

    const CtrlRef sheet = Ctrl("Static_Role_Right");
    const CObj_HeroAttrib& own = hero->m_Attrib;
    ShowPlayerSheet(sheet, ValuesOf(*hero));
    const float percent = own.lMaxExp > 0 ? float(own.lExp) / float(own.lMaxExp) * 100 : 0;
    ShowRoleLine(sheet, experience, {own.lExp, own.lMaxExp, percent});
    const auto& mates = GetFriendSystem()->GetRelationVec(RELATION_Mate);
    ShowRoleLine(sheet, mate, {NameOrNone(mates.empty() ? "" : mates.front().name)});
    ShowRoleLine(sheet, crime, {own.nPKValue});
    sheet["CountDown"].Caption(own.nCombatPower);
    sheet["Text_Power"].Caption(own.nMagicPower);

    const auto& base = RoleData<RoleSheet>();
    Ctrl("Static_Role_Attrib_PlayerTitle_Value").Caption(TitleName(RoleData<TitleData>().worn));
    Ctrl("Static_Role_Attrib_GenGu_Value").Caption(base.root);
    Ctrl("Static_Role_Attrib_ShenFa_Value").Caption(base.agility);
    Ctrl("Static_Role_Attrib_WuXing_Value").Caption(base.insight);
    Ctrl("Static_Role_Attrib_TiPo_Value").Caption(base.physique);
    Ctrl("Static_Role_Attrib_Point_Value").Caption(base.points);
}

void CRolePage::OnPiece(const Tap& tap, int n)
{
    m_Window.Mark(tap);
    const CObject_Item* item = WornAt(n);
    if (!item) return ChangeEquip(KindAt(n));
    ShowItemTip(tap.at, StoryOf(item, {.stones = true}), ButtonsFor(*item));
}

void CRolePage::OnDoubleTap(const Tap& tap, int n)
{
    m_Window.Mark(tap);
    const CObject_Item* item = WornAt(n);
    item ? TakeOffItem(item->id) : ChangeEquip(KindAt(n));
}

// The tick turns before the server has answered.
void CRolePage::OnHide(int what)
{
    const CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return;
    Ctrl(kHidden[what].button).Checked(IsTrue(hero->GetShowFlags(), kHidden[what].bit));
    EventManager()->SetGameEvent(REQUEST_HideFathionCloth, what);
}

void CRolePage::OnStrength(const Tap& tap) { ShowItemTip(tap.at, StrongAddStory()); }
void CRolePage::OnCircle(const Tap& tap) { ShowItemTip(tap.at, ChangeAddStory()); }
void CRolePage::OnStones(const Tap& tap) { ShowItemTip(tap.at, DiamondEffectStory()); }

void CRolePage::OnHelp(const Tap& tap)
{
    constexpr int attributes = 82;
    ShowTips(tap.at, GetDescriptionString(attributes));
}
