"""What stands in rooms and yards."""
import math
import numpy as np
from lib.catalogue import model
from lib.noise import noise
from lib.palette import (BONE, BRASS, CLOTH_BLUE, CLOTH_GREEN, CONCRETE, DARK, LAMP, LEATHER, OCHRE, PAPER, RED, RUST, SACKING, STEEL, STRAW,
                         TEAL, WOOD, colour, mix)
from lib.shapes import ball, box, lathe, loft, plank, rod, tube
from lib.sheets import cloth
from lib.space import move, turn
from lib.wear import rusty, wood
from .papers import sheet
from .tools import dial


@model('Furniture/Chest')
def _(m):
    """Iron bands over boards, and a rounded lid."""
    w, d, h, iron = 1.5, .95, .72, mix(STEEL, RUST, .35) * .8
    for z in (.12, .36, .60):
        box(m, (w, d, .235), wood(m.rng, .95), at=move(0, 0, z), bevel=.03)
    for x in (-.55, .55):
        box(m, (.14, d + .05, h + .01), iron, at=move(x, 0, h / 2), bevel=.02)
    lid = m.part('Lid', (0, d / 2, h), opens=('x', -105))
    arch = [(-d / 2 + .02, h), (d / 2 - .02, h), (d / 2 - .02, h + .10), (d * .28, h + .26), (0, h + .31), (-d * .28, h + .26), (-d / 2 + .02, h + .10)]
    for a, b in zip(arch[2:], arch[3:]):
        plank(lid, (-w / 2, (a[0] + b[0]) / 2, (a[1] + b[1]) / 2), (w / 2, (a[0] + b[0]) / 2, (a[1] + b[1]) / 2),
              math.hypot(b[0] - a[0], b[1] - a[1]) + .02, .07, wood(m.rng), up=(0, b[1] - a[1], a[0] - b[0]), bevel=.02)
    loft(lid, [[(x, y, z) for y, z in arch] for x in (-w / 2 + .03, w / 2 - .03)], WOOD * .9, smooth=False)
    for x in (-.55, .55):
        for a, b in zip(arch[2:], arch[3:]):
            plank(lid, (x, a[0] * 1.06, a[1] + .03), (x, b[0] * 1.06, b[1] + .03), .14, .05, iron, bevel=.012)
    box(lid, (.22, .06, .26), BRASS * .8, at=move(0, -d / 2 - .01, h + .02), bevel=.02)
    rod(lid, (0, -d / 2 - .05, h - .02), (0, -d / 2 - .02, h - .02), .035, DARK, sides=7, bevel=.002)


@model('Furniture/Locker')
def _(m):
    paint = colour('#647270')
    shade = rusty(paint, .36, 5, 1.5)
    for x in (-.52, .52):
        plank(m, (x, .0, 0), (x, .0, 3.5), .86, .06, paint * .9, up=(1, 0, 0), segments=4)
    box(m, (1.08, .06, 3.5), paint * .7, at=move(0, .42, 1.75))
    for z in (.10, 2.7, 3.48):
        box(m, (1.08, .88, .06), paint * (.6 if z < 3 else 1.1), at=move(0, 0, z), bevel=.02)
    leaf = m.part('Leaf', (-.5, -.44, 0), opens=('z', -110))
    loft(leaf, [[(x, y, z) for x, y in ((-.49, -.48), (.49, -.48), (.49, -.42), (-.49, -.42))] for z in np.linspace(.12, 3.42, 9)], shade, smooth=False)
    for z in (2.95, 3.05, 3.15, .45, .55):
        box(leaf, (.5, .02, .035), DARK * 1.4, at=move(0, -.485, z), bevel=.004)
    box(leaf, (.06, .07, .28), STEEL * 1.5, at=move(.38, -.51, 1.9), bevel=.015)
    sheet(leaf, move(-.05, -.488, 2.4) @ turn('x', 90) @ turn('z', 5), (.3, .26), lines=3, curl=.02)


@model('Furniture/Bed')
def _(m):
    """An iron frame, a thin mattress and a blanket that slips off."""
    iron = mix(STEEL, RUST, .3)
    for y, h in ((-1.95, 1.3), (1.95, 1.9)):
        tube(m, [(-.92, y, 0), (-.92, y, h - .15), (-.75, y, h), (.75, y, h), (.92, y, h - .15), (.92, y, 0)], .055, iron, sides=7)
        for x in (-.45, 0, .45):
            tube(m, [(x, y, .65), (x, y, h - .02)], .03, iron * .9, sides=5)
        tube(m, [(-.92, y, .65), (.92, y, .65)], .04, iron, sides=6)
    for x in (-.86, .86):
        plank(m, (x, -1.95, .68), (x, 1.95, .68), .08, .12, iron * .8)
    mattress = lambda p: colour('#a59c86') * (.8 + .25 * noise(p, 2.2, 3))[:, None] * np.where(np.floor(p[:, :1] * 5) % 2 == 0, 1, .86)
    loft(m, [[(x * k, y, z) for x, z in ((-.84, .74), (.84, .74), (.88, .82), (.88, .98), (.8, 1.06), (.3, 1.04), (-.3, 1.05), (-.8, 1.06), (-.88, .98), (-.88, .82))]
             for y, k in ((1.88, .95), (1.82, 1), (.6, .99), (-.6, 1.01), (-1.82, 1), (-1.88, .95))], mattress)
    ball(m, (.03, 1.42, 1.15), (.62, .32, .16), BONE * .95, level=2)
    wool = CLOTH_GREEN * 1.25
    section = [(-1.0, .70), (-.93, .98), (-.75, 1.12), (0, 1.13), (.78, 1.12), (.95, .98), (1.02, .62)]
    rows = []
    for i, y in enumerate(np.linspace(-1.9, .55, 8)):
        rows.append([(x, y + .1 * math.sin(j * 2 + i), z + .03 * math.sin(i * 1.9 + j * 2.3)) for j, (x, z) in enumerate(section)])
    band = np.array([[wool * (1.5 if i == 6 else 1) * (.9 + .08 * math.sin(i * 3 + j))] for i in range(8) for j in range(7)]).reshape(-1, 3)
    loft(m, rows, lambda p: band, caps=(False, False), closed=False)


def table_top(m, width, depth, height, boards=4):
    for i in range(boards):
        y = (i + .5) * depth / boards - depth / 2
        plank(m, (-width / 2 + m.rng.uniform(-.08, .08), y, height), (width / 2 + m.rng.uniform(-.08, .08), y, height), depth / boards - .02, .11,
              wood(m.rng, 1.1), segments=3, wobble=.008)


@model('Furniture/Table')
def _(m):
    table_top(m, 2.9, 1.6, 1.72)
    for x in (-1, 1):
        for y in (-1, 1):
            plank(m, (x * 1.25, y * .68, 0), (x * 1.2, y * .6, 1.68), .16, .16, wood(m.rng, .9))
        plank(m, (x * 1.22, -.62, 1.5), (x * 1.22, .62, 1.5), .1, .2, wood(m.rng, .8))
    plank(m, (-1.2, 0, .5), (1.2, 0, .5), .12, .1, wood(m.rng, .9))
    rod(m, (.7, .25, 1.78), (.7, .25, 2.02), .11, TEAL, sides=9, bevel=.015, cap=DARK)
    lathe(m, [(.16, 0), (.26, .05), (.24, .05), (.15, .02)], BONE * .8, at=move(-.5, -.2, 1.78), sides=12)


@model('Furniture/Workbench')
def _(m):
    """A vice, tools on a board, and a drawer that no longer shuts."""
    table_top(m, 3.5, 1.5, 1.8, 3)
    for x in (-1.5, 1.5):
        for y in (-.6, .6):
            plank(m, (x, y, 0), (x, y, 1.75), .22, .22, wood(m.rng, .85), bevel=.035)
    table_top(m, 3.0, 1.2, .42, 3)
    box(m, (1.0, 1.0, .34), WOOD, at=move(.7, -.16, 1.54), bevel=.03)
    box(m, (.25, .06, .06), BRASS, at=move(.7, -.69, 1.54), bevel=.015)
    for x in np.linspace(-1.6, 1.6, 7):
        plank(m, (x, .72, 1.8), (x + m.rng.uniform(-.02, .02), .74, 3.2 + m.rng.uniform(-.12, .06)), .5, .07, wood(m.rng, .85), up=(0, 1, 0))
    iron = STEEL * .85
    box(m, (.34, .5, .16), iron, at=move(-1.3, -.55, 1.93), bevel=.03)
    for y in (-.50, -.78):
        box(m, (.46, .12, .30), iron * 1.2, at=move(-1.3, y, 2.1), bevel=.025)
    rod(m, (-1.3, -1.12, 2.02), (-1.3, -.6, 2.02), .04, STEEL * 1.5, sides=7)
    rod(m, (-1.48, -1.08, 2.02), (-1.12, -1.08, 2.02), .022, STEEL * 1.7, sides=5)
    for x, length, tint in ((-1.1, .7, RED), (-.75, .55, OCHRE), (-.4, .8, STEEL), (.0, .6, LEATHER), (.35, .5, TEAL)):
        rod(m, (x, .66, 3.0 - length), (x, .66, 3.0 - length * .55), .045, tint, sides=6)
        box(m, (.12, .05, length * .5), STEEL * 1.3, at=move(x, .66, 3.02 - length * .28), bevel=.015)
    box(m, (.7, .45, .3), RED * .9, at=move(1.1, .3, 2.0) @ turn('z', 9), bevel=.03)
    tube(m, [(.85, .26, 2.14), (.87, .26, 2.3), (1.33, .33, 2.3), (1.35, .33, 2.14)], .025, STEEL * 1.5, sides=5)
    rod(m, (.2, -.35, 1.86), (.55, -.1, 1.86), .03, STEEL * 1.4, sides=6)
    for x, y, z in ((.0, .1, 1.9), (-.2, .3, 1.88), (.25, .35, 1.9)):
        lathe(m, [(.05, 0), (.09, 0), (.09, .05), (.05, .05)], BRASS * m.rng.uniform(.6, 1.1), at=move(x, y, z - .04), sides=7)
    box(m, (3.2, .9, .06), DARK * 1.5, at=move(0, 0, .52), bevel=.01)
    box(m, (.8, .6, .5), wood(m.rng), at=move(-.8, 0, .75) @ turn('z', -6), bevel=.03)


def lantern(m, at, size=1.0):
    """Storm lantern; its glass glows."""
    lathe(m, [(.16, 0), (.17, .02), (.17, .09), (.13, .13)], RUST * .8, at=at @ np.diag([size, size, size, 1]), sides=10)
    lathe(m, [(.11, .13), (.15, .20), (.14, .34), (.09, .40)], [LAMP * .8, colour('#ffdc9c'), colour('#ffe6b0'), LAMP], at=at @ np.diag([size, size, size, 1]), sides=10, glow=1)
    lathe(m, [(.13, .40), (.13, .43), (.07, .50), (.05, .55)], RUST * .8, at=at @ np.diag([size, size, size, 1]), sides=10)
    for a in (0, 2.1, 4.2):
        tube(m, [(math.cos(a) * .165, math.sin(a) * .165, .08), (math.cos(a) * .165, math.sin(a) * .165, .3), (math.cos(a) * .12, math.sin(a) * .12, .43)], .012,
             DARK * 2, at=at @ np.diag([size, size, size, 1]), sides=4)
    tube(m, [(math.cos(a) * .17, 0, .45 + math.sin(a) * .22) for a in np.linspace(0, math.pi, 8)], .012, STEEL * 1.4, at=at @ np.diag([size, size, size, 1]), sides=4)


@model('Furniture/Lamp')
def _(m):
    """A lantern on an upturned crate."""
    for z, s in ((.18, 1), (.5, .96)):
        box(m, (.8 * s, .7 * s, .30), wood(m.rng), at=move(0, 0, z) @ turn('z', 3), bevel=.025)
    lantern(m, move(0, 0, .65), 1.5)


@model('Furniture/Lantern', dust=0)
def _(m):
    lantern(m, move(0, 0), 1.5)


@model('Furniture/Gear_Table')
def _(m):
    """A field radio, a map, a rifle on a cloth, tins: the bench of someone who repairs things."""
    table_top(m, 4.2, 1.76, 1.72)
    for s in (-1, 1):
        plank(m, (s * 1.6, -.85, 0), (s * 1.5, .3, 1.67), .14, .12, wood(m.rng))
        plank(m, (s * 1.6, .85, 0), (s * 1.5, -.3, 1.67), .14, .12, wood(m.rng))
        plank(m, (s * 1.55, -.6, .7), (s * 1.55, .6, .7), .1, .08, wood(m.rng))
    top = 1.78
    box(m, (.85, .5, .5), CLOTH_GREEN, at=move(-1.45, .25, top + .25) @ turn('z', 8), bevel=.05)
    box(m, (.72, .04, .36), DARK * 1.8, at=move(-1.42, -.01, top + .25) @ turn('z', 8), bevel=.01)
    for i in range(3):
        rod(m, (-1.65 + i * .2, -.04, top + .17), (-1.65 + i * .2, -.10, top + .17), .05, BONE, sides=7, bevel=.01)
    tube(m, [(-1.75, .4, top + .5), (-1.8, .42, top + 1.5), (-1.9, .45, top + 2.3)], [.02, .015, .01], STEEL, sides=5)
    sheet(m, move(-.15, -.26, top) @ turn('z', -4), (1.1, .72), PAPER, lines=3, curl=.03, ink=RED)
    box(m, (1.4, .64, .015), colour('#5d4a58'), at=move(1.2, -.34, top) @ turn('z', 3), bevel=.004)
    rifle = move(1.15, -.34, top + .07) @ turn('z', 94)
    box(m, (.07, .5, .10), WOOD * 1.5, at=rifle @ move(0, .55, 0), bevel=.02)
    box(m, (.08, .42, .09), STEEL * .7, at=rifle @ move(0, .12, 0), bevel=.015)
    rod(m, (0, -.1, .01), (0, -.72, .01), .025, STEEL * .7, at=rifle, sides=6)
    box(m, (.6, .34, .34), colour('#4a5238'), at=move(1.5, .42, top + .17) @ turn('z', -10), bevel=.03)
    box(m, (.62, .1, .05), OCHRE, at=move(1.5, .42, top + .345) @ turn('z', -10), bevel=.005)
    for x, y, tint in ((.75, .35, RED), (.95, .5, STEEL * 1.4), (.62, .58, OCHRE), (.2, .5, TEAL)):
        rod(m, (x, y, top), (x, y, top + .24), .1, tint, sides=9, bevel=.015, cap=STEEL * 1.5)
    lantern(m, move(-.35, .5, top))


def radio_station(m):
    """Two field sets, a microphone, headphones and a spool of wire on a table of ammunition boxes."""
    table_top(m, 2.8, 1.4, 1.66, 3)
    for x in (-1.0, 1.0):
        for z, tint in ((.42, CLOTH_GREEN), (1.18, CLOTH_GREEN * 1.2)):
            box(m, (.66, 1.15, .74), tint * m.rng.uniform(.9, 1.1), at=move(x, 0, z) @ turn('z', m.rng.uniform(-4, 4)), bevel=.04)
    for x, w, tint in ((-.72, 1.05, colour('#5f7257')), (.42, .9, colour('#6d7478'))):
        box(m, (w, .62, .78), tint, at=move(x, .25, 2.11) @ turn('z', 3), bevel=.05)
        box(m, (w - .14, .03, .62), DARK * 1.8, at=move(x, -.065, 2.11) @ turn('z', 3), bevel=.01)
        dial(m, move(x - w * .16, -.09, 2.28) @ turn('x', 90), w * .44, .2, m.rng.uniform(-30, 30), .7)
        for i in range(3):
            rod(m, (x - .28 + i * .2, -.08, 1.95), (x - .28 + i * .2, -.15, 1.95), .055, BONE * .8, sides=8, bevel=.012)
        box(m, (.05, .02, .05), colour('#ff8a3a') if x < 0 else colour('#7fd45a'), at=move(x + w * .34, -.085, 2.32), bevel=.008, glow=1)
    tube(m, [(-1.1, .45, 2.5), (-1.15, .48, 3.6), (-1.3, .5, 4.9)], [.025, .018, .01], STEEL * 1.5, sides=5)
    tube(m, [(.05, -.3, 1.74), (.05, -.3, 1.95), (.1, -.35, 2.1)], .022, STEEL * 1.3, sides=6)
    ball(m, (.12, -.38, 2.15), (.07, .07, .09), DARK * 2.2)
    tube(m, [(-.5 + math.cos(a) * .16, -.42, 1.74 + math.sin(a) * .2) for a in np.linspace(0, math.pi, 8)], .02, DARK * 2, sides=5)
    for s in (-1, 1):
        rod(m, (-.5 + s * .16, -.46, 1.78), (-.5 + s * .16, -.38, 1.78), .075, DARK * 2, sides=9, bevel=.015)
    sheet(m, move(.6, -.42, 1.72) @ turn('z', 8), (.5, .36), lines=5, curl=.02)
    lathe(m, [(.26, 0), (.26, .04), (.12, .05), (.12, .26), (.26, .27), (.26, .31), (.05, .31)], [STEEL, STEEL, RUST, RUST, STEEL, STEEL * 1.2, STEEL],
          at=move(1.15, -.5, 1.72), sides=12)


@model('Furniture/Radio_Station')
def _(m):
    radio_station(m)


@model('Furniture/Scarecrow')
def _(m):
    plank(m, (0, 0, 0), (.04, 0, 3.3), .16, .16, wood(m.rng))
    plank(m, (-1.2, 0, 2.5), (1.2, 0, 2.62), .14, .14, wood(m.rng))
    straw = lambda p: STRAW * .9 * (.7 + .6 * noise(p * [6, 6, 2], 1, 2))[:, None]
    coat = lambda p: mix(CLOTH_BLUE, LEATHER, .3) * (.9 + .6 * noise(p * [5, 5, 1], 1, 6))[:, None]
    lathe(m, [(.30, 1.1), (.44, 1.25), (.40, 1.7), (.42, 2.3), (.40, 2.6), (.18, 2.82)], coat, sides=11, smooth=False)
    lathe(m, [(.10, 2.8), (.24, 2.95), (.27, 3.2), (.2, 3.45), (.05, 3.52)], SACKING * .95, sides=10)
    lathe(m, [(.50, 3.27), (.52, 3.30), (.26, 3.36), (.24, 3.6), (.16, 3.66)], LEATHER * .8, at=move(.02, 0, .02) @ turn('x', 5), sides=12)
    for s in (-1, 1):
        tube(m, [(s * .32, 0, 2.52), (s * .7, 0, 2.56), (s * .98, 0, 2.56)], [.2, .17, .22], coat, sides=8, smooth=False)
        tube(m, [(s * .95, 0, 2.56), (s * 1.3, .0, 2.52)], [.11, .2], straw, sides=7, smooth=False)
        rod(m, (s * .1, -.235, 3.22), (s * .1, -.27, 3.22), .045, DARK, sides=6, bevel=.003)
    for z in (1.55, 2.1):
        lathe(m, [(.425, z), (.44, z + .01), (.44, z + .06), (.42, z + .07)], LEATHER * .5, sides=11, caps=(False, False))
    for i in range(9):
        a = i * .7
        tube(m, [(math.cos(a) * .25, math.sin(a) * .25, 1.2), (math.cos(a) * .4, math.sin(a) * .4, .85 + .1 * (i % 3))], [.06, .015], straw, sides=4)


@model('Furniture/Target')
def _(m):
    for s in (-1, 1):
        plank(m, (s * .85, .25, 0), (s * .7, 0, 3.2), .14, .12, wood(m.rng), up=(0, 1, 0))
        plank(m, (s * .75, 1.1, 0), (s * .7, .05, 2.6), .12, .1, wood(m.rng, .85), up=(0, 1, 0))
    for i in range(5):
        plank(m, (-1, -.05, 1.1 + i * .43), (1, -.05, 1.1 + i * .43 + m.rng.uniform(-.03, .03)), .07, .41, wood(m.rng, 1.15))
    for radius, tint, y in ((.9, BONE, -.10), (.66, RED, -.11), (.43, BONE, -.12), (.2, RED, -.13)):
        ring = [(math.cos(a) * radius, y, 1.98 + math.sin(a) * radius) for a in np.arange(20) * math.pi / 10]
        m.add(ring, [list(range(20))], tint * .95)
    for _ in range(8):
        a, r = m.rng.uniform(0, 6.3), m.rng.uniform(0, .75)
        x, z = math.cos(a) * r, 1.98 + math.sin(a) * r
        rod(m, (x, -.125, z), (x, -.145, z), .045, DARK, sides=6, bevel=.002)
