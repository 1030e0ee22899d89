#include "Money.h"

#include "Game/Object/World/PlayerMySelf.h"

namespace {

struct Kind {
    MONEY id;
    int picture;
    NOTICE tooLittle;
    int64_t (*balance)(CObject_PlayerMySelf& hero);
};
constexpr Kind kKinds[] = {
#define MONEY(id, name, picture, tooLittle, balance)                                                                   \
    {MONEY_##name, picture, NOTICE{tooLittle}, [](CObject_PlayerMySelf& hero) -> int64_t { return hero.balance; }},
#include "MoneyList.inl"
#undef MONEY
};

const Kind* Find(MONEY money)
{
    const auto* kind = std::ranges::find(kKinds, money, &Kind::id);
    return kind != std::end(kKinds) ? kind : nullptr;
}

} // namespace

int MoneyPic(MONEY money)
{
    const Kind* kind = Find(money);
    return kind ? kind->picture : 0;
}

NOTICE TooLittle(MONEY money)
{
    const Kind* kind = Find(money);
    return kind ? kind->tooLittle : NOTICE{};
}

int64_t Balance(MONEY money)
{
    const Kind* kind = Find(money);
    CObject_PlayerMySelf* hero = GetHero();
    return kind && hero ? kind->balance(*hero) : 0;
}
