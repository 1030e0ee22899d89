"""The look of the windows: dark lacquer, fine gold lines, warm light on what is touched or chosen."""

from math import cos, sin, tau

from PIL import Image, ImageChops, ImageDraw, ImageFilter

from Draw import (BRONZE, DULL_GOLD, EDGE, GLOWING, GOLD, HAIRLINE, HOLLOW, LACQUER, LIT_GOLD, PARCHMENT,
                  POINT, RED, SCALE, atlas, canvas, disc, letters, lines, paint,
                  plate, save, shape, sign, UMBER)
from Write import picture, sheet, table, write


def skin(name, image):
    save(f"ArtRes/UI/skin/{name}", image)


# ---- Panels. Their middle third stretches, so a corner takes up to a third.

def panel():
    """A whole window: the title stands in its upper band, lattice work in its lower corners."""
    side, band = 180, 60
    image = plate(side, side, (0, EDGE), (1, GOLD), (2.5, EDGE), (3.5, LACQUER), notch=10)
    head = shape(image, 3.5, 10)
    head.paste(0, (0, band * SCALE, head.width, head.height))
    paint(image, head, UMBER)
    lines(image, 1.5, GOLD[1], [(4, band), (side - 4, band)])
    lines(image, 1, HAIRLINE, [(8, 90), (8, 22), (22, 22), (22, 8), (90, 8)], [(22, 15), (15, 15), (15, 22)],
          corners=((1, -1), (-1, -1)))
    lines(image, 1, HAIRLINE, [(8, band + 5), (8, 89)], corners=((1, 1), (-1, 1)))
    skin("panel", image)


panel()
skin("tip", plate(72, 72, (0, EDGE), (1, DULL_GOLD), (2, EDGE), (3, LACQUER), notch=7))

tail = canvas(26, 20)  # of what somebody says; it covers the rim that it grows out of
for inset, colours in (0, EDGE), (1, DULL_GOLD), (2, EDGE), (3, LACQUER):
    mask = Image.new("L", tail.size)
    ImageDraw.Draw(mask).polygon([(v * SCALE, h * SCALE) for v, h in ((1 + inset * 1.2, 0), (17 - inset, 0), (24 - inset * 0.8, 19 - inset * 2))], 255)
    paint(tail, mask, colours)
skin("tail", tail)
skin("well", plate(48, 48, (0, DULL_GOLD), (1, HOLLOW), notch=5))
skin("chosen", plate(72, 72, (0, LIT_GOLD), (2.5, ((150, 100, 44, 150), (84, 52, 24, 60))), notch=6))
skin("row", plate(48, 48, (0, ((120, 86, 56, 110), (70, 48, 34, 110))), (1, ((62, 44, 34, 205), (46, 32, 26, 205))),
                  notch=4, margin=(0, 2)))
skin("shade", plate(4, 4, (0, ((5, 3, 3, 150),) * 2)))
skin("faint", plate(4, 4, (0, ((5, 3, 3, 84),) * 2)))




def fading(w, h, colour):
    """A strip that fades to both sides."""
    half = Image.linear_gradient("L").rotate(90).resize((round(w * SCALE / 2), round(h * SCALE)))
    mask = Image.new("L", (round(w * SCALE), round(h * SCALE)))
    mask.paste(half)
    mask.paste(half.transpose(Image.Transpose.FLIP_LEFT_RIGHT), (half.width, 0))
    strip = Image.new("RGBA", mask.size, colour)
    strip.putalpha(mask.point(lambda a: min(255, round(a * 1.6)) * colour[3] // 255))
    return strip


skin("strip", fading(720, 34, (12, 8, 7, 238)))  # below floating notices
rule = canvas(300, 12)
rule.alpha_composite(fading(300, 1.5, GOLD[1]), (0, round(5.25 * SCALE)))
lines(rule, 1.5, GOLD[0], [(150, 2), (154, 6), (150, 10), (146, 6), (150, 2)])
skin("rule", rule)
divider = canvas(240, 12)  # between the parts of a text, from its left edge
strip = fading(480, 1.5, GOLD[1])
divider.alpha_composite(strip.crop((strip.width // 2, 0, *strip.size)), (0, round(5.25 * SCALE)))
lines(divider, 1.5, GOLD[0], [(5, 2), (9, 6), (5, 10), (1, 6), (5, 2)])
skin("divider", divider)

# ---- Buttons. The finger's place is larger than what is seen: margins above, below and beside.

def button(name, fill, rim, lit_fill, lit_rim, margin=(3, 9)):
    for suffix, inside, outside in ("", fill, rim), ("_light", lit_fill, lit_rim):
        top = tuple(min(255, c + 26) for c in inside[0][:3]) + (255,)
        skin(name + suffix, plate(90, 90, (0, EDGE), (1, outside), (2.5, EDGE), (3.5, (top, inside[0])), (4.5, inside),
                                  notch=7, margin=margin))


button("push", BRONZE, GOLD, GLOWING, LIT_GOLD)
button("main", RED, GOLD, GLOWING, LIT_GOLD)
button("tab", ((44, 31, 25, 255), (33, 23, 19, 255)), DULL_GOLD, GLOWING, LIT_GOLD)
button("choice", ((9, 6, 5, 255), (20, 14, 11, 255)), DULL_GOLD, GLOWING, LIT_GOLD)
skin("input", plate(90, 90, (0, DULL_GOLD), (1, ((7, 5, 4, 235), (15, 10, 8, 235))), notch=5, margin=(0, 20)))


# Those in the corners of a title fill what a thumb hits there.
sign("ArtRes/UI/skin/close", [(15, 15), (29, 29)], [(29, 15), (15, 29)], side=74, at=(19, 8))
sign("ArtRes/UI/skin/help", [(16.5, 17.5), (18, 13.5), (22, 12), (26, 13.5), (27, 17.5), (25, 20.5), (22, 23), (22, 26)],
     [(22, 32), (22, 32.2)], side=74, at=(11, 8))
sign("ArtRes/UI/skin/round", across=70, side=70)  # below a sign of the set
sign("ArtRes/UI/skin/back", [(25, 14), (17, 22), (25, 30)])
sign("ArtRes/UI/skin/next", [(19, 14), (27, 22), (19, 30)])
sign("ArtRes/UI/skin/less", [(14, 22), (30, 22)])
sign("ArtRes/UI/skin/more", [(14, 22), (30, 22)], [(22, 14), (22, 30)])

tick = plate(38, 38, (0, GOLD), (1.5, ((7, 5, 4, 255), (15, 10, 8, 255))), notch=4)
skin("tick", tick)
lines(tick, 4.5, LIT_GOLD[1], [(10, 20), (16.5, 27), (29, 11)])
skin("tick_light", tick)

# ---- An item's cell, and the light round the chosen one.

skin("cell", plate(80, 80, (0, EDGE), (1, DULL_GOLD), (2.5, EDGE), (3.5, ((13, 9, 8, 255), (36, 26, 21, 255))), notch=5))
lock = plate(80, 80, (1, ((20, 14, 12, 225),) * 2), notch=5)
lines(lock, 4, DULL_GOLD[0], [(32, 38), (32, 31), (35, 27), (40, 25.5), (45, 27), (48, 31), (48, 38)])
lock.alpha_composite(plate(26, 19, (0, EDGE), (1.5, DULL_GOLD), notch=3), (27 * SCALE, 37 * SCALE))
skin("cell_lock", lock)
skin("cell_light", plate(80, 80, (0, LIT_GOLD), (3.5, ((70, 40, 22, 255), (44, 26, 18, 255))), notch=5))
skin("cell_opening", plate(68, 68, (0, ((86, 62, 34, 235), (44, 31, 20, 235))), notch=3))  # it fills from below
edge = canvas(68, 10)
lines(edge, 2, DULL_GOLD[0], [(2, 5), (66, 5)])
skin("cell_edge", edge)

# ---- Bars. Fillings lie inside the track.

skin("track", plate(36, 36, (0, DULL_GOLD), (1, ((7, 5, 4, 240), (18, 12, 10, 240))), notch=3))
for name, light, deep in (("red", (226, 96, 72), (140, 32, 26)), ("blue", (104, 158, 216), (38, 74, 134)),
                          ("green", (146, 186, 98), (62, 100, 44)), ("gold", (190, 128, 50), (108, 64, 22))):
    bar = plate(16, 16, (0, ((*deep, 255),) * 2))
    paint(bar, shape(bar, 0), ((*light, 255), (*deep, 255)))
    skin(f"bar_{name}", bar)
skin("scroll_track", plate(24, 24, (0, ((8, 5, 4, 130),) * 2)))
skin("scroll_thumb", plate(24, 24, (0, DULL_GOLD)))


def slider(name, fill):
    image = canvas(300, 74)
    for inset, colours in (0, DULL_GOLD), (1, fill):
        paint(image, shape(image, inset, 3, (0, 30)), colours)
    skin(name, image)


slider("slide", ((7, 5, 4, 255), (18, 12, 10, 255)))
slider("slide_full", ((246, 212, 138, 255), (176, 122, 54, 255)))
thumb = canvas(40, 40)
for inset, colours in (0, EDGE), (1, LIT_GOLD), (3, EDGE), (4, BRONZE):
    paint(thumb, disc(thumb, inset), colours)
skin("slide_thumb", thumb)

# ---- What stands in texts.

coin = canvas(24, 24)
for inset, colours in (1, EDGE), (2, GOLD), (4, (GOLD[1], GOLD[0])), (5, GOLD):
    paint(coin, disc(coin, inset), colours)
ImageDraw.Draw(coin).rectangle((9.5 * SCALE, 9.5 * SCALE, 14.5 * SCALE, 14.5 * SCALE), EDGE[0])
skin("coin", coin)

FRAMES = 8


def along(w, h, part):
    """Where one is after this part of the way round a rectangle, or round a circle, which has no height."""
    if not h:
        return w / 2 * (1 + sin(part * tau)), w / 2 * (1 - cos(part * tau))
    way = part % 1 * 2 * (w + h)
    for length, x, y, dx, dy in (w, 0, 0, 1, 0), (h, w, 0, 0, 1), (w, w, h, -1, 0), (h, 0, h, 0, -1):
        if way <= length:
            return x + way * dx, y + way * dy
        way -= length


def lit_rim(w, h, time):
    """"Look here", or "chosen": all of the rim is lit, and two gleams run along it."""
    spread = 4
    image = canvas(w + 2 * spread, (h or w) + 2 * spread)
    outline = (lambda inset: shape(image, inset, 5, (spread, spread))) if h else (lambda inset: disc(image, spread + inset))
    rim = ImageChops.subtract(outline(0), outline(3))
    gleams = Image.new("L", image.size)
    for step in range(32):
        for side in 0, 0.5:
            x, y = (v * SCALE for v in along(w, h, (time - step / 32 * 0.4) / 2 + side))
            size, x, y = 5 * SCALE, x + spread * SCALE, y + spread * SCALE
            spot = Image.new("L", image.size)
            ImageDraw.Draw(spot).ellipse((x - size, y - size, x + size, y + size), 255 - step * 8)
            gleams = ImageChops.lighter(gleams, spot)
    gleams = gleams.filter(ImageFilter.GaussianBlur(1.5 * SCALE))
    soft = rim.filter(ImageFilter.GaussianBlur(1.6 * SCALE))
    strength = gleams.point(lambda v: 150 + v * 105 // 255)
    light = Image.composite(Image.new("RGBA", image.size, (255, 250, 226)), Image.new("RGBA", image.size, (255, 200, 96)), gleams)
    light.putalpha(ImageChops.multiply(ImageChops.lighter(rim, soft), strength))
    return light


def waiting(time):
    """Dots that go round."""
    image = canvas(48, 48)
    for step in range(FRAMES):
        angle, size = time * tau - step * tau / FRAMES, 4.5 - step * 0.4
        x, y = 24 + sin(angle) * 17, 24 - cos(angle) * 17
        ImageDraw.Draw(image).ellipse([v * SCALE for v in (x - size, y - size, x + size, y + size)],
                                      (*LIT_GOLD[0][:3], 255 - step * 30))
    return image


def shine(time):
    """Behind what is precious: rays that turn. After a cycle each stands where the next one was."""
    rays, middle, long = Image.new("L", (66 * SCALE,) * 2), 33 * SCALE, 46 * SCALE
    for ray in range(FRAMES):
        angle = (ray + time) * tau / FRAMES
        ends = [(middle + sin(angle + side) * long, middle - cos(angle + side) * long) for side in (-0.2, 0.2)]
        ImageDraw.Draw(rays).polygon([(middle, middle), *ends], 230)
    fade = Image.radial_gradient("L").resize(rays.size).point(lambda v: max(0, 235 - v))
    light = Image.new("RGBA", rays.size, (255, 216, 120))
    light.putalpha(ImageChops.multiply(ImageChops.lighter(rays.filter(ImageFilter.GaussianBlur(2 * SCALE)), rays.point(lambda v: 90)), fade))
    return light


for number, name, draw in (
        (1, "glint", lambda time: lit_rim(74, 74, time)), (9, "glint_round", lambda time: lit_rim(70, 0, time)),
        (10, "glint_wheel", lambda time: lit_rim(84, 0, time)), (11, "glint_plate", lambda time: lit_rim(222, 80, time)),
        (12, "waiting", waiting), (13, "glint_card", lambda time: lit_rim(176, 204, time)),
        (14, "glint_push", lambda time: lit_rim(170, 74, time)), (15, "glint_tab", lambda time: lit_rim(134, 56, time)),
        (16, "shine", shine)):
    cells = {f"{name}_{n}.png": draw(n / FRAMES) for n in range(FRAMES)}
    sheet(f"ArtRes/UI/skin/{name}@2x", {key: cell.resize((cell.width * POINT // SCALE, cell.height * POINT // SCALE),
                                                         Image.Resampling.BOX) for key, cell in cells.items()})
    table("UIEffect.txt", "INT STRING STRING INT INT", (number, f"ArtRes/UI/skin/{name}@2x.plist", name, FRAMES, 90),
          names="id sheet frame frames milliseconds")

# ---- What the client itself asks for by name.


def plain(name, w, h, colour=(255, 255, 255, 255)):
    picture(name, Image.new("RGBA", (w, h), colour))


plain("ArtRes/tousle/alpha.png", 4, 4, (0, 0, 0, 0))  # the picture of what has none
plain("ArtRes/tousle/cursor.png", 2, 26, PARCHMENT)
plain("ArtRes/tousle/progresspath.png", 80, 80, (0, 0, 0, 150))  # a cool-down over an icon
plain("ArtRes/UI/share/stencil.png", 64, 64)
line = Image.new("RGBA", (6, 9))  # stretched over the text; its foot keeps its height
ImageDraw.Draw(line).line((0, 8, 5, 8), (255, 255, 255, 255))
picture("ArtRes/tousle/underline.png", line)
frame = Image.new("RGBA", (12, 12))
ImageDraw.Draw(frame).rectangle((0, 0, 11, 11), None, (255, 90, 60, 255), 2)
picture("ArtRes/tousle/editselectframe.png", frame)
picture("ArtRes/UI/share/input26.png", plate(54, 54, (0, DULL_GOLD), (1, HOLLOW), notch=5).resize((54, 54)))

# ---- Digits as pictures.

atlas("bagnum", 12, 20, 18, ((255, 255, 255, 255), (232, 214, 176, 255)))
atlas("attribnum", 20, 32, 30, ((255, 240, 190, 255), (230, 160, 70, 255)))


def bitmap_font(name, signs, w, h, size, colours):
    save(f"Font/BM/{name}", letters(signs, w, h, size, colours))
    lines = [f"common lineHeight={h}", f'page id=0 file="{name}@2x.png"']
    lines += [f"char id={ord(sign)} x={n * w} y=0 width={w} height={h} xoffset=0 yoffset=0 xadvance={w} page=0"
              for n, sign in enumerate(signs)]
    write(f"Font/BM/{name}.fnt", "\n".join(lines) + "\n")


bitmap_font("number", "0123456789+-×/%", 26, 40, 36, ((255, 228, 150, 255), (214, 96, 42, 255)))
