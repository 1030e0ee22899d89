#include "NoobGuideState.h"

#include "Engine/Base/Records/Guide.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Stage/Screen.h"

namespace {

constexpr Numbered kAreas{"Ani_Area", 1, 2};
constexpr float kEdge = 12; // of the board, above and below its words

} // namespace

void CNoobGuideState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CNoobGuideState::OnShow},
        {"RectTouch", UI_AREA_IN, [] { NGuideMgr()->OnHitGroundEvent(); }},
    });
}

void CNoobGuideState::SetRectTouchPositionAndSize(const stage::Box& light, int stencil, bool boardLeft)
{
    constexpr int board = 34010, arrow = 34000; // pictures, by the side
    if (light == m_Light) return;
    m_Light = light;
    const auto* shape = Row<_DBC_NOOB_GUIDE_STENCIL>(stencil);
    Ctrl("RectTouch").Set<ATTR_STENCIL>(shape ? std::string_view(shape->picture) : "");
    Ctrl("RectTouch").Set<ATTR_TOUCH_AREA>(light);
    for (int n = kAreas.first; n <= kAreas.last; ++n) {
        const CtrlRef area = Ctrl(kAreas[n]);
        area.Play(n == stencil);
        const float w = area.Get<ATTR_CX>(), h = area.Get<ATTR_CY>();
        area.Set<ATTR_SX>(light.w / w);
        area.Set<ATTR_SY>(light.h / h);
        area.Set<ATTR_POS>({light.x - (w - light.w) / 2, light.y - (h - light.h) / 2});
    }
    const auto put = [&](const CtrlRef& ctrl, stage::Size size, int picture) {
        const auto place = GetBillboardPosition(light, size, stage::Screen::design(), boardLeft);
        ctrl.Pic(picture + place.side);
        ctrl.Set<ATTR_POS>(place.at);
        return place;
    };
    const CtrlRef pointer = Ctrl("Pic_Arrow"), paper = Ctrl("Pic_Desc"), words = Ctrl("Text_Desc");
    put(pointer, {pointer.Get<ATTR_CX>(), pointer.Get<ATTR_CY>()}, arrow);
    const stage::Size size{paper.Get<ATTR_CX>(), words.Get<ATTR_CY>() + 2 * kEdge}; // as high as they need
    paper.Set<ATTR_PIC_SIZE>(size);
    const auto [at, side] = put(paper, size, board);
    words.Set<ATTR_POS>(at + stage::Vec{side == SIDE_Right ? 40.0f : 5.0f, kEdge});
}

void CNoobGuideState::SetRectTouchVisible(bool visible) { Ctrl("RectTouch").Visible(visible); }

void CNoobGuideState::SetBillboardType(int type)
{
    Ctrl("Pic_Desc").Visible(type == BILLBOARD_Words);
    Ctrl("Text_Desc").Visible(type == BILLBOARD_Words);
    Ctrl("Pic_Arrow").Visible(type == BILLBOARD_Arrow);
}

void CNoobGuideState::OnSetDesc(std::string_view text) { Ctrl("Text_Desc").Text(text); }

BillboardPlace GetBillboardPosition(const stage::Box& light, stage::Size board, stage::Size screen, bool left)
{
    constexpr float gap = 10;
    const float right = light.x + light.w + gap;
    const SIDE side = left || right + board.w > screen.w ? SIDE_Left : SIDE_Right;
    const float x = side == SIDE_Right ? right : light.x - gap - board.w;
    const float y = std::min(light.y, screen.h - board.h) + std::max((light.h - board.h) / 2, 0.0f);
    return {{std::max(x, 0.0f), std::max(y, 0.0f)}, side};
}
