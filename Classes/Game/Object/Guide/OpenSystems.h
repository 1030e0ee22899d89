// What opens to a player as he grows, and whether it has. Every window that isn't there for everybody asks here.
#pragma once

struct _DBC_OpenSystem;
enum NOTICE : int;

// The systems of the game: rows of "OpenSystem.txt".
enum SYSTEM : int {
    SYSTEM_Arena = 30001,
    SYSTEM_AirPlane = 30002,
    SYSTEM_Tower = 30005,
    SYSTEM_Role = 50001, // from here on those with a button on the main screen
    SYSTEM_Bag,
    SYSTEM_Skills,
    SYSTEM_Peerage,
    SYSTEM_Strengthening,
    SYSTEM_Forging,
    SYSTEM_Team,
    SYSTEM_Guild,
    SYSTEM_Friends,
    SYSTEM_Achievements,
    SYSTEM_Quests,
    SYSTEM_Honour,
    SYSTEM_MagicWeapon,
    SYSTEM_Vip,
    SYSTEM_GoldEggs = 50016, // the last of them
    SYSTEM_Ride = 60001,
    SYSTEM_Heroes = 60005,
    SYSTEM_Stones,
    SYSTEM_Daily,
    SYSTEM_WorldBoss,
    SYSTEM_MapBoss,
};

// The entries in the menus of activities and awards: rows of "OpenActivity.txt".
enum ACTIVITY : int {};

// Rebirths count first, then the level.
struct Growth {
    int circle = 0, level = 0;
    auto operator<=>(const Growth&) const = default;
};

// Has it opened? To the own player, or by growth alone to somebody else.
bool HasOpened(SYSTEM system);
bool HasOpened(SYSTEM system, const Growth& player);
bool HasOpened(ACTIVITY entry);

// The same for the first line of a handler: where it has not, a notice tells the rebirths and the level that it takes.
// The usual level is told where the table has none.
inline constexpr NOTICE kOpensLater{45};
bool RefusedUntilOpen(SYSTEM system, int usualLevel = 0, NOTICE notice = kOpensLater);
bool RefusedUntilOpen(ACTIVITY entry);

// What opens a system: a level or an achievement.
enum { CONDITION_Level = 1, CONDITION_Achievement = 2 };
void AnalyseOpenSystemCondtion(int condition, int& kind, int& value); // neither leaves both as they are
bool IsOver(const _DBC_OpenSystem& system);                           // its days have passed
int JustOpened(int achievement = -1); // the first one that this very level opens, or this achievement; -1: none
