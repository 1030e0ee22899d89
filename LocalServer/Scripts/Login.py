"""Who comes in, and with which characters: they are made and deleted for as long as the server runs. The password 'wrong'
lets nobody in."""
from Feature import *

USER = 77
CREATED, TAKEN = 0, 8
roles |= {101: ('阿木', 0, 40, 1), 102: ('小青', 1, 35, 3)}
last = 102


def welcome():
    """No characters: he makes one first."""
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
    global last
    if any(name == known for known, *_ in roles.values()):
        return TAKEN
    last += 1
    roles[last] = name, sex, 1, job
    send('PlayerNameDuplicate', 0, 1)
    send('PlayerFirstInit', CREATED)
    hero.play(last, *roles[last])
    enter()


@asked
def DeleteActor(user, role):
    roles.pop(role, None)
    send('DeleteActorResult', 0, role, 0)


@asked
def Register():
    return 2
