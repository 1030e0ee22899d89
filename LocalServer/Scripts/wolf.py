"""A login, a talk with the elder and a wolf to strike."""
from GameServer import *

class Script(Player):
    wolf = 60                                  # its HP

    def answer(self, *request):
        match request:
            case 1, name, *_:                  # login: one character
                self.send(1, 0, 77, 0, "", [(101, name, 0, 0, 35, 1, 0)])
            case 49, _, 2001, "main", _:       # a talk with the elder
                self.send(49, "小心狼！")
            case 13582, 3001:                  # a blow at the wolf
                self.wolf -= 25
                self.send(105, 0, 3001, 7, self.wolf)
            case 147, *_:                      # half a packet, then gone
                self.write(packet(147, "再见")[:20])
                self.cut()
