"""What tooltips tell beyond a piece itself: its stars, its suit, and the player's bonuses."""

from math import cos, pi, sin

from PIL import Image, ImageDraw

from Draw import EDGE, LIT_GOLD, SCALE, canvas, paint, save
from Write import table

# ---- One star for each point of strength.

STAR = 6  # among the pictures in texts
image = canvas(18, 18)
for outer, colours in (9, EDGE), (7, LIT_GOLD):
    mask = Image.new("L", image.size)
    corners = ((pi * k / 5, outer * (0.5 if k % 2 else 1)) for k in range(10))
    ImageDraw.Draw(mask).polygon([((9 + r * sin(a)) * SCALE, (9.5 - r * cos(a)) * SCALE) for a, r in corners], 255)
    paint(image, mask, colours)
save("ArtRes/UI/skin/star", image)
table("settextpic.txt", "INT STRING", (STAR, "ArtRes/UI/skin/star@2x.png"), names="id picture")
table("strongstar.txt", "INT STRING INT INT INT", *((n, f"|{STAR},", 0, 0, 2 * n) for n in range(1, 11)),
      names="strength star c2 c3 bonus")

# ---- Suits: (attribute, amount, pieces that it takes), and their parts.

LIFE, DODGE, HOLY = 5, 31, 110  # attributes


def suit(number, name, stage, gives, parts):
    gives = [*gives, *[(0, 0, 0)] * (12 - len(gives))]
    return number, name, *(cell for line in gives for cell in line), *parts, *[0] * (11 - len(parts)), stage


BRACELET, RING = 3060, 3070
ARMOUR = 3020, 3021, 3030, 3040, BRACELET, BRACELET, RING, RING, 3080, 3090
table("SuitAttrib.txt", "INT STRING" + " INT FLOAT INT" * 12 + " INT" * 12,
      suit(1, "游侠", 1, [(LIFE, 60, 3), (DODGE, 5, 5), (HOLY, 12, 8)], (3010, *ARMOUR)),
      suit(2, "青锋", 2, [(LIFE, 200, 4), (HOLY, 40, 8)], (3011, *ARMOUR)))

# ---- Rewards that are no items.

REWARDS = {2: ("skill", "经验"), 3: ("guild", "行会贡献"), 5: ("money", "金币"), 6: ("ingot", "绑定元宝"),
           7: ("ingot", "元宝"), 21: ("shield", "荣誉"), 27: ("treasure", "行会资金")}
table("QuestAward.txt", "INT STRING STRING STRING",
      *((kind, f"ArtRes/UI/sign/{sign}@2x.png", name, f"{name} x %d") for kind, (sign, name) in REWARDS.items()),
      names="kind picture name text")

# ---- Bonuses: by the weakest piece, by rebirths, by soul stones.

table("ClientGlobalParam.txt", "INT INT", (46, 10), (55, 3), names="id value")
table("strongadd.txt", "INT INT INT STRING",
      *((tier * 10 + n, tier, attribute, str(amount * tier))
        for tier in range(1, 8) for n, (attribute, amount) in enumerate(((LIFE, 50), (HOLY, 5)))),
      names="id tier attribute value")
table("changeagg.txt", "INT INT INT INT STRING",
      *((job * 100 + circle * 10 + n, job, circle, attribute, str(amount * circle))
        for job in (1, 2, 3) for circle in (1, 2, 3) for n, (attribute, amount) in enumerate(((LIFE, 300), (DODGE, 20)))),
      names="id job circle attribute value")
table("DiamondConfig.txt", "INT INT INT", *((level, 12, level) for level in range(1, 10)), names="id stones level")
table("DiamondConfigAttrib.txt", "INT INT FLOAT",
      *((bonus * 10000 + n, attribute, amount * bonus)
        for bonus in range(1, 10) for n, (attribute, amount) in enumerate(((LIFE, 100), (HOLY, 8)), 1)),
      names="id attribute value")
