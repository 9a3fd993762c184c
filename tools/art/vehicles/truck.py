"""The truck of the camp: it won't drive again, but its bed is dry."""
import math
import numpy as np
from lib.catalogue import model
from lib.fallback import violet_tag
from lib.mesh import Mesh
from lib.noise import noise, patches
from lib.palette import CONCRETE, DARK, GLASS, RUST, SKY_GLASS, STEEL, colour, mix
from lib.shapes import box, extrude, leaf, loft, plank, rod, tube, tyre
from lib.sheets import grid, two_sided
from lib.space import move, turn
from lib.wear import flaking, wood
from things.stores import barrel, crate

PAINT = colour('#5f7d80')
CANVAS = colour('#7d7a5c')


@model('Vehicles/Truck')
def _(m):
    """Drawn with the bonnet towards +y, then turned to face as people do."""
    truck = Mesh(m.rng)
    body, dark = flaking(PAINT, 9, amount=0.36, low=2.2), flaking(PAINT * 0.85, 5, amount=0.36)
    for s in (-1, 1):
        plank(truck, (s * 0.8, -6.2, 1.25), (s * 0.8, 5.6, 1.2), 0.25, 0.35, RUST * 0.6)
    _bonnet(truck, body, dark)
    _cab(truck, body)
    _bed(truck)
    _canvas(truck)
    for x, y, gone in (
        (-1.68, 4.75, False),
        (1.68, 4.75, True),
        (-1.75, -3.1, False),
        (1.75, -3.1, False),
        (-1.75, -5.0, False),
        (1.75, -5.0, False),
    ):
        if not gone:
            tyre(truck, at=move(x, y, 0.86), radius=0.95, width=0.62, flat=0.13, hub=RUST * 0.8, sides=12)
            continue
        rod(truck, (x - 0.2, y, 0.95), (x + 0.15, y, 0.95), 0.42, RUST * 0.8)
        for z, turned in ((0.18, 0), (0.52, 12)):
            box(truck, (0.9, 0.6, 0.34), CONCRETE * 0.85, at=move(x - 0.5, y, z) @ turn('z', turned), bevel=0.04)
    m.merge(truck, turn('z', 180))


def _bonnet(m, body, dark):
    extrude(
        m,
        [(2.9, 1.2), (6.0, 1.15), (6.12, 1.5), (6.1, 2.35), (5.85, 2.72), (4.4, 2.95), (2.9, 3.0)],
        2.5,
        body,
        bevel=0.16,
        step=0.6,
    )
    box(m, (0.12, 2.9, 0.05), PAINT * 0.6, at=move(0, 4.5, 2.95) @ turn('x', -5), bevel=0.01)
    for x in np.linspace(-0.95, 0.95, 8):
        plank(m, (x, 6.15, 1.35), (x, 6.14, 2.35), 0.09, 0.08, STEEL * 0.9, up=(0, 1, 0))
    plank(m, (-2.2, 6.35, 1.15), (2.25, 6.25, 1.0), 0.16, 0.42, mix(STEEL, RUST, 0.35), segments=3, wobble=0.05)
    for s in (-1, 1):
        arc = np.linspace(-0.25, math.pi + 0.2, 9)
        outline = np.array(
            [(4.75 + math.cos(a) * 1.22, 1.0 + math.sin(a) * 1.2) for a in arc]
            + [(4.75 + math.cos(a) * 1.08, 1.0 + math.sin(a) * 1.06) for a in arc[::-1]]
        )
        rings = [
            np.column_stack([np.full(len(outline), s * x), (outline - [4.75, 1.0]) * k + [4.75, 1.0]])
            for x, k in ((1.18, 0.97), (1.24, 1), (2.0, 1), (2.08, 0.97))
        ]
        loft(m, rings if s > 0 else rings[::-1], dark, smooth=False)
        rod(
            m,
            (s * 1.62, 5.7, 2.0),
            (s * 1.62, 6.05, 2.0),
            0.34,
            STEEL * 1.2,
            end_radius=0.38,
            sides=12,
            cap=colour('#b9b59a') if s < 0 else DARK,
        )


def _cab(m, body):
    extrude(
        m,
        [(0.85, 1.2), (3.1, 1.2), (3.2, 2.9), (2.75, 4.55), (2.45, 4.78), (1.15, 4.82), (0.85, 4.6)],
        4.1,
        body,
        bevel=0.2,
        step=0.6,
    )
    for s in (-1, 1):
        box(m, (0.5, 2.0, 0.12), RUST * 0.8, at=move(s * 1.75, 2.4, 1.15), bevel=0.03)
        screen = move(s * 1.02, 2.99, 3.72) @ turn('x', 15.5)
        box(m, (1.65, 0.06, 1.25), GLASS, at=screen @ move(0, 0.07, 0), bevel=0.03, edge=1.5)
        leaf(
            m,
            [(-0.6, 0, -0.4), (-0.2, 0, -0.3), (0.35, 0, 0.45), (-0.05, 0, 0.3)],
            mix(GLASS, SKY_GLASS, 0.45),
            at=screen @ move(0, 0.11, 0),
        )
        box(m, (0.06, 1.25, 1.05), GLASS * 0.8, at=move(s * 2.05, 1.95, 3.75), bevel=0.03, edge=1.5)
        box(m, (0.05, 1.7, 0.06), PAINT * 0.5, at=move(s * 2.06, 2.0, 3.02), bevel=0.01)
        box(m, (0.1, 0.3, 0.07), STEEL * 1.4, at=move(s * 2.1, 1.25, 2.8), bevel=0.02)
        tube(m, [(s * 2.05, 2.9, 3.2), (s * 2.5, 3.2, 3.4), (s * 2.5, 3.2, 4.0)], 0.035, STEEL, sides=5)
        box(m, (0.36, 0.06, 0.5), STEEL * 0.8, at=move(s * 2.5, 3.22, 3.9), bevel=0.02)
        plank(m, (s * 1.7, 1.1, 4.98), (s * 1.7, 2.6, 4.98), 0.08, 0.08, STEEL * 0.7)
    for y in (1.3, 1.9, 2.4):
        plank(m, (-1.75, y, 4.9), (1.75, y, 4.93), 0.09, 0.09, STEEL * 0.7)
    crate(m, move(0.95, 1.8, 4.96) @ turn('z', 8), (1.0, 0.8, 0.5), colour('#56604a'))


def _bed(m):
    for i in range(9):
        x, short = -2.05 + i * 0.51, i == 6
        plank(
            m,
            (x, 0.55, 1.72),
            (x, -3.1 if short else -6.3 + m.rng.uniform(0, 0.3), 1.72),
            0.47,
            0.12,
            wood(m.rng),
            segments=2,
            wobble=0.02,
        )
    for s in (-1, 1):
        for y in (0.4, -1.8, -4.0, -6.1):
            plank(m, (s * 2.25, y, 1.5), (s * 2.28, y, 2.95), 0.14, 0.14, RUST * 0.8)
        for row, z in enumerate((2.02, 2.4, 2.78)):
            end = -3.0 - 0.45 * row if s > 0 and row else -6.2
            plank(
                m,
                (s * 2.32, 0.5, z),
                (s * 2.34, end, z - m.rng.uniform(0, 0.1)),
                0.08,
                0.33,
                mix(wood(m.rng), PAINT, 0.45),
                segments=2,
                wobble=0.02,
            )
    plank(m, (-2.2, 0.65, 2.3), (2.2, 0.65, 2.3), 0.1, 1.1, mix(wood(m.rng), PAINT, 0.4))
    crate(m, move(-1.1, -4.7, 1.8) @ turn('z', 12), (1.4, 1.1, 1.0))
    barrel(m, move(1.2, -4.3, 1.8), colour('#6d7d5a'), 0.5, 1.5)


def _canvas(m):
    """Torn behind the third hoop."""
    hoop = np.array([(-2.2, 2.9), (-2.1, 4.1), (-1.5, 4.75), (0, 4.95), (1.5, 4.75), (2.1, 4.1), (2.2, 2.9)])
    for y in (0.2, -1.9, -4.0, -6.0):
        tube(m, [(x, y, z) for x, z in hoop], 0.055, RUST * 0.9, sides=6, up=(0, 1, 0))
    rows = []
    for i, y in enumerate(np.linspace(0.3, -3.3, 9)):
        row = []
        for j, t in enumerate(np.linspace(0, 6, 13)):
            x, z = (np.interp(t, range(7), hoop[:, axis]) for axis in (0, 1))
            sag = 0.16 * abs(math.sin((y - 0.2) / 2.1 * math.pi)) * (1 if 1 < t < 5 else 0.3)
            torn = noise(np.array([[j * 0.8, 3.3, 0]]), 1, 5)[0] * 1.9 - 0.3 if i == 8 else 0
            row.append((x * 1.02, y - torn, z + 0.07 - sag))
        rows.append(row)
    rows = np.array(rows)
    shade = lambda p: CANVAS * (0.65 + 0.6 * patches(p, 1.1, 4))[:, None]
    two_sided(m, rows[::-1], grid(8, 12), shade(rows[::-1].reshape(-1, 3)), None, np.array([0, 0, 1.0]), smooth=True)


@model('Vehicles/Fallback')
def _(m):
    box(m, (3.4, 7.5, 1.2), CONCRETE, at=move(0, 0, 1.2), bevel=0.2)
    box(m, (3.0, 3.6, 1.1), CONCRETE, at=move(0, 0.3, 2.2), bevel=0.2)
    for x in (-1.5, 1.5):
        for y in (-2.4, 2.4):
            tyre(m, at=move(x, y, 0.7), radius=0.7)
    violet_tag(m, move(0.4, -2, 1.85), 4)
