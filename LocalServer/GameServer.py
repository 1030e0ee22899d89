#!/usr/bin/python3
"""The game server of this machine. How a feature is served, stands in Feature.py.

usage: GameServer.py [--port N] [--quiet] [--long] [--bad-line] [--manner KIND] [--paced] [--keep FILE]
                     [SCRIPT]

SCRIPT is a name in Scripts, a file, or the script itself; without one, all in Scripts are played together. For a test of the
connection it defines a class Script(Player) instead; each client then gets an object. The file keeps the account's
characters until the next time. With --long all names and texts are as long as they can be, the hero's amounts have ten
digits, and nothing is kept. On a bad line all that a client says arrives up to 6 seconds late, and every few minutes nothing
arrives any more, which nobody tells. Other servers answer in another manner than this one (Manner.py). With --paced a test
sets the clock (Pace.py).
The first line printed is the server's address. Then comes every message, what arrives as it stands, what is sent behind
an arrow (not with --quiet). A mistake in the script, or a message that no client should send, ends the server with 1.
"""
import argparse
import asyncio
import functools
import importlib
import linecache
import os
import pathlib
import random
import signal
import socket
import sys
import traceback

import Long
import Manner
import Pace
from Wire import HEAD, WireError, message, packet, shown

__all__ = ['Player', 'pack', 'packet']
HERE = pathlib.Path(__file__).resolve().parent
SILENCE = 45  # seconds until a phone gives up a dead line; under a test's clock it would do so too late


def pack(x, y):
    """Two 16-bit halves in one int, x in the low one."""
    return int.from_bytes(x.to_bytes(2, 'little', signed=True) + y.to_bytes(2, 'little', signed=True), 'little', signed=True)


class Player:
    """One connected client."""
    long = False  # whether it is sent the longest texts

    def connected(self):
        """Called first."""

    def answer(self, *request):
        """Called with each request: a command's number or a record's name, then its values."""

    def books(self):
        """What he has, in one line."""
        return ''

    def send(self, what, *values, **fields):
        """A message: by number with all values, or a record by name, with those fields that aren't zero."""
        if self.long:
            values, fields = Long.stretched(values), {name: Long.stretched(value) for name, value in fields.items()}
        self._connection.note('→ ' + shown(what, *values, **fields))
        self._connection.write(packet(what, *values, **fields))

    def write(self, data):
        """Bytes as they are."""
        self._connection.note(f'→ {len(data)} bytes')
        self._connection.write(data)

    @property
    def port(self):
        """To which the client has come."""
        return self._connection.transport.get_extra_info('sockname')[1]

    def cut(self):
        """Ends the connection, after what was sent before."""
        self._connection.note('→ cut')
        self._connection.transport.close()

    def vanish(self):
        """Lets the line die without a word: no side hears the other any more, not even that something has arrived."""
        self._connection.note('→ silence')
        self._connection.dead = True
        if self._connection.paced:
            return self.later(SILENCE, self.cut)
        least_ttl = 21  # what comes with less is dropped unheard, and all here comes with 64
        self._connection.transport.get_extra_info('socket').setsockopt(socket.IPPROTO_IP, least_ttl, 255)

    def later(self, seconds, function, *values, **fields):
        """Calls a function after some time, unless the client has gone."""
        asyncio.get_running_loop().call_later(seconds, functools.partial(self._connection.run, function, *values, **fields))


class Connection(asyncio.Protocol):
    """Cuts what a client sends into messages and gives them to its script."""
    bad = paced = False
    dead = False
    received = sent = 0  # bytes, by all

    def __init__(self, script, quiet):
        self.player, self.quiet, self.arrived = script(), quiet, b''
        self.late, self.changes, self.due = 0, 0, 0  # seconds; when they change; when the last arrives
        self.said = 0  # when the client has said what arrives now

    def note(self, text):
        if not self.quiet:
            print(text)

    def write(self, data):
        if not self.dead:
            Connection.sent += len(data)
            self.transport.write(data)

    def run(self, function, *values, **fields):
        """A mistake ends the server: asyncio would log some and swallow others."""
        if self.transport.is_closing():
            return
        self.player._connection = self  # several may share one player
        try:
            function(*values, **fields)
        except Exception:
            traceback.print_exc()
            sys.stdout.flush()
            os._exit(1)

    def connection_made(self, transport):
        self.transport = transport
        self.run(self.player.connected)
        if self.bad:
            asyncio.get_running_loop().call_later(random.uniform(60, 300), self.run, self.dies)

    def dies(self):
        if self.bad:
            self.player.vanish()

    def data_received(self, data):
        Connection.received += len(data)
        if self.dead:
            return
        now = asyncio.get_running_loop().time()
        if not self.bad:
            return self.arrive(data, now)
        if now > self.changes:
            self.late, self.changes = random.choice((0.1, 0.5, 2, 6)), now + random.uniform(5, 30)
        self.due = max(self.due, now + self.late)  # nothing overtakes
        asyncio.get_running_loop().call_at(self.due, self.arrive, data, now)

    def arrive(self, data, said):
        self.arrived += data
        self.said = said
        self.run(self.read)

    def read(self):
        at = 0
        while len(self.arrived) - at >= 4 and not self.transport.is_closing():
            end = at + 4 + int.from_bytes(self.arrived[at:at + 4], 'little')
            if not at + HEAD.size <= end < at + 65536:
                raise WireError(f'a message of {end - at} bytes')
            if end > len(self.arrived):
                break
            request = message(self.arrived[at:end])
            print(shown(*request))
            self.take(self.player, *map(Long.meant, request))
            at = end
        self.arrived = self.arrived[at:]


def players(script):
    """What makes a player for each connection."""
    import Feature  # which needs this module
    known = sorted(file.stem for file in (HERE / 'Scripts').glob('*.py'))
    if not script or script in known:
        for name in [script] if script else known:
            importlib.import_module(name)
        return lambda: Feature.hero
    if '\n' in script:
        name, text = '<script>', script
        linecache.cache[name] = len(text), None, text.splitlines(True), name
    elif os.path.isfile(script):
        name, text = script, pathlib.Path(script).read_text()
    else:
        sys.exit(f'no script {script}; there are: ' + ' '.join(known))
    names = {'__name__': 'script'}
    exec(compile(text, name, 'exec'), names)
    return names.get('Script', lambda: Feature.hero)


async def serve(script, port, quiet):
    loop, ended = asyncio.get_running_loop(), asyncio.Event()
    for number in signal.SIGTERM, signal.SIGINT:
        loop.add_signal_handler(number, ended.set)  # what has arrived by then is still answered
    server = await loop.create_server(lambda: Connection(script, quiet), '127.0.0.1', port, backlog=1000)
    print('%s:%d' % server.sockets[0].getsockname())
    if Connection.paced:
        loop.follow(ended.set, lambda: f'{Connection.received} {Connection.sent} {script().books()}')
    await ended.wait()


def main():
    parser = argparse.ArgumentParser(usage=__doc__.split('usage: ')[1])
    parser.add_argument('--port', type=int, default=0)
    parser.add_argument('--quiet', action='store_true')
    parser.add_argument('--long', action='store_true')
    parser.add_argument('--bad-line', action='store_true')
    parser.add_argument('--manner', choices=Manner.KINDS, default='prompt')
    parser.add_argument('--paced', action='store_true')
    parser.add_argument('--keep', type=pathlib.Path)
    parser.add_argument('script', nargs='?')
    options = parser.parse_args()
    sys.stdout.reconfigure(encoding='utf-8', line_buffering=True)
    sys.path.append(str(HERE / 'Scripts'))
    Player.long, Connection.bad, Connection.paced = options.long, options.bad_line, options.paced
    Connection.take = staticmethod(Manner.KINDS[options.manner])
    script = players(options.script)
    if options.keep and not options.long:
        import Characters
        Characters.keep(options.keep)
    with asyncio.Runner(loop_factory=Pace.Loop if options.paced else None) as runner:
        runner.run(serve(script, options.port, options.quiet))


if __name__ == '__main__':
    sys.modules['GameServer'] = sys.modules['__main__']  # scripts import this very module
    main()
