"""Who lives in the sample world: riders, villagers, animals, and a portal; and all figures as windows show them."""

from Clay import ON_ITS_SIDE
from Figures import (HELD, HORSE, HORSE_ZOOM, POSES, SITS, WOLF, WORN, Gait, aura, butterfly, cell, creature, crown,
                     elder, farmer, gleam, hen, hero, horse, lady, portal, rides, riding, wings, wolf)
from Write import sheet

RIDER = {action: [(riding(pose, i, len(poses)), action in HORSE and HORSE[action][i]) for i, pose in enumerate(poses)]
         for action, poses in POSES.items() if action in ("idle", "run", "attack", "magic")}

creature("ArtRes/Player", "rider@2x", rides(hero), RIDER, height=230)
creature("ArtRes/Player", "rider_lady@2x", rides(lady), RIDER, height=230)
creature("ArtRes/Player", "horse@2x", horse, HORSE, width=150, zoom=HORSE_ZOOM)
creature("ArtRes/Monster", "wolf@2x", wolf, WOLF, Gait(dead=True, legs=(0.3, 0.1, -0.2, -0.4)), axes=ON_ITS_SIDE,
         width=180, zoom=1.55, rise=-12)
sheet("ArtRes/NPC/elder@2x",
      {f"elder@2x_idle_down_{i}.png": cell(elder, (0, 0.5, 1, 0.5)[i], rise=-18) for i in range(4)})
sheet("ArtRes/NPC/farmer@2x",
      {f"farmer@2x_idle_down_{i}.png": cell(farmer, pose, direction=3.4, zoom=0.85, rise=-34)
       for i, pose in enumerate(POSES["attack"])})
sheet("ArtRes/NPC/seller@2x",
      {f"seller@2x_idle_down_{i}.png": cell(lady, SITS.but(bob=SITS.bob - n, wind=n / 2), rise=-18)
       for i, n in enumerate((0, 0.5, 1, 0.5))})
sheet("ArtRes/NPC/hen@2x",
      {f"hen@2x_idle_right_{i}.png": cell(hen, peck, 60, 80, direction=2.4)
       for i, peck in enumerate((0, 0.1, 1, 0.8, 1, 0))})
sheet("ArtRes/NPC/butterfly@2x",
      {f"butterfly@2x_idle_down_{i}.png": cell(butterfly, i / 8, 80, 110) for i in range(8)})
sheet("ArtRes/Monster/portal@2x", {f"portal@2x_idle_up_{i}.png": cell(portal, i / 4, direction=0) for i in range(4)})
IN_WINDOW = {"width": 260, "height": 260, "direction": 3.75, "zoom": 2.6, "rise": -35}
for name, figure in (WORN | HELD | {"wings": wings, "crown": crown}).items():
    cells = [cell(figure, pose, **IN_WINDOW) for pose in POSES["idle"]]
    sheet(f"ArtRes/show/{name}@2x", {f"{name}@2x_{i}.png": shown for i, shown in enumerate(cells)})
sheet("ArtRes/show/aura@2x", {f"aura@2x_{i}.png": cell(aura, i / 8, **IN_WINDOW) for i in range(8)})
sheet("ArtRes/show/gleam@2x", {f"gleam@2x_{i}.png": cell(lambda clay, pose: gleam(clay, pose, i / 4), pose, **IN_WINDOW)
                               for i, pose in enumerate(POSES["idle"])})
ride = [cell(horse, pose, 260, 260, direction=5, zoom=3.7, rise=-10) for pose in HORSE["idle"]]
sheet("ArtRes/show/horse@2x", {f"horse@2x_{i}.png": shown for i, shown in enumerate(ride)})
