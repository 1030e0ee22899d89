"""The login window: a gate in the mountains on a spring morning, the name of the game, and its small marks."""

from math import pi, sin

from PIL import Image, ImageChops, ImageDraw, ImageFilter, ImageFont

from Draw import EDGE, FONT, GOLD, LIT_GOLD, PARCHMENT, RED, SCALE, canvas, letters, paint, plate, save, sign
from Painting import FINE, H, W, Painting, drawn, fade, glow, ramp
from Write import sheet

painting = Painting(20, (0, (30, 42, 62)), (0.22, (74, 84, 104)), (0.42, (190, 148, 122)), (0.56, (250, 204, 144)),
                    (0.75, (238, 196, 150)), (1, (60, 50, 50)))
streaks = ImageChops.multiply(painting.clouds(5, 24, 4).point(lambda v: max(0, min(160, (v - 126) * 3))),
                              painting.clouds(3, 6, 2).point(lambda v: max(0, min(255, (v - 120) * 4))))
painting.lay((255, 222, 188), streaks)
painting.lighten((255, 206, 130), glow(W / 2, H * 0.50, 1000, 620, 0.85))
painting.lighten((255, 246, 214), glow(W / 2, H * 0.46, 400, 320, 1))

painting.mountains(350, [(170, 350, 95), (330, 250, 70), (520, 150, 80), (1100, 190, 75), (1250, 320, 85),
                         (1420, 400, 110)], 12, (178, 160, 150), (164, 147, 142), (0.36, 0.70))
painting.mist(0.42, 0.75, 0.55)
painting.mountains(300, [(40, 450, 130), (250, 270, 85), (420, 140, 90), (1190, 170, 90), (1360, 270, 85),
                         (1560, 490, 140)], 16, (116, 112, 116), (98, 98, 106), (0.42, 0.78))
painting.mist(0.50, 0.85, 0.6)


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


painting.lay(ramp((0, (96, 84, 80)), (0.77, (122, 100, 88)), (1, (44, 36, 38))), drawn(steps))
painting.lay((214, 178, 140), ImageChops.multiply(drawn(edges), fade(0.78, 1.1)).point(lambda v: v // 2))
painting.lay(ramp((0, (70, 40, 36)), (0.40, (84, 38, 32)), (0.55, (116, 46, 34)), (0.78, (58, 34, 34)), (1, (40, 28, 30))),
    drawn(gate))
painting.lay((176, 104, 70), ImageChops.multiply(drawn(tiles), drawn(gate)).point(lambda v: v * 2 // 3))
board = Image.new("L", (W, H))
ImageDraw.Draw(board).text((X, 445), "春风", 255, ImageFont.truetype(FONT, 30), "mm")
painting.lay((250, 206, 120), board)
for side in -1, 1:
    for at, y, size in (106, 522, 11), (30, 506, 9):
        x = X + side * at
        painting.lighten((255, 120, 50), glow(x, y, 120, 120, 0.9))
        painting.lay((120, 40, 26), drawn(lambda draw: bar(draw, x - 1, y - size * 2.2, x + 1, y + size * 2)))
        painting.lay((236, 84, 44), drawn(lambda draw: draw.ellipse(
            [v * FINE for v in (x - size, y - size * 1.1, x + size, y + size * 1.1)], 255)))
        painting.lay((255, 206, 130), glow(x, y, size * 1.5, size * 1.7, 1))
painting.mist(0.66, 0.90, 0.55)


# ---- Blossoms lean in from above, and the wind takes their petals.

painting.blossoms((-20, 60, 0.35, 17, 430), (-20, 190, -0.15, 11, 260), (W + 20, 20, pi - 0.42, 15, 380))
painting.save("login/background")
chance = painting.chance

# ---- The name of the game, written with the brush, and its seal.

KAI = "/usr/share/fonts/truetype/arphic/ukai.ttc"
title = canvas(420, 170)
for (text, x, y), n in zip((("春", 120, 84), ("风", 270, 90)), range(2)):
    mask = Image.new("L", title.size)
    ImageDraw.Draw(mask).text((x * SCALE, y * SCALE), text, 255, ImageFont.truetype(KAI, 146 * SCALE), "mm",
                              stroke_width=2 * SCALE)
    shadow = mask.filter(ImageFilter.GaussianBlur(5 * SCALE)).point(lambda v: min(255, v * 2))
    title.alpha_composite(Image.merge("RGBA", (*(Image.new("L", title.size, c) for c in (36, 16, 12)), shadow)))
    layer = canvas(420, 170)
    paint(layer, mask, ((255, 244, 208, 255), (226, 160, 78, 255)))
    title.alpha_composite(layer)
seal = plate(34, 62, (0, ((176, 40, 30, 255), (150, 30, 26, 255))), notch=2)
for n, text in enumerate("十里"):
    ImageDraw.Draw(seal).text((17 * SCALE, (18 + 26 * n) * SCALE), text, (255, 236, 214, 255),
                              ImageFont.truetype(KAI, 25 * SCALE), "mm")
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
