// Fights by itself for the own player, and looks after his companions.
#pragma once

class CObject_PlayerMySelf;
class CObject_PlayerNPC;

class CAI_PlayerMySelf {
public:
    explicit CAI_PlayerMySelf(CObject_PlayerMySelf& owner) : m_Owner(owner) {}
    void Logic();
    static void HeroLogic(); // drinks for the companions

private:
    [[maybe_unused]] CObject_PlayerMySelf& m_Owner;
};

bool IsSpecialObj(int monster);             // by its template: nothing to fight
bool IsNotSelectObj(int monster);           // by its template: it can't even be chosen
bool IsAttackObj(int object);               // may the own player attack it?
bool CanBeChosen(const CObject_PlayerNPC&); // as a target
