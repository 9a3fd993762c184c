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
_LOOK = {'ground': False, 'dust': 0, 'reach': 0.25}


def strands(p):
    """Locks catch the light; the roots don't. A little cool: red and blond would glow in the sun."""
    return (
        np.array([0.88, 0.97, 1.02])
        * ((0.42 + 0.24 * noise(p * [10, 10, 4], 1, 2)) * (0.74 + 0.26 * smoothstep(0.1, 0.5, p[:, 2])))[:, None]
    )


def hair(name):
    """The game makes the template of the same name, which holds the model."""

    def keep(draw):
        def make(m):
            m.material = 'Hair'
            draw(m)

        return model('Hair/' + name, **_LOOK)(make)

    return keep


def grown(m, front, back, side=None, off=0.045, lock=0.05, rows=8, top=0.625, waves=3.5):
    """A cap of hair. It ends at `front` over the face, at `side` before the ears and at `back` on the neck."""
    side = back if side is None else side
    a = np.arange(18) * math.pi / 9
    c = np.cos(a)
    low = np.where(c > 0.5, front, np.where(c < -0.1, back, mix(side, front, smoothstep(-0.1, 0.62, c))))
    t = np.linspace(0, 1, rows)[:, None] ** 0.8
    z = low * (1 - t) + top * t
    angle = np.broadcast_to(a, z.shape)
    rough = (
        np.abs(np.sin(angle * waves + z * 7))
        + 0.6 * noise(np.stack([np.sin(angle) * 3, np.cos(angle) * 3, z * 6], -1), 1.4, 3)
        - 0.5
    )
    o = off + lock * rough * smoothstep(0.64, 0.5, z)
    o[0] *= 0.85

    def around(angle, height, off):
        # Below the ears hair hangs from the width of the head.
        points = around_head(angle, np.maximum(height, 0.24), off)
        points[..., 2] += np.minimum(height - 0.24, 0)
        return points

    points = np.concatenate([around(a, low, -0.012)[None], around(angle, z, o)])
    loft(m, points, strands, at=OWN, caps=(False, True), smooth=False, vary=0.10)


@hair('Businessman')
def _(m):
    grown(m, 0.47, 0.14, side=0.26, off=0.035, lock=0.02)
    box(m, (0.30, 0.20, 0.09), strands, at=OWN @ move(-0.03, -0.14, 0.575) @ turn('x', 16) @ turn('y', 10), bevel=0.035)


@hair('Facon')
def _(m):
    grown(m, 0.50, 0.24, side=0.34, off=0.010, lock=0.006)
    for i in range(8):
        a = -0.24 + i * 0.072
        height = 0.62 - (abs(i - 3) * 0.034) ** 1.25
        box(
            m,
            (0.085, 0.12, 0.25),
            (0.62 + 0.01 * i, 0.62, 0.62),
            at=OWN @ move(0, a, height) @ turn('x', (3 - i) * 14),
            bevel=0.03,
            warp=0.012,
        )


@hair('Tail')
def _(m):
    grown(m, 0.48, 0.16, side=0.30, off=0.03, lock=0.016)
    tube(
        m,
        [(0, 0.22, 0.40), (0, 0.34, 0.38), (0, 0.38, 0.20), (0, 0.34, -0.02), (0, 0.33, -0.12)],
        [0.05, 0.075, 0.075, 0.05, 0.012],
        strands,
        at=OWN,
        sides=7,
        smooth=False,
        vary=0.08,
    )


@hair('UniqueShort')
def _(m):
    grown(m, 0.46, 0.16, side=0.28, off=0.018, lock=0.03)


@hair('Girl_Wavy')
def _(m):
    grown(m, 0.47, -0.26, side=-0.16, off=0.06, lock=0.075, rows=11, waves=2.6)


@hair('Girl_Braids')
def _(m):
    grown(m, 0.48, 0.14, side=0.26, off=0.035, lock=0.02)
    for x in (-1, 1):
        path = np.array(
            [
                (x * 0.19, 0.10, 0.16),
                (x * 0.24, 0.08, 0.04),
                (x * 0.25, 0.0, -0.10),
                (x * 0.23, -0.08, -0.24),
                (x * 0.22, -0.11, -0.36),
                (x * 0.22, -0.11, -0.44),
            ]
        )
        for i, (p, r) in enumerate(zip(path, (0.062, 0.072, 0.07, 0.066, 0.058, 0.04))):
            ball(m, p, (r, r, 0.088), strands, at=OWN, smooth=False, vary=0.08)


@hair('Girl_Bouffant')
def _(m):
    grown(m, 0.47, 0.10, side=0.24, off=0.075, lock=0.035, top=0.64)
    ball(m, (0, 0.10, 0.66), (0.17, 0.17, 0.13), strands, at=OWN, smooth=False, vary=0.08)


@hair('Girl_Bob')
def _(m):
    grown(m, 0.40, 0.0, side=0.02, off=0.07, lock=0.03, rows=9)


@hair('Girl_PonyTail')
def _(m):
    grown(m, 0.48, 0.16, side=0.30, off=0.03, lock=0.016)
    tube(
        m,
        [(0, 0.20, 0.48), (0, 0.34, 0.53), (0, 0.43, 0.40), (0, 0.42, 0.16), (0, 0.36, -0.06), (0, 0.35, -0.16)],
        [0.05, 0.08, 0.095, 0.085, 0.05, 0.012],
        strands,
        at=OWN,
        sides=8,
        smooth=False,
        vary=0.08,
    )


@hair('Girl_HighBangs')
def _(m):
    grown(m, 0.46, 0.14, side=0.22, off=0.05, lock=0.03)
    ball(m, (0, 0.26, 0.50), (0.13, 0.12, 0.12), strands, at=OWN, smooth=False, vary=0.1)
    box(m, (0.32, 0.09, 0.10), strands, at=OWN @ move(0, -0.205, 0.485) @ turn('x', -14), bevel=0.035, warp=0.01)


@hair('Girl_MediumBangs')
def _(m):
    grown(m, 0.385, -0.10, side=-0.06, off=0.055, lock=0.035, rows=10)


@hair('Girl_PartedBangs')
def _(m):
    grown(m, 0.49, -0.16, side=-0.10, off=0.05, lock=0.035, rows=10)
    for x in (-1, 1):
        tube(
            m,
            [(x * 0.03, -0.20, 0.56), (x * 0.13, -0.235, 0.46), (x * 0.205, -0.19, 0.32), (x * 0.225, -0.14, 0.16)],
            [0.045, 0.06, 0.055, 0.03],
            strands,
            at=OWN,
            sides=6,
            smooth=False,
            vary=0.08,
        )


def beard(m, low, high=0.17, off=0.03, wide=80, point=0.55):
    """Around the chin and up to the ears."""
    a = np.radians(np.linspace(-wide, wide, 9))
    z = np.linspace(low, high, 5)
    rows = []
    for i, height in enumerate(z):
        row = around_head(a, np.full(9, max(height, 0)), off)
        row[:, 2] = height - (0.05 * np.cos(a) if height > 0.12 else 0)
        if height < 0:
            row = row * (point + (1 - point) * (1 - height / min(low, -1e-3)), 1, 1) + (0, 0.03 * height / low, 0)
        rows.append(row)
    rows = np.array([rows[0] * (0.7, 0.75, 1) + (0, -0.03, 0.02)] + rows + [around_head(a, np.full(9, high), -0.01)])
    loft(m, rows, strands, at=OWN, caps=(False, False), closed=False, smooth=False, vary=0.08)


def moustache(m, droop=0.0):
    for x in (-1, 1):
        tube(
            m,
            [(x * 0.005, -0.235, 0.178), (x * 0.06, -0.232, 0.166), (x * 0.105, -0.205, 0.135 - droop)],
            [0.024, 0.027, 0.010],
            strands,
            at=OWN,
            sides=6,
            smooth=False,
        )


@hair('Whiskers')
def _(m):
    for x in (-1, 1):
        tube(
            m,
            [(x * 0.236, -0.06, 0.34), (x * 0.228, -0.10, 0.22), (x * 0.18, -0.155, 0.12)],
            [0.025, 0.045, 0.03],
            strands,
            at=OWN,
            sides=6,
            smooth=False,
            vary=0.08,
        )


@hair('Mustache')
def _(m):
    moustache(m, 0.03)


@hair('Beard')
def _(m):
    beard(m, -0.11)


@hair('ShortBeard')
def _(m):
    beard(m, -0.015, off=0.016)


@hair('BeardAndMustache')
def _(m):
    beard(m, -0.11)
    moustache(m, 0.02)


@hair('ShortBeardAndMustache')
def _(m):
    beard(m, -0.015, off=0.016)
    moustache(m)


@hair('LongBeardAndMustache')
def _(m):
    beard(m, -0.34, off=0.035, point=0.35)
    moustache(m, 0.04)
