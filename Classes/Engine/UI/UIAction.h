// Ready-made movements for particular windows. Null when the control that they are for isn't there.
#pragma once
#include "Stage/Motion.h"

class CUIAction {
public:
    stage::Ref<stage::Motion> GetRotationForButton(float angle, std::string_view name) const; // of the skill wheel
    stage::Ref<stage::Motion> GetRotationForSkill(float angle) const;                         // the wheel itself
    stage::Ref<stage::Motion> GetFadeInActionForPoem(int character) const;
    stage::Ref<stage::Motion> GetMoveToActionForOpenSytem() const;
    stage::Ref<stage::Motion> GetScaleToActionForOpenSytem() const;
    stage::Ref<stage::Motion> GetTestAction() const;
    void SetAngleToFBTalkOutCallFunc() const; // the wheel has turned: it snaps to its page
};
CUIAction* GetUIAction();
