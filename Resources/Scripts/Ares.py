"""Famous pieces with the ways to them, and the steps of the acupoints."""

from Draw import shown, worn
from ItemKit import (GOLD, JADE, MANY, MOST_PHYSICAL, PAPER, PHYSICAL, RUBY, SAPPHIRE, SILK, SMOKE, STEEL, WOOD, area, ball, blade, equipment, gives,
                     hoop, icon, icons, item, items, stroke)
from Write import picture, table, ui_pictures

SABRE, GLAIVE, STAFF, WHISK, CHARM = 1125, 94, 105, 116, 60000062
icons({
    "dragon_sabre": blade(GOLD, RUBY),
    "moon_glaive": icon((WOOD, stroke(5, (8, 58), (40, 24))), (STEEL, area((34, 26), (40, 6), (58, 6), (54, 24), (42, 34))), (RUBY, ball(38, 28, 5))),
    "flame_staff": icon((SILK, stroke(5, (10, 56), (42, 22))), (GOLD, hoop(46, 18, 11, 4)), (RUBY, ball(46, 18, 7))),
    "cloud_whisk": icon((SAPPHIRE, area((36, 14), (52, 10), (58, 26), (44, 58), (38, 40))), (JADE, stroke(5, (8, 52), (36, 22))), (GOLD, ball(38, 20, 5))),
    "thunder_charm": icon((PAPER, area((18, 6), (46, 6), (46, 58), (18, 58))), (SMOKE, area((36, 14), (24, 34), (32, 34), (27, 52), (41, 28), (33, 28)))),
})
items(equipment(SABRE, "黄金屠龙", 1, "dragon_sabre", level=60), equipment(GLAIVE, "偃月战刀", 1, "moon_glaive", job=1, level=50),
      equipment(STAFF, "流火法杖", 1, "flame_staff", job=2, level=50), equipment(WHISK, "行云拂尘", 1, "cloud_whisk", job=3, level=50),
      item(CHARM, "避雷符", 102, "渡劫时带在身上。", "thunder_charm", **MANY))
gives({SABRE: [(PHYSICAL, 48), (MOST_PHYSICAL, 90)], **{tid: [(PHYSICAL, 30), (MOST_PHYSICAL, 56)] for tid in (GLAIVE, STAFF, WHISK)}})

ANY, MAN, WOMAN = range(3)
HUNT, FORGE, STORE = "{002击败首领}有机会得到。\\n", "在{002锻造}中可以合成。\\n", "{003商城}里有出售。\\n"
GROUPS = {  # job, sex, piece, its name, the ways to it
    1: [(0, sex, tid, name, HUNT) for sex, tid, name in (
        (ANY, 3010, "木剑"), (MAN, 3020, "布衣"), (WOMAN, 3021, "罗裙"), (ANY, 3030, "铁盔"), (ANY, 3040, "玉坠"), (ANY, 3060, "金镯"),
        (ANY, 3070, "蓝玉戒"), (ANY, 3080, "皮带"), (ANY, 3090, "皮靴"), (ANY, 3100, "镶金宝石"), (ANY, 3130, "白羽"))],
    2: [(0, ANY, SABRE, "黄金屠龙", HUNT + FORGE), (1, ANY, 3011, "青锋剑", STORE), (2, ANY, 3301, "水晶杖", HUNT), (3, ANY, 3304, "拂尘", HUNT)],
    3: [(0, ANY, 3070, "蓝玉戒", HUNT)],
    4: [(0, ANY, 3130, "白羽", STORE), (0, ANY, 3531, "火羽", FORGE), (0, ANY, 3532, "幽羽", FORGE)],
    7: [(1, ANY, 3520, "精钢剑", HUNT), (1, ANY, GLAIVE, "偃月战刀", HUNT + FORGE), (2, ANY, STAFF, "流火法杖", HUNT), (2, ANY, 3301, "水晶杖", HUNT),
        (3, ANY, WHISK, "行云拂尘", HUNT), (3, ANY, 3304, "拂尘", HUNT)],
    8: [(1, MAN, 3020, "布衣", HUNT), (1, WOMAN, 3021, "罗裙", HUNT), (2, MAN, 3302, "紫袍", HUNT), (2, WOMAN, 3303, "紫罗裙", HUNT),
        (3, MAN, 3305, "道袍", HUNT), (3, WOMAN, 3306, "青罗裙", HUNT)],
    **{group: [(0, ANY, tid, name, HUNT)] for group, tid, name in (
        (9, 3030, "铁盔"), (10, 3040, "玉坠"), (11, 3050, "义士勋章"), (12, 3060, "金镯"), (13, 3070, "蓝玉戒"), (14, 3080, "皮带"), (15, 3090, "皮靴"),
        (16, 3100, "镶金宝石"), (17, 3110, "矿石"))},
}
table("aresshow.txt", "INT INT INT INT INT INT STRING STRING",
      *((group * 1000 + n, 0, 0, *piece) for group, pieces in GROUPS.items() for n, piece in enumerate(pieces, 1)),
      names="id c1 c2 job sex item name ways")
for row, figure in (17001, "hero"), (17002, "lady"):  # in the whole suit
    whole = worn(shown("wings"), shown(figure), shown("crown"))
    picture(f"ArtRes/UI/role/suit_{figure}@2x.png", whole.crop(whole.getbbox()))
    ui_pictures({row: f"ArtRes/UI/role/suit_{figure}@2x.png"})

# Who has only begun is at 0.
STEPS = [(0, "凡人", 0, 100, 5, 30), *((10_000_001 + 100_000 * n, f"第{n}劫", n, 100 + 50 * n, 5 + n, min(30 + 5 * n, 100)) for n in range(1, 19))]
table("Acupoint.txt", "INT STRING INT INT INT INT INT INT",
      *((id, name, 0, level, sword, award, 0, chance) for id, name, level, sword, award, chance in STEPS),
      names="id name c2 level sword award c6 most_chance")
