"""Where the game is to be had and where its players meet. Another phone's camera reads the codes."""

import qrcode
from PIL import ImageOps

from Draw import LACQUER, PARCHMENT
from Write import picture, table

HOME = "https://example.com"


def code(name, text):
    """In points about 220 wide, white margin and all."""
    image = qrcode.make(text, version=3, box_size=12, border=4).convert("L")
    picture(f"ArtRes/UI/code/{name}@2x.png", ImageOps.colorize(image, LACQUER[0][:3], PARCHMENT[:3]))
    return f"ArtRes/UI/code/{name}@2x.png"


VALUES = (HOME, f"{HOME}/android", f"{HOME}/iphone", f"{HOME}/news", "https://forum.example.com", "000 000 000", "example-game",
          "@example-game", "000-0000-0000", code("android", f"{HOME}/android"), code("iphone", f"{HOME}/iphone"),
          code("players", f"{HOME}/players"))
table("GameSharing.txt", "INT STRING", *enumerate(VALUES, 1), names="type value")
