// The kernel's node for reading whole files out of the resources.
#pragma once
#include "Engine/Base/Kernel.h"

class CResourceProvider : public tNode {
    KERNEL_CLASS(CResourceProvider)

    // From any thread; empty when the file is missing.
    static std::string loadResource(const std::string& name, const std::string& directory);
};
