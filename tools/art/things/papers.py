"""Letters and notes. Each can be told from the others at a glance."""
import math
import numpy as np
from lib.noise import noise
from lib.palette import ANOMALY, BONE, DARK, LEATHER, PAPER, RED, STEEL, TEAL, colour, mix
from lib.shapes import box, rod, tube
from lib.space import move, turn
from .item import item

INK = colour('#3d3a38')


def sheet(m, at, size=(.42, .56), tint=PAPER, lines=6, curl=.05, ink=INK):
    """Paper with curling corners and written lines."""
    w, h = size
    n = 5
    grid = [((i / (n - 1) - .5) * w, (j / (n - 1) - .5) * h) for j in range(n) for i in range(n)]
    lift = lambda x, y: .012 + curl * (abs(x / w * 2) ** 3 * abs(y / h * 2) ** 3)
    points = np.array([(x, y, lift(x, y)) for x, y in grid])
    faces = [[j * n + i, j * n + i + 1, (j + 1) * n + i + 1, (j + 1) * n + i] for j in range(n - 1) for i in range(n - 1)]
    m.add(points, faces, tint * (.8 + .3 * noise(points, 6, 4))[:, None], at=at, smooth=True)
    m.add(points - [0, 0, .006], [[a, d, c, b] for a, b, c, d in faces], tint * .6, at=at, smooth=True)
    for i in range(lines):
        y = h * (.32 - i * .64 / max(lines - 1, 1))
        half = w * m.rng.uniform(.18, .36)
        m.add([(-w * .36, y - .009, .018), (half, y - .009, .018), (half, y + .009, .018), (-w * .36, y + .009, .018)], [[0, 1, 2, 3]], ink, at=at)


def notebook(m, at, cover, size=(.42, .56, .09)):
    w, h, t = size
    box(m, (w - .03, h - .03, t), PAPER, at=at @ move(0, 0, t / 2), bevel=.01)
    box(m, (w, h, .022), cover, at=at @ move(0, 0, t), bevel=.01)
    box(m, (w, h, .022), cover * .9, at=at @ move(0, 0, .011), bevel=.01)
    box(m, (.04, h, t), cover * .8, at=at @ move(-w / 2 + .01, 0, t / 2 + .005), bevel=.015)


@item('Memo_Dam')
def _(m):
    """A plan with the dam drawn on it."""
    sheet(m, turn('z', -14), (.62, .46), colour('#9db0b3'), lines=0)
    for y, bend in ((.06, .1), (.0, .08), (-.05, .05)):
        tube(m, [(x, y - bend * (1 - (x / .24) ** 2), .02) for x in np.linspace(-.24, .24, 7)], .007, BONE, at=turn('z', -14), sides=3)
    box(m, (.1, .07, .01), RED, at=turn('z', -14) @ move(.2, -.16, .022), bevel=.003)


@item('Memo_Slip')
def _(m):
    """Burnt along one side."""
    sheet(m, turn('z', 9), (.44, .58), PAPER * .9, lines=7)
    for i in range(6):
        box(m, (.09, .08, .014), DARK * m.rng.uniform(1, 2), at=turn('z', 9) @ move(.21 - .02 * m.rng.random(), -.24 + i * .095, .03) @ turn('z', m.rng.uniform(0, 90)), bevel=.004)


@item('Memo_Wolves')
def _(m):
    """Pinned down with a tooth; four claw marks."""
    sheet(m, turn('z', -6), (.42, .5), PAPER, lines=4)
    for i in range(4):
        tube(m, [(-.12 + i * .07, -.05, .022), (-.09 + i * .07, -.2, .022)], [.012, .004], RED, at=turn('z', -6), sides=3)
    tube(m, [(.1, .12, .05), (.17, .16, .07), (.22, .24, .05)], [.035, .028, .006], BONE * 1.1, sides=7)


@item('Memo_Recipe')
def _(m):
    """Two greasy cards on a clip."""
    sheet(m, move(.05, -.03) @ turn('z', 16), (.4, .5), mix(PAPER, LEATHER, .35), lines=0)
    sheet(m, move(0, 0, .014) @ turn('z', -3), (.4, .5), PAPER, lines=8)
    box(m, (.14, .07, .05), STEEL * 1.5, at=move(0, .24, .035), bevel=.012)


@item('Memo_Listener')
def _(m):
    """A violet notebook, tied shut."""
    notebook(m, turn('z', 12), mix(ANOMALY, DARK, .45))
    for a, l in ((12, .60), (102, .46)):
        box(m, (.025, l, .13), BONE * .8, at=turn('z', a) @ move(0, 0, .055), bevel=.006)


@item('Notebook')
def _(m):
    at = turn('z', -10)
    notebook(m, at, LEATHER * .62)
    box(m, (.2, .12, .012), PAPER, at=at @ move(0, .1, .104), bevel=.003)
    rod(m, (.27, -.24, .03), (.27, .22, .03), .022, colour('#c08a3a'), at=at, sides=6, bevel=.004)
    rod(m, (.27, .22, .03), (.27, .29, .03), .02, BONE, at=at, sides=6, end_radius=.003, bevel=.002)
