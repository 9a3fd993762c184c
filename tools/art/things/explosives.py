"""Firebomb, pipe bomb and mine."""
import math
from lib.palette import BONE, DARK, FIRE, LEATHER, OLIVE, RED, STEEL, colour, mix
from lib.shapes import ball, box, lathe, rod, tube
from lib.space import move, turn
from lib.wear import rusty
from .item import GLASS_GREEN, bottle, item, lying


@item('Firebomb')
def _(m):
    bottle(m, move(0, 0), .56, .14, GLASS_GREEN, label=mix(RED, BONE, .25), neck=.36)
    tube(m, [(0, 0, .5), (.01, 0, .62), (.07, -.03, .69), (.16, -.05, .64), (.20, -.06, .54)], [.04, .055, .06, .05, .025], BONE * .8, sides=7, flat=.6)
    tube(m, [(.045, 0, .47), (-.045, 0, .49)], .03, LEATHER, sides=5)


@item('PipeBomb')
def _(m):
    at = move(0, .3, .1) @ lying(0)
    lathe(m, [(.085, 0), (.085, .3), (.085, .58)], rusty(STEEL, .4, 2, 4), at=at, sides=10)
    for z in (-.02, .50):
        lathe(m, [(.09, z), (.112, z + .02), (.112, z + .10), (.09, z + .12)], STEEL * .75, at=at, sides=8, smooth=False)
    for z in (.2, .36):
        lathe(m, [(.088, z), (.094, z + .01), (.094, z + .05), (.088, z + .06)], DARK * 2, at=at, sides=10, caps=(False, False))
    tube(m, [(0, -.28, .1), (.03, -.38, .14), (.12, -.44, .08), (.2, -.38, .03), (.26, -.44, .03)], .014, BONE * .8, sides=5)
    ball(m, (.26, -.44, .03), [.02] * 3, FIRE, level=0)


@item('Mine')
def _(m):
    lathe(m, [(.30, 0), (.34, .03), (.34, .10), (.30, .13), (.18, .135)], rusty(OLIVE * 1.3, .34, 7, 3), sides=18)
    lathe(m, [(.16, .13), (.17, .135), (.17, .165), (.15, .18)], mix(OLIVE, RED, .55) * 1.2, sides=14)
    rod(m, (0, 0, .17), (0, 0, .20), .05, STEEL * 1.3, sides=8, bevel=.01)
    for a in range(0, 360, 60):
        box(m, (.03, .12, .02), OLIVE * .8, at=turn('z', a) @ move(0, .24, .138), bevel=.005)
    tube(m, [(.33, 0, .08), (.42, .03, .09), (.44, .12, .05), (.36, .14, .06)], .012, STEEL * 1.4, sides=4)
