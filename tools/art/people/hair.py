"""Hair and beards, named as the game chooses them. Almost white: the game brings the colour. The origin is the chin."""
import math
import numpy as np
from lib.catalogue import model
from lib.noise import noise, smoothstep
from lib.palette import mix
from lib.shapes import ball, box, loft, tube
from lib.space import move, scale, turn
from .measures import HEAD_SIZE, around_head

OWN = scale(HEAD_SIZE)
_LOOK = {'ground': False, 'dust': 0, 'reach': .25}


def strands(p):
    """Locks catch the light; the roots don't."""
    return np.array([1., 1, 1]) * ((.62 + .36 * noise(p * [10, 10, 4], 1, 2)) * (.74 + .26 * smoothstep(.1, .5, p[:, 2])))[:, None]


def hair(name):
    def keep(draw):
        def make(m):
            m.material = 'Hair'
            draw(m)
        return model('Hair/' + name, **_LOOK)(make)
    return keep


def grown(m, front, back, side=None, off=.045, lock=.05, rows=8, top=.625, waves=3.5):
    """A cap of hair. It ends at `front` over the face, at `side` before the ears and at `back` on the neck."""
    side = back if side is None else side
    a = np.arange(18) * math.pi / 9
    c = np.cos(a)
    low = np.where(c > .5, front, np.where(c < -.1, back, mix(side, front, smoothstep(-.1, .62, c))))
    t = np.linspace(0, 1, rows)[:, None] ** .8
    z = low * (1 - t) + top * t
    angle = np.broadcast_to(a, z.shape)
    rough = np.abs(np.sin(angle * waves + z * 7)) + .6 * noise(np.stack([np.sin(angle) * 3, np.cos(angle) * 3, z * 6], -1), 1.4, 3) - .5
    o = off + lock * rough * smoothstep(.64, .5, z)
    o[0] *= .85

    def around(angle, height, off):
        # Below the ears hair hangs from the width of the head.
        points = around_head(angle, np.maximum(height, .24), off)
        points[..., 2] += np.minimum(height - .24, 0)
        return points
    points = np.concatenate([around(a, low, -.012)[None], around(angle, z, o)])
    loft(m, points, strands, at=OWN, caps=(False, True), smooth=False, vary=.10)


@hair('Businessman')
def _(m):
    grown(m, .47, .14, side=.26, off=.035, lock=.02)
    box(m, (.30, .20, .09), strands, at=OWN @ move(-.03, -.14, .575) @ turn('x', 16) @ turn('y', 10), bevel=.035)


@hair('Facon')
def _(m):
    grown(m, .50, .24, side=.34, off=.010, lock=.006)
    for i in range(8):
        a = -.24 + i * .072
        height = .62 - (abs(i - 3) * .034) ** 1.25
        box(m, (.085, .12, .25), (.92 + .01 * i, .92, .92), at=OWN @ move(0, a, height) @ turn('x', (3 - i) * 14), bevel=.03, warp=.012)


@hair('Tail')
def _(m):
    grown(m, .48, .16, side=.30, off=.03, lock=.016)
    tube(m, [(0, .22, .40), (0, .34, .38), (0, .38, .20), (0, .34, -.02), (0, .33, -.12)], [.05, .075, .075, .05, .012], strands, at=OWN, sides=7, smooth=False, vary=.08)


@hair('UniqueShort')
def _(m):
    grown(m, .46, .16, side=.28, off=.018, lock=.03)


@hair('Girl_Wavy')
def _(m):
    grown(m, .47, -.26, side=-.16, off=.06, lock=.075, rows=11, waves=2.6)


@hair('Girl_Braids')
def _(m):
    grown(m, .48, .14, side=.26, off=.035, lock=.02)
    for x in (-1, 1):
        path = np.array([(x * .19, .10, .16), (x * .24, .08, .04), (x * .25, .0, -.10), (x * .23, -.08, -.24), (x * .22, -.11, -.36), (x * .22, -.11, -.44)])
        for i, (p, r) in enumerate(zip(path, (.062, .072, .07, .066, .058, .04))):
            ball(m, p, (r, r, .088), strands, at=OWN, smooth=False, vary=.08)


@hair('Girl_Bouffant')
def _(m):
    grown(m, .47, .10, side=.24, off=.075, lock=.035, top=.64)
    ball(m, (0, .10, .66), (.17, .17, .13), strands, at=OWN, smooth=False, vary=.08)


@hair('Girl_Bob')
def _(m):
    grown(m, .40, .0, side=.02, off=.07, lock=.03, rows=9)


@hair('Girl_PonyTail')
def _(m):
    grown(m, .48, .16, side=.30, off=.03, lock=.016)
    tube(m, [(0, .20, .48), (0, .34, .53), (0, .43, .40), (0, .42, .16), (0, .36, -.06), (0, .35, -.16)], [.05, .08, .095, .085, .05, .012], strands, at=OWN, sides=8,
         smooth=False, vary=.08)


@hair('Girl_HighBangs')
def _(m):
    grown(m, .46, .14, side=.22, off=.05, lock=.03)
    ball(m, (0, .26, .50), (.13, .12, .12), strands, at=OWN, smooth=False, vary=.1)
    box(m, (.32, .09, .10), strands, at=OWN @ move(0, -.205, .485) @ turn('x', -14), bevel=.035, warp=.01)


@hair('Girl_MediumBangs')
def _(m):
    grown(m, .385, -.10, side=-.06, off=.055, lock=.035, rows=10)


@hair('Girl_PartedBangs')
def _(m):
    grown(m, .49, -.16, side=-.10, off=.05, lock=.035, rows=10)
    for x in (-1, 1):
        tube(m, [(x * .03, -.20, .56), (x * .13, -.235, .46), (x * .205, -.19, .32), (x * .225, -.14, .16)], [.045, .06, .055, .03], strands, at=OWN, sides=6, smooth=False, vary=.08)


def beard(m, low, high=.17, off=.03, wide=80, point=.55):
    """Around the chin and up to the ears."""
    a = np.radians(np.linspace(-wide, wide, 9))
    z = np.linspace(low, high, 5)
    rows = []
    for i, height in enumerate(z):
        row = around_head(a, np.full(9, max(height, 0)), off)
        row[:, 2] = height - (.05 * np.cos(a) if height > .12 else 0)
        if height < 0:
            row = row * (point + (1 - point) * (1 - height / min(low, -1e-3)), 1, 1) + (0, .03 * height / low, 0)
        rows.append(row)
    rows = np.array([rows[0] * (.7, .75, 1) + (0, -.03, .02)] + rows + [around_head(a, np.full(9, high), -.01)])
    loft(m, rows, strands, at=OWN, caps=(False, False), closed=False, smooth=False, vary=.08)


def moustache(m, droop=0.0):
    for x in (-1, 1):
        tube(m, [(x * .005, -.235, .178), (x * .06, -.232, .166), (x * .105, -.205, .135 - droop)], [.024, .027, .010], strands, at=OWN, sides=6, smooth=False)


@hair('Whiskers')
def _(m):
    for x in (-1, 1):
        tube(m, [(x * .236, -.06, .34), (x * .228, -.10, .22), (x * .18, -.155, .12)], [.025, .045, .03], strands, at=OWN, sides=6, smooth=False, vary=.08)


@hair('Mustache')
def _(m):
    moustache(m, .03)


@hair('Beard')
def _(m):
    beard(m, -.11)


@hair('ShortBeard')
def _(m):
    beard(m, -.015, off=.016)


@hair('BeardAndMustache')
def _(m):
    beard(m, -.11)
    moustache(m, .02)


@hair('ShortBeardAndMustache')
def _(m):
    beard(m, -.015, off=.016)
    moustache(m)


@hair('LongBeardAndMustache')
def _(m):
    beard(m, -.34, off=.035, point=.35)
    moustache(m, .04)
