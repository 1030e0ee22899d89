#include "CastleStage.h"

#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UIState/Item/ToolTipOtherState.h"
#include "Game/Object/Role/MySelf.h"
#include "Stage/Screen.h"

void CCastleStage::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CCastleStage::OnShow},
        {"Button_ShowEquip", UI_CLICK, &CCastleStage::OnClickShowEquip},
    });
}

const CCastleStage::Outfit& CCastleStage::OwnOutfit() const
{
    constexpr int kWoman = 1;
    return MySelf().sex == kWoman ? m_Hers : m_His;
}

void CCastleStage::OnShow()
{
    HideShowEquip();
    Ctrl("Button_ShowEquip", "Static_pic").Pic(LookOf(OwnOutfit().item).icon);
}

void CCastleStage::ShowPost(int post, const std::string& name, LookRows look) const
{
    const bool looksLeft = post == 2 || post == 4;
    if (look.clothes == 0) look.clothes = OwnOutfit().clothes;
    ShowSeat(Ctrl(), post, m_Places[size_t(post)], name, look, looksLeft);
}

// Beside the tooltip, on the side that has room.
void CCastleStage::OnClickShowEquip(const Tap& tap)
{
    constexpr CFigure kFigure{{.body = "Pic_Modle"}};
    constexpr stage::Vec kStands{120, 230};
    ShowItemTip(tap.at, StoryOf(OwnOutfit().item));
    const CtrlRef panel = Ctrl("Static_ShowModle");
    const stage::Box window = Ctrl().Get<ATTR_WORLD_RECT>(), tip = ToolTipOtherState()->Ctrl().Get<ATTR_WORLD_RECT>();
    stage::Size size{panel.Get<ATTR_CX>(), panel.Get<ATTR_CY>()};
    if (size == stage::Size()) size = {2 * kStands.x, tip.h}; // a frame alone, that draws nothing
    const float right = tip.x + tip.w;
    panel.Set<ATTR_POS>({(right + size.w > stage::Screen::design().w ? tip.x - size.w : right) - window.x,
                         tip.y + tip.h - size.h - window.y});
    panel["Pic_Modle"].Set<ATTR_POS>(kStands);
    kFigure.Show(panel, LookOf({.clothes = OwnOutfit().clothes}));
    panel.Visible(true);
}
