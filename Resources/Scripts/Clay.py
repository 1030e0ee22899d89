"""Little figures of clay: balls, limbs and sheets in space, seen at an angle from above, lit from the upper left.

A figure is modelled once, then turned and posed. Its places are (side, forward, up): to its right, to where it looks
and upwards, in points from where it stands."""

from math import cos, hypot, pi, sin

from PIL import Image, ImageChops, ImageDraw, ImageFilter

POINT = 2  # pixels a point, "@2x"
SCALE = 2 * POINT  # drawn larger, for smooth edges
RISE, FLAT = 0.87, 0.5  # what the eye sees of a height, and of a depth
INK = 38, 22, 34
SOFTER = [v * 3 // 4 for v in range(256)]
ON_ITS_BACK = (1, 0, 0), (0, -0.3, 1), (-0.3, 1, 0.2)  # where side, forward and up point then
ON_ITS_SIDE = (0, 0, 1), (1, 0.1, 0), (-0.1, 1, 0)


def mix(colour, other, share):
    return tuple(round(a + (b - a) * share) for a, b in zip(colour, other))


class Clay:
    def __init__(self, width, height, direction=4, axes=None, zoom=1.0, rise=0.0):
        """Directions as the game counts them: 0 is up, then clockwise. Rise lifts the whole figure in its picture."""
        self.size, self.zoom, self.rise = (width, height), zoom, rise
        x, y = sin(direction * pi / 4), cos(direction * pi / 4)
        self.axes = axes or ((y, -x, 0), (x, y, 0), (0, 0, 1))
        self.lumps = []

    def place(self, at):
        """Where it is on the picture, and how near."""
        x, y, z = (sum(a * axis[i] for a, axis in zip(at, self.axes)) for i in range(3))
        return x, -(y * FLAT + z * RISE + self.rise), z * FLAT - y * RISE

    def shows(self, *normal):
        """How far a direction of the figure points to the eye."""
        return self.place(normal)[2]

    def add(self, colour, *shapes, near=0, line=1.0, shade=0.34, flat=False):
        """Shapes that grow together, each (radius, at), (radius, at, radius, at) or a list of corners. Near moves them
        before others, line is their outline."""
        drawn, depths = [], []
        for shape in shapes:
            radii, corners = (None, shape) if isinstance(shape, list) else (shape[::2], shape[1::2])
            places = [self.place(at) for at in corners]
            depths += [depth for _, _, depth in places]
            drawn.append((radii, [(x, y) for x, y, _ in places]))
        self.lumps.append((sum(depths) / len(depths) + near, len(self.lumps), colour, drawn, line, shade, flat))

    def flat(self, colour, *shapes, near=0):
        """A mark without outline and light."""
        self.add(colour, *shapes, near=near, line=0, flat=True)

    def cut(self, other, zoom):
        """Takes away what another figure hides, which is drawn below this one all the same."""
        for depth, order, _, drawn, line, shade, flat in other.lumps:
            larger = [(radii and [r * zoom for r in radii], [(x * zoom, y * zoom) for x, y in at]) for radii, at in drawn]
            self.lumps.append((depth * zoom, order, None, larger, line, shade, flat))

    def picture(self):
        whole = Image.new("RGBA", tuple(round(side * SCALE) for side in self.size))
        for _, _, colour, shapes, line, shade, flat in sorted(self.lumps, key=lambda lump: lump[:2]):
            zoomed = [(radii and [r * self.zoom for r in radii], [(x * self.zoom, y * self.zoom) for x, y in at])
                      for radii, at in shapes]
            paint(whole, colour, zoomed, line * self.zoom ** 0.5, shade, flat)
        return whole.resize(tuple(round(side * POINT) for side in self.size), Image.Resampling.BOX)


def paint(whole, colour, shapes, line, shade, flat):
    if colour is None:
        whole.putalpha(ImageChops.subtract(whole.getchannel("A"), mask_of(whole.size, shapes, line)))
    else:
        mould(whole, colour, mask_of(whole.size, shapes, 0), mask_of(whole.size, shapes, line) if line else None, shade, flat)


def mould(whole, colour, mask, around=None, shade=0.34, flat=False):
    """Lays one piece of clay on the picture; around is where its outline ends."""
    alpha = colour[3] if len(colour) > 3 else 255
    box = (around or mask).getbbox()
    if not box:
        return
    piece, mask = whole.crop(box), mask.crop(box)
    if around:
        cover(piece, Image.new("RGBA", piece.size, mix(colour, INK, 0.72)), around.crop(box), alpha)
    body = Image.new("RGBA", piece.size, colour[:3])
    if not flat:
        left, top, right, bottom = mask.getbbox() or (0, 0, 1, 1)
        deep = max(1, round(min(right - left, bottom - top) * shade / 2))
        body.paste(mix(mix(colour, (70, 50, 110), 0.38), INK, 0.12), (0, 0), edge(mask, -deep, deep))
        body.paste(mix(colour, (255, 250, 225), 0.42), (0, 0),
                   edge(mask, deep // 2 + 1, deep).point(SOFTER))
    cover(piece, body, mask, alpha)
    whole.paste(piece, box[:2])


def cover(piece, colours, mask, alpha):
    colours.putalpha(mask if alpha == 255 else mask.point([v * alpha // 255 for v in range(256)]))
    piece.alpha_composite(colours)


def edge(mask, by, soft):
    """What a shape leaves free when it is moved down to the right: the lit side. Below 0, the side in the shade."""
    moved = Image.new("L", mask.size)
    moved.paste(mask, (by, by))
    return ImageChops.subtract(mask, moved).filter(ImageFilter.GaussianBlur(max(0.6, soft * 0.35)))


def mask_of(size, shapes, grow):
    mask = Image.new("L", size)
    draw = ImageDraw.Draw(mask)
    for radii, places in shapes:
        at = [(size[0] / 2 + x * SCALE, size[1] / 2 + y * SCALE) for x, y in places]
        if radii is None:
            draw.polygon(at, 255)
            radii = [0] * len(at)
            if grow:
                draw.line([*at, at[0]], 255, round(2 * grow * SCALE))
        discs = [((r + grow) * SCALE, x, y) for r, (x, y) in zip(radii, at)]
        for r, x, y in discs:
            if r:
                draw.ellipse((x - r, y - r, x + r, y + r), 255)
        if len(discs) == 2:
            limb(draw, *discs)
    return mask


def limb(draw, one, other):
    """The space between two discs, along their common tangents."""
    (r, x, y), (s, u, v) = one, other
    length = hypot(u - x, v - y)
    if length <= abs(r - s):
        return
    c = (r - s) / length
    d = (1 - c * c) ** 0.5
    a, b = (u - x) / length, (v - y) / length
    left, right = (a * c - b * d, b * c + a * d), (a * c + b * d, b * c - a * d)
    draw.polygon([(x + r * left[0], y + r * left[1]), (u + s * left[0], v + s * left[1]),
                  (u + s * right[0], v + s * right[1]), (x + r * right[0], y + r * right[1])], 255)
