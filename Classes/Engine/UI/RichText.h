// Rich text. Windows write a small markup; it means a list of runs; controls get these in a form like XML.
#pragma once

// One run: a piece of text in one colour, a picture or an animation.
struct CTextLable {
    std::string type; // "Text", "Pic" or "Ani"
    std::string underline = "false";
    std::string colorCode = "000";
    std::string color = "0"; // decimal RRRGGGBBB
    std::string size = "0";
    std::string name; // of the font
    std::string text;
    std::string id;
    std::string aniPath;
    std::string pic; // the path of a picture, the name of an animation
    std::string aniFrames, aniSpeed, aniTimes;
    std::string height = "0";
};

// {255red} [255underlined] |picture, |Vvoice,picture, #link, &animation, <(unseen) /@unseen>
// A caption in a layout knows only the colours, pictures and animations.
enum class Markup { Full, Caption };
void FormatString(std::string_view markup, std::vector<CTextLable>& runs, Markup = Markup::Full);

// What others have named, to stand in a markup as it is, on one line: each mark becomes its wide twin, "{" a "｛". What
// they have written holds links and faces, too: SaidText in Game/Object/Chat/ChatLinks.h.
std::string PlainText(std::string_view text);

// The way back. Runs that look alike share a pair of braces, with what stands between them inside.
std::string DeFormatString(std::span<const CTextLable> runs);
bool LookAlike(const CTextLable&, const CTextLable&); // whatever they say

int IsBiaojiChar(char); // which mark of the markup it is, 0 for none

// What a link shows: its first character says what the rest of it names.
std::string getStringByID(std::string_view link);

// The runs as a control reads them. No text can become an element of its own.
std::string _FormatString(std::span<const CTextLable> runs);
std::string RunsOf(std::string_view markup); // both steps in one

// The room they take in a count: a Chinese character, a picture and an animation are two.
int LogicCharCount(std::span<const CTextLable> runs);
int GetLogicCharCount(std::string_view markup);
std::string ShortText(std::string_view markup, int room); // as much of its text as has room, then "…"
