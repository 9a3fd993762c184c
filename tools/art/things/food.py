"""Food, drink and smoke."""
import math
import numpy as np
from lib.catalogue import model
from lib.noise import noise
from lib.palette import BONE, DARK, LEATHER, PAPER, RED, STEEL, TEAL, colour, mix
from lib.shapes import ball, box, extrude, lathe, loft, rod, tube
from lib.space import move, scale, turn
from lib.wear import rusty
from .item import GLASS_BLUE, LID, bottle, item, lying

CRUST, BEET, LEAF = map(colour, ('#b57a3c', '#7c2b3f', '#5f7a3c'))


@item('Bread')
def _(m):
    crust = lambda p: mix(CRUST, colour('#d9ab66'), np.clip(p[:, 2:] * 2.4 - 0.15, 0, 1)) * (0.85 + 0.3 * noise(p, 7, 2))[:, None]
    lathe(
        m,
        [(0.22, 0), (0.31, 0.04), (0.33, 0.09), (0.29, 0.15), (0.18, 0.185), (0.0001, 0.195)],
        crust,
        at=scale(1.25, 0.85, 1),
        sides=16,
        caps=(True, False),
    )
    for x in (-0.18, -0.02, 0.14):
        box(m, (0.045, 0.30, 0.03), colour('#e2c08a'), at=move(x, 0, (0.195 - abs(x) * 0.16)) @ turn('z', -18), bevel=0.012)


@item('Tin')
def _(m):
    r = 0.17
    lathe(
        m,
        [
            (r * 0.95, 0),
            (r, 0.015),
            (r, 0.05),
            (r, 0.06),
            (r * 0.95, 0.17),
            (r * 0.97, 0.24),
            (r, 0.31),
            (r, 0.33),
            (r * 0.96, 0.35),
            (r * 0.88, 0.33),
        ],
        [LID, LID, LID, RED, RED * 0.9, RED * 0.85, RED, LID, LID, LID * 0.8],
        sides=14,
        cap=colour('#6b3a26'),
    )
    lathe(
        m,
        [(r * 0.85, 0), (r * 0.9, 0.01), (r * 0.9, 0.02), (r * 0.85, 0.03)],
        LID,
        at=move(0, 0.14, 0.36) @ turn('x', 62) @ move(0, 0.02, 0),
        sides=12,
    )
    box(m, (0.15, 0.012, 0.075), BONE, at=move(0, -r * 0.98, 0.18), bevel=0.006)
    box(m, (0.08, 0.02, 0.03), TEAL, at=move(0, -r * 1.0, 0.18), bevel=0.01)


@item('Fish')
def _(m):
    skin = colour('#9a6a45')
    body = [
        (-0.36, 0.015, 0.03),
        (-0.30, 0.07, 0.075),
        (-0.15, 0.085, 0.12),
        (0.05, 0.08, 0.115),
        (0.22, 0.05, 0.06),
        (0.30, 0.025, 0.03),
    ]
    loft(
        m,
        [[(x, math.cos(a) * h, 0.07 + math.sin(a) * w) for a in np.arange(9) * 2 * math.pi / 9] for x, w, h in body],
        lambda p: mix(skin, colour('#c9a274'), np.clip(-p[:, 1:2] * 7, 0, 1)) * (0.8 + 0.4 * noise(p, 14, 1))[:, None],
    )
    m.add([(0.28, 0, 0.07), (0.45, 0.12, 0.08), (0.40, 0, 0.075), (0.45, -0.12, 0.05)], [[0, 3, 2, 1], [1, 2, 3, 0]], skin * 0.8)
    ball(m, (-0.27, -0.02, 0.135), [0.02, 0.02, 0.014], DARK, level=0)
    for x in (-0.1, 0.0, 0.1):
        box(m, (0.014, 0.13, 0.01), skin * 0.55, at=move(x, 0, 0.152 - abs(x) * 0.1), bevel=0.003)
    tube(m, [(-0.35, 0, 0.06), (-0.44, 0.05, 0.02), (-0.52, -0.03, 0.015), (-0.45, -0.10, 0.015)], 0.01, BONE, sides=4)


@item('Meat')
def _(m):
    flesh, fat = colour('#8f3b30'), colour('#d9b99a')
    cut = [(-0.26, -0.13), (-0.04, -0.20), (0.22, -0.17), (0.34, 0.0), (0.26, 0.17), (0.02, 0.25), (-0.24, 0.22), (-0.34, 0.06)]
    ring = lambda z, s: [(x * s, y * s, z) for x, y in cut]
    loft(m, [ring(0, 0.9), ring(0.05, 1.06), ring(0.11, 1.06), ring(0.16, 0.92)], fat)
    loft(m, [ring(0.15, 0.84), ring(0.178, 0.78)], lambda p: mix(flesh, fat, np.clip(noise(p, 9, 2) * 1.5 - 0.75, 0, 0.7)[:, None]))
    rod(m, (0.2, 0.04, 0.1), (0.52, 0.14, 0.1), 0.035, BONE, sides=8)
    for y in (0.10, 0.19):
        ball(m, (0.53, y, 0.1), [0.05] * 3, BONE)


@item('Beetroot')
def _(m):
    at = move(0, 0, 0.15) @ turn('x', -72)
    lathe(
        m,
        [(0.005, -0.36), (0.03, -0.24), (0.12, -0.14), (0.165, -0.02), (0.14, 0.08), (0.05, 0.13)],
        [BEET * 0.8, BEET * 0.8, BEET, BEET * 1.15, BEET, BEET * 0.7],
        at=at,
        sides=11,
    )
    for i in range(5):
        a = i * 1.3
        out = np.array([math.cos(a) * 0.12, math.sin(a) * 0.07, 0.1])
        tube(m, [(0, 0, 0.11), out * 0.6 + [0, 0, 0.12], out + [0, 0, 0.22]], [0.016, 0.013, 0.008], BEET * 1.2, at=at, sides=5)
        ball(m, out + [0, 0, 0.27], [0.05, 0.015, 0.10], LEAF * m.rng.uniform(0.8, 1.2), at=at, level=0)


@item('Mushroom')
def _(m):
    """The gills glow a little, which ought to be a warning."""
    for x, y, s, lean in ((0, 0, 1, 6), (0.2, -0.1, 0.62, -14), (-0.16, -0.12, 0.48, 12)):
        at = move(x, y) @ turn('y', lean) @ scale(s)
        lathe(m, [(0.07, 0), (0.055, 0.1), (0.045, 0.26)], colour('#d6cfb8'), at=at, sides=9)
        lathe(m, [(0.04, 0.24), (0.19, 0.225)], colour('#8a5fc4'), at=at, sides=12, caps=(False, False), smooth=False, glow=0.5)
        lathe(
            m,
            [(0.185, 0.22), (0.205, 0.245), (0.17, 0.31), (0.09, 0.365), (0.001, 0.38)],
            [colour(c) for c in ('#8a5fc4', '#b9a3c9', '#d6cdb8', '#cbbfa0', '#a88f6c')],
            at=at,
            sides=12,
            caps=(False, False),
        )
        for a in (0.5, 1.9, 3.3, 4.9):
            ball(m, (math.cos(a) * 0.12, math.sin(a) * 0.12, 0.345), [0.03, 0.03, 0.018], colour('#efe8d2'), at=at, level=0)


NEWSPRINT = lambda p: PAPER * (0.6 + 0.5 * (noise(p, 40, 3) > 0.45))[:, None]


def cigarette(m, at, tint, length=0.42):
    lathe(
        m,
        [(0.024, 0)] + [(0.033, length * t) for t in np.linspace(0.03, 0.95, 9)] + [(0.022, length)],
        tint,
        at=at,
        sides=7,
        cap=colour('#5a3a24'),
    )


@item('Ciggy')
def _(m):
    for yaw, x in ((12, -0.05), (-20, 0.06)):
        cigarette(m, move(x, 0.2, 0.035) @ lying(yaw), NEWSPRINT)


@model('Held/Cigarette', dust=0, reach=0.45)
def _(m):
    cigarette(m, lying(), NEWSPRINT, length=0.3)
    lathe(m, [(0.034, 0), (0.036, 0.02), (0.012, 0.035)], colour('#ff7a33'), at=move(0, -0.3, 0) @ lying(), sides=7)


@item('GanjaCiggy')
def _(m):
    cigarette(
        m,
        move(0, 0.24, 0.05) @ lying(8) @ scale(1.5, 1.5, 1.15),
        lambda p: mix(PAPER, LEAF, 0.3) * (0.65 + 0.5 * (noise(p, 40, 3) > 0.45))[:, None],
    )
    for a in (-50, -25, 0, 25, 50):
        at = move(0.17, 0.02, 0.015) @ turn('z', a - 25)
        long = 0.2 - abs(a) * 0.0015
        m.add(
            [(0, 0, 0), (0.022, long * 0.5, 0.02), (0, long, 0.0), (-0.022, long * 0.5, 0.02)],
            [[0, 1, 2, 3]],
            LEAF * m.rng.uniform(0.9, 1.3),
            at=at,
        )


@item('Moonshine')
def _(m):
    glass = colour('#a9bdb4')
    lathe(
        m,
        [(0.15, 0), (0.175, 0.025), (0.175, 0.10), (0.175, 0.26), (0.175, 0.30), (0.13, 0.38), (0.13, 0.43)],
        [glass * 0.6, colour('#c9b98a'), colour('#c9b98a'), colour('#d3c79c'), glass, glass * 1.1, glass],
        sides=12,
    )
    lathe(
        m,
        [(0.215, 0.33), (0.19, 0.40), (0.165, 0.45), (0.12, 0.49), (0.03, 0.50)],
        RED * 1.1,
        sides=11,
        caps=(False, True),
        smooth=False,
    )
    lathe(m, [(0.152, 0.40), (0.158, 0.405), (0.158, 0.42), (0.15, 0.425)], LEATHER * 0.7, sides=12, caps=(False, False))


@item('Jerrycan')
def _(m):
    red = colour('#9c3a2c')
    paint = rusty(red, 0.36, 4, 4)
    extrude(
        m,
        [(-0.30, 0.03), (0.30, 0.03), (0.33, 0.06), (0.33, 0.72), (0.27, 0.84), (-0.12, 0.84), (-0.33, 0.68), (-0.33, 0.06)],
        0.30,
        paint,
        at=turn('z', 90),
        bevel=0.05,
        step=0.12,
    )
    for y in (-0.155, 0.155):
        for a in (38, -38):
            box(m, (0.62, 0.02, 0.05), red * 0.75, at=move(0, y, 0.42) @ turn('y', a), bevel=0.008)
    for y in (-0.09, 0, 0.09):
        tube(m, [(-0.16, y, 0.82), (-0.14, y, 0.93), (0.14, y, 0.93), (0.16, y, 0.82)], 0.022, red * 1.2, sides=6)
    rod(m, (0.25, 0, 0.76), (0.36, 0, 0.87), 0.065, STEEL * 1.2, sides=9, bevel=0.02)


@item('EmptyBottle')
def _(m):
    """Rolled over once the last drop was out."""
    bottle(m, move(0, 0.3, 0.13) @ lying(18), 0.56, 0.13, GLASS_BLUE * 1.5, label=PAPER * 0.7, neck=0.34)


@item('EmptyTin')
def _(m):
    r = 0.16
    at = move(0.05, 0.16, 0.165) @ lying(-24)
    lathe(
        m,
        [(r * 0.95, 0), (r, 0.02), (r, 0.06), (r * 0.92, 0.17), (r, 0.30), (r * 0.96, 0.33), (r * 0.86, 0.32), (r * 0.84, 0.06)],
        [LID, LID, RED * 0.9, RED * 0.7, RED * 0.85, LID, LID * 0.7, DARK],
        at=at,
        sides=13,
        cap=DARK,
    )
    lathe(m, [(r * 0.8, 0), (r * 0.92, 0.012), (r * 0.8, 0.024)], LID * 1.1, at=at @ move(0, r * 0.9, 0.34) @ turn('x', 68), sides=11)
