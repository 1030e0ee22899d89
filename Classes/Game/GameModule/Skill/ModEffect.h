// What works on equipment, and on the player for a time.
#pragma once

class CModEffect {
public:
    int Request_BuffDetailInfo();
};
CModEffect* ModEffect();
