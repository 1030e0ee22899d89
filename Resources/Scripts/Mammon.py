"""The board game: three ways that wind over it, each step of them a slab of stone."""

from Draw import DULL_GOLD, EDGE, UMBER, plate, save
from Write import table

save("ArtRes/UI/luck/slab", plate(42, 28, (0, EDGE), (1, DULL_GOLD), (2, UMBER), notch=3))

END, MOST = -1, 45


def winds(*corners):
    """Cell by cell, from corner to corner."""
    steps = [corners[0]]
    for corner in corners[1:]:
        while steps[-1] != corner:
            row, column = steps[-1]
            steps.append((row + (corner[0] > row) - (corner[0] < row), column + (corner[1] > column) - (corner[1] < column)))
    assert len(steps) <= MOST
    return steps


WAYS = (winds((1, 1), (1, 9), (4, 9), (4, 1), (7, 1), (7, 9), (10, 9), (10, 8)),
        winds((10, 0), (2, 0), (2, 4), (8, 4), (8, 8), (1, 8), (1, 10)),
        winds((0, 0), (0, 10), (11, 10), (11, 0), (4, 0), (4, 6)))
EVENTS = {5: 1, 11: 2, 17: 3, 23: 1, 29: 2}
rows = [[(*way[n], EVENTS.get(n, 0)) if n < len(way) else (END, END, 0) for way in WAYS] for n in range(MOST)]
table("MammonPath.txt", "INT" + " INT" * 9, *((n, *cells[0], *cells[1], *cells[2]) for n, cells in enumerate(rows)),
      names="step row1 column1 event1 row2 column2 event2 row3 column3 event3")
