"""The radio camp: somebody listens here day and night."""
import math
import numpy as np
from lib.catalogue import model
from lib.mesh import Mesh
from lib.palette import CLOTH_GREEN, DARK, RED, RUST, STEEL, colour, mix
from lib.shapes import box, lathe, plank, rod, tube
from lib.sheets import cloth
from lib.space import move, turn
from lib.wear import rusty, wood
from things.instruments import radio_station
from things.stores import crate


def generator(m, at):
    """An engine and a dynamo on one frame, with a pull cord."""
    paint = mix(RED, RUST, 0.3)
    for x in (-0.55, 0.55):
        plank(m, (x, -0.45, 0.08), (x, 0.45, 0.08), 0.1, 0.1, STEEL * 0.8, at=at)
    box(m, (0.62, 0.6, 0.58), rusty(paint, 0.35, 4, 3), at=at @ move(-0.28, 0, 0.44), bevel=0.06)
    for i in range(5):
        box(m, (0.64, 0.5, 0.03), paint * 0.7, at=at @ move(-0.28, 0, 0.26 + i * 0.1), bevel=0.008)
    lathe(m, [(0.2, 0), (0.26, 0.05), (0.26, 0.45), (0.2, 0.5)], STEEL, at=at @ move(0.1, 0, 0.45) @ turn('y', 90), sides=12)
    box(m, (0.5, 0.34, 0.24), colour('#c9a23f'), at=at @ move(-0.2, 0, 0.88), bevel=0.06)
    rod(m, (-0.2, 0, 0.98), (-0.2, 0, 1.06), 0.07, DARK * 2, at=at, sides=8)
    tube(m, [(-0.6, 0.1, 0.5), (-0.8, 0.1, 0.55), (-0.85, 0.1, 1.1)], 0.05, RUST * 0.8, at=at, sides=7)


def mast(m, foot, height):
    """A lattice of three tubes, held by wires."""
    x, y = foot
    corners = [(x + math.cos(a) * 0.22, y + math.sin(a) * 0.22) for a in np.arange(3) * 2 * math.pi / 3]
    for cx, cy in corners:
        rod(m, (cx, cy, 0), (x + (cx - x) * 0.5, y + (cy - y) * 0.5, height), 0.035, STEEL * 1.2, sides=5)
    for i in range(int(height / 0.8)):
        a, b = corners[i % 3], corners[(i + 1) % 3]
        t, s = i * 0.8 / height, (i + 1) * 0.8 / height
        rod(
            m,
            (x + (a[0] - x) * (1 - t / 2), y + (a[1] - y) * (1 - t / 2), i * 0.8),
            (x + (b[0] - x) * (1 - s / 2), y + (b[1] - y) * (1 - s / 2), (i + 1) * 0.8),
            0.018,
            STEEL * 1.1,
            sides=4,
        )
    for z, half in ((height - 0.3, 1.1), (height - 0.9, 0.85), (height - 1.5, 0.6)):
        rod(m, (x - half, y, z), (x + half, y, z), 0.03, STEEL * 1.5, sides=5)
    box(m, (0.12, 0.12, 0.16), colour('#ff5a3a'), at=move(x, y, height + 0.08), bevel=0.03, glow=1)
    for a in (0.4, 2.5, 4.6):
        tube(m, [(x, y, height * 0.8), (x + math.cos(a) * 2.6, y + math.sin(a) * 2.6, 0)], 0.014, DARK * 2, sides=3)


@model('Buildings/Radio_Camp')
def _(m):
    """Two sets under a canvas, an aerial with a red light, a generator that coughs. Three by two cells; open towards the front."""
    corners = [(-2.5, -1.7, 3.6), (2.5, -1.7, 3.9), (2.6, 2.0, 2.7), (-2.6, 2.0, 2.5)]
    cloth(m, corners, CLOTH_GREEN * 1.2, sag=0.3, cells=(10, 7), fold=0.08)
    for x, y, z in corners:
        plank(m, (x * 1.01, y, -0.1), (x, y, z + 0.1), 0.14, 0.14, wood(m.rng))
    cloth(
        m,
        [(-2.6, 2.05, 0.1), (2.6, 2.05, 0.1), (2.6, 2.0, 2.7), (-2.6, 2.0, 2.5)],
        CLOTH_GREEN,
        sag=0,
        cells=(8, 3),
        fold=0.06,
        drop=(0, -1, 0),
    )
    desk = Mesh(m.rng)
    radio_station(desk)
    m.merge(desk, move(-0.5, 0.9))
    for i in range(4):
        plank(m, (-2.3, -1.0 + i * 0.42, 0.05), (2.3, -1.0 + i * 0.42, 0.05), 0.4, 0.08, wood(m.rng, 0.8))
    crate(m, move(1.75, 0.9) @ turn('z', -8), (1.0, 0.9, 0.8), CLOTH_GREEN)
    crate(m, move(-0.3, -0.55) @ turn('z', 14), (0.8, 0.7, 0.85))
    generator(m, move(3.5, -0.2) @ turn('z', 20))
    tube(m, [(3.1, 0, 0.4), (2.6, 0.5, 0.06), (1.6, 0.2, 0.1), (0.9, 0.8, 0.1), (0.6, 1.0, 1.7)], 0.025, DARK * 1.5, sides=4)
    mast(m, (-3.4, 1.2), 9)
    tube(m, [(-3.4, 1.2, 5), (-2.6, 1.4, 3.2), (-1.2, 1.3, 2.5)], 0.02, DARK * 1.5, sides=3)


@model('Furniture/Generator')
def _(m):
    generator(m, move(0, 0))
