"""What people dropped: boards, tins, rags, paper."""
import math
from lib.catalogue import model
from lib.palette import BONE, CLOTH_BLUE, DRY_GRASS, LEATHER, RED, RUST, STEEL, TEAL, colour
from lib.shapes import box, lathe, plank, rod
from lib.space import move, turn
from lib.wear import wood


def rag(m, at, tint, size=.3):
    ring = [(math.cos(a) * size * m.rng.uniform(.6, 1.2), math.sin(a) * size * m.rng.uniform(.6, 1.2), .015) for a in (0, 1.1, 2.2, 3.2, 4.1, 5.2)]
    m.add(ring + [(0, 0, .05)], [[i, (i + 1) % 6, 6] for i in range(6)], tint, at=at, vary=.12)


def tin(m, at, tint):
    lathe(m, [(.07, 0), (.085, .01), (.085, .20), (.07, .21)], tint, at=at @ move(0, 0, .085) @ turn('x', 90), sides=8)


@model('Ground/Litter_Board')
def _(m):
    plank(m, (-.55, 0, .05), (.5, .05, .06), .22, .06, wood(m.rng))


@model('Ground/Litter_Boards')
def _(m):
    plank(m, (-.7, .1, .05), (.6, -.1, .06), .26, .06, wood(m.rng))
    plank(m, (-.4, -.35, .05), (.35, .4, .13), .2, .06, wood(m.rng))


@model('Ground/Litter_Tins')
def _(m):
    for x, y, a, tint in ((-.2, .1, 20, STEEL * 1.3), (.15, -.1, 70, RED), (.3, .25, 130, RUST)):
        tin(m, move(x, y) @ turn('z', a), tint)


@model('Ground/Litter_Rags')
def _(m):
    rag(m, move(0, 0), CLOTH_BLUE * 1.3)
    rag(m, move(.35, .2), LEATHER, .2)


@model('Ground/Litter_Paper')
def _(m):
    for _ in range(4):
        box(m, (.2, .28, .01), BONE * m.rng.uniform(.7, .95), at=move(m.rng.uniform(-.5, .5), m.rng.uniform(-.4, .4), .02) @ turn('z', m.rng.uniform(0, 360)) @ turn('x', m.rng.uniform(-6, 6)), bevel=.002)


@model('Ground/Litter_Scrap')
def _(m):
    box(m, (.7, .5, .04), RUST * .8, at=move(0, 0, .05) @ turn('y', 6) @ turn('z', 20), bevel=.01)
    rod(m, (-.5, .3, .05), (.3, .5, .05), .04, STEEL, sides=6)
    box(m, (.25, .2, .16), TEAL, at=move(.35, -.25, .08) @ turn('z', 40), bevel=.03)


@model('Ground/Suitcase')
def _(m):
    box(m, (1.0, .66, .32), colour('#7a4a38'), at=move(0, 0, .17), bevel=.07)
    for x in (-.3, .3):
        box(m, (.08, .68, .34), LEATHER * .7, at=move(x, 0, .17), bevel=.02)


@model('Ground/Pallet')
def _(m):
    for i in range(5):
        plank(m, (-1, -.8 + i * .4, .27), (1, -.8 + i * .4, .27), .3, .06, wood(m.rng, 1.1))
    for x in (-.85, 0, .85):
        plank(m, (x, -.95, .13), (x, .95, .13), .14, .2, wood(m.rng, .85))
