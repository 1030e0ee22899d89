// The kinds of money.
#pragma once

enum NOTICE : int;

enum MONEY : int {
#define MONEY(id, name, picture, tooLittle, balance) MONEY_##name = id,
#include "MoneyList.inl"
#undef MONEY
};

int MoneyPic(MONEY money);     // its row in the table of pictures
NOTICE TooLittle(MONEY money); // 0 for a kind that nobody knows
int64_t Balance(MONEY money);  // 0 without an own player
