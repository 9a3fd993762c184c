"""What floated here once, and lies where the lake put it down."""
import math
import numpy as np
from lib.catalogue import model
from lib.noise import noise
from lib.palette import BRASS, DARK, LEATHER, RED, RUBBER, RUST, STEEL, TEAL, colour, mix
from lib.shapes import box, loft, plank, rod, tube
from lib.space import move, turn
from lib.wear import rusty, wood


@model('Vehicles/Rowboat')
def _(m):
    """Lies on its side, with a rib or two showing."""
    at = move(0, 0, 0.34) @ turn('y', 17)
    paint = lambda p: mix(colour('#5b7d7a'), colour('#6d5b45'), np.clip(noise(p * [2, 1, 4], 1.4, 5) * 1.9 - 0.55, 0, 1)[:, None]) * (0.8 + 0.3 * noise(p, 4, 2)[:, None])
    outer, inner = [], []
    for t in np.linspace(-1, 1, 13):
        wide, keel, rim = 1.08 * (1 - abs(t) ** 2.6) ** 0.6 + 0.03, -0.34 + 0.42 * abs(t) ** 3, 0.52 + 0.3 * t * t
        side = np.linspace(-1, 1, 9)
        outer.append([(wide * s, t * 2.7, keel + (rim - keel) * abs(s) ** 2.4) for s in side])
        inner.append([(wide * s * 0.93, t * 2.62, keel + 0.07 + (rim - keel - 0.07) * abs(s) ** 2.4) for s in side])
    loft(m, [ring[::-1] for ring in outer], paint, at=at, closed=False, caps=(False, False))
    loft(m, inner, lambda p: colour('#7b6a52') * (0.7 + 0.5 * noise(p, 3, 4)[:, None]), at=at, closed=False, caps=(False, False))
    for k in (0, -1):
        tube(m, [ring[k] for ring in outer], 0.06, colour('#9a8462'), at=at, sides=5)
    for y in (-1.1, 0.5, 1.6):
        wide = 1.0 * (1 - abs(y / 2.7) ** 2.6) ** 0.6
        if y != 0.5:
            plank(m, (-wide, y, 0.3), (wide, y, 0.3), 0.42, 0.07, wood(m.rng, 1.1), at=at)
    plank(m, (0.4, -1.7, 0.36), (1.5, 1.5, 0.62), 0.1, 0.08, wood(m.rng), at=at)
    plank(m, (1.45, 1.35, 0.62), (1.75, 2.2, 0.68), 0.34, 0.05, wood(m.rng), at=at)


@model('Vehicles/Pontoon')
def _(m):
    """A diver's float on four drums, with the pump that gave him air."""
    at = move(0, 0, 0.2) @ turn('x', -5) @ turn('y', 4)
    for x in (-1.35, 1.35):
        for y in (-1.25, 1.25):
            rod(m, (x, y - 1.05, 0.42), (x, y + 1.05, 0.42), 0.5, rusty((TEAL, RED)[int(x * y > 0)] * 0.9, 0.6, int(x * 3 + y)), at=at, sides=14, bevel=0.05)
            for ring in (-0.4, 0.4):
                rod(m, (x, y + ring - 0.04, 0.42), (x, y + ring + 0.04, 0.42), 0.54, RUST * 0.8, at=at, sides=14, bevel=0.01)
    for y in (-2.0, 0, 2.0):
        plank(m, (-2.2, y, 0.98), (2.2, y, 0.98), 0.2, 0.18, wood(m.rng, 0.85), at=at)
    for i in range(11):
        if i != 8:
            plank(m, (-2.0 + i * 0.4, -2.5 + m.rng.uniform(-0.1, 0.1), 1.12), (-2.0 + i * 0.4, 2.5, 1.12), 0.37, 0.08, wood(m.rng, 1.1), at=at, wobble=0.01)
    # A wheel for each hand: two people turned it, and a third breathed.
    box(m, (0.9, 0.7, 0.9), rusty(colour('#4f6a58'), 0.35, 3), at=at @ move(-0.9, 0.9, 1.6), bevel=0.06)
    for side in (-1, 1):
        hub = at @ move(-0.9, 0.9, 1.9) @ turn('y', 90)
        ring = [(math.cos(a) * 0.62, math.sin(a) * 0.62, side * 0.62) for a in np.linspace(0, 2 * math.pi, 17)]
        tube(m, ring, 0.055, RUST, at=hub, sides=6)
        for i in range(4):
            a = i * math.pi / 2 + 0.4
            rod(m, (0, 0, side * 0.62), (math.cos(a) * 0.6, math.sin(a) * 0.6, side * 0.62), 0.035, RUST * 0.9, at=hub, sides=5)
        rod(m, (0.58, 0.1, side * 0.62), (0.58, 0.1, side * 0.92), 0.05, LEATHER, at=hub, sides=6)
    rod(m, (-0.9, 0.9, 2.05), (-0.9, 0.9, 2.45), 0.16, BRASS, at=at, sides=10)
    hose = [(math.cos(a) * (0.45 + a * 0.012) + 0.9, math.sin(a) * (0.45 + a * 0.012) - 1.0, 1.22 + a * 0.014) for a in np.linspace(0, 26, 90)]
    tube(m, [(-0.5, 0.7, 1.7), (0.1, 0.2, 1.3), (0.7, -0.3, 1.22), *hose], 0.06, RUBBER * 1.6, at=at, sides=5)
    for x in (-1.9, 1.9):
        rod(m, (x, -2.3, 1.1), (x, -2.3, 3.6), 0.07, STEEL, at=at, sides=6)
    rod(m, (-1.9, -2.3, 3.5), (1.9, -2.3, 3.5), 0.07, STEEL, at=at, sides=6)
    tube(m, [(0.3, -2.3, 3.45), (0.3, -2.32, 2.7)], 0.03, DARK * 2, at=at, sides=4)
    tube(m, [(0.3, -2.32, 2.7), (0.42, -2.32, 2.5), (0.3, -2.32, 2.32), (0.16, -2.32, 2.45)], 0.045, STEEL, at=at, sides=5)
