"""What stands where in the sample camp."""
import math
import numpy as np
from lib.noise import patches, smoothstep
from .camp_land import FIRE, POOL, height
from .layout import Layout
from .pools import TOXIC_DEPTH
from .scatter import scatter

# Their walls stand in the middles of cells, and their doorways too: the doors are in the level's Entities.json.
HUT_A, HUT_B = (-11.95, 8.05, 180), (7.85, 10.05, 180)
GATE = ((14.45, -0.4), (13.75, -6.35))
MAST = (4.2, 3.4)


def wires(camp):
    """Both ends of the strings of lamps that start at the mast."""
    top = (MAST[0] + 0.1, camp.height_at(*MAST) + 6.2, MAST[1])
    gate = (GATE[0][0], camp.height_at(*GATE[0]) + 5.55, GATE[0][1])
    return [(top, camp.beside(HUT_B, -3.7, 3.5, 4.6), 1.0), (top, camp.beside(HUT_A, 4.3, 3.5, 4.7), 1.6), (top, gate, 1.2)]


def _houses(camp):
    camp.put('Buildings/Hut_A', *HUT_A)
    camp.put('Buildings/Hut_B', *HUT_B)
    inside = lambda model, hut, right, front, turned=0, up=0.1: camp.put(
        model, *camp.beside(hut, right, front)[::2], hut[2] + turned, y=camp.beside(hut, 0, 0)[1], up=up
    )
    inside('Furniture/Bed', HUT_A, 2.9, -0.7)
    inside('Furniture/Bed', HUT_A, -1.1, -1.9, -90)
    inside('Furniture/Locker', HUT_A, 1.25, -2.45)
    inside('Furniture/Workbench', HUT_B, -1.2, -2.0)
    inside('Furniture/Radio_Station', HUT_B, 2.3, -2.0)
    inside('Furniture/Crate', HUT_B, -3.1, 0.6, 80)
    camp.put('Ground/Camp_Stones', 0, 0, y=0)
    camp.put('Buildings/Water_Tower', -0.5, 9.6, 174)
    camp.put('Vehicles/Truck', -12.0, -3.2, 121, up=-0.1)
    camp.put('Buildings/Camp_Lights', *MAST, 180)


def _fences(camp):
    kinds = ['Buildings/Fence_' + k for k in ('Sheet', 'Plank', 'Mixed', 'Sheet', 'Rail', 'Scrap')]
    kinds[5] = 'Buildings/Scrap_Wall'
    camp.row(kinds, (17.6, 15.8), (14.9, 0.6))
    camp.row(kinds[4:] + kinds, (14.1, -7.2), (13.4, -23))
    camp.row(kinds[2:], (-30, 15.0), (-16.8, 13.4))
    camp.row(kinds[3:] + kinds, (-17.0, 14.4), (17.6, 15.8))
    camp.row(kinds[1:], (-19.8, -14), (-17.8, 13.4))
    middle = np.add(*GATE) / 2
    run = np.subtract(GATE[1], GATE[0])
    camp.put('Buildings/Gate', *middle, math.degrees(math.atan2(run[1], -run[0])), open=164)


def _fireside(camp):
    x, z = FIRE
    camp.put('Furniture/Campfire', x, z)
    camp.put('Furniture/Cooking_Pot', x, z)
    for angle in (150, 262, 28):
        a = math.radians(angle)
        camp.put('Furniture/Log', x + math.cos(a) * 3.25, z + math.sin(a) * 3.25, 90 - angle)
    camp.put('Furniture/Firewood', -6.5, 0.9, 172)
    camp.put('Furniture/Gear_Table', 7.0, 1.3, 194)


def _stores(camp):
    for px, pz, yaw, size in (
        (2.7, 6.5, 168, 1),
        (14.0, 4.6, 200, 0.9),
        (14.2, 6.3, 172, 1),
        (-5.9, 7.6, 170, 1),
        (-16.9, 4.3, 155, 0.95),
    ):
        camp.put('Furniture/Crate', px, pz, yaw, scale=size)
    camp.put('Furniture/Ammo_Box', 2.8, 6.4, 150, up=1.07)
    for px, pz, model in (
        (13.9, 7.9, 'Barrel_Rust'),
        (15.1, 8.2, 'Barrel'),
        (-6.2, 9.0, 'Barrel_Green'),
        (-5.0, 8.4, 'Barrel_Red'),
        (2.6, 8.6, 'Barrel'),
        (-6.6, 5.9, 'Barrel_Open'),
    ):
        camp.put('Furniture/' + model, px, pz, px * 77)
    camp.put('Furniture/Tyres', 15.0, 4.0, 20)
    camp.put('Furniture/Tyres', 16.6, 0.9, 130, scale=0.95)
    camp.put('Furniture/Bucket', 4.4, 5.2, 200)
    camp.put('Buildings/Clothes_Line', -4.45, 7.95, 145.5)


def _training(camp):
    camp.put('Furniture/Crate', 12.2, -1.0, 235, scale=0.84)
    camp.put('Furniture/Target', 9.3, -7.0, 242)
    camp.put('Furniture/Scarecrow', 5.6, -8.2, 215)
    camp.put('Furniture/Sandbags', 10.95, -7.4, 265)
    camp.put('Furniture/Sandbags_Low', 2.0, -7.3, 92)
    for i in range(4):
        camp.put('Furniture/Tyre', 4.6 + i * 1.3, -5.3 + i % 2 * 1.15, i * 50)
    for x, z in ((2.2, -8.75), (-3.6, -5.9)):
        camp.put('Furniture/Lantern', x, z, 20, up=0.95 if x > 0 else 0)
        camp.light((x, camp.height_at(x, z) + (1.9 if x > 0 else 1.0), z + 0.3), '#ffa452', 7, 1.4, 0.1)


def _dangers(camp):
    """A pool that poisons beside the road, and what the truck has lost."""
    camp.put('Ground/Toxic_Pool', *POOL, 200, up=TOXIC_DEPTH + 0.12)
    for x, z in ((25.9, 6.6), (20.6, 7.3), (26.4, 4.6)):
        camp.put('Furniture/Barrel_Toxic', x, z, x * 77)
    camp.put('Ground/Rubble', -15.6, -7.2, 40)
    for x, z, model in ((-17, -6.4, 'Furniture/Barrel_Rust'), (-14.5, -6.1, 'Furniture/Barrel_Toxic'), (-13, -8.6, 'Ground/Litter_Scrap')):
        camp.put(model, x, z, x * 91)


def _animals_and_plants(camp):
    for x, z, yaw, model in (
        (1.3, 5.6, 140, 'Hen_White'),
        (2.5, 5.0, 250, 'Hen_Brown'),
        (0.7, 6.6, 10, 'Hen_White'),
        (-3.6, 5.4, 80, 'Hen_Brown'),
    ):
        camp.put('Nature/' + model, x, z, yaw)
    camp.put('Nature/Crow_A', 14.35, -1.4, 350, y=camp.height_at(*GATE[0]) + 5.6)
    for x, z, model, size in (
        (-5.6, 11.9, 'Tree_Dead_A', 1),
        (16.6, -10.2, 'Tree_Dead_B', 1),
        (-24, 8, 'Tree_B', 1.1),
        (23, 12, 'Tree_A', 1.2),
        (-9, 21, 'Tree_A', 1.1),
        (8, 22, 'Tree_B', 1),
        (-28, -6, 'Tree_Dead_A', 1.1),
        (25, -15, 'Tree_A', 1),
        (0, 27, 'Tree_Pine', 1.2),
        (-17, 24, 'Tree_Pine', 1),
        (19, 26, 'Tree_Pine', 1.1),
        (-14, -15, 'Tree_Dead_B', 1),
    ):
        camp.put('Nature/' + model, x, z, x * 57, scale=size)
    for i, (x, z) in enumerate(
        (
            (-18.3, 9.5),
            (-7.8, -8.9),
            (16.9, 10.4),
            (1.9, 13.9),
            (-15.6, 1.3),
            (18.4, -8.8),
            (-4.4, 13.2),
            (12.2, -11),
            (-20.8, -3),
            (21, 3),
            (-23, 16),
            (6, 18),
            (-10, -16),
            (20, -18),
        )
    ):
        camp.put('Nature/Bush_' + 'AB'[i % 2] if i % 4 else 'Nature/Bush_Dry', x, z, i * 67, scale=1 + i % 3 * 0.15)
    for i, (x, z) in enumerate(
        (
            (-5.9, -1.6),
            (3.9, -1.3),
            (2.9, -4.6),
            (-13.5, 3.3),
            (11.7, 0.9),
            (-7.2, 2.6),
            (-1.0, -9.4),
            (8.2, 4.0),
            (-4.3, 3.6),
            (13.6, -8.9),
            (5.9, 3.1),
            (-16.2, -8.5),
        )
    ):
        camp.put('Ground/Litter_' + ('Board', 'Tins', 'Rags', 'Paper', 'Boards', 'Scrap')[i % 6], x, z, i * 83)


# Where strays and wolves live, and the road: nothing grows in their way.
LAIRS = np.array([(32, -37), (34, -33), (36, -37), (-32, -35), (-28, -37), (-34, -29)], float)


def _outskirts(camp):
    """Beyond the fence: woods, and rocks that the water has left."""
    free = lambda p: (np.min([np.hypot(*(p - lair).T) for lair in LAIRS], 0) > 4.5) * ((p[:, 0] < 12) | (np.abs(p[:, 1] + 4) > 5)) * (
        np.hypot(p[:, 0] - 23, p[:, 1] - 5) > 6)
    out = lambda p: free(p) * smoothstep(21, 27, np.maximum(np.abs(p[:, 0]), np.abs(p[:, 1] - 2) + 3))
    wood = lambda p: out(p) * smoothstep(0.48, 0.68, patches(p, 0.12, 93, 2)) * 0.6
    kinds = ('Tree_Pine', 'Bush_A', 'Tree_Dead_A', 'Tree_A', 'Bush_Dry', 'Tree_Pine', 'Bush_B')
    for i, (x, z) in enumerate(scatter(170, (-38, 36, -37, 37), wood, 31)):
        camp.put('Nature/' + kinds[i % 7], x, z, i * 47, scale=round(0.85 + i * 7 % 10 * 0.05, 3))
    for i, (x, z) in enumerate(scatter(75, (-38, 36, -37, 37), lambda p: out(p) * 0.45, 32)):
        camp.put(f'Nature/Rock_{i % 4 + 1}', x, z, i * 61, scale=round(0.8 + i * 3 % 10 * 0.09, 3))


def _lamps(camp):
    x, z = FIRE
    camp.light((x, camp.height_at(x, z) + 2.7, z), '#ff7428', 19, 4.4, 0.35)  # above the pot, which would swallow it
    for hut, door, window in ((HUT_A, -1.9, 1.6), (HUT_B, 2.2, -1.6)):
        camp.light(camp.beside(hut, door * 0.9, 0.5, 2.6), '#ff7608', 7, 17, 0.05)
        camp.light(camp.beside(hut, window, 3.8, 2.7), '#ffa04e', 5, 1.0, 0.05)
    _gate_lamp(camp, 13.6, -1.0, 4.3)
    camp.light((7.0, camp.height_at(7, 1.3) + 3.0, 1.5), '#ffa858', 6, 1.0, 0.05)


def _gate_lamp(camp, x, z, up):
    """A lantern on an arm of the gate's post."""
    (px, pz), level = GATE[0], camp.height_at(*GATE[0])
    far = math.hypot(x - px, z - pz)
    arm = (x - (x - px) / far * 0.9, z - (z - pz) / far * 0.9)
    camp.put('Buildings/Post_Arm', *arm, math.degrees(math.atan2(pz - z, x - px)), y=level + up + 0.61, solid=False)
    camp.put('Furniture/Lantern', x, z, 20, y=level + up - 0.45, solid=False)
    camp.light((x, level + up, z), '#ffa452', 8, 1.6, 0.08)


def _people(camp):
    for name, x, z, yaw, pose in (
        ('Cook', -3.2, 1.75, 128, 'Work_Stir'),
        ('Youth', -1.95, -2.95, 8, 'Sit'),
        ('Scout', 0.6, -7.0, 93, 'Kneel_Aim'),
        ('Trainer', -1.7, -7.6, 82, 'Idle_Fold'),
        ('Guard', 12.0, -1.7, 235, 'Sit_Guard'),
        ('Mask', 10.2, -4.6, 278, 'Idle_Measure'),
        ('Wanderer', 3.9, -2.0, 245, 'Idle_Hip'),
        ('Dog', 2.3, -1.5, 210, 'Sit'),
        ('Mechanic', 7.1, 2.75, 194, 'Work_Bench'),
    ):
        camp.person(name, x, z, yaw, pose)


def plan():
    camp = Layout('Camp', height)
    for part in (_houses, _fences, _fireside, _stores, _training, _dangers, _animals_and_plants, _outskirts, _lamps, _people):
        part(camp)
    return camp
