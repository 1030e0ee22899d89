// Friends, enemies and other relations.
#pragma once

class CFriendSystem {
public:
    void Release();
};
CFriendSystem* GetFriendSystem();
