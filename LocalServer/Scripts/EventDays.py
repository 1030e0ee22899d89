"""Events by day or level: what each day of a new server, each login and each VIP level brings."""
from Event import THINGS
from Feature import *


def given(count):
    """Awards for days or levels, the first of which shines."""
    return count, [(day, THINGS[(day + n) % 6], day, -1, -1, 0, int(n == 0)) for day in range(1, count + 1) for n in range(2)]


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
