"""What is too fine for the corners of the world's ground: a picture that is laid over it, half grey where nothing changes."""
import numpy as np
from lib.noise import noise, patches, smoothstep
from .detail import HAY, OLIVE, PIXELS, SHADE, STRAW, Detail, save
from .terrain import along
from .world_land import ROAD, STREAM, TRAILS, height, hills, lake, tints, trodden


def ink(points):
    """Lines as a surveyor draws them: contours in the hills, the banks, the verges of the road."""
    high = hills(points)
    level = height(points)
    wobble = (patches(points, 0.35, 40, 2) - 0.5) * 0.5
    contour = smoothstep(0.16, 0.05, np.abs((level * 0.62 + wobble) % 1 - 0.5)) * smoothstep(0.08, 0.2, high)
    slope = np.abs((points[..., 0] * 0.9 + points[..., 1] * 0.55 + wobble * 2) % 0.9 - 0.45)
    hatch = smoothstep(0.12, 0.03, slope) * smoothstep(0.3, 0.75, high) * smoothstep(0.45, 0.65, patches(points, 0.14, 44, 2))
    verge = smoothstep(0.13, 0.04, np.abs(along(points, ROAD) - 1.62))
    bank = smoothstep(0.14, 0.04, np.abs(along(points, STREAM) - 1.25 + wobble)) * (1 - high)
    track = np.min([along(points, p) for p in TRAILS], 0)
    rut = smoothstep(0.09, 0.03, np.abs(track - 0.36 + wobble * 0.2)) * 0.6
    bed = smoothstep(1.0, 0.85, lake(points))
    crack = smoothstep(0.022, 0.006, np.abs(patches(points, 1.1, 61, 2) - 0.5)) * bed * smoothstep(0.3, 0.6, patches(points, 0.2, 8, 2))
    shore = smoothstep(0.012, 0.004, np.abs(lake(points) - 1.0))
    tufts = smoothstep(0.80, 0.9, noise(points, 2.3, 90)) * (1 - bed) * (1 - high)
    dark = 1 - 0.42 * contour - 0.25 * hatch - 0.5 * verge - 0.4 * bank - 0.3 * rut - 0.42 * crack - 0.5 * shore - 0.25 * tufts
    return np.clip(dark, 0.25, 1) * (0.9 + 0.2 * noise(points, 5.1, 17))


def _between(grid, axis, points):
    """What the ground's own corners show there."""
    step = np.clip(np.searchsorted(axis, points) - 1, 0, len(axis) - 2)
    part = (points - axis[step]) / (axis[step + 1] - axis[step])
    (i, u), (j, v) = ((step[..., n], part[..., n, None]) for n in (0, 1))
    near = grid[j, i] * (1 - u) + grid[j, i + 1] * u
    return near * (1 - v) + (grid[j + 1, i] * (1 - u) + grid[j + 1, i + 1] * u) * v


def paint(name, axis):
    """`axis` has the places of the ground's corners. The picture lies as the ground does in its own space: turned half round."""
    corners = tints(np.stack(np.meshgrid(axis, axis), -1))
    across = np.linspace(axis[-1], axis[0], PIXELS)
    rows = []
    for some in np.array_split(across, 64):
        points = np.stack(np.meshgrid(across, some), -1)
        rows.append(np.clip(0.5 * tints(points) * ink(points)[..., None] / np.maximum(_between(corners, axis, points), 1e-3), 0, 1))
    save(name, np.clip(np.concatenate(rows) * _growth(axis[-1]), 0, 1), 84)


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
