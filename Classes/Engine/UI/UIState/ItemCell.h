// How an item, an award and a step of awards look in a window, and the small windows that explain them.
#pragma once
#include "Engine/UI/UIPiece.h"

class CObject_Item;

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

void ShowTemplateTip(stage::Vec at, int tid);
void ShowTips(stage::Vec at, std::string_view text);

// Awards that are taken one after the other. In a packed number of those that were taken, bit n - 1 is step n.
enum STEP { STEP_Closed, STEP_Ready, STEP_Taken };
STEP StepState(int64_t reached, int64_t taken, int n);
void ShowStep(const CtrlRef& row, STEP step); // "Pic_Finish", "Button_GetAward"

// Whether the own player is meant. Everybody is a job below 1, a sex that is neither 0 nor 1.
bool ForHero(int job, int sex);
