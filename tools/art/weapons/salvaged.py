"""Firearms that were dug out, mended or put together from what was left."""
import numpy as np
from lib.palette import BONE, BRASS, DARK, LEATHER, RED, RUST, STEEL, colour, mix
from lib.shapes import box, lathe, rod, tube
from lib.space import move, turn
from lib.wear import rusty
from .guns import ALONG, BLUED, STOCK, barrel, hunting_rifle, trigger
from .hold import side, weapon

EATEN = mix(colour('#5d4a3c'), RUST, 0.55)


@weapon('RustyPistol')
def _(m):
    slide = rusty(EATEN, 0.5, 6, 9)
    side(m, [(0.07, 0.02), (-0.09, 0.02), (-0.14, -0.28), (0.0, -0.30), (0.05, -0.10)], 0.085, STOCK * 0.7, bevel=0.02)
    side(m, [(-0.14, 0.03), (-0.15, 0.15), (0.44, 0.16), (0.46, 0.12), (0.46, 0.05), (0.10, 0.02)], 0.085, slide, bevel=0.015)
    for y in (-0.10, -0.07, -0.04, -0.01):
        box(m, (0.09, 0.012, 0.09), DARK, at=move(0, y, 0.095), bevel=0.003)
    box(m, (0.09, 0.11, 0.03), DARK, at=move(0.005, 0.17, 0.145), bevel=0.006)
    barrel(m, 0.42, 0.54, 0.03, z=0.10, metal=EATEN * 0.9)
    box(m, (0.016, 0.03, 0.03), EATEN * 1.4, at=move(0, 0.41, 0.17), bevel=0.004)
    side(m, [(-0.13, 0.10), (-0.19, 0.15), (-0.17, 0.18), (-0.11, 0.15)], 0.03, EATEN, bevel=0.006)
    # Wire holds what the screws no longer do.
    for z in (-0.10, -0.14):
        tube(m, [(-0.05, 0.02, z), (0.05, 0.02, z), (0.05, -0.11, z - 0.01), (-0.05, -0.11, z - 0.01), (-0.05, 0.02, z)], 0.009, BRASS, sides=4)
    trigger(m, 0.12, 0.01, EATEN)


@weapon('ScopeRifle')
def _(m):
    """A hunting rifle with half a pair of field glasses."""
    hunting_rifle(m)
    lathe(
        m,
        [(0.055, -0.02), (0.062, 0.0), (0.055, 0.10), (0.038, 0.14), (0.038, 0.42), (0.06, 0.50), (0.075, 0.52), (0.075, 0.66)],
        BLUED * 1.2,
        at=move(0, 0, 0.235) @ ALONG,
        sides=11,
        cap=colour('#7fb0a8'),
    )
    for y in (0.17, 0.38):
        rod(m, (0, y - 0.02, 0.235), (0, y + 0.02, 0.235), 0.05, STEEL * 1.2, sides=8, bevel=0.008)
        box(m, (0.04, 0.04, 0.10), STEEL, at=move(0, y, 0.17), bevel=0.008)
    rod(m, (0, 0.28, 0.27), (0, 0.28, 0.305), 0.025, BRASS, sides=7, bevel=0.006)


@weapon('PipeGun')
def _(m):
    """One length of water pipe, one door bolt, one chair."""
    m.mark('LeftHand', (0, 0.50, 0))
    side(
        m,
        [(-0.62, -0.19), (-0.62, -0.01), (-0.20, 0.06), (0.58, 0.05), (0.60, 0.0), (0.05, -0.03), (-0.12, -0.12), (-0.24, -0.07), (-0.55, -0.19)],
        0.085,
        STOCK * 1.25,
        bevel=0.02,
    )
    pipe = rusty(colour('#7b7f7c'), 0.5, 5, 6)
    rod(m, (0, -0.06, 0.10), (0, 1.02, 0.10), 0.05, pipe, sides=9, bevel=0.01, cap=DARK * 0.5)
    rod(m, (0, 0.02, 0.10), (0, 0.14, 0.10), 0.07, STEEL * 0.9, sides=6, bevel=0.012)
    barrel(m, 0.95, 1.05, 0.05, z=0.10, metal=STEEL * 0.8)
    tube(m, [(0.0, -0.08, 0.10), (0.0, -0.18, 0.10), (0.09, -0.19, 0.12)], 0.02, STEEL * 1.4, sides=6)
    for y, tint in ((0.26, BONE * 0.55), (0.33, BONE * 0.5), (0.66, LEATHER), (0.72, LEATHER * 1.2), (0.78, LEATHER)):
        box(m, (0.115, 0.045, 0.145), tint, at=move(0, y, 0.065) @ turn('x', m.rng.uniform(-7, 7)), bevel=0.03)
    trigger(m, 0.06, -0.04, STEEL)


@weapon('Burner')
def _(m):
    """For clearing reeds. The bottle hangs below, the flame comes out where the paint is gone."""
    m.mark('LeftHand', (0, 0.55, -0.02))
    side(m, [(-0.06, -0.02), (-0.12, -0.22), (-0.04, -0.25), (0.04, -0.03)], 0.07, STOCK * 0.8, bevel=0.02)
    rod(m, (0, -0.42, 0.05), (0, 0.74, 0.05), 0.035, rusty(STEEL, 0.4, 4, 6), sides=8, bevel=0.008)
    side(m, [(-0.60, -0.10), (-0.60, 0.09), (-0.38, 0.08), (-0.38, 0.01)], 0.07, LEATHER * 0.7, bevel=0.02)
    lathe(
        m,
        [(0.05, -0.32), (0.115, -0.27), (0.12, 0.12), (0.10, 0.17), (0.04, 0.20)],
        rusty(RED * 1.1, 0.4, 8, 5),
        at=move(0, 0.22, -0.15) @ ALONG,
        sides=12,
    )
    tube(m, [(0, 0.42, -0.15), (0.07, 0.50, -0.10), (0.05, 0.58, 0.0), (0, 0.62, 0.05)], 0.018, BRASS, sides=6)
    rod(m, (0.035, 0.30, 0.05), (0.085, 0.30, 0.05), 0.035, BRASS * 1.2, sides=7, bevel=0.01)
    lathe(
        m,
        [(0.04, 0.72), (0.085, 0.80), (0.09, 1.06), (0.10, 1.08)],
        [STEEL, mix(STEEL, RUST, 0.4), DARK * 1.4, DARK],
        at=move(0, 0, 0.05) @ ALONG,
        sides=11,
        cap=colour('#ff8a3a'),
    )
    for a in np.arange(4) * 90:
        box(m, (0.02, 0.12, 0.012), DARK, at=move(0, 0.95, 0.05) @ turn('y', a) @ move(0, 0, 0.088), bevel=0.003)
    m.mark('FlashSlot', (0, 1.1, 0.05))
    trigger(m, 0.08, -0.02)
