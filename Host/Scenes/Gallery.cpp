/*
 * Shows two windows without the rest of the game: one with sample values in its controls, one with
 * dressed figures. The template Alone prepares the picture caches, layers and data tables, makes
 * the window and hands it to ShowAlone, which builds a form from a layout and opens it. The
 * windows fill themselves from the handlers they bind to UI_SHOWN. ShowAlone lies outside the
 * local namespace, so other scenes can use it with a window of their own.
 */
#include "ClientNet/Source/JsonRecords.h"
#include "Engine/Base/DataBaseSystem.h"
#include "Engine/Base/Records/Figure.h"
#include "Engine/Base/Text.h"
#include "Engine/Load/TextureCache.h"
#include "Engine/UI/Form.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/TouchDispatcher.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UIState/Role/Figure.h"
#include "Game/Object/Login/AccountRoles.h"
#include "Host/Scenes/Alone.h"
#include "Host/Scenes/Scenes.h"
#include "Render/RenderObj/RenderSystem.h"

namespace host::Scenes {

namespace {

class Gallery : public CUIState {
public:
    Gallery() : CUIState("Dialog_Gallery") {}
    void registerAllCallFunc() override
    {
        // Fill runs for the window as a whole; the cells of Table_Rank go through DrawRank, one
        // cell a call. Fill therefore only gives their number.
        Bind({{UI_SHOWN, &Gallery::Fill}, {"Table_Rank", UI_CELL, &Gallery::DrawRank}});
    }

private:
    void DrawFriends();
    void AddCoin(int n);
    void DrawRank(const Cell& cell);
    void Fill()
    {
        for (const char* off : {"Button_Off1", "Button_Off2", "Button_Off3"}) Ctrl(off).Enabled(false);
        Ctrl("Button_Light").Selected(true);
        Ctrl("Button_Tab2").Selected(true);
        Ctrl("Button_Tick").Selected(true);
        Ctrl("Bar_Red").Percent(72, 100);
        Ctrl("Bar_Blue").Percent(35, 100);
        Ctrl("Node").Percent(2, 5);
        // The doubled backslash leaves a backslash and an n in the string, two characters and no
        // line break, for the control to read as its own markup.
        Ctrl("Text_Story")
            .Text("{013春风十里}，{014王城}外的旅人传来消息：{002阿木}得到了 |2,{004280}。\\n[008点击查看] &1,");
        Ctrl("Text_Ani").SetAttrib(ATTR_APPEND_TEXT, RunsOf("{002获得经验 +320}"));
        DrawFriends();
        Ctrl("Table_Rank").Cells(100);
        for (int n = 0; n < 5; ++n) AddCoin(n);
        ShowItem(Ctrl("Button_Item1"), {"ArtRes/icon/item/flask_red@2x.png", 18});
        ShowItem(Ctrl("Button_Item2"), {"ArtRes/icon/item/ring@2x.png", 18, 2, 1, true});
        ShowItem(Ctrl("Bag_Grid_1"), {"ArtRes/icon/item/sword_steel@2x.png", 1, 1, 0, true});
        Ctrl("Bag_Grid_1", "Button_Grid").Selected(true);
        Ctrl("Bag_Grid_1", "Pic_Lock").Visible(false);
    }
};

constexpr const char* kNames[] = {"阿木", "小青", "风行者", "老村长"};

void Gallery::DrawFriends()
{
    // The range gives twelve rows with levels 20 to 31. Names repeat after four rows by the
    // remainder, so the list may grow without more names; row 1 has its button off, to show that
    // state too.
    for (auto [row, level] : Ctrl("List_Friends").Fill(std::views::iota(20, 32))) {
        row["Text_Name"].Caption(kNames[row.index % 4]);
        row["Text_Level"].Caption(tostring(level) + "级");
        row["Button_Add"].Enabled(row.index != 1);
    }
}

void Gallery::AddCoin(int n)
{
    // Coins stand 26 apart: n from 0 to 4 gives x 12, 38, 64, 90 and 116.
    const CBNode coin = MakeCBNode(n, float(n * 26 + 12), 15, 255255255, "");
    Ctrl("Batch").Set<ATTR_ADD_NODE>(&coin);
}

void Gallery::DrawRank(const Cell& cell)
{
    // The index counts from 0 and the place from 1, so index 0 shows 1.
    cell["Text_Place"].Caption(cell.index + 1);
    cell["Text_Name"].Caption(kNames[cell.index % 4]);
}

// People with all that they wear.
class Wardrobe : public CUIState {
public:
    Wardrobe() : CUIState("Dialog_Wardrobe") {}
    void registerAllCallFunc() override { Bind({{UI_SHOWN, &Wardrobe::Draw}}); }

private:
    void Draw()
    {
        // Names the controls that take each part of a figure. It is static because the names are
        // the same for all three figures, so one object serves them and later draws.
        static const CFigure figure{{.body = "Body",
                                     .weapon = "Weapon",
                                     .wings = "Wings",
                                     .head = "Head",
                                     .bodyEffect = "BodyEffect",
                                     .weaponEffect = "WeaponEffect"}};
        Look man = LookOf(SelectRoleInfo{.m_nSex = 0, .m_nJob = 1}),
             woman = LookOf(SelectRoleInfo{.m_nSex = 1, .m_nJob = 2});
        // Replaces the head that LookOf gave. It reads a data table, so the tables must be open
        // before the window is shown; Alone sees to that.
        man.head = Row<_DBC_SHOW_HEAD>(1);
        figure.Show(Ctrl("Static_Role1"), man);
        figure.Show(Ctrl("Static_Role2"), woman);
        figure.Show(Ctrl("Static_Role3"), LookOf(strSendChallageMemInfo{.nWeaponApper = 1, .nModeId = 70}),
                    {.mirrored = true});
    }
};

template <class Window> stage::Ref<stage::Node> Alone(const char* layout)
{
    // The order matters: ShowAlone puts its form in a layer that InitSenceLayer sets up under
    // root, and showing the window can already read the tables.
    auto root = stage::Ref<stage::Node>::make();
    RegisterPictureCaches();
    CRenderSystem::InitSenceLayer(*root);
    CDataBaseSystem::OpenEarly();
    CDataBaseSystem::OpenAllDataSync();
    ShowAlone(*new Window, layout); // to the end
    return root;
}

} // namespace

stage::Ref<stage::Node> gallery() { return Alone<Gallery>("UI/Gallery.xml"); }
stage::Ref<stage::Node> wardrobe() { return Alone<Wardrobe>("UI/Wardrobe.xml"); }

} // namespace host::Scenes

// Needs the scene layers to stand already, as Alone and the constructor of SampleWorld make them.
// The window is taken by reference and must outlive the form built on it.
void host::ShowAlone(CUIState& window, const char* layout)
{
    CState::setEventRecordDelegate(CUIEventRecord::shareUIEventRecord());
    TouchDispatcher();
    CUITypeDefineMgr::sharedUITypeDefineMgr()->Load();
    CDefCtrlMgr::sharedDefCtrlMgr()->Load();
    const auto def = CCtrlDef::Load(layout);
    // Without a layout nothing is built or shown, and the caller isn't told.
    if (!def) return;
    const auto form = CForm::Build(window, *def);
    CRenderSystem::AddSenceChild(LAYER_UI, form);
    form->Open();
    window.ShowForm();
}
