// The kinds of money.
#pragma once

enum MONEY : int {
#define MONEY(id, name, picture, balance) MONEY_##name = id,
#include "MoneyList.inl"
#undef MONEY
};

int MoneyPic(MONEY money);    // its row in the table of pictures
int64_t Balance(MONEY money); // 0 without an own player
