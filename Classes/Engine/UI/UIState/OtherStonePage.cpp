#include "OtherStonePage.h"

#include "NotYet.h"

void COtherStonePage::Draw() NOT_YET(COtherStonePage::Draw)
