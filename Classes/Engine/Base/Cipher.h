// Enciphered resources begin with a marker. Tables and pictures share it and the key, not what is enciphered.
#pragma once

constexpr std::string_view kCipherMarker = "tpwxencrypt";
constexpr size_t kCipherKeySize = 32;

const std::string* ResourceKey();       // null without a key of the right length, which is logged once
bool DeEncryptText(std::string& table); // takes the marker off as well; false: it stays unreadable
