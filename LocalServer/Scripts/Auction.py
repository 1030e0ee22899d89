"""Beside the bag: three goods of the day, and an auction that somebody else leads."""
from Feature import *

price, bidder = 1_000, '阿木'


@asked
def SendNewAuctionData():
    send('SendAuctionItemData', 3011, 1, 0, 0, 0, 1800)
    return 1, bidder, price


@asked
def JoinAuction(more):
    global price, bidder
    if hero.ingots < price + more:
        send('ShowTipMsg', 256, '元宝不足，不能出这个价。')
    elif more > 0:
        price, bidder = price + more, hero.name
        send('SendNewAuctionData', 1, bidder, price)


@asked
def GetDynamicStoreData():
    return 50_000, [(10001, 20, 0), (10003, 1, 0), (10004, 5, 0)]
