"""The lie of the street: a sunken road between two pavements, with holes that years and tracks have made."""
import numpy as np
from lib.noise import noise, patches, smoothstep
from lib.palette import CONCRETE, colour, mix
from .terrain import along

MIDDLE, HALF, KERB = 1.0, 6.1, 0.34
POOL = (4.6, -2.4)
HOLES = [(-12.8, -1.6, 1.2), (3.4, 5.0, 1.0), (-0.2, 1.9, 0.8), (-14.2, 3.0, 0.9), (15.8, 1.6, 1.1)]
CRACKS = [
    [(-20, 4), (-13, 2.6), (-8, 3.8), (-3, 2.2), (2, 3.6), (8, 2.8), (15, 4.6)],
    [(-8, 3.8), (-9.5, -1), (-7, -6)],
    [(2, 3.6), (1.0, 0.4), (2.6, -2), (1.8, -6)],
    [(8, 2.8), (9.4, -1.5), (13, -4.6)],
    [(1, 0.4), (-4.5, -0.9), (-9.5, -1)],
]
TAR, TAR_PALE, DUST, MARK = map(colour, ('#4b4e52', '#64635f', '#8f7e60', '#c2b48e'))
SLAB, EARTH, WEEDS, HOLE = map(colour, ('#a59a82', '#7d6d4f', '#75694a', '#6f5f47'))


def from_middle(points):
    return np.abs(points[..., 1] - MIDDLE)


def from_pool(points):
    return np.hypot((points[..., 0] - POOL[0]) * 0.75, points[..., 1] - POOL[1])


def height(points):
    points = np.asarray(points, float)
    built = smoothstep(8.5, 7.6, points[..., 1])
    result = smoothstep(HALF - 0.1, HALF + 0.15, from_middle(points)) * KERB + (patches(points, 0.35, 4, 2) - 0.5) * 0.2 * built
    result = result - 0.2 * smoothstep(3.3, 1.7, from_pool(points))
    for x, z, reach in HOLES:
        result = result - 0.16 * smoothstep(reach, reach - 0.5, np.hypot(points[..., 0] - x, (points[..., 1] - z) * 1.25))
    return result


def tints(points):
    large, middle, small = (patches(points, s, seed)[..., None] for s, seed in ((0.16, 3), (0.6, 6), (2.6, 9)))
    side = from_middle(points)[..., None]
    road = mix(mix(TAR, TAR_PALE, smoothstep(0.3, 0.7, large)), DUST, smoothstep(0.56, 0.80, middle) * 0.7)
    road = mix(road, DUST, smoothstep(4.2, 5.8, side + (middle - 0.5) * 2.4) * 0.6)
    bent = points + (patches(points, 0.8, 12, 2)[..., None] - 0.5) * [0.5, -0.5]
    crack = np.min([along(bent, line) for line in CRACKS], 0)[..., None]
    road = mix(road * (1 - 0.55 * smoothstep(0.18, 0.05, crack)), DUST, smoothstep(0.5, 0.1, crack) * 0.18)
    line = (
        smoothstep(0.16, 0.08, side)
        * ((points[..., :1] % 4.6) < 2.5)
        * smoothstep(0.35, 0.6, patches(points, 1.3, 21, 2))[..., None]
    )
    road = mix(road, MARK, line * 0.7)
    joint = np.abs((points[..., :1] + 50) % 2.4 - 1.2)
    pavement = mix(CONCRETE, SLAB, smoothstep(0.3, 0.7, middle)) * (1 - 0.3 * smoothstep(1.06, 1.17, joint))
    pavement = mix(pavement, EARTH, smoothstep(0.5, 0.75, large) * 0.7)
    tint = np.where(side < HALF, road, pavement)
    tint = mix(tint, WEEDS, smoothstep(2.0, 1.2, np.abs(side - HALF)) * smoothstep(0.45, 0.7, middle) * 0.6)
    for x, z, reach in HOLES:
        rim = (
            np.hypot(points[..., 0] - x, (points[..., 1] - z) * 1.25)[..., None]
            + (patches(points, 1.3, 33, 2)[..., None] - 0.5) * 0.9
        )
        tint = mix(tint, HOLE, smoothstep(reach, reach - 0.18, rim)) * (1 - 0.35 * smoothstep(0.22, 0, np.abs(rim - reach)))
    tint = mix(tint, colour('#4b5230'), smoothstep(3.1, 1.7, from_pool(points)[..., None]) * 0.85)
    speck = noise(points, 3.3, 77)[..., None]
    return tint * (0.80 + 0.40 * small) * (1 - 0.16 * smoothstep(0.74, 0.86, speck))
