"""Lets everyone in, but for the password 'wrong'."""
from GameServer import *

class Script(Player):
    def answer(self, *request):
        match request:
            case 1, _, "wrong", *_: self.send(1, 1, 0, 0, "", [])
            case 1 | 161, *_: self.send(1, 2, 77, 0, "", [])  # welcome, no character yet
            case 53, *_: self.send(53, 2)                     # registered
