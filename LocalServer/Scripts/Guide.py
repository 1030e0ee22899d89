"""A newcomer's lessons: each comes once."""
from Feature import *


@asked
def NewManFlag(lessons):
    hero.lessons = lessons
    return 0, lessons


@window
def NoobGuideState():
    """The elder has something for him."""
    send('SetTarget', 2001)
