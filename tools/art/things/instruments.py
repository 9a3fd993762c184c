"""Benches with radios and other delicate things."""
import math
import numpy as np
from lib.catalogue import model
from lib.palette import BONE, CLOTH_GREEN, DARK, OCHRE, PAPER, RED, RUST, STEEL, TEAL, WOOD, colour
from lib.shapes import ball, box, lathe, plank, rod, tube
from lib.space import move, turn
from lib.wear import wood
from .papers import sheet
from .tools import dial
from .furniture import table_top
from .lamps import lantern


@model('Furniture/Gear_Table')
def _(m):
    """A field radio, a map, a rifle on a cloth, tins: the bench of someone who repairs things."""
    table_top(m, 4.2, 1.76, 1.72)
    for s in (-1, 1):
        plank(m, (s * 1.6, -0.85, 0), (s * 1.5, 0.3, 1.67), 0.14, 0.12, wood(m.rng))
        plank(m, (s * 1.6, 0.85, 0), (s * 1.5, -0.3, 1.67), 0.14, 0.12, wood(m.rng))
        plank(m, (s * 1.55, -0.6, 0.7), (s * 1.55, 0.6, 0.7), 0.1, 0.08, wood(m.rng))
    top = 1.78
    box(m, (0.85, 0.5, 0.5), CLOTH_GREEN, at=move(-1.45, 0.25, top + 0.25) @ turn('z', 8), bevel=0.05)
    box(m, (0.72, 0.04, 0.36), DARK * 1.8, at=move(-1.42, -0.01, top + 0.25) @ turn('z', 8), bevel=0.01)
    for i in range(3):
        rod(m, (-1.65 + i * 0.2, -0.04, top + 0.17), (-1.65 + i * 0.2, -0.10, top + 0.17), 0.05, BONE, sides=7, bevel=0.01)
    tube(m, [(-1.75, 0.4, top + 0.5), (-1.8, 0.42, top + 1.5), (-1.9, 0.45, top + 2.3)], [0.02, 0.015, 0.01], STEEL, sides=5)
    sheet(m, move(-0.15, -0.26, top) @ turn('z', -4), (1.1, 0.72), PAPER, lines=3, curl=0.03, ink=RED)
    box(m, (1.4, 0.64, 0.015), colour('#5d4a58'), at=move(1.2, -0.34, top) @ turn('z', 3), bevel=0.004)
    rifle = move(1.15, -0.34, top + 0.07) @ turn('z', 94)
    box(m, (0.07, 0.5, 0.10), WOOD * 1.5, at=rifle @ move(0, 0.55, 0), bevel=0.02)
    box(m, (0.08, 0.42, 0.09), STEEL * 0.7, at=rifle @ move(0, 0.12, 0), bevel=0.015)
    rod(m, (0, -0.1, 0.01), (0, -0.72, 0.01), 0.025, STEEL * 0.7, at=rifle, sides=6)
    box(m, (0.6, 0.34, 0.34), colour('#4a5238'), at=move(1.5, 0.42, top + 0.17) @ turn('z', -10), bevel=0.03)
    box(m, (0.62, 0.1, 0.05), OCHRE, at=move(1.5, 0.42, top + 0.345) @ turn('z', -10), bevel=0.005)
    for x, y, tint in ((0.75, 0.35, RED), (0.95, 0.5, STEEL * 1.4), (0.62, 0.58, OCHRE), (0.2, 0.5, TEAL)):
        rod(m, (x, y, top), (x, y, top + 0.24), 0.1, tint, sides=9, bevel=0.015, cap=STEEL * 1.5)
    lantern(m, move(-0.35, 0.5, top))


def radio_station(m):
    """Two field sets, a microphone, headphones and a spool of wire on a table of ammunition boxes."""
    table_top(m, 2.8, 1.4, 1.66, 3)
    for x in (-1.0, 1.0):
        for z, tint in ((0.42, CLOTH_GREEN), (1.18, CLOTH_GREEN * 1.2)):
            box(
                m,
                (0.66, 1.15, 0.74),
                tint * m.rng.uniform(0.9, 1.1),
                at=move(x, 0, z) @ turn('z', m.rng.uniform(-4, 4)),
                bevel=0.04,
            )
    for x, w, tint in ((-0.72, 1.05, colour('#5f7257')), (0.42, 0.9, colour('#6d7478'))):
        box(m, (w, 0.62, 0.78), tint, at=move(x, 0.25, 2.11) @ turn('z', 3), bevel=0.05)
        box(m, (w - 0.14, 0.03, 0.62), DARK * 1.8, at=move(x, -0.065, 2.11) @ turn('z', 3), bevel=0.01)
        dial(m, move(x - w * 0.16, -0.09, 2.28) @ turn('x', 90), w * 0.44, 0.2, m.rng.uniform(-30, 30), 0.7)
        for i in range(3):
            rod(m, (x - 0.28 + i * 0.2, -0.08, 1.95), (x - 0.28 + i * 0.2, -0.15, 1.95), 0.055, BONE * 0.8, sides=8, bevel=0.012)
        box(
            m,
            (0.05, 0.02, 0.05),
            colour('#ff8a3a') if x < 0 else colour('#7fd45a'),
            at=move(x + w * 0.34, -0.085, 2.32),
            bevel=0.008,
            glow=1,
        )
    tube(m, [(-1.1, 0.45, 2.5), (-1.15, 0.48, 3.6), (-1.3, 0.5, 4.9)], [0.025, 0.018, 0.01], STEEL * 1.5, sides=5)
    tube(m, [(0.05, -0.3, 1.74), (0.05, -0.3, 1.95), (0.1, -0.35, 2.1)], 0.022, STEEL * 1.3, sides=6)
    ball(m, (0.12, -0.38, 2.15), (0.07, 0.07, 0.09), DARK * 2.2)
    tube(
        m,
        [(-0.5 + math.cos(a) * 0.16, -0.42, 1.74 + math.sin(a) * 0.2) for a in np.linspace(0, math.pi, 8)],
        0.02,
        DARK * 2,
        sides=5,
    )
    for s in (-1, 1):
        rod(m, (-0.5 + s * 0.16, -0.46, 1.78), (-0.5 + s * 0.16, -0.38, 1.78), 0.075, DARK * 2, sides=9, bevel=0.015)
    sheet(m, move(0.6, -0.42, 1.72) @ turn('z', 8), (0.5, 0.36), lines=5, curl=0.02)
    lathe(
        m,
        [(0.26, 0), (0.26, 0.04), (0.12, 0.05), (0.12, 0.26), (0.26, 0.27), (0.26, 0.31), (0.05, 0.31)],
        [STEEL, STEEL, RUST, RUST, STEEL, STEEL * 1.2, STEEL],
        at=move(1.15, -0.5, 1.72),
        sides=12,
    )


@model('Furniture/Radio_Station')
def _(m):
    radio_station(m)
