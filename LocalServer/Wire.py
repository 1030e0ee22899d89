"""How messages look on the wire: values to bytes and back, by the formats in Commands.txt and Records.txt.

A message is a command's name or number, or a record's name, then its values. A list holds tuples, or plain values if its rows have one.
"""
import itertools
import pathlib
import re
import struct

HERE = pathlib.Path(__file__).resolve().parent
HEAD = struct.Struct('<IB3xB3xIii')  # size of all that follows it, module, function, command, socket, object
RECORD_COMMAND = 65280
COUNT = struct.Struct('<i')
FIXED = {'d': 'i', 'f': 'f', 'b': 'Bxxx', 'B': 'Bxxx', 't': 'hxx', 'l': 'q', 'F': 'd'}


class WireError(Exception):
    """The bytes do not fit their format, or the values don't."""


class Format:
    """A format such as "%d%s%[%l%b]", given letter by letter. Neighbours of fixed width are packed in one go."""

    def __init__(self, letters):
        self.letters = [Format(letters) if letter == '[' else letter for letter in iter(lambda: next(letters, ']'), ']')]
        self.steps = []
        for fixed, run in itertools.groupby(self.letters, FIXED.__contains__):
            run = list(run)
            self.steps += [(struct.Struct('<' + ''.join(map(FIXED.get, run))), len(run))] if fixed else [(step, 1) for step in run]

    def write(self, values):
        if len(values) != len(self.letters):
            raise WireError(f'{len(self.letters)} values are wanted, not {len(values)}')
        out, at = [], 0
        for step, count in self.steps:
            value = values[at]
            if isinstance(step, struct.Struct):
                out.append(step.pack(*values[at:at + count]))
            elif isinstance(step, Format):
                out.append(COUNT.pack(len(value)))
                out += [step.write((row,) if len(step.letters) == 1 else row) for row in value]
            else:
                text = value.encode() if isinstance(value, str) else value
                out.append(COUNT.pack(len(text)) + text + bytes(4 - len(text) % 4))
            at += count
        return b''.join(out)

    def read(self, data):
        values, end = self._read(data, 0)
        if end != len(data):
            raise WireError(f'{len(data) - end} bytes are left over')
        return values

    def _read(self, data, at):
        values = []
        for step, _ in self.steps:
            if isinstance(step, struct.Struct):
                values += take(step, data, at)
                at += step.size
                continue
            count, = take(COUNT, data, at)
            at += 4
            if count < 0 or count > len(data) - at:
                raise WireError(f'a count of {count} in front of {len(data) - at} bytes')
            if isinstance(step, Format):
                rows = []
                for _ in range(count):
                    row, at = step._read(data, at)
                    rows.append(row[0] if len(row) == 1 else row)
                values.append(rows)
            else:
                values.append(as_text(data[at:at + count]) if step == 's' else data[at:at + count])
                at += count // 4 * 4 + 4
        return tuple(values), at


def format_of(text):
    return Format(iter(text.replace('%', '')))


def take(step, data, at):
    if at + step.size > len(data):
        raise WireError(f'{len(data) - at} bytes are left where {step.size} are wanted')
    return step.unpack_from(data, at)


def as_text(data):
    try:
        return data.decode()
    except UnicodeDecodeError:
        return data


class Command:
    def __init__(self, number, module, function, by_client, by_server, secret=''):
        self.number, self.module, self.function = int(number), int(module), int(function)
        self.by_client, self.by_server = format_of(by_client.strip('-')), format_of(by_server.strip('-'))
        self.secret = {int(place) for place in secret.split(',') if place}


class Record:
    def __init__(self, number, name, *fields):
        self.number, self.name = int(number), name
        kinds, names = fields[::2], fields[1::2]
        self.secret = {place for place, field in enumerate(names, 1) if field.endswith('*')}
        self.names = [field.strip('*') for field in names]
        self.row = '%[' + ''.join(RECORDS[kind].row if kind in RECORDS else '%' + kind for kind in kinds) + ']'
        self.format = format_of('%d' + self.row)
        self.zeros = [[] if kind in RECORDS else '' if kind == 's' else 0 for kind in kinds]

    def values(self, values, fields):
        """The parameters of its message; what isn't given is zero."""
        given = dict(zip(self.names, values, strict=False)) | fields
        if len(values) > len(self.names) or given.keys() - set(self.names):
            raise WireError(f'{self.name} has the fields {self.names}')
        row = tuple(given.get(name, zero) for name, zero in zip(self.names, self.zeros))
        return self.number, [row[0] if len(row) == 1 else row] if row else []


def lines(name):
    return [line.split() for line in (HERE / name).read_text().splitlines() if line[0] != '#']


COMMANDS = {command.number: command for command in (Command(*line) for line in lines('Commands.txt'))}
NAMED = (HERE.parent / 'Classes/ClientNet/Source/CommandList.inl').read_text()
NUMBERS = {'CMD_' + name if name.isdigit() else name: int(number) for number, name in re.findall(r'^COMMAND\((\d+), (\w+)\)', NAMED, re.M)}
RECORDS = {}
for line in lines('Records.txt'):
    RECORDS[line[1]] = Record(*line)
RECORDS_BY_ID = {record.number: record for record in RECORDS.values()}
MESSAGES = [number for number in COMMANDS if number != RECORD_COMMAND] + list(RECORDS)


def packet(what, *values, **fields):
    """What the server sends."""
    return _packet('by_server', what, values, fields)


def request(what, *values, **fields):
    """What a client sends."""
    return _packet('by_client', what, values, fields)


def _packet(side, what, values, fields):
    if what in RECORDS:
        record, command = RECORDS[what], COMMANDS[RECORD_COMMAND]
        data = record.format.write(record.values(values, fields))
    else:
        if NUMBERS.get(what, what) not in COMMANDS:
            raise WireError(f'there is no command {what}')
        command = COMMANDS[NUMBERS.get(what, what)]
        data = getattr(command, side).write(values)
    return HEAD.pack(len(data) + 20, command.module, command.function, command.number, 0, 0) + data


def message(data, side='by_client'):
    """The message of a whole packet. Whatever its sender would not have written the same way is an error."""
    number = HEAD.unpack_from(data)[3]
    if number not in COMMANDS:
        raise WireError(f'there is no command {number}')
    if number == RECORD_COMMAND:
        found = _record(data)
    else:
        found = number, *getattr(COMMANDS[number], side).read(data[24:])
    right = _packet(side, found[0], found[1:], {})
    if right != data:
        at = next((at for at, pair in enumerate(zip(right, data)) if pair[0] != pair[1]), len(right))
        raise WireError(f'{number}: byte {at} is not as it should be')
    return found


def _record(data):
    number, = take(COUNT, data, 24)
    if number not in RECORDS_BY_ID:
        raise WireError(f'there is no record {number}')
    record = RECORDS_BY_ID[number]
    rows = record.format.read(data[24:])[1]
    if not rows:
        return record.name,
    return record.name, *(rows[0] if len(record.names) != 1 else rows)


def sample(what, side='by_server'):
    """A message with made-up values: two rows in each list, texts of every length that the padding knows."""
    if what not in RECORDS:
        return what, *_sample(getattr(COMMANDS[what], side))
    rows = _sample(RECORDS[what].format)[1]
    return what, *(rows[:1] if len(RECORDS[what].names) == 1 else rows[0])


def _sample(format):
    values = {'d': -7, 'f': 0.5, 'b': 200, 'B': 1, 't': -300, 'l': 1 << 40, 'F': 0.1, 'm': b'\0\xff'}
    found = []
    for place, letter in enumerate(format.letters):
        if isinstance(letter, Format):
            row = _sample(letter)
            found.append([row[0] if len(row) == 1 else row] * 2)
        else:
            found.append('阿木12'[:place % 5] if letter == 's' else values[letter])
    return tuple(found)


def shown(what, *values, **fields):
    """A message as one would write it in Python, secret texts as stars."""
    secret = (RECORDS[what] if what in RECORDS else COMMANDS[NUMBERS.get(what, what)]).secret
    if what in RECORDS:
        secret = {RECORDS[what].names[place - 1] for place in secret} | secret
    parts = [repr(what)] + [_shown(value, place in secret) for place, value in enumerate(values, 1)]
    return ', '.join(parts + [f'{name}={_shown(value, name in secret)}' for name, value in fields.items()])


def _shown(value, secret):
    if secret and isinstance(value, (str, bytes)):
        return "'***'"
    return f'<{len(value)} bytes>' if isinstance(value, bytes) and len(value) > 100 else repr(value)
