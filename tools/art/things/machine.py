"""What the people under the dam left standing."""
import math
from lib.catalogue import model
from lib.palette import BONE, BRASS, DARK, RED, RUST, STEEL, colour, mix
from lib.shapes import box, lathe, rod, tube
from lib.space import move, turn


@model('Furniture/Dial')
def _(m):
    """As tall as whoever read it; the pane still shines."""
    iron = mix(STEEL, RUST, 0.25) * 0.75
    box(m, (0.9, 0.7, 0.2), iron * 0.7, at=move(0, 0, 0.1), bevel=0.04)
    box(m, (0.5, 0.4, 1.5), iron, at=move(0, 0, 0.9), bevel=0.05)
    rod(m, (0, -0.3, 2.2), (0, 0.25, 2.2), 0.8, iron, sides=16, bevel=0.06)
    rod(m, (0, -0.34, 2.2), (0, -0.29, 2.2), 0.68, colour('#e8b565'), sides=16, glow=0.42)
    for i in range(11):
        a = math.radians(210 - i * 24)
        x, z = math.cos(a) * 0.56, math.sin(a) * 0.56
        rod(m, (x, -0.37, 2.2 + z), (x * 0.82, -0.37, 2.2 + z * 0.82), 0.05, DARK, sides=4)
    rod(m, (0, -0.38, 2.2), (0.28, -0.38, 2.56), 0.065, colour('#3a1512'), sides=5)


@model('Furniture/Sluice_Wheel')
def _(m):
    """Two turns to the left, if anybody dares."""
    iron = mix(STEEL, RUST, 0.55)
    box(m, (1.5, 1.0, 0.3), iron * 0.6, at=move(0, 0, 0.15), bevel=0.05)
    rod(m, (0, 0.1, 0.2), (0, 0.1, 2.0), 0.24, iron * 0.8, sides=10)
    hub = move(0, -0.25, 2.0) @ turn('x', 90)
    rod(m, (0, 0.2, 2.0), (0, -0.5, 2.0), 0.16, iron, sides=10)
    ring = [(math.cos(a) * 1.0, math.sin(a) * 1.0, 0) for a in [i * math.pi / 10 for i in range(21)]]
    tube(m, ring, 0.09, RED * 0.8, at=hub, sides=7)
    for i in range(5):
        a = i * math.pi * 2 / 5
        rod(m, (0, 0, 0), (math.cos(a) * 0.98, math.sin(a) * 0.98, 0), 0.055, RED * 0.7, at=hub, sides=6)


@model('Furniture/Twelve_Bowls')
def _(m):
    """A long table. Eleven bowls are full of dust."""
    wood = colour('#6d4f35')
    box(m, (7.6, 1.7, 0.14), wood, at=move(0, 0, 1.62), bevel=0.03)
    for x in (-3.5, 0, 3.5):
        for y in (-0.65, 0.65):
            box(m, (0.16, 0.16, 1.56), wood * 0.8, at=move(x, y, 0.78), bevel=0.02)
    for i in range(12):
        x, y = -3.2 + (i % 6) * 1.28, -0.5 if i < 6 else 0.5
        clay = BRASS if i == 11 else BONE * 0.85
        lathe(m, [(0.1, 0), (0.17, 0.02), (0.3, 0.2), (0.26, 0.2), (0.14, 0.06)], clay, at=move(x, y, 1.69), sides=12)
    for i in range(6):
        for y in (-1.45, 1.45):
            box(m, (0.62, 0.5, 0.1), wood * 0.9, at=move(-3.2 + i * 1.28, y, 0.95), bevel=0.02)
            box(m, (0.1, 0.1, 0.9), wood * 0.7, at=move(-3.2 + i * 1.28, y, 0.45), bevel=0.02)
