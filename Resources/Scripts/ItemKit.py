"""What subjects draw and write their items with. Each has its own ones, as it has notices:

    icons({"anvil": icon((WOOD, area((20, 34), (44, 34), (50, 58), (14, 58))), (STEEL, area((6, 16), (58, 16), (46, 34), (18, 34))))})
    items(item(3500, "铁砧", 102, "铁匠的好帮手。", "anvil", stack=99, tab=MATERIAL),
          equipment(3501, "玄铁剑", 1, "sword_steel", look=1, job=1, level=30))
    gives({3501: [(PHYSICAL, 10), (MOST_PHYSICAL, 20)]})

Any item may take an icon that is there already: Resources/ArtRes/icon/item shows them all. What would look like another thing has a
mark on it, a sign or a letter: "scroll:home", "flask_red:小".
"""

from PIL import Image, ImageDraw, ImageFilter

import Strokes
from Clay import mix, mould
from Draw import EDGE, GOLD, LIT_GOLD, POINT, SCALE, canvas, letters, save, sign_picture
from Write import ROOT, picture, table

SIDE = 64
STEEL = (236, 240, 244, 255), (118, 132, 152, 255)
WOOD = (176, 120, 70, 255), (98, 60, 34, 255)
LEATHER = (150, 92, 56, 255), (80, 46, 30, 255)
CLOTH = (92, 124, 156, 255), (44, 62, 92, 255)
SILK = (214, 96, 88, 255), (130, 40, 48, 255)
JADE = (176, 232, 190, 255), (54, 140, 104, 255)
RUBY = (255, 150, 130, 255), (168, 28, 36, 255)
SAPPHIRE = (160, 206, 255, 255), (38, 84, 170, 255)
PAPER = (246, 232, 198, 255), (206, 176, 124, 255)
INK = (70, 48, 40, 255), (40, 26, 24, 255)
SMOKE = (212, 190, 240, 255), (104, 72, 150, 255)


def area(*points):
    return lambda draw: draw.polygon([(x * SCALE, y * SCALE) for x, y in points], 255)


def stroke(width, *points):
    def draw_it(draw):
        at = [(x * SCALE, y * SCALE) for x, y in points]
        draw.line(at, 255, round(width * SCALE), "curve")
        for x, y in at:
            r = width * SCALE / 2
            draw.ellipse((x - r, y - r, x + r, y + r), 255)
    return draw_it


def ball(x, y, rx, ry=None):
    ry = ry or rx
    return lambda draw: draw.ellipse([v * SCALE for v in (x - rx, y - ry, x + rx, y + ry)], 255)


def hoop(x, y, r, width):
    return lambda draw: draw.ellipse([v * SCALE for v in (x - r, y - r, x + r, y + r)], 0, 255, round(width * SCALE))


def icon(*parts):
    """Parts with their colours, from the back to the front, of the clay that figures and signs are made of."""
    image = canvas(SIDE, SIDE)
    for (light, dark), shape in parts:
        mask = Image.new("L", image.size)
        shape(ImageDraw.Draw(mask))
        around = mask.filter(ImageFilter.GaussianBlur(1.4 * SCALE)).point(lambda v: 255 * (v > 24))
        mould(image, mix(light[:3], dark[:3], 0.3), mask, around, 0.42)
    return image


def both(*points):
    """The same again on the right side."""
    return [*points, *((SIDE - x, y) for x, y in reversed(points))]


def flask(liquid):
    return icon((PAPER, area((26, 8), (38, 8), (38, 26), (26, 26))), (STEEL, ball(32, 40, 18)),
                (liquid, ball(32, 43, 14, 12)), (WOOD, area((25, 5), (39, 5), (37, 13), (27, 13))),
                (PAPER, ball(26, 34, 3, 5)))


def blade(metal, hilt):
    return icon((metal, area((56, 6), (58, 8), (28, 44), (20, 36))), (hilt, stroke(5, (15, 32), (32, 49))),
                (LEATHER, stroke(6, (22, 42), (11, 53))), (GOLD, ball(10, 54, 4.5)))


def book(cover):
    return icon((PAPER, area((14, 14), (52, 10), (54, 52), (16, 56))),
                (cover, area((10, 10), (46, 6), (48, 48), (12, 52))),
                (PAPER, area((20, 14), (30, 13), (31, 38), (21, 39))), (GOLD, stroke(2, (13, 14), (15, 48))))


def robe(cloth):
    return icon((cloth, area(*both((24, 8), (6, 22), (12, 34), (19, 30), (15, 57)))),
                (PAPER, area((26, 8), (38, 8), (32, 24))), (LEATHER, stroke(4, (18, 38), (46, 38))))


def dress(silk):
    return icon((silk, area(*both((25, 8), (8, 24), (14, 34), (22, 28), (10, 57)))),
                (PAPER, area((27, 8), (37, 8), (32, 22))), (GOLD, stroke(3.5, (22, 32), (42, 32))))


def pagoda():
    return icon((JADE, area(*both((14, 56), (18, 42)))), (GOLD, area(*both((10, 44), (24, 32)))),
                (JADE, area(*both((22, 34), (24, 24)))), (GOLD, area(*both((16, 26), (28, 14)))), (RUBY, ball(32, 9, 5)))


def bead(colour):
    return icon((colour, ball(32, 32, 22)), (PAPER, ball(25, 23, 5, 4)))


# ---- What lies on the ground is smaller.

GROUND = 48  # pixels


def on_ground(image):
    return image.resize((GROUND, GROUND), Image.Resampling.BOX)


def icons(pictures):
    """By names that are theirs alone."""
    for name, image in pictures.items():
        save(f"ArtRes/icon/item/{name}", image)
        picture(f"ArtRes/icon/item/{name}.png", on_ground(image))


LABELS = {"flask": (32, 42, 26), "book": (29, 29, 28), "ruby": (32, 28, 24), "bag": (32, 40, 26), "balm": (32, 41, 24)}  # middle, and size


def marked(look):
    """Draws the thing with its mark, and gives its name."""
    base, mark = look.split(":")
    x, y, size = LABELS.get(base.split("_")[0], (32, 32, 30))
    if mark in Strokes.STROKES:
        sign = Strokes.stroke(mark, size)
    elif (ROOT / f"ArtRes/UI/sign/{mark}@2x.png").exists():
        sign = sign_picture(mark, size)
    else:
        sign = letters([mark], size * (len(mark) + 1) // 2, size, size * 4 // 5, LIT_GOLD, EDGE, 2)
    thing = Image.open(ROOT / f"ArtRes/icon/item/{base}@2x.png").convert("RGBA")
    thing = thing.resize([side * SCALE // POINT for side in thing.size], Image.Resampling.BICUBIC)
    thing.alpha_composite(sign, (round(x * SCALE - sign.width / 2), round(y * SCALE - sign.height / 2)))
    name = f"{base}_{mark}" if mark.isascii() else f"{base}_{ord(mark):x}"
    icons({name: thing})
    return name


# ---- The rows.

COLUMNS = ("id name kind text look insured icon capacity weight stack c10 price suit job level sex seconds c17 c18 circle "
           "upgrade strong identify c23 gems_active no_warehouse no_trade no_sale no_drop no_split no_quick_sale batch "
           "not_for_heroes lower_suits forge_layout input decompose can_circle tab usable can_circle_too can_strong_too "
           "preview preview_kind")
EQUIPMENT, CONSUMABLE, MATERIAL, OTHER = 1, 2, 3, 4  # tabs of the bag
ANYBODY = 2  # the sex of what both wear
MANY = {"stack": 99, "tab": CONSUMABLE, "usable": 1}  # what is used up one by one


def item(number, name, kind, text, icon, **values):
    """Kinds: 1 to 15 what is worn, 102 what is used, 105 soul stones, 107 gems. Values are columns of the table."""
    row = dict.fromkeys(COLUMNS.split(), 0) | {"weight": 1, "stack": 1, "price": 10, "level": 1, "sex": ANYBODY}
    return row | {"id": number, "name": name, "kind": kind, "text": text, "icon": icon} | values


def equipment(number, name, kind, icon, **values):
    return item(number, name, kind, f"{name}，穿在身上。", icon,
                **{"strong": 1, "identify": 1, "can_circle": 1, "insured": 3, "price": 200, "tab": EQUIPMENT, "usable": 1, "input": 1} | values)


def looks(names):
    """Icons by the numbers under which rows know them: looks({1713: "gourd"})"""
    place = (80 - SIDE) // 2  # in its cell
    pictures = []
    for number, name in names.items():
        path, alone = f"ArtRes/icon/item/{name}@2x.png", f"ArtRes/icon/item/{name}.png"
        ground = [alone, 1] if (ROOT / alone).exists() else [f"{name}.png", 0]  # or it is on the sheet of icons
        pictures.append([number, path, SIDE, SIDE, place, place, ground[0], 0, 0, 0, 0, path, 0, 0, 0, 0, ground[1]])
    table("equip_res.txt", "INT STRING FLOAT FLOAT FLOAT FLOAT STRING INT INT INT INT STRING INT INT INT INT INT", *pictures)


def items(*rows):
    """The picture of each has its own number, too."""
    for row in rows:
        if ":" in row["icon"]:
            row["icon"] = marked(row["icon"])
    looks({row["id"]: row["icon"] for row in rows})
    kinds = {"name": "STRING", "text": "STRING"}
    table("ItemTemplate.txt", " ".join(kinds.get(name, "INT") for name in COLUMNS.split()),
          *([*(row | {"icon": row["id"]}).values()] for row in rows), names=COLUMNS)


# ---- What equipment gives.

HP, PHYSICAL, MOST_PHYSICAL, DEFENCE, MOST_DEFENCE = 5, 9, 11, 21, 23


def gives(lines):
    """Attributes and amounts of the plain piece: gives({3010: [(PHYSICAL, 4)]}). Circles and strength add to them."""
    table("ItemStaitcAttrs.txt", "INT INT INT INT FLOAT",
          *([tid * 10000 + n, 0, 0, *line] for tid, given in lines.items() for n, line in enumerate(given, 1)))
    table("ItemqualityAttrs.txt", "INT INT INT INT INT INT",
          *([tid * 10000 + circle * 100 + n, 0, 0, 0, attribute, 5 * circle]
            for tid, given in lines.items() for circle in (1, 2, 3) for n, (attribute, _) in enumerate(given, 1)))
    table("ItemStrongAttr.txt", "INT INT INT INT INT FLOAT",
          *([tid * 100000 + strength * 1000 + attribute, 0, 0, 0, attribute, 2 * strength]
            for tid, given in lines.items() for strength in range(1, 11) for attribute, _ in given))
