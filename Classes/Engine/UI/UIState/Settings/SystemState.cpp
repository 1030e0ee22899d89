#include "Engine/UI/UIState/Settings/SystemState.h"

#include "Engine/Base/SoundEngine.h"
#include "Engine/Base/StoredSettings.h"
#include "Engine/Base/SystemSetting.h"
#include "Engine/Base/UserCenter.h"
#include "Engine/Procedure/AllMgr.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Quest/AutoCommit.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Stage/Log.h"

namespace {

using S = SystemSetting;

// Sound has none: it belongs to the phone.
constexpr struct {
    int S::* setting;
    const char *panel, *mark, *button;
} kSwitches[] = {
#define SWITCH(panel, name) {&S::name, "Static_" #panel, "Button_" #name, "Button_" #name "1"}
#define SKILL(name) {&S::name, "Static_Fight", "Button_" #name "&Button_Box", "Button_" #name}
    SWITCH(Base, ShowAllInfo),
    SWITCH(Base, ShowRoleName),
    SWITCH(Base, ShowMonsterName),
    SWITCH(Base, ShowHp),
    SWITCH(Base, ShowItemName),
    SWITCH(Base, OffScreenVibration),
    SWITCH(Base, OffFlushEffect),
    SWITCH(Base, HideWeapon),
    SWITCH(Base, HideFootprint),
    SWITCH(Base, CloseJoinRank),
    SWITCH(Base, RefuseAddFriend),
    SWITCH(Base, RefuseApprentice),
    SWITCH(Base, RefuseTrade),
    SWITCH(Base, CloseNewMan),
    SWITCH(Base, RefuseChat),
    SWITCH(Base, RefuseWedding),
    SWITCH(Base, RefuseCllectAnger),
    {&S::DownLoadCheck, "Static_Base", "Button_DownLoadCheck", "Button_DownLoad"},
    {&S::MaskCheck, "Static_Base", "Button_MaskCheck", "Button_Mask"},
    {&S::CloseVibrationCheck, "Static_Base", "Button_CloseVibrationCheck", "Button_CloseVibration"},
    SWITCH(Item, AllEquipment),
    SWITCH(Item, Equipment35),
    SWITCH(Item, Equipment40),
    SWITCH(Item, Equipment45),
    SWITCH(Item, Equipment50),
    SWITCH(Item, Equipment55),
    SWITCH(Item, MaterialEquipment),
    SWITCH(Item, ExperienceEquipment),
    SWITCH(Item, Money),
    SWITCH(Item, SustainedDrug),
    SWITCH(Item, InstantReturndrugs),
    SWITCH(Item, ItemTooltip),
    {&S::AutoGet, "Static_Item", "Button_AutoGet", "Pic_AutoGet0"},
    SWITCH(Fight, IntelligentSeptember),
    SWITCH(Fight, Knifekill),
    SWITCH(Fight, Automaticflame),
    SWITCH(Fight, AutomaticDefence),
    SWITCH(Fight, AutomaticCounter),
    SWITCH(Fight, UseAngerDan),
    SWITCH(Fight, WinnerRage),
    SWITCH(Fight, AutomaticStealth),
    SWITCH(Fight, AutomaticShield),
    SKILL(SkillBox1),
    SKILL(SkillBox2),
    SKILL(SkillBox3),
    SKILL(SkillBox4),
    SWITCH(Protect, HPAutomaticTransmission),
    SWITCH(Protect, MPAutomaticTransmission),
    SWITCH(Protect, UseGold),
    SWITCH(Protect, UseSun),
    SWITCH(Protect, UseMagic),
    SWITCH(Protect, UseMoon),
    SWITCH(Key, HeroUseGold),
    SWITCH(Key, HeroUseSun),
    SWITCH(Key, HeroUseMagic),
    SWITCH(Key, HeroUseMoon),
#undef SWITCH
#undef SKILL
};

// From which level on equipment is picked up: one choice.
constexpr int S::* kGrades[] = {&S::AllEquipment, &S::Equipment35, &S::Equipment40,
                                &S::Equipment45,  &S::Equipment50, &S::Equipment55};

void Switch(int S::* setting)
{
    S& settings = Settings();
    if (setting == &S::MaskCheck) {
        if (GetHero()) GetHero()->SetPingFlag();
    } else if (std::ranges::find(kGrades, setting) != std::end(kGrades)) {
        for (int S::* grade : kGrades) settings.*grade = grade == setting;
    } else {
        settings.*setting = !(settings.*setting);
    }
    DrawAsSet();
}

// What a hero's job gives him, by pictures: 0 for what he lacks.
constexpr struct {
    std::string_view mark, button;
    int pictures[3];
} kOptions[] = {
    {"Button_IntelligentSeptember", "Button_IntelligentSeptember1", {37001, 37004, 37006}},
    {"Button_Knifekill", "Button_Knifekill1", {37002, 37005, 37007}},
    {"Button_Automaticflame", "Button_Automaticflame1", {0, 0, 37008}},
    {"Button_AutomaticDefence", "Button_AutomaticDefence1", {}},
    {"Button_AutomaticStealth", "Button_AutomaticStealth1", {}},
    {"Button_AutomaticShield", "Button_AutomaticShield1", {37003, 37003, 37003}},
};
struct SSkill {
    int icon;
    const char* name;
};
const std::vector<SSkill> kSkills[] = {
    {{38002, "弦月剑法"}, {38001, "刺杀秘剑"}},
    {{38003, "火球术"}, {38004, "天雷术"}, {38005, "爆炸火球"}, {38006, "冰风暴"}},
    {{38008, "符咒术"}, {38007, "毒药术"}},
};

} // namespace

void CSystemState::registerAllCallFunc()
{
    constexpr auto leave = [] { UIManager()->ShowOrHideState(WND_ExitBox); };
    constexpr auto quit = [] { AllMgr()->ReleaseMgr(); };
    constexpr auto account = [] { RXUserCenter::GetMe()->showUserCenter(); };
    constexpr auto defaults = [] { Confirm(BOX{20154}); };
    Bind({
        {UI_SHOWN, &CSystemState::OnShow},
        {UI_HIDDEN, SaveUserDefualtInfo},
        {UIEvent::UpdateSettings, &CSystemState::Draw},
        {"Button_Base", UI_CLICK, &CSystemState::OnTab, Base},
        {"Button_Item", UI_CLICK, &CSystemState::OnTab, Item},
        {"Button_Fight", UI_CLICK, &CSystemState::OnTab, Fight},
        {"Button_Protect", UI_CLICK, &CSystemState::OnTab, Protect},
        {"Button_Key", UI_CLICK, &CSystemState::OnTab, Key},
        {"Button_Sound_ON", UI_CLICK, &CSystemState::OnMusic, true},
        {"Button_Sound_OFF", UI_CLICK, &CSystemState::OnMusic, false},
        {"dirslider", UI_CHANGED, &CSystemState::OnAdjustSound},
        {"Static_Base&Button_CloseBlackGroundMusic1", UI_CLICK, &CSystemState::OnSwitchMusic},
        {"Static_Base&Button_CloseGameAudio1", UI_CLICK, &CSystemState::OnSwitchEffects},
        {"Switch_AutoCommitQuest", UI_CLICK, &CSystemState::OnSwitchAutoCommitQuest},
        {"Button_ReMove", UI_CLICK, defaults},
        {"Button_Save", UI_CLICK, account},
        {"Button_Back", UI_CLICK, leave},
        {"Button_Quit", UI_CLICK, quit},
        {"Button_Start", UI_CLICK, &CSystemState::OnStart},
    });
    for (int n = 0; n < int(std::size(kSwitches)); ++n)
        Bind({{{kSwitches[n].panel, kSwitches[n].button}, UI_CLICK, &CSystemState::OnSwitch, n}});
}

void CSystemState::OnShow()
{
    m_Rules.OnSelectClose();
    Ctrl("dirslider")
        .Set<ATTR_PERCENTAGE>(CSoundEngine::GetMe() ? CSoundEngine::GetMe()->GetBackgroundMusicVolume() : 0);
    OnTab(m_nTab);
}

void CSystemState::OnTab(int tab)
{
    m_nTab = tab;
    Choose(tab, {{"Button_Base", "Static_Base"},
                 {"Button_Item", "Static_Item"},
                 {"Button_Fight", "Static_Fight"},
                 {"Button_Protect", "Static_Protect"},
                 {"Button_Key", "Static_Key"}});
    Draw();
}

void CSystemState::Draw()
{
    for (const auto& [setting, panel, mark, button] : kSwitches) Ctrl(panel, mark).Selected(Settings().*setting != 0);
    const bool music = CSoundInfor::music == 1, effects = CSoundInfor::effects == 1;
    Ctrl("Static_Base", "Button_CloseBlackGroundMusic").Selected(!music);
    Ctrl("Static_Base", "Button_CloseGameAudio").Selected(!effects);
    const bool base = m_nTab == Base;
    Ctrl("Button_Sound_ON").Visible(base && !music);
    Ctrl("Button_Sound_OFF").Visible(base && music);
    for (const char* beside : {"dirslider", "Switch_AutoCommitQuest"}) Ctrl(beside).Visible(base);
    Ctrl("Switch_AutoCommitQuest", "SwitchOK").Visible(IsAutoCommitQuest());
    DrawSkills();
    m_Rules.Draw();
}

void CSystemState::DrawSkills()
{
    const int job = MySelf().job - 1;
    if (!At(kSkills, job)) return;
    const CtrlRef fight = Ctrl("Static_Fight");
    for (const auto& [mark, button, pictures] : kOptions) {
        fight[mark].Visible(pictures[job] > 0);
        fight[button].Visible(pictures[job] > 0);
        fight[button].Pic(pictures[job]);
    }
    for (auto [box, skill] : fight.Fill(kSkills[job], {"Button_SkillBox", 1, 4})) {
        box["Static_Icon"].Pic(skill.icon);
        box["Static_Title"].Caption(skill.name);
    }
}

void CSystemState::OnSwitch(int n)
{
    Switch(kSwitches[n].setting);
    Draw();
}

void CSystemState::OnMusic(bool on)
{
    if (CSoundEngine* sound = CSoundEngine::GetMe()) sound->SwitchMusic(on);
    Draw();
}

void CSystemState::OnSwitchMusic() { OnMusic(CSoundInfor::music != 1); }

void CSystemState::OnSwitchEffects()
{
    if (CSoundEngine* sound = CSoundEngine::GetMe()) sound->SwitchEffects(CSoundInfor::effects != 1);
    Draw();
}

// Also when the window sets the slider: then it is the present volume, and effects keep theirs.
void CSystemState::OnAdjustSound(float volume)
{
    CSoundEngine* sound = CSoundEngine::GetMe();
    if (!sound || volume == sound->GetBackgroundMusicVolume()) return;
    stage::Log::line(" the  value  is   %f", volume);
    sound->SetBackGrundMusicVolume(volume);
    sound->SetEffectVolume(volume);
}

void CSystemState::OnSwitchAutoCommitQuest()
{
    SetAutoCommitQuest(!IsAutoCommitQuest());
    Draw();
}

void CSystemState::OnStart()
{
    if (!RoleData<HudData>().fightsByHimself) OnChangeAttackState();
    HideForm();
}
