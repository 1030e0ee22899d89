#include "TalkBarScenes.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/GameEventMannager.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState/Bag/ItemActions.h"
#include "Engine/UI/UIState/Skill/SkillBoxBarState.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/Pickaxes.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

constexpr Numbered kRideSkills{"Static_RideSkill_Box", 1, 4}, kGreetings{"Interact_Button", 1, 4};
constexpr NOTICE kNoTool{139};

// The airship's items: the first ones are used at once, the others are tools.
constexpr Numbered kItems{"Item", 1, 6};
constexpr int kTemplates[] = {1953, 1954, 1955, 1951, 1962, 1963};
constexpr int kFirstTool = 5;
enum { PIC_Items = 36'000, PIC_Missing = 36'007, PIC_Goods, PIC_NoTool };

constexpr int TemplateOf(int item) { return kTemplates[item - 1]; }
bool IsInBag(int tid) { return CObject_Bag::GetBagItemNumber(tid) > 0; }

int SkillOf(const CtrlRef& ride) { return int(ride["Pic"].Get<ATTR_PARAM_INT64>()); } // the layout names it

bool IsRiding(int scene) { return scene == 114 || scene == 115 || scene == 117; }
bool IsAirship(int scene) { return scene == 188; }
bool IsMeeting(int scene) { return scene == 84; }

bool MayDig(int scene)
{
    constexpr int kLevel = 40;
    return (scene == 4 || scene == 5) && (MySelf().level >= kLevel || MySelf().circle > 0);
}

} // namespace

void CTalkBarScenes::registerAllCallFunc()
{
    Bind({
        {UIEvent::SkillCD, &CTalkBarScenes::DrawRideSkills},
        {CMD_Skill_UseSkillResult, &CTalkBarScenes::DrawRideSkills},
        {kRideSkills, UI_CLICK, &CTalkBarScenes::OnRideSkill},
        {kGreetings, UI_CLICK, &CTalkBarScenes::OnInteract},
        {"Button_DigKuang", UI_CLICK, &CTalkBarScenes::OnDigKuang},
        {"Static_Plane_Item1", UI_CLICK, &CTalkBarScenes::OnGoods},
        {"Static_Plane_Item2", UI_LONG_TOUCH, &CTalkBarScenes::OnTools},
        {"Static_Plane_Item2", UI_CLICK, &CTalkBarScenes::OnUseTool},
        {kItems, UI_CLICK, &CTalkBarScenes::OnItem},
    });
}

void CTalkBarScenes::Enter()
{
    m_nTool = 0;
    if (!IsAirship(MySelf().scene)) return;
    TakeTool();
    if (m_nTool == 0) Notice(kNoTool);
}

void CTalkBarScenes::Draw()
{
    const int scene = MySelf().scene;
    for (int n = 1; n <= kGreetings.last; ++n) Ctrl(kGreetings[n]).Visible(IsMeeting(scene));
    for (const char* control : {"Button_DigKuang", "Static_TipsDigKuang"}) Ctrl(control).Visible(MayDig(scene));
    for (const char* box : {"Static_Plane_Item1", "Static_Plane_Item2"}) Ctrl(box).Visible(IsAirship(scene));
    Ctrl("Static_Plane_Item1", "Pic").Pic(PIC_Goods);
    DrawRideSkills();
    OpenMenu(MENU_None);
}

// The airship

void CTalkBarScenes::OpenMenu(MENU menu)
{
    m_Menu = menu;
    for (int n = 1; n <= kItems.last; ++n) {
        const CtrlRef item = Ctrl(kItems[n]);
        item.Visible(menu == (n < kFirstTool ? MENU_Goods : MENU_Tools));
        item["Pic"].Pic(PIC_Items + n);
        item["HidePic"].Pic(PIC_Missing);
        item["HidePic"].Visible(!IsInBag(TemplateOf(n)));
    }
    TakeTool();
    DrawTool();
}

void CTalkBarScenes::OnItem(int n)
{
    constexpr NOTICE kMissing{111};
    if (!IsInBag(TemplateOf(n))) return Notice(kMissing);
    if (n < kFirstTool)
        UseFirst(TemplateOf(n));
    else
        m_nTool = TemplateOf(n);
    OpenMenu(MENU_None);
}

void CTalkBarScenes::OnUseTool()
{
    constexpr NOTICE kEmpty{140};
    if (m_nTool == 0) return Notice(kEmpty);
    if (IsInBag(m_nTool)) return void(UseFirst(m_nTool));
    TakeTool();
    DrawTool();
    if (m_nTool == 0) Notice(kNoTool);
}

void CTalkBarScenes::TakeTool()
{
    constexpr int kTools[] = {TemplateOf(6), TemplateOf(5)}; // the better one first
    if (IsInBag(m_nTool)) return;
    const auto* carried = std::ranges::find_if(kTools, IsInBag);
    m_nTool = carried != std::end(kTools) ? *carried : 0;
}

void CTalkBarScenes::DrawTool()
{
    const auto* tool = std::ranges::find(kTemplates, m_nTool);
    Ctrl("Static_Plane_Item2", "Pic").Pic(m_nTool > 0 ? PIC_Items + int(tool - kTemplates) + 1 : PIC_NoTool);
}

// Mounts, greetings and ore

void CTalkBarScenes::DrawRideSkills()
{
    for (int n = 1; n <= kRideSkills.last; ++n) {
        const CtrlRef box = Ctrl(kRideSkills[n]);
        box.Visible(IsRiding(MySelf().scene));
        ShowCoolDown(box["CD_SkillActive"],
                     GetHero() ? GetHero()->GetSkillManager().GetSkillByID(SkillOf(box)) : nullptr);
    }
}

void CTalkBarScenes::OnRideSkill(int n)
{
    const int skill = SkillOf(Ctrl(kRideSkills[n]));
    if (!GetHero() || skill < 1) return;
    GetHero()->SetAutoAttack(false);
    GetHero()->OnClickSkillBox(skill);
}

void CTalkBarScenes::OnInteract(int n)
{
    constexpr NOTICE kNobody{141}, kNoPlayer{142}, kHimself{143};
    if (!GetHero()) return;
    const auto* whom = CObjectManager::GetMe()->FindObject<CObject_PlayerNPC>(GetHero()->GetTargetID());
    if (!whom) return Notice(kNobody);
    if (!IsPerson(whom->GetNpcType())) return Notice(kNoPlayer);
    if (whom->IsMySelf()) return Notice(kHimself);
    EventManager()->SetGameEvent(REQUEST_Interact, n, whom->GetCharName());
}

void CTalkBarScenes::OnDigKuang()
{
    constexpr BOX kTakeItInHand{20114}, kFindOne{20115};
    CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return;
    if (hero->HoldsPickaxe()) return hero->EnterAutoDig();
    if (std::ranges::any_of(kPickaxes, IsInBag)) return Ask(kTakeItInHand);
    Ask(kFindOne);
    SendMsgTips(TIP_Floating, "装备锄头才可以挖矿。你可以到杂货商那里找到锄头");
}
