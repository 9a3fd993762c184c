"""The last water of the basin: a green pool under the dam's foot, and the steps by which the lake went."""
import math
import numpy as np
from lib.catalogue import model
from lib.flaking import Mottled, cut
from lib.noise import noise, patches, smoothstep
from lib.palette import CONCRETE, DARK, RUST, STEEL, colour, mix
from lib.shapes import box, lathe, loft, tube
from lib.space import move, turn
from .detail import Detail, cracked, grit
from .layout import Layout
from .scatter import GRASS, REEDS, TURF, scatter, standing_free, write_grass
from .strewn import STONES, pebbles, ribbon
from .terrain import along, axis, lay

HALF = 32
POOL, SURFACE, DEEP = (3, 7), -0.35, 1.6  # legs vanish in it, and its bed is no steeper than one can climb
# The foot of the wall as it stands on the lake's bed, from the left to the right.
WALL = np.array([(-44, 33), (-30, 30.5), (-16, 28), (-3, 24), (9, 18.5), (18, 10.5), (24, 0), (27.5, -12), (29.5, -24), (31, -44)], float)
HIGH, LEAN = 15, 0.3
SHOAL = (5, 9)  # a box lies on it
PIECES = 230, 34  # along it and up: its stains flow from corner to corner
POUR, LIFT = 6.4, 2.5  # how much of the wall was poured at once, along it and up
DRAIN, TOWER = 0.524, (-6, 11)
BURNT, BROKEN = (3, -15), (-23, 9)  # the ground that burns, and the one that does not stay put
STEPS = (5.0, 11.0, 17.0, 23.0)  # metres from the water at which the next step begins
TRACKS = [[(-34, -19), (-22, -16), (-13, -8), (-8, -1)], [(-13, -8), (-6, -7), (4, -6), (11, -5)], [(-14, -7), (-20, 2), (-21, 6)]]
# Where people live, the ground is level: x, z, reach.
LEVEL = [(-11, -1, 3), (11, -5, 4), (*BROKEN, 4), (*BURNT, 4)]

SLIME, MUD, SILT, HAY, MOSS, TRACK = map(colour, ('#26332a', '#54503c', '#8a8062', '#8d8355', '#5b6338', '#a8946e'))
ASH, EMBER, VIOLET, PALE = map(colour, ('#221c19', '#ff6a1f', '#8a6bd1', '#d8d0b4'))
ALGAE, BAND, GREEN = map(colour, ('#33422c', '#b7b198', '#4f8f5c'))


def _curve(count):
    """Points of the wall's foot at even steps, and the way out of the pool at each."""
    dense = []
    for i in range(1, len(WALL) - 2):
        a, b, c, d = WALL[i - 1 : i + 3]
        t = np.linspace(0, 1, 40, endpoint=False)[:, None]
        dense.append(0.5 * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t**2 + (3 * b - a - 3 * c + d) * t**3))
    dense = np.concatenate(dense)
    length = np.concatenate([[0], np.cumsum(np.hypot(*np.diff(dense, axis=0).T))])
    steps = np.linspace(0, length[-1], count)
    spots = np.stack([np.interp(steps, length, dense[:, i]) for i in (0, 1)], -1)
    ahead = np.gradient(spots, axis=0)
    return spots, np.stack([-ahead[:, 1], ahead[:, 0]], -1) / np.hypot(*ahead.T)[:, None], steps


def at_wall(share):
    """A place at the wall's foot, 0 to 1 from its left end, and the way out there."""
    spots, out, _ = _curve(400)
    return spots[int(share * 399)], out[int(share * 399)]


MOUTH, BEHIND = at_wall(DRAIN)


def shore(points):
    """Metres from the water's edge; less than 0 in the water."""
    points = np.asarray(points, float)
    far = np.hypot((points[..., 0] - POOL[0]) / 1.25, points[..., 1] - POOL[1]) - 8.4 + (patches(points, 0.11, 5, 2) - 0.5) * 4
    return np.minimum(far, along(points, [MOUTH, POOL]) * 1.6 - 2.4)


def _steps(points):
    far = shore(points)
    shoal = smoothstep(3.2, 0.8, np.hypot(points[..., 0] - SHOAL[0], points[..., 1] - SHOAL[1]))
    height = SURFACE - DEEP * np.clip(-far / 5, 0, 1) + 0.85 * shoal + 0.5 * smoothstep(0, 3.5, far)
    for i, start in enumerate(STEPS):
        height = height + 0.85 * smoothstep(start, start + 3.4, far + (patches(points, 0.16, 30 + i, 2) - 0.5) * 3)
    return height


def height(points):
    points = np.asarray(points, float)
    result = _steps(points) + (patches(points, 0.5, 9, 2) - 0.5) * 0.16
    for x, z, reach in LEVEL:
        near = smoothstep(reach + 4, reach, np.hypot(points[..., 0] - x, points[..., 1] - z))
        result = result + (_steps(np.array([[x, z]]))[0] - result) * near
    return result + smoothstep(31, 48, np.hypot(points[..., 0], points[..., 1])) * 6 * patches(points, 0.09, 3, 2)


def trodden(points):
    ragged = (patches(points, 0.5, 6, 2) - 0.5) * 1.2
    return smoothstep(1.9, 0.9, np.min([along(points, line) for line in TRACKS], 0) + ragged)


def edges(points):
    """Above 0 on the track, in the mud, and on the face of each step that the lake left."""
    points = np.asarray(points, float)
    ragged, far = patches(points, 0.45, 6, 2) - 0.5, shore(points)
    way = 1.5 - np.min([along(points, line) for line in TRACKS], 0) + ragged * 1.8
    mud = 3.6 - far + (patches(points, 0.3, 17, 2) - 0.5) * 5
    face = np.max([1.15 - np.abs(far + (patches(points, 0.16, 30 + i, 2) - 0.5) * 3 - start - 1.7) for i, start in enumerate(STEPS)], 0)
    return np.stack([way, mud, face + ragged * 1.4 - smoothstep(0, 1, way)], -1)


def tints(points):
    large, middle, small = (patches(points, s, n)[..., None] for s, n in ((0.12, 11), (0.42, 5), (1.9, 8)))
    far = shore(points)[..., None]
    way, mud, face = np.moveaxis(edges(points), -1, 0)[..., None]
    tint = mix(mix(SILT, HAY, smoothstep(0.4, 0.65, large)), MOSS, smoothstep(0.5, 0.72, middle) * 0.6 * smoothstep(9, 16, far))
    tint = mix(tint, mix(MUD, SILT, middle), smoothstep(15, 6, far + large * 5) * 0.75)
    # Below the face lies what fell from it; its lip has dried pale. Earth and mud flow into each other without a rim.
    tint = mix(tint, PALE, smoothstep(-0.9, 0, face) * smoothstep(0.9, 0, face) * 0.28)
    tint = mix(tint, mix(MUD, SILT, 0.35 + 0.4 * small), smoothstep(-0.5, 0.9, face) * 0.85)
    tint = mix(tint, mix(TRACK, SILT, small * 0.4), smoothstep(-0.75, 0.95, way))
    wet = mix(mix(MUD, SLIME, 0.3 + 0.4 * middle), SLIME, smoothstep(2.4, 0.6, far + middle))
    tint = mix(tint, wet, smoothstep(-0.9, 1.1, mud))
    tint = mix(tint, GREEN, smoothstep(0.6, 0.1, np.abs(far - 0.35 + middle)) * 0.35)
    burnt = np.hypot(points[..., 0] - BURNT[0], points[..., 1] - BURNT[1])[..., None]
    tint = mix(tint, ASH, smoothstep(8, 4, burnt + middle * 3))
    broken = np.hypot(points[..., 0] - BROKEN[0], points[..., 1] - BROKEN[1])[..., None]
    tint = mix(tint, colour('#5d5370'), smoothstep(7.5, 3, broken + middle * 3) * 0.75)
    return tint * (0.84 + 0.32 * small)


def _strew(m, ground):
    """What is too fine for the ground's grid: plates of dried mud, and pebbles at the steps."""
    random, size = np.random.RandomState(3), 1.15
    shifts = {}

    def corner(x, z):
        key = round(x * 4), round(z * 4)
        return np.add((x, z), shifts.setdefault(key, random.uniform(-0.34, 0.34, 2)))

    dried = lambda p: (edges(p)[..., 1] < -0.2) * (edges(p)[..., 0] < -0.3) * smoothstep(16, 12, shore(p)) * (patches(p, 0.2, 23, 2) > 0.42)
    for i in range(-16, 17):
        for j in range(-20, 21):
            x, z = size * math.sqrt(3) * (i + j % 2 / 2), size * 1.5 * j
            if dried(np.array([[x, z]]))[0] > 0:
                around = [corner(x + size * math.sin(k * math.pi / 3), z + size * math.cos(k * math.pi / 3)) for k in range(4)]
                for a, b in zip(around, around[1:]):
                    ribbon(m, ground, [a, b], 0.06, MUD * 0.7, i * 40 + j, step=0.4, uneven=0.05, where=dried)
    free = lambda p: (_inside(p) > 0) * (shore(p) > 0.5)
    lips = lambda p: smoothstep(0.9, 0.1, np.abs(edges(p)[..., 2])) * 0.55 + smoothstep(0.62, 0.8, patches(p, 0.33, 61, 2)) * 0.4 + 0.03
    pebbles(m, ground, scatter(3200, (-31, 31, -31, 26), lambda p: free(p) * lips(p), 5), STONES)


def _stand(place, *things):
    for kind, x, z, yaw, *more in things:
        place.put(kind, x, z, yaw, **(more[0] if more else {}))


def plan():
    place = Layout('LastWater', height)
    for part in ('Wall', 'Embers', 'Veins'):
        place.put('Ground/LastWater_' + part, 0, 0, 180, y=0)
    place.put('Ground/LastWater_Surface', 0, 0, 180, y=0, solid=False)
    _stand(
        place,
        ('Buildings/Intake_Tower', *TOWER, 196, {'y': -1.2}),
        # Runa's.
        ('Buildings/Tarp', -14.4, 1.6, 130),
        ('Buildings/Clothes_Line', -16.6, -4.6, 60),
        ('Furniture/Campfire', -12.4, -3.0, 0),
        ('Furniture/Log', -9.4, -4.6, 130),
        ('Furniture/Barrel_Green', -12.6, 5.2, 0),
        ('Furniture/Barrel_Rust', -14.0, 5.6, 0),
        ('Furniture/Firewood', -16.6, -1.0, 80),
        ('Furniture/Bucket', -5.2, -1.2, 20, {'scale': 1.3}),
        ('Furniture/Watch_Chair', -8.6, 3.0, 62),
        # The diver's.
        ('Furniture/Log', 9.0, -7.3, 95),
        ('Vehicles/Pontoon', 13.6, -7.4, 248),
        ('Furniture/Diving_Helmet', 9.4, -3.4, 200),
        ('Ground/Litter_Scrap', 5.4, -7.6, 0),
        ('Furniture/Tyres', 18.0, -4.6, 30),
        # What lay at the bottom.
        ('Vehicles/Rowboat', -3.4, -9.6, 292),
        ('Vehicles/Rowboat', 6.6, 11.0, 34, {'up': 1.1, 'scale': 0.9}),
        ('Vehicles/Car_Burnt', 18.6, -20.6, 150, {'up': -0.35}),
        ('Ground/Suitcase', -17.4, -9.4, 40),
        ('Ground/Litter_Tins', -10.4, 2.6, 0),
        ('Ground/Litter_Boards', 1.0, -4.2, 70),
        ('Ground/Puddle', -9.0, -10.6, 30),
        ('Ground/Puddle', 6.6, -8.0, 100),
        ('Ground/Puddle', -17.2, 5.6, 10),
        ('Ground/Puddle', 18.6, 0.6, 60),
        ('Nature/Rock_5', -27.4, 14.8, 40, {'scale': 1.2}),
        ('Nature/Rock_5', -28.8, 3.6, 200),
        ('Nature/Rock_4', -18.6, 14.8, 70, {'scale': 1.2}),
        ('Nature/Rock_4', 8.6, -20.4, 10, {'scale': 1.2}),
        ('Nature/Rock_4', -4.0, -18.8, 120),
        ('Nature/Rock_4', 21.0, -13.0, 50),
    )
    _plant(place)
    _lamps(place)
    return place


def _plant(place):
    """Drowned trees on the steps, which nobody told that the lake has gone."""
    far = lambda p: np.hypot(p[:, 0] - BURNT[0], p[:, 1] - BURNT[1])
    homes = lambda p: np.min([smoothstep(5, 7, np.hypot(p[:, 0] - x, p[:, 1] - z)) for x, z in ((13.6, -7.4), (-14, 1), (-26, -16), BROKEN)], 0)
    wild = lambda p: (1 - trodden(p)) * (shore(p) > 6) * homes(p) * standing_free(p, place) * (along(p, WALL) > 3) * (_inside(p) > 0)
    kinds = ('Tree_Dead_A', 'Bush_Dry', 'Tree_Dead_B', 'Rock_3', 'Bush_Dry', 'Rock_4', 'Tree_Dead_A', 'Bush_A')
    for i, (x, z) in enumerate(scatter(210, (-38, 38, -40, 34), lambda p: wild(p) * smoothstep(4, 9, far(p)) * 0.3, 12)):
        place.put('Nature/' + kinds[i % 8], x, z, i * 47, scale=round(0.8 + i * 7 % 10 * 0.05, 3))
    # Stones gather at the lip of each step.
    lips = lambda p: np.max([smoothstep(1.1, 0.2, np.abs(shore(p) + (patches(p, 0.16, 30 + i, 2) - 0.5) * 3 - start - 2.8)) for i, start in enumerate(STEPS)], 0)
    stony = lambda p: (shore(p) > 0.4) * (_inside(p) > 0) * standing_free(p, place) * (1 - trodden(p)) * (0.07 + 0.7 * lips(p))
    for i, (x, z) in enumerate(scatter(900, (-36, 32, -36, 28), stony, 3)):
        place.put(f'Nature/Rock_{(1, 2, 1, 3, 2)[i % 5]}', x, z, i * 61, scale=round(0.7 + i * 3 % 10 * 0.08, 3))


def _inside(points):
    """More than 0 on the pool's side of the wall."""
    spots, out, _ = _curve(120)
    away = np.asarray(points, float)[:, None] - spots
    near = np.argmin((away**2).sum(-1), 1)
    return -(away[np.arange(len(near)), near] * out[near]).sum(-1)


def _lamps(place):
    for x, z, up, reach, power in ((0, 6, 1.2, 15, 2.0), (9, 8, 1.2, 14, 1.9), (3, 12, 1.6, 14, 1.7)):
        place.light((x, SURFACE + up, z), '#58d68a', reach, power, 0.05)
    (x, z), (ox, oz) = MOUTH, BEHIND
    place.light((x - ox * 1.6, 1.8, z - oz * 1.6), '#9be36a', 9, 2.2, 0.2)
    place.light((-12.4, height(np.array([[-12.4, -3.0]]))[0] + 1.4, -3.0), '#ff8a3a', 13, 3.0, 0.3)


def draw():
    """The picture over the ground: mud that dries in smaller pieces the longer it has lain, then the first grass."""
    way, mud = lambda p: edges(p)[..., 0], lambda p: edges(p)[..., 1]
    lake = lambda p: smoothstep(0.2, -0.4, mud(p)) * smoothstep(0.1, -0.2, way(p))
    hot = lambda p: smoothstep(7, 4, np.hypot(p[..., 0] - BURNT[0], p[..., 1] - BURNT[1]))
    dry = lambda p: lake(p) * (1 - hot(p)) * smoothstep(7, 13, shore(p))
    detail = Detail(6, 36, pale=lambda p: way(p) > 0)
    detail.shade(lambda p: grit(p, 6) * (1 - 0.38 * lake(p) * cracked(p, 0.5, 6) * smoothstep(0.4, 0.6, patches(p, 0.2, 23, 2))))
    detail.overgrow(dry, lambda p: dry(p) * smoothstep(0.5, 0.1, np.abs(way(p))) * 0.8, lambda p: smoothstep(0.6, 0.35, patches(p, 0.2, 79, 2)))
    detail.write('LastWater')


def write():
    draw()
    place, area = plan(), (-38, 38, -38, 30)
    wild = lambda p: (1 - trodden(p)) * standing_free(p, place) * (_inside(p) > 0.5) * smoothstep(5, 8, np.hypot(p[:, 0] - BURNT[0], p[:, 1] - BURNT[1]))
    wet = lambda p: smoothstep(-1.2, 0.2, shore(p)) * smoothstep(4.5, 1.8, shore(p)) * smoothstep(0.45, 0.62, patches(p, 0.22, 8, 2)) * wild(p)
    dry = lambda p: smoothstep(7, 12, shore(p)) * np.clip(smoothstep(0.48, 0.7, patches(p, 0.3, 21, 2)) + 0.02, 0, 1) * wild(p)
    growth = [
        (TURF, scatter(6500, area, dry, 17)),
        (GRASS, scatter(5200, area, lambda p: dry(p) ** 1.5, 1)),
        (REEDS, scatter(5200, area, wet, 5)),
    ]
    write_grass(place, growth, 31)
    place.write([0, 1.0, 0], pitch=60, distance=29)


@model('Ground/LastWater_Surface', ground=False, shade=False, dust=0)
def _(m):
    """Green, and greener where it is deep."""
    m.material = 'Water'
    x, y = np.meshgrid(np.arange(-14, 23, 1.0), np.arange(-6, 24, 1.0))
    flat = np.stack([x, y], -1)
    wet = shore(flat) < 1.5
    points = np.stack([x, y, 0 * x + SURFACE], -1).reshape(-1, 3)
    shades = mix(colour('#74b98a'), colour('#1f6b4a'), smoothstep(0, -5, shore(flat))[..., None]).reshape(-1, 3)
    n = x.shape[1]
    faces = [[j * n + i, j * n + i + 1, (j + 1) * n + i + 1, (j + 1) * n + i]
             for j in range(x.shape[0] - 1) for i in range(n - 1) if wet[j : j + 2, i : i + 2].any()]
    m.add(points, faces, shades, smooth=True, glow=0.12)


def _glowing(m, middle, reach, crust, light, seed):
    """Ground with light in its cracks, laid over that of the place. It is cut along them, which takes fewer faces than a fine grid."""
    flat = lambda p: np.asarray(p, float)[..., :2]
    out = lambda p: np.hypot(*np.moveaxis(flat(p) - middle, -1, 0)) / reach + (patches(flat(p), 0.5, seed, 2) - 0.5) * 0.5
    crack = lambda p: patches(flat(p), 0.6, seed + 3, 2) - 0.5
    wide = lambda p: 0.05 * smoothstep(0.72, 0.4, out(p)) + 1e-4
    x, y = np.meshgrid(*(np.arange(-reach, reach + 0.1, 0.25) + at for at in middle))
    points, n = np.stack([x, y, 0 * x], -1).reshape(-1, 3), len(x)
    near = out(points).reshape(n, n) < 0.95
    faces = [[j * n + i, j * n + i + 1, (j + 1) * n + i + 1, (j + 1) * n + i] for j in range(n - 1) for i in range(n - 1) if near[j, i]]
    for line in (0, -1, 1):
        points, faces, _ = cut(points, faces, lambda p: crack(p) - line * wide(p))
    far = out(points)
    points[:, 2] = height(flat(points)) + 0.05 - 0.14 * smoothstep(0.72, 0.95, far)
    vein = smoothstep(1, 0.1, np.abs(crack(points)) / wide(points)) * smoothstep(0.74, 0.55, far)
    # Towards the rim lies ash, thinner and thinner.
    ash = mix(crust, tints(flat(points)), smoothstep(0.45, 0.8, far + (patches(flat(points), 1.1, seed + 5, 2) - 0.5) * 0.25)[:, None])
    m.add(points, faces, mix(ash * (0.7 + 0.6 * patches(flat(points), 1.7, 3))[:, None], light, vein[:, None]), smooth=True, glow=vein * 0.9)


@model('Ground/LastWater_Embers', ground=False, shade=False, dust=0)
def _(m):
    _glowing(m, BURNT, 6.5, ASH, EMBER, 40)


@model('Ground/LastWater_Veins', ground=False, shade=False, dust=0)
def _(m):
    _glowing(m, BROKEN, 5.5, colour('#4c445c'), VIOLET, 52)


def _along(points):
    """Metres along the wall at each point, from its left end."""
    spots, out, steps = _curve(500)
    points = np.asarray(points, float)[:, :2]
    nearest = np.argmin(((points[:, None] - spots) ** 2).sum(-1), 1)
    # The rest of the way: without it all that is worked out from this would go in steps.
    ahead = np.stack([out[nearest, 1], -out[nearest, 0]], -1)
    return steps[nearest] + ((points - spots[nearest]) * ahead).sum(-1)


def _stains(points):
    """What thirty years of lower and lower water left on the wall: a pale line wherever it stood for long, and moss where it still is damp."""
    points = np.asarray(points, float)
    high, way = points[:, 2], _along(points)
    spots = lambda scale, seed, tall=1.0: patches(np.stack([way, high * tall], -1), scale, seed, 2)
    # Poured a piece at a time, no two of one colour.
    poured = noise(np.floor(np.stack([way / POUR, high / LIFT], -1)) + 0.5, 1.7, 9)
    tint = mix(colour('#7d7969'), CONCRETE, smoothstep(1, 12, high + (spots(0.3, 10) - 0.5) * 6)[:, None])
    tint = tint * (0.78 + 0.18 * poured + 0.26 * spots(0.9, 11))[:, None]
    for i, (level, width) in enumerate(((3.4, 0.5), (5.0, 0.35), (7.3, 0.55), (10.2, 0.4))):
        off = np.abs(high - level + (spots(0.35, 20 + i, 0) - 0.5) * 0.5)
        tint = mix(tint, BAND, (smoothstep(width, 0.05, off) * smoothstep(0.3, 0.6, spots(0.7, 30 + i)) * 0.5)[:, None])
    # Rain runs down from the crown, and thins out on its way.
    runs = spots(1.1, 12, 0.06)
    tint = mix(tint, colour('#57503f'), (smoothstep(0.52, 0.74, runs) * smoothstep(-1, 13, high + (spots(0.5, 13, 0) - 0.5) * 14) * 0.6)[:, None])
    damp = 0.6 + 3.4 * spots(0.45, 14, 0.1) + 1.6 * (spots(1.6, 15, 0.5) - 0.5) - high
    moss = mix(MOSS, ALGAE, smoothstep(0.2, 1.6, damp)[:, None]) * (0.75 + 0.5 * spots(2.1, 16))[:, None]
    return mix(tint, moss, (smoothstep(-0.7, 0.6, damp) * 0.92)[:, None])


@model('Ground/LastWater_Wall', ground=False, shade=False, dust=0)
def _(m):
    spots, out, _ = _curve(PIECES[0])
    rows = [(high * LEAN, high) for high in np.linspace(-2, HIGH, PIECES[1])]
    top = HIGH * LEAN
    rows += [(top - 0.3, HIGH + 0.1), (top - 0.3, HIGH + 1.1), (top + 0.2, HIGH + 1.1), (top + 0.2, HIGH + 0.2), (top + 3.4, HIGH + 0.2),
             (top + 3.4, HIGH + 1.1), (top + 3.9, HIGH + 1.1), (top + 4.4, 0)]
    points = np.array([[(x + ox * o, y + oy * o, h) for o, h in rows] for (x, y), (ox, oy) in zip(spots, out)])
    k, n = len(rows), len(spots)
    faces = [[i * k + j, (i + 1) * k + j, (i + 1) * k + j + 1, i * k + j + 1] for i in range(n - 1) for j in range(k - 1)]
    m.add(points.reshape(-1, 3), faces, _stains, smooth=True)
    _joints(m)
    for i in range(9, n - 7, 18):
        if np.hypot(*(spots[i] - MOUTH)) > 4:
            _rib(m, spots[i], out[i])
    _mouth(m)
    _leak(m)


def _joints(m):
    """Dark lines where one day's concrete ended."""
    dark = colour('#5f5a4d')
    spots, out, steps = _curve(PIECES[0])
    face = lambda spot, away, high: (*(spot + away * (high * LEAN - 0.06)), high)
    for high in np.arange(LIFT, HIGH - 0.5, LIFT):
        strip = np.array([[face(s, o, high), face(s, o, high + 0.1)] for s, o in zip(spots, out)]).reshape(-1, 3)
        m.add(strip, [[i * 2, i * 2 + 2, i * 2 + 3, i * 2 + 1] for i in range(len(spots) - 1)], dark)
    for along_ in np.arange(POUR, steps[-1], POUR):
        spot, away = (np.array([np.interp(along_, steps, values[:, i]) for i in (0, 1)]) for values in (spots, out))
        side = np.array([away[1], -away[0]]) * 0.045
        corners = [face(spot - side, away, 0), face(spot + side, away, 0), face(spot + side, away, HIGH), face(spot - side, away, HIGH)]
        m.add(corners, [[0, 1, 2, 3]], dark)


def _rib(m, spot, out):
    """A buttress, which the lake has not needed for a while."""
    side = np.array([out[1], -out[0]])
    rings = []
    for high in np.linspace(-2, HIGH - 0.6, 9):
        reach, wide = 1.7 - 1.2 * max(high, 0) / HIGH, 0.75
        foot, face = spot + out * (high * LEAN + 0.4), spot + out * (high * LEAN - reach)
        rings.append([(*(a + side * w), high) for a, w in ((foot, -wide), (face, -wide * 0.85), (face, wide * 0.85), (foot, wide))])
    loft(m, rings, Mottled(_stains, step=0.7), smooth=False)


def _mouth(m):
    """The drain: a ring of concrete with a grate that somebody thin has bent."""
    angle = math.degrees(math.atan2(-BEHIND[0], BEHIND[1]))
    at = move(MOUTH[0], MOUTH[1]) @ turn('z', angle)
    ring = at @ move(0, 0, 1.75) @ turn('x', 90)
    stone = lambda p: mix(CONCRETE, ALGAE, smoothstep(2.6, 0.4, p[:, 2:3])) * (0.8 + 0.3 * noise(p, 1.7, 3)[:, None])
    lathe(m, [(2.8, -2.0), (2.8, 1.45), (2.65, 1.62), (2.1, 1.62), (1.95, 1.5), (1.95, -2.0)], CONCRETE * 0.78, at=ring, sides=24, caps=(False, False))
    lathe(m, [(1.96, -0.4), (0.01, -0.42)], DARK * 0.4, at=ring, sides=24, caps=(False, False))
    box(m, (5.6, 3.4, 0.5), stone, at=at @ move(0, -1.2, -0.55), bevel=0.08)
    iron = mix(STEEL, RUST, 0.7)
    for x, bend in ((-1.5, 0), (-1.0, 0), (-0.5, -0.28), (0.45, 0.5), (0.95, 0.18), (1.45, 0)):
        tall = math.sqrt(max(1.95**2 - x * x, 0.1))
        tube(m, [(x, -1.3, 1.75 - tall), (x + bend, -1.45 - abs(bend) * 0.4, 1.6), (x, -1.3, 1.75 + tall)], 0.075, iron, at=at, sides=6)
    box(m, (4.0, 0.12, 0.14), iron, at=at @ move(0, -1.3, 2.75), bevel=0.02)


def _leak(m):
    """Where the lake comes through, by the spoon."""
    (x, y), (ox, oy) = at_wall(0.405)
    angle = math.degrees(math.atan2(-ox, oy))
    at = move(x, y) @ turn('z', angle)
    rows = [(high, high * LEAN - 0.07) for high in np.linspace(-0.4, 8.2, 24)]
    points, shades, glows = [], [], []
    for i, (high, back) in enumerate(rows):
        wide = 0.28 + 0.5 * (1 - high / 8.2) ** 1.5 + 0.1 * math.sin(i * 1.9)
        lean = 0.16 * math.sin(i * 0.6)
        points += [(lean - wide, back + 0.05, high), (lean, back, high), (lean + wide, back + 0.05, high)]
        shades += [ALGAE * 0.8, colour('#8fdcae'), ALGAE * 0.8]
        glows += [0, 0.3, 0]
    faces = [[i * 3 + j, i * 3 + j + 1, i * 3 + j + 4, i * 3 + j + 3] for i in range(len(rows) - 1) for j in (0, 1)]
    m.add(points, faces, np.array(shades), at=at, smooth=True, glow=np.array(glows))
    for i in range(7):
        z = 7.4 + i * 0.32
        box(m, (0.12 + 0.05 * (i % 3), 0.1, 0.42), DARK * 0.6, at=at @ move(0.22 * math.sin(i * 2.2), z * LEAN - 0.03, z) @ turn('y', 24 * (-1) ** i), bevel=0.02)


# Last, since everything above shades it.
@model('Ground/LastWater', ground=False, shade=False, dust=0)
def _(m):
    fine = axis(-90, -42, 42, 90, 0.4, rim=14)
    _strew(m, lay(m, plan(), tints, fine, fine, (-HALF, HALF, -HALF, HALF)))
