#include "OpenServiceState.h"

#include "NotYet.h"

bool COpenServiceState::HasGetAward() NOT_YET(COpenServiceState::HasGetAward)
