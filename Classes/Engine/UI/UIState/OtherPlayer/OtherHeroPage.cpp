#include "OtherHeroPage.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UIState/Role/Figure.h"
#include "Game/GameModule/Companion/ModGirl.h"
#include "Game/Object/Item/ItemKind.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/OtherPlayer/OtherPlayer.h"
#include "Game/Object/Role/Portrait.h"
#include "Game/Object/RoleData.h"

namespace {

// What the slots hold, in their order: all but poison.
constexpr struct {
    int kind, second = 0;
} kSlots[] = {{ITEM_Weapon},      {ITEM_Clothes}, {ITEM_Headgear}, {ITEM_Necklace}, {ITEM_Medal}, {ITEM_Bracelet},
              {ITEM_Bracelet, 1}, {ITEM_Ring},    {ITEM_Ring, 1},  {ITEM_Belt},     {ITEM_Boots}, {ITEM_Gem},
              {ITEM_Fashion},     {ITEM_Wings},   {ITEM_Phantom},  {ITEM_Footprint}};
constexpr Numbered kButtons{"Static_Role_Left&Button_Equip_", 1, int(std::size(kSlots))};

const CObject_Item* WornAt(int n)
{
    const auto& [kind, second] = kSlots[n - 1];
    return WornBy(RoleData<KnownItems>().otherHeroItems, kind, second);
}

} // namespace

void COtherHeroPage::registerAllCallFunc()
{
    Bind({
        {CMD_LookOtherHero, &COtherHeroPage::Update},
        {kButtons, UI_CLICK, &COtherHeroPage::OnPiece},
    });
}

// Nothing stays of the one before while the answer is on its way.
void COtherHeroPage::Draw()
{
    RoleData<_OtherHeroAttribute>() = {};
    RoleData<KnownItems>().otherHeroItems.clear();
    ModGirl()->Request_LookOtherHero(RoleData<OtherPlayer>().name);
    Update();
    Ctrl("Text_Nobody").Visible(false);
}

void COtherHeroPage::Update()
{
    constexpr int skillCells = 10;
    const auto& hero = RoleData<_OtherHeroAttribute>();
    const bool exists = hero.job != 0;
    for (int n = kButtons.first; n <= kButtons.last; ++n) ShowWorn(Ctrl(kButtons[n]), WornAt(n));
    ShowFigure(Ctrl(), LookOf(hero));
    Ctrl("Static_Role_Left", "Static_Name").Caption(hero.name);
    for (const char* part : {"Button_Hero1", "Static_Attr", "View_Skill"}) Ctrl(part).Visible(exists);
    Ctrl("Text_Nobody").Visible(!exists);
    if (!exists) return;
    Ctrl("Button_Hero1", "pic_heropic").Pic(HeroPortrait(hero.kind, hero.sex));
    Ctrl("Button_Hero1", "pic_status").Pic(HeroStateMark(hero.state));

    const CtrlRef attributes = Ctrl("Static_Attr");
    ShowSheet(attributes, SheetOf(hero));
    attributes["Text_Power"].Caption(hero.power);
    std::vector<ShownSkill> skills;
    for (const auto& skill : hero.skills) skills.push_back({skill.id});
    ShowSkills(Ctrl("View_Skill"), skillCells, skills);
}

void COtherHeroPage::OnPiece(const Tap& tap, int n)
{
    m_Window.Mark(tap);
    if (const CObject_Item* item = WornAt(n)) ShowItemTip(tap.at, StoryOf(item));
}
