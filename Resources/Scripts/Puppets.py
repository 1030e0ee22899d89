"""Fighters in windows: the numbers that fly up beside them, their great sweep, and a body without pictures."""

from PIL import Image

from Draw import SCALE, letters
from Write import picture, table

COLOURS = {"green": ("+", ((222, 255, 170, 255), (76, 190, 70, 255))),
           "red": ("-", ((255, 214, 160, 255), (226, 62, 40, 255)))}
for name, (sign, colours) in COLOURS.items():
    for letter in sign + "0123456789":
        image = letters([letter], 20, 30, 26, colours)
        size = image.width // SCALE, image.height // SCALE
        picture(f"ArtRes/number/image_{name}_{letter}.png", image.resize(size, Image.Resampling.BOX))

table("Effect.txt", "INT INT INT INT STRING STRING INT INT FLOAT FLOAT FLOAT FLOAT INT INT INT",
      (49, 0, 0, -1, "ArtRes/effect/sparks_flame@2x.plist", "sparks_flame@2x", 5, 110, 50, 25, 0, 0, -1, 4, 0))
WOLF = 2
table("npcactor.txt", "INT INT INT STRING INT" + " STRING INT INT" * 5 + " FLOAT INT",
      (90, WOLF, -1, "ArtRes/Monster", -1, *("white_wolf@2x", 4, 100) * 5, 1.0, 3))
