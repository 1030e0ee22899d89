import contextlib
import http.client
import io
import json
import pathlib
import plistlib
import shutil
import ssl
import struct
import subprocess
import sys
import tempfile
import time
import unittest
import urllib.request
import xml.etree.ElementTree
import zipfile

SERVER = pathlib.Path(__file__).resolve().parents[2] / 'LocalServer' / 'UpdateServer.py'
PNG = b'\x89PNG\r\n\x1a\n\0\0\0\rIHDR' + struct.pack('>II', 64, 32) + bytes(100)
JPEG = b'\xff\xd8\xff\xe0\0\x04\xff\xc0\xff\xc0\0\x11\x08' + struct.pack('>HH', 256, 200) + bytes(100)  # FF C0 inside a segment
FRAME = {'x': 1, 'y': 2, 'width': 30, 'height': 31, 'offsetX': 0.5, 'offsetY': 0, 'originalWidth': 32, 'originalHeight': 32}
SOURCE = {
    'ArtRes/UI/a.png': PNG, 'ArtRes/b.jpg': JPEG, 'ArtRes/b.plist': plistlib.dumps({'frames': {'b_0.png': FRAME}}),
    'ArtRes/other.plist': plistlib.dumps({'frames': {'c.png': {'frame': '{{0,0},{1,1}}'}}}),
    'map/m01/m01_0000_0000.jpg': JPEG, 'map/m01/m01_0000_0001.jpg': JPEG, 'map/wwm/m01.tmx': b'<map/>', 'Data/help.txt': b'INT\n',
    'chunk_001/p9/Data/a.txt': b'a', 'chunk_001/p10/Data/a.txt': b'b', 'config_sorvan.xml': b'<root><version>1.0.0</version><PTURL/></root>'}


class UpdateServerTest(unittest.TestCase):
    @classmethod
    def setUpClass(cls):
        cls.folder = pathlib.Path(tempfile.mkdtemp())
        cls.source, cls.served = cls.folder / 'source', cls.folder / 'served'
        for name, data in SOURCE.items():
            cls.put_file(name, data)
        cls.process = subprocess.Popen([sys.executable, '-B', SERVER, '--game', '4242', '--settings', cls.source / 'config_sorvan.xml',
                                        cls.folder / 'new/config_sorvan.xml', cls.source, cls.served], stdout=subprocess.PIPE, text=True)
        cls.address, cls.safe = (cls.process.stdout.readline().strip() for _ in range(2))

    @classmethod
    def tearDownClass(cls):
        cls.process.kill()
        cls.process.communicate()
        shutil.rmtree(cls.folder)

    @classmethod
    def put_file(cls, name, data):
        (cls.source / name).parent.mkdir(parents=True, exist_ok=True)
        (cls.source / name).write_bytes(data)

    def ask(self, path, method='GET', body=None, timeout=10, **headers):
        """Status, headers and body; behind a body that breaks off stands None."""
        with contextlib.closing(http.client.HTTPConnection(self.address[7:], timeout=timeout)) as connection:
            connection.request(method, path, body, headers)
            answer = connection.getresponse()
            try:
                return answer.status, answer.headers, answer.read()
            except http.client.IncompleteRead as cut:
                return answer.status, answer.headers, (cut.partial, None)

    def lists(self):
        with zipfile.ZipFile(io.BytesIO(self.ask('/chunk/config.zip')[2])) as archive:
            return {name: archive.read(name).decode() for name in archive.namelist()}

    def version(self):
        return xml.etree.ElementTree.fromstring(self.ask('/chunk/server_chunk_version.xml')[2]).findtext('chunk_version')

    def test_served_folder_and_its_versions(self):
        self.assertEqual(self.lists(), {
            'resimageinfo.txt': 'ArtRes/UI/a.png\t1\t1\nArtRes/b.jpg\t1\t1\nArtRes/b.plist\t1\t1\nArtRes/other.plist\t1\t1\n',
            'mapimageinfo.txt': 'map/m01\t1\t1\n',
            'imageinfo.txt': 'ArtRes/UI/a.png\t64\t32\t8\t1\t1\t1\nArtRes/b.jpg\t200\t256\t8\t0\t0\t0\n',
            'plistinfo.txt': 'ArtRes/b.plist\tArtRes/b.png\tb_0.png\t1\t2\t30\t31\t0.5\t0\t32\t32\n'})
        self.assertEqual(self.version(), '1')
        self.assertEqual(self.ask('/res/version.txt')[2], b'1.0.0|start|p9|p10\r\n')
        for archive, names in {'/chunk/map/m01.zip': ['m01/m01_0000_0000.jpg', 'm01/m01_0000_0001.jpg'],
                               '/chunk/updatapacket.zip': ['Data/help.txt', 'map/wwm/m01.tmx'],
                               '/res/chunk_001/1.0.0/p9.zip': ['Data/a.txt']}.items():
            self.assertEqual(zipfile.ZipFile(io.BytesIO(self.ask(archive)[2])).namelist(), names)

        tags = {path: self.ask(path, 'HEAD')[1]['ETag'] for path in ('/chunk/updatapacket.zip', '/chunk/ArtRes/UI/a.png')}
        self.put_file('ArtRes/UI/a.png', PNG + b'changed')
        self.put_file('map/m01/m01_0000_0001.jpg', JPEG + b'changed')
        installed = self.folder / 'installed/ArtRes'
        installed.mkdir(parents=True)
        shutil.copy(self.source / 'ArtRes/b.jpg', installed)
        for _ in range(2):  # the second time nothing has changed
            subprocess.run([sys.executable, '-B', SERVER, '--make', '--installed', installed.parent, self.source, self.served], check=True)
            self.assertEqual(self.version(), '2')
        lists = self.lists()
        self.assertTrue(lists['resimageinfo.txt'].startswith('ArtRes/UI/a.png\t1\t2\nArtRes/b.jpg\t0\t1\n'))
        self.assertEqual(lists['mapimageinfo.txt'], 'map/m01\t1\t2\n')
        self.assertNotIn('b.jpg', lists['imageinfo.txt'])
        self.assertEqual([self.ask(path, 'HEAD')[1]['ETag'] == tag for path, tag in tags.items()], [True, False])

    def test_publisher(self):
        platform = json.loads(self.ask('/pt')[2])
        self.assertEqual(platform, {'spid': 'local', 'resUrl': self.address + '/res', 'chunkUrl': self.address + '/chunk',
                                    'clientVersion': '1.0.0', 'libVersion': '1.0.0'})
        servers = json.loads(self.ask('/servers')[2])
        self.assertEqual(servers[0], {'autoId': 1, 'serverId': 12, 'serverName': '一区 春风', 'status': 0, 'gateIp': '127.0.0.1',
                                      'gatePort': 4242, 'recharge': 0, 'zoneId': 1, 'zoneName': '东方', 'mergeSid': 12})
        self.assertEqual([len({server[key] for server in servers}) for key in ('serverId', 'zoneId', 'status')], [12, 3, 3])
        settings = xml.etree.ElementTree.parse(self.folder / 'new/config_sorvan.xml')
        self.assertEqual([settings.findtext(name) for name in ('version', 'PTURL', 'ServerURL', 'NOTICEURL')],
                         ['1.0.0'] + [self.address + path for path in ('/pt', '/servers', '/notice')])
        context = ssl.create_default_context(cafile=self.folder / 'served.pem')
        with urllib.request.urlopen(self.safe + '/pt', context=context) as answer:
            self.assertEqual(json.load(answer)['resUrl'], self.safe + '/res')

    def test_ranges(self):
        path, (_, headers, whole) = '/chunk/ArtRes/b.jpg', self.ask('/chunk/ArtRes/b.jpg')
        size = len(whole)
        for wanted, condition, status, body in (
                ('bytes=100-', headers['ETag'], 206, whole[100:]), ('bytes=100-', headers['Last-Modified'], 206, whole[100:]),
                ('bytes=100-', '"old"', 200, whole), ('bytes=2-3', None, 206, whole[2:4]), ('bytes=-5', None, 206, whole[-5:]),
                (f'bytes={size}-', None, 416, b''), ('bytes=0-1,4-5', None, 200, whole)):
            with self.subTest(wanted, condition=condition):
                answer = self.ask(path, Range=wanted, **({'If-Range': condition} if condition else {}))
                self.assertEqual((answer[0], answer[2]), (status, body))
        self.assertEqual(self.ask(path, 'HEAD')[1]['Content-Length'], str(size))
        for outside in ('/../source/Data/help.txt', '/%2e%2e/served.pem', '/chunk', '/nothing'):
            self.assertEqual(self.ask(outside)[0], 404)

    def test_misbehaviour(self):
        path = '/chunk/ArtRes/b.plist'
        whole = self.ask(path)[2]
        for habit, status, body in (('stop=10', 200, (whole[:10], None)), ('length=5', 200, whole[:5]), ('length=9999', 200, (whole, None)),
                                    ('status=500', 500, None), ('redirect=/pt', 302, b''), ('page', 200, None), ('whole', 200, whole)):
            with self.subTest(habit):
                self.assertEqual(self.ask(f'{path}?{habit}', 'PUT')[0], 204)
                answer = self.ask(path, Range='bytes=3-' if habit == 'whole' else '')
                self.assertEqual(answer[0], status)
                self.assertEqual(answer[2], body or answer[2])
        self.ask(path + '?silent&times=1', 'PUT')
        self.assertRaises(TimeoutError, self.ask, path, timeout=0.3)
        self.assertEqual(self.ask(path)[2], whole)
        self.ask(path + f'?slow={len(whole) * 2}', 'PUT')
        began = time.monotonic()
        self.assertEqual(self.ask(path)[2], whole)
        self.assertGreater(time.monotonic() - began, 0.4)
        self.ask(path, 'PUT', b'other')
        self.assertEqual(self.ask(path)[2], b'other')

    def test_hostile_archives(self):
        path = '/chunk/map/m01.zip'
        entries = len(zipfile.ZipFile(io.BytesIO(self.ask(path)[2])).namelist())
        for kind, last in {'parent': '../outside.txt', 'absolute': '/outside.txt', 'control': 'a\x01b.txt', 'long': 'a' * 600 + '.txt',
                           'checksum': 'last00.txt', 'lying': 'last00.txt', 'bomb': 'last00.txt', 'truncated': ''}.items():
            with self.subTest(kind):
                self.ask(f'{path}?archive={kind}', 'PUT')
                data = io.BytesIO(self.ask(path)[2])
                if kind == 'truncated':
                    self.assertRaises(zipfile.BadZipFile, zipfile.ZipFile, data)
                    continue
                archive = zipfile.ZipFile(data)
                self.assertEqual(archive.namelist()[entries], last)
                if kind == 'bomb':
                    self.assertGreater(sum(entry.file_size for entry in archive.infolist()), 1 << 30)
                else:
                    self.assertEqual(archive.testzip(), last if kind in ('checksum', 'lying') else None)
        self.ask(path, 'PUT')


if __name__ == '__main__':
    unittest.main()
