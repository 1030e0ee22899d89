"""Who is in the town: the elder and a wolf."""
from Feature import *

ELDER, WOLF = 2001, 3001
away = 10  # seconds until the next wolf
wolf_hp = 0


@entered
def elder_and_wolf():
    send('ViewAddSorvanNPC', 0, ELDER, '村长', '村长', 24, 18, 10000001, 0, 0, 0)
    wolf_comes()


def wolf_comes():
    global wolf_hp
    wolf_hp = 60
    send('ViewAddSorvanMonster', 0, WOLF, '狼', '狼', 30, 20, 1, 4, 3, 60, 0, 60, 0, 800, 0, 0, 0, 0xff0000, 0, 0, 0, -1, -1)


@asked
def NpcTalk():
    send('ShowTipMsg', 256, '小心狼！')  # unanswered, the waiting notice stays


@asked
def Skill_LostTarget(whom):
    """A blow with the bare hand. The wolf bites back."""
    global wolf_hp
    if whom != WOLF or wolf_hp <= 0:
        return
    wolf_hp -= 20
    hit(hero.id, WOLF, 20, wolf_hp)
    if wolf_hp > 0:
        send('Skill_Action', WOLF, hero.id, 0, 0)
        hero.hp -= 5
        hit(WOLF, hero.id, 5, hero.hp)
    else:
        send('ViewRemoveSorvanObj', WOLF)
        hero.hp = hero.max_hp
        send('SetAttribInt', 0, hero.id, 7, hero.hp)
        later(away, wolf_comes)


def hit(who, whom, damage, left):
    send('Skill_Damage', 0, who, whom, -damage, 0)
    send('SetAttribInt', 0, whom, 7, left)
