// The own player, the account and its roles, and what changes on other characters.
#pragma once
#include "Game/Object/TileGrid.h"

struct SSkillCast;

class CModPlayer {
public:
    int Request_LoginServer(); // as the player chose: with the typed account, or with the platform's
    int Request_LoginSDK();
    int Request_Login(const std::string& account, const std::string& password, int server, int combined);
    int Request_Register(const std::string& account, const std::string& password);
    int Request_EnterGame(int user, int role);
    int Request_CrossServerLogin(const std::string& account, int server);
    int Request_ChangeJob(int job);
    int Request_Kill_NPC(int npc, int x, int y); // by its template, and where
    int RequestNPCTalk(int kind, int64_t npc, const std::string& answer, int value);
    int Requset_StartPractice();
    int Request_GatherMonster(int64_t plant, tagPOINT from);
    int Request_FuHuo(int mode);                              // revives the own player
    int Requset_UpDateBloodPool();                            // heals him out of his store
    void RequestUseSkill(const SSkillCast& cast);             // of the own player
    int Request_GetDrawYB();                                  // the ingots that were paid for
    int Request_MessageBox(int64_t id, int answer, int echo); // of a question of the server
    int Request_GetOnLineRewards();
    int Request_OpenUI(int window) { return 0; } // the server has no use for it
};
CModPlayer* ModPlayer();
