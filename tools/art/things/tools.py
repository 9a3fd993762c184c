"""What people work with."""
import math
import numpy as np
from lib.palette import BONE, BRASS, DARK, LAMP, LEATHER, OCHRE, OLIVE, RED, RUST, STEEL, colour, mix
from lib.shapes import ball, box, lathe, loft, plank, rod, tube
from lib.space import move, turn
from lib.wear import wood
from .item import item


def gear(m, at, radius, teeth, height, tint):
    r = radius
    outline = []
    for i in range(teeth):
        for t, k in ((0.0, 0.80), (0.12, 1.0), (0.42, 1.0), (0.55, 0.80)):
            a = (i + t) * 2 * math.pi / teeth
            outline.append((math.cos(a) * r * k, math.sin(a) * r * k))
    ring = lambda k, z: [(x * k, y * k, z) for x, y in outline]
    loft(
        m,
        [ring(0.97, 0), ring(1, height * 0.15), ring(1, height * 0.85), ring(0.95, height)],
        tint,
        at=at,
        smooth=False,
        cap=tint * 1.15,
    )
    rod(m, (0, 0, height * 0.9), (0, 0, height * 1.25), r * 0.42, tint * 0.8, at=at, sides=10, bevel=0.01, cap=tint * 0.9)
    rod(m, (0, 0, height), (0, 0, height * 1.28), r * 0.2, DARK * 0.8, at=at, sides=8, bevel=0.002)


@item('Gears')
def _(m):
    gear(m, move(-0.08, 0.06), 0.24, 10, 0.085, BRASS * 0.9)
    gear(m, move(0.20, -0.14) @ turn('z', 12), 0.17, 9, 0.08, STEEL * 1.1)
    gear(m, move(0.12, 0.07, 0.085) @ turn('x', 10), 0.12, 8, 0.06, mix(STEEL, RUST, 0.5))


@item('Demo_Key')
def _(m):
    """On a ring, with a scrap of red cloth."""
    tint = mix(BRASS, RUST, 0.25)
    tube(m, [(math.cos(a) * 0.12 - 0.27, math.sin(a) * 0.12, 0.045) for a in np.arange(13) * math.pi / 6], 0.035, tint, sides=6)
    rod(m, (-0.15, 0, 0.045), (0.36, 0, 0.045), 0.032, tint, sides=8)
    for x, length in ((0.22, 0.13), (0.31, 0.17)):
        box(m, (0.05, length, 0.045), tint, at=move(x, -length / 2, 0.045), bevel=0.008)
    tube(m, [(-0.39, 0.02, 0.05), (-0.47, 0.12, 0.04), (-0.42, 0.26, 0.03)], 0.035, RED, sides=5, flat=0.4)


@item('Planks')
def _(m):
    """Three, with a rag round them."""
    for y, z, a in ((-0.15, 0.05, 2), (0.13, 0.05, -3), (-0.01, 0.14, 5)):
        plank(m, (-0.62, 0, 0), (0.62, 0, 0), 0.24, 0.08, wood(m.rng, 1.1), at=move(0, y, z) @ turn('z', a), bevel=0.012)
    tube(m, [(0.18, -0.3, 0.02), (0.19, -0.29, 0.12), (0.2, -0.12, 0.2), (0.2, 0.13, 0.2), (0.19, 0.28, 0.11), (0.18, 0.29, 0.02)], 0.04, RED, sides=5, flat=0.4)


@item('Matches')
def _(m):
    at = turn('z', -18)
    box(m, (0.46, 0.28, 0.11), RED * 1.1, at=at @ move(0, 0, 0.055), bevel=0.012)
    box(m, (0.24, 0.16, 0.008), OCHRE * 1.3, at=at @ move(0, 0, 0.112), bevel=0.002)
    box(m, (0.44, 0.012, 0.07), DARK * 1.6, at=at @ move(0, -0.142, 0.055), bevel=0.002)
    box(m, (0.14, 0.25, 0.085), colour('#c9b48a'), at=at @ move(0.27, 0, 0.05), bevel=0.01)
    for y, a in ((-0.07, 6), (0, -5), (0.06, 2)):
        rod(m, (0.26, y, 0.10), (0.46, y, 0.115), 0.012, colour('#d0b27a'), at=at @ turn('y', -a * 0.3), sides=5, bevel=0.002)
        ball(m, (0.47, y, 0.115), [0.024, 0.02, 0.02], colour('#8a2f26'), at=at, level=0)


@item('Rope')
def _(m):
    hemp = colour('#b3925c')
    twist = lambda p: hemp * (0.68 + 0.45 * (np.sin(np.arctan2(p[:, 1], p[:, 0]) * 46 + p[:, 2] * 40) > 0))[:, None]
    for i in range(4):
        r = 0.25 + 0.02 * (i % 2)
        tube(
            m,
            [
                (math.cos(a) * r, math.sin(a) * r * 0.9, 0.045 + i * 0.06 + 0.012 * math.sin(a * 3 + i))
                for a in np.linspace(0, 6.6, 25)
            ],
            0.036,
            twist,
            sides=6,
            caps=(False, False),
        )
    tube(m, [(0.05, -0.17, 0.26), (0.03, -0.24, 0.29), (0.0, -0.30, 0.2), (0.05, -0.26, 0.03)], 0.045, hemp * 0.8, sides=6)
    tube(
        m,
        [(0.25, 0.05, 0.2), (0.36, -0.05, 0.1), (0.42, -0.2, 0.035), (0.34, -0.32, 0.035)],
        0.034,
        twist,
        sides=6,
        cap=hemp * 1.4,
    )


@item('Tape')
def _(m):
    grey = colour('#8d9396')
    lathe(
        m,
        [(0.13, 0.0), (0.25, 0.0), (0.265, 0.02), (0.265, 0.15), (0.25, 0.17), (0.14, 0.17), (0.13, 0.15), (0.13, 0.0)],
        [colour('#a08a62')] + [grey] * 4 + [grey * 1.2, colour('#a08a62'), colour('#a08a62')],
        sides=18,
        caps=(False, False),
    )
    m.add(
        [
            (0, -0.265, 0.015),
            (0.22, -0.275, 0.015),
            (0.30, -0.25, 0.02),
            (0.30, -0.27, 0.14),
            (0.22, -0.285, 0.155),
            (0, -0.265, 0.155),
        ],
        [[0, 1, 4, 5], [1, 2, 3, 4], [5, 4, 1, 0], [4, 3, 2, 1]],
        grey * 0.9,
    )


@item('Wrench')
def _(m):
    steel = STEEL * 1.15
    at = turn('z', -35)
    box(m, (0.10, 0.52, 0.05), steel, at=at @ move(0, 0, 0.035), bevel=0.018)
    for s, r in ((1, 0.13), (-1, 0.11)):
        arc = np.linspace(0.65, 2 * math.pi - 0.65, 9)
        jaw = [(math.cos(a) * r, math.sin(a) * r) for a in arc] + [
            (math.cos(a) * r * 0.45, math.sin(a) * r * 0.45) for a in arc[::-1]
        ]
        rings = [[(x, y, z) for x, y in jaw] for z in (0, 0.065)]
        loft(m, rings, steel * 1.1, at=at @ move(0, s * 0.33, 0.005) @ turn('z', s * 90 + 12), smooth=False, cap=steel * 1.3)


@item('Lockpicks')
def _(m):
    tube(
        m,
        [(math.cos(a) * 0.12, 0.2 + math.sin(a) * 0.12, 0.025) for a in np.linspace(0, 6.6, 14)],
        0.016,
        STEEL * 1.5,
        sides=5,
        caps=(False, False),
    )
    for i, a in enumerate((-38, -13, 12, 37)):
        at = move(0, 0.11, 0.03 + i * 0.008) @ turn('z', a)
        box(m, (0.04, 0.34, 0.014), (STEEL * 1.3, BRASS, STEEL * 1.1, RUST)[i], at=at @ move(0, -0.17, 0), bevel=0.005)
        box(m, ((0.08, 0.05, 0.10, 0.06)[i], 0.04, 0.014), STEEL * 1.5, at=at @ move(0.02 * (-1) ** i, -0.35, 0), bevel=0.005)


def dial(m, at, width, height, needle=25, lit=0.25):
    """A scale behind glass with a red needle, facing up; instruments glow in the dark."""
    box(m, (width, height, 0.014), colour('#e3d9ae'), at=at, bevel=0.004, glow=lit)
    box(m, (width * 0.05, height * 0.75, 0.008), RED * 1.3, at=at @ move(0, -height * 0.1, 0.01) @ turn('z', needle), bevel=0.002)
    for x in (-0.36, -0.18, 0, 0.18, 0.36):
        box(
            m,
            (width * 0.04, height * 0.16, 0.006),
            DARK,
            at=at @ move(x * width, height * (0.36 - x * x * 0.8), 0.01),
            bevel=0.001,
        )


@item('Radio')
def _(m):
    at = move(0, 0, 0.0) @ turn('z', 8)
    box(m, (0.44, 0.26, 0.58), colour('#5f7257'), at=at @ move(0, 0, 0.30), bevel=0.04)
    front = at @ move(0, -0.135, 0) @ turn('x', 90)
    dial(m, front @ move(0, 0.43, 0.0), 0.34, 0.13, 10)
    for i in range(5):
        box(m, (0.26, 0.018, 0.012), DARK * 1.5, at=front @ move(-0.03, 0.16 + i * 0.04, 0.0), bevel=0.003)
    for x in (-0.12, 0.12):
        rod(
            m,
            (x, -0.13, 0.66 - 0.02),
            (x, -0.05, 0.66 - 0.02),
            0.028,
            DARK * 2,
            at=at @ move(0, 0.1, -0.02),
            sides=8,
            bevel=0.006,
        )
    rod(m, (0.16, -0.12, 0.26), (0.16, -0.17, 0.26), 0.035, BONE, at=at, sides=8, bevel=0.008)
    tube(m, [(-0.17, 0, 0.58), (-0.17, 0, 0.66), (0.17, 0, 0.66), (0.17, 0, 0.58)], 0.018, LEATHER * 0.6, at=at, sides=5)
    tube(m, [(0.16, 0.07, 0.58), (0.17, 0.08, 0.85), (0.20, 0.10, 1.1)], [0.012, 0.009, 0.006], STEEL * 1.6, at=at, sides=5)


@item('Cell')
def _(m):
    """A battery that still holds."""
    lathe(
        m,
        [(0.14, 0), (0.155, 0.015), (0.155, 0.05), (0.155, 0.055), (0.155, 0.34), (0.155, 0.345), (0.155, 0.40), (0.14, 0.42)],
        [STEEL, STEEL * 1.4, STEEL * 1.4, colour('#3d4446'), colour('#3d4446'), OCHRE * 1.2, OCHRE * 1.2, STEEL * 1.5],
        sides=14,
    )
    rod(m, (0, 0, 0.41), (0, 0, 0.47), 0.05, STEEL * 1.7, sides=8, bevel=0.01)
    bolt = [(-0.02, 0.09), (0.045, 0.09), (0.015, 0.02), (0.055, 0.02), (-0.035, -0.10), (-0.01, -0.015), (-0.05, -0.015)]
    m.add([(x, -0.162, 0.19 + z) for x, z in bolt], [list(range(7))[::-1]], colour('#f0c050'), glow=0.5)


@item('Torch')
def _(m):
    at = move(0, -0.02, 0.09) @ turn('z', -25) @ turn('x', -90)
    body = OLIVE * 1.3
    lathe(
        m,
        [(0.06, -0.36), (0.07, -0.35), (0.07, -0.05), (0.07, 0.08), (0.125, 0.22), (0.13, 0.33), (0.115, 0.34)],
        [body, body, body * 1.1, body, STEEL * 1.2, STEEL * 1.5, STEEL * 1.5],
        at=at,
        sides=12,
        caps=(True, False),
    )
    lathe(m, [(0.115, 0.335), (0.02, 0.325)], [LAMP, colour('#fff0c0')], at=at, sides=12, glow=0.85)
    for i in range(5):
        lathe(
            m,
            [(0.071, -0.32 + i * 0.05), (0.076, -0.31 + i * 0.05), (0.076, -0.295 + i * 0.05), (0.071, -0.285 + i * 0.05)],
            body * 0.6,
            at=at,
            sides=12,
            caps=(False, False),
        )
    box(m, (0.03, 0.025, 0.07), RED, at=at @ move(0, -0.075, 0), bevel=0.008)


@item('Geiger')
def _(m):
    at = turn('z', -10)
    case = colour('#b88a35')
    box(m, (0.46, 0.30, 0.34), case, at=at @ move(0, 0, 0.17), bevel=0.035)
    dial(m, at @ move(-0.03, 0.03, 0.342), 0.30, 0.16, -35, 0.4)
    for x, tint in ((-0.14, DARK * 2), (0.0, DARK * 2), (0.14, colour('#c9d94a'))):
        rod(m, (x, -0.095, 0.33), (x, -0.095, 0.37), 0.026, tint, at=at, sides=8, bevel=0.006, glow=0.8 if x > 0.1 else 0)
    tube(m, [(-0.18, 0.1, 0.33), (-0.18, 0.1, 0.46), (0.18, 0.1, 0.46), (0.18, 0.1, 0.33)], 0.022, DARK * 2, at=at, sides=6)
    rod(m, (0.33, -0.16, 0.045), (0.33, 0.16, 0.045), 0.04, STEEL * 1.5, at=at, sides=8, bevel=0.015)
    tube(m, [(0.22, 0.05, 0.12), (0.34, 0.16, 0.2), (0.42, 0.24, 0.1), (0.33, 0.20, 0.045)], 0.014, DARK * 1.5, at=at, sides=5)


@item('Float')
def _(m):
    lathe(
        m,
        [(0.02, -0.2), (0.16, -0.08), (0.18, 0), (0.16, 0.08), (0.03, 0.2), (0.02, 0.42)],
        [BONE, BONE, RED * 1.2, RED * 1.2, RED * 1.2, BONE],
        at=move(0, 0, 0.06),
        sides=10,
    )


@item('FishingRod')
def _(m):
    bamboo = colour('#b59a5a')
    path = [(-1.1 + i * 0.3, 0.05 * math.sin(i * 0.9), 0.05 + 0.012 * i) for i in range(9)]
    tube(m, path, [0.04 - i * 0.0036 for i in range(9)], bamboo, sides=6)
    for i in range(1, 8):
        x, y, z = path[i]
        rod(m, (x - 0.015, y, z), (x + 0.015, y, z), 0.046 - i * 0.0036, bamboo * 0.6, sides=6, bevel=0.004)
    rod(m, (-1.12, 0, 0.05), (-0.78, 0.02, 0.055), 0.058, colour('#8a6238'), sides=7, bevel=0.015)
    rod(m, (-0.66, -0.06, 0.06), (-0.66, 0.06, 0.06), 0.09, STEEL, sides=10, bevel=0.015)
    tube(m, [path[-1], (1.2, -0.2, 0.03), (0.9, -0.38, 0.02), (0.5, -0.3, 0.02), (0.3, -0.42, 0.02)], 0.006, STEEL * 1.8, sides=3)
    lathe(
        m,
        [(0.01, -0.06), (0.05, -0.02), (0.05, 0.02), (0.01, 0.06)],
        [RED, RED * 1.2, BONE, BONE],
        at=move(0.3, -0.42, 0.05) @ turn('x', 80),
        sides=8,
    )
