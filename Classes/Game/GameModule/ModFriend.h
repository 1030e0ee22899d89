// Friends, enemies, teams and mail.
#pragma once

class CModFriend {
public:
    // ModFriend.cpp
    int Request_RelationList();
    int Request_AddSocialRelation(int kind, int way, int id, const std::string& name);

    // ModFriendTeam.cpp
};
CModFriend* ModFriend();
