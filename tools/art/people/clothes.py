"""What is sewn into a body. Each function dresses one; heights count from the hips, angles from the front to the left."""
import math
import numpy as np
from lib.noise import noise, smoothstep
from lib.palette import DARK, LEATHER, STEEL, STRAW
from lib.shapes import box, loft, rod, tube
from lib.sheets import grid
from lib.space import move, turn
from lib.wear import rusty
from .colours import cloth
from .measures import CHIN, HEAD_SIZE, around_head
from .skeleton import SHOULDER


def jacket(b, shade, low=-0.22, gap=16, pockets=True):
    shade = np.asarray(shade, float)
    b.band(low, 1.06, 0.045, cloth(shade, 0.25), gap, 360 - gap)
    b.band(1.05, 1.20, 0.05, shade * 0.8, gap + 9, 351 - gap)
    b.band(low, low + 0.05, 0.06, shade * 0.7, gap, 360 - gap)
    for start in (22, -46) if pockets else ():
        b.band(0.56, 0.76, 0.07, shade * 0.84, start, start + 24)
        b.band(0.71, 0.77, 0.08, shade * 0.7, start - 1, start + 25)


def coat(b, shade, low=-1.0):
    shade = np.asarray(shade, float)
    b.band(low, 1.06, 0.05, cloth(shade, 0.3), 14, 346, region='tails')
    b.band(1.04, 1.24, 0.06, shade * 0.75, 22, 338)
    for start in (38, -64):
        b.band(-0.22, 0.0, 0.10, shade * 0.84, start, start + 26, region='tails')
        b.band(-0.05, 0.02, 0.11, shade * 0.68, start - 1, start + 27, region='tails')
    b.band(low, low + 0.07, 0.07, shade * 0.65, 14, 346, region='tails')
    b.band(0.06, 0.17, 0.065, LEATHER * 0.5)


def vest(b, shade):
    shade = np.asarray(shade, float)
    b.band(0.16, 0.95, 0.06, cloth(shade, 0.2))
    for start in (-46, -14, 18):
        b.band(0.30, 0.58, 0.12, shade * 0.82, start, start + 26)
    for start in (-50, 20):
        b.band(0.93, 1.13, 0.035, shade * 0.8, start, start + 30)


def plates(b, shade, seed=5):
    """Sheet metal on straps."""
    shade = np.asarray(shade, float)

    def metal(amount, part):
        return rusty(shade, amount, part, 3.2)

    b.band(0.62, 0.92, 0.10, metal(0.24, seed), -48, 48)
    b.band(0.30, 0.66, 0.08, metal(0.24, seed - 1), -44, 44)
    b.band(0.60, 0.92, 0.10, metal(0.35, seed + 1), 132, 228)
    b.band(0.30, 0.64, 0.08, metal(0.35, seed - 2), 136, 224)
    for start in (-42, 26):
        b.band(0.85, 1.12, 0.04, LEATHER * 0.6, start, start + 16)
    for start in (40, 220):
        b.band(0.54, 0.62, 0.05, LEATHER * 0.6, start, start + 100)


def apron(b, shade, low=-0.78):
    shade = np.asarray(shade, float)
    b.band(0.1, 0.85, 0.035, cloth(shade, 0.2), -38, 38)
    b.band(low, 0.12, 0.05, cloth(shade, 0.25), -62, 62, region='skirt')
    b.band(0.10, 0.17, 0.05, shade * 0.7)
    for start in (-36, 26):
        b.band(0.83, 1.14, 0.03, shade * 0.7, start, start + 10)


def skirt(b, shade, low=-0.85, off=0.04):
    shade = np.asarray(shade, float)
    b.band(low, 0.10, off, cloth(shade, 0.3), region='skirt')
    b.band(low, low + 0.06, off + 0.015, shade * 0.75, region='skirt')


def poncho(b, shade, stripe):
    shade, stripe = np.asarray(shade, float), np.asarray(stripe, float)
    heights = np.array([1.2, 1.14, 1.02, 0.92, 0.90, 0.80, 0.78, 0.68, 0.66, 0.52, 0.50, 0.38, 0.36, 0.24, 0.2])[::-1]
    off = np.interp(heights, [0.2, 0.38, 0.6, 0.82, 1.02, 1.14, 1.2], [0.32, 0.30, 0.27, 0.23, 0.17, 0.10, 0.04])
    z, a = np.meshgrid(heights, np.arange(20) * math.pi / 10, indexing='ij')
    o = off[:, None] + 0.03 * np.sin(a * 5) * smoothstep(1.0, 0.3, z)
    points = b.shape.around(a, z - 0.12 * np.abs(np.cos(a)) * smoothstep(1.1, 0.3, z), o)
    rows = [
        shade * 0.8,
        shade,
        shade,
        shade,
        stripe,
        stripe,
        shade * 0.7,
        shade * 0.7,
        shade,
        shade,
        stripe,
        stripe,
        shade * 0.6,
        shade * 0.6,
        shade,
    ][::-1]
    colours = np.repeat(np.array(rows), 20, 0) * (0.85 + 0.3 * noise(points.reshape(-1, 3) * 3, 1, 2))[:, None]
    loft(b.mesh('trunk'), points, colours, caps=(False, False))


def scarf(b, shade):
    shade = np.asarray(shade, float)
    a = np.arange(11) * 2 * math.pi / 10
    ring = np.stack([0.20 * np.sin(a), -0.19 * np.cos(a) + 0.01, 2.88 - 0.05 * np.cos(a)], -1)
    tube(b.mesh('chest'), ring, [0.085] * 11, cloth(shade, 0.35), sides=7)
    tube(
        b.mesh('chest'),
        [(0.08, -0.22, 2.81), (0.12, -0.30, 2.58), (0.10, -0.33, 2.28)],
        [0.06, 0.08, 0.075],
        shade * 0.85,
        sides=6,
        flat=0.45,
    )


def strap(b, shade, shots=False):
    """Over one shoulder, round the back and to the other hip."""
    shade = np.asarray(shade, float)
    t = np.linspace(0, 1, 9)
    height = 1.06 - t * 0.92
    for angle in (np.radians(-50 + t * 110), np.radians(230 - t * 110)):
        upper, lower = b.shape.around(angle, height, 0.07), b.shape.around(angle, height - 0.12, 0.07)
        inner_u, inner_l = b.shape.around(angle, height, 0.02), b.shape.around(angle, height - 0.12, 0.02)
        rows = np.stack([inner_l, lower, upper, inner_u])
        if angle[-1] < angle[0]:
            rows = rows[:, ::-1]
        b.mesh('trunk').add(rows.reshape(-1, 3), grid(3, 8), shade)
    if shots:
        for i in range(2, 7):
            place = b.shape.around(np.radians(-50 + t[i] * 110), height[i] - 0.06, 0.095)
            box(b.mesh('trunk'), (0.07, 0.07, 0.12), STRAW * 0.7, at=move(*place), bevel=0.02)


def pouches(b, starts, shade=LEATHER):
    for start in starts:
        b.band(-0.12, 0.10, 0.13, shade * 0.8, start, start + 26)
        b.band(0.04, 0.12, 0.145, shade * 0.6, start - 2, start + 28)


def holster(b, start=258):
    b.band(-0.32, 0.05, 0.10, LEATHER * 0.45, start, start + 22)
    box(
        b.mesh('trunk'),
        (0.05, 0.14, 0.12),
        DARK * 2,
        at=move(*b.shape.around(np.radians(start + 11.0), np.array(0.1), 0.07)),
        bevel=0.015,
    )


def pads(b, shade, sides=('Left', 'Right')):
    """Beaten metal on the shoulders, with rivets."""
    shade = np.asarray(shade, float)
    for side, at in b.sides:
        if side not in sides:
            continue
        place = move(SHOULDER[0] + 0.05, 0.01, SHOULDER[1] + 0.05) @ turn('y', 34)
        place = place if at is None else at @ place
        a = np.arange(10) * math.pi / 5
        rings = [
            [(math.cos(q) * 0.25 * k, math.sin(q) * 0.235 * k, z) for q in a]
            for k, z in ((1.0, -0.12), (1.04, -0.06), (0.87, 0.07), (0.47, 0.14), (0.05, 0.16))
        ]
        loft(b.mesh(side + 'Pad'), rings, shade, at=place, smooth=False, vary=0.10)
        for q in (0.3, 1.5, 2.8, 4.2, 5.3):
            rod(
                b.mesh(side + 'Pad'),
                (math.cos(q) * 0.2, math.sin(q) * 0.18, 0.03),
                (math.cos(q) * 0.23, math.sin(q) * 0.21, 0.08),
                0.03,
                STEEL * 1.4,
                at=place,
                sides=5,
                bevel=0.005,
            )


def tanks(b, paint):
    for x in (-0.15, 0.15):
        rod(b.mesh('chest'), (x, 0.46, 1.92), (x, 0.46, 2.68), 0.14, rusty(paint, 0.25, 3), sides=10, bevel=0.06)
    box(b.mesh('chest'), (0.5, 0.12, 0.1), STEEL * 0.5, at=move(0, 0.36, 2.36), bevel=0.02)


def hood(b, shade):
    """Covers the hair; a gas mask or a scarf fits under it."""
    shade = np.asarray(shade, float)
    a = np.arange(16) * math.pi / 8
    low = np.where(np.cos(a) > 0.45, 0.46, -0.06)
    t = np.linspace(0, 1, 7)[:, None] ** 0.8
    points = around_head(np.broadcast_to(a, (7, 16)), np.maximum(low * (1 - t) + 0.625 * t, 0), 0.085)
    points[..., 2] = np.where(low * (1 - t) + 0.625 * t < 0, low * (1 - t) + 0.625 * t, points[..., 2])
    inner = around_head(a, np.maximum(low, 0), 0.0)
    inner[:, 2] = low
    own = move(0, 0, CHIN) @ np.diag([HEAD_SIZE] * 3 + [1])
    loft(b.mesh('head'), np.concatenate([inner[None], points]), cloth(shade, 0.3), at=own, caps=(False, True), smooth=True)
    tube(
        b.mesh('neck'),
        [(0, 0.02, 2.74), (0, 0.03, 2.90), (0, 0.04, 3.04)],
        [0.30, 0.25, 0.22],
        shade * 0.85,
        sides=10,
        up=(0, 1, 0),
        caps=(False, False),
    )


def goggles(b, glass, height=0.47):
    own = move(0, 0, CHIN) @ np.diag([HEAD_SIZE] * 3 + [1])
    a = np.arange(16) * math.pi / 8
    rings = [around_head(a, np.full(16, height + z), o) for z, o in ((-0.03, 0.01), (-0.025, 0.06), (0.025, 0.06), (0.03, 0.01))]
    loft(b.mesh('head'), rings, LEATHER * 0.4, at=own, caps=(False, False))
    for x in (-1, 1):
        rod(b.mesh('head'), (x * 0.09, -0.20, height), (x * 0.10, -0.30, height), 0.08, STEEL * 0.7, at=own, sides=9, bevel=0.01)
        rod(b.mesh('head'), (x * 0.1, -0.28, height), (x * 0.10, -0.305, height), 0.06, glass, at=own, sides=9, bevel=0.004)
