// Friends, enemies, teams and mail.
#pragma once

class CModFriend {
public:
    int Request_AddSocialRelation(int kind, int way, int id, const std::string& name);
};
CModFriend* ModFriend();
