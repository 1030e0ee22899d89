// Texts about items that are ready to be shown: in colours, each line with its break, empty when there is nothing to
// say.
#pragma once
#include "Game/Object/Item/Item.h"

struct _DBC_SUIT_ATTRIB;

enum COLOUR { COLOUR_Refused = 1, COLOUR_Bonus, COLOUR_Idle = 5, COLOUR_Base = 7, COLOUR_Found = 12, COLOUR_Fine = 20 };

struct AttribText {
    std::string name, value; // "生命上限：", "+5"; without a name it isn't shown
};
AttribText GetAttribName(int attribute, float value, int variant = 0); // 1: by its other name
AttribText GetPlayAttribName(int attribute, float by); // a change of a player's, which have other numbers

std::string ShowBaseAttrib(int attribute, float value);
std::string BaseAttribs(int tid, int circle = 0, int strength = 0); // all lines of a piece
std::string ShowSmithAttrib(std::span<const ItemLine> found);       // also those where nothing was found yet
std::string ShowSpeSmithAttrib(ItemLine special);
std::string ShowSuitAttrib(const _DBC_SUIT_ATTRIB& suit, int worn);
std::string ShowToolTipStoneInfo(const CObject_Item& worn); // the gems at its place, with a heading

// What the own player must be to use an item. Without one, nothing is asked.
struct NeedConds {
    std::string text;
    bool met = true;
};
NeedConds ShowNeedConds(int tid);

std::string ShowTooltipName(int tid, int strength, int circle);      // of an item at hand
std::string ShowTooltipNameByTID(int tid, int strength, int circle); // of one that isn't
std::string ShowEquipLuck(int luck);
const char* GetTypeName(int kind);
