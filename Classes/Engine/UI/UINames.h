// Notices, message boxes, tips and parameters that several files name. What one file uses is a constant there:
// constexpr NOTICE kBagIsFull{80};
#pragma once

// Rows of "ClientNotice.txt".
enum NOTICE : int {
    NOTICE_NotConnected = 192,
    NOTICE_NoEscort = 226, // no better one has come
};

// Rows of "MsgBoxInfo.txt".
enum BOX : int {
    BOX_Warning = 20017, // any text
    BOX_NoSpace = 20046, // the disk is full
    BOX_DamagedPackage = 20047,
    BOX_Exit = 20074,
    BOX_AttackGuard = 20079,
    BOX_LoginTimeOut = 20128,
    BOX_NewVersion = 20172,
};

// Where a tip shows.
enum TIP : int {
    TIP_Rising = 2,
    TIP_Floating = 256,
};

// Rows of "ClientGlobalParam.txt".
enum Client_GlobalParamID : int {
    PARAM_PickUpRadius = 59, // tiles
};
