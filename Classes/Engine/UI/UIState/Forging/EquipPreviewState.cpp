#include "EquipPreviewState.h"

#include "Engine/Base/Records/Figure.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIState/Role/Figure.h"
#include "Engine/UI/UIState/Role/RolePages.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

enum PREVIEW {
    PREVIEW_Weapon = 1,
    PREVIEW_Clothes,
    PREVIEW_Ride,
    PREVIEW_Wings,
    PREVIEW_MagicWeapon,
    PREVIEW_Footprints,
};

// The thing, with as much of the player as it needs.
Look LookWith(int kind, int shown)
{
    const auto* hero = GetHero();
    if (!hero) return {};
    const Look own = LookOf(*hero, kind != PREVIEW_Weapon, hero->GetJob());
    switch (kind) {
    case PREVIEW_Weapon:
        return {.body = own.body, .weapon = Row<_DBC_SHOW_WEAPON>(shown), .sex = own.sex};
    case PREVIEW_Clothes:
        return {.body = Row<_DBC_SHOW_CLOTHES>(shown), .sex = own.sex};
    case PREVIEW_Wings:
        return {.body = own.body, .wings = Row<_DBC_SHOW_SWING>(shown), .sex = own.sex};
    case PREVIEW_Footprints:
        return {.body = own.body, .weapon = own.weapon, .sex = own.sex};
    default:
        return {};
    }
}

} // namespace

void CEquipPreviewState::registerAllCallFunc() { Bind({{UI_SHOWN, &CEquipPreviewState::SetPreViewTID}}); }

void CEquipPreviewState::SetPreViewTID(int tid)
{
    constexpr stage::Vec ridePlace{245, 250};
    const auto* row = Row<_DBC_ITEM_TEMPLATE>(tid);
    const int kind = row ? int(row->previewKind) : 0;
    const auto shownAs = [&](PREVIEW one) { return kind == one ? int(row->preview) : 0; };
    ShowFigure(Ctrl(), LookWith(kind, row ? int(row->preview) : 0));
    ShowRide(Ctrl(), {.ride = Row<_DBC_SHOW_RIDE>(shownAs(PREVIEW_Ride))}, ridePlace);
    const auto* weapon = Row<_DBC_MAGIC_WEAPON>(shownAs(PREVIEW_MagicWeapon));
    Ctrl("Pic_MagicWeapon").Loop(weapon ? &weapon->animation : nullptr);
    Walk(false);
    m_nFootprints = shownAs(PREVIEW_Footprints);
    Walk(true);
}

void CEquipPreviewState::Walk(bool walks) const
{
    if (m_nFootprints <= 0) return;
    for (const char* foot : {"a", "b"}) Ctrl("Foot_" + tostring(m_nFootprints) + foot).Play(walks);
}
