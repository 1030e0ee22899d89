// What windows, modules and tables must agree on: named events, numbered notices and message boxes.
#pragma once

enum class UIEvent {
    None,
    AddMiniMapObj,
    AttackState, // see HudData
    AutoMoveEnd,
    ChangeArea,
    ChangeNu,
    CheckUpdate,
    ContinueRemote, // the own player may walk again, if the stick is held
    DownNumChange,  // of the full download
    FoldMenu,       // of the main screen: the player has turned to the world
    GoesToQuest,    // see CQuestObj::SWay
    GoToQuest,      // its number
    GroundTapped,   // the own player is sent there
    HeroState,      // the states that the own player is in
    HeroDied,       // see DeathNews
    HpChange,
    HurtByPlayer, // the own player
    LoadingAssetsChange,
    LoadingAssetsError,
    LoadingChange, // percent
    LoginStatus,
    LvUp,
    MiniMapObjMove,
    MpChange,
    NetChange, // the kind of network: "WIFI", "3G" or "UN_CON"
    OnExpChange,
    PayWait,
    PlayerEnterGame, // a scene: its number, and that of the one before
    posChange,
    RegisterResult,
    RemoveAllMiniMapObj,
    RemoveMiniMapObj,
    Reply, // a handler has taken in a message of the server; its command is the value
    RideState,
    SKILLINFOUPGRADE,
    StopGather,
    SystemText,    // one of the server's places for texts, and the text
    TargetChanged, // of the own player: its client id, or -1
    UpdateActivity,
    UpdateAwardEffect, // an award waits to be taken
    UpdateCheckSign,
    UpdateExtractionIngots,
    UpdateHonour,
    UpdateMagicPower,
    UpDateMoney,
    UpdatePKMode,
    UpdateRide,
    UpdateRoleAttrib,
    UpdateItem,
    UpdateServerList,
    UpdateSocialMask,
    UpdateStoneInfo, // gems
    UpdateSubMenu,   // of the main screen: what is offered has changed
};

// Rows of "ClientNotice.txt".
enum NOTICE : int {
    NOTICE_FriendAsked = 22,
    NOTICE_FriendsAsked = 23,
    NOTICE_NoPassword = 39,
    NOTICE_BagIsFull = 80,
    NOTICE_TooManyCoins = 107,
    NOTICE_OddIngots = 108,
    NOTICE_SkillNotLearnt = 112,
    NOTICE_AreaEntered = 147,
    NOTICE_NoHero = 163,
    NOTICE_BlankInAccount = 165,
    NOTICE_NoAccount = 186,
    NOTICE_NotAgreed = 187,
    NOTICE_RegisterNotConnected = 188,
    NOTICE_NotRegistered = 189,
    NOTICE_RegisterRefused = 190,
    NOTICE_Registered = 191,
    NOTICE_NotConnected = 192,
    NOTICE_NoServer = 193,
    NOTICE_BlankInPassword = 194,
    NOTICE_LoginRefused = 230,
    NOTICE_LowMemory = 237,
    NOTICE_ServerClosed = 243,
    NOTICE_HeroHasFallen = 254,
    NOTICE_Maintenance = 256,
    NOTICE_NotOnCrossServer = 260,
    NOTICE_NoServerList = 272,
};

// Rows of "MsgBoxInfo.txt".
enum BOX : int {
    BOX_DropItem = 20005,
    BOX_DropBuff = 20006,
    BOX_Warning = 20017,         // any text
    BOX_DownloadAll = 20044,     // over Wi-Fi
    BOX_DownloadAllPaid = 20045, // over a line that costs money
    BOX_NoSpace = 20046,         // the disk is full
    BOX_DamagedPackage = 20047,
    BOX_Exit = 20074,
    BOX_AttackGuard = 20079,
    BOX_VipLevel = 20120, // it has risen
    BOX_LoginTimeOut = 20128,
    BOX_LoginWait = 20129,
    BOX_NewVersion = 20172,
};

// Where a tip shows.
enum TIP : int {
    TIP_Rising = 2,
    TIP_Floating = 256,
};

// Rows of "ClientGlobalParam.txt".
enum Client_GlobalParamID : int {
    PARAM_WaitingNotice = 24,   // milliseconds until the player is told that the server is slow
    PARAM_MonsterInterval = 25, // milliseconds between arrivals, and how many arrive at once
    PARAM_MonstersAtOnce = 26,
    PARAM_PlayerInterval = 27,
    PARAM_PlayersAtOnce = 28,
    PARAM_MostStrong = 29,
    PARAM_MostCircle = 30,
    PARAM_MostCircleOfSome = 31, // of equipment that has its own limit
    PARAM_FreeMemory = 34,       // megabytes that pictures leave free
    PARAM_WindowInterval = 35,   // milliseconds between two that load in the background
    PARAM_MapInterval = 36,
    PARAM_ResourceInterval = 37,
    PARAM_EscortNpc = 38,         // the template of who gives them
    PARAM_FootprintInterval = 44, // milliseconds
    PARAM_MostStrongToo = 46,
    PARAM_ScanInterval = 49, // milliseconds between two looks round of the automatic fight
    PARAM_PickUpRadius = 59, // tiles
    PARAM_NoviceLevel = 65,  // above it the player is told what he has earned while he was away
    PARAM_WideScreen = 86,   // points; from this width on controls have other places
};
