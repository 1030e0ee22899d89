/*
 * Shows a list of cells over the sample town, where a press opens one kind of tooltip or shop box.
 * Samples is the table behind it: a name, an item for the picture and a function to run. The
 * helpers Tell, Sell and SellGood make most of these functions, and Piece and WornSword supply the
 * items. Tips sets up a hero with worn things first and then shows TipsWindow, which fills the
 * list from the table and passes a press to the matching sample.
 */
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UIState/Shop/ECShopBox.h"
#include "Engine/UI/UIState/Skill/SkillTooltip.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Item/BonusStory.h"
#include "Game/Object/Item/ItemLink.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Magic/DiamondSystem.h"
#include "Game/Object/OtherPlayer/OtherPlayer.h"
#include "Game/Object/RoleData.h"
#include "Host/Scenes/Alone.h"
#include "Host/Scenes/SampleWorld.h"
#include "Host/Scenes/Scenes.h"

namespace host::Scenes {

namespace {

using stage::Vec;

constexpr int kSword = 3010, kSteelSword = 3011, kRobe = 3020, kPotion = 3203, kSoulStone = 3205, kRuby = 350;
constexpr int kGourd = 1713, kBead = 1777, kFlask = 332, kLamp = 704;
constexpr int kSkill = 70; // of two levels
// Packs four numbers into one, from bits 48, 32, 24 and 16 up. The first two need LL, since such
// shifts don't fit an int.
constexpr int64_t kSpring = 2027LL << 48 | 3LL << 32 | 5 << 24 | 8 << 16;

// Gives each item a number of its own, whatever id the row brought. The caller owns the item until
// it passes it on, as WornSword does to AddItemMap.
std::unique_ptr<CObject_Item> Piece(ItemRow row)
{
    static int64_t last = 0;
    row.id = ++last;
    auto item = std::make_unique<CObject_Item>();
    item->ItemJsonReSerialize(row);
    return item;
}

// The shift binds before the or: the attribute sits in the low 16 bits, the value above. Line(5,
// 120) is 120 * 65536 + 5 = 7864325. An attribute of 65536 or more would run into the value.
constexpr int Line(int attribute, int value) { return attribute | value << 16; }

// The first call dresses the hero and sets the stones; later calls only hand back the same sword,
// because the work is in the initialiser of a static. Tips calls it early, so that the things are
// worn before any cell is pressed.
const CObject_Item* WornSword() // and nearly all that belongs to it
{
    static const CObject_Item* const sword = [] {
        CObject_Bag& worn = *CObject_Bag::GetBag(BAG_Equipment);
        for (const int tid : {kRobe, 3030, 3040, 3060, 3070, 3080, 3090})
            worn.AddItem(*AddItemMap(Piece({.tid = tid, .circle = 1, .level = 6})));
        // Hole 0 gets the soul stone, hole 1 the ruby.
        for (const int hole : {0, 1}) GetDiamondSystem()->SetDiamond(0, 0, hole, hole == 0 ? kSoulStone : kRuby);
        CObject_Item* item = AddItemMap(Piece({.tid = kSword,
                                               .circle = 1,
                                               .level = 9,
                                               .durability = 1,
                                               .line1 = Line(5, 120),
                                               .line2 = Line(31, 4),
                                               .luck = 3,
                                               .special = Line(29, 7),
                                               .insured = 2}));
        worn.AddItem(*item);
        return item;
    }();
    return sword;
}

const CObject_Item* OtherSword() // a woman's, who wears little else
{
    ItemList& worn = RoleData<KnownItems>().targetPlayerItems;
    Append(worn, {{.id = 1, .tid = kSword, .level = 3}, {.id = 2, .tid = 3021}, {.id = 3, .tid = 3070, .slot = 1}});
    RoleData<OtherPlayer>().sex = 1;
    // Number 1 is the sword in the list just filled. These numbers belong to that list and have
    // nothing to do with those that Piece gives out.
    return FindIn(RoleData<KnownItems>().targetPlayerItems, 1);
}

// The buttons are there to be seen: their actions are empty.
std::vector<TipButton> Buttons(std::initializer_list<TIP_BUTTON> ids)
{
    std::vector<TipButton> buttons;
    for (const TIP_BUTTON id : ids) buttons.push_back({id, [] {}});
    return buttons;
}

std::string ManyLines()
{
    std::string text;
    // Forty lines, enough to show what a tip does with a long text. The doubled backslash leaves
    // the two characters of the text's own line mark, not a real line break.
    for (int n = 1; n <= 40; ++n) text += "第" + std::to_string(n) + "层：镇守的妖魔更强，奖励也更丰厚。\\n";
    return text;
}

// What is behind a cell.
struct Sample {
    const char* name;
    int picture; // of an item
    std::function<void(Vec)> press;
};

// Keeps the story's maker, not the story. It runs at each press, so the tip shows the state of
// that moment, and building the table makes no items. A plain function such as StrongAddStory fits
// as well as a lambda.
template <class Story> std::function<void(Vec)> Tell(Story story)
{
    return [=](Vec at) { ShowItemTip(at, story()); };
}
// The offer is copied into the function, so the temporary it was made from may go.
std::function<void(Vec)> Sell(const Offer& offer)
{
    return [=](Vec) { OpenBuyBox(offer); };
}
std::function<void(Vec)> SellGood(int good)
{
    // The store is asked at the press, not when the table is built.
    return [=](Vec) { OpenBuyBox(StoreOffer(good)); };
}

const std::vector<Sample>& Samples()
{
    using enum BuyType;
    // Made at the first call and kept on the heap to the end of the program, so no destructor runs
    // for it on exit. The window may thus hold on to pointers and references into it.
    static const auto& samples = *new std::vector<Sample>{
        // Items, in all hands.
        {"物品", kPotion, Tell([] { return StoryOf(kPotion); })},
        {"装备", kSteelSword, Tell([] { return StoryOf(kSteelSword); })},
        {"所穿", kSword, Tell([] { return StoryOf(WornSword(), {.stones = true}); })},
        {"摊位", kSword, Tell([] { return StoryOf(WornSword(), {.price = 5000}); })},
        {"寄售", kSword,
         Tell([] { return StoryOf(WornSword(), {.price = 60, .money = MONEY_Ingot, .market = true}); })},
        {"洗炼", kSword,
         Tell([] { return StoryOf(WornSword(), {.special = ItemLine(29, 12), .found = {{5, 200}, {31, 6}}}); })},
        {"链接", kSword, Tell([] {
             // Cuts out what stands between the mark of six characters and the first comma: from
             // "{007#3ABC,..." the comma is at 9, so 9 - 6 = 3 characters remain, "ABC". Should
             // FormatEquip change its opening, mark must change with it.
             const std::string run = FormatEquip(WornSword()), mark = "{007#3"; // as another's chat shows it
             return StoryOfLink(run.substr(mark.size(), run.find(',') - mark.size()));
         })},
        {"别人的", kSword, Tell([] { return StoryOf(OtherSword()); })},
        {"魂石", kSoulStone, Tell([] { return StoryOf(Piece({.tid = kSoulStone}).get()); })},
        {"法宝", kGourd,
         Tell([] { return StoryOf(Piece({.tid = kGourd, .circle = 2, .level = 3, .durability = 70}).get()); })},
        {"灵珠", kBead,
         Tell([] { return StoryOf(Piece({.tid = kBead, .circle = 2, .level = 3, .durability = 40}).get()); })},
        {"经验葫芦", kFlask, Tell([] { return StoryOf(Piece({.tid = kFlask, .durability = 4800}).get()); })},
        {"夜明珠", kLamp, Tell([] { return StoryOf(Piece({.tid = kLamp, .expiry = kSpring}).get()); })},
        {"没有", kRuby, Tell([] { return StoryOf(-1); })},
        // What is no item.
        {"奖励", kRuby, Tell([] { return StoryOfAward(2, 500'000); })},
        {"强化加成", kRobe, Tell(StrongAddStory)},
        {"转生加成", kRobe, Tell(ChangeAddStory)},
        {"魂石加成", kSoulStone, Tell(DiamondEffectStory)},
        {"长文", kGourd, Tell([] { return ItemStory{"", "", "{013八宝紫金葫芦}", ManyLines()}; })},
        {"短文", kGourd, Tell([] { return ItemStory{"", "", "", "每日可挑战一次。"}; })},
        {"技能", 424, [](Vec at) { SkillTooltip()->ShowMoveSkillToolTip(at, kSkill, 1); }},
        {"顶级技能", 424, [](Vec at) { SkillTooltip()->ShowMoveSkillToolTip(at, kSkill, 2); }},
        // With buttons.
        {"背包", kPotion,
         [](Vec at) {
             ShowItemTip(at, StoryOf(kPotion),
                         Buttons({BTN_Use, BTN_BatchUse, BTN_Split, BTN_ToSkillBar, BTN_ShowInChat, BTN_Drop}));
         }},
        {"对比", kSteelSword,
         [](Vec at) {
             // The second story is the worn sword, to compare with. The new piece is a temporary
             // and is gone after this statement, so nothing may keep its pointer.
             ShowItemTip(at, StoryOf(Piece({.tid = kSteelSword, .circle = 2, .level = 5}).get()),
                         Buttons({BTN_Use, BTN_ShowInChat, BTN_Drop}), StoryOf(WornSword()));
         }},
        {"多按钮", kRuby,
         [](Vec at) {
             // Twelve buttons at once, twice as many as for the bag, to see how the tip makes
             // room.
             ShowItemTip(at, StoryOf(kRuby),
                         Buttons({BTN_Use, BTN_BatchUse, BTN_Split, BTN_ToSkillBar, BTN_ShowInChat, BTN_Drop, BTN_Sell,
                                  BTN_Store, BTN_Move, BTN_Preview, BTN_ComposeStone, BTN_Buy}));
         }},
        // All shops.
        {"商店", kPotion, Sell({NpcShop, kPotion, 50, MONEY_Coin, -1, 1})},
        {"商城", kPotion, SellGood(10001)},
        {"只收元宝", kRuby, SellGood(10002)},
        {"绑定元宝", 3204, SellGood(20001)},
        {"积分", 702, SellGood(40001)},
        {"神秘商店", kSteelSword, Sell({Mystery, kSteelSword, 80, MONEY_BindIngot, -1, 2})},
        {"限时特卖", kRuby, Sell({Discount, kRuby, 8, MONEY_Ingot, 3})},
        {"爵位商店", 3202, Sell({Peerage, 3202, 5, MONEY_Merit, 10})},
    };
    return samples;
}

class TipsWindow : public CUIState {
public:
    TipsWindow() : CUIState("Dialog_Tips") {}
    void registerAllCallFunc() override
    {
        Bind({{UI_SHOWN, &TipsWindow::Draw}, {"List", UI_CLICK, &TipsWindow::OnCell}});
    }

private:
    void Draw()
    {
        // Walks cells and samples together, so a cell's index is also the sample's place in the
        // table; OnCell relies on this.
        for (auto [cell, sample] : Ctrl("List").Fill(Samples(), {}, {"Cell_", 1, 10})) {
            ShowItem(cell["Item"], LookOf(sample.picture));
            cell["Name"].Caption(sample.name);
        }
    }
    void OnCell(const Tap& tap)
    {
        Mark(tap);
        // At gives a pointer that is tested first, so an index without a sample does nothing.
        if (const Sample* sample = At(Samples(), tap.index)) sample->press(tap.at);
    }
};

// Over the town, with somebody to whom things belong.
class Tips : public SampleWorld {
public:
    // The base has loaded tables and made layers by now, which both the items and ShowAlone need.
    // The hero comes before his things, and the window manager is started before the window opens.
    explicit Tips(stage::Node& root) : SampleWorld(root)
    {
        auto& hero = *m_Objects.NewPlayerMySelf(++m_nLast);
        hero.Initial(nullptr);
        hero.SetSex(0);
        hero.SetPlayerJob(1);
        hero.SetCircle(2);
        Put(hero, 100, 100);
        WornSword();
        m_Windows.Initial(nullptr);
        ShowAlone(m_Window, "UI/Tips.xml");
    }

private:
    // The base ticks clock, callbacks, assets and objects but no windows, so the scene does that
    // here, after them.
    void Frame(int) override { m_Windows.Tick(); }
    CUIObjectManager m_Windows;
    // A member, unlike the windows of the gallery: it lives as long as the scene, which is never
    // deleted.
    TipsWindow m_Window;
};

} // namespace

stage::Ref<stage::Node> tips()
{
    const auto root = stage::Ref<stage::Node>::make();
    new Tips(*root); // to the end
    return root;
}

} // namespace host::Scenes
