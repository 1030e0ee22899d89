"""What the hero wears and holds, in all his poses."""

from Clay import ON_ITS_BACK
from Figures import HELD, LIES, POSES, SITS, WORN, cell, creature, wings
from Write import sheet

for name, figure in (WORN | HELD).items():
    creature("ArtRes/Player", f"{name}@2x", figure, POSES, LIES, axes=ON_ITS_BACK)
for name, figure in WORN.items():
    sheet(f"Player/{name}@2x", {f"{name}@2x_sit_0.png": cell(figure, SITS)})
creature("ArtRes/Player", "wings@2x", wings, POSES, LIES, axes=ON_ITS_BACK, rise=5)  # they are placed 5 points lower
sheet("Player/wings@2x", {"wings@2x_sit_0.png": cell(wings, SITS, rise=5)})
