// What stands over a head: names, titles, the guild, and a mark for quests.
#pragma once
#include "Stage/Node.h"

class CObject_PlayerNPC;

// Drawn from the character's values.
class CNPCName {
public:
    explicit CNPCName(CObject_PlayerNPC& owner) : m_Owner(owner) {}
    void Draw(); // anew, after one of them has changed
    void SetPosition(stage::Vec);
    void SetVisible(bool);

private:
    [[maybe_unused]] CObject_PlayerNPC& m_Owner;
};

class CNPCHeadTip {
public:
    void UpdateHeadState(int state, stage::Vec place); // 1 to 3
    void SetPosition(stage::Vec);
};
