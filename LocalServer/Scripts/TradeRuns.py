"""Trade runs: goods are bought in one town and sold in the next."""
from Feature import *

GOODS = (1, 100, 20), (2, 250, 5), (3, 40, 99)  # number, price, how many
NEW, AS_IT_WAS = 0, 1
DONE, POOR = 0, 1
seen = set()


@asked
def GetPaoShangInfo(shop):
    known = shop in seen
    seen.add(shop)
    return (AS_IT_WAS if known else NEW), shop, 0, 600, [] if known else GOODS


@asked
def BuyItem(shop, good, count):
    return DONE if hero.pay(coins=GOODS[good - 1][1] * count) else POOR


@asked
def SaleItem(shop, good, count):
    hero.earn(coins=GOODS[good - 1][1] * count)
    return DONE
