"""The elder's quest: a wolf at the village's edge, and a sword on the way there. It has a quality, for which one pays."""
import Bag
import Town
from Feature import *
from GameServer import pack
from Hero import BAG, Item

QUEST, MAIN, HUNT = 1001, 0, 0
NAME, STORY = '除狼', '村口来了一只狼，鸡都不敢出门了。少侠，请把它赶走！'
WOLF, STEEL_SWORD = 1, 3011  # templates
GUILD = 11  # the level that opens it
SWORD = 4001
ELDER = Town.ELDER, 1, 25, 20, '村庄', '村长'  # he is met before his house
REWARDS = (0, 3203, 2, 1, 1), (5, 0, 500, 1, 1), (2, 0, 300, 1, 1)
DOUBLE = 20, 5  # ingots, bound ingots
OFFERED, TAKEN, KILLED, DONE = range(4)
state, rate = OFFERED, 1


@entered
def quest():
    if state == OFFERED:
        send('AddCanAcceptQuest', [(QUEST, MAIN, NAME)])
        send('GetQuest_NPCInfo', QUEST, *ELDER, *ELDER)
    elif state != DONE:
        tell()
    if state != DONE and not hero.find(SWORD):
        send('ViewAddSorvanDropItem', SWORD, STEEL_SWORD, pack(25, 20), pack(2, 2), 0, 0, '青锋剑')


def tell():
    """He has it."""
    send('AcceptQuest', QUEST, MAIN, NAME, int(state == KILLED), 1, HUNT, WOLF, STORY, 0, 1, 0, rate)
    send('GetQuest_NPCInfo', QUEST, *ELDER, *ELDER)
    send('QuestArard', QUEST, REWARDS)
    send('AddTargetDescription', QUEST, 1, 30, 20, 0, '狼', '赶走村口的狼')


@Town.offers.append
def offer(whom):
    """The last digit says whether he hands it in."""
    if whom == Town.ELDER and state != DONE:
        yield f"<#BRI(主线){NAME} @ShowQuestTalk,{QUEST},{ {OFFERED: 0, TAKEN: 2, KILLED: 1}[state]}>"


def shows(whom, quest, _):
    send('CurrentQuestInfo', QUEST, 1, 0, 0, 0, 0, HUNT, WOLF, 1, STORY, '狼', REWARDS)
    if state == OFFERED:
        return f'&{NAME}&村外有狼。\\n\\&<#BN接受 @commonAcceptMissions,{QUEST}>'
    if state == TAKEN:
        return f'&{NAME}&它还在那里！\\n\\&<#BN前往 @main>'
    send('QuestDoubleReward', QUEST, *DOUBLE)
    return f'&{NAME}&干得好！\\n\\&<#BN交付 @CompleteMession,{QUEST}><#BN双倍 @getDoubleReward,{QUEST}>'


def accepts(whom, quest):
    global state
    if state == OFFERED:
        state = TAKEN
        tell()


def hands_in(whom, quest, times=1):
    global state
    if state != KILLED:
        return
    state = DONE
    send('FinishQuest', QUEST)
    hero.earn(coins=500 * rate * times)
    hero.give(3203, 2 * times)
    hero.change(level=max(hero.level + 1, GUILD), max_hp=hero.max_hp + 20, combat_power=hero.combat_power + 50)
    send('AddCanAcceptQuest', [(2, 1, '果娘的篮子'), (3, 3, '农夫的一天')])


def doubles(whom, quest):
    ingots, bound = DOUBLE
    if state == KILLED and hero.pay(ingots=ingots, bound_ingots=bound):
        hands_in(whom, quest, 2)


Town.answers |= {'ShowQuestTalk': shows, 'commonAcceptMissions': accepts, 'CompleteMession': hands_in,
                 'getDoubleReward': doubles}


@window
def NpcTalkState():
    """He goes to the elder, who greets him."""
    send('SetTarget', Town.ELDER)


@window
def NPCTalkSecond():
    NpcTalkState()
    later(1, lambda: send('NpcTalk', shows(Town.ELDER, QUEST, 0)))


@window
def QuestRefreshState():
    shows(Town.ELDER, QUEST, 0)


@asked
def QuestRate(quest):
    return quest, rate


@asked
def RefreshQuestRate(quest, wanted):
    """The better, the dearer. The elder goes on with his offer."""
    global rate
    price = {row['rate']: row['price'] for row in table('QuestQuality.txt').values()}
    if state == OFFERED and wanted in price and hero.pay(ingots=price[wanted]):
        rate = wanted
    send('QuestRate', QUEST, rate)
    send('NpcTalk', shows(Town.ELDER, QUEST, 0))


@asked
def PickUpItem(box):
    """A warrior takes it in his hand, and the old one into the bag."""
    send('ViewRemoveSorvanObj', box)
    if hero.find(box):  # he has asked twice
        return
    hero.put(Item(box, STEEL_SWORD), BAG)
    Bag.TakeOn_Equip(box)


@Town.told.append
def deed(what, whom):
    global state
    if what == 'killed' and state == TAKEN:
        state = KILLED
        send('UpdataQuestTarget', QUEST, WOLF, 1, 0)
