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
    void fillList(int rows) { list().SetRows(size_t(rows), nameOf); }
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
            <ScrollBar><Attribute id="Bar" x="170" cx="10" cy="200" scrolldir="1"/></ScrollBar>
            <ListItem><Attribute id="Item" cx="180" cy="40"/>
                <Button><Attribute id="Go" cx="170" cy="40" soundid="0"/></Button>
                <Static><Attribute id="Name" cx="100" cy="20" caption=" " touchenable="false"/></Static>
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
