"""Rocks from a pebble to a boulder, and stones in heaps."""
from lib.catalogue import model
from lib.palette import CONCRETE, DRY_GRASS, mix
from lib.shapes import rock


def _tone(m):
    return mix(CONCRETE, DRY_GRASS, m.rng.uniform(.1, .6)) * .85


@model('Nature/Rock_1')
def _(m):
    rock(m, (0, 0, .05), .13, _tone(m))


@model('Nature/Rock_2')
def _(m):
    rock(m, (0, 0, .1), .28, _tone(m))


@model('Nature/Rock_3')
def _(m):
    rock(m, (0, 0, .18), .55, _tone(m))


@model('Nature/Rock_4')
def _(m):
    tone = _tone(m)
    rock(m, (0, 0, .35), 1.05, tone, level=2, flat=.75)
    rock(m, (1.0, -.5, .1), .4, tone)


@model('Nature/Rock_5')
def _(m):
    tone = _tone(m)
    rock(m, (0, 0, .8), 1.9, tone, level=2, flat=.85, rough=.34)
    rock(m, (1.6, -.9, .3), .9, tone * .95, level=2)
    rock(m, (-1.5, -1.0, .15), .5, tone * 1.05)


@model('Nature/Stones')
def _(m):
    for _ in range(9):
        size = .06 + .2 * m.rng.random() ** 3
        rock(m, (m.rng.gauss(0, .35), m.rng.gauss(0, .35), size * .3), size, _tone(m), level=0 if size < .12 else 1)
