// What the main screen draws attention to, and the ways to what it offers.
#pragma once

struct TipsMsgInfo;
class CObject_Item;

bool IsFinishDayActive(); // an award for today's activity waits
bool IsGetInvest();       // one of his investments has brought something

void OnOffLine(const TipsMsgInfo& tip); // asks whether he takes it

bool IsWorn(const CObject_Item& item); // it will break soon
void ShowNoticeFix();                  // tells of what he wears, once a minute at most

void OnClickSports(); // the arena
void OnHistory();     // the towers
void OnPurgatory();
void OnLoginAward();
