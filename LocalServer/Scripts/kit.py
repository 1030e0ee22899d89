"""What the first windows want to see: rewards, sales, an escort, friends, a journal."""
from GameServer import *

class Script(Player):
    def connected(self):
        self.send(115, 1, 50)                  # ten seconds to the first online award
        self.send(52997, 0, [(1, 350, 0, 0, 0, 0)])
        self.send(603, "木剑已售出", 1, 500)
        self.send(602, "阿木", "太贵了}")
        self.later(2, self.send, 91, 7, "继续护送吗？", ["继续/GoonApplyDart", "放弃/"], 15, 3, 0, "", 0, 0, 0, 0)
        self.later(12, self.send, 2343, [("阿木", 1, 0, "35"), ("小青", 2, 1, "12")])
        self.later(22, self.send, 14432, 1, 1, [(n, f"侠客{n}", n % 3 + 1, 1000 - n, n) for n in range(1, 101)])

    def answer(self, *request):
        match request:
            case 113, *_: self.send(114, 2)
            case 557, *_: self.send(557)
            case 2642, page, _: self.send(2642, page, 3, 0, [(1700000000, "阿木加入行会"), (-1, "x}y")])
