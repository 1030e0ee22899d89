// What the client remembers between runs. Each record holds its values itself, for the windows to read and change.
// Saving writes them at once. What belongs to a character is neither saved nor read before the own player exists.
#pragma once

struct CLoginInfor {
    static inline std::string account;
    static void SaveLoginInfor(); // never a password
    static void ReadFromLoginInfor();
};

struct CLoginServer {
    static inline int current = 0, last = 0, before = 0; // the servers played on, the latest first
    static inline int start = 0;                         // what was current when the login window opened
    static inline std::string name;
    static void SaveLoginServer();
    static void ReadFromLoginServer();
};

struct CServerRoleNum {
    static inline std::vector<int> servers; // each is a server × 10 + its number of roles
    static void SaveServerNum(int roles);   // of the account, on the chosen server
    static bool IsHaveRole(int server);
    static void SaveServerRoleNum();
    static void ReadServerRoleNum();
};

struct CLoginVersion {
    static inline std::string version;
    static void SaveLastVersion();
    static void ReadFromLoginVersion();
};

struct CSoundInfor {
    static inline int music = 1, effects = 1;
    static void SaveCSoundInfor();
    static void ReadFromCSoundInfor();
};

struct CAirPlaneInfor { // of the aeroplane game, which doesn't ask for it yet
    static inline int value = 0;
    static void SaveAirPlaneInfor();
    static void ReadFromAirPlaneInfor();
};

struct CLoadingResState {
    static inline int value = 0; // 1: he has asked for all resources, and hasn't come into the world since
    static void SaveLoadingResState();
    static void ReadFromLoadingResState();
};

struct CChoseRoleInfor {
    static void SaveChoseRoleInfor(int slot, int role);
    static int ReadFromChoseRoleInfor(int slot);
};

struct CDefaultCallHero {
    static inline int hero = 0; // the companion who comes first
    static void SaveDefaultCallHeroID();
    static void ReadDefaultCallHeroID();
};

struct CHideWeaponInfor { // what he hides of his clothes and weapon; windows go by what the server says
    static inline int first = 0, second = 0;
    static void SaveHideWeaponInfor();
    static void ReadFromHideweaponInfor();
};

struct CAttackInfor { // whom he may hit; likewise
    static inline int mode = 0;
    static void SaveAttackInfor();
    static void ReadFromAttackInfor();
};

struct CShortBoxUserDefault {
    static inline int value = 0; // the page of the skill wheel, from 0
    static void SaveToSkillMove();
    static void ReadFromSkillMove();
};

struct CUserPhoneInfoDefault { // the phone that the server knows him by
    static void SaveToUserPhoneInfoDefualt(const std::string& text);
    static std::string ReadPhoneInfoFromUserDefault();
};

struct CSysTemUserDefault {      // Settings()
    static inline int role = -1; // whose they are
    static void SaveToUserDefualt();
    static void ReadFromUserDefault();
};

// All that the own player has set: the defaults, then what he has stored. Each scene asks for it, but he may have
// changed things since he came.
void LoadUserDefualtInfo();
void SaveUserDefualtInfo(); // unless they are still the last one's
