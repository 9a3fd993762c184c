"""The map of the world: a model of the Verge on which the party walks from place to place."""
import math
import numpy as np
from lib.catalogue import model
from lib.noise import noise, patches, smoothstep
from lib.palette import BONE, CONCRETE, DARK, LAMP, RED, RUST, WOOD, colour, mix
from lib.shapes import ball, box, leaf, loft, plank, rod, tube
from lib.space import move, turn
from .layout import Layout
from .scatter import GRASS, TURF, scatter, write_grass
from .terrain import along, axis, lay
from .world_picture import paint
from .world_land import BURNT, CAMP, DAM, ROAD, SIZE, STREET, STREAM, LANDING, WATER, height, hills, lake, tints, trodden

SHORE_HOUSE, DAM_DOOR = (-6, 27), (11, 21)
SMALL = 0.42  # of things that stand for places
FINE = axis(-SIZE - 24, -SIZE, SIZE, SIZE + 24, 0.7, rim=24)


def _camp(world):
    x, z = CAMP
    for kind, right, up, yaw in (
        ('Buildings/Hut_A', -4.2, 2.6, 160),
        ('Buildings/Hut_B', 3.6, 3.2, 200),
        ('Buildings/Water_Tower', -0.4, 3.9, 180),
        ('Buildings/Trader_Stall', 4.6, -0.2, 230),
        ('Buildings/Radio_Camp', -5.2, -0.6, 140),
        ('Furniture/Campfire', 0, 0.6, 0),
        ('Vehicles/Truck', 6.2, 2.6, 110),
    ):
        world.put(kind, x + right, z + up, yaw, scale=SMALL)
    for a, b in (((-7, -2), (-7, 5)), ((-7, 5.6), (7.5, 5.6)), ((7.8, 5), (7.8, -1))):
        run = np.array(b, float) - a
        for i in range(count := max(1, round(float(np.hypot(*run)) / (4 * SMALL)))):
            px, pz = np.array(a) + run * (i + 0.5) / count
            world.put('Buildings/Fence_Mixed', x + px, z + pz, math.degrees(math.atan2(run[1], -run[0])), scale=SMALL)
    world.light((x, 1.6, z + 0.6), '#ff9440', 9, 2.6, 0.25)


def _street(world):
    x, z = STREET
    for i, (right, up, across, along_) in enumerate(
        ((-9.5, 7.4, 4, 2), (-5.0, 7.0, 3, 3), (0.2, 6.2, 5, 2), (5.4, 5.2, 3, 2), (-7.6, -2.2, 3, 2), (-3.4, -3.4, 4, 3), (1.6, -3.6, 3, 2), (5.6, -5.6, 4, 2))
    ):
        _ruin(world, x + right, z + up, across, along_, ('Green', 'Sand')[i % 2], i * 7)
    for kind, right, up, yaw in (
        ('Vehicles/Car', -7.2, 1.6, 100),
        ('Vehicles/Car_Burnt', 4.4, 3.4, 130),
        ('Buildings/Street_Lamp', -6.5, 5, 180),
        ('Buildings/Street_Lamp', 2, 5, 180),
        ('Ground/Rubble', 8.6, 1.2, 40),
        ('Ground/Toxic_Pool', 1.0, 3.3, 0),
    ):
        world.put(kind, x + right, z + up, yaw, scale=SMALL)
    world.light((x + 1, 1.2, z + 3.3), '#8fe04a', 6, 1.2, 0.1)


def _ruin(world, x, z, across, deep, kind, seed):
    """Walls around so many cells, some of them broken."""
    ways = ('_Window', '', '_Broken_A', '_Bare', '_Window', '_Broken_C', '', '_Broken_B')
    cell = 2 * SMALL
    walls = [(i, 0, 180) for i in range(across)] + [(i, deep, 0) for i in range(across)]
    for n, (i, j, yaw) in enumerate(walls):
        world.put(f'Buildings/Wall_Brick_{kind}{ways[(n * 3 + seed) % 8]}', x + (i + 0.5) * cell, z + j * cell, yaw, scale=SMALL)
    for n, j in enumerate(range(deep)):
        for side, yaw in ((0, 270), (across, 90)):
            world.put(f'Buildings/Wall_Brick_{kind}{ways[(n * 5 + side + seed) % 8]}', x + side * cell, z + (j + 0.5) * cell, yaw, scale=SMALL)


def _landing(world):
    x, z = LANDING
    for kind, right, up, yaw in (
        ('Buildings/Hut_B', -2.4, 2.4, 170),
        ('Buildings/Pipe', 1.6, 3.0, 180),
        ('Buildings/Pipe', 3.2, 3.0, 180),
        ('Buildings/Pipe_Bend', 4.8, 2.8, 180),
        ('Ground/Pond', 3.0, -1.6, 0),
        ('Vehicles/Trailer', -4.8, -0.6, 120),
        ('Buildings/Power_Pole', -5.2, 3.6, 180),
        ('Buildings/Solar_Panel', 0.4, 4.6, 180),
    ):
        # Ground as flat as a pond would flicker through it.
        world.put(kind, x + right, z + up, yaw, up=0.271 if kind == 'Ground/Pond' else 0, scale=SMALL)
    world.light((x - 1.4, 1.4, z + 1.0), '#ffcf8a', 7, 1.8, 0.05)


def _last_water(world):
    x, z = WATER
    for kind, right, up, yaw, size in (
        ('Ground/Toxic_Pool', 2.4, 1.6, 20, 0.95),
        ('Buildings/Intake_Tower', 0.2, 3.4, 190, 0.34),
        ('Furniture/Watch_Chair', -1.2, 0.2, 80, 0.42),
        ('Vehicles/Rowboat', 0.6, -2.2, 300, 0.42),
        ('Buildings/Tarp', -3.2, 1.4, 130, 0.42),
        ('Nature/Tree_Dead_A', -2.6, -2.4, 40, 0.4),
    ):
        world.put(kind, x + right, z + up, yaw, scale=size)
    world.light((x + 2.4, 1.2, z + 1.6), '#58d68a', 9, 1.8, 0.05)


def _shore_house(world):
    """A house with washing, a car between two sheets, and a jetty that the lake has left."""
    x, z = SHORE_HOUSE
    for kind, right, up, yaw, size in (
        ('Buildings/Hut_A', 2.4, 6.4, 172, 0.5),
        ('Buildings/Fence_Sheet', -3.4, 6.6, 270, SMALL),
        ('Buildings/Fence_Sheet', -1.2, 6.6, 90, SMALL),
        ('Vehicles/Car', -2.3, 6.5, 184, SMALL),
        ('Buildings/Clothes_Line', 5.4, 5.4, 70, SMALL),
        ('Buildings/Jetty', -5.6, 4.2, 120, SMALL),
        ('Buildings/Jetty_End', -7.1, 3.4, 120, SMALL),
        ('Vehicles/Rowboat', -6.6, 1.4, 150, 0.5),
    ):
        world.put(kind, x + right, z + up, yaw, scale=size)
    world.light((x + 2.4, 1.6, z + 3.8), '#ffcf8a', 7, 1.8, 0.05)


def _dam(world):
    """Lines lead away from the house at its foot, where one gets in."""
    x, z = DAM_DOOR
    for right, up in ((-1.6, 7.4), (-6.4, 9.2)):
        world.put('Buildings/Power_Pole', x + right, z + up, 70, scale=0.5)
    world.light((x + 2.6, 1.8, z + 1.6), '#ffb257', 8, 2.2, 0.05)


def _wild(world):
    """Woods, rocks and wrecks on the way."""
    free = lambda p: (1 - trodden(p)) * (along(p, ROAD) > 3) * (along(p, STREAM) > 2) * (hills(p) < 0.55) * _apart(p)
    woods = lambda p: free(p) * smoothstep(0.5, 0.72, patches(p, 0.07, 71, 2)) * smoothstep(0.98, 1.15, lake(p)) * 0.42
    kinds = ('Tree_Pine', 'Tree_Pine', 'Tree_A', 'Tree_Pine', 'Bush_A', 'Tree_Dead_A', 'Tree_B')
    for i, (x, z) in enumerate(scatter(2600, (-60, 60, -60, 60), woods, 5)):
        world.put('Nature/' + kinds[i * 5 % 7], x, z, i * 47, scale=round(0.34 + i * 13 % 10 * 0.02, 3))
    stony = lambda p: free(p) * smoothstep(0.12, 0.4, hills(p)) * 0.35
    for i, (x, z) in enumerate(scatter(500, (-58, 58, -58, 58), stony, 8)):
        world.put(f'Nature/Rock_{i % 2 + 3}', x, z, i * 61, scale=round((0.7, 0.4)[i % 2] + i * 7 % 10 * 0.05, 3))
    # Peaks, which nobody gets to.
    peaks = lambda p: smoothstep(0.6, 0.95, hills(p))
    for i, (x, z) in enumerate(scatter(420, (-SIZE - 6, SIZE + 6, -SIZE - 6, SIZE + 6), peaks, 2)):
        world.put(f'Nature/Rock_{i % 2 + 4}', x, z, i * 67, up=-0.5, scale=round((1.5, 0.9)[i % 2] + i * 7 % 10 * 0.12, 3))
    for kind, x, z, yaw in (
        ('Vehicles/Bus_Shell', -9, 1.5, 60),
        ('Vehicles/Car_Burnt', -40, 22.5, 118),
        ('Vehicles/Car', 3.4, 8.6, 300),
        ('Vehicles/Car_Burnt', 27, -3.4, 96),
        ('Vehicles/Truck', -31, -9, 20),
        ('Buildings/Scrap_Wall', 30, 23, 90),
        ('Furniture/Tyres', 29, 24.6, 0),
        ('Furniture/Scarecrow', -13, 22, 190),
    ):
        world.put(kind, x, z, yaw, scale=SMALL)
    for i in range(9):
        x, z = -38 + i * 7.2, 0
        z = np.interp(x, [p[0] for p in ROAD], [p[1] for p in ROAD]) + 2.6
        world.put('Buildings/Power_Pole', x, z, 100, scale=0.5)
    for x, z, _ in BURNT:
        world.put('Ground/Toxic_Pool', x, z, x * 5, up=0.12, scale=0.8)
        world.light((x, 1.4, z), '#c9d94a', 8, 1.3, 0.08)


def _apart(points):
    """Nothing grows where places are."""
    return np.min([smoothstep(9, 11, np.hypot(points[:, 0] - x, points[:, 1] - z)) for x, z in (CAMP, STREET, LANDING)] + [smoothstep(5, 7, np.hypot(points[:, 0] - x, points[:, 1] - z)) for x, z in (WATER, SHORE_HOUSE, (SHORE_HOUSE[0], SHORE_HOUSE[1] + 5), DAM_DOOR)], 0)


def plan():
    world = Layout('WorldMap', height)
    for part in (_camp, _street, _landing, _last_water, _shore_house, _dam, _wild):
        part(world)
    for i in range(2):
        world.put(f'Ground/Dam_{"AB"[i]}', 0, 0, 180, y=0)
    return world


def wall(m, line, broken):
    """A curved wall on buttresses, with a road between the parapets of its crest; `broken` names its torn end."""
    line = np.asarray(line, float)
    length = np.concatenate([[0], np.cumsum(np.hypot(*np.diff(line, axis=0).T))])
    steps = np.linspace(0, length[-1], max(6, int(length[-1] / 1.2)))
    spots = np.stack([np.interp(steps, length, line[:, i]) for i in (0, 1)], -1)
    aside = np.gradient(spots, axis=0)
    aside = np.stack([aside[:, 1], -aside[:, 0]], -1) / np.hypot(*aside.T)[:, None]

    def stained(p):
        tint = mix(CONCRETE * 1.05, colour('#6f6a5c'), smoothstep(0.45, 0.75, patches(p, 0.35, 4, 2))[:, None] * 0.8)
        # Where the water stood for forty years, and the tar of the crest.
        tint = mix(tint, colour('#4c5540'), smoothstep(3.4, 1.2, p[:, 2])[:, None] * 0.7)
        tint = mix(tint, colour('#4b4c4e'), smoothstep(0.08, 0.02, np.abs(p[:, 2] - 4.55))[:, None])
        return tint * (0.86 + 0.28 * noise(p, 1.3, 3)[:, None])

    profile = [(-2.0, -3), (-1.3, 4.3), (-1.45, 4.4), (-1.45, 5.05), (-1.15, 5.05), (-1.1, 4.55), (0.9, 4.55), (0.95, 5.05), (1.25, 5.05), (1.25, 4.4), (1.1, 4.3), (1.5, -3)]
    rings = []
    for i, (spot, out) in enumerate(zip(spots, aside)):
        left = abs(steps[i] - (length[-1] if broken else 0))
        worn = 1 if left > 4 else 0.3 + 0.7 * left / 4 + m.rng.uniform(-0.12, 0.06)
        rings.append([(spot[0] + out[0] * w, spot[1] + out[1] * w, h * worn if h > 0 else h) for w, h in profile])
    loft(m, rings, stained, smooth=False)
    for i in range(2, len(spots) - 3, 3):
        (x, y), (ox, oy) = spots[i], aside[i]
        if abs(steps[i] - (length[-1] if broken else 0)) <= 5:
            continue
        at = move(x, y, 0) @ turn('z', math.degrees(math.atan2(oy, ox)))
        # Its back leans on these.
        plank(m, (-1.1, 0, 3.5), (-4.2, 0, -2.2), 0.62, 1.5, CONCRETE * 0.95, at=at, bevel=0.06)
        box(m, (0.4, 0.8, 3.6), CONCRETE * 0.8, at=at @ move(1.45, 0, 1.5), bevel=0.06)
        box(m, (0.1, 1.1, 0.04), BONE, at=at @ move(-0.1, 1.5, 4.56), bevel=0.01)
    if broken:
        gates(m, *spots[len(spots) // 2], *aside[len(spots) // 2])


def gates(m, x, y, ox, oy):
    """Three sluices that nobody opens any more, their hoists on the crest, and the house at their foot."""
    at = move(x, y, 0) @ turn('z', math.degrees(math.atan2(oy, ox)))
    for off in (-3.6, 0, 3.6):
        box(m, (0.7, 1.7, 2.6), DARK, at=at @ move(1.5, off, 1.7), bevel=0.05)
        box(m, (2.0, 2.1, 2.0), CONCRETE * 1.2, at=at @ move(1.0, off, 5.5), bevel=0.08)
        box(m, (2.5, 2.6, 0.3), RED * 1.3, at=at @ move(1.0, off, 6.6), bevel=0.06)
        rod(m, (1.0, off - 0.4, 6.95), (1.0, off + 0.4, 6.95), 0.42, RUST, at=at, sides=12)
        # What still runs through leaves its mark on the other side.
        plank(m, (-1.2, off, 2.9), (-5.6, off, -1.6), 1.8, 0.5, colour('#55706c'), at=at, bevel=0.04)


@model('Ground/Dam_A', ground=False, dust=0)
def _(m):
    wall(m, DAM[0], True)


@model('Ground/Dam_B', ground=False, dust=0)
def _(m):
    wall(m, DAM[1], False)


@model('Ground/WorldMap', ground=False, shade=False, dust=0)
def _(m):
    lay(m, plan(), tints, FINE, FINE, (-SIZE, SIZE, -SIZE, SIZE))


def write():
    world, area = plan(), (-60, 60, -60, 60)
    free = lambda p: (1 - trodden(p)) * _apart(p) * (hills(p) < 0.5) * (along(p, STREAM) > 1)
    green = lambda p: free(p) * smoothstep(0.45, 0.7, patches(p, 0.14, 24, 2)) * (0.06 + 0.94 * smoothstep(0.95, 1.1, lake(p)))
    growth = [(TURF, scatter(9000, area, green, 9)), (GRASS, scatter(4500, area, lambda p: green(p) ** 2, 4))]
    write_grass(world, growth, 12)
    world.write([0, 1.0, 0], pitch=60, distance=60)
    paint(world.name, FINE, SIZE)


@model('Ground/Party_Marker', ground=False, shade=False, dust=0)
def _(m):
    """A flag where the party stands, leaning back so that it is seen from above."""
    tilt = turn('x', 52)
    rod(m, (0, 0, 0), (0, 0, 3.4), 0.07, WOOD * 1.6, at=tilt, sides=6, glow=0.25)
    ball(m, (0, 0, 3.45), [0.13] * 3, LAMP, at=tilt, level=1, glow=0.7)
    ring = np.arange(13) * math.pi / 6
    tube(m, np.column_stack([np.cos(ring), np.sin(ring), 0 * ring + 0.08]) * [0.75, 0.75, 1], 0.07, LAMP, sides=5, glow=0.6)
    for x in range(6):  # two tails in the wind
        wave = lambda t: 0.16 * math.sin(t * 1.5) * t / 3
        a, b = x * 0.36, (x + 1) * 0.36
        for low, high, tint in ((2.1, 2.65, LAMP * 1.1), (2.65, 3.2, RED * 1.7)):
            cut = 0.22 * max(0, x - 3) * (1 if low < 2.5 else -1)
            edge = [(a, wave(x), low), (b, wave(x + 1), low), (b, wave(x + 1), high), (a, wave(x), high)]
            if x > 3:
                edge[1 if low > 2.5 else 2] = (b, wave(x + 1), 2.65 - cut)
                edge[0 if low > 2.5 else 3] = (a, wave(x), 2.65 - cut * (x - 4) / max(x - 3, 1))
            leaf(m, edge, tint, at=tilt, thickness=0.04)
