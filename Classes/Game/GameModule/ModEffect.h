// Effects that the server plays in the scene.
#pragma once
#include "ClientNet/Source/ModuleMgr.h"

class CModEffect : public CBaseModule {
public:
    void Init() override;
};
CModEffect* ModEffect();
