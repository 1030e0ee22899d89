// What is called already but not built yet, one line each. Whoever builds a piece deletes its lines here.
#include "NotYet.h"

#include "Stage/Inside.h"

// clang-format off
void stage::Inside::dropGlyphs() NOT_YET(stage::Inside::dropGlyphs)
