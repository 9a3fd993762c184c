"""Tall things that are seen from afar and tell one stretch of road from another."""
import math
import numpy as np
from lib.catalogue import model
from lib.noise import patches
from lib.palette import BONE, RUST, STEEL, TEAL, colour, mix
from lib.shapes import box, leaf, plank, rod, tube
from lib.space import move, turn
from lib.wear import wood


@model('Buildings/Billboard')
def _(m):
    """Come to the lake! A sun, a white boat, and what the wind has left of them."""
    for x in (-3.2, 0, 3.2):
        plank(m, (x, 0.3, -0.2), (x, 0.3, 7.6), 0.24, 0.24, wood(m.rng, 0.9), segments=2)
        plank(m, (x, 2.4, -0.2), (x, 0.4, 5.2), 0.18, 0.18, wood(m.rng, 0.8))
    for z in (3.9, 5.6, 7.2):
        plank(m, (-3.9, 0.12, z), (3.9, 0.12, z), 0.14, 0.2, wood(m.rng, 0.8), up=(0, 1, 0))
    sky, lake, shore = colour('#b9b18c'), colour('#4f8390'), colour('#8a7a4a')
    for i in range(16):
        for j in range(7):
            x, z = -3.75 + i * 0.5, 3.7 + j * 0.54
            torn = patches(np.array([[x, z, 1.0]]), 0.55, 7, 2)[0]
            if torn > 0.66:
                continue
            tint = shore if j < 1 + (i > 11) else lake if j < 4 else sky
            if math.hypot(x - 2.2, z - 6.3) < 0.75:
                tint = colour('#d08a3a')
            if (j == 3 and 3 <= i <= 9) or (j == 4 and 4 <= i <= 8) or (j == 5 and i in (5, 6)):
                tint = BONE
            a, b = 0.245, 0.265
            leaf(m, [(-a, 0, -b), (a, 0, -b), (a, 0, b), (-a, 0, b)], tint * m.rng.uniform(0.82, 1.05), at=move(x, 0, z) @ turn('x', m.rng.uniform(-3, 3)), thickness=0.04)
    for x, z in ((-1.3, 3.7), (2.6, 5.9)):  # strips that hang loose
        leaf(m, [(x, -0.05, z), (x + 0.7, -0.06, z), (x + 0.6, -0.3, z - 0.9), (x + 0.2, -0.25, z - 1.2)], sky * 0.9, thickness=0.02)
    for x in (-2.4, 2.4):
        tube(m, [(x, 0.1, 7.5), (x, -0.9, 7.9), (x, -1.2, 7.7)], 0.04, STEEL, sides=5)
        rod(m, (x - 0.25, -1.2, 7.66), (x + 0.25, -1.2, 7.66), 0.13, STEEL * 0.8, sides=7)


@model('Buildings/Wind_Pump')
def _(m):
    """Four legs, a wheel of sheets and a tail. It still turns to the wind, and pumps nothing."""
    top, iron = 8.6, mix(STEEL, RUST, 0.35)
    leg = lambda x, y, z: (x * (1.35 - 1.1 * z / top), y * (1.35 - 1.1 * z / top), z)
    corners = ((-1, -1), (1, -1), (1, 1), (-1, 1))
    for x, y in corners:
        plank(m, leg(x, y, -0.2), leg(x, y, top), 0.13, 0.13, iron, segments=2)
    for level in (0.2, 2.6, 4.8, 6.8):
        for (ax, ay), (bx, by) in zip(corners, corners[1:] + corners[:1]):
            after = min(top, level + 2.2)
            if level > 0.5:
                plank(m, leg(ax, ay, level), leg(bx, by, level), 0.08, 0.08, iron * 0.9)
            plank(m, leg(ax, ay, level), leg(bx, by, after), 0.05, 0.05, iron * 0.8)
    box(m, (1.3, 1.3, 0.1), wood(m.rng), at=move(0, 0, 7.6), bevel=0.02)
    rod(m, (0, 0, 0), (0, 0, top + 0.3), 0.05, RUST, sides=5)
    hub = move(0, -0.7, top + 0.4) @ turn('x', -12)
    rod(m, (0, -0.75, top + 0.4), (0, 0.5, top + 0.4), 0.16, iron, sides=8)
    for i in range(14):
        if i in (4, 9):
            continue
        a = i / 14 * 2 * math.pi
        at = hub @ turn('y', math.degrees(a))
        leaf(m, [(-0.12, 0, 0.55), (0.12, 0.08, 0.55), (0.34, 0.14, 2.0), (-0.3, -0.1, 2.0)], (BONE if i % 7 else RUST * 1.2) * m.rng.uniform(0.6, 0.85), at=at, thickness=0.03)
    for radius in (0.6, 1.75):
        tube(m, [(math.sin(a) * radius, 0.03, math.cos(a) * radius) for a in np.linspace(0, 2 * math.pi, 19)], 0.035, iron, at=hub, sides=4, up=(0, 1, 0))
    plank(m, (0, 0.4, top + 0.4), (0, 2.4, top + 0.5), 0.08, 0.1, iron)
    leaf(m, [(0, 1.7, top + 0.2), (0, 3.0, top - 0.1), (0, 3.1, top + 1.3), (0, 1.8, top + 0.9)], TEAL, thickness=0.04)
    tube(m, [(0.1, 0, 0.5), (0.9, -0.9, 0.75), (1.6, -1.7, 0.7)], 0.08, RUST, sides=6)
