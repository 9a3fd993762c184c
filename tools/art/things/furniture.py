"""What stands in rooms and yards."""
import math
import numpy as np
from lib.catalogue import model
from lib.noise import noise
from lib.palette import BONE, BRASS, CLOTH_GREEN, DARK, LEATHER, OCHRE, RED, RUST, STEEL, TEAL, WOOD, colour, mix
from lib.shapes import ball, box, lathe, loft, plank, rod, tube
from lib.space import move, turn
from lib.wear import rusty, wood
from .papers import sheet


@model('Furniture/Chest')
def _(m):
    """Iron bands over boards, and a rounded lid."""
    w, d, h, iron = 1.5, 0.95, 0.72, mix(STEEL, RUST, 0.35) * 0.8
    for z in (0.12, 0.36, 0.60):
        box(m, (w, d, 0.235), wood(m.rng, 0.95), at=move(0, 0, z), bevel=0.03)
    for x in (-0.55, 0.55):
        box(m, (0.14, d + 0.05, h + 0.01), iron, at=move(x, 0, h / 2), bevel=0.02)
    lid = m.part('Lid', (0, d / 2, h), opens=('x', -105))
    arch = [
        (-d / 2 + 0.02, h),
        (d / 2 - 0.02, h),
        (d / 2 - 0.02, h + 0.10),
        (d * 0.28, h + 0.26),
        (0, h + 0.31),
        (-d * 0.28, h + 0.26),
        (-d / 2 + 0.02, h + 0.10),
    ]
    for a, b in zip(arch[2:], arch[3:]):
        plank(
            lid,
            (-w / 2, (a[0] + b[0]) / 2, (a[1] + b[1]) / 2),
            (w / 2, (a[0] + b[0]) / 2, (a[1] + b[1]) / 2),
            math.hypot(b[0] - a[0], b[1] - a[1]) + 0.02,
            0.07,
            wood(m.rng),
            up=(0, b[1] - a[1], a[0] - b[0]),
            bevel=0.02,
        )
    loft(lid, [[(x, y, z) for y, z in arch] for x in (-w / 2 + 0.03, w / 2 - 0.03)], WOOD * 0.9, smooth=False)
    for x in (-0.55, 0.55):
        for a, b in zip(arch[2:], arch[3:]):
            plank(lid, (x, a[0] * 1.06, a[1] + 0.03), (x, b[0] * 1.06, b[1] + 0.03), 0.14, 0.05, iron, bevel=0.012)
    box(lid, (0.22, 0.06, 0.26), BRASS * 0.8, at=move(0, -d / 2 - 0.01, h + 0.02), bevel=0.02)
    rod(lid, (0, -d / 2 - 0.05, h - 0.02), (0, -d / 2 - 0.02, h - 0.02), 0.035, DARK, sides=7, bevel=0.002)


@model('Furniture/Locker')
def _(m):
    paint = colour('#647270')
    shade = rusty(paint, 0.36, 5, 1.5)
    for x in (-0.52, 0.52):
        plank(m, (x, 0.0, 0), (x, 0.0, 3.5), 0.86, 0.06, paint * 0.9, up=(1, 0, 0), segments=4)
    box(m, (1.08, 0.06, 3.5), paint * 0.7, at=move(0, 0.42, 1.75))
    for z in (0.10, 2.7, 3.48):
        box(m, (1.08, 0.88, 0.06), paint * (0.6 if z < 3 else 1.1), at=move(0, 0, z), bevel=0.02)
    leaf = m.part('Leaf', (-0.5, -0.44, 0), opens=('z', -110))
    loft(
        leaf,
        [
            [(x, y, z) for x, y in ((-0.49, -0.48), (0.49, -0.48), (0.49, -0.42), (-0.49, -0.42))]
            for z in np.linspace(0.12, 3.42, 9)
        ],
        shade,
        smooth=False,
    )
    for z in (2.95, 3.05, 3.15, 0.45, 0.55):
        box(leaf, (0.5, 0.02, 0.035), DARK * 1.4, at=move(0, -0.485, z), bevel=0.004)
    box(leaf, (0.06, 0.07, 0.28), STEEL * 1.5, at=move(0.38, -0.51, 1.9), bevel=0.015)
    sheet(leaf, move(-0.05, -0.488, 2.4) @ turn('x', 90) @ turn('z', 5), (0.3, 0.26), lines=3, curl=0.02)


@model('Furniture/Bed')
def _(m):
    """An iron frame, a thin mattress and a blanket that slips off."""
    iron = mix(STEEL, RUST, 0.3)
    for y, h in ((-1.95, 1.3), (1.95, 1.9)):
        tube(
            m,
            [(-0.92, y, 0), (-0.92, y, h - 0.15), (-0.75, y, h), (0.75, y, h), (0.92, y, h - 0.15), (0.92, y, 0)],
            0.055,
            iron,
            sides=7,
        )
        for x in (-0.45, 0, 0.45):
            tube(m, [(x, y, 0.65), (x, y, h - 0.02)], 0.03, iron * 0.9, sides=5)
        tube(m, [(-0.92, y, 0.65), (0.92, y, 0.65)], 0.04, iron, sides=6)
    for x in (-0.86, 0.86):
        plank(m, (x, -1.95, 0.68), (x, 1.95, 0.68), 0.08, 0.12, iron * 0.8)
    mattress = (
        lambda p: colour('#a59c86')
        * (0.8 + 0.25 * noise(p, 2.2, 3))[:, None]
        * np.where(np.floor(p[:, :1] * 5) % 2 == 0, 1, 0.86)
    )
    loft(
        m,
        [
            [
                (x * k, y, z)
                for x, z in (
                    (-0.84, 0.74),
                    (0.84, 0.74),
                    (0.88, 0.82),
                    (0.88, 0.98),
                    (0.8, 1.06),
                    (0.3, 1.04),
                    (-0.3, 1.05),
                    (-0.8, 1.06),
                    (-0.88, 0.98),
                    (-0.88, 0.82),
                )
            ]
            for y, k in ((1.88, 0.95), (1.82, 1), (0.6, 0.99), (-0.6, 1.01), (-1.82, 1), (-1.88, 0.95))
        ],
        mattress,
    )
    ball(m, (0.03, 1.42, 1.15), (0.62, 0.32, 0.16), BONE * 0.95, level=2)
    wool = CLOTH_GREEN * 1.25
    section = [(-1.0, 0.70), (-0.93, 0.98), (-0.75, 1.12), (0, 1.13), (0.78, 1.12), (0.95, 0.98), (1.02, 0.62)]
    rows = []
    for i, y in enumerate(np.linspace(-1.9, 0.55, 8)):
        rows.append(
            [(x, y + 0.1 * math.sin(j * 2 + i), z + 0.03 * math.sin(i * 1.9 + j * 2.3)) for j, (x, z) in enumerate(section)]
        )
    band = np.array(
        [[wool * (1.5 if i == 6 else 1) * (0.9 + 0.08 * math.sin(i * 3 + j))] for i in range(8) for j in range(7)]
    ).reshape(-1, 3)
    loft(m, rows, lambda p: band, caps=(False, False), closed=False)


def table_top(m, width, depth, height, boards=4):
    for i in range(boards):
        y = (i + 0.5) * depth / boards - depth / 2
        plank(
            m,
            (-width / 2 + m.rng.uniform(-0.08, 0.08), y, height),
            (width / 2 + m.rng.uniform(-0.08, 0.08), y, height),
            depth / boards - 0.02,
            0.11,
            wood(m.rng, 1.1),
            segments=3,
            wobble=0.008,
        )


@model('Furniture/Table')
def _(m):
    table_top(m, 2.9, 1.6, 1.72)
    for x in (-1, 1):
        for y in (-1, 1):
            plank(m, (x * 1.25, y * 0.68, 0), (x * 1.2, y * 0.6, 1.68), 0.16, 0.16, wood(m.rng, 0.9))
        plank(m, (x * 1.22, -0.62, 1.5), (x * 1.22, 0.62, 1.5), 0.1, 0.2, wood(m.rng, 0.8))
    plank(m, (-1.2, 0, 0.5), (1.2, 0, 0.5), 0.12, 0.1, wood(m.rng, 0.9))
    rod(m, (0.7, 0.25, 1.78), (0.7, 0.25, 2.02), 0.11, TEAL, sides=9, bevel=0.015, cap=DARK)
    lathe(m, [(0.16, 0), (0.26, 0.05), (0.24, 0.05), (0.15, 0.02)], BONE * 0.8, at=move(-0.5, -0.2, 1.78), sides=12)


@model('Furniture/Workbench')
def _(m):
    """A vice, tools on a board, and a drawer that no longer shuts."""
    table_top(m, 3.5, 1.5, 1.8, 3)
    for x in (-1.5, 1.5):
        for y in (-0.6, 0.6):
            plank(m, (x, y, 0), (x, y, 1.75), 0.22, 0.22, wood(m.rng, 0.85), bevel=0.035)
    table_top(m, 3.0, 1.2, 0.42, 3)
    box(m, (1.0, 1.0, 0.34), WOOD, at=move(0.7, -0.16, 1.54), bevel=0.03)
    box(m, (0.25, 0.06, 0.06), BRASS, at=move(0.7, -0.69, 1.54), bevel=0.015)
    for x in np.linspace(-1.6, 1.6, 7):
        plank(
            m,
            (x, 0.72, 1.8),
            (x + m.rng.uniform(-0.02, 0.02), 0.74, 3.2 + m.rng.uniform(-0.12, 0.06)),
            0.5,
            0.07,
            wood(m.rng, 0.85),
            up=(0, 1, 0),
        )
    iron = STEEL * 0.85
    box(m, (0.34, 0.5, 0.16), iron, at=move(-1.3, -0.55, 1.93), bevel=0.03)
    for y in (-0.50, -0.78):
        box(m, (0.46, 0.12, 0.30), iron * 1.2, at=move(-1.3, y, 2.1), bevel=0.025)
    rod(m, (-1.3, -1.12, 2.02), (-1.3, -0.6, 2.02), 0.04, STEEL * 1.5, sides=7)
    rod(m, (-1.48, -1.08, 2.02), (-1.12, -1.08, 2.02), 0.022, STEEL * 1.7, sides=5)
    for x, length, tint in ((-1.1, 0.7, RED), (-0.75, 0.55, OCHRE), (-0.4, 0.8, STEEL), (0.0, 0.6, LEATHER), (0.35, 0.5, TEAL)):
        rod(m, (x, 0.66, 3.0 - length), (x, 0.66, 3.0 - length * 0.55), 0.045, tint, sides=6)
        box(m, (0.12, 0.05, length * 0.5), STEEL * 1.3, at=move(x, 0.66, 3.02 - length * 0.28), bevel=0.015)
    box(m, (0.7, 0.45, 0.3), RED * 0.9, at=move(1.1, 0.3, 2.0) @ turn('z', 9), bevel=0.03)
    tube(m, [(0.85, 0.26, 2.14), (0.87, 0.26, 2.3), (1.33, 0.33, 2.3), (1.35, 0.33, 2.14)], 0.025, STEEL * 1.5, sides=5)
    rod(m, (0.2, -0.35, 1.86), (0.55, -0.1, 1.86), 0.03, STEEL * 1.4, sides=6)
    for x, y, z in ((0.0, 0.1, 1.9), (-0.2, 0.3, 1.88), (0.25, 0.35, 1.9)):
        lathe(
            m,
            [(0.05, 0), (0.09, 0), (0.09, 0.05), (0.05, 0.05)],
            BRASS * m.rng.uniform(0.6, 1.1),
            at=move(x, y, z - 0.04),
            sides=7,
        )
    box(m, (3.2, 0.9, 0.06), DARK * 1.5, at=move(0, 0, 0.52), bevel=0.01)
    box(m, (0.8, 0.6, 0.5), wood(m.rng), at=move(-0.8, 0, 0.75) @ turn('z', -6), bevel=0.03)
