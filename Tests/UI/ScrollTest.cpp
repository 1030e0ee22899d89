#include "Engine/UI/Control/ScrollList.h"
#include "Engine/UI/Control/TableView.h"
#include "Tests/UI/WindowFixture.h"

using namespace test;

namespace {

constexpr int kRows = 1000;

std::string nameOf(int row) { return "Row" + std::to_string(row); }

// A list on the left, a table on the right; their rows are 40 high, and a button fills each.
struct Sample : CUIState {
    Sample() : CUIState("Dialog_Sample") { Initial(WND_HelpState, FORM_Help); }
    void registerAllCallFunc() override
    {
        Bind({
            {"List", UI_CLICK, &Sample::OnRow},
            {"Table", UI_CELL, &Sample::Draw},
            {"Table", UI_CLICK, &Sample::OnCell},
        });
    }
    void OnRow(const Tap& tap)
    {
        log += std::string(tap.row) + " " + std::string(tap.part) + " " + std::to_string(tap.index) + ";";
        if (fillOnClick) fillList(kRows);
    }
    void OnCell(const Tap& tap)
    {
        log += std::string(tap.row) + " " + std::to_string(tap.index) + ";";
        if (fillOnClick) fillTable(kRows);
    }
    void Draw(const Cell& cell)
    {
        cell["Go"].Caption(cell.index);
        ++drawn;
    }
    void fillList(int rows) { list().SetRows(size_t(rows), {"Row"}); }
    void fillTable(int cells)
    {
        Ctrl("Table").Set<ATTR_TABLE_CELLS>(cells);
        Ctrl("Table").Set<ATTR_TABLE_UPDATE>();
    }
    CUIObject& list() const { return *Ctrl("List").Control(); }
    CUIObject& table() const { return *Ctrl("Table").Control(); }

    std::string log;
    int drawn = 0;
    bool fillOnClick = false;
};

constexpr const char* kLayout = R"(
    <Dialog><Attribute id="Dialog_Sample" visible="true" cx="400" cy="300"/>
        <ScrollList><Attribute id="List" cx="180" cy="200" scrollbarV="Bar"/>
            <ScrollBar><Attribute id="Bar" cx="10" scrolldir="1"/></ScrollBar>
            <Static><Attribute id="Nothing" cx="20" cy="20" pic="ArtRes/UI/share/stencil.png"/></Static>
            <Static><Attribute id="Row1" y="-40" cx="180" cy="40"/></Static> <!-- tried, and left there -->
            <ListItem><Attribute id="Item" cx="180" cy="40"/>
                <Button><Attribute id="Go" cx="170" cy="40" soundid="0"/>
                    <Static><Attribute id="Words" cx="170" cy="40"/></Static>
                </Button>
                <Static><Attribute id="Name" cx="100" cy="20" caption=" "/></Static>
                <BatchNode><Attribute id="Marks" cx="100" cy="20" touchenable="false"/></BatchNode>
                <ScrollList><Attribute id="Awards" x="100" cx="60" cy="40" scrolldir="0"/>
                    <ListItem><Attribute id="Award" cx="20" cy="40"/>
                        <Static><Attribute id="Num" cx="20" cy="20" caption=" "/></Static>
                    </ListItem>
                </ScrollList>
            </ListItem>
        </ScrollList>
        <TableView><Attribute id="Table" x="200" cx="180" cy="200"/>
            <TableViewCell><Attribute id="cell" cx="180" cy="40"/>
                <Button><Attribute id="Go" cx="180" cy="40" soundid="0"/></Button>
            </TableViewCell>
        </TableView>
    </Dialog>)";

class ScrollTest : public WindowTest {
protected:
    ScrollTest()
    {
        layout("HelpForm.xml", kLayout);
        window.ShowForm();
        window.fillList(kRows);
        window.fillTable(kRows);
    }
    ~ScrollTest() override { window.RemoveForm(); }

    // A finger goes from one height to another in equal steps, and stays down.
    void drag(float x, float from, float to, int finger = 0)
    {
        touch(Touch::Down, x, from, finger);
        constexpr int steps = 10;
        for (int i = 1; i <= steps; ++i) {
            step();
            touch(Touch::Move, x, from + (to - from) * float(i) / steps, finger);
        }
        step();
    }
    void lift(float x, float y, int finger = 0)
    {
        touch(Touch::Up, x, y, finger);
        step();
    }
    void settle() // until nothing glides or springs back
    {
        for (float list = NAN, table = NAN; list != listAt() || table != tableAt(); step(), step()) {
            list = listAt(), table = tableAt();
            step();
        }
    }
    float listAt() const { return window.list().OnGetOffSetY(); }
    float tableAt() const { return window.table().OnGetOffSetY() + 40 * kRows; } // as the list counts

    Sample window;
};

constexpr float kTop = 200, kList = 50, kTable = 250; // the offset that shows the first row; x in the two

} // namespace

TEST(RowLineTest, KnowsWhatIsInViewAndWhere)
{
    const CRowLine column{true, {100, 40}, 10}, row{false, {40, 100}, 10};
    const struct {
        const CRowLine& line;
        Vec offset;
        int behind;
        CRange seen;
    } cases[] = {
        {column, {0, 100}, 0, {0, 2}},       {column, {0, 100}, 2, {0, 4}},         {column, {0, 150}, 0, {1, 3}},
        {column, {0, 400}, 2, {7, 9}},       {column, {0, 70}, 0, {0, 1}},          {column, {0, 1e30f}, 2, {9, 9}},
        {row, {0, 100}, 0, {0, 2}},          {row, {-50, 100}, 0, {1, 3}},          {row, {-300, 100}, 2, {7, 9}},
        {{true, {0, 0}, 10}, {}, 0, {1, 0}}, {{true, {100, 40}, 0}, {}, 2, {1, 0}},
    };
    for (const auto& c : cases) {
        const CRange seen = c.line.Seen(c.offset, {100, 100}, c.behind);
        EXPECT_EQ(seen, c.seen) << c.offset.x << " " << c.offset.y << ": " << seen.first << " to " << seen.second;
    }
    EXPECT_EQ(column.PlaceOf(2), (Vec{0, -120}));
    EXPECT_EQ(row.PlaceOf(2), (Vec{80, -100}));
}

TEST_F(ScrollTest, FollowsAFingerGlidesOnAndClicksNothingOnTheWay)
{
    for (const float x : {kList, kTable}) {
        const auto at = [&] { return x == kList ? listAt() : tableAt(); };
        drag(x, 20, 180);
        const float dragged = at();
        EXPECT_GT(dragged, kTop + 80);
        lift(x, 180);
        settle();
        EXPECT_GT(at(), dragged + 100);
    }
    EXPECT_EQ(window.log, "");
    const int row = int((listAt() - 100) / 40), cell = int((tableAt() - 100) / 40);
    tap(kList, 100);
    tap(kTable, 100);
    const std::string list = std::to_string(row), table = std::to_string(cell);
    EXPECT_EQ(window.log, "Row" + list + " Go " + list + ";cell" + table + " " + table + ";");
    EXPECT_LT(window.list().Children().size(), 40u);
    EXPECT_LE(window.table().Children().size(), 6u);
}

TEST_F(ScrollTest, AFingerThatStopsItClicksNothing)
{
    for (const float x : {kList, kTable}) {
        const auto at = [&] { return x == kList ? listAt() : tableAt(); };
        window.log.clear();
        drag(x, 20, 180);
        lift(x, 180);
        tap(x, 100);
        const float stopped = at();
        settle();
        EXPECT_EQ(at(), stopped);
        EXPECT_EQ(window.log, "");
        tap(x, 100);
        EXPECT_NE(window.log, "");
    }
}

TEST_F(ScrollTest, SaysSoWhileItIsEmpty)
{
    constexpr unsigned kWhite = 0xFFFFFF;
    const auto middle = [&](int rows) {
        window.fillList(rows);
        step();
        return at(90, 100);
    };
    EXPECT_EQ(middle(0), kWhite);
    EXPECT_NE(middle(3), kWhite);
    EXPECT_EQ(middle(0), kWhite);
}

TEST_F(ScrollTest, SpringsBackFromItsEdges)
{
    for (const float x : {kList, kTable}) {
        drag(x, 190, 20);
        EXPECT_FLOAT_EQ(x == kList ? listAt() : tableAt(), kTop - 60);
        lift(x, 20);
    }
    settle();
    EXPECT_FLOAT_EQ(listAt(), kTop);
    EXPECT_FLOAT_EQ(tableAt(), kTop);
}

TEST_F(ScrollTest, IsFilledAgainByAClickOnOneOfItsOwnRows)
{
    window.fillOnClick = true;
    for (int i = 0; i < 2; ++i) {
        tap(kList, 100);
        tap(kTable, 100);
    }
    EXPECT_EQ(window.log, "Row2 Go 2;cell2 2;Row2 Go 2;cell2 2;");
}

TEST_F(ScrollTest, APressGoesOnWhileRowsAreFilledAgain)
{
    for (const float x : {kList, kTable}) {
        touch(Touch::Down, x, 100);
        step();
        window.fillList(kRows);
        window.fillTable(kRows + 1);
        const CUIObject* pressed = window.table().Child("cell2");
        lift(x, 100);
        EXPECT_EQ(window.table().Child("cell2") == pressed, x == kList); // a new one as soon as it is let go
    }
    EXPECT_EQ(window.log, "Row2 Go 2;cell2 2;");
}

TEST_F(ScrollTest, StaysWhereItIsWhenFilledUnderADraggingFinger)
{
    for (const float x : {kList, kTable}) {
        const auto at = [&] { return x == kList ? listAt() : tableAt(); };
        drag(x, 20, 120);
        const float before = at();
        window.fillList(kRows);
        window.fillTable(kRows);
        window.table().OnSetTableViewRoladData({});
        EXPECT_EQ(at(), before);
        touch(Touch::Move, x, 150);
        step();
        EXPECT_EQ(at(), before + 30);
        lift(x, 150);
    }
    settle();
    window.fillList(2); // what fits is shown from its first row on
    window.fillTable(2);
    EXPECT_EQ(listAt(), kTop);
    EXPECT_EQ(window.table().OnGetOffSetY(), kTop - 2 * 40);
}

TEST_F(ScrollTest, OneThumbHoldsARowWhileOtherFingersScrollAndTap)
{
    touch(Touch::Down, kList, 100, 7);
    drag(kList, 20, 180, 1);
    touch(Touch::Move, kList + 8, 100, 7);
    lift(kList, 180, 1);
    EXPECT_GT(listAt(), kTop + 80);
    touch(Touch::Down, kTable, 100, 2);
    lift(kTable, 100, 2);
    EXPECT_EQ(window.log, "cell2 2;");
    settle();
    touch(Touch::Down, kList, 100, 3);
    lift(kList, 100, 3);
    EXPECT_TRUE(window.log.ends_with("Go " + std::to_string(int((listAt() - 100) / 40)) + ";")) << window.log;
}

TEST_F(ScrollTest, KeepsWhatIsSetInARowUntilItIsBuilt)
{
    const auto row = [&](int n) { return window.Ctrl("List", nameOf(n)); };
    const size_t built = window.list().Children().size();
    {
        const auto picture = Picture::make(painted(4, 4, [](int, int) { return 0xff0000; }));
        for (int i = 0; i < 100; ++i) row(900)["Name"].Caption(i);
        row(900).Set<ATTR_PARAM_INT64>(77);
        row(900)["Name"].Set<ATTR_CHANGE_SPRITE>(picture.get());
        const CBNode mark{.key = 1, .name = "a text that is too long to lie in the record itself"};
        row(900)["Marks"].Set<ATTR_ADD_NODE_TEXT>(&mark);
    }
    const CtrlRef kept = row(900)["Name"];
    EXPECT_EQ(kept.Caption(), "99");
    EXPECT_EQ(window.list().Children().size(), built);
    window.list().OnAddItemHead("New"); // what was taken before still means the same row
    window.list().OnSetOffSetY(901 * 40);
    EXPECT_EQ(window.Ctrl("List", "Row900", "Name").Caption(), "99");
    EXPECT_EQ(row(900).Get<ATTR_PARAM_INT64>(), 77);
    kept.Caption("later");
    EXPECT_EQ(row(900)["Name"].Caption(), "later");
    EXPECT_EQ(row(800).Get<ATTR_PARAM_INT64>(), -1); // only the row itself knows
}

TEST_F(ScrollTest, ARowHoldsWhatALayoutHolds)
{
    window.RemoveForm();
    layout("HelpForm.xml", R"(<Dialog><Attribute id="Dialog_Sample" visible="true" cx="400" cy="300"/>
        <ScrollList><Attribute id="List" cx="180" cy="200"/>
            <ListItem><Attribute id="Item" cx="180" cy="40"/>
                <Dialog><Attribute id="Panel" cx="100" cy="40"/>
                    <Button><Attribute id="Go" cx="100" cy="40" soundid="0"/></Button></Dialog>
                <DownBox><Attribute id="Box" x="100" cx="80" cy="40" soundid="0"/>
                    <Static><Attribute id="Note" cx="20" cy="20"/></Static></DownBox>
            </ListItem>
        </ScrollList></Dialog>)");
    window.ShowForm();
    window.fillList(kRows);
    step();
    const auto panel = window.Ctrl("List", "Row2", "Panel");
    tap(kList, 100);
    EXPECT_EQ(window.log, "Row2 Go 2;");
    panel.Visible(false);
    step();
    EXPECT_FALSE(panel.Control()->visible());

    const auto box = window.Ctrl("List", nameOf(kRows - 1), "Box");
    box["Note"].Set<ATTR_X>(7); // neither is built yet
    window.Ctrl("List").ToEnd();
    step();
    EXPECT_EQ(box["Note"].Get<ATTR_X>(), 7);
}

TEST_F(ScrollTest, ATableIsFilledLikeAListAndFramesDontCount)
{
    window.RemoveForm();
    layout("HelpForm.xml", R"(<Dialog><Attribute id="Dialog_Sample" visible="true" cx="400" cy="300"/>
        <Static><Attribute cx="400" cy="300" touchenable="false"/>
            <TableView><Attribute id="List" cx="180" cy="200" scrollbarV="Bar"/>
                <ScrollBar><Attribute id="Bar" cx="10" scrolldir="1"/></ScrollBar>
                <TableViewCell><Attribute id="cell" cx="180" cy="40"/>
                    <Static><Attribute cx="180" cy="40" touchenable="false"/>
                        <Button><Attribute id="Go" cx="170" cy="40" soundid="0"/></Button></Static>
                </TableViewCell>
            </TableView></Static></Dialog>)");
    window.ShowForm();
    const CtrlRef list = window.Ctrl("List");
    for (const int rows : {kRows, 0, kRows}) {
        window.fillList(rows);
        EXPECT_EQ(list["Bar"].Get<ATTR_VISIBLE>(), rows > 0);
    }
    const CtrlRef later = list[nameOf(900)]["Go"]; // isn't built yet
    later.Set<ATTR_X>(7);
    EXPECT_EQ(later.Get<ATTR_X>(), 7);
    list.ToEnd();
    step();
    tap(kList, 100);
    EXPECT_EQ(window.log, "Row997 Go 997;");
    list["Row997"]["Go"].ToTop(); // of the view that it lies in
    EXPECT_EQ(listAt(), kTop);
}

TEST_F(ScrollTest, ListsLieInRows)
{
    for (const int row : {1, 900}) { // in view, and not built yet
        const CtrlRef awards = window.Ctrl("List", nameOf(row), "Awards");
        for (const auto* name : {"A", "B"}) awards.Set<ATTR_ADD_ITEM>(name);
        awards["B"]["Num"].Caption(7);
        EXPECT_EQ(window.Ctrl("List", nameOf(row), "Awards", "B", "Num").Caption(), "7");
    }
    drag(110, 140, 190); // on an inner list that has nothing to scroll
    EXPECT_GT(listAt(), kTop);
    lift(110, 190);
}

TEST_F(ScrollTest, RefusesCountsThatNoReplyCanMean)
{
    expectLog("no list has more than 10000 rows");
    expectLog("no table has more than 10000 cells");
    window.fillList(2'000'000'000);
    window.fillTable(2'000'000'000);
    for (int i = 0; i < 5; ++i) window.list().OnAddItem("more");
    EXPECT_EQ(window.list().OnGetListNum(), 10'000);
    EXPECT_EQ(window.table().OnGetTableViewNumberOfCells(), 10'000);
}

namespace {

struct Small : CUIState {
    Small() : CUIState("Dialog_Small") { Initial(WND_HelpState, FORM_Help); }
    void registerAllCallFunc() override
    {
        Bind({{"Slider", UI_CHANGED, &Small::OnValue}, {"Below", UI_CLICK, &Small::OnSwipe, int(UI_CLICK)}});
        for (int event = UI_SWIPE_UP; event <= UI_SWIPE_UP_LEFT; ++event)
            Bind({{"Swipe", UIEventID(event), &Small::OnSwipe, event}});
    }
    void OnValue(float value) { values.push_back(value); }
    void OnSwipe(int event) { swipes.push_back(event); }
    std::vector<float> values;
    std::vector<int> swipes;
};

constexpr const char* kSmall = R"(
    <Dialog><Attribute id="Dialog_Small" visible="true" cx="400" cy="300"/>
        <Slider><Attribute id="Slider" cx="100" cy="20" minimum="0" maximum="10" slidervalue="5"/></Slider>
        <Button><Attribute id="Below" y="100" cx="400" cy="200" soundid="0"/></Button>
        <DirSlider><Attribute id="Swipe" y="100" cx="400" cy="200"/></DirSlider>
        <ScrollBar><Attribute id="Bar" x="200" cx="10" cy="200" scrolldir="1"/></ScrollBar>
        <ScrollView><Attribute id="View" x="250" cx="100" cy="90"/>
            <Button><Attribute id="Fits" y="-50" cx="100" cy="50" soundid="0"/></Button>
        </ScrollView>
        <ScrollView><Attribute id="Letter" x="250" y="100" cx="100" cy="90" scrollbarV="Scroll"/>
            <ScrollBar><Attribute id="Scroll" cx="6" scrolldir="1"/></ScrollBar>
            <StaticText><Attribute id="Text" cx="90" growdown="true"/></StaticText>
        </ScrollView>
    </Dialog>)";

struct SmallTest : WindowTest {
    SmallTest()
    {
        layout("HelpForm.xml", kSmall);
        window.ShowForm();
    }
    ~SmallTest() override { window.RemoveForm(); }
    Small window;
};

} // namespace

TEST_F(SmallTest, ASliderStaysBetweenItsLimits)
{
    const CtrlRef slider = window.Ctrl("Slider");
    slider.Set<ATTR_PERCENTAGE>(12);
    slider.Set<ATTR_MAXIMUM>(4);
    slider.Set<ATTR_MINIMUM>(1);
    slider.Set<ATTR_PERCENTAGE>(-3);
    EXPECT_EQ(window.values, (std::vector<float>{10, 4, 4, 1}));
    EXPECT_EQ(slider.Get<ATTR_PERCENTAGE>(), 1);
}

TEST_F(SmallTest, ASwipeIsQuickFarAndHasADirection)
{
    const struct {
        Vec way;
        int restMs;
        std::vector<int> events;
    } cases[] = {
        {{-25, 0}, 0, {287}}, {{-15, 0}, 0, {UI_CLICK}}, {{-25, 0}, 150, {UI_CLICK}}, {{25, 3}, 0, {283}},
        {{0, 30}, 0, {281}},  {{20, 20}, 0, {282}},      {{-20, 20}, 0, {288}},       {{-20, -20}, 0, {286}},
        {{2, -30}, 0, {285}}, {{20, -20}, 0, {284}},
    };
    for (const auto& c : cases) {
        window.swipes.clear();
        touch(Touch::Down, 100, 200);
        for (int ms = 0; ms <= c.restMs; ms += 25) step();
        touch(Touch::Move, 100 + c.way.x, 200 + c.way.y);
        touch(Touch::Up, 100 + c.way.x, 200 + c.way.y);
        step();
        EXPECT_EQ(window.swipes, c.events) << c.way.x << ", " << c.way.y;
    }
    window.swipes.clear();
    touch(Touch::Down, 100, 200);
    touch(Touch::Move, 150, 200);
    touch(Touch::Cancel, 150, 200);
    step();
    EXPECT_TRUE(window.swipes.empty()) << "somebody calls him";
}

TEST_F(SmallTest, AScrollBarShowsWhatIsInView)
{
    auto& bar = *window.Ctrl("Bar").Control();
    const auto thumb = [&] { return bar.children().back(); };
    const struct {
        Vec part;
        bool shown;
        float from, length;
    } cases[] = {
        {{0.5f, 0.5f}, true, 100, 100}, {{0.5f, 1}, true, 0, 100},   {{0.05f, 1}, true, 0, 20},
        {{0.05f, 0}, true, 180, 20},    {{0.5f, 1.1f}, true, 0, 80}, {{1, 1}, false},
    };
    for (const auto& c : cases) {
        bar.OnSetScrollBar(c.part);
        EXPECT_EQ(thumb()->visible(), c.shown);
        if (!c.shown) continue;
        EXPECT_NEAR(thumb()->position().y, c.from, 1e-3) << c.part.x << " at " << c.part.y;
        EXPECT_NEAR(thumb()->size().h, c.length, 1e-3) << c.part.x << " at " << c.part.y;
    }
}

TEST_F(SmallTest, ABarFollowsTheTextBesideIt)
{
    CUIObject& bar = *window.Ctrl("Letter", "Scroll").Control();
    for (const bool isLong : {true, false, true}) {
        window.Ctrl("Letter", "Text").Text(isLong ? "1\\n2\\n3\\n4\\n5\\n6\\n7\\n8\\n9" : "1");
        step();
        EXPECT_EQ(bar.children().back()->visible(), isLong);
    }
}

TEST_F(SmallTest, WhoeverHasScrolledSeesAShorterTextToo)
{
    const CtrlRef view = window.Ctrl("Letter");
    const auto tell = [&](int lines) {
        std::string text;
        while (lines-- > 0) text += "1\\n";
        view["Text"].Text(text);
        for (int i = 0; i < 20; ++i) step();
        return view.Get<ATTR_OFFSET_Y>();
    };
    const float top = tell(20);
    touch(Touch::Down, 300, 110);
    for (int y = 110; y < 185; y += 15, step()) touch(Touch::Move, 300, float(y));
    for (int i = 0; i < 10; ++i) step(); // it doesn't glide on
    touch(Touch::Up, 300, 185);
    const float read = tell(20);
    EXPECT_GT(read, top);
    EXPECT_EQ(tell(0), read) << "it is on its way";
    EXPECT_EQ(tell(20), read);
    EXPECT_EQ(tell(1), top);
}

TEST_F(SmallTest, ContentThatFitsStaysWhereItWasPut)
{
    auto& view = *window.Ctrl("View").Control();
    EXPECT_EQ(view.OnGetOffSetY(), 90);
    view.OnSetOffSetY(70); // in the middle
    touch(Touch::Down, 300, 5);
    for (int y = 5; y < 80; y += 15, step()) touch(Touch::Move, 300, float(y));
    touch(Touch::Up, 300, 80);
    for (int i = 0; i < 20; ++i) step();
    EXPECT_EQ(view.OnGetOffSetY(), 70);
}
