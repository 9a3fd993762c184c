"""What is carried on the back or the arm."""
import numpy as np
from lib.palette import CLOTH_GREEN, colour, LEATHER, SKY_GLASS, STEEL
from lib.shapes import box, loft, rod, tube
from lib.space import move, turn
from lib.wear import rusty
from .measures import Trunk
from .wear import felt, ON_BACK, worn


@worn('Rucksack')
def _(m):
    canvas, blanket = colour('#75663f'), colour('#8a4a36')
    at = ON_BACK @ move(0, 0.50, 2.24)
    box(m, (0.58, 0.36, 0.74), canvas, at=at @ turn('x', -4), bevel=0.09, edge=1.15)
    box(m, (0.62, 0.40, 0.18), canvas * 0.82, at=at @ move(0, 0, 0.34) @ turn('x', -8), bevel=0.06, edge=1.2)
    box(m, (0.38, 0.12, 0.30), canvas * 0.9, at=at @ move(0, 0.21, -0.12), bevel=0.04)
    for x in (-1, 1):
        box(m, (0.05, 0.38, 0.05), LEATHER * 0.6, at=at @ move(x * 0.15, 0.03, 0.45), bevel=0.01)
        box(m, (0.12, 0.2, 0.28), canvas * 0.75, at=at @ move(x * 0.32, 0, -0.16), bevel=0.04)
    rod(m, (-0.44, 0, 0.54), (0.44, 0, 0.54), 0.13, blanket, at=at, sides=10, cap=blanket * 0.6)
    for x in (-0.2, 0.2):
        rod(m, (x - 0.025, 0, 0.54), (x + 0.025, 0, 0.54), 0.143, LEATHER * 0.5, at=at, sides=10, bevel=0.005)
    shape = Trunk()
    for x in (1, -1):
        angle = np.radians([150, 128, 104, 70, 42, 34, 40, 60, 90]) * x
        height = np.array([1.0, 1.08, 1.11, 1.10, 1.0, 0.80, 0.62, 0.48, 0.42])
        path = shape.around(angle, height, 0.085)
        path[0, 1] += 0.08
        tube(m, path, 0.05, LEATHER * 0.6, at=ON_BACK, sides=6, flat=0.45)


@worn('DoorShield')
def _(m):
    """A car door: the outside looks ahead, the arm goes through the straps behind it."""
    paint = rusty(colour('#5f8a94'), 0.32, 12, 1.6)
    half = 0.62
    outline = np.array([(-half, -0.78), (half, -0.78), (half, 0.18), (half - 0.20, 0.80), (-half + 0.06, 0.80), (-half, 0.70)])
    hole = np.array([(-half + 0.10, 0.24), (half - 0.10, 0.24), (half - 0.27, 0.70), (-half + 0.14, 0.70)])

    def slab(points, y, thick, shade, bevel=0.03):
        centre = points.mean(0)
        inner = centre + (points - centre) * (1 - bevel / np.linalg.norm(points - centre, axis=1, keepdims=True))
        rings = [
            np.column_stack([p[:, 0], np.full(len(p), d), p[:, 1]])
            for p, d in ((inner, y), (points, y - bevel), (points, y - thick + bevel), (inner, y - thick))
        ]
        loft(m, rings, shade, smooth=False)

    lower = np.array([(-half, -0.78), (-half + 0.05, -0.82), (half - 0.05, -0.82), (half, -0.78), (half, 0.18), (-half, 0.18)])
    slab(lower, -0.12, 0.13, paint, 0.035)
    for a, b in ((0, 1), (1, 2), (2, 3), (3, 0)):
        frame = np.array([(-half + 0.03, 0.18), (half - 0.03, 0.18), (half - 0.22, 0.80), (-half + 0.08, 0.80)])
        p, q = frame[a], frame[b]
        tube(m, [(p[0], -0.18, p[1]), (q[0], -0.18, q[1])], 0.05, paint, sides=6)
    m.add([(x, -0.175, z) for x, z in hole], [[0, 1, 2, 3]], felt(SKY_GLASS * 0.6, 0.2))
    box(m, (1.18, 0.05, 0.10), colour('#a9a294'), at=move(0, -0.255, -0.18), bevel=0.015)
    box(m, (0.20, 0.05, 0.06), STEEL * 1.5, at=move(-0.42, -0.265, 0.06), bevel=0.015)
    for x in (-0.16, 0.16):
        tube(
            m,
            [(x, -0.12, 0.14), (x, 0.04, 0.10), (x, 0.08, 0), (x, 0.04, -0.10), (x, -0.12, -0.14)],
            0.045,
            LEATHER * 0.7,
            sides=5,
            flat=0.35,
        )
    box(m, (0.5, 0.03, 0.34), CLOTH_GREEN, at=move(0, -0.10, 0), bevel=0.01)
