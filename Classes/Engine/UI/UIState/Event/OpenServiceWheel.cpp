#include "OpenServiceWheel.h"

#include "NotYet.h"

void CEventWheelPage::Draw() NOT_YET(CEventWheelPage::Draw)
