// Which servers there are to choose from, in the order in which the player sees them.
#pragma once

struct _DBC_SERVER;

// Pointers into the table: good until it is replaced.
using Servers = std::vector<const _DBC_SERVER*>;

Servers SortArea();                          // one server for each area, the highest area first
Servers SortServer(int area);                // all of an area, the latest first
const _DBC_SERVER* GetMaxServer();           // the latest, or null
const _DBC_SERVER* GetRecommended(int area); // the last in the publisher's list
