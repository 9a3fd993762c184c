"""Poles, wires and strings of lamps."""
import numpy as np
from lib.catalogue import model
from lib.palette import DARK, STEEL, WOOD, colour
from lib.shapes import ball, box, plank, rod, tube
from lib.space import move, sagging
from lib.wear import wood

BULB = colour('#ffe0a8')


def string_of_lamps(m, start, end, sag=1.2, every=1.7):
    """Every lamp hangs a little below the wire."""
    length = np.linalg.norm(np.subtract(end, start))
    steps = max(6, int(length))
    path = sagging(start, end, sag, steps + 1)
    tube(m, path, 0.022, DARK * 1.5, sides=4)
    count = max(2, int(length / every))
    for i in range(1, count):
        t = i / count
        x, y, z = sagging(start, end, sag, 101)[int(t * 100)]
        rod(m, (x, y, z - 0.16), (x, y, z), 0.06, DARK * 2, sides=6, bevel=0.01)
        ball(m, (x, y, z - 0.22), [0.12, 0.12, 0.13], BULB, level=1, glow=1)


@model('Buildings/Lights', dust=0)
def _(m):
    """Four cells long; the next piece goes on from the second post."""
    plank(m, (-4, 0, -0.1), (-3.95, 0, 5.6), 0.2, 0.2, wood(m.rng, 1.1), bevel=0.04, segments=2)
    string_of_lamps(m, (-3.95, 0, 5.45), (4, 0, 5.45), 0.9)


@model('Buildings/Post', dust=0.3)
def _(m):
    plank(m, (0, 0, -0.1), (0.06, 0, 5.7), 0.2, 0.2, wood(m.rng, 1.1), bevel=0.04, segments=3, wobble=0.02)


@model('Buildings/Post_Arm', dust=0.3)
def _(m):
    plank(m, (0.02, 0, 0), (-1.08, 0, 0), 0.12, 0.12, wood(m.rng, 1.1), bevel=0.02)


@model('Buildings/Power_Pole')
def _(m):
    rod(m, (0, 0, -0.2), (0.15, 0, 9.6), 0.22, WOOD * 1.2, sides=9, end_radius=0.15)
    for z, half in ((8.9, 1.5), (8.1, 1.1)):
        plank(m, (0.13 - half, 0, z), (0.13 + half, 0, z + 0.05), 0.2, 0.2, wood(m.rng))
        for x in (-half * 0.9, -half * 0.4, half * 0.4, half * 0.9):
            rod(m, (0.13 + x, 0, z + 0.1), (0.13 + x, 0, z + 0.42), 0.085, colour('#7da08f'), sides=8, end_radius=0.06)
    tube(
        m,
        [(1.2, 0, 9.3), (1.9, -0.2, 7), (2.1, -0.3, 3), (2.0, -0.6, 0.3), (2.6, -1.1, 0.06), (3.3, -0.8, 0.06)],
        0.035,
        DARK * 1.6,
        sides=4,
    )
    box(m, (0.5, 0.45, 0.8), STEEL, at=move(0.1, -0.35, 5.2), bevel=0.05)


@model('Buildings/Street_Lamp')
def _(m):
    """Bent, and still lit by someone."""
    rod(m, (0, 0, 0), (0, 0, 0.7), 0.28, STEEL * 0.8, sides=9, end_radius=0.22)
    tube(
        m,
        [(0, 0, 0.2), (0, 0, 3.5), (0.1, -0.1, 6.2), (0.9, -0.5, 7.5), (2.1, -1.0, 7.6)],
        [0.16, 0.13, 0.11, 0.09, 0.08],
        STEEL * 0.9,
        sides=8,
    )
    box(m, (0.95, 0.42, 0.2), STEEL * 1.2, at=move(2.4, -1.1, 7.55), bevel=0.06)
    box(m, (0.7, 0.28, 0.05), BULB, at=move(2.4, -1.1, 7.43), bevel=0.01, glow=1)
