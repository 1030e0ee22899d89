"""The events of the server: which there are, and steps that bring awards when they are reached."""
from Feature import *

THINGS = 3203, 360, 3204, 702, 3202, 3011
SECONDS = 3 * 86400
NEW_SERVER = 1001, 1012, 1013, 1016, 1017  # they end when servers are merged; then there are others
taken, visits = {}, 0  # awards by event, a bit for each step
own(taken={}, visits=0)


class Steps:
    """Some are reached, one award is taken already. Asked with 0 it tells how it stands, else it gives a step's award."""
    def __init__(self, name, *titles):
        self.name, self.titles, self.reached = name, list(titles), 0b111
        self.awards = [(step + 1, THINGS[(step + n) % 6], step + 1, int(n == 0)) for step in range(len(titles)) for n in range(2 + step % 5)]

    def take(self, step):
        had = taken.get(self.name, 0b1)
        bit = 1 << step - 1 if step > 0 else 0
        if self.reached & ~had & bit:
            taken[self.name] = had = had | bit
            for _, item, count, _ in [award for award in self.awards if award[0] == step]:
                hero.give(item, count)
        return self.reached, had


def ingots(*amounts):
    return [f'{amount}元宝' for amount in amounts]


day = Steps('day', *ingots(100, 500, 1000, 5000, 10000))
cost = Steps('cost', *ingots(*range(50, 1050, 50)))
cost.reached = 0xfffff
extraction = Steps('extraction', *ingots(100, 300, 900, 2700))
days = Steps('days', '第1天', '第3天', '第7天')
rides = Steps('rides', '坐骑3阶', '坐骑5阶', '坐骑7阶', '坐骑9阶')
hunt = Steps('hunt', '寻宝1次', '寻宝10次', '寻宝50次')
hunt.reached = 0b11
exchange = Steps('exchange', '兑换1次', '兑换5次', '兑换20次')
levels = Steps('levels', '30级', '40级', '50级', '60级')
recharge_expert = Steps('recharge_expert', '第1名', '第2名', '第3名')
cost_expert = Steps('cost_expert', '消费第1名', '消费第2名', '消费第3名')
recharge_expert.reached = cost_expert.reached = 0b1  # whoever is on the list gets the others when it closes
competitions = [Steps(f'competition{kind}', '第1档', '第2档', '第3档') for kind in range(1, 5)]
RANKING = [(1, '阿木', '幻影剑'), (2, '小青', '紫烟披风'), (3, '侠客', '白羽')]


def steps(event):
    return len(event.titles), event.awards, event.titles


@entered
def comes():
    """To a new server, the next time to one that was merged with another, and so on."""
    global visits
    visits += 1


@asked
def OpenServerConditon():
    return [(id, int(visits % 2 or id not in NEW_SERVER), '活动火热进行中，奖励多多，先到先得。', '每天零点更新，过期的奖励不再补发。')
            for id in range(1001, 1040)],


@asked
def NewActiviyData():
    return ([(kind, 3, 10 * step if step < 3 else 0, 0, f'第{step}档') for kind in range(1, 5) for step in range(1, 4)],
            [(kind, 0, item, count, shines, -1, -1, step) for kind, event in enumerate(competitions, 1) for step, item, count, shines in event.awards])


@entered
def tell_competition():
    send('SendNewActivityActorMassge', [(kind, 3, *event.take(0)) for kind, event in enumerate(competitions, 1)])


@asked
def NewActivityAward(kind, step):
    competitions[kind - 1].take(step)
    tell_competition()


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
def GetDynamicActive():
    return extraction.take(0)


@asked
def ChargeReturn():
    return SECONDS, *steps(extraction)


@asked
def AppAcculateDrawYbDayAward(step):
    return *days.take(step), len(days.titles), days.awards


@asked
def AppstoreChargeExpert(step):
    return *recharge_expert.take(step), 2000, len(recharge_expert.titles), RANKING, recharge_expert.awards, recharge_expert.titles, 3


@asked
def AppstoreConsumeExpert(step):
    return *cost_expert.take(step), 800, len(cost_expert.titles), RANKING[::-1], cost_expert.awards, cost_expert.titles, 3


@asked
def LastChargeExpertList(kind):
    return [(str(rank), name, 9000 // rank) for rank, name, _ in RANKING],


@window
def RechargeRankState():
    send('LastChargeExpertList', *LastChargeExpertList(1))
