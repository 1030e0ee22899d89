// The publisher's list of servers on its way into the table that everybody reads.
#pragma once

enum class ServerListFrom { Web, Platform }; // two dialects

// False when the text is no list; then the table stays. A server with a faulty entry is left out.
bool LoadServerList(const std::string& json, ServerListFrom from);
bool LoadServerTable(const std::string& text); // the table's own form
