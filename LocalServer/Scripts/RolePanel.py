"""What the player lets others see of him."""
from Feature import *

SHOWN = {0: 7, 1: 18}  # fashion and phantom weapon: bits that hide them


@asked
def HideFathionCloth(what):
    hero.change(hidden=hero.hidden ^ 1 << SHOWN[what])


@window
def RoleState():
    """All pages have opened."""
    send('SetLevel', hero.id, 44)
