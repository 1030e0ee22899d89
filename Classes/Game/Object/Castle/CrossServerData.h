// What the contest between servers has brought.
#pragma once

struct CInterServiceModleInfo {
    int id = -1; // above 0: the post is held
    std::string name;
    int clothes = -1, weapon = -1, bodyEffect = -1, weaponEffect = -1;
};

struct CrossServerData {
    std::string winnerGuild;
    std::vector<CInterServiceModleInfo> winners; // by post
    std::string joinedGuilds;
    struct {
        int post = 0;
        std::string member;
    } wanted; // until the server has agreed
};
