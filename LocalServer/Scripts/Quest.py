"""Quests of the village: a wolf at its edge, with a sword on the way there, a basket, and what a farmer needs each day. The
elder's has a quality, for which one pays; who is in a hurry pays for the farmer's."""
from dataclasses import dataclass

import Bag
import Town
from Feature import *
from GameServer import pack

MAIN, SIDE, DAILY = 0, 1, 3
HUNT, MEET = 0, 2
WOLF, STEEL_SWORD = 1, 3011  # templates
SWORD = 4101
ELDER, LADY, FARMER = Town.ELDER, Town.ELDER + 1, Town.ELDER + 2
OFFERED, TAKEN, DONE = range(3)
ASKS, GIVES, WAITS = 1, 2, 3  # marks over who has one


@dataclass
class Progress:
    state: int = OFFERED
    count: int = 0
    rate: int = 1


@dataclass
class Quest:
    """What he has to do, for whom, and what it brings."""
    id: int
    type: int
    name: str
    story: str
    whose: tuple  # NPC, scene, place, its name, his
    kind: int
    target: int
    needed: int
    goal: tuple  # scene, place, 0, whom he looks for, and why
    rewards: tuple
    hurry: int = 0  # ingots
    rated: bool = False

    @property
    def now(self):
        return progress.setdefault(self.id, Progress())

    def killed(self):
        return self.now.count >= self.needed

    def counts(self):
        if self.now.state == TAKEN and not self.killed():
            self.now.count += 1
            send('UpdataQuestTarget', self.id, self.target, self.now.count, 0)
            marks()


wolf = Quest(1001, MAIN, '除狼', '村口来了一只狼，鸡都不敢出门了。少侠，请把它赶走！', (ELDER, 1, 25, 20, '村庄', '村长'),
             HUNT, WOLF, 1, (1, 30, 20, 0, '狼', '赶走村口的狼'), ((0, 3203, 2, 1, 1), (5, 0, 500, 1, 1), (2, 0, 300, 1, 1)), rated=True)
basket = Quest(1002, SIDE, '果娘的篮子', '篮子里是给农夫的果子，他从早上起就没吃过东西。', (LADY, 1, 18, 19, '村庄', '果娘'),
               MEET, 0, 1, (1, 12, 33, 0, '农夫', '把篮子带给农夫'), ((0, 3203, 1, 1, 1), (5, 0, 200, 1, 1)))
chores = Quest(1003, DAILY, '农夫的一天', '狼群每天都来菜地。赶走十只，晚上就能睡个好觉了。', (FARMER, 1, 12, 33, '村庄', '农夫'),
               HUNT, WOLF, 10, (1, 30, 20, 0, '狼', '赶走菜地的狼'), ((2, 0, 800, 1, 1), (5, 0, 1000, 1, 1)), hurry=10)
quests = {quest.id: quest for quest in (wolf, basket, chores)}
progress = {chores.id: Progress(TAKEN, 3)}
found = False  # the sword
own(progress={}, found=False)
DOUBLE = 20, 5  # ingots, bound ingots


@entered
def all_of_them():
    offered()
    for quest in quests.values():
        if quest.now.state == TAKEN:
            tell(quest)
    sword_lies_there()


def sword_lies_there():
    if hero.scene == 1 and wolf.now.state != DONE and not found:
        send('ViewAddSorvanDropItem', SWORD, STEEL_SWORD, pack(26, 18), pack(STEEL_SWORD, 2), 0, 0, '青锋剑')


def marks():
    """What each has to say to him."""
    for whom in ELDER, LADY, FARMER:
        his = [quest for quest in quests.values() if quest.whose[0] == whom and quest.now.state != DONE]
        states = {ASKS if quest.now.state == OFFERED else GIVES if quest.killed() else WAITS for quest in his}
        Town.marks[whom] = next((mark for mark in (GIVES, ASKS, WAITS) if mark in states), 0)
        send('RefleshNPCQuestState', whom, Town.marks[whom])


def offered():
    """What he may accept."""
    marks()
    free = [quest for quest in quests.values() if quest.now.state == OFFERED]
    send('AddCanAcceptQuest', [(quest.id, quest.type, quest.name) for quest in free])
    for quest in free:
        send('GetQuest_NPCInfo', quest.id, *quest.whose, *quest.whose)


def tell(quest):
    """He has it."""
    marks()
    send('AcceptQuest', quest.id, quest.type, quest.name, quest.now.count, quest.needed, quest.kind, quest.target, quest.story, 0, 1,
         quest.hurry, quest.now.rate if quest.rated else 0)
    send('GetQuest_NPCInfo', quest.id, *quest.whose, *quest.whose)
    send('QuestArard', quest.id, quest.rewards)
    send('AddTargetDescription', quest.id, *quest.goal)


@asked
def GetCanAcceptQuestInfo(id):
    quest = quests[id]
    *_, name, text = quest.goal
    return id, quest.type, quest.name, quest.story, quest.kind, quest.target, quest.needed, text, name, quest.rewards


def offer(whom):
    """The last digit says whether he hands it in."""
    types = table('QuestType.txt')
    for quest in quests.values():
        if whom == quest.whose[0] and quest.now.state != DONE:
            step = 0 if quest.now.state == OFFERED else 1 if quest.killed() else 2
            yield f"<#BRI({types[quest.type]['name']}){quest.name} @ShowQuestTalk,{quest.id},{step}>"


Town.offers.insert(0, offer)  # the talk's button leads on to what comes first


def shows(whom, id, _):
    quest = quests[id]
    send('CurrentQuestInfo', id, int(quest.rated), 0, 0, 0, 0, quest.kind, quest.target, quest.needed, quest.story,
         quest.goal[-2], quest.rewards)
    if quest.now.state == OFFERED:
        return f'&{quest.name}&{quest.story}\\n\\&<#BN接受 @commonAcceptMissions,{id}>'
    if not quest.killed():
        return f'&{quest.name}&你回来了？还没有做完呢！\\n\\&<#BN前往 @main>'
    send('QuestDoubleReward', id, *DOUBLE)
    return f'&{quest.name}&干得好！\\n\\&<#BN交付 @CompleteMession,{id}><#BN双倍 @getDoubleReward,{id}>'


def accepts(whom, id):
    if quests[id].now.state == OFFERED:
        quests[id].now.state = TAKEN
        tell(quests[id])


def hands_in(whom, id, times=1):
    """The farmer has another day tomorrow."""
    quest = quests[id]
    if quest.now.state != TAKEN or not quest.killed():
        return
    quest.now.state, quest.now.count = OFFERED if quest.type == DAILY else DONE, 0
    send('FinishQuest', id)
    for kind, item, count, *_ in quest.rewards:
        if kind == 0:
            hero.give(item, count * times, bound=1)
        elif kind == 5:
            hero.earn(coins=count * quest.now.rate * times)
        elif kind == 2:
            hero.learn(count * quest.now.rate * times)
    offered()


def doubles(whom, id):
    ingots, bound = DOUBLE
    if quests[id].killed() and hero.pay(ingots=ingots, bound_ingots=bound):
        hands_in(whom, id, 2)


Town.answers |= {'ShowQuestTalk': shows, 'commonAcceptMissions': accepts, 'CompleteMession': hands_in,
                 'getDoubleReward': doubles}


@asked
def FastOverQuest(id, award):
    """First he asks what it costs."""
    quest = quests[id]
    if award < 0:
        return quest.hurry, 0, 0, id
    if quest.now.state == TAKEN and hero.pay(ingots=quest.hurry):
        quest.now.count = quest.needed
        hands_in(None, id, award)


@asked
def GiveupQuest(id):
    quests[id].now.state, quests[id].now.count = OFFERED, 0
    send('GiveupQuest', id, 0)
    offered()


@asked
def GoTOFinish(scene, x, y, name, id, kind):
    """Beside whoever stands there."""
    beside = (scene, x, y) in {(row['id'] // 1000, row['x'], row['y']) for row in table('mapNPC.txt').values()}
    Town.travels(scene, x + beside, y + beside)
    return scene, hero.x, hero.y, name, id


@window
def NpcTalkState():
    """He goes to the elder, who greets him."""
    send('SetTarget', ELDER)


@window
def NPCTalkSecond():
    """This time he comes to the point at once."""
    greets = Town.answers['main']

    def asks(whom):
        Town.answers['main'] = greets
        return shows(whom, wolf.id, 0)

    Town.answers['main'] = asks
    NpcTalkState()


@window
def QuestRefreshState():
    shows(ELDER, wolf.id, 0)


@window
def CompleteImmediatelyState():
    send('FastOverQuest', *FastOverQuest(chores.id, -1))


@asked
def QuestRate(id):
    return id, quests[id].now.rate


@asked
def RefreshQuestRate(id, wanted):
    """The better, the dearer. The elder goes on with his offer."""
    quest = quests[id]
    price = {row['rate']: row['price'] for row in table('QuestQuality.txt').values()}
    if quest.now.state == OFFERED and wanted in price and hero.pay(ingots=price[wanted]):
        quest.now.rate = wanted
    send('QuestRate', id, quest.now.rate)
    send('NpcTalk', shows(quest.whose[0], id, 0))


@asked
def PickUpItem(box):
    """A warrior takes it in his hand, and the old one into the bag."""
    global found
    send('ViewRemoveSorvanObj', box)
    if not found and hero.give(STEEL_SWORD):  # he may have asked twice
        found = True
        Bag.TakeOn_Equip(hero.last_item)


@Town.told.append
def deed(what, whom):
    """The main quest comes last, so that he does as it says."""
    if what == 'came':
        sword_lies_there()
    if what == 'killed':
        chores.counts()
        wolf.counts()
    if what == 'talked' and whom == FARMER:
        basket.counts()
