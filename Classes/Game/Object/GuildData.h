// What the server tells of the own guild, page by page.
#pragma once

struct GuildEvent {
    int64_t time = 0; // seconds; negative: none
    std::string text;
};
struct GuildEvents {
    int page = 1, pages = 1;
    std::vector<GuildEvent> events;
};
