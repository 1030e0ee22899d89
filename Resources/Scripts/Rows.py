"""Tables hold the rows of several subjects, sorted by number. When two people have added some, git merges them row by row;
Host/setup.sh tells it how."""

import os
import sys
from pathlib import Path


def place(row):
    """A row's place among the others."""
    number = row.split("\t")[0]
    return (0, int(number), "") if number.lstrip("-").isdigit() else (1, 0, number)


def read(file):
    """Types, names and rows, each known by its first cell; a second one with the same is another."""
    rows = {}
    for at, line in enumerate(Path(file).read_text("latin-1").split("\n")[:-1]):  # any coding
        cell, n = (line.split("\t")[0], 0) if at > 1 else ("", at)
        while (cell, n) in rows:
            n += 1
        rows[cell, n] = line
    return rows


def merge(base, ours, theirs):
    """Writes into ours. What both have changed is left to git and whoever runs it."""
    old, mine, other = map(read, (base, ours, theirs))
    both = {}
    for key in mine | other:
        was, here, there = (rows.get(key) for rows in (old, mine, other))
        if was != here != there != was:
            os.execvp("git", ["git", "merge-file", ours, base, theirs])
        both[key] = there if here == was else here
    head = [both.pop(("", n), None) for n in (0, 1)]
    rows = sorted(filter(None, both.values()), key=place)
    Path(ours).write_text("".join(f"{row}\n" for row in [*head, *rows]), "latin-1")


if __name__ == "__main__":
    merge(*sys.argv[1:])
