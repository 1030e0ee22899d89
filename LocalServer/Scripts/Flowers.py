"""Flowers: a neighbour sends some, and somebody else doesn't say who he is."""
from Feature import *

PRESENT = 1
RED, BLUE = '1', '2'  # before their count


@window
def AcceptPresentState():
    send('SendPlayerFlower', 5001, '阿木', 5001, int(RED + '99'), PRESENT, '祝你一路平安。', 0)
    send('SendPlayerFlower', 5002, '小青', 5002, int(BLUE + '999'), PRESENT, '猜猜我是谁？' * 20, 1)


@asked
def SendPlayerFlower(giver, to, id, code, message, for_ingots, anonymous):
    kind, count = int(str(code)[0]), int(str(code)[1:])
    price = next(row['ingots'] for row in table('PresentPrice.txt').values() if (row['kind'], row['count']) == (kind, count))
    if not for_ingots or hero.pay(ingots=price):
        if to:
            send('SendPlayerFlower', id, to, id, int(RED + '9'), PRESENT, '你的花真美！这几朵送给你。', 0)
        return 0, giver, hero.role, code, PRESENT, message, anonymous


@asked
def ThanksForFlower(giver):
    pass
