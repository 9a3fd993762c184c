"""The dam from inside, cut open: galleries in the concrete, and the hall of the machine."""
import numpy as np
from lib.catalogue import model
from lib.noise import patches, smoothstep
from lib.palette import colour, mix
from .detail import Detail, grit, hairlines
from .layout import Layout
from .scatter import TURF, write_grass
from .terrain import axis, lay

FLOOR, WORN, WET, ROCK = map(colour, ('#6f716c', '#85806f', '#3f4a46', '#33352f'))

# From x, to x, from z, to z: rooms and the openings between them, whole cells of two metres.
HALL, GALLERY, DOOR_ROOM, ENGINE, DRAIN = (-14, 14, 4, 18), (-22, 22, -4, 2), (-22, -12, -14, -6), (-8, 8, -14, -6), (12, 22, -14, -6)
OPENINGS = (0, 2, 2, 4), (-18, -16, -6, -4), (0, 2, -6, -4), (16, 18, -6, -4), (-18, -16, -18, -14), (16, 18, -18, -14)
OPEN = (HALL, GALLERY, DOOR_ROOM, ENGINE, DRAIN, *OPENINGS)
SUNK = -1.9  # so that one looks over the walls into the rooms
RIM = 2.3


class Dam:
    name = 'Dam'
    planned = None

    def plan(self):
        if self.planned is None:
            self.planned = Layout(self.name, self.height)
            self._walls(self.planned)
            self._furnish(self.planned)
        return self.planned

    def outside(self, points):
        points = np.asarray(points, float)
        far = np.full(points.shape[:-1], 1e9)
        for west, east, south, north in OPEN:
            x = np.maximum(west - points[..., 0], points[..., 0] - east)
            z = np.maximum(south - points[..., 1], points[..., 1] - north)
            far = np.minimum(far, np.maximum(x, z))
        return far

    def height(self, points):
        return smoothstep(1.15, 1.5, self.outside(points)) * RIM + smoothstep(3, 12, self.outside(points)) * patches(points, 0.2, 5, 2) * 2.5

    def tints(self, points):
        large, small = (patches(points, s, n)[..., None] for s, n in ((0.16, 3), (1.7, 8)))
        tint = mix(mix(FLOOR, WORN, smoothstep(0.4, 0.7, large)), WET, smoothstep(0.62, 0.78, 1 - large) * 0.9)
        lines = np.minimum(points[..., 0] % 4, points[..., 1] % 4)[..., None]
        tint = tint * (1 - 0.22 * smoothstep(0.16, 0.05, lines)) * (0.85 + 0.3 * small)
        return mix(tint, ROCK * (0.7 + 0.6 * small), smoothstep(0.9, 1.4, self.outside(points))[..., None])

    def _walls(self, place):
        free = lambda x, z: any(w < x < e and s < z < n for w, e, s, n in OPEN)
        for x in range(-27, 28, 2):
            for z in range(-27, 28, 2):
                beside = [free(x + dx, z + dz) for dx, dz in ((-2, 0), (2, 0), (0, -2), (0, 2))]
                if free(x, z) or not any(beside):
                    continue
                kind = 'Wall_Concrete_Broken' if (x * 7 + z * 3) % 11 == 0 else 'Wall_Concrete'
                if beside[2] or beside[3]:
                    place.put('Buildings/' + kind, x, z, 180 if beside[2] else 0, y=SUNK)
                if beside[0] or beside[1]:
                    place.put('Buildings/' + kind, x, z, 90 if beside[1] else 270, y=SUNK)

    def _furnish(self, place):
        for i in range(11):
            place.put('Furniture/Dial', -12.5 + i * 2.5, 16.9, 180)
        place.put('Furniture/Twelve_Bowls', -7, 9, 180)
        for kind, x, z, yaw in (
            ('Buildings/Pipe', 18, 0.9, 180), ('Buildings/Pipe', 14, 0.9, 180), ('Buildings/Pipe', -6, 0.9, 180), ('Buildings/Pipe_Broken', -10, 0.9, 180),
            ('Furniture/Barrel_Rust', -20.6, -2.8, 0), ('Furniture/Barrel_Green', 20.8, -3, 0), ('Furniture/Crate', -14, -3, 20),
            ('Furniture/Locker', -13.2, -12.6, 270), ('Furniture/Shelf', -7, -7.2, 180), ('Furniture/Barrel_Red', 6.9, -12.8, 0),
            ('Furniture/Workbench', 5, -7.4, 180), ('Furniture/Tyres', -6.8, -12.6, 0), ('Ground/Puddle', 16, -10, 30), ('Ground/Puddle', 13.5, -2, 100),
            ('Ground/Puddle', -11, 6.4, 10), ('Ground/Litter_Paper', -3, 6, 40), ('Ground/Litter_Paper', 5, 14, 140), ('Ground/Litter_Scrap', -9, -1.6, 0),
            # The last chair, and what keeps others from standing between it and whoever looks.
            ('Furniture/Chair', 1, 14.35, 180), ('Furniture/Crate', 1, 11, 0),
            ('Furniture/Stove', 12.6, 16.4, 200), ('Furniture/Cupboard', -13, 13, 90), ('Ground/Rubble', 21, -12.6, 30),
        ):
            place.put(kind, x, z, yaw, **({'scale': 0.5} if kind.endswith('Rubble') else {}))

    def draw(self):
        """The picture over the floor: cracks, and what fell from the walls."""
        detail = Detail(8)
        detail.shade(lambda p: grit(p, 8) * (1 - 0.55 * hairlines(p, 8)) * (1 - 0.45 * hairlines(p + 40, 9)))
        detail.pebbles(detail.scattered(40000, lambda p: 0.05 + 0.6 * smoothstep(-1.4, -0.2, self.outside(p)) * smoothstep(0.4, 0.7, patches(p, 0.4, 12, 2))), (0.02, 0.13))
        detail.write(self.name)

    def write(self):
        self.draw()
        place = self.plan()
        write_grass(place, [(TURF, np.zeros((0, 2)))], 1)
        place.write([0, 1.0, 0], pitch=60, distance=29)


dam = Dam()


@model('Ground/Dam', ground=False, shade=False, dust=0)
def _(m):
    fine = axis(-60, -28, 28, 60, 0.4, rim=20)
    lay(m, dam.plan(), dam.tints, fine, fine, (-28, 28, -28, 28))
