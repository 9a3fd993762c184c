"""Places by the way, where travellers rest or meet somebody: small, with a road or a track through them."""
import math
import numpy as np
from lib.catalogue import model
from lib.noise import noise, patches, smoothstep
from lib.palette import LEATHER, colour, mix
from lib.shapes import box, loft, rod
from lib.space import move
from .layout import Layout
from .scatter import GRASS, REEDS, TURF, scatter, standing_free, write_grass
from .terrain import along, axis, lay

EARTH, MEADOW, MOSS, HAY, TRACK, NEEDLES, TAR, TAR_PALE, ASH = map(
    colour, ('#6d5c42', '#847751', '#5a5a3b', '#a1925f', '#b19b76', '#6a5136', '#4f5154', '#68665f', '#3a3029')
)
HALF = 28  # metres from the middle to the edge of the grid


class Wayside:
    def __init__(self, name, seed, way, tarred=False, wooded=0.0, fire=None, furnish=None):
        self.name, self.seed, self.way, self.tarred, self.wooded, self.fire = name, seed, way, tarred, wooded, fire
        self.furnish = furnish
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
        ruts = smoothstep(0.5, 0.15, np.abs(self.far(points) - 0.95)) * 0.07 * (not self.tarred)
        return bank * 5.5 + (patches(points, 0.13, self.seed, 2) - 0.5) * 0.9 + (patches(points, 0.7, self.seed + 9, 2) - 0.5) * 0.14 - ruts

    def far(self, points):
        return along(points, self.way)

    def trodden(self, points):
        return smoothstep(*((4.2, 3.4) if self.tarred else (2.3, 1.1)), self.far(points) + (patches(points, 0.5, 6, 2) - 0.5) * 1.3)

    def tints(self, points):
        large, middle, small = (patches(points, s, n + self.seed)[..., None] for s, n in ((0.12, 11), (0.42, 5), (1.9, 8)))
        tint = mix(EARTH, MEADOW, smoothstep(0.35, 0.65, large))
        tint = mix(tint, MOSS, smoothstep(0.48, 0.74, middle) * 0.7)
        tint = mix(tint, HAY, smoothstep(0.6, 0.85, 1 - middle) * 0.5)
        tint = mix(tint, NEEDLES, smoothstep(0.45, 0.6, 1 - large) * self.wooded)
        ground = mix(mix(TAR, TAR_PALE, middle), TRACK, smoothstep(0.55, 0.8, large) * 0.6) if self.tarred else mix(TRACK, EARTH, small * 0.4)
        tint = mix(tint, ground, self.trodden(points)[..., None] * 0.92)
        if self.tarred:
            line = smoothstep(0.16, 0.08, self.far(points))[..., None] * ((points[..., :1] % 4.6) < 2.5)
            tint = mix(tint, HAY * 1.3, line * smoothstep(0.35, 0.6, small) * 0.7)
        if self.fire:
            fire = np.hypot(points[..., 0] - self.fire[0], points[..., 1] - self.fire[1])[..., None]
            tint = mix(mix(tint, TRACK, smoothstep(6, 3, fire + middle * 2) * 0.8), ASH, smoothstep(2.3, 0.9, fire) * 0.8)
        return tint * (0.80 + 0.40 * small) * (1 - 0.2 * smoothstep(0.74, 0.86, noise(points, 3.1, 77)[..., None]))

    def _plant(self, place):
        """Trees stand on the banks, and thin out towards the middle."""
        wild = lambda p: (1 - self.trodden(p)) * (self.far(p) > 4) * standing_free(p, place)
        banks = lambda p: wild(p) * (smoothstep(15, 25, np.hypot(p[:, 0], p[:, 1])) * (0.35 + 0.5 * self.wooded) + 0.12 * self.wooded)
        kinds = ('Tree_Pine', 'Bush_A', 'Tree_Pine', 'Tree_Dead_B', 'Tree_Pine', 'Bush_Dry') if self.wooded else (
            'Tree_Dead_A', 'Bush_Dry', 'Bush_A', 'Tree_A', 'Bush_B', 'Tree_Dead_B')
        for i, (x, z) in enumerate(scatter(230, (-40, 40, -40, 40), banks, self.seed)):
            place.put('Nature/' + kinds[i % 6], x, z, i * 47, scale=round(0.8 + i * 7 % 10 * 0.045, 3))
        for i, (x, z) in enumerate(scatter(90, (-34, 34, -34, 34), lambda p: wild(p) * 0.4, self.seed + 1)):
            place.put(f'Nature/Rock_{i % 4 + 1}', x, z, i * 61, scale=round(0.7 + i * 3 % 10 * 0.08, 3))

    def write(self):
        place, area = self.plan(), (-36, 36, -36, 36)
        wild = lambda p: (1 - self.trodden(p)) * standing_free(p, place)
        clump = lambda p: np.clip(smoothstep(0.5, 0.72, patches(p, 0.33, 21 + self.seed)) + 0.015, 0, 1) * wild(p)
        lawn = lambda p: np.clip(smoothstep(0.4, 0.62, patches(p, 0.3, 21 + self.seed)) * 0.9 + 0.06, 0, 1) * wild(p)
        growth = [
            (TURF, scatter(7000, area, lawn, 17)),
            (GRASS, scatter(7000, area, clump, 1)),
            (REEDS, scatter(900, area, lambda p: clump(p) ** 2, 5)),
        ]
        write_grass(place, growth, 31)
        place.write([0, 1.0, 0], pitch=60, distance=29)


def _stand(place, *things):
    for kind, x, z, yaw, *more in things:
        place.put(kind, x, z, yaw, **(more[0] if more else {}))


def _wreck(place):
    _stand(
        place,
        ('Vehicles/Bus_Shell', 1.5, 1.2, 66),
        ('Vehicles/Car_Burnt', -9.5, 3.6, 120),
        ('Vehicles/Car', 12.5, -1.4, 255),
        ('Ground/Barrier', -4.8, -2.4, 84),
        ('Ground/Barrier', 8.2, 4.4, 100),
        ('Furniture/Barrel_Rust', -6.2, 4.8, 0),
        ('Furniture/Barrel_Open', 6.4, 6.6, 0),
        ('Furniture/Barrel_Red', 6.6, -3.8, 0),
        ('Furniture/Tyres', 3.4, -6.4, 30),
        ('Furniture/Sandbags', -1.0, 7.6, 175),
        ('Furniture/Crate', 9.4, 8.2, 20),
        ('Ground/Suitcase', -3.4, 5.0, 60),
        ('Ground/Litter_Rags', 4.0, 5.4, 0),
        ('Ground/Litter_Scrap', -8.0, -4.8, 0),
        ('Ground/Rubble', -13.0, -7.6, 40, {'scale': 0.8}),
        ('Buildings/Power_Pole', -13.6, 7.4, 100),
        ('Buildings/Power_Pole', 13.8, 8.0, 100),
    )


    for name, x, z, yaw, pose in (('Stray', 5.2, -4.2, 250, 'Rifle_Ready'), ('Stray_Woman', -1.2, 5.6, 236, 'Kneel_Aim'), ('Stray', 8.4, 1.8, 250, 'Rifle_Ready')):
        place.person(name, x, z, yaw, pose)


def _den(place):
    _stand(
        place,
        ('Nature/Rock_5', 3.6, 8.4, 40, {'scale': 1.3}),
        ('Nature/Rock_5', -1.4, 9.8, 190, {'scale': 1.5}),
        ('Nature/Rock_4', 7.2, 6.4, 70, {'scale': 1.2}),
        ('Nature/Rock_4', -6.6, 4.2, 70),
        ('Nature/Rock_4', 9.8, -3.4, 10),
        ('Nature/Rock_4', -10.8, -5.0, 120, {'scale': 1.2}),
        ('Nature/Tree_Stump', -3.0, -4.4, 0),
        ('Nature/Tree_Stump', 5.6, -6.8, 60),
        ('Furniture/Log', -7.2, -8.2, 30),
        ('Furniture/Log', 4.0, 1.4, 120),
        ('Ground/Litter_Rags', 1.2, 6.2, 0),
        ('Ground/Suitcase', 2.6, 5.2, 130),
    )


    for x, z, yaw, pose in ((-2.6, 3.4, 196, 'Idle'), (0.6, 4.6, 186, 'Idle'), (4.4, 3.6, 204, 'Sit')):
        place.person('Wolf', x, z, yaw, pose)


def _halt(place):
    _stand(
        place,
        ('Furniture/Campfire', 0, 0, 0),
        ('Furniture/Log', -3.6, 0.4, 95),
        ('Furniture/Log', 0.6, 3.6, 5),
        ('Furniture/Log', 3.7, -0.6, 80),
        ('Furniture/Firewood', 5.8, 3.0, 210),
        ('Buildings/Tarp', -6.6, 6.2, 150),
        ('Vehicles/Trailer', 8.8, 7.4, 214),
        ('Furniture/Crate', 6.6, 5.8, 14, {'scale': 0.9}),
        ('Furniture/Barrel_Open', -8.6, 3.0, 0),
        ('Furniture/Bucket', -2.6, 3.2, 0),
        ('Nature/Rock_4', -9.4, -3.6, 20),
        ('Nature/Rock_4', 10.4, -4.0, 140),
    )
    place.light((0, 1.4, 0), '#ff8a3a', 13, 3.2, 0.3)
    place.person('Wanderer', 2.6, 2.2, 206, 'Idle_Hip')
    place.person('Guard', 3.5, -0.6, 262, 'Sit_Guard')


def _landing(place):
    _stand(
        place,
        ('Buildings/Hut_B', -7.5, 9.0, 172),
        ('Buildings/Pipe', 3.0, 11.0, 180),
        ('Buildings/Pipe', 7.0, 11.0, 180),
        ('Buildings/Pipe_Bend', 11.0, 11.0, 180),
        ('Buildings/Pipe_Broken', 11.0, 7.0, 90),
        ('Ground/Pond', 8.2, 2.6, 20, {'up': 0.08, 'scale': 1.3}),
        ('Buildings/Trough', 2.2, 6.6, 176),
        ('Buildings/Solar_Panel', -14.0, 8.0, 150),
        ('Buildings/Clothes_Line', -13.4, 2.0, 100),
        ('Buildings/Street_Lamp', -1.0, 9.4, 180),
        ('Furniture/Campfire', -5.0, 0.6, 0),
        ('Furniture/Log', -8.4, 0.2, 95),
        ('Furniture/Log', -4.6, -3.0, 5),
        ('Furniture/Firewood', -11.4, 5.4, 80),
        ('Furniture/Barrel_Green', -1.8, 6.8, 0),
        ('Furniture/Barrel_Rust', -0.6, 7.4, 0),
        ('Furniture/Gear_Table', 1.4, 1.0, 200),
        ('Vehicles/Trailer', 13.2, -9.4, 128),
        ('Vehicles/Trailer', 2.6, -11.2, 82),
        ('Furniture/Tyres', 10.6, -9.4, 10),
        ('Ground/Pallet', -2.6, -8.4, 20),
        ('Ground/Litter_Boards', 5.6, -6.6, 50),
    )
    place.light((-5.0, 1.4, 0.6), '#ff8a3a', 13, 3.0, 0.3)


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
    Wayside('Way_Den', 12, [(-60, -20), (-20, -8), (-4, -2), (10, -2), (24, -9), (60, -24)], wooded=1.0, furnish=_den),
    Wayside('Way_Halt', 23, [(-60, -22), (-18, -8), (0, -6), (20, -10), (60, -20)], wooded=0.5, fire=(0, 0), furnish=_halt),
    Wayside('TrainingCamp', 47, [(-60, -16), (-18, -5), (0, -4), (20, -6), (60, -16)], wooded=0.25, fire=(-1, 5), furnish=_yard),
    Wayside('Beginning', 58, [(-70, 4), (-20, 1), (0, 0.2), (22, 1.4), (70, -7)], tarred=True, wooded=0.4, furnish=_down),
    Wayside('Landing', 31, [(-60, -30), (-16, -7), (-1, -5), (18, -3), (60, -14)], fire=(-5.0, 0.6), furnish=_landing),
]


def _ground(place):
    @model('Ground/' + place.name, ground=False, shade=False, dust=0)
    def _(m):
        fine = axis(-75, -HALF, HALF, 75, 0.42, rim=20)
        lay(m, place.plan(), place.tints, fine, fine, (-HALF, HALF, -HALF, HALF))


for place in PLACES:
    _ground(place)
