"""Walls, floors, roofs and stairs that snap to the grid: 2 units wide, walls 4.6 high."""
import numpy as np
from lib.carpentry import boards, framed, sheets
from lib.catalogue import model
from lib.fallback import violet_tag
from lib.noise import noise
from lib.palette import CONCRETE, DARK, PAINTS, STEEL, colour
from lib.shapes import box, extrude, loft, plank, rod, tube
from lib.sheets import corrugated
from lib.space import move, turn
from lib.wear import wood

HEIGHT = 4.6
WINDOW = (-0.7, 0.7, 1.9, 3.3)
STILL = move(0, 0, 0)


def rails(m, low=0.5, high=3.9):
    """What the boards or sheets are nailed to, on the inside."""
    for z in (low, high):
        plank(m, (-1, 0.12, z), (1, 0.12, z), 0.10, 0.16, wood(m.rng, 0.8))


@model('Buildings/Wall_Plank')
def _(m):
    boards(m, STILL, -1, 1, 0, HEIGHT, uneven=0.05)
    rails(m)


@model('Buildings/Wall_Plank_Window')
def _(m):
    boards(m, STILL, -1, 1, 0, 1.9, uneven=0.02)
    boards(m, STILL, -1, 1, 3.3, HEIGHT, uneven=0.04)
    boards(m, STILL, -1, -0.7, 1.9, 3.3, uneven=0)
    boards(m, STILL, 0.7, 1, 1.9, 3.3, uneven=0)
    framed(m, STILL, *WINDOW)
    plank(m, (0, 0, 1.9), (0, 0, 3.3), 0.07, 0.07, wood(m.rng), up=(0, 1, 0))
    plank(m, (-0.7, 0, 2.65), (0.7, 0, 2.65), 0.07, 0.07, wood(m.rng))


def doorway(m):
    """The leaf stands in the middle of its cell's edge; posts on both sides belong to the neighbours."""
    plank(m, (-1, 0, 4.3), (1, 0, 4.3), 0.26, 0.2, wood(m.rng, 0.9))
    for x in (-1.0, 1.0):
        plank(m, (x, 0, 0), (x, 0, 4.25), 0.12, 0.26, wood(m.rng, 0.9), up=(0, 1, 0))


@model('Buildings/Wall_Plank_Door')
def _(m):
    boards(m, STILL, -1, 1, 4.35, HEIGHT + 0.05, uneven=0.04)
    doorway(m)


@model('Buildings/Wall_Plank_Broken')
def _(m):
    x = -1
    for width, high in ((0.42, 4.5), (0.38, 2.9), (0.42, 1.1), (0.40, 1.9), (0.38, 4.4)):
        boards(m, STILL, x, x + width, 0, high, uneven=0.1)
        x += width
    rails(m, 0.5, 2.2)
    plank(m, (-0.2, -0.9, 0.05), (0.5, -0.1, 0.9), 0.36, 0.08, wood(m.rng))


@model('Buildings/Wall_Sheet')
def _(m):
    sheets(m, STILL, -1, 1, 0, HEIGHT)
    rails(m)


@model('Buildings/Wall_Sheet_Window')
def _(m):
    sheets(m, STILL, -1, 1, 0, 1.9)
    sheets(m, STILL, -1, 1, 3.3, HEIGHT)
    for left, right in ((-1, -0.7), (0.7, 1)):
        boards(m, STILL, left, right, 1.9, 3.3, uneven=0)
    framed(m, STILL, *WINDOW)
    for x in (-0.35, 0, 0.35):
        rod(m, (x, 0, 1.9), (x, 0, 3.3), 0.03, STEEL * 0.8, sides=6)


@model('Buildings/Wall_Sheet_Door')
def _(m):
    sheets(m, STILL, -1, 1, 4.35, HEIGHT + 0.1)
    doorway(m)


@model('Buildings/Wall_Sheet_Broken')
def _(m):
    corrugated(m, (-1, 0, 0), (1, 0, 0), (0, 0, 1), 1.0, 4.2, PAINTS[0], rust=0.6, curl=0.5, back=True)
    corrugated(m, (0.05, -0.03, 0), (1, 0, -0.04), (0.06, -0.03, 1), 0.95, 1.7, PAINTS[3], rust=0.7, curl=0.25, back=True)
    rails(m, 0.5, 2.6)


@model('Buildings/Wall_Concrete')
def _(m):
    """A cast panel with stains, and the marks of its boards."""
    stained = lambda p: CONCRETE * (0.78 + 0.3 * noise(p * [1, 1, 0.3], 1.6, 7))[:, None]
    extrude(m, [(-0.16, 0), (0.16, 0), (0.16, HEIGHT), (-0.16, HEIGHT)], 1.98, stained, bevel=0.035, step=0.6)
    for z in (1.15, 2.3, 3.45):
        for y in (-0.165, 0.165):
            box(m, (1.9, 0.012, 0.035), CONCRETE * 0.55, at=move(0, y, z), bevel=0.003)
    for x in (-0.6, 0.6):
        for z in (0.6, 2.9):
            rod(m, (x, -0.15, z), (x, -0.172, z), 0.05, DARK * 2, sides=7, bevel=0.002)


@model('Buildings/Wall_Concrete_Broken')
def _(m):
    stained = lambda p: CONCRETE * (0.72 + 0.35 * noise(p, 1.6, 9))[:, None]
    outline = [
        (-0.98, 0),
        (0.98, 0),
        (0.98, 1.3),
        (0.62, 1.45),
        (0.45, 2.1),
        (0.05, 2.25),
        (-0.2, 3.0),
        (-0.55, 3.15),
        (-0.7, 3.8),
        (-0.98, 3.95),
    ]
    rings = [[(x * k, y, z * k) for x, z in outline] for y, k in ((0.16, 0.98), (0.13, 1), (-0.13, 1), (-0.16, 0.98))]
    loft(m, rings, stained, smooth=False)
    for x, z in ((0.8, 1.35), (0.5, 1.8), (0.2, 2.2), (-0.1, 2.7), (-0.45, 3.1), (-0.8, 3.85)):
        tube(
            m,
            [(x, 0, z - 0.1), (x + 0.03, 0.02, z + 0.3), (x + m.rng.uniform(-0.1, 0.3), m.rng.uniform(-0.2, 0.2), z + 0.6)],
            0.025,
            colour('#7a4a30'),
            sides=5,
        )


@model('Buildings/Corner_Post')
def _(m):
    plank(m, (0, 0, 0), (0, 0, HEIGHT + 0.1), 0.28, 0.28, wood(m.rng, 0.9), bevel=0.04, segments=3, wobble=0.01)


@model('Buildings/Floor_Plank')
def _(m):
    for i in range(5):
        plank(m, (-0.8 + i * 0.4, -1, 0.06), (-0.8 + i * 0.4, 1, 0.06), 0.385, 0.1, wood(m.rng, 0.95), bevel=0.015)


@model('Buildings/Floor_Concrete')
def _(m):
    box(m, (2, 2, 0.14), CONCRETE * 0.8, at=move(0, 0, 0.05), bevel=0.02)
    for _ in range(3):
        x, y = m.rng.uniform(-0.6, 0.6), m.rng.uniform(-0.6, 0.6)
        box(
            m,
            (m.rng.uniform(0.3, 0.7), 0.03, 0.01),
            CONCRETE * 0.4,
            at=move(x, y, 0.12) @ turn('z', m.rng.uniform(0, 180)),
            bevel=0.002,
        )


@model('Buildings/Floor_Tiles')
def _(m):
    """Some are missing."""
    box(m, (2, 2, 0.08), CONCRETE * 0.6, at=move(0, 0, 0.03), bevel=0.01)
    light, dark = colour('#9a9484'), colour('#5e6662')
    for i in range(4):
        for j in range(4):
            if m.rng.random() < 0.14:
                continue
            box(
                m,
                (0.48, 0.48, 0.06),
                (light if (i + j) % 2 else dark) * m.rng.uniform(0.85, 1.1),
                at=move(i * 0.5 - 0.75, j * 0.5 - 0.75, 0.08 + m.rng.uniform(-0.01, 0.01)) @ turn('x', m.rng.uniform(-1, 1)),
                bevel=0.015,
            )


def roof_sheets(m, depth, rise, rust):
    """Laid on the walls; the ridge side is towards +y. Neighbours overlap by a wave."""
    for y in (-depth / 2 + 0.2, depth / 2 - 0.2):
        z = (y + depth / 2) / depth * rise
        plank(m, (-1, y, z + 0.06), (1, y, z + 0.06), 0.14, 0.14, wood(m.rng, 0.9))
    x = 1.06
    while x > -1:
        width = min(m.rng.uniform(0.9, 1.3), x + 1.06)
        if x - width < -0.7:
            width = x + 1.06
        corrugated(
            m,
            (x, depth / 2 + 0.1, rise + 0.2 + m.rng.uniform(0, 0.04)),
            (-1, 0, 0),
            (0, -depth, -rise),
            width + 0.06,
            np.hypot(depth, rise) + m.rng.uniform(0.1, 0.3),
            PAINTS[m.rng.randrange(7)],
            rust=m.rng.uniform(0.25, 0.6),
            sag=m.rng.uniform(0, 0.05),
            row=0.7,
        )
        x -= width


@model('Buildings/Roof_Sheet', ground=False, dust=0)
def _(m):
    roof_sheets(m, 2, 0.2, 0.4)


@model('Buildings/Roof_Sheet_Long', ground=False, dust=0)
def _(m):
    roof_sheets(m, 4, 0.4, 0.4)


@model('Buildings/Roof_Sheet_Broken', ground=False, dust=0)
def _(m):
    for y in (-0.8, 0.8):
        plank(m, (-1, y, y * 0.1 + 0.16), (1, y, y * 0.1 + 0.16), 0.14, 0.14, wood(m.rng, 0.9))
    corrugated(m, (1.05, 1.1, 0.4), (-1, 0, 0), (0, -1, -0.1), 0.9, 2.2, PAINTS[2], rust=0.7, row=0.6)
    corrugated(m, (-0.2, 1.0, 0.4), (-1, 0.1, 0), (0.05, -1, -0.3), 0.8, 1.1, PAINTS[4], rust=0.6, curl=0.2, row=0.5)


def steps(m, count, rise, run, tread):
    for i in range(count):
        tread(i, (i + 0.5) * run - count * run / 2, (i + 1) * rise)


@model('Buildings/Stairs_Concrete')
def _(m):
    """Climbs 1.2 towards +y over one cell."""
    steps(
        m,
        4,
        0.3,
        0.5,
        lambda i, y, z: box(m, (2, 0.5, z), CONCRETE * m.rng.uniform(0.75, 0.95), at=move(0, y, z / 2), bevel=0.04),
    )


@model('Buildings/Stairs_Plank')
def _(m):
    """Climbs 2.3 towards +y over two cells."""
    for x in (-0.85, 0.85):
        plank(m, (x, -2, 0.05), (x, 2, 2.15), 0.12, 0.34, wood(m.rng, 0.85))
    steps(
        m,
        8,
        0.2875,
        0.5,
        lambda i, y, z: plank(m, (-1, y, z - 0.06), (1, y, z - 0.06 + m.rng.uniform(-0.02, 0.02)), 0.46, 0.09, wood(m.rng)),
    )


@model('Buildings/Fallback')
def _(m):
    box(m, (2, 0.2, HEIGHT), colour('#8a8780'), at=move(0, 0, HEIGHT / 2), bevel=0.05)
    violet_tag(m, move(0.3, -0.12, 2.4), 3)
