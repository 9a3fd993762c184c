"""Dead trees with crooked branches, and living ones with leaves in clouds."""
import math
import numpy as np
from lib.catalogue import model
from lib.noise import noise
from lib.palette import OLIVE, WOOD, colour, mix
from lib.shapes import BALLS, rod, tube
from lib.space import across, unit

BARK, GREEN = colour('#6f6354'), colour('#6d7340')


def branch(m, start, direction, length, radius, forks, bark, tips):
    """Bends a little upwards, then splits; the ends are gathered in `tips`."""
    path, heading = [np.asarray(start, float)], unit(direction)
    for _ in range(3):
        heading = unit(heading + [m.rng.uniform(-.17, .17), m.rng.uniform(-.17, .17), .05])
        path.append(path[-1] + heading * length / 3)
    tube(m, path, [radius, radius * .86, radius * .74, radius * .58], lambda p: bark * (.7 + .6 * noise(p * [4, 4, 1.5], 1, 3))[:, None],
         sides=7 if radius > .1 else 4, smooth=False)
    if not forks:
        tips.append(path[-1])
        return
    side, other = across(heading)
    turned = m.rng.uniform(0, 6.28)
    for k in range(2 if forks > 2 else 3):
        a, spread = turned + k * 2.4, m.rng.uniform(.45, .85)
        branch(m, path[-1 - (k == 2)], heading + (side * math.cos(a) + other * math.sin(a)) * spread, length * m.rng.uniform(.62, .82), radius * .6, forks - 1, bark, tips)


def foliage(m, centre, radius, tint, leaves=46):
    """A dark heart with loose leaves around it, lit like one surface."""
    material, m.material = m.material, 'Foliage'
    heart, faces = BALLS[1]
    lumps = heart * (.62 + .3 * noise(heart, 1.7, m.rng.randrange(99)))[:, None] * radius * [1, 1, .7] + centre
    m.add(lumps, faces, tint * (.55 + .25 * heart[:, 2:]))
    points, _ = BALLS[2]
    for _ in range(leaves):
        out = points[m.rng.randrange(len(points))]
        place = np.asarray(centre) + out * radius * m.rng.uniform(.7, 1.08) * [1, 1, .75]
        side, other = across(out + [m.rng.uniform(-.6, .6), m.rng.uniform(-.6, .6), .5])
        size = radius * m.rng.uniform(.15, .27)
        shade = tint * m.rng.uniform(.75, 1.25) * (.72 + .35 * out[2])
        m.add([place - side * size, place - other * size * .6, place + side * size, place + other * size * .6], [[0, 1, 2, 3]], shade)
    m.material = material


@model('Nature/Tree_Dead_A')
def _(m):
    branch(m, (0, 0, -.1), (.1, -.1, 1), 2.9, .34, 4, BARK, [])


@model('Nature/Tree_Dead_B')
def _(m):
    branch(m, (0, 0, -.1), (-.15, .1, 1), 2.3, .26, 4, BARK * .85, [])


@model('Nature/Tree_Stump')
def _(m):
    rod(m, (0, 0, -.1), (.02, 0, .8), .48, lambda p: BARK * (.7 + .6 * noise(p * [4, 4, 1.5], 1, 3))[:, None], sides=11, end_radius=.38, cap=colour('#a5875a'))
    for a in (.4, 1.9, 3.1, 4.6):
        c, s = math.cos(a), math.sin(a)
        tube(m, [(c * .3, s * .3, .3), (c * .6, s * .6, .1), (c * 1.0, s * 1.0, -.05)], [.18, .13, .05], BARK, sides=6, smooth=False)


def living(m, length, radius, tint, cloud):
    tips = []
    branch(m, (0, 0, -.1), (.06, .05, 1), length, radius, 2, BARK * .9, tips)
    for i, tip in enumerate(tips):
        foliage(m, tip, cloud * m.rng.uniform(.8, 1.2), tint * m.rng.uniform(.9, 1.1))


@model('Nature/Tree_A')
def _(m):
    living(m, 3.0, .32, GREEN, 1.25)


@model('Nature/Tree_B')
def _(m):
    """Its leaves have begun to turn."""
    living(m, 2.4, .26, mix(GREEN, colour('#a8863f'), .55), 1.05)


@model('Nature/Tree_Pine')
def _(m):
    rod(m, (0, 0, -.1), (.08, 0, 7.4), .26, BARK * .9, sides=8, end_radius=.05)
    material, m.material = m.material, 'Foliage'
    for ring in range(9):
        z, reach = 1.7 + ring * .66, 1.9 - ring * .19
        for i in range(8):
            a = i * math.pi / 4 + ring * .5 + m.rng.uniform(-.15, .15)
            long, c, s = reach * m.rng.uniform(.8, 1.15), math.cos(a), math.sin(a)
            wide = long * .26
            tone = mix(OLIVE, colour('#4f6a45'), m.rng.random()) * m.rng.uniform(.85, 1.2)
            points = [(0, 0, z + .35), (c * long * .6 - s * wide, s * long * .6 + c * wide, z + .02), (c * long, s * long, z - .4), (c * long * .6 + s * wide, s * long * .6 - c * wide, z + .02)]
            m.add(points, [[0, 3, 2, 1]], [tone * .6, tone, tone * 1.25, tone])
    m.material = material
