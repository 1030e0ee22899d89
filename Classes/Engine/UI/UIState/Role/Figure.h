// A person in a window: pictures that lie over each other, one for each part that moves.
#pragma once
#include "Engine/UI/UIPiece.h"

class CObject_PlayerMySelf;
class Hero_Obj;
struct OtherPlayer;
struct _DBC_RIDE;
struct _OtherHeroAttribute;
struct _DBC_SHOW_BODY_EFFECT;
struct _DBC_SHOW_CLOTHES;
struct _DBC_SHOW_HAND;
struct _DBC_SHOW_HEAD;
struct _DBC_SHOW_RIDE;
struct _DBC_SHOW_RIDE_EFFECT;
struct _DBC_SHOW_SWING;
struct _DBC_SHOW_WEAPON;
struct SelectRoleInfo;
struct strSendChallageMemInfo;

// What one sees of him. Null: nothing there.
struct Look {
    const _DBC_SHOW_CLOTHES* body = nullptr;
    const _DBC_SHOW_WEAPON* weapon = nullptr;
    const _DBC_SHOW_SWING* wings = nullptr;
    const _DBC_SHOW_HEAD* head = nullptr;
    const _DBC_SHOW_BODY_EFFECT* bodyEffect = nullptr;
    const _DBC_SHOW_HAND* weaponEffect = nullptr;
    int sex = 0;
};

// One rule for each kind of wearer. Empty when there is no picture of his clothes.
// In fashion unless he hides it; without any clothes as somebody of this job.
Look LookOf(const CObject_PlayerMySelf&, bool inFashion = true, int job = 0);
Look LookOf(const Hero_Obj&);               // a companion
Look LookOf(const OtherPlayer&);            // whom one looks at
Look LookOf(const _OtherHeroAttribute&);    // his companion
Look LookOf(const SelectRoleInfo&);         // a character to choose or to create: what his job wears
Look LookOf(const strSendChallageMemInfo&); // a rival in the arena

// Whose look is given as rows of the tables of figures. 0: nothing there.
struct LookRows {
    int clothes = 0, weapon = 0, glow = 0, gleam = 0; // of the body and of the weapon
};
Look LookOf(const LookRows&);

struct SeatLook;
LookRows RowsOf(const SeatLook&);
// Who holds a post, in the pictures of its number. Nobody: the seat waits for somebody who looks like that.
void ShowSeat(const CtrlRef& window, int seat, stage::Vec at, const std::string& name, const LookRows&, bool mirrored);

class CFigure {
public:
    // The controls, below the one that is given to Show.
    struct Pictures {
        const char *body = nullptr, *weapon = nullptr, *wings = nullptr, *head = nullptr, *bodyEffect = nullptr,
                   *weaponEffect = nullptr;
    };
    constexpr explicit CFigure(const Pictures& pictures) : m_Pictures(pictures) {}
    void Show(const CtrlRef& place, const Look&, const LoopWay& = {}) const;

private:
    const Pictures m_Pictures;
};

// A ride. Some want to stand elsewhere than most.
struct RideLook {
    const _DBC_SHOW_RIDE* ride = nullptr;
    const _DBC_SHOW_RIDE_EFFECT* glow = nullptr;
};
RideLook LookOf(const _DBC_RIDE&, bool glows);
struct RidePictures {
    const char *ride = "Static_Ride_Modle", *glow = "Static_Ride_Modle_Effect";
};
void ShowRide(const CtrlRef& panel, const RideLook&, stage::Vec place, const RidePictures& = {});
