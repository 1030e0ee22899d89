"""The flash sale: rewards for tokens. What he has taken is gone until he enters again."""
from Feature import *

TOKEN = 817
EXPERIENCE, COINS, BOUND_INGOTS = 2, 5, 6  # rows of QuestAward.txt
ONE, FREE, ALL = 1, 3, 4  # ways to claim
taken = set()
own(taken=set())
hero.carries(TOKEN, count=4)


@entered
def begins():
    taken.clear()


def offers():
    """For each entry what it asks for, and what it gives; the first asks for nothing."""
    for entry in table('SecKill.txt'):
        if entry not in taken:
            size, kind = divmod(entry - 1, 3)
            award = (EXPERIENCE, COINS, BOUND_INGOTS)[kind]
            yield entry, (entry + 1) // 2 if entry > 1 else 0, award, (size + 1) * {EXPERIENCE: 20, COINS: 5000, BOUND_INGOTS: 10}[award]


@asked
def GetSeckillActiveInfo():
    for entry, tokens, award, count in offers():
        send('GetSeckillActiveInfo', entry, 10 * entry, tokens, 0, [(award, 0, count)])
    send('SECKILLOverFlag')


@asked
def SeckillActive(entry, use_ingots, way):
    claimed = [offer for offer in offers() if way == ALL or way == FREE and not offer[1] or way == ONE and offer[0] == entry]
    tokens = sum(tokens for _, tokens, _, _ in claimed)
    missing = max(tokens - hero.count(TOKEN), 0)
    price = next(row['price'] for row in table('ecshop.txt').values() if row['item'] == TOKEN)
    if not claimed or missing and not (use_ingots and hero.pay(ingots=missing * price)):
        send('ShowTipMsg', 256, '抢购令不足' if missing else '没有可以抢购的奖励')
        return 0, 0, 0
    hero.take(TOKEN, tokens - missing)
    for entry, _, award, count in claimed:
        taken.add(entry)
        if award == EXPERIENCE:
            hero.learn(count)
        else:
            hero.earn(**{'coins' if award == COINS else 'bound_ingots': count})
    return 1, 0, 0
