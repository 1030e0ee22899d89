// The trade runs between towns.
#pragma once
#include "Engine/Base/Kernel.h"

class CPaoShangMgr : public tNode {
    KERNEL_CLASS(CPaoShangMgr)
};
