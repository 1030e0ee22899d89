"""The three seats of the peerage, and the shop for peers."""
import Shop
from Feature import *
from OtherPlayer import looks

HOLDERS = [(7, '侠客', -1, -1), (5001, '阿木', -1, -1), (0, '', -1, -1)]  # nobody sits on the last one
looks.update({'侠客': (70 | 6 << 16, 1 | 7 << 16), '阿木': (74, 2)})  # body and weapon, with their glow
# Item, money, how many a day, price, peerage; nobody knows the last one's money.
GOODS = [(item, 0, 0, *good) for item, *good in (
    (360, 7, 5, 20, 1), (702, 7, 10, 5, 0), (3100, 7, 1, 120, 2), (3120, 7, 1, 250, 4), (3204, 7, 20, 3, 0),
    (3203, 1, 20, 15, 0), (3202, 2, 9, 8, 1), (3130, 3, 1, 800, 3), (3010, 9, 1, 1, 0))]


@asked
def JueweiPosActors():
    return HOLDERS,


@asked
def JueweiStoreList(item, count):
    """Without an item it only asks what there is."""
    for good, _, _, money, _, price, _ in GOODS:
        if good == item:
            Shop.buy(good, count, money, price)
    return GOODS,
