"""Dead trees with crooked branches, and living ones with leaves in clouds."""
import math
import numpy as np
from lib.catalogue import model
from lib.noise import noise
from lib.palette import OLIVE, RUST, colour, mix
from lib.shapes import BALLS, ball, lathe, rock, rod, tube
from lib.space import across, move, scale, unit

BARK, GREEN = colour('#6f6354'), colour('#6d7340')


def branch(m, start, direction, length, radius, forks, bark, tips):
    """Bends a little upwards, then splits; the ends are gathered in `tips`."""
    path, heading = [np.asarray(start, float)], unit(direction)
    for _ in range(3):
        heading = unit(heading + [m.rng.uniform(-0.17, 0.17), m.rng.uniform(-0.17, 0.17), 0.05])
        path.append(path[-1] + heading * length / 3)
    tube(
        m,
        path,
        [radius, radius * 0.86, radius * 0.74, radius * 0.58],
        lambda p: bark * (0.7 + 0.6 * noise(p * [4, 4, 1.5], 1, 3))[:, None],
        sides=7 if radius > 0.1 else 4,
        smooth=False,
    )
    if not forks:
        tips.append(path[-1])
        return
    side, other = across(heading)
    turned = m.rng.uniform(0, 6.28)
    for k in range(2 if forks > 2 else 3):
        a, spread = turned + k * 2.4, m.rng.uniform(0.45, 0.85)
        branch(
            m,
            path[-1 - (k == 2)],
            heading + (side * math.cos(a) + other * math.sin(a)) * spread,
            length * m.rng.uniform(0.62, 0.82),
            radius * 0.6,
            forks - 1,
            bark,
            tips,
        )


def foliage(m, centre, radius, tint, leaves=46):
    """A dark heart with loose leaves around it, lit like one surface."""
    material, m.material = m.material, 'Foliage'
    heart, faces = BALLS[1]
    lumps = heart * (0.62 + 0.3 * noise(heart, 1.7, m.rng.randrange(99)))[:, None] * radius * [1, 1, 0.7] + centre
    m.add(lumps, faces, tint * (0.55 + 0.25 * heart[:, 2:]))
    points, _ = BALLS[2]
    for _ in range(leaves):
        out = points[m.rng.randrange(len(points))]
        place = np.asarray(centre) + out * radius * m.rng.uniform(0.7, 1.08) * [1, 1, 0.75]
        side, other = across(out + [m.rng.uniform(-0.6, 0.6), m.rng.uniform(-0.6, 0.6), 0.5])
        size = radius * m.rng.uniform(0.15, 0.27)
        shade = tint * m.rng.uniform(0.75, 1.25) * (0.72 + 0.35 * out[2])
        m.add(
            [place - side * size, place - other * size * 0.6, place + side * size, place + other * size * 0.6],
            [[0, 1, 2, 3]],
            shade,
        )
    m.material = material


@model('Nature/Tree_Dead_A')
def _(m):
    branch(m, (0, 0, -0.1), (0.1, -0.1, 1), 2.9, 0.34, 4, BARK, [])


@model('Nature/Tree_Dead_B')
def _(m):
    branch(m, (0, 0, -0.1), (-0.15, 0.1, 1), 2.3, 0.26, 4, BARK * 0.85, [])


@model('Nature/Tree_Fallen')
def _(m):
    """A giant that a storm has laid down. Its roots stand up like a wall; there is room for a den below."""
    bark = lambda p: BARK * 1.05 * (0.65 + 0.6 * noise(p * [4, 1.2, 4], 1, 3))[:, None]
    tube(m, [(0, 0.2, 1.1), (0.1, 3, 1.2), (-0.1, 6.5, 1.0), (0.2, 10, 0.75), (0, 12.6, 0.5)], [0.85, 0.72, 0.6, 0.42, 0.2], bark, sides=10, smooth=False)
    soil = colour('#4a3a2a')
    rock(m, (0, 0, 0), 2.0, soil, at=move(0, -0.1, 1.6) @ scale(1, 0.42, 1), level=2, flat=1.0, rough=0.3)
    for i in range(12):
        a = i / 12 * 2 * math.pi + m.rng.uniform(-0.2, 0.2)
        out = np.array([math.cos(a), 0, math.sin(a)])
        reach, foot = m.rng.uniform(2.6, 4.0), np.array([0, -0.5, 1.6])
        path = [foot + out * 0.6, foot + out * reach * 0.6 + [0, -0.35, 0.1], foot + out * reach * 0.85 + [m.rng.uniform(-0.5, 0.5), m.rng.uniform(-1.2, 0.2), m.rng.uniform(-0.7, 0.1)]]
        tube(m, [p * [1, 1, 1] if p[2] > 0 else [p[0], p[1], 0.02] for p in path], [0.34, 0.2, 0.05], bark, sides=5, smooth=False)
    for y, s in ((4.2, 1), (6.4, -1), (7.6, 1), (9.3, -1), (10.8, 1)):
        branch(m, (0, y, 1.0), (s * 0.8, 0.5, 0.75), 1.5, 0.13, 1, BARK * 0.8, [])


@model('Nature/Tree_Stump')
def _(m):
    rod(
        m,
        (0, 0, -0.1),
        (0.02, 0, 0.8),
        0.48,
        lambda p: BARK * (0.7 + 0.6 * noise(p * [4, 4, 1.5], 1, 3))[:, None],
        sides=11,
        end_radius=0.38,
        cap=colour('#a5875a'),
    )
    for a in (0.4, 1.9, 3.1, 4.6):
        c, s = math.cos(a), math.sin(a)
        tube(
            m,
            [(c * 0.3, s * 0.3, 0.3), (c * 0.6, s * 0.6, 0.1), (c * 1.0, s * 1.0, -0.05)],
            [0.18, 0.13, 0.05],
            BARK,
            sides=6,
            smooth=False,
        )


def living(m, length, radius, tint, cloud):
    tips = []
    branch(m, (0, 0, -0.1), (0.06, 0.05, 1), length, radius, 2, BARK * 0.9, tips)
    for i, tip in enumerate(tips):
        foliage(m, tip, cloud * m.rng.uniform(0.8, 1.2), tint * m.rng.uniform(0.9, 1.1))


@model('Nature/Tree_A')
def _(m):
    living(m, 3.0, 0.32, GREEN, 1.25)


@model('Nature/Tree_B')
def _(m):
    """Its leaves have begun to turn."""
    living(m, 2.4, 0.26, mix(GREEN, colour('#a8863f'), 0.55), 1.05)


def _boughs(m, rings, low, step, reach, shrink, arms):
    """Rings of needles, each a little shorter than the one below."""
    material, m.material = m.material, 'Foliage'
    for ring in range(rings):
        z, out = low + ring * step, reach - ring * shrink
        for i in range(arms):
            a = i * math.tau / arms + ring * 0.5 + m.rng.uniform(-0.15, 0.15)
            long, c, s = out * m.rng.uniform(0.8, 1.15), math.cos(a), math.sin(a)
            wide = long * 0.26
            tone = mix(OLIVE, colour('#4f6a45'), m.rng.random()) * m.rng.uniform(0.85, 1.2)
            points = [
                (0, 0, z + step * 0.53),
                (c * long * 0.6 - s * wide, s * long * 0.6 + c * wide, z + 0.02),
                (c * long, s * long, z - step * 0.606),
                (c * long * 0.6 + s * wide, s * long * 0.6 - c * wide, z + 0.02),
            ]
            m.add(points, [[0, 3, 2, 1]], [tone * 0.6, tone, tone * 1.25, tone])
    m.material = material


@model('Nature/Tree_Pine')
def _(m):
    rod(m, (0, 0, -0.1), (0.08, 0, 7.4), 0.26, BARK * 0.9, sides=8, end_radius=0.05)
    _boughs(m, 9, 1.7, 0.66, 1.9, 0.19, 8)



@model('Nature/Feast_Tree')
def _(m):
    """A young pine in a bucket, hung with whatever still burns and shines."""
    lathe(m, [(0.34, 0), (0.44, 0.62), (0.46, 0.64)], RUST, sides=10, cap=BARK * 0.6)
    rod(m, (0, 0, 0.4), (0.02, 0, 4.1), 0.09, BARK * 0.9, sides=6, end_radius=0.03)
    _boughs(m, 8, 1.15, 0.4, 1.25, 0.14, 7)
    tints = [colour(x) for x in ('#ffb257', '#d1493f', '#ffd38a', '#7fb45a', '#ff7a33')]
    for i in range(26):
        z, a = 1 + i * 0.115, i * 2.1
        out = 1.15 - (z - 1) * 0.33
        ball(m, (math.cos(a) * out, math.sin(a) * out, z - 0.2), (0.075, 0.075, 0.085), tints[i % 5], glow=1)
    for i in range(5):
        a = i * math.tau / 5
        rod(m, (0.02, 0, 4.2), (0.02 + math.sin(a) * 0.26, 0, 4.2 + math.cos(a) * 0.26), 0.07, colour('#ffd38a'), sides=4, end_radius=0.01, glow=1)
