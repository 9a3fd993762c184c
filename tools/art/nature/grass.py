"""Clumps of grass and reeds, small enough to be drawn by the thousand."""
import math
import numpy as np
from lib.catalogue import model
from lib.palette import DRY_GRASS, STRAW, colour


def blades(m, count, spread, height, tones, lean=(0.25, 0.7), width=0.05):
    """Blades of three triangles each, dark at the root. Tall ones stand in the middle."""
    m.material = 'Foliage'
    for _ in range(count):
        a, off = m.rng.uniform(0, 2 * math.pi), math.sqrt(m.rng.random())
        tall = m.rng.uniform(*height) * (1 - 0.35 * off)
        turned = a + m.rng.uniform(-0.5, 0.5)
        out = np.array([math.cos(turned), math.sin(turned), 0]) * m.rng.uniform(*lean) * tall
        side = np.array([-math.sin(turned), math.cos(turned), 0]) * width * m.rng.uniform(0.7, 1.3) * (0.7 + 0.5 * tall)
        root = np.array([math.cos(a) * off * spread, math.sin(a) * off * spread, -0.03])
        bend, tip = root + out * 0.35 + [0, 0, tall * 0.6], root + out + [0, 0, tall]
        tone = tones[m.rng.randrange(len(tones))] * m.rng.uniform(0.8, 1.2)
        m.add(
            [root - side, root + side, bend + side * 0.75, bend - side * 0.75, tip],
            [[3, 2, 1, 0], [4, 2, 3]],
            np.outer([0.5, 0.5, 1.05, 1.05, 1.5], tone),
        )


DRY = [STRAW * 1.05, DRY_GRASS * 1.1, colour('#8f8a55'), colour('#b7a56a')]
LOW = [colour(c) for c in ('#9a8d60', '#8a8052', '#77754a', '#a79a6b')]
TALL = [colour('#b7a56a'), STRAW, colour('#7f7f4c')]
PLAIN = dict(ground=False, dust=0, shade=False)


@model('Nature/Turf_A', **PLAIN)
def _(m):
    blades(m, 9, 0.30, (0.08, 0.20), LOW)


@model('Nature/Turf_B', **PLAIN)
def _(m):
    blades(m, 14, 0.42, (0.08, 0.24), LOW)


@model('Nature/Grass_A', **PLAIN)
def _(m):
    blades(m, 18, 0.30, (0.28, 0.62), DRY)


@model('Nature/Grass_B', **PLAIN)
def _(m):
    blades(m, 24, 0.40, (0.30, 0.74), DRY)


@model('Nature/Grass_C', **PLAIN)
def _(m):
    blades(m, 14, 0.24, (0.28, 0.62), DRY + LOW)


@model('Nature/Reeds_A', **PLAIN)
def _(m):
    blades(m, 20, 0.30, (0.7, 1.25), TALL, lean=(0.12, 0.45), width=0.044)


@model('Nature/Reeds_B', **PLAIN)
def _(m):
    blades(m, 26, 0.38, (0.55, 1.0), TALL, lean=(0.2, 0.6), width=0.044)
