"""A head with sliders. One unit is a hand's breadth: the face is 1.5 wide, the eyes look along -y from a height of 0."""
from dataclasses import dataclass
import numpy as np
from lib.noise import noise, patches, smoothstep
from lib.palette import colour, mix
from . import clay
from .clay import ball, bump, carve, join, rod

EYE = np.array([0.315, -0.675, 0.02])
EYE_SIZE = 0.168
MOUTH = -0.655
SKINS = [colour(c) for c in ('#dcb394', '#c99a78', '#a87450', '#8f6144', '#7a4f36')]


@dataclass
class Face:
    """Sliders run from -1 to 1 where nothing else is said; 0 is an ordinary face."""

    skin: int = 2
    woman: bool = False
    age: float = 0.2  # 0 is twenty, 1 is seventy
    weight: float = 0.0
    long: float = 0.0
    jaw: float = 0.0
    chin: float = 0.0
    cheekbones: float = 0.0
    ridge: float = 0.0  # over the eyes
    nose: float = 0.0
    nose_width: float = 0.0
    hook: float = 0.0  # below zero it turns up
    lips: float = 0.0
    mouth: float = 0.0  # its width
    smile: float = 0.0
    smirk: float = 0.0  # one corner only, above zero the one that is seen
    eyes: float = 0.0  # their size
    apart: float = 0.0  # how far they stand from each other
    slant: float = 0.0
    lids: float = 0.0  # half closed at 1, wide open at -1
    ears: float = 0.0
    gaze: tuple = (0.0, 0.0)
    iris: str = '#5a4632'
    brows: tuple = (0.0, 0.0)  # raised, angry
    bushy: float = 0.0  # the brows
    stubble: float = 0.0
    freckles: float = 0.0
    scar: tuple = ()  # from x, z to x, z, seen from the front
    grime: float = 0.0
    seed: int = 0


class Head:
    def __init__(self, face):
        self.face = face
        self.eye = EYE * (1 + 0.04 * face.weight + 0.14 * face.apart, 1, 1)
        self.eye_size = EYE_SIZE * (1 + 0.17 * face.eyes + (0.07 if face.woman else 0))

    def _corners(self, x):
        """How much higher the mouth is to the side than in its middle."""
        f = self.face
        up = f.smile + np.clip(-f.smirk * np.tanh(x * 8), 0, None)
        return 0.115 * up * np.clip(np.abs(x) / 0.24, 0, 1.5) ** 2 + 0.006 * np.clip(np.abs(x) / 0.2, 0, 1.5) ** 2

    def _lips(self, p):
        f = self.face
        x = np.abs(p[..., 0])
        q = p - np.stack([0 * x, 0 * x, self._corners(p[..., 0])], -1)
        q[..., 1] -= (0.7 + 0.5 * max(f.smile, 0)) * np.minimum(x, 0.4) ** 2
        wide = (0.250 + 0.04 * f.mouth + 0.07 * max(f.smile, 0)) * (0.92 if f.woman else 1)
        full = (1 + 0.35 * f.lips) * (1.22 if f.woman else 1) * (1 - 0.3 * f.age)
        bow = 0.016 * bump(x - 0.055, 0.04) - 0.010 * bump(x, 0.03)
        upper = ball(q - np.stack([0 * x, 0 * x, bow], -1), (0, -0.895, MOUTH + 0.036 * full), (wide, 0.060, 0.042 * full))
        lower = ball(q, (0, -0.895, MOUTH - 0.048 * full), (wide * 0.84, 0.066, 0.054 * full))
        slit = ball(q, (0, -0.98, MOUTH), (wide * 1.08, 0.12, 0.011))
        return upper, lower, slit

    def _opening(self, x, z):
        """Below zero between the lids."""
        f, size = self.face, self.eye_size
        x, z = (x - self.eye[0]) / size, (z - self.eye[2]) / size - 0.22 * f.slant * (x - self.eye[0]) / size
        side = np.clip(1 - (x / 1.06) ** 2, -1, 1)
        top = 0.50 - 0.36 * f.lids - 0.08 * f.age
        low = 0.42 - 0.12 * f.lids - 0.16 * max(f.smile, 0)
        lean = 0.10 * x
        return np.maximum(z - lean - top * side, -z + lean - low * side) * size * 0.8

    def flesh(self, p):
        """The head without its eyes."""
        f, (x, y, z) = self.face, np.moveaxis(p, -1, 0)
        # What is longer below the eyes is stretched first, so that all that follows stays in its place.
        stretch = 1 + 0.11 * f.long - (0.03 if f.woman else 0)
        p = np.stack([x, y, np.where(z < 0, z / stretch, z)], -1)
        z = p[..., 2]
        ax = np.abs(x)
        q = np.stack([ax, y, z], -1)
        soft = 0.8 if f.woman else 1.0
        wide = 1 + 0.15 * f.weight
        d = ball(p, (0, 0.13, 0.36), (0.755, 0.92, 0.78))
        d = join(d, ball(p, (0, -0.02, -0.16), (0.70 * wide, 0.66, 0.72)), 0.15)
        d = join(d, ball(p, (0, -0.27, -0.28), (0.60 * wide, 0.575, 0.80)), 0.18)
        jaw = 0.475 + 0.09 * f.jaw + 0.09 * f.weight - (0.075 if f.woman else 0)
        d = join(d, rod(q, (jaw, -0.02, -0.52), (0.17 + 0.05 * f.jaw, -0.62, -0.94), 0.155, 0.14), 0.20)
        d = join(
            d, ball(q, (0.035 + 0.06 * max(f.jaw, 0), -0.74 - 0.10 * f.chin, -1.0 - 0.04 * f.chin), (0.16, 0.14, 0.13)), 0.14
        )
        bones = 0.5 + 0.5 * f.cheekbones
        d = join(d, ball(q, (0.47, -0.51 - 0.02 * f.cheekbones, -0.19), (0.17, 0.17 + 0.04 * bones, 0.12 + 0.02 * bones)), 0.16)
        cheek = 0.02 + 0.08 * f.weight - 0.035 * f.age * (1 - max(f.weight, 0)) + (0.012 if f.woman else 0)
        d = d - cheek * bump(np.linalg.norm((q - (0.48, -0.5, -0.52)) / (0.22, 0.5, 0.24), axis=-1), 1)
        heavy = 0.085 + 0.03 * f.ridge - (0.038 if f.woman else 0)
        d = join(d, rod(q, (0.10, -0.765, 0.19), (0.50, -0.53, 0.19), heavy, heavy * 0.55), 0.16)
        d = carve(d, ball(q, (0.335 + 0.044 * f.apart, -0.99, 0.015), (0.20, 0.205, 0.125)), 0.13)
        d = join(d, ball(p, (0, -0.655, -0.64), (0.33, 0.245, 0.25)), 0.16)
        d = self._add_nose(d, q)
        upper, lower, slit = self._lips(np.stack([x, y, z], -1))
        d = join(join(d, upper, 0.035), lower, 0.035)
        d = carve(d, slit, 0.022)
        d = d + 0.020 * bump(np.hypot(x, (z - MOUTH + 0.17) / 0.6), 0.14) * (y < -0.5)  # under the lower lip
        d = d + 0.010 * bump(x, 0.03) * bump(z - MOUTH - 0.13, 0.06) * (y < -0.5)
        d = self._add_age(d, ax, y, z)
        d = self._add_lids(d, q)
        d = self._add_ears(d, q)
        neck = 0.40 - (0.075 if f.woman else 0) + 0.06 * f.weight
        d = join(d, rod(p, (0, 0.20, -0.70), (0, 0.36, -2.2), neck, neck * 1.08), 0.16)
        if not f.woman:
            d = join(d, rod(q, (0.42, 0.22, -0.55), (0.11, -0.08, -1.75), 0.07), 0.12)
            d = join(d, ball(p, (0, -0.13, -1.33), (0.06, 0.09, 0.10)), 0.10)
        return d

    def _add_nose(self, d, q):
        f = self.face
        big = 1 + 0.34 * f.nose - (0.20 if f.woman else 0)
        tip = np.array([0, -0.93 - 0.165 * big, -0.36 - 0.035 * f.nose - 0.05 * f.hook])
        middle = (np.array([0, -0.80, 0.13]) + tip) / 2 + (0, -0.02 - 0.055 * f.hook, 0.03)
        thick = 1 + 0.36 * f.nose_width
        d = join(d, rod(q, (0, -0.775, 0.17), middle, 0.062 * thick, 0.068 * thick), 0.075)
        d = join(d, rod(q, middle, tip, 0.068 * thick, 0.088 * thick * big**0.5), 0.06)
        wing = (0.105 * thick, tip[1] + 0.135, tip[2] - 0.035)
        d = join(d, ball(q, wing, (0.070 * thick, 0.10, 0.068)), 0.045)
        return carve(d, ball(q, (0.058 * thick, tip[1] + 0.09, tip[2] - 0.105), (0.036, 0.065, 0.045)), 0.03)

    def _add_lids(self, d, q):
        size = self.eye_size
        lid = np.linalg.norm(q - self.eye, axis=-1) - size - 0.026
        d = join(d, lid, 0.055)
        hole = np.maximum(self._opening(q[..., 0], q[..., 2]), q[..., 1] - self.eye[1])
        return carve(d, hole, 0.014)

    def _add_ears(self, d, q):
        size = 1 + 0.16 * self.face.ears + 0.10 * self.face.age
        e = q - (0.735, 0.04, -0.10)
        # They stand away from the head towards the back and lean back at the top.
        out, back = np.array([0.95, -0.31]), np.array([0.31, 0.95])
        e = np.stack([e[..., 0] * out[0] + e[..., 1] * out[1], e[..., 0] * back[0] + e[..., 1] * back[1], e[..., 2]], -1)
        e[..., 1] -= 0.22 * e[..., 2]
        e = e / size
        ear = ball(e, (0.02, 0.09, 0.02), (0.055, 0.155, 0.25))
        ear = join(ear, ball(e, (0.01, 0.03, -0.20), (0.045, 0.07, 0.09)), 0.05)
        ear = carve(ear, ball(e, (0.085, 0.08, 0.04), (0.062, 0.105, 0.175)), 0.03)
        ear = join(ear, ball(e, (0.02, 0.10, 0.0), (0.035, 0.03, 0.13)), 0.03)
        return join(d, ear * size, 0.035)

    def _add_age(self, d, ax, y, z):
        f, front = self.face, smoothstep(-0.15, -0.5, y)
        age = f.age
        smile = max(f.smile, 0) + 0.5 * abs(f.smirk)

        def crease(a, b, reach):
            a, b = np.array(a, float), np.array(b, float)
            s = np.stack([ax, z], -1)
            t = np.clip((s - a) @ (b - a) / ((b - a) @ (b - a)), 0, 1)
            away = s - a - t[..., None] * (b - a)
            return np.linalg.norm(away, axis=-1), away[..., 0], np.sin(np.pi * np.clip(t * 0.9 + 0.05, 0, 1)) * bump(0, reach)

        away, side, along = crease((0.175, -0.37), (0.35 + 0.02 * smile, -0.72), 0.02)
        deep = 0.55 * age + 0.30 * smile + 0.08
        d = d + front * deep * along * (0.050 * bump(away, 0.028) - 0.035 * bump(side - 0.07, 0.07) * bump(away, 0.13))
        away, side, along = crease((0.29, -0.76), (0.30, -0.93), 0.02)
        d = d + front * 0.030 * max(age - 0.35, 0) * 1.5 * along * bump(away, 0.025)
        # Bags under the eyes, crow's feet, furrows on the forehead and between the brows.
        bag = np.hypot((ax - self.eye[0]) / 1.25, z - self.eye[2]) - self.eye_size * 1.45
        d = d + front * age * 0.030 * bump(bag, 0.018) * (z < -0.02)
        feet = np.sin(np.arctan2(z - self.eye[2], ax - 0.42) * 13)
        d = d + (0.25 * smile + age) * 0.010 * feet * bump(np.hypot(ax - 0.61, z - self.eye[2]), 0.10) * smoothstep(0, -0.3, y)
        lines = np.sin((z + 0.05 * np.cos(ax * 7)) * 62) * bump(z - 0.47, 0.13) * smoothstep(0.5, 0.2, ax)
        d = d + front * (0.7 * max(age - 0.2, 0) + 0.35 * max(f.brows[0], 0)) * 0.016 * lines
        d = d + front * (0.6 * age + 0.7 * max(f.brows[1], 0)) * 0.026 * bump(ax - 0.045, 0.014) * bump(z - 0.23, 0.08)
        return d - 0.05 * max(age - 0.5, 0) * bump(
            np.linalg.norm(np.stack([ax - 0.40, (y + 0.5) / 2, z + 0.84], -1), axis=-1), 0.13
        )

    def shade(self, p, hair=None, scalp=None):
        """Skin with blood in nose, cheeks, ears and lips."""
        f, x, y, z = self.face, p[:, 0], p[:, 1], p[:, 2]
        ax, front = np.abs(x), smoothstep(-0.2, -0.5, y)
        base = SKINS[f.skin - 1]
        shade = base * (0.90 + 0.20 * patches(p, 3.2, f.seed, 3))[:, None]
        warm = base * (1.08, 0.66, 0.58)
        nose = bump(np.linalg.norm((p - (0, -1.08, -0.36)) / (0.17, 0.25, 0.13), axis=-1), 1)
        cheek = bump(np.hypot(ax - 0.47, z + 0.26), 0.19) * front
        ears = smoothstep(0.74, 0.86, ax) * bump(z + 0.1, 0.4)
        blush = np.maximum.reduce([nose * 0.55, cheek * 0.45, ears * 0.5, bump(np.hypot(ax, z + 0.98), 0.15) * 0.25 * front])
        shade = mix(shade, warm, (blush * (0.75 + 0.5 * noise(p, 9, f.seed)))[:, None])
        socket = bump(np.hypot((ax - self.eye[0]) / 1.25, z - self.eye[2]), 0.20) * front
        shade = shade * (1 - (0.20 + 0.18 * f.age) * socket[:, None] * (0.7, 1, 0.95))
        stretch = 1 + 0.11 * f.long - (0.03 if f.woman else 0)
        upper, lower, _ = self._lips(p / np.where(p[:, 2:] < 0, (1, 1, stretch), 1))
        lips = smoothstep(0.012, -0.006, np.minimum(upper, lower)) * front
        red = base * ((1.0, 0.50, 0.48) if f.woman else (0.92, 0.60, 0.55))
        shade = mix(shade, red, (lips * 0.85)[:, None])
        if f.freckles:
            dots = smoothstep(0.70, 0.80, noise(p, 26, f.seed + 3)) * bump(np.hypot(ax / 1.9, z + 0.2), 0.27) * front
            shade = shade * (1 - f.freckles * 0.45 * dots[:, None] * (0.7, 1, 1.1))
        if f.stubble:
            grown = self.beard_area(p) * (0.65 + 0.35 * noise(p, 55, f.seed + 5)) * (1 - lips)
            shade = mix(
                shade, (hair if hair is not None else base * 0.3) * 0.8 + base * 0.12, (f.stubble * 0.62 * grown)[:, None]
            )
        if f.scar:
            a, b = np.array(f.scar[:2]), np.array(f.scar[2:])
            s = np.stack([x, z], -1)
            t = np.clip((s - a) @ (b - a) / ((b - a) @ (b - a)), 0, 1)
            cut = bump(np.linalg.norm(s - a - t[:, None] * (b - a), axis=-1), 0.017 * 1) * front
            shade = mix(shade, base * (1.35, 0.95, 0.92) + 0.04, (0.9 * cut)[:, None])
        if f.grime:
            dirt = smoothstep(0.55, 0.72, patches(p, 2.4, f.seed + 9, 3))
            shade = shade * (1 - 0.5 * f.grime * dirt[:, None])
        if scalp is not None:
            shade = mix(shade, hair * 0.55, scalp[:, None])
        return shade

    def beard_area(self, p):
        """Where a beard grows, from 0 to 1."""
        ax, y, z = np.abs(p[..., 0]), p[..., 1], p[..., 2]
        top = -0.47 + 0.40 * smoothstep(0.28, 0.74, ax)
        cheek = smoothstep(top + 0.05, top - 0.08, z) * smoothstep(0.22, 0.02, y)
        mouth = smoothstep(0.12, 0.07, np.abs(z - MOUTH)) * smoothstep(0.32, 0.25, ax)
        return cheek * (1 - mouth) * smoothstep(-1.5, -1.2, z)

    def eyeballs(self):
        """Points, faces and colours of both eyes."""
        f = self.face
        a, b = np.meshgrid(np.linspace(0, np.pi, 72), np.linspace(0, 2 * np.pi, 64, endpoint=False), indexing='ij')
        ring = np.stack([np.sin(a) * np.cos(b), -np.cos(a), np.sin(a) * np.sin(b)], -1).reshape(-1, 3)
        n, k = a.shape
        i = np.arange(n * k).reshape(n, k)
        nxt = np.roll(i, -1, 1)
        quads = np.stack([i[:-1], i[1:], nxt[1:], nxt[:-1]], -1).reshape(-1, 4)
        angle, around = a.ravel(), b.ravel()
        white = np.tile(colour('#d3c9b6'), (len(ring), 1)) * (1 - 0.25 * smoothstep(0.6, 1.2, angle))[:, None] * (1, 0.94, 0.9)
        rays = 0.75 + 0.5 * noise(np.stack([np.cos(around) * 9, np.sin(around) * 9, angle * 3], -1), 1, f.seed)
        iris = colour(f.iris) * (rays * (0.75 + 0.75 * smoothstep(0.9, -0.9, np.sin(around))))[:, None]
        shade = mix(white, iris, smoothstep(0.56, 0.52, angle)[:, None])
        shade = shade * (1 - 0.75 * bump(angle - 0.53, 0.04))[:, None]
        shade = mix(shade, np.full(3, 0.004), smoothstep(0.25, 0.22, angle)[:, None])
        points, faces, shades = [], [], []
        yaw, pitch = f.gaze
        for side in (-1, 1):
            toward = yaw - side * 0.03
            turned = ring.copy()
            c, s = np.cos(pitch), np.sin(pitch)
            turned[:, 1], turned[:, 2] = ring[:, 1] * c + ring[:, 2] * s, ring[:, 2] * c - ring[:, 1] * s
            c, s = np.cos(toward), np.sin(toward)
            turned[:, 0], turned[:, 1] = turned[:, 0] * c - turned[:, 1] * s, turned[:, 1] * c + turned[:, 0] * s
            faces.append(quads + len(ring) * len(points))
            points.append(turned * self.eye_size + self.eye * (side, 1, 1))
            shades.append(shade)
        return np.concatenate(points), np.concatenate(faces), np.concatenate(shades)

    def mesh(self, cell=0.018):
        return clay.mesh(self.flesh, (-1.05, -1.35, -1.9), (1.05, 1.2, 1.3), cell)
