// A person in a window: pictures that lie over each other, one for each part that moves.
#pragma once
#include "Engine/UI/UIPiece.h"

class CObject_PlayerMySelf;
struct _DBC_SHOW_BODY_EFFECT;
struct _DBC_SHOW_CLOTHES;
struct _DBC_SHOW_HAND;
struct _DBC_SHOW_HEAD;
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
Look LookOf(const CObject_PlayerMySelf&);
Look LookOf(const SelectRoleInfo&);         // a character to choose or to create: what his job wears
Look LookOf(const strSendChallageMemInfo&); // a rival in the arena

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
