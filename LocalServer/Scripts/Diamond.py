"""Gems that are set into what he wears."""
from Feature import *


@entered
def gems():
    send('UpdateDiamondData', 0, [(1, 360, 0, 0, 0, 0)])
