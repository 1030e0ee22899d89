#include "OpenServiceGifts.h"

#include "NotYet.h"

void CLuckGiftPage::Draw() NOT_YET(CLuckGiftPage::Draw)
void CMergeGiftPage::Draw() NOT_YET(CMergeGiftPage::Draw)
void CFestivalDayPage::Draw() NOT_YET(CFestivalDayPage::Draw)
void CFestivalGiftPage::Draw() NOT_YET(CFestivalGiftPage::Draw)
void CDayReturnPage::Draw() NOT_YET(CDayReturnPage::Draw)
void CLoopRechargePage::Draw() NOT_YET(CLoopRechargePage::Draw)
