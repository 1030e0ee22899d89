#!/usr/bin/python3
"""Serves game files and answers for the publisher, on this machine alone.

usage: UpdateServer.py [options] SOURCE SERVED

SOURCE holds game files as Resources does. SERVED is made from it and may stay: what has changed since gets a new version.
The first line printed is the address for http, the second the one for https, whose certificate lies in SERVED.pem. Then
comes every request.

  --make               only make SERVED; a server that runs goes on with it
  --installed FOLDER   what the client has already: equal files are not offered
  --settings FROM TO   write the client's settings file TO: FROM with the addresses of this server
  --game PORT          where the server list sends players
  --port N             for http; otherwise a free one
  --slow N             files come at N bytes a second

A PUT makes a path misbehave until the next PUT: "PUT /chunk/config.zip?stop=1000". Its body, if it has one, is the new content.

  slow=N       N bytes a second             status=N       an error
  silent       no answer at all             redirect=URL   another address
  stop=N       cut after N bytes            page           a web page
  length=N     a wrong length, 0: none      archive=KIND   truncated, parent, absolute, control, long, checksum, lying,
  whole        ranges are ignored                          bomb, wrap, twice
  careless     If-Range is ignored          times=N        only the next N requests
"""
import argparse
import email.utils
import http.server
import io
import json
import os
import pathlib
import re
import signal
import ssl
import subprocess
import sys
import threading
import time
import urllib.parse
import xml.etree.ElementTree

import ServedFolder
from Hostile import hostile

PAGE = b'<html><body>Please log in to this network.</body></html>'
NOTICE = '欢迎来到{007春风}！\\n今日更新：\\n1. 村庄开放，老村长等着各位侠客。\\n2. 小心村外的狼。'
WORDS = '春风 夏雨 秋月 冬雪 朝霞 晚晴 青山 碧水 白云 明月 长虹 飞星'.split()
NUMBERS = '一 二 三 四 五 六 七 八 九 十 十一 十二'.split()


def servers(port):
    """Twelve servers, the highest id first, in three areas and all states."""
    for n, (number, word) in enumerate(zip(NUMBERS, WORDS)):
        yield {'autoId': n + 1, 'serverId': 12 - n, 'serverName': f'{number}区 {word}', 'status': n % 3, 'gateIp': '127.0.0.1',
               'gatePort': port, 'recharge': 0, 'zoneId': n // 4 + 1, 'zoneName': ['东方', '南海', '西山'][n // 4], 'mergeSid': 12 - n}


class Server(http.server.ThreadingHTTPServer):
    request_queue_size = 1000  # with the usual 5, some of many clients wait a second
    scheme, context = 'http', None

    def get_request(self):
        connection, address = super().get_request()
        if self.context:  # the handshake takes place in the client's own thread: a silent one must not hold up the others
            connection = self.context.wrap_socket(connection, server_side=True, do_handshake_on_connect=False)
        return connection, address

    def handle_error(self, request, address):
        if not isinstance(sys.exception(), OSError):  # clients may leave at any time
            super().handle_error(request, address)


class Handler(http.server.BaseHTTPRequestHandler):
    protocol_version = 'HTTP/1.1'
    disable_nagle_algorithm = True
    served, game, slow = None, 1, 0
    habits, lock = {}, threading.Lock()  # path -> how it misbehaves

    def do_PUT(self):
        address = urllib.parse.urlsplit(self.path)
        habit = dict(urllib.parse.parse_qsl(address.query, keep_blank_values=True))
        body = self.rfile.read(int(self.headers.get('Content-Length', 0)))
        with self.lock:
            self.habits[address.path] = habit | ({'body': body} if body else {})
        self.answer(204, b'')

    def do_HEAD(self):
        self.do_GET()

    def do_GET(self):
        print(' '.join([self.command, self.path, self.headers.get('Range', '')]).strip() + '\n', end='')
        path = urllib.parse.urlsplit(self.path).path
        habit = self.habit(path)
        if habit:
            self.close_connection = True
        if 'silent' in habit:
            self.rfile.read()
        elif 'status' in habit:
            self.answer(int(habit['status']), PAGE)
        elif 'redirect' in habit:
            self.answer(302, b'', Location=habit['redirect'])
        elif 'page' in habit:
            self.answer(200, PAGE)
        else:
            self.send_content(path, habit)

    def habit(self, path):
        with self.lock:
            habit = self.habits.get(path, {})
            if 'times' in habit:
                habit['times'] = int(habit['times']) - 1
                if habit['times'] == 0:
                    del self.habits[path]
            return habit

    def send_content(self, path, habit):
        content = self.content(urllib.parse.unquote(path), habit)
        if not content:
            self.answer(404, b'not here')
            return
        with content:
            size = content.seek(0, os.SEEK_END)
            tag, date = '', ''
            if isinstance(content, io.BufferedReader):
                state = os.fstat(content.fileno())
                tag, date = f'"{state.st_mtime_ns:x}-{size:x}"', email.utils.formatdate(state.st_mtime, usegmt=True)
            begin, end = 0, size
            if 'whole' not in habit and ('careless' in habit or self.headers.get('If-Range', tag) in (tag, date)):
                begin, end = self.range(size)
            if begin >= end and size:
                self.answer(416, b'', **{'Content-Range': f'bytes */{size}'})
                return
            self.send_response(206 if end - begin < size else 200)
            if habit.get('length') != '0':
                self.send_header('Content-Length', habit.get('length', end - begin))
            self.send_header('Accept-Ranges', 'bytes')
            if tag:
                self.send_header('ETag', tag)
                self.send_header('Last-Modified', date)
            if end - begin < size:
                self.send_header('Content-Range', f'bytes {begin}-{end - 1}/{size}')
            self.end_headers()
            if self.command == 'GET':
                self.send_bytes(content, begin, min(end, begin + int(habit.get('stop', size))), int(habit.get('slow', self.slow)))

    def range(self, size):
        """First byte and end of what is asked for. Several ranges at once count as none."""
        found = re.fullmatch(r'bytes=(\d*)-(\d*)', self.headers.get('Range', ''))
        if not found or found[0] == 'bytes=-':
            return 0, size
        if not found[1]:
            return max(0, size - int(found[2])), size
        return int(found[1]), min(size, int(found[2]) + 1) if found[2] else size

    def send_bytes(self, content, begin, end, slow):
        piece = max(1, slow // 10) if slow else end - begin
        while begin < end:
            content.seek(begin)  # sendfile only moves to an offset above 0
            self.connection.sendfile(content, begin, min(piece, end - begin))
            begin += piece
            if slow:
                time.sleep(piece / slow)

    def content(self, path, habit):
        """What a path holds, as an open file; none if there is nothing."""
        base = f'{self.server.scheme}://127.0.0.1:{self.server.server_port}'
        made = {'/pt': {'spid': 'local', 'resUrl': base + '/res', 'chunkUrl': base + '/chunk', 'clientVersion': '1.0.0',
                        'libVersion': '1.0.0'},
                '/servers': list(servers(self.game))}
        if 'body' in habit:
            return io.BytesIO(habit['body'])
        if path in made:
            return io.BytesIO(json.dumps(made[path], ensure_ascii=False).encode())
        if path == '/notice':
            return io.BytesIO(NOTICE.encode())
        file = (self.served / path.strip('/')).resolve()
        if not file.is_file() or not file.is_relative_to(self.served):
            return None
        return io.BytesIO(hostile(file.read_bytes(), habit['archive'])) if 'archive' in habit else open(file, 'rb')

    def answer(self, status, body, **headers):
        self.send_response(status)
        for name, value in headers.items():
            self.send_header(name, value)
        if status != 204:
            self.send_header('Content-Length', len(body))
        self.end_headers()
        if self.command != 'HEAD':
            self.wfile.write(body)

    def log_message(self, *_):
        pass


def secure(certificate):
    """A certificate made anew. Its key exists in memory alone."""
    made = subprocess.run(['openssl', 'req', '-x509', '-newkey', 'ec', '-pkeyopt', 'ec_paramgen_curve:prime256v1', '-nodes',
                           '-subj', '/CN=localhost', '-addext', 'subjectAltName=DNS:localhost,IP:127.0.0.1', '-days', '2',
                           '-keyout', '-'], capture_output=True, check=True).stdout
    certificate.write_bytes(made[made.index(b'-----BEGIN CERTIFICATE'):])
    context = ssl.SSLContext(ssl.PROTOCOL_TLS_SERVER)
    with os.fdopen(os.memfd_create('key'), 'wb') as memory:
        memory.write(made)
        memory.flush()
        context.load_cert_chain(f'/proc/self/fd/{memory.fileno()}')
    return context


def write_settings(source, target, address):
    tree = xml.etree.ElementTree.parse(source)
    for name, path in {'PTURL': '/pt', 'ServerURL': '/servers', 'NOTICEURL': '/notice'}.items():
        node = tree.find(name)
        if node is None:
            node = xml.etree.ElementTree.SubElement(tree.getroot(), name)
        node.text = address + path
    pathlib.Path(target).parent.mkdir(parents=True, exist_ok=True)
    tree.write(target, encoding='utf-8', xml_declaration=True)


def main():
    parser = argparse.ArgumentParser(usage=__doc__.split('usage: ')[1])
    parser.add_argument('--make', action='store_true')
    parser.add_argument('--installed')
    parser.add_argument('--settings', nargs=2)
    parser.add_argument('--game', type=int, default=1)
    parser.add_argument('--port', type=int, default=0)
    parser.add_argument('--slow', type=int, default=0)
    parser.add_argument('source')
    parser.add_argument('served')
    options = parser.parse_args()
    sys.stdout.reconfigure(encoding='utf-8', line_buffering=True)
    ServedFolder.make(options.source, options.served, options.installed)
    if options.make:
        return
    Handler.served, Handler.game, Handler.slow = pathlib.Path(options.served).resolve(), options.game, options.slow
    plain, safe = Server(('127.0.0.1', options.port), Handler), Server(('127.0.0.1', 0), Handler)
    safe.scheme, safe.context = 'https', secure(Handler.served.with_name(Handler.served.name + '.pem'))
    if options.settings:
        write_settings(*options.settings, f'http://127.0.0.1:{plain.server_port}')
    for number in signal.SIGTERM, signal.SIGINT:
        signal.signal(number, lambda *_: os._exit(0))  # an exception may land where none is passed on
    threading.Thread(target=safe.serve_forever, daemon=True).start()
    print(f'http://127.0.0.1:{plain.server_port}\nhttps://127.0.0.1:{safe.server_port}')
    plain.serve_forever()


if __name__ == '__main__':
    main()
