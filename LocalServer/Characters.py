"""The account's characters. What is theirs they find again, the next day too: the hero's attributes and bags, and those
variables of scripts that own() names."""
import atexit
import pickle
import sys
from copy import deepcopy

NEVER = '_connection'
roles = {}  # by number: (name, sex, level, job)
owners = {}  # where variables live: the hero, and each script
bare = {}  # by owner and name, what one has who was just made
first = {}  # the same of the town's own hero, with which all others begin
kept = {}  # the same of each character who has played


def own(**begins):
    """In a script: own(points=0)"""
    script = sys._getframe(1).f_globals
    owners[script['__name__']] = script
    bare.update({(script['__name__'], name): value for name, value in begins.items()})


def everything():
    own_things = {('hero', name) for name in vars(owners['hero'])} - {('hero', NEVER)}
    return deepcopy({(owner, name): values_of(owner)[name] for owner, name in {*bare} | own_things})


def values_of(owner):
    return vars(owners[owner]) if owner == 'hero' else owners[owner]


def remember():
    """Whoever has played keeps what he has."""
    hero = owners['hero']
    if not first:
        first.update(everything())
    if hero.role in roles:
        roles[hero.role] = hero.name, hero.sex, hero.level, hero.job
        kept[hero.role] = everything()


def play(role, made=False):
    """Another one from now on. Who was just made has nothing but what his job wears."""
    remember()
    known = kept.get(role, {})
    things = first | (bare if made or known.get(('hero', 'made')) else {}) | known
    last_item = owners['hero'].last_item
    for (owner, name), value in deepcopy(things).items():
        if owner in owners:  # it may be of an earlier version
            values_of(owner)[name] = value
    owners['hero'].last_item = max(last_item, owners['hero'].last_item)  # no two things have one number, whosever they are
    if role not in kept:
        owners['hero'].play(role, *roles[role])


def keep(file):
    """From the last time, and for the next one."""
    atexit.register(save, file)
    if not file.exists():
        return
    try:
        known, things = pickle.loads(file.read_bytes())
    except Exception as error:  # damaged, or a script has lost what it remembered
        print(f'{file} is put aside: {error}', file=sys.stderr)
        return file.replace(file.with_suffix('.aside'))
    roles.clear()
    roles.update(known)
    kept.update(things)


def save(file):
    remember()
    file.parent.mkdir(parents=True, exist_ok=True)
    half = file.with_suffix('.half')
    half.write_bytes(pickle.dumps((roles, {role: kept[role] for role in roles if role in kept})))
    half.replace(file)
