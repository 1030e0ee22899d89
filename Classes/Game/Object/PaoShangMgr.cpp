#include "Game/Object/PaoShangMgr.h"

KERNEL_RECORD(CPaoShangMgr, tNode)
