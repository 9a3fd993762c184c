"""The faces that players choose from. Their hair, beard and skin stand beside the pictures, since the figure takes them too."""
import functools
import json
import os
from lib.catalogue import CONTENT
from lib.palette import LEATHER, RED, colour
from . import barber, cast
from .clothes import Bust, armour
from .head import Face
from .sitting import Sitter

FOLDER = os.path.join(CONTENT, 'Entities/Ava')
# By number: what makes each face its own, and how the head is held (nods, tilts, turns). Saves know a face by its number,
# so new ones go to the end.
FACES = {
    1: dict(age=0.35, jaw=1, ridge=0.9, smirk=0.8, lids=0.35, bushy=0.6, nose_width=0.5, iris='#4f6b7a', held=(2, -6, 20)),
    2: dict(age=0.1, cheekbones=1.2, slant=1.1, weight=-0.5, lips=0.7, bushy=-0.3, iris='#3a281a', held=(-2, 5, -18)),
    3: dict(age=1, weight=-0.7, long=0.7, nose=1.2, hook=0.9, lids=0.7, bushy=1, iris='#4a3420', held=(4, 2, 22)),
    4: dict(age=0.1, freckles=1.3, eyes=0.8, smile=0.9, hook=-1.2, weight=0.5, long=-0.7, apart=0.5, iris='#5f8a5c', held=(0, -7, -14)),
    5: dict(age=0, long=1, weight=-0.9, brows=(0.9, -0.2), nose_width=1, lips=0.9, eyes=0.4, iris='#3a2416', held=(-4, 3, 14)),
    6: dict(age=0.25, weight=1.3, smile=1, hook=-0.8, freckles=0.4, long=-0.4, eyes=0.2, iris='#6d8ea0', held=(1, 6, 16)),
    7: dict(age=0.6, weight=1.5, nose=0.5, nose_width=1.2, smile=0.7, lids=0.4, jaw=0.6, iris='#6d8590', held=(-2, -2, -19)),
    8: dict(age=0.45, long=0.9, cheekbones=1.1, lids=0.7, nose=0.7, hook=1.1, brows=(0.5, -0.3), iris='#4a3018', held=(-5, 0, 21)),
    9: dict(age=0.3, scar=(0.20, 0.46, 0.44, -0.34), brows=(-0.4, 1), jaw=1.2, ridge=0.8, nose_width=0.8, iris='#5d7a5c', stubble=0.8, held=(5, 0, 17)),
    10: dict(age=0, eyes=1.1, cheekbones=0.6, long=0.4, weight=-0.8, brows=(0.9, -0.5), nose=-0.6, ears=0.9, iris='#7a8fa0', held=(-1, 8, -12)),
    11: dict(age=0.55, weight=1.1, jaw=1.3, nose_width=1.5, lips=0.8, brows=(-0.3, 0.9), ridge=0.8, iris='#38261a', held=(4, 0, -18)),
    12: dict(age=0.5, weight=0.9, smile=0.9, lips=0.9, nose=0.7, bushy=0.5, iris='#4a2f1c', held=(0, -5, 15)),
    13: dict(age=1.2, nose=1.3, hook=0.8, lids=0.6, brows=(0.7, -0.9), bushy=1.3, weight=-0.4, iris='#6d8590', held=(2, 6, -20)),
    14: dict(age=0.1, cheekbones=1.4, long=0.6, lips=1, lids=0.5, slant=0.6, bushy=-0.5, iris='#35221a', held=(-6, -3, 19)),
    15: dict(age=0.25, freckles=1.2, nose=0.9, hook=-0.9, smile=1, ears=1.6, weight=-0.5, apart=-0.5, iris='#6f8a5c', held=(-1, 7, 14)),
    16: dict(age=0.45, jaw=0.9, lids=0.7, smile=-0.8, nose=0.6, brows=(-0.3, 0.6), scar=(-0.42, -0.12, -0.30, -0.50), iris='#4a3420', held=(3, 0, -17)),
    17: dict(age=0.25, ridge=1.3, jaw=1.4, chin=1.1, brows=(-0.5, 0.9), bushy=0.9, stubble=0.8, nose=0.3, iris='#4a3420', held=(5, -2, 20)),
    18: dict(age=0, weight=0.9, long=-0.9, eyes=1, freckles=1.4, hook=-1.3, brows=(0.8, -0.6), apart=0.6, iris='#5d8a90', held=(1, -6, -13)),
    19: dict(age=0.35, long=1.3, weight=-1, cheekbones=1.1, smirk=1, lids=0.5, brows=(0.6, 0.2), iris='#352216', held=(-5, 4, -20)),
    20: dict(age=1.1, weight=0.5, cheekbones=0.6, smile=0.9, brows=(0.4, -0.6), nose_width=0.9, iris='#4a3420', held=(2, 4, 16)),
    21: dict(age=0.6, weight=1.6, nose_width=1.3, hook=-1.1, smile=1, lids=0.3, ears=0.8, iris='#6d8ea0', held=(-2, -5, 13)),
    22: dict(age=0.3, jaw=0.8, smirk=1.1, nose=0.6, hook=0.5, grime=0.9, lids=0.5, bushy=0.5, iris='#5a4632', held=(2, 5, -19)),
    23: dict(age=0.45, ridge=1, nose=1.4, hook=1.5, brows=(-0.1, 0.8), weight=-0.6, bushy=0.8, iris='#4a3420', held=(0, 0, 23)),
    24: dict(age=0.55, nose=0.9, hook=0.9, long=0.8, brows=(-0.2, 0.9), cheekbones=0.9, smile=-0.5, freckles=0.6, iris='#6f8a4c', held=(3, -3, -16)),
    25: dict(age=0, weight=-0.9, freckles=1.4, ears=1.8, eyes=0.9, brows=(1, -0.8), hook=-0.8, long=0.3, chin=-0.8, iris='#5d8a90', held=(-3, -8, 12)),
    26: dict(age=0.3, weight=1.2, smile=1.1, lips=1.1, nose_width=1.1, long=-0.5, eyes=0.4, iris='#2e1d14', held=(0, 6, -15)),
    27: dict(age=0.8, long=1.2, weight=-1, lids=0.9, nose=1, bushy=0.6, brows=(0.4, -0.5), iris='#4a3420', held=(-4, -3, 18)),
    28: dict(age=0.9, weight=-0.8, long=0.6, cheekbones=1.2, lids=0.5, smile=-0.8, brows=(0.2, 0.4), iris='#7a8fa0', held=(-3, 0, 20)),
    29: dict(age=0.1, chin=1.1, jaw=0.9, cheekbones=0.9, smirk=-1, slant=0.4, stubble=0.5, lids=0.25, iris='#5f8aa0', held=(3, 5, -18)),
    30: dict(age=0.2, nose=-0.9, eyes=0.6, apart=0.9, brows=(-0.3, 0.8), weight=0.6, jaw=0.5, grime=0.7, iris='#5a4632', held=(6, 0, 14)),
    31: dict(age=0.6, ridge=1.4, jaw=1.1, lids=0.6, nose_width=1.3, scar=(0.05, 0.75, 0.30, 0.30), bushy=0.8, weight=0.5, iris='#4a3420', held=(4, -3, -21)),
    32: dict(age=1, weight=1, smile=1, lips=0.7, nose_width=1, eyes=0.2, iris='#38261a', held=(1, 5, 15)),
    33: dict(age=0.85, weight=-1.2, nose=1, cheekbones=1.4, brows=(0.8, -0.6), eyes=0.6, bushy=0.7, iris='#7fa0b0', held=(-2, -4, -17)),
    34: dict(age=0.1, long=-0.9, weight=1, eyes=0.8, smile=0.6, lips=0.5, hook=-1, iris='#6d8ea0', freckles=0.5, held=(2, -6, 17)),
    35: dict(age=0.35, weight=0.9, smile=1.2, nose_width=1.3, lips=1, ears=0.7, iris='#2e1d14', held=(-3, 5, -14)),
    36: dict(age=0.35, jaw=1.2, chin=0.9, brows=(-0.5, 1), nose=0.6, scar=(-0.22, 0.42, -0.46, -0.24), lids=0.3, iris='#5f7a5c', held=(5, 2, 19)),
    37: dict(age=1.1, weight=1.2, nose=0.9, nose_width=1.4, smile=0.8, bushy=1.2, lids=0.3, iris='#6d8590', held=(0, -5, 16)),
    38: dict(age=0.6, weight=-1, long=1.1, lids=0.8, nose=1.1, cheekbones=0.7, smile=-0.4, apart=-0.7, iris='#5a4632', held=(-5, 2, -20)),
    39: dict(age=0.15, slant=1.1, cheekbones=1.1, ridge=-0.8, brows=(0, 0.6), nose=-0.5, nose_width=0.6, lids=0.3, iris='#2e1d14', held=(2, -5, -16)),
}


# Those who come along are shown beside the player, under the names they have in levels.
COMPANIONS = {'ava_lidia': 'Lidia', 'ava_havel': 'Havel', 'ava_dog': 'Dog'}


def _nobody(bust, woman):
    """As somebody is dressed who was nobody before."""
    if woman:
        bust.shirt(colour('#3b665f'), neck=0.10)
        return
    bust.shirt(colour('#cfc6a8'), neck=0.10)
    bust.jacket(colour('#3f6a6c'))
    bust.strap(STRAP, LEATHER * 0.7)


def _stalker(bust, woman):
    if woman:
        return _dark_coat(bust)
    bust.shirt(colour('#b3a27a'), neck=0.10)
    bust.jacket(colour('#56684c'))
    bust.strap(STRAP, LEATHER * 0.6, studs=colour('#b08a40'))


def _dark_coat(bust):
    bust.shirt(colour('#8a3b30'), neck=0.10)
    bust.jacket(colour('#4a302a'), leather=True)
    bust.scarf(colour('#a83a30'), turns=2)


def _ranger(bust, woman):
    if not woman:
        return armour(bust)
    bust.shirt(colour('#c9bb94'), neck=0.10, collar=True)
    bust.jacket(colour('#8a6a3c'))


def _veteran(bust, woman):
    if not woman:
        return bust.poncho(colour('#8c3a2c'), colour('#d0ae62'))
    bust.shirt(colour('#a9a48f'), neck=0.10)
    bust.jacket(colour('#cdc8b4'))
    bust.strap(STRAP, RED)


def _op(bust, woman):
    bust.shirt(colour('#8a8780'), neck=0.10)
    bust.jacket(colour('#3f4a55'), leather=True)
    bust.scarf(colour('#c08a30'), turns=2)


def _spec(bust, woman):
    if woman:
        bust.shirt(colour('#cfc3a6'), neck=0.12)
        bust.apron(colour('#5f4230'))
        return
    bust.shirt(colour('#8c8452'), neck=0.05)
    bust.scarf(colour('#736c42'), turns=2, end=False)
    bust.strap([(0.95, -0.5, -2.8), (0.62, -0.4, -2.2), (0.5, 0.3, -1.7)], LEATHER * 0.6)


STRAP = [(-1.0, -0.5, -2.9), (-0.72, -0.45, -2.3), (-0.58, 0.3, -1.75)]
# Each past has clothes of its own, as the figure has.
PASTS = {'': _nobody, '_Stalker': _stalker, '_Ranger': _ranger, '_Veteran': _veteran, '_Op': _op, '_Spec': _spec}


def names():
    return [f'ava{number}{past}' for number in FACES for past in PASTS] + list(COMPANIONS)


@functools.lru_cache(1)
def _head(number):
    """Takes most of the time, and serves for all clothes."""
    with open(os.path.join(FOLDER, f'ava{number}.asset')) as file:
        looks = json.load(file)
    own = dict(FACES[number])
    held = own.pop('held')
    face = Face(skin=int(looks['skin'][-1]), woman=looks['gender'] == 'Female', seed=number + 40, **own)
    s = Sitter(face, looks['hairColor'], held)
    barber.cut(s, looks['hair'])
    barber.shave(s, looks['beard'])
    return s


def sit(name):
    if name in COMPANIONS:
        return cast.sit(COMPANIONS[name])
    number, _, past = name[3:].partition('_')
    s = _head(int(number))
    s.bust = Bust(s.face)
    PASTS['_' + past if past else ''](s.bust, s.face.woman)
    return s
