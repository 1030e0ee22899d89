#include "RidePage.h"

#include "NotYet.h"

void CRidePage::Draw() NOT_YET(CRidePage::Draw)
