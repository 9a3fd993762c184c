"""Lanterns."""
import math
import numpy as np
from lib.catalogue import model
from lib.palette import DARK, LAMP, RUST, STEEL, colour
from lib.shapes import box, lathe, tube
from lib.space import move, turn
from lib.wear import wood


def lantern(m, at, size=1.0, flame=None):
    """Storm lantern; its glass glows. A part for the `flame` lets it be put out."""
    if flame is not None:
        lathe(m, [(0.10, 0.13), (0.13, 0.20), (0.12, 0.34), (0.08, 0.40)], DARK * 3, at=at @ np.diag([size, size, size, 1]), sides=10)
    lathe(m, [(0.16, 0), (0.17, 0.02), (0.17, 0.09), (0.13, 0.13)], RUST * 0.8, at=at @ np.diag([size, size, size, 1]), sides=10)
    lathe(
        m if flame is None else flame,
        [(0.11, 0.13), (0.15, 0.20), (0.14, 0.34), (0.09, 0.40)],
        [LAMP * 0.8, colour('#ffdc9c'), colour('#ffe6b0'), LAMP],
        at=at @ np.diag([size, size, size, 1]),
        sides=10,
        glow=1,
    )
    lathe(
        m, [(0.13, 0.40), (0.13, 0.43), (0.07, 0.50), (0.05, 0.55)], RUST * 0.8, at=at @ np.diag([size, size, size, 1]), sides=10
    )
    for a in (0, 2.1, 4.2):
        tube(
            m,
            [
                (math.cos(a) * 0.165, math.sin(a) * 0.165, 0.08),
                (math.cos(a) * 0.165, math.sin(a) * 0.165, 0.3),
                (math.cos(a) * 0.12, math.sin(a) * 0.12, 0.43),
            ],
            0.012,
            DARK * 2,
            at=at @ np.diag([size, size, size, 1]),
            sides=4,
        )
    tube(
        m,
        [(math.cos(a) * 0.17, 0, 0.45 + math.sin(a) * 0.22) for a in np.linspace(0, math.pi, 8)],
        0.012,
        STEEL * 1.4,
        at=at @ np.diag([size, size, size, 1]),
        sides=4,
    )


@model('Furniture/Lamp')
def _(m):
    """A lantern on an upturned crate."""
    for z, s in ((0.18, 1), (0.5, 0.96)):
        box(m, (0.8 * s, 0.7 * s, 0.30), wood(m.rng), at=move(0, 0, z) @ turn('z', 3), bevel=0.025)
    lantern(m, move(0, 0, 0.65), 1.5, m.part('Lamp_Flame'))


@model('Furniture/Lantern', dust=0)
def _(m):
    lantern(m, move(0, 0), 1.5)
