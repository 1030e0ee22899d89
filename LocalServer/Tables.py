"""The data tables that the client reads, for who plays its server."""
import functools
import pathlib

RESOURCES = pathlib.Path(__file__).resolve().parents[1] / 'Resources'


@functools.cache
def table(file):
    """Its rows by their first column, each by column names: table("ItemTemplate.txt")[360]["price"]"""
    path = next(path for folder in ('Data', 'Config') if (path := RESOURCES / folder / file).exists())
    types, names, *rows = (line.split('\t') for line in path.read_bytes().decode('gbk').splitlines())
    kinds = [{'INT': int, 'FLOAT': float}.get(kind, str) for kind in types]
    rows = [dict(zip(names, (kind(value) for kind, value in zip(kinds, row)))) for row in rows]
    return {row[names[0]]: row for row in rows}
