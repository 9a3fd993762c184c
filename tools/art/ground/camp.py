"""The ground of the camp, its grass and stones, its lamps on wires, and the data of the whole place."""
import numpy as np
from lib.catalogue import model
from lib.noise import noise, patches, smoothstep
from lib.palette import WOOD, colour, mix
from lib.shapes import plank
from lib.space import sagging
from buildings.lights import string_of_lamps
from .camp_land import FIRE, trodden
from .camp_layout import MAST, plan, wires
from .detail import Detail, cracked, grit
from .scatter import GRASS, REEDS, TURF, clumps, scatter, standing_free, stones, write_grass
from .strewn import FALLEN, STONES, leaves, pebbles
from .terrain import along, axis, lay

EARTH, MEADOW, MOSS, HAY = map(colour, ('#6b5a41', '#837650', '#59573a', '#9c8e60'))
DIRT, DIRT_DARK, ASH, BARE = map(colour, ('#b39d78', '#9c8763', '#3a3029', '#5d4c37'))


def bare(points):
    """Above 0 where the grass has given out, which is beyond the fence."""
    points = np.asarray(points, float)
    outside = smoothstep(0.9, 1.15, np.maximum(np.abs(points[..., 0]) / 19, np.abs(points[..., 1] - 1) / 15.5))
    return ((patches(points, 0.17, 40, 2) - 0.56) * outside * 6 - 0.3 * (1 - outside) - 2 * trodden(points))


def tints(points):
    """Large patches first, then paths, then speckle."""
    large, middle, small = (patches(points, s, seed)[..., None] for s, seed in ((0.13, 11), (0.42, 5), (1.9, 8)))
    path = trodden(points)[..., None]
    tint = mix(EARTH, MEADOW, smoothstep(0.35, 0.65, large))
    tint = mix(tint, MOSS, smoothstep(0.48, 0.74, middle) * 0.75)
    tint = mix(tint, HAY, smoothstep(0.6, 0.85, 1 - middle) * 0.45)
    tint = mix(tint, mix(DIRT, DIRT_DARK, smoothstep(0.3, 0.7, small)), path * 0.92)
    tint = mix(tint, mix(BARE, tint, 0.3) * (0.9 + 0.35 * middle), smoothstep(-0.2, 0.8, bare(points)[..., None]) * 0.8)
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


@model('Buildings/Camp_Lights', ground=False, dust=0)
def _(m):
    """Strings of lamps from a mast to both huts and the gate."""
    camp = plan()
    foot = np.array([MAST[0], MAST[1], camp.height_at(*MAST)])
    plank(m, (0, 0, -0.1), (0.1, 0, 6.4), 0.2, 0.2, WOOD * 1.5, bevel=0.04, segments=3, wobble=0.01)
    for start, end, sag in wires(camp):
        string_of_lamps(m, np.array(start)[[0, 2, 1]] - foot, np.array(end)[[0, 2, 1]] - foot, sag)


@model('Ground/Camp', ground=False, shade=False, dust=0)
def _(m):
    ground = lay(m, plan(), tints, axis(-60, -24, 24, 60, 0.29), axis(-50, -18, 18, 60, 0.29), (-25, 25, -19, 19))
    drift = lambda p: smoothstep(0.62, 0.8, patches(p, 0.33, 61, 2)) * smoothstep(0.85, 1.1, np.maximum(np.abs(p[..., 0]) / 19, np.abs(p[..., 1] - 1) / 15.5))
    pebbles(m, ground, scatter(5000, (-40, 38, -39, 38), lambda p: drift(p) * 0.4, 5), STONES)
    leaves(m, ground, scatter(7000, (-40, 38, -39, 38), lambda p: drift(p - 7) * 0.5, 6), FALLEN)


@model('Ground/Camp_Stones', ground=False, dust=0)
def _(m):
    """Loose stones all over the camp, in one piece; stands where the ground stands."""
    camp = plan()
    heaps = lambda p: np.clip(smoothstep(0.60, 0.78, patches(p, 0.45, 51, 2)) * 0.5 + 0.02, 0, 1)
    free = lambda p: standing_free(p, camp) * (1 - 0.93 * trodden(p))
    stones(m, camp, scatter(5200, (-24, 24, -14, 20), lambda p: heaps(p) * free(p), 3))


def bulbs(camp):
    """Where the lamps of `string_of_lamps` hang, in the game's space."""
    for start, end, sag in wires(camp):
        start, end = np.array(start)[[0, 2, 1]], np.array(end)[[0, 2, 1]]
        count = max(2, int(np.linalg.norm(end - start) / 1.7))
        for i in range(1, count):
            x, y, z = sagging(start, end, sag, 101)[int(i / count * 100)]
            yield x, z - 0.3, y


# Grass also grows along fences and walls.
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


def draw():
    """The picture over the ground."""
    detail = Detail(5, 42, pale=lambda p: trodden(p) > 0.45)
    mud = lambda p: smoothstep(0.1, 0.9, bare(p)) * smoothstep(0.42, 0.6, patches(p, 0.3, 71, 2))
    detail.shade(lambda p: grit(p, 5) * (1 - 0.4 * cracked(p, 0.55, 5) * mud(p)))
    detail.overgrow(
        lambda p: smoothstep(0.5, 0.1, trodden(p)),
        lambda p: smoothstep(0.3, 0.1, np.abs(trodden(p) - 0.35)) * smoothstep(0.4, 0.6, patches(p, 0.5, 77, 2)) * 0.6,
        lambda p: smoothstep(-0.4, 0.9, bare(p)),
    )
    detail.write('Camp')


def write():
    """The place as data, beside its models."""
    draw()
    camp, area = plan(), (-30, 30, -20, 26)
    wall = lambda p: smoothstep(1.3, 0.2, np.min([along(p, line) for line in EDGES], 0))
    wild = lambda p, most: (1 - trodden(p)) ** most * standing_free(p, camp)
    clump = lambda p: np.clip(smoothstep(0.54, 0.72, patches(p, 0.33, 21)) + wall(p) * 0.55 + 0.012, 0, 1) * wild(p, 2)
    lawn = lambda p: np.clip(smoothstep(0.40, 0.62, patches(p, 0.30, 21)) * 0.9 + 0.06, 0, 1) * wild(p, 1.5)
    reeds = lambda p: clump(p) ** 2
    growth = [
        (TURF, scatter(9000, area, lawn, 17)),
        (GRASS, scatter(9500, area, clump, 1)),
        (REEDS, scatter(1600, area, reeds, 5)),
    ]
    # Whoever leaves the camp walks through a thinner meadow.
    outside = lambda p: (p[:, 0] < area[0]) | (p[:, 0] > area[1]) | (p[:, 1] < area[2]) | (p[:, 1] > area[3])
    around = (-40, 38, -39, 38)
    tall, low = clumps(camp, around, lambda p: outside(p) * wild(p, 2), 7, free=260)
    growth += [(GRASS, tall, (0.95, 1.5)), (TURF, low, (0.8, 1.4)), (REEDS, tall[::7])]
    write_grass(camp, growth, 31)
    for bulb in bulbs(camp):
        camp.light(bulb, '#ffb066', 4, 0.55)
    camp.write([0, 1.0, 0.7], pitch=60, distance=29.5)
