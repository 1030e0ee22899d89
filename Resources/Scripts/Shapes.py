"""What signs are put together from: little things of clay, 48 points wide, as colours and shapes from the back to the front."""

from math import cos, pi, sin

from PIL import Image

from Clay import POINT, SCALE, paint

SIDE = 48
GOLD, RED, JADE, SKY = (240, 196, 104), (214, 78, 62), (104, 190, 140), (104, 160, 222)
STEEL, PAPER, WOOD, LEATHER = (204, 212, 224), (248, 236, 208), (170, 116, 70), (150, 92, 58)
VIOLET, ROSE, NIGHT, CREAM = (170, 130, 214), (244, 152, 160), (74, 60, 84), (255, 248, 230)


def ball(x, y, r):
    return (r,), ((x, y),)


def rod(r, *points, end=None):
    """A thick line; end is its thickness where it ends."""
    return [((r, r if end is None else end), (a, b)) for a, b in zip(points, points[1:])]


def area(*points):
    return None, points


def both(*points):
    """The same again on the right side."""
    return area(*points, *((-x, y) for x, y in reversed(points)))


def turned(n, shape, start=0.0):
    """n times around the middle."""
    radii, points = shape
    ways = [start + 2 * pi * k / n for k in range(n)]
    return [(radii, tuple((x * cos(w) - y * sin(w), x * sin(w) + y * cos(w)) for x, y in points)) for w in ways]


def star(n, outer, inner, x=0, y=0):
    ways = [pi * k / n - pi / 2 for k in range(2 * n)]
    return area(*((x + (inner if k % 2 else outer) * cos(w), y + (inner if k % 2 else outer) * sin(w))
                  for k, w in enumerate(ways)))


def arc(r, thick, start, end, x=0, y=0):
    """A part of a ring; in turns, from the right and clockwise."""
    steps = max(6, round(abs(end - start) * 24))
    ways = [2 * pi * (start + (end - start) * k / steps) for k in range(steps + 1)]
    return rod(thick, *((x + r * cos(w), y + r * sin(w)) for w in ways))


def box(x, y, w, h):
    return area((x - w / 2, y - h / 2), (x + w / 2, y - h / 2), (x + w / 2, y + h / 2), (x - w / 2, y + h / 2))


def person(x, y, robe, size=1.0):
    def at(*shapes):
        return [(tuple(r * size for r in radii), tuple((x + u * size, y + v * size) for u, v in points))
                for radii, points in shapes]
    return [(robe, at(((6, 9), ((0, 5), (0, 11))))), ((250, 216, 184), at(ball(0, -5, 8))),
            (NIGHT, at(((3.4, 4.6), ((-5.4, -8), (0, -11))), ((4.6, 3.4), ((0, -11), (5.4, -8))), ball(0, -17, 3.2))),
            (NIGHT, at(ball(-3, -3, 1.2), ball(3, -3, 1.2)), "flat")]


def draw(parts, side=SIDE):
    image = Image.new("RGBA", (SIDE * SCALE,) * 2)
    for colour, shapes, *flat in parts:
        paint(image, colour, shapes, 0 if flat else 1.3, 0.4, bool(flat))
    return image.resize((side * POINT,) * 2, Image.Resampling.BOX)


BLADE = [((3.6, 2.2), ((-4, 4), (15, -15)))]
SWORD = [(STEEL, BLADE), (GOLD, rod(2.6, (-11, -1), (1, 11))), (LEATHER, rod(2.8, (-7, 7), (-15, 15)))]
