"""The guild: its journal."""
from Feature import *


@asked
def EventRecord(page):
    return page, 3, 0, [(1700000000 - 3600 * page, '阿木加入行会'), (1690000000, '小青捐献了500金币')]
