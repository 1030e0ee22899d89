// Players, places and clips in the chat. Links to items are in ItemLink.h.
#pragma once

std::string FormatName(std::string_view player);      // coloured, as he is called
std::string FormatPlayerPos(int scene, int x, int y); // a way to this tile
std::string FormatVoice(int clip);                    // a picture that plays it

// What another player has written, to stand in a markup. Links, faces and the brackets round a shown item are written
// anew; all else is plain, so nobody speaks in the game's colours.
std::string SaidText(std::string_view text);   // on one line
std::string NoticeText(std::string_view text); // with its own line ends

// What a touched or shown link says, with its mark: "4" for a player, "5" for a place, "V" for a clip.
struct LinkedPlace {
    int scene = -1, x = -1, y = -1;
};
std::string ParseName(std::string_view link);
LinkedPlace ParsePlace(std::string_view link);
std::string ParsePlaceName(std::string_view link); // as the player reads it; the link itself, if there is no such scene
int ParseVoice(std::string_view link);
