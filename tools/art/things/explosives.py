"""Firebomb, pipe bomb and mine."""
from lib.palette import BONE, DARK, FIRE, LEATHER, OLIVE, RED, STEEL, mix
from lib.shapes import ball, box, lathe, rod, tube
from lib.space import move, turn
from lib.wear import rusty
from .item import GLASS_GREEN, bottle, item, lying


@item('Firebomb')
def _(m):
    bottle(m, move(0, 0), 0.56, 0.14, GLASS_GREEN, label=mix(RED, BONE, 0.25), neck=0.36)
    tube(
        m,
        [(0, 0, 0.5), (0.01, 0, 0.62), (0.07, -0.03, 0.69), (0.16, -0.05, 0.64), (0.20, -0.06, 0.54)],
        [0.04, 0.055, 0.06, 0.05, 0.025],
        BONE * 0.8,
        sides=7,
        flat=0.6,
    )
    tube(m, [(0.045, 0, 0.47), (-0.045, 0, 0.49)], 0.03, LEATHER, sides=5)


@item('PipeBomb')
def _(m):
    at = move(0, 0.3, 0.1) @ lying(0)
    lathe(m, [(0.085, 0), (0.085, 0.3), (0.085, 0.58)], rusty(STEEL, 0.4, 2, 4), at=at, sides=10)
    for z in (-0.02, 0.50):
        lathe(m, [(0.09, z), (0.112, z + 0.02), (0.112, z + 0.10), (0.09, z + 0.12)], STEEL * 0.75, at=at, sides=8, smooth=False)
    for z in (0.2, 0.36):
        lathe(
            m,
            [(0.088, z), (0.094, z + 0.01), (0.094, z + 0.05), (0.088, z + 0.06)],
            DARK * 2,
            at=at,
            sides=10,
            caps=(False, False),
        )
    tube(
        m,
        [(0, -0.28, 0.1), (0.03, -0.38, 0.14), (0.12, -0.44, 0.08), (0.2, -0.38, 0.03), (0.26, -0.44, 0.03)],
        0.014,
        BONE * 0.8,
        sides=5,
    )
    ball(m, (0.26, -0.44, 0.03), [0.02] * 3, FIRE, level=0)


@item('Mine')
def _(m):
    lathe(m, [(0.30, 0), (0.34, 0.03), (0.34, 0.10), (0.30, 0.13), (0.18, 0.135)], rusty(OLIVE * 1.3, 0.34, 7, 3), sides=18)
    lathe(m, [(0.16, 0.13), (0.17, 0.135), (0.17, 0.165), (0.15, 0.18)], mix(OLIVE, RED, 0.55) * 1.2, sides=14)
    rod(m, (0, 0, 0.17), (0, 0, 0.20), 0.05, STEEL * 1.3, sides=8, bevel=0.01)
    for a in range(0, 360, 60):
        box(m, (0.03, 0.12, 0.02), OLIVE * 0.8, at=turn('z', a) @ move(0, 0.24, 0.138), bevel=0.005)
    tube(m, [(0.33, 0, 0.08), (0.42, 0.03, 0.09), (0.44, 0.12, 0.05), (0.36, 0.14, 0.06)], 0.012, STEEL * 1.4, sides=4)


@item('TNT')
def _(m):
    """Three sticks and a clock that somebody misses."""
    for x, z in ((-0.105, 0.1), (0.105, 0.1), (0, 0.275)):
        lathe(m, [(0.095, 0), (0.1, 0.01), (0.1, 0.61), (0.095, 0.62)], RED * 1.1, at=move(x, 0.31, z) @ lying(0), sides=10, cap=BONE * 0.8)
    for y in (-0.2, 0.2):
        tube(m, [(-0.21, y, 0.04), (0.21, y, 0.04), (0.2, y, 0.17), (0.08, y, 0.37), (-0.08, y, 0.37), (-0.2, y, 0.17), (-0.21, y, 0.04)], 0.018, DARK * 2, sides=5)
    lathe(m, [(0.13, 0), (0.14, 0.02), (0.14, 0.06), (0.12, 0.08)], STEEL * 1.3, at=move(0, 0, 0.36), sides=14, cap=BONE)
    box(m, (0.015, 0.1, 0.012), DARK, at=move(0, 0.035, 0.445), bevel=0.003)
    tube(m, [(0.1, 0.08, 0.4), (0.16, 0.3, 0.42), (0.08, 0.4, 0.33), (0, 0.33, 0.28)], 0.014, LEATHER * 1.3, sides=5)
