// Invitations, requests and reminders that the player may answer later. Their table says for each type where it waits,
// for how long, and whether the next one joins it.
#pragma once
#include "Engine/Base/UIValue.h"
#include "Game/Object/RoleData.h"

// Rows of "notice.txt", and the values that come with them. What a tap does follows from both.
enum PENDING : int {
    PENDING_GuildChat = 1,
    PENDING_PrivateChat, // the partner's name, his id
    PENDING_Trade,       // his name, his id
    PENDING_GuildInvitation,
    PENDING_Relation = 6, // his name, his id, what he wants to be
    PENDING_Mail,         // how many are new
    PENDING_Team = 9,     // his name, and his id if he wants to join; without one he invites
    PENDING_Rebirth = 14,
    PENDING_MayJoinGuild = 16,
    PENDING_GuildApplicants,
    PENDING_Text, // the text
    PENDING_TenDaysAward = 20,
    PENDING_Summons,
    PENDING_FullBag,
    PENDING_WornItems,
    PENDING_OpeningEvents, // cleared, never raised
    PENDING_AuctionStarts = 26,
    PENDING_AuctionOver,
    PENDING_LessPower,
    PENDING_LostItems, // the scene, two values of the server, the names
};

struct _DBC_NOTICE;

struct CNotice {
    PENDING type{};
    SParam args[4];
};
void AddNotice(const CNotice& notice);
bool IsPending(PENDING type);
void RemoveNotice(PENDING type, std::string_view from = {}); // he has come to it by another way
void RemoveAllRelativeGuildInformation();                    // what only somebody without a guild can answer

// Where they wait.
struct PendingNotices {
    struct Entry : CNotice {
        const _DBC_NOTICE* row;
        int id = 0;
        int count = 1;    // how many came
        int64_t left = 0; // milliseconds
    };
    using List = std::vector<Entry>;
    List icons; // behind the notice button, as they came
    List bar;   // on the head bar: the first one is on show, and only it grows older

    const Entry* Find(int id) const;
    void Add(const CNotice& notice);
    void Use(int id); // he has answered it; with joined ones it goes at once, else one for each
    void PassTime(int64_t milliseconds);
    void PassTimeOnBar(int64_t milliseconds);
    void Remove(const std::function<bool(const Entry&)>& which);
    void Rename(const std::string& from, const std::string& to); // who waits for an answer

private:
    int m_nLastID = 0;
};
