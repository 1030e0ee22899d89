// What the steps of a guide do with the windows.
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/NGuideMgr.h"
#include "NotYet.h"

namespace {

// Points at the step's control. False: there is nothing to point at, and the lesson goes on.
bool Point(const NoobGuideStep&) NOT_YET(Point)

} // namespace

// The window that comes may change the line, so the step isn't touched any more.
void CNGuideMgr::DoStep(NoobGuideStep& step)
{
    step.status = NoobGuideStep::Running;
    step.since = GetMSTime();
    if (step.row) {
        if (!Point(step)) step.status = NoobGuideStep::Done;
    } else if (GetDoingGuide() == GUIDE_MsgBox) {
        AskNow(BOX(step.window));
    } else {
        UIManager()->ShowState(WND(step.window));
    }
}

void CNGuideMgr::OnShowOrHideEndEvent(const UIEventEx&, CState&) NOT_YET(CNGuideMgr::OnShowOrHideEndEvent)
bool CNGuideMgr::OnEvent(const UIEventEx&, CState&, CUIObject*) NOT_YET_GIVES(CNGuideMgr::OnEvent, true)
