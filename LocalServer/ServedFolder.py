"""Makes the folder that the update server serves out of a folder of game files, and raises the version of what changed.

  res/version.txt, res/chunk_001/VERSION/PACKAGE.zip     what a start installs; a folder SOURCE/chunk_001/PACKAGE makes one
  chunk/updatapacket.zip                                 tables and layouts, asked for at each start
  chunk/server_chunk_version.xml, chunk/chunk_version.xml, chunk/config.zip     the lists, and their version
  chunk/PATH, chunk/map/NAME.zip                         every picture and sound; the tiles of a map in one
"""
import collections
import filecmp
import os
import pathlib
import plistlib
import re
import shutil
import struct
import xml.etree.ElementTree
import zipfile

VERSION = '1.0.0'
ART = {'.png', '.jpg', '.plist', '.mp3', '.wav', '.ogg'}
FRAME = ['x', 'y', 'width', 'height', 'offsetX', 'offsetY', 'originalWidth', 'originalHeight']


def make(source, served, installed=None):
    """Files that the installed ones equal are listed, but not to be fetched."""
    source, served = pathlib.Path(source), pathlib.Path(served)
    new = served.with_name(served.name + '.new')
    shutil.rmtree(new, ignore_errors=True)
    files = [file.relative_to(source).as_posix() for file in sorted(source.rglob('*')) if file.is_file()]
    files = [name for name in files if '/' in name and not name.startswith('chunk_001/')]
    art = [name for name in files if os.path.splitext(name)[1] in ART]
    for name in art:
        (new / 'chunk' / name).parent.mkdir(parents=True, exist_ok=True)
        shutil.copy2(source / name, new / 'chunk' / name)
    pack(new / 'chunk/updatapacket.zip', source, (source / name for name in files if name not in art))
    make_packages(source, new / 'res', new / 'chunk/updatapacket.zip')
    make_lists(art, served / 'chunk', new / 'chunk', installed and pathlib.Path(installed))
    keep_times(served, new)
    shutil.rmtree(served, ignore_errors=True)
    new.rename(served)


def make_lists(art, old, new, installed):
    single = [name for name in art if not is_tile(name)]
    tiles = collections.defaultdict(list)
    for name in art:
        if is_tile(name):
            tiles[os.path.dirname(name)].append(name)
    for name in tiles:
        pack(new / (name + '.zip'), (new / name).parent, (new / name).iterdir())

    def wanted(*names):
        return not installed or not all(same(installed / name, new / name) for name in names)

    def line(name, file, fetch):
        return f'{name}\t{int(fetch)}\t{versions.get(name, 0) + (not same(old / file, new / file))}\n'

    versions, fetched = old_versions(old), dict.fromkeys(filter(wanted, single))
    lists = {'resimageinfo.txt': [line(name, name, name in fetched) for name in single],
             'mapimageinfo.txt': [line(name, name + '.zip', wanted(*tiles[name])) for name in tiles],
             'imageinfo.txt': [image_line(name, new / name) for name in fetched if name.endswith(('.png', '.jpg'))],
             'plistinfo.txt': [row for name in fetched if name.endswith('.plist') for row in frame_lines(name, new / name)]}
    pack_contents(new / 'config.zip', {name: ''.join(lines).encode() for name, lines in lists.items()})
    version = old_version(old) + (not same(old / 'config.zip', new / 'config.zip'))
    for name in 'server_chunk_version.xml', 'chunk_version.xml':
        (new / name).write_text(f'<version><chunk_version>{version}</chunk_version></version>')


def keep_times(old, new):
    """What did not change keeps its time, so a client may go on where it stopped."""
    for file in new.rglob('*'):
        before = old / file.relative_to(new)
        if same(before, file):
            shutil.copystat(before, file)


def make_packages(source, res, start):
    """The first package stands for what is installed."""
    folder = res / 'chunk_001' / VERSION
    folder.mkdir(parents=True)
    shutil.copy(start, folder / 'start.zip')
    packages = sorted(source.glob('chunk_001/*'), key=by_number)
    names = ['start'] + [package.name for package in packages if package.name != 'start']
    for name in names[1:]:
        package = source / 'chunk_001' / name
        pack(folder / (name + '.zip'), package, package.rglob('*'))
    (res / 'version.txt').write_bytes('|'.join([VERSION, *names]).encode() + b'\r\n')


def by_number(package):
    """The tenth follows the ninth: phones fetch what stands behind the last one that they have."""
    return [int(part) if part.isdecimal() else part for part in re.split(r'(\d+)', package.name)]


def pack(archive, root, files):
    pack_contents(archive, {file.relative_to(root).as_posix(): file.read_bytes() for file in sorted(files) if file.is_file()})


def pack_contents(archive, contents):
    """The same contents give the same bytes."""
    archive.parent.mkdir(parents=True, exist_ok=True)
    with zipfile.ZipFile(archive, 'w') as out:
        for name, content in contents.items():
            out.writestr(zipfile.ZipInfo(name), content, zipfile.ZIP_DEFLATED)


def same(a, b):
    return a.is_file() and b.is_file() and filecmp.cmp(a, b, shallow=False)


def is_tile(name):
    return 'map/' in name and 'ArtRes/' not in name and name.endswith('.jpg')


def old_versions(chunk):
    if not (chunk / 'config.zip').exists():
        return {}
    with zipfile.ZipFile(chunk / 'config.zip') as lists:
        lines = (lists.read('resimageinfo.txt') + lists.read('mapimageinfo.txt')).decode().splitlines()
    return {name: int(version) for name, _, version in (line.split('\t') for line in lines)}


def old_version(chunk):
    file = chunk / 'chunk_version.xml'
    return int(xml.etree.ElementTree.parse(file).findtext('chunk_version')) if file.exists() else 0


def image_line(name, file):
    png, (width, height) = name.endswith('.png'), measure(file.read_bytes())
    ui = png and ('ArtRes/UI/' in name or 'ArtRes/uibulk/' in name and 'ArtRes/uibulk/icon' not in name)
    return '\t'.join(map(str, [name, width, height, 8, int(png), int(png), int(ui)])) + '\n'


def measure(data):
    """Width and height of a PNG or JPEG."""
    if data.startswith(b'\x89PNG'):
        return struct.unpack_from('>II', data, 16)
    at = 2
    while data[at + 1] not in (0xC0, 0xC1, 0xC2):
        at += 2 + int.from_bytes(data[at + 2:at + 4], 'big')
    height, width = struct.unpack_from('>HH', data, at + 5)
    return width, height


def frame_lines(name, file):
    """Sheets of another layout are left to the client's own reader."""
    sheet = plistlib.loads(file.read_bytes())
    picture = sheet.get('metadata', {}).get('textureFileName')
    texture = os.path.join(os.path.dirname(name), picture) if picture else os.path.splitext(name)[0] + '.png'
    return ['\t'.join([name, texture, frame, *(str(values[key]) for key in FRAME)]) + '\n'
            for frame, values in sorted(sheet.get('frames', {}).items()) if values.keys() >= set(FRAME)]
