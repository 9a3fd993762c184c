"""What is worn below the chin, laid around the same shoulders."""
import numpy as np
from lib.noise import noise, patches, smoothstep
from lib.palette import colour, mix
from . import clay
from .clay import ball, bump, carve, join, rod
from .hair import unit

LOW, HIGH = (-2.45, -1.3, -3.0), (2.45, 1.75, -1.0)


class Bust:
    """Shoulders and what covers them. `pieces` holds points, faces, colours and what each is made of."""

    def __init__(self, face, broad=1.0):
        self.face, self.broad, self.pieces = face, broad * (0.86 if face.woman else 1.0), []
        self.outside = self.body

    def body(self, p):
        q, b = np.concatenate([np.abs(p[..., :1]), p[..., 1:]], -1), self.broad
        thick = 1 + 0.12 * self.face.weight
        neck = 0.42 - (0.07 if self.face.woman else 0) + 0.06 * self.face.weight
        d = rod(p, (0, 0.24, -0.9), (0, 0.36, -2.2), neck, neck * 1.1)
        d = join(d, rod(q, (0.30 * b, 0.42, -2.06), (1.38 * b, 0.44, -2.34), 0.38 * thick, 0.40), 0.42)
        d = join(d, ball(p, (0, 0.34, -3.05), (1.36 * b * thick, 0.80 * thick, 1.18)), 0.3)
        return join(d, rod(q, (1.42 * b, 0.44, -2.42), (1.66 * b * thick, 0.36, -3.6), 0.39), 0.2)

    def add(self, shape, shade, of='Cloth', cell=0.036, low=LOW, high=HIGH, covers=True):
        points, faces = clay.mesh(shape, low, high, cell)
        self.pieces.append((points, faces, shade(points) if callable(shade) else np.tile(shade, (len(points), 1)), of))
        if covers:
            below = self.outside
            self.outside = lambda p: np.minimum(below(p), shape(p))

    def skin(self, head):
        self.add(self.body, lambda p: head.shade(p), 'Skin', 0.045, covers=False)

    @staticmethod
    def folds(p, deep, seed=0):
        """Cloth that is pulled from the shoulders to the middle."""
        pull = np.stack([p[..., 0] * 0.9, p[..., 1] * 1.4, (p[..., 2] + 0.35 * np.abs(p[..., 0])) * 2.6], -1)
        return deep * (noise(pull, 1.5, seed) - 0.5) + 0.35 * deep * (noise(pull, 4.2, seed + 1) - 0.5)

    def shirt(self, shade, neck=0.13, v=0.0, collar=False, seed=0):
        """`neck` is how wide it leaves the throat free, `v` how far it is open."""

        def shape(p):
            d = self.body(p) - 0.085 + self.folds(p, 0.08, seed)
            hole = _throat(p, neck)
            d = hem(d, hole, 0.03 if collar or v else 0.045)
            if v:
                d = carve(d, np.maximum((np.abs(p[..., 0]) - 0.42 * (p[..., 2] + 1.85 + v) / v) * 0.8, p[..., 1] - 0.2), 0.03)
            return d

        self.add(shape, cloth(shade, seed))
        if collar:
            self.collar(np.asarray(shade) * 0.95, height=0.30, wide=0.05, open_=0.16)

    def collar(self, shade, height=0.36, wide=0.10, open_=0.22, thick=0.045, lean=0.30):
        """Stands around the neck, open in front."""

        def shape(p):
            x, y, z = np.moveaxis(p, -1, 0)
            r = np.hypot(x, y - 0.27)
            front = np.clip(-(y - 0.27) / np.maximum(r, 0.05), -1, 1)
            foot = -1.86 - 0.16 * front
            up = z - foot
            ring = np.abs(r - 0.50 - wide + (0.06 if self.face.woman else 0) - lean * np.clip(up, -0.3, 0.5)) - thick
            d = np.maximum(np.maximum(ring, up - height + 0.08 * front), -up - 0.16) * 0.85
            return carve(d, np.maximum((np.abs(x) - open_ - 0.35 * np.clip(up, 0, 1)) * 0.8, y - 0.2), 0.04)

        self.add(shape, cloth(shade, 4), cell=0.03)

    def jacket(self, shade, open_=0.32, collar=True, off=0.21, seed=2, sleeves=True, leather=False):
        """Open in front, wider towards the neck."""

        def shape(p):
            x, y, z = np.moveaxis(p, -1, 0)
            d = self.body(p) - off + self.folds(p, 0.13, seed)
            d = carve(d, d + 0.10, 0.02)
            gap = np.maximum((np.abs(x) - open_ - 0.42 * np.clip(z + 2.7, 0, 1.2)) * 0.85, y - 0.25)
            d = hem(d, gap, 0.035)
            d = carve(d, rod(p, (0, 0.17, -1.0), (0, 0.30, -1.9), 0.62), 0.03)
            if not sleeves:
                d = carve(
                    d,
                    ball(np.concatenate([np.abs(p[..., :1]), p[..., 1:]], -1), (1.78 * self.broad, 0.4, -2.6), (0.62, 0.9, 0.95)),
                    0.03,
                )
            return d

        self.add(shape, cloth(shade, seed), 'Leather' if leather else 'Cloth')
        if collar:
            self.collar(np.asarray(shade) * 0.82, height=0.42, wide=0.17, open_=0.30, lean=0.42)

    def scarf(self, shade, turns=3, thick=0.145, end=True, seed=5, stripes=None):
        shade = np.asarray(shade, float)

        def shape(p):
            x, y, z = np.moveaxis(p, -1, 0)
            a = np.arctan2(x, -(y - 0.22))
            d = np.full(x.shape, 9.0)
            for k in range(turns):
                r = 0.55 + 0.085 * k + 0.03 * np.sin(a * 2 + k * 1.7)
                high = -1.36 - 0.165 * k - 0.10 * np.cos(a) + 0.07 * np.sin(a + k * 2.1)
                across = np.hypot(np.hypot(x / 1.05, y - 0.22) - r, (z - high) / 1.1)
                twist = np.arctan2(z - high, np.hypot(x / 1.05, y - 0.22) - r)
                d = join(d, across - thick * (1 + 0.11 * np.sin(twist * 4 + a * 2.3 + k)), 0.03)
            if end:
                fall = rod(p, (0.24, -0.50, -1.7), (0.36, -0.72, -2.9), 0.20, 0.26, flat=(1, 0.42, 1))
                d = join(d, fall + 0.022 * np.sin(x * 24 + 2 * np.sin(z * 3)), 0.05)
            return d * 0.85

        def paint(p):
            base = cloth(shade, seed)(p)
            if stripes is None:
                return base
            a = np.arctan2(p[:, 0], -(p[:, 1] - 0.22)) + p[:, 2] * (p[:, 2] < -1.9) * 3
            return mix(base, np.asarray(stripes), (np.sin(a * 7) > 0.55)[:, None] * 0.9)

        self.add(shape, paint, 'Wool', cell=0.028)

    def apron(self, shade, seed=7):
        def shape(p):
            x, y, z = np.moveaxis(p, -1, 0)
            d = np.abs(self.body(p) - 0.16 + self.folds(p, 0.06, seed)) - 0.03
            return np.maximum(np.maximum(d, np.abs(x) - 0.70 - 0.10 * (-2.2 - z)), np.maximum(z + 2.06, y - 0.1)) * 0.9

        self.add(shape, cloth(shade, seed), cell=0.03)
        for side in (-1, 1):
            self.strap(
                [(0.58 * side, -0.55, -2.10), (0.54 * side, -0.2, -1.9), (0.50 * side, 0.3, -1.6), (0.36 * side, 0.8, -1.8)],
                np.asarray(shade) * 0.85,
                0.075,
            )

    def strap(self, path, shade, wide=0.09, thick=0.03, of='Leather', studs=None):
        """A band that lies on whatever is worn below it."""
        path = np.asarray(path, float)
        t = np.linspace(0, 1, 40)
        line = np.stack([np.interp(t, np.linspace(0, 1, len(path)), path[:, i]) for i in range(3)], -1)
        for _ in range(3):
            line = clay.settle(self.outside, line, thick, 2)
            line[1:-1] = line[1:-1] * 0.5 + (line[:-2] + line[2:]) * 0.25
        out = clay.slope(self.outside, line, 0.05)
        along = unit(np.gradient(line, axis=0))
        side = unit(np.cross(along, out))
        corner = [(-1, -1), (-1, 0.6), (-0.8, 1), (0.8, 1), (1, 0.6), (1, -1)]
        points = np.stack([line + side * wide * a + out * thick * b for a, b in corner], 1)
        i = np.arange(len(line) * 6).reshape(-1, 6)
        j = np.roll(i, -1, 1)
        faces = np.stack([i[:-1], i[1:], j[1:], j[:-1]], -1).reshape(-1, 4)
        shades = np.asarray(shade) * (0.8 + 0.4 * noise(points.reshape(-1, 3), 6, 3))[:, None]
        self.pieces.append((points.reshape(-1, 3), faces, shades, of))
        if studs is not None:
            for place, way in zip(line[4:-4:4], out[4:-4:4]):
                self.add(
                    lambda p, c=place + way * thick: ball(p, c, 0.045), studs, 'Metal', 0.015, place - 0.12, place + 0.12, False
                )

    def poncho(self, shade, stripe, seed=3):
        shade, stripe = np.asarray(shade), np.asarray(stripe)

        def shape(p):
            x, y, z = np.moveaxis(p, -1, 0)
            a = np.arctan2(x, -(y - 0.3))
            ripple = 0.06 * np.sin(a * 9 + 1.5 * np.sin(z * 2)) * smoothstep(-1.8, -2.8, z)
            d = self.body(p) - 0.16 + ripple + self.folds(p, 0.07, seed)
            return hem(d, rod(p, (0, 0.17, -1.0), (0, 0.28, -1.82), 0.60), 0.05)

        def paint(p):
            far = np.hypot(p[:, 0] * 0.85, p[:, 1] - 0.3) - 0.75 * (p[:, 2] + 1.9)
            lines = np.sin(far * 9.5)
            base = mix(shade, stripe, smoothstep(0.60, 0.68, lines)[:, None])
            base = mix(base, np.array([0.05, 0.045, 0.04]), smoothstep(0.88, 0.95, -lines)[:, None])
            return base * (0.72 + 0.5 * noise(p * (30, 30, 30), 1, 2) * 0.5 + 0.25 * patches(p, 2, seed))[:, None]

        self.add(shape, paint, 'Wool', cell=0.034)
        self.collar(shade * 0.75, height=0.24, wide=0.12, open_=0.0, thick=0.06, lean=0.1)

    def plates(self, shade, seed=4):
        """A breastplate of sheet metal on straps."""

        def shape(p):
            x, y, z = np.moveaxis(p, -1, 0)
            d = np.abs(ball(p, (0, 0.34, -3.05), (1.45 * self.broad, 1.03, 1.35))) - 0.045
            return (
                np.maximum(np.maximum(d, np.abs(x) - 0.92 * self.broad), np.maximum(z + 2.16 + 0.35 * bump(x, 0.35), y + 0.1))
                * 0.8
            )

        for side in (-1, 1):
            self.strap([(0.62 * side, -0.7, -2.5), (0.66 * side, -0.1, -1.9), (0.68 * side, 0.5, -1.7)], colour('#4a3626'), 0.10)
        self.add(shape, rusted(shade, seed), 'Metal', cell=0.03)
        for x in (-0.78, -0.26, 0.26, 0.78):
            spot = clay.settle(shape, np.array([[x * self.broad, -0.75, -2.36 - 0.22 * bump(x, 0.35)]]), 0.0, 5)[0]
            self.add(lambda p, c=spot: ball(p, c, 0.05), np.asarray(shade) * 1.1, 'Metal', 0.016, spot - 0.1, spot + 0.1, False)

    def pad(self, side, shade, seed=6, spikes=False):
        centre = np.array([1.50 * self.broad * side, 0.38, -2.42])

        def shape(p):
            d = np.abs(ball(p, centre, (0.60, 0.66, 0.62))) - 0.04
            d = np.maximum(d, -(p[..., 2] - centre[2] + 0.16 - 0.5 * (p[..., 0] - centre[0]) * side * -1))
            ridge = np.abs(ball(p, centre, (0.66, 0.72, 0.68))) - 0.03
            return np.minimum(d, np.maximum(ridge, np.abs(p[..., 2] - centre[2] - 0.2) - 0.05)) * 0.9

        self.add(shape, rusted(shade, seed), 'Metal', cell=0.03, covers=False)
        for a in (-0.9, -0.1, 0.7):
            spot = centre + np.array([side * np.cos(a * 0.9) * 0.34, -0.52 + abs(a) * 0.1, 0.26 + 0.12 * np.cos(a)]) * (1, 1, 1)
            spot = clay.settle(lambda p: ball(p, centre, (0.64, 0.70, 0.66)), spot[None], 0.0, 4)[0]
            tip = spot + unit(spot - centre) * (0.34 if spikes else 0.03)
            self.add(
                lambda p, s=spot, t=tip: rod(p, s, t, 0.07 if spikes else 0.055, 0.012 if spikes else 0.05),
                np.asarray(shade) * 1.15,
                'Metal',
                0.02,
                np.minimum(spot, tip) - 0.15,
                np.maximum(spot, tip) + 0.15,
                False,
            )


def _throat(p, neck):
    """What lies above the neckline, which sinks to the front."""
    x, y, z = np.moveaxis(p, -1, 0)
    r = np.hypot(x, y - 0.3)
    return np.maximum(-1.66 - 1.1 * neck + 0.22 * (y - 0.3) / np.maximum(r, 0.3) - z, r - 0.95)


def hem(cloth_, hole, thick):
    """Cuts a hole and rolls the cloth over along its edge."""
    return np.minimum(carve(cloth_, hole, 0.02), np.hypot(cloth_, hole) - thick)


def cloth(shade, seed=0):
    """Faded in patches, with a fine weave."""
    shade = np.asarray(shade, float)
    return lambda p: shade * (0.72 + 0.42 * patches(p, 1.5, seed, 3) + 0.16 * noise(p, 34, seed))[:, None]


def rusted(shade, seed=0, much=0.5):
    shade = np.asarray(shade, float)

    def paint(p):
        rust = smoothstep(1 - much, 1.04 - much, patches(p, 2.1, seed, 4))[:, None]
        worn = shade * (0.8 + 0.4 * patches(p, 3, seed + 3))[:, None]
        return mix(worn, colour('#7a3f22') * (0.6 + 0.8 * noise(p, 12, seed))[:, None], rust * 0.9)

    return paint


def armour(bust):
    bust.shirt(colour('#47525a'), neck=0.06)
    bust.collar(colour('#3f4a52'), height=0.30, wide=0.07)
    bust.plates(colour('#8d8b80'))
    for side in (-1, 1):
        bust.pad(side, colour('#93a0a0'))


def wear_armour(s):
    armour(s.bust)


def wear_poncho(s):
    s.bust.poncho(colour('#8c3a2c'), colour('#d0ae62'))
