"""The stick that leads the player, and the hand that shows a newcomer how."""

from math import cos, pi, sin

from PIL import Image

import Clay
from Draw import BRONZE, EDGE, GLOWING, GOLD, HAIRLINE, LIT_GOLD, POINT, canvas, disc, lines, paint, save
from Write import sheet, table


def ring(side, *layers):
    image = canvas(side, side)
    for inset, colours in layers:
        paint(image, disc(image, inset), colours)
    return image


def arrows(image, middle, out, size, width, colour, count=4):
    """Tips that point outward."""
    for n in range(count):
        x, y = sin(2 * pi * n / count), cos(2 * pi * n / count)
        tip = middle + x * out, middle + y * out
        lines(image, width, colour, [(tip[0] - (x - side * y) * size, tip[1] - (y + side * x) * size)
                                     if side else tip for side in (-1, 0, 1)])


circle = ring(230, (0, ((9, 6, 5, 120),) * 2), (1.5, ((233, 200, 134, 190), (146, 105, 55, 190))),
              (3.5, ((20, 14, 12, 70), (20, 14, 12, 130))))
arrows(circle, 115, 104, 9, 3, HAIRLINE[:3] + (210,), 8)
save("ArtRes/UI/hud/stick", circle)

for suffix, fill, rim in ("", BRONZE, GOLD), ("_light", GLOWING, LIT_GOLD):
    knob = ring(104, (0, EDGE), (1.5, rim), (4.5, EDGE), (6, fill), (26, (fill[1], fill[0])))
    arrows(knob, 52, 37, 7, 3.5, rim[0])
    save(f"ArtRes/UI/hud/stick_knob{suffix}", knob)

# The hand's finger goes round the stick; the layout lets a knob go with it.
SKIN, SLEEVE, SIDE, HAND, ROUND, FRAMES = (250, 216, 184), (96, 140, 200), 230, 96, 62, 16
hand = Image.new("RGBA", (HAND * Clay.SCALE,) * 2)
for colour, shapes in ((SLEEVE, [((13, 14), ((26, 29), (31, 35)))]),
                       (SKIN, [((14, 12), ((16, 17), (22, 24)))]),
                       (SKIN, [((5.5, 6), ((2, 2), (12, 14)))]),
                       (SKIN, [((4.5, 5), ((4, 22), (14, 20)))]),
                       (SKIN, [((5, 5), ((17, 6), (21, 13)))]), (SKIN, [((5, 5), ((25, 9), (27, 16)))])):
    Clay.paint(hand, colour, shapes, 1.4, 0.34, False)
hand = hand.resize((HAND * POINT,) * 2, Image.Resampling.BOX)
frames = {}
for n in range(FRAMES):
    way = 2 * pi * n / FRAMES
    frames[f"stick_hand_{n}.png"] = frame = Image.new("RGBA", (SIDE * POINT,) * 2)
    at = (SIDE / 2 + sin(way) * ROUND - HAND / 2, SIDE / 2 - cos(way) * ROUND - HAND / 2)
    frame.paste(hand, tuple(round(v * POINT) for v in at))
sheet("ArtRes/UI/hud/stick_hand@2x", frames)
table("UIEffect.txt", "INT STRING STRING INT INT", (39, "ArtRes/UI/hud/stick_hand@2x.plist", "stick_hand", FRAMES, 110),
      names="id sheet frame frames milliseconds")
