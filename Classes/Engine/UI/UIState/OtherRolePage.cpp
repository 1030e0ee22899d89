#include "OtherRolePage.h"

#include "NotYet.h"

void COtherRolePage::Draw() NOT_YET(COtherRolePage::Draw)
