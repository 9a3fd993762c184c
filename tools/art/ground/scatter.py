"""Grass and stones: in clumps, never evenly strewn, never inside of things."""
import json
import numpy as np
from lib.noise import smoothstep
from lib.palette import CONCRETE, DRY_GRASS, mix
from lib.shapes import rock

TURF, GRASS, REEDS = (0, 1), (2, 3, 4), (5, 6)
MODELS = ['Nature/' + name for name in ('Turf_A', 'Turf_B', 'Grass_A', 'Grass_B', 'Grass_C', 'Reeds_A', 'Reeds_B')]
# How far the feet of large things reach.
REACH = {
    'Buildings/Floor_Plank': 1.5,
    'Buildings/Floor_Tiles': 1.5,
    'Buildings/Floor_Concrete': 1.5,
    'Buildings/Jetty': 1.9,
    'Buildings/Hut_A': 4.6,
    'Buildings/Hut_B': 4.6,
    'Buildings/Water_Tower': 1.6,
    'Vehicles/Truck': 2.4,
    'Vehicles/Bus_Fallen': 3.2,
    'Vehicles/Ferry': 2.6,
    'Vehicles/Car': 1.9,
    'Vehicles/Car_Burnt': 1.9,
    'Furniture/Campfire': 2.2,
    'Furniture/Gear_Table': 1.6,
    'Furniture/Crate': 0.8,
    'Ground/Toxic_Pool': 3.0,
}


def _standing(layout):
    """What is not solid hangs or floats, and is nothing to the grass below."""
    return [thing for thing in layout.models if thing.get('solid', True)]


def scatter(count, area, density, seed):
    """Random points, kept as often as `density` (0 to 1) says."""
    random = np.random.RandomState(seed)
    points = np.stack([random.uniform(area[0], area[1], count), random.uniform(area[2], area[3], count)], -1)
    return points[random.uniform(0, 1, count) < density(points)]


# Against what grass grows thickest, and how far its clumps stand from the middle of it.
SHELTER = {'Nature/Rock_5': 2.4, 'Nature/Rock_4': 1.4, 'Nature/Rock_3': 0.9, 'Nature/Tree': 0.8, 'Furniture/Log': 0.9, 'Furniture/Barrel': 0.9,
           'Furniture/Sandbags': 1.2, 'Buildings/': 1.3, 'Vehicles/': 2.6, 'Ground/Barrier': 1.1, 'Furniture/Tyres': 1.1}


def clumps(layout, area, wild, seed, free):
    """Tufts and low turf in thick clumps: beside what gives shelter, and `free` ones in the open."""
    random = np.random.RandomState(seed)
    middles = []
    for thing in _standing(layout):
        reach = next((r for kind, r in SHELTER.items() if thing['model'].startswith(kind)), None)
        if reach is None or random.rand() < 0.25:
            continue
        x, _, z = thing['position']
        turned = random.rand() * 6.28
        for _ in range(random.randint(1, 4)):
            middles.append((x + np.cos(turned) * reach * thing['scale'], z + np.sin(turned) * reach * thing['scale']))
            turned += random.uniform(0.6, 1.1)
    middles += list(np.stack([random.uniform(*area[:2], free), random.uniform(*area[2:], free)], -1))
    tall, low = [], []
    for middle in np.array(middles):
        size = random.uniform(0.4, 1.0)
        tall += list(middle + random.normal(0, size * 0.45, (random.randint(4, 4 + int(size * 9)), 2)))
        low += list(middle + random.normal(0, size * 1.1, (random.randint(5, 6 + int(size * 12)), 2)))
    keep = lambda points: points[random.uniform(0, 1, len(points)) < wild(points)]
    return keep(np.array(tall)), keep(np.array(low))


def standing_free(points, layout):
    """0 inside of things, 1 outside."""
    free = np.ones(len(points))
    for thing in _standing(layout):
        reach = REACH.get(thing['model'], 0.45)
        x, _, z = thing['position']
        free = np.minimum(free, smoothstep(reach - 0.2, reach + 0.4, np.hypot(points[:, 0] - x, points[:, 1] - z)))
    return free


def write_grass(layout, growth, seed):
    """`growth` pairs kinds with points and perhaps sizes. Rows are shuffled: half of them is the same meadow, only thinner."""
    random, rows = np.random.RandomState(seed), []
    for kinds, points, *sizes in growth:
        for (x, z), y in zip(points, layout.height(points)):
            shade, green = random.uniform(0.82, 1.0), random.uniform(-0.04, 0.06)
            tint = (1 - max(green, 0), 1 + min(green, 0), 1 - abs(green) * 1.5)
            place = [round(x, 2), round(float(y), 2), round(z, 2)]
            kind, yaw, size = kinds[random.randint(len(kinds))], random.randint(360), round(random.uniform(*(sizes[0] if sizes else (0.6, 1.1))), 2)
            rows.append([int(kind), *place, int(yaw), size, '#%02x%02x%02x' % tuple(int(255 * shade * k) for k in tint)])
    random.shuffle(rows)
    columns = ['model', 'x', 'y', 'z', 'yaw', 'scale', 'tint']
    with open(layout.file('grass.json'), 'w') as file:
        file.write('{\n  "models": %s,\n  "columns": %s,\n  "clumps": [\n' % (json.dumps(MODELS), json.dumps(columns)))
        file.write(',\n'.join('    ' + json.dumps(row, separators=(',', ':')) for row in rows) + '\n  ]\n}\n')
    print(f'{layout.name}: {len(rows)} clumps of grass')


def stones(m, layout, points):
    """Most are pebbles; few are too large to kick."""
    for x, y in points:
        size = m.rng.random() ** 4
        tint = mix(CONCRETE, DRY_GRASS, m.rng.uniform(0.1, 0.7)) * 0.85
        rock(m, (x, y, layout.height_at(x, y) + 0.01), 0.05 + 0.40 * size, tint, level=0 if size < 0.3 else 1)
