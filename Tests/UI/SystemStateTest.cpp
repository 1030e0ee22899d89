// The player's settings: in their window, in the store, and when they are read again.
#include "Engine/Base/SoundEngine.h"
#include "Engine/Base/StoredSettings.h"
#include "Engine/Base/SystemSetting.h"
#include "Engine/UI/Callbacks.h"
#include "Engine/UI/UIEvents.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/World/ItemBox.h"
#include "Game/Object/World/ObjectManager.h"
#include "Stage/Settings.h"
#include "Tests/UI/ItemWindows.h"

using namespace test;

namespace {

using S = SystemSetting;
constexpr const char* kKey = "UserSystemDefault_5";

class SystemStateTest : public ItemWindowTest {
protected:
    SystemStateTest()
    {
        hero.m_nRoleID = 5;
        enter();
        Open(WND_SystemState);
        settle();
    }
    ~SystemStateTest() override { ::Settings() = {}; }

    static void enter() // as another character than the last one
    {
        CSysTemUserDefault::role = -1;
        LoadUserDefualtInfo();
    }
    void click(const CtrlPath& path) // wherever its list stands
    {
        CUIObject* control = system.Ctrl()[path].Control();
        ASSERT_TRUE(control) << path.names[size_t(path.count - 1)];
        control->Send(UI_CLICK);
        pass(0.1);
    }
    std::string caption(const CtrlPath& path) { return system.Ctrl()[path].Caption(); }
    CObjectManager objects;
    CUIState& system = window(WND_SystemState);
};

} // namespace

TEST_F(SystemStateTest, EachSwitchTurnsItsOwnSetting)
{
    const std::map<std::string, std::string> buttons{
        {"MaskCheck", "Button_Mask"},         {"CloseVibrationCheck", "Button_CloseVibration"},
        {"DownLoadCheck", "Button_DownLoad"}, {"AutoGet", "Pic_AutoGet0"},
        {"SkillBox1", "Button_SkillBox1"},    {"SkillBox2", "Button_SkillBox2"},
        {"SkillBox3", "Button_SkillBox3"},    {"SkillBox4", "Button_SkillBox4"}};
    const std::set<std::string> others{"Number_Box0",  "CloseBlackGroundMusic", "CloseGameAudio",
                                       "AllEquipment", "Equipment35",           "Equipment40",
                                       "Equipment45",  "Equipment50",           "Equipment55"};
    const std::set<std::string> withoutEffect{
        "ShowAllInfo",       "RefuseApprentice",    "RefuseWedding", "RefuseCllectAnger",
        "MaterialEquipment", "ExperienceEquipment", "Money",         "AutomaticDefence",
        "AutomaticStealth",  "AutomaticShield",     "ItemTooltip"};
    const std::vector<std::pair<std::string, int S::*>> settings{
#define SETTING(name, usual) {#name, &S::name},
#include "Engine/Base/SettingList.inl"
#undef SETTING
    };
    for (const auto& [name, field] : settings) {
        if (others.contains(name)) continue;
        const std::string button = buttons.contains(name) ? buttons.at(name) : "Button_" + name + "1";
        const std::string mark = name.starts_with("SkillBox") ? button + "&Button_Box" : "Button_" + name;
        int found = 0;
        for (const char* panel : {"Static_Base", "Static_Item", "Static_Fight", "Static_Protect", "Static_Key"}) {
            if (!system.Ctrl(panel, button)) continue;
            for (int taps = 0; taps < 2; ++taps) {
                const S before = ::Settings();
                click({panel, button});
                EXPECT_EQ(system.Ctrl(panel, mark).Get<ATTR_SELECTED>(), ::Settings().*field != 0) << name;
                for (const auto& [other, its] : settings)
                    EXPECT_EQ(::Settings().*its != before.*its, other == name) << name << " " << other;
            }
            ++found;
        }
        EXPECT_EQ(found, withoutEffect.contains(name) ? 0 : 1) << name;
    }
}

TEST_F(SystemStateTest, ASwitchDoesWhatItSays)
{
    for (int id = 1; id <= 6; ++id) put(id, Sword);
    window(WND_BagState); // as in the town, where it is made at the start
    const auto warnsOfFullBag = [&] {
        Announce(UIEvent::UpdateItem);
        return !notice().empty();
    };
    const auto flashesWhenHurt = [&, &glow = window(WND_ChangeHPState)] {
        Announce(UIEvent::HurtByPlayer);
        settle();
        const bool flashes = glow.Ctrl("PicHpDamage").Get<ATTR_VISIBLE>();
        pass(1.1);
        return flashes;
    };
    const struct {
        const char* button;
        std::function<bool()> happens;
        bool before;
    } cases[] = {
        {"Button_OffScreenVibration1", warnsOfFullBag, false},
        {"Button_OffFlushEffect1", flashesWhenHurt, true},
        {"Button_CloseNewMan1", CObject_PlayerMySelf::IsNewMan, true},
    };
    for (const auto& [button, happens, before] : cases)
        for (const bool now : {before, !before, before}) {
            EXPECT_EQ(happens(), now) << button;
            click({"Static_Base", button});
        }
}

TEST_F(SystemStateTest, OneGradeOfEquipmentIsChosen)
{
    constexpr int S::* grades[] = {&S::AllEquipment, &S::Equipment35, &S::Equipment40,
                                   &S::Equipment45,  &S::Equipment50, &S::Equipment55};
    for (int taps = 0; taps < 2; ++taps) {
        click("Static_Item&Button_Equipment451");
        for (int S::* grade : grades) EXPECT_EQ(::Settings().*grade, grade == &S::Equipment45);
        EXPECT_TRUE(system.Ctrl("Static_Item", "Button_Equipment45").Get<ATTR_SELECTED>());
        EXPECT_FALSE(system.Ctrl("Static_Item", "Button_AllEquipment").Get<ATTR_SELECTED>());
    }
}

TEST_F(SystemStateTest, EachJobSeesItsOwnSkills)
{
    const struct {
        int job, boxes;
        const char* first;
        bool skill25;
    } jobs[] = {{1, 2, "弦月剑法", false}, {2, 4, "火球术", false}, {3, 2, "符咒术", true}};
    click("Button_Fight");
    for (const auto& [job, boxes, first, skill25] : jobs) {
        hero.SetPlayerJob(job);
        Open(WND_SystemState);
        settle();
        int seen = 0;
        for (int n = 1; n <= 4; ++n)
            seen += system.Ctrl("Static_Fight", Numbered{"Button_SkillBox"}[n]).Get<ATTR_VISIBLE>();
        EXPECT_EQ(seen, boxes) << job;
        EXPECT_EQ(caption("Static_Fight&Button_SkillBox1&Static_Title"), first);
        for (const char* part : {"Button_Automaticflame", "Button_Automaticflame1"})
            EXPECT_EQ(system.Ctrl("Static_Fight", part).Get<ATTR_VISIBLE>(), skill25) << job;
    }
}

TEST_F(SystemStateTest, RulesTakeWhatTheirListHas)
{
    const auto item = [&] { return caption("Static_Protect&Current_Value2"); };
    EXPECT_EQ(item(), "强效太阳水");
    click("Static_Protect&Static_Right2");
    EXPECT_EQ(notice(), "后面没有别的物品了");
    click("Static_Protect&Static_Left2");
    EXPECT_EQ(item(), "太阳水");
    EXPECT_EQ(::Settings().rules[2].itemId, 349);
    reopen(WND_SystemState);
    EXPECT_EQ(item(), "太阳水");
    click("Static_Protect&Static_Left2");
    EXPECT_EQ(notice(), "前面没有别的物品了");

    ::Settings().rules[2].itemId = 7; // of another version
    Open(WND_SystemState);
    settle();
    EXPECT_EQ(item(), "");
    click("Static_Protect&Static_Right2");
    EXPECT_EQ(item(), "太阳水");
}

TEST_F(SystemStateTest, ANumberIsSetOnOnePanel)
{
    const auto slide = [&](float value) {
        system.Ctrl("Static_Select", "Slider").Set<ATTR_PERCENTAGE>(value);
        pass(0.1);
    };
    const struct {
        const char* box;
        float slid;
        int& number;
        int becomes;
    } cases[] = {
        {"Static_Protect&Power_Box3", 37.9f, ::Settings().rules[3].threshold, 37},
        {"Static_Protect&Time_Box1", 5, ::Settings().rules[1].interval, 30},
        {"Static_Key&Time_Box9", 500, ::Settings().rules[9].interval, 40},
        {"Static_Item&Number_Box0", 7, ::Settings().Number_Box0, 7},
    };
    for (const auto& [box, slid, number, becomes] : cases) {
        const int before = number;
        click(box);
        EXPECT_TRUE(system.Ctrl("Static_Select").Get<ATTR_VISIBLE>()) << box;
        EXPECT_EQ(caption("Static_Select&Current_Value"), tostring(before)) << box;
        slide(slid);
        EXPECT_EQ(number, before) << box;
        click("Static_Select&Button_Ok");
        EXPECT_EQ(number, becomes) << box;
        EXPECT_EQ(caption(box), tostring(becomes));
        EXPECT_FALSE(system.Ctrl("Static_Select").Get<ATTR_VISIBLE>()) << box;
    }
}

TEST_F(SystemStateTest, TheVolumeReachesSilenceAndStaysWhenTheWindowOpens)
{
    CSoundEngine sound;
    sound.SetBackGrundMusicVolume(0.5f);
    Open(WND_SystemState);
    settle();
    EXPECT_FLOAT_EQ(system.Ctrl("dirslider").Get<ATTR_PERCENTAGE>(), 0.5f);
    EXPECT_EQ(sound.GetEffectVolume(), 1);
    system.Ctrl("dirslider").Set<ATTR_PERCENTAGE>(0);
    pass(0.1);
    EXPECT_EQ(sound.GetBackgroundMusicVolume() + sound.GetEffectVolume(), 0);

    click("Static_Base&Button_CloseBlackGroundMusic1");
    EXPECT_FALSE(sound.m_bMusic);
    EXPECT_EQ(stage::Settings::text("UserSound"), "0 1");
    click("Button_Sound_ON");
    EXPECT_FALSE(system.Ctrl("Static_Base", "Button_CloseBlackGroundMusic").Get<ATTR_SELECTED>());
    EXPECT_EQ(stage::Settings::text("UserSound"), "1 1");
}

TEST_F(SystemStateTest, TheyAreStoredHoweverTheWindowCloses)
{
    const std::function<void()> ways[] = {[&] { click("Button_Close"); }, [&] { click("Button_Start"); },
                                          [&] { manager.HideState(WND_SystemState); }};
    for (const auto& close : ways) {
        Open(WND_SystemState);
        settle();
        click("Static_Base&Button_ShowHp1");
        const int shows = ::Settings().ShowHp;
        close();
        settle();
        enter();
        EXPECT_EQ(::Settings().ShowHp, shows) << &close - ways;
    }
    EXPECT_TRUE(RoleData<HudData>().fightsByHimself);
}

TEST_F(SystemStateTest, TheDefaultsComeBackWhenHeSaysSo)
{
    CObject_ItemBox& sword = *objects.NewItemBox(3001, Sword);
    sword.GetRenderInterface()->StaObj_Defined("ArtRes/icon/item.png", {.name = "剑"});
    const stage::Node& name = *sword.GetRenderInterface()->GetLable();
    click("Static_Base&Button_ShowItemName1");
    EXPECT_FALSE(name.visible());
    click("Static_Base&Button_Mask");
    click("Static_Protect&Static_Left4");
    click("Button_ReMove");
    EXPECT_EQ(::Settings().MaskCheck, 1);
    EXPECT_TRUE(question().starts_with("所有设置都会恢复默认"));
    Callbacks::OnRemoveSystemNotice();
    settle();
    EXPECT_EQ(std::tuple(::Settings().MaskCheck, ::Settings().rules[4].itemId), std::tuple(0, 350));
    EXPECT_TRUE(name.visible());
    EXPECT_EQ(caption("Static_Protect&Current_Value4"), "强效太阳水");
    EXPECT_FALSE(system.Ctrl("Static_Base", "Button_MaskCheck").Get<ATTR_SELECTED>());
}

TEST_F(SystemStateTest, AStoredTextIsTakenAsFarAsItIsGood)
{
    std::string whole;
    for (int n = 0; n < 50; ++n) whole += n == 10 ? "1 1 " : n % 2 ? "0 " : "1 ";
    for (int rule = 0; rule < 10; ++rule) whole += "33 350 7 ";
    whole += "0 1 1 4 0 1 0 1 0";
    const auto load = [](const std::string& text) {
        stage::Settings::text(kKey, text);
        enter();
        return std::tuple(::Settings().ShowAllInfo, ::Settings().CloseGameAudio, ::Settings().Number_Box0,
                          ::Settings().rules[0].threshold, ::Settings().rules[0].interval);
    };
    EXPECT_EQ(load(whole), std::tuple(1, 1, 4, 33, 7));
    SaveUserDefualtInfo();
    EXPECT_EQ(stage::Settings::text(kKey), whole);

    const std::tuple usual(0, 0, 1, 20, 60);
    EXPECT_EQ(load(""), usual);
    EXPECT_EQ(load("1 2 x 1"), std::tuple(1, 0, 1, 20, 60));
    EXPECT_EQ(load("7 1 1 1 1 0 0 0 0 0 0 1"), std::tuple(1, 1, 1, 20, 60));
    std::string many;
    for (int n = 0; n < 10'000; ++n) many += n >= 51 ? "-5 " : "0 ";
    EXPECT_EQ(load(many), usual);
    EXPECT_EQ(load(strReplace(many, "-5", "500")), usual);
}
