"""Bandage, medkit, syringe, pills and antidote."""
import numpy as np
from lib.palette import BONE, DARK, PAPER, STEEL, TEAL, colour, mix
from lib.shapes import box, lathe, loft, rod
from lib.space import move, turn
from .item import GLASS_BLUE, GLASS_BROWN, bottle, item

GREEN, WHITE = colour('#4f7350'), colour('#ddd8c4')


def cross(m, at, size, tint=WHITE):
    """A raised cross, facing up."""
    a, b = size / 2, size * .17
    outline = [(a, -b), (a, b), (b, b), (b, a), (-b, a), (-b, b), (-a, b), (-a, -b), (-b, -b), (-b, -a), (b, -a), (b, -b)]
    loft(m, [[(x, y, z) for x, y in outline] for z in (0, .01)], tint, at=at, smooth=False)


@item('Bandage')
def _(m):
    gauze = WHITE * .95
    rings = [(.06, .02), (.09, .0), (.21, .0), (.23, .02), (.23, .20), (.21, .22), (.165, .21), (.16, .225), (.13, .21), (.125, .225), (.06, .21), (.05, .18)]
    lathe(m, rings, [gauze * (.75 if i in (6, 8, 11) else 1) for i in range(len(rings))], sides=16, cap=DARK)
    strip = np.array([(.0, -.229), (.2, -.235), (.36, -.25), (.44, -.23)])
    low = [(x, y, .012) for x, y in strip]
    high = [(x, y - .015, z) for (x, y), z in zip(strip, (.19, .17, .10, .05))]
    m.add(low + high, [[i, i + 1, i + 5, i + 4] for i in range(3)] + [[i + 4, i + 5, i + 1, i] for i in range(3)], gauze * .95, smooth=True)


@item('Medkit')
def _(m):
    box(m, (.66, .44, .24), GREEN, at=move(0, 0, .12), bevel=.035)
    box(m, (.68, .46, .10), GREEN * 1.15, at=move(0, 0, .275), bevel=.035)
    cross(m, move(0, 0, .33), .26)
    cross(m, move(0, -.226, .13) @ turn('x', 90), .15)
    for x in (-.2, .2):
        box(m, (.07, .03, .10), STEEL * 1.4, at=move(x, -.235, .22), bevel=.008)
    box(m, (.22, .05, .035), DARK * 2, at=move(0, -.255, .25), bevel=.012)


@item('Syringe')
def _(m):
    at = turn('z', 24) @ move(0, 0, .075) @ turn('x', -90)
    amber = colour('#d39a35')
    lathe(m, [(.045, -.16), (.062, -.15), (.062, .02), (.062, .04), (.062, .16), (.03, .20), (.022, .24)],
          [amber, amber, amber * 1.15, colour('#b9cbc9'), colour('#b9cbc9'), STEEL * 1.5, STEEL * 1.5], at=at, sides=10)
    rod(m, (0, 0, .24), (0, 0, .44), .010, STEEL * 1.9, at=at, sides=5, bevel=.003)
    rod(m, (0, 0, -.32), (0, 0, -.15), .018, STEEL * 1.6, at=at, sides=6, bevel=.004)
    rod(m, (0, 0, -.345), (0, 0, -.315), .06, STEEL * 1.4, at=at, sides=9, bevel=.01)
    box(m, (.20, .05, .022), STEEL * 1.4, at=at @ move(0, 0, -.16), bevel=.008)


@item('Pills')
def _(m):
    lathe(m, [(.14, 0), (.155, .02), (.155, .27), (.12, .33)], GLASS_BROWN, sides=12)
    lathe(m, [(.158, .06), (.160, .07), (.160, .22), (.158, .23)], PAPER, sides=12, caps=(False, False))
    lathe(m, [(.135, .32), (.14, .33), (.14, .42), (.125, .435)], WHITE, sides=12, smooth=False)
    cross(m, move(0, -.162, .145) @ turn('x', 90), .10, GREEN * 1.2)
    for x, y in ((.26, -.12), (.31, -.02), (.22, -.22)):
        lathe(m, [(.03, 0), (.04, .012), (.04, .03), (.03, .042)], colour('#c9a23f'), at=move(x, y), sides=8)


@item('Antidote')
def _(m):
    bottle(m, move(0, 0), .44, .12, GLASS_BLUE, label=mix(PAPER, TEAL, .15), cork=colour('#8a6a48'))


@item('Water')
def _(m):
    bottle(m, move(0, 0), .62, .155, colour('#86aab0'), label=BONE, neck=.34, cork=colour('#9a7748'))
    box(m, (.10, .012, .12), colour('#3f7fa6'), at=move(0, -.158, .2) @ turn('y', 45), bevel=.004)
