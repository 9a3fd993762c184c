"""Hair that is combed: a few hundred guides run over the head, and thin strands follow each of them."""
from dataclasses import dataclass
import numpy as np
from lib.noise import smoothstep
from lib.palette import mix
from . import clay
from .head import MOUTH

SIDES = 4


def unit(v):
    return v / np.maximum(np.linalg.norm(v, axis=-1, keepdims=True), 1e-9)


def tubes(paths, radius, shades):
    """Points, faces and colours of strands; `paths` and `shades` hold a row for each strand, `radius` one for each or for all."""
    paths = np.asarray(paths, float)
    count, length, _ = paths.shape
    along = unit(np.gradient(paths, axis=1))
    side = unit(np.cross(along, np.array([0.31, 0.9, 0.29])))
    other = np.cross(along, side)
    a = np.arange(SIDES) * 2 * np.pi / SIDES
    ring = side[:, :, None] * np.cos(a)[:, None] + other[:, :, None] * np.sin(a)[:, None]
    radius = np.broadcast_to(np.asarray(radius, float), (count, length))
    points = paths[:, :, None] + ring * radius[:, :, None, None]
    i = np.arange(count * length * SIDES).reshape(count, length, SIDES)
    j = np.roll(i, -1, 2)
    faces = np.stack([i[:, :-1], j[:, :-1], j[:, 1:], i[:, 1:]], -1).reshape(-1, 4)
    shades = np.broadcast_to(shades, (count, length, 3))
    return points.reshape(-1, 3), faces, np.repeat(shades.reshape(-1, 3), SIDES, 0)


@dataclass
class Style:
    """How a patch of hair is combed and cut."""

    length: float = 0.5
    lift: float = 0.07  # how far it stands off the head
    thick: float = 0.012
    guides: int = 300
    strands: int = 24
    spread: float = 0.075  # of the strands of one lock
    clump: float = 0.6  # how much they meet at its end
    weight: float = 0.25  # how soon it hangs
    curl: float = 0.0
    waves: float = 3.0
    mess: float = 0.10
    steps: int = 10


class Groom:
    """Combs one head. What is grown is kept in `pieces`, ready to be shown."""

    def __init__(self, head, points, shade, seed=1):
        self.head, self.points, self.shade = head, points, np.asarray(shade, float)
        self.random = np.random.default_rng(seed)
        self.pieces = []
        self.under = head.flesh
        self.free = np.ones(len(points))

    def hide(self, shape):
        """Nothing grows below a hat."""
        self.free = self.free * (shape(self.points) > 0.01)

    def grow(self, where, comb, style, cut=None, coat=None):
        """`where` tells for points how likely hair grows there, `comb` which way it goes, `cut` how much of the length is left, `coat` its colour."""
        odds = np.clip(where(self.points), 0, 1) * self.free
        if odds.sum() < 1:
            return
        random = self.random
        roots = self.points[random.choice(len(self.points), style.guides, p=odds / odds.sum())]
        left = 1.0 if cut is None else cut(roots)
        lengths = style.length * random.uniform(0.82, 1.12, (style.guides, 1)) * np.reshape(left, (-1, 1))
        step = lengths / (style.steps - 1)
        p, path, v = roots, [roots], unit(comb(roots) + random.normal(0, style.mess, roots.shape))
        for i in range(1, style.steps):
            t = i / (style.steps - 1)
            v = unit(v * 0.45 + comb(p) * 0.55 * (1 - style.weight * t) + np.array([0, 0, -1.0]) * style.weight * t)
            p = p + v * step
            away = self.under(p)
            height = style.lift * left * np.sin(np.pi * min(0.15 + t, 0.62))
            # Hair lies on what is below it and hangs free beyond.
            push = np.clip(height - away, -0.6 * step[:, 0], None) * np.where(away > 0.28, 0, 1)
            p = p + clay.slope(self.under, p) * push[:, None]
            path.append(p)
        guides = np.stack(path, 1)
        if style.curl:
            t = np.linspace(0, 1, style.steps)[None, :, None]
            side = unit(np.cross(np.gradient(guides, axis=1), np.array([0.2, 1, 0.1])))
            phase = random.uniform(0, 6.28, (style.guides, 1, 1))
            guides = guides + side * np.sin(t * style.waves * 6.28 + phase) * style.curl * t
        self.follow(guides, style, None if coat is None else coat(roots), 0.3 + 0.7 * np.reshape(left, (-1, 1, 1, 1)))

    def follow(self, guides, style, shade=None, narrow=1.0):
        """Strands around guides."""
        random, count = self.random, len(guides)
        n, t = style.strands, np.linspace(0, 1, guides.shape[1])[None, None, :, None]
        off = random.normal(0, style.spread * 0.5, (count, n, 1, 3)) * narrow
        wild = random.normal(0, style.spread * 0.16, (count, n, 1, 3)) * t * t * narrow
        paths = guides[:, None] + off * (1 - style.clump * t) + wild
        paths = paths.reshape(-1, guides.shape[1], 3)
        taper = np.linspace(0, 1, guides.shape[1])
        radius = style.thick * (1 - 0.8 * taper**2.5) * random.uniform(0.7, 1.25, (len(paths), 1))
        base = np.reshape(self.shade if shade is None else shade, (-1, 1, 1, 3))
        lock = random.uniform(0.72, 1.28, (count, 1, 1, 1)) * random.uniform(0.82, 1.2, (count, n, 1, 1))
        shades = (base * lock).reshape(-1, 1, 3) * (0.62 + 0.5 * taper)[None, :, None]
        self.pieces.append(tubes(paths, radius, shades))

    # Where hair grows.

    def scalp(self, receding=0.0, low=-0.62, sides=0.0):
        """The line runs from the forehead round the ears to the neck."""

        def where(p):
            a = np.abs(np.arctan2(p[..., 0], -(p[..., 1] - 0.1)))
            line = np.interp(
                a,
                [0, 0.35, 0.62, 0.95, 1.25, 1.45, 1.75, 2.1, 3.2],
                [
                    0.70 + 0.22 * receding,
                    0.70 + 0.40 * receding,
                    0.58 + 0.30 * receding,
                    0.34,
                    0.06 + sides,
                    0.20 + sides,
                    0.22,
                    low * 0.7,
                    low,
                ],
            )
            return smoothstep(line - 0.03, line + 0.04, p[..., 2])

        return where

    # Which way it is combed.

    @staticmethod
    def away_from(point, down=0.35):
        """From the crown to all sides."""
        point = np.asarray(point, float)
        return lambda p: unit(unit(p - point) + np.array([0, 0, -down]))

    @staticmethod
    def towards(point):
        point = np.asarray(point, float)
        return lambda p: unit(point - p)

    @staticmethod
    def parted(x=0.0, back=0.35, down=0.7):
        """To both sides of a line."""

        def comb(p):
            side = np.tanh((p[..., 0] - x) * 9)
            return unit(np.stack([side * (0.35 + 0.6 * smoothstep(0.2, 0.9, p[..., 2])), 0 * side + back, 0 * side - down], -1))

        return comb

    @staticmethod
    def along(x, y, z):
        v = unit(np.array([x, y, z], float))
        return lambda p: np.broadcast_to(v, p.shape)

    # What is made of hair.

    def tail(self, path, thick=0.14, style=None):
        """A bundle along a path."""
        style = style or Style(strands=1, thick=0.016, spread=0)
        path = np.asarray(path, float)
        t = np.linspace(0, 1, 12)
        line = np.stack([np.interp(t, np.linspace(0, 1, len(path)), path[:, i]) for i in range(3)], -1)
        count = 420
        off = self.random.normal(0, 0.5, (count, 1, 3))
        width = thick * np.interp(t, [0, 0.12, 0.45, 0.8, 1], [0.45, 0.8, 1, 0.75, 0.3])[None, :, None]
        self.follow(line + off * width + self.random.normal(0, 0.012, (count, 12, 3)), style)

    def braid(self, path, thick=0.105):
        """Three bundles that cross."""
        path = np.asarray(path, float)
        t = np.linspace(0, 1, 64)
        line = np.stack([np.interp(t, np.linspace(0, 1, len(path)), path[:, i]) for i in range(3)], -1)
        along = unit(np.gradient(line, axis=0))
        side = unit(np.cross(along, np.array([0, 1.0, 0])))
        front = np.cross(side, along)
        narrow = np.interp(t, [0, 0.1, 0.75, 0.9, 1], [0.8, 1, 0.85, 0.5, 0.7])[:, None]
        length = np.linalg.norm(np.diff(path, axis=0), axis=-1).sum()
        for k in range(3):
            a = t[:, None] * length * 7.5 + k * 2 * np.pi / 3
            rope = line + (side * np.sin(a) * 0.62 + front * np.sin(2 * a) * 0.36) * thick * narrow
            off = self.random.normal(0, 1, (46, 1, 3))
            off = unit(off) * self.random.uniform(0.2, 1, (46, 1, 1)) ** 0.5 * thick * 0.52
            self.follow(rope + off * narrow[None], Style(strands=1, thick=0.013, spread=0))

    def bun(self, centre, radius):
        """Wound hair."""
        centre, n = np.asarray(centre, float), 420
        axis = unit(self.random.normal(0, 0.35, (n, 3)) + np.array([0, -0.5, 0.9]))
        one = unit(np.cross(axis, np.array([1.0, 0.1, 0])))
        two = np.cross(axis, one)
        a = np.linspace(0, 2.4, 12)[None, :, None] + self.random.uniform(0, 6.28, (n, 1, 1))
        high = self.random.uniform(-0.85, 0.85, (n, 1, 1))
        ring = (one[:, None] * np.cos(a) + two[:, None] * np.sin(a)) * np.sqrt(1 - high**2) + axis[:, None] * high
        self.follow(
            centre + ring * np.asarray(radius, float) * self.random.uniform(0.93, 1.03, (n, 1, 1)),
            Style(strands=1, thick=0.019, spread=0),
        )

    # On the face.

    def brows(self, shade, thick=1.0):
        f = self.head.face
        raised, angry = f.brows
        n, random = 330, self.random
        t = random.uniform(0, 1, n)
        side = np.where(np.arange(n) % 2, 1, -1)
        x = 0.115 + 0.044 * f.apart + 0.40 * t
        z = 0.205 + 0.075 * np.sin(t * 2.3) - 0.035 * t + 0.07 * raised + (angry + 0.15) * (0.10 * t - 0.065) - 0.05 * f.age * t
        wide = (0.024 if f.woman else 0.037) * thick * (1 + 0.75 * f.bushy) * (1 - 0.55 * t)
        z = z + random.uniform(-1, 1, n) * wide
        start = clay.settle(self.head.flesh, np.stack([x * side, -0.95 + 0.5 * x**2, z], -1), 0.0, 4)
        flow = unit(np.stack([side * (0.55 + 0.5 * t), 0.55 * x, 0.55 - 0.95 * t], -1))
        path = [start]
        for i in range(4):
            path.append(clay.settle(self.head.flesh, path[-1] + flow * 0.034, 0.020 + 0.004 * i, 1))
        kept, self.shade = self.shade, np.asarray(shade, float)
        self.follow(np.stack(path, 1), Style(strands=3, spread=0.020, thick=0.0075 * (1 + 0.35 * f.bushy), clump=0.3))
        self.shade = kept

    def lashes(self, shade):
        f, eye, size = self.head.face, self.head.eye, self.head.eye_size
        for side in (-1, 1):
            x = np.linspace(-1.0, 1.02, 15) * size
            grid = np.linspace(-0.2, 0.8, 160) * size
            open_ = self.head._opening((eye[0] + x)[:, None], (eye[2] + grid)[None])
            z = np.array([grid[row < 0].max() if (row < 0).any() else grid[row.argmin()] for row in open_])
            y = -np.sqrt(np.maximum((size + 0.022) ** 2 - x**2 - z**2, 1e-4))
            line = eye * (side, 1, 1) + np.stack([x * side, y, z], -1)
            radius = (0.013 if f.woman else 0.008) * np.sin(np.linspace(0.35, 2.9, 15)) ** 0.5
            self.pieces.append(tubes(line[None], radius[None], np.asarray(shade)))
            if f.woman:
                out = unit(np.stack([x * side * 0.9, y * 1.3, 0 * z + 0.10], -1))[5:]
                lash = line[5:, None] + out[:, None] * (np.linspace(0, 1, 4) * 0.055)[None, :, None]
                lash[..., 2] += np.linspace(0, 1, 4) ** 2 * 0.03
                self.pieces.append(tubes(lash, np.linspace(0.006, 0.002, 4)[None], np.asarray(shade)))

    def beard(self, length, chin_only=False, sides_only=False):
        head = self.head
        # Skin that shows between the hairs is as dark as they are.
        head.face.stubble = 1.4

        def where(p):
            ax, z = np.abs(p[..., 0]), p[..., 2]
            grown = head.beard_area(p) * smoothstep(-1.22, -1.12, z) * np.where((ax < 0.3) & (z > MOUTH), 0, 1)
            if chin_only:
                grown = grown * smoothstep(0.36, 0.22, ax)
            return grown * smoothstep(0.36, 0.46, ax) if sides_only else grown

        def comb(p):
            flat = 0 * p[..., 0]
            return unit(np.stack([0.30 * p[..., 0] * (1 - 1.6 * smoothstep(-0.9, -1.5, p[..., 2])), flat - 0.22, flat - 1], -1))

        short = np.clip(length / 0.4, 0.4, 1)
        style = Style(
            length=length,
            lift=0.03 + 0.11 * length,
            thick=0.010 + 0.002 * short,
            spread=0.08 * short,
            clump=0.75,
            weight=0.3,
            mess=0.10,
            steps=8,
        )
        style.guides, style.strands = int(440 / short), 15
        # Short on the cheeks, long at the chin.
        self.grow(where, comb, style, lambda p: 0.26 + 0.74 * smoothstep(-0.15, -0.8, p[:, 2]))

    def moustache(self, length=0.30, droop=0.5):
        def where(p):
            x, z = np.abs(p[..., 0]), p[..., 2]
            return (x > 0.02) * (x < 0.24) * (z > MOUTH + 0.085) * (z < MOUTH + 0.165) * (p[..., 1] < -0.7)

        def comb(p):
            side = np.sign(p[..., 0])
            return unit(np.stack([side, 0.45 * np.abs(p[..., 0]) / 0.2 - 0.12, -0.25 - droop * np.abs(p[..., 0]) / 0.2], -1))

        self.grow(
            where,
            comb,
            Style(
                length=length,
                lift=0.05,
                guides=90,
                strands=17,
                thick=0.011,
                spread=0.04,
                clump=0.6,
                weight=0.1,
                mess=0.07,
                steps=8,
            ),
        )
