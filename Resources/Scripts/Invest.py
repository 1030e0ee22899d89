"""What the plans of investing pay: one or two things a step."""

from Write import table, ui_pictures

STEPS = 15
table("investaward.txt", "INT INT INT INT INT INT INT",
      *((plan * 100000 + step * 1000 + n, 0, 0, 0, 0, (3203, 360, 3204, 702, 3202, 3011)[(plan + step * n) % 6], step if n > 1 else 1)
        for plan in range(1, 5) for step in range(1, STEPS + 1) for n in (1, 2)), names="id c1 c2 c3 c4 item count")
ui_pictures({30001: "ArtRes/UI/skin/taken@2x.png", 30002: "ArtRes/UI/skin/tick_light@2x.png"})
