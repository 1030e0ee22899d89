"""What all subjects share: where the files lie and how a table is written."""

import re
from pathlib import Path

from PIL import Image

ROOT = Path(__file__).resolve().parent.parent
LIST = ROOT.parent / "Classes/Engine/Base/TableList.inl"
FOLDERS = {
    file: folder
    for file, folder in re.findall(r'^TABLE\(\d+, \w+, "([^"]+)", (\w+)', LIST.read_text(), re.MULTILINE)
    if file != "DefaultModel.txt"  # one in each folder
}


def write(name, text, coding="utf-8"):
    path = ROOT / name
    path.parent.mkdir(parents=True, exist_ok=True)
    path.write_bytes(text.encode(coding))


def table(file, types, *rows, names=None, folder=None):
    """Writes a data table: table("help.txt", "INT STRING", (1, "好友"), (2, "组队"))"""
    types = types.split()
    names = names.split() if names else [f"column{n}" for n in range(len(types))]
    for row in rows:
        assert len(row) == len(types), f"{file}: {row}"
    lines = [types, names, *rows]
    text = "".join("\t".join(map(str, line)) + "\n" for line in lines)
    write(f"{folder or FOLDERS[file]}/{file}", text, "utf-8" if file == "RoleName.txt" else "gbk")


def empty_tables():
    """A table that nobody has filled is there, so that the client doesn't miss it."""
    for file, folder in [*FOLDERS.items(), ("DefaultModel.txt", "Data"), ("DefaultModel.txt", "Config")]:
        table(file, "INT", names="id", folder=folder)


def picture(name, image):
    path = ROOT / name
    path.parent.mkdir(parents=True, exist_ok=True)
    image.save(path, optimize=True)


def sheet(name, cells):
    """Writes pictures as one, and where each lies in it: sheet("ArtRes/effect/ring", {"ring_0.png": image})"""
    width = max(512, *(cell.width for cell in cells.values()))
    places, x, y, height = {}, 0, 0, 0
    for key, cell in cells.items():
        if x + cell.width > width:
            x, y, height = 0, y + height, 0
        places[key] = x, y, cell.width, cell.height
        x, height = x + cell.width, max(height, cell.height)
    whole = Image.new("RGBA", (min(width, max(x + w for x, _, w, _ in places.values())), y + height))
    for key, cell in cells.items():
        whole.paste(cell, places[key][:2])
    picture(f"{name}.png", whole)
    names = "x", "y", "width", "height", "offsetX", "offsetY", "originalWidth", "originalHeight"
    frames = "".join(f"<key>{key}</key><dict>"
                     + "".join(f"<key>{n}</key><integer>{v}</integer>" for n, v in zip(names, (*at, 0, 0, *at[2:])))
                     + "</dict>\n" for key, at in places.items())
    write(f"{name}.plist", f'<?xml version="1.0" encoding="UTF-8"?>\n<plist><dict><key>frames</key><dict>\n'
                           f"{frames}</dict></dict></plist>\n")
