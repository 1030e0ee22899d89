// How an item, an award and a step of awards look in a window, and the small windows that explain them.
#pragma once
#include "Engine/UI/UIPiece.h"
#include "Game/Object/Item/ItemStory.h"

// What a cell shows. By itself it is the empty cell.
struct ItemLook {
    std::string icon;
    int count = 0;
    int circle = 0;   // the rebirths it asks for
    int insured = -1; // how often; -1: it can't be
    bool bound = false;
    int64_t id = -1; // of the item, or of its template
};
ItemLook LookOf(const CObject_Item* item); // null: the empty cell
ItemLook LookOf(int tid, int count = 1, bool bound = false);
ItemLook LookOfAward(int kind, int id, int count); // kind 0: an item, else what is no item: experience, money

struct CellNames {
    std::string_view icon = "Static_Grid", count = "Static_Num";
};
void ShowItem(const CtrlRef& cell, const ItemLook& look, const CellNames& names = {}); // sets every mark
void ShowBagCell(const CtrlRef& cell, const CObject_Item* item, bool locked);          // of a bag or store; null: empty

// What can be done with an item, and in menus with somebody: rows of "Tooltip.txt".
enum TIP_BUTTON : int {
    BTN_ToUpgrade = 1001, // a magic weapon
    BTN_TakeOff = 1003,   // a soul stone, a magic bead
    BTN_PutOn = 1004,
    BTN_BatchUse = 1007,
    BTN_Move = 1008, // to the window beside the bag
    BTN_UpgradeStone = 1015,
    BTN_Store = 1016,
    BTN_TakeOut = 1017,
    BTN_ShowInChat = 1018,
    BTN_Buy = 1023,
    BTN_Drop = 1025,
    BTN_ToSkillBar = 1026,
    BTN_Insure = 1030,
    BTN_Sell = 1031,
    BTN_Split = 1032,
    BTN_Unequip = 1034,
    BTN_Use = 1036,
    BTN_DeleteBead = 1037,
    BTN_ChangeEquip = 1038,
    BTN_Preview = 1040,
    BTN_ComposeStone = 1041,

    BTN_Chat = 2001,
    BTN_TakeDisciple,
    BTN_TakeMaster,
    BTN_Untarget,
    BTN_AddEnemy,
    BTN_AddFriend,
    BTN_Trade,
    BTN_InviteToTeam,
    BTN_Whisper, // in the chat window
    BTN_Promote,
    BTN_Demote,
    BTN_ExpelFromGuild,
    BTN_InviteToGuild,
    BTN_RemoveFriend,
    BTN_RemoveEnemy,
    BTN_MakeCaptain,
    BTN_ExpelFromTeam,
    BTN_GiveGift,
    BTN_LookAtEquip,
    BTN_LookAtStall,
    BTN_Summon,
    BTN_Attack,
    BTN_Talk, // to an NPC
    BTN_GoTo, // whatever else there is
};

// It keeps ids and values, never a pointer or a place in a list: both may be another's when it is pressed.
struct TipButton {
    TIP_BUTTON id;
    std::function<void()> press;
};
void OfferPreview(std::vector<TipButton>& buttons, int item); // himself in it, if he can put it on
// Explains an item where it was touched, with what can be done with it. The worn piece stands beside it.
void ShowItemTip(stage::Vec at, const ItemStory& story, std::vector<TipButton> buttons = {},
                 const ItemStory& worn = {});
void CloseTips(); // both
void ShowTips(stage::Vec at, std::string_view text);

// Awards that are taken one after the other. In a packed number of those that were taken, bit n - 1 is step n.
enum STEP { STEP_Closed, STEP_Ready, STEP_Taken };
STEP StepState(int64_t reached, int64_t taken, int n);
void ShowStep(const CtrlRef& row, STEP step); // "Pic_Finish", "Button_GetAward"

// Whether the own player is meant. Everybody is a job below 1, a sex that is neither 0 nor 1.
bool ForHero(int job, int sex);
