// Panels, lists, hints and buttons that no window uses any more: what they lie in, names. Layouts of other clients may
// still have them, above what is in use: they aren't built. Whoever needs one again takes its name out.
OUT_OF_USE("Dialog_Achieve", "AniClose", "Static_TipsLeft")
OUT_OF_USE("Dialog_ActiveLeft", "ButtonRed_List", "Static_TipsDown")
OUT_OF_USE("Dialog_Active_Form", "Chose_Box")
OUT_OF_USE("Dialog_AttribChange", "TXT_ZhanLi")
OUT_OF_USE("Dialog_Bag", "Button_Active_Gird", "Button_Common", "Button_Quest", "Button_Stuff", "ListShortBox",
           "Shop_Auction", "Shop_Time", "Static_BG", "Static_Coupons", "Static_PlayerChangeName", "Static_TipsDown",
           "Static_TipsLeft")
OUT_OF_USE("Dialog_Chat", "DumpScrollView", "Speaker_Bar")
OUT_OF_USE("Dialog_CombatPK", "Static_TipsDown")
OUT_OF_USE("Dialog_EquipForge", "Button_UseBindIngot", "Button_UseBindMaterial", "Button_UseMaterial")
OUT_OF_USE("Dialog_EquipStrong", "Button_UseBindIngot", "Button_UseBindMaterial", "Button_UseMaterial",
           "Static_EquipForgeClose")
OUT_OF_USE("Dialog_Faction", "Button_Apply")
OUT_OF_USE("Dialog_Friend", "Friend_List", "Static_FriendClose", "Static_TipsLeft")
OUT_OF_USE("Dialog_Humor_Form", "Static_CloseHonor", "Static_OpenHonor")
OUT_OF_USE("Dialog_Pata2", "Static_ClosePurgatory", "Static_StartPurgatory")
OUT_OF_USE("Dialog_QuestRefresh", "Static_QuestClose", "Static_QuestRefresh")
OUT_OF_USE("Dialog_Role", "Hide_Cloth", "Static_InSure")
OUT_OF_USE("Dialog_RoleTarget", "Button_Hide", "Humor_Buff", "Notice_Fix", "Static_Humor", "Static_Notice",
           "Static_TipsBagFull")
OUT_OF_USE("Dialog_SaoDang", "AniClose", "Static_TipsSaoDang", "Static_TipsWanCheng")
OUT_OF_USE("Dialog_SecondActivity", "Static_killblack")
OUT_OF_USE("Dialog_StengthAthlitics", "Static_Rank", "Static_TipsLeft", "Static_TipsUp", "Static_WarReport")
OUT_OF_USE("Dialog_Tip", "Static_TipsBuy", "Static_TipsUseItem")
OUT_OF_USE("Dialog_WH", "Static_SetPass")
OUT_OF_USE("Dlg_NPCTalk", "Button_DoubleAward", "Static_GuideUp", "Static_TipsLeft")
OUT_OF_USE("Dlg_NPCTalkSecond", "Button_DoubleAward")
OUT_OF_USE("Pic_Content", "Pic_NoGet")
OUT_OF_USE("Static_BG1", "Static_notice")
OUT_OF_USE("Static_MyHero", "Static_HeroAddAttribute")
OUT_OF_USE("Static_Red", "Pic_Model")
OUT_OF_USE("Static_Wing", "Button_UseAIComp")
