// Research.
#pragma once

class CModResearch {
public:
    int Request_Research_List();
    int Request_Research_Upgrade(int research);
    int Request_Research_Add_List(int value);
};
CModResearch* ModResearch();
