// JSON from outside: a value's kind is checked before it is read, or jsoncpp throws.
#pragma once
#include <json/json.h>

std::optional<Json::Value> ParseJson(const std::string& text); // nothing for what is no JSON
