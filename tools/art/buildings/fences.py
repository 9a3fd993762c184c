"""Fences two cells long, and the gate of the camp."""
import numpy as np
from lib.carpentry import boards
from lib.catalogue import model
from lib.palette import OCHRE, PAINTS, RED, RUST, STEEL, colour
from lib.shapes import box, extrude, plank, rod, tube, tyre
from lib.sheets import corrugated
from lib.space import move, turn
from lib.wear import rusty, wood


def posts(m, height=3.0, wire=True):
    """Each piece has its left post and half of what holds it; the last post of a row is a Fence_Post."""
    tops = []
    for x in (-2, 0):
        top = (x + m.rng.uniform(-0.1, 0.1), m.rng.uniform(-0.1, 0.1), height + m.rng.uniform(-0.1, 0.5))
        plank(m, (x, 0, -0.2), top, 0.22, 0.22, wood(m.rng, 0.95), bevel=0.045, segments=2, wobble=0.02)
        tops.append(np.array(top))
    if wire:
        tops.append(np.array([2, 0, height]))
        for a, b in zip(tops, tops[1:]):
            path = [a + (b - a) * t - [0, 0, 0.12 + 0.7 * t * (1 - t)] for t in np.linspace(0, 1, 5)]
            tube(m, path, 0.022, STEEL * 0.7, sides=3, smooth=False)


@model('Buildings/Fence_Post')
def _(m):
    plank(m, (0, 0, -0.2), (0.05, 0, 3.3), 0.24, 0.24, wood(m.rng, 0.95), bevel=0.045, segments=2, wobble=0.02)


@model('Buildings/Fence_Plank')
def _(m):
    posts(m)
    boards(m, move(0, -0.14), -1.95, 1.95, 0.05, 2.55, uneven=0.35, gap=0.06)
    plank(m, (-2, -0.03, 0.8), (2, -0.03, 0.75), 0.08, 0.2, wood(m.rng, 0.8))


@model('Buildings/Fence_Sheet')
def _(m):
    posts(m)
    for x, paint, rust, curl in ((-1.95, 0, 0.55, 0), (-0.6, 3, 0.65, 0.1), (0.7, 6, 0.5, 0.05)):
        corrugated(
            m,
            (x, -0.13, m.rng.uniform(0, 0.12)),
            (1, 0, m.rng.uniform(-0.04, 0.04)),
            (0, 0, 1),
            1.28,
            m.rng.uniform(2.3, 2.9),
            PAINTS[paint],
            rust=rust,
            curl=curl,
            back=True,
            row=1.0,
        )


@model('Buildings/Fence_Rail')
def _(m):
    posts(m)
    for z in (0.55, 1.2, 1.85, 2.45):
        plank(
            m,
            (-2.1, -0.13, z + m.rng.uniform(-0.1, 0.1)),
            (2.05, -0.13, z + m.rng.uniform(-0.1, 0.1)),
            0.08,
            0.28,
            wood(m.rng),
            segments=3,
            wobble=0.015,
        )


@model('Buildings/Fence_Mixed')
def _(m):
    posts(m)
    corrugated(m, (-1.95, -0.13, 0.05), (1, 0, 0.02), (0, 0, 1), 1.9, 2.6, PAINTS[4], rust=0.6, back=True, row=1.0)
    boards(m, move(0, -0.14), 0, 1.95, 0, 1.6, uneven=0.25, gap=0.05)
    plank(m, (0, -0.13, 2.2), (2.05, -0.13, 2.05), 0.1, 0.3, wood(m.rng))


@model('Buildings/Fence_Broken')
def _(m):
    posts(m, 2.6, wire=False)
    boards(m, move(0, -0.14), -1.95, -0.7, 0.05, 2.3, uneven=0.5, gap=0.08)
    plank(m, (-0.6, -0.5, 0.06), (1.6, -0.2, 0.5), 0.36, 0.08, wood(m.rng))
    plank(m, (0, -0.1, 1.2), (1.9, -0.4, 0.1), 0.08, 0.26, wood(m.rng))


@model('Buildings/Fence_Wire')
def _(m):
    posts(m, wire=False)
    for z in (0.6, 1.2, 1.8, 2.4, 2.9):
        path = [
            (x, -0.02 + m.rng.uniform(-0.02, 0.02), z - 0.12 * np.sin((x + 2) / 4 * np.pi * 2) ** 2)
            for x in np.linspace(-2, 2, 9)
        ]
        tube(m, path, 0.02, STEEL * 0.75, sides=3, smooth=False)
        for x in np.linspace(-1.8, 1.8, 8):
            rod(m, (x - 0.05, -0.02, z - 0.12), (x + 0.05, -0.02, z + 0.02), 0.012, STEEL, sides=3, bevel=0.001)


@model('Buildings/Scrap_Wall')
def _(m):
    """Car doors, a bonnet, tyres and sheet on posts."""
    posts(m, 3.2, wire=False)
    corrugated(m, (-1.95, -0.12, 0), (1, 0, 0.03), (0, 0, 1), 1.5, 2.9, PAINTS[3], rust=0.7, back=True, row=1.0)
    for x, z, a, tint in ((0.2, 0.85, 4, PAINTS[0]), (1.3, 0.9, -6, RED * 0.8), (0.7, 2.15, 88, PAINTS[4])):
        door = [(-0.62, -0.7), (0.62, -0.7), (0.66, 0), (0.62, 0.2), (0.25, 0.75), (-0.45, 0.75), (-0.64, 0.1)]
        extrude(
            m,
            door,
            0.12,
            rusty(tint, 0.45, int(x * 10), 2),
            at=move(x, -0.16, z) @ turn('y', a) @ turn('z', 90),
            bevel=0.04,
            step=0.35,
        )
        box(m, (0.2, 0.05, 0.05), STEEL * 1.5, at=move(x, -0.24, z) @ turn('y', a), bevel=0.01)
    for i in range(3):
        tyre(m, at=move(-1.1 + i * 0.1, -0.55, 0.2 + i * 0.4) @ turn('y', 90))


@model('Buildings/Gate')
def _(m):
    """Three cells wide. Two posts in tyres, a beam with scraps of sheet, and a leaf that stands ajar."""
    for x in (-3, 3):
        plank(m, (x, 0, -0.2), (x * 1.01, 0, 5.7), 0.42, 0.42, wood(m.rng, 1.05), bevel=0.07, segments=3, wobble=0.02)
        tyre(m, at=move(x, 0, 0.24) @ turn('y', 90), radius=0.72, width=0.45)
    plank(m, (-3.8, 0, 5.3), (3.8, 0, 5.45), 0.35, 0.32, wood(m.rng, 1.0), bevel=0.05, segments=2)
    for x, tint, width in ((-1.9, OCHRE, 1.2), (-0.2, colour('#8a8780'), 1.6), (1.5, RED, 1.0)):
        corrugated(
            m, (x - width / 2, -0.22, 4.2), (1, 0, 0.03), (0, 0, 1), width, 1.1, tint, rust=0.35, wave=0.03, back=True, row=0.5
        )
    leaf = m.part('Leaf', (-2.75, 0, 0), opens=('z', -100))
    boards(leaf, move(0, -0.02), -2.75, 1.85, 0.15, 3.4, uneven=0.25, gap=0.04)
    for z0, z1 in ((0.6, 0.6), (2.9, 2.9)):
        plank(leaf, (-2.7, -0.12, z0), (1.8, -0.12, z1), 0.08, 0.26, STEEL)
    plank(leaf, (-2.6, -0.13, 0.7), (1.7, -0.13, 2.8), 0.08, 0.28, RUST * 0.9)
