#include "Engine/UI/UIAction.h"

#include "Engine/Base/StoredSettings.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState/Notice/OpenSystemState.h"
#include "Engine/UI/UIState/Notice/ShieldState.h"
#include "Engine/UI/UIState/Skill/SkillBoxBarState.h"

using stage::Motion;
using stage::Node;
using stage::Ref;

namespace {

constexpr const char *kBar = "Dialog_Main2", *kWheel = "Skill_BackGround";

// What an attribute of a control gives to move; null when the window or the control isn't there.
template <class... N> Node* Target(WND window, CTRL_ATTRIB attrib, const N&... names)
{
    const CUIState* state = UIManager() ? UIManager()->GetState(window) : nullptr;
    return state ? state->GetAttr(attrib, names...).template Pointer<Node>() : nullptr;
}

Ref<Motion> Then(void (*next)())
{
    return Motion::call([next](Node&) { next(); });
}

} // namespace

CUIAction* GetUIAction()
{
    static CUIAction one;
    return &one;
}

Ref<Motion> CUIAction::GetRotationForButton(float angle, std::string_view name) const
{
    if (!Target(WND_SkillBoxBarState, ATTR_CONTROL, kBar, kWheel, name)) return nullptr;
    return Motion::rotate(angle, 0.5f);
}

Ref<Motion> CUIAction::GetRotationForSkill(float angle) const
{
    if (!Target(WND_SkillBoxBarState, ATTR_CONTROL, kBar, kWheel)) return nullptr;
    return Motion::row({Motion::rotate(angle, 0.5f), Then([] { GetUIAction()->SetAngleToFBTalkOutCallFunc(); })});
}

void CUIAction::SetAngleToFBTalkOutCallFunc() const
{
    Node* wheel = Target(WND_SkillBoxBarState, ATTR_CONTROL, kBar, kWheel);
    if (!wheel) return;
    constexpr float kQuarter = 90, kNear = 5;
    for (int page = 0; page < 3; ++page) {
        const float angle = kQuarter * float(page);
        if (std::abs(wheel->rotation() - angle) > kNear) continue;
        wheel->rotation(angle);
        CShortBoxUserDefault::value = page;
        SkillBoxBarState()->SetSliderStatus();
    }
    CShortBoxUserDefault::SaveToSkillMove();
}

Ref<Motion> CUIAction::GetFadeInActionForPoem(int character) const
{
    constexpr int kLast = 8;
    const bool last = character == kLast;
    if (!Target(WND_ShieldState, ATTR_SPRITE, "Dialog_Shield", "Pic_Poem", "Pic_Font" + tostring(character)))
        return nullptr;
    return Motion::row({Motion::appear(1), Motion::wait(last ? 2 : 0.5f),
                        last ? Then([] { ShieldState()->HidePoem(); }) : Then([] { ShieldState()->NextAction(); })});
}

Ref<Motion> CUIAction::GetMoveToActionForOpenSytem() const
{
    if (!Target(WND_OpenSystemState, ATTR_SPRITE, "Dialog_OpenSystem", "Ani_New")) return nullptr;
    return Motion::row(
        {Motion::move(OpenSystemState()->GetEndPosition(), 1.5f), Then([] { OpenSystemState()->OnClose(); })});
}

Ref<Motion> CUIAction::GetScaleToActionForOpenSytem() const
{
    if (!Target(WND_OpenSystemState, ATTR_SPRITE, "Dialog_OpenSystem", "Pic_IKnown")) return nullptr;
    return Motion::row({Motion::scale(0.2f, 1), Motion::hide(), Then([] { OpenSystemState()->PlayEffect(); })});
}

Ref<Motion> CUIAction::GetTestAction() const
{
    if (!Target(WND_BagState, ATTR_SPRITE, "Dialog_Bag", "Static_nameblack")) return nullptr;
    return Motion::scale(5, 5);
}
