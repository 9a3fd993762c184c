"""The dog and the wolf: one build, two characters."""
import math
import numpy as np
from lib.noise import noise, smoothstep
from lib.palette import DARK, TEAL, colour, mix
from lib.rig import Figure, chain, rigid
from lib.shapes import box, loft, tube
from lib.space import move, scale, turn
from .skeleton import CANINE, PREFIX

MIRROR = scale(-1, 1, 1)


def _trunk(points):
    return chain(CANINE, [PREFIX + n for n in ('Hips', 'Spine', 'Spine1', 'Neck')], .16)(points)


class Beast(Figure):
    def __init__(self, name, coat, belly, lean=1.0, mane=0.0, ears='up', muzzle=1.0, legs=None):
        super().__init__(name, CANINE)
        self.coat, self.belly, self.lean, self.mane, self.ears, self.muzzle = colour(coat), colour(belly), lean, mane, ears, muzzle
        self.legs = self.belly if legs is None else colour(legs)
        self._body()
        self._head()
        for side, at in (('Left', None), ('Right', MIRROR)):
            self._legs(side, at)

    def mesh(self, region, bones, soft=.08):
        mesh = self.region(region, chain(CANINE, [PREFIX + b for b in bones], soft) if len(bones) > 1 else rigid(PREFIX + bones[0]))
        mesh.material = 'Cloth'
        return mesh

    def fur(self, p):
        low = p[:, 2:3] < .82 + .25 * (noise(p * 2.2, 1, 4)[:, None] - .5)
        back = smoothstep(1.02, 1.24, p[:, 2:3]) * (.25 + .3 * self.mane)
        return np.where(low, self.belly, self.coat * (1 - back)) * (.82 + .36 * noise(p * 5, 1, 2))[:, None]

    def _ring(self, ahead, height, width, tall, sides=12):
        a = np.arange(sides) * 2 * math.pi / sides
        return np.stack([np.cos(a) * width, np.full(sides, -ahead), height + np.sin(a) * tall], -1)

    def _body(self):
        m = self.region('body', _trunk)
        m.material = 'Cloth'
        thin = self.lean
        rings = [(-.74, 1.02, .09, .11), (-.64, 1.0, .185, .21), (-.40, .99, .205, .22), (-.12, .99, .19 * thin, .20 * thin), (.12, .97, .205, .245), (.36, .97, .235, .29 + .03 * self.mane),
                 (.55, 1.02, .20 + .04 * self.mane, .27 + .05 * self.mane), (.70, 1.14, .145 + .03 * self.mane, .19)]
        loft(m, [self._ring(*r) for r in rings], self.fur, smooth=not self.mane, vary=.05 if self.mane else 0)
        neck = self.mesh('neck', ('Spine1', 'Neck', 'Head'), .10)
        k = 1 + .35 * self.mane
        tube(neck, [(0, -.54, 1.04), (0, -.68, 1.18), (0, -.82, 1.32), (0, -.92, 1.42)], [.20 * k, .175 * k, .15 * k, .13], self.fur, sides=10, smooth=not self.mane, vary=.05 if self.mane else 0)
        tail = self.mesh('tail', ('Hips', 'Tail', 'Tail1'), .08)
        bushy = 1 + .6 * self.mane
        tube(tail, [(0, .66, 1.06), (0, .84, 1.14), (0, .98, 1.26), (0, 1.08, 1.46), (0, 1.10, 1.64)], np.array([.065, .07, .078, .062, .015]) * bushy, self.fur, sides=7)

    def collar(self, shade):
        tube(self.mesh('collar', ('Neck',)), [(0, -.70, 1.21), (0, -.76, 1.27)], [.188, .182], shade, sides=11, caps=(False, False))
        box(self.mesh('collar', ('Neck',)), (.06, .03, .07), colour('#c9a24a'), at=move(0, -.875, 1.12), bevel=.01)

    def _head(self):
        m = self.mesh('head', ('Head',))
        at = move(0, -.90, 1.40)
        long = self.muzzle

        def face(p):
            return self.coat * (.8 + .3 * noise(p * 6, 1, 2))[:, None] * (1 - .45 * smoothstep(.26, .42, -p[:, 1]))[:, None]
        loft(m, [self._ring(*r, sides=10) for r in ((-.17, .02, .08, .08), (-.10, .03, .165, .16), (.04, .035, .178, .165), (.14, .01, .135, .125), (.22, -.02, .088, .078),
                                                     (.38 * long, -.04, .068, .055), (.43 * long, -.045, .035, .034))], face, at=at)
        box(m, (.075, .05, .05), DARK, at=at @ move(0, -.435 * long, -.015), bevel=.015)
        jaw = self.mesh('jaw', ('Jaw',))
        loft(jaw, [self._ring(*r, sides=8) for r in ((.02, -.085, .10, .04), (.20, -.095, .07, .032), (.35 * long, -.095, .048, .022))], self.belly * .8, at=at)
        for x in (-1, 1):
            box(m, (.045, .03, .042), colour('#d9a53a') if self.mane else DARK, at=at @ move(x * .09, -.155, .065) @ turn('z', x * 24), bevel=.01)
            if self.mane:
                box(m, (.022, .034, .034), DARK, at=at @ move(x * .089, -.16, .065) @ turn('z', x * 24), bevel=.006)
            if self.ears == 'up':
                ear = [(x * .05, .05, .14), (x * .17, .04, .10), (x * .145, .05, .35), (x * .11, .11, .12)]
                faces = [[0, 1, 2], [1, 3, 2], [3, 0, 2]]
            else:
                ear = [(x * .10, -.01, .18), (x * .13, .10, .17), (x * .25, .09, .02), (x * .23, -.03, -.03), (x * .17, 0, .03)]
                faces = [[0, 1, 2, 3], [0, 3, 4]]
            m.add(ear, [f if x > 0 else f[::-1] for f in faces], self.coat * .6, at=at)

    def _legs(self, side, at):
        def shade(p):
            return mix(self.fur(p), self.legs * (.85 + .3 * noise(p * 5, 1, 2))[:, None], smoothstep(.62, .40, p[:, 2])[:, None])
        slim = .5 + .5 * self.lean
        front = self.mesh(side + 'Arm', (side + 'Arm', side + 'ForeArm', side + 'Hand'), (0, .08, .05))
        tube(front, [(.13, -.42, 1.02), (.145, -.40, .80), (.15, -.38, .62), (.15, -.41, .40), (.15, -.415, .22), (.15, -.42, .08)],
             np.array([.13, .12, .085, .06, .056, .058]) * slim, shade, at=at, sides=8)
        box(front, (.125, .20, .09), self.legs * .8, at=_placed(at, move(.15, -.47, .045)), bevel=.03)
        hind = self.mesh(side + 'Leg', (side + 'UpLeg', side + 'Leg', side + 'Foot', side + 'ToeBase'), (0, .08, .06, .04))
        tube(hind, [(.12, .50, 1.02), (.15, .45, .82), (.16, .40, .66), (.16, .52, .52), (.16, .64, .40), (.16, .61, .24), (.16, .58, .08)],
             np.array([.15, .155, .12, .078, .058, .05, .052]) * slim, shade, at=at, sides=8)
        box(hind, (.125, .20, .09), self.legs * .8, at=_placed(at, move(.16, .53, .045)), bevel=.03)


def _placed(at, place):
    return place if at is None else at @ place


def dog():
    beast = Beast('Dog', '#a07a4c', '#cfb98c', ears='down')
    beast.collar(TEAL)
    return beast


def wolf():
    return Beast('Wolf', '#7a766f', '#b8ae98', lean=.82, mane=.8, muzzle=1.08, legs='#8a8478')


BEASTS = {'Dog': dog, 'Wolf': wolf}
