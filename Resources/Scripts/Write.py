"""What all subjects share: where the files lie and how a table is written."""

import re
from pathlib import Path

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
