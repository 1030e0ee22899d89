// Items in the chat: a link carries all that its reader needs to look at the piece.
#pragma once
#include "ItemStory.h"

std::string FormatEquip(const CObject_Item* item); // this piece, as it is
std::string FormatItem(int tid);                   // one of this kind

// A link comes from another player, without its mark ("3" for a piece, "7" for a kind). A wrong one tells nothing.
std::string EquipLink(std::string_view link); // anew, as it is written for this piece; empty
std::string ParseEquipName(std::string_view link);
std::string ParseItemName(std::string_view link);
int ParseItemString(std::string_view link); // its template; -1
ItemStory StoryOfLink(std::string_view link);
