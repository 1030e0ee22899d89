#include "OpenServiceRanks.h"

#include "NotYet.h"

void COrdealPage::Draw() NOT_YET(COrdealPage::Draw)
void CGuildWarPage::Draw() NOT_YET(CGuildWarPage::Draw)
void CRechargeReturnPage::Draw() NOT_YET(CRechargeReturnPage::Draw)
