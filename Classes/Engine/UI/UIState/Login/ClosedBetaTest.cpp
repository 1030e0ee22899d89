#include "ClosedBetaTest.h"

void CClosedBetaTest::registerAllCallFunc() { Bind({{UI_SHOWN, &CClosedBetaTest::OnShow}}); }
