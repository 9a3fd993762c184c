"""Bushes, thistles and what grows on damp ground."""
import math
import numpy as np
from lib.catalogue import model
from lib.fallback import violet_tag
from lib.palette import ANOMALY, STRAW, WOOD, colour
from lib.shapes import lathe, rock, tube
from lib.space import apply, move, turn
from .grass import DRY, blades


def bush(m, size, leaf, twigs=22):
    """Twigs from one root with small leaves near their ends."""
    for _ in range(twigs):
        a, lean, length = m.rng.uniform(0, 6.28), m.rng.uniform(0.2, 1.1), size * m.rng.uniform(0.7, 1.25)
        tip = np.array([math.cos(a) * math.sin(lean), math.sin(a) * math.sin(lean), math.cos(lean)]) * length
        m.material = 'Standard'
        tube(m, [(0, 0, 0), tip * 0.5 + [0, 0, 0.05], tip], [0.04 * size, 0.028 * size, 0.012], WOOD * 0.9, sides=3, smooth=False)
        m.material = 'Foliage'
        for _ in range(7):
            at = tip * m.rng.uniform(0.4, 1.08) + np.array([m.rng.uniform(-0.15, 0.15) for _ in range(3)]) * size
            shape = np.array([(0, 0, 0), (0.05, 0.09, 0.01), (0, 0.21, 0), (-0.05, 0.09, 0.01)]) * size * m.rng.uniform(0.8, 1.5)
            m.add(
                apply(turn('z', m.rng.uniform(0, 360)) @ turn('x', m.rng.uniform(-40, 40)), shape) + at,
                [[0, 1, 2, 3]],
                leaf * m.rng.uniform(0.8, 1.35),
            )
    blades(m, 26, 0.42 * size, (0.4 * size, 0.75 * size), DRY)


@model('Nature/Bush_A', dust=0)
def _(m):
    bush(m, 1.1, colour('#7a7048'))


@model('Nature/Bush_B', dust=0)
def _(m):
    bush(m, 0.8, colour('#62643c'), 16)


@model('Nature/Bush_Dry', dust=0)
def _(m):
    bush(m, 1.0, colour('#8a6a42'), 18)


@model('Nature/Thistles', dust=0)
def _(m):
    blades(m, 18, 0.3, (0.3, 0.6), DRY)
    m.material = 'Standard'
    for _ in range(5):
        x, y, z = m.rng.uniform(-0.3, 0.3), m.rng.uniform(-0.3, 0.3), m.rng.uniform(0.7, 1.2)
        tube(m, [(x * 0.5, y * 0.5, 0), (x, y, z)], 0.018, STRAW * 0.8, sides=4)
        lathe(
            m,
            [(0.03, 0), (0.08, 0.05), (0.07, 0.1), (0.1, 0.17), (0.02, 0.15)],
            [STRAW * 0.7, STRAW * 0.8, STRAW, ANOMALY * 0.8, ANOMALY],
            at=move(x, y, z - 0.04),
            sides=7,
        )


@model('Nature/Fallback')
def _(m):
    rock(m, (0, 0, 0.15), 0.4, colour('#8a8780'))
    violet_tag(m, move(0.1, -0.1, 0.4), 2)
