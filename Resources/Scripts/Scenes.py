"""The first scene."""

from Write import table

town = [0] * 26
town[:4] = 1, "村庄", "town", "ArtRes/MiniMap/town.jpg"
town[7:11] = 64, 64, 2304, 1536
town[22:25] = 1, 1, 1  # one may revive where one fell, fly there, and use the pill that revives
table("scene_city.txt", "INT STRING STRING STRING" + " INT" * 22, town)
