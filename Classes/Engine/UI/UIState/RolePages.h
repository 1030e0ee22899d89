// What the own character panel and its twin for other players have in common. Each page has files of its own.
#pragma once
#include "Engine/UI/UIPages.h"
#include "Engine/UI/UITexts.h"

struct Look;

// What must have opened before its page does: rows of "OpenSystem.txt".
enum PAGE_SYSTEM : int { SYSTEM_Ride = 60001, SYSTEM_Heroes = 60005, SYSTEM_Stones = 60006 };
bool HasOpened(PAGE_SYSTEM system);      // for the own player; else a notice says when, and the same below
bool OtherHasOpened(PAGE_SYSTEM system); // of a ranked player only the first page is known

// A line of attributes. Its text and its control in the panel are a row of "RoleAttr.txt". Names come as PlainText.
void ShowRoleLine(const CtrlRef& panel, int row, Values values);
void ShowFigure(const CtrlRef& page, const Look& look); // in its "Pic_Model"
