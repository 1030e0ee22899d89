// The system's mail.
#pragma once
#include "Game/Object/Item/Item.h"
#include "Game/Object/RoleData.h"

struct EMail_OtherItem {
    int award = 0; // 0: an item; else a row of the quests' awards
    int item = 0, count = 0;
};

struct EMail_Detail {
    enum STATE { Read = 1, Taken = 2 };

    int64_t id = 0;
    std::string title;
    int64_t sent = 0; // seconds since 1970
    std::string sender;
    std::string content; // rich text
    int hasAttachments = 0;
    int state = 0;
    int64_t keptUntil = 0; // 0: for ever
    std::vector<EMail_OtherItem> attachments;
    std::vector<ItemRow> items; // the same in full, see RoleData<KnownItems>().eMailItems
};

struct Mailbox : std::vector<EMail_Detail> {
    static constexpr bool kGoesWithLine = true;
    bool hasNews = false; // since he last opened it
    bool hasLess = false; // some were deleted since he last saw it
};
