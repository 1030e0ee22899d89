// Friends, enemies, teams and mail.
#pragma once
#include "ClientNet/Source/ModuleMgr.h"

class CModFriend : public CBaseModule {
public:
    void Init() override;
};
CModFriend* ModFriend();
