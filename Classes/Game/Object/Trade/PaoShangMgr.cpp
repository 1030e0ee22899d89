#include "Game/Object/Trade/PaoShangMgr.h"

KERNEL_RECORD(CPaoShangMgr, tNode)
