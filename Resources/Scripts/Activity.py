"""What goes on in the village by day and hour."""

from Write import table

COLUMNS = ("id name award time description level tip icon kind flash_sale c10 npc walks_to_npc scene x y "
           "sunday monday tuesday wednesday thursday friday saturday start end only_day can_go c27 fast_finish first_day end_day except")
TEXTS = "name award time description npc".split()
TIMED = 1
wolves = {"id": 1, "name": "村口打狼", "award": "金创药", "time": "全天", "description": "赶走村口的狼，村长有谢。", "kind": TIMED,
          "flash_sale": -1, "npc": "村长", "walks_to_npc": 1, "scene": 1, "x": 25, "y": 20, "end": 2359, "can_go": 1}
days = dict.fromkeys(COLUMNS.split()[16:23], 1)
table("Active.txt", " ".join("STRING" if name in TEXTS else "INT" for name in COLUMNS.split()),
      [({"level": 1} | days | wolves).get(name, 0) for name in COLUMNS.split()], names=COLUMNS)
