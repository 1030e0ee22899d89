#include "StonePage.h"

#include "NotYet.h"

void CStonePage::Draw() NOT_YET(CStonePage::Draw)
