"""The login window: a gate in the mountains on a spring morning, the name of the game, and its small marks."""

from math import cos, pi, sin
from pathlib import Path
from random import Random

from PIL import Image, ImageChops, ImageDraw, ImageFilter, ImageFont

from Draw import EDGE, FONT, GOLD, LIT_GOLD, PARCHMENT, RED, SCALE, canvas, letters, paint, plate, save, sign
from Write import ROOT, sheet

W, H = 1600, 900
FINE = 2  # drawn larger, for smooth edges
chance = Random(20)


# ---- What a painting is made of.

def ramp(*stops):
    """Colours from top to bottom: (height, colour), ..."""
    column = Image.new("RGB", (1, H))
    for (above, first), (below, last) in zip(stops, stops[1:]):
        top, bottom = round(above * H), round(below * H)
        for y in range(top, min(bottom + 1, H)):
            t = (y - top) / max(bottom - top, 1)
            column.putpixel((0, y), tuple(round(a + (b - a) * t) for a, b in zip(first, last)))
    return column.resize((W, H))


def clouds(across, down, steps=4):
    """Soft noise; the counts say how many patches there are."""
    whole = Image.new("L", (W, H), 128)
    for step in range(steps):
        w, h = max(2, across << step), max(2, down << step)
        patches = Image.frombytes("L", (w, h), chance.randbytes(w * h)).resize((W, H), Image.Resampling.BICUBIC)
        whole = Image.blend(whole, patches, 0.5 if step == 0 else 0.33)
    return whole


def glow(x, y, rx, ry, strength):
    """A mask, brightest in its middle."""
    light = Image.radial_gradient("L").point(lambda v: round(255 * max(0, 1 - v / 181) ** 2 * strength))
    mask = Image.new("L", (W, H))
    mask.paste(light.resize((round(2 * rx), round(2 * ry))), (round(x - rx), round(y - ry)))
    return mask


def lay(colour, mask):
    """Puts a colour, or another painting, on the painting."""
    painting.paste(colour, (0, 0, W, H) if isinstance(colour, Image.Image) else None, mask)


def lighten(colour, mask):
    layer = Image.new("RGB", (W, H))
    layer.paste(colour, None, mask)
    painting.paste(ImageChops.screen(painting, layer))


def fade(top, bottom):
    """Full above, gone below."""
    column = Image.new("L", (1, H))
    for y in range(H):
        column.putpixel((0, y), round(255 * min(1, max(0, (bottom * H - y) / ((bottom - top) * H)))))
    return column.resize((W, H))


def drawn(draw_it):
    mask = Image.new("L", (W * FINE, H * FINE))
    draw_it(ImageDraw.Draw(mask))
    return mask.resize((W, H), Image.Resampling.BOX)


# ---- Mountains: steep pillars whose feet stand in the mist.

def jags(step, force, last=2):
    """A rough line: long swings first, each shorter one weaker."""
    line = [0.0] * (W + 1)
    while step >= last:
        points = [chance.uniform(-force, force) for _ in range(W // step + 3)]
        for at in range(W + 1):
            n, t = divmod(at, step)
            t = (1 - cos(pi * t / step)) / 2
            line[at] += points[n] + (points[n + 1] - points[n]) * t
        step, force = step // 2, force * 0.6
    return line


def ridge(base, peaks, rough):
    heights = [base] * (W + 1)
    sway = jags(64, 26)
    for x, height, width in peaks:
        lean = chance.uniform(0.75, 1.3)
        for at in range(W + 1):
            d = at + sway[at] - x
            d = abs(d) / (width * (lean if d < 0 else 1 / lean))
            if d < 1:
                heights[at] = max(heights[at], base + height * (1 - d ** 2.2) ** 1.15)
    return [h + j for h, j in zip(heights, jags(32, rough))]


def mountains(base, peaks, rough, colour, shade, foot):
    line = ridge(base, peaks, rough)
    mask = drawn(lambda draw: draw.polygon(
        [(0, H * FINE), *((x * FINE, (H - y) * FINE) for x, y in enumerate(line)), (W * FINE, H * FINE)], 255))
    rock = Image.new("RGB", (W, H), colour)
    cracks = clouds(220, 7, 3).point(lambda v: max(0, min(255, (v - 118) * 5)))
    rock.paste(shade, None, cracks)
    lay(rock, ImageChops.multiply(mask, fade(*foot)))


def mist(top, bottom, strength, colour=(250, 222, 186)):
    middle = (top + bottom) / 2
    band = ImageChops.multiply(fade(middle, bottom), ImageChops.invert(fade(top, middle)))
    drift = clouds(3, 10).point(lambda v: max(0, min(255, (v - 70) * 2)))
    lay(colour, ImageChops.multiply(band, drift).point(lambda v: round(v * strength)))


painting = ramp((0, (30, 42, 62)), (0.22, (74, 84, 104)), (0.42, (190, 148, 122)), (0.56, (250, 204, 144)),
                (0.75, (238, 196, 150)), (1, (60, 50, 50)))
lay((255, 222, 188), ImageChops.multiply(clouds(5, 24, 4).point(lambda v: max(0, min(160, (v - 126) * 3))),
                                         clouds(3, 6, 2).point(lambda v: max(0, min(255, (v - 120) * 4)))))
lighten((255, 206, 130), glow(W / 2, H * 0.50, 1000, 620, 0.85))
lighten((255, 246, 214), glow(W / 2, H * 0.46, 400, 320, 1))

mountains(350, [(170, 350, 95), (330, 250, 70), (520, 150, 80), (1100, 190, 75), (1250, 320, 85), (1420, 400, 110)], 12,
          (178, 160, 150), (164, 147, 142), (0.36, 0.70))
mist(0.42, 0.75, 0.55)
mountains(300, [(40, 450, 130), (250, 270, 85), (420, 140, 90), (1190, 170, 90), (1360, 270, 85), (1560, 490, 140)], 16,
          (116, 112, 116), (98, 98, 106), (0.42, 0.78))
mist(0.50, 0.85, 0.6)


# ---- The gate: three roofs on four pillars, at the end of the steps.

X, FOOT = W / 2, 690


def roof(draw, x, y, half, height, lift):
    """Its eaves swing up to the corners."""
    low, top = [], []
    for n in range(-40, 41):
        t = n / 40
        edge = y - lift * abs(t) ** 4
        rise = max(0, (abs(t) - 0.55) / 0.45)
        low.append((x + half * t, edge))
        top.append((x + half * t, edge - (height - lift * abs(t) ** 4 * 0) * (1 - rise ** 0.55)))
    draw.polygon([(px * FINE, py * FINE) for px, py in top + low[::-1]], 255)


def bar(draw, left, top, right, bottom):
    draw.rectangle((left * FINE, top * FINE, right * FINE, bottom * FINE), 255)


def gate(draw):
    for side in -1, 1:
        for at, wide, top in (62, 9, 395), (150, 8, 450):
            bar(draw, X + side * at - wide, top, X + side * at + wide, FOOT)
            bar(draw, X + side * at - wide - 7, FOOT - 26, X + side * at + wide + 7, FOOT)
        roof(draw, X + side * 118, 452, 82, 34, 16)
        bar(draw, X + side * 106 - 56, 462, X + side * 106 + 56, 474)
        bar(draw, X + side * 106 - 56, 492, X + side * 106 + 56, 500)
    bar(draw, X - 90, 406, X + 90, 420)
    bar(draw, X - 62, 470, X + 62, 484)
    bar(draw, X - 40, 424, X + 40, 466)
    roof(draw, X, 396, 122, 46, 24)
    bar(draw, X - 50, 344, X + 50, 352)


def tiles(draw):
    for n in range(-15, 16):
        draw.line([((X + n * 5.4) * FINE, 354 * FINE), ((X + n * 7.4) * FINE, 394 * FINE)], 255, 2)
        for side in -1, 1:
            if abs(n) < 10:
                draw.line([((X + side * 118 + n * 5) * FINE, 420 * FINE), ((X + side * 118 + n * 7) * FINE, 450 * FINE)],
                          255, 2)


def steps(draw):
    draw.polygon([(x * FINE, y * FINE) for x, y in
                  ((X - 190, FOOT - 4), (X + 190, FOOT - 4), (X + 520, H), (X - 520, H))], 255)


def edges(draw):
    y, gap = FOOT + 2, 7
    while y < H:
        half = 190 + 330 * (y - FOOT) / (H - FOOT)
        draw.line([((X - half) * FINE, y * FINE), ((X + half) * FINE, y * FINE)], 255, max(2, round(gap / 3)))
        y, gap = y + gap, gap * 1.22


lay(ramp((0, (96, 84, 80)), (0.77, (122, 100, 88)), (1, (44, 36, 38))), drawn(steps))
lay((214, 178, 140), ImageChops.multiply(drawn(edges), fade(0.78, 1.1)).point(lambda v: v // 2))
lay(ramp((0, (70, 40, 36)), (0.40, (84, 38, 32)), (0.55, (116, 46, 34)), (0.78, (58, 34, 34)), (1, (40, 28, 30))),
    drawn(gate))
lay((176, 104, 70), ImageChops.multiply(drawn(tiles), drawn(gate)).point(lambda v: v * 2 // 3))
board = Image.new("L", (W, H))
ImageDraw.Draw(board).text((X, 445), "春风", 255, ImageFont.truetype(FONT, 30), "mm")
lay((250, 206, 120), board)
for side in -1, 1:
    for at, y, size in (106, 522, 11), (30, 506, 9):
        x = X + side * at
        lighten((255, 120, 50), glow(x, y, 120, 120, 0.9))
        lay((120, 40, 26), drawn(lambda draw: bar(draw, x - 1, y - size * 2.2, x + 1, y + size * 2)))
        lay((236, 84, 44), drawn(lambda draw: draw.ellipse(
            [v * FINE for v in (x - size, y - size * 1.1, x + size, y + size * 1.1)], 255)))
        lay((255, 206, 130), glow(x, y, size * 1.5, size * 1.7, 1))
mist(0.66, 0.90, 0.55)


# ---- Blossoms lean in from above, and the wind takes their petals.

PETALS = (255, 214, 214), (250, 184, 190), (240, 160, 172), (255, 232, 226)
near = Image.new("RGBA", (W * FINE, H * FINE))
brush = ImageDraw.Draw(near)
tips = []


def branch(x, y, angle, thick, length):
    while thick > 1.2 and length > 0:
        angle += chance.uniform(-0.22, 0.22) + 0.02 * cos(angle)
        nx, ny = x + 14 * cos(angle), y + 14 * sin(angle)
        brush.line([(x * FINE, y * FINE), (nx * FINE, ny * FINE)], (44, 30, 30, 255), round(thick * FINE))
        brush.ellipse([v * FINE for v in (nx - thick / 2, ny - thick / 2, nx + thick / 2, ny + thick / 2)], (44, 30, 30, 255))
        x, y, thick, length = nx, ny, thick * 0.965, length - 14
        if thick < 8 and chance.random() < 0.55:
            tips.append((x + chance.uniform(-12, 12), y + chance.uniform(-12, 12)))
        if chance.random() < 0.20:
            branch(x, y, angle + chance.choice((-1, 1)) * chance.uniform(0.4, 0.9), thick * 0.66, length * 0.6)
    tips.append((x, y))


def blossom(x, y, size):
    turn, colour = chance.uniform(0, 2 * pi), chance.choice(PETALS)
    for n in range(5):
        a = turn + n * 2 * pi / 5
        px, py = x + cos(a) * size * 0.62, y + sin(a) * size * 0.62
        brush.ellipse([v * FINE for v in (px - size / 2, py - size / 2, px + size / 2, py + size / 2)], (*colour, 255))
    brush.ellipse([v * FINE for v in (x - size / 5, y - size / 5, x + size / 5, y + size / 5)], (206, 92, 96, 255))


branch(-20, 60, 0.35, 17, 430)
branch(-20, 190, -0.15, 11, 260)
branch(W + 20, 20, pi - 0.42, 15, 380)
for x, y in tips:
    for _ in range(2):
        blossom(x + chance.gauss(0, 9), y + chance.gauss(0, 9), chance.uniform(7, 14))
for _ in range(90):
    x, y, size = chance.uniform(0, W), chance.uniform(60, H), chance.uniform(2.5, 6)
    petal = Image.new("RGBA", (40, 40))
    ImageDraw.Draw(petal).ellipse((20 - size * 2, 20 - size, 20 + size * 2, 20 + size), (*chance.choice(PETALS), 220))
    near.alpha_composite(petal.rotate(chance.uniform(0, 360), Image.Resampling.BICUBIC), (round(x * FINE) % (W * FINE - 40), round(y * FINE) % (H * FINE - 40)))
near = near.resize((W, H), Image.Resampling.BOX)
painting.paste(near, (0, 0), near)
grain = Image.frombytes("L", (W, H), chance.randbytes(W * H)).point(lambda v: v // 42)
painting = ImageChops.add(painting, Image.merge("RGB", (grain,) * 3), 1, -3)  # or soft light shows its steps
painting.save(ROOT / "ArtRes/UI/login/background.jpg", quality=90)

# ---- The name of the game, written with the brush, and its seal.

KAI = Path("/usr/share/fonts/truetype/arphic/ukai.ttc")  # of the package fonts-arphic-ukai; without it the title stays
if KAI.exists():
    title = canvas(420, 170)
    for (text, x, y), n in zip((("春", 120, 84), ("风", 270, 90)), range(2)):
        mask = Image.new("L", title.size)
        ImageDraw.Draw(mask).text((x * SCALE, y * SCALE), text, 255, ImageFont.truetype(str(KAI), 146 * SCALE), "mm",
                                  stroke_width=2 * SCALE)
        shadow = mask.filter(ImageFilter.GaussianBlur(5 * SCALE)).point(lambda v: min(255, v * 2))
        title.alpha_composite(Image.merge("RGBA", (*(Image.new("L", title.size, c) for c in (36, 16, 12)), shadow)))
        layer = canvas(420, 170)
        paint(layer, mask, ((255, 244, 208, 255), (226, 160, 78, 255)))
        title.alpha_composite(layer)
    seal = plate(34, 62, (0, ((176, 40, 30, 255), (150, 30, 26, 255))), notch=2)
    for n, text in enumerate("十里"):
        ImageDraw.Draw(seal).text((17 * SCALE, (18 + 26 * n) * SCALE), text, (255, 236, 214, 255),
                                  ImageFont.truetype(str(KAI), 25 * SCALE), "mm")
    title.alpha_composite(seal, (358 * SCALE, 92 * SCALE))
    save("ArtRes/UI/login/title", title)

# ---- Braziers whose fire burns for ever.

FRAMES, WIDE, TALL = 12, 96, 144
beats = [[chance.uniform(0, 2 * pi) for _ in range(6)] for _ in range(2)]


def flame(n):
    cell = Image.new("RGBA", (WIDE, TALL))
    time = 2 * pi * n / FRAMES
    for y in range(TALL):
        up = 1 - y / TALL
        sway = sum(sin(k * time - up * (5 + 3 * k) + beats[0][k]) / k for k in (1, 2, 3)) * up * 11
        beat = 1 + 0.22 * sum(sin(k * time - up * (9 + 4 * k) + beats[1][k]) / k for k in (1, 2, 3)) * up
        half = 30 * beat * (min(1, up * 5) ** 0.5) * (1 - up ** 1.4) + 0.1
        for x in range(WIDE):
            heat = 1 - abs(x - WIDE / 2 - sway) / half
            if heat <= 0:
                continue
            heat = min(1, heat * 1.5) * (1 - up * 0.75)
            cell.putpixel((x, y), (255, round(60 + 190 * min(1, heat * 1.25)), round(20 + 200 * heat ** 2.4),
                                   round(255 * min(1, heat * 2.6))))
    return cell.filter(ImageFilter.GaussianBlur(1.2))


sheet("ArtRes/UI/login/fire", {f"fire_{n}.png": flame(n) for n in range(FRAMES)})

brazier = canvas(110, 74)
for colours, grow in ((EDGE, 2), (GOLD, 0), (((74, 48, 34, 255), (40, 26, 22, 255)), -2)):
    mask = Image.new("L", brazier.size)
    draw = ImageDraw.Draw(mask)
    bowl = [(12 - grow, 8 - grow), (98 + grow, 8 - grow), (78 + grow, 42 + grow), (32 - grow, 42 + grow)]
    draw.polygon([(x * SCALE, y * SCALE) for x, y in bowl], 255)
    draw.polygon([(x * SCALE, y * SCALE) for x, y in ((50 - grow, 40), (60 + grow, 40), (78 + grow, 72 + grow), (32 - grow, 72 + grow))], 255)
    paint(brazier, mask, colours)
save("ArtRes/UI/login/brazier", brazier)

# ---- Marks on the servers.


def badge(name, text, colours):
    image = plate(48, 26, (0, EDGE), (1, colours), notch=4)
    word = letters([text], 48, 26, 16, (PARCHMENT, PARCHMENT))
    image.alpha_composite(word)
    save(f"ArtRes/UI/login/{name}", image)


badge("new", "新服", ((92, 148, 74, 255), (50, 96, 48, 255)))
badge("hot", "火爆", RED)
badge("stop", "维护", ((112, 106, 100, 255), (70, 66, 64, 255)))
role = canvas(24, 24)
for inset, colours in (0, EDGE), (1, LIT_GOLD):
    mask = Image.new("L", role.size)
    draw = ImageDraw.Draw(mask)
    draw.ellipse([v * SCALE for v in (7 + inset, 1 + inset, 17 - inset, 11 - inset)], 255)
    draw.pieslice([v * SCALE for v in (2 + inset, 11 + inset, 22 - inset, 35 - inset)], 180, 360, 255)
    paint(role, mask, colours)
save("ArtRes/UI/login/role", role)

# ---- Buttons in the corner.

speaker = [(11, 19), (16, 19), (22, 13), (22, 31), (16, 25), (11, 25), (11, 19)]
sign("ArtRes/UI/login/sound", speaker, [(27, 17), (29, 22), (27, 27)], [(32, 13), (35, 22), (32, 31)])
sign("ArtRes/UI/login/mute", speaker, [(27, 18), (34, 26)], [(34, 18), (27, 26)])
sign("ArtRes/UI/login/news", [(13, 11), (31, 11), (31, 33), (13, 33), (13, 11)], [(18, 18), (26, 18)], [(18, 25), (26, 25)])
