// Invitations, requests and reminders that the player may answer later.
#pragma once
#include "Engine/Base/UIValue.h"

// Rows of "notice.txt", and the values that come with them. What a tap does follows from both.
enum WAITING : int {
    WAITING_GuildChat = 1,
    WAITING_Talk = 2,  // a private one: the partner's name, his id
    WAITING_Trade = 3, // his name, his id
    WAITING_GuildInvitation = 4,
    WAITING_Relation = 6, // his name, his id, what he wants to be
    WAITING_Mail = 7,     // how many are new
    WAITING_Team = 9,     // his name, and his id if he wants to join; without one he invites
    WAITING_Rebirth = 14,
    WAITING_MayJoinGuild = 16,
    WAITING_GuildApplicants = 17,
    WAITING_Text = 18, // the text
    WAITING_TenDaysAward = 20,
    WAITING_Summons = 21,
    WAITING_FullBag = 22,
    WAITING_WornItems = 23,
    WAITING_OpeningEvents = 24,
    WAITING_AuctionStarts = 26,
    WAITING_AuctionOver = 27,
    WAITING_LessPower = 28,
    WAITING_LostItems = 29,
};

struct CNotice {
    WAITING type = WAITING_Text;
    SParam args[4];
};
void AddNotice(const CNotice& notice);
void RemoveAllRelativeGuildInformation(); // what only somebody without a guild can answer
