"""The second tower: its layers and who waits on them, what one sees behind a fight, and who can be called to help."""

from PIL import Image, ImageChops

from Painting import H, W, Painting, fade, glow
from Write import box, boxes, notices, picture, table, ui_pictures

boxes(box(20082, "你战胜了第一层的守将！点击【继续挑战】，登上下一层。", kind=1),
      box(20085, "花费{002%d}元宝，从第一层重新开始吗？", "OnPataYuanBaoRefresh"),
      box(20109, "花费{002%d}元宝，马上看到结果吗？", "OnFastPKOver", kind=5, price=5))
notices({103: "挑战成功，战利品已经放进仓库", 104: "挑战失败，提升战力再来吧", 105: "%d级以后才能挑战炼狱"})

# ---- Three sections of forty layers. The higher, the more of them and the stronger.

LAYERS, SECTION, ITEM, EXPERIENCE = 120, 40, 0, 2
MONSTERS = "小鬼", "夜叉", "牛头", "马面", "无常", "判官", "罗刹", "修罗", "阎王"
table("pata2monster.txt", "INT STRING INT INT INT",
      *((100 * strength + n, name, 0, 0, 80 * n * strength) for strength in range(1, 13) for n, name in enumerate(MONSTERS, 1)),
      names="id name c2 c3 power")
table("deploy.txt", "INT" + " INT" * 9,
      *((layer, *(100 * strength + (layer + place) % 9 + 1 if place in (2, 5, 8)[:1 + layer // 41] or place < strength / 2 else 0
                  for place in range(1, 10)))
        for layer in range(1, LAYERS + 1) for strength in [(layer + 9) // 10]), names="id " + " ".join(f"place{n}" for n in range(1, 10)))


def layer(n):
    drops = [(EXPERIENCE, 0, 300 * n), (ITEM, 3203, 2), (ITEM, 3204, 2), (ITEM, 360, 1), (ITEM, 702, 1), (ITEM, 3202, 1), (ITEM, 1101, 1)][:4 + n % 4]
    drops += [(0, 0, 0)] * (11 - len(drops))
    return [n, (n - 1) // SECTION + 1, f"第{n}层", 30 + n // 2, *(cell for place, drop in enumerate(drops) for cell in (0 if place else n, *drop))]


table("pata2.txt", "INT INT STRING INT" + " INT" * 44, *map(layer, range(1, LAYERS + 1)))

# ---- What lies behind: rocks over a glow, hotter from section to section.

ROOM = "ArtRes/uibulk/pata2"
SKIES = (((22, 24, 44), (70, 66, 108), (150, 120, 150), (34, 28, 46)), ((28, 16, 30), (104, 44, 52), (222, 120, 66), (40, 22, 28)),
         ((18, 12, 20), (120, 26, 26), (255, 152, 60), (48, 16, 16)))
for section, (dark, sky, light, ground) in enumerate(SKIES, 1):
    painting = Painting(60 + section, (0, dark), (0.34, sky), (0.52, light), (0.62, sky), (1, ground))
    painting.lighten(light, glow(W / 2, H * 0.52, 700, 330, 0.7))
    far, near = ([tuple(round(a + (b - a) * share) for a, b in zip(ground, sky)) for share in shares] for shares in ((0.7, 0.5), (0.3, 0.15)))
    painting.mountains(300, [(420, 260, 60), (560, 180, 70), (1060, 170, 70), (1190, 280, 70)], 12, *far, (0.42, 0.70))
    painting.mist(0.46, 0.72, 0.5, light)
    painting.mountains(260, [(330, 430, 80), (1290, 440, 90)], 16, *near, (0.50, 0.76))
    painting.mist(0.56, 0.80, 0.4, sky)
    painting.lay(ground, ImageChops.invert(fade(0.64, 0.78)))
    painting.lighten(sky, glow(W / 2, H * 0.80, 620, 110, 0.8))
    picture(f"{ROOM}/fight{section}.jpg", painting.image.crop((340, 430, 1260, 826)), quality=86)
    narrow = painting.image.crop((250, 250, 670, 632))
    picture(f"{ROOM}/sectionbg{section}.jpg", Image.blend(narrow, Image.new("RGB", narrow.size, (12, 9, 9)), 0.35), quality=84)
ui_pictures({25006 + section: f"{ROOM}/fight{section}.jpg" for section in (1, 2, 3)})

# ---- Partners. The sixth is on his way.

FACES = 7, 15, 23, 31, 39, 47
table("PartnerInfo.txt", "INT INT STRING INT INT INT STRING" + " INT" * 16,
      *((n, 100 + n, name, 0, 0, 20 * n, f"ArtRes/UI/portrait/{face}@2x.png", 800 * n, 0, 1000 * n, 300 * n,
         *(value * n for pair in ((20, 60), (15, 40), (10, 30), (12, 28), (8, 21)) for value in pair), 10 + n, 8 + n)
        for n, (name, face) in enumerate(zip(("青锋剑客", "玉笛仙子", "赤焰法师", "云游道长", "铁甲将军", "白眉老人"), FACES), 1)),
      names=" ".join(["id partner name c3 c4 ingots picture power called_by hp mp", *(f"c{n}" for n in range(11, 23))]))
