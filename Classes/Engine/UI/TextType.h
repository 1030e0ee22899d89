// Which characters a text may hold, and how much room it takes in a count.
#pragma once

// What a character may be, a bit each. They overlap.
enum TEXT_TYPE {
    TYPE_Digit = 1,
    TYPE_Capital = 2,
    TYPE_Small = 4,
    TYPE_Underscore = 8,
    TYPE_Chinese = 16,
    TYPE_Latin = 32, // all of one byte, and accents
    TYPE_ChineseMark = 64,
    TYPE_Wide = 128, // the same as in Latin, as wide as a Chinese one
    TYPE_Dash = 256, // and quotation marks, and dots
    TYPE_Name = TYPE_Digit | TYPE_Capital | TYPE_Small | TYPE_Underscore,
    TYPE_Any = TYPE_Chinese | TYPE_Latin | TYPE_ChineseMark | TYPE_Wide | TYPE_Dash
};
bool IsTextType(int types, std::string_view text); // each character is of one of these
inline bool IsTextNum(std::string_view text) { return IsTextType(TYPE_Digit, text); }
inline bool IsTextNumOrEnglish(std::string_view text) { return IsTextType(TYPE_Name, text); } // with the underscore
inline bool IsChinaEnglishNumber(std::string_view text) { return IsTextType(TYPE_Name | TYPE_Chinese, text); }
inline bool IsChinaText(std::string_view text) { return IsTextType(TYPE_Chinese, text); }
inline bool IsChinaOrASCIIText(std::string_view text) { return IsTextType(TYPE_Any, text); }

std::string CheckAndReplaceChina(std::string_view text); // "*" for what is neither Chinese nor of one byte
int LogicCharCount(std::string_view text);               // a Chinese character counts as two
std::string Shortened(std::string_view text, int room);  // in that count; "…" stands for what has gone
