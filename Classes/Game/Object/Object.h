// What stands in the world.
#pragma once
#include "Engine/Base/Kernel.h"

class CObject : public tNode {
    KERNEL_CLASS(CObject)
};
class CObject_Map : public CObject {
    KERNEL_CLASS(CObject_Map)
};
class CObject_Dynamic : public CObject_Map {
    KERNEL_CLASS(CObject_Dynamic)
};
class CObject_Character : public CObject_Dynamic {
    KERNEL_CLASS(CObject_Character)

    static bool IsNewShowCloth(int clothes);
};
class CObject_TelePort : public CObject_Character {
    KERNEL_CLASS(CObject_TelePort)
};
class CObject_ItemBox : public CObject_Character {
    KERNEL_CLASS(CObject_ItemBox)
};
class CObject_SpecialNPC : public CObject_Character {
    KERNEL_CLASS(CObject_SpecialNPC)
};
class CObject_PlayerNPC : public CObject_Character {
    KERNEL_CLASS(CObject_PlayerNPC)
};
class CObject_PlayerOther : public CObject_PlayerNPC {
    KERNEL_CLASS(CObject_PlayerOther)
};
class CObject_PlayerMySelf : public CObject_PlayerOther {
    KERNEL_CLASS(CObject_PlayerMySelf)

    int m_nRoleID = 0;
    int m_nSceneKind = -1;
    bool m_bCrossServer = false; // plays on another server for a while

    std::string m_strAccount, m_strName;
    int GetLevel() const { return m_nLevel; }
    int GetCircle() const;    // how often he was reborn
    int GetShowFlags() const; // what the player wants to be seen of him

    int m_nLevel = 0, m_nVipLevel = 0, m_nIngot = 0;
    int64_t m_nCreateTime = 0;
};

CObject_PlayerMySelf* GetHero(); // null before a scene is entered
