// Makes, finds and ends what stands in the world.
#pragma once
#include "Engine/Base/Kernel.h"

class CObjectManager : public tNode {
    KERNEL_CLASS(CObjectManager)
};

// 2: along the top. Others go into the chat; 1, 4 and 256 float as well.
void SendMsgTips(int kind, const std::string& text);
