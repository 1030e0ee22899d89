// Friends, enemies, teams and mail.
#pragma once
#include "ClientNet/Source/ModuleMgr.h"

struct RecommendedFriend;

class CModFriend : public CBaseModule {
public:
    void Init() override;

    int Request_AddSocialRelation(int kind, int way, int id, const std::string& name);

    void Hanlde_AddFriend_NewMan(const std::vector<RecommendedFriend>& players);
};
CModFriend* ModFriend();
