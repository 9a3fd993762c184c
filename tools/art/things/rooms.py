"""What fills a room besides the furniture that people use."""
import math
import numpy as np
from lib.catalogue import model
from lib.palette import BONE, BRASS, CLOTH_BLUE, DARK, FIRE, LEATHER, OCHRE, RED, RUST, STEEL, TEAL, colour, mix
from lib.shapes import box, lathe, plank, rod, tube
from lib.space import move, turn
from lib.wear import rusty, wood
from .item import GLASS_BROWN, GLASS_GREEN, bottle


@model('Furniture/Chair')
def _(m):
    for x in (-.4, .4):
        plank(m, (x, -.4, 0), (x * .95, -.38, 1.0), .1, .1, wood(m.rng))
        plank(m, (x, .42, 0), (x * .95, .52, 2.1), .1, .1, wood(m.rng))
    for i in range(3):
        plank(m, (-.48, -.32 + i * .33, 1.03), (.48, -.32 + i * .33, 1.03), .31, .07, wood(m.rng, 1.1))
    for z in (1.5, 1.9):
        plank(m, (-.42, .49, z), (.42, .49, z + m.rng.uniform(-.03, .03)), .06, .2, wood(m.rng))


@model('Furniture/Shelf')
def _(m):
    """Jars, tins, books and one thing nobody wants to name."""
    for x in (-1.3, 1.3):
        plank(m, (x, 0, 0), (x + m.rng.uniform(-.03, .03), 0, 3.5), .1, .6, wood(m.rng, .9), up=(0, 1, 0))
    for row, z in enumerate((.3, 1.2, 2.1, 3.0)):
        plank(m, (-1.35, 0, z), (1.35, 0, z + m.rng.uniform(-.03, .03)), .62, .08, wood(m.rng))
        x = -1.1
        while x < 1.1:
            kind, at = m.rng.randrange(5), move(x, m.rng.uniform(-.1, .05), z + .04)
            if kind == 0:
                bottle(m, at, m.rng.uniform(.4, .6), .11, (GLASS_BROWN, GLASS_GREEN)[row % 2], label=BONE * .8, sides=8)
            elif kind == 1:
                lathe(m, [(.12, 0), (.13, .02), (.13, .3), (.11, .32)], (RED, TEAL, OCHRE, STEEL * 1.3)[m.rng.randrange(4)], at=at, sides=8)
            elif kind == 2:
                for i in range(3):
                    box(m, (.08, .36, m.rng.uniform(.4, .55)), (RED, CLOTH_BLUE, LEATHER)[i] * m.rng.uniform(.7, 1.2), at=at @ move(i * .09 - .09, 0, .24) @ turn('y', m.rng.uniform(-4, 4)), bevel=.012)
            elif kind == 3:
                box(m, (.34, .36, .26), wood(m.rng, 1.1), at=at @ move(0, 0, .13), bevel=.02)
            x += m.rng.uniform(.34, .55)


@model('Furniture/Stove')
def _(m):
    """Made from a drum; embers show through its door."""
    iron = rusty(STEEL * .8, .38, 6, 2)
    at = move(0, 0, 1.0) @ turn('y', 90)
    lathe(m, [(.45, -.9), (.58, -.86), (.58, -.3), (.61, -.27), (.58, -.24), (.58, .24), (.61, .27), (.58, .3), (.58, .86), (.45, .9)], iron, at=at, sides=14)
    for x in (-.6, .6):
        for y in (-.4, .4):
            plank(m, (x, y * 1.2, 0), (x, y, .65), .08, .08, STEEL * .7)
    box(m, (.5, .05, .4), STEEL * .6, at=move(-.3, -.57, .98), bevel=.02)
    for x in (-.42, -.3, -.18):
        box(m, (.05, .02, .26), FIRE, at=move(x, -.6, .98), bevel=.004, glow=1)
    tube(m, [(.5, 0, 1.5), (.5, 0, 3.6), (.5, .5, 4.0), (.5, 1.0, 4.05)], .16, iron, sides=9)
    rod(m, (-.35, 0, 1.56), (-.35, 0, 1.6), .3, STEEL * .6, sides=12, bevel=.01)
    lathe(m, [(.2, 0), (.25, .04), (.24, .3), (.1, .38), (.06, .44)], mix(TEAL, STEEL, .4), at=move(-.35, 0, 1.6), sides=11)
    tube(m, [(-.12, 0, 1.72), (.04, 0, 1.9), (.08, 0, 1.94)], [.05, .035, .03], mix(TEAL, STEEL, .4), sides=6)


@model('Furniture/Cupboard')
def _(m):
    for x in (-.85, .85):
        plank(m, (x, 0, .1), (x, 0, 3.2), .08, .8, wood(m.rng, .9), up=(0, 1, 0))
    for z in (.15, 1.6, 3.2):
        box(m, (1.8, .82, .1), wood(m.rng, .95), at=move(0, 0, z), bevel=.02)
    box(m, (1.72, .05, 3.1), wood(m.rng, .7), at=move(0, .38, 1.65))
    for s, name in ((-1, 'Leaf'), (1, 'Leaf_Right')):
        leaf = m.part(name, (s * .84, -.42, 0), opens=('z', s * 105))
        for i in range(2):
            plank(leaf, (s * (.21 + i * .41), -.43, .22), (s * (.21 + i * .41), -.43, 3.12), .4, .06, wood(m.rng, 1.05), up=(0, 1, 0))
        for z in (.5, 2.8):
            plank(leaf, (s * .04, -.48, z), (s * .8, -.48, z), .04, .18, wood(m.rng, .85))
        box(leaf, (.05, .07, .2), BRASS, at=move(s * .12, -.5, 1.7), bevel=.012)


@model('Furniture/Rug', dust=.1)
def _(m):
    for i, tint in enumerate((RED, colour('#5d4a58'), OCHRE * .8, RED * .85, CLOTH_BLUE * 1.4, RED * .9, OCHRE * .8, colour('#5d4a58'), RED)):
        box(m, (3.2 + m.rng.uniform(-.03, .03), .225, .03), tint, at=move(0, -.9 + i * .225, .1), bevel=.006)
