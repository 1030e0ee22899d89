// Controls that show pictures, bars and effects.
#include "Engine/Base/DataBaseSystem.h"
#include "Engine/Base/StoredSettings.h"
#include "Engine/UI/Control/Animate.h"
#include "Engine/UI/Control/Switch.h"
#include "Engine/UI/UIAction.h"
#include "Engine/UI/UIObjectMgr.h"
#include "Engine/UI/UISpriteBatchProcess.h"
#include "Stage/GlyphRow.h"
#include "Stage/Picture.h"
#include "Tests/UI/WindowFixture.h"

using namespace test;

namespace {

constexpr unsigned kRed = 0xff0000, kGreen = 0x00ff00, kBlue = 0x0000ff, kWhite = 0xffffff;

struct Window : CUIState {
    explicit Window(std::initializer_list<std::pair<const char*, UIEventID>> heard) : CUIState("Dialog"), heard(heard)
    {
        Initial(WND_HelpState, FORM_Help);
    }
    ~Window() override { RemoveForm(); }
    void registerAllCallFunc() override
    {
        for (const auto& [path, event] : heard) Bind({{path, event, &Window::Note, int(event)}});
    }
    void Note(int event) { log += std::to_string(event) + " "; }
    std::string said() { return std::exchange(log, ""); }

    std::vector<std::pair<const char*, UIEventID>> heard;
    std::string log;
};

class PictureControlsTest : public WindowTest {
protected:
    PictureControlsTest()
    {
        for (const char* name : {"white.png", "frame.png"})
            Files::replace(folder() + name, Files::read(std::string(SOURCE "Tests/Stage/Pictures/") + name));
    }
    // A window with these controls, from the lower left corner of the screen.
    void open(Window& window, const std::string& controls)
    {
        layout("HelpForm.xml",
               R"(<Dialog><Attribute id="Dialog" visible="true" cx="400" cy="300"/>)" + controls + "</Dialog>");
        window.ShowForm();
        step();
    }
    // An animation of two frames: a red one, and a green one 10 points further right.
    void effect()
    {
        const auto frame = [](int number, int x, int shift) {
            std::string text = "<key>fly_" + std::to_string(number) + ".png</key><dict>";
            for (const auto& [key, value] : std::map<std::string, int>{{"x", x},
                                                                       {"y", 10},
                                                                       {"width", 10},
                                                                       {"height", 10},
                                                                       {"offsetX", shift},
                                                                       {"originalWidth", 40},
                                                                       {"originalHeight", 40}})
                text += "<key>" + key + "</key><integer>" + std::to_string(value) + "</integer>";
            return text + "</dict>";
        };
        Files::replace(folder() + "frame.plist", "<plist><dict><key>frames</key><dict>" + frame(0, 0, 0) +
                                                     frame(1, 10, 10) + "</dict></dict></plist>");
        CDataBaseSystem::ReLoadData(5276,
                                    "INT\tINT\tSTRING\tSTRING\tINT\tINT\n"
                                    "id\tother\tsheet\tframe\tframes\ttime\n"
                                    "7\t-1\tframe.plist\tfly\t2\t100\n",
                                    "UIEffect.txt");
    }
};

} // namespace

TEST_F(PictureControlsTest, ADownBoxGrowsDownwardsFromItsHeader)
{
    Window window({{"Box", UI_BOX_OPENED}, {"Box", UI_BOX_CLOSED}});
    open(window, R"(<DownBox><Attribute id="Box" x="50" y="200" cx="100" cy="40" soundid="0"/>
                        <DownBoxItem><Attribute cx="100" cy="20" soundid="0"/></DownBoxItem>
                    </DownBox>)");
    const auto box = window.Ctrl("Box");
    for (const char* name : {"a", "b", "c"}) box.Set<ATTR_ADD_ITEM>(name);
    const auto place = [&](const char* name) {
        const auto rect = window.Ctrl("Box", name).Get<ATTR_LOCAL_RECT>();
        return std::pair(rect.y, rect.h);
    };
    box.Caption("Choose");
    EXPECT_EQ(box.Caption(), "Choose");
    EXPECT_EQ(window.Ctrl("Box", "Box").Caption(), "Choose");

    tap(100, 220);
    EXPECT_EQ(window.said(), "290 ");
    EXPECT_EQ(box.Get<ATTR_LOCAL_RECT>(), Box(50, 140, 100, 100));
    EXPECT_EQ(place("Box"), std::pair(60.f, 40.f));
    EXPECT_EQ(place("a"), std::pair(40.f, 20.f));
    EXPECT_EQ(place("c"), std::pair(0.f, 20.f));
    EXPECT_TRUE(window.Ctrl("Box", "b").Get<ATTR_VISIBLE>());

    tap(100, 220);
    EXPECT_EQ(window.said(), "291 ");
    EXPECT_EQ(box.Get<ATTR_LOCAL_RECT>(), Box(50, 200, 100, 40));
    EXPECT_FALSE(window.Ctrl("Box", "b").Get<ATTR_VISIBLE>());

    tap(100, 220);
    box.Set<ATTR_REMOVE_ALL_ITEM>();
    EXPECT_EQ(box.Get<ATTR_LOCAL_RECT>(), Box(50, 200, 100, 40)); // its top edge stays
    EXPECT_FALSE(window.Ctrl("Box", "a"));
}

TEST_F(PictureControlsTest, BoxesInABoxPushTheRestDown)
{
    Window window({});
    open(window, R"(<DownBox><Attribute id="Box" y="200" cx="100" cy="40" soundid="0"/>
                        <DownBoxNode><Attribute id="Inner" cx="100" cy="30" soundid="0"/>
                            <DownBoxItem><Attribute cx="100" cy="20" soundid="0"/></DownBoxItem></DownBoxNode>
                        <DownBoxNode><Attribute id="Last" cx="100" cy="30" soundid="0"/></DownBoxNode>
                    </DownBox>)");
    window.Ctrl("Box", "Inner").Set<ATTR_ADD_ITEM>("Item");
    window.Ctrl("Box", "Last").Set<ATTR_ADD_ITEM>("none"); // it has no items
    tap(50, 220);
    EXPECT_EQ(window.Ctrl("Box").Get<ATTR_CY>(), 100);
    tap(50, 185); // the inner one
    EXPECT_EQ(window.Ctrl("Box").Get<ATTR_LOCAL_RECT>(), Box(0, 120, 100, 120));
    EXPECT_EQ(window.Ctrl("Box", "Inner").Get<ATTR_Y>(), 30);
    EXPECT_EQ(window.Ctrl("Box", "Last").Get<ATTR_Y>(), 0);
}

TEST_F(PictureControlsTest, ASwitchTellsWhetherItIsOn)
{
    struct Listener : CUIObject {
        void SetEvent(const UIEventEx& event) override { heard = event.getEventID() == UI_CHANGED && event.getBool(); }
        bool heard = false;
    } listener;
    CSwitch control;
    control.Join(listener, "");
    control.SetEvent(true);
    EXPECT_TRUE(listener.heard);
    control.SetEvent(false);
    EXPECT_FALSE(listener.heard);
}

TEST_F(PictureControlsTest, BarsUncoverTheirPicture)
{
    Window window({});
    open(window, R"(
        <Progress><Attribute id="Left" x="100" cx="200" cy="40" progresstype="2" progresspath="white.png"/></Progress>
        <Progress><Attribute id="Right" x="100" y="50" cx="200" cy="40" progresstype="4" progresspath="white.png"/></Progress>
        <Progress><Attribute id="Rest" x="100" y="100" cx="200" cy="40" progresstype="21" progresspath="white.png"/></Progress>
        <Progress><Attribute id="None" x="100" y="150" cx="200" cy="40" progresstype="9" progresspath="white.png"/></Progress>)");
    for (const char* name : {"Left", "Right", "Rest", "None"}) window.Ctrl(name).Set<ATTR_PERCENTAGE>(25);
    step();
    const struct {
        float y;
        unsigned seen[2]; // at an eighth and at half
        unsigned end;
    } cases[] = {{20, {kWhite, 0}, 0}, {70, {0, 0}, kWhite}, {120, {0, kWhite}, kWhite}, {170, {0, 0}, 0}};
    for (const auto& c : cases) {
        EXPECT_EQ(at(125, c.y), c.seen[0]) << c.y;
        EXPECT_EQ(at(200, c.y), c.seen[1]) << c.y;
        EXPECT_EQ(at(275, c.y), c.end) << c.y;
    }
    EXPECT_EQ(window.Ctrl("Left").Get<ATTR_CX>(), 200);
    EXPECT_EQ(window.Ctrl("None").Get<ATTR_PERCENTAGE>(), 0);
}

TEST_F(PictureControlsTest, ACoolDownRunsOutByItself)
{
    Window window({{"CD", UI_FINISHED}});
    open(window, R"(<CDTimer><Attribute id="CD" cx="100" cy="100" progresspath="white.png"/></CDTimer>)");
    const auto timer = window.Ctrl("CD");
    timer.Visible(true);
    EXPECT_FALSE(timer.Get<ATTR_VISIBLE>());
    timer.Set<ATTR_ANI_SPEED>(3000);
    timer.Play(true);
    timer.Visible(false);
    EXPECT_TRUE(timer.Get<ATTR_VISIBLE>());
    for (int i = 0; i < 29; ++i) step(0.1);
    EXPECT_TRUE(timer.Get<ATTR_VISIBLE>());
    EXPECT_EQ(window.said(), "");
    for (int i = 0; i < 5; ++i) step(0.1);
    EXPECT_FALSE(timer.Get<ATTR_VISIBLE>());
    EXPECT_EQ(window.said(), "270 ");

    timer.Set<ATTR_ANI_SPEED>(0); // a second
    timer.Play(true);
    timer.Set<ATTR_PERCENTAGE>(50);
    EXPECT_NEAR(timer.Get<ATTR_PERCENTAGE>(), 30, 0.01);
    timer.Set<ATTR_PERCENTAGE>(20);
    EXPECT_EQ(window.said(), "270 ");
}

TEST_F(PictureControlsTest, AKnobSlidesAlongTheMiddleOfItsTrack)
{
    Window window({});
    open(window, R"(<NodeProgress><Attribute id="Still" x="100" y="200" progresstype="1" progresspath="white.png"
                        pic="frame.png"/></NodeProgress>
                    <NodeProgress><Attribute id="Moving" x="100" y="100" progresstype="1" progresspath="white.png"
                        pic="frame.png" delaytime="1" aniplaytimes="2"/></NodeProgress>)");
    const auto knob = [&](const char* name) {
        Node& track = *window.Ctrl(name).Get<ATTR_CONTROL>()->children().front();
        return track.children().front()->position();
    };
    window.Ctrl("Still").Set<ATTR_PERCENTAGE>(50);
    window.Ctrl("Still").Set<ATTR_PERCENTAGE>(101);
    EXPECT_EQ(knob("Still"), Vec(35, 10));
    EXPECT_EQ(window.Ctrl("Still").Get<ATTR_PERCENTAGE>(), 50);
    for (int i = 0; i < 15; ++i) step(0.1);
    EXPECT_NEAR(knob("Moving").x, 35, 1);
    for (int i = 0; i < 15; ++i) step(0.1);
    EXPECT_EQ(knob("Moving"), Vec(70, 10));
}

TEST_F(PictureControlsTest, PicturesKeepTheirTintAndFollowTheirWindow)
{
    Window window({{"Pic", UI_ARRIVED}});
    open(window, R"(<Picture><Attribute id="Pic" x="100" y="100" cx="200" cy="100" pic="white.png" postype="1"
                        piccolor="255000000" delaytime="0.5"/></Picture>
                    <Picture><Attribute id="Other"/></Picture>)");
    const auto picture = window.Ctrl("Pic");
    EXPECT_EQ(at(200, 150), kRed);
    EXPECT_EQ(at(200, 130), 0u); // in its own size
    picture.Set<ATTR_CX>(200);
    step();
    EXPECT_EQ(at(320, 150), kRed); // twice as wide from its corner on

    picture.Set<ATTR_ALPHA>(128);
    picture.Pic("frame.png");
    step();
    EXPECT_NEAR(int(at(190, 160) >> 16), 128, 1);
    picture.Pic("");
    picture.Pic("white.png");
    picture.Set<ATTR_ALPHA>(255);
    step();
    EXPECT_EQ(at(200, 150), kWhite);

    picture.Set<ATTR_MOVE_TO>({0, 0});
    for (int i = 0; i < 8; ++i) step(0.1);
    EXPECT_EQ(window.said(), "280 ");
    EXPECT_EQ(at(110, 110), kWhite);
    picture.Pic("white.png");
    EXPECT_EQ(picture.Get<ATTR_SPRITE>()->position(), Vec(50, 40)); // back where it began

    // A sprite of the window's own, which moves from one control to another.
    const auto sprite = Picture::make("frame.png");
    picture.Set<ATTR_CHANGE_SPRITE>(sprite.get());
    EXPECT_EQ(sprite->parent(), picture.Get<ATTR_CONTROL>());
    window.Ctrl("Other").Set<ATTR_CHANGE_SPRITE>(sprite.get());
    picture.Set<ATTR_CHANGE_SPRITE>(nullptr);
    EXPECT_EQ(sprite->parent(), window.Ctrl("Other").Get<ATTR_CONTROL>());
    EXPECT_EQ(picture.Get<ATTR_SPRITE>(), nullptr);
}

TEST_F(PictureControlsTest, AButtonThatCanDoNothingIsGrey)
{
    Window window({});
    open(window, R"(<Button><Attribute id="Go" x="100" y="100" cx="100" cy="100" pic="white.png" scale9="true"/>
                      <Picture><Attribute x="10" y="10" pic="white.png" piccolor="255000000"/></Picture></Button>
                    <Static><Attribute x="300" cx="100" cy="100" pic="white.png"/></Static>)");
    EXPECT_EQ(at(115, 115), kRed);
    window.Ctrl("Go").Enabled(false);
    step();
    const unsigned sign = at(115, 115), ground = at(190, 190);
    EXPECT_TRUE(sign % 0x010101 == 0 && sign > 0) << std::hex << sign;
    EXPECT_TRUE(ground % 0x010101 == 0 && ground < kWhite) << std::hex << ground;
    EXPECT_EQ(at(350, 50), kWhite); // what is drawn after it
    window.Ctrl("Go").Enabled(true);
    step();
    EXPECT_EQ(at(190, 190), kWhite);
}

TEST_F(PictureControlsTest, AStaticFillsItselfAgainAfterASprite)
{
    Window window({});
    open(window, R"(<Static><Attribute id="Plain" x="100" y="100" cx="200" cy="100" pic="white.png"/></Static>
                    <Static><Attribute id="Icon" x="20" y="20"/></Static>)");
    const auto plain = window.Ctrl("Plain"), icon = window.Ctrl("Icon");
    for (const char* picture : {"white.png", "", "white.png"}) icon.Pic(picture);
    step();
    EXPECT_EQ(at(21, 21), kWhite) << "without a size it is as large as its picture";
    EXPECT_EQ(at(290, 190), kWhite);
    plain.Set<ATTR_CHANGE_SPRITE>(Picture::make("frame.png").get());
    step();
    EXPECT_NE(at(290, 190), kWhite);
    plain.Pic("white.png"); // the one of before
    step();
    EXPECT_EQ(at(290, 190), kWhite);
}

TEST_F(PictureControlsTest, AnimationsEndOnTheirStillFrame)
{
    effect();
    Window window({{"Ani", UI_FINISHED}});
    open(window, R"(<Animate><Attribute id="Ani" x="100" y="100" cx="40" cy="40" aniid="7" aniplaytimes="2"
                        staticframe="1"/>
                        <Static><Attribute id="Tag" x="5" relationani="true"/></Static></Animate>
                    <Animate><Attribute id="Loop" aniid="7" isaniplay="true"/></Animate>)");
    EXPECT_EQ(at(130, 120), kGreen);
    const auto animation = window.Ctrl("Ani");
    animation.Play(true);
    step(0);
    EXPECT_EQ(at(120, 120), kRed);
    for (int i = 0; i < 3; ++i) {
        step(0.1);
        EXPECT_EQ(window.Ctrl("Ani", "Tag").Get<ATTR_X>(), i % 2 ? 5 : 15) << i; // it goes along, there and back
    }
    EXPECT_EQ(window.said(), "");
    step(0.11);
    EXPECT_EQ(window.said(), "270 ");
    step();
    EXPECT_EQ(at(130, 120), kGreen);
    EXPECT_EQ(window.Ctrl("Ani", "Tag").Get<ATTR_X>(), 5);

    const auto loop = window.Ctrl("Loop");
    const auto* sprite = static_cast<CAnimate*>(loop.Control())->children().front().get();
    loop.Play(true);
    loop.Set<ATTR_ANI_PIC>("7");
    loop.Set<ATTR_ANI_PIC>("8"); // there is none
    EXPECT_EQ(static_cast<CAnimate*>(loop.Control())->children().front().get(), sprite);
    loop.Play(false);
    EXPECT_FALSE(loop.Get<ATTR_ANI_PLAY>());
}

TEST_F(PictureControlsTest, AMaskLetsTouchesThroughItsHole)
{
    Files::makeFolder(folder() + "ArtRes/UI/share");
    Files::replace(folder() + "ArtRes/UI/share/stencil.png", Files::read(folder() + "white.png"));
    Window window({{"Below", UI_CLICK}, {"Mask", UI_AREA_IN}, {"Mask", UI_AREA_OUT}});
    open(window, R"(<Button><Attribute id="Below" cx="400" cy="300" soundid="0"/></Button>
                    <RectTouch><Attribute id="Mask" cx="400" cy="300" pic="white.png" piccolor="255"/></RectTouch>
                    <Animate><Attribute cx="400" cy="300"/></Animate>)"); // it shines there
    const auto mask = window.Ctrl("Mask");
    mask.Set<ATTR_TOUCH_AREA>({100, 100, 10, 10});
    EXPECT_EQ(mask.Get<ATTR_TOUCH_AREA>(), Box(100, 100, 48, 49));
    tap(120, 120);
    EXPECT_EQ(at(120, 120), 0u);
    EXPECT_EQ(at(95, 120), kBlue);
    EXPECT_EQ(window.said(), "295 32 ");
    tap(95, 120);
    EXPECT_EQ(window.said(), "296 ");
    mask.Set<ATTR_STENCIL>("frame.png");
    expectLog("nowhere.png");
    mask.Set<ATTR_STENCIL>("nowhere.png");
    step();
    EXPECT_EQ(at(120, 120), 0u);
}

TEST_F(PictureControlsTest, ACardTurnsToTheFaceThatWasAskedForLast)
{
    Window window({});
    open(window, R"(<Card><Attribute id="Card" x="100" y="100" cx="100" cy="100" delaytime="0.6"/>
                        <Static><Attribute id="Face" cx="100" cy="100" pic="white.png" piccolor="255000000"/></Static>
                        <Static><Attribute id="Back" cx="100" cy="100" pic="white.png" piccolor="255"/></Static></Card>)");
    EXPECT_EQ(at(105, 150), kBlue);
    const auto card = window.Ctrl("Card");
    card.Play(true);
    step(0);
    step(0.15);
    EXPECT_EQ(at(150, 150), kBlue); // half turned, it is narrower
    EXPECT_EQ(at(105, 150), 0u);
    step(0.3);
    EXPECT_EQ(at(150, 150), kRed);
    EXPECT_EQ(at(105, 150), 0u);
    card.Play(true);
    card.Play(false); // a second tap
    step(0.16);
    EXPECT_EQ(at(105, 150), kRed);
    for (int i = 0; i < 7; ++i) step(0.1);
    EXPECT_EQ(at(105, 150), kBlue);

    card.Play(true);
    step(0.1);
    card.Set<ATTR_CARD_OPEN>(true); // at once
    for (int i = 0; i < 7; ++i) step(0.1);
    EXPECT_EQ(at(105, 150), kRed);
    window.HideForm();
    window.ShowForm();
    step();
    EXPECT_FALSE(window.Ctrl("Card", "Back").Get<ATTR_VISIBLE>());
}

TEST_F(PictureControlsTest, StencilsCutAndLift)
{
    Window window({});
    open(window, R"(<Clipper><Attribute x="100" y="200" cx="200" cy="50"/>
                        <Stencil><Attribute cx="200" cy="50"/>
                            <Static><Attribute x="20" cx="40" cy="50" pic="white.png"/></Static></Stencil>
                        <Static><Attribute cx="200" cy="50" pic="white.png" piccolor="255000000"/></Static></Clipper>
                    <Static><Attribute id="Low" x="100" y="50" cx="50" cy="50" pic="white.png" piccolor="255"/></Static>
                    <Static><Attribute id="High" x="125" y="50" cx="50" cy="50" pic="white.png" piccolor="255000000"/></Static>
                    <Static><Attribute id="Cover" y="0" cx="400" cy="150" pic="white.png"/></Static>
                    <Stencil><Attribute id="Stencil" x="7" y="7"/></Stencil>)");
    EXPECT_EQ(at(110, 225), kRed);
    EXPECT_EQ(at(140, 225), 0u);
    EXPECT_EQ(at(170, 225), kRed);

    const auto stencil = window.Ctrl("Stencil");
    const int low = window.Ctrl("Low").Get<ATTR_CONTROL_ID>(), high = window.Ctrl("High").Get<ATTR_CONTROL_ID>();
    for (const int id : {high, low, -1, stencil.Get<ATTR_CONTROL_ID>()}) stencil.Set<ATTR_ADD_STENCIL>(id);
    step();
    EXPECT_EQ(at(105, 75), kBlue);
    EXPECT_EQ(at(140, 75), kRed); // in the order in which they lie
    EXPECT_EQ(at(95, 75), kWhite);
    window.Ctrl("High").Visible(false);
    stencil.Set<ATTR_REMOVE_STENCIL>(low);
    step();
    EXPECT_EQ(at(105, 75), kWhite);
    EXPECT_EQ(at(140, 75), kWhite);
}

TEST_F(PictureControlsTest, ABatchFindsItsSpritesByNumber)
{
    effect();
    Window window({});
    open(window, R"(<BatchNode><Attribute id="Flying" aniid="7"/></BatchNode>
                    <BatchNode><Attribute id="Plain" pic="white.png"/></BatchNode>)");
    const auto flying = window.Ctrl("Flying"), plain = window.Ctrl("Plain");
    const auto put = [](const CtrlRef& batch, const CBNode& node) { batch.Set<ATTR_ADD_NODE>(&node); };
    put(flying, MakeCBNode(1, 100, 100, 255255255, "fly_1.png"));
    put(flying, MakeCBNode(1, 200, 100, 255255255, "fly_0.png")); // the first of a number stays
    put(flying, MakeCBNode(2, 200, 200, 255255255, ""));
    put(flying, MakeCBNode(3, 250, 250, 255255255, "none.png"));
    put(plain, MakeCBNode(1, 200, 50, 255000000, ""));
    step(0);
    EXPECT_EQ(at(110, 100), kGreen);
    EXPECT_EQ(at(200, 100), 0u);
    EXPECT_EQ(at(200, 200), kRed);
    EXPECT_EQ(at(160, 50), kRed);

    const CBNode moved = MakeCBNode(1, 300, 100, 0, ""), text = MakeCBNode(9, 300, 200, 255255255, "12");
    flying.Set<ATTR_MOVE_NODE>(&moved);
    flying.Set<ATTR_ADD_NODE_TEXT>(&text);
    step();
    EXPECT_EQ(at(310, 100), kGreen);
    flying.Set<ATTR_REMOVE_NODE>(&moved);
    step();
    EXPECT_EQ(at(310, 100), 0u);
    flying.Set<ATTR_REMOVE_ALL_NODE>();
    EXPECT_EQ(flying.Get<ATTR_CONTROL>()->children().size(), 1u); // the batch, no text
}

TEST_F(PictureControlsTest, DigitsRollToTheirNumber)
{
    Files::makeFolder(folder() + "Font/Atlas");
    Files::replace(folder() + "Font/Atlas/frame.png", Files::read(folder() + "frame.png"));
    Files::replace(
        folder() + "Font/Atlas/digits.plist",
        "<plist><dict><key>picture</key><string>frame.png</string><key>cellWidth</key><integer>10</integer>"
        "<key>cellHeight</key><integer>10</integer><key>firstCode</key><integer>48</integer></dict></plist>");
    Window window({});
    open(window, R"(<RollNum><Attribute id="Num" caption="7"/><Font FontName="digits"/></RollNum>)");
    const auto number = window.Ctrl("Num");
    const auto shown = [&] { return dynamic_cast<GlyphRow&>(*number.Get<ATTR_CONTROL>()->children().front()).text(); };
    EXPECT_EQ(shown(), "7");
    number.Caption("0285/9");
    const char* steps[] = {"9900/0", "8811/1", "7722/2", "6633/3", "5544/4",
                           "4455/5", "3365/6", "2275/7", "1285/8", "0285/9"};
    for (const char* text : steps) {
        EXPECT_EQ(shown(), text);
        step(0.1);
    }
    EXPECT_EQ(number.Caption(), "0285/9");
    number.Caption("-");
    EXPECT_EQ(shown(), "-");
}

TEST_F(PictureControlsTest, LinesComeOneByOneAndGo)
{
    Window window({});
    open(window, R"(<AniStatic><Attribute id="Text" cx="200" cy="200" anitype="3" delaytime="1.9"/></AniStatic>
                    <AniStatic><Attribute id="Other" cx="200" cy="200" anitype="9"/></AniStatic>)");
    const auto lines = [&](const char* name) { return window.Ctrl(name).Control()->Children().size(); };
    for (const char* text : {"a", "b", "c"})
        window.Ctrl("Text").Set<ATTR_APPEND_TEXT>(R"(<Text text=")" + std::string(text) + R"("/>)");
    window.Ctrl("Other").Set<ATTR_APPEND_TEXT>(R"(<Text text="d"/>)");
    for (size_t count = 1; count <= 3; ++count) {
        step();
        EXPECT_EQ(lines("Text"), count);
        step(0.2);
        EXPECT_EQ(lines("Text"), count);
        step(0.1);
    }
    EXPECT_EQ(lines("Other"), 1u); // they take turns
    for (int i = 0; i < 3; ++i) step(0.1);
    EXPECT_EQ(lines("Text"), 2u); // after a second
    for (int i = 0; i < 10; ++i) step(0.1);
    EXPECT_EQ(lines("Text"), 0u);
    EXPECT_EQ(lines("Other"), 1u);
}

TEST_F(PictureControlsTest, TheSkillWheelSnapsToItsPages)
{
    layout("SkillBarForm.xml", R"(<Dialog><Attribute id="Dialog_Main2" visible="true" cx="400" cy="300"/>
        <Static><Attribute id="Skill_BackGround"/></Static></Dialog>)");
    EXPECT_FALSE(GetUIAction()->GetRotationForSkill(90)); // there is no wheel yet
    manager.ShowState(WND_SkillBoxBarState);
    Node* wheel = manager.GetState(WND_SkillBoxBarState)
                      ->GetAttr(ATTR_CONTROL, "Dialog_Main2", "Skill_BackGround")
                      .Pointer<Node>();
    ASSERT_TRUE(wheel);
    const struct {
        float turn, rotation;
        int page;
    } cases[] = {{92, 90, 1}, {-30, 60, 1}, {-63, 0, 0}, {176, 180, 2}};
    for (const auto& c : cases) {
        wheel->run(GetUIAction()->GetRotationForSkill(c.turn));
        for (int i = 0; i < 7; ++i) step(0.1);
        EXPECT_EQ(wheel->rotation(), c.rotation);
        EXPECT_EQ(CShortBoxUserDefault::value, c.page);
    }
    EXPECT_FALSE(GetUIAction()->GetRotationForButton(90, "Button_None"));
    EXPECT_FALSE(GetUIAction()->GetFadeInActionForPoem(8));
}

TEST_F(PictureControlsTest, WhatIsKnownEverywhereMayGo)
{
    auto control = Ref<CSwitch>::make();
    UIObjectMgr()->AddUIControl("one", control.get());
    UIObjectMgr()->AddUIControl("one", nullptr);
    EXPECT_EQ(UIObjectMgr()->GetUIControl("one"), control.get());
    control = nullptr;
    EXPECT_EQ(UIObjectMgr()->GetUIControl("one"), nullptr);

    const auto def = Ref<CCtrlDef>::make();
    CtrlDefMgr()->AddCtrlDef(1, def);
    CtrlDefMgr()->AddCtrlDef(1, Ref<CCtrlDef>::make()); // the first stays
    EXPECT_EQ(CtrlDefMgr()->GetCtrlDefByID(1), def.get());
    CtrlDefMgr()->DeleteCtrlDef(1);
    EXPECT_EQ(CtrlDefMgr()->GetCtrlDefByID(1), nullptr);

    Batch* batch = UISpriteBatchProcess()->GetBatchNodeWithFile("white.png", 3);
    ASSERT_TRUE(batch);
    batch->attach(Picture::make("white.png"));
    EXPECT_EQ(UISpriteBatchProcess()->GetBatchNodeWithFile("white.png", 4), batch);
    UISpriteBatchProcess()->Release();
    EXPECT_TRUE(batch->children().empty());
}
