"""The tower that once told how deep the lake was."""
import math
import numpy as np
from lib.catalogue import model
from lib.noise import noise, patches, smoothstep
from lib.palette import BONE, CONCRETE, DARK, RED, RUST, STEEL, colour, mix
from lib.shapes import box, lathe, plank, rod, tube
from lib.space import move, turn
from lib.wear import rusty

TALL, FOOT, NECK = 9.5, 2.3, 1.9


def _radius(z):
    return FOOT + (NECK - FOOT) * min(max(z / TALL, 0), 1)


@model('Buildings/Intake_Tower', dust=0)
def _(m):
    """It leans a little, with a scale on its front and a bridge that ends in the air."""
    at = turn('x', 2.5) @ turn('y', 2)

    def stained(p):
        tint = mix(CONCRETE * 0.98, colour('#6b6657'), smoothstep(0.45, 0.75, patches(p * [1, 1, 0.35], 0.5, 4, 2))[:, None] * 0.8)
        for level in (4.3, 5.8, 7.8):
            tint = mix(tint, BONE, smoothstep(0.5, 0.1, np.abs(p[:, 2] - level))[:, None] * 0.4)
        return mix(tint, colour('#33422c'), smoothstep(4.4, 1.6, p[:, 2])[:, None] * 0.92) * (0.82 + 0.34 * noise(p, 1.5, 3)[:, None])

    lathe(m, [(_radius(z) + (0.3 if z < 1.4 else 0), z) for z in np.linspace(0, TALL, 30)], stained, at=at, sides=22)
    for z in (6.2,):
        lathe(m, [(_radius(z) + 0.02, z - 0.25), (_radius(z) + 0.34, z - 0.1), (_radius(z) + 0.34, z + 0.15), (_radius(z) + 0.02, z + 0.22)], CONCRETE * 0.7, at=at, sides=22)
    # A metre is white, a metre is red, and nobody reads them.
    for i in range(6):
        z = 2.9 + i
        paint = (BONE if i % 2 else RED) * (0.75 + 0.25 * m.rng.random())
        box(m, (0.72, 0.1, 0.94), rusty(paint, 0.35, i), at=at @ move(0.2, -_radius(z) - 0.02, z), bevel=0.02)
        for j in range(4):
            box(m, (0.3 if j else 0.5, 0.03, 0.05), DARK, at=at @ move(0.36, -_radius(z) - 0.085, z - 0.42 + j * 0.235), bevel=0.005)
    for z, a in ((7.5, 40), (7.5, -50), (7.5, 130)):
        box(m, (0.7, 0.5, 1.3), DARK * 0.6, at=at @ turn('z', a) @ move(0, -_radius(z) + 0.16, z), bevel=0.05)
    _ladder(m, at)
    _house(m, at)
    _bridge(m, at)


def _ladder(m, at):
    side = at @ turn('z', 62)
    for x in (-0.32, 0.32):
        tube(m, [(x, -_radius(z) - 0.35, z) for z in (1.8, 4, 7, TALL + 0.9)], 0.05, RUST, at=side, sides=5)
    for i in range(17):
        z = 2.2 + i * 0.46
        if i % 9 != 4:
            rod(m, (-0.32, -_radius(z) - 0.35, z), (0.32, -_radius(z) - 0.35, z), 0.032, RUST * 0.9, at=side, sides=4)


def _house(m, at):
    """The wheelhouse on top, with a lamp that somebody forgot to switch off."""
    lathe(m, [(NECK, TALL - 0.1), (3.0, TALL + 0.25), (3.0, TALL + 0.5), (0.1, TALL + 0.5)], CONCRETE * 0.8, at=at, sides=22)
    for i in range(14):
        a = i / 14 * 2 * math.pi
        x, y = math.cos(a) * 2.82, math.sin(a) * 2.82
        rod(m, (x, y, TALL + 0.5), (x, y, TALL + 1.6), 0.045, RUST, at=at, sides=4)
    for z in (1.1, 1.6):
        gap = [(math.cos(a) * 2.82, math.sin(a) * 2.82, TALL + z) for a in np.linspace(-4.1, 1.4, 26)]
        tube(m, gap, 0.045, RUST, at=at, sides=4)
    iron = rusty(colour('#5e7068'), 0.55, 8)
    box(m, (2.7, 2.3, 2.1), iron, at=at @ move(0.1, 0.2, TALL + 1.5), bevel=0.06)
    box(m, (1.3, 0.1, 0.8), colour('#93c7a5'), at=at @ move(0.1, -0.98, TALL + 1.7), bevel=0.02, glow=0.55)
    for i in range(5):
        plank(m, (-1.5 + i * 0.78, -1.3, TALL + 2.66 + 0.06 * (i % 2)), (-1.5 + i * 0.78, 1.7, TALL + 2.95), 0.8, 0.06, RUST * m.rng.uniform(0.8, 1.15), at=at)
    rod(m, (0.9, 0.4, TALL + 2.8), (0.9, 0.4, TALL + 4.3), 0.06, STEEL, at=at, sides=6)
    lathe(m, [(0.05, 0), (0.3, 0.08), (0.3, 0.5), (0.12, 0.68)], colour('#7cf0b4'), at=at @ move(0.9, 0.4, TALL + 4.3), sides=10, glow=1)


def _bridge(m, at):
    """It went to the wall once."""
    way = at @ turn('z', 168)
    for x in (-0.7, 0.7):
        tube(m, [(x, -2.7, TALL + 0.4), (x, -4.8, TALL + 0.3), (x * 1.05, -6.4, TALL - 0.5)], 0.13, RUST * 0.9, at=way, sides=6)
    for i in range(8):
        y, z = -3 - i * 0.44, TALL + 0.5 - max(0, i - 4) * 0.22
        if i != 5:
            plank(m, (-0.85, y, z), (0.85, y + m.rng.uniform(-0.1, 0.1), z), 0.36, 0.07, colour('#6d5b45') * m.rng.uniform(0.8, 1.1), at=way)
    tube(m, [(0.7, -6.3, TALL - 0.5), (0.75, -6.9, TALL - 2.2), (0.7, -6.8, TALL - 3.8)], 0.03, DARK * 2, at=way, sides=4)
