// The own player, the account and its roles, and what changes on other characters. Requset_… asks the server, too, as
// Request_… does.
#pragma once
#include "Game/Object/Map/TileGrid.h"

struct SSkillCast;

class CModPlayer {
public:
    int Request_OpenUI(int window) { return 0; } // the server has no use for it

    // ModPlayerAchieve.cpp
    int Request_AchieveData();
    int Request_AchieveAwards(int achievement); // takes them
    int Request_Titles();
    int Request_SetTitle(int title); // of achievements; -1: none

    // ModPlayerAttrib.cpp
    int Request_Role_Attrib(int64_t who); // for RoleSheet
    int Request_AddBaseAttrib(int which); // one of his points for it
    int Request_SetHeadPicID(int picture);
    int Request_ChangeJob(int job);

    // ModPlayerEntry.cpp
    int Request_GetPlayerInfo(); // the answer is his record
    int Request_GetLoginAwardsData();
    int Request_GetLoginAwardsItem(int day);
    int Request_ExitFuBen(); // out of a dungeon
    int Request_DeviceInfo(const std::string& info);

    // ModPlayerGirls.cpp
    enum GIRL_ORDER { GIRL_Use = 1, GIRL_Sleep, GIRL_Dismiss };
    int Request_GirlOrder(int girl, GIRL_ORDER order);
    int Request_GirlInfo(int girl);
    int Request_GirlList();
    int Request_CloneInfo();
    int Request_ClonePractice(int clone);
    int Request_CloneList(int clone);

    // ModPlayerLife.cpp
    int RequestAttackPlayer(int a, int b, int c);
    int RequestAttackNpc(int a, int b, int c);
    int RequestAttackTile(int a, int b, int c, int d);
    int Request_Kill_NPC(int npc, int x, int y);  // by its template, and where
    int Request_FuHuo(int mode);                  // revives the own player
    int Requset_UpDateBloodPool();                // heals him out of his store
    int Request_UpDateMagicPool();                // the same for his magic
    void RequestUseSkill(const SSkillCast& cast); // of the own player

    // ModPlayerLogin.cpp
    int Request_ExitPrompt();
    int Request_UserExit();
    int Request_LoginServer(); // as the player chose: with the typed account, or with the platform's
    int Request_LoginSDK();
    int Request_Login(const std::string& account, const std::string& password, int server, int combined);
    int Request_Register(const std::string& account, const std::string& password);
    int Request_CrossServerLogin(const std::string& account, int server);

    // ModPlayerLuck.cpp
    int Request_LuckOpt(int operation, int value);
    int Request_LuckTurnData();
    int Request_GetLuckItems(int times);                                      // draws
    int Request_GetLuckBag(int page);                                         // of the treasure house
    int Request_GetItemFromLuckBag(int page, int row, int column, int count); // 0: all that lie there
    int Request_ArrangeLuckTable();
    int Request_TreasureHuntItemData();
    int Request_TreasureHuntByTimes(int times); // up to 50
    int Request_TreasureHuntLog();

    // ModPlayerQuest.cpp
    int Request_NewManFlag(int64_t finished); // a bit for each lesson of the guide

    // ModPlayerRankings.cpp
    int Request_GetRankData(int type);

    // ModPlayerRewards.cpp
    int Request_GetOnLineRewards();
    int Request_GetDrawYB(); // are there ingots that were paid for?
    int Request_DrawYB();    // into the game with them
    int Request_DigTime();

    // ModPlayerRoles.cpp
    int Request_PlayerFirstInit(int job, const std::string& name, int sex); // makes one
    int Request_DeleteActor(int user, int role);
    int Request_BackSelectRole(); // out of the game
    int Request_EnterGame(int user, int role);

    // ModPlayerTarget.cpp
    int Request_ChangePK(int type);
    int Request_RemoveBuff(int buff);

    // ModPlayerTips.cpp
    int Request_Delete_SingWnd(int answer);
    int Request_MessageBox(int64_t id, int answer, int echo); // of a question of the server

    // ModPlayerTitles.cpp
    int Request_ChangeTitle(int title);
    int Request_JueweiPosActors(); // who holds the seats of the peerage
    int Request_ClearRedName(int points);
    int Request_VIPWelfare();

    // ModPlayerWorld.cpp
    int RequestFlyToNPC(int npc);
    // "main" begins the talk; the card is one that he lacks and pays for with ingots.
    int RequestNPCTalk(int64_t npc, const std::string& answer, int card = 0);
    int Requset_StartPractice();
    int Request_GatherMonster(int64_t plant, tagPOINT from);
};
CModPlayer* ModPlayer();
