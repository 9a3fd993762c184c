"""Places by the way, where travellers rest or meet somebody: small, with a road or a track through them."""
import json
import math
import numpy as np
from lib.catalogue import model
from lib.noise import noise, patches, smoothstep
from lib.palette import LEATHER, colour, mix
from lib.shapes import box, loft, rod
from lib.space import move
from .detail import Detail, crack, cracked, grit, hairlines
from .layout import Layout
from .pools import from_pond
from .scatter import GRASS, REEDS, TURF, clumps, scatter, standing_free, write_grass
from .strewn import FALLEN, STONES, leaves, mend, pebbles, ribbon
from .terrain import along, axis, lay

EARTH, MEADOW, MOSS, HAY, TRACK, NEEDLES, TAR, TAR_PALE, ASH = map(
    colour, ('#6d5c42', '#847751', '#5a5a3b', '#a1925f', '#b19b76', '#6a5136', '#4f5154', '#68665f', '#3a3029')
)
CRACK, MARK, MUD = map(colour, ('#3b3c3e', '#b9ab86', '#66563f'))
# What grows and lies there: bare earth, meadow, moss, hay, and the dust of the track.
STEPPE = EARTH, MEADOW, MOSS, HAY, TRACK
WOOD = tuple(map(colour, ('#57492f', '#62643a', '#434d2d', '#8b8449', '#9d8764')))
GREEN = tuple(map(colour, ('#6a5b3f', '#7e794d', '#58603c', '#a1955d', '#b19b76')))
SILT = tuple(map(colour, ('#82775f', '#958c6c', '#6d7252', '#aca17e', '#a89674')))
DUST = tuple(map(colour, ('#745d43', '#8c7851', '#645d40', '#a89261', '#b49b75')))
HALF = 28  # metres from the middle to the edge of the grid


class Wayside:
    def __init__(self, name, seed, way, tarred=False, wooded=0.0, fire=None, furnish=None, relief=None, wet=None, land=STEPPE):
        """`relief` changes the height of the land; `wet` is above 0 where the earth is damp, and 1 at the water."""
        self.name, self.seed, self.way, self.tarred, self.wooded, self.fire = name, seed, way, tarred, wooded, fire
        self.furnish, self.relief, self.wet, self.land = furnish, relief, wet, land
        self.planned = None

    def plan(self):
        if self.planned is None:
            self.planned = Layout(self.name, self.height)
            self.furnish(self.planned)
            self._plant(self.planned)
        return self.planned

    def height(self, points):
        """A hollow: its banks keep travellers from wandering off."""
        points = np.asarray(points, float)
        out = np.hypot(points[..., 0], points[..., 1]) + (patches(points, 0.09, self.seed + 3, 2) - 0.5) * 9
        bank = smoothstep(19, 33, out) * smoothstep(2, 11, self.far(points))
        level = bank * 5.5 + (patches(points, 0.13, self.seed, 2) - 0.5) * 0.9 
        level = level + (patches(points, 0.7, self.seed + 9, 2) - 0.5) * 0.14 * (smoothstep(3, 6, self.far(points)) if self.tarred else 1)
        return self.relief(points, level) if self.relief else level

    def far(self, points):
        return along(points, self.way)

    def edges(self, points):
        """Where the way begins: a sharp line."""
        points = np.asarray(points, float)
        ragged = (patches(points, 0.45, 6, 2) - 0.5) * (1.5 if self.tarred else 2.2)
        way = (4.0 if self.tarred else 1.9) - self.far(points) + ragged
        if self.tarred:
            holes = 0.77 - patches(points, 0.42, self.seed + 14, 2)
            way = np.minimum(way, holes * 5)
        if self.fire:
            way = np.maximum(way, 4.3 - np.hypot(points[..., 0] - self.fire[0], points[..., 1] - self.fire[1]) + ragged)
        return way[..., None]

    def bare(self, points):
        """Above 0 where the grass gives out."""
        return (patches(points, 0.24, self.seed + 40, 2) - (0.6 - 0.14 * self.wooded)) * 6

    def trodden(self, points):
        return smoothstep(-0.5, 0.3, self.edges(points)[..., 0])

    def tints(self, points, holds):
        large, middle, small = (patches(points, s, n + self.seed)[..., None] for s, n in ((0.12, 11), (0.42, 5), (1.9, 8)))
        way, on_way, bare = self.edges(points), holds, self.bare(points)[..., None]
        earth, meadow, moss, hay, track = self.land
        tint = mix(earth, meadow, smoothstep(0.3, 0.6, large))
        tint = mix(tint, moss, smoothstep(0.48, 0.74, middle) * 0.7)
        tint = mix(tint, hay, smoothstep(0.6, 0.85, 1 - middle) * 0.5)
        soil = mix(mix(earth * 0.72, NEEDLES, self.wooded * 0.7), tint, 0.3) * (0.9 + 0.35 * middle)
        tint = mix(tint, soil, smoothstep(-0.5, 0.7, bare) * 0.8)
        if self.tarred:
            ground = mix(mix(TAR, TAR_PALE, smoothstep(0.3, 0.7, middle)), track, smoothstep(0.6, 0.85, large) * 0.45)
            ground = mix(ground, TAR_PALE * 1.35, smoothstep(0.4, 0, way) * 0.7)
        else:
            ground = mix(track, earth, small * 0.35) * (1 - 0.2 * smoothstep(0.6, 0, way))
        if self.tarred:
            tint = np.where(on_way, ground, tint * (1 - 0.24 * smoothstep(-0.7, 0, way)))
        else:
            # Earth that was trodden has no rim.
            tint = mix(tint, ground, smoothstep(-0.75, 0.95, way))
        if self.fire:
            fire = np.hypot(points[..., 0] - self.fire[0], points[..., 1] - self.fire[1])[..., None]
            tint = mix(tint, ASH, smoothstep(2.3, 0.9, fire) * 0.8)
        if self.wet:
            wet = np.clip(self.wet(points), 0, 1)[..., None]
            tint = mix(tint, MUD * (0.8 + 0.4 * small), smoothstep(0, 0.7, wet) * 0.85) * (1 - 0.2 * smoothstep(0.4, 1, wet))
        return tint * (0.84 + 0.32 * small) * (1 - 0.16 * smoothstep(0.74, 0.86, noise(points, 3.1, 77)[..., None]))

    def strew(self, m, ground):
        """What is too fine for the ground's grid."""
        way, x = np.asarray(self.way, float), np.arange(-40, 40.1, 2)
        line = np.interp(x, way[:, 0], way[:, 1])
        if self.tarred:
            for i in range(len(x) - 1):
                if i % 2:
                    ribbon(m, ground, [(x[i], line[i]), (x[i + 1], line[i + 1])], 0.24, MARK, i, gaps=0.36, step=0.2, uneven=0.25, where=lambda p: self.edges(p)[..., 0] > 0)
            random, middle = np.random.RandomState(self.seed), lambda x: np.interp(x, way[:, 0], way[:, 1])
            for i in range(7):  # mended once
                at = np.array([random.uniform(-25, 25), random.uniform(-2.2, 2.2)])
                at[1] += middle(at[0])
                long, askew, wide = random.uniform(1.5, 3.4), random.uniform(-0.3, 0.3) / 4, random.uniform(1.2, 2.2)
                along = np.array([long, middle(at[0] + long) - middle(at[0]) + askew])
                mend(m, ground, at + along / 2, (long, wide), along, TAR * 0.78, CRACK, i)
            for i in range(26):
                at = np.array([random.uniform(-26, 26), random.uniform(-2.6, 2.6)])
                path = crack(random, at + [0, middle(at[0])], random.randint(5, 12))
                path = [p for p in path if abs(p[1] - middle(p[0])) < 3.3]
                if len(path) > 3:
                    ribbon(m, ground, path, 0.06, CRACK, i, step=0.3, up=0.045, where=lambda p: self.edges(p)[..., 0] > 0)
        drift = lambda p: smoothstep(0.62, 0.8, patches(p, 0.33, self.seed + 61, 2)) + 0.03
        verge = lambda p: smoothstep(1.0, 0.1, np.abs(self.edges(p)[..., 0])) * smoothstep(0.4, 0.65, patches(p, 0.3, self.seed + 62, 2)) * 0.8
        area = (-27, 27, -24, 27)
        pebbles(m, ground, scatter(1900, area, lambda p: drift(p) * 0.5 + verge(p) * 0.5, self.seed + 5), STONES)
        leaves(m, ground, scatter(3000, area, lambda p: drift(p - 7) * 0.6 + verge(p) * 0.3, self.seed + 6), FALLEN)

    def draw(self):
        """The picture over the ground."""
        way, seed = lambda p: self.edges(p)[..., 0], self.seed
        dry = lambda p: self._dry(p) if self.wet else 1

        def worn(p):
            on, mud = smoothstep(-0.1, 0.15, way(p)), smoothstep(0.1, 0.9, self.bare(p))
            joints = cracked(p, 0.55, seed) * mud * (1 - on) * smoothstep(0.42, 0.6, patches(p, 0.3, seed + 71, 2))
            if self.tarred:
                return grit(p, seed) * (1 - 0.4 * joints) * (1 - 0.5 * hairlines(p, seed, 0.8) * on)
            away = np.abs(self.far(p) - 0.85 + 0.16 * (noise(p, 0.6, seed + 74) - 0.5))
            rut = smoothstep(0.34, 0.12, away) * on * smoothstep(0.25, 0.5, patches(p, 0.22, seed + 75, 2))
            tread = smoothstep(0.2, 0.7, np.sin(p[..., 0] * 27 + np.abs(away) * 16)) * smoothstep(0.24, 0.14, away)
            ridge = smoothstep(0.12, 0.0, np.abs(away - 0.4)) * on
            crumbs = smoothstep(-0.1, 0.1, way(p) * 0.55 + (patches(p, 2.2, seed + 81, 2) - 0.5) * 1.3)
            rim = smoothstep(1.0, 0.2, np.abs(way(p)))
            return grit(p, seed) * (1 - 0.4 * joints) * (1 - rut * (0.16 + 0.14 * tread)) * (1 + 0.07 * ridge) * (1 + rim * (0.24 * crumbs - 0.13))

        detail = Detail(seed, pale=None if self.tarred else lambda p: way(p) > 0)
        detail.shade(worn)
        detail.overgrow(
            lambda p: smoothstep(0.25, -0.15, way(p)) * dry(p),
            lambda p: smoothstep(0.55, 0.1, np.abs(way(p))) * smoothstep(0.3, 0.5, patches(p, 0.5, seed + 77, 2)) * smoothstep(0.4, 0.1, way(p)) * dry(p),
            lambda p: smoothstep(-0.4, 0.9, self.bare(p)),
        )
        detail.write(self.name)

    def _plant(self, place):
        """Trees stand on the banks, and thin out towards the middle."""
        wild = lambda p: (1 - self.trodden(p)) * (self.far(p) > 4) * standing_free(p, place) * self._dry(p)
        banks = lambda p: wild(p) * (smoothstep(15, 25, np.hypot(p[:, 0], p[:, 1])) * (0.35 + 0.5 * self.wooded) + 0.12 * self.wooded)
        kinds = ('Tree_Pine', 'Bush_A', 'Tree_Pine', 'Tree_Dead_B', 'Tree_Pine', 'Bush_Dry') if self.wooded else (
            'Tree_Dead_A', 'Bush_Dry', 'Bush_A', 'Tree_A', 'Bush_B', 'Tree_Dead_B')
        for i, (x, z) in enumerate(scatter(230, (-40, 40, -40, 40), banks, self.seed)):
            place.put('Nature/' + kinds[i % 6], x, z, i * 47, scale=round(0.8 + i * 7 % 10 * 0.045, 3))
        for i, (x, z) in enumerate(scatter(90, (-34, 34, -34, 34), lambda p: wild(p) * 0.4, self.seed + 1)):
            place.put(f'Nature/Rock_{i % 4 + 1}', x, z, i * 61, scale=round(0.7 + i * 3 % 10 * 0.08, 3))

    def _dry(self, points):
        return self.wet(points) < 0.5 if self.wet else 1

    def write(self):
        self.draw()
        self.grow()
        self.plan().write([0, 1.0, 0], pitch=60, distance=29)

    def grow(self):
        """Grass stands in thick clumps, most of them against something; between them the ground lies open."""
        place, area = self.plan(), (-36, 36, -36, 36)
        wild = lambda p: (1 - self.trodden(p)) * standing_free(p, place) * self._dry(p)
        tall, low = clumps(place, area, wild, self.seed, free=150)
        growth = [(GRASS, tall, (0.95, 1.5)), (TURF, low, (0.8, 1.4)), (REEDS, tall[::7], (0.7, 1.1))]
        if self.wet:
            rim = lambda p: (np.abs(self.wet(p) - 0.93) < 0.07) * smoothstep(0.5, 0.62, patches(p, 0.35, self.seed, 2)) * standing_free(p, place)
            growth.append((REEDS, scatter(9000, area, rim, 3), (0.8, 1.4)))
        write_grass(place, growth, 31)


def _stand(place, *things):
    for kind, x, z, yaw, *more in things:
        place.put(kind, x, z, yaw, **(more[0] if more else {}))


def _wreck(place):
    _stand(
        place,
        ('Vehicles/Bus_Fallen', 1.5, 0.6, 246),
        ('Buildings/Billboard', -2.0, 12.6, 172),
        ('Vehicles/Car_Burnt', -9.5, 3.6, 120),
        ('Vehicles/Car', 12.5, -1.4, 255),
        ('Ground/Barrier', -7.6, -5.8, 74),
        ('Ground/Barrier', 9.2, 4.8, 100),
        ('Furniture/Barrel_Rust', -6.2, 5.6, 0),
        ('Furniture/Barrel_Open', 10.4, 1.8, 0),
        ('Furniture/Barrel_Red', 6.6, -4.8, 0),
        ('Furniture/Tyres', 3.4, -7.4, 30),
        ('Furniture/Sandbags', -1.0, 8.6, 175),
        ('Furniture/Crate', 9.4, 8.2, 20),
        ('Ground/Suitcase', -3.4, 5.6, 60),
        ('Ground/Suitcase', -5.0, 3.0, 140),
        ('Ground/Litter_Rags', 4.0, 6.4, 0),
        ('Ground/Litter_Scrap', -8.0, -4.8, 0),
        ('Ground/Rubble', -13.0, -7.6, 40, {'scale': 0.8}),
        ('Buildings/Power_Pole', -13.6, 7.4, 100),
        ('Buildings/Power_Pole', 13.8, 8.0, 100),
    )
    place.light((10.4, 2.6, 1.8), '#ff7428', 14, 3, 0.35)
    for name, x, z, yaw, pose in (('Stray', 6.2, -4.2, 250, 'Rifle_Ready'), ('Stray_Woman', -1.2, 6.6, 236, 'Kneel_Aim'), ('Stray', 9.4, 0.2, 250, 'Rifle_Ready')):
        place.person(name, x, z, yaw, pose)


def _hollow(points, level):
    """The den lies a man's height below the track; rocks hold its steep side, and one can walk in from the others."""
    x, z = points[..., 0] - 1, points[..., 1] - 5.5
    far = np.hypot(x * 0.8, z) + (patches(points, 0.25, 8, 2) - 0.5) * 2
    steep = smoothstep(0.2, 0.8, z / (np.hypot(x, z) + 1e-6))
    return level - 2.2 * smoothstep(10.5 - 3 * steep, 4.2 + 0.8 * steep, far) + 1.4 * steep * smoothstep(6.5, 8.5, far) * smoothstep(16, 10, far)


def _den(place):
    _stand(
        place,
        ('Nature/Tree_Fallen', -1.0, 9.2, 160),
        ('Nature/Rock_5', 5.6, 10.4, 40, {'scale': 1.5}),
        ('Nature/Rock_5', -6.6, 9.6, 190, {'scale': 1.7}),
        ('Nature/Rock_4', 8.2, 7.4, 70, {'scale': 1.3}),
        ('Nature/Rock_4', -8.6, 5.2, 70),
        ('Nature/Rock_4', 10.8, -3.4, 10),
        ('Nature/Rock_4', -10.8, -5.0, 120, {'scale': 1.2}),
        ('Nature/Tree_Dead_A', 9.6, 12.2, 20, {'scale': 1.7}),
        ('Nature/Tree_Stump', -5.0, -4.4, 0),
        ('Nature/Tree_Stump', 5.6, -6.8, 60),
        ('Furniture/Log', -7.2, -8.2, 30),
        ('Ground/Litter_Rags', 1.2, 6.2, 0),
        ('Ground/Suitcase', 2.6, 5.2, 130),
        ('Furniture/Lantern', 4.2, 3.4, 0),
    )
    place.light((4.2, place.height_at(4.2, 3.4) + 0.8, 3.4), '#ffb257', 11, 2.4, 0.15)
    for x, z, yaw, pose in ((-2.6, 3.4, 196, 'Idle'), (0.6, 4.6, 186, 'Idle'), (4.4, 2.2, 204, 'Sit')):
        place.person('Wolf', x, z, yaw, pose)


def _knoll(points, level):
    """The pump stands where the wind is."""
    return level + 1.5 * smoothstep(6.5, 2.5, np.hypot(points[..., 0] + 8.5, points[..., 1] - 13) + (patches(points, 0.3, 8, 2) - 0.5) * 1.5)


def _halt(place):
    _stand(
        place,
        ('Furniture/Campfire', 0, 0, 0),
        ('Buildings/Wind_Pump', -8.5, 13, 150),
        ('Buildings/Trough', -5.8, 10.4, 150),
        ('Furniture/Log', -3.6, 0.4, 95),
        ('Furniture/Log', 0.6, 3.6, 5),
        ('Furniture/Log', 3.7, -0.6, 80),
        ('Furniture/Firewood', 5.8, 3.0, 210),
        ('Buildings/Tarp', -6.6, 5.2, 150),
        ('Vehicles/Trailer', 8.8, 7.4, 214),
        ('Furniture/Crate', 6.6, 5.8, 14, {'scale': 0.9}),
        ('Furniture/Barrel_Open', -8.6, 2.0, 0),
        ('Furniture/Bucket', -2.6, 3.2, 0),
        ('Nature/Rock_4', -9.4, -3.6, 20),
        ('Nature/Rock_4', 10.4, -4.0, 140),
    )
    place.light((0, 1.4, 0), '#ff8a3a', 13, 3.2, 0.3)
    place.person('Wanderer', 2.6, 2.2, 206, 'Idle_Hip')
    place.person('Guard', 3.5, -0.6, 262, 'Sit_Guard')


POND = np.array([8.2, 2.6])


def _shore(points, level):
    """All that is left of the lake stands in a bed of its own; behind it the old lake floor falls away."""
    far = from_pond(points - POND)
    level = mix(level, 0, smoothstep(2.1, 1.35, far))
    return level - 1.25 * smoothstep(1.3, 0.3, far)


def _damp(points):
    return smoothstep(1.75, 1.02, from_pond(points - POND) + (patches(points, 0.8, 3, 2) - 0.5) * 0.3)


# Its walls stand in the middles of cells, and so does its doorway: the door is in the level's Entities.json.
LANDING_HUT = (-9.2, 10.0, 180)


def _landing(place):
    for x in (0.6, 4.6, 8.6):
        place.put('Buildings/Jetty', x, 12.2, 180, y=place.height_at(4.6, 12.2))
    _stand(
        place,
        ('Buildings/Jetty_End', 12.6, 12.2, 180),
        ('Vehicles/Ferry', 17.4, 11.6, 196, {'up': -0.1}),
        ('Buildings/Timetable', -1.6, 8.8, 188),
        ('Buildings/Hut_B', *LANDING_HUT),
        ('Ground/Pond', *POND, 180, {'y': -0.34}),
        ('Buildings/Trough', 2.2, 7.0, 176),
        ('Buildings/Solar_Panel', -15.0, 8.0, 150),
        ('Buildings/Clothes_Line', -13.4, 2.0, 100),
        ('Furniture/Campfire', -5.0, 0.6, 0),
        ('Furniture/Log', -7.8, 0.2, 95),
        ('Furniture/Log', -4.6, -3.0, 5),
        ('Furniture/Firewood', -11.4, 5.4, 80),
        ('Furniture/Barrel_Green', -4.0, 7.4, 0),
        ('Furniture/Gear_Table', 0.6, 1.0, 200),
        ('Vehicles/Trailer', 13.2, -9.4, 128),
        ('Vehicles/Trailer', 2.6, -11.2, 82),
        ('Furniture/Tyres', 10.6, -9.4, 10),
        ('Ground/Pallet', -2.6, -8.4, 20),
        ('Ground/Litter_Boards', 5.6, -6.6, 50),
    )
    for front in (-1.8, 1.7):
        x, y, z = place.beside(LANDING_HUT, -1.5, front, 0.1)
        place.put('Furniture/Bed', x, z, 90, y=y)
    place.light((-5.0, 1.4, 0.6), '#ff8a3a', 13, 3.0, 0.3)
    place.light(place.beside(LANDING_HUT, 2.0, 0.5, 2.6), '#ff7608', 7, 9, 0.05)
    place.light(place.beside(LANDING_HUT, -1.6, 3.8, 2.7), '#ffa04e', 5, 1.0, 0.05)
    place.light(place.beside((12.6, 12.2, 180), 0.8, 1.6, 2.4), '#ffc070', 10, 2.0, 0.05)
    place.light(place.beside((-1.6, 8.8, 188), -2.0, 0.1, 3.1), '#ffc070', 11, 2.6, 0.05)


def _yard(place):
    """Where newcomers are taught not to shoot each other."""
    place.row(['Buildings/Fence_Plank', 'Buildings/Fence_Mixed', 'Buildings/Fence_Sheet'], (-16, 13), (16, 13))
    place.row(['Buildings/Fence_Mixed', 'Buildings/Fence_Broken'], (-17, -1), (-17, 12))
    _stand(
        place,
        ('Furniture/Target', 9, 11, 180),
        ('Furniture/Target', 13, 10.6, 190),
        ('Furniture/Scarecrow', 5, 11, 180),
        ('Furniture/Sandbags_Low', 10.6, 3.2, 0),
        ('Furniture/Sandbags_Low', 14.6, 3.6, 8),
        ('Buildings/Tarp', -9.0, 9.6, 170),
        ('Furniture/Table', -9.0, 7.0, 180),
        ('Furniture/Log', -3.4, 4.6, 95),
        ('Furniture/Log', 1.2, 7.8, 5),
        ('Furniture/Tyres', -13.6, 4.0, 30),
        ('Furniture/Barrel_Green', -14.0, 9.4, 0),
        ('Furniture/Barrel_Rust', -12.8, 10.4, 0),
        ('Vehicles/Trailer', -12.8, -11.8, 60),
        ('Buildings/Power_Pole', 15.6, -9.6, 100),
        ('Buildings/Power_Pole', -15.6, -2.6, 100),
    )
    place.light((-1.0, 1.4, 5.0), '#ff8a3a', 13, 3.0, 0.3)


def _down(place):
    """The last bend before the basin."""
    _stand(
        place,
        ('Vehicles/Car_Burnt', 11.0, 4.2, 70),
        ('Ground/Barrier', -2.4, 4.6, 78),
        ('Ground/Barrier', 1.6, -4.8, 96),
        ('Furniture/Log', -8.8, 8.0, 20),
        ('Furniture/Bucket', -10.6, 6.2, 0),
        ('Buildings/Power_Pole', -14.4, 6.6, 100),
        ('Buildings/Power_Pole', 14.6, 7.4, 100),
        ('Ground/Suitcase', 5.2, -5.4, 40),
        ('Ground/Litter_Rags', 6.4, -6.2, 0),
        ('Nature/Rock_5', -2.0, -9.4, 30, {'scale': 1.2}),
    )


@model('Ground/Boots', dust=0.3)
def _(m):
    """A pair, neatly laced. Whose?"""
    for s in (-1, 1):
        x = s * 0.36
        box(m, (0.42, 1.15, 0.12), colour('#2a2521'), at=move(x, -0.2, 0.06), bevel=0.05)
        ring = lambda wide, deep, y, z: [(x + math.cos(a) * wide, y + math.sin(a) * deep, z) for a in np.arange(10) * math.pi / 5]
        loft(m, [ring(0.2, 0.55, -0.2, 0.1), ring(0.2, 0.53, -0.2, 0.3), ring(0.19, 0.3, 0.02, 0.5), ring(0.17, 0.22, 0.1, 0.75), ring(0.21, 0.25, 0.1, 1.2)], LEATHER * 0.9, caps=(True, True), cap=colour('#191512'))
        for i in range(4):
            rod(m, (x - 0.13, -0.3 + i * 0.06, 0.42 + i * 0.11), (x + 0.13, -0.3 + i * 0.06, 0.42 + i * 0.11), 0.022, colour('#cfc6a8'), sides=5)


PLACES = [
    Wayside('Way_Wreck', 4, [(-70, -6), (-20, -2), (0, 0.4), (22, 1), (70, -7)], tarred=True, furnish=_wreck),
    Wayside('Way_Den', 12, [(-60, -20), (-20, -8), (-4, -2), (10, -2), (24, -9), (60, -24)], wooded=1.0, furnish=_den, relief=_hollow, land=WOOD),
    Wayside('Way_Halt', 23, [(-60, -22), (-18, -8), (0, -6), (20, -10), (60, -20)], wooded=0.5, fire=(0, 0), furnish=_halt, relief=_knoll),
    Wayside('TrainingCamp', 47, [(-60, -16), (-18, -5), (0, -4), (20, -6), (60, -16)], wooded=0.25, fire=(-1, 5), furnish=_yard, land=GREEN),
    Wayside('Beginning', 58, [(-70, 4), (-20, 1), (0, 0.2), (22, 1.4), (70, -7)], tarred=True, wooded=0.4, furnish=_down, land=DUST),
    Wayside('Landing', 31, [(-60, -30), (-16, -7), (-1, -5), (18, -3), (60, -14)], fire=(-5.0, 0.6), furnish=_landing, relief=_shore, wet=_damp, land=SILT),
]


def _ground(place):
    @model('Ground/' + place.name, ground=False, shade=False, dust=0)
    def _(m):
        fine = axis(-75, -HALF, HALF, 75, 0.42, rim=20)
        ground = lay(m, place.plan(), place.tints, fine, fine, (-HALF, HALF, -HALF, HALF), place.edges)
        place.strew(m, ground)


for place in PLACES:
    _ground(place)


class Furnished(Wayside):
    """The land under a place whose layout is written by hand."""

    def plan(self):
        if self.planned is None:
            self.planned = Layout(self.name, self.height)
            with open(self.planned.file('layout.json')) as file:
                self.planned.models = json.load(file)['models']
        return self.planned

    def write(self):
        self.draw()
        self.grow()


SHORE_HOUSE = Furnished('ShoreHouse', 23, [(-60, -22), (-18, -8), (0, -6), (20, -10), (60, -20)], wooded=0.5, land=GREEN)
PLACES.append(SHORE_HOUSE)
_ground(SHORE_HOUSE)
