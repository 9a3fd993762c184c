"""Pieces of road two cells wide and long, kerbs, barriers and heaps of rubble."""
import math
import numpy as np
from lib.catalogue import model
from lib.fallback import violet_tag
from lib.noise import noise, patches, smoothstep
from lib.palette import CONCRETE, OCHRE, RUST, colour, mix
from lib.shapes import box, extrude, tube
from lib.space import move, turn

ASPHALT, DUST = (colour('#4b4e52'), colour('#64635f')), colour('#8f7e60')
FLAT = dict(ground=False, shade=False, dust=0)


def slab(m, size, shade, height=0.05, step=0.2, hole=None):
    """A patch of ground whose rim sinks below the earth."""
    n = int(size / step) + 1
    x, y = np.meshgrid(np.linspace(-size / 2, size / 2, n), np.linspace(-size / 2, size / 2, n))
    inside = smoothstep(0, 0.6, size / 2 - np.maximum(np.abs(x), np.abs(y)))
    z = height + (noise(np.stack([x, y], -1), 1.1, 5) - 0.5) * 0.05 * inside
    if hole is not None:
        z = z - 0.16 * smoothstep(hole[2], hole[2] - 0.4, np.hypot(x - hole[0], y - hole[1]))
    points = np.stack([x, y, z], -1).reshape(-1, 3)
    i, j = np.arange(n - 1)[:, None], np.arange(n - 1)[None, :]
    m.add(
        points,
        np.stack([i * n + j, i * n + j + 1, (i + 1) * n + j + 1, (i + 1) * n + j], -1).reshape(-1, 4),
        shade(points),
        smooth=True,
    )


def asphalt(seed, line=False, hole=None):
    """Every piece is plain at its rim, so that any two meet without a seam."""

    def shade(p):
        inside = smoothstep(0, 0.8, 2 - np.maximum(np.abs(p[:, 0]), np.abs(p[:, 1])))[:, None]
        return mix(mix(*ASPHALT, 0.5), detail(p), inside) * (0.96 + 0.08 * noise(p, 9, 2))[:, None]

    def detail(p):
        large = patches(p + seed * 7, 0.5, 3)[:, None]
        tint = mix(*ASPHALT, large)
        tint = mix(tint, DUST, smoothstep(0.52, 0.8, patches(p + seed * 3, 0.8, 6))[:, None] * 0.45)
        crack = np.abs(patches(p + seed, 0.45, 14, 2) - 0.5)
        tint = tint * (1 - 0.4 * smoothstep(0.028, 0.008, crack)[:, None])
        if line:
            mark = (
                smoothstep(0.16, 0.08, np.abs(p[:, 0])) * (np.abs(p[:, 1]) < 1.2) * smoothstep(0.3, 0.5, patches(p, 1.5, 21, 2))
            )
            tint = mix(tint, colour('#c2b48e'), mark[:, None] * 0.75)
        if hole is not None:
            tint = mix(
                tint,
                colour('#6f5f47'),
                smoothstep(hole[2], hole[2] - 0.2, np.hypot(p[:, 0] - hole[0], p[:, 1] - hole[1]))[:, None],
            )
        return tint

    return shade


@model('Ground/Road', **FLAT)
def _(m):
    slab(m, 4, asphalt(1))


@model('Ground/Road_Line', **FLAT)
def _(m):
    """The line runs towards +y."""
    slab(m, 4, asphalt(2, line=True))


@model('Ground/Road_Hole', **FLAT)
def _(m):
    hole = (0.4, -0.3, 1.1)
    slab(m, 4, asphalt(3, hole=hole), hole=hole)


@model('Ground/Pavement')
def _(m):
    for i in range(2):
        for j in range(2):
            box(
                m,
                (1.97, 1.97, 0.2),
                CONCRETE * m.rng.uniform(0.82, 0.98),
                at=move(i * 2 - 1, j * 2 - 1, 0.06) @ turn('x', m.rng.uniform(-1, 1)) @ turn('y', m.rng.uniform(-1, 1)),
                bevel=0.035,
            )


@model('Ground/Kerb')
def _(m):
    """Two cells long."""
    for x in (-1, 1):
        box(
            m,
            (1.95, 0.34, 0.42),
            CONCRETE * m.rng.uniform(0.85, 1.05),
            at=move(x, 0, 0.12) @ turn('x', m.rng.uniform(-3, 3)),
            bevel=0.06,
        )


@model('Ground/Barrier')
def _(m):
    """Cast concrete with worn stripes; good cover."""
    stained = lambda p: CONCRETE * (0.8 + 0.4 * noise(p, 1.3, 3))[:, None]
    extrude(
        m,
        [(-0.55, 0), (0.55, 0), (0.55, 0.28), (0.25, 0.7), (0.16, 1.55), (-0.16, 1.55), (-0.25, 0.7), (-0.55, 0.28)],
        3.6,
        stained,
        bevel=0.08,
        step=0.5,
    )
    for i in range(4):
        x = -1.4 + i * 0.85
        m.add(
            [(x, -0.262, 0.72), (x + 0.38, -0.262, 0.72), (x + 0.53, -0.178, 1.42), (x + 0.15, -0.178, 1.42)],
            [[0, 1, 2, 3]],
            OCHRE * 0.9,
        )


@model('Ground/Rubble')
def _(m):
    """A heap with bars sticking out."""
    count, height, radius = 12, 0.9, 1.7
    points = [(0, 0, height * 0.72)]
    for reach, z in ((0.45, 0.5), (0.8, 0.2), (1.15, -0.08)):
        for i in range(count):
            a, r = i / count * 2 * math.pi, radius * reach * m.rng.uniform(0.8, 1.15)
            points.append((math.cos(a) * r, math.sin(a) * r * 0.85, z * height * m.rng.uniform(0.7, 1.1)))
    faces = [[0, 1 + i, 1 + (i + 1) % count] for i in range(count)]
    faces += [
        [1 + t * count + i, 1 + (t + 1) * count + i, 1 + (t + 1) * count + (i + 1) % count, 1 + t * count + (i + 1) % count]
        for t in (0, 1)
        for i in range(count)
    ]
    m.add(points, faces, lambda p: mix(colour('#7d6d58'), CONCRETE * 0.7, noise(p, 1.5, 2)[:, None]), vary=0.08)
    tints = (colour('#76563f'), CONCRETE, colour('#8f8674'))
    for _ in range(38):
        a, r, size = m.rng.uniform(0, 6.28), m.rng.random() ** 0.7 * radius * 1.15, m.rng.uniform(0.18, 0.5)
        z = height * max(0, 0.72 - r / radius * 0.72) + size * 0.1
        box(
            m,
            (size * 1.5, size * 0.9, size * 0.7),
            tints[m.rng.randrange(3)] * m.rng.uniform(0.7, 1.15),
            at=move(math.cos(a) * r, math.sin(a) * r * 0.85, z)
            @ turn('z', m.rng.uniform(0, 360))
            @ turn('x', m.rng.uniform(-35, 35))
            @ turn('y', m.rng.uniform(-35, 35)),
            bevel=0.04,
            warp=size * 0.12,
        )
    for _ in range(3):
        a = m.rng.uniform(0, 6.28)
        foot = np.array([math.cos(a) * 0.6, math.sin(a) * 0.5, height * 0.4])
        lean = np.array([math.cos(a) * 0.5, math.sin(a) * 0.5, 1])
        tube(m, [foot, foot + lean * 0.7, foot + lean * 1.1 + [0.2, 0.1, 0]], 0.035, RUST, sides=5)


@model('Ground/Fallback')
def _(m):
    box(m, (2, 2, 0.1), CONCRETE, at=move(0, 0, 0.02), bevel=0.03)
    violet_tag(m, move(0, 0, 0.1), 3)
