"""Cartridges, loose or in their boxes."""
from lib.palette import BRASS, DARK, OLIVE, PAPER, RED, STEEL, colour, mix
from lib.shapes import box, lathe
from lib.space import move, turn
from .item import item, lying

COPPER = colour('#a8623c')


def round_(m, at, length, radius, tip=COPPER, neck=.7, case=BRASS):
    """A case with its rim and a pointed bullet."""
    r, n = radius, radius * neck
    lathe(m, [(r * .9, 0), (r * 1.08, .012), (r * .9, .03), (r, .04), (r, length * .55), (n, length * .64), (n, length * .72), (n * .75, length * .88), (n * .2, length)],
          [case] * 6 + [tip] * 3, at=at, sides=8)


def carton(m, tint, size=(.50, .32, .18), label=PAPER):
    w, d, h = size
    box(m, size, tint, at=move(0, .12, h / 2) @ turn('z', 6), bevel=.015)
    box(m, (w * .55, d * .55, .01), label, at=move(0, .12, h + .004) @ turn('z', 6), bevel=.002)


@item('Ammo_9mm')
def _(m):
    carton(m, colour('#7d6648'), (.44, .30, .16))
    for x, yaw in ((-.2, 20), (-.05, -12), (.1, 35), (.24, 5)):
        round_(m, move(x, -.08, .04) @ lying(yaw), .19, .036, neck=.95)
    for x in (-.1, .02):
        round_(m, move(x, .1, .165), .19, .036, neck=.95)


@item('Ammo_7_62mm')
def _(m):
    """A clip of five."""
    box(m, (.42, .035, .045), STEEL * 1.1, at=move(0, .16, .03), bevel=.008)
    for i in range(5):
        round_(m, move((i - 2) * .08, .2, .04) @ lying(), .46, .036, neck=.6)
    round_(m, move(.3, -.1, .04) @ lying(55), .46, .036, neck=.6)


@item('Ammo_12g')
def _(m):
    red = colour('#a23a30')
    carton(m, mix(RED, DARK, .3), (.5, .34, .2), label=BRASS)
    for x, yaw in ((-.24, 14), (-.08, -20), (.1, 8), (.25, 60)):
        lathe(m, [(.05, 0), (.056, .012), (.05, .03), (.05, .08), (.049, .085), (.049, .23), (.035, .24)],
              [BRASS] * 4 + [red] * 3, at=move(x, -.1, .055) @ lying(yaw), sides=9)


@item('Ammo_5_45mm')
def _(m):
    """An opened tin, packed tip to tail."""
    box(m, (.54, .36, .14), OLIVE * 1.2, at=move(0, .04, .07), bevel=.02)
    box(m, (.48, .30, .02), DARK, at=move(0, .04, .138), bevel=.004)
    for i in range(7):
        round_(m, move((i - 3) * .064, .18 if i % 2 else -.10, .15) @ turn('x', 90 if i % 2 else -90), .28, .027, neck=.62, case=mix(BRASS, OLIVE, .35))
    round_(m, move(.05, -.2, .03) @ lying(70), .28, .027, neck=.62, case=mix(BRASS, OLIVE, .35))
