"""The lie of the street: a sunken road between two pavements, with holes that years and tracks have made."""
import numpy as np
from lib.noise import noise, patches, smoothstep
from lib.palette import CONCRETE, colour, mix
from .pools import toxic_bed

MIDDLE, HALF, KERB = 1.0, 6.1, 0.34
SLAB_SIZE = 2.4
# Aside of where one fights.
POOL = (4.6, -14.0)
HOLES = [(-12.8, -1.6, 1.2), (3.4, 5.0, 1.0), (-0.2, 1.9, 0.8), (-14.2, 3.0, 0.9), (15.8, 1.6, 1.1)]
CRACKS = [
    [(-20, 4), (-13, 2.6), (-8, 3.8), (-3, 2.2), (2, 3.6), (8, 2.8), (15, 4.6)],
    [(-8, 3.8), (-9.5, -1), (-7, -6)],
    [(2, 3.6), (1.0, 0.4), (2.6, -2), (1.8, -6)],
    [(8, 2.8), (9.4, -1.5), (13, -4.6)],
    [(1, 0.4), (-4.5, -0.9), (-9.5, -1)],
]
TAR, TAR_PALE, DUST, MARK = map(colour, ('#4b4e52', '#64635f', '#8f7e60', '#c2b48e'))
SLAB, EARTH, WEEDS, HOLE, CRACK = map(colour, ('#a59a82', '#7d6d4f', '#75694a', '#6f5f47', '#3b3c3e'))


def from_middle(points):
    return np.abs(points[..., 1] - MIDDLE)


def from_pool(points):
    return np.hypot((points[..., 0] - POOL[0]) * 0.75, points[..., 1] - POOL[1])


def height(points):
    points = np.asarray(points, float)
    built = smoothstep(8.5, 7.6, points[..., 1])
    result = smoothstep(HALF - 0.1, HALF + 0.15, from_middle(points)) * KERB + (patches(points, 0.35, 4, 2) - 0.5) * 0.2 * built
    result = result - 0.2 * smoothstep(3.3, 1.7, from_pool(points)) - toxic_bed(points, POOL)
    for x, z, reach in HOLES:
        result = result - 0.16 * smoothstep(reach, reach - 0.5, np.hypot(points[..., 0] - x, (points[..., 1] - z) * 1.25))
    return result


def _hole(points):
    """Above 0 inside of holes."""
    points = np.asarray(points, float)
    ragged = (patches(points, 0.9, 33, 2) - 0.5) * 0.9
    return np.max([reach - np.hypot(points[..., 0] - x, (points[..., 1] - z) * 1.25) + ragged for x, z, reach in HOLES], 0)


def _lifted(points):
    """Above 0 where a slab of the pavement is gone. Whole ones go, or hold; only their rims are chipped."""
    chipped = points + (np.stack([patches(points, 0.9, seed, 2) for seed in (51, 52)], -1) - 0.5) * 0.7
    across = chipped[..., 1] - MIDDLE
    place = np.stack([chipped[..., 0] + 50, np.abs(across) - HALF - 0.3], -1) / SLAB_SIZE
    part = place - np.floor(place)
    x, out = np.moveaxis((np.floor(place) + 0.5) * SLAB_SIZE, -1, 0)
    middle = np.stack([x - 50, MIDDLE + np.sign(across) * (out + HALF + 0.3)], -1)
    far = np.hypot(middle[..., 0] * 0.8, middle[..., 1] - 4)
    floors = 3 * smoothstep(9, 3, np.abs(middle[..., 1] - 12)) * (np.abs(middle[..., 0]) < 22)
    gone = patches(middle, 0.17, 3, 2) + 0.35 * (noise(middle, 5.3, 8) - 0.5) - 0.66 + 0.5 * smoothstep(17, 34, far) - floors
    return np.sign(gone) * (np.minimum(part, 1 - part).min(-1) * SLAB_SIZE + 0.01)


def edges(points):
    """Where the earth has come back through the pavement, and holes in the road. Far out nobody has swept for thirty years."""
    points = np.asarray(points, float)
    side = from_middle(points) - HALF
    far = np.hypot(points[..., 0] * 0.8, points[..., 1] - 4)
    broken = (patches(points, 1.1, 24, 2) - 0.5) * 0.2
    verge = (patches(points, 0.3, 23, 2) - 0.74 + broken + 0.4 * smoothstep(-1.5, 0, side) + 0.45 * smoothstep(24, 46, far)) * 4
    return np.stack([np.where(side > 0, _lifted(points), verge), _hole(points)], -1)


def tints(points, holds):
    large, middle, small = (patches(points, s, seed)[..., None] for s, seed in ((0.16, 3), (0.6, 6), (2.6, 9)))
    side = from_middle(points)[..., None]
    earth, hole = np.moveaxis(edges(points), -1, 0)[..., None]
    is_earth = holds[..., :1]
    road = mix(TAR, TAR_PALE, smoothstep(0.3, 0.7, large)) * (0.92 + 0.16 * middle)
    road = mix(road, DUST, smoothstep(0.62, 0.82, middle) * 0.35)
    joint = np.abs((points[..., :1] + 50) % 2.4 - 1.2)
    pavement = mix(CONCRETE, SLAB, smoothstep(0.3, 0.7, middle)) * (1 - 0.3 * smoothstep(1.06, 1.17, joint) * smoothstep(30, 20, np.abs(points[..., :1])))
    paved = np.where(side < HALF, road, pavement) * (1 - 0.22 * smoothstep(-0.5, 0, earth))
    soil = mix(mix(EARTH, WEEDS, smoothstep(0.4, 0.7, middle)), DUST, smoothstep(0.3, 0, side - HALF) * 0.5)
    tint = np.where(is_earth, soil * (1 - 0.14 * smoothstep(0.4, 0, earth)), paved)
    # On the road it is dust that has blown over the tar, and thins out.
    crumbs = (patches(points, 2.0, 34, 2)[..., None] - 0.5) * 0.9
    blown = mix(road, mix(soil, DUST, 0.35), smoothstep(-0.75, 0.8, earth + crumbs) * 0.92)
    blown = mix(blown, HOLE * (0.8 + 0.25 * smoothstep(0, 0.4, hole)), smoothstep(-0.3, 0.25, hole + crumbs * 0.3))
    tint = np.where(side < HALF, blown, tint)
    tint = mix(tint, colour('#4b5230'), smoothstep(3.1, 1.7, from_pool(points)[..., None]) * 0.85)
    speck = noise(points, 3.3, 77)[..., None]
    return tint * (0.84 + 0.32 * small) * (1 - 0.14 * smoothstep(0.74, 0.86, speck))
