"""The dog and the wolf: one build, two characters."""
import math
import numpy as np
from lib.noise import noise, smoothstep
from lib.palette import DARK, TEAL, colour, mix
from lib.rig import Figure, chain, rigid
from lib.shapes import ball, box, loft, tube
from lib.space import move, scale, turn
from .skeleton import CANINE, PREFIX

MIRROR = scale(-1, 1, 1)


def _trunk(points):
    return chain(CANINE, [PREFIX + n for n in ('Hips', 'Spine', 'Spine1', 'Neck')], 0.16)(points)


class Beast(Figure):
    def __init__(self, name, coat, belly, lean=1.0, mane=0.0, ears='up', muzzle=1.0, legs=None):
        super().__init__(name, CANINE)
        self.coat, self.belly, self.lean, self.mane, self.ears, self.muzzle = (
            colour(coat),
            colour(belly),
            lean,
            mane,
            ears,
            muzzle,
        )
        self.legs = self.belly if legs is None else colour(legs)
        self._body()
        self._head()
        for side, at in (('Left', None), ('Right', MIRROR)):
            self._legs(side, at)

    def mesh(self, region, bones, soft=0.08):
        mesh = self.region(
            region, chain(CANINE, [PREFIX + b for b in bones], soft) if len(bones) > 1 else rigid(PREFIX + bones[0])
        )
        mesh.material = 'Cloth'
        return mesh

    def fur(self, p):
        low = p[:, 2:3] < 0.82 + 0.25 * (noise(p * 2.2, 1, 4)[:, None] - 0.5)
        back = smoothstep(1.13 - 0.06 * self.mane, 1.25 - 0.09 * self.mane, p[:, 2:3]) * (0.2 + 0.7 * self.mane)
        return np.where(low, self.belly, self.coat * (1 - back)) * (0.82 + 0.36 * noise(p * 5, 1, 2))[:, None]

    def _ring(self, ahead, height, width, tall, sides=12):
        a = np.arange(sides) * 2 * math.pi / sides
        return np.stack([np.cos(a) * width, np.full(sides, -ahead), height + np.sin(a) * tall], -1)

    def _body(self):
        m = self.region('body', _trunk)
        m.material = 'Cloth'
        thin = self.lean
        rings = [
            (-0.74, 1.02, 0.09, 0.11),
            (-0.64, 1.0, 0.185, 0.21),
            (-0.40, 0.99, 0.205, 0.22),
            (-0.12, 0.99, 0.19 * thin, 0.20 * thin),
            (0.12, 0.97, 0.205, 0.245),
            (0.36, 0.97, 0.235, 0.29 + 0.03 * self.mane),
            (0.55, 1.02, 0.20 + 0.04 * self.mane, 0.27 + 0.05 * self.mane),
            (0.70, 1.14, 0.145 + 0.03 * self.mane, 0.19),
        ]
        loft(m, [self._ring(*r) for r in rings], self.fur, smooth=not self.mane, vary=0.05 if self.mane else 0)
        neck = self.mesh('neck', ('Spine1', 'Neck', 'Head'), 0.10)
        k = 1 + 0.35 * self.mane
        tube(
            neck,
            [(0, -0.54, 1.04), (0, -0.68, 1.18), (0, -0.82, 1.32), (0, -0.92, 1.42)],
            [0.20 * k, 0.175 * k, 0.15 * k, 0.13],
            self.fur,
            sides=10,
            smooth=not self.mane,
            vary=0.05 if self.mane else 0,
        )
        tail = self.mesh('tail', ('Hips', 'Tail', 'Tail1'), 0.08)
        bushy = 1 + 0.6 * self.mane
        tube(
            tail,
            [(0, 0.66, 1.06), (0, 0.84, 1.14), (0, 0.98, 1.26), (0, 1.08, 1.46), (0, 1.10, 1.64)],
            np.array([0.065, 0.07, 0.078, 0.062, 0.015]) * bushy,
            self.fur,
            sides=7,
        )

    def collar(self, shade):
        tube(
            self.mesh('collar', ('Neck',)),
            [(0, -0.70, 1.21), (0, -0.76, 1.27)],
            [0.188, 0.182],
            shade,
            sides=11,
            caps=(False, False),
        )
        box(self.mesh('collar', ('Neck',)), (0.06, 0.03, 0.07), colour('#c9a24a'), at=move(0, -0.875, 1.12), bevel=0.01)

    def _head(self):
        m = self.mesh('head', ('Head',))
        at = move(0, -0.90, 1.40)
        long = self.muzzle

        def face(p):
            return self.coat * (0.8 + 0.3 * noise(p * 6, 1, 2))[:, None] * (1 - 0.45 * smoothstep(0.26, 0.42, -p[:, 1]))[:, None]

        loft(
            m,
            [
                self._ring(*r, sides=10)
                for r in (
                    (-0.17, 0.02, 0.08, 0.08),
                    (-0.10, 0.03, 0.165, 0.16),
                    (0.04, 0.035, 0.178, 0.165),
                    (0.14, 0.01, 0.135, 0.125),
                    (0.22, -0.02, 0.088, 0.078),
                    (0.38 * long, -0.04, 0.068, 0.055),
                    (0.43 * long, -0.045, 0.035, 0.034),
                )
            ],
            face,
            at=at,
        )
        box(m, (0.075, 0.05, 0.05), DARK, at=at @ move(0, -0.435 * long, -0.015), bevel=0.015)
        jaw = self.mesh('jaw', ('Jaw',))
        loft(
            jaw,
            [
                self._ring(*r, sides=8)
                for r in ((0.02, -0.085, 0.10, 0.04), (0.20, -0.095, 0.07, 0.032), (0.35 * long, -0.095, 0.048, 0.022))
            ],
            self.belly * 0.8,
            at=at,
        )
        for x in (-1, 1):
            box(
                m,
                (0.045, 0.03, 0.042),
                colour('#d9a53a') if self.mane else DARK,
                at=at @ move(x * 0.09, -0.155, 0.065) @ turn('z', x * 24),
                bevel=0.01,
            )
            if self.mane:
                box(m, (0.022, 0.034, 0.034), DARK, at=at @ move(x * 0.089, -0.16, 0.065) @ turn('z', x * 24), bevel=0.006)
            if self.ears == 'up':
                ear = [(x * 0.05, 0.05, 0.14), (x * 0.17, 0.04, 0.10), (x * 0.145, 0.05, 0.35), (x * 0.11, 0.11, 0.12)]
                faces = [[0, 1, 2], [1, 3, 2], [3, 0, 2]]
            else:
                ear = [
                    (x * 0.10, -0.01, 0.18),
                    (x * 0.13, 0.10, 0.17),
                    (x * 0.25, 0.09, 0.02),
                    (x * 0.23, -0.03, -0.03),
                    (x * 0.17, 0, 0.03),
                ]
                faces = [[0, 1, 2, 3], [0, 3, 4]]
            m.add(ear, [f if x > 0 else f[::-1] for f in faces], self.coat * 0.6, at=at)

    def _legs(self, side, at):
        def shade(p):
            return mix(
                self.fur(p), self.legs * (0.85 + 0.3 * noise(p * 5, 1, 2))[:, None], smoothstep(0.62, 0.40, p[:, 2])[:, None]
            )

        slim = 0.5 + 0.5 * self.lean
        front = self.mesh(side + 'Arm', (side + 'Arm', side + 'ForeArm', side + 'Hand'), (0, 0.08, 0.05))
        tube(
            front,
            [
                (0.13, -0.42, 1.02),
                (0.145, -0.40, 0.80),
                (0.15, -0.38, 0.62),
                (0.15, -0.41, 0.40),
                (0.15, -0.415, 0.22),
                (0.15, -0.42, 0.08),
            ],
            np.array([0.13, 0.12, 0.085, 0.06, 0.056, 0.058]) * slim,
            shade,
            at=at,
            sides=8,
        )
        box(front, (0.125, 0.20, 0.09), self.legs * 0.8, at=_placed(at, move(0.15, -0.47, 0.045)), bevel=0.03)
        hind = self.mesh(side + 'Leg', (side + 'UpLeg', side + 'Leg', side + 'Foot', side + 'ToeBase'), (0, 0.08, 0.06, 0.04))
        tube(
            hind,
            [
                (0.12, 0.50, 1.02),
                (0.15, 0.45, 0.82),
                (0.16, 0.40, 0.66),
                (0.16, 0.52, 0.52),
                (0.16, 0.64, 0.40),
                (0.16, 0.61, 0.24),
                (0.16, 0.58, 0.08),
            ],
            np.array([0.15, 0.155, 0.12, 0.078, 0.058, 0.05, 0.052]) * slim,
            shade,
            at=at,
            sides=8,
        )
        box(hind, (0.125, 0.20, 0.09), self.legs * 0.8, at=_placed(at, move(0.16, 0.53, 0.045)), bevel=0.03)


class Newt(Beast):
    """It has waited in its egg for a lake, and its legs are longer than it knows what to do with."""

    GILLS = colour('#a8506a')

    def fur(self, p):
        wet = self.coat * (0.75 + 0.5 * noise(p * 3.2, 1, 2))[:, None]
        spots = smoothstep(0.62, 0.7, noise(p * 5.5, 1, 9))[:, None]
        return mix(mix(wet, self.coat * 0.4, spots * 0.7), self.belly, smoothstep(1.0, 0.86, p[:, 2:3]))

    def _body(self):
        m = self.region('body', _trunk)
        m.material = 'Cloth'
        rings = [(-0.74, 1.04, 0.12, 0.12), (-0.5, 1.0, 0.2, 0.19), (-0.15, 0.98, 0.25, 0.21), (0.2, 0.97, 0.26, 0.22), (0.5, 1.03, 0.23, 0.21), (0.7, 1.14, 0.16, 0.15)]
        loft(m, [self._ring(*r) for r in rings], self.fur)
        neck = self.mesh('neck', ('Spine1', 'Neck', 'Head'), 0.10)
        tube(neck, [(0, -0.54, 1.06), (0, -0.68, 1.18), (0, -0.82, 1.3), (0, -0.92, 1.38)], [0.19, 0.17, 0.15, 0.15], self.fur, sides=10)
        fin = [(y, z + 0.17 + 0.16 * math.sin((y + 0.6) * 5) ** 2) for y, z in ((-0.55, 1.05), (-0.35, 1.0), (-0.1, 0.98), (0.15, 0.98), (0.4, 1.0), (0.62, 1.03))]
        back = [(0, y, 1.1) for y, _ in fin]
        points = back + [(0.015, y, z) for y, z in fin]
        n = len(fin)
        m.add(points, [f for i in range(n - 1) for f in ([i, i + 1, n + i + 1, n + i], [n + i, n + i + 1, i + 1, i])], mix(self.GILLS, self.coat, 0.5))
        tail = self.mesh('tail', ('Hips', 'Tail', 'Tail1'), 0.08)
        spine = [(0.64, 1.05), (0.84, 1.14), (0.98, 1.27), (1.08, 1.46), (1.12, 1.72)]
        tall = (0.13, 0.17, 0.2, 0.17, 0.02)
        rings = [[(math.cos(a) * 0.05, y - math.sin(a) * t * 0.6, z + math.sin(a) * t * 0.8) for a in np.arange(8) * math.pi / 4] for (y, z), t in zip(spine, tall)]
        loft(tail, rings[::-1], self.fur)

    def _head(self):
        m, jaw = self.mesh('head', ('Head',)), self.mesh('jaw', ('Jaw',))
        at = move(0, -0.90, 1.38)
        wide = ((-0.16, 0.02, 0.1, 0.09), (-0.06, 0.03, 0.21, 0.13), (0.1, 0.02, 0.26, 0.13), (0.26, -0.01, 0.22, 0.1), (0.37, -0.03, 0.12, 0.06))
        loft(m, [self._ring(*r, sides=12) for r in wide], lambda p: self.coat * (0.75 + 0.5 * noise(p * 5, 1, 2))[:, None], at=at)
        low = ((0.0, -0.09, 0.17, 0.04), (0.14, -0.1, 0.2, 0.045), (0.28, -0.1, 0.15, 0.035), (0.35, -0.1, 0.08, 0.02))
        loft(jaw, [self._ring(*r, sides=8) for r in low], self.belly, at=at)
        for x in (-1, 1):
            eye = at @ move(x * 0.17, -0.1, 0.13)
            ball(m, (0, 0, 0), [0.085, 0.085, 0.09], colour('#d9b95c'), at=eye, level=1, glow=0.25)
            box(m, (0.03, 0.03, 0.11), DARK, at=eye @ move(x * 0.045, -0.062, 0.01) @ turn('z', x * 30), bevel=0.008)
            for i in range(3):
                root, tip = (x * 0.17, 0.06 + i * 0.04, 0.02 + i * 0.03), (x * (0.46 - i * 0.05), 0.2 + i * 0.08, 0.08 + i * 0.16)
                bend = (x * 0.34, 0.08 + i * 0.05, 0.1 + i * 0.12)
                tube(m, [root, bend, tip], [0.03, 0.045, 0.01], self.GILLS, at=at, sides=5)


def _placed(at, place):
    return place if at is None else at @ place


def dog():
    beast = Beast('Dog', '#a07a4c', '#cfb98c', ears='down')
    beast.collar(TEAL)
    return beast


def wolf():
    return Beast('Wolf', '#c4a27a', '#d8c8a4', lean=0.82, mane=0.8, muzzle=1.08, legs='#a8946f')


def newt():
    return Newt('Newt', '#5f7f5c', '#c9c79a', lean=0.55, legs='#7d9266')


BEASTS = {'Dog': dog, 'Wolf': wolf, 'Newt': newt}
