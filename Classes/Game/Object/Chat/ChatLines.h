// What has been said. How it is written is the chat windows'.
#pragma once

enum CHANNEL : int {
    CHANNEL_Private = 0,
    CHANNEL_Guild = 3,
    CHANNEL_Team = 4,
    CHANNEL_Map = 6, // who is near
    CHANNEL_System = 7,
    CHANNEL_World = 10,
    CHANNEL_Sell = 12,
    CHANNEL_All = 14, // what everybody should see
};

struct ChatLine {
    CHANNEL channel = CHANNEL_System;
    std::string speaker = {}; // empty: the game, or in a private line the own player
    std::string text = {};
    int clip = 0;              // spoken, in place of the text
    int vip = 0, peerage = 0;  // marks behind the speaker's name
    std::string receiver = {}; // of a private line; empty: the own player
};

struct ChatList {
    std::deque<ChatLine> lines; // the newest ones
    int unread = 0;             // of others
};
struct ChatLists : std::map<CHANNEL, ChatList> {};

struct ChatPartner {
    int id = -1;
    std::string name;
    int sex = 0, job = 1, level = 1;
};
struct PrivateTalk {
    ChatPartner partner;
    std::deque<ChatLine> lines;
};
struct PrivateTalks {
    std::map<std::string, PrivateTalk> with; // by the partner's name
    std::string open;                        // whose talk is on screen
};
