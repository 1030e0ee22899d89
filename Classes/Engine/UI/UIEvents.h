// Named events: news that are no reply of the server's. Sorted, and only what one file raises and another hears.
#pragma once

enum class UIEvent : int {
    None,
    AskAgain,       // the line is back, or a new day has begun
    AttackState,    // see HudData
    AttribChange,   // of the own player: its number, by how much, and whether a line floats up; else the chat has it
    ChangeArea,     // its name; it may be safe there
    ChangeNu,       // his anger
    ChangeSpeed,    // milliseconds in which the own player walks a tile
    ChatHeard,      // what somebody says on a channel, as it is written
    ChatLine,       // the list that has a new one
    CheckUpdate,    // what the login window says of it
    ChooseForWheel, // see HudData
    ContinueRemote, // the own player may walk again, if the stick is held
    DownNumChange,  // of the full download
    FoldMenu,       // of the main screen: the player has turned to the world
    GoesToQuest,    // see CQuestObj::SWay
    GuildContribution,
    GuildNotice,   // the leader has written another one
    HeroDied,      // see DeathNews
    HeroGrew,      // a new level or a rebirth: more may be open to him now, or meant for him
    HeroState,     // the states that the own player is in
    HpChange,      // of anybody: now, at most, his client id; MpChange likewise
    HudMode,       // see HudData
    HurtByPlayer,  // the own player
    LearnNewSkill, // its id
    LoadingAssetsChange,
    LoadingAssetsError,
    LoadingChange, // percent
    LoginStatus,
    LvUp, // the own player has another level
    MpChange,
    NetChange, // the kind of network: "WIFI", "3G" or "UN_CON"
    OnExpChange,
    OwnMood, // he has written another one
    PayWait,
    PlayerEnterGame, // a scene: its number, and that of the one before. A return after a lost line is no entry
    posChange,       // the own player stands on another tile
    RegisterResult,
    Reply,            // a handler has taken in a message of the server; its command is the value
    RideState,        // whether the own player rides
    SkillCD,          // its id, and how long it cools down in milliseconds
    SKILLINFOUPGRADE, // a skill of his has another level
    StopGather,
    SystemText,    // a TEXT_PLACE, and the text
    TalkLine,      // a new one of the private talk that is on screen, as it is written
    TargetChanged, // of the own player: its client id, or -1
    UpdateAchieve, // the achievement that he has just finished
    UpdateAchievePoint,
    UpdateAchieveTitle, // he wears another one
    UpdateActivity,     // the points that he has earned today
    UpdateAwardEffect,  // an award waits to be taken
    UpdateCheckSign,    // on which days he has signed in
    UpdateExtractionIngots,
    UpdateHeroInfo, // a companion's number
    UpdateHonour,
    UpdateItem,
    UpdateMagicPower,
    UpDateMoney,
    UpdateNotices, // those that wait for him; the type of one that is new behind their button, or 0
    UpdatePKMode,
    UpdateQuestInfo, // the quests that he has or may accept
    UpdateRide,
    UpdateRoleAttrib,
    UpdateServerList,
    UpdateSettings,   // other than in their window
    UpdateSocialMask, // his small switches: what others may see of him, what he has taken
    UpdateStoneInfo,  // gems
    UpdateSubMenu,    // of the main screen: what is offered has changed
    VoiceOver,        // a clip has ended, or has been ended
};
