"""Towers: their floors and what is won there, and what is asked before a hero goes on."""

from Draw import BRONZE, EDGE, GOLD, SCALE, breathing, round_plate, sign_picture
from ItemKit import item, items
from Write import box, boxes, notices, sheet, table, ui_pictures

boxes(box(20083, "挑战第{002%d}层需要消耗一次挑战次数，继续吗？", "OnContinuePata2Challenge", kind=5),
      box(20084, "扫荡期间不能挑战，确定开始扫荡吗？", "OnContinuePata2Practice", kind=5))
boxes(box(20048, "花费%d元宝增加一次扫荡次数吗？", "OnAddSaoDangTimes", kind=5, price=10),
      box(20049, "请先选择一层。", kind=1), box(20050, "今天的次数已经用完了。", kind=1),
      box(20051, "通过这一层以后才能扫荡。", kind=1))
table("expense.txt", "INT STRING", (1, "每次{00210}元宝"), names="id text")
notices({255: "今天的次数已经用完了"})

# ---- The first tower. Each floor is passed by an achievement that opens the next one.

CHAPTERS = {"青木之卷": "竹林 石桥 古井 鹿苑 松涛 青庐", "幽谷之卷": "雾径 蛇窟 暗泉 回音 蝠洞 幽谷", "黄沙之卷": "戈壁 枯城 沙海 驼铃 烽台 落日",
            "冰雪之卷": "寒潭 雪径 冰桥 霜林 白崖 冰宫", "天阙之卷": "云梯 星台 雷池 月殿 天门 绝顶"}
SCENES = range(501, 531)
PASSED, ITEM, EXPERIENCE, HONOUR = 300, 0, 2, 21
rows = []
for chapter, (title, names) in enumerate(CHAPTERS.items(), 1):
    for name in names.split():
        n = len(rows) + 1
        bosses = (1, 4 + n % 3), (2, 2), (3, 1), (0, 0)
        drops = (EXPERIENCE, 0, 500 * n), (ITEM, 3203, 2), (ITEM, 360, 1), (ITEM, 3204, 2), (ITEM, 702, 1), (ITEM, 1101, 1)
        awards = (20 * n, 0, HONOUR), (2, 360, ITEM), (1, 1101, ITEM), (0, 0, ITEM)
        rows.append([n, SCENES[n - 1], title if name == names.split()[0] else "", 0, 0, 0, PASSED + n, f"打败这里的{3 + n % 3}群狼，就能登上下一层。", 0, n,
                     name, chapter, PASSED + max(n - 1, 1), *[0] * 6, *(v for boss in bosses for v in (0, *boss)),
                     *(v for drop in drops for v in drop), *[0] * 15,
                     *(v for count, tid, kind in awards for v in (0, count, tid, 0, 0, kind))])
table("pata.txt", "INT INT STRING INT INT INT INT STRING INT INT STRING" + " INT" * 77, *rows,
      names=" ".join(["id scene chapter c3 c4 c5 passed description c8 floor name picture open", *(f"c{n}" for n in range(13, 88))]))
LOOKS = "wood", "cave", "desert", "snow", "town"
ui_pictures({45000 + n: f"ArtRes/MiniMap/{look}.jpg" for n, look in enumerate(LOOKS, 1)})
table("scene_city.txt", "INT STRING STRING STRING" + " INT" * 22,  # one may call partners there, and leave it
      *((scene, name, LOOKS[chapter - 1], f"ArtRes/MiniMap/{LOOKS[chapter - 1]}.jpg", 0, 0, 0, 64, 64, 2304, 1536, *[0] * 7, 1, 1, 0, 0, 0, 1, 0, 0)
        for _, scene, *_, name, chapter in (row[:12] for row in rows)))
items(*(item(870 + place, f"登塔第{name}礼盒", 102, f"登塔排行第{name}名的奖励。", f"gift:{name}", stack=99)
        for place, name in enumerate("一二三四五", 1)))

# ---- On the main screen, as long as a floor is swept.

FRAMES, SIDE = 8, 56
mark = round_plate(SIDE, (0, EDGE), (1, GOLD), (2.5, EDGE), (3.5, BRONZE))
mark.alpha_composite(sign_picture("tower", 40), (8 * SCALE, 8 * SCALE))
sheet("ArtRes/UI/hud/sweep@2x", {f"sweep_{n}.png": breathing(mark, SIDE, n / FRAMES) for n in range(FRAMES)})
table("UIEffect.txt", "INT STRING STRING INT INT", (17, "ArtRes/UI/hud/sweep@2x.plist", "sweep", FRAMES, 120),
      names="id sheet frame frames milliseconds")
