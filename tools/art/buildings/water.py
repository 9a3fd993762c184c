"""The water tower, troughs and pipes."""
import math
import numpy as np
from lib.catalogue import model
from lib.palette import RED, RUST, STEEL, TEAL, colour
from lib.shapes import box, extrude, lathe, plank, rod, tube
from lib.space import move, turn
from lib.wear import flaking, rusty, wood

WATER = colour('#4a6a74')


@model('Buildings/Water_Tower')
def _(m):
    """A grain bin on legs, with a ribbed cone for a roof and a tap that drips."""
    leg, height, r = 1.9, 2.8, 2.0
    for x in (-1, 1):
        for y in (-1, 1):
            plank(m, (x * 1.75, y * 1.75, -0.1), (x * 1.3, y * 1.3, leg), 0.28, 0.28, wood(m.rng, 0.9), bevel=0.045)
    for s in (-1, 1):
        plank(m, (-1.7, s * 1.7, 0.3), (1.4, s * 1.4, leg - 0.3), 0.16, 0.1, wood(m.rng), up=(0, 1, 0))
        plank(m, (s * 1.7, -1.7, 0.3), (s * 1.4, 1.4, leg - 0.3), 0.16, 0.1, wood(m.rng), up=(1, 0, 0))
    for i in range(11):
        plank(
            m,
            (-2.15, -1.95 + i * 0.39, leg + 0.08),
            (2.15 + m.rng.uniform(-0.2, 0.2), -1.95 + i * 0.39, leg + 0.08),
            0.35,
            0.12,
            wood(m.rng),
        )
    base = leg + 0.2
    profile = [(r * 0.97, base - 0.05), (r, base)]
    for t in np.linspace(0.08, 0.96, 11):
        ring = 1.03 if any(abs(t - q) < 0.04 for q in (0.32, 0.72)) else 1
        profile.append((r * ring, base + height * t))
    profile += [
        (r * 1.04, base + height),
        (r * 1.04, base + height + 0.1),
        (r * 0.7, base + height + 0.42),
        (r * 0.3, base + height + 0.68),
    ]
    lathe(m, profile, flaking(colour('#8d9a94'), 12, amount=0.4, low=leg + 2.4), sides=28, cap=RUST * 0.7)
    for a in np.arange(14) * 2 * math.pi / 14:
        c, s = math.cos(a), math.sin(a)
        plank(
            m,
            (c * r * 1.03, s * r * 1.03, base + height + 0.14),
            (c * r * 0.32, s * r * 0.32, base + height + 0.70),
            0.08,
            0.07,
            RUST * 0.9,
        )
    rod(m, (0, 0, base + height + 0.64), (0, 0, base + height + 0.85), 0.5, rusty(STEEL, 0.3, 4), sides=12)
    box(m, (0.5, 0.07, 0.07), STEEL * 1.4, at=move(0, 0, base + height + 0.9), bevel=0.02)
    top = leg + height + 0.5
    for x in (0.7, 1.3):
        plank(m, (x, -r - 0.6, 0), (x, -r - 0.12, top), 0.08, 0.08, STEEL * 1.2)
    for i in range(12):
        t = (i + 0.5) / 12
        rod(m, (0.7, -r - 0.6 + 0.48 * t, t * top), (1.3, -r - 0.6 + 0.48 * t, t * top), 0.035, STEEL * 1.2, sides=5)
    tube(
        m,
        [(-0.8, -1.6, leg + 0.4), (-0.8, -2.35, leg + 0.35), (-0.8, -2.4, leg - 0.2), (-0.8, -2.4, 1.5), (-0.8, -2.75, 1.4)],
        0.1,
        STEEL * 0.8,
        sides=7,
    )
    rod(m, (-0.8, -2.74, 1.95), (-0.8, -2.80, 1.95), 0.2, RED, sides=9, bevel=0.01)
    rod(m, (-0.8, -2.4, 1.95), (-0.8, -2.76, 1.95), 0.03, RED, sides=5)
    bucket(m, move(-0.8, -2.8))
    box(m, (1.0, 0.05, 0.7), TEAL * 1.1, at=move(-0.2, -r - 0.03, leg + 1.75), bevel=0.01)


def bucket(m, at, tint=STEEL * 1.2, filling=WATER):
    lathe(m, [(0.24, 0), (0.33, 0.5), (0.34, 0.52), (0.30, 0.52), (0.29, 0.44)], tint, at=at, sides=11, cap=filling)
    tube(
        m,
        [(math.cos(a) * 0.33, 0, math.sin(a) * 0.3) for a in np.linspace(0, math.pi, 8)],
        0.014,
        STEEL * 1.6,
        at=at @ move(0, 0, 0.5) @ turn('x', 70),
        sides=4,
    )


@model('Furniture/Bucket')
def _(m):
    bucket(m, move(0, 0))


@model('Buildings/Trough')
def _(m):
    """Half a boiler, cut open, with water in it."""
    shade = rusty(STEEL * 1.1, 0.5, 5, 1.4)
    arc = np.linspace(math.pi, 2 * math.pi, 9)
    section = [(math.cos(a) * 0.6, 0.62 + math.sin(a) * 0.6) for a in arc] + [
        (math.cos(a) * 0.54, 0.62 + math.sin(a) * 0.54) for a in arc[::-1]
    ]
    extrude(m, section, 2.9, shade, bevel=0.01, step=0.4)
    m.add([(-1.4, -0.5, 0.5), (1.4, -0.5, 0.5), (1.4, 0.5, 0.5), (-1.4, 0.5, 0.5)], [[0, 1, 2, 3]], WATER)
    for x in (-1.0, 1.0):
        plank(m, (x, -0.6, 0.12), (x, 0.6, 0.12), 0.2, 0.24, wood(m.rng))


def pipe(m, path, radius=0.34, seed=3):
    tube(m, path, radius, rusty(colour('#77706a'), 0.48, seed, 1.4), sides=12, caps=(True, True), cap=colour('#22201e'))


def collar(m, at, radius=0.34):
    lathe(
        m,
        [(radius, -0.1), (radius * 1.3, -0.08), (radius * 1.3, 0.08), (radius, 0.1)],
        STEEL * 0.8,
        at=at,
        sides=12,
        smooth=False,
    )
    for a in np.arange(6) * math.pi / 3:
        box(
            m, (0.06, 0.06, 0.22), STEEL * 1.2, at=at @ move(math.cos(a) * radius * 1.15, math.sin(a) * radius * 1.15), bevel=0.01
        )


@model('Buildings/Pipe')
def _(m):
    """Two cells long."""
    pipe(m, [(x, 0, 0.5) for x in np.linspace(-2, 2, 7)])
    collar(m, move(-1.9, 0, 0.5) @ turn('y', 90))
    for x in (-1.2, 1.2):
        box(m, (0.3, 0.8, 0.3), colour('#8a8780'), at=move(x, 0, 0.12), bevel=0.04)


@model('Buildings/Pipe_Bend')
def _(m):
    """From -x to +y within one cell."""
    pipe(
        m,
        [(-1, 0, 0.5), (-0.6, 0, 0.5)]
        + [(-0.6 + math.sin(a) * 0.6, 0.6 - math.cos(a) * 0.6, 0.5) for a in np.linspace(0.2, math.pi / 2 - 0.2, 5)]
        + [(0, 0.6, 0.5), (0, 1, 0.5)],
        seed=5,
    )
    collar(m, move(-0.9, 0, 0.5) @ turn('y', 90))


@model('Buildings/Pipe_Broken')
def _(m):
    pipe(m, [(x, 0, 0.5 - max(0, x) * 0.18) for x in np.linspace(-2, 0.8, 6)], seed=9)
    collar(m, move(-1.9, 0, 0.5) @ turn('y', 90))
    pipe(m, [(1.1, 0.3, 0.3), (1.9, 0.5, 0.32)], seed=10)
