#include "OtherHeroPage.h"

#include "NotYet.h"

void COtherHeroPage::Draw() NOT_YET(COtherHeroPage::Draw)
