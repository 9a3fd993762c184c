"""The bus that ran round the lake. One still stands, one lies on its side across the road."""
import math
import numpy as np
from lib.catalogue import model
from lib.mesh import Mesh
from lib.palette import BONE, DARK, GLASS, LAMP, OCHRE, RED, RUST, SKY_GLASS, STEEL, colour, mix
from lib.shapes import box, leaf, loft, plank, rod, tube, tyre
from lib.space import move, turn
from lib.wear import flaking

HALF, END, SILL, TOP = 1.8, 6.0, 0.75, 4.4
CREAM, BLUE = colour('#b59d69'), colour('#4f7276')


# Cream above, blue below; rust creeps up from the sill.
PAINT = flaking(lambda p: np.where(p[:, 2:] > 2.02, CREAM, BLUE), 4, amount=0.14, low=2.4, ends=5)


def _body(m):
    section = [(1.55, SILL), (HALF, 1.0), (HALF, 2.02), (HALF, 2.04), (HALF, 3.55), (1.7, 4.05), (1.3, 4.33), (0.6, TOP)]
    ring = section + [(-x, z) for x, z in section[::-1]]
    cuts = [(-END, 0.93), (-END + 0.16, 1), *((y, 1) for y in np.linspace(-END + 0.7, END - 0.7, 14)), (END - 0.12, 1), (END, 0.95)]
    loft(m, [[(x * k, y, 2.5 + (z - 2.5) * k) for x, z in ring[::-1]] for y, k in cuts], PAINT, smooth=False)
    for s in (-1, 1):
        plank(m, (s * 1.83, -END + 0.3, 2.0), (s * 1.83, END - 0.3, 2.0), 0.05, 0.12, BONE * 0.8, up=(0, 0, 1))
        plank(m, (s * 1.8, -END + 0.3, 3.75), (s * 1.8, END - 0.3, 3.75), 0.1, 0.08, STEEL * 1.3, up=(0, 0, 1))
    for y in np.linspace(-END + 0.8, END - 0.8, 8):
        plank(m, (-1.2, y, TOP - 0.01), (1.2, y, TOP - 0.01), 0.1, 0.08, CREAM * 0.75)
    for y in (-2.2, 2.4):
        box(m, (1.2, 1.1, 0.2), CREAM * 0.7, at=move(0, y, TOP + 0.05), bevel=0.05)


def _pane(m, side, y, wide, broken):
    """A window set into its frame: whole, or a black hole with teeth of glass."""
    x, low, high = side * (HALF + 0.015), 2.25, 3.45
    box(m, (0.06, wide + 0.16, high - low + 0.16), STEEL * 1.25, at=move(x, y, (low + high) / 2), bevel=0.02)
    x += side * 0.035
    place = lambda points, up=0: [(x + side * up, y + u * wide / 2, low + v * (high - low)) for u, v in points]
    leaf(m, place([(-1, 0), (1, 0), (1, 1), (-1, 1)]), DARK * 0.6 if broken else GLASS * 1.3, thickness=0.02)
    shine = mix(GLASS, SKY_GLASS, 0.65)
    if not broken:
        leaf(m, place([(-0.7, 0.05), (-0.2, 0.05), (0.5, 0.95), (0.0, 0.95)], 0.02), shine, thickness=0.012)
        return
    for u in (-1, -0.2, 0.6):
        if m.rng.random() < 0.75:
            leaf(m, place([(u, 0), (u + 0.4, 0), (u + m.rng.uniform(0.05, 0.35), m.rng.uniform(0.2, 0.55))], 0.02), shine, thickness=0.012)
    if m.rng.random() < 0.6:
        leaf(m, place([(1, 1), (0.35, 1), (1, 0.5)], 0.02), shine, thickness=0.012)


def _ends(m):
    """Screen, lamps, numbers and bumpers; a ladder climbs the back."""
    for y, screen in ((-END, 1.25), (END, 0.85)):
        out = math.copysign(1, y)
        box(m, (2 * 1.5, 0.08, screen + 0.2), STEEL * 1.2, at=move(0, y + out * 0.02, 2.2 + screen / 2), bevel=0.03)
        face = y + out * 0.075
        leaf(m, [(-1.4, face, 2.2), (1.4, face, 2.2), (1.4, face, 2.2 + screen), (-1.4, face, 2.2 + screen)], GLASS * 1.2, thickness=0.02)
        leaf(m, [(-1.0, face + out * 0.02, 2.25), (-0.3, face + out * 0.02, 2.25), (0.3, face + out * 0.02, 2.1 + screen), (-0.2, face + out * 0.02, 2.1 + screen)], mix(GLASS, SKY_GLASS, 0.6), thickness=0.012)
        plank(m, (-1.9, y + out * 0.16, 0.95), (1.9, y + out * 0.2, 0.9), 0.2, 0.36, STEEL * 1.1)
        box(m, (1.0, 0.05, 0.3), BONE, at=move(0, y + out * 0.05, 1.35), bevel=0.02)
        for x, width in ((-0.32, 0.12), (-0.1, 0.16), (0.12, 0.06), (0.32, 0.14)):
            box(m, (width, 0.02, 0.18), DARK, at=move(x, y + out * 0.085, 1.35), bevel=0.004)
    for x in (-1.3, 1.3):
        rod(m, (x, -END + 0.05, 1.55), (x, -END - 0.12, 1.55), 0.27, STEEL * 1.4, cap=BONE if x < 0 else DARK)
        rod(m, (x * 0.62, -END + 0.05, 1.5), (x * 0.62, -END - 0.09, 1.5), 0.15, STEEL * 1.2, cap=OCHRE)
        box(m, (0.24, 0.1, 0.62), RED * 1.3, at=move(x * 1.15, END + 0.04, 1.7), bevel=0.03)
    box(m, (2.3, 0.16, 0.46), DARK, at=move(0, -END - 0.03, 3.86), bevel=0.04)
    for i, width in enumerate((0.16, 0.1, 0.18, 0.07, 0.15, 0.12)):
        box(m, (width, 0.03, 0.24), LAMP * 0.8, at=move(-0.75 + i * 0.3, -END - 0.115, 3.86), bevel=0.005)
    for x in (0.95, 1.45):
        tube(m, [(x, END + 0.2, 1.1), (x, END + 0.24, 4.2), (x, END - 0.1, 4.62), (x, END - 0.7, 4.55)], 0.045, STEEL * 1.3, sides=6)
    for z in np.arange(1.35, 4.3, 0.42):
        rod(m, (0.95, END + 0.22, z), (1.45, END + 0.22, z), 0.035, STEEL * 1.3, sides=5)


def _under(m):
    """Rails, axles, tank and pipe: what nobody sees until a bus falls over."""
    box(m, (3.0, 11.2, 0.1), colour('#37322d'), at=move(0, 0, SILL - 0.02), bevel=0.02)
    for x in (-0.75, 0.75):
        plank(m, (x, -5.6, 0.6), (x, 5.6, 0.6), 0.2, 0.26, RUST * 0.8)
    for y in np.linspace(-5, 5, 7):
        plank(m, (-1.5, y, 0.64), (1.5, y, 0.64), 0.16, 0.12, RUST * 0.6)
    for y in (-3.8, 3.5):
        rod(m, (-1.4, y, 0.62), (1.4, y, 0.62), 0.16, STEEL * 0.7)
        for s in (-1, 1):
            tyre(m, at=move(s * 1.42, y, 0.76), radius=0.88, width=0.52, hub=RUST)
    rod(m, (0, -3.2, 0.55), (0, 3.4, 0.55), 0.1, STEEL * 0.9, sides=7)
    rod(m, (1.15, -0.9, 0.5), (1.15, 1.1, 0.5), 0.34, colour('#5a4a3a'))
    tube(m, [(-1.1, 1.6, 0.5), (-1.15, 4.2, 0.5), (-1.3, 6.1, 0.5)], 0.1, RUST, sides=7)


def bus(m, broken):
    _body(m)
    for s in (-1, 1):
        doors = (-4.9, 0.9) if s < 0 else ()
        for i in range(8):
            _pane(m, s, -4.9 + i * 1.4, 1.16, m.rng.random() < broken)
        for y in doors:
            for off in (-0.32, 0.32):
                box(m, (0.08, 0.58, 2.7), BLUE * 0.75, at=move(s * (HALF + 0.03), y + off, 2.2), bevel=0.03)
                leaf(m, [(s * 1.885, y + off - 0.2, 1.3), (s * 1.885, y + off + 0.2, 1.3), (s * 1.885, y + off + 0.2, 3.3), (s * 1.885, y + off - 0.2, 3.3)], GLASS, thickness=0.02)
    _ends(m)
    _under(m)


@model('Vehicles/Bus_Shell')
def _(m):
    """The front looks towards -y."""
    bus(m, 0.35)


@model('Vehicles/Bus_Fallen', dust_height=0.7)
def _(m):
    """On its right side: the doors point to the sky, the wheels to +x."""
    standing = Mesh(m.rng)
    bus(standing, 0.6)
    m.merge(standing, move(2.35, 0, HALF - 0.14) @ turn('y', -90) @ turn('x', 0.8))
    for _ in range(26):
        x, y, size = m.rng.uniform(-3.4, 3.2), m.rng.uniform(-7, 7), m.rng.uniform(0.08, 0.2)
        if abs(x) > 2.2 or abs(y) > 6.2:
            leaf(m, [(x, y, 0.04), (x + size, y + size * 0.3, 0.05), (x + size * 0.2, y + size, 0.03)], SKY_GLASS, thickness=0.01)
