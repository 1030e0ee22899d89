"""The character panel and its twin for other players: when their pages open, what belongs where, lines of attributes."""

from math import pi, sin

from PIL import Image, ImageChops, ImageDraw, ImageOps

from Draw import POINT, SCALE, canvas, save, written
from Write import ROOT, box, boxes, notices, sheet, table

# ---- Pages open with the level.

HEROES, RIDE, STONES = 30, 39, 44
NEWS = ((60001, "ride", RIDE, 0, 114, "{013骑上坐骑，驰骋天下}"), (60005, "hero", HEROES, 0, 115, "{013英雄与你并肩作战}"),
        (60006, "gem", STONES, 0, 116, "{013魂石之力，注入装备}"))
table("OpenSystem.txt", "INT STRING INT INT STRING" + " INT" * 9,
      *((id, f"ArtRes/UI/sign/{sign}@2x.png", 76, 76, "", 0, 0, 0, -1, 10000 + level, 1, says, circle, 1)
        for id, sign, level, circle, says, _ in NEWS),
      names="id picture width height pressed unread1 unread2 unread3 lastDay condition listed description circle crossServer")
table("description.txt", "INT INT STRING", *((says, 0, text) for *_, says, text in NEWS), names="id c1 text")
notices({45: "达到%d转%d级后开启", 101: "对方还没有开启这个系统"})

# ---- An empty place shows what belongs there.

SLOTS = {"sword": "sword_steel", "robe": "robe", "helmet": "helmet", "necklace": "necklace", "medal": "medal",
         "bracelet": "bracelet", "ring": "ring", "belt": "belt", "boots": "boots", "gem": "gem_set", "ore": "ore",
         "cloak": "cloak", "wings": "wings", "phantom": "sword_ghost", "steps": "steps"}
SIDE = 74
frame = Image.open(ROOT / "ArtRes/UI/skin/cell@2x.png").convert("RGBA")
for name, icon in (*((name, f"icon/item/{icon}") for name, icon in SLOTS.items()), ("companion", "UI/sign/role")):
    slot = canvas(SIDE, SIDE)
    slot.alpha_composite(frame.resize(slot.size, Image.Resampling.LANCZOS))
    shape = Image.open(ROOT / f"ArtRes/{icon}@2x.png").convert("RGBA").resize((50 * SCALE,) * 2, Image.Resampling.LANCZOS)
    shadow = Image.new("RGBA", shape.size, (150, 118, 84))
    light = Image.merge("L", [shape.convert("L").point(lambda v: 44 + v // 3)])
    shadow.putalpha(Image.composite(light, Image.new("L", shape.size), shape.getchannel("A")))
    slot.alpha_composite(shadow, (12 * SCALE, 12 * SCALE))
    save(f"ArtRes/UI/slot/{name}", slot)

# ---- Lines of attributes: the text, and the control that shows it. Of the three attacks one sees that of his job.

LINES = {
    1: ("物攻", "%d-%d", "Attack"), 2: ("魔攻", "%d-%d", "Attack"), 3: ("道攻", "%d-%d", "Attack"),
    4: ("物防", "%d-%d", "Defence"), 5: ("魔防", "%d-%d", "MagicDefence"), 6: ("生命", "%d/%d", "Hp"), 7: ("魔法", "%d/%d", "Mp"),
    8: ("准确", "%d", "Hit"), 9: ("敏捷", "%d", "Dodge"), 10: ("幸运", "%d", "Luck"), 11: ("诅咒", "%d", "Curse"),
    12: ("魔法命中", "%f%%", "MagicHit"), 13: ("魔法闪避", "%f%%", "MagicDodge"), 14: ("魔法恢复", "%f%%", "MpRenew"),
    15: ("毒物闪避", "%f%%", "PoisonDodge"), 16: ("毒物恢复", "%f%%", "PoisonRenew"), 17: ("生命恢复", "%f%%", "HpRenew"),
    18: ("", "{007%s}", "Name"), 19: ("", "%s", "Job"), 20: ("", "%d转%d级", "Level"), 21: ("经验", "%d/%d（%f%%）", "Exp"),
    22: ("行会", "%s", "Guild"), 23: ("伴侣", "%s", "Mate"), 24: ("经验", "%d/%d", "Exp"), 25: ("罪恶", "%d", "Crime"),
    26: ("神圣", "%d", "Holy"), 27: ("暴击", "%d", "Critical"), 28: ("暴伤", "%d", "CriticalDamage"),
}
table("RoleAttr.txt", "INT STRING STRING",
      *((row, f"{{038{label}}} {value}" if label else value, f"Attr_{control}") for row, (label, value, control) in LINES.items()),
      names="id text control")
table("description.txt", "INT INT STRING", (82, 0, (
    "{007准确}与{007敏捷}决定能否击中对手。\\n{007幸运}越高，越常打出最大攻击；{007诅咒}则相反。\\n"
    "{007暴击}造成更多伤害，{007神圣}伤害无视防御。\\n{007罪恶}来自攻击无辜的人，随时间慢慢消去。")), names="id c1 text")

# ---- Insurance: once, or ten times.

ONCE, TEN_TIMES = 21, 22
table("MsgBoxButtonPicture.txt", "INT STRING", (ONCE, written("insure1", "保一次")), (TEN_TIMES, written("insure10", "保十次")),
      names="id picture")
boxes(box(20143, "为{007%s}投保，死亡时就不会掉落。\\n每次%d元宝。", "OnEquipInSure1", "OnEquipInSure10", answers=(ONCE, TEN_TIMES), closable=1))

# ---- Who reaches a level stands in a pillar of light.

WIDE, HIGH, BEAM, FRAMES = 130, 160, 70, 12  # it stands on the middle of its picture


def pillar(time):
    strength = sin(pi * time) ** 0.6
    down = Image.linear_gradient("L").resize((BEAM * SCALE, HIGH * SCALE))
    side = Image.linear_gradient("L").rotate(90).resize((BEAM // 2 * SCALE, HIGH * SCALE)).point(lambda v: min(255, v * 2))
    across = Image.new("L", down.size)
    across.paste(side, (0, 0))
    across.paste(ImageOps.mirror(side), (side.width, 0))
    light = Image.new("RGBA", down.size, (255, 226, 130))
    light.putalpha(ImageChops.multiply(down, across).point(lambda v: round(v * 0.75 * strength)))
    image = canvas(WIDE, 2 * HIGH)
    image.alpha_composite(light, ((WIDE - BEAM) // 2 * SCALE, 0))

    above = canvas(WIDE, 2 * HIGH)
    draw = ImageDraw.Draw(above)
    reach = 16 + 44 * time
    draw.ellipse([v * SCALE for v in (WIDE / 2 - reach, HIGH - reach * 0.4, WIDE / 2 + reach, HIGH + reach * 0.4)],
                 outline=(255, 238, 170, round(240 * (1 - time))), width=5 * SCALE)
    for n in range(18):
        x, y = WIDE / 2 + 36 * sin(n * 2.4), HIGH - ((n * 0.37 + time * 0.9) % 1) * (HIGH - 20)
        size = (2.5 + n % 3) * strength
        draw.polygon([v * SCALE for v in (x, y - 2 * size, x + size, y, x, y + 2 * size, x - size, y)],
                     (255, 250, 226, round(255 * strength)))
    image.alpha_composite(above)
    return image.resize((WIDE * POINT, 2 * HIGH * POINT), Image.Resampling.BOX)


sheet("ArtRes/effect/risen@2x", {f"risen@2x_{n}.png": pillar((n + 0.5) / FRAMES) for n in range(FRAMES)})
table("tousleeffect.txt", "INT INT STRING STRING INT INT INT INT", (30003, 1, "ArtRes/effect", "risen@2x", FRAMES, 80, 0, 0))
