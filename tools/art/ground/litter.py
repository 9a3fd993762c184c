"""What people dropped: boards, tins, rags, paper."""
import math
from lib.catalogue import model
from lib.palette import BONE, CLOTH_BLUE, LEATHER, RED, RUST, STEEL, TEAL, colour
from lib.shapes import box, lathe, plank, rod
from lib.space import move, turn
from lib.wear import wood


def rag(m, at, tint, size=0.3):
    ring = [
        (math.cos(a) * size * m.rng.uniform(0.6, 1.2), math.sin(a) * size * m.rng.uniform(0.6, 1.2), 0.015)
        for a in (0, 1.1, 2.2, 3.2, 4.1, 5.2)
    ]
    m.add(ring + [(0, 0, 0.05)], [[i, (i + 1) % 6, 6] for i in range(6)], tint, at=at, vary=0.12)


def tin(m, at, tint):
    lathe(m, [(0.07, 0), (0.085, 0.01), (0.085, 0.20), (0.07, 0.21)], tint, at=at @ move(0, 0, 0.085) @ turn('x', 90), sides=8)


@model('Ground/Litter_Board')
def _(m):
    plank(m, (-0.55, 0, 0.05), (0.5, 0.05, 0.06), 0.22, 0.06, wood(m.rng))


@model('Ground/Litter_Boards')
def _(m):
    plank(m, (-0.7, 0.1, 0.05), (0.6, -0.1, 0.06), 0.26, 0.06, wood(m.rng))
    plank(m, (-0.4, -0.35, 0.05), (0.35, 0.4, 0.13), 0.2, 0.06, wood(m.rng))


@model('Ground/Litter_Tins')
def _(m):
    for x, y, a, tint in ((-0.2, 0.1, 20, STEEL * 1.3), (0.15, -0.1, 70, RED), (0.3, 0.25, 130, RUST)):
        tin(m, move(x, y) @ turn('z', a), tint)


@model('Ground/Litter_Rags')
def _(m):
    rag(m, move(0, 0), CLOTH_BLUE * 1.3)
    rag(m, move(0.35, 0.2), LEATHER, 0.2)


@model('Ground/Litter_Paper')
def _(m):
    for _ in range(4):
        box(
            m,
            (0.2, 0.28, 0.01),
            BONE * m.rng.uniform(0.7, 0.95),
            at=move(m.rng.uniform(-0.5, 0.5), m.rng.uniform(-0.4, 0.4), 0.02)
            @ turn('z', m.rng.uniform(0, 360))
            @ turn('x', m.rng.uniform(-6, 6)),
            bevel=0.002,
        )


@model('Ground/Litter_Scrap')
def _(m):
    box(m, (0.7, 0.5, 0.04), RUST * 0.8, at=move(0, 0, 0.05) @ turn('y', 6) @ turn('z', 20), bevel=0.01)
    rod(m, (-0.5, 0.3, 0.05), (0.3, 0.5, 0.05), 0.04, STEEL, sides=6)
    box(m, (0.25, 0.2, 0.16), TEAL, at=move(0.35, -0.25, 0.08) @ turn('z', 40), bevel=0.03)


@model('Ground/Suitcase')
def _(m):
    box(m, (1.0, 0.66, 0.32), colour('#7a4a38'), at=move(0, 0, 0.17), bevel=0.07)
    for x in (-0.3, 0.3):
        box(m, (0.08, 0.68, 0.34), LEATHER * 0.7, at=move(x, 0, 0.17), bevel=0.02)


@model('Ground/Pallet')
def _(m):
    for i in range(5):
        plank(m, (-1, -0.8 + i * 0.4, 0.27), (1, -0.8 + i * 0.4, 0.27), 0.3, 0.06, wood(m.rng, 1.1))
    for x in (-0.85, 0, 0.85):
        plank(m, (x, -0.95, 0.13), (x, 0.95, 0.13), 0.14, 0.2, wood(m.rng, 0.85))
