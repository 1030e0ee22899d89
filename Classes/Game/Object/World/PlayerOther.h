// Other players and players' companions: a body of up to seven parts, rides and wings.
#pragma once
#include "Game/Object/World/PlayerNPC.h"

class CObject_PlayerOther : public CObject_PlayerNPC {
    KERNEL_CLASS(CObject_PlayerOther)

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
    void SetCharModelEffectID(int) override;
    void SetShowName(const std::string&) override;
    void OnUnderAttack(CObject_PlayerNPC& attacker) override;
    void SetActorNameColor(int colour); // of the first line of his name, 0xRRGGBB
    int GetCommonActorID() const;       // his body, also while he rides or is transformed

    bool IsAutoAttack() const { return m_bAutoAttack; }
    void SetAutoAttack(bool);

    static int GetActorIDBySexAndJob(int sex, int job);

    int m_nRoleID = 0; // as friends, guild and team know him

protected:
    TILE_LIST StandsAmong() const override { return LIST_Players; }
    void OnFall() override;

private:
    bool Rides() const { return m_nRideActorID != -1; }
    int GetRidePlayerActorID(int ride) const; // his body on it; 0 without one
    bool IsCanShowWeapon() const;
    bool IsShowSwing() const;
    int GetWeaponSex() const;
    void RideChanged();

    void DrawLayers(const SBody&);
    static void ClothesLoaded(int64_t owner, int64_t mode);
    void DrawHuman(const SBody&, SENCELAYER);
    void DrawWeapon(const SBody&, SENCELAYER);
    void DrawRidePet(const SBody&, SENCELAYER);
    void DrawSwing(const SBody&, SENCELAYER);
    void DrawGlow(tEntityNode::PART, const AnimationCells*, bool anew, int keep, float scale = 1); // null: none
    void DrawBodyEffect(bool anew);
    void DrawMagicWeapon(bool anew);
    void DrawRideEffect(const SBody&);
    template <class R, class... Set>
    void DrawPart(tEntityNode::PART slot, const R* row, const SBody&, SENCELAYER, Set...);

    int m_nCurrentRideID = 0;
    int m_nOwnActor = -1; // his body while he rides, with its effect
    bool m_bAutoAttack = false;
    int64_t m_nLastFootprint = 0;
};
