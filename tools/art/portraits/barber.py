"""Hair and beards under the names that the game has for them."""
import numpy as np
from lib.noise import smoothstep
from .hair import Groom, Style

CROWN = Groom.away_from((0, 0.30, 1.0))


def cut(s, name):
    """Gives a sitter one of the game's haircuts."""
    _CUTS[name](s)


def shave(s, name):
    for part in _BEARDS[name]:
        part(s)


def _faded(p):
    """Short at the sides and in the neck."""
    return 0.35 + 0.65 * smoothstep(0.0, 0.65, p[:, 2])


def _tied(s, lift=0.045, mess=0.06, **line):
    s.hair(Groom.towards((0, 0.55, 1.1)), Style(length=1.0, lift=lift, weight=0, thick=0.011, mess=mess), **line)


def _over_shoulder(s, side, thick):
    s.groom.tail(
        [
            (0, 0.95, 0.55),
            (0.45 * side, 1.0, 0.2),
            (0.85 * side, 0.55, -0.6),
            (0.80 * side, -0.20, -1.35),
            (0.74 * side, -0.62, -2.1),
        ],
        thick,
    )


def _crest(s):
    s.scalp = s.groom.scalp(sides=0.1)(s.points) * 0.55
    ridge = lambda p: (np.abs(p[:, 0]) < 0.14) * (p[:, 2] > 0.5) * 1.0
    s.groom.grow(
        ridge,
        Groom.along(0, 0.1, 1),
        Style(length=0.26, lift=0.5, weight=0, thick=0.013, guides=170, clump=0.9, spread=0.09, mess=0.12),
    )


def _bald(s):
    s.scalp = s.groom.scalp(receding=0.2)(s.points) * 0.22


def _swept(s):
    """Combed over from a parting, short at the sides."""
    s.hair(
        Groom.along(0.75, 0.75, -0.1), Style(length=0.62, lift=0.11, weight=0.05, thick=0.011, mess=0.08), cut=_faded, sides=0.08
    )


def _braids(s):
    s.hair(Groom.parted(0.0, 0.55, 0.55), Style(length=0.85, lift=0.05, weight=0.1))
    for side in (-1, 1):
        s.groom.braid(
            [
                (0.66 * side, 0.25, -0.35),
                (0.80 * side, 0.02, -0.85),
                (0.82 * side, -0.42, -1.5),
                (0.74 * side, -0.74, -2.1),
                (0.70 * side, -0.85, -2.7),
            ]
        )


def _wavy(s):
    s.hair(Groom.parted(0.16, 0.25, 0.6), Style(length=1.75, lift=0.13, steps=16, curl=0.07, waves=2.5, weight=0.35))


def _bouffant(s):
    _tied(s, 0.09, 0.10)
    s.groom.bun((0, 0.42, 1.22), (0.42, 0.38, 0.30))


def _bob(s):
    s.hair(Groom.parted(-0.12, 0.12, 0.8), Style(length=1.12, lift=0.12, steps=13, weight=0.45, mess=0.05, clump=0.35))


def _pony(s):
    _tied(s)
    _over_shoulder(s, 1, 0.17)


def _high_fringe(s):
    s.hair(Groom.towards((0, 0.55, 1.1)), Style(length=1.0, lift=0.05, weight=0, thick=0.011))
    s.groom.bun((0, 0.60, 1.02), (0.36, 0.30, 0.30))
    _fringe(s, 0.42, 0.55)


def _fringe(s, length, low, side=0.0):
    above = lambda p: (p[:, 1] < -0.35) * (p[:, 2] > low + 0.12) * (p[:, 2] < 1.05) * (np.abs(p[:, 0]) < 0.6) * 1.0
    s.groom.grow(above, Groom.along(side, -0.55, -0.8), Style(length=length, lift=0.12, weight=0.3, guides=110, mess=0.09))


def _long_fringe(s):
    s.hair(Groom.parted(0.0, 0.30, 0.75), Style(length=1.45, lift=0.10, steps=14, weight=0.45, mess=0.06))
    _fringe(s, 0.50, 0.62, 0.12)


def _curtains(s):
    s.hair(Groom.parted(0.0, 0.12, 0.75), Style(length=1.55, lift=0.11, steps=15, weight=0.4, mess=0.06, curl=0.02))


_CUTS = {
    'Hairless': _bald,
    'UniqueShort': lambda s: s.hair(CROWN, Style(length=0.38, lift=0.08), cut=_faded),
    'Businessman': _swept,
    'Facon': _crest,
    'Tail': lambda s: (_tied(s, sides=0.05), _over_shoulder(s, -1, 0.11)),
    'Girl_Wavy': _wavy,
    'Girl_Braids': _braids,
    'Girl_Bouffant': _bouffant,
    'Girl_Bob': _bob,
    'Girl_PonyTail': _pony,
    'Girl_HighBangs': _high_fringe,
    'Girl_MediumBangs': _long_fringe,
    'Girl_PartedBangs': _curtains,
}
_MOUSTACHE = lambda s: s.groom.moustache(0.30, 0.45)
_SHORT = lambda s: s.groom.beard(0.13)
_FULL = lambda s: s.groom.beard(0.36)
_BEARDS = {
    'Shaved': (),
    'Whiskers': (lambda s: s.groom.beard(0.16, sides_only=True),),
    'Mustache': (_MOUSTACHE,),
    'Beard': (_FULL,),
    'ShortBeard': (_SHORT,),
    'BeardAndMustache': (_FULL, _MOUSTACHE),
    'ShortBeardAndMustache': (_SHORT, lambda s: s.groom.moustache(0.22, 0.3)),
    'LongBeardAndMustache': (lambda s: s.groom.beard(0.8), lambda s: s.groom.moustache(0.42, 0.8)),
}
