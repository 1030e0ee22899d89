// What a window has asked of a control, and the layout that follows from it.
#pragma once
#include "Engine/UI/UIAttrib.h"
#include "Engine/UI/UIStates.h"

struct CBareNotes {
    std::string name;
    std::set<int> events, attributes; // attributes that were set, or read from another thing than its name
    std::optional<bool> visible;      // as it was set last
    bool filled = false, read = false, rich = false; // its caption; a text with markup
    std::vector<std::unique_ptr<CBareNotes>> parts;

    CBareNotes& Part(std::string_view part); // made when it is new
    void Merge(const CBareNotes& other);
    bool Has(std::initializer_list<int> any) const; // attributes
    bool Hears(int first, int last = 0) const;      // events
    bool IsTouched() const;
    static bool Tells(int attribute); // what kind of control it is
};

std::string BareLayoutOf(const CBareNotes& window, int id); // as the text of a layout file
