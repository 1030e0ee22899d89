// Numbers in texts and layouts that stand for a colour, a picture or an animation of the tables.
#pragma once

struct _DBC_UI_EFFECT;

std::string _getColor(int id); // decimal RRRGGGBBB; white for an unknown one
std::string _getColor(std::string_view id);
std::string _getColorID(std::string_view color); // three digits; "999" for a colour without a number
std::string _getPicture(int id);                 // its path, or nothing
std::string _getPicture(std::string_view id);
const _DBC_UI_EFFECT* _getAnimation(int id);

// The first two bytes of a text in another coding: UTF-8, GBK or UCS-2. 0 when there is no such form of it.
int TextCodingChange(std::string_view text, char (&out)[2], std::string_view from, std::string_view to);
