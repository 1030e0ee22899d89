"""What goes on in the village by day and hour."""

from Draw import canvas, save, ui_words, words
from Write import box, boxes, notices, table, ui_pictures

COLUMNS = ("id name award time description level tip icon kind flash_sale c10 npc walks_to_npc scene x y "
           "sunday monday tuesday wednesday thursday friday saturday start end only_day can_go c27 fast_finish first_day end_day except")
TEXTS = "name award time description npc".split()
TIMED = 1
WOLVES = 1
table("ActiveIcon.txt", "INT STRING", (WOLVES, "ArtRes/UI/guild/wolf@2x.png"), names="id picture")
wolves = {"id": 1, "tip": 1, "icon": WOLVES, "name": "村口打狼", "award": "金创药", "time": "全天", "description": "赶走村口的狼，村长有谢。", "kind": TIMED,
          "flash_sale": -1, "npc": "村长", "walks_to_npc": 1, "scene": 1, "x": 25, "y": 20, "end": 2359, "can_go": 1}
days = dict.fromkeys(COLUMNS.split()[16:23], 1)
LISTED = 2
others = [wolves | {"id": id, "tip": 0, "icon": 0, "name": name, "time": time, "description": text, "kind": LISTED, "npc": "NULL", "walks_to_npc": 0, "x": x, "y": y,
                    "scene": int(x > 0), "start": start, "end": end, "fast_finish": finish}
          for id, name, time, text, x, y, start, end, finish in (
              (18, "沙场守卫军", "19:00-19:30", "守住村口，别让狼进来。", 25, 20, 1900, 1930, 1),
              (23, "首领大乱斗", "20:00-21:00", "所有首领一起出现，谁也别想独占。", 40, 30, 2000, 2100, 2),
              (25, "挖矿", "全天", "矿山里什么都有，挖满半个时辰就该歇歇了。", 12, 40, 0, 2359, 3),
              (74, "炼狱", "全天", "一百二十层，一层比一层难。", 0, 0, 0, 2359, 0),
              (92, "跑商", "9:00-11:00", "把货物送到邻镇，路上小心。", 17, 18, 900, 1100, 4),
              (93, "材料来源", "全天", "锻造的材料从这里来。", 30, 44, 0, 2359, 0),
              (96, "元宝来源", "全天", "元宝从这里来。", 24, 18, 0, 2359, 0))]
siege = wolves | {"id": 16, "tip": 0, "icon": 0, "name": "攻城战", "kind": 0, "npc": "NULL", "walks_to_npc": 0, "x": 40, "y": 30}  # the castle leads there
table("Active.txt", " ".join("STRING" if name in TEXTS else "INT" for name in COLUMNS.split()),
      *([({"level": 1} | days | row).get(name, 0) for name in COLUMNS.split()] for row in (wolves, siege, *others)), names=COLUMNS)

# ---- The calendar: dungeons beside the activities, and what stands over the columns of a list.

def heads(number, *columns):
    """Each in the middle of its column, from one place to another; the first one at the left."""
    strip, faded = canvas(575, 30), ((178, 158, 128, 255),) * 2
    for n, (left, right, text) in enumerate(columns):
        words(strip, (left if n == 0 else (left + right) / 2, 15), text, 20, faded, "mm" if n else "lm")
    save(f"ArtRes/UI/words/{number}", strip)
    ui_pictures({number: f"ArtRes/UI/words/{number}@2x.png"})


heads(16001, (16, 140, "名称"), (146, 246, "奖励"), (246, 326, "等级"), (326, 466, "时间"), (466, 566, "状态"))
heads(16002, (16, 146, "名字"), (152, 232, "等级"), (238, 318, "状态"), (324, 420, "进度"), (426, 552, "击杀者"))
ui_words({15001: "每日副本", 15002: "全天活动"})
table("FuBenClient.txt", "INT STRING INT INT STRING INT STRING INT INT INT INT INT INT INT INT INT",
      (2, "冰宫里又冷又黑，{002深处}却藏着宝贝。", 0, 23, "寒冰洞", 0, "装备", 40, 0, 0, -1, 1, 0, 0, 0, 1),
      names="id description unread1 scene name unread2 award level unread3 unread4 flashSale listed unread5 unread6 unread7 circle")
table("FuBenClient_npc.txt", "INT STRING INT INT", (1, "农夫", 1, 10000005), (2, "村长", 1, 10000001), names="id name scene npc")
ANY_PIECE = 1
table("EquipLevel.txt", "INT STRING STRING", (ANY_PIECE, "一件四十级的装备，职业相符。", "ArtRes/UI/sign/equip@2x.png"),
      names="id description picture")
table("FuBenClient_awards.txt", "INT" + " INT" * 11,
      *((10 * dungeon + n, dungeon, 0, award, item, 0, 0, 0, 0, job, -1, level)
        for dungeon, awards in ((1, ((2, 0, 0, 0), (0, 3510, 0, 0))),
                                (2, ((2, 0, 0, 0), (0, 335, 0, 0), (0, 0, 0, ANY_PIECE), (0, 3512, 1, 0), (0, 360, 2, 0), (0, 342, 3, 0))))
        for n, (award, item, job, level) in enumerate(awards)),
      names="id dungeon c2 award item c5 c6 c7 c8 job sex equip_level")

# ---- Bosses: of the world, of the ice palace, on the maps, and one's own.

WORLD, PALACE, MAP, OWN = range(1, 5)
WOLF, HEAD, KING, FIRE = 1, 2, 3, 31  # templates
bosses = ((1, WORLD, KING, 1, 40, 30, 1, "山里的狼都听它的。", "每天十点到二十一点出现，大家一起来。", 1000, 2100),
          (2, WORLD, FIRE, 1, 30, 44, 2, "走到哪里，哪里就着火。", "全天出现，越战越强。", 0, 2359),
          (3, MAP, HEAD, 1, 25, 20, 3, "在村口转来转去。", "离村口不远。", 0, 2359),
          (4, MAP, WOLF, 1, 12, 40, 0, "又瘦又小，跑得很快。", "常常躲在树后。", 0, 2359),
          (5, PALACE, KING, 1, 24, 18, 4, "住在冰里。", "冰宫使者会带你去。", 0, 2359),
          (6, OWN, HEAD, 1, 24, 18, 5, "只等你一个人。", "每天一次。", 0, 2359))
table("BossInfo.txt", "INT" + " INT" * 9 + " STRING STRING INT INT",
      *((id, kind, monster, 0, 0, scene, x, y, 0, finish, text, tip, start, end)
        for id, kind, monster, scene, x, y, finish, text, tip, start, end in bosses),
      names="id kind monster c3 c4 scene x y c8 fast_finish description tip start end")
EXP = 2  # an award that is no item
table("BossAward.txt", "INT" + " INT" * 6,
      *((10 * boss + n, boss, 0, award, item, 0, -1) for boss, *_ in bosses
        for n, (award, item) in enumerate([(EXP, 0), (0, 3510), (0, 335), (0, 3512), (0, 360)][:2 + boss % 4])),
      names="id boss c2 award item job sex")
table("BossIcon.txt", "INT STRING", (KING, "ArtRes/UI/guild/wolf@2x.png"), (FIRE, "ArtRes/UI/guild/fire_wolf@2x.png"), names="id picture")
table("staticmodel.txt", "INT STRING", (2, "ArtRes/UI/guild/wolf@2x.png"), (FIRE, "ArtRes/UI/guild/fire_wolf@2x.png"), names="id picture")
table("ClientGlobalParam.txt", "INT INT", (18, 30), (47, 1), (48, 2), names="id value")  # the least level, and the great ones
table("ActiveIngotConsume.txt", "INT" + " INT" * 5,
      *((1000 * kind + times, 0, 0, 0, 0, 10 * kind * times) for kind in range(1, 8) for times in range(1, 5)),
      names="id c1 c2 c3 c4 ingots")
boxes(box(20134, "花费{002%d}元宝立即完成吗？", "OnBossFastFinish", kind=5))
notices({16: "%d级或转生之后才能前往", 20: "请先选择一项活动", 21: "这项活动不能立即完成", 19: "达到%d转%d级后开启战神史册"})
