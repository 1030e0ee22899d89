// The player's settings, each with its default. Stored values go by their place here, so a new one stands last, and in
// SystemNumbers (StoredSettings.cpp). Names are old: where one misleads, it says what it does now, as the settings'
// window words it. "No effect": it is stored, and our layout leaves it out.
SETTING(ShowAllInfo, 0) // no effect
SETTING(ShowRoleName, 1)
SETTING(ShowMonsterName, 1)
SETTING(ShowHp, 1)
SETTING(ShowItemName, 1)
SETTING(OffScreenVibration, 0) // a notice when the bag is nearly full
SETTING(OffFlushEffect, 0)     // no flashes when he is hurt
SETTING(HideWeapon, 0)         // nobody's is drawn in the world, likewise the next one
SETTING(HideFootprint, 0)
SETTING(CloseBlackGroundMusic, 0) // no effect, like the next one: CSoundInfor has them, for all his characters
SETTING(CloseGameAudio, 0)
SETTING(CloseJoinRank, 0)    // the effects of rage are off
SETTING(RefuseAddFriend, 1)  // his own voice is played to him when it comes back
SETTING(RefuseApprentice, 0) // no effect
SETTING(RefuseTrade, 0)      // hides wings
SETTING(CloseNewMan, 0)      // no lessons
SETTING(RefuseChat, 0)       // hides titles and the names of guilds
SETTING(RefuseWedding, 0)    // no effect, like the next one
SETTING(RefuseCllectAnger, 0)
SETTING(AllEquipment, 1) // one of these six: from which level on he picks up equipment by himself
SETTING(Equipment35, 0)
SETTING(Equipment40, 0)
SETTING(Equipment45, 0)
SETTING(Equipment50, 0)
SETTING(Equipment55, 0)
SETTING(MaterialEquipment, 0) // no effect, like the next two
SETTING(ExperienceEquipment, 0)
SETTING(Money, 0)
SETTING(SustainedDrug, 1)        // he picks up drugs that heal over time
SETTING(InstantReturndrugs, 1)   // and those that heal at once
SETTING(ItemTooltip, 0)          // no effect
SETTING(IntelligentSeptember, 1) // skills that he uses by himself, by his job (AutoFightRules.cpp), like the next two
SETTING(Knifekill, 1)
SETTING(Automaticflame, 1)
SETTING(AutomaticDefence, 1) // no effect
SETTING(AutomaticCounter, 0) // he hits back
SETTING(UseAngerDan, 0)      // he takes pills against a lack of rage
SETTING(WinnerRage, 0)       // he uses his rage in a crowd
SETTING(AutomaticStealth, 0) // no effect, like the next one
SETTING(AutomaticShield, 0)
SETTING(HPAutomaticTransmission, 0) // these ten switch SystemSetting::rules on, in their order
SETTING(MPAutomaticTransmission, 0)
SETTING(UseGold, 1)
SETTING(UseSun, 1)
SETTING(UseMagic, 1)
SETTING(UseMoon, 1)
SETTING(HeroUseGold, 1)
SETTING(HeroUseSun, 1)
SETTING(HeroUseMagic, 1)
SETTING(HeroUseMoon, 1)
SETTING(DownLoadCheck, 1) // resources that are missing come while he plays
SETTING(AutoGet, 1)       // he picks nothing up by himself when only Number_Box0 cells of the bag are free
SETTING(SkillBox1, 1)     // plain skills that he uses by himself, by his job
SETTING(SkillBox2, 1)
SETTING(SkillBox3, 1)
SETTING(SkillBox4, 1)
SETTING(MaskCheck, 0) // other players are hidden
SETTING(Number_Box0, 1)
SETTING(CloseVibrationCheck, 1) // the screen doesn't shake
