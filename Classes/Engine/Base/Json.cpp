/*
 * Parses a text with jsoncpp and turns both kinds of failure, a false result and an exception,
 * into an empty optional.
 */
#include "Json.h"

std::optional<Json::Value> ParseJson(const std::string& text)
{
    Json::CharReaderBuilder builder;
    builder["collectComments"] = false;
    const std::unique_ptr<Json::CharReader> reader(builder.newCharReader());
    Json::Value value;
    try {
        if (reader->parse(text.data(), text.data() + text.size(), &value, nullptr)) return value;
    } catch (const Json::Exception&) { // nested too deep
    }
    return std::nullopt;
}
