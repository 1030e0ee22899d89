// What an NPC says to the player, and what he can answer.
#pragma once

struct NpcTalk {
    struct Option {
        bool leadsOn = false;        // goes on with the story
        std::string label, function; // what is written on it, and what the server gets
    };
    bool ofQuest = false;   // he talks about one quest, and has a window of his own for it
    std::string quest;      // its name
    bool tellsMore = false; // than that
    std::string text;
    std::vector<Option> options;

    const Option* Find(std::string_view function) const; // the first that holds it, or null
    int FindQuest(int quest) const;                      // the place of the option that leads to it, or -1
    const Option* Next() const;                          // what he answers who only wants to go on, or null
};
NpcTalk ReadNpcTalk(const std::string& text); // as the server sends it
