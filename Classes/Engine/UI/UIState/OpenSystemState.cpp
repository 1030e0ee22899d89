#include "Engine/UI/UIState/OpenSystemState.h"

#include "Engine/UI/UIEvents.h"
#include "NotYet.h"

COpenSystemState::COpenSystemState() : CUIState("Dialog_OpenSystem")
{
    OnEvent({
        {UIEvent::HeroGrew, &COpenSystemState::OnGrow},
        {UIEvent::UpdateAchieve, &COpenSystemState::OnAchieve},
    });
}

void COpenSystemState::registerAllCallFunc() NOT_YET(COpenSystemState::registerAllCallFunc)
void COpenSystemState::PlayEffect() NOT_YET(COpenSystemState::PlayEffect)
void COpenSystemState::ShowNewSystemNotice(int, CONDITION) NOT_YET(COpenSystemState::ShowNewSystemNotice)
stage::Vec COpenSystemState::GetEndPosition() const NOT_YET(COpenSystemState::GetEndPosition)
