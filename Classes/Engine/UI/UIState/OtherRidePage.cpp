#include "OtherRidePage.h"

#include "NotYet.h"

void COtherRidePage::Draw() NOT_YET(COtherRidePage::Draw)
