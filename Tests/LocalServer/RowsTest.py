import pathlib
import subprocess
import sys
import tempfile
import unittest

ROWS = pathlib.Path(__file__).resolve().parents[2] / 'Resources/Scripts/Rows.py'


class RowsTest(unittest.TestCase):
    def merge(self, *tables):
        with tempfile.TemporaryDirectory() as folder:
            files = [pathlib.Path(folder, name) for name in ('base', 'ours', 'theirs')]
            for file, rows in zip(files, tables):
                file.write_text('INT STRING\nid name\n' + ''.join(f'{row[:-1]}\t{row[-1]}\n' for row in rows.split()), 'gbk')
            conflicts = subprocess.run([sys.executable, '-B', ROWS, *files], stderr=subprocess.DEVNULL).returncode
            return conflicts or files[1].read_text('gbk').replace('\t', '').split('\n', 2)[2].replace('\n', ' ').strip()

    def test_rows_of_several_people(self):
        for base, ours, theirs, merged in (
                ('1a 9z', '1a 5m 9z', '1a 5n 9z', 1),                # the same number twice
                ('1a 9z', '1a 10o 9z', '1a 9z 11p', '1a 9z 10o 11p'),
                ('1a 2b 3c', '1a 3c', '1a 2b 3春 4d', '1a 3春 4d'),  # gone, changed, added
                ('1a 1b', '1a 1b 1c', '0n 1a 1b', '0n 1a 1b 1c')):   # several rows of one number
            with self.subTest(ours=ours, theirs=theirs):
                self.assertEqual(self.merge(base, ours, theirs), merged)


if __name__ == '__main__':
    unittest.main()
