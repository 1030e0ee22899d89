"""How a server answers. This one does so at once and in order, which hides from a client what another one would show.

prompt   as said
late     checks of the line at once, all else 0.2 to 3 seconds later: each kind takes its own time, and overtakes others
seldom   one check of the line in three
never    no check of the line
refuses  whatever costs something or is claimed, by a notice alone
"""
import functools
import itertools
import pathlib
import re
from random import Random

from Wire import NUMBERS

MODULES = pathlib.Path(__file__).resolve().parents[1] / 'Classes/Game/GameModule'
CHECK, ORDER = NUMBERS['NetCheck'], NUMBERS['SendStringMsg']  # of ./run or a test
numbers = itertools.count(1)


def prompt(player, *request):
    player.answer(*request)


def late(player, what, *values):
    if what in (CHECK, ORDER):
        return player.answer(what, *values)
    behind = next(numbers) * 1e-6  # those of the same moment
    player.later(Random(what).uniform(0.2, 3) + behind, player.answer, what, *values)


def seldom(player, what, *values):
    if what != CHECK or next(numbers) % 3 == 0:
        player.answer(what, *values)


def never(player, what, *values):
    if what != CHECK:
        player.answer(what, *values)


@functools.cache
def deeds():
    """Whatever the client's tables don't send freely."""
    code = ''.join(file.read_text() for file in MODULES.rglob('*.cpp'))
    names = re.findall(r'(?:{CMD_|SendJsonMsg\()(\w+)[,{][^{}]*}?,\s+(?:\w+ \? )?SENT::(?!Check|Freely)', code)
    return {NUMBERS.get(name, name) for name in names}


def refuses(player, what, *values):
    if what in deeds():
        player.send('ShowTipMsg', 256, '现在不行')
    else:
        player.answer(what, *values)


KINDS = {each.__name__: each for each in (prompt, late, seldom, never, refuses)}
