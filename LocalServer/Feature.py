"""How a feature is served: the file of its subject in Scripts reads as a list of "asked this, answer that". That is all.

    '''The guild's shop, and dungeons.'''
    from Feature import *

    hero.carries(360, count=5)              # what one needs to try it lies in his bag

    @asked
    def BuyGuildItem(item, count):          # the command's name, and as many of its values as are needed
        if hero.pay(ingots=5 * count):
            hero.give(item, count)
        send("GuildBuildUpLeftTime", 60)    # another command

    @asked
    def GetFubenTimes():
        return 0, [(7, 1, 3)]               # the same command goes back with these; with nothing, none does

    @entered
    def news():                             # when he enters the world
        send("strCountDown", nTime=60)      # a record, with those fields that aren't zero

    @window
    def AddFriendState():                   # before ./run opens this window: what a server says unasked, some time
        send("AddFriend_NewMan", [("阿木", 1, 0, "35")])

Commands have the names of CommandList.inl, records those of Records.txt. Commands.txt has the formats: a list holds tuples,
or plain values if its rows have one. What a feature remembers are variables of its file; own(points=0) says which of them
belong to the character, and what they are for one who was just made. The hero (Hero.py) is the same for all;
table("FactionShop.txt") has the rows that the client reads. The town plays all features together, a test its own.
"""
import pathlib
import re

import Books
import Characters
from Characters import own, roles
from Hero import BARE, Hero
from Tables import table
from Wire import NUMBERS, RECORDS, WireError

__all__ = ['asked', 'enter', 'entered', 'hero', 'later', 'own', 'roles', 'send', 'table', 'window']
WINDOWS = pathlib.Path(__file__).resolve().parents[1] / 'Classes/Engine/UI/UIStateList.inl'
answers, entries, windows = {}, [], {}


class Everybody(Hero):
    """Each client plays the same hero, and hears what the features answer."""

    def books(self):
        return Books.balance(self)

    def answer(self, command, *values):
        name = NAMES.get(command, command)
        if name not in answers:
            return self._connection.note(f'nobody answers {name}')
        function = answers[name]
        takes_all, count = function.__code__.co_flags & 4, function.__code__.co_argcount
        Books.book(self)
        reply = function(*values if takes_all else values[:count])
        Books.book(self, f'{name}{values}')
        if isinstance(reply, dict):
            self.send(name, **reply)
        elif reply is not None:
            self.send(name, *reply if isinstance(reply, tuple) else [reply])


def asked(function):
    """Answers the command or record that the function is named after."""
    name, file = function.__name__, function.__module__
    if name not in NUMBERS and name not in RECORDS:
        raise WireError(f'{file}: there is no command {name}')
    if name in answers and file != 'script':  # a test may answer otherwise
        raise WireError(f'{name} is answered in {answers[name].__module__} and in {file}')
    answers[name] = function
    return function


def entered(function):
    """Runs when the hero enters the world."""
    entries.append(function)
    return function


def window(function):
    """Runs before ./run opens the window that the function is named after."""
    number = re.search(rf'\((\d+), {function.__name__},', WINDOWS.read_text())
    if not number:
        raise WireError(f'{function.__module__}: there is no window {function.__name__}')
    windows[int(number[1])] = function
    return function


NAMES = {number: name for name, number in NUMBERS.items()}
hero = Everybody()
send, later = hero.send, hero.later
Characters.owners['hero'] = hero
Characters.bare.update({('hero', name): value for name, value in BARE.items()})


@asked
def EnterGame(user, role):
    """The town has a hero of its own for who comes without one of them."""
    if role in roles:
        Characters.play(role)
    enter()


def enter():
    hero.enter()
    for entry in entries:
        entry()


@asked
def SendStringMsg(text, number):
    """./run is about to open a window."""
    if hero.hp <= 0: # the window before was about that
        hero.change(hp=hero.max_hp)
    if number in windows:
        windows[number]()
