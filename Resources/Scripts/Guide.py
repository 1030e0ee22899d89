"""Lessons of newcomers: what sets them off, at what they point, and the light with its board and its arrow."""

from math import cos, pi

from PIL import Image, ImageChops, ImageDraw, ImageFilter

from Draw import EDGE, GOLD, LIT_GOLD, POINT, RED, SCALE, canvas, paint, save
from Write import box, boxes, picture, sheet, table, ui_pictures

ROOM = "ArtRes/UI/guide"
WINDOWED, GOT_ITEM = 1, 8  # after what it comes
CLICK, IN_FIGHT = 32, 2
RECTANGLE, ROUND = 1, 2
BOARD, ARROW = 1, 2
NOTHING = "NULL"


# ---- The dark, and the shapes of the light. Its corners keep their size, and shrink where they don't fit: a large circle stays
# one. Each ends under its rim.

picture(f"{ROOM}/dark.png", Image.new("RGBA", (8, 8), (6, 4, 8, 90)))
for name, size, inset, radius in ("rectangle", 64, 1, 8), ("round", 180, 6, 84):
    light = Image.new("RGBA", (size * 4,) * 2)
    ImageDraw.Draw(light).rounded_rectangle((inset * 4, inset * 4, (size - inset) * 4 - 1, (size - inset) * 4 - 1), radius * 4, (255, 255, 255, 255))
    picture(f"{ROOM}/{name}.png", light.resize((size, size), Image.Resampling.LANCZOS))
table("NoobGuideStencil.txt", "INT STRING", (RECTANGLE, f"{ROOM}/rectangle.png"), (ROUND, f"{ROOM}/round.png"),
      names="id picture")

# ---- A rim of gold round it, that breathes. It is drawn out to the size of what it surrounds.

FRAMES = 12


def rim(w, h, radius, time):
    glow = (1 - cos(2 * pi * time)) / 2
    image = Image.new("L", (w * POINT, h * POINT))
    outline = ImageDraw.Draw(image)
    outline.rounded_rectangle((6, 6, image.width - 7, image.height - 7), radius * POINT, None, 255, 4)
    soft = image.filter(ImageFilter.GaussianBlur(3 + 3 * glow)).point(lambda v: min(255, round(v * (0.8 + 1.4 * glow))))
    light = Image.new("RGBA", image.size, (255, 216, 120, 255))
    light.putalpha(ImageChops.lighter(image, soft))
    return light


for number, name, size in (41, "area", (220, 90, 12)), (42, "ring", (120, 120, 57)):
    sheet(f"{ROOM}/{name}@2x", {f"{name}_{n}.png": rim(*size, n / FRAMES) for n in range(FRAMES)})
    table("UIEffect.txt", "INT STRING STRING INT INT", (number, f"{ROOM}/{name}@2x.plist", name, FRAMES, 90),
          names="id sheet frame frames milliseconds")

# ---- The board with its tip, and the arrow. Each stands right of the light or, mirrored, left of it. The middle third of the
# board stretches with its words.

W, H, TIP = 325, 165, 30


def board(inset, colours, image):
    mask = Image.new("L", image.size)
    draw, i = ImageDraw.Draw(mask), inset * SCALE
    draw.rounded_rectangle((TIP * SCALE + i, i, W * SCALE - i - 1, H * SCALE - i - 1), (12 - inset) * SCALE, 255)
    middle, reach = (H - 37) * SCALE, 18 * SCALE - i * 1.3
    draw.polygon([(4 * SCALE + i * 2, middle), ((TIP + 2) * SCALE + i, middle - reach), ((TIP + 2) * SCALE + i, middle + reach)], 255)
    paint(image, mask, colours)


PAPER = (47, 32, 24, 250), (47, 32, 24, 250)
sign = canvas(W, H)
for inset, colours in (0, EDGE), (1.5, GOLD), (4, PAPER):
    board(inset, colours, sign)

arrow = canvas(96, 74)
for inset, colours in (0, EDGE), (2, LIT_GOLD), (5, RED):
    mask, i = Image.new("L", arrow.size), inset
    outline = ((3 + i * 1.6, 37), (42 - i, 5 + i * 1.9), (42 - i, 22 + i), (92 - i, 22 + i), (92 - i, 52 - i), (42 - i, 52 - i), (42 - i, 69 - i * 1.9))
    ImageDraw.Draw(mask).polygon([(x * SCALE, y * SCALE) for x, y in outline], 255)
    paint(arrow, mask, colours)

for first, name, image in (34010, "board", sign), (34000, "arrow", arrow):
    save(f"{ROOM}/{name}_right", image)
    save(f"{ROOM}/{name}_left", image.transpose(Image.Transpose.FLIP_LEFT_RIGHT))
    ui_pictures({first + 1: f"{ROOM}/{name}_right@2x.png", first + 2: f"{ROOM}/{name}_left@2x.png"})

# ---- The lessons

STEPS, PATH = 15, 8
targets, lessons = [], []


def at(window, *path, value=NOTHING, who=""):
    """A control, its name first and its window's last; gives its number."""
    targets.append((len(targets) + 201, window, value, *path, *[NOTHING] * (PATH - len(path)), who))
    return targets[-1][0]


def lesson(id, name, trigger, *steps, shows=BOARD, conditions=(), after=0):
    """A step: at what it points, what it says, the windows that stay, the shape of its light, the mode that it is for."""
    cells = [cell for target, words, stays, light, *mode in steps
             for cell in (target, light, words, *(mode or [0]), "".join(f"{window}," for window in stays) or NOTHING, CLICK)]
    cells += [-1, 1, "", 0, NOTHING, 0] * (STEPS - len(steps))
    lessons.append((id, 1, shows, name, *trigger, after, *conditions, *[NOTHING] * (4 - len(conditions)), *cells))


SCREEN, BAG, TALK, STICK, QUEST = 5, 7, 10, 39, 84
ELDER = 10000001
MAIN = 0
MEDICINE = 3203
lesson(1, "第一个任务", (WINDOWED, TALK, ELDER, -1),
       (at(TALK, "Button_Continue", "Dlg_NPCTalk"),
        "村长有事相托。\\n点这里听他说。", [TALK], RECTANGLE),
       (at(QUEST, "Button_1", "Dlg_NPCTalkSecond"), "接下主线任务，\\n你就会自己上路。", [QUEST], RECTANGLE),
       conditions=[f"CanAcceptQuestType:{MAIN}"])
lesson(2, "他给的药", (GOT_ITEM, MEDICINE, -1, -1),
       (at(STICK, "Button_ChangeFunction", "Dialog_Remote"), "", [], ROUND, IN_FIGHT),
       (at(SCREEN, "Button_Main_Function_<INT:@OpenSystemID>", "Dialog_FunctionButton", value=50002), "", [], RECTANGLE),
       (at(BAG, "Button_Grid", "Bag_Grid_<INT:@BagItemID>", "Static_Grid", "Dialog_Bag", value=MEDICINE), "", [BAG], RECTANGLE),
       shows=ARROW, after=1)

table("NoobGuideSystem.txt", "INT INT INT STRING INT INT INT INT INT" + " STRING" * 4 + " INT INT STRING INT STRING INT" * STEPS,
      *lessons, names="id light board name trigger a b c after condition1 condition2 condition3 condition4 "
      + " ".join(f"target{n} shape{n} words{n} kind{n} stays{n} ends{n}" for n in range(1, STEPS + 1)))
table("NoobGuideEvent.txt", "INT INT STRING" + " STRING" * (PATH + 1), *targets,
      names="id window value " + " ".join(f"name{n}" for n in range(1, PATH + 1)) + " who")
table("ClientGlobalParam.txt", "INT INT", (70, 60), names="id value")  # seconds for a step

# ---- Where one begins, and what he does there first.

table("NoobGuideCond.txt", "INT INT", (1, 1000), names="scene quest")
boxes(box(20164, "欢迎回来！现在就出发吗？", "OnOldManStartGame"))
