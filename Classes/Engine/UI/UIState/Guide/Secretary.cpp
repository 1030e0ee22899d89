#include "Secretary.h"

void CSecretary::registerAllCallFunc() { Bind({{UI_SHOWN, &CSecretary::OnShow}}); }
