"""What fills a room besides the furniture that people use."""
from lib.catalogue import model
from lib.palette import BONE, BRASS, CLOTH_BLUE, FIRE, LEATHER, OCHRE, RED, STEEL, TEAL, colour, mix
from lib.shapes import box, lathe, plank, rod, tube
from lib.space import move, turn
from lib.wear import rusty, wood
from .item import GLASS_BROWN, GLASS_GREEN, bottle


@model('Furniture/Chair')
def _(m):
    for x in (-0.4, 0.4):
        plank(m, (x, -0.4, 0), (x * 0.95, -0.38, 1.0), 0.1, 0.1, wood(m.rng))
        plank(m, (x, 0.42, 0), (x * 0.95, 0.52, 2.1), 0.1, 0.1, wood(m.rng))
    for i in range(3):
        plank(m, (-0.48, -0.32 + i * 0.33, 1.03), (0.48, -0.32 + i * 0.33, 1.03), 0.31, 0.07, wood(m.rng, 1.1))
    for z in (1.5, 1.9):
        plank(m, (-0.42, 0.49, z), (0.42, 0.49, z + m.rng.uniform(-0.03, 0.03)), 0.06, 0.2, wood(m.rng))


@model('Furniture/Shelf')
def _(m):
    """Jars, tins, books and one thing nobody wants to name."""
    for x in (-1.3, 1.3):
        plank(m, (x, 0, 0), (x + m.rng.uniform(-0.03, 0.03), 0, 3.5), 0.1, 0.6, wood(m.rng, 0.9), up=(0, 1, 0))
    for row, z in enumerate((0.3, 1.2, 2.1, 3.0)):
        plank(m, (-1.35, 0, z), (1.35, 0, z + m.rng.uniform(-0.03, 0.03)), 0.62, 0.08, wood(m.rng))
        x = -1.1
        while x < 1.1:
            kind, at = m.rng.randrange(5), move(x, m.rng.uniform(-0.1, 0.05), z + 0.04)
            if kind == 0:
                bottle(m, at, m.rng.uniform(0.4, 0.6), 0.11, (GLASS_BROWN, GLASS_GREEN)[row % 2], label=BONE * 0.8, sides=8)
            elif kind == 1:
                lathe(
                    m,
                    [(0.12, 0), (0.13, 0.02), (0.13, 0.3), (0.11, 0.32)],
                    (RED, TEAL, OCHRE, STEEL * 1.3)[m.rng.randrange(4)],
                    at=at,
                    sides=8,
                )
            elif kind == 2:
                for i in range(3):
                    box(
                        m,
                        (0.08, 0.36, m.rng.uniform(0.4, 0.55)),
                        (RED, CLOTH_BLUE, LEATHER)[i] * m.rng.uniform(0.7, 1.2),
                        at=at @ move(i * 0.09 - 0.09, 0, 0.24) @ turn('y', m.rng.uniform(-4, 4)),
                        bevel=0.012,
                    )
            elif kind == 3:
                box(m, (0.34, 0.36, 0.26), wood(m.rng, 1.1), at=at @ move(0, 0, 0.13), bevel=0.02)
            x += m.rng.uniform(0.34, 0.55)


@model('Furniture/Stove')
def _(m):
    """Made from a drum; embers show through its door."""
    iron = rusty(STEEL * 0.8, 0.38, 6, 2)
    at = move(0, 0, 1.0) @ turn('y', 90)
    lathe(
        m,
        [
            (0.45, -0.9),
            (0.58, -0.86),
            (0.58, -0.3),
            (0.61, -0.27),
            (0.58, -0.24),
            (0.58, 0.24),
            (0.61, 0.27),
            (0.58, 0.3),
            (0.58, 0.86),
            (0.45, 0.9),
        ],
        iron,
        at=at,
        sides=14,
    )
    for x in (-0.6, 0.6):
        for y in (-0.4, 0.4):
            plank(m, (x, y * 1.2, 0), (x, y, 0.65), 0.08, 0.08, STEEL * 0.7)
    box(m, (0.5, 0.05, 0.4), STEEL * 0.6, at=move(-0.3, -0.57, 0.98), bevel=0.02)
    for x in (-0.42, -0.3, -0.18):
        box(m, (0.05, 0.02, 0.26), FIRE, at=move(x, -0.6, 0.98), bevel=0.004, glow=1)
    tube(m, [(0.5, 0, 1.5), (0.5, 0, 3.6), (0.5, 0.5, 4.0), (0.5, 1.0, 4.05)], 0.16, iron, sides=9)
    rod(m, (-0.35, 0, 1.56), (-0.35, 0, 1.6), 0.3, STEEL * 0.6, sides=12, bevel=0.01)
    lathe(
        m,
        [(0.2, 0), (0.25, 0.04), (0.24, 0.3), (0.1, 0.38), (0.06, 0.44)],
        mix(TEAL, STEEL, 0.4),
        at=move(-0.35, 0, 1.6),
        sides=11,
    )
    tube(m, [(-0.12, 0, 1.72), (0.04, 0, 1.9), (0.08, 0, 1.94)], [0.05, 0.035, 0.03], mix(TEAL, STEEL, 0.4), sides=6)


@model('Furniture/Cupboard')
def _(m):
    for x in (-0.85, 0.85):
        plank(m, (x, 0, 0.1), (x, 0, 3.2), 0.08, 0.8, wood(m.rng, 0.9), up=(0, 1, 0))
    for z in (0.15, 1.6, 3.2):
        box(m, (1.8, 0.82, 0.1), wood(m.rng, 0.95), at=move(0, 0, z), bevel=0.02)
    box(m, (1.72, 0.05, 3.1), wood(m.rng, 0.7), at=move(0, 0.38, 1.65))
    for s, name in ((-1, 'Leaf'), (1, 'Leaf_Right')):
        leaf = m.part(name, (s * 0.84, -0.42, 0), opens=('z', s * 105))
        for i in range(2):
            plank(
                leaf,
                (s * (0.21 + i * 0.41), -0.43, 0.22),
                (s * (0.21 + i * 0.41), -0.43, 3.12),
                0.4,
                0.06,
                wood(m.rng, 1.05),
                up=(0, 1, 0),
            )
        for z in (0.5, 2.8):
            plank(leaf, (s * 0.04, -0.48, z), (s * 0.8, -0.48, z), 0.04, 0.18, wood(m.rng, 0.85))
        box(leaf, (0.05, 0.07, 0.2), BRASS, at=move(s * 0.12, -0.5, 1.7), bevel=0.012)


@model('Furniture/Rug', dust=0.1)
def _(m):
    for i, tint in enumerate(
        (RED, colour('#5d4a58'), OCHRE * 0.8, RED * 0.85, CLOTH_BLUE * 1.4, RED * 0.9, OCHRE * 0.8, colour('#5d4a58'), RED)
    ):
        box(m, (3.2 + m.rng.uniform(-0.03, 0.03), 0.225, 0.03), tint, at=move(0, -0.9 + i * 0.225, 0.1), bevel=0.006)
