#include "Figure.h"

#include "ClientNet/Source/JsonRecords.h"
#include "Engine/Base/Bits.h"
#include "Engine/Base/Records/Body.h"
#include "Engine/Base/Records/Figure.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Records/Login.h"
#include "Engine/Base/Records/Ride.h"
#include "Engine/UI/UITables.h"
#include "Game/Object/Companion/HeroSystem.h"
#include "Game/Object/Item/ItemKind.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Login/AccountRoles.h"
#include "Game/Object/OtherPlayer/OtherPlayer.h"
#include "Game/Object/Role/Seats.h"
#include "Game/Object/World/CharacterLook.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

int ShownAs(const CObject_Item* item)
{
    const auto* row = item ? item->GetTemplate() : nullptr;
    return row ? int(row->show) : 0;
}

bool IsDress(int body)
{
    const auto* row = Row<_DBC_HUMAN_ACTORS>(body);
    return !row || row->dress != 0;
}

// A dress hides the weapon, fashion the headgear.
template <class F> Look Dressed(int body, int effect, int sex, F worn)
{
    Look look{.body = Row<_DBC_SHOW_CLOTHES>(body & 0xFFFF), .sex = sex};
    if (!look.body) return {};
    const int phantom = ShownAs(worn(ITEM_Phantom)), headgear = ShownAs(worn(ITEM_Headgear));
    if (!IsDress(look.body->id))
        look.weapon = Row<_DBC_SHOW_WEAPON>(phantom > 0 ? phantom : ShownAs(worn(ITEM_Weapon)));
    look.wings = Row<_DBC_SHOW_SWING>(ShownAs(worn(ITEM_Wings)));
    if (headgear > 0 && !worn(ITEM_Fashion)) look.head = Row<_DBC_SHOW_HEAD>(int64_t(headgear) + (sex == 1));
    look.bodyEffect = Row<_DBC_SHOW_BODY_EFFECT>(effect & 0xFFFF);
    return look;
}

} // namespace

Look LookOf(const CObject_PlayerMySelf& hero, bool inFashion, int job)
{
    constexpr int hidesFashion = 7;
    int body = inFashion && !IsTrue(hero.GetShowFlags(), hidesFashion) ? GetEquipItemID(WORN_Fashion) : -1;
    if (body <= 0) body = GetEquipItemID(WORN_Clothes);
    if (body <= 0) body = CObject_PlayerOther::GetActorIDBySexAndJob(hero.GetSex(), job);
    body &= 0xFFFF;

    Look look{.body = Row<_DBC_SHOW_CLOTHES>(body), .sex = hero.GetSex()};
    if (!look.body) return {};
    const auto* actor = Row<_DBC_HUMAN_ACTORS>(body);
    if (!actor || actor->dress != 1) look.weapon = Row<_DBC_SHOW_WEAPON>(GetMySelfWeapon(body));
    look.wings = Row<_DBC_SHOW_SWING>(GetEquipItemID(WORN_Wings));
    if (hero.GetCharModelEffectID() > 0) look.bodyEffect = Row<_DBC_SHOW_BODY_EFFECT>(hero.GetCharModelEffectID());
    return look;
}

Look LookOf(const Hero_Obj& hero)
{
    const auto worn = [&hero](ITEM kind) { return hero.GetHeroItemByPos(Hero_Obj::GetUIPOS(kind, 0) + 1); };
    int body = ShownAs(worn(ITEM_Fashion));
    if (body <= 0) body = ShownAs(worn(ITEM_Clothes));
    if (body <= 0) body = CObject_PlayerOther::GetActorIDBySexAndJob(hero.sex, 0);
    Look look = Dressed(body, hero.bodyEffect, hero.sex, worn);
    if (look.body && IsDress(look.body->id)) look.head = nullptr;
    return look;
}

Look LookOf(const OtherPlayer& player)
{
    const int look = player.GetLook();
    return Dressed(look, look >> 16, player.sex,
                   [](ITEM kind) { return FindIn(RoleData<KnownItems>().targetPlayerItems, kind, 0); });
}

Look LookOf(const _OtherHeroAttribute& hero)
{
    if (hero.job == 0) return {}; // there is none
    const int body = hero.body > 0 ? hero.body : CObject_PlayerOther::GetActorIDBySexAndJob(hero.sex, hero.job);
    return Dressed(body, body >> 16, hero.sex,
                   [](ITEM kind) { return FindIn(RoleData<KnownItems>().otherHeroItems, kind, 0); });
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

Look LookOf(const LookRows& rows)
{
    const auto* clothes = Row<_DBC_SHOW_CLOTHES>(rows.clothes);
    if (!clothes) return {};
    return {.body = clothes,
            .weapon = Row<_DBC_SHOW_WEAPON>(rows.weapon),
            .bodyEffect = Row<_DBC_SHOW_BODY_EFFECT>(rows.glow),
            .weaponEffect = Row<_DBC_SHOW_HAND>(rows.gleam)};
}

LookRows RowsOf(const SeatLook& look)
{
    return {look.body & 0xFFFF, look.weapon & 0xFFFF, look.body >> 16 & 0xFFFF, look.weapon >> 16 & 0xFFFF};
}

void ShowSeat(const CtrlRef& window, int seat, stage::Vec at, const std::string& name, const LookRows& look,
              bool mirrored)
{
    const auto control = [seat](const char* what) { return what + std::to_string(seat); };
    const std::string body = control("Pic_Modle"), weapon = control("Pic_Weapon"), glow = control("Pic_ModleEffect"),
                      gleam = control("Pic_WeaponEffect");
    window[control("StaticText_Name")].Caption(name.empty() ? "虚位以待" : name);
    for (const auto& part : {body, weapon, gleam}) window[part].Set<ATTR_POS>(at);
    window[glow].Set<ATTR_POS>(at - stage::Vec{0, 20});
    const CFigure figure(
        {.body = body.c_str(), .weapon = weapon.c_str(), .bodyEffect = glow.c_str(), .weaponEffect = gleam.c_str()});
    figure.Show(window, LookOf(look), {.mirrored = mirrored});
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

RideLook LookOf(const _DBC_RIDE& ride, bool glows)
{
    return {Row<_DBC_SHOW_RIDE>(ride.show), glows ? Row<_DBC_SHOW_RIDE_EFFECT>(ride.effect) : nullptr};
}

void ShowRide(const CtrlRef& panel, const RideLook& look, stage::Vec place, const RidePictures& pictures)
{
    switch (look.ride ? int(look.ride->id) : 0) {
    case 7:
        place.y += 15;
        break;
    case 9:
    case 16:
        place.x += 100;
        break;
    case 28:
    case 36:
        place.y += 60;
        break;
    default:
        break;
    }
    const auto show = [&](const char* picture, const auto* row) {
        panel[picture].Set<ATTR_POS>(place);
        panel[picture].Loop(row ? &row->animation : nullptr);
    };
    show(pictures.ride, look.ride);
    show(pictures.glow, look.glow);
}
