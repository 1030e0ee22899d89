"""Answers each message with the same command or record, full of made-up values."""
from GameServer import *
from Wire import sample

class Script(Player):
    def answer(self, *request):
        self.send(*sample(request[0]))
