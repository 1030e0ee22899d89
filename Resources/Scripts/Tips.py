"""The buttons of tooltips: what can be done with an item."""

from Draw import written
from Write import table

LOOKS = {1: "push", 2: "main"}  # red is what one most likely wants
BUTTONS = {
    1001: "升级", 1003: "卸下", 1004: "装上", 1007: "批量使用", 1008: "放入", 1015: "升级", 1016: "存入", 1017: "取出",
    1018: "展示", 1023: "购买", 1025: "丢弃", 1026: "快捷栏", 1030: "投保", 1031: "出售", 1032: "拆分", 1034: "卸下",
    1036: "使用", 1037: "删除", 1038: "更换", 1040: "预览", 1041: "合成",
}
MAIN = 1004, 1008, 1017, 1023, 1036

table("Tooltip.txt", "INT STRING STRING STRING",
      *((id, f"ArtRes/UI/skin/{look}@2x.png", f"ArtRes/UI/skin/{look}_light@2x.png", "") for id, look in LOOKS.items()),
      *((id, str(2 if id in MAIN else 1), written(f"tip{id}", text, size=22), text) for id, text in BUTTONS.items()),
      names="id look picture label")
