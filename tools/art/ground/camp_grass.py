"""Where grass grows in the camp: in clumps and along walls, never where people walk."""
import json
import os
import numpy as np
from lib.catalogue import CONTENT
from lib.noise import patches, smoothstep
from .camp_land import along, height, trodden

MODELS = [
    'Nature/Turf_A',
    'Nature/Turf_B',
    'Nature/Grass_A',
    'Nature/Grass_B',
    'Nature/Grass_C',
    'Nature/Reeds_A',
    'Nature/Reeds_B',
]
EDGES = [
    [(17.4, 15.5), (14.9, 0)],
    [(13.6, -6.9), (13, -20)],
    [(-30, 15), (-16.8, 13.4)],
    [(-17, 14.4), (17.6, 15.8)],
    [(-17.8, 13.4), (-19.8, -14)],
    [(-17, -2.2), (-7.2, -8.6)],
    [(-15, 1.6), (-7, -3)],
    [(-15.6, 4.0), (-13.8, 4.2)],
    [(-7.4, 5.0), (-7.0, 10.5)],
    [(5.2, 5.2), (5.0, 11)],
    [(13.4, 5.6), (14.2, 11)],
    [(10.4, -9.4), (11.2, -6.2)],
]
# How far the feet of large things reach.
REACH = {
    'Buildings/Hut_A': 4.6,
    'Buildings/Hut_B': 4.6,
    'Buildings/Water_Tower': 1.6,
    'Vehicles/Truck': 2.4,
    'Furniture/Campfire': 2.2,
    'Furniture/Gear_Table': 1.6,
    'Furniture/Crate': 0.8,
}


def scatter(count, area, density, seed):
    """Random points, kept as often as `density` (0 to 1) says."""
    random = np.random.RandomState(seed)
    points = np.stack([random.uniform(area[0], area[1], count), random.uniform(area[2], area[3], count)], -1)
    return points[random.uniform(0, 1, count) < density(points)]


def standing_free(points, camp):
    """0 inside of things, 1 outside."""
    free = np.ones(len(points))
    for thing in camp.models:
        reach = REACH.get(thing['model'], 0.45)
        x, _, z = thing['position']
        free = np.minimum(free, smoothstep(reach - 0.2, reach + 0.4, np.hypot(points[:, 0] - x, points[:, 1] - z)))
    return free


def write(camp):
    """Rows are shuffled: the first half of them is the same meadow, only thinner."""
    area = (-30, 30, -20, 26)
    wall = lambda p: smoothstep(1.3, 0.2, np.min([along(p, line) for line in EDGES], 0))
    clump = (
        lambda p: np.clip(smoothstep(0.54, 0.72, patches(p, 0.33, 21)) + wall(p) * 0.55 + 0.012, 0, 1)
        * (1 - trodden(p)) ** 2
        * standing_free(p, camp)
    )
    lawn = (
        lambda p: np.clip(smoothstep(0.40, 0.62, patches(p, 0.30, 21)) * 0.9 + 0.06, 0, 1)
        * (1 - trodden(p)) ** 1.5
        * standing_free(p, camp)
    )
    random, rows = np.random.RandomState(31), []
    for kinds, points in (
        ((0, 1), scatter(9000, area, lawn, 17)),
        ((2, 3, 4), scatter(9500, area, clump, 1)),
        ((5, 6), scatter(1600, area, lambda p: clump(p) ** 2, 5)),
    ):
        ground = height(points)
        for (x, z), y in zip(points, ground):
            shade = random.uniform(0.82, 1.0)
            green = random.uniform(-0.04, 0.06)
            tint = '#%02x%02x%02x' % tuple(
                int(255 * shade * k) for k in (1 - max(green, 0), 1 + min(green, 0), 1 - abs(green) * 1.5)
            )
            rows.append(
                [
                    int(kinds[random.randint(len(kinds))]),
                    round(x, 2),
                    round(float(y), 2),
                    round(z, 2),
                    int(random.randint(360)),
                    round(random.uniform(0.6, 1.1), 2),
                    tint,
                ]
            )
    random.shuffle(rows)
    with open(os.path.join(CONTENT, 'Levels', 'Camp', 'grass.json'), 'w') as file:
        file.write(
            '{\n  "models": %s,\n  "columns": ["model", "x", "y", "z", "yaw", "scale", "tint"],\n  "clumps": [\n'
            % json.dumps(MODELS)
        )
        file.write(',\n'.join('    ' + json.dumps(row, separators=(',', ':')) for row in rows) + '\n  ]\n}\n')
    print('Camp:', len(rows), 'clumps of grass')
