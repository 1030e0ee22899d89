"""Escorts: five beauties, what they ask for, and what is told about it."""

import colorsys
import re

from PIL import Image

from Draw import ui_words
from Write import ROOT, box, boxes, notices, picture, table

NAMES = "水琉璃", "清雅妃", "梦瑶姬", "霓裳公主", "金翼艳后"  # each is fairer than the last
ui_words({28001 + n: name for n, name in enumerate(NAMES)})
notices({52: "已经是最美的一位了", 53: "正在换人，请稍候"})
boxes(box(20140, "使用一张{002%s}，护送的经验会更多。要使用吗？", "OnUseExpCardStartEscortBelle", "OnStartEscortBelle", kind=5))
table("expense.txt", "INT STRING", (2, "免费次数用完后，每次刷新需要{00220}元宝"), names="id text")
table("description.txt", "INT INT STRING",
      (15, 0, "{002护送美女}\\n把她平安送到目的地，就能得到经验和金钱。她越美，酬谢越多。\\n不满意可以刷新，换一位同行。"
              "路上不能骑马，也不能传送；被打败了，她仍会等你回来。"), names="id c1 text")


def shown(name):
    """A figure of the windows, in its first pose and its whole cell."""
    sheet = Image.open(ROOT / f"ArtRes/show/{name}@2x.png").convert("RGBA")
    frame = (ROOT / f"ArtRes/show/{name}@2x.plist").read_text().split(f"{name}@2x_0.png")[1]
    x, y, w, h, right, up, width, height = (round(2 * float(value)) for value in re.findall(r">(-?[\d.]+)</", frame)[:8])
    cell = Image.new("RGBA", (width, height))
    cell.paste(sheet.crop((x, y, x + w, y + h)), ((width - w) // 2 + right, (height - h) // 2 - up))
    return cell


def dyed(image, colour):
    """The rose of her robe turns into another colour, with all its shades."""
    hue, _, _ = colorsys.rgb_to_hsv(*(v / 255 for v in colour))
    pixels = image.load()
    for y in range(image.height):
        for x in range(image.width):
            r, g, b, a = pixels[x, y]
            h, s, v = colorsys.rgb_to_hsv(r / 255, g / 255, b / 255)
            if a and s > 0.12 and (h > 0.78 or h < 0.01):
                pixels[x, y] = *(round(part * 255) for part in colorsys.hsv_to_rgb(hue, s, v)), a
    return image


def worn(*parts):
    whole = Image.new("RGBA", parts[0].size)
    for part in parts:
        whole.alpha_composite(part)
    return whole


BLUE, GOLDEN = (96, 150, 232), (240, 176, 60)
belles = (shown("priestess"), dyed(shown("lady"), BLUE), shown("sorceress"), worn(shown("lady"), shown("crown")),
          worn(shown("wings"), dyed(shown("lady"), GOLDEN), shown("crown")))
for n, belle in enumerate(belles, 1):
    middle = belle.width // 2
    picture(f"ArtRes/UI/escort/belle{n}@2x.png", belle.crop((middle - 170, 40, middle + 170, 384)))
