"""The camp fire."""
import math
import numpy as np
from lib.catalogue import model
from lib.palette import CONCRETE, DARK, FIRE, STEEL, WOOD, colour, mix
from lib.shapes import ball, lathe, loft, plank, rock, tube
from lib.space import move, turn


def flames(m, size=1.0, count=7):
    for i in range(count):
        angle = m.rng.uniform(0, 6.28)
        off = m.rng.uniform(0.05, 0.30) * size if i else 0
        height = (1.7 - off * 1.8) * size * m.rng.uniform(0.75, 1.05)
        width = (0.26 - 0.1 * off / size) * size
        sway = m.rng.uniform(-0.2, 0.2)
        rings, colours = [], []
        for t in (0, 0.12, 0.3, 0.5, 0.72, 0.9, 1.0):
            r = width * (math.sin(min(t * 1.9 + 0.35, math.pi * 0.99)) ** 0.8 if t < 0.95 else 0.03) * (1 - t * 0.35)
            x = math.cos(angle) * off + sway * t * t * size + 0.06 * math.sin(t * 6 + i)
            y = math.sin(angle) * off + 0.05 * math.cos(t * 5 + i) * size
            rings.append([(x + math.cos(a) * r, y + math.sin(a) * r, 0.12 + t * height) for a in np.arange(7) * 2 * math.pi / 7])
            colours.append(
                mix(mix(colour('#ffe9a8'), colour('#ffb040'), min(1, t * 2)), colour('#f0501a'), max(0, t * 1.7 - 0.7))
            )
        loft(m, rings, colours, glow=1)


@model('Furniture/Campfire')
def _(m):
    for i in range(13):
        a = i / 13 * 2 * math.pi + m.rng.uniform(-0.1, 0.1)
        rock(m, (math.cos(a) * 1.12, math.sin(a) * 1.12, 0.1), m.rng.uniform(0.22, 0.33), CONCRETE * m.rng.uniform(0.65, 1))
    rim = [(math.cos(a) * 0.95, math.sin(a) * 0.95, 0.05) for a in np.arange(14) * 2 * math.pi / 14]
    m.add(
        rim + [(0, 0, 0.16)],
        [[i, (i + 1) % 14, 14] for i in range(14)],
        np.array([colour('#2a2522')] * 14 + [colour('#c04a18')]),
        glow=np.array([0.0] * 14 + [0.8]),
    )
    for _ in range(10):
        a, r = m.rng.uniform(0, 6.3), m.rng.uniform(0, 0.6)
        ball(m, (math.cos(a) * r, math.sin(a) * r, 0.15), [m.rng.uniform(0.05, 0.1)] * 3, FIRE, level=0, glow=1)
    for i in range(7):
        a = i / 7 * 360 + 17
        plank(
            m,
            (0.85, 0, 0.1),
            (-0.08, 0, 0.72),
            0.18,
            0.18,
            mix(WOOD, DARK, 0.5) * 1.1,
            at=turn('z', a),
            bevel=0.06,
            cut=colour('#c05a20'),
        )
    flames(m.part('Flames'))


@model('Furniture/Cooking_Pot', dust=0)
def _(m):
    """Stew on a tripod, to be put over a camp fire."""
    top = np.array([0, 0, 3.0])
    for a in (0.4, 2.5, 4.6):
        c, s = math.cos(a), math.sin(a)
        tube(m, [(c * 1.45, s * 1.45, 0), top, top + [-c * 0.12, -s * 0.12, 0.25]], [0.06, 0.05, 0.05], WOOD * 1.3, sides=6)
    at = move(0, 0, 1.55)
    lathe(
        m,
        [(0.15, 0), (0.42, 0.05), (0.56, 0.3), (0.58, 0.6), (0.63, 0.66), (0.53, 0.66), (0.5, 0.54)],
        mix(DARK, STEEL, 0.35),
        at=at,
        sides=14,
        cap=colour('#a8642c'),
    )
    tube(m, [(-0.58, 0, 0.62), (-0.3, 0, 1.2), (0, 0, 1.42), (0.3, 0, 1.2), (0.58, 0, 0.62)], 0.025, STEEL, at=at, sides=5)
    for i in range(7):
        a, r = m.rng.uniform(0, 6.3), m.rng.uniform(0.08, 0.36)
        ball(
            m,
            (math.cos(a) * r, math.sin(a) * r, 0.55),
            [0.09, 0.08, 0.05],
            colour(('#d8a040', '#c97a3a', '#8a9a4a')[i % 3]),
            at=at,
            level=0,
        )


@model('Furniture/Firewood')
def _(m):
    for i in range(9):
        y, z = (i % 4 - 1.5) * 0.33 + (i // 4) * 0.16, 0.16 + 0.27 * (i // 4)
        tube(
            m,
            [(-0.7 + m.rng.uniform(-0.12, 0.12), y, z), (0.7 + m.rng.uniform(-0.12, 0.12), y + m.rng.uniform(-0.06, 0.06), z)],
            m.rng.uniform(0.13, 0.17),
            WOOD * m.rng.uniform(0.8, 1.2),
            sides=8,
            cap=colour('#b08a58'),
            smooth=False,
        )
