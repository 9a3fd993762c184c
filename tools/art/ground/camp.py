"""The ground of the camp, its lamps on wires, and the data of the whole place."""
import numpy as np
from mathutils.bvhtree import BVHTree
from lib import glb
from lib.catalogue import MODELS, model
from lib.noise import noise, patches, smoothstep
from lib.palette import CONCRETE, DRY_GRASS, WOOD, colour, mix
from lib.shapes import plank, rock
from lib.space import move, sagging, turn
from lib.wear import openness
from buildings.lights import string_of_lamps
from .camp_grass import scatter, standing_free
from .camp_land import FIRE, along, height, height_at, trodden
from .camp_layout import MAST, plan, wires

EARTH, MEADOW, MOSS, HAY = map(colour, ('#6b5a41', '#837650', '#59573a', '#9c8e60'))
DIRT, DIRT_DARK, ASH = map(colour, ('#b39d78', '#9c8763', '#3a3029'))


def tints(points):
    """Large patches first, then paths, then speckle."""
    large, middle, small = (patches(points, s, seed)[..., None] for s, seed in ((0.13, 11), (0.42, 5), (1.9, 8)))
    path = trodden(points)[..., None]
    tint = mix(EARTH, MEADOW, smoothstep(0.35, 0.65, large))
    tint = mix(tint, MOSS, smoothstep(0.48, 0.74, middle) * 0.75)
    tint = mix(tint, HAY, smoothstep(0.6, 0.85, 1 - middle) * 0.45)
    tint = mix(tint, mix(DIRT, DIRT_DARK, smoothstep(0.3, 0.7, small)), path * 0.92)
    speck = noise(points, 3.1, 77)[..., None]
    tint = (
        tint
        * (0.80 + 0.40 * small)
        * (1 - 0.22 * smoothstep(0.72, 0.86, speck) * (1 - 0.5 * path))
        * (1 + 0.12 * smoothstep(0.25, 0.12, speck))
    )
    tint = tint * (1 - 0.18 * smoothstep(0.35, 0.5, path) * smoothstep(0.65, 0.5, path))
    fire = np.hypot(points[..., 0] - FIRE[0], points[..., 1] - FIRE[1])[..., None]
    tint = mix(tint, ASH, smoothstep(2.3, 0.9, fire) * 0.8)
    for off in (-0.95, 0.95):  # wheel ruts through the gate
        rut = along(points, [(30, -4.2 + off), (13.5, -3.7 + off), (8.5, -3.2 + off)])[..., None]
        tint = tint * (1 - 0.24 * smoothstep(0.38, 0.12, rut))
    oil = np.hypot(points[..., 0] + 8.6, points[..., 1] + 4.6)[..., None] + (middle - 0.5) * 2
    return tint * (1 - 0.45 * smoothstep(1.5, 0.5, oil))


def axis(low, fine_low, fine_high, high, step):
    """Fine where people look, coarse towards the rim."""
    outward = lambda start, end, sign: start + sign * np.cumsum(np.geomspace(step, 2.2, 18)) * abs(end - start) / np.sum(
        np.geomspace(step, 2.2, 18)
    )
    return np.concatenate(
        [outward(fine_low, low, -1)[::-1], np.arange(fine_low, fine_high + step / 2, step), outward(fine_high, high, 1)]
    )


def shade_under(points, camp):
    """The dark at the feet of everything that stands in the camp."""
    corners, triangles, count = [], [], 0
    for thing in camp.models:
        if thing['model'] == 'Ground/Camp_Stones':
            continue
        x, y, z = thing['position']
        at = move(x, z, y) @ turn('z', 180 - thing['yaw']) @ np.diag([thing['scale']] * 3 + [1])
        for _, place, index, _, _, material in glb.read(f"{MODELS}/{thing['model']}.glb"):
            if material == 'Foliage':
                continue
            local = place[:, [0, 2, 1]] * [1, -1, 1]
            corners.append(local @ at[:3, :3].T + at[:3, 3])
            triangles.append(index.astype(int) + count)
            count += len(place)
    tree = BVHTree.FromPolygons(np.concatenate(corners).tolist(), np.concatenate(triangles).tolist(), all_triangles=True)
    up = np.tile([0.0, 0, 1], (len(points), 1))
    return 0.45 + 0.55 * smoothstep(0.15, 0.95, openness(tree, points + [0, 0, 0.04], up, reach=1.7, rays=20, ground=False))


@model('Buildings/Camp_Lights', ground=False, dust=0)
def _(m):
    """Strings of lamps from a mast to both huts and the gate."""
    foot = np.array([MAST[0], MAST[1], height_at(*MAST)])
    plank(m, (0, 0, -0.1), (0.1, 0, 6.4), 0.2, 0.2, WOOD * 1.5, bevel=0.04, segments=3, wobble=0.01)
    for start, end, sag in wires():
        string_of_lamps(m, np.array(start)[[0, 2, 1]] - foot, np.array(end)[[0, 2, 1]] - foot, sag)


@model('Ground/Camp', ground=False, shade=False, dust=0)
def _(m):
    """Built with the game's z as y, so it stands at yaw 180 like everything seen from the front."""
    camp = plan()
    x, y = np.meshgrid(axis(-60, -21, 21, 60, 0.27), axis(-50, -12, 17, 60, 0.27))
    flat = np.stack([x, y], -1)
    points = np.concatenate([flat, height(flat)[..., None]], -1).reshape(-1, 3)
    shades = tints(flat).reshape(-1, 3)
    near = (np.abs(points[:, 0]) < 22) & (points[:, 1] > -13) & (points[:, 1] < 18)
    shades[near] *= shade_under(points[near], camp)[:, None]
    rows, columns = x.shape
    i, j = np.arange(rows - 1)[:, None], np.arange(columns - 1)[None, :]
    m.add(
        points,
        np.stack([i * columns + j, i * columns + j + 1, (i + 1) * columns + j + 1, (i + 1) * columns + j], -1).reshape(-1, 4),
        shades,
        smooth=True,
    )


@model('Ground/Camp_Stones', ground=False, dust=0)
def _(m):
    """Loose stones all over the camp, in one piece; stands where the ground stands."""
    camp = plan()
    stones = scatter(
        5200,
        (-24, 24, -14, 20),
        lambda p: np.clip(smoothstep(0.60, 0.78, patches(p, 0.45, 51, 2)) * 0.5 + 0.02, 0, 1)
        * standing_free(p, camp)
        * (1 - 0.93 * trodden(p)),
        3,
    )
    for px, py in stones:
        size = m.rng.random() ** 4
        rock(
            m,
            (px, py, height_at(px, py) + 0.01),
            0.05 + 0.40 * size,
            mix(CONCRETE, DRY_GRASS, m.rng.uniform(0.1, 0.7)) * 0.85,
            level=0 if size < 0.3 else 1,
        )


def bulbs():
    """Where the lamps of `string_of_lamps` hang, in the game's space."""
    for start, end, sag in wires():
        start, end = np.array(start)[[0, 2, 1]], np.array(end)[[0, 2, 1]]
        count = max(2, int(np.linalg.norm(end - start) / 1.7))
        for i in range(1, count):
            x, y, z = sagging(start, end, sag, 101)[int(i / count * 100)]
            yield x, z - 0.3, y
