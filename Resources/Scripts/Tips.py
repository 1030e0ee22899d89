"""The buttons of tooltips and menus, and a skill that has everything to tell."""

from Draw import written
from Write import table

LOOKS = {1: "push", 2: "main"}  # red is what one most likely wants
BUTTONS = {
    1001: "升级", 1003: "卸下", 1004: "装上", 1007: "批量使用", 1008: "放入", 1015: "升级", 1016: "存入", 1017: "取出",
    1018: "展示", 1023: "购买", 1025: "丢弃", 1026: "快捷栏", 1030: "投保", 1031: "出售", 1032: "拆分", 1034: "卸下",
    1036: "使用", 1037: "删除", 1038: "更换", 1040: "预览", 1041: "合成",
}
MENU = {
    2001: "私聊", 2002: "收徒", 2003: "拜师", 2004: "取消目标", 2005: "加为仇人", 2006: "加为好友", 2007: "交易", 2008: "组队",
    2009: "密语", 2010: "升职", 2011: "降职", 2012: "逐出行会", 2013: "邀请入会", 2014: "删除好友", 2015: "删除仇人",
    2016: "升为队长", 2017: "请离队伍", 2018: "赠送礼物", 2019: "查看装备", 2020: "查看摊位", 2021: "召唤", 2022: "攻击",
    2023: "对话", 2024: "前往",
}
MAIN = 1004, 1008, 1017, 1023, 1036

table("Tooltip.txt", "INT STRING STRING STRING",
      *((id, f"ArtRes/UI/skin/{look}@2x.png", f"ArtRes/UI/skin/{look}_light@2x.png", "") for id, look in LOOKS.items()),
      *((id, str(2 if id in MAIN else 1), written(f"tip{id}", text, size=22), text) for id, text in BUTTONS.items()),
      *((id, "", written(f"tip{id}", text, size=22), text) for id, text in MENU.items()),
      names="id look picture label")

SKILL, ICON = 70, 70
table("skill.txt", "INT STRING" + " INT" * 23, [SKILL, "烈焰斩"] + [0] * 23)
table("skill_icon.txt", "INT STRING FLOAT FLOAT STRING",
      (ICON, "ArtRes/icon/item/book_red@2x.png", 64, 64, "ArtRes/icon/item/book_red@2x.png"))


def level(number, text, cool_down, cast, needs, mp, distance, rage):
    return SKILL * 1000 + number, 0, 0, 0, 0, text, 0, 0, cool_down, ICON, cast, 0, needs, 0, mp, distance, rage, 0, 0, 0


table("skill_level.txt", "INT" + " INT" * 4 + " STRING" + " INT" * 14,
      level(1, "挥出烈焰，对面前的敌人造成150%的伤害。", 8000, 1000, 20, 12, 3, 5),
      level(2, "挥出烈焰，对面前的敌人造成180%的伤害，并使其灼烧五秒，每秒失去少许生命。", 7500, 1000, 32, 15, 3, 5))
