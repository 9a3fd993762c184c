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


def lay(m, layout, tints, x, y, inside, edges=None):
    """Built with the game's z as y, so it stands at yaw 180 like everything seen from the front.

    `inside` (x from, to, z from, to) is the part where things shade the ground. `edges` gives fields for (x, z) points,
    each above 0 on one side of a sharp edge; `tints` then also takes which of them hold. Gives the ground as a BVHTree.
    """
    flat = np.stack(np.meshgrid(x, y), -1)
    signs = np.zeros((0, *flat.shape[:2]))
    if edges is not None:
        flat, signs = _drawn_to_edges(flat, edges)
    triangles = _split(signs, flat.shape[:2])
    points = np.concatenate([flat, layout.height(flat)[..., None]], -1).reshape(-1, 3)
    open_sky = np.ones(len(points))
    near = (points[:, 0] > inside[0]) & (points[:, 0] < inside[1]) & (points[:, 1] > inside[2]) & (points[:, 1] < inside[3])
    open_sky[near] = _shade_under(points[near], layout)
    tints, wide = _softened(tints), _width(x, y).reshape(-1)
    if edges is None:
        shades = tints(points[:, :2], wide)[triangles]
    else:
        sides = np.stack([s.reshape(-1)[triangles].sum(1) for s in signs], -1)
        middles = edges(points[triangles][..., :2].mean(1))
        holds = np.where(sides == 0, middles, sides) > 0
        shades = tints(points[triangles][..., :2], wide[triangles], np.repeat(holds[:, None], 3, 1))
    m.add(points, triangles, per_corner=(shades * open_sky[triangles][..., None]).reshape(-1, 3), smooth=True)
    return BVHTree.FromPolygons(points.tolist(), triangles.tolist(), all_triangles=True)


def _width(x, y):
    """How far the corners around each one are away, beyond the grid's finest step."""
    steps = [np.gradient(a) for a in (x, y)]
    finest = min(s.min() for s in steps)
    wide = np.maximum(steps[0][None, :], steps[1][:, None])
    return np.where(wide > finest * 1.5, wide, 0)


def _softened(tints, samples=24):
    """Colours that change within a long cell would be drawn out into streaks, so there each corner has the mean of its surroundings."""
    turn, far = np.arange(samples) * 2.4, np.sqrt((np.arange(samples) + 0.5) / samples)
    around = np.stack([np.cos(turn), np.sin(turn)], -1) * far[:, None]

    def soft(points, wide, *holds):
        shades = tints(points, *holds)
        coarse = wide.reshape(len(points), -1).max(-1) > 0
        near, width, held = points[coarse], wide[coarse][..., None], [x[coarse] for x in holds]
        shades[coarse] = np.mean([tints(near + off * width, *held) for off in around], 0)
        return shades

    return soft


def _drawn_to_edges(flat, edges):
    """Moves the nearest corners of the grid onto each edge, so that it shows as a clean line however coarse the grid is."""
    flat, pinned, on_edge = flat.copy(), np.zeros(flat.shape[:2], bool), []
    for layer in range(edges(flat).shape[-1]):
        field = edges(flat)[..., layer]
        best, target = np.full(field.shape, 0.5 + 1e-6), flat.copy()
        for axis in (0, 1):
            here, there = (slice(None, -1), slice(1, None))
            a, b = [(s, slice(None)) if axis == 0 else (slice(None), s) for s in (here, there)]
            crossed = field[a] * field[b] < 0
            part = np.where(crossed, field[a] / np.where(crossed, field[a] - field[b], 1), 9)
            cut = flat[a] + np.where(crossed, part, 0)[..., None] * (flat[b] - flat[a])
            for end, far in ((a, part), (b, 1 - part)):
                nearer = crossed & (far <= best[end]) & ~pinned[end]
                best[end] = np.where(nearer, far, best[end])
                target[end] = np.where(nearer[..., None], cut, target[end])
        on_edge.append(best <= 0.5)
        flat, pinned = target, pinned | on_edge[-1]
    return flat, np.sign(np.moveaxis(edges(flat), -1, 0)) * ~np.array(on_edge)


def _split(signs, shape):
    """Halves each cell along an edge that runs through two of its corners."""
    rows, columns = shape
    i, j = np.arange(rows - 1)[:, None], np.arange(columns - 1)[None, :]
    corner = np.stack(np.broadcast_arrays(i * columns + j, i * columns + j + 1, (i + 1) * columns + j + 1, (i + 1) * columns + j), -1)
    corner = corner.reshape(-1, 4)
    other = np.zeros(len(corner), bool)
    for field in signs:
        a, b, c, d = field.reshape(-1)[corner].T
        other |= (b == 0) & (d == 0) & (a * c < 0)
    first = np.where(other[:, None], corner[:, [1, 2, 3]], corner[:, [0, 1, 2]])
    second = np.where(other[:, None], corner[:, [1, 3, 0]], corner[:, [0, 2, 3]])
    return np.stack([first, second], 1).reshape(-1, 3)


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
