"""The shops of events: how much less a good costs."""

from Draw import EDGE, GOLD, RED, plate, save, words
from Write import ui_pictures


def badge(name, text):
    ribbon = plate(56, 26, (0, EDGE), (1, GOLD), (2, RED), notch=4)
    words(ribbon, (28, 13), text, 17, ((255, 240, 210, 255),) * 2, "mm")
    save(f"ArtRes/UI/event/{name}", ribbon)
    return f"ArtRes/UI/event/{name}@2x.png"


ui_pictures({60000 + n: badge(f"off{n}", f"{n}折") for n in range(1, 10)} | {53002: badge("bound", "特惠")})
