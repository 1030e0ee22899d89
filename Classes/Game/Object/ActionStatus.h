// What the own player does when he is asked to act on something, to attack, to pick up or to go.
#pragma once
#include "Game/Object/TileGrid.h"

class CObject_PlayerMySelf;

struct CActionMsg {
    enum KIND { None, Act, AttackPlayer, PickUp, GoTo } kind = None;
    int object = -1;
    int x = 0, y = 0; // map points, for GoTo
};

class CActionStatusMachine {
public:
    explicit CActionStatusMachine(CObject_PlayerMySelf& owner) : m_Owner(owner) {}
    bool OnMsg(const CActionMsg&); // false: refused
    bool StartMove();              // to his destination; false when he can't

private:
    [[maybe_unused]] CObject_PlayerMySelf& m_Owner;
};
