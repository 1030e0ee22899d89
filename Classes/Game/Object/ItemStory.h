// What a tooltip says about a thing.
#pragma once

class CObject_Item;

// Rich text; all empty when there is nothing to say.
struct ItemStory {
    std::string icon, ring, title, text;
};

// What isn't named is the piece's own.
struct StoryWay {
    int strength = 0, circle = 0;
    bool stones = false; // with those of the place where it is worn
};

ItemStory StoryOf(int tid, const StoryWay& way = {}); // of a piece that nobody has yet
ItemStory StoryOf(const CObject_Item* item, const StoryWay& way = {});
