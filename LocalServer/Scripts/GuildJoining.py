"""Who joins a guild: the hero another one, or one that he founds; and others his."""
import Guild
import Town
from Feature import *

FOUNDING_ITEM = 314
applicants = {5201: ('小红', 1), 5202: ('大牛的弟弟', 1), 5203: ('夜雨', 0)}  # and whether they are there


@entered
def somebody_applies():
    if applicants and Guild.own_guild and Guild.me()[Guild.POST] == Guild.LEADER:
        send('ApplyJoin')


@Town.offers.append
def offer(whom):
    """The elder writes new guilds into his book."""
    if whom == Town.ELDER and not Guild.own_guild:
        yield '<#B创建行会 @OnCreateGuildOp>'


@asked
def CreateGuild(name):
    if not hero.take(FOUNDING_ITEM):
        return send('CreateGuildResult', 0, 0)
    Guild.join(Guild.FOUNDED, name, leads=True)
    send('CreateGuildResult', 1, Guild.FOUNDED)


@asked
def ApplyJoin(id):
    """Its leader takes a while."""
    later(1, lambda: Guild.own_guild or Guild.join(id, Guild.GUILDS[id]))


@asked
def ApplyMsg_List():
    return [(id, id, n % 2, 30 + n, 0, 1 + n % 3, name, online) for n, (id, (name, online)) in enumerate(applicants.items())],


@asked
def JoinGuildResult(handle, accepted, id):
    name, _ = applicants.pop(id, ('', 0))
    if accepted and name:
        Guild.own_guild.add(id, name)
