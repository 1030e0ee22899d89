"""Archives as nobody should make them: the good entries of one, and something odd behind them."""
import copy
import io
import struct
import zipfile

NAMES = {'parent': '../outside.txt', 'absolute': '/outside.txt', 'control': 'a\x01b.txt', 'long': 'a' * 600 + '.txt'}
ODD_SIZE = 123457  # found nowhere else in the archive, as little as the checksum


def hostile(archive, kind):
    if kind == 'truncated':
        return archive[:len(archive) // 2]
    data = io.BytesIO(archive)
    with zipfile.ZipFile(data, 'a', zipfile.ZIP_DEFLATED) as out:
        name = out.namelist()[0] if kind == 'twice' else NAMES.get(kind, 'last00.txt')
        out.writestr(name, bytes(12_000_000 if kind == 'bomb' else ODD_SIZE))
        last = out.filelist[-1]
        if kind == 'wrap':  # in 64 bits a hundred of these are nothing
            last.file_size = 2**63
        for n in range(1, 100 if kind in ('bomb', 'wrap') else 1):  # the same 12 MB a hundred times
            again = copy.copy(last)
            again.filename = f'last{n:02}.txt'
            out.filelist.append(again)
    right, wrong = {'checksum': (last.CRC, last.CRC ^ 1), 'lying': (ODD_SIZE, 10)}.get(kind, (0, 0))
    return data.getvalue().replace(struct.pack('<I', right), struct.pack('<I', wrong))
