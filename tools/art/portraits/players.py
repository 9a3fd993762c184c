"""The faces that players choose from. Their hair, beard and skin stand beside the pictures, since the figure takes them too."""
import json
import os
from lib.catalogue import CONTENT
from lib.palette import LEATHER, colour
from . import barber, cast
from .head import Face
from .sitting import Sitter

FOLDER = os.path.join(CONTENT, 'Entities/Ava')
# By number: what makes each face its own. Saves know a face by its number, so new ones go to the end.
FACES = {
    1: dict(age=0.35, jaw=0.5, ridge=0.4, smirk=0.4, iris='#4f6b7a'),
    2: dict(age=0.15, cheekbones=0.6, slant=0.5, lips=0.2, brows=(0.2, 0.1), iris='#3a281a'),
    3: dict(age=0.75, nose=0.6, lids=0.3, weight=0.3, ridge=0.3, iris='#4a3420'),
    4: dict(age=0.2, freckles=1, eyes=0.4, smile=0.4, hook=-0.5, iris='#5f8a5c'),
    5: dict(age=0.05, long=0.4, weight=-0.4, brows=(0.3, 0), nose_width=0.4, lips=0.5, iris='#3a2416'),
    6: dict(age=0.2, weight=0.5, smile=0.7, hook=-0.4, freckles=0.3, iris='#6d8ea0'),
    7: dict(age=0.45, weight=0.8, nose_width=0.5, smile=0.3, iris='#6d8590', jaw=0.3),
    8: dict(age=0.3, long=0.5, cheekbones=0.8, lids=0.3, nose=0.4, hook=0.4, iris='#4a3018'),
    9: dict(age=0.3, scar=(0.20, 0.40, 0.44, -0.30), brows=(-0.2, 0.6), jaw=0.6, iris='#5d7a5c', stubble=0.6),
    10: dict(age=0.1, eyes=0.5, cheekbones=0.4, smirk=-0.6, brows=(0.3, 0), iris='#7a8fa0', long=0.2),
    11: dict(age=0.5, weight=0.4, jaw=0.8, nose_width=0.9, lips=0.4, brows=(0, 0.5), iris='#38261a'),
    12: dict(age=0.35, weight=0.4, nose=0.3, smile=0.5, lips=0.5, iris='#4a2f1c'),
    13: dict(age=0.95, nose=0.7, hook=0.5, lids=0.4, brows=(0.4, -0.3), iris='#6d8590'),
    14: dict(age=0.15, cheekbones=0.9, long=0.3, lips=0.6, lids=0.2, iris='#35221a'),
    15: dict(age=0.3, freckles=0.8, nose=0.3, hook=-0.3, smile=0.5, ears=0.8, iris='#6f8a5c'),
    16: dict(age=0.4, jaw=0.4, lids=0.35, smile=-0.2, nose=0.2, iris='#4a3420', scar=(-0.42, -0.12, -0.30, -0.50)),
    17: dict(age=0.25, ridge=0.8, jaw=0.9, chin=0.6, brows=(-0.3, 0.5), stubble=0.6, iris='#4a3420'),
    18: dict(age=0.05, weight=0.3, eyes=0.6, freckles=0.9, hook=-0.7, brows=(0.5, 0), iris='#5d8a90'),
    19: dict(age=0.25, long=0.7, weight=-0.6, cheekbones=0.6, smirk=0.6, iris='#352216'),
    20: dict(age=0.8, cheekbones=0.7, lips=0.2, smile=0.3, brows=(0.2, 0.2), iris='#4a3420'),
    21: dict(age=0.55, weight=1, nose_width=0.9, hook=-0.6, smile=0.5, iris='#6d8ea0'),
    22: dict(age=0.3, jaw=0.5, smirk=0.7, nose=0.2, grime=0.5, lids=0.2, iris='#5a4632'),
    23: dict(age=0.4, ridge=0.6, nose=0.8, hook=0.9, brows=(0, 0.4), iris='#4a3420'),
    24: dict(age=0.4, nose=0.4, hook=0.4, long=0.4, brows=(0, 0.4), cheekbones=0.5, iris='#6f8a4c'),
    25: dict(age=0.0, weight=-0.3, freckles=1, ears=1, eyes=0.4, brows=(0.6, 0), hook=-0.5, iris='#5d8a90'),
    26: dict(age=0.3, weight=0.7, smile=0.8, lips=0.7, nose_width=0.5, iris='#2e1d14'),
    27: dict(age=0.6, long=0.6, weight=-0.6, lids=0.5, nose=0.5, iris='#4a3420'),
    28: dict(age=0.6, weight=-0.3, long=0.3, cheekbones=0.7, lids=0.3, smile=-0.3, iris='#7a8fa0'),
    29: dict(age=0.15, chin=0.5, jaw=0.4, cheekbones=0.5, smirk=-0.5, iris='#5f8aa0', stubble=0.3),
    30: dict(age=0.2, nose=-0.3, eyes=0.3, brows=(-0.1, 0.4), weight=0.1, iris='#5a4632', grime=0.3),
    31: dict(age=0.5, ridge=0.9, jaw=0.7, lids=0.4, nose_width=0.7, scar=(0.05, 0.75, 0.30, 0.30), iris='#4a3420'),
    32: dict(age=0.75, weight=0.4, smile=0.6, lips=0.4, nose_width=0.5, iris='#38261a'),
    33: dict(age=0.65, weight=-0.7, nose=0.6, cheekbones=0.9, brows=(0.3, -0.2), iris='#7fa0b0'),
    34: dict(age=0.1, long=-0.4, weight=0.4, eyes=0.5, smile=0.3, iris='#6d8ea0', freckles=0.4),
    35: dict(age=0.35, weight=0.3, smile=0.8, nose_width=0.8, lips=0.6, iris='#2e1d14'),
    36: dict(age=0.3, jaw=0.6, chin=0.4, brows=(-0.2, 0.7), nose=0.3, scar=(-0.22, 0.36, -0.46, -0.20), iris='#5f7a5c'),
    37: dict(age=0.85, weight=0.5, nose=0.5, nose_width=0.8, smile=0.4, iris='#6d8590'),
    38: dict(age=0.45, weight=-0.5, long=0.6, lids=0.5, nose=0.5, cheekbones=0.4, iris='#5a4632'),
    39: dict(age=0.2, slant=0.6, cheekbones=0.7, ridge=-0.5, brows=(0.1, 0.3), nose=-0.2, iris='#2e1d14'),
}
YAWS, TILTS = (17, 12, 21, 15, 19), (2, -3, 4, 0, -2, 3, 1)


# Those who come along are shown beside the player, under the names they have in levels.
COMPANIONS = {'ava_lidia': 'Lidia', 'ava_havel': 'Havel', 'ava_dog': 'Dog'}


def names():
    return [f'ava{number}' for number in FACES] + list(COMPANIONS)


def sit(name):
    if name in COMPANIONS:
        return cast.sit(COMPANIONS[name])
    number = int(name[3:])
    with open(os.path.join(FOLDER, name + '.asset')) as file:
        looks = json.load(file)
    woman = looks['gender'] == 'Female'
    face = Face(skin=int(looks['skin'][-1]), woman=woman, seed=number + 40, **FACES[number])
    s = Sitter(face, looks['hairColor'], (1, TILTS[number % 7], YAWS[number % 5]))
    barber.cut(s, looks['hair'])
    barber.shave(s, looks['beard'])
    # As somebody is dressed who was nobody before.
    if woman:
        s.bust.shirt(colour('#3b665f'), neck=0.10)
    else:
        s.bust.shirt(colour('#cfc6a8'), neck=0.10)
        s.bust.jacket(colour('#3f6a6c'))
        s.bust.strap([(-1.0, -0.5, -2.9), (-0.72, -0.45, -2.3), (-0.58, 0.3, -1.75)], LEATHER * 0.7)
    return s
