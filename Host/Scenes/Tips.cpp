#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState/ECShopBox.h"
#include "Engine/UI/UIState/ItemCell.h"
#include "Engine/UI/UIState/SkillTooltip.h"
#include "Engine/UI/UITables.h"
#include "Game/Object/Item.h"
#include "Host/Scenes/Alone.h"
#include "Host/Scenes/SampleWorld.h"
#include "Host/Scenes/Scenes.h"

namespace host::Scenes {

namespace {

using stage::Vec;

constexpr int kSword = 3010, kBetterSword = 3011, kPotion = 3203, kRuby = 350;

const CObject_Item* Piece(int tid, int circle = 0, int level = 0)
{
    static int64_t last = 0;
    auto item = std::make_unique<CObject_Item>();
    item->id = ++last;
    item->tid = tid;
    item->circle = circle;
    item->level = level;
    return CObject_Item::AddItemMap(std::move(item));
}

std::vector<TipButton> Buttons(std::initializer_list<TIP_BUTTON> ids)
{
    std::vector<TipButton> buttons;
    for (const TIP_BUTTON id : ids) buttons.push_back({id, [] {}});
    return buttons;
}

std::string Long()
{
    std::string text;
    for (int n = 1; n <= 40; ++n) text += "第" + std::to_string(n) + "层：镇守的妖魔更强，奖励也更丰厚。\\n";
    return text;
}

// What is behind a cell.
struct Sample {
    const char* name;
    int picture; // of an item
    std::function<void(Vec)> press;
};

const std::vector<Sample>& Samples()
{
    static const auto& samples = *new std::vector<Sample>{
        {"物品", kPotion, [](Vec at) { ShowItemTip(at, StoryOf(kPotion)); }},
        {"背包", kPotion,
         [](Vec at) {
             ShowItemTip(at, StoryOf(Piece(kPotion)),
                         Buttons({BTN_Use, BTN_BatchUse, BTN_Split, BTN_ToSkillBar, BTN_ShowInChat, BTN_Drop}));
         }},
        {"对比", kBetterSword,
         [](Vec at) {
             ShowItemTip(at, StoryOf(Piece(kBetterSword, 2, 5)), Buttons({BTN_Use, BTN_ShowInChat, BTN_Drop}),
                         StoryOf(Piece(kSword, 1, 3)));
         }},
        {"多按钮", kRuby,
         [](Vec at) {
             ShowItemTip(at, StoryOf(kRuby),
                         Buttons({BTN_Use, BTN_BatchUse, BTN_Split, BTN_ToSkillBar, BTN_ShowInChat, BTN_Drop, BTN_Sell,
                                  BTN_Store, BTN_Move, BTN_Preview, BTN_ComposeStone, BTN_Buy}));
         }},
        {"长文", kRuby, [](Vec at) { ShowItemTip(at, {"", "", "{013镇妖塔}", Long()}); }},
        {"短文", kRuby, [](Vec at) { ShowItemTip(at, {"", "", "", "每日可挑战一次。"}); }},
        {"奖励", kRuby,
         [](Vec at) { ShowItemTip(at, {GetQuestAwardIcon(1), "", "{013经验}\\n数量：{003500000}", ""}); }},
        {"技能", kRuby, [](Vec at) { SkillTooltip()->ShowMoveSkillToolTip(at, 70, 1); }},
        {"顶级技能", kRuby, [](Vec at) { SkillTooltip()->ShowMoveSkillToolTip(at, 70, 2); }},
        {"没有", kRuby, [](Vec at) { ShowItemTip(at, StoryOf(-1)); }},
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
        for (auto [cell, sample] : Ctrl("List").Fill(Samples(), {}, {"Cell_", 1, 10})) {
            ShowItem(cell["Item"], LookOf(sample.picture));
            cell["Name"].Caption(sample.name);
        }
    }
    void OnCell(const Tap& tap)
    {
        Mark(tap);
        if (const Sample* sample = At(Samples(), tap.index)) sample->press(tap.at);
    }
};

// Over the town, with somebody to whom things belong.
class Tips : public SampleWorld {
public:
    explicit Tips(stage::Node& root) : SampleWorld(root)
    {
        auto& hero = *m_Objects.NewPlayerMySelf(++m_nLast);
        hero.Initial(nullptr);
        Put(hero, 100, 100);
        m_Windows.Initial(nullptr);
        ShowAlone(m_Window, "UI/Tips.xml");
    }

private:
    void Frame(int) override { m_Windows.Tick(); }
    CUIObjectManager m_Windows;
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
