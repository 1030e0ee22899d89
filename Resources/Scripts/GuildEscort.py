"""The princesses whom members escort for the guild."""

from Draw import dyed, shown, ui_words, upper, worn
from Write import picture

NAMES = "圣尊公主", "御国公主", "尊皇公主", "护国公主", "梦蕾公主"  # each is of a higher rank than the last
ui_words({28011 + n: name for n, name in enumerate(NAMES)})
ROBES = (104, 186, 150), (150, 120, 220), (90, 170, 220), (232, 130, 60), (214, 70, 90)
for n, robe in enumerate(ROBES, 1):
    figure = worn(dyed(shown("lady"), robe), shown("crown"))
    picture(f"ArtRes/UI/escort/princess{n}@2x.png", upper(worn(shown("wings"), figure) if n == len(ROBES) else figure))
