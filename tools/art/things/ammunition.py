"""Cartridges, loose or in their boxes."""
from lib.palette import BRASS, DARK, OLIVE, PAPER, RED, STEEL, colour, mix
from lib.shapes import box, lathe
from lib.space import move, turn
from .item import item, lying

COPPER = colour('#a8623c')


def round_(m, at, length, radius, tip=COPPER, neck=0.7, case=BRASS):
    """A case with its rim and a pointed bullet."""
    r, n = radius, radius * neck
    lathe(
        m,
        [
            (r * 0.9, 0),
            (r * 1.08, 0.012),
            (r * 0.9, 0.03),
            (r, 0.04),
            (r, length * 0.55),
            (n, length * 0.64),
            (n, length * 0.72),
            (n * 0.75, length * 0.88),
            (n * 0.2, length),
        ],
        [case] * 6 + [tip] * 3,
        at=at,
        sides=8,
    )


def carton(m, tint, size=(0.50, 0.32, 0.18), label=PAPER):
    w, d, h = size
    box(m, size, tint, at=move(0, 0.12, h / 2) @ turn('z', 6), bevel=0.015)
    box(m, (w * 0.55, d * 0.55, 0.01), label, at=move(0, 0.12, h + 0.004) @ turn('z', 6), bevel=0.002)


@item('Ammo_9mm')
def _(m):
    carton(m, colour('#7d6648'), (0.44, 0.30, 0.16))
    for x, yaw in ((-0.2, 20), (-0.05, -12), (0.1, 35), (0.24, 5)):
        round_(m, move(x, -0.08, 0.04) @ lying(yaw), 0.19, 0.036, neck=0.95)
    for x in (-0.1, 0.02):
        round_(m, move(x, 0.1, 0.165), 0.19, 0.036, neck=0.95)


@item('Ammo_7_62mm')
def _(m):
    """A clip of five."""
    box(m, (0.42, 0.035, 0.045), STEEL * 1.1, at=move(0, 0.16, 0.03), bevel=0.008)
    for i in range(5):
        round_(m, move((i - 2) * 0.08, 0.2, 0.04) @ lying(), 0.46, 0.036, neck=0.6)
    round_(m, move(0.3, -0.1, 0.04) @ lying(55), 0.46, 0.036, neck=0.6)


@item('Ammo_12g')
def _(m):
    red = colour('#a23a30')
    carton(m, mix(RED, DARK, 0.3), (0.5, 0.34, 0.2), label=BRASS)
    for x, yaw in ((-0.24, 14), (-0.08, -20), (0.1, 8), (0.25, 60)):
        lathe(
            m,
            [(0.05, 0), (0.056, 0.012), (0.05, 0.03), (0.05, 0.08), (0.049, 0.085), (0.049, 0.23), (0.035, 0.24)],
            [BRASS] * 4 + [red] * 3,
            at=move(x, -0.1, 0.055) @ lying(yaw),
            sides=9,
        )


@item('Ammo_5_45mm')
def _(m):
    """An opened tin, packed tip to tail."""
    box(m, (0.54, 0.36, 0.14), OLIVE * 1.2, at=move(0, 0.04, 0.07), bevel=0.02)
    box(m, (0.48, 0.30, 0.02), DARK, at=move(0, 0.04, 0.138), bevel=0.004)
    for i in range(7):
        round_(
            m,
            move((i - 3) * 0.064, 0.18 if i % 2 else -0.10, 0.15) @ turn('x', 90 if i % 2 else -90),
            0.28,
            0.027,
            neck=0.62,
            case=mix(BRASS, OLIVE, 0.35),
        )
    round_(m, move(0.05, -0.2, 0.03) @ lying(70), 0.28, 0.027, neck=0.62, case=mix(BRASS, OLIVE, 0.35))


@item('Ammo_9mm_Steel')
def _(m):
    """Turned from a spindle, on black cases."""
    carton(m, colour('#4c5358'), (0.44, 0.30, 0.16), label=STEEL * 1.6)
    for x, yaw in ((-0.2, 20), (-0.05, -12), (0.1, 35), (0.24, 5)):
        round_(m, move(x, -0.08, 0.04) @ lying(yaw), 0.21, 0.036, tip=STEEL * 1.9, neck=0.8, case=DARK * 2.6)


@item('Ammo_12g_Slug')
def _(m):
    green = colour('#4d6b46')
    carton(m, mix(green, DARK, 0.3), (0.5, 0.34, 0.2), label=BRASS)
    for x, yaw in ((-0.24, 14), (-0.08, -20), (0.1, 8), (0.25, 60)):
        lathe(
            m,
            [(0.05, 0), (0.056, 0.012), (0.05, 0.03), (0.05, 0.08), (0.049, 0.085), (0.049, 0.21), (0.042, 0.215), (0.04, 0.25), (0.02, 0.275)],
            [BRASS] * 4 + [green] * 2 + [STEEL * 0.8] * 3,
            at=move(x, -0.1, 0.055) @ lying(yaw),
            sides=9,
        )
