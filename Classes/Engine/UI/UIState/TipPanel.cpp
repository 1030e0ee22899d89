#include "TipPanel.h"

#include "ChatState.h"
#include "Game/Object/ItemStory.h"
#include "Stage/Screen.h"

using stage::Size;
using stage::Vec;

namespace {

constexpr float kEdge = 10;
constexpr float kHead = 100, kHeadWithoutPicture = 70, kHeadAlone = 90;
constexpr float kLeastText = 150;
constexpr float kHigh = 500, kForChat = 80; // a high panel is lower while one types

} // namespace

Size CTipPanel::Tell(const ItemStory& story, float least)
{
    ShowForm();
    const CtrlRef panel = Ctrl(), picture = Ctrl("Pic_Icon_Back"), title = Ctrl("TXT_Title"), line = Ctrl("Pic_line"),
                  view = Ctrl("ScrollBar"), text = view["TXT_Type"], close = Ctrl("Button_Close");
    picture.Visible(!story.icon.empty());
    picture["Pic_Icon"].Pic(story.icon);
    picture["Pic_Quality"].Pic(story.ring);
    title.Text(story.title);
    text.Text(story.text);
    line.Visible(!story.text.empty());

    const float high = text.Get<ATTR_CY>();
    const bool alone = story.text.empty() && least == 0; // a reward has nothing more to say
    const float head = alone ? kHeadAlone : story.icon.empty() ? kHeadWithoutPicture : kHead;
    float seen = alone ? 0 : std::max({high, least, kLeastText}) + kEdge;
    seen = std::min(seen, stage::Screen::design().h - head);
    if (seen + head >= kHigh && Floor() > 0) seen -= kForChat;
    const Size size{panel.Get<ATTR_CX>(), seen + head};
    panel.Set<ATTR_CY>(size.h);
    view.Set<ATTR_CY>(std::max(seen - kEdge, 0.0f));
    text.Set<ATTR_POS>({0, -high});
    view.ToTop();

    const float middle = size.h - head / 2;
    picture.Set<ATTR_Y>(middle - picture.Get<ATTR_CY>() / 2);
    title.Set<ATTR_Y>(middle - title.Get<ATTR_CY>() / 2);
    line.Set<ATTR_Y>(size.h - head - line.Get<ATTR_CY>() / 2);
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
