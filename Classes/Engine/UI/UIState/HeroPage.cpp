#include "HeroPage.h"

#include "NotYet.h"

void CHeroPage::Draw() NOT_YET(CHeroPage::Draw)
