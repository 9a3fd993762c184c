"""A street between ruins, full of cover: the sample place for battles."""
import numpy as np
from lib.catalogue import model
from lib.noise import patches, smoothstep
from .detail import Detail, grit, hairlines
from .layout import Layout
from .pools import TOXIC_DEPTH
from .scatter import GRASS, REEDS, TURF, clumps, scatter, standing_free, stones, write_grass
from .street_land import CRACK, CRACKS, HALF, KERB, MARK, MIDDLE, POOL, edges, from_middle, from_pool, height, tints
from .strewn import FALLEN, STONES, leaves, ribbon
from .terrain import axis, lay


# Its walls stand in the middles of cells, and so does its doorway: the door is in the level's Entities.json.
SCHOOL = (-25.1, 12.0, 180)


def _ruin(street, x, z, kind, front, sides, back, floor, upper):
    """Walls on the edges of cells from the near left corner; letters stand for pieces, a blank for a gap."""
    pieces = {'w': '', 'b': '_Bare', 'o': '_Window', 'a': '_Broken_A', 'l': '_Broken_B', 'c': '_Broken_C'}
    wall = lambda letter, *place, up=0: letter == ' ' or street.put(f'Buildings/{kind}{pieces[letter]}', *place, y=KERB, up=up)
    width, depth = len(front), len(sides[0])
    for i, (near, far, high) in enumerate(zip(front, back, upper)):
        wall(near, x + i * 2 + 1, z, 180)
        wall(far, x + i * 2 + 1, z + depth * 2, 180)
        wall(high, x + i * 2 + 1, z + depth * 2, 180, up=4.6)
    for j, (left, right) in enumerate(zip(*sides)):
        wall(left, x, z + j * 2 + 1, 270)
        wall(right, x + width * 2, z + j * 2 + 1, 90)
    for i in range(width):
        for j in range(depth):
            street.put(
                'Buildings/' + floor[(i * 5 + j * 3) % len(floor)], x + i * 2 + 1, z + j * 2 + 1, (i + j) % 4 * 90, y=KERB - 0.02
            )


def _houses(street):
    planks, tiles = ['Floor_Plank'], ['Floor_Tiles', 'Floor_Tiles', 'Floor_Concrete']
    _ruin(street, -18, 9, 'Wall_Brick_Green', 'al lca', ('wbo', 'obc'), 'wowbow', tiles, 'c abc ')
    _ruin(street, 4, 9, 'Wall_Brick_Sand', 'l alcola', ('wbc', 'bow'), 'wobwwobw', planks + tiles, ' cwa caw')
    street.put('Furniture/Bed', -14.2, 12.6, 186, y=KERB + 0.1)
    street.put('Furniture/Cupboard', 14.6, 14.2, 180, y=KERB + 0.1)
    street.put('Furniture/Stove', 7.2, 13.6, 172, y=KERB + 0.1)
    street.put('Furniture/Shelf', -9.0, 14.3, 180, y=KERB + 0.1)
    inside = lambda model, right, front, turned=0, **more: street.put(model, *street.beside(SCHOOL, right, front)[::2], 180 + turned, up=0.1, **more)
    street.put('Buildings/Hut_A', *SCHOOL)
    for i in range(5):
        inside('Furniture/Chair', -2.7 + i * 0.95, -1.9, 180 + i * 31 % 40 - 20, scale=0.62)
    inside('Furniture/Shelf', 2.9, 0.9, 90)
    inside('Furniture/Rug', 0.1, 0.1)
    street.light(street.beside(SCHOOL, 0.4, -0.4, 2.6), '#ff9a3c', 8, 6, 0.05)
    for x, z, size in (
        (-2.4, 10.8, 1.5),
        (-13.4, 14.0, 1.0),
        (10.4, 13.0, 1.1),
        (17.2, 7.8, 0.8),
        (-15.9, 7.4, 0.8),
        (-13.5, -7.4, 0.8),
        (0.6, 15.5, 1.4),
    ):
        street.put('Ground/Rubble', x, z, x * 91, scale=size)


def _road(street):
    for x in range(-30, 31, 4):
        street.put('Ground/Kerb', x, 7.1, 180, y=0.02)
        street.put('Ground/Kerb', x, -5.1, 0, y=0.02)
    street.put('Ground/Street_Stones', 0, 0, y=0)
    street.put('Vehicles/Car', -6.6, -1.2, 166)
    street.put('Vehicles/Car_Burnt', 13.2, 5.0, 104)
    for x, z, yaw in ((7.2, 2.4, 96), (9.4, -3.9, 82), (-11.6, 4.6, 192), (-1.2, -4.2, 94)):
        street.put('Ground/Barrier', x, z, yaw, scale=0.85)
    street.put('Furniture/Sandbags', -3.1, 5.4, 86)
    for x, z, yaw, size in ((5.3, 5.7, 170, 1.1), (5.6, 7.6, 194, 1), (5.4, 5.8, 150, 0.7)):
        street.put('Furniture/Crate', x, z, yaw, scale=size, up=1.12 if size < 1 else 0)
    for kind, x, z in (
        ('Red', 13.0, -1.0),
        ('Rust', 13.4, -2.3),
        ('Toxic', 6.9, -16.5),
        ('Open', 15.1, -0.5),
        ('Toxic', 2.3, -16.2),
    ):
        street.put('Furniture/Barrel_' + kind, x, z, x * 60)
    street.put('Ground/Toxic_Pool', *POOL, 200, up=TOXIC_DEPTH + 0.12)
    street.put('Buildings/Street_Lamp', 1.0, 7.9, 140)
    street.put('Furniture/Tyres', -10.0, 6.2, 30)
    for kind, x, z, yaw in (
        ('Suitcase', -12.2, -3.4, 160),
        ('Suitcase', 2.4, 6.2, 20),
        ('Pallet', 14.2, -6.8, 190),
        ('Litter_Boards', -15.5, 6.4, 30),
        ('Litter_Scrap', 0.6, -6.6, 0),
    ):
        street.put('Ground/' + kind, x, z, yaw)
    for kind, x, z, size in (
        ('Tree_Dead_A', -0.9, 13.6, 1),
        ('Tree_Dead_B', 21.4, 8.6, 1.1),
        ('Bush_A', -12.6, 8.2, 0.9),
        ('Bush_B', 2.2, 8.5, 1),
        ('Bush_A', 14.6, 8.2, 0.8),
        ('Bush_Dry', -4.0, -8.1, 1.1),
        ('Bush_A', 9.5, -7.3, 1),
        ('Tree_Dead_A', -32, 9, 1.1),
    ):
        street.put('Nature/' + kind, x, z, x * 47, scale=size)


def _wild(street):
    """Beyond the last houses the land has taken back its own."""
    out = lambda p: smoothstep(17, 24, np.maximum(np.abs(p[:, 0]) * 0.75, np.abs(p[:, 1] - 4) + 3)) * (from_middle(p) > HALF + 2)
    wood = lambda p: out(p) * smoothstep(0.45, 0.65, patches(p, 0.12, 91, 2)) * 0.7
    kinds = ('Tree_Dead_A', 'Bush_A', 'Tree_A', 'Bush_Dry', 'Bush_B', 'Tree_Dead_B', 'Tree_A')
    for i, (x, z) in enumerate(scatter(150, (-37, 37, -37, 37), wood, 21)):
        street.put('Nature/' + kinds[i % 7], x, z, i * 47, scale=round(0.85 + i * 7 % 10 * 0.05, 3))
    for i, (x, z) in enumerate(scatter(60, (-37, 37, -37, 37), lambda p: out(p) * 0.5, 22)):
        street.put(f'Nature/Rock_{i % 4 + 1}', x, z, i * 61, scale=round(0.8 + i * 3 % 10 * 0.09, 3))
    for x, z, yaw, kind in ((-27, 14, 10, 'Broken_A'), (-27, 18, 90, 'Broken_C'), (24, -16, 200, 'Broken_B'), (-12, -18, 350, 'Broken_A'), (-9, -19, 80, 'Broken_C'), (6, 26, 20, 'Broken_B')):
        street.put(f'Buildings/Wall_Brick_Sand_{kind}', x, z, yaw)
    for x, z, size in ((-25, 16, 1.0), (23, -18, 0.8), (-10, -20, 0.9), (8, 27, 1.1)):
        street.put('Ground/Rubble', x, z, x * 37, scale=size)


def _people(street):
    for name, x, z, yaw, pose in (
        ('Scout', -4.4, 5.3, 96, 'Kneel_Aim'),
        ('Warden', -9.2, -0.6, 88, 'Rifle_Ready'),
        ('Medic', -2.75, -4.2, 78, 'Kneel_Aim'),
        ('Stray', 8.7, 2.7, 262, 'Rifle_Ready'),
        ('Stray_Woman', 11.0, -3.6, 274, 'Kneel_Aim'),
        ('Stray', 7.0, 6.3, 258, 'Rifle_Ready'),
        ('Stray_Woman', 13.9, 1.2, 268, 'Melee_Ready'),
    ):
        street.person(name, x, z, yaw, pose)
    street.light((15.1, 2.9, -0.5), '#ff7428', 18, 3.8, 0.35)
    street.light((3.55, KERB + 7.2, 8.6), '#ffd9a0', 19, 3.4, 0.02)
    street.light((POOL[0], KERB + 1, POOL[1]), '#8fe04a', 7, 1.2, 0.1)


def plan():
    street = Layout('Street', height)
    for part in (_houses, _road, _wild, _people):
        part(street)
    return street


@model('Ground/Street', ground=False, shade=False, dust=0)
def _(m):
    ground = lay(m, plan(), tints, axis(-60, -21, 21, 60, 0.25), axis(-45, -9, 18, 70, 0.25), (-22, 22, -10, 19), edges)
    paved = lambda p: (edges(p) < 0).all(-1)
    for i, line in enumerate(CRACKS):
        ribbon(m, ground, line, 0.08, CRACK, i * 3, step=0.25, up=0.04, bend=1.3, gaps=0.3, where=paved)
    for x in np.arange(-46, 46, 4.6):
        ribbon(m, ground, [(x, MIDDLE), (x + 2.5, MIDDLE)], 0.24, MARK, int(x) + 50, gaps=0.36, step=0.2, uneven=0.25, where=paved)
    drift = lambda p: smoothstep(0.6, 0.8, patches(p, 0.35, 61, 2)) * 0.5 + smoothstep(0.9, 0.1, np.abs(from_middle(p) - HALF + 0.5)) * 0.3 + 0.02
    leaves(m, ground, scatter(3200, (-26, 26, -13, 20), drift, 6), FALLEN + STONES)


@model('Ground/Street_Stones', ground=False, dust=0)
def _(m):
    street = plan()
    heaps = lambda p: smoothstep(0.5, 0.8, patches(p, 0.4, 44, 2)) * 0.8 + 0.05
    stones(m, street, scatter(1300, (-24, 24, -10, 9), lambda p: heaps(p) * standing_free(p, street), 6))


def draw():
    """The picture over the ground: earth and weeds come up through holes, along the kerbs and between the slabs."""
    side = lambda p: from_middle(p) - HALF
    earth = lambda p: np.where(side(p) < 0, smoothstep(-0.1, 1.1, edges(p)[..., 0]), smoothstep(-0.15, 0.2, edges(p)[..., 0])) * (from_pool(p) > 3)
    slabs = lambda p: smoothstep(0.1, 0.02, np.abs((p[..., 0] + 50) % 2.4 - 2.4 * ((p[..., 0] + 50) % 2.4 > 1.2))) * (side(p) > 0.4)
    rows = lambda p: smoothstep(0.1, 0.02, np.abs((side(p) - 0.3) % 2.4 - 2.4 * ((side(p) - 0.3) % 2.4 > 1.2))) * (side(p) > 0.4)
    kerb = lambda p: smoothstep(0.25, 0.05, np.abs(side(p) + 0.2))
    here = lambda p: smoothstep(0.45, 0.65, patches(p, 0.35, 78, 2)) * (from_pool(p) > 3)
    detail = Detail(4, 42)
    detail.shade(lambda p: grit(p, 4) * (1 - (1 - earth(p)) * (0.5 * hairlines(p, 4) + 0.3 * np.maximum(rows(p), slabs(p)))))
    detail.overgrow(earth, lambda p: (np.maximum(np.maximum(rows(p), slabs(p)), kerb(p)) * 0.8 + 0.3 * smoothstep(0.4, 0, np.abs(edges(p)[..., 0]))) * here(p), lambda p: 0)
    detail.write('Street')


def write():
    draw()
    street, area = plan(), (-28, 28, -14, 26)
    weeds = lambda p: (smoothstep(0, 0.4, edges(p)[..., 0]) + (np.abs(from_middle(p) - HALF - 0.2) < 0.7) * 0.8 + 0.25 * (from_middle(p) > HALF)) * (
        from_pool(p) > 3) * standing_free(p, street)
    kerb = lambda p: (np.abs(from_middle(p) - HALF - 0.1) < 0.4) * smoothstep(0.5, 0.62, patches(p, 0.35, 4, 2)) * (from_pool(p) > 3) * standing_free(p, street)
    tall, low = clumps(street, area, weeds, 4, free=130)
    rim = scatter(5200, area, kerb, 4)
    outside = lambda p: ((np.abs(p[:, 0]) > 28) | (p[:, 1] < -14) | (p[:, 1] > 26)) * weeds(p)
    far, near = clumps(street, (-38, 38, -38, 38), outside, 7, free=230)
    write_grass(street, [(GRASS, tall, (0.95, 1.4)), (TURF, low, (0.8, 1.3)), (GRASS, rim[::2], (0.8, 1.3)), (TURF, rim[1::2]), (REEDS, tall[::8]), (GRASS, far, (0.95, 1.5)), (TURF, near, (0.8, 1.4))], 12)
    street.write([0, 1.0, 1.9], pitch=45, distance=26.5)
