// Chat, by text and by voice.
#pragma once
#include "ClientNet/Source/ModuleMgr.h"

class CModChat : public CBaseModule {
public:
    void Init() override;
};
CModChat* ModChat();
