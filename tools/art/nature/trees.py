"""Dead trees with crooked branches, and living ones with leaves in clouds."""
import math
import numpy as np
from lib.catalogue import model
from lib.noise import noise
from lib.palette import OLIVE, colour, mix
from lib.shapes import BALLS, rod, tube
from lib.space import across, unit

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


@model('Nature/Tree_Pine')
def _(m):
    rod(m, (0, 0, -0.1), (0.08, 0, 7.4), 0.26, BARK * 0.9, sides=8, end_radius=0.05)
    material, m.material = m.material, 'Foliage'
    for ring in range(9):
        z, reach = 1.7 + ring * 0.66, 1.9 - ring * 0.19
        for i in range(8):
            a = i * math.pi / 4 + ring * 0.5 + m.rng.uniform(-0.15, 0.15)
            long, c, s = reach * m.rng.uniform(0.8, 1.15), math.cos(a), math.sin(a)
            wide = long * 0.26
            tone = mix(OLIVE, colour('#4f6a45'), m.rng.random()) * m.rng.uniform(0.85, 1.2)
            points = [
                (0, 0, z + 0.35),
                (c * long * 0.6 - s * wide, s * long * 0.6 + c * wide, z + 0.02),
                (c * long, s * long, z - 0.4),
                (c * long * 0.6 + s * wide, s * long * 0.6 - c * wide, z + 0.02),
            ]
            m.add(points, [[0, 3, 2, 1]], [tone * 0.6, tone, tone * 1.25, tone])
    m.material = material
