"""The castles: when they are fought for, and what their lords and those below them wear."""

from ItemKit import equipment, items
from Write import table

table("description.txt", "INT INT STRING", (61, 0, "{005攻城时间}\\n{002每晚八点到九点}"),
      (62, 0, "{005攻城时间}\\n{002每周六晚八点到九点}"), names="id c1 text")
HE, SHE, FASHION = 0, 1, 12
items(*(equipment(number, name, FASHION, icon, look=look, sex=sex, level=30) for number, name, icon, look, sex in (
    (270, "城主战袍", "robe_mage", 32, HE), (271, "城主霓裳", "dress_mage", 33, SHE),
    (1535, "霸主战袍", "robe_taoist", 67, HE), (1575, "霸主霓裳", "dress_taoist", 76, SHE))))

SHOW, PART = "ArtRes/show", "INT INT STRING STRING INT INT"
table("showclothes.txt", "INT INT INT STRING STRING INT INT INT INT",
      *((row, 0, 0, SHOW, f"{who}@2x", 4, 150, 0, 0) for row, who in ((29, "hero"), (31, "taoist"))))
table("weaponshow.txt", "INT INT INT STRING STRING INT INT STRING", (31, 0, 0, SHOW, "sword@2x", 4, 150, "sword@2x"))
table("showactorbody.txt", PART, (4, 0, SHOW, "aura@2x", 8, 120))
table("showhand.txt", PART, (2, 0, SHOW, "gleam@2x", 4, 150))
