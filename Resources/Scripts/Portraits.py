"""Portraits that players collect, and the four that move."""

from PIL import ImageEnhance

from Draw import LIT_GOLD, breathing, disc, paint, portrait, save, written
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

# ---- Those that move.

FRAMES, SIDE = 12, 90


for n, figure in enumerate(("hero", "lady", "mage", "priestess"), 1):
    face = rimmed(portrait(figure, ground(GROUNDS[n - 1])), LIT_GOLD)
    sheet(f"ArtRes/UI/portrait/head{n}@2x", {f"head{n}_{frame}.png": breathing(face, SIDE, frame / FRAMES) for frame in range(FRAMES)})
    table("UIEffect.txt", "INT STRING STRING INT INT", (20 + n, f"ArtRes/UI/portrait/head{n}@2x.plist", f"head{n}", FRAMES, 110),
          names="id sheet frame frames milliseconds")
