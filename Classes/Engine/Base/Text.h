// Texts, numbers as text and small packed numbers. Every text in memory is UTF-8.
#pragma once

// The only door for what may be GBK. Some short texts could be either: then the coding that the source usually has
// decides. From any thread.
enum class Coding { GBK, UTF8 };
std::string GBKToUtf8(std::string bytes, Coding usual);
inline std::string UTF8ToGBK(std::string text) { return text; } // texts leave as they are

std::string tostring(int64_t value, int width = 0, char fill = '0');
// The same by its older names.
inline std::string FormatIntNum(int value, int width, char fill) { return tostring(value, width, fill); }
inline std::string toCCString(int64_t value, int width, char fill) { return tostring(value, width, fill); }

std::string tofstring(float value);   // two decimals
int64_t _atol(std::string_view text); // stops at the ends of its type
int ToInt(std::string_view text);     // likewise
float ToFloat(std::string_view text); // the number that a text begins with, in any locale

std::string strReplace(std::string_view text, std::string_view from, std::string_view to);
std::vector<std::string> split(std::string_view text, std::string_view separator); // without empty pieces
// Cuts at each of the separators, or at all of them as one text. The pieces are views into the text.
std::vector<std::string_view> ZRU_ConvertStringToVector(std::string_view text, std::string_view separators,
                                                        bool anyOf = true, bool skipEmpty = true);
// Takes the next line out of the rest; empty lines behind it are skipped, a zero byte ends the text.
bool ZRU_GetLineFromMemory(std::string_view& rest, std::string_view& line);
std::string get_file_path(std::string_view directory, std::string_view name);
bool IsFileName(std::string_view name); // leads to no other folder

bool ZRU_CheckStringValid(std::string_view name); // typed by a player: without blanks and marks
uint32_t compute_value(std::string_view text);    // a hash for which "A" is "a"
std::string Md5(std::string_view text);           // 32 lower-case hex digits

char Value2Ascii(int value);                                      // an upper-case hex digit
int Ascii2Value(char digit);                                      // 63 for what is none
std::string Binary2String(std::string_view bytes);                // in hex digits
std::string String2Binary(std::string_view escaped, size_t most); // without its escapes; not the way back

inline int Short2Int(int high, int low) { return int(uint32_t(high) << 16 | uint16_t(low)); }
inline void Int2Short(int value, short& high, short& low) { high = short(value >> 16), low = short(value); }
inline int BYTE2Int(uint8_t a, uint8_t b, uint8_t c, uint8_t d)
{
    return int(uint32_t(a) << 24 | uint32_t(b) << 16 | uint32_t(c) << 8 | d);
}
inline void Int2BYTE(int value, uint8_t& a, uint8_t& b, uint8_t& c, uint8_t& d)
{
    a = uint8_t(value >> 24), b = uint8_t(value >> 16), c = uint8_t(value >> 8), d = uint8_t(value);
}
