"""Events: steps that are reached bring awards, days and presents do, too."""
from Feature import *

THINGS = 3203, 360, 3204, 702, 3202, 3011
SECONDS = 3 * 86400


class Steps:
    """Some are reached, one award is taken already. Asked with 0 it tells how it stands, else it gives a step's award."""
    def __init__(self, *titles):
        self.titles, self.reached, self.taken = list(titles), 0b111, 0b1
        self.awards = [(step + 1, THINGS[(step + n) % 6], step + 1, int(n == 0)) for step in range(len(titles)) for n in range(2)]

    def take(self, step):
        bit = 1 << step - 1 if step > 0 else 0
        if self.reached & ~self.taken & bit:
            self.taken |= bit
            for _, item, count, _ in [award for award in self.awards if award[0] == step]:
                hero.give(item, count)
        return self.reached, self.taken


def ingots(*amounts):
    return [f'{amount}元宝' for amount in amounts]


day = Steps(*ingots(100, 500, 1000, 5000, 10000))
cost = Steps(*ingots(50, 200, 1000, 3000))
extraction = Steps(*ingots(100, 300, 900, 2700))
days = Steps('第1天', '第3天', '第7天')
rides = Steps('坐骑3阶', '坐骑5阶', '坐骑7阶', '坐骑9阶')
hunt = Steps('寻宝1次', '寻宝10次', '寻宝50次')
exchange = Steps('兑换1次', '兑换5次', '兑换20次')
levels = Steps('30级', '40级', '50级', '60级')
expert = Steps('第1名', '第2名', '第3名')
RANKING = [(1, '阿木', '幻影剑'), (2, '小青', '紫烟披风'), (3, '侠客', '白羽')]


def steps(event):
    return len(event.titles), event.awards, event.titles


def given(count):
    """Awards for days or levels, the first of which shines."""
    return count, [(day, THINGS[(day + n) % 6], day, -1, -1, 0, int(n == 0)) for day in range(1, count + 1) for n in range(2)]


@asked
def OpenServerConditon():
    return [(id, 1, '活动火热进行中。', '每天零点更新。') for id in range(1001, 1040)],


@asked
def NewActiviyData():
    return ([(kind, 3, 10 * step, 0, f'第{step}档') for kind in range(1, 5) for step in range(1, 4)],
            [(kind, 0, THINGS[step], step, int(step == 3), -1, -1, step) for kind in range(1, 5) for step in range(1, 4)])


@entered
def competition():
    send('SendNewActivityActorMassge', [(kind, 3, 0b11, 0b1) for kind in range(1, 5)])


@asked
def FestivalActiveAwardList():
    return [(page, item, 2, -1, -1, 0, 0) for page in (1, 2) for item in THINGS[:4]],


@asked
def LoginAwardList():
    return given(7)


@asked
def InvestAwardList():
    return given(15)


@asked
def VIPAwardList():
    return given(12)


@asked
def GetTenDaysAwardName():
    return [(day, [('阿木', 1), ('小青', 2), ('侠客', 3)]) for day in range(1, 8)],


@asked
def GetCombineDaysAwardName():
    return [(ordeal, ['阿木', '小青', '侠客']) for ordeal in (2, 3, 4)],


@asked
def ClosedBetaTest(step):
    return *levels.take(step), 1


@asked
def SystemLead(step):
    return *rides.take(step), *steps(rides)


@asked
def XunbaoYouli(step):
    return *hunt.take(step), len(hunt.titles), 12, hunt.awards, hunt.titles


@asked
def ExchangeStata():
    return exchange.take(0)


@asked
def ExchangeFetchAward(step):
    send('ExchangeStata', *exchange.take(step))


@asked
def ExchangeAwardList():
    return steps(exchange)


@asked
def DayRecharge(step):
    return *day.take(step), 1200, *steps(day)


@asked
def SendConsumeYbMessage(step):
    return *cost.take(step), 1100


@asked
def CostReturn():
    return SECONDS, *steps(cost)


@asked
def GetDrawYbInfo(step):
    return *extraction.take(step), 950


@asked
def ChargeReturn():
    return SECONDS, *steps(extraction)


@asked
def AppAcculateDrawYbDayAward(step):
    return *days.take(step), len(days.titles), days.awards


@asked
def AppstoreChargeExpert(step):
    return *expert.take(step), 2000, len(expert.titles), RANKING, expert.awards, expert.titles, 3


@asked
def AppstoreConsumeExpert(step):
    return AppstoreChargeExpert(step)


@asked
def AppstoreGetChrageRanking():
    return [name for _, name, _ in RANKING],


@asked
def LastChargeExpertList(kind):
    return [(str(rank), name, 9000 // rank) for rank, name, _ in RANKING],


@window
def RechargeRankState():
    send('LastChargeExpertList', *LastChargeExpertList(1))


@asked
def DrawYbRebate(take):
    return (0 if take else 60), 200, 1000, '10月1日至10月7日', [5, 10, 20, 50, 100, 200, 500, 1000]


@asked
def CircleCharge(take):
    return 500, 1300, 1 if take else 2, 1


@asked
def CircleChargeAwardinfo():
    return 3, [(item, 2, 0) for item in THINGS[:3]]


@asked
def CombineFirstRechargeFlag():
    return 300, 0, 500, 0, SECONDS, 1


@asked
def CombineFirstRechargeAwardList():
    return 4, [(item, 1, 1) for item in THINGS[:4]]


@asked
def CombineFirstRechargeFetchAward():
    return ()


@asked
def FiveStarAwardList(kind):
    """He has rated the game, or closed the window."""


@window
def EvaluateState():
    send('FiveStarAwardList', [(item, n + 1, 0, 0, 0, 0) for n, item in enumerate(THINGS[:4])])


@asked
def LuckyGift(take):
    return 0, 0, 0, (1 if take else 2), THINGS[:4]


@asked
def CombineGift(take):
    return (2 if take else 1), [(0, item, 2, 0, 0, 0) for item in THINGS[:5]]


@asked
def DiscountItem(fresh):
    return SECONDS, 3600, [(1 + n % 3, item, n - 1, 100, 60, 6) for n, item in enumerate(reversed(THINGS) if fresh else THINGS)]


@asked
def BuyDiscountItem(money, item, count):
    if hero.pay(**{{1: 'coins', 2: 'bound_ingots'}.get(money, 'ingots'): 60 * count}):
        hero.give(item, count)


PRIZES = [(n, THINGS[n % 6], 1 + n % 3, 0, 0, 0) for n in range(12)]


@asked
def SendTransferInfo():
    return 1, 0, 20, 5, 3600, PRIZES


@asked
def SendTransferFlashInfo():
    return 20, PRIZES[::-1]


@asked
def SendTransferLottery(draws):
    won = PRIZES[:draws]
    for _, item, count, *_ in won:
        hero.give(item, count)
    return 0, won


@asked
def Invest(plan):
    return plan, 1


@asked
def GetInvestAward(plan, step):
    hero.give(THINGS[step % 6])
    return plan, 2 << step


@asked
def GetDynamicActive():
    return extraction.take(0)


@asked
def GetYDLoginAward():
    return 1, 1


@asked
def GetSDLoginAward():
    return 1, 1


@asked
def GetYDRechargeAward():
    return 1, 0, 300, 200, 1


@asked
def GetSDRechargeAward():
    return 1, 0, 300, 200, 1
