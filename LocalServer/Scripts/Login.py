"""Who comes in, and with which characters. The password 'wrong'
lets nobody in."""
import Friend
from Characters import play, remember
from Feature import *

USER = 77
CREATED, TAKEN = 0, 8
roles |= {101: ('云飞', 0, 40, 1), 102: ('沈青', 1, 35, 3)}


def welcome():
    """No characters: he makes one first."""
    remember()
    rows = [(id, name, 0, sex, level, job, 0) for id, (name, sex, level, job) in roles.items()]
    return 0 if rows else 2, USER, 0, '', rows


@asked
def Login(account, password):
    return (1, 0, 0, '', []) if password == 'wrong' else welcome()


@asked
def LoginSDK():
    send('Login', *welcome())


@asked
def BackSelectRole():
    send('Login', *welcome())


@asked
def PlayerFirstInit(job, name, sex):
    """He is in the village at once."""
    if name in Friend.people or any(name == known for known, *_ in roles.values()):
        return TAKEN
    last = max(roles, default=100) + 1
    roles[last] = name, sex, 1, job
    send('PlayerNameDuplicate', 0, 1)
    send('PlayerFirstInit', CREATED)
    play(last, made=True)
    enter()


@asked
def DeleteActor(user, role):
    roles.pop(role, None)
    send('DeleteActorResult', 0, role, 0)


@asked
def Register():
    return 2
