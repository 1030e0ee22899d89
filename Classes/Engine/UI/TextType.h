// Which characters a text may hold, and how much room it takes in a count.
#pragma once

bool IsTextType(int types, std::string_view text); // each character is of one of these types, a bit each
inline bool IsTextNum(std::string_view text) { return IsTextType(1, text); }
inline bool IsTextNumOrEnglish(std::string_view text) { return IsTextType(15, text); } // with the underscore
inline bool IsChinaEnglishNumber(std::string_view text) { return IsTextType(31, text); }
inline bool IsChinaText(std::string_view text) { return IsTextType(16, text); }
inline bool IsChinaOrASCIIText(std::string_view text) { return IsTextType(496, text); }

std::string CheckAndReplaceChina(std::string_view text); // "*" for what is neither Chinese nor of one byte
int LogicCharCount(std::string_view text);               // a Chinese character counts as two
std::string Shortened(std::string_view text, int room);  // in that count; "…" stands for what has gone
