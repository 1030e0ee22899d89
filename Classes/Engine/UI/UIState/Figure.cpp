#include "Figure.h"

#include "ClientNet/Source/JsonRecords.h"
#include "Engine/Base/Bits.h"
#include "Engine/Base/Records/Body.h"
#include "Engine/Base/Records/Figure.h"
#include "Engine/Base/Records/Login.h"
#include "Engine/UI/UITables.h"
#include "Game/Object/AccountRoles.h"
#include "Game/Object/CharacterLook.h"
#include "Game/Object/PlayerMySelf.h"

Look LookOf(const CObject_PlayerMySelf& hero)
{
    constexpr int clothes = 202, fashion = 214, wings = 215; // cells of the equipment
    constexpr int hidesFashion = 7;
    int body = IsTrue(hero.GetShowFlags(), hidesFashion) ? -1 : GetEquipItemID(fashion);
    if (body <= 0) body = GetEquipItemID(clothes);
    if (body <= 0) body = CObject_PlayerOther::GetActorIDBySexAndJob(hero.GetSex(), 0);
    body &= 0xFFFF;

    Look look{.body = Row<_DBC_SHOW_CLOTHES>(body), .sex = hero.GetSex()};
    if (!look.body) return {};
    const auto* actor = Row<_DBC_HUMAN_ACTORS>(body);
    if (!actor || actor->dress != 1) look.weapon = Row<_DBC_SHOW_WEAPON>(GetMySelfWeapon(body));
    look.wings = Row<_DBC_SHOW_SWING>(GetEquipItemID(wings));
    if (hero.GetCharModelEffectID() > 0) look.bodyEffect = Row<_DBC_SHOW_BODY_EFFECT>(hero.GetCharModelEffectID());
    return look;
}

Look LookOf(const SelectRoleInfo& role)
{
    const auto* row = Row<_DBC_CREATE_SHOW>(int64_t(role.m_nJob) * 100 + role.m_nSex);
    if (!row || !GetClothes(row->body)) return {};
    return {.body = GetClothes(row->body),
            .weapon = Row<_DBC_SHOW_WEAPON>(row->weapon),
            .wings = Row<_DBC_SHOW_SWING>(row->wings),
            .bodyEffect = Row<_DBC_SHOW_BODY_EFFECT>(row->bodyEffect),
            .weaponEffect = Row<_DBC_SHOW_HAND>(row->weaponEffect)};
}

Look LookOf(const strSendChallageMemInfo& rival)
{
    const auto* body = GetClothes(rival.nModeId & 0xFFFF);
    if (!body) return {};
    return {.body = body, .weapon = Row<_DBC_SHOW_WEAPON>(GetWeapon(body->id, rival.nWeaponApper)), .sex = rival.nSex};
}

void CFigure::Show(const CtrlRef& place, const Look& look, const LoopWay& way) const
{
    const auto show = [&](const char* picture, const auto* row, const LoopWay& how) {
        if (picture) place[picture].Loop(row ? &row->animation : nullptr, how);
    };
    LoopWay effect = way;
    effect.mirrored = false;
    show(m_Pictures.wings, look.wings, way);
    show(m_Pictures.head, look.head, way);
    show(m_Pictures.bodyEffect, look.bodyEffect, effect);
    show(m_Pictures.weaponEffect, look.weaponEffect, way);
    show(m_Pictures.body, look.body, way);
    if (!m_Pictures.weapon) return;
    AnimationCells weapon = look.weapon ? look.weapon->animation : AnimationCells();
    if (look.sex != 0 && look.weapon) weapon.sheet = look.weapon->womensSheet;
    place[m_Pictures.weapon].Loop(look.weapon ? &weapon : nullptr, way);
}
