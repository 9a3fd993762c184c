"""Rocks from a pebble to a boulder, and stones in heaps."""
from lib.catalogue import model
from lib.palette import CONCRETE, DRY_GRASS, mix
from lib.shapes import rock


def _tone(m):
    return mix(CONCRETE, DRY_GRASS, m.rng.uniform(0.1, 0.6)) * 0.85


@model('Nature/Rock_1')
def _(m):
    rock(m, (0, 0, 0.05), 0.13, _tone(m))


@model('Nature/Rock_2')
def _(m):
    rock(m, (0, 0, 0.1), 0.28, _tone(m))


@model('Nature/Rock_3')
def _(m):
    rock(m, (0, 0, 0.18), 0.55, _tone(m))


@model('Nature/Rock_4')
def _(m):
    tone = _tone(m)
    rock(m, (0, 0, 0.35), 1.05, tone, level=2, flat=0.75)
    rock(m, (1.0, -0.5, 0.1), 0.4, tone)


@model('Nature/Rock_5')
def _(m):
    tone = _tone(m)
    rock(m, (0, 0, 0.8), 1.9, tone, level=2, flat=0.85, rough=0.34)
    rock(m, (1.6, -0.9, 0.3), 0.9, tone * 0.95, level=2)
    rock(m, (-1.5, -1.0, 0.15), 0.5, tone * 1.05)


@model('Nature/Stones')
def _(m):
    for _ in range(9):
        size = 0.06 + 0.2 * m.rng.random() ** 3
        rock(m, (m.rng.gauss(0, 0.35), m.rng.gauss(0, 0.35), size * 0.3), size, _tone(m), level=0 if size < 0.12 else 1)
