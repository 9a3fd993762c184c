"""Weapons that are swung, worn on the fist or thrown."""
import math
import numpy as np
from lib.noise import noise
from lib.palette import BONE, BRASS, CONCRETE, DARK, LEATHER, RED, RUST, STEEL, WOOD, colour, mix
from lib.shapes import box, extrude, lathe, loft, plank, rock, rod, tube
from lib.space import move, turn
from .hold import side, weapon


def blade(m, spine, edge, thickness, steel):
    """Outlines of the spine and of the ground edge, as equally many (y, z) pairs; the edge is bright."""
    rings = []
    for (y0, z0), (y1, z1) in zip(spine, edge):
        t, ground = thickness / 2, z1 + (z0 - z1) * .28
        rings.append([(t, y0, z0), (t, (y0 + y1) / 2, ground), (0, y1, z1), (-t, (y0 + y1) / 2, ground), (-t, y0, z0)])
    rings = np.array(rings)
    shades = np.array([steel, steel, steel * 2.1, steel, steel])
    spots = noise(rings.reshape(-1, 3), 9, 5)[:, None]
    m.add(rings.reshape(-1, 3), _strips(len(rings), 5), mix(np.tile(shades, (len(rings), 1)), RUST, np.clip(spots * 2.2 - 1.6, 0, .6)))
    m.add(rings[0], [[4, 3, 2, 1, 0]], steel)
    m.add(rings[-1], [[0, 1, 2, 3, 4]], steel * 1.5)


def _strips(rings, around):
    return [[i * around + j, i * around + (j + 1) % around, (i + 1) * around + (j + 1) % around, (i + 1) * around + j]
            for i in range(rings - 1) for j in range(around)]


def wrapped_grip(m, start, end, radius, tint, turns=6):
    """Cord or cloth wound round a handle."""
    for i in range(turns):
        a, b = start + (end - start) * i / turns, start + (end - start) * (i + 1) / turns
        rod(m, (0, a, 0), (0, b, .006), radius, tint * m.rng.uniform(.8, 1.15), sides=7, bevel=radius * .35)


@weapon('Machete')
def _(m):
    wrapped_grip(m, -.16, .18, .045, RED * 1.1, 7)
    box(m, (.075, .06, .12), STEEL, at=move(0, -.19, 0), bevel=.02)
    box(m, (.05, .035, .17), STEEL * .9, at=move(0, .20, -.01), bevel=.01)
    blade(m, [(.2, .05), (.6, .055), (1.0, .075), (1.22, .07), (1.34, .02)],
          [(.2, -.05), (.6, -.08), (1.0, -.125), (1.22, -.12), (1.34, -.01)], .03, colour('#7b8284'))
    tube(m, [(0, -.2, -.02), (.03, -.28, -.08), (.02, -.3, -.17)], .012, RED, sides=4)


@weapon('Wrench_Heavy')
def _(m):
    m.mark('LeftHand', (0, -.34, 0))
    iron = mix(RED, DARK, .35)
    side(m, [(-.42, -.05), (-.42, .05), (.85, .045), (.95, .10), (.95, -.08), (.85, -.045)], .09, iron, bevel=.025)
    side(m, [(.9, -.12), (.92, .08), (1.06, .14), (1.30, .14), (1.36, .06), (1.30, .03), (1.10, .02), (1.04, -.06)], .11, STEEL * 1.1, bevel=.025)
    side(m, [(1.05, -.22), (1.02, -.16), (1.08, -.11), (1.32, -.08), (1.36, -.12), (1.28, -.20)], .10, STEEL * 1.3, bevel=.02)
    rod(m, (0, .97, -.19), (0, 1.06, -.19), .075, STEEL * .9, sides=9, bevel=.015)
    for i in range(5):
        box(m, (.09, .014, .012), DARK * 2, at=move(0, 1.14 + i * .04, .028), bevel=.003)
    wrapped_grip(m, -.22, .16, .062, LEATHER * .8, 6)
    rod(m, (-.05, -.37, 0), (.05, -.37, 0), .028, DARK, sides=7, bevel=.002)


@weapon('Knuckles')
def _(m):
    """Fingers close round the bar, which lies across the fist."""
    for i in range(4):
        x = (i - 1.5) * .085
        ring = [(x + math.cos(a) * .047, .085 + math.sin(a) * .05, 0) for a in np.linspace(0, 6.6, 10)]
        tube(m, ring, .021, BRASS, sides=6, caps=(False, False))
        rod(m, (x, .125, 0), (x, .165, 0), .03, BRASS * 1.2, end_radius=.016, sides=6, bevel=.006)
    side(m, [(-.03, -.03), (-.03, .03), (.03, .03), (.03, -.03)], .30, BRASS, bevel=.015)
    for x in (-.10, -.05, 0, .05, .10):
        box(m, (.052, .085, .085), BONE * m.rng.uniform(.55, .72), at=move(x, -.005, 0) @ turn('x', m.rng.uniform(-10, 10)), bevel=.025)


@weapon('ThrowingKnife')
def _(m):
    """The file's teeth still show near the handle."""
    steel = colour('#6f7678')
    side(m, [(-.22, -.03), (-.22, .03), (.1, .035), (.1, -.035)], .03, steel * .8, bevel=.008)
    wrapped_grip(m, -.18, .04, .036, LEATHER, 5)
    blade(m, [(.08, .038), (.25, .042), (.42, .03), (.54, 0)], [(.08, -.038), (.25, -.045), (.42, -.035), (.54, -.004)], .026, steel)
    for i in range(5):
        box(m, (.031, .008, .055), DARK * 2.5, at=move(0, .09 + i * .025, 0) @ turn('x', 25), bevel=.002)


@weapon('Stone')
def _(m):
    rock(m, (0, .03, 0), .125, CONCRETE * .85, flat=.8)
