#include "ServerList.h"

#include "Engine/Base/DataBaseSystem.h"
#include "Engine/Base/Json.h"
#include "Engine/Base/TableNames.h"
#include "Engine/Base/Text.h"
#include "Stage/Log.h"

namespace {

struct Column {
    const char *name, *web, *platform; // in the table and in both dialects; null: 0
    bool isText = false, needed = false;
};

constexpr Column kColumns[] = {
    {"#index", "autoId", "num"},
    {"id", "serverId", "num", false, true},
    {"name", "serverName", "name", true},
    {"serverstatue", "status", "status"},
    {"ip", "gateIp", "tel_ip", true, true},
    {"port", "gatePort", "port"},
    {"isingot", "recharge", "stop_pay"},
    {"areaid", "zoneId", "areaid"},
    {"areaname", "zoneName", "areaname", true},
    {"mergeid", "mergeSid", nullptr},
};

std::string Header()
{
    std::string types, names;
    for (const Column& column : kColumns) {
        types += (types.empty() ? "" : "\t") + std::string(column.isText ? "STRING" : "INT");
        names += (names.empty() ? "" : "\t") + std::string(column.name);
    }
    return types + "\n" + names + "\n";
}

// What is missing, or of another kind, is 0 or empty; nobody reaches a server without number or address.
std::optional<std::string> RowOf(const Json::Value& server, ServerListFrom from)
{
    if (!server.isObject()) return std::nullopt;
    std::string row;
    for (const Column& column : kColumns) {
        const char* member = from == ServerListFrom::Web ? column.web : column.platform;
        const Json::Value value = member ? server[member] : Json::Value();
        std::string cell = value.isConvertibleTo(Json::stringValue) ? value.asString() : "";
        if (!column.isText) cell = tostring(ToInt(cell)); // some write their numbers as texts
        if (column.needed && (cell.empty() || cell == "0")) return std::nullopt;
        std::ranges::replace_if(cell, [](char c) { return c == '\t' || c == '\n' || c == '\r' || c == '\0'; }, ' ');
        row += (row.empty() ? "" : "\t") + cell;
    }
    return row + "\n";
}

} // namespace

bool LoadServerTable(const std::string& text) { return CDataBaseSystem::ReLoadData(TBL_server, text, "server.txt"); }

bool LoadServerList(const std::string& json, ServerListFrom from)
{
    const auto list = ParseJson(json);
    if (!list || !list->isArray()) return false;
    Json::StreamWriterBuilder inOneLine;
    inOneLine["indentation"] = "";
    std::string text = Header();
    for (const Json::Value& server : *list) {
        if (const auto row = RowOf(server, from))
            text += *row;
        else
            stage::Log::line("the list of servers has a faulty entry: %s",
                             Json::writeString(inOneLine, server).c_str());
    }
    LoadServerTable(text);
    return true;
}
