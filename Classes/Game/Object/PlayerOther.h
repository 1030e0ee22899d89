// Other players and players' companions: a body of up to seven parts, rides and wings.
#pragma once
#include "Game/Object/PlayerNPC.h"

class CObject_PlayerOther : public CObject_PlayerNPC {
    KERNEL_CLASS(CObject_PlayerOther)

    CObject_PlayerOther();
    ~CObject_PlayerOther() override;
    void Initial(void*) override;
    void Tick() override;
    void CreateRenderInterface() override;
    void SetPosition(fVector3) override;
    void UpdateBody(const SBody&) override;
    void SetActorID(int) override;
    void SetSwingActor(int id, bool redraw) override;
    void RidePetOn(int ride) override;
    void RidePetDown() override;
    void SetCurrentRideID(int) override;
    int GetCurrentRideID() const override { return m_nCurrentRideID; }
    void SetRunFlag(bool run) override;
    bool IsWeapon() const;              // he shows one
    void SetActorNameColor(int colour); // of the first line of his name, 0xRRGGBB

    bool IsAutoAttack() const { return m_bAutoAttack; }
    void SetAutoAttack(bool);

    static int GetActorIDBySexAndJob(int sex, int job);
    static const std::vector<CObject_PlayerOther*>& All();

protected:
    TILE_LIST StandsAmong() const override { return LIST_Players; }

    int m_nCurrentRideID = 0;
    bool m_bAutoAttack = false;
};
