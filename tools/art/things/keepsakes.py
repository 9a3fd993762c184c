"""Money and what the anomalies leave."""
import math
import numpy as np
from lib.palette import ANOMALY, BRASS, DARK, colour, mix
from lib.shapes import lathe, loft
from lib.space import move, turn
from .item import item


def token(m, at, size=.13):
    """Brass with a hole, so that it can be worn on a string."""
    r, h = size, .028
    lathe(m, [(r * .28, h), (r * .28, 0), (r, 0), (r, h * .8), (r * .92, h), (r * .78, h), (r * .72, h * .75), (r * .40, h * .75), (r * .28, h)],
          [BRASS * s for s in (.9, .5, .8, 1.2, 1.5, 1.5, .8, .8, 1.3)], at=at, sides=10, caps=(False, False), smooth=False)


@item('Tokens')
def _(m):
    for i in range(5):
        token(m, move(m.rng.uniform(-.015, .015), .05 + m.rng.uniform(-.015, .015), i * .029) @ turn('z', i * 40))
    for i in range(3):
        token(m, move(.24 + m.rng.uniform(-.01, .01), -.03, i * .029))
    token(m, move(.05, -.22) @ turn('z', 20))
    token(m, move(-.21, -.1, .035) @ turn('y', 14))


@item('Shard')
def _(m):
    """A cluster of crystals that light what lies around them."""
    for x, y, lean, yaw, size in ((0, 0, 4, 0, 1), (.12, -.04, 24, -20, .66), (-.13, -.03, 26, 200, .72), (.02, -.13, 30, -100, .5), (-.03, .12, 22, 80, .6)):
        at = move(x, y, -.01) @ turn('z', yaw) @ turn('y', lean)
        r, h = .085 * math.sqrt(size), .62 * size
        rings = [[(math.cos(a) * r * k, math.sin(a) * r * k, z) for a in np.arange(6) * math.pi / 3] for k, z in ((.8, 0), (1, h * .3), (.85, h * .72), (.04, h))]
        shades = [ANOMALY * .35, ANOMALY * .7, ANOMALY * 1.3, mix(ANOMALY, 1, .6)]
        loft(m, rings, shades, at=at, smooth=False, vary=.2, glow=.75)
    lathe(m, [(.26, 0), (.22, .05), (.05, .09)], mix(DARK, ANOMALY, .15), sides=8, smooth=False)
