// Welfare, whose commands all belong to other modules.
#pragma once
#include "ClientNet/Source/ModuleMgr.h"

class CModWelfare : public CBaseModule {};
CModWelfare* ModWelfare();
