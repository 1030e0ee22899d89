// The bar over a head, and what flies up from it: damage, gains, money.
#pragma once
#include "Stage/Node.h"

class CObject_PlayerNPC;

class CBloodProcess {
public:
    explicit CBloodProcess(CObject_PlayerNPC& owner) : m_Owner(owner) {}
    void SetPosition(stage::Vec);
    void SetVisible(bool);
    void UpdateProcess(int hp, int most);
    void SetHpNumber(int hp, int most);

    void BloodChanged(int by);
    void BloodDodge();
    void BloodCrit();
    void EXPChanged(int by);
    enum GAIN { Exp, Coin, Gold, BindGold };
    void BloodAdd(GAIN, int64_t, bool queued); // queued: one after the other
    void Tick();

private:
    [[maybe_unused]] CObject_PlayerNPC& m_Owner;
};
