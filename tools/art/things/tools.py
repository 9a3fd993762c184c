"""What people work with."""
import math
import numpy as np
from lib.noise import noise
from lib.palette import BONE, BRASS, DARK, GLASS, LAMP, LEATHER, OCHRE, OLIVE, RED, RUST, STEEL, TEAL, WOOD, colour, mix
from lib.shapes import ball, box, lathe, loft, rod, tube
from lib.space import move, scale, turn
from .item import item, lying


def gear(m, at, radius, teeth, height, tint):
    r = radius
    outline = []
    for i in range(teeth):
        for t, k in ((.0, .80), (.12, 1.0), (.42, 1.0), (.55, .80)):
            a = (i + t) * 2 * math.pi / teeth
            outline.append((math.cos(a) * r * k, math.sin(a) * r * k))
    ring = lambda k, z: [(x * k, y * k, z) for x, y in outline]
    loft(m, [ring(.97, 0), ring(1, height * .15), ring(1, height * .85), ring(.95, height)], tint, at=at, smooth=False, cap=tint * 1.15)
    rod(m, (0, 0, height * .9), (0, 0, height * 1.25), r * .42, tint * .8, at=at, sides=10, bevel=.01, cap=tint * .9)
    rod(m, (0, 0, height), (0, 0, height * 1.28), r * .2, DARK * .8, at=at, sides=8, bevel=.002)


@item('Gears')
def _(m):
    gear(m, move(-.08, .06), .24, 10, .085, BRASS * .9)
    gear(m, move(.20, -.14) @ turn('z', 12), .17, 9, .08, STEEL * 1.1)
    gear(m, move(.12, .07, .085) @ turn('x', 10), .12, 8, .06, mix(STEEL, RUST, .5))


@item('Matches')
def _(m):
    at = turn('z', -18)
    box(m, (.46, .28, .11), RED * 1.1, at=at @ move(0, 0, .055), bevel=.012)
    box(m, (.24, .16, .008), OCHRE * 1.3, at=at @ move(0, 0, .112), bevel=.002)
    box(m, (.44, .012, .07), DARK * 1.6, at=at @ move(0, -.142, .055), bevel=.002)
    box(m, (.14, .25, .085), colour('#c9b48a'), at=at @ move(.27, 0, .05), bevel=.01)
    for y, a in ((-.07, 6), (0, -5), (.06, 2)):
        rod(m, (.26, y, .10), (.46, y, .115), .012, colour('#d0b27a'), at=at @ turn('y', -a * .3), sides=5, bevel=.002)
        ball(m, (.47, y, .115), [.024, .02, .02], colour('#8a2f26'), at=at, level=0)


@item('Rope')
def _(m):
    hemp = colour('#b3925c')
    twist = lambda p: hemp * (.68 + .45 * (np.sin(np.arctan2(p[:, 1], p[:, 0]) * 46 + p[:, 2] * 40) > 0))[:, None]
    for i in range(4):
        r = .25 + .02 * (i % 2)
        tube(m, [(math.cos(a) * r, math.sin(a) * r * .9, .045 + i * .06 + .012 * math.sin(a * 3 + i)) for a in np.linspace(0, 6.6, 25)],
             .036, twist, sides=6, caps=(False, False))
    tube(m, [(.05, -.17, .26), (.03, -.24, .29), (.0, -.30, .2), (.05, -.26, .03)], .045, hemp * .8, sides=6)
    tube(m, [(.25, .05, .2), (.36, -.05, .1), (.42, -.2, .035), (.34, -.32, .035)], .034, twist, sides=6, cap=hemp * 1.4)


@item('Tape')
def _(m):
    grey = colour('#8d9396')
    lathe(m, [(.13, .0), (.25, .0), (.265, .02), (.265, .15), (.25, .17), (.14, .17), (.13, .15), (.13, .0)],
          [colour('#a08a62')] + [grey] * 4 + [grey * 1.2, colour('#a08a62'), colour('#a08a62')], sides=18, caps=(False, False))
    m.add([(0, -.265, .015), (.22, -.275, .015), (.30, -.25, .02), (.30, -.27, .14), (.22, -.285, .155), (0, -.265, .155)],
          [[0, 1, 4, 5], [1, 2, 3, 4], [5, 4, 1, 0], [4, 3, 2, 1]], grey * .9)


@item('Wrench')
def _(m):
    steel = STEEL * 1.15
    at = turn('z', -35)
    box(m, (.10, .52, .05), steel, at=at @ move(0, 0, .035), bevel=.018)
    for s, r in ((1, .13), (-1, .11)):
        arc = np.linspace(.65, 2 * math.pi - .65, 9)
        jaw = [(math.cos(a) * r, math.sin(a) * r) for a in arc] + [(math.cos(a) * r * .45, math.sin(a) * r * .45) for a in arc[::-1]]
        rings = [[(x, y, z) for x, y in jaw] for z in (0, .065)]
        loft(m, rings, steel * 1.1, at=at @ move(0, s * .33, .005) @ turn('z', s * 90 + 12), smooth=False, cap=steel * 1.3)


@item('Lockpicks')
def _(m):
    tube(m, [(math.cos(a) * .12, .2 + math.sin(a) * .12, .025) for a in np.linspace(0, 6.6, 14)], .016, STEEL * 1.5, sides=5, caps=(False, False))
    for i, a in enumerate((-38, -13, 12, 37)):
        at = move(0, .11, .03 + i * .008) @ turn('z', a)
        box(m, (.04, .34, .014), (STEEL * 1.3, BRASS, STEEL * 1.1, RUST)[i], at=at @ move(0, -.17, 0), bevel=.005)
        box(m, ((.08, .05, .10, .06)[i], .04, .014), STEEL * 1.5, at=at @ move(.02 * (-1) ** i, -.35, 0), bevel=.005)


def dial(m, at, width, height, needle=25, lit=.25):
    """A scale behind glass with a red needle, facing up; instruments glow in the dark."""
    box(m, (width, height, .014), colour('#e3d9ae'), at=at, bevel=.004, glow=lit)
    box(m, (width * .05, height * .75, .008), RED * 1.3, at=at @ move(0, -height * .1, .01) @ turn('z', needle), bevel=.002)
    for x in (-.36, -.18, 0, .18, .36):
        box(m, (width * .04, height * .16, .006), DARK, at=at @ move(x * width, height * (.36 - x * x * .8), .01), bevel=.001)


@item('Radio')
def _(m):
    at = move(0, 0, .0) @ turn('z', 8)
    box(m, (.44, .26, .58), colour('#5f7257'), at=at @ move(0, 0, .30), bevel=.04)
    front = at @ move(0, -.135, 0) @ turn('x', 90)
    dial(m, front @ move(0, .43, .0), .34, .13, 10)
    for i in range(5):
        box(m, (.26, .018, .012), DARK * 1.5, at=front @ move(-.03, .16 + i * .04, .0), bevel=.003)
    for x in (-.12, .12):
        rod(m, (x, -.13, .66 - .02), (x, -.05, .66 - .02), .028, DARK * 2, at=at @ move(0, .1, -.02), sides=8, bevel=.006)
    rod(m, (.16, -.12, .26), (.16, -.17, .26), .035, BONE, at=at, sides=8, bevel=.008)
    tube(m, [(-.17, 0, .58), (-.17, 0, .66), (.17, 0, .66), (.17, 0, .58)], .018, LEATHER * .6, at=at, sides=5)
    tube(m, [(.16, .07, .58), (.17, .08, .85), (.20, .10, 1.1)], [.012, .009, .006], STEEL * 1.6, at=at, sides=5)


@item('Cell')
def _(m):
    """A battery that still holds."""
    lathe(m, [(.14, 0), (.155, .015), (.155, .05), (.155, .055), (.155, .34), (.155, .345), (.155, .40), (.14, .42)],
          [STEEL, STEEL * 1.4, STEEL * 1.4, colour('#3d4446'), colour('#3d4446'), OCHRE * 1.2, OCHRE * 1.2, STEEL * 1.5], sides=14)
    rod(m, (0, 0, .41), (0, 0, .47), .05, STEEL * 1.7, sides=8, bevel=.01)
    bolt = [(-.02, .09), (.045, .09), (.015, .02), (.055, .02), (-.035, -.10), (-.01, -.015), (-.05, -.015)]
    m.add([(x, -.162, .19 + z) for x, z in bolt], [list(range(7))[::-1]], colour('#f0c050'), glow=.5)


@item('Torch')
def _(m):
    at = move(0, -.02, .09) @ turn('z', -25) @ turn('x', -90)
    body = OLIVE * 1.3
    lathe(m, [(.06, -.36), (.07, -.35), (.07, -.05), (.07, .08), (.125, .22), (.13, .33), (.115, .34)],
          [body, body, body * 1.1, body, STEEL * 1.2, STEEL * 1.5, STEEL * 1.5], at=at, sides=12, caps=(True, False))
    lathe(m, [(.115, .335), (.02, .325)], [LAMP, colour('#fff0c0')], at=at, sides=12, glow=.85)
    for i in range(5):
        lathe(m, [(.071, -.32 + i * .05), (.076, -.31 + i * .05), (.076, -.295 + i * .05), (.071, -.285 + i * .05)], body * .6, at=at, sides=12, caps=(False, False))
    box(m, (.03, .025, .07), RED, at=at @ move(0, -.075, 0), bevel=.008)


@item('Geiger')
def _(m):
    at = turn('z', -10)
    case = colour('#b88a35')
    box(m, (.46, .30, .34), case, at=at @ move(0, 0, .17), bevel=.035)
    dial(m, at @ move(-.03, .03, .342), .30, .16, -35, .4)
    for x, tint in ((-.14, DARK * 2), (.0, DARK * 2), (.14, colour('#c9d94a'))):
        rod(m, (x, -.095, .33), (x, -.095, .37), .026, tint, at=at, sides=8, bevel=.006, glow=.8 if x > .1 else 0)
    tube(m, [(-.18, .1, .33), (-.18, .1, .46), (.18, .1, .46), (.18, .1, .33)], .022, DARK * 2, at=at, sides=6)
    rod(m, (.33, -.16, .045), (.33, .16, .045), .04, STEEL * 1.5, at=at, sides=8, bevel=.015)
    tube(m, [(.22, .05, .12), (.34, .16, .2), (.42, .24, .1), (.33, .20, .045)], .014, DARK * 1.5, at=at, sides=5)


@item('FishingRod')
def _(m):
    bamboo = colour('#b59a5a')
    path = [(-1.1 + i * .3, .05 * math.sin(i * .9), .05 + .012 * i) for i in range(9)]
    tube(m, path, [.04 - i * .0036 for i in range(9)], bamboo, sides=6)
    for i in range(1, 8):
        x, y, z = path[i]
        rod(m, (x - .015, y, z), (x + .015, y, z), .046 - i * .0036, bamboo * .6, sides=6, bevel=.004)
    rod(m, (-1.12, 0, .05), (-.78, .02, .055), .058, colour('#8a6238'), sides=7, bevel=.015)
    rod(m, (-.66, -.06, .06), (-.66, .06, .06), .09, STEEL, sides=10, bevel=.015)
    tube(m, [path[-1], (1.2, -.2, .03), (.9, -.38, .02), (.5, -.3, .02), (.3, -.42, .02)], .006, STEEL * 1.8, sides=3)
    lathe(m, [(.01, -.06), (.05, -.02), (.05, .02), (.01, .06)], [RED, RED * 1.2, BONE, BONE], at=move(.3, -.42, .05) @ turn('x', 80), sides=8)
