"""The music of the login window, played on strings, and short sounds."""

import wave
from array import array
from math import exp, pi, sin
from random import Random

from Write import ROOT, table

RATE = 22050
chance = Random(4)


def save(name, samples, loudness=0.8):
    """As WAV, also where the client asks for an mp3: it goes by the content, and these bytes are the same everywhere."""
    loudest = max(map(abs, samples))
    path = ROOT / name
    path.parent.mkdir(parents=True, exist_ok=True)
    with wave.open(str(path), "wb") as file:
        file.setparams((1, 2, RATE, 0, "NONE", ""))
        file.writeframes(array("h", (round(s / loudest * loudness * 32767) for s in samples)).tobytes())


def string(pitch, seconds, soft=0.5):
    """A plucked string: noise that runs round and wears off."""
    length = round(RATE / pitch)
    wire = [chance.uniform(-1, 1) for _ in range(length)]
    for _ in range(round(6 * soft)):
        wire = [(wire[n - 1] + wire[n]) / 2 for n in range(length)]
    sound = []
    for n in range(round(seconds * RATE)):
        at = n % length
        sound.append(wire[at])
        wire[at] = 0.998 * (wire[at] + wire[(at + 1) % length]) / 2
    return sound


def mix(whole, sound, second, loudness):
    """What rings on at the end is heard at the beginning: the music runs in a circle."""
    start = round(second * RATE)
    for n, sample in enumerate(sound):
        whole[(start + n) % len(whole)] += sample * loudness


NOTES = {"G2": 98.0, "A2": 110.0, "B2": 123.5, "D3": 146.8, "A3": 220.0, "D4": 293.7, "E4": 329.6, "F4": 370.0, "A4": 440.0,
         "B4": 493.9, "D5": 587.3, "E5": 659.3}
MELODY = "A4 . B4 A4 F4 . E4 . D4 . E4 F4 A4 . . D5 B4 . D5 E5 D5 . B4 . A4 F4 E4 F4 D4 . . .".split()
BASS = "D3 A3 B2 A3 G2 D3 D3 A3 G2 D3 B2 A3 A2 A3 D3 A3".split()
BEAT = 0.55

music = [0.0] * round(len(MELODY) * BEAT * RATE)
for n, note in enumerate(MELODY):
    if note != ".":
        mix(music, string(NOTES[note], 2.6), n * BEAT + chance.uniform(0, 0.02), 0.9)
for n, note in enumerate(BASS):
    mix(music, string(NOTES[note], 3, 1), n * 2 * BEAT, 0.7)
for echo, loudness in (0.19, 0.28), (0.41, 0.18):
    dry = list(music)
    mix(music, dry, echo, loudness)
save("music/map/denglu.mp3", music, 0.7)


def bell(pitch, seconds, *overtones):
    return [sum(sin(2 * pi * pitch * over * n / RATE) / over * exp(-n / RATE * over * 3 / seconds) for over in (1, *overtones))
            for n in range(round(seconds * RATE))]


def swing(seconds, *, deep):
    """Steel through the air."""
    sound, last = [], 0.0
    for n in range(round(seconds * RATE)):
        t = n / RATE / seconds
        last += (chance.uniform(-1, 1) - last) * (0.08 if deep else 0.3) * (0.3 + sin(pi * t))
        sound.append(last * sin(pi * t) ** 2)
    return sound


def heartbeat(seconds):
    """Two thumps, and silence until the next."""
    def thump(begins, loud):
        return lambda t: loud * sin(2 * pi * 62 * (t - begins)) * exp(-(t - begins) * 22) if t > begins else 0
    beats = thump(0, 1), thump(0.22, 0.7)
    return [sum(beat(n / RATE) for beat in beats) for n in range(round(seconds * RATE))]


click = [a * 0.5 + b for a, b in zip(string(880, 0.09), bell(1320, 0.09, 2.7))]
save("Sound/click.wav", click, 0.5)
save("Sound/gong.wav", bell(196, 1.6, 2.4, 3.9, 5.2))
save("Sound/sword.wav", swing(0.45, deep=False))
save("Sound/axe.wav", swing(0.6, deep=True))
save("Sound/spell.wav", bell(988, 1.0, 1.5, 2.01))
save("Sound/frost.wav", bell(1318, 1.1, 1.34, 2.7))
save("Sound/zither.wav", string(440, 1.2))
save("Sound/lute.wav", string(587, 1.2, 0.2))
save("Sound/forged.wav", bell(784, 0.9, 1.5, 2.0, 3.0))
save("Sound/broken.wav", bell(146, 0.5, 1.41, 2.6))
save("Sound/danger.wav", heartbeat(1.5))
save("Sound/dying.wav", heartbeat(0.7))


def burst(seconds):
    """A cracker: a blow, and paper that flies."""
    sound, last = [], 0.0
    for n in range(round(seconds * RATE)):
        t = n / RATE
        last += (chance.uniform(-1, 1) - last) * (0.5 * exp(-t * 9) + 0.05)
        sound.append((last * 1.6 + sin(2 * pi * (70 + 90 * exp(-t * 30)) * t)) * exp(-t * 11))
    return sound


# In the air: quick, light, and round and round.
REEL = "D4 F4 A4 F4 B4 A4 F4 A4 D5 B4 A4 F4 E4 F4 A4 . D4 F4 A4 D5 E5 D5 B4 A4 F4 A4 F4 E4 D4 E4 D4 .".split()
STEPS = "D3 A3 D3 A3 G2 D3 A2 A3 D3 A3 B2 A3 G2 A2 D3 A3".split()
QUICK = 0.2
air = [0.0] * round(2 * len(REEL) * QUICK * RATE)
for n, note in enumerate(REEL * 2):
    if note != ".":
        mix(air, string(NOTES[note] * (2 if n >= len(REEL) and n % 4 == 0 else 1), 0.9, 0.2), n * QUICK, 0.9)
for n, note in enumerate(STEPS * 2):
    mix(air, string(NOTES[note], 1.2, 1), n * 2 * QUICK, 0.8)
save("music/map/fly.mp3", air, 0.7)
save("Sound/burst.wav", burst(0.5), 0.6)

# ---- Drums, and a few notes, for a fight.

def drum(pitch, seconds):
    """Its tone falls as the skin comes to rest."""
    sound, turn = [], 0.0
    for n in range(round(seconds * RATE)):
        turn += 2 * pi * pitch * (1 + 1.4 * exp(-n / RATE * 24)) / RATE
        sound.append(sin(turn) * exp(-n / RATE * 9))
    return sound


DRUMS, STEP = "X..x..X.x..xX.x." * 2, 0.17
fight = [0.0] * round(len(DRUMS) * STEP * RATE)
for n, beat in enumerate(DRUMS):
    if beat != ".":
        mix(fight, drum(62 if beat == "X" else 96, 0.5), n * STEP, 1 if beat == "X" else 0.6)
for n, note in enumerate("D4 . D4 F4 A4 . F4 . E4 . E4 A4 B4 . A4 .".split()):
    if note != ".":
        mix(fight, string(NOTES[note], 1.2, 0.3), n * 2 * STEP, 0.5)
save("music/map/fight.mp3", fight, 0.7)

# ---- What is heard of him: a potion, coins, a new level; a step, a blow, a cry.

def rest(seconds):
    return [0.0] * round(seconds * RATE)


def gulp(pitch):
    """A bubble, whose tone rises."""
    return [sin(2 * pi * pitch * (1 + 4 * n / RATE) * n / RATE) * sin(pi * n / 2200) for n in range(2200)]


def together(*sounds):
    return [sum(sound[n] for sound in sounds if n < len(sound)) for n in range(max(map(len, sounds)))]


def rustle(seconds, hard):
    """Noise that is soon over: sand below a foot, cloth, a fist."""
    sound, last = [], 0.0
    for n in range(round(seconds * RATE)):
        last += (chance.uniform(-1, 1) - last) * hard
        sound.append(last * sin(pi * min(n / RATE / seconds * 4, 0.5)) * exp(-n / RATE / seconds * 5))
    return sound


def cry(pitch, seconds):
    """Ah! The tone falls, and of its overtones those ring that a mouth lets out."""
    sound, turn = [], 0.0
    for n in range(round(seconds * RATE)):
        t = n / RATE / seconds
        tone = pitch * (1.15 - 0.4 * t)
        turn += 2 * pi * tone / RATE
        rings = (exp(-((tone * over - 750) / 260) ** 2) + 0.6 * exp(-((tone * over - 1200) / 320) ** 2) for over in range(1, 13))
        sound.append(sum(sin(turn * over) * loud for over, loud in enumerate(rings, 1)) * sin(pi * min(t * 5, 0.5)) * (1 - t) ** 1.5)
    return sound


MAN, WOMAN = 150, 270
HEARD = {
    2: ("drink", gulp(240) + rest(0.06) + gulp(280) + rest(0.05) + gulp(330), 0.4),
    3: ("coins", together(bell(2093, 0.4, 1.51, 2.3), rest(0.07) + bell(2637, 0.5, 1.47, 2.2)), 0.3),
    4: ("level", together(*(rest(0.11 * n) + bell(pitch, 1.2, 2, 3) for n, pitch in enumerate((587, 740, 880, 1175)))), 0.7),
    5: ("cry_man", cry(MAN, 0.22), 0.35),
    6: ("cry_woman", cry(WOMAN, 0.22), 0.35),
    7: ("fall_man", together(cry(MAN, 0.7), rest(0.4) + drum(58, 0.6)), 0.5),
    8: ("fall_woman", together(cry(WOMAN, 0.7), rest(0.4) + drum(58, 0.6)), 0.5),
    9: ("step", rustle(0.09, 0.25), 0.1),
    11: ("blade", swing(0.24, deep=False), 0.5),
    12: ("fist", swing(0.2, deep=True), 0.4),
    16: ("hit_man", together(rustle(0.12, 0.6), drum(110, 0.45)), 0.5),
    17: ("hit_woman", together(rustle(0.12, 0.7), drum(140, 0.45)), 0.5),
    23: ("arms", together(bell(1568, 0.35, 1.41, 2.83), rustle(0.15, 0.8)), 0.3),
    24: ("clothes", rustle(0.3, 0.4), 0.25),
}
for name, sound, loudness in HEARD.values():
    save(f"Sound/{name}.wav", sound, loudness)

table("sound.txt", "INT STRING STRING", (0, "music/map", "denglu.mp3"), (199, "music/map", "fight.mp3"), (99999, "music/map", "fly.mp3"),
      names="id folder file")
table("specialsound.txt", "INT STRING STRING",
      (1, "Sound", "click.wav"), *((id, "Sound", f"{name}.wav") for id, (name, _, _) in HEARD.items()),
      (31, "Sound", "forged.wav"),
      (32, "Sound", "broken.wav"),
      (34, "Sound", "danger.wav"),
      (35, "Sound", "dying.wav"),
      (37, "Sound", "burst.wav"),
      (38, "Sound", "sword.wav"),  # what a character to choose is heard by: warrior, mage, taoist, he and she
      (39, "Sound", "axe.wav"),
      (40, "Sound", "gong.wav"),
      (41, "Sound", "spell.wav"),
      (42, "Sound", "frost.wav"),
      (43, "Sound", "zither.wav"),
      (44, "Sound", "lute.wav"),
      names="id folder file")
