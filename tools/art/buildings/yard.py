"""What makes a yard lived in: washing, awnings, tarpaulins, sandbags, the trader's stall."""
import math
import numpy as np
from lib.catalogue import model
from lib.noise import noise
from lib.palette import BONE, BRASS, LEATHER, OCHRE, RED, SACKING, STEEL, TEAL, WOOD, colour
from lib.shapes import box, lathe, loft, plank, rod, tube, tyre
from lib.sheets import cloth
from lib.space import apply, move, sagging, turn
from lib.wear import wood
from .huts import solar_panel, striped

TARP = colour('#566a6b')


@model('Buildings/Clothes_Line', dust=0.2)
def _(m):
    """Three cells between two poles."""
    start, end = np.array([-3, 0, 4.4]), np.array([3, 0, 4.2])
    for x, y, z in (start, end):
        plank(m, (x, y, -0.1), (x, y, z + 0.25), 0.15, 0.15, wood(m.rng), segments=2, wobble=0.02)
    line = sagging(start, end, 0.5, 41)
    tube(m, line[::5], 0.02, BONE * 0.7, sides=4)
    for t, tint, long, half in (
        (0.2, TEAL, 1.5, 0.08),
        (0.42, BONE, 1.2, 0.07),
        (0.62, RED, 1.6, 0.08),
        (0.80, colour('#b9a67c'), 1.1, 0.06),
    ):
        a, b = line[int((t - half) * 40)], line[int((t + half) * 40)]
        sway = m.rng.uniform(-0.25, 0.25)
        cloth(m, [a + [0, sway, -long], b + [0, sway * 0.6, -long], b, a], tint, sag=0, cells=5, fold=0.05, drop=(0, -1, 0))


@model('Buildings/Awning', dust=0.2)
def _(m):
    """Two cells wide, leans on a wall behind it."""
    striped(m, [(-2, 1, 4.2), (2, 1, 4.3), (2.1, -1.4, 3.4), (-2.1, -1.3, 3.3)])
    for x in (-2.1, 2.1):
        plank(m, (x, -1.35, -0.1), (x, -1.35, 3.5), 0.15, 0.15, wood(m.rng))


@model('Buildings/Tarp', dust=0.2)
def _(m):
    """Stretched over four poles of different height."""
    corners = [(-2, -2, 3.1), (2, -2, 3.5), (2, 2, 4.1), (-2, 2, 3.8)]
    cloth(m, corners, TARP, sag=0.5, cells=10, fold=0.08)
    for x, y, z in corners:
        plank(m, (x * 1.02, y * 1.02, -0.1), (x, y, z + 0.1), 0.14, 0.14, wood(m.rng))
        tube(m, [(x, y, z), (x * 1.5, y * 1.5, 0.05)], 0.018, BONE * 0.6, sides=3)
        rod(m, (x * 1.5, y * 1.5, -0.05), (x * 1.53, y * 1.53, 0.25), 0.04, WOOD, sides=5)


@model('Buildings/Solar_Panel')
def _(m):
    for x in (-0.9, 0.9):
        at = move(x, 0, 1.15) @ turn('x', 38)
        solar_panel(m, at)
        for px in (-0.6, 0.6):
            for py in (-0.8, 0.8):
                top = apply(at, [[px, py, -0.05]])[0]
                plank(m, (top[0], top[1] * 1.1, 0), top, 0.08, 0.08, STEEL)
    rod(m, (1.9, 0.6, 0), (1.9, 0.6, 0.55), 0.3, colour('#4f5a3c'), sides=8)
    tube(m, [(1.9, 0.6, 0.5), (1.6, 0.4, 0.7), (1.2, 0.3, 1.2)], 0.03, colour('#2a2a2b'), sides=4)


def sandbag(m, at, tint):
    """Seven rings; the ends are tied flat."""
    sections = (
        (-0.48, 0.16, 0.05),
        (-0.42, 0.25, 0.12),
        (-0.22, 0.30, 0.185),
        (0, 0.305, 0.19),
        (0.22, 0.30, 0.185),
        (0.42, 0.25, 0.12),
        (0.48, 0.16, 0.05),
    )
    a = np.arange(8) * math.pi / 4 + math.pi / 8
    rings = [[(x, math.cos(t) * w, math.sin(t) * h - 0.03 * (1 - abs(x) * 2)) for t in a] for x, w, h in sections]
    seed = m.rng.randrange(99)
    loft(m, rings, lambda p: tint * (0.85 + 0.3 * noise(p * 4 + seed, 1, 2))[:, None], at=at)


def sandbags(m, length, rows):
    count = int(length / 0.82)
    for row in range(rows):
        for i in range(count - row % 2):
            x = (i + 0.5 + row % 2 * 0.5) * length / count - length / 2
            sandbag(
                m,
                move(x + m.rng.uniform(-0.04, 0.04), m.rng.uniform(-0.07, 0.07), 0.17 + row * 0.3)
                @ turn('z', m.rng.uniform(-7, 7))
                @ turn('x', m.rng.uniform(-6, 6)),
                SACKING * m.rng.uniform(0.75, 1.1),
            )


@model('Furniture/Sandbags')
def _(m):
    """Two cells long, low enough to shoot over."""
    sandbags(m, 4, 4)


@model('Furniture/Sandbags_Low')
def _(m):
    sandbags(m, 3.2, 3)


@model('Furniture/Tyres')
def _(m):
    for i in range(3):
        tyre(
            m,
            at=move(m.rng.uniform(-0.07, 0.07), m.rng.uniform(-0.07, 0.07), 0.21 + i * 0.41) @ turn('y', 90) @ turn('x', i * 40),
        )


@model('Furniture/Tyre')
def _(m):
    tyre(m, at=move(0, 0, 0.21) @ turn('y', 90))


@model('Buildings/Trader_Stall')
def _(m):
    """Counter, goods, scales and a striped roof; the trader stands behind it at +y."""
    for x in (-1.9, 1.9):
        plank(m, (x, -1.2, -0.1), (x, -1.2, 3.7), 0.16, 0.16, wood(m.rng))
        plank(m, (x, 1.4, -0.1), (x, 1.4, 4.5), 0.16, 0.16, wood(m.rng))
    striped(m, [(-2.1, 1.5, 4.4), (2.1, 1.5, 4.5), (2.2, -1.9, 3.4), (-2.2, -1.8, 3.3)])
    for i in range(3):
        plank(m, (-2.1, -1.15 + i * 0.36, 1.75), (2.1, -1.15 + i * 0.36, 1.75), 0.34, 0.1, wood(m.rng, 1.1), segments=2)
    for x in np.linspace(-1.75, 1.75, 9):
        plank(m, (x, -1.2, 0.05), (x, -1.2, 1.7), 0.4, 0.08, wood(m.rng, 0.9), up=(0, 1, 0))
    plank(m, (-1.9, 1.35, 2.2), (1.9, 1.35, 2.2), 0.4, 0.08, wood(m.rng))
    for i, tint in enumerate((RED, TEAL, OCHRE, STEEL, BONE, colour('#5f7a3c'), LEATHER, BRASS)):
        lathe(m, [(0.12, 0), (0.14, 0.02), (0.14, 0.3), (0.08, 0.38)], tint, at=move(-1.6 + i * 0.44, 1.35, 2.24), sides=9)
    for x, tint in ((-1.5, OCHRE), (-0.85, RED), (1.5, colour('#7a8a4a'))):
        box(m, (0.58, 0.5, 0.22), wood(m.rng), at=move(x, -0.85, 1.92) @ turn('z', m.rng.uniform(-6, 6)), bevel=0.02)
        for _ in range(6):
            px, py = m.rng.uniform(-0.18, 0.18), m.rng.uniform(-0.14, 0.14)
            lathe(
                m,
                [(0.04, 0), (0.08, 0.05), (0.07, 0.1), (0.02, 0.13)],
                tint * m.rng.uniform(0.8, 1.25),
                at=move(x + px, -0.85 + py, 2.0),
                sides=6,
            )
    rod(m, (0.2, -0.8, 1.8), (0.2, -0.8, 2.45), 0.03, BRASS, sides=6)
    rod(m, (-0.15, -0.8, 2.4), (0.55, -0.8, 2.46), 0.02, BRASS, sides=5)
    for x, z in ((-0.15, 2.05), (0.55, 2.12)):
        lathe(m, [(0.02, 0), (0.15, 0.05)], BRASS * 1.2, at=move(x, -0.8, z), sides=9, caps=(True, False))
        lathe(m, [(0.15, 0.05), (0.02, 0.015)], BRASS * 0.8, at=move(x, -0.8, z), sides=9, caps=(False, True))
        tube(m, [(x - 0.13, -0.8, z + 0.05), (x, -0.8, 2.42), (x + 0.13, -0.8, z + 0.05)], 0.008, BONE, sides=3)
