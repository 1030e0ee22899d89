"""The own player's frame and that of his target: faces, ranks, and what works on him for a time."""

import re

from PIL import Image

from Draw import BRONZE, DULL_GOLD, EDGE, GOLD, PARCHMENT, SCALE, canvas, disc, letters, round_plate, save, sign_picture
from Write import ROOT, table, ui_pictures

HUD = "ArtRes/UI/hud"

# ---- Faces of who is no player, cut out of how they stand.


def standing(sheet, frame):
    """One picture of a sheet, two pixels a point."""
    places = (ROOT / f"ArtRes/{sheet}@2x.plist").read_text("utf-8")
    name = f"{sheet.split('/')[-1]}@2x_{frame}.png"
    cell = places[places.index(f"<key>{name}</key>"):]
    x, y, w, h = (2 * int(re.search(rf"<key>{key}</key><integer>(\d+)", cell)[1]) for key in ("x", "y", "width", "height"))
    return Image.open(ROOT / f"ArtRes/{sheet}@2x.png").convert("RGBA").crop((x, y, x + w, y + h))


def face(name, sheet, frame, side, left=0.5, top=0.0, ground=((126, 156, 120, 255), (58, 84, 74, 255))):
    """So many pixels of the standing one, on a round ground. Left and top say where: 0 to 1 of what is left over."""
    figure, plate = standing(sheet, frame), round_plate(60, (0, ground))
    corner = round((figure.width - side) * left), round((figure.height - side) * top) - 6
    head = figure.crop((*corner, corner[0] + side, corner[1] + side)).resize(plate.size, Image.Resampling.LANCZOS)
    whole = plate.copy()
    whole.alpha_composite(head)
    save(f"{HUD}/face_{name}", Image.composite(whole, canvas(60, 60), disc(plate, 0)))
    return f"{HUD}/face_{name}@2x.png"


table("npcIcon.txt", "INT INT INT STRING",
      (1, 0, 0, face("elder", "NPC/elder", "idle_down_0", 84)),
      (4, 0, 0, face("seller", "NPC/seller", "idle_down_0", 84)),
      (5, 0, 0, face("farmer", "NPC/farmer", "idle_down_0", 74, top=0.36)),
      *((hen, 0, 0, face("hen", "NPC/hen", "idle_right_0", 60)) for hen in (6, 7)),
      (8, 0, 0, face("butterfly", "NPC/butterfly", "idle_down_0", 92, top=0.6)),
      names="id unread1 unread2 picture")
table("monsterIcon.txt", "INT INT STRING",
      (2, 0, face("wolf", "Monster/wolf", "idle_right_down_0", 92, 1.14, top=0.2, ground=((168, 120, 104, 255), (92, 48, 50, 255)))),
      names="id unread picture")

# ---- His rank, whom he may hit, and how many he has struck down one after the other.

VIP, MODE, DIGIT = 41000, 41020, 42000
BRIGHT, PALE = (PARCHMENT, GOLD[0]), (DULL_GOLD[0], DULL_GOLD[1])
MODES = ("和", (150, 214, 140)), ("组", (130, 190, 240)), ("行", (240, 206, 120)), ("善", (240, 150, 90)), ("全", (240, 96, 80))
pictures = {}
for level in range(17):
    pictures[VIP + level] = f"{HUD}/vip{level}@2x.png"
    save(f"{HUD}/vip{level}", letters([f"V{level}" if level else "VIP"], 42, 22, 18, BRIGHT if level else PALE))
for mode, (word, colour) in enumerate(MODES):
    pictures[MODE + mode] = f"{HUD}/mode{mode}@2x.png"
    save(f"{HUD}/mode{mode}", letters([word], 46, 46, 26, ((*colour, 255),) * 2))
for digit in range(10):
    pictures[DIGIT + digit] = f"{HUD}/kills{digit}@2x.png"
    save(f"{HUD}/kills{digit}", letters([str(digit)], 22, 30, 28, ((255, 236, 170, 255), (240, 130, 50, 255))))
ui_pictures(pictures)

# ---- What works on him.

BLUE, GREEN, RED = ((70, 120, 180, 255), (30, 58, 108, 255)), ((86, 150, 90, 255), (36, 78, 56, 255)), \
                   ((190, 76, 62, 255), (102, 30, 32, 255))
BUFFS = {
    ("book", BLUE): [64], ("heart", GREEN): [153, 155], ("potion", BLUE): [156], ("vip", BRONZE): [289],
    ("rank", RED): [142], ("title", BRONZE): range(257, 289), ("fight", RED): [14, 16, 18, 148], ("shield", GREEN): [20, 22, 149],
    ("fire", RED): [147, 150],
}
icons = []
for (sign, ground), types in BUFFS.items():
    icon = round_plate(56, (0, EDGE), (1, GOLD), (3, ground))
    icon.alpha_composite(sign_picture(sign, 42), (7 * SCALE, 7 * SCALE))
    save(f"{HUD}/buff_{sign}", icon)
    icons += [(type, f"{HUD}/buff_{sign}@2x.png") for type in types]
table("buff.txt", "INT STRING", *icons, names="id picture")
