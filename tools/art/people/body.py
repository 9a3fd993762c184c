"""A person's body in regions, each with the bones that move it."""
import math
from functools import partial
import numpy as np
from lib.noise import noise, smoothstep
from lib.palette import LEATHER, STRAW
from lib.rig import Figure, chain, rigid
from lib.shapes import box, loft
from lib.space import move, scale
from .face import Face
from .limbs import Limbs
from .measures import Trunk
from .skeleton import HIPS, HUMAN, PREFIX

MIRROR = scale(-1, 1, 1)


# How far below the hips cloth is with the legs, how much it then follows them in front and behind, and how near the middle
# it belongs to one of them. Knees push what hangs in front; what hangs behind swings less.
_FOLLOWS = {'trunk': (0.44, 0.94, 0.94, 0.14), 'skirt': (0.34, 1.0, 0.8, 0.07), 'tails': (0.34, 1.0, 0.55, 0.07)}


def _trunk_weights(region, points):
    """Spine, with hips running into the legs and shoulders into the arms."""
    reach, before, behind, middle = _FOLLOWS[region]
    weights = chain(HUMAN, [PREFIX + n for n in ('Hips', 'Spine', 'Spine1', 'Spine2')], 0.12)(points)
    x, height = points[:, 0], points[:, 1]
    legs = smoothstep(HIPS, HIPS - reach, height) * (behind + (before - behind) * smoothstep(-0.15, 0.1, points[:, 2]))
    arms = smoothstep(0.27, 0.52, np.abs(x)) * smoothstep(2.3, 2.55, height) * 0.45
    neck = smoothstep(2.72, 2.92, height) * 0.8
    weights = {b: w * (1 - legs) * (1 - arms) * (1 - neck) for b, w in weights.items()}
    left = smoothstep(-middle, middle, x)
    for side, share in (('Left', left), ('Right', 1 - left)):
        weights[PREFIX + side + 'UpLeg'] = legs * share
        weights[PREFIX + side + 'Arm'] = arms * share
    weights[PREFIX + 'Neck'] = neck * (1 - arms)
    return weights


class Body(Face, Limbs, Figure):
    def __init__(self, name, woman=False, width=1.0, depth=1.0, limbs=1.0):
        super().__init__(name, HUMAN)
        self.woman, self.limbs = woman, limbs * (0.9 if woman else 1)
        self.lacks = ('BeardLink',) if woman else ()
        self.shape = Trunk(woman, width, depth)
        self.sides = (('Left', None), ('Right', MIRROR))

    def mesh(self, region, material='Cloth'):
        bones = {
            **{part: lambda part=part: partial(_trunk_weights, part) for part in _FOLLOWS},
            'head': lambda: rigid(PREFIX + 'Head'),
            'neck': lambda: chain(HUMAN, [PREFIX + n for n in ('Spine2', 'Neck', 'Head')], 0.07),
            'chest': lambda: rigid(PREFIX + 'Spine2'),
        }
        for side, _ in self.sides:
            bones[side + 'Arm'] = lambda side=side: chain(
                HUMAN, [PREFIX + side + n for n in ('Shoulder', 'Arm', 'ForeArm')], (0, 0.10, 0.05)
            )
            bones[side + 'Hand'] = lambda side=side: rigid(PREFIX + side + 'Hand')
            bones[side + 'Leg'] = lambda side=side: chain(
                HUMAN, [PREFIX + 'Hips'] + [PREFIX + side + n for n in ('UpLeg', 'Leg')], (0, 0.12, 0.05)
            )
            bones[side + 'Foot'] = lambda side=side: chain(HUMAN, [PREFIX + side + n for n in ('Foot', 'ToeBase')], 0.06)
            bones[side + 'Pad'] = lambda side=side: rigid(PREFIX + side + 'Arm')
        mesh = self.region(region, bones[region]())
        mesh.material = material
        return mesh

    def band(self, low, high, off, shade, start=None, end=None, region='trunk', smooth=False, vary=0.05, rims=True, flare=0.0):
        """Cloth around the trunk between two heights; `start` and `end` are degrees from the front to the left."""
        rows = np.linspace(low, high, max(2, int(abs(high - low) / 0.14) + 1))
        full = start is None
        angles = (
            np.arange(14) * math.pi / 7 if full else np.radians(np.linspace(start, end, max(3, int(abs(end - start) / 24) + 1)))
        )
        z, a = np.meshgrid(rows, angles, indexing='ij')
        o = off + flare * np.clip(high - z, 0, 9)
        if rims:
            z, a = (np.concatenate([g[:1], g, g[-1:]]) for g in (z, a))
            o = np.concatenate([o[:1] * 0 - 0.01, o, o[-1:] * 0 - 0.01])
            if not full:
                z, a = (np.concatenate([g[:, :1], g, g[:, -1:]], 1) for g in (z, a))
                o = np.concatenate([np.minimum(o[:, :1], 0.02) - 0.03, o, np.minimum(o[:, -1:], 0.02) - 0.03], 1)
        loft(self.mesh(region), self.shape.around(a, z, o), shade, caps=(False, False), closed=full, smooth=smooth, vary=vary)

    def trunk(self, top, trousers, belt=LEATHER * 0.55, loose=False):
        """A `loose` shirt is drawn in above the belt and falls in folds. Others lie flat below what is worn over them."""
        rows = np.array([-0.30, -0.2, -0.05, 0.1, 0.25, 0.4, 0.55, 0.7, 0.85, 0.97, 1.04, 1.1, 1.17, 1.24])
        z, a = np.meshgrid(rows, np.arange(14) * math.pi / 7, indexing='ij')
        folds = 0
        if loose:
            cloth = smoothstep(0.14, 0.3, z) * smoothstep(1.0, 0.8, z)
            z = z + cloth * 0.045 * np.sin(a * 3 + z * 23)
            waist = smoothstep(0.62, 0.3, z) * smoothstep(0.12, 0.24, z)
            folds = -cloth * (0.03 * waist + 0.05 * np.clip(np.sin(a * 4 + z * 7), 0, 1) ** 2)
        points = self.shape.around(a, z, folds)
        points[..., :2] *= np.interp(z, [-0.30, -0.18, -0.05], [0.34, 0.78, 1])[..., None]  # the crotch, between the thighs
        shade = (
            np.where((z < 0.12)[..., None], trousers, top).reshape(-1, 3)
            * (0.88 + 0.24 * noise(points.reshape(-1, 3) * 2.5, 1, 4))[:, None]
        )
        loft(self.mesh('trunk'), points, shade, caps=(True, False), smooth=False, vary=0.04)
        if belt is not None:
            self.band(0.06, 0.16, 0.022, belt)
            buckle = self.shape.around(np.array(0.0), np.array(0.11), 0.03)
            box(self.mesh('trunk'), (0.12, 0.04, 0.09), STRAW * 0.8, at=move(*buckle), bevel=0.01)
