"""The titles that a guild gives its members."""
import Guild
from Feature import *

titles = ['掌门人', '副掌门', '冲锋营', '前军营', '中坚营', '后勤营', '援护营']


@asked
def GuildTitleList():
    return tuple(titles)


@asked
def GuildEditTitle(rows):
    titles[:] = rows[0]
    return 1


@asked
def GuildSetMemberTitle(id, title):
    member = Guild.own_guild and Guild.own_guild.members.get(id)
    if member:
        member[Guild.TITLE] = title
        return id, title
