"""Letters and notes. Each can be told from the others at a glance."""
import numpy as np
from lib.noise import noise
from lib.palette import ANOMALY, BONE, DARK, LEATHER, PAPER, RED, STEEL, colour, mix
from lib.shapes import box, rod, tube
from lib.space import move, turn
from .item import item

INK = colour('#3d3a38')


def sheet(m, at, size=(0.42, 0.56), tint=PAPER, lines=6, curl=0.05, ink=INK):
    """Paper with curling corners and written lines."""
    w, h = size
    n = 5
    grid = [((i / (n - 1) - 0.5) * w, (j / (n - 1) - 0.5) * h) for j in range(n) for i in range(n)]
    lift = lambda x, y: 0.012 + curl * (abs(x / w * 2) ** 3 * abs(y / h * 2) ** 3)
    points = np.array([(x, y, lift(x, y)) for x, y in grid])
    faces = [[j * n + i, j * n + i + 1, (j + 1) * n + i + 1, (j + 1) * n + i] for j in range(n - 1) for i in range(n - 1)]
    m.add(points, faces, tint * (0.8 + 0.3 * noise(points, 6, 4))[:, None], at=at, smooth=True)
    m.add(points - [0, 0, 0.006], [[a, d, c, b] for a, b, c, d in faces], tint * 0.6, at=at, smooth=True)
    for i in range(lines):
        y = h * (0.32 - i * 0.64 / max(lines - 1, 1))
        half = w * m.rng.uniform(0.18, 0.36)
        m.add(
            [(-w * 0.36, y - 0.009, 0.018), (half, y - 0.009, 0.018), (half, y + 0.009, 0.018), (-w * 0.36, y + 0.009, 0.018)],
            [[0, 1, 2, 3]],
            ink,
            at=at,
        )


def notebook(m, at, cover, size=(0.42, 0.56, 0.09)):
    w, h, t = size
    box(m, (w - 0.03, h - 0.03, t), PAPER, at=at @ move(0, 0, t / 2), bevel=0.01)
    box(m, (w, h, 0.022), cover, at=at @ move(0, 0, t), bevel=0.01)
    box(m, (w, h, 0.022), cover * 0.9, at=at @ move(0, 0, 0.011), bevel=0.01)
    box(m, (0.04, h, t), cover * 0.8, at=at @ move(-w / 2 + 0.01, 0, t / 2 + 0.005), bevel=0.015)


@item('Memo_Dam')
def _(m):
    """A plan with the dam drawn on it."""
    sheet(m, turn('z', -14), (0.62, 0.46), colour('#9db0b3'), lines=0)
    for y, bend in ((0.06, 0.1), (0.0, 0.08), (-0.05, 0.05)):
        tube(
            m,
            [(x, y - bend * (1 - (x / 0.24) ** 2), 0.02) for x in np.linspace(-0.24, 0.24, 7)],
            0.007,
            BONE,
            at=turn('z', -14),
            sides=3,
        )
    box(m, (0.1, 0.07, 0.01), RED, at=turn('z', -14) @ move(0.2, -0.16, 0.022), bevel=0.003)


@item('Memo_Slip')
def _(m):
    """Burnt along one side."""
    sheet(m, turn('z', 9), (0.44, 0.58), PAPER * 0.9, lines=7)
    for i in range(6):
        box(
            m,
            (0.09, 0.08, 0.014),
            DARK * m.rng.uniform(1, 2),
            at=turn('z', 9) @ move(0.21 - 0.02 * m.rng.random(), -0.24 + i * 0.095, 0.03) @ turn('z', m.rng.uniform(0, 90)),
            bevel=0.004,
        )


@item('Memo_Wolves')
def _(m):
    """Pinned down with a tooth; four claw marks."""
    sheet(m, turn('z', -6), (0.42, 0.5), PAPER, lines=4)
    for i in range(4):
        tube(
            m, [(-0.12 + i * 0.07, -0.05, 0.022), (-0.09 + i * 0.07, -0.2, 0.022)], [0.012, 0.004], RED, at=turn('z', -6), sides=3
        )
    tube(m, [(0.1, 0.12, 0.05), (0.17, 0.16, 0.07), (0.22, 0.24, 0.05)], [0.035, 0.028, 0.006], BONE * 1.1, sides=7)


@item('Memo_Recipe')
def _(m):
    """Two greasy cards on a clip."""
    sheet(m, move(0.05, -0.03) @ turn('z', 16), (0.4, 0.5), mix(PAPER, LEATHER, 0.35), lines=0)
    sheet(m, move(0, 0, 0.014) @ turn('z', -3), (0.4, 0.5), PAPER, lines=8)
    box(m, (0.14, 0.07, 0.05), STEEL * 1.5, at=move(0, 0.24, 0.035), bevel=0.012)


@item('Memo_Listener')
def _(m):
    """A violet notebook, tied shut."""
    notebook(m, turn('z', 12), mix(ANOMALY, DARK, 0.45))
    for a, l in ((12, 0.60), (102, 0.46)):
        box(m, (0.025, l, 0.13), BONE * 0.8, at=turn('z', a) @ move(0, 0, 0.055), bevel=0.006)


@item('Notebook')
def _(m):
    at = turn('z', -10)
    notebook(m, at, LEATHER * 0.62)
    box(m, (0.2, 0.12, 0.012), PAPER, at=at @ move(0, 0.1, 0.104), bevel=0.003)
    rod(m, (0.27, -0.24, 0.03), (0.27, 0.22, 0.03), 0.022, colour('#c08a3a'), at=at, sides=6, bevel=0.004)
    rod(m, (0.27, 0.22, 0.03), (0.27, 0.29, 0.03), 0.02, BONE, at=at, sides=6, end_radius=0.003, bevel=0.002)
