// A decoration of the scene that the server puts up.
#pragma once
#include "Game/Object/World/Character.h"

class CObject_SpecialNPC : public CObject_Character {
    KERNEL_CLASS(CObject_SpecialNPC)
    ~CObject_SpecialNPC() override;
    void Initial(void*) override;
    void SetModleID(int id) { m_nModelID = id; }
    void StartPlay(tagPOINT tile);
    void Cover(); // its tile, when it is a roof; again when the map has been loaded meanwhile

private:
    bool IsRoof() const;
    void Uncover();

    int m_nModelID = 0;
    tagPOINT m_Covers = kNoTile; // a tile that only it covers
};
