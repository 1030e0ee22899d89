#include "Engine/UI/UIState/Notice/OpenSystemState.h"

#include "Engine/Base/Records/OpenSystem.h"
#include "Engine/UI/UIAction.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/AirPlane/AirPlaneData.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Guide/OpenSystems.h"
#include "Game/Object/Notice/PendingNotices.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Trade/StallData.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Stage/Screen.h"

COpenSystemState::COpenSystemState() : CUIState("Dialog_OpenSystem")
{
    OnEvent({
        {UIEvent::HeroGrew, &COpenSystemState::OnGrow},
        {UIEvent::UpdateAchieve, &COpenSystemState::OnAchieve},
    });
}

void COpenSystemState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &COpenSystemState::OnShow},
        {UI_HIDDEN, &COpenSystemState::OnHidden},
        {UI_CLICK, &COpenSystemState::OnIKnown},
    });
}

void COpenSystemState::OnGrow() { ShowNewSystemNotice(JustOpened()); }

void COpenSystemState::OnAchieve(int achievement)
{
    constexpr int kOpening[] = {87, 174};
    if (std::ranges::find(kOpening, achievement) != std::end(kOpening)) ShowNewSystemNotice(JustOpened(achievement));
}

void COpenSystemState::ShowNewSystemNotice(int system)
{
    if (system < 0) return;
    if (IsFormShow()) {
        m_nNext = system;
        return;
    }
    m_nSystem = system;
    NGuideMgr()->CreateOtherGuide(GUIDE_NewSystem, WND_OpenSystemState);
}

// With a layout of its own: in the last one the icon has gone.
void COpenSystemState::ShowForm()
{
    if (!IsFormShow()) RemoveForm();
    CUIState::ShowForm();
}

void COpenSystemState::OnShow()
{
    const auto* system = GetOpenSystem(m_nSystem);
    if (!system || !GetHero()) return HideForm();
    GetHero()->CharacterStop_AllCommand();
    m_bTapped = false;
    Ctrl("Pic_IKnown").Pic(system->picture);
    Ctrl("Text_Desc").Text(GetDescriptionString(system->description));
    Place(*system);
}

// Round the icon, which lies above the middle.
void COpenSystemState::Place(const _DBC_OpenSystem& system)
{
    constexpr struct {
        int first, last;
        float rim; // by which the glow is larger than the icon
    } kIcons[] = {{0, 5, 8}, {30001, 30012, 10}, {SYSTEM_Role, SYSTEM_GoldEggs, 7}};
    constexpr int kLastThatGlows = 59'999;
    constexpr float kGlow = 1.5f;
    const auto [width, height] = stage::Screen::design();
    const float middle = width / 2;
    const stage::Vec icon{middle - float(system.width) / 2, height / 2 - float(system.height) / 2 + 120};
    stage::Vec glow = icon;
    for (const auto& [first, last, rim] : kIcons)
        if (system.id >= first && system.id <= last) glow = icon - stage::Vec{rim, rim};
    const bool glows = system.id <= kLastThatGlows;
    const CtrlRef text = Ctrl("Text_Desc");
    Ctrl("Pic_IKnown").Set<ATTR_POS>(icon);
    Ctrl("Ani_New").Set<ATTR_POS>(glow);
    Ctrl("Ani_IKnown").Set<ATTR_POS>(glow + stage::Vec{0, glows ? 11.0f : 0.0f});
    Ctrl("Ani_IKnown").Play(glows);
    Ctrl("Ani_IKnown").Set<ATTR_SX>(kGlow);
    Ctrl("Ani_IKnown").Set<ATTR_SY>(kGlow);
    Ctrl("Pic_JoyOpenNewSys").Set<ATTR_POS>({middle - 149, icon.y + 120});
    text.Set<ATTR_POS>({middle - text.Get<ATTR_CX>() / 2, icon.y - text.Get<ATTR_CY>()});
    Ctrl("Pic_Continue").Set<ATTR_POS>({middle - 45.5f, 80});
    Ctrl("Ani_Continue").Set<ATTR_POS>({middle + 14.5f, 80});
}

void COpenSystemState::OnIKnown()
{
    if (std::exchange(m_bTapped, true)) return;
    for (const char* name : {"Ani_IKnown", "Ani_Continue"}) Ctrl(name).Play(false);
    for (const char* name : {"Pic_JoyOpenNewSys", "Pic_Continue"}) Ctrl(name).Visible(false);
    const auto shrinks = GetUIAction()->GetScaleToActionForOpenSytem();
    shrinks ? Ctrl("Pic_IKnown").Set<ATTR_ACTION>(shrinks.get()) : PlayEffect();
}

void COpenSystemState::PlayEffect()
{
    for (const char* name : {"Pic_Black", "Text_Desc"}) Ctrl(name).Visible(false);
    Ctrl("Ani_New").Play(true);
    const auto flies = GetUIAction()->GetMoveToActionForOpenSytem();
    flies ? Ctrl("Ani_New").Set<ATTR_ACTION>(flies.get()) : OnClose();
}

// The lower left corner, seen from what flies there.
stage::Vec COpenSystemState::GetEndPosition() const
{
    const auto [width, height] = stage::Screen::design();
    return convertToNodeSpace({width / 100, height / 60}, "Dialog_OpenSystem", "Ani_New");
}

void COpenSystemState::OnClose()
{
    constexpr NOTICE kMayJoinGuild{100};
    const int system = std::exchange(m_nSystem, -1);
    if (GetOpenSystem(system)) NGuideMgr()->CreateGuide(TRIGGER_NewSystem, system);
    if (system == SYSTEM_Guild && GetHero() && GetHero()->GetGuildID() == 0) {
        AddNotice({PENDING_MayJoinGuild});
        Notice(kMayJoinGuild);
    }
    HideForm();
}

void COpenSystemState::OnHidden()
{
    NGuideMgr()->OnEvent(GetStateID());
    const bool isBusy = IsDealing() || RoleData<AirPlaneData>().flies;
    if (const CQuestObj* quest = CQuestObj::GetMainQuest(); quest && !isBusy) CQuestObj::OnGoTo(quest->m_nID);
    ShowNewSystemNotice(std::exchange(m_nNext, -1));
}
