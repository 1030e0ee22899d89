// What has been said, and how it is written.
#pragma once

enum CHANNEL : int {
#define CHAT_CHANNEL(number, name, ...) CHANNEL_##name = number,
#include "Game/Object/Chat/ChatChannels.inl"
#undef CHAT_CHANNEL
};

struct SChannel {
    CHANNEL id;
    int tab;
    const char *label, *list, *tabButton, *menuButton; // the last is empty where nobody speaks
};
inline constexpr SChannel kChannels[] = {
#define CHAT_CHANNEL(number, name, ...) {CHANNEL_##name, __VA_ARGS__},
#include "Game/Object/Chat/ChatChannels.inl"
#undef CHAT_CHANNEL
};
const SChannel& ChannelOf(CHANNEL channel); // an unknown one stands among what is for all, without a label

struct ChatLine {
    CHANNEL channel = CHANNEL_System;
    std::string speaker = {};  // empty: the game, or in a private line the own player
    std::string text = {};     // markup: it may hold links
    int clip = 0;              // spoken, in place of the text
    int vip = 0, peerage = 0;  // marks behind the speaker's name
    std::string receiver = {}; // of a private line; empty: the own player
    bool horn = false;         // in place of the channel's label
    bool forAll = false;       // stands there, too
};
std::string SaidIn(const ChatLine& line);   // what the speaker himself says
std::string ChatText(const ChatLine& line); // among those of other channels: with label and marks
std::string TalkText(const ChatLine& line); // where only this one is on screen

struct ChatList {
    std::deque<ChatLine> lines; // the newest ones
    int unread = 0;             // of others
};
struct ChatLists : std::map<CHANNEL, ChatList> {};

// What the own player says in the chat window.
struct OwnChat {
    std::string partner;                 // whom his private lines reach
    bool horn = false;                   // the next line that is heard gets it
    int64_t any = 0, world = 0, map = 0; // when he last spoke there, as GetMSTime counts; 0: not yet
};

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
