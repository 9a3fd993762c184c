"""What is put on: each hangs at its link of the skeleton, and stands on the ground when it is dropped."""
import math
import numpy as np
from lib.catalogue import model
from lib.noise import noise, smoothstep
from lib.palette import CLOTH_GREEN, DARK, LEATHER, RED, SKY_GLASS, STEEL, colour
from lib.shapes import box, loft, rod, tube
from lib.space import move, scale, turn
from lib.wear import rusty
from .measures import HEAD_SIZE, Trunk, around_head

ON_HEAD = move(0, 0, -.42) @ scale(HEAD_SIZE)
ON_FACE = scale(HEAD_SIZE)
ON_CHEST = move(0, 0, -1.74)
ON_BACK = move(0, -.30, -1.88)
_LOOK = {'ground': False, 'dust': 0, 'reach': .3}


def worn(name):
    def keep(draw):
        def make(m):
            m.material = 'Cloth'
            draw(m)
        return model('Worn/' + name, **_LOOK)(make)
    return keep


def felt(shade, amount=.3):
    shade = np.asarray(shade, float)
    return lambda p: shade * (1 - amount / 2 + amount * noise(p * 6, 1, 5))[:, None]


def dome(m, low, off, shade, rows=6, top=.625, at=ON_HEAD, smooth=True, crown=0.0):
    """A cap; `low` gives its rim for the cosine of the angle from the front."""
    a = np.arange(16) * math.pi / 8
    rim = np.array([low(c) for c in np.cos(a)])
    t = np.linspace(0, 1, rows)[:, None] ** .8
    z = rim * (1 - t) + top * t
    points = around_head(np.broadcast_to(a, z.shape), z, off)
    points[..., 2] += crown * t
    loft(m, np.concatenate([around_head(a, rim, off - .03)[None], points]), shade, at=at, caps=(False, True), smooth=smooth)


@worn('Helmet')
def _(m):
    paint = rusty(colour('#7f8f72'), .20, 9, 3.2)
    dome(m, lambda c: .36 if c > .3 else .22, .080, paint)
    dome(m, lambda c: (.36 if c > .3 else .22) - .012, .100, colour('#5b6652'), rows=2, top=.385)
    for x in (-1, 1):
        tube(m, [(x * .25, -.02, .30), (x * .235, -.06, .12), (x * .11, -.13, -.02)], .014, LEATHER * .5, at=ON_HEAD, sides=5, flat=.5)
    box(m, (.09, .05, .03), colour('#d08a35'), at=ON_HEAD @ move(0, -.30, .47) @ turn('x', 74), bevel=.008)


@worn('Hat')
def _(m):
    cloth = felt(colour('#86693f'))
    dome(m, lambda c: .40, .05, cloth, top=.60, crown=.05)
    dome(m, lambda c: .405, .064, colour('#86693f') * .4, rows=3, top=.47)
    a = np.arange(20) * math.pi / 10
    rings = [[(math.sin(q) * (.22 + r), -math.cos(q) * (.23 + r), .41 + z + .05 * r / .24 * abs(math.sin(q)) ** 2) for q in a]
             for r, z in ((0, -.02), (.14, -.025), (.25, -.02), (.25, .0), (.14, .0), (.03, .025))]
    loft(m, rings, cloth, at=ON_HEAD, caps=(False, False))


@worn('HardHat')
def _(m):
    paint = rusty(colour('#d09a2e'), .12, 4, 3.5)
    dome(m, lambda c: .38, .078, paint)
    dome(m, lambda c: .372, .108, colour('#b07f22'), rows=2, top=.395)
    a = np.radians(np.linspace(-58, 58, 7))
    rim = around_head(a, np.full(7, .385), .06)
    out = rim + np.stack([0 * a, -.15 * np.cos(a), -.03 * np.cos(a)], -1)
    loft(m, [rim - (0, 0, .014), out - (0, 0, .012), out + (0, 0, .012), rim + (0, 0, .014)], colour('#c08c26'), at=ON_HEAD, caps=(False, False), closed=False)
    for x in (-.08, 0, .08):
        tube(m, [(x, -.27, .50), (x, -.18, .655), (x, 0, .705), (x, .18, .66), (x, .28, .50)], [.02, .026, .028, .026, .02], colour('#c8932a'), at=ON_HEAD, sides=5)


@worn('Cap')
def _(m):
    shade = colour('#5c6a46')
    dome(m, lambda c: .40, .05, felt(shade))
    a = np.radians(np.linspace(-55, 55, 7))
    rim = around_head(a, np.full(7, .415), .045)
    out = rim + np.stack([0 * a, -.20 * np.cos(a) ** .6, -.05 * np.cos(a)], -1)
    loft(m, [rim - (0, 0, .02), out - (0, 0, .012), out + (0, 0, .012), rim + (0, 0, .02)], shade * .7, at=ON_HEAD, caps=(False, False), closed=False, smooth=False)


@worn('Bandana')
def _(m):
    shade = colour('#cf9530')
    dome(m, lambda c: .40 if c > -.3 else .30, .042, felt(shade))
    tube(m, [(0, .27, .36), (.05, .36, .30), (.07, .38, .16)], [.04, .05, .02], shade, at=ON_HEAD, sides=5)


@worn('GasMask')
def _(m):
    rubber = colour('#3a3d36')
    a = np.radians(np.linspace(-76, 76, 9))
    rows = []
    for height, off in ((-.03, 0), (.02, .035), (.12, .055), (.22, .05), (.34, .04), (.45, .04), (.47, 0)):
        row = around_head(a, np.full(9, max(height, 0)), off)
        row[:, 2] = height
        rows.append(row)
    loft(m, rows, felt(rubber, .2), at=ON_FACE, caps=(False, False), closed=False)
    for x in (-1, 1):
        eye = ON_FACE @ move(x * .10, -.238, .32) @ turn('z', x * 18)
        rod(m, (0, 0, 0), (0, -.055, 0), .088, STEEL * .6, at=eye, sides=10, end_radius=.078, bevel=.012)
        rod(m, (0, -.03, 0), (0, -.064, 0), .058, colour('#d6b860'), at=eye, sides=10, bevel=.01, glow=.12)
        tube(m, [(x * .22, -.08, .38), (x * .25, .06, .40), (x * .12, .25, .42), (0, .27, .42)], .02, rubber * .7, at=ON_FACE, sides=5, flat=.4)
    rod(m, (0, -.22, .12), (0, -.37, .07), .078, STEEL * .9, at=ON_FACE, sides=10, end_radius=.10, bevel=.015, cap=DARK * 2)


@worn('Scarf')
def _(m):
    a = np.arange(14) * math.pi / 7
    rows = []
    for height, off in ((-.16, .06), (-.06, .075), (.05, .055), (.15, .045), (.23, .038), (.235, -.01)):
        row = around_head(a, np.full(14, max(height, .02)), off)
        back = smoothstep(-.2, -.8, np.cos(a))
        row[:, 2] = height * (1 - back * .3)
        if height < 0:
            row[:, :2] *= 1.12
        rows.append(row)
    loft(m, rows, felt(RED, .5), at=ON_FACE, caps=(False, False), smooth=False, vary=.05)
    tube(m, [(0, .20, .10), (.06, .30, .02), (.08, .32, -.14)], [.05, .06, .02], RED * .85, at=ON_FACE, sides=6, flat=.5)


def on_trunk(m, low, high, off, shade, start=None, end=None, vary=.05):
    shape = Trunk()
    rows = np.linspace(low, high, max(2, int((high - low) / .16) + 1))
    full = start is None
    angles = np.arange(14) * math.pi / 7 if full else np.radians(np.linspace(start, end, max(3, int((end - start) / 24) + 1)))
    z, a = np.meshgrid(rows, angles, indexing='ij')
    z, a = (np.concatenate([g[:1], g, g[-1:]]) for g in (z, a))
    o = np.full(z.shape, off)
    o[[0, -1]] -= .05
    if not full:
        z, a, o = (np.concatenate([g[:, :1], g, g[:, -1:]], 1) for g in (z, a, o))
        o[:, [0, -1]] = off - .05
    loft(m, shape.around(a, z, o), shade, at=ON_CHEST, caps=(False, False), closed=full, smooth=False, vary=vary)


@worn('Jacket')
def _(m):
    leather = colour('#7a4b2c')
    on_trunk(m, .02, 1.05, .10, felt(leather, .35), 10, 350)
    on_trunk(m, 1.0, 1.20, .10, leather * .7, 20, 340)
    on_trunk(m, .0, .07, .115, leather * .6, 10, 350)
    for start in (24, -48):
        on_trunk(m, .25, .48, .12, leather * .8, start, start + 24)
    for x in (-1, 1):
        way = np.array([x * .60, 0, -.8])
        top = np.array([x * .40, .01, 2.60])
        tube(m, [top - way * .10, top + way * .06, top + way * .30, top + way * .34], [.19, .215, .205, .18], felt(leather, .3), at=ON_CHEST, sides=9, up=(0, 1, 0), smooth=False,
             vary=.05)
        box(m, (.05, .16, .18), leather * 1.5, at=ON_CHEST @ move(*(top + way * .17 + (x * .19, 0, .10))) @ turn('y', x * 37), bevel=.015)


@worn('PlateVest')
def _(m):
    yellow, white, blue = colour('#c99a2e'), colour('#c4bfae'), colour('#4a6a86')
    web = colour('#5d5a40')
    on_trunk(m, .08, .98, .085, felt(web, .3))
    for start in (-46, 22):
        on_trunk(m, .95, 1.16, .075, web * .7, start, start + 24)
    on_trunk(m, .58, .94, .13, rusty(yellow, .24, 5, 3), -40, 40)
    on_trunk(m, .28, .55, .13, rusty(white, .26, 6, 3), -42, -2)
    on_trunk(m, .27, .54, .135, rusty(blue, .24, 7, 3), 2, 42)
    on_trunk(m, .38, .94, .13, rusty(white, .34, 8, 3), 138, 222)
    box(m, (.34, .02, .07), DARK, at=ON_CHEST @ move(0, -.405, 2.42) @ turn('y', 28), bevel=.005)
    for start in (62, 252):
        on_trunk(m, .42, .52, .105, LEATHER * .6, start, start + 46)


@worn('Rucksack')
def _(m):
    canvas, blanket = colour('#75663f'), colour('#8a4a36')
    at = ON_BACK @ move(0, .50, 2.24)
    box(m, (.58, .36, .74), canvas, at=at @ turn('x', -4), bevel=.09, edge=1.15)
    box(m, (.62, .40, .18), canvas * .82, at=at @ move(0, 0, .34) @ turn('x', -8), bevel=.06, edge=1.2)
    box(m, (.38, .12, .30), canvas * .9, at=at @ move(0, .21, -.12), bevel=.04)
    for x in (-1, 1):
        box(m, (.05, .38, .05), LEATHER * .6, at=at @ move(x * .15, .03, .45), bevel=.01)
        box(m, (.12, .2, .28), canvas * .75, at=at @ move(x * .32, 0, -.16), bevel=.04)
    rod(m, (-.44, 0, .54), (.44, 0, .54), .13, blanket, at=at, sides=10, cap=blanket * .6)
    for x in (-.2, .2):
        rod(m, (x - .025, 0, .54), (x + .025, 0, .54), .143, LEATHER * .5, at=at, sides=10, bevel=.005)
    shape = Trunk()
    for x in (1, -1):
        angle = np.radians([150, 128, 104, 70, 42, 34, 40, 60, 90]) * x
        height = np.array([1.0, 1.08, 1.11, 1.10, 1.0, .80, .62, .48, .42])
        path = shape.around(angle, height, .085)
        path[0, 1] += .08
        tube(m, path, .05, LEATHER * .6, at=ON_BACK, sides=6, flat=.45)


@worn('DoorShield')
def _(m):
    """A car door: the outside looks ahead, the arm goes through the straps behind it."""
    paint = rusty(colour('#5f8a94'), .32, 12, 1.6)
    half = .62
    outline = np.array([(-half, -.78), (half, -.78), (half, .18), (half - .20, .80), (-half + .06, .80), (-half, .70)])
    hole = np.array([(-half + .10, .24), (half - .10, .24), (half - .27, .70), (-half + .14, .70)])

    def slab(points, y, thick, shade, bevel=.03):
        centre = points.mean(0)
        inner = centre + (points - centre) * (1 - bevel / np.linalg.norm(points - centre, axis=1, keepdims=True))
        rings = [np.column_stack([p[:, 0], np.full(len(p), d), p[:, 1]]) for p, d in ((inner, y), (points, y - bevel), (points, y - thick + bevel), (inner, y - thick))]
        loft(m, rings, shade, smooth=False)
    lower = np.array([(-half, -.78), (-half + .05, -.82), (half - .05, -.82), (half, -.78), (half, .18), (-half, .18)])
    slab(lower, -.12, .13, paint, .035)
    for a, b in ((0, 1), (1, 2), (2, 3), (3, 0)):
        frame = np.array([(-half + .03, .18), (half - .03, .18), (half - .22, .80), (-half + .08, .80)])
        p, q = frame[a], frame[b]
        tube(m, [(p[0], -.18, p[1]), (q[0], -.18, q[1])], .05, paint, sides=6)
    m.add([(x, -.175, z) for x, z in hole], [[0, 1, 2, 3]], felt(SKY_GLASS * .6, .2))
    box(m, (1.18, .05, .10), colour('#a9a294'), at=move(0, -.255, -.18), bevel=.015)
    box(m, (.20, .05, .06), STEEL * 1.5, at=move(-.42, -.265, .06), bevel=.015)
    for x in (-.16, .16):
        tube(m, [(x, -.12, .14), (x, .04, .10), (x, .08, 0), (x, .04, -.10), (x, -.12, -.14)], .045, LEATHER * .7, sides=5, flat=.35)
    box(m, (.5, .03, .34), CLOTH_GREEN, at=move(0, -.10, 0), bevel=.01)
