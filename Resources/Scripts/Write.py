"""What all subjects share: where the files lie and how a table is written."""

import os
import re
import sys
from io import BytesIO
from pathlib import Path

from PIL import Image

from Rows import place

ROOT = Path(__file__).resolve().parent.parent
LIST = ROOT.parent / "Classes/Engine/Base/TableList.inl"
FOLDERS = {
    file: folder
    for file, folder in re.findall(r'^TABLE\(\d+, \w+, "([^"]+)", (\w+)', LIST.read_text(), re.MULTILINE)
    if file != "DefaultModel.txt"  # one in each folder
}


tables = {}  # what this subject has written: by their names, the heads and the rows by their numbers


def put(name, data):
    """A file is never seen half written: others read pictures meanwhile."""
    path = ROOT / name
    path.parent.mkdir(parents=True, exist_ok=True)
    if not path.exists() or path.read_bytes() != data:
        half = path.with_name(f"{path.name}.{os.getpid()}")
        half.write_bytes(data)
        half.replace(path)


def write(name, text, coding="utf-8"):
    put(name, text.encode(coding))


def table(file, types, *rows, names=None, folder=None):
    """Rows of a data table: table("help.txt", "INT STRING", (1, "好友"), (2, "组队"))

    Those that other subjects write stay. The first cell is a row's number: each subject has its own ones, and one that
    another has is refused."""
    types = types.split()
    names = names.split() if names else [f"column{n}" for n in range(len(types))]
    for row in rows:
        assert len(row) == len(types), f"{file}: {row}"
    head = ["\t".join(types), "\t".join(names)]
    columns, known = tables.setdefault(f"{folder or FOLDERS[file]}/{file}", (head, {}))
    assert columns == head, f"{file}: other columns than above"
    new = {}
    for row in rows:
        new.setdefault(str(row[0]), []).append("\t".join(map(str, row)))
    assert not new.keys() & known, f"{file}: row {[*new.keys() & known]} twice"
    known |= new


def coding(name):
    return "utf-8" if name.endswith("RoleName.txt") else "gbk"


def fill_tables(subjects, all_anew):
    """Lays what subjects have written into the files. Anew, nothing else stands there; a table that nobody fills is there
    all the same, so that the client doesn't miss it."""
    names = {f"{folder}/{file}" for file, folder in FOLDERS.items()} | {"Data/DefaultModel.txt", "Config/DefaultModel.txt"}
    for name in sorted(names if all_anew else {name for written in subjects.values() for name in written}):
        head, rows, writers = ["INT", "id"], {}, {}
        if not all_anew and (ROOT / name).exists():
            head, lines = (known := (ROOT / name).read_text(coding(name)).splitlines())[:2], known[2:]
            for line in lines:
                rows.setdefault(line.split("\t")[0], []).append(line)
        for subject, written in subjects.items():
            columns, new = written.get(name, (head, {}))
            if columns != head and rows.keys() - new.keys():
                sys.exit(f"{name}: {subject}.py writes other columns than others. To change them: Resources/make")
            for number, lines in new.items():
                was = rows.get(number, lines)
                if writer := writers.get(number) or was != lines and writer_of(was[0], subject):
                    sys.exit(f"{name}: {writer}.py writes row {number} already; {subject}.py needs another number")
                writers[number] = subject
            head, rows = columns, rows | new
        lines = sorted((line for same in rows.values() for line in same), key=place)
        write(name, "".join(line + "\n" for line in [*head, *lines]), coding(name))


def writer_of(row, subject):
    """The other subject that a row of an earlier run belongs to. It is known by its words: they stand in its script."""
    number, *cells = row.split("\t")
    words = [f'"{cell}"' for cell in cells if not cell.isascii()]
    own = (ROOT / f"Scripts/{subject}.py").read_text()
    if all(word in own for word in words):
        return None
    for script in sorted((ROOT / "Scripts").glob("*.py")) if words else ():
        text = script.read_text()
        if script.stem != subject and any(word in text for word in words) and re.search(rf"\b{number}\b", text):
            return script.stem
    return None


def ui_pictures(paths):
    """Pictures that windows know by number: ui_pictures({11009: "ArtRes/UI/skin/copper@2x.png"})"""
    table("UIPicture.txt", "INT STRING", *paths.items(), names="id path")


def notices(texts):
    """Short lines by number: notices({8: "只有队长才能这样做"})"""
    table("ClientNotice.txt", "INT STRING", *texts.items(), names="id text")


def box(id, text, ok="", cancel="", kind=2, answers=(1, 2), second="NULL", milliseconds=0, price=0, input=(0, 0),
        closable=0, ticked=0, once=0):
    """Kinds: 1 one answer, 2 two; 3 and 4 the same with an input; 5 the tick means: don't ask again; 6 and 7 with a
    time limit, 8 with one that means yes; 9 the tick is part of the answer."""
    return (id, 0, kind, *input, "提示", text, second, milliseconds, ok, cancel, price, *answers, closable, ticked, once,
            1, 1)


def boxes(*rows):
    """Questions by number: boxes(box(20027, "确定要离开队伍吗？", "OnExitYes"))"""
    table("MsgBoxInfo.txt", "INT INT INT INT INT STRING STRING STRING INT STRING STRING" + " INT" * 8, *rows,
          names="id unread kind inputLimit inputKind title text second milliseconds ok cancel price okPicture "
                "cancelPicture closable ticked once alignH alignV")


def picture(name, image, **how):
    """One that looks the same stays as it is, whatever packs it here."""
    if name.endswith(".png") and (ROOT / name).exists():
        with Image.open(ROOT / name) as known:
            if (known.mode, known.size) == (image.mode, image.size) and known.tobytes() == image.tobytes():
                return
    packed = BytesIO()
    image.save(packed, "PNG" if name.endswith(".png") else "JPEG", optimize=True, **how)
    put(name, packed.getvalue())


def sheet(name, cells):
    """Writes pictures as one, and where each lies in it: sheet("ArtRes/effect/ring", {"ring_0.png": image})

    A sheet called "...@2x" has two pixels a point, and its cells lose what is empty round them."""
    point = 2 if name.endswith("@2x") else 1
    boxes = {key: drawn(cell, point) if point > 1 else (0, 0, *cell.size) for key, cell in cells.items()}
    parts = {key: cell.crop(boxes[key]) for key, cell in cells.items()}
    large = sum(part.width * part.height for part in parts.values()) > 1 << 20
    width = max(2048 if large else 512, *(part.width for part in parts.values()))
    places, x, y, height = {}, 0, 0, 0
    for key, part in sorted(parts.items(), key=lambda entry: -entry[1].height):
        if x + part.width > width:
            x, y, height = 0, y + height, 0
        places[key] = x, y
        x, height = x + part.width, max(height, part.height)
    whole = Image.new("RGBA", (min(width, max(places[key][0] + parts[key].width for key in parts)), y + height))
    names = "x", "y", "width", "height", "offsetX", "offsetY", "originalWidth", "originalHeight"
    frames = ""
    for key, cell in cells.items():
        whole.paste(parts[key], places[key])
        left, top, right, bottom = boxes[key]
        shift = (left + right - cell.width) / 2, (cell.height - top - bottom) / 2
        values = (v / point for v in (*places[key], *parts[key].size, *shift, *cell.size))
        frames += f"<key>{key}</key><dict>" + "".join(
            f"<key>{n}</key><{kind}>{v:g}</{kind}>"
            for n, v in zip(names, values) for kind in ["real" if v % 1 else "integer"]) + "</dict>\n"
    picture(f"{name}.png", whole)
    write(f"{name}.plist", f'<?xml version="1.0" encoding="UTF-8"?>\n<plist><dict><key>frames</key><dict>\n'
                           f"{frames}</dict></dict></plist>\n")


def drawn(cell, point):
    """What isn't empty of a picture, in whole points, with a rim for smooth edges."""
    left, top, right, bottom = cell.getbbox() or (0, 0, 1, 1)
    first = (max(0, (v - 1) // point * point) for v in (left, top))
    last = (min(most, -(-(v + 1) // point) * point) for v, most in ((right, cell.width), (bottom, cell.height)))
    return *first, *last
