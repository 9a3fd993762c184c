"""Heads, hands, trunks, arms and legs, each with the bones that move it."""
import math
import numpy as np
from lib.noise import noise, smoothstep
from lib.palette import DARK, LEATHER, STRAW, colour, mix
from lib.rig import Figure, chain, rigid
from lib.shapes import box, loft, tube
from lib.space import move, scale, turn
from .measures import CHIN, HEAD_SIZE, Trunk, around_head
from .skeleton import ARM, ELBOW, HAND, HIPS, HUMAN, PREFIX, SHOULDER

MIRROR = scale(-1, 1, 1)
SKIN = np.array([.92, .92, .92])  # the material brings the tone


def cloth(shade, amount=.28, seed=0):
    """Cloth in soft folds, darker towards the ground."""
    shade = np.asarray(shade, float)
    return lambda p: shade * (1 - amount * .5 + amount * noise(p * 2.6 + seed, 1, 3))[:, None] * (.88 + .12 * smoothstep(.2, 2.6, p[:, 2]))[:, None]


def _trunk_weights(points):
    """Spine, with hips running into the legs and shoulders into the arms."""
    weights = chain(HUMAN, [PREFIX + n for n in ('Hips', 'Spine', 'Spine1', 'Spine2')], .12)(points)
    x, height = points[:, 0], points[:, 1]
    legs = smoothstep(HIPS + .02, HIPS - .75, height) * .85
    arms = smoothstep(.27, .52, np.abs(x)) * smoothstep(2.3, 2.55, height) * .45
    neck = smoothstep(2.72, 2.92, height) * .8
    weights = {b: w * (1 - legs) * (1 - arms) * (1 - neck) for b, w in weights.items()}
    left = smoothstep(-.14, .14, x)
    for side, share in (('Left', left), ('Right', 1 - left)):
        weights[PREFIX + side + 'UpLeg'] = legs * share
        weights[PREFIX + side + 'Arm'] = arms * share
    weights[PREFIX + 'Neck'] = neck * (1 - arms)
    return weights


class Body(Figure):
    def __init__(self, name, woman=False, width=1.0, depth=1.0, limbs=1.0):
        super().__init__(name, HUMAN)
        self.woman, self.limbs = woman, limbs * (.9 if woman else 1)
        self.shape = Trunk(woman, width, depth)
        self.sides = (('Left', None), ('Right', MIRROR))

    def mesh(self, region, material='Cloth'):
        bones = {'trunk': lambda: _trunk_weights, 'head': lambda: rigid(PREFIX + 'Head'),
                 'neck': lambda: chain(HUMAN, [PREFIX + n for n in ('Spine2', 'Neck', 'Head')], .07),
                 'chest': lambda: rigid(PREFIX + 'Spine2')}
        for side, _ in self.sides:
            bones[side + 'Arm'] = lambda side=side: chain(HUMAN, [PREFIX + side + n for n in ('Shoulder', 'Arm', 'ForeArm')], (0, .10, .11))
            bones[side + 'Hand'] = lambda side=side: rigid(PREFIX + side + 'Hand')
            bones[side + 'Leg'] = lambda side=side: chain(HUMAN, [PREFIX + 'Hips'] + [PREFIX + side + n for n in ('UpLeg', 'Leg')], (0, .12, .12))
            bones[side + 'Foot'] = lambda side=side: chain(HUMAN, [PREFIX + side + n for n in ('Foot', 'ToeBase')], .06)
            bones[side + 'Pad'] = lambda side=side: rigid(PREFIX + side + 'Arm')
        mesh = self.region(region, bones[region]())
        mesh.material = material
        return mesh

    def band(self, low, high, off, shade, start=None, end=None, region='trunk', smooth=False, vary=.05, rims=True, flare=0.0):
        """Cloth around the trunk between two heights; `start` and `end` are degrees from the front to the left."""
        rows = np.linspace(low, high, max(2, int(abs(high - low) / .14) + 1))
        full = start is None
        angles = np.arange(14) * math.pi / 7 if full else np.radians(np.linspace(start, end, max(3, int(abs(end - start) / 24) + 1)))
        z, a = np.meshgrid(rows, angles, indexing='ij')
        o = off + flare * np.clip(high - z, 0, 9)
        if rims:
            z, a = (np.concatenate([g[:1], g, g[-1:]]) for g in (z, a))
            o = np.concatenate([o[:1] * 0 - .01, o, o[-1:] * 0 - .01])
            if not full:
                z, a = (np.concatenate([g[:, :1], g, g[:, -1:]], 1) for g in (z, a))
                o = np.concatenate([o[:, :1] * 0 - .01, o, o[:, -1:] * 0 - .01], 1)
        loft(self.mesh(region), self.shape.around(a, z, o), shade, caps=(False, False), closed=full, smooth=smooth, vary=vary)

    def trunk(self, top, trousers, belt=LEATHER * .55):
        rows = np.array([-.30, -.2, -.05, .1, .25, .4, .55, .7, .85, .97, 1.04, 1.1, 1.17, 1.24])
        z, a = np.meshgrid(rows, np.arange(14) * math.pi / 7, indexing='ij')
        points = self.shape.around(a, z)
        shade = np.where((z < .12)[..., None], trousers, top).reshape(-1, 3) * (.88 + .24 * noise(points.reshape(-1, 3) * 2.5, 1, 4))[:, None]
        loft(self.mesh('trunk'), points, shade, caps=(True, False), smooth=False, vary=.04)
        if belt is not None:
            self.band(.06, .16, .022, belt)
            buckle = self.shape.around(np.array(0.), np.array(.11), .03)
            box(self.mesh('trunk'), (.12, .04, .09), STRAW * .8, at=move(*buckle), bevel=.01)

    def legs(self, trousers, boots, baggy=1.0, knees=None, patch=True, cuff=True):
        boots = np.asarray(boots, float)
        for side, at in self.sides:
            hip, knee, ankle = np.array([.18, 0, 1.56]), np.array([.18, 0, .87]), np.array([.18, 0, .19])
            w = self.limbs * (1.06 if self.woman else 1)
            path = [hip + (0, 0, .08), mix(hip, knee, .2), mix(hip, knee, .5), mix(hip, knee, .80), mix(hip, knee, .97),
                    mix(knee, ankle, .16), mix(knee, ankle, .4), mix(knee, ankle, .72), mix(knee, ankle, .9)]
            mesh = self.mesh(side + 'Leg')
            tube(mesh, path, np.array([.20 * w, .212 * w, .192 * w, .164, .160, .155, .16 * baggy, .135 * baggy, .128 * baggy]),
                 cloth(trousers, .3, 1), at=at, sides=9, up=(0, 1, 0), smooth=False, vary=.05)
            if cuff:
                tube(mesh, [mix(knee, ankle, .60), mix(knee, ankle, .73)], [.152 * baggy, .146 * baggy], np.asarray(trousers) * .78, at=at, sides=9,
                     up=(0, 1, 0), smooth=False)
            if knees is not None:
                box(mesh, (.23, .10, .27), knees, at=_either(at, move(.18, -.14, .88)), bevel=.04)
            elif patch and side == 'Left':
                box(mesh, (.18, .05, .2), np.asarray(trousers) * .72, at=move(.18, -.155, 1.08), bevel=.02)
            tube(mesh, [mix(ankle, knee, t) for t in (.42, .38, .1, -.02)], [.125, .154, .136, .125], boots, at=at, sides=9, up=(0, 1, 0))
            foot = self.mesh(side + 'Foot')
            sole = [[(x, -y, z) for x, z in ((w, .05), (w, h * .6), (w * .6, h), (-w * .6, h), (-w, h * .6), (-w, .05))]
                    for y, w, h in ((-.17, .08, .16), (-.14, .115, .22), (.01, .12, .26), (.15, .125, .20), (.29, .14, .165), (.39, .125, .14), (.44, .07, .09))]
            place = move(.18, 0, 0) if at is None else at @ move(.18, 0, 0)
            loft(foot, sole, boots, at=place)
            sole = [[(x, -y, z) for x, z in ((w, 0), (w, .055), (-w, .055), (-w, 0))]
                    for y, w in ((-.19, .08), (-.15, .13), (.11, .125), (.29, .155), (.41, .13), (.46, .07))]
            loft(foot, sole, boots * .45, at=place, smooth=False)

    def arms(self, sleeve, short=False, gloves=None, armband=None):
        """Down the arm: `t` in units from the shoulder."""
        fat = self.limbs
        shoulder = np.array([SHOULDER[0] - (.05 if self.woman else 0), .01, SHOULDER[1]])
        way = np.array([ARM[0], 0, ARM[1]])
        at_arm = lambda t: shoulder + way * t
        for side, at in self.sides:
            mesh = self.mesh(side + 'Arm')
            rings = [(0, .172), (.18, .166), (.36, .148), (.49, .138), (.58, .134)]
            rings += [(.64, .13)] if short else [(.63, .137), (.72, .140), (.88, .130), (1.07, .117)]
            path = [shoulder - (.15, 0, -.02)] + [at_arm(t) for t, _ in rings]
            tube(mesh, path, np.array([.125] + [r for _, r in rings]) * fat, cloth(sleeve, .3, 2), at=at, sides=8, up=(0, 1, 0), smooth=False, vary=.05)
            if armband is not None and side == 'Left':
                tube(mesh, [at_arm(.25), at_arm(.40)], np.array([.176, .163]) * fat, armband, at=at, sides=9, up=(0, 1, 0), caps=(False, False))
            if short:
                skin = self.mesh(side + 'Arm', 'Skin')
                tube(skin, [at_arm(t) for t in (.5, .58, .66, .78, .98, 1.15)], np.array([.104, .106, .108, .106, .086, .072]) * fat, SKIN, at=at, sides=8, up=(0, 1, 0))
            else:
                tube(mesh, [at_arm(1.0), at_arm(1.09)], np.array([.127, .124]) * fat, np.asarray(sleeve) * .75, at=at, sides=9, up=(0, 1, 0))
            self._hand(side, at, shoulder + way * (ELBOW + HAND), way, gloves)

    def _hand(self, side, at, wrist, way, gloves):
        """Half closed, so that it looks right at rest and around a handle. The thumb is in front."""
        mesh = self.mesh(side + 'Hand', 'Skin' if gloves is None else 'Cloth')
        shade = SKIN if gloves is None else np.asarray(gloves)
        own = np.eye(4)
        palm = np.array([way[2], 0, -way[0]])  # towards the thigh
        own[:3, 0], own[:3, 1], own[:3, 2], own[:3, 3] = palm, way, (0, -1, 0), wrist
        own = own if at is None else at @ own
        size = 1.1 if not self.woman else 1.0
        # x is towards the palm, y along the fingers, z towards the thumb
        across_palm = {'at': own, 'up': (1, 0, 0), 'flat': .52}
        tube(mesh, np.array([(0, -.06, 0), (0, .04, 0), (.005, .13, 0), (.012, .19, 0)]) * size, np.array([.062, .100, .112, .102]) * size, shade, sides=8, **across_palm)
        tube(mesh, np.array([(.005, .14, 0), (.02, .205, 0), (.06, .25, 0), (.115, .255, 0), (.155, .215, 0), (.16, .17, 0)]) * size,
             np.array([.104, .104, .100, .095, .088, .078]) * size, shade, sides=8, **{**across_palm, 'flat': .30})
        tube(mesh, np.array([(.01, .03, .07), (.05, .10, .125), (.10, .165, .115), (.13, .20, .085)]) * size, np.array([.034, .038, .033, .022]) * size, shade, at=own, sides=6)

    def head(self, brows=LEATHER * .4, stubble=None, lean=0.0):
        own = move(0, -lean, CHIN) @ scale(HEAD_SIZE * (.97 if self.woman else 1))
        neck = self.mesh('neck', 'Skin')
        tube(neck, [(0, .01, 2.72), (0, .015, 2.86), (0, .0, 3.02), (0, -.0, 3.16)], np.array([.17, .128, .118, .11]) * (.88 if self.woman else 1), SKIN * .9, sides=10,
             caps=(False, False), up=(0, 1, 0))
        mesh = self.mesh('head', 'Skin')
        heights = np.array([0, .05, .13, .20, .26, .30, .34, .42, .50, .56, .605, .625])
        z, a = np.meshgrid(heights, np.arange(16) * math.pi / 8, indexing='ij')
        front = np.clip(np.cos(a), 0, 1)
        eyes = np.exp(-((z - .315) / .045) ** 2) * smoothstep(.55, .9, front)
        points = around_head(a, z)
        points[..., 1] += .016 * eyes  # sockets
        shade = SKIN * (1 - .22 * eyes - .10 * smoothstep(.16, .02, z))[..., None]
        if stubble is not None:
            grown = (smoothstep(.2, .13, z) * smoothstep(-.2, .2, np.cos(a)))[..., None]
            shade = mix(shade, np.asarray(stubble), grown)
        loft(mesh, points, shade.reshape(-1, 3), at=own)
        for x in (-1, 1):
            ear = [(0, -.03, 0), (.035, .02, .07), (.03, .05, .02), (.02, .02, -.055)]
            box(mesh, (.045, .085, .12), SKIN * .93, at=own @ move(x * .235, .02, .275) @ turn('z', x * 14), bevel=.018)
        nose = [(-.03, -.205, .335), (.03, -.205, .335), (.046, -.205, .205), (-.046, -.205, .205), (0, -.292, .222), (0, -.232, .34)]
        mesh.add(nose, [[3, 4, 5, 0], [4, 2, 1, 5], [3, 2, 4], [0, 5, 1]], SKIN * 1.06, at=own)
        box(mesh, (.105, .022, .024), SKIN * (.62, .45, .45) if self.woman else SKIN * (.62, .52, .5), at=own @ move(0, -.203, .132), bevel=.006)
        face = self.mesh('head', 'Cloth')
        for x in (-1, 1):
            box(face, (.066, .02, .040), colour('#d8d2c6'), at=own @ move(x * .087, -.196, .303) @ turn('z', x * 10), bevel=.008)
            box(face, (.034, .02, .042), DARK, at=own @ move(x * .084, -.203, .303) @ turn('z', x * 10), bevel=.006)
            box(face, (.092, .03, .024), brows, at=own @ move(x * .09, -.215, .352) @ turn('y', -x * 6) @ turn('z', x * 10), bevel=.006)


def _either(at, place):
    return place if at is None else at @ place
