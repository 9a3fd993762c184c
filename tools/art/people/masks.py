"""What covers the face."""
import math
import numpy as np
from lib.noise import smoothstep
from lib.palette import colour, DARK, RED, STEEL
from lib.shapes import loft, rod, tube
from lib.space import move, turn
from .measures import around_head
from .wear import felt, ON_FACE, worn


def _over_nose(row):
    """Room for the longest nose."""
    reach = 0.10 * np.exp(-((row[:, 0] / 0.07) ** 2)) * smoothstep(0.02, 0.16, row[:, 2]) * smoothstep(0.40, 0.28, row[:, 2])
    return row - np.stack([0 * reach, np.where(row[:, 1] < 0, reach, 0), 0 * reach], -1)


@worn('GasMask')
def _(m):
    rubber = colour('#3a3d36')
    a = np.radians(np.linspace(-76, 76, 13))
    rows = []
    for height, off in ((-0.03, 0), (0.02, 0.035), (0.12, 0.055), (0.22, 0.05), (0.34, 0.04), (0.45, 0.04), (0.47, 0)):
        row = around_head(a, np.full(13, max(height, 0)), off)
        row[:, 2] = height
        rows.append(_over_nose(row))
    loft(m, rows, felt(rubber, 0.2), at=ON_FACE, caps=(False, False), closed=False)
    for x in (-1, 1):
        eye = ON_FACE @ move(x * 0.10, -0.238, 0.32) @ turn('z', x * 18)
        rod(m, (0, 0, 0), (0, -0.055, 0), 0.088, STEEL * 0.6, at=eye, sides=10, end_radius=0.078, bevel=0.012)
        rod(m, (0, -0.03, 0), (0, -0.064, 0), 0.058, colour('#d6b860'), at=eye, sides=10, bevel=0.01, glow=0.12)
        tube(
            m,
            [(x * 0.22, -0.08, 0.38), (x * 0.25, 0.06, 0.40), (x * 0.12, 0.25, 0.42), (0, 0.27, 0.42)],
            0.02,
            rubber * 0.7,
            at=ON_FACE,
            sides=5,
            flat=0.4,
        )
    rod(
        m,
        (0, -0.22, 0.12),
        (0, -0.37, 0.07),
        0.078,
        STEEL * 0.9,
        at=ON_FACE,
        sides=10,
        end_radius=0.10,
        bevel=0.015,
        cap=DARK * 2,
    )


@worn('Scarf')
def _(m):
    a = np.arange(14) * math.pi / 7
    rows = []
    for height, off in ((-0.16, 0.06), (-0.06, 0.075), (0.05, 0.055), (0.15, 0.045), (0.23, 0.038), (0.235, -0.01)):
        row = around_head(a, np.full(14, max(height, 0.02)), off)
        back = smoothstep(-0.2, -0.8, np.cos(a))
        row[:, 2] = height * (1 - back * 0.3)
        if height < 0:
            row[:, :2] *= 1.12
        rows.append(_over_nose(row))
    loft(m, rows, felt(RED, 0.5), at=ON_FACE, caps=(False, False), smooth=False, vary=0.05)
    tube(
        m,
        [(0, 0.20, 0.10), (0.06, 0.30, 0.02), (0.08, 0.32, -0.14)],
        [0.05, 0.06, 0.02],
        RED * 0.85,
        at=ON_FACE,
        sides=6,
        flat=0.5,
    )


@worn('SealedSuit')
def _(m):
    """The window of the suit; the rest of it is a body of its own."""
    rubber = colour('#b58a2c')
    a = np.radians(np.linspace(-80, 80, 11))
    rows = []
    for height, off in ((0.0, 0.0), (0.03, 0.085), (0.10, 0.11), (0.42, 0.11), (0.50, 0.085), (0.52, 0.0)):
        row = around_head(a, np.full(11, max(height, 0)), off)
        row[:, 2] = height
        rows.append(row)
    loft(m, rows, felt(rubber, 0.2), at=ON_FACE, caps=(False, False), closed=False)
    a = np.radians(np.linspace(-52, 52, 7))
    rows = []
    for height, off in ((0.16, 0.08), (0.18, 0.13), (0.40, 0.13), (0.42, 0.08)):
        row = around_head(a, np.full(7, height), off)
        rows.append(row)
    loft(m, rows, colour('#5f8f93'), at=ON_FACE, caps=(False, False), closed=False, glow=0.1)
    for x in (-1, 1):
        rod(
            m,
            (x * 0.16, -0.25, 0.07),
            (x * 0.22, -0.36, 0.03),
            0.06,
            STEEL * 0.9,
            at=ON_FACE,
            sides=9,
            end_radius=0.07,
            bevel=0.012,
            cap=DARK * 2,
        )
