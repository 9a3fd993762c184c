"""The ground of a place: a fine grid with colours, darker at the feet of what stands on it."""
import numpy as np
from mathutils.bvhtree import BVHTree
from lib import glb
from lib.catalogue import MODELS
from lib.noise import smoothstep
from lib.space import move, turn
from lib.wear import openness


def along(points, line):
    """Distance of each point from a broken line."""
    points = np.asarray(points, float)
    nearest = np.full(points.shape[:-1], 1e9)
    for a, b in zip(np.asarray(line, float), np.asarray(line[1:], float)):
        run = b - a
        t = np.clip(((points - a) @ run) / (run @ run), 0, 1)
        nearest = np.minimum(nearest, np.linalg.norm(points - a - t[..., None] * run, axis=-1))
    return nearest


def axis(low, fine_low, fine_high, high, step, rim=44):
    """Fine where people look, coarser towards the rim, where they only pass."""
    growth = np.cumsum(np.geomspace(step, 1.4, rim))
    outward = lambda start, end: start + growth * (end - start) / growth[-1]
    return np.concatenate(
        [outward(fine_low, low)[::-1], np.arange(fine_low, fine_high + step / 2, step), outward(fine_high, high)]
    )


def lay(m, layout, tints, x, y, inside):
    """Built with the game's z as y, so it stands at yaw 180 like everything seen from the front.

    `inside` (x from, to, z from, to) is the part where things shade the ground.
    """
    flat = np.stack(np.meshgrid(x, y), -1)
    points = np.concatenate([flat, layout.height(flat)[..., None]], -1).reshape(-1, 3)
    shades = tints(flat).reshape(-1, 3)
    near = (points[:, 0] > inside[0]) & (points[:, 0] < inside[1]) & (points[:, 1] > inside[2]) & (points[:, 1] < inside[3])
    shades[near] *= _shade_under(points[near], layout)[:, None]
    i, j, k = np.arange(len(y) - 1)[:, None], np.arange(len(x) - 1)[None, :], len(x)
    faces = np.stack([i * k + j, i * k + j + 1, (i + 1) * k + j + 1, (i + 1) * k + j], -1).reshape(-1, 4)
    m.add(points, faces, shades, smooth=True)


def _shade_under(points, layout):
    corners, triangles, count = [], [], 0
    for thing in layout.models:
        if thing['model'].endswith('_Stones'):
            continue
        x, y, z = thing['position']
        at = move(x, z, y) @ turn('z', 180 - thing['yaw']) @ np.diag([thing['scale']] * 3 + [1])
        for _, place, index, _, _, material in glb.read(f"{MODELS}/{thing['model']}.glb"):
            if material in ('Foliage', 'Water'):
                continue
            local = place[:, [0, 2, 1]] * [1, -1, 1]
            corners.append(local @ at[:3, :3].T + at[:3, 3])
            triangles.append(index.astype(int) + count)
            count += len(place)
    tree = BVHTree.FromPolygons(np.concatenate(corners).tolist(), np.concatenate(triangles).tolist(), all_triangles=True)
    up = np.tile([0.0, 0, 1], (len(points), 1))
    return 0.45 + 0.55 * smoothstep(0.15, 0.95, openness(tree, points + [0, 0, 0.04], up, reach=1.7, rays=20, ground=False))
