// What the server tells of the own guild's works, page by page or building by building.
#pragma once
#include "ClientNet/Source/Unheard.h"
#include "Engine/UI/UITexts.h"

struct GuildEvent {
    int64_t time = 0; // seconds; negative: none
    std::string text;
};
struct GuildEvents {
    int page = 1, pages = 1;
    std::vector<GuildEvent> events;
};

struct GuildBuildings { // their levels
    int mainHall = 1, shop = 1, treasureBox = 1, beastTablet = 1;
    Countdown queue; // until the next one can be raised
    Waiting paid;    // for the next level of one, or for more members: another one costs more
};

struct GuildAward {
    int kind = 0, amount = 0;
};
struct IncenseData {
    int grade = 0; // 1 to 3
    int unread = 0;
    int cost = 0;
    std::array<GuildAward, 3> awards{};
};
struct GuildIncense {
    int todayTimes = 0;
    int needContribution = 0; // today, for the award
    std::vector<IncenseData> grades;
};

struct GuildWelfare {
    int goodsId = 0; // a template
    int opened = 0, timesLeft = 0;
};
struct GuildWelfares {
    std::vector<GuildWelfare> list;
};

struct GuildBoss {
    int todayTimes = 0, guildTimes = 0; // challenges, by the own player and by the guild
    int open = 0;                       // which boss the guild challenges
    int state = 0;                      // 1: it does
};

struct GuildExpedition {
    int cost = 0; // contribution
    int timesLeft = 0, timesTotal = 1;
    int prize = 0;        // the template that waits to be collected; 0: none
    std::vector<int> won; // templates
};

constexpr int kDepotLines = 11; // of a page of its record
inline std::string DepotLine(const GuildEvent& event) { return ParseTime(event.time) + "  " + event.text; }

struct GuildWareHouse {
    int unread = 0;
    int money = 0, price = 0;
    std::string text;
    int tid = 0;
    int64_t id = 0;
    int count = 0, level = 0, circle = 0;
};
struct GuildDepot {
    std::vector<GuildWareHouse> goods;
    bool isNews = false;            // what comes next tells what he has changed there, and opens nothing
    GuildEvents record;             // the page that is looked at
    std::vector<GuildEvent> latest; // its first page
};

// The own guild as the server told of it at first.
struct FactionFacts {
    int id = -1;
    std::string name;
    int unread1 = 0;
    std::string unread2;
    int level = 1, memberMax = 0, memberCount = 0;
    int unread3 = 0, unread4 = 0;
    std::string unread5, notice;
    int post = 0; // 0: an ordinary member
    int unread6 = 0, ranking = 0, unread7 = 0;
};
struct FactionInfo {
    FactionFacts facts;
    int64_t money = 0, moneyMax = 0; // see GuildCoins
};
