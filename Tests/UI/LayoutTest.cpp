#include "Tests/UI/WindowFixture.h"

using namespace test;

namespace {

struct Sample : CUIState {
    Sample() { Initial(WND_HelpState, FORM_Help); }
};

class LayoutTest : public WindowTest {
protected:
    // The width of "Last", which stands behind whatever is wrong; -1 without a form.
    float Open(const std::string& text)
    {
        Files::makeFolder(folder() + "UI");
        Files::replace(folder() + "UI/HelpForm.xml", text);
        Sample window;
        window.ShowForm();
        return window.IsExistForm() ? window.Ctrl("Last").Get<ATTR_CX>() : -1;
    }
};

std::string repeat(const std::string& text, int times)
{
    std::string all;
    while (times-- > 0) all += text;
    return all;
}

// Each group holds the one before it twice.
std::string doubling(int groups)
{
    std::string all = "<Dialog><Attribute id=\"g0\"/><Static/></Dialog>";
    for (int n = 1; n < groups; ++n) {
        const std::string before = "<Dialog inherit=\"g" + std::to_string(n - 1) + "\"/>";
        all += "<Dialog><Attribute id=\"g" + std::to_string(n) + "\"/>" + before + before + "</Dialog>";
    }
    return all;
}

} // namespace

TEST_F(LayoutTest, WhatIsWrongIsNamedAndTheRestIsBuilt)
{
    const struct {
        std::string controls;
        const char* line; // in the log
    } cases[] = {
        {"\n<Knopf/>", "UI/HelpForm.xml:2: unknown element \"Knopf\""},
        {"<Dialog><Attribute id=\"a\"/><Button/><Knopf/></Dialog>", "HelpForm.xml:1: unknown element"},
        {"<Dialog inherit=\"nobody\"/>", "nothing to take over from \"nobody\""},
        {"<Dialog><Attribute id=\"a\"/><Dialog inherit=\"a\"/></Dialog>", "nothing to take over from \"a\""},
        {"<Dialog><Attribute cx=\"nan\"/></Dialog>", "no place or size: \"nan\""},
        {"<Dialog><Attribute cx=\"1e30\"/></Dialog>", "no place or size: \"1e30\""},
    };
    for (const auto& c : cases) {
        expectLog(c.line);
        EXPECT_EQ(Open("<L><Form>" + c.controls + "<Static><Attribute id=\"Last\" cx=\"7\"/></Static></Form></L>"), 7)
            << c.line;
    }
    EXPECT_EQ(Open("<L><Form><Static><Attribute id=\"Last\" cx=\"abc\"/></Static></Form></L>"), 0);
}

TEST_F(LayoutTest, WithoutALayoutTheGameGoesOn)
{
    EXPECT_EQ(Open(""), -1);
    EXPECT_EQ(Open("<!-- nothing -->"), -1);
    EXPECT_EQ(Open("<L></L>"), -1);
    EXPECT_EQ(Open("<L><Dialog/></L>"), -1);
    expectLog("HelpForm.xml:1: expected >");
    EXPECT_EQ(Open("<L><Form><Dialog"), -1);
    expectLog("more than 64 deep");
    EXPECT_EQ(Open(repeat("<Dialog>", 10'000) + repeat("</Dialog>", 10'000)), -1);
    expectLog("too many controls in");
    expectLog("nothing to take over from \"g"); // those were refused
    EXPECT_EQ(Open("<L><Form>" + doubling(20) + "</Form></L>"), -1);
}

TEST_F(LayoutTest, TakesOverFromTemplatesAndEarlierControls)
{
    Files::makeFolder(folder() + "UI");
    Files::replace(folder() + "UI/TypeDefine.xml",
                   "<T><Define><Variable id=\"Big\" value=\"40\"/><Variable id=\"Big\" value=\"50\"/></Define></T>");
    Files::replace(folder() + "UI/DefCtrl.xml", R"(<T>
        <DefCtrl id="Push"><Button><Attribute cx="60" cy="50"/><Font FontSize="Big"/><Static/></Button></DefCtrl>
        <DefCtrl id="Wide"><Push><Attribute cx="90"/></Push></DefCtrl></T>)");
    CUITypeDefineMgr::sharedUITypeDefineMgr()->ReLoad();
    CDefCtrlMgr::sharedDefCtrlMgr()->ReLoad();
    std::map<std::string_view, float> heights; // an installed layout has its own "Push"
    for (const auto& control : CCtrlDef::Load("UI/WareHouseForm.xml")->children[0]->children)
        heights[control->id()] = control->attribute.cy;
    EXPECT_EQ(heights["Button_Coin"], 74);
    expectLog("HelpForm.xml:2: a template takes no further children: \"Button\"");
    Files::replace(folder() + "UI/HelpForm.xml", R"(<L><Form>
        <Wide><Attribute id="a" cy="20"/><Button/><Button/></Wide>
        <Static inherit="a"><Attribute id="b" cx="5"/></Static>
        <Dialog><Attribute id="d" cx="8"/><Static copyattr="b"><Attribute id="c"/></Static><Static inherit="c"/>
            <Static copyattr="Wide"/><Static copyattr="d"/></Dialog></Form></L>)");
    const auto form = CCtrlDef::Load("UI/HelpForm.xml");
    const auto look = [&](int n) {
        const CCtrlDef& def = n < 2 ? *form->children[n] : *form->children[2]->children[n - 2];
        return std::tuple(def.kind, def.attribute.cx, def.attribute.cy, int(def.font.size), def.children.size());
    };
    constexpr int kButton = 2, kStatic = 3;
    EXPECT_EQ(look(0), std::tuple(kButton, 90.0f, 20.0f, 40, 1u)); // its own children are left out
    EXPECT_EQ(look(1), std::tuple(kButton, 5.0f, 20.0f, 40, 1u));  // it takes the kind, too
    EXPECT_EQ(look(2), std::tuple(kStatic, 5.0f, 20.0f, 40, 0u));
    EXPECT_EQ(look(3), look(2)); // from within a dialog that isn't complete
    EXPECT_EQ(look(4), std::tuple(kStatic, 90.0f, 50.0f, 40, 0u));
    EXPECT_EQ(look(5), std::tuple(kStatic, 8.0f, 0.0f, int(form->children[2]->font.size), 0u)); // what holds it
    EXPECT_EQ(CCtrlDef::Load("UI/HelpForm.xml").get(), form.get()); // read once, as long as its file is the same
    Files::replace(folder() + "UI/HelpForm.xml", "<L><Form/></L>");
    EXPECT_TRUE(CCtrlDef::Load("UI/HelpForm.xml")->children.empty());
}
