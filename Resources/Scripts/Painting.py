"""Landscapes behind whole windows: pillars of rock in the mist, lights, and blossoms that lean in."""

from math import cos, pi, sin
from random import Random

from PIL import Image, ImageChops, ImageDraw

from Write import ROOT

W, H = 1600, 900
FINE = 2  # drawn larger, for smooth edges
PETALS = (255, 214, 214), (250, 184, 190), (240, 160, 172), (255, 232, 226)
BARK = 44, 30, 30, 255


def ramp(*stops):
    """Colours from top to bottom: (height, colour), ..."""
    column = Image.new("RGB", (1, H))
    for (above, first), (below, last) in zip(stops, stops[1:]):
        top, bottom = round(above * H), round(below * H)
        for y in range(top, min(bottom + 1, H)):
            t = (y - top) / max(bottom - top, 1)
            column.putpixel((0, y), tuple(round(a + (b - a) * t) for a, b in zip(first, last)))
    return column.resize((W, H))


def glow(x, y, rx, ry, strength):
    """A mask, brightest in its middle."""
    light = Image.radial_gradient("L").point(lambda v: round(255 * max(0, 1 - v / 181) ** 2 * strength))
    mask = Image.new("L", (W, H))
    mask.paste(light.resize((round(2 * rx), round(2 * ry))), (round(x - rx), round(y - ry)))
    return mask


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


class Painting:
    """Begins with the colours of the sky; what comes later lies in front."""

    def __init__(self, seed, *sky):
        self.chance, self.image = Random(seed), ramp(*sky)

    def clouds(self, across, down, steps=4):
        """Soft noise; the counts say how many patches there are."""
        whole = Image.new("L", (W, H), 128)
        for step in range(steps):
            w, h = max(2, across << step), max(2, down << step)
            patches = Image.frombytes("L", (w, h), self.chance.randbytes(w * h)).resize((W, H), Image.Resampling.BICUBIC)
            whole = Image.blend(whole, patches, 0.5 if step == 0 else 0.33)
        return whole

    def lay(self, colour, mask):
        """A colour, or another picture."""
        self.image.paste(colour, (0, 0, W, H) if isinstance(colour, Image.Image) else None, mask)

    def lighten(self, colour, mask):
        layer = Image.new("RGB", (W, H))
        layer.paste(colour, None, mask)
        self.image.paste(ImageChops.screen(self.image, layer))

    # Steep pillars whose feet stand in the mist.

    def jags(self, step, force, last=2):
        """A rough line: long swings first, each shorter one weaker."""
        line = [0.0] * (W + 1)
        while step >= last:
            points = [self.chance.uniform(-force, force) for _ in range(W // step + 3)]
            for at in range(W + 1):
                n, t = divmod(at, step)
                t = (1 - cos(pi * t / step)) / 2
                line[at] += points[n] + (points[n + 1] - points[n]) * t
            step, force = step // 2, force * 0.6
        return line

    def ridge(self, base, peaks, rough):
        heights = [base] * (W + 1)
        sway = self.jags(64, 26)
        for x, height, width in peaks:
            lean = self.chance.uniform(0.75, 1.3)
            for at in range(W + 1):
                d = at + sway[at] - x
                d = abs(d) / (width * (lean if d < 0 else 1 / lean))
                if d < 1:
                    heights[at] = max(heights[at], base + height * (1 - d ** 2.2) ** 1.15)
        return [h + j for h, j in zip(heights, self.jags(32, rough))]

    def mountains(self, base, peaks, rough, colour, shade, foot):
        line = self.ridge(base, peaks, rough)
        mask = drawn(lambda draw: draw.polygon(
            [(0, H * FINE), *((x * FINE, (H - y) * FINE) for x, y in enumerate(line)), (W * FINE, H * FINE)], 255))
        rock = Image.new("RGB", (W, H), colour)
        cracks = self.clouds(220, 7, 3).point(lambda v: max(0, min(255, (v - 118) * 5)))
        rock.paste(shade, None, cracks)
        self.lay(rock, ImageChops.multiply(mask, fade(*foot)))

    def mist(self, top, bottom, strength, colour=(250, 222, 186)):
        middle = (top + bottom) / 2
        band = ImageChops.multiply(fade(middle, bottom), ImageChops.invert(fade(top, middle)))
        drift = self.clouds(3, 10).point(lambda v: max(0, min(255, (v - 70) * 2)))
        self.lay(colour, ImageChops.multiply(band, drift).point(lambda v: round(v * strength)))

    def blossoms(self, *branches):
        """Each (x, y, angle, thickness, length). The wind takes their petals."""
        chance = self.chance
        near = Image.new("RGBA", (W * FINE, H * FINE))
        brush, tips = ImageDraw.Draw(near), []

        def branch(x, y, angle, thick, length):
            while thick > 1.2 and length > 0:
                angle += chance.uniform(-0.22, 0.22) + 0.02 * cos(angle)
                nx, ny = x + 14 * cos(angle), y + 14 * sin(angle)
                brush.line([(x * FINE, y * FINE), (nx * FINE, ny * FINE)], BARK, round(thick * FINE))
                brush.ellipse([v * FINE for v in (nx - thick / 2, ny - thick / 2, nx + thick / 2, ny + thick / 2)], BARK)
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

        for each in branches:
            branch(*each)
        for x, y in tips:
            for _ in range(2):
                blossom(x + chance.gauss(0, 9), y + chance.gauss(0, 9), chance.uniform(7, 14))
        for _ in range(90):
            x, y, size = chance.uniform(0, W), chance.uniform(60, H), chance.uniform(2.5, 6)
            petal = Image.new("RGBA", (40, 40))
            ImageDraw.Draw(petal).ellipse((20 - size * 2, 20 - size, 20 + size * 2, 20 + size), (*chance.choice(PETALS), 220))
            near.alpha_composite(petal.rotate(chance.uniform(0, 360), Image.Resampling.BICUBIC),
                                 (round(x * FINE) % (W * FINE - 40), round(y * FINE) % (H * FINE - 40)))
        near = near.resize((W, H), Image.Resampling.BOX)
        self.image.paste(near, (0, 0), near)

    def save(self, name, part=(0, 0, W, H)):
        grain = Image.frombytes("L", (W, H), self.chance.randbytes(W * H)).point(lambda v: v // 42)
        grained = ImageChops.add(self.image, Image.merge("RGB", (grain,) * 3), 1, -3)  # or soft light shows its steps
        grained.crop(part).save(ROOT / f"ArtRes/UI/{name}.jpg", quality=90)
