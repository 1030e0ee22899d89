"""What game masters order in the chat. "@gm" opens the panel, whose buttons say the rest."""
import time
from datetime import datetime

import Dungeons
import Quest
import Town
from Feature import *
from Hero import BAG

MONEY = {1: 'coins', 3: 'ingots', 4: 'points', 5: 'honour'}  # as the orders know it
WOLVES = {'狼': 1, '头狼': 2, '狼王': 3}  # their templates
RICH, MOST = 1_000_000, 2_000_000_000


def obey(text):
    """He may have typed anything. All but the names of monsters are numbers, and none is below 0."""
    word, *values = text[1:].lower().split() or ['']
    try:
        orders[word](*(values if word == 'mob' else [min(abs(int(value)), MOST) for value in values]))
    except (KeyError, OverflowError, TypeError, ValueError):
        send('SystemMsg', '听不懂：' + text, 0)


def earns(kind, amount):
    money = MONEY[kind]
    hero.change(**{money: min(getattr(hero, money) + amount, MOST)})


def becomes_rich():
    for kind in MONEY:
        earns(kind, RICH)


def empties_bag():
    for item in [*hero.bags[BAG]]:
        hero.remove(item)


def calls(name, *_):
    """Round him. They all look like wolves here."""
    id = max(Town.called, default=Town.WOLF) + 1
    Town.called.add(id)
    down, across = divmod(id % 35, 7)
    send('ViewAddSorvanMonster', 0, id, name, name, hero.x + 2 * across - 6, hero.y + 2 * down - 4, WOLVES.get(name, 1),
         id % 8, 3, 60, 0, 60, 0, 800, 0, 0, 0, 0xff0000, 0, 0, 0, -1, -1)


def ends(quest):
    Quest.quests[quest].now.count = Quest.quests[quest].needed
    Quest.tell(Quest.quests[quest])


def moves(x, y):
    hero.x, hero.y = min(x, 63), min(y, 63)
    send('Teleport_Move', hero.id, hero.x, hero.y, 0)


def goes_on(seconds):
    Dungeons.ahead += seconds


def sets_time(*date):
    Dungeons.ahead = datetime(*date).timestamp() - time.time()
    send('SysServerTime', *Dungeons.SysServerTime())


orders = {
    'gm': lambda: send('OpenGmUI'),
    'setgmlevel': lambda level: None,
    'addexp': lambda exp: hero.learn(min(exp, 100_000)),
    'level': lambda level: hero.change(level=level),
    'setgod': lambda: hero.change(max_hp=99_999, hp=99_999),
    'gaofushuai': becomes_rich,
    'clearbag': empties_bag,
    'addmoney': earns,
    'additem': hero.give,
    'mob': calls,
    'addhour': lambda hours: goes_on(3600 * hours),
    'addmin': lambda minutes: goes_on(60 * minutes),
    'time': sets_time,
    'acceptquest': lambda quest: Quest.accepts(None, quest),
    'tofinishquest': ends,
    'deletequest': Quest.GiveupQuest,
    'move': moves,
}
