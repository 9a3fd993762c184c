"""What is too fine for the corners of the world's ground: a picture that is laid over it, half grey where nothing changes."""
import numpy as np
from lib.noise import noise, patches, smoothstep
from lib.palette import mix
from .detail import HAY, OLIVE, PIXELS, SHADE, STRAW, Detail, cracked, save
from .terrain import along
from .world_land import ROAD, STREAM, TRAILS, height, hills, lake, tints, trodden


# They make the dust below them to tar, and to what is left of white paint.
TAR, PAINT = np.array([0.82, 1, 1.6]), np.array([0.82, 0.95, 1.25])


def ink(points):
    """What has a rim, as a surveyor would draw it: the road, tracks, banks, the lake's plates, contours in the hills."""
    hard = lambda far, wide, rim=0.02: smoothstep(wide + rim, wide - rim, far)
    high, level, depth = hills(points), height(points), lake(points)
    wobble = (patches(points, 0.35, 40, 2) - 0.5) * 0.5
    contour = hard(np.abs((level * 0.62 + wobble) % 1 - 0.5), 0.06) * smoothstep(0.08, 0.2, high)
    slope = np.abs((points[..., 0] * 0.9 + points[..., 1] * 0.55 + wobble * 2) % 0.9 - 0.45)
    hatch = hard(slope, 0.05) * smoothstep(0.3, 0.75, high) * smoothstep(0.45, 0.65, patches(points, 0.14, 44, 2))
    bank = hard(np.abs(along(points, STREAM) - 1.25 + wobble), 0.07) * (1 - high)
    bed = smoothstep(1.0, 0.85, depth)
    plates = cracked(points, 1.05, 61, 0.09) * bed * smoothstep(0.35, 0.55, patches(points, 0.16, 8, 2))
    shore = hard(np.abs(depth - 1.0), 0.0035, 0.001)
    tufts = smoothstep(0.80, 0.9, noise(points, 2.3, 90)) * (1 - bed) * (1 - high)
    track = np.min([along(points, p) for p in TRAILS], 0) + (patches(points, 0.8, 16, 2) - 0.5) * 0.25
    ruts = hard(np.abs(track - 0.38), 0.13, 0.03)
    beside = 1 - 0.42 * contour - 0.25 * hatch - 0.4 * bank - 0.3 * ruts - 0.42 * plates - 0.5 * shore - 0.25 * tufts
    tones = np.repeat(np.clip(beside, 0.25, 1)[..., None], 3, -1)
    near = along(points, ROAD) < 2
    if near.any():
        tones[near] = _road(points[near], tones[near], hard)
    return tones * (0.9 + 0.2 * noise(points, 5.1, 17))[..., None]


def _road(points, beside, hard):
    """Tar with crumbled rims, mended in places, and what is left of the white line."""
    road = along(points, ROAD)
    rim = road + (patches(points, 1.1, 6, 3) - 0.5) * 0.42
    tar = hard(rim, 1.5)[..., None]
    nets = cracked(points, 0.5, 21, 0.07) * smoothstep(0.5, 0.62, patches(points, 0.25, 22, 2))
    mended = hard(1 - patches(points, 0.42, 19, 2), 0.26, 0.008)
    line = hard(road, 0.085) * (points[..., 0] % 2.2 < 1.25) * (patches(points, 1.8, 24, 2) > 0.36)
    surface = mix((0.33 * (1 - 0.22 * mended) * (1 - 0.45 * nets))[..., None] * TAR, PAINT, 0.75 * line[..., None])
    # What the wind took from under the rim.
    hollow = 1 - 0.35 * hard(rim, 1.56, 0.05)[..., None]
    return beside * hollow * (1 - tar) + surface * tar


def _between(grid, axis, points):
    """What the ground's own corners show there."""
    step = np.clip(np.searchsorted(axis, points) - 1, 0, len(axis) - 2)
    part = (points - axis[step]) / (axis[step + 1] - axis[step])
    (i, u), (j, v) = ((step[..., n], part[..., n, None]) for n in (0, 1))
    near = grid[j, i] * (1 - u) + grid[j, i + 1] * u
    return near * (1 - v) + (grid[j + 1, i] * (1 - u) + grid[j + 1, i + 1] * u) * v


def paint(name, axis, reach):
    """`axis` has the places of the ground's corners. The picture lies as the ground does in its own space: turned half round."""
    corners = tints(np.stack(np.meshgrid(axis, axis), -1))
    across = np.linspace(reach, -reach, PIXELS)
    rows = []
    for some in np.array_split(across, 64):
        points = np.stack(np.meshgrid(across, some), -1)
        rows.append(np.clip(0.5 * tints(points) * ink(points) / np.maximum(_between(corners, axis, points), 1e-3), 0, 1))
    save(name, np.clip(np.concatenate(rows) * _growth(reach), 0, 1), 84)


def _growth(reach):
    """Small as the houses: woods' grass, and stones where the lake was."""
    detail = Detail(3, reach)
    free = lambda p: (1 - trodden(p)) * smoothstep(1.9, 2.4, along(p, ROAD)) * (1 - hills(p))
    bed = lambda p: smoothstep(1.03, 0.95, lake(p))
    green = lambda p: free(p) * (0.1 + smoothstep(0.4, 0.7, patches(p, 0.14, 24, 2))) * (1 - 0.85 * bed(p))
    detail.pebbles(detail.scattered(12000, lambda p: free(p) * (0.1 + 0.5 * smoothstep(0.55, 0.75, patches(p, 0.3, 62, 2)))), (0.06, 0.24))
    detail.blades(detail.scattered(40000, green), 0.3, np.array([SHADE, OLIVE, STRAW, HAY]), 1.2)
    detail.tufts(detail.scattered(6000, lambda p: green(p) * 0.6), 0.14, 9, 0.62, np.array([OLIVE, STRAW, HAY]))
    return detail.factors()
