"""How pictures are drawn: in points, larger than they will be, with colours that change from top to bottom."""

import colorsys
import re
from math import pi, sin

from PIL import Image, ImageChops, ImageDraw, ImageFilter, ImageFont

from Write import ROOT, picture, ui_pictures, write

POINT = 2  # pixels a point, "@2x": fine lines stay fine on a phone
SCALE = 4 * POINT  # drawn larger, for smooth edges

EDGE = (9, 6, 5, 235), (9, 6, 5, 235)
LACQUER = (31, 22, 18, 255), (24, 17, 15, 255)
HOLLOW = (8, 5, 4, 190), (14, 9, 7, 165)
UMBER = (84, 56, 38, 255), (48, 32, 23, 255)
BRONZE = (86, 60, 42, 255), (51, 34, 25, 255)
RED = (150, 52, 36, 255), (92, 30, 22, 255)
GLOWING = (150, 94, 34, 255), (92, 52, 18, 255)  # touched or chosen
GOLD = (233, 200, 134, 255), (146, 105, 55, 255)
DULL_GOLD = (164, 126, 78, 255), (104, 76, 46, 255)
LIT_GOLD = (255, 238, 190, 255), (232, 184, 104, 255)
HAIRLINE = 196, 150, 90, 130
PARCHMENT = 240, 228, 204, 255


def canvas(w, h):
    return Image.new("RGBA", (round(w * SCALE), round(h * SCALE)))


def paint(image, mask, colours):
    """Lays a colour that changes from top to bottom over the masked part, in place of what was there."""
    left, top, right, bottom = mask.getbbox()
    ramp = Image.linear_gradient("L").resize((right - left, bottom - top))
    above, below = (Image.new("RGBA", ramp.size, colour) for colour in colours)
    image.paste(Image.composite(below, above, ramp), (left, top), mask.crop((left, top, right, bottom)))


def shape(image, inset=0, notch=0, margin=(0, 0)):
    """A plate whose corners are cut in, as on old lacquer boxes. Inset follows its outline inward."""
    mask = Image.new("L", image.size)
    draw = ImageDraw.Draw(mask)
    left, top = (m * SCALE for m in margin)
    right, bottom = mask.width - left, mask.height - top
    i, r = inset * SCALE, (notch + inset) * SCALE
    draw.rectangle((left + i, top + i, right - i - 1, bottom - i - 1), 255)
    for x in (left, right) if notch else ():
        for y in (top, bottom):
            draw.ellipse((x - r, y - r, x + r, y + r), 0)
    return mask


def disc(image, inset):
    mask = Image.new("L", image.size)
    i = inset * SCALE
    ImageDraw.Draw(mask).ellipse((i, i, mask.width - i - 1, mask.height - i - 1), 255)
    return mask


def plate(w, h, *layers, notch=0, margin=(0, 0)):
    """Plates that lie in each other: (inset, colours)."""
    image = canvas(w, h)
    for inset, colours in layers:
        paint(image, shape(image, inset, notch, margin), colours)
    return image


def round_plate(side, *layers):
    image = canvas(side, side)
    for inset, colours in layers:
        paint(image, disc(image, inset), colours)
    return image


def portrait(figure, ground):
    """The face of one that stands in ArtRes/show, on a round ground."""
    whole = Image.open(ROOT / f"ArtRes/show/{figure}@2x.png").convert("RGBA").crop((8, 36, 188, 216))
    face = round_plate(70, (0, ground))
    head = whole.resize(face.size, Image.Resampling.LANCZOS)
    face.alpha_composite(Image.composite(head, canvas(70, 70), disc(face, 0)))
    return face


def breathing(image, side, time):
    """How something that is alive looks at a time from 0 to 1: it swells a little, and a gleam runs over it."""
    size = round(side * (0.92 + 0.05 * sin(time * 2 * pi)) * SCALE)
    grown = image.resize((size, size), Image.Resampling.LANCZOS)
    gleam, x = Image.new("L", grown.size), (time * 2.4 - 0.7) * size
    ImageDraw.Draw(gleam).polygon([(x, 0), (x + size * 0.2, 0), (x - size * 0.1, size), (x - size * 0.3, size)], 120)
    gleam = ImageChops.multiply(gleam.filter(ImageFilter.GaussianBlur(5 * SCALE)), grown.getchannel("A"))
    grown.paste((255, 246, 214, 255), mask=gleam)
    whole = canvas(side, side)
    whole.alpha_composite(grown, ((whole.width - size) // 2,) * 2)
    return whole.resize((side * POINT,) * 2, Image.Resampling.BOX)


def sign_picture(name, size=48):
    """One of the set, in the scale in which pictures are drawn."""
    image = Image.open(ROOT / f"ArtRes/UI/sign/{name}@2x.png").convert("RGBA")
    return image.resize((round(size * SCALE),) * 2, Image.Resampling.LANCZOS)


def lines(image, width, colour, *paths, corners=((1, 1),)):
    """Lines in points from the top left; corners says into which they are mirrored: (1, -1) is the lower left."""
    draw = ImageDraw.Draw(over := Image.new("RGBA", image.size))
    radius = width * SCALE / 2
    for sx, sy in corners:
        for path in paths:
            at = [(x * SCALE if sx > 0 else image.width - x * SCALE, y * SCALE if sy > 0 else image.height - y * SCALE)
                  for x, y in path]
            draw.line(at, colour, round(width * SCALE))
            for x, y in at:
                draw.ellipse((x - radius, y - radius, x + radius, y + radius), colour)
    image.alpha_composite(over)


def save(name, image):
    size = image.width * POINT // SCALE, image.height * POINT // SCALE
    picture(f"{name}@2x.png", image.resize(size, Image.Resampling.BOX))


FONT = "/usr/share/fonts/truetype/wqy/wqy-microhei.ttc"


def letters(texts, w, h, size, colours, edge=EDGE, thick=1.5):
    """Each in a cell of its own, outlined."""
    image = canvas(w * len(texts), h)
    font = ImageFont.truetype(FONT, size * SCALE)
    for grow, fill in (thick * SCALE, edge), (0, colours):
        mask = Image.new("L", image.size)
        draw = ImageDraw.Draw(mask)
        for n, text in enumerate(texts):
            draw.text(((n + 0.5) * w * SCALE, h * SCALE / 2), text, 255, font, "mm", stroke_width=round(grow))
        paint(image, mask, fill)
    return image


def written(name, text, size=24, colours=(PARCHMENT, PARCHMENT)):
    """Words that a window shows as a picture, as buttons write theirs. Gives the file, for any table."""
    save(f"ArtRes/UI/words/{name}", letters([text], (size + 2) * len(text), size + 10, size, colours,
                                                    ((30, 12, 8, 255),) * 2, size / 24))
    return f"ArtRes/UI/words/{name}@2x.png"


def ui_words(texts, **look):
    """The same for windows that know them by number: ui_words({27017: "一键强化", 27022: "停止"})"""
    ui_pictures({number: written(number, text, **look) for number, text in texts.items()})


def words(image, at, text, size, colours, anchor="lm"):
    """At a place in points, which is the middle of its left end, or what else the anchor says."""
    mask = Image.new("L", image.size)
    font = ImageFont.truetype(FONT, size * SCALE)
    ImageDraw.Draw(mask).text([v * SCALE for v in at], text, 255, font, anchor)
    paint(image, mask, colours)


def atlas(name, w, h, size, colours, signs="+,-./0123456789:", thick=1.5):
    """Signs that follow each other in their code."""
    save(f"Font/Atlas/{name}", letters(signs, w, h, size, colours, thick=thick))
    values = {"picture": f"{name}@2x.png", "cellWidth": w, "cellHeight": h, "firstCode": ord(signs[0])}
    keys = "".join(f"<key>{key}</key><string>{value}</string>" for key, value in values.items())
    write(f"Font/Atlas/{name}.plist", f'<?xml version="1.0" encoding="UTF-8"?>\n<plist><dict>{keys}</dict></plist>\n')


def sign(name, *paths, across=44, side=44, at=(0, 0)):
    """A round button with lines on it, at a place in its picture."""
    for suffix, fill, rim, ink in ("", BRONZE, GOLD, GOLD[0]), ("_light", GLOWING, LIT_GOLD, PARCHMENT):
        image = round_plate(across, (0, EDGE), (1, rim), (2.5, EDGE), (3.5, fill))
        if paths:
            lines(image, 3.5, ink, *paths)
        whole = canvas(side, side)
        whole.paste(image, tuple(v * SCALE for v in at))
        save(name + suffix, whole)


def shown(name):
    """A figure of the windows, in its first pose and its whole cell."""
    sheet = Image.open(ROOT / f"ArtRes/show/{name}@2x.png").convert("RGBA")
    frame = (ROOT / f"ArtRes/show/{name}@2x.plist").read_text().split(f"{name}@2x_0.png")[1]
    x, y, w, h, right, up, width, height = (round(2 * float(value)) for value in re.findall(r">(-?[\d.]+)</", frame)[:8])
    cell = Image.new("RGBA", (width, height))
    cell.paste(sheet.crop((x, y, x + w, y + h)), ((width - w) // 2 + right, (height - h) // 2 - up))
    return cell


def worn(*parts):
    whole = Image.new("RGBA", parts[0].size)
    for part in parts:
        whole.alpha_composite(part)
    return whole


def dyed(image, colour):
    """The rose of her robe turns into another colour, with all its shades."""
    hue, _, _ = colorsys.rgb_to_hsv(*(v / 255 for v in colour))
    pixels = image.load()
    for y in range(image.height):
        for x in range(image.width):
            r, g, b, a = pixels[x, y]
            h, s, v = colorsys.rgb_to_hsv(r / 255, g / 255, b / 255)
            if a and s > 0.12 and (h > 0.78 or h < 0.01):
                pixels[x, y] = *(round(part * 255) for part in colorsys.hsv_to_rgb(hue, s, v)), a
    return image


def upper(figure):
    """From the crown to the hips."""
    middle = figure.width // 2
    return figure.crop((middle - 224, 10, middle + 224, 463)).resize((340, 344), Image.Resampling.LANCZOS)
