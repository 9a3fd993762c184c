"""What is left of the ferry line: a jetty over dry land, the board with its timetable, and the last boat."""
import math
import numpy as np
from lib.catalogue import model
from lib.palette import BONE, BRASS, DARK, GLASS, PAPER, RED, RUST, SKY_GLASS, STEEL, TEAL, colour, mix
from lib.shapes import box, lathe, leaf, loft, plank, rod, tube
from lib.space import move, sagging, turn
from lib.wear import weathered, wood
from things.lamps import lantern

DECK = 1.9


def ring(m, at, radius=0.36):
    """A lifebuoy, white and red by turns."""
    for i in range(8):
        a = np.linspace(i, i + 1, 4) * math.pi / 4
        tube(m, np.column_stack([np.cos(a) * radius, 0 * a, np.sin(a) * radius]), 0.1, BONE if i % 2 else RED * 1.2, at=at, sides=6, up=(0, 1, 0))


@model('Buildings/Jetty')
def _(m):
    """Two cells long, on stilts that stood in three metres of water."""
    for x in (-1.7, 0.3):
        for y in (-1.05, 1.05):
            plank(m, (x, y * 1.15, -0.2), (x + m.rng.uniform(-0.05, 0.05), y, DECK + (1.15 if y > 0 else 0.1)), 0.24, 0.24, wood(m.rng, 0.9), segments=2, wobble=0.02)
        plank(m, (x, -1.25, DECK - 0.3), (x, 1.25, DECK - 0.3), 0.16, 0.24, wood(m.rng, 0.8))
        plank(m, (x + 0.12, -1.2, 0.3), (x + 0.12, 1.1, DECK - 0.4), 0.14, 0.08, wood(m.rng, 0.8))
    for y in (-0.8, 0.8):
        plank(m, (-2.05, y, DECK - 0.13), (2.05, y, DECK - 0.13), 0.18, 0.16, wood(m.rng, 0.85))
    gone = m.rng.randrange(3, 9)
    for i in range(11):
        if i != gone:
            short = m.rng.uniform(0, 0.2)
            plank(m, (-1.84 + i * 0.37, -1.4 + short, DECK), (-1.84 + i * 0.37 + m.rng.uniform(-0.05, 0.05), 1.4 - short / 2, DECK + m.rng.uniform(-0.02, 0.05)), 0.33, 0.08, wood(m.rng, 1.25))
    plank(m, (-2, 1.05, DECK + 1.0), (2, 1.08, DECK + 0.98), 0.1, 0.14, wood(m.rng, 1.1), segments=2, wobble=0.02)
    for z in (0.55, 0.8, 1.1):  # where the water stood
        for x in (-1.7, 0.3):
            box(m, (0.27, 0.27, 0.05), BONE * 0.75, at=move(x, -1.15, z), bevel=0.01)


@model('Buildings/Jetty_End')
def _(m):
    """Where one waited: bollards, a lifebuoy, and a ladder down to where the water was."""
    for x in (-1.6, 1.6):
        for y in (-1.6, 1.6):
            plank(m, (x, y, -0.2), (x, y, DECK + 0.55), 0.28, 0.28, wood(m.rng, 0.9), segments=2, wobble=0.02)
            lathe(m, [(0.2, 0), (0.2, 0.12), (0.12, 0.18)], RUST, at=move(x, y, DECK + 0.5), sides=8)
    for i in range(10):
        plank(m, (-1.85 + i * 0.41, -1.9, DECK), (-1.85 + i * 0.41, 1.9, DECK + m.rng.uniform(-0.02, 0.04)), 0.36, 0.08, wood(m.rng, 1.25))
    for y in (-1.5, 0, 1.5):
        plank(m, (-1.9, y, DECK - 0.14), (1.9, y, DECK - 0.14), 0.18, 0.18, wood(m.rng, 0.8))
    for y in (-0.35, 0.35):
        tube(m, [(2.0, y, 0.0), (2.0, y, DECK + 0.6), (1.75, y, DECK + 0.75)], 0.045, RUST, sides=5)
    for z in np.arange(0.3, DECK, 0.36):
        rod(m, (2.0, -0.35, z), (2.0, 0.35, z), 0.035, RUST, sides=5)
    ring(m, move(0, -2.0, DECK - 0.25))
    tube(m, sagging((-1.6, -1.62, DECK + 0.4), (1.6, -1.62, DECK + 0.4), 0.35, 9), 0.04, PAPER * 0.8, sides=5)


@model('Buildings/Timetable')
def _(m):
    """Under a little roof, with the bell that calls each boat and the lamp that shows it where to land."""
    for x in (-1.15, 1.15):
        plank(m, (x, 0, -0.1), (x, 0, 4.1), 0.2, 0.2, wood(m.rng), segments=2, wobble=0.01)
    box(m, (2.2, 0.12, 1.9), TEAL * 0.75, at=move(0, -0.04, 2.35), bevel=0.03)
    box(m, (1.9, 0.04, 1.5), PAPER, at=move(0, -0.12, 2.3), bevel=0.01)
    box(m, (1.9, 0.05, 0.2), RED * 1.1, at=move(0, -0.125, 3.0), bevel=0.01)
    for row in range(6):
        x = -0.84
        for width in (0.3, 0.5, 0.22, 0.3):
            wide = width * m.rng.uniform(0.7, 1)
            box(m, (wide, 0.02, 0.07), DARK * 2.5, at=move(x + wide / 2, -0.145, 2.74 - row * 0.19), bevel=0.004)
            x += width + 0.1
    for s in (-1, 1):
        for i in range(5):
            plank(m, (-1.5 + i * 0.75, 0, 4.42), (-1.5 + i * 0.75, s * 0.95, 3.98), 0.72, 0.07, wood(m.rng, 1.15))
    plank(m, (-1.9, 0, 4.46), (1.9, 0, 4.46), 0.2, 0.12, wood(m.rng, 0.9))
    plank(m, (1.15, 0, 3.7), (2.5, 0, 3.85), 0.14, 0.14, wood(m.rng))
    lathe(m, [(0.38, 0.0), (0.27, 0.16), (0.2, 0.4), (0.16, 0.68), (0.05, 0.72)], BRASS * 1.25, at=move(2.2, 0, 2.95), sides=12)
    rod(m, (2.2, 0, 3.65), (2.2, 0, 3.85), 0.03, STEEL, sides=5)
    tube(m, [(2.2, 0, 3.1), (2.2, 0, 2.8), (2.26, 0, 2.3)], 0.025, PAPER, sides=4)
    plank(m, (-1.15, 0, 3.7), (-2.2, 0, 3.85), 0.12, 0.12, wood(m.rng))
    tube(m, [(-2.0, 0, 3.8), (-2.0, 0, 3.62)], 0.02, DARK, sides=4)
    lantern(m, move(-2.0, 0, 2.72), 1.6)


def _hull(m):
    white, low = weathered(colour('#a9a692'), 6, 0.9, 2.0), weathered(colour('#7c3b2e'), 3, 0.6, 1.6, above=0.4)
    paint = lambda p: np.where(p[:, 2:] > 1.2, white(p), low(p))
    rings = []
    for y, wide, keel in ((-5.6, 0.12, 1.5), (-5.0, 0.8, 0.7), (-3.8, 1.55, 0.25), (-2, 1.95, 0.1), (0, 2.0, 0.08), (2.4, 1.95, 0.12), (4.2, 1.75, 0.35)):
        top = 2.15 + max(0, -y - 2) * 0.16
        rings.append([(wide, y, top), (wide * 0.97, y, 1.25), (wide * 0.94, y, 1.2), (wide * 0.7, y, (keel + 0.9) / 2), (0.08, y, keel), (-0.08, y, keel),
                      (-wide * 0.7, y, (keel + 0.9) / 2), (-wide * 0.94, y, 1.2), (-wide * 0.97, y, 1.25), (-wide, y, top)])
    loft(m, rings, paint, smooth=False)
    edge = np.array(rings)[:, 0]
    for s in (-1, 1):
        for a, b in zip(edge, edge[1:]):
            plank(m, a * [s, 1, 1], b * [s, 1, 1], 0.16, 0.12, TEAL)
    return edge


@model('Vehicles/Ferry')
def _(m):
    """The last boat, where the lake left it. Its bow looks towards -y."""
    boat = type(m)('Ferry')
    edge = _hull(boat)
    for i in range(12):
        y = -4.4 + i * 0.72
        wide = np.interp(y, edge[:, 1], edge[:, 0]) - 0.12
        plank(boat, (-wide, y, 2.16), (wide, y, 2.16), 0.68, 0.05, wood(boat.rng, 1.25))
    cabin = weathered(colour('#b4ae98'), 8, 2.4, 3.2)
    box(boat, (2.5, 3.4, 1.9), cabin, at=move(0, 1.6, 3.1), bevel=0.08)
    box(boat, (2.9, 3.9, 0.16), TEAL * 0.9, at=move(0, 1.55, 4.12), bevel=0.05)
    box(boat, (1.7, 1.5, 1.35), cabin, at=move(0, 0.9, 4.85), bevel=0.07)
    box(boat, (2.1, 1.9, 0.14), TEAL * 0.8, at=move(0, 0.85, 5.58), bevel=0.05)
    for s in (-1, 1):
        for y in (0.4, 1.6, 2.8):
            leaf(boat, [(s * 1.28, y - 0.42, 3.05), (s * 1.28, y + 0.42, 3.05), (s * 1.28, y + 0.42, 3.75), (s * 1.28, y - 0.42, 3.75)], GLASS, thickness=0.03)
            leaf(boat, [(s * 1.3, y - 0.25, 3.08), (s * 1.3, y, 3.08), (s * 1.3, y + 0.2, 3.7), (s * 1.3, y - 0.05, 3.7)], mix(GLASS, SKY_GLASS, 0.6), thickness=0.03)
        leaf(boat, [(s * 0.87, 0.4, 4.75), (s * 0.87, 1.4, 4.75), (s * 0.87, 1.4, 5.35), (s * 0.87, 0.4, 5.35)], GLASS, thickness=0.03)
        for y in np.linspace(-4.4, -0.6, 5):
            wide = np.interp(y, edge[:, 1], edge[:, 0]) - 0.08
            rod(boat, (s * wide, y, 2.2), (s * wide, y, 3.1), 0.035, STEEL * 1.3, sides=5)
        tube(boat, [(s * (np.interp(y, edge[:, 1], edge[:, 0]) - 0.08), y, 3.1) for y in np.linspace(-4.4, -0.6, 5)], 0.04, BONE * 0.9, sides=5)
        ring(boat, move(s * 1.36, 2.2, 2.72) @ turn('z', 90), 0.3)
    leaf(boat, [(-0.7, 0.13, 4.75), (0.7, 0.13, 4.75), (0.7, 0.13, 5.35), (-0.7, 0.13, 5.35)], GLASS, thickness=0.03)
    for y in (-3.2, -2.0):
        box(boat, (2.0, 0.4, 0.12), wood(boat.rng, 1.1), at=move(0, y, 2.62), bevel=0.03)
        box(boat, (1.8, 0.1, 0.4), wood(boat.rng), at=move(0, y, 2.4), bevel=0.02)
    rod(boat, (0, 2.5, 4.2), (0, 2.65, 6.1), 0.36, RED, sides=12, cap=DARK)
    rod(boat, (0, 2.62, 5.55), (0, 2.64, 5.8), 0.39, BONE, sides=12)
    rod(boat, (0, -0.1, 5.6), (0, -0.1, 8.4), 0.06, wood(boat.rng), sides=6)
    plank(boat, (-0.8, -0.1, 7.4), (0.8, -0.1, 7.4), 0.07, 0.07, wood(boat.rng))
    leaf(boat, [(0.02, -0.1, 8.3), (1.1, 0.1, 8.1), (0.95, 0.0, 7.85), (0.02, -0.1, 7.75)], RED * 1.1, thickness=0.02)
    tube(boat, [(0, -0.1, 8.2), (0, -5.2, 2.75)], 0.02, DARK * 1.6, sides=4)
    m.merge(boat, move(0.15, 0, -0.28) @ turn('y', 8) @ turn('x', 2))
    for x, y, a in ((2.3, -1.5, 24), (2.25, 2.2, 30)):
        plank(m, (x + 0.5, y, -0.1), (x - 0.75, y + 0.1, 1.7), 0.2, 0.2, wood(m.rng, 0.85))
