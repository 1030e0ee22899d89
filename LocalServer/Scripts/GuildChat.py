"""What members say to each other."""
from Feature import *


@asked
def GuildChat(text):
    return hero.name, text


@asked
def GuildHelp():
    return hero.name, 1, hero.x, hero.y


@asked
def GuildDialogVoiceChat(text, clip):
    return hero.name, clip
