"""Lays the pictures of each window beside each other, one size a column: sheet.py FOLDER"""
import pathlib
import sys

from PIL import Image

HEIGHT, ROWS, GAP = 300, 5, 8
folder = pathlib.Path(sys.argv[1])
sizes = [folder / size for size in ('1280x720', '1024x768', '2400x1080')]
names = sorted({picture.name for size in sizes for picture in size.glob('*.png')})
for first in range(0, len(names), ROWS):
    sheet = Image.new('RGB', (1600 + 4 * GAP, ROWS * (HEIGHT + GAP)))
    for row, name in enumerate(names[first:first + ROWS]):
        x = GAP
        for size in sizes:
            if (size / name).exists():
                picture = Image.open(size / name)
                picture = picture.convert('RGB').resize((picture.width * HEIGHT // picture.height, HEIGHT), Image.Resampling.LANCZOS)
                sheet.paste(picture, (x, row * (HEIGHT + GAP)))
                x += picture.width + GAP
    file = folder / f'sheet{first // ROWS + 1}.png'
    sheet.save(file)
    print(file, *(pathlib.Path(name).stem for name in names[first:first + ROWS]))
