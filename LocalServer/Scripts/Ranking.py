"""Who is best in what. Each ranking has its own columns."""
from Feature import *

NAMES = '阿木 小青 石头 燕子 大牛 春桃 铁柱 秋月 老六 云儿 东方不二 白眉老人 夜雨十年灯'.split()
SHORT, EMPTY, BY_ITEM, BY_RIDE = 2, 20, 19, 11
JOB_FIRST, JOB_SECOND, JOB_LAST = {4, 5, 6, 7, 8}, {9, 10, 12, 13, 14, 15, 21, 22, 23}, {24}
COMPANIONS = {9, 10, *range(12, 19), 20}  # known by their own numbers, and by whose they are
MAGIC_WEAPON = '1713'
VERSION = 1


def columns(kind, n):
    job, level, amount = str(n % 3 + 1), str(100 - n), str(2_000_000_000 // n)
    power = str(9000 - 100 * n)
    if kind in JOB_FIRST:
        return job, level, amount
    if kind in JOB_SECOND:
        return level, job, amount
    if kind in JOB_LAST:
        return level, power, job
    if kind == BY_ITEM:
        return MAGIC_WEAPON, str(n % 5), power  # as many stars as it has when one looks at it
    if kind == BY_RIDE:
        return '坐骑', str(111 - 3 * n), power
    return level, power, power


@asked
def GetRankData(kind):
    count = {SHORT: 12, EMPTY: 0}.get(kind, 30)
    return kind, [(f'{n}&{5000 + n}' if kind in COMPANIONS else str(5000 + n), str(n), NAMES[n % len(NAMES)], *columns(kind, n))
                  for n in range(1, count + 1)]


@asked
def GetPowerTopInfo():
    return VERSION, 0, 0, [(n, name, 5000 + n, 9000 - n, '青云会', 1) for n, name in enumerate(NAMES, 1)]


@asked
def GetLevelTopInfo():
    return VERSION, 0, [(n, name, 5000 + n, 100 - n, '青云会') for n, name in enumerate(NAMES, 1)]


@asked
def GetMoneyTopInfo():
    return VERSION, 0, 0, 0, 0, 0, 0, [(n, name, 5000 + n, '青云会', 900 - n, 1) for n, name in enumerate(NAMES, 1)]
