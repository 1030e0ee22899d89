#include "Engine/Base/TableNames.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UIState/Item/TipPanel.h"
#include "Engine/UI/UIState/OtherPlayer/MenuState.h"
#include "Engine/UI/UIState/Skill/SkillTooltip.h"
#include "Tests/UI/KitFixture.h"

using namespace test;

namespace {

const ItemStory kSword{"ArtRes/icon/item/ring@2x.png", "", "青锋剑", "锋利无比。"};
const ItemStory kWorn{"ArtRes/icon/item/ring@2x.png", "", "木剑", "练习用的。"};

std::string pages(int lines)
{
    std::string text;
    for (int n = 0; n < lines; ++n) text += "规则\\n";
    return text;
}

// A table of numbers with one column of text; what a row doesn't name is 0.
std::string table(int columns, int text, const std::vector<std::map<int, std::string>>& rows)
{
    std::string types, names, cells;
    for (int n = 0; n < columns; ++n) {
        types += n == text ? "STRING\t" : "INT\t";
        names += "c" + std::to_string(n) + "\t";
    }
    for (const auto& row : rows) {
        for (int n = 0; n < columns; ++n) cells += (row.contains(n) ? row.at(n) : "0") + "\t";
        cells.back() = '\n';
    }
    types.back() = names.back() = '\n';
    return types + names + cells;
}

class TipsTest : public KitTest {
protected:
    bool shown(WND tip) const { return manager.IsFormShow(tip); }
    Box placeOf(WND tip) { return window(tip).Ctrl().Get<ATTR_LOCAL_RECT>(); }
    CtrlRef button(int n) { return window(WND_ToolTipState).Ctrl("Function", "Tooltip_Function_" + std::to_string(n)); }
};

} // namespace

TEST_F(TipsTest, PanelsStayOnTheScreenAndBesideEachOther)
{
    for (const Vec at : {Vec{0, 0}, Vec{1000, 0}, Vec{0, 600}, Vec{1000, 600}})
        for (const int lines : {1, 60}) {
            const ItemStory story{"", "", "规则", pages(lines)};
            ShowItemTip(at, story, {{BTN_Use, {}}}, kWorn);
            settle();
            const Box own = placeOf(WND_ToolTipState), worn = placeOf(WND_ToolTipOtherState);
            EXPECT_GE(own.x, 0);
            EXPECT_LE(own.x + own.w, worn.x);
            EXPECT_LE(worn.x + worn.w, 1000);
            for (const Box& box : {own, worn}) EXPECT_TRUE(box.y >= 0 && box.y + box.h <= 600) << box.y << " " << box.h;
        }
    const Size one{300, 260};
    EXPECT_EQ(CTipPanel::Places({100, 200}, {1000, 600}, 90, std::span(&one, 1))[0].y, 90);
}

TEST_F(TipsTest, AButtonActsWhenBothPanelsAreClosed)
{
    std::string told;
    std::vector<TipButton> buttons(12, {BTN_Drop, [&] { told += "丢"; }});
    buttons[0] = {TIP_BUTTON(1), {}};
    buttons[1] = {BTN_Use, [&] {
                      told += shown(WND_ToolTipState) || shown(WND_ToolTipOtherState) ? "早" : "用",
                          ShowItemTip({}, kWorn, {{BTN_Buy, [&] { told += "买"; }}});
                  }};
    ShowItemTip({}, kSword, buttons, kWorn);
    settle();
    press(button(1));
    EXPECT_EQ(told, "用");
    EXPECT_TRUE(shown(WND_ToolTipState)); // the one that it has opened
    settle();
    press(button(1));
    EXPECT_EQ(told, "用买");
    EXPECT_FALSE(shown(WND_ToolTipState));

    const auto sells = [&](const char* what) { ShowItemTip({}, kSword, {{BTN_Buy, [&told, what] { told += what; }}}); };
    sells("剑");
    settle();
    press(button(1), [&] { // another finger has touched something else
        sells("刀");
        settle();
    });
    EXPECT_EQ(told, "用买") << "he has read of the sword";
    press(button(1));
    EXPECT_EQ(told, "用买刀");
}

TEST_F(TipsTest, MoreButtonsThanTheScreenHoldsScroll)
{
    int pressed = 0;
    std::vector<TipButton> buttons;
    for (int n = 1; n <= 11; ++n) buttons.push_back({BTN_Drop, [&pressed, n] { pressed = n; }});
    ShowItemTip({}, kSword, buttons);
    settle();
    const Box column = window(WND_ToolTipState).Ctrl("Function").Get<ATTR_WORLD_RECT>();
    const float x = column.x + 50;
    touch(Touch::Down, x, 100); // on a button
    step();
    for (float y = 100; y <= 560; y += 20) {
        touch(Touch::Move, x, y);
        step();
    }
    touch(Touch::Up, x, 560);
    settle();
    EXPECT_EQ(pressed, 0);
    press(button(11));
    EXPECT_EQ(pressed, 11);
}

TEST_F(TipsTest, ALayoutNeedsNoPlaces)
{
    layout("ToolTipForm.xml", R"(<Dialog><Attribute id="Dialog_Tip" cx="360" cy="260"/>
        <ScrollView><Attribute id="ScrollBar" cx="300" cy="170"/>
            <StaticText><Attribute id="TXT_Type" cx="280" cy="26" growdown="true"/></StaticText></ScrollView>
        <ScrollView><Attribute id="Function" x="320" cx="100" cy="170"/>
            <Button><Attribute id="Tooltip_Function_1" cx="100" cy="74"/></Button></ScrollView></Dialog>)");
    bool used = false;
    ShowItemTip({100, 590}, {"", "", "规则", pages(12)}, {{BTN_Use, [&] { used = true; }}});
    settle();
    const auto placeOf = [&](const char* part) {
        return window(WND_ToolTipState).Ctrl("ScrollBar", part).Get<ATTR_WORLD_RECT>();
    };
    const Box text = placeOf("TXT_Type"), view = placeOf("");
    EXPECT_GT(text.h, 200);
    EXPECT_NEAR(text.y + text.h, view.y + view.h, 1) << "it begins with its first line";
    press(button(1));
    EXPECT_TRUE(used) << "it lies in the panel";
}

TEST_F(TipsTest, ATouchElsewhereClosesOnePanelButNoPair)
{
    const Vec middle{500, 590};
    ShowItemTip({}, kSword, {{BTN_Use, {}}});
    settle();
    tap(100, 100);
    EXPECT_TRUE(shown(WND_ToolTipState));
    tap(middle.x, middle.y);
    EXPECT_FALSE(shown(WND_ToolTipState));

    ShowItemTip({}, kSword, {}, kWorn);
    settle();
    tap(middle.x, middle.y);
    EXPECT_TRUE(shown(WND_ToolTipState) && shown(WND_ToolTipOtherState));
    press(window(WND_ToolTipOtherState).Ctrl("Button_Close"));
    EXPECT_FALSE(shown(WND_ToolTipState) || shown(WND_ToolTipOtherState));

    for (const int lines : {1, 60}) { // a long text is there to be scrolled
        ShowItemTip({}, {"", "", "规则", pages(lines)});
        settle();
        tap(100, 100);
        EXPECT_EQ(shown(WND_ToolTipOtherState), lines > 1);
    }
    ShowItemTip({}, StoryOf(-1));
    EXPECT_FALSE(shown(WND_ToolTipOtherState)); // nor does it go on telling of the last one
}

TEST_F(TipsTest, AMenuStandsInRowsOnTheScreenAndClosesBeforeItActs)
{
    const auto menu = [&](const std::string& name = "") { return window(WND_MenuState).Ctrl(name); };
    int pressed = 0;
    bool closed = false;
    const auto open = [&](int count, Vec at, int target = -1) {
        std::vector<TipButton> buttons;
        for (int n = 1; n <= count; ++n)
            buttons.push_back({BTN_Talk, [&, n] { pressed = n, closed = !shown(WND_MenuState); }});
        ShowMenu(at, buttons, target);
        settle();
        return placeOf(WND_MenuState);
    };
    const Box corner = open(5, {990, 590});
    EXPECT_EQ(corner.h, 190);
    EXPECT_EQ(corner.x + corner.w, 1000);
    EXPECT_EQ(corner.y + corner.h, 600);
    EXPECT_EQ(menu("Button_Item4").Get<ATTR_Y>(), 95);
    EXPECT_EQ(menu("Button_Item5").Get<ATTR_Y>(), 0);
    EXPECT_FALSE(menu("Button_Item6").Get<ATTR_VISIBLE>());
    press(menu("Button_Item5"));
    EXPECT_EQ(pressed, 5);
    EXPECT_TRUE(closed);

    const Box top = open(13, {220, 0}, 7);
    EXPECT_EQ(top.x, 220);
    EXPECT_EQ(top.y + top.h, 480);
    EXPECT_EQ(top.h, 285) << "twelve have room";
    tap(100, 100);
    EXPECT_FALSE(shown(WND_MenuState));
    EXPECT_EQ(pressed, 5);

    menu("Button_Item4").Set<ATTR_X>(700); // its columns are the layout's
    EXPECT_GT(open(4, {}).w, 700 + menu("Button_Item4").Get<ATTR_CX>());
}

TEST_F(TipsTest, ASkillTellsOfItsLevelAndTheNext)
{
    CSkillTooltip& tip = *SkillTooltip();
    const auto textsAt = [&](int skill, int level) {
        tip.ShowMoveSkillToolTip({900, 300}, skill, level);
        settle();
        EXPECT_EQ(tip.Ctrl().Get<ATTR_X>(), 500);
        return TextIn(*tip.Ctrl("SkillName").Control()) + "|" + TextIn(*tip.Ctrl("ListSkill_Info").Control()) + "|" +
               TextIn(*tip.Ctrl("ListSkill_NextInfo").Control());
    };
    CDataBaseSystem::ReLoadData(TBL_skill, table(25, 1, {{{0, "7"}, {1, "烈焰斩"}}}), "skill.txt");
    CDataBaseSystem::ReLoadData(TBL_skill_level,
                                table(20, 5,
                                      {{{0, "7001"}, {5, "一"}, {8, "999"}, {12, "20"}, {14, "5"}, {15, "3"}},
                                       {{0, "7002"}, {5, "二"}, {10, "2500"}, {15, "4"}, {16, "6"}}}),
                                "skill_level.txt");
    EXPECT_EQ(textsAt(7, 1), "烈焰斩|技能等级：1需要等级：20释放距离：3码冷却时间：0秒魔法消耗：5技能效果：一|"
                             "下一等级：2吟唱时间：2秒怒气消耗：6技能效果：二");
    EXPECT_EQ(textsAt(7, 2), "烈焰斩|技能等级：2释放距离：4码吟唱时间：2秒怒气消耗：6技能效果：二|"
                             "恭喜您！该技能已经最高等级，凭借它您可以纵意江湖！");
    EXPECT_EQ(textsAt(7, 3), "||");
}
