"""Doors of 2 by 4.2. The leaf turns about its left edge as one stands before it."""
import math
import numpy as np
from lib.catalogue import model
from lib.palette import DARK, RED, RUST, STEEL, colour, mix
from lib.shapes import ball, box, loft, plank, rod, tube
from lib.space import move, turn
from lib.wear import rusty, wood

HEIGHT = 4.2


@model('Furniture/PlankDoor')
def _(m):
    plank(m, (-1, 0, .02), (1, 0, .02), .34, .06, wood(m.rng, .8))
    leaf = m.part('Leaf', (-.96, 0, 0), opens=('z', -100))
    x = -.96
    for width in (.42, .36, .40, .35, .37):
        plank(leaf, (x + width / 2, 0, .05), (x + width / 2 + m.rng.uniform(-.01, .01), 0, HEIGHT - m.rng.uniform(.04, .12)), width - .018, .1,
              wood(m.rng, 1.1), up=(0, 1, 0), segments=3, wobble=.006, bevel=.02)
        x += width
    for side in (-1, 1):
        y = side * .08
        for z in (.8, 3.4):
            plank(leaf, (-.92, y, z), (.90, y, z + m.rng.uniform(-.03, .03)), .07, .32, wood(m.rng, .85), bevel=.02)
        plank(leaf, (-.8, y * .98, 1.0), (.78, y * .98, 3.2), .06, .24, wood(m.rng, .95), bevel=.02)
        for z in (.8, 3.4):
            for px in (-.74, -.36, .04, .42, .78):
                rod(leaf, (px, y * 1.4, z), (px, y * 1.75, z), .035, STEEL * .8, sides=6, bevel=.01)
        box(leaf, (.07, .09, .36), STEEL * .9, at=move(.80, side * .13, 2.05), bevel=.02)
    for z in (.8, 3.4):
        rod(leaf, (-.97, -.05, z - .16), (-.97, -.05, z + .16), .045, RUST * .8, sides=7, bevel=.01)


@model('Furniture/SteelDoor')
def _(m):
    """From the dam: riveted plate, a wheel and a small window."""
    paint = rusty(colour('#5f6e70'), .38, 8, 1.3)
    box(m, (2, .4, .08), STEEL * .7, at=move(0, 0, .02), bevel=.02)
    leaf = m.part('Leaf', (-.96, 0, 0), opens=('z', -100))
    outline = [(-.95, -.08), (.95, -.08), (.97, -.05), (.97, .05), (.95, .08), (-.95, .08), (-.97, .05), (-.97, -.05)]
    loft(leaf, [[(x * k, y, z) for x, y in outline] for z, k in ((.05, .98), (.08, 1), *((z, 1) for z in np.linspace(.5, 3.7, 9)), (4.12, 1), (4.15, .98))], paint, smooth=False)
    for side in (-1, 1):
        y = side * .10
        for z in (.3, 2.95, 3.95):
            box(leaf, (1.84, .06, .16), STEEL * .95, at=move(0, y, z), bevel=.02)
        for px in (-.84, .84):
            box(leaf, (.16, .055, 3.8), STEEL * .9, at=move(px, y, 2.1), bevel=.02)
            for z in np.linspace(.3, 3.95, 9):
                ball(leaf, (px, side * .13, z), [.034, .03, .034], STEEL * 1.4, level=0, smooth=False)
        box(leaf, (.62, .03, .34), DARK, at=move(0, side * .09, 3.45), bevel=.02)
        for px in (-.15, 0, .15):
            rod(leaf, (px, side * .12, 3.28), (px, side * .12, 3.62), .022, STEEL, sides=5)
        centre = move(0, side * .26, 1.9) @ turn('x', 90)
        tube(leaf, [(math.cos(a) * .42, math.sin(a) * .42, 0) for a in np.linspace(0, 6.6, 17)], .04, mix(RED, RUST, .4), at=centre, sides=6, caps=(False, False))
        for a in (0, 60, 120):
            rod(leaf, (-.42, 0, 0), (.42, 0, 0), .026, mix(RED, RUST, .4), at=centre @ turn('z', a + 10), sides=5)
        rod(leaf, (0, side * .07, 1.9), (0, side * .31, 1.9), .09, STEEL * 1.2, sides=9)
    box(leaf, (1.3, .02, .3), colour('#b08a35'), at=move(0, -.085, .85), bevel=.004)
    for px in (-.45, -.15, .15, .45):
        box(leaf, (.12, .02, .36), DARK * 1.5, at=move(px, -.09, .85) @ turn('y', 35), bevel=.003)
