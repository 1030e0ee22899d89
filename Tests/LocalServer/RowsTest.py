import pathlib
import re
import subprocess
import sys
import tempfile
import unittest

ROOT = pathlib.Path(__file__).resolve().parents[2]
ROWS = ROOT / 'Resources/Scripts/Rows.py'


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

    def test_what_the_client_says_by_number_is_written(self):
        """Without its row a refusal is silent, and a question never comes."""
        code = '\n'.join(file.read_text() for file in (ROOT / 'Classes').rglob('*.[ch]*'))
        usual = {1, 60, 86}  # without them the client does what is usual
        for kind, shared, table in (('NOTICE', 'NOTICE', 'ClientNotice'), ('BOX', 'BOX', 'MsgBoxInfo'),
                                    ('Client_GlobalParamID', 'PARAM', 'ClientGlobalParam')):
            with self.subTest(table):
                declared = re.findall(rf'\b{kind} ((?:\w+{{\d+}}[,;]\s*)+)', code)
                named = {int(number) for some in declared for number in re.findall(r'{(\d+)}', some)}
                named |= {int(number) for number in re.findall(rf'\b{shared}_\w+ = (\d+)', code)}
                rows = (ROOT / f'Resources/Data/{table}.txt').read_text('gbk').splitlines()[2:]
                self.assertGreater(len(named), 40)
                self.assertEqual(named - usual - {int(row.split('\t')[0]) for row in rows}, set())


if __name__ == '__main__':
    unittest.main()
