"""The figures of the sample world: the hero with what he wears and rides, villagers, animals, and a portal."""

from functools import partial
from math import cos, pi, sin

from Clay import INK, Clay, mix
from Write import sheet

DIRECTIONS = "up", "right_up", "right", "right_down", "down"  # those to the left are mirrored
SKIN, HAIR, RIBBON = (250, 214, 182), (52, 44, 66), (206, 66, 58)
ROSE, JADE, SILK = (228, 128, 148), (92, 176, 160), (246, 226, 240)
ROBE, COLLAR, TROUSERS, BOOTS = (74, 128, 178), (244, 240, 226), (66, 62, 92), (92, 62, 52)
STEEL, GOLD, WHITE = (214, 226, 236), (238, 186, 82), (255, 255, 255)
FUR, PALE_FUR, DARK_FUR, AMBER = (118, 126, 152), (224, 224, 230), (74, 78, 104), (255, 206, 92)
COAT, MANE, HOOF, MUZZLE = (178, 118, 74), (70, 46, 48), (72, 58, 62), (238, 214, 190)
BEARD, LILAC, STRAW = (240, 240, 246), (150, 108, 168), (226, 196, 120)
BOTH = 1, -1


def wave(part, shift=0.0):
    return sin(2 * pi * (part + shift))


def swing(part, shift=0.0):
    """A foot is in the air for half of each step."""
    return max(0.0, wave(part, shift))


def moved(at, by):
    return tuple(a + b for a, b in zip(at, by))


def between(a, b, share):
    return tuple(p + (q - p) * share for p, q in zip(a, b))


# ---- The hero

class Pose:
    """Where hands and feet are, and how the body leans."""

    def __init__(self, **values):
        self.bob = self.lean = self.step = self.wind = self.wings = 0.0
        self.lift = 0.0, 0.0  # of the feet
        self.right, self.left = (13, 3, 25), (-13, 2, 25)  # hands
        self.blade = 0.25, 0.75, -0.35  # where it points
        self.seat = 0  # height of a saddle
        self.hurt = self.sits = False
        self.__dict__.update(values)

    def but(self, **values):
        return Pose(**{**self.__dict__, **values})


def stride(i, wide, high, arms, **more):
    t = i / 6
    step = wave(t, 0.08)
    return Pose(step=step * wide, lift=(swing(t, 0.33) * high, swing(t, 0.83) * high), right=(13, -arms * step, 26),
                left=(-13, arms * step, 26), wings=wave(t), **more)


POSES = {
    "idle": [Pose(bob=(0, -0.6, -1.2, -0.6)[i], wind=wave(i / 4) / 2, wings=wave(i / 4)) for i in range(4)],
    "run": [stride(i, 1, 7, 9, bob=abs(wave(i / 6)) * 2.6, lean=4, wind=wave(i / 3), blade=(0.3, -0.8, 0.45))
            for i in range(6)],
    "walk": [stride(i, 0.6, 4, 5, bob=abs(wave(i / 6)) * 1.2, lean=1, wind=wave(i / 6) / 2) for i in range(6)],
    "attack": [Pose(lean=-2, step=-0.3, right=(12, -7, 52), left=(-10, 12, 34), blade=(-0.2, -0.75, 0.6), wings=-1),
               Pose(lean=5, step=0.7, right=(9, 14, 46), left=(-13, -4, 30), blade=(-0.1, 0.8, 0.75), wings=0.3),
               Pose(lean=7, bob=-2, step=0.9, right=(-3, 17, 27), left=(-14, -8, 27), blade=(-0.75, 0.65, -0.3),
                    wings=1),
               Pose(lean=3, bob=-1, step=0.5, right=(4, 12, 25), left=(-13, -2, 26), blade=(-0.5, 0.8, -0.45),
                    wings=0.3)],
    "magic": [Pose(lean=-1, right=(9, 8, 34), left=(-9, 8, 34), blade=(0, 0.1, 1), wings=-0.5),
              Pose(bob=1, right=(8, 9, 44), left=(-8, 9, 42), blade=(-0.1, 0.1, 1), wind=0.5),
              Pose(bob=3, lean=1, right=(10, 7, 58), left=(-11, 12, 46), blade=(0, 0.2, 1), wind=1, wings=1),
              Pose(bob=2, lean=4, right=(10, 12, 52), left=(-11, 14, 44), blade=(0, 0.6, 0.8), wind=-0.5, wings=0.5)],
    "beattack": [Pose(lean=-6, bob=-1, step=-0.4, right=(15, 4, 34), left=(-15, 4, 34), blade=(0.7, 0.3, 0.6),
                      hurt=True, wings=1),
                 Pose(lean=-3, bob=-1, step=-0.2, right=(14, 4, 28), left=(-14, 4, 28), hurt=True)],
}
LIES = Pose(right=(17, 0, 30), left=(-17, 0, 34), blade=(0.9, 0, 0.4), step=0.1, hurt=True, wings=-0.4)
SITS = Pose(sits=True, bob=-13, right=(7, 11, 25), left=(-7, 11, 25), wings=-0.5)


def riding(pose, i, count):
    """The same above the belt, the hands on the reins when they are free."""
    holds = pose in POSES["idle"] + POSES["run"]
    free = {"right": (7, 13, 28), "left": (-7, 13, 28)} if holds else {}
    bob = abs(wave(i / count)) * 3 if count == 6 else pose.bob / 2
    return pose.but(seat=20, bob=bob, lean=min(pose.lean, 3), **free)


def hero(clay, pose, wears=None):
    wears = wears or WARRIOR
    robe, sash = wears.robe, wears.sash
    up, lean = pose.bob + pose.seat, pose.lean
    hip, chest = (0, lean * 0.2, 23 + up), (0, lean * 0.6, 37 + up)
    (sitting if pose.sits else astride if pose.seat else legs)(clay, pose, hip, up)
    hem = hip[1] - pose.wind * 2
    long = wears.long and not pose.seat and not pose.sits
    skirt = (12.4, (pose.wind, hem, 14 + up * 0.5)) if long else (11.4, (0, hem, 17.5 + up))
    clay.add(robe, (9.5, chest, 9.5, hip), (8.6, (0, hip[1], 26 + up), *skirt), (8, (0, hem, 14 + up)), near=1)
    throat = 0, chest[1] + 9, chest[2] - 8
    clay.add(COLLAR, *((1.1, throat, 1.1, (side * 4.5, chest[1] + 6.5, chest[2] + 7)) for side in BOTH), near=3,
             line=0.5)
    for front in BOTH:
        buckle = 0, hip[1] + front * 9.8, 26.5 + up
        clay.add(sash, *((1.6, (side * 7.5, hip[1] + front * 6.5, 27 + up), 1.6, buckle) for side in BOTH), near=3.5,
                 line=0.7)
    scarf(clay, pose, wears.scarf, lean * 0.6, up)
    for side, hand in (1, pose.right), (-1, pose.left):
        shoulder, hand = (side * 10, lean * 0.6, 40 + up), moved(hand, (0, lean * 0.4, up))
        elbow = moved(between(shoulder, hand, 0.5), (side * 2, -2, -1))
        clay.add(robe, (4.3, shoulder, 4.4, elbow), (4.4, elbow, 4.8, between(elbow, hand, 0.75)), near=2)
        clay.add(SKIN, (3.5, hand), near=3)
    head(clay, pose, (0, lean + 1, 56 + up), wears.hair)


def dressed(wears):
    return lambda clay, pose: hero(clay, pose, wears)


def legs(clay, pose, hip, up):
    for side, step, lift in (1, pose.step, pose.lift[0]), (-1, -pose.step, pose.lift[1]):
        foot, knee = (side * 5.5, step * 11, 4 + lift), (side * 5.5, step * 5 + lift / 2, 13 + lift / 2)
        clay.add(TROUSERS, (4.6, (side * 5, hip[1], 21 + up), 4.2, knee), (4.2, knee, 3.8, foot), near=-3)
        clay.add(BOOTS, (4.4, moved(foot, (0, -0.5, 0)), 4.0, moved(foot, (0, 4, -1))), near=-1)


def astride(clay, pose, hip, up):
    for side in BOTH:
        if clay.shows(side, 0, 0) < -0.2:
            continue  # the horse hides it
        knee, foot = (side * 14, 7, 18 + up), (side * 15, 4, 5 + up)
        clay.add(TROUSERS, (4.8, (side * 7, 0, 21 + up), 4.4, knee), (4.4, knee, 3.6, foot), near=2)
        clay.add(BOOTS, (4, moved(foot, (0, 0, -1)), 3.6, moved(foot, (0, 4, -2))), near=3)


def sitting(clay, pose, hip, up):
    for side in BOTH:
        clay.add(TROUSERS, (5.4, (side * 12, 5, 5), 5, (0, 11, 5)), near=3)


def scarf(clay, pose, colour, y, up):
    fast = abs(pose.step)
    middle = 2 + pose.wind * 3, y - 17 - fast * 5, 40 + up + pose.wind * 3
    end = 4 - pose.wind * 2, y - 25 - fast * 8, 34 + up - pose.wind * 4
    clay.add(colour, (3.4, (0, y - 8, 44 + up), 3.2, middle), (3.2, middle, 2, end), near=-1)
    clay.add(colour, (4.2, (-5, y + 1, 44.5 + up), 4.2, (5, y + 1, 44.5 + up)), near=2)


def head(clay, pose, middle, hairdo):
    front = clay.shows(0, 1, 0)

    def at(side, forward, up):
        return moved(middle, (side, forward, up))

    # The hair goes all round; the face lies on it, under a fringe.
    clay.add(HAIR, (14.6, at(0, -0.5, 1)), (10, at(0, -5, -5)), shade=0.25)
    clay.add(SKIN, (12, at(0, 4, -3)), (9.5, at(0, 4.5, -5.5)), near=4 if front > -0.1 else -9, shade=0.2)
    for side in BOTH if -0.3 < front < 0.7 else ():
        clay.add(HAIR, (8, at(side * 6.2, -3.5, 3)), (6, at(side * 6.8, -4, -4)), shade=0.2)
    clay.add(HAIR, (3, at(-8, 8, 9), 1.5, at(-4.5, 12.6, 6.8)), (3.2, at(-2, 9, 10), 1.2, at(5, 12.4, 5.8)),
             (3, at(5, 8, 10), 1.4, at(10, 8, 6)), (5, at(-5.5, 3.5, 10.5), 5, at(5.5, 3.5, 10.5)),
             *((2.6, at(side * 11.6, 2.5, 4), 1, at(side * 11.4, 5, -6)) for side in BOTH), near=3, shade=0.2)
    hairdo(clay, pose, at)
    for side in BOTH:
        if clay.shows(side * 5.6, 12.4, 1) > 1.5:
            eye(clay, at, side, pose.hurt)
    if front > 0.3:
        corners = -2 if pose.hurt else 0.8
        clay.flat((168, 92, 84), *((0.5, at(side * 2, 12.6, -7.4 + corners), 0.5, at(0, 13, -7.4)) for side in BOTH),
                  near=9)


def knot(clay, pose, at, ribbon=RIBBON):
    clay.add(HAIR, (5.2, at(0, -4, 17)), near=2)
    clay.add(ribbon, (2.3, at(-3, -4, 13), 2.3, at(3, -4, 13)), near=4, line=0.8)
    for side in BOTH:
        clay.add(ribbon, (1.5, at(0, -7, 13), 1.1, at(side * 4 + pose.wind * 2, -14, 7 + pose.wind * side)), near=-2,
                 line=0.8)


def buns(clay, pose, at, flower=ROSE):
    """Two of them, with golden pins, and long hair down the back."""
    fall = pose.wind * 2, -13 - abs(pose.step) * 5, -25 + abs(pose.step) * 5
    clay.add(HAIR, (9, at(0, -6, -6), 5.4, at(*fall)), (5.4, at(*fall), 2, at(fall[0] * 1.5, fall[1] - 3, fall[2] - 7)),
             near=-3, shade=0.25)
    for side in BOTH:
        clay.add(HAIR, (5.6, at(side * 9.5, -3, 13)), near=1)
        clay.add(GOLD, (1.8, at(side * 8, 1.5, 11), 1.2, at(side * 12, 1, 8)), near=6, line=0.7)
        clay.add(flower, (2.4, at(side * 8.5, 2, 12)), near=7, line=0.7)


def stone(hair, colour, **how):
    """On the forehead, held by a golden band."""
    def hairdo(clay, pose, at):
        hair(clay, pose, at, **how)
        band = [at(13.4 * cos(n * pi / 10), 13.4 * sin(n * pi / 10) - 0.5, 7.5) for n in range(11)]
        clay.add(GOLD, *((1.1, a, 1.1, b) for a, b in zip(band, band[1:])), near=12, line=0.7)
        clay.add(colour, (2.6, at(0, 13.6, 8)), near=14, line=0.7)
    return hairdo


def cap(clay, pose, at):
    """Flat and dark, with a jade pin."""
    clay.add((58, 66, 78), (9.5, at(0, -1.5, 11), 8, at(0, -3, 16)), near=5, shade=0.3)
    clay.add(JADE, (2, at(0, 7, 13.5)), near=13, line=0.7)
    clay.add(GOLD, (1.2, at(-11, -3, 16), 1.2, at(11, -3, 16)), near=4, line=0.7)


def hood(clay, pose, at):
    """It frames the face, and hides the hair from behind."""
    front = clay.shows(0, 1, 0)
    round_it = (13.6, at(0, -8, 2)) if abs(front) < 0.2 else (16.8, at(0, -3, 1.5))
    clay.add(SMOKE, round_it, (6, at(0, -9, 12), 2, at(0, -18, 8)), near=-12 if front > 0.2 else 14)


class Dress:
    def __init__(self, robe, sash, scarf, hair, long=True):
        self.robe, self.sash, self.scarf, self.hair, self.long = robe, sash, scarf, hair, long


# Him and her.
WARRIOR, LADY = Dress(ROBE, RIBBON, RIBBON, knot, False), Dress(ROSE, JADE, SILK, buns)
SAPPHIRE, LAVENDER = (84, 150, 232), (172, 142, 222)
MAGE = Dress((112, 84, 168), GOLD, (214, 190, 244), stone(knot, SAPPHIRE, ribbon=LAVENDER))
SORCERESS = Dress(LAVENDER, GOLD, (226, 240, 255), stone(buns, (250, 226, 140), flower=SAPPHIRE))
TAOIST = Dress((232, 230, 214), (66, 116, 104), (92, 158, 134), cap)
PRIESTESS = Dress((126, 190, 160), WHITE, (240, 248, 236), partial(buns, flower=WHITE))
lady = dressed(LADY)
NIGHT, SMOKE = (70, 58, 112), (178, 150, 224)


def cloaked(clay, pose):
    """In a wide cloak over all else, he or she."""
    hero(clay, pose, Dress(NIGHT, GOLD, SMOKE, hood))
    up, back = pose.bob + pose.seat, pose.lean * 0.6
    hem = pose.wind * 4, back - 13 - abs(pose.step) * 7, 16 + up + abs(pose.step) * 4
    clay.add(mix(SMOKE, NIGHT, 0.25), (10, (0, back - 6, 38 + up), 13.5, hem), near=-2 if clay.shows(0, 1, 0) > 0.2 else 16)


def eye(clay, at, side, shut):
    if shut:
        clay.flat(INK, (0.7, at(side * 3.6, 12.4, -1), 0.7, at(side * 7.4, 12, -2.6)), near=9)
        return
    clay.flat(INK, (2.1, at(side * 5.6, 12.4, -0.3), 2.1, at(side * 5.6, 12.4, -3.3)), near=9)
    clay.flat(WHITE, (0.9, at(side * 5.6 - 0.5, 12.4, 0.1)), near=10)
    clay.flat((246, 160, 140, 150), (1.9, at(side * 8.6, 9.6, -5.6)), near=8.5)


def along(pose):
    """Places on what the right hand holds."""
    hand = moved(pose.right, (0, pose.lean * 0.4, pose.bob + pose.seat))
    length = sum(v * v for v in pose.blade) ** 0.5
    return lambda far, side=0, up=0: moved(moved(hand, (side, 0, up)), (v * far / length for v in pose.blade))


def sword(clay, pose, hilt=GOLD, metal=STEEL):
    at = along(pose)
    clay.add(hilt, (1.7, at(-5), 1.6, at(3)), line=0.9)
    clay.add(hilt, (1.6, at(4, 3.4, 1), 1.6, at(4, -3.4, -1)), near=1, line=0.9)
    clay.add(metal, (2.5, at(6), 2.1, at(27)), (2.1, at(27), 0.5, at(33)), near=0.5, shade=0.5)


def phantom(clay, pose):
    """A blade of smoke, in its own light."""
    at = along(pose)
    clay.flat((206, 170, 255, 70), (5.6, at(7), 4.6, at(33)), near=-1)
    sword(clay, pose, JADE, (192, 158, 246))


UPRIGHT = 0.12, 0.3, 1


def upright(pose):
    """What isn't a blade points to the sky while nothing happens."""
    return pose.but(blade=UPRIGHT) if pose.blade == Pose().blade else pose


def staff(clay, pose):
    """Of dark wood, with a crystal between two golden horns."""
    at = along(upright(pose))
    clay.add((122, 84, 62), (1.7, at(-20), 1.6, at(24)), line=0.9)
    for side in BOTH:
        horn = at(28, side * 4.6, 1)
        clay.add(GOLD, (1.7, at(23), 1.5, horn), (1.5, horn, 0.6, at(34, side * 3.2, 1)), near=0.6, line=0.8)
    clay.add((130, 206, 255), (3.6, at(30)), near=1, line=0.9)
    clay.flat((240, 252, 255), (1.2, at(31.5, -1, 1)), near=2)


def whisk(clay, pose):
    """Horsehair on a handle: it hangs down, or follows each blow."""
    held = upright(pose)
    at = along(held)
    top, end = at(20, pose.wind), at(32)
    if held.blade == UPRIGHT:
        end = moved(top, (5 + pose.wind * 3, 5, -18))
    clay.add((136, 92, 58), (1.6, at(-8), 1.6, at(13)), line=0.9)
    clay.add((246, 244, 236), (2.2, at(14), 3.6, top), (3.6, top, 3.4, between(top, end, 0.5)),
             (3.4, between(top, end, 0.5), 1, end), near=0.5, shade=0.25)
    clay.add(GOLD, (2.2, at(13)), near=0.8, line=0.8)


def wings(clay, pose):
    """Five feathers on each side, the longest on top."""
    for side in BOTH:
        root = side * 4, -8 + pose.lean / 2, 41 + pose.bob
        for n in range(5):
            angle, length = 0.62 - n * 0.3 + pose.wings * (0.42 - n * 0.05), 34 - n * 4.5
            tip = moved(root, (side * length * cos(angle), -6 - n, length * sin(angle) - n * 1.5))
            middle = moved(between(root, tip, 0.55), (0, -1, 3.5))
            clay.add(mix((252, 250, 255), (150, 186, 240), n / 5), (3.4, root, 4.2 - n / 5, middle),
                     (4.2 - n / 5, middle, 1.4, tip),
                     near=-n * 0.4, line=0.9)
        clay.add((255, 226, 150), (3.2, root), near=1)


def crown(clay, pose):
    """A band of gold with a stone, on the head of whoever wears it."""
    middle = 0, pose.lean + 1, 56 + pose.bob + pose.seat
    band = [moved(middle, (13.6 * cos(n * pi / 10), 13.6 * sin(n * pi / 10), 7)) for n in range(11)]
    clay.add(GOLD, *((1.7, a, 1.7, b) for a, b in zip(band, band[1:])), near=12, line=0.8)
    for n, high in (3, 5), (5, 9), (7, 5):
        clay.add(GOLD, (2, band[n], 0.7, moved(band[n], (0, 0, high))), near=13, line=0.7)
    clay.add(RIBBON, (1.9, moved(band[5], (0, 1, 1))), near=14, line=0.6)


def aura(clay, time):
    """Sparks that rise round whoever stands there."""
    for n in range(14):
        rise, angle = (n * 0.37 + time) % 1, n * 2.4
        spot = 27 * cos(angle), 27 * sin(angle), 4 + rise * 62
        light = round(240 * sin(pi * rise))
        clay.flat((255, 206, 110, light // 3), (3.4, spot))
        clay.flat((255, 244, 200, light), (1.3, spot))


def gleam(clay, pose, time):
    """A light that runs along the blade."""
    at = along(pose)
    for n in range(5):
        spot = at(8 + (time * 25 + n * 5) % 25)
        clay.flat((130, 220, 255, 80), (4.2 - n * 0.5, spot))
        clay.flat((236, 252, 255, 210), (1.4 - n * 0.2, spot), near=1)


# ---- On four legs

class Gait:
    def __init__(self, **values):
        self.bob = self.pitch = self.reach = self.tail = self.jaw = self.head = 0.0
        self.legs = self.lifts = 0.0, 0.0, 0.0, 0.0  # front right and left, back right and left: forward, and up
        self.dead = False
        self.__dict__.update(values)


def gallop(i):
    t = i / 6
    return Gait(bob=abs(wave(t)) * 2.5, pitch=wave(t, 0.2) * 1.6, tail=wave(t) * 0.3,
                legs=(wave(t), wave(t, -0.08), wave(t, 0.45), wave(t, 0.37)),
                lifts=tuple(swing(t, shift) * 4 for shift in (0.25, 0.17, 0.7, 0.62)))


WOLF = {
    "idle": [Gait(bob=(0, -0.4, -0.8, -0.4)[i], tail=wave(i / 4), head=(0, -0.4, -1, -0.4)[i]) for i in range(4)],
    "run": [gallop(i) for i in range(6)],
    "attack": [Gait(bob=-3, pitch=-2, reach=-4, legs=(0.3, 0.3, -0.2, -0.2), head=-1),
               Gait(bob=4, pitch=4, reach=6, legs=(1, 0.8, -0.9, -0.7), lifts=(6, 6, 0, 0), jaw=2.5, tail=0.5),
               Gait(bob=1, pitch=1, reach=10, legs=(0.6, 0.5, -0.8, -0.6), lifts=(2, 2, 0, 0), jaw=1, tail=-0.5),
               Gait(bob=-1, reach=3, legs=(0.2, 0.1, -0.2, -0.3))],
}
HORSE = {
    "idle": [Gait(bob=(0, -0.3, -0.6, -0.3)[i], head=(0, -0.6, -1.6, -0.8)[i], tail=wave(i / 4)) for i in range(4)],
    "run": WOLF["run"],
}


def paws(clay, gait, ends, colour, foot_colour, wide, thick, far):
    """Ends: where the legs begin, in front and behind."""
    for i, (side, end) in enumerate((side, end) for end in ends for side in BOTH):
        top = side * wide, end[1], end[2] - 4
        foot = side * wide, end[1] + gait.legs[i] * far, 2.6 + gait.lifts[i]
        knee = moved(between(top, foot, 0.5), (0, 1.5 if i > 1 else -1, gait.lifts[i] * 0.3))
        near = -2 if clay.shows(side, 0, 0) < 0 else 0
        clay.add(colour, (thick, top, thick * 0.7, knee), (thick * 0.7, knee, thick * 0.55, foot), near=near)
        clay.add(foot_colour, (thick * 0.65, moved(foot, (0, 1, -0.6))), near=near + 0.5)


def wolf(clay, gait):
    y, h, pitch = gait.reach, 17 + gait.bob, gait.pitch
    chest, rump = (0, 8 + y, h + 1 + pitch), (0, -9 + y, h - pitch)
    paws(clay, gait, (chest, rump), DARK_FUR, DARK_FUR, 4.7, 3.9, 9)
    clay.add(FUR, (8.6, chest, 7.4, rump))
    clay.add(PALE_FUR, (5.6, (0, 12 + y, h - 1 + pitch)), near=1, line=0)
    clay.add(FUR, (2.6, (0, -15 + y, h + 1 - pitch), 4.2, (gait.tail * 4, -23 + y, h + 3 - pitch)), near=-1)
    clay.add(PALE_FUR, (3, (gait.tail * 5, -26 + y, h + 4 - pitch)), near=-0.5, line=0.8)
    clay.add(DARK_FUR, (8, (0, 11 + y, h + 4 + pitch)), near=0.5)

    def at(side, forward, up):
        return side, 17 + y + forward, h + 7 + pitch * 1.4 + gait.head + up

    front = clay.shows(0, 1, 0)
    clay.add(FUR, (8.6, at(0, 0, 0)), *((4, at(side * 6.5, 0, -2.5)) for side in BOTH), near=2)
    clay.add(PALE_FUR, (4.6, at(0, 6, -3), 3.3, at(0, 10.5, -3.4)), near=3 if front > -0.3 else -6)
    clay.flat(INK, (1.9, at(0, 13.4, -2)), near=6 if front > -0.3 else -9)
    if gait.jaw:
        clay.add((150, 40, 48), (2.6, at(0, 9, -6 - gait.jaw)), near=2.5)
    for side in BOTH:
        clay.add(FUR, (3.4, at(side * 5, -0.5, 5), 0.8, at(side * 6.6, -1.5, 12.5)), near=1)
        if front > 0.2:
            clay.flat((226, 164, 168), (1.6, at(side * 5, 2, 6), 0.4, at(side * 6.2, 0.5, 10.5)), near=1.5)
        if clay.shows(side * 5, 7, 2) < 1:
            continue
        if gait.dead:
            clay.flat(INK, (0.7, at(side * 3, 7.6, 1.4), 0.7, at(side * 5.4, 6.6, 1.4)), near=9)
            continue
        clay.add(AMBER, (1.7, at(side * 4.3, 7.4, 1.3)), near=8, line=0.5, flat=True)
        clay.flat(INK, (0.9, at(side * 4, 8, 1.2)), near=9)
        clay.flat(DARK_FUR, (1.3, at(side * 2.6, 8.2, 2.2), 1.1, at(side * 6.6, 6.4, 4.2)), near=10)  # a frown


def horse(clay, gait):
    h, pitch = 22 + gait.bob, gait.pitch
    chest, rump = (0, 12, h + pitch), (0, -13, h + 0.5 - pitch)
    paws(clay, gait, (chest, rump), COAT, HOOF, 5.4, 5, 13)
    clay.add(COAT, (10.2, chest, 10.2, rump))
    tail = gait.tail * 4, -29, h
    clay.add(MANE, (2.6, (0, -23, h + 6 - pitch), 4, tail), (4, tail, 1.4, (gait.tail * 7, -31, h - 11)), near=-1)
    poll = 0, 27, h + 15 + pitch * 1.5 + gait.head
    clay.add(COAT, (7.4, (0, 16, h + 5 + pitch), 5.4, poll), near=1)
    for n in range(4):
        clay.add(MANE, (3.4, (0, 12 + n * 4, h + 11 + n * 3 + pitch + gait.head * n / 3)), near=1.6, line=0.8)

    def at(side, forward, up):
        return moved(poll, (side, forward, up))

    clay.add(COAT, (6, at(0, 1, 0), 4.2, at(0, 12, -6)), near=2.5)
    clay.add(MUZZLE, (4.4, at(0, 12.5, -6.5)), near=3.2 if clay.shows(0, 1, 0) > -0.2 else 0)
    clay.add(MANE, (2.6, at(0, 3, 5.5), 1.2, at(0, 7, 3)), near=5, line=0.7)
    for side in BOTH:
        clay.add(COAT, (2.1, at(side * 3.6, -1, 5), 0.7, at(side * 4.6, -1.5, 10)), near=3)
        if clay.shows(side * 5, 4, 2) > 1:
            clay.flat(INK, (1.5, at(side * 4.9, 4, 0.5)), near=8)
            clay.flat(WHITE, (0.6, at(side * 5, 4.4, 1.1)), near=9)
        if clay.shows(side, 0.2, 0) > 0:
            clay.add(RIBBON, (1, at(side * 4.6, 8, -1), 1, at(side * 5.4, -2, -3)), near=4, line=0.5)
    clay.add(RIBBON, (10.8, (0, -2.5, h + 0.8), 10.8, (0, 2.5, h + 0.8)), near=0.8)  # the saddle


HORSE_ZOOM = 1.3


def rides(figure):
    """Who sits behind the horse's head, and fights without it."""
    def shown(clay, how):
        pose, gait = how
        figure(clay, pose)
        if gait:
            animal = Clay(*clay.size, axes=clay.axes)
            horse(animal, gait)
            clay.cut(animal, HORSE_ZOOM)
    return shown


# ---- In their places

def elder(clay, breath):
    """He sits on a mat, his staff beside him."""
    up = -0.7 * breath
    clay.add((214, 182, 120), [(17 * cos(n * pi / 12), 17 * sin(n * pi / 12), 0) for n in range(24)], near=-30,
             shade=0.1)
    clay.add(LILAC, *((7, (side * 9, 6, 6), 7, (0, 9, 6)) for side in BOTH), near=1)
    clay.add(LILAC, (9.6, (0, 0, 12 + up), 8.4, (0, 0, 21 + up)))
    clay.add(STRAW, *((1.3, (side * 8, 5, 13 + up), 1.3, (0, 9.6, 12 + up)) for side in BOTH), near=4, line=0.6)

    def at(side, forward, high):
        return side, 1 + forward, 36 + up + high

    clay.add(BEARD, (12.4, at(0, -1.5, 1)))
    clay.add(SKIN, (11.4, at(0, 2.5, 0)), near=2, shade=0.2)
    clay.add(BEARD, (4.6, at(0, -1, 13)), near=-2)
    clay.add((96, 130, 92), (1.4, at(-5, -1, 12), 1.4, at(5, -1, 12)), line=0.7)
    for side in BOTH:
        clay.flat(INK, (0.8, at(side * 3, 13, 0.2), 0.8, at(side * 6.2, 12.4, -0.4)), near=12)
        clay.add(BEARD, (1.9, at(side * 3, 12, 3.6), 1.3, at(side * 9, 10, 1.6)), near=12, line=0.7)
        clay.add(BEARD, (2.2, at(side * 1.5, 13, -4), 1.2, at(side * 8, 11, -8)), near=13, line=0.7)
        clay.add(LILAC, (4.2, (side * 9, 2, 22 + up), 4.6, (side * 8, 10, 13 + up)), near=3)
        clay.add(SKIN, (3, (side * 4.5, 13, 11 + up)), near=4)
    clay.add(BEARD, (5.4, at(0, 11, -7), 4.2, at(0, 13, -14)), (4.2, at(0, 13, -14), 1.2, at(0, 14, -21 + breath)),
             near=11, shade=0.25)
    clay.add((136, 92, 58), (1.5, (17, 3, 0), 1.5, (17, 3, 38)), near=2)
    clay.add((110, 200, 170), (3.6, (17, 3, 41)), near=3)


def farmer(clay, pose):
    """He hoes his field in a hat of straw."""
    hero(clay, pose, Dress((158, 122, 84), JADE, RIBBON, knot, False))
    top = 0, pose.lean - 1, 68 + pose.bob
    brim = [(19 * cos(n * pi / 12), top[1] + 19 * sin(n * pi / 12), top[2] - 3) for n in range(24)]
    clay.add(STRAW, brim, (9, top, 2, moved(top, (0, 0, 11))), near=12, shade=0.2)
    hand = moved(pose.right, (0, pose.lean * 0.4, pose.bob))

    def at(far):
        return moved(hand, (v * far for v in pose.blade))

    clay.add((136, 92, 58), (1.5, at(-16), 1.5, at(32)), near=2)
    clay.add(STEEL, (2.4, at(32), 2, moved(at(31), (0, 3, -8))), near=3)


def hen(clay, peck):
    """She looks for grains: 0 is upright, 1 has the beak on the ground."""
    neck, head_at = (0, 6, 12 - peck * 2), (0, 9 + peck * 5, 18 - peck * 14)
    clay.add(GOLD, *((0.9, (side * 2.6, 0, 5), 0.9, (side * 2.6, 1, 0.5)) for side in BOTH), near=-2, line=0.6)
    clay.add((250, 240, 222), (6.4, (0, 1, 9), 4.4, neck), (4.4, (0, -5, 10), 2.2, (0, -11, 16)))
    clay.add((214, 170, 126), (3.4, (3.4, 0, 9.5), 1.6, (3.6, -6, 10)), near=4, line=0.8)
    clay.add((250, 240, 222), (3.4, neck, 3.4, head_at), near=1)
    clay.add(RIBBON, *((1.3, moved(head_at, (0, n, 3.6))) for n in (-1.6, 0.4, 2.2)), near=2, line=0.7)
    clay.add(GOLD, (1.3, moved(head_at, (0, 3.4, -0.4)), 0.4, moved(head_at, (0, 6.2, -1.4))), near=2, line=0.7)
    clay.flat(INK, (0.8, moved(head_at, (2.6, 1.6, 0.6))), near=6)


def butterfly(clay, time):
    """Round a bush in blossom, on wings that open and close."""
    for n, (x, z, r) in enumerate(((-9, 6, 8), (9, 6, 8), (0, 9, 10))):
        clay.add(mix((88, 150, 84), (150, 190, 96), 0.1 + n * 0.2), (r, (x, -n, z)), shade=0.45, near=n * 3)
    for n in range(9):
        clay.add((SILK, ROSE)[n % 2], (1.9, (n * 3.6 - 14.4, 9, 6 + n * 7 % 11)), near=14, line=0.5)
    angle = 2 * pi * time
    spot = 17 * cos(angle), 12 + 6 * sin(angle), 22 + 5 * sin(2 * angle)
    spread = (5.4, 2.2)[round(time * 8) % 2]
    for side in BOTH:
        for up, size in (2.4, 2.7), (-1.8, 1.9):
            clay.add((255, 196, 84) if up > 0 else (240, 132, 96),
                     (1, spot, size, moved(spot, (side * spread, 0, up))), near=20, line=0.7, shade=0.1)
    clay.flat(INK, (0.8, moved(spot, (0, 0, -2)), 0.8, moved(spot, (0, 0, 2))), near=23)


def portal(clay, turned):
    """Stones in a ring, and a light that turns in it."""
    def spot(radius, angle, up):
        return radius * cos(angle), radius * sin(angle), up

    for n in range(10):
        clay.add(((146, 146, 160), (128, 130, 150))[n % 2], (4.6 + n % 3 * 0.6, spot(25, n * pi / 5 + 0.2, 2)))
    for near, radius, colour in (-40, 21, (58, 46, 130)), (-39, 17, (96, 104, 220)), (-37, 4.4, (240, 250, 255)):
        clay.flat(colour, [spot(radius, n * pi / 16, 1) for n in range(32)], near=near)
    for arm in range(4):
        path = [spot(3 + n * 2.9, (arm + turned) * pi / 2 + n * 0.42, 1.5) for n in range(6)]
        for n in range(5):
            clay.flat((170 + n * 10, 216, 255), (3.2 - n / 2, path[n], 2.7 - n / 2, path[n + 1]), near=-38)
    for n in range(7):
        rise = (n * 0.37 + turned) % 1
        clay.flat((200, 232, 255, round(235 * (1 - rise))), (1.7 - rise * 0.8, spot(15, n * 2.4, 4 + rise * 30)),
                  near=1)


WORN = {"hero": hero, "lady": lady, "mage": dressed(MAGE), "sorceress": dressed(SORCERESS), "taoist": dressed(TAOIST),
        "priestess": dressed(PRIESTESS), "cloaked": cloaked}
HELD = {"sword": sword, "staff": staff, "whisk": whisk, "phantom": phantom}


# ---- Their sheets

def cell(figure, pose, width=120, height=190, **how):
    clay = Clay(width, height, **how)
    figure(clay, pose)
    return clay.picture()


def all_round(name, figure, actions, **how):
    return {f"{name}_{action}_{facing}_{i}.png": cell(figure, pose, direction=direction, **how)
            for action, poses in actions.items()
            for direction, facing in enumerate(DIRECTIONS)
            for i, pose in enumerate(poses)}


def creature(folder, name, figure, actions, dead=None, axes=None, **how):
    cells = all_round(name, figure, actions, **how)
    if dead:
        cells[f"{name}_dead_up_0.png"] = cell(figure, dead, axes=axes, **{"width": 180} | how)
    sheet(f"{folder}/{name}", cells)
