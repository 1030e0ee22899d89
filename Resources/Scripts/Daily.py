"""What can be done each day: activities by the hour, and what else the daily window leads to."""

from Draw import BRONZE, EDGE, GLOWING, GOLD, LIT_GOLD, PARCHMENT, SCALE, canvas, letters, round_plate, save, sign_picture
from Write import notices, table

FOLDER = "ArtRes/UI/daily"
ENTRIES = {
    201: ("boss", "首领"), 202: ("egg", "金蛋"), 203: ("fight", "竞技"), 204: ("tower", "战神史册"), 205: ("enemy", "地图首领"), 206: ("trade", "跑商"),
    207: ("shield", "霸主"), 208: ("fire", "上香"), 209: ("plane", "打飞机"), 210: ("pickaxe", "挖矿"), 211: ("gate", "跨服"), 212: ("auto", "挂机"),
    213: ("activity", "活动"),
    301: ("gift", "惊喜"), 302: ("money", "投资"), 303: ("clock", "离线经验"), 304: ("ingot", "俸禄"), 305: ("packet", "福利"), 306: ("title", "爵位"),
    307: ("achieve", "目标"), 308: ("treasure", "下载"), 309: ("bell", "封测"), 310: ("key", "礼包码"), 311: ("flower", "登录"), 312: ("horn", "秒杀"),
    313: ("clock", "在线"), 314: ("voice", "无线"), 315: ("packet", "红包"), 316: ("pickaxe", "挖矿"),
    401: ("book", "公告"), 402: ("help", "助手"), 403: ("equip", "图鉴"), 404: ("chat", "客服"), 405: ("mail", "邮件"),
}


def entry(id, sign, text):
    """A round button with its name below, untouched and touched."""
    for suffix, rim, fill in ("", GOLD, BRONZE), ("_light", LIT_GOLD, GLOWING):
        image = canvas(84, 88)
        image.alpha_composite(round_plate(62, (0, EDGE), (1, rim), (2.5, EDGE), (3.5, fill)), (11 * SCALE, 0))
        image.alpha_composite(sign_picture(sign, 46), (19 * SCALE, 7 * SCALE))
        image.alpha_composite(letters([text], 84, 26, 20, (PARCHMENT, PARCHMENT)), (0, 62 * SCALE))
        save(f"{FOLDER}/{id}{suffix}", image)
    return f"{FOLDER}/{id}@2x.png", f"{FOLDER}/{id}_light@2x.png"


TIMED = ((101, 25, "pickaxe", "挖矿", 0, 2359), (102, 92, "trade", "跑商", 900, 1100), (103, 18, "shield", "沙场守卫军", 1900, 1930),
         (104, 23, "boss", "首领大乱斗", 2000, 2100), (105, 93, "gem", "材料来源", 1200, 1400))
table("OpenActivity.txt", "INT STRING INT INT STRING INT INT STRING" + " INT" * 10,
      *((id, f"ArtRes/UI/sign/{sign}@2x.png", 0, 0, "", 0, 0, name, 0, 0, 1, 1, start, end, activity, 1, int(id == 104), 1)
        for id, activity, sign, name, start, end in TIMED),
      *((id, plain, 0, 0, lit, 0, 0, text, 0, 0, 60 if id == 211 else 1, 1, 0, 0, 0, 1, int(id == 306), int(id > 400))
        for id, (sign, text) in ENTRIES.items() for plain, lit in [entry(id, sign, text)]),
      names="id picture c2 c3 pressed c5 c6 name c8 circle level listed start end activity in_store merit cross_server")
HANG_UP = ((1, "青木秘境", 10, "林子里的狼不多，正好练手。", "wood"), (2, "寒冰秘境", 30, "冷得很，经验也多。", "snow"),
           (3, "赤焰秘境", 50, "赤焰狼出没，结伴前往。", "desert"))
table("GuajiFuben.txt", "INT STRING INT STRING STRING", *((n, name, 100 + n, f"{level}级", text) for n, name, level, text, _ in HANG_UP),
      names="id name dungeon level description")
table("scene_city.txt", "INT STRING STRING STRING" + " INT" * 22,  # one may leave them
      *((100 + n, name, look, f"ArtRes/MiniMap/{look}.jpg", 0, 0, 0, 64, 64, 2304, 1536, *[0] * 8, 1, 0, 0, 0, 1, 0, 0)
        for n, name, _, _, look in HANG_UP))
table("ActiveAward.txt", "INT" + " INT" * 11,
      *((10 * activity + n, activity, 0, award, item, *[0] * 7) for activity in (1, 18, 23, 25, 74, 92, 93, 96)
        for n, (award, item) in enumerate(((2, 0), (0, 3510), (0, 335), (0, 3512), (0, 360))[:2 + activity % 4])),
      names="id activity c2 award item c5 c6 c7 c8 c9 c10 equip_level")
notices({17: "这项活动不能从这里前往", 46: "加入行会后才能参加"})
