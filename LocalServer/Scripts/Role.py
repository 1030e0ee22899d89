"""What the player lets others see of him."""
from Feature import *
from Hero import FASHION, HIDES, PHANTOM


@asked
def HideFathionCloth(what):
    hero.change(hidden=hero.hidden ^ HIDES[(FASHION, PHANTOM)[what]])
    hero.dress()


@window
def RoleState():
    """All pages have opened."""
    send('SetLevel', hero.id, 44)
