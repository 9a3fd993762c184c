"""Food, drink and smoke."""
import math
import numpy as np
from lib.noise import noise
from lib.palette import BONE, DARK, LEATHER, PAPER, RED, STEEL, TEAL, colour, mix
from lib.shapes import ball, box, extrude, lathe, loft, rod, tube
from lib.space import move, scale, turn
from lib.wear import rusty
from .item import LID, item, lying

CRUST, BEET, LEAF = map(colour, ('#b57a3c', '#7c2b3f', '#5f7a3c'))


@item('Bread')
def _(m):
    crust = lambda p: mix(CRUST, colour('#d9ab66'), np.clip(p[:, 2:] * 2.4 - .15, 0, 1)) * (.85 + .3 * noise(p, 7, 2))[:, None]
    lathe(m, [(.22, 0), (.31, .04), (.33, .09), (.29, .15), (.18, .185), (.0001, .195)], crust, at=scale(1.25, .85, 1), sides=16, caps=(True, False))
    for x in (-.18, -.02, .14):
        box(m, (.045, .30, .03), colour('#e2c08a'), at=move(x, 0, (.195 - abs(x) * .16)) @ turn('z', -18), bevel=.012)


@item('Tin')
def _(m):
    r = .17
    lathe(m, [(r * .95, 0), (r, .015), (r, .05), (r, .06), (r * .95, .17), (r * .97, .24), (r, .31), (r, .33), (r * .96, .35), (r * .88, .33)],
          [LID, LID, LID, RED, RED * .9, RED * .85, RED, LID, LID, LID * .8], sides=14, cap=colour('#6b3a26'))
    lathe(m, [(r * .85, 0), (r * .9, .01), (r * .9, .02), (r * .85, .03)], LID, at=move(0, .14, .36) @ turn('x', 62) @ move(0, .02, 0), sides=12)
    box(m, (.15, .012, .075), BONE, at=move(0, -r * .98, .18), bevel=.006)
    box(m, (.08, .02, .03), TEAL, at=move(0, -r * 1.0, .18), bevel=.01)


@item('Fish')
def _(m):
    skin = colour('#9a6a45')
    body = [(-.36, .015, .03), (-.30, .07, .075), (-.15, .085, .12), (.05, .08, .115), (.22, .05, .06), (.30, .025, .03)]
    loft(m, [[(x, math.cos(a) * h, .07 + math.sin(a) * w) for a in np.arange(9) * 2 * math.pi / 9] for x, w, h in body],
         lambda p: mix(skin, colour('#c9a274'), np.clip(-p[:, 1:2] * 7, 0, 1)) * (.8 + .4 * noise(p, 14, 1))[:, None])
    m.add([(.28, 0, .07), (.45, .12, .08), (.40, 0, .075), (.45, -.12, .05)], [[0, 3, 2, 1], [1, 2, 3, 0]], skin * .8)
    ball(m, (-.27, -.02, .135), [.02, .02, .014], DARK, level=0)
    for x in (-.1, .0, .1):
        box(m, (.014, .13, .01), skin * .55, at=move(x, 0, .152 - abs(x) * .1), bevel=.003)
    tube(m, [(-.35, 0, .06), (-.44, .05, .02), (-.52, -.03, .015), (-.45, -.10, .015)], .01, BONE, sides=4)


@item('Beetroot')
def _(m):
    at = move(0, 0, .15) @ turn('x', -72)
    lathe(m, [(.005, -.36), (.03, -.24), (.12, -.14), (.165, -.02), (.14, .08), (.05, .13)],
          [BEET * .8, BEET * .8, BEET, BEET * 1.15, BEET, BEET * .7], at=at, sides=11)
    for i in range(5):
        a = i * 1.3
        out = np.array([math.cos(a) * .12, math.sin(a) * .07, .1])
        tube(m, [(0, 0, .11), out * .6 + [0, 0, .12], out + [0, 0, .22]], [.016, .013, .008], BEET * 1.2, at=at, sides=5)
        ball(m, out + [0, 0, .27], [.05, .015, .10], LEAF * m.rng.uniform(.8, 1.2), at=at, level=0)


@item('Mushroom')
def _(m):
    """The gills glow a little, which ought to be a warning."""
    for x, y, s, lean in ((0, 0, 1, 6), (.2, -.1, .62, -14), (-.16, -.12, .48, 12)):
        at = move(x, y) @ turn('y', lean) @ scale(s)
        lathe(m, [(.07, 0), (.055, .1), (.045, .26)], colour('#d6cfb8'), at=at, sides=9)
        lathe(m, [(.04, .24), (.19, .225)], colour('#8a5fc4'), at=at, sides=12, caps=(False, False), smooth=False, glow=.5)
        lathe(m, [(.185, .22), (.205, .245), (.17, .31), (.09, .365), (.001, .38)],
              [colour(c) for c in ('#8a5fc4', '#b9a3c9', '#d6cdb8', '#cbbfa0', '#a88f6c')], at=at, sides=12, caps=(False, False))
        for a in (.5, 1.9, 3.3, 4.9):
            ball(m, (math.cos(a) * .12, math.sin(a) * .12, .345), [.03, .03, .018], colour('#efe8d2'), at=at, level=0)


NEWSPRINT = lambda p: PAPER * (.6 + .5 * (noise(p, 40, 3) > .45))[:, None]


def cigarette(m, at, tint, length=.42):
    lathe(m, [(.024, 0)] + [(.033, length * t) for t in np.linspace(.03, .95, 9)] + [(.022, length)], tint, at=at, sides=7, cap=colour('#5a3a24'))


@item('Ciggy')
def _(m):
    for yaw, x in ((12, -.05), (-20, .06)):
        cigarette(m, move(x, .2, .035) @ lying(yaw), NEWSPRINT)


@item('GanjaCiggy')
def _(m):
    cigarette(m, move(0, .24, .05) @ lying(8) @ scale(1.5, 1.5, 1.15), lambda p: mix(PAPER, LEAF, .3) * (.65 + .5 * (noise(p, 40, 3) > .45))[:, None])
    for a in (-50, -25, 0, 25, 50):
        at = move(.17, .02, .015) @ turn('z', a - 25)
        long = .2 - abs(a) * .0015
        m.add([(0, 0, 0), (.022, long * .5, .02), (0, long, .0), (-.022, long * .5, .02)], [[0, 1, 2, 3]], LEAF * m.rng.uniform(.9, 1.3), at=at)


@item('Moonshine')
def _(m):
    glass = colour('#a9bdb4')
    lathe(m, [(.15, 0), (.175, .025), (.175, .10), (.175, .26), (.175, .30), (.13, .38), (.13, .43)],
          [glass * .6, colour('#c9b98a'), colour('#c9b98a'), colour('#d3c79c'), glass, glass * 1.1, glass], sides=12)
    lathe(m, [(.215, .33), (.19, .40), (.165, .45), (.12, .49), (.03, .50)], RED * 1.1, sides=11, caps=(False, True), smooth=False)
    lathe(m, [(.152, .40), (.158, .405), (.158, .42), (.15, .425)], LEATHER * .7, sides=12, caps=(False, False))


@item('Jerrycan')
def _(m):
    red = colour('#9c3a2c')
    paint = rusty(red, .36, 4, 4)
    extrude(m, [(-.30, .03), (.30, .03), (.33, .06), (.33, .72), (.27, .84), (-.12, .84), (-.33, .68), (-.33, .06)], .30, paint, at=turn('z', 90), bevel=.05, step=.12)
    for y in (-.155, .155):
        for a in (38, -38):
            box(m, (.62, .02, .05), red * .75, at=move(0, y, .42) @ turn('y', a), bevel=.008)
    for y in (-.09, 0, .09):
        tube(m, [(-.16, y, .82), (-.14, y, .93), (.14, y, .93), (.16, y, .82)], .022, red * 1.2, sides=6)
    rod(m, (.25, 0, .76), (.36, 0, .87), .065, STEEL * 1.2, sides=9, bevel=.02)
