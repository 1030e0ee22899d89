"""Portraits that players collect, and the four that move."""

from math import pi, sin

from PIL import Image, ImageDraw, ImageEnhance, ImageFilter

from Draw import LIT_GOLD, POINT, SCALE, canvas, disc, paint, portrait, save, written
from Write import sheet, table

FACES = "hero", "lady", "mage", "sorceress", "taoist", "priestess"  # men have the odd numbers
GROUNDS = (226, 170, 92), (116, 170, 104), (180, 98, 74), (96, 150, 176), (150, 112, 180), (90, 96, 120), (212, 206, 190)
PLAYERS = 6  # their own faces


def rimmed(face, colours, width=3):
    ring = disc(face, 0)
    ring.paste(0, mask=disc(face, width))
    paint(face, ring, colours)
    return face


def ground(colour):
    return (*colour, 255), (*(v // 2 for v in colour), 255)


for n in range(PLAYERS, 48):
    figure, colour = FACES[(n + n // PLAYERS * 2) % PLAYERS], GROUNDS[n // PLAYERS - 1]
    face = rimmed(rimmed(portrait(figure, ground(colour)), LIT_GOLD, 7), ground(colour), 5)
    save(f"ArtRes/UI/portrait/{n + 1}", face)
    save(f"ArtRes/UI/portrait/faint{n + 1}", ImageEnhance.Color(ImageEnhance.Brightness(face).enhance(0.55)).enhance(0.3))
table("playericon.txt", "INT STRING STRING",
      *((n, f"ArtRes/UI/portrait/faint{n}@2x.png", f"ArtRes/UI/portrait/{n}@2x.png") for n in range(PLAYERS + 1, 49)),
      names="id faint picture")
written("new", "新", size=18, colours=LIT_GOLD)

# ---- Light runs over those that move, and they breathe.

FRAMES, SIDE = 12, 90


def moving(face, time):
    size = round((80 + 4 * sin(time * 2 * pi)) * SCALE)
    whole = canvas(SIDE, SIDE)
    grown = face.resize((size, size), Image.Resampling.LANCZOS)
    light = Image.new("L", grown.size)
    x = (time * 2.4 - 0.7) * size
    ImageDraw.Draw(light).polygon([(x, 0), (x + size * 0.2, 0), (x - size * 0.1, size), (x - size * 0.3, size)], 120)
    light = Image.composite(light.filter(ImageFilter.GaussianBlur(5 * SCALE)), Image.new("L", grown.size), disc(grown, 0))
    grown.paste(Image.new("RGBA", grown.size, (255, 246, 214, 255)), mask=light)
    whole.alpha_composite(grown, ((whole.width - size) // 2,) * 2)
    return whole.resize((SIDE * POINT,) * 2, Image.Resampling.BOX)


for n, figure in enumerate(("hero", "lady", "mage", "priestess"), 1):
    face = rimmed(portrait(figure, ground(GROUNDS[n - 1])), LIT_GOLD)
    sheet(f"ArtRes/UI/portrait/head{n}@2x", {f"head{n}_{frame}.png": moving(face, frame / FRAMES) for frame in range(FRAMES)})
    table("UIEffect.txt", "INT STRING STRING INT INT", (20 + n, f"ArtRes/UI/portrait/head{n}@2x.plist", f"head{n}", FRAMES, 110),
          names="id sheet frame frames milliseconds")
