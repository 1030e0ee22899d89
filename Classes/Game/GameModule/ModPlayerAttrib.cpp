// Single values of characters that the server changes.
#include "ClientNet/Source/Format.h"
#include "Engine/UI/UIObjectManager.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/PlayerMySelf.h"

void CModPlayer::Handle_SetAttribInt(Skip, CObject_PlayerNPC& who, int attribute, int value)
{
    enum { Hp = 7, AchievePoint = 70, ExtractionIngots = 75, MagicWeapon = 115 };
    switch (attribute) {
    case Hp:
        who.SetHp(value);
        break;
    case AchievePoint:
    case ExtractionIngots:
        if (who.IsMySelf()) GetHero()->SetAttrib(attribute, value);
        break;
    case MagicWeapon:
        who.SetMagicWeaponActor(value);
        who.UpdateModle(-1, false);
        break;
    default:
        break;
    }
}
