"""Firearms, longer and thicker than real ones so that they read from above."""
import math
import numpy as np
from lib.palette import BONE, BRASS, DARK, LEATHER, RUST, STEEL, WOOD, colour, mix
from lib.shapes import box, lathe, plank, rod, tube
from lib.space import move, turn
from .hold import side, weapon

BLUED, IRON, PRESSED = map(colour, ('#343b45', '#474d50', '#3d4242'))
STOCK = WOOD * 1.45
ALONG = turn('x', -90)


def barrel(m, start, end, radius, x=0, z=.08, metal=BLUED, sides=8):
    """Ends in a ring with a dark bore."""
    rod(m, (x, start, z), (x, end, z), radius, metal, sides=sides, bevel=.008, cap=DARK * .5)
    rod(m, (x, end - .07, z), (x, end + .01, z), radius * 1.25, metal * 1.4, sides=sides, bevel=.012, cap=DARK * .4)
    m.mark('FlashSlot', (0, end + .03, z))


def trigger(m, y=.1, z=-.06, metal=BLUED):
    tube(m, [(0, y - .07, z + .03), (0, y - .06, z - .07), (0, y + .05, z - .09), (0, y + .10, z + .03)], .012, metal * 1.3, sides=5)
    tube(m, [(0, y, z + .03), (0, y + .01, z - .05)], .01, STEEL * 1.3, sides=4)


@weapon('Revolver')
def _(m):
    side(m, [(.05, .06), (.04, -.02), (-.03, -.10), (-.10, -.25), (-.05, -.30), (.02, -.29), (.05, -.20), (.07, -.05), (.12, 0)],
         .085, STOCK * 1.1, bevel=.022)
    side(m, [(-.01, .13), (-.03, .02), (.08, -.03), (.30, -.02), (.32, .03), (.32, .15), (.02, .16)], .07, BLUED, bevel=.015)
    lathe(m, [(.055, .10), (.078, .115), (.078, .25), (.06, .27)], BLUED * 1.5, at=move(0, 0, .065) @ ALONG, sides=12, smooth=False)
    for i in range(6):
        a = i * math.pi / 3
        rod(m, (math.cos(a) * .078, .2, .065 + math.sin(a) * .078), (math.cos(a) * .078, .268, .065 + math.sin(a) * .078), .014,
            DARK, sides=5, bevel=.003)
    barrel(m, .28, .58, .034, z=.10)
    box(m, (.026, .28, .05), BLUED * .9, at=move(0, .44, .055), bevel=.008)
    box(m, (.014, .04, .035), BLUED * 1.6, at=move(0, .55, .15), bevel=.004)
    side(m, [(-.02, .12), (-.07, .17), (-.05, .20), (.02, .15)], .03, STEEL, bevel=.006)
    trigger(m, .12, -.02)


def long_stock(m, tint=STOCK):
    side(m, [(-.80, -.20), (-.80, .03), (-.76, .05), (-.22, .07), (-.08, .07), (.10, .09), (.12, -.02), (-.02, -.04), (-.08, -.12),
             (-.20, -.10), (-.42, -.14)], .10, tint, bevel=.028)
    box(m, (.108, .04, .25), DARK * 2, at=move(0, -.80, -.075), bevel=.012)


@weapon('HuntingRifle')
def _(m):
    m.mark('LeftHand', (0, 0.62, -0.0))
    long_stock(m, STOCK * 1.1)
    side(m, [(.05, -.02), (.05, .08), (.86, .08), (.88, .05), (.84, .01), (.3, -.01)], .095, STOCK * 1.15, bevel=.028)
    rod(m, (0, -.05, .10), (0, .38, .10), .047, BLUED * 1.1, sides=8, bevel=.012)
    barrel(m, .36, 1.52, .027, z=.10)
    box(m, (.014, .05, .05), BLUED * 1.5, at=move(0, 1.43, .15), bevel=.004)
    box(m, (.05, .05, .04), BLUED * 1.5, at=move(0, .42, .145), bevel=.008)
    tube(m, [(.03, .02, .10), (.10, .02, .09), (.13, .0, .05)], .014, STEEL * 1.4, sides=6)
    rod(m, (.13, .0, .065), (.13, .0, .02), .028, STEEL * 1.4, sides=7, bevel=.01)
    for y in (-.20, -.165, -.13, -.095):  # tape round the grip
        box(m, (.116, .032, .17), BONE * m.rng.uniform(.5, .62), at=move(0, y, -.015 + y * .1) @ turn('x', m.rng.uniform(-8, 8)), bevel=.025)
    tube(m, [(0, -.66, -.16), (.05, -.3, -.28), (.05, .2, -.25), (0, .66, 0)], .016, LEATHER * .6, sides=4, flat=.5)
    trigger(m, .10, -.02)


@weapon('Shotgun')
def _(m):
    m.mark('LeftHand', (0, 0.52, -0.02))
    side(m, [(-.34, -.22), (-.40, -.13), (-.36, -.03), (-.18, .06), (-.04, .09), (.10, .10), (.10, -.02), (-.03, -.05), (-.12, -.12),
             (-.26, -.24)], .10, STOCK, bevel=.03)
    side(m, [(.04, -.03), (.03, .13), (.30, .14), (.32, -.01)], .12, IRON, bevel=.02)
    for x in (-.045, .045):
        barrel(m, .26, .98, .043, x=x, z=.095, metal=IRON)
        side(m, [(.0, .13), (-.04, .20), (-.01, .21), (.05, .14)], .028, STEEL * 1.2, at=move(x * .8, 0, 0), bevel=.006)
    side(m, [(.30, -.02), (.30, .05), (.70, .055), (.74, .03), (.70, -.01)], .12, STOCK * 1.1, bevel=.03)
    box(m, (.02, .66, .02), IRON * 1.5, at=move(0, .62, .13), bevel=.004)
    trigger(m, .11, -.03)


@weapon('Carbine')
def _(m):
    m.mark('LeftHand', (0, 0.57, 0))
    side(m, [(-.70, -.17), (-.70, .05), (-.10, .07), (-.10, -.01), (-.48, -.05), (-.62, -.17)], .075, STOCK * .95, bevel=.02)
    side(m, [(-.12, -.03), (-.12, .11), (-.06, .13), (.36, .13), (.40, .10), (.40, -.02)], .085, PRESSED, bevel=.018)
    side(m, [(-.06, -.02), (-.11, -.21), (-.04, -.24), (.03, -.03)], .07, STOCK * .8, bevel=.02)
    magazine = [(.17, -.01), (.18, -.14), (.22, -.25), (.29, -.35), (.38, -.31), (.31, -.22), (.285, -.12), (.29, -.01)]
    side(m.part('ReloadOff'), magazine, .055, mix(PRESSED, RUST, .35), bevel=.012)
    side(m, [(.40, .0), (.40, .10), (.74, .09), (.74, .02)], .092, STOCK, bevel=.025)
    rod(m, (0, .42, .125), (0, .78, .125), .026, PRESSED * 1.1, sides=7, bevel=.006)
    barrel(m, .72, 1.12, .025, z=.06, metal=PRESSED)
    plank(m, (0, .98, .06), (0, .98, .17), .02, .04, PRESSED * 1.4, up=(0, 1, 0), bevel=.005)
    box(m, (.04, .06, .035), PRESSED * 1.5, at=move(0, .36, .145), bevel=.008)
    box(m, (.03, .09, .02), STEEL * 1.5, at=move(.055, .17, .09), bevel=.005)
    trigger(m, .09, -.05)


@weapon('Rattler')
def _(m):
    m.mark('LeftHand', (0, 0.42, -0.08))
    side(m, [(-.62, -.18), (-.62, .07), (-.14, .08), (-.12, -.04), (-.36, -.07), (-.50, -.18)], .09, STOCK * .85, bevel=.025)
    side(m, [(-.16, -.05), (-.16, .14), (.46, .15), (.50, .11), (.50, -.05)], .12, IRON, bevel=.022)
    side(m, [(-.06, -.04), (-.12, -.22), (-.04, -.25), (.04, -.04)], .075, STOCK * .8, bevel=.02)
    lathe(m, [(.06, .50), (.085, .53), (.085, 1.16), (.06, 1.20)], IRON * .95, at=move(0, 0, .06) @ ALONG, sides=12, cap=DARK)
    for ring in range(5):  # holes of the jacket
        for i in range(6):
            a = (i + ring % 2 * .5) * math.pi / 3
            c, s = math.cos(a), math.sin(a)
            rod(m, (c * .07, .60 + ring * .13, .06 + s * .07), (c * .088, .60 + ring * .13, .06 + s * .088), .024, DARK * .8, sides=6, bevel=.002)
    barrel(m, 1.15, 1.48, .04, z=.06, metal=IRON)
    drum = m.part('ReloadOff')
    lathe(drum, [(.12, -.07), (.165, -.055), (.165, .055), (.12, .07)], mix(IRON, RUST, .3), at=move(0, .22, -.17) @ turn('y', 90), sides=14)
    rod(drum, (-.075, .22, -.17), (.075, .22, -.17), .03, STEEL * 1.4, sides=7, bevel=.008)
    for s in (-1, 1):
        tube(m, [(s * .03, 1.12, .0), (s * .16, 1.06, -.30)], .016, STEEL, sides=5)
        box(m, (.07, .05, .02), STEEL, at=move(s * .165, 1.055, -.31), bevel=.005)
    tube(m, [(0, .34, .15), (0, .36, .25), (0, .56, .26), (0, .60, .13)], .018, IRON * 1.3, sides=5)
    trigger(m, .08, -.07)


@weapon('Fallback')
def _(m):
    from lib.fallback import violet_tag
    rod(m, (0, -.3, 0), (0, 1.0, 0), .045, STEEL, sides=8)
    for y in (-.12, -.04, .04, .12):
        rod(m, (0, y - .035, 0), (0, y + .035, 0), .06, LEATHER, sides=8, bevel=.02)
    violet_tag(m, move(.03, .3, .03))
