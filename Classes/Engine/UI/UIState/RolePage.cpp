#include "RolePage.h"

#include "NotYet.h"

void CRolePage::Draw() NOT_YET(CRolePage::Draw)
