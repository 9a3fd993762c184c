"""Saloon cars: one rusting, one burnt out."""
import numpy as np
from lib.catalogue import model
from lib.flaking import Mottled
from lib.noise import patches, smoothstep
from lib.palette import BONE, DARK, GLASS, RED, RUST, SKY_GLASS, STEEL, colour, mix
from lib.shapes import box, extrude, leaf, loft, plank, rod, tube, tyre
from lib.space import move, turn
from lib.wear import flaking, rusty, wood

LOWER = [
    (-4.3, 0.75),
    (-4.35, 1.5),
    (-4.0, 1.85),
    (-2.5, 1.95),
    (2.2, 1.95),
    (4.0, 1.75),
    (4.35, 1.4),
    (4.3, 0.7),
    (3.7, 0.55),
    (-3.7, 0.55),
]
CABIN = [(-2.9, 1.9), (-2.0, 2.95), (-1.5, 3.08), (0.6, 3.08), (1.0, 2.95), (2.2, 1.9)]


def glass(m, corners, tint=GLASS):
    leaf(m, corners, tint, thickness=0.03)


def _seams(m, dark=colour('#39423f'), sunk=0.0):
    """Gaps round the bonnet, the boot and the doors."""
    for y, z, tilt in ((-2.95, 1.975 - sunk, 0), (3.05, 1.89 - sunk, -0.006)):
        leaf(m, [(-1.4, y, z), (1.4, y, z), (1.4, y + 0.07, z + tilt), (-1.4, y + 0.07, z + tilt)], dark, thickness=0.01)
    for s in (-1, 1):
        for y in (-2.2, -0.35, 1.55):
            leaf(m, [(s * 1.76, y, 0.8 - sunk), (s * 1.76, y + 0.06, 0.8 - sunk), (s * 1.76, y + 0.06, 1.7 - sunk), (s * 1.76, y, 1.7 - sunk)], dark, thickness=0.01)


@model('Vehicles/Car')
def _(m):
    body = flaking(colour('#7f8d88'), 5, amount=0.25, ends=3.4)
    extrude(m, LOWER[::-1], 3.5, body, bevel=0.28, step=0.4)
    extrude(m, CABIN[::-1], 2.95, body, bevel=0.24, step=0.4)
    _seams(m)
    for s in (-1, 1):
        glass(m, [(s * 1.50, -2.25, 2.0), (s * 1.50, -0.5, 2.0), (s * 1.49, -0.5, 2.85), (s * 1.49, -1.75, 2.85)])
        glass(m, [(s * 1.50, -0.3, 2.0), (s * 1.50, 1.75, 2.0), (s * 1.49, 0.85, 2.85), (s * 1.49, -0.3, 2.85)])
        for y in (-2.75, 2.75):
            tyre(m, at=move(s * 1.52, y, 0.62), radius=0.72, width=0.5, flat=0.14, hub=STEEL if s > 0 else RUST)
        rod(m, (s * 1.2, -4.2, 1.35), (s * 1.2, -4.42, 1.35), 0.24, STEEL * 1.4, cap=BONE)
        box(m, (0.5, 0.1, 0.2), RED * 1.1, at=move(s * 1.2, 4.32, 1.45), bevel=0.03)
        box(m, (0.05, 0.28, 0.06), STEEL * 1.5, at=move(s * 1.78, -0.1, 1.7), bevel=0.01)
    glass(m, [(-1.15, 2.18, 2.04), (1.15, 2.18, 2.04), (1.05, 1.15, 2.92), (-1.05, 1.15, 2.92)])
    glass(m, [(-1.15, -2.86, 2.06), (1.15, -2.86, 2.06), (1.05, -2.10, 2.92), (-1.05, -2.10, 2.92)])
    glass(m, [(-0.9, -2.84, 2.12), (-0.3, -2.86, 2.10), (0.2, -2.30, 2.76), (-0.3, -2.30, 2.76)], mix(GLASS, SKY_GLASS, 0.45))
    for y in (-4.5, 4.5):
        plank(m, (-1.8, y, 0.95), (1.8, y, 1.0), 0.16, 0.3, STEEL * 1.1)
    box(m, (1.4, 1.0, 0.03), RUST * 0.7, at=move(-0.5, -3.2, 1.9) @ turn('x', 6), bevel=0.005)


@model('Vehicles/Car_Burnt')
def _(m):
    """No glass, no tyres; the bonnet stands open."""
    rust = lambda p: mix(colour('#463127'), colour('#724a33'), patches(p, 0.9, 3, 2)[:, None])
    soot = lambda p: colour('#2a2523') * (0.8 + 0.6 * patches(p, 1.0, 4, 2)[:, None])
    ash = lambda p: mix(colour('#6b625a'), colour('#857c72'), patches(p, 1.5, 7, 2)[:, None])
    ragged = lambda p: (patches(p, 1.7, 23, 2) - 0.5) * 0.6

    def shade(p):
        burnt = mix(rust(p), soot(p), smoothstep(-0.1, 0.14, patches(p, 0.55, 6, 2) + ragged(p) - 0.5)[:, None])
        return mix(burnt, ash(p), smoothstep(-0.05, 0.12, patches(p, 0.5, 12, 2) + ragged(p) - 0.72)[:, None])

    char = Mottled(shade)
    sunk = [(y, z - 0.3) for y, z in LOWER]
    extrude(m, sunk[::-1], 3.5, char, bevel=0.28, step=0.42)
    box(m, (2.6, 4.4, 0.08), DARK, at=move(0, -0.3, 1.66), bevel=0.01)
    for x in (-1.38, 1.38):
        for a, b in (((-2.7, 1.6), (-1.9, 2.65)), ((-0.4, 1.6), (-0.4, 2.7)), ((1.0, 2.62), (2.1, 1.6))):
            plank(m, (x, *a), (x * 0.94, *b), 0.14, 0.16, colour('#5a3d2c'), up=(1, 0, 0))
        plank(m, (x * 0.94, -1.95, 2.66), (x * 0.94, 1.05, 2.66), 0.16, 0.12, colour('#5a3d2c'))
    roof = [
        [(x, y, 2.72 - 0.22 * np.sin((y + 2) / 3 * np.pi) * np.cos(x)) for x in np.linspace(-1.3, 1.3, 7)]
        for y in np.linspace(-1.9, 1.0, 8)
    ]
    loft(m, roof, char, caps=(False, False), closed=False, smooth=True)
    for s in (-0.6, 0.6):
        for z, tilt in ((1.85, 0), (2.2, 75)):
            box(m, (0.9, 0.7, 0.16), colour('#3d3430'), at=move(s, 0.3 + (tilt > 0) * 0.3, z) @ turn('x', tilt), bevel=0.04)
        tube(m, [(s - 0.4, 0.6, 2.5), (s + 0.4, 0.6, 2.5)], 0.03, RUST, sides=5)
    box(m, (2.9, 1.9, 0.07), colour('#5f3f2c'), at=move(0, -2.75, 2.25) @ turn('x', 38), bevel=0.02)
    box(m, (1.2, 1.0, 0.6), colour('#3a3430'), at=move(0, -3.2, 1.55), bevel=0.08)
    for x in (-1.5, 1.5):
        for y in (-2.75, 2.75):
            rod(m, (x - 0.15, y, 0.42), (x + 0.15, y, 0.42), 0.42, RUST * 0.7, sides=11)
    black = colour('#1f1b1a')
    _seams(m, black, 0.3)
    tube(m, [(-0.6 + 0.36 * np.cos(a), -1.25 - 0.16 * np.sin(a), 2.05 + 0.32 * np.sin(a)) for a in np.linspace(0, 2 * np.pi, 13)], 0.04, black, sides=5)
    for s in (-1, 1):
        rod(m, (s * 1.2, -4.2, 1.05), (s * 1.2, -4.4, 1.05), 0.27, RUST, cap=black)
        box(m, (0.55, 0.1, 0.24), black, at=move(s * 1.2, 4.3, 1.15), bevel=0.03)
    plank(m, (-1.8, -4.5, 0.7), (1.7, -4.62, 0.1), 0.14, 0.28, STEEL * 0.8)
    plank(m, (-1.8, 4.5, 0.65), (1.8, 4.5, 0.7), 0.14, 0.28, STEEL * 0.8)
    # The boot has sprung open, and the driver left in a hurry.
    lid = colour('#5f3f2c')
    leaf(m, [(-1.25, 2.5, 1.65), (1.25, 2.5, 1.65), (1.25, 3.95, 1.48), (-1.25, 3.95, 1.48)], black, thickness=0.02)
    box(m, (2.7, 1.7, 0.07), lid, at=move(0, 2.35, 1.68) @ turn('x', 50) @ move(0, 0.85, 0), bevel=0.02)
    leaf(m, [(-1.77, -2.1, 0.65), (-1.77, -0.45, 0.65), (-1.77, -0.45, 1.55), (-1.77, -2.1, 1.55)], black, thickness=0.02)
    box(m, (0.1, 1.7, 0.95), lid, at=move(-1.78, -2.1, 1.1) @ turn('z', 58) @ move(0, 0.85, 0), bevel=0.03)


@model('Vehicles/Trailer')
def _(m):
    """A ferryman's boat on wheels."""
    hull = colour('#5e7068')
    rings = []
    for y, w, low in ((-3.0, 0.15, 1.7), (-2.3, 0.8, 1.2), (-1.0, 1.25, 1.0), (1.2, 1.3, 1.0), (2.6, 1.1, 1.1)):
        rings.append(
            [
                (w, y, 2.2),
                (w * 0.9, y, 1.6),
                (w * 0.35, y, low),
                (-w * 0.35, y, low),
                (-w * 0.9, y, 1.6),
                (-w, y, 2.2),
                (-w * 0.88, y, 2.2),
                (-w * 0.8, y, 1.75),
                (w * 0.8, y, 1.75),
                (w * 0.88, y, 2.2),
            ]
        )
    loft(m, rings, rusty(hull, 0.25, 4, 1.5), smooth=False)
    for y in (-1.2, 0.2, 1.5):
        plank(m, (-1.15, y, 2.05), (1.15, y, 2.05), 0.4, 0.08, wood(m.rng))
    for x in (-1.35, 1.35):
        tyre(m, at=move(x, 0.5, 0.8), radius=0.8, hub=RUST)
    plank(m, (-1.5, 0.5, 0.85), (1.5, 0.5, 0.85), 0.2, 0.2, STEEL)
    plank(m, (0, -0.2, 0.9), (0, -4.4, 0.7), 0.16, 0.16, STEEL)
