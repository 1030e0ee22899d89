// Notices, message boxes, pictures, pages, tips and parameters that several files name. What one file uses is a
// constant there: constexpr NOTICE kNoPassword{39};
#pragma once

// Rows of "ClientNotice.txt".
enum NOTICE : int {
    NOTICE_TooSoon = 1,
    NOTICE_NoName = 4,
    NOTICE_StillRuns = 49, // what he does with all pieces at once
    NOTICE_InTrade = 56,
    NOTICE_NameRefused = 61,
    NOTICE_Incomplete = 83,
    NOTICE_BagIsFull = 99,
    NOTICE_HasStall = 121,
    NOTICE_OnStall = 122,
    NOTICE_BatchRuns = 150,
    NOTICE_NoRoom = 156, // in the bag
    NOTICE_BlankInName = 165,
    NOTICE_NotConnected = 192,
    NOTICE_NotHere = 196,
    NOTICE_NoEscort = 226, // no better one has come
    NOTICE_HowMany = 270,
};

// Rows of "MsgBoxInfo.txt".
enum BOX : int {
    BOX_DropItem = 20005,
    BOX_Warning = 20017,  // any text
    BOX_Proposal = 20029, // of marriage
    BOX_Wedding = 20030,  // to which he is invited
    BOX_FindGuild = 20037,
    BOX_MasterCalls = 20041,
    BOX_NoSpace = 20046, // the disk is full
    BOX_DamagedPackage = 20047,
    BOX_FinishSweep = 20054,
    BOX_Exit = 20074,
    BOX_AttackGuard = 20079,
    BOX_NextFloor = 20083,
    BOX_GuildCalls = 20086,
    BOX_Union = 20097,        // that another guild offers
    BOX_UnionEnded = 20098,   // by an allied guild
    BOX_TooFewIngots = 20108, // so many; the answer leads to the recharge
    BOX_NeedsRebirth = 20119,
    BOX_VipLevel = 20120, // has risen
    BOX_LoginTimeOut = 20128,
    BOX_SellsValuable = 20152,
    BOX_Destroys = 20155, // what the other piece is made of
    BOX_GoToStalls = 20161,
    BOX_BindsMagicWeapon = 20169,
    BOX_NewVersion = 20172,
};

// Pictures that lie over what is in a cell.
enum PIC : int {
    PIC_Refused = 11003, // not for him, not yet his, worn out
    PIC_Red = 11004,
};

// Pages of the role window.
enum ROLE_PAGE : int {
    ROLE_Himself,
    ROLE_Ride,
    ROLE_Companions,
    ROLE_SoulStones,
};

// Where a tip shows: two of the places that Game/Object/Notice/TextPlaces.h has.
enum TIP : int {
    TIP_Rising = 2,
    TIP_Floating = 256,
};

// Rows of "ClientGlobalParam.txt".
enum Client_GlobalParamID : int {
    PARAM_ExpBead = 40,
    PARAM_MostSingle = 42, // at once, of what can't be stacked
    PARAM_ValuableLevel = 50,
    PARAM_MostRebirths = 55,
    PARAM_PickUpRadius = 59, // tiles
};
