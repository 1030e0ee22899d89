import os
import pathlib
import re
import socket
import subprocess
import sys
import tempfile
import unittest

HERE = pathlib.Path(__file__).resolve().parents[2] / 'LocalServer'
sys.path.insert(0, str(HERE))
from Wire import COMMANDS, MESSAGES, NUMBERS, WireError, message, packet, request, sample


class Server:
    """The game server in its own process, with one client."""

    def __init__(self, *words):
        self.process = subprocess.Popen([sys.executable, '-B', HERE / 'GameServer.py', *words],
                                        stdout=subprocess.PIPE, stderr=subprocess.PIPE, text=True)
        host, port = self.process.stdout.readline().split(':')
        self.socket = socket.create_connection((host, int(port)), timeout=10)
        self.stream = self.socket.makefile('rb')

    def __enter__(self):
        return self

    def __exit__(self, *_):
        self.stream.close()
        self.socket.close()
        self.process.terminate()
        self.process.communicate()

    def read(self):
        size = self.stream.read(4)
        return message(size + self.stream.read(int.from_bytes(size, 'little')), 'by_server')

    def lines(self, count):
        return [self.process.stdout.readline().rstrip('\n') for _ in range(count)]

    def error(self):
        """What it says when it ends by itself."""
        self.process.wait(10)
        return self.process.stderr.read()


SAMPLES = """
from GameServer import *
from Wire import sample
class Script(Player):
    def answer(self, *request): self.send(*sample(request[0]))
"""
WOLF = """
from GameServer import *
class Script(Player):
    def answer(self, *request):
        match request:
            case 1, name, *_: self.send(1, 0, 77, 0, "", [(101, name, 0, 0, 35, 1, 0)])
            case 13582, wolf: self.send(105, 0, wolf, 7, 35)
            case 147, *_:  # half a packet, then gone
                self.write(packet(147, "再见")[:20])
                self.cut()
"""


class GameServerTest(unittest.TestCase):
    def test_every_message_both_ways(self):
        with Server('--quiet', SAMPLES) as server:
            for what in MESSAGES:
                with self.subTest(what):
                    server.socket.sendall(request(*sample(what, 'by_client')))
                    self.assertEqual(server.read(), sample(what))

    def test_bytes(self):
        login = request(1, 'lin', 'secret1', 12, 12)
        self.assertEqual(login.hex(' ', 4), '30000000 00000000 00000000 01000000 00000000 00000000 03000000 6c696e00 '
                                            '07000000 73656372 65743100 0c000000 0c000000')
        self.assertEqual(packet('strRequestSBKInfo').hex(' ', 4),
                         '1c000000 ff000000 00000000 00ff0000 00000000 00000000 0d000000 00000000')

    def test_wolf(self):
        with Server(WOLF) as server:
            server.socket.sendall(request(1, '阿木', 'secret1', 12, 12) + request(13582, 3001)[:9])
            self.assertEqual(server.read(), (1, 0, 77, 0, '', [(101, '阿木', 0, 0, 35, 1, 0)]))
            server.socket.sendall(request(13582, 3001)[9:] + request(147))
            self.assertEqual(server.read(), (105, 0, 3001, 7, 35))
            self.assertEqual(len(server.stream.read()), 20)
            self.assertEqual(server.lines(4), ["1, '阿木', '***', 12, 12", "→ 1, 0, 77, 0, '', [(101, '阿木', 0, 0, 35, 1, 0)]",
                                               '13582, 3001', '→ 105, 0, 3001, 7, 35'])

    def test_secret_texts(self):
        script = """
from GameServer import *
class Script(Player):
    def connected(self): self.send("strGetPlayerDetallInfo", nHandle=1, depotLockPwd="secret1")
"""
        sent = [request(161, *'abcdef', 1, 2, 3, 4, *'ghijkl', 5), request(14385, 1, 'a', 2, 'b', 3, 'c')]
        with Server(script) as server:
            server.socket.sendall(b''.join(sent))
            self.assertEqual(server.lines(3), [
                "→ 'strGetPlayerDetallInfo', nHandle=1, depotLockPwd='***'",
                "161, 'a', 'b', 'c', '***', '***', 'f', 1, 2, 3, 4, '***', 'h', 'i', 'j', 'k', 'l', 5",
                "14385, 1, '***', 2, '***', 3, '***'"])

    def test_what_no_client_should_send(self):
        good = request(573, [(1, 2)], 3, [4])
        wrong = {'a message of 23 bytes': b'\x13' + good[1:], 'a message of 1000004 bytes': (1000000).to_bytes(4, 'little'),
                 'no command 65000': good[:12] + (65000).to_bytes(4, 'little') + good[16:],
                 'a count of 2147483647': good[:24] + b'\xff\xff\xff\x7f' + good[28:],
                 'byte 5 is not as it should be': good[:5] + b'\1' + good[6:], 'are left over': b'\x34' + good[1:] + bytes(4)}
        for error, data in wrong.items():
            with self.subTest(error), Server(WOLF) as server:
                server.socket.sendall(data)
                self.assertIn(error, server.error())
                self.assertEqual(server.process.returncode, 1)

    def test_features(self):
        """What one bought is paid for and lies in the bag, whichever feature sold it."""
        script = """
from Feature import *
@entered
def news(): send("strCountDown", nTime=60)
@asked
def BuyGameStoreItem(item, count):
    if not hero.pay(ingots=5 * count): return 2
    hero.give(item, count)
    return 1
@asked
def FreshMysticItem(): hero.take(702, 101)
@asked
def strCountDown(time): return {'nTime': time - 1}
@asked
def strRequestSBKInfo(): pass
"""
        with Server('--quiet', script) as server:
            server.socket.sendall(request('EnterGame', 1, 1) + request('BuyGameStoreItem', 702, 100000, 0) +
                                  request('BuyGameStoreItem', 702, 100, 0) + request('FreshMysticItem') +
                                  request('strCountDown', 5))
            told = []
            while not told or told[-1] != ('strCountDown', 4):
                told.append(server.read())
            self.assertEqual([what for what, *_ in told[:6]],
                             ['strGetPlayerInfo', 'strGetPlayerDetallInfo', 512, 512, 108, 302])
            pills = next(item for item in told[2][2] if item[1] == 702)
            row = lambda id, count: (id, 702, *pills[2:6], count, *pills[7:])
            self.assertEqual(told[6:-1], [
                ('strCountDown', 60),
                (562, 2),
                (6, 0, 1001, [(60, 9500)], [], []),
                (531, [row(pills[0], 99)]), (547, 0, [row(1000001, 6)]), (562, 1),
                (514, 0, pills[0]), (531, [row(1000001, 4)])])

    def test_what_is_said_again_pays_once(self):
        """After a lost line the client repeats what may have been heard."""
        code = ''.join(file.read_text() for file in (HERE.parent / 'Classes/Game/GameModule').rglob('*.cpp'))
        said_again = re.findall(r'{CMD_(\w+),[^{}]*SENT::Surely', code)
        awards = [name for name in said_again if not COMMANDS[NUMBERS[name]].by_client.letters] + ['RobRedpack']
        with Server() as server:
            requests = [request(name, *[1] * (name == 'RobRedpack')) for name in awards]
            server.socket.sendall(request('EnterGame', 1, 1) + b''.join(requests) * 2 + request('NetCheck', 77))
            paid = []
            while (line := server.lines(1)[0]) != '14400, 77':
                paid += re.findall(r'^= (\w+)', line)
        self.assertIn('GetSalary', paid)
        self.assertCountEqual(paid, {*paid})

    def test_all_features_together(self):
        """No command is answered twice, each can enter, and what it remembers can be kept."""
        with tempfile.TemporaryDirectory() as folder:
            with Server('--quiet', '--keep', f'{folder}/characters') as server:
                server.socket.sendall(request('EnterGame', 1, 101) + request('Login', 'lin', 'wrong', 12, 12))
                while (said := server.read()[:2]) != (1, 1):
                    self.assertNotEqual(said[0], 1)
            self.assertEqual(os.listdir(folder), ['characters'])

    def test_characters_find_again_what_they_had(self):
        """The town's own hero has a lot, who was just made nothing; each goes on where he was, also the next day."""
        script = """
from Characters import play
from Feature import *
titles = ['猎人']
own(titles=[])
roles |= {101: ('甲', 0, 40, 1), 102: ('乙', 1, 1, 2)}
@asked
def EnterGame(made, role):
    if role: play(role, made)
    return ()
@asked
def ChangeName(coins, title):
    if title: titles.append(title)
    hero.earn(coins=coins)
    return hero.level, ' '.join(titles), hero.coins
"""
        with tempfile.TemporaryDirectory() as folder:
            def plays(*steps):
                with Server('--quiet', '--keep', f'{folder}/characters', script) as server:
                    for made, role, coins, title, *told in steps:
                        server.socket.sendall(request('EnterGame', made, role) + request('ChangeName', coins, title))
                        while (said := server.read())[0] != NUMBERS['ChangeName']:
                            pass
                        self.assertEqual(said[1:], tuple(told))
            plays((1, 102, 50, '', 1, '', 1050), (0, 101, 7, '首富', 40, '猎人 首富', 500_007), (0, 102, 1, '新秀', 1, '新秀', 1051))
            plays((0, 101, 0, '', 40, '猎人 首富', 500_007), (0, 102, 0, '', 1, '新秀', 1051))
            pathlib.Path(folder, 'characters').write_bytes(b'damaged')
            plays((0, 101, 0, '', 40, '猎人', 500_000))

    def test_a_failed_assert_ends_it(self):
        script = """
from GameServer import *
class Script(Player):
    def connected(self): self.later(0, self.check)
    def check(self): assert 1 == 2
"""
        with Server(script) as server:
            self.assertIn('def check(self): assert 1 == 2', server.error())

    def test_values_that_do_not_fit(self):
        for wrong in (lambda: packet(1, 0), lambda: packet('strCountDown', nTimes=1), lambda: packet('strCountDown', 1, 2)):
            self.assertRaises(WireError, wrong)


if __name__ == '__main__':
    unittest.main()
