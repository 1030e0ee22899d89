// An item that lies on the ground.
#pragma once
#include "Game/Object/World/Character.h"

class CObject_ItemBox : public CObject_Character {
    KERNEL_CLASS(CObject_ItemBox)
    CObject_ItemBox() { SetNpcType(NPC_ItemBox); }
    void Initial(void*) override;
    void SetPosition(fVector3) override;

    int m_nItemTID = 0;
    int m_nOwnerRoleID = 0;    // who may pick it up; 0: anyone
    int m_nExcludedRoleID = 0; // who doesn't by himself
    int m_nPicture = 0;        // row of "equip_res.txt"
    int m_nNameColor = 0;      // 0 to 5
    std::string m_Name;
    int64_t m_nLastRequest = 0; // when the own player last asked for it

protected:
    TILE_LIST StandsAmong() const override { return LIST_Items; }

private:
    void ShowItemBoxPic();
};
