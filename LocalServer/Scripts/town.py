"""A hero, the elder and a wolf in a small town."""
import login

class Script(login.Script):
    away = 10                                  # seconds; tests shorten it

    def enter(self):
        self.send("strGetPlayerInfo", nHandle=1001, szName="侠客", nLevel=10, sceneID=1, nBagActNum=56, nWareHouseActNum=25, nVocation=1)
        self.send("strGetPlayerDetallInfo", nHandle=1001, lExp=250, lMaxExp=1000)
        self.send(302, 1001, 0, 7, 1, "侠客", "town", "村庄", 400, 20, 20, 70, 0, 0, 0, 200, 200, 50, 50, 64, 64, 1, 0, 0, 0, 0, "")
        self.send(281, 0, 2001, "村长", "村长", 24, 18, 10000001, 0, 0, 0)
        self.wolf_comes()

    connected = enter                          # a later script calls it at command 3

    def wolf_comes(self):
        self.hp = {1001: 200, 3001: 60}        # hero, wolf
        self.send(283, 0, 3001, "狼", "狼", 30, 20, 1, 4, 3, 60, 0, 60, 0, 800, 0, 0, 0, 0xff0000, 0, 0, 0, -1, -1)

    def hit(self, who, whom, damage):
        self.hp[whom] -= damage
        self.send(13573, 0, who, whom, -damage, 0)
        self.send(105, 0, whom, 7, self.hp[whom])

    def answer(self, *request):
        match request:
            case 49, *_: self.send(78, 256, "小心狼！") # unanswered, the waiting notice stays
            case 13582, 3001 if self.hp[3001] > 0:
                self.hit(1001, 3001, 20)
                if self.hp[3001] > 0:
                    self.send(13572, 3001, 1001, 0, 0)
                    self.hit(3001, 1001, 5)
                else:
                    self.send(286, 3001)
                    self.send(105, 0, 1001, 7, 200)
                    self.later(self.away, self.wolf_comes)
            case _: super().answer(*request)
