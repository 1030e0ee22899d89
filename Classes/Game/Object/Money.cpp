#include "Money.h"

#include "PlayerMySelf.h"

int MoneyPic(MONEY money)
{
    switch (money) {
#define MONEY(id, name, picture, balance)                                                                              \
    case id:                                                                                                           \
        return picture;
#include "MoneyList.inl"
#undef MONEY
    }
    return 0;
}

int64_t Balance(MONEY money)
{
    CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return 0;
    switch (money) {
#define MONEY(id, name, picture, balance)                                                                              \
    case id:                                                                                                           \
        return hero->balance;
#include "MoneyList.inl"
#undef MONEY
    }
    return 0;
}
