"""Lets everyone in, but for the password 'wrong'."""
from Feature import *

WELCOME = 2, 77, 0, '', []  # no character yet


@asked
def Login(account, password):
    return (1, 0, 0, '', []) if password == 'wrong' else WELCOME


@asked
def LoginSDK():
    send('Login', *WELCOME)


@asked
def Register():
    return 2
