"""The longest that another player or the server can say, in place of what a script says: so one sees what has no room."""
import re

NAME, TEXT = 7, 140  # letters
PLAYERS = '阿木 小青 石头 燕子 大牛'.split()  # who call themselves as they like
WIDEST = '石头'
COLOUR = '{001坏'  # where a window takes a name for more than that, its first letter stands alone
WORDS = re.compile(r'[\u4e00-\u9fff][\u4e00-\u9fff\uff00-\uffef\u3000-\u303f0-9 ]*')  # no codes, no paths
said = {}  # what stands for what: a client may send it back


def stretched(value):
    """Names have seven letters; whatever is longer goes on for several lines."""
    if isinstance(value, str) and WORDS.fullmatch(value):
        most = NAME if len(value) <= NAME and not re.search('[，。！？]', value) else TEXT
        long = (value * most)[:most]
        if value in PLAYERS:
            long = COLOUR + long[:4]  # as wide as seven
        if value == WIDEST:
            long = 'W' * 2 * NAME  # two Latin letters count as much as one of those
        said.setdefault(long, value)
        return long
    if isinstance(value, (list, tuple)):
        return type(value)(map(stretched, value))
    return value


def meant(value):
    return said.get(value, value) if isinstance(value, str) else value
