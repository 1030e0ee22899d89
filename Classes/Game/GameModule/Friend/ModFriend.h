// Friends, enemies, masters and mates, and the team. An answer is 1 for yes and 0 for no.
#pragma once

enum LIST : uint8_t { LIST_Friends = 12, LIST_Black = 14, LIST_Enemies }; // with the place where each one is
enum SOCIAL : int { SOCIAL_Friend = 1, SOCIAL_Enemy = 4, SOCIAL_Master, SOCIAL_Disciple }; // what he is to be
enum SOCIAL_CHANGE : int { SOCIAL_Begins, SOCIAL_Ends };

class CModFriend {
public:
    // ModFriend.cpp
    int Request_Add_Friend(int kind, const std::string& name);
    int Request_Add_Black(const std::string& name);
    int Request_Delete_Friend(int id, int kind);
    int Request_Get_FriendList(LIST list);
    int Request_Get_Listener();
    int Request_Add_Enemy(int kind, const std::string& name);
    int Request_AddSocialRelation(SOCIAL_CHANGE change, int relation, int id,
                                  const std::string& name); // id -1: unknown
    int Request_AgreeRelation(int relation, int id);
    int Request_RefuseRelation(int relation, int id);
    int Request_RelationList();
    int Request_TrackActor(const std::string& name);
    int Request_SetMod(const std::string& mood); // below his name
    int Request_MasterCall(int id, const std::string& name);
    int Request_MarriedReply(int id, int answer);
    int Request_InviteToMarryScene(int a, int b, int c);

    // ModFriendTeam.cpp
    int Request_ApplyJoinTeam(const std::string& captain);
    int Request_ResponseApplyJoinTeam(int applicant, int answer);
    int Request_InviteJoinTeam(const std::string& name);
    int Request_ResponseInviteJoinTeam(const std::string& inviter, int answer, int value);
    int Request_LeaveTeam();
    int Request_DestoryTeam();
    int Request_KickMember(int id);
    int Request_SetCaption(int id); // the captain
    int Request_SetLoot(int mode);
    int Request_RollLevel(int level);
};
CModFriend* ModFriend();
