"""Bandage, medkit, syringe, pills and antidote."""
import numpy as np
from lib.palette import BONE, DARK, PAPER, STEEL, TEAL, colour, mix
from lib.shapes import box, lathe, loft, rod
from lib.space import move, turn
from .item import GLASS_BLUE, GLASS_BROWN, bottle, item

GREEN, WHITE = colour('#4f7350'), colour('#ddd8c4')


def cross(m, at, size, tint=WHITE):
    """A raised cross, facing up."""
    a, b = size / 2, size * 0.17
    outline = [(a, -b), (a, b), (b, b), (b, a), (-b, a), (-b, b), (-a, b), (-a, -b), (-b, -b), (-b, -a), (b, -a), (b, -b)]
    loft(m, [[(x, y, z) for x, y in outline] for z in (0, 0.01)], tint, at=at, smooth=False)


@item('Bandage')
def _(m):
    gauze = WHITE * 0.95
    rings = [
        (0.06, 0.02),
        (0.09, 0.0),
        (0.21, 0.0),
        (0.23, 0.02),
        (0.23, 0.20),
        (0.21, 0.22),
        (0.165, 0.21),
        (0.16, 0.225),
        (0.13, 0.21),
        (0.125, 0.225),
        (0.06, 0.21),
        (0.05, 0.18),
    ]
    lathe(m, rings, [gauze * (0.75 if i in (6, 8, 11) else 1) for i in range(len(rings))], sides=16, cap=DARK)
    strip = np.array([(0.0, -0.229), (0.2, -0.235), (0.36, -0.25), (0.44, -0.23)])
    low = [(x, y, 0.012) for x, y in strip]
    high = [(x, y - 0.015, z) for (x, y), z in zip(strip, (0.19, 0.17, 0.10, 0.05))]
    m.add(
        low + high,
        [[i, i + 1, i + 5, i + 4] for i in range(3)] + [[i + 4, i + 5, i + 1, i] for i in range(3)],
        gauze * 0.95,
        smooth=True,
    )


@item('Medkit')
def _(m):
    box(m, (0.66, 0.44, 0.24), GREEN, at=move(0, 0, 0.12), bevel=0.035)
    box(m, (0.68, 0.46, 0.10), GREEN * 1.15, at=move(0, 0, 0.275), bevel=0.035)
    cross(m, move(0, 0, 0.33), 0.26)
    cross(m, move(0, -0.226, 0.13) @ turn('x', 90), 0.15)
    for x in (-0.2, 0.2):
        box(m, (0.07, 0.03, 0.10), STEEL * 1.4, at=move(x, -0.235, 0.22), bevel=0.008)
    box(m, (0.22, 0.05, 0.035), DARK * 2, at=move(0, -0.255, 0.25), bevel=0.012)


@item('Syringe')
def _(m):
    at = turn('z', 24) @ move(0, 0, 0.075) @ turn('x', -90)
    amber = colour('#d39a35')
    lathe(
        m,
        [(0.045, -0.16), (0.062, -0.15), (0.062, 0.02), (0.062, 0.04), (0.062, 0.16), (0.03, 0.20), (0.022, 0.24)],
        [amber, amber, amber * 1.15, colour('#b9cbc9'), colour('#b9cbc9'), STEEL * 1.5, STEEL * 1.5],
        at=at,
        sides=10,
    )
    rod(m, (0, 0, 0.24), (0, 0, 0.44), 0.010, STEEL * 1.9, at=at, sides=5, bevel=0.003)
    rod(m, (0, 0, -0.32), (0, 0, -0.15), 0.018, STEEL * 1.6, at=at, sides=6, bevel=0.004)
    rod(m, (0, 0, -0.345), (0, 0, -0.315), 0.06, STEEL * 1.4, at=at, sides=9, bevel=0.01)
    box(m, (0.20, 0.05, 0.022), STEEL * 1.4, at=at @ move(0, 0, -0.16), bevel=0.008)


@item('Pills')
def _(m):
    lathe(m, [(0.14, 0), (0.155, 0.02), (0.155, 0.27), (0.12, 0.33)], GLASS_BROWN, sides=12)
    lathe(m, [(0.158, 0.06), (0.160, 0.07), (0.160, 0.22), (0.158, 0.23)], PAPER, sides=12, caps=(False, False))
    lathe(m, [(0.135, 0.32), (0.14, 0.33), (0.14, 0.42), (0.125, 0.435)], WHITE, sides=12, smooth=False)
    cross(m, move(0, -0.162, 0.145) @ turn('x', 90), 0.10, GREEN * 1.2)
    for x, y in ((0.26, -0.12), (0.31, -0.02), (0.22, -0.22)):
        lathe(m, [(0.03, 0), (0.04, 0.012), (0.04, 0.03), (0.03, 0.042)], colour('#c9a23f'), at=move(x, y), sides=8)


@item('Antidote')
def _(m):
    bottle(m, move(0, 0), 0.44, 0.12, GLASS_BLUE, label=mix(PAPER, TEAL, 0.15), cork=colour('#8a6a48'))


@item('Water')
def _(m):
    bottle(m, move(0, 0), 0.62, 0.155, colour('#86aab0'), label=BONE, neck=0.34, cork=colour('#9a7748'))
    box(m, (0.10, 0.012, 0.12), colour('#3f7fa6'), at=move(0, -0.158, 0.2) @ turn('y', 45), bevel=0.004)
