// What the player has asked the game masters.
#pragma once

struct ServiceQuestion {
    int64_t id = 0;
    bool read = false; // the answer
    std::string title, question, answer;
};
struct ServiceQuestions {
    std::map<int64_t, ServiceQuestion> byId;
};
