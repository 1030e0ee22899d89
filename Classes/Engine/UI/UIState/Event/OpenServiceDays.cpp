#include "OpenServiceDays.h"

#include "NotYet.h"

void CActivitiesPage::Draw() NOT_YET(CActivitiesPage::Draw)
void CLoginAwardPage::Draw() NOT_YET(CLoginAwardPage::Draw)
void CVipAwardPage::Draw() NOT_YET(CVipAwardPage::Draw)
void CInvestPage::Draw() NOT_YET(CInvestPage::Draw)
