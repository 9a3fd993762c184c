"""Firearms, longer and thicker than real ones so that they read from above."""
import math
from lib.palette import BONE, DARK, LEATHER, RUST, STEEL, WOOD, colour, mix
from lib.shapes import box, lathe, plank, rod, tube
from lib.space import move, turn
from .hold import side, weapon

BLUED, IRON, PRESSED = map(colour, ('#343b45', '#474d50', '#3d4242'))
STOCK = WOOD * 1.45
ALONG = turn('x', -90)


def barrel(m, start, end, radius, x=0, z=0.08, metal=BLUED, sides=8):
    """Ends in a ring with a dark bore."""
    rod(m, (x, start, z), (x, end, z), radius, metal, sides=sides, bevel=0.008, cap=DARK * 0.5)
    rod(m, (x, end - 0.07, z), (x, end + 0.01, z), radius * 1.25, metal * 1.4, sides=sides, bevel=0.012, cap=DARK * 0.4)
    m.mark('FlashSlot', (0, end + 0.03, z))


def trigger(m, y=0.1, z=-0.06, metal=BLUED):
    tube(
        m,
        [(0, y - 0.07, z + 0.03), (0, y - 0.06, z - 0.07), (0, y + 0.05, z - 0.09), (0, y + 0.10, z + 0.03)],
        0.012,
        metal * 1.3,
        sides=5,
    )
    tube(m, [(0, y, z + 0.03), (0, y + 0.01, z - 0.05)], 0.01, STEEL * 1.3, sides=4)


@weapon('Revolver')
def _(m):
    side(
        m,
        [
            (0.05, 0.06),
            (0.04, -0.02),
            (-0.03, -0.10),
            (-0.10, -0.25),
            (-0.05, -0.30),
            (0.02, -0.29),
            (0.05, -0.20),
            (0.07, -0.05),
            (0.12, 0),
        ],
        0.085,
        STOCK * 1.1,
        bevel=0.022,
    )
    side(
        m,
        [(-0.01, 0.13), (-0.03, 0.02), (0.08, -0.03), (0.30, -0.02), (0.32, 0.03), (0.32, 0.15), (0.02, 0.16)],
        0.07,
        BLUED,
        bevel=0.015,
    )
    lathe(
        m,
        [(0.055, 0.10), (0.078, 0.115), (0.078, 0.25), (0.06, 0.27)],
        BLUED * 1.5,
        at=move(0, 0, 0.065) @ ALONG,
        sides=12,
        smooth=False,
    )
    for i in range(6):
        a = i * math.pi / 3
        rod(
            m,
            (math.cos(a) * 0.078, 0.2, 0.065 + math.sin(a) * 0.078),
            (math.cos(a) * 0.078, 0.268, 0.065 + math.sin(a) * 0.078),
            0.014,
            DARK,
            sides=5,
            bevel=0.003,
        )
    barrel(m, 0.28, 0.58, 0.034, z=0.10)
    box(m, (0.026, 0.28, 0.05), BLUED * 0.9, at=move(0, 0.44, 0.055), bevel=0.008)
    box(m, (0.014, 0.04, 0.035), BLUED * 1.6, at=move(0, 0.55, 0.15), bevel=0.004)
    side(m, [(-0.02, 0.12), (-0.07, 0.17), (-0.05, 0.20), (0.02, 0.15)], 0.03, STEEL, bevel=0.006)
    trigger(m, 0.12, -0.02)


def long_stock(m, tint=STOCK):
    side(
        m,
        [
            (-0.80, -0.20),
            (-0.80, 0.03),
            (-0.76, 0.05),
            (-0.22, 0.07),
            (-0.08, 0.07),
            (0.10, 0.09),
            (0.12, -0.02),
            (-0.02, -0.04),
            (-0.08, -0.12),
            (-0.20, -0.10),
            (-0.42, -0.14),
        ],
        0.10,
        tint,
        bevel=0.028,
    )
    box(m, (0.108, 0.04, 0.25), DARK * 2, at=move(0, -0.80, -0.075), bevel=0.012)


@weapon('HuntingRifle')
def hunting_rifle(m):
    m.mark('LeftHand', (0, 0.62, -0.0))
    long_stock(m, STOCK * 1.1)
    side(
        m, [(0.05, -0.02), (0.05, 0.08), (0.86, 0.08), (0.88, 0.05), (0.84, 0.01), (0.3, -0.01)], 0.095, STOCK * 1.15, bevel=0.028
    )
    rod(m, (0, -0.05, 0.10), (0, 0.38, 0.10), 0.047, BLUED * 1.1, sides=8, bevel=0.012)
    barrel(m, 0.36, 1.52, 0.027, z=0.10)
    box(m, (0.014, 0.05, 0.05), BLUED * 1.5, at=move(0, 1.43, 0.15), bevel=0.004)
    box(m, (0.05, 0.05, 0.04), BLUED * 1.5, at=move(0, 0.42, 0.145), bevel=0.008)
    tube(m, [(0.03, 0.02, 0.10), (0.10, 0.02, 0.09), (0.13, 0.0, 0.05)], 0.014, STEEL * 1.4, sides=6)
    rod(m, (0.13, 0.0, 0.065), (0.13, 0.0, 0.02), 0.028, STEEL * 1.4, sides=7, bevel=0.01)
    for y in (-0.20, -0.165, -0.13, -0.095):  # tape round the grip
        box(
            m,
            (0.116, 0.032, 0.17),
            BONE * m.rng.uniform(0.5, 0.62),
            at=move(0, y, -0.015 + y * 0.1) @ turn('x', m.rng.uniform(-8, 8)),
            bevel=0.025,
        )
    tube(m, [(0, -0.66, -0.16), (0.05, -0.3, -0.28), (0.05, 0.2, -0.25), (0, 0.66, 0)], 0.016, LEATHER * 0.6, sides=4, flat=0.5)
    trigger(m, 0.10, -0.02)


@weapon('Shotgun')
def _(m):
    m.mark('LeftHand', (0, 0.52, -0.02))
    side(
        m,
        [
            (-0.34, -0.22),
            (-0.40, -0.13),
            (-0.36, -0.03),
            (-0.18, 0.06),
            (-0.04, 0.09),
            (0.10, 0.10),
            (0.10, -0.02),
            (-0.03, -0.05),
            (-0.12, -0.12),
            (-0.26, -0.24),
        ],
        0.10,
        STOCK,
        bevel=0.03,
    )
    side(m, [(0.04, -0.03), (0.03, 0.13), (0.30, 0.14), (0.32, -0.01)], 0.12, IRON, bevel=0.02)
    for x in (-0.045, 0.045):
        barrel(m, 0.26, 0.98, 0.043, x=x, z=0.095, metal=IRON)
        side(
            m, [(0.0, 0.13), (-0.04, 0.20), (-0.01, 0.21), (0.05, 0.14)], 0.028, STEEL * 1.2, at=move(x * 0.8, 0, 0), bevel=0.006
        )
    side(m, [(0.30, -0.02), (0.30, 0.05), (0.70, 0.055), (0.74, 0.03), (0.70, -0.01)], 0.12, STOCK * 1.1, bevel=0.03)
    box(m, (0.02, 0.66, 0.02), IRON * 1.5, at=move(0, 0.62, 0.13), bevel=0.004)
    trigger(m, 0.11, -0.03)


@weapon('Carbine')
def _(m):
    m.mark('LeftHand', (0, 0.57, 0))
    side(
        m,
        [(-0.70, -0.17), (-0.70, 0.05), (-0.10, 0.07), (-0.10, -0.01), (-0.48, -0.05), (-0.62, -0.17)],
        0.075,
        STOCK * 0.95,
        bevel=0.02,
    )
    side(
        m, [(-0.12, -0.03), (-0.12, 0.11), (-0.06, 0.13), (0.36, 0.13), (0.40, 0.10), (0.40, -0.02)], 0.085, PRESSED, bevel=0.018
    )
    side(m, [(-0.06, -0.02), (-0.11, -0.21), (-0.04, -0.24), (0.03, -0.03)], 0.07, STOCK * 0.8, bevel=0.02)
    magazine = [
        (0.17, -0.01),
        (0.18, -0.14),
        (0.22, -0.25),
        (0.29, -0.35),
        (0.38, -0.31),
        (0.31, -0.22),
        (0.285, -0.12),
        (0.29, -0.01),
    ]
    side(m.part('ReloadOff'), magazine, 0.055, mix(PRESSED, RUST, 0.35), bevel=0.012)
    side(m, [(0.40, 0.0), (0.40, 0.10), (0.74, 0.09), (0.74, 0.02)], 0.092, STOCK, bevel=0.025)
    rod(m, (0, 0.42, 0.125), (0, 0.78, 0.125), 0.026, PRESSED * 1.1, sides=7, bevel=0.006)
    barrel(m, 0.72, 1.12, 0.025, z=0.06, metal=PRESSED)
    plank(m, (0, 0.98, 0.06), (0, 0.98, 0.17), 0.02, 0.04, PRESSED * 1.4, up=(0, 1, 0), bevel=0.005)
    box(m, (0.04, 0.06, 0.035), PRESSED * 1.5, at=move(0, 0.36, 0.145), bevel=0.008)
    box(m, (0.03, 0.09, 0.02), STEEL * 1.5, at=move(0.055, 0.17, 0.09), bevel=0.005)
    trigger(m, 0.09, -0.05)


@weapon('Rattler')
def _(m):
    m.mark('LeftHand', (0, 0.42, -0.08))
    side(
        m,
        [(-0.62, -0.18), (-0.62, 0.07), (-0.14, 0.08), (-0.12, -0.04), (-0.36, -0.07), (-0.50, -0.18)],
        0.09,
        STOCK * 0.85,
        bevel=0.025,
    )
    side(m, [(-0.16, -0.05), (-0.16, 0.14), (0.46, 0.15), (0.50, 0.11), (0.50, -0.05)], 0.12, IRON, bevel=0.022)
    side(m, [(-0.06, -0.04), (-0.12, -0.22), (-0.04, -0.25), (0.04, -0.04)], 0.075, STOCK * 0.8, bevel=0.02)
    lathe(
        m,
        [(0.06, 0.50), (0.085, 0.53), (0.085, 1.16), (0.06, 1.20)],
        IRON * 0.95,
        at=move(0, 0, 0.06) @ ALONG,
        sides=12,
        cap=DARK,
    )
    for ring in range(5):  # holes of the jacket
        for i in range(6):
            a = (i + ring % 2 * 0.5) * math.pi / 3
            c, s = math.cos(a), math.sin(a)
            rod(
                m,
                (c * 0.07, 0.60 + ring * 0.13, 0.06 + s * 0.07),
                (c * 0.088, 0.60 + ring * 0.13, 0.06 + s * 0.088),
                0.024,
                DARK * 0.8,
                sides=6,
                bevel=0.002,
            )
    barrel(m, 1.15, 1.48, 0.04, z=0.06, metal=IRON)
    drum = m.part('ReloadOff')
    lathe(
        drum,
        [(0.12, -0.07), (0.165, -0.055), (0.165, 0.055), (0.12, 0.07)],
        mix(IRON, RUST, 0.3),
        at=move(0, 0.22, -0.17) @ turn('y', 90),
        sides=14,
    )
    rod(drum, (-0.075, 0.22, -0.17), (0.075, 0.22, -0.17), 0.03, STEEL * 1.4, sides=7, bevel=0.008)
    for s in (-1, 1):
        tube(m, [(s * 0.03, 1.12, 0.0), (s * 0.16, 1.06, -0.30)], 0.016, STEEL, sides=5)
        box(m, (0.07, 0.05, 0.02), STEEL, at=move(s * 0.165, 1.055, -0.31), bevel=0.005)
    tube(m, [(0, 0.34, 0.15), (0, 0.36, 0.25), (0, 0.56, 0.26), (0, 0.60, 0.13)], 0.018, IRON * 1.3, sides=5)
    trigger(m, 0.08, -0.07)


@weapon('Fallback')
def _(m):
    from lib.fallback import violet_tag

    rod(m, (0, -0.3, 0), (0, 1.0, 0), 0.045, STEEL, sides=8)
    for y in (-0.12, -0.04, 0.04, 0.12):
        rod(m, (0, y - 0.035, 0), (0, y + 0.035, 0), 0.06, LEATHER, sides=8, bevel=0.02)
    violet_tag(m, move(0.03, 0.3, 0.03))
