"""Standing water. Its surface has a material of its own; the game makes it move."""
import math
import numpy as np
from lib.catalogue import model
from lib.noise import noise, patches, smoothstep
from lib.palette import RADIATION, TOXIN, colour, mix
from lib.shapes import ball

WATER, SHALLOW, MUD = map(colour, ('#3f5f66', '#6f8580', '#5a4b38'))


def pool(m, radius, deep, rim, bank, glow=0):
    """Rings around a ragged middle; colours go from deep to rim, then a bank of mud."""
    sides, points, shades, glows = 28, [(0, 0, 0.03)], [deep], [glow]
    for reach, z, tint, light in ((0.45, 0.03, deep, glow), (0.8, 0.03, mix(deep, rim, 0.5), glow), (1, 0.03, rim, glow)):
        for i in range(sides):
            a = i / sides * 2 * math.pi
            r = radius * reach * (0.8 + 0.4 * noise(np.array([[math.cos(a) * 1.3, math.sin(a) * 1.3, radius]]), 1, 4)[0])
            points.append((math.cos(a) * r, math.sin(a) * r * 0.8, z))
            shades.append(tint)
            glows.append(light)
    faces = [[0, 1 + i, 1 + (i + 1) % sides] for i in range(sides)]
    faces += [
        [1 + t * sides + i, 1 + (t + 1) * sides + i, 1 + (t + 1) * sides + (i + 1) % sides, 1 + t * sides + (i + 1) % sides]
        for t in (0, 1)
        for i in range(sides)
    ]
    m.material = 'Water'
    m.add(points, faces, np.array(shades), smooth=True, glow=np.array(glows))
    m.material = 'Standard'
    inner = np.array(points[-sides:])
    ring = np.concatenate([inner, inner * [1.14, 1.16, 0] + [0, 0, 0.05], inner * [1.34, 1.38, 0] - [0, 0, 0.03]])
    band = [
        [t * sides + i, (t + 1) * sides + i, (t + 1) * sides + (i + 1) % sides, t * sides + (i + 1) % sides]
        for t in (0, 1)
        for i in range(sides)
    ]
    m.add(ring, band, np.repeat([bank * 0.7, bank, bank * 1.2], sides, axis=0), smooth=True)


@model('Ground/Water', ground=False, shade=False, dust=0)
def _(m):
    """Two cells wide and long, without a bank; lies at any height."""
    m.material = 'Water'
    x, y = np.meshgrid(np.linspace(-2, 2, 9), np.linspace(-2, 2, 9))
    points = np.stack([x, y, 0 * x], -1).reshape(-1, 3)
    faces = [[j * 9 + i, j * 9 + i + 1, (j + 1) * 9 + i + 1, (j + 1) * 9 + i] for j in range(8) for i in range(8)]
    m.add(points, faces, WATER, smooth=True)


@model('Ground/Puddle', ground=False, shade=False, dust=0)
def _(m):
    pool(m, 1.1, SHALLOW, MUD, MUD)


def from_pond(points):
    """0 in the middle of the pond, 1 at its shore."""
    points = np.asarray(points, float)
    return np.hypot(points[..., 0] / 5.3, points[..., 1] / 4.3) + (patches(points, 0.3, 5, 2) - 0.5) * 0.3


@model('Ground/Pond', ground=False, shade=False, dust=0)
def _(m):
    """Only the water: the ground it stands in has a bed for it, and comes up through it at the shore."""
    sides, reaches = 36, np.array([0, 0.3, 0.55, 0.75, 0.9, 1.02, 1.16])
    turns = np.arange(sides) * 2 * math.pi / sides
    points = np.array([(math.cos(a) * r * 5.6, math.sin(a) * r * 4.6, 0) for r in reaches for a in turns])
    faces = [[t * sides + i, (t + 1) * sides + i, (t + 1) * sides + (i + 1) % sides, t * sides + (i + 1) % sides] for t in range(len(reaches) - 1) for i in range(sides)]
    m.material = 'Water'
    m.add(points, faces, mix(WATER * 0.75, SHALLOW, smoothstep(0.55, 1, from_pond(points[:, :2]))[:, None]), smooth=True)


TOXIC_DEPTH = 0.3


def toxic_bed(points, middle):
    """How much lower the ground lies under a pool of poison: who walks through it has wet feet."""
    return TOXIC_DEPTH * smoothstep(2.3, 1.2, np.hypot(points[..., 0] - middle[0], (points[..., 1] - middle[1]) * 1.2))


@model('Ground/Toxic_Pool', ground=False, shade=False, dust=0)
def _(m):
    """Bubbles and a bright rim: it kills."""
    pool(m, 2.6, mix(TOXIN, colour('#18240f'), 0.78), mix(RADIATION, TOXIN, 0.45), colour('#4b5230'), glow=0.25)
    for _ in range(16):
        a, r, size = m.rng.uniform(0, 6.28), m.rng.uniform(0.1, 1.7), m.rng.uniform(0.04, 0.13)
        ball(m, (math.cos(a) * r, math.sin(a) * r * 0.8, 0.04), [size, size, size * 0.7], RADIATION, level=1, glow=0.7)
