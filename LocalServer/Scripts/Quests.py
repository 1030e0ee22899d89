"""The elder's quest: a wolf at the village's edge, and a sword on the way there."""
import Bag
import Town
from Feature import *
from GameServer import pack
from Hero import BAG, Item

QUEST, MAIN, HUNT = 1, 0, 0
WOLF, STEEL_SWORD = 1, 3011  # templates
GUILD = 11  # the level that opens it
SWORD = 4001
ELDER = Town.ELDER, 1, 25, 20, '村庄', '村长'  # he is met before his house
killed = done = 0


@entered
def quest():
    if done:
        return
    send('AcceptQuest', QUEST, MAIN, '村口的狼', killed, 1, HUNT, WOLF, '村口来了一只狼，鸡都不敢出门了。少侠，请把它赶走！', 0, 1, 0, 0)
    send('QuestArard', QUEST, [(0, 3203, 2, 1, 1), (5, 0, 500, 1, 1)])
    send('GetQuest_NPCInfo', QUEST, *ELDER, *ELDER)
    send('AddTargetDescription', QUEST, 1, 30, 20, 0, '狼', '赶走村口的狼')
    if not hero.find(SWORD):
        send('ViewAddSorvanDropItem', SWORD, STEEL_SWORD, pack(25, 20), pack(2, 2), 0, 0, '青锋剑')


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
    global killed, done
    if what == 'killed' and not killed:
        killed = 1
        send('UpdataQuestTarget', QUEST, WOLF, killed, 0)
    elif what == 'talked' and whom == Town.ELDER and killed and not done:
        done = 1
        send('FinishQuest', QUEST)
        hero.earn(coins=500)
        hero.give(3203, 2)
        hero.change(level=max(hero.level + 1, GUILD), max_hp=hero.max_hp + 20, combat_power=hero.combat_power + 50)
        send('AddCanAcceptQuest', [(2, 1, '果娘的篮子'), (3, 3, '农夫的一天')])
