"""What grows beside the way and can be picked."""

from math import cos, pi, sin

from Clay import Clay, mix
from Write import sheet, table

LEAF, BERRY, STALK = (92, 172, 96), (226, 70, 62), (132, 170, 92)


def ginseng(clay, sway):
    """Five leaves round a stalk with red berries."""
    top = sway, 0, 17
    clay.add(STALK, (1.6, (0, 0, 0), 1.2, top), line=0.8)
    for n in range(5):
        x, y = cos(2 * pi * n / 5 + 0.3), sin(2 * pi * n / 5 + 0.3)
        tip = sway * 1.3 + x * 15, y * 13, 13
        clay.add(mix(LEAF, (166, 214, 122), 0.14 * n), (2.2, (sway, 0, 14), 4.4, (sway + x * 8, y * 7, 17)),
                 (4.4, (sway + x * 8, y * 7, 17), 0.8, tip), near=y * 3)
    for x, y, z in (0, 0, 27), (-3.4, 1, 24), (3.4, 1, 24), (0, 3, 22):
        clay.add(BERRY, (2.7, (sway * 1.6 + x, y, z)), near=12, line=0.8)


frames = {}
for n in range(6):
    clay = Clay(70, 80, 4)
    ginseng(clay, 1.2 * sin(2 * pi * n / 6))
    frames[f"herb@2x_idle_up_{n}.png"] = clay.picture()
sheet("ArtRes/NPC/herb@2x", frames)
table("npcactor.txt", "INT INT INT STRING INT" + " STRING INT INT" * 5 + " FLOAT INT",
      [9, 9, -1, "ArtRes/NPC", 0, *["herb@2x", 6, 190] * 5, 1.0, 3])
table("MonsterTemplate.txt", "INT INT INT STRING" + " INT" * 21, [9, 9, 0, "人参", 0, 0, 0, 1, 0, 1] + [0] * 15)
