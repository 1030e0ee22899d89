#include "TipPanel.h"

#include "Engine/UI/Form.h"
#include "Engine/UI/TouchDispatcher.h"
#include "Engine/UI/UIState/Chat/ChatState.h"
#include "Game/Object/Item/ItemStory.h"
#include "Stage/Screen.h"

using stage::Size;
using stage::Vec;

namespace {

constexpr float kEdge = 10, kLine = 8; // below the text, and between head and text
constexpr float kLeastText = 150;
constexpr float kHigh = 500, kForChat = 80; // a high panel is lower while one types
constexpr float kBesidePicture = 98, kWithoutPicture = 16;
constexpr float kNarrow = 320, kNarrowWithButtons = 400, kWider = 40; // up to there a panel gets wider

float HeadOf(const ItemStory& story)
{
    if (story.title.empty()) return 50; // room for the button that closes it
    return story.icon.empty() ? 70 : 90;
}

} // namespace

Size CTipPanel::Tell(const ItemStory& story, float least)
{
    ShowForm();
    if (Form()) Form()->Explain(TouchDispatcher().Touched());
    const CtrlRef panel = Ctrl(), picture = Ctrl("Pic_Icon_Back"), title = Ctrl("TXT_Title"), line = Ctrl("Pic_line"),
                  view = Ctrl("ScrollBar"), text = view["TXT_Type"], close = Ctrl("Button_Close");
    picture.Visible(!story.icon.empty());
    picture["Pic_Icon"].Pic(story.icon);
    picture["Pic_Quality"].Pic(story.ring);
    title.Text(story.title);
    text.Text(story.text);
    const float high = text.Get<ATTR_CY>(), head = HeadOf(story);
    text.Set<ATTR_Y>(-high);                            // it hangs from the top of its view
    const bool more = !story.text.empty() || least > 0; // a reward is all head
    view.Visible(more);
    line.Visible(more && !story.title.empty());

    float below = more ? kLine + std::max({high, least, kLeastText}) + kEdge : 0;
    below = std::min(below, stage::Screen::design().h - head);
    if (head + below >= kHigh && Floor() > 0) below -= kForChat;
    Size size{panel.Get<ATTR_CX>(), head + below};
    while (size.w <= (Ctrl("Function") ? kNarrowWithButtons : kNarrow)) size.w += kWider;
    panel.Set<ATTR_CX>(size.w);
    panel.Set<ATTR_CY>(size.h);
    view.Set<ATTR_Y>(kEdge);
    view.Set<ATTR_CY>(std::max(below - kLine - kEdge, 0.0f));
    view.ToTop();

    const float middle = size.h - head / 2;
    picture.Set<ATTR_Y>(middle - picture.Get<ATTR_CY>() / 2);
    title.Set<ATTR_POS>({story.icon.empty() ? kWithoutPicture : kBesidePicture, middle - title.Get<ATTR_CY>() / 2});
    line.Set<ATTR_Y>(below - line.Get<ATTR_CY>() / 2);
    Ctrl("Txt_Btn").Set<ATTR_Y>(below); // some layouts have a word above the buttons, and a line beside them
    Ctrl("Pic_line_h").Set<ATTR_CY>(size.h - 2 * kEdge);
    close.Set<ATTR_POS>({size.w - close.Get<ATTR_CX>() + kEdge, size.h - close.Get<ATTR_CY>() + kEdge});
    return size;
}

std::vector<Vec> CTipPanel::Places(Vec at, Size screen, float floor, std::span<const Size> panels)
{
    float width = 0;
    for (const Size& panel : panels) width += panel.w;
    float x = std::max(std::min(at.x, screen.w - width), 0.0f);
    std::vector<Vec> places;
    for (const Size& panel : panels) {
        places.push_back({x, std::max(at.y - panel.h, floor)});
        x += panel.w;
    }
    return places;
}

float CTipPanel::Floor()
{
    constexpr float kAboveInput = 25;
    const float input = ChatState()->InputY();
    return input > 0 ? input + kAboveInput : 0;
}
