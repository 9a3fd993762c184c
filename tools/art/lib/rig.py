"""Skeletons, and figures whose skin follows them. Bones live in the game's file space: x to the figure's left, y up, z ahead."""
import random
import zlib
import numpy as np
from .export import TO_GLTF
from .mesh import Mesh
from .noise import smoothstep
from .space import unit


def frame(along, front=(0, 0, 1)):
    """Axes with y `along` and z as near to `front` as can be."""
    y = unit(along)
    z = np.asarray(front, float) - y * (y @ np.asarray(front, float))
    if np.linalg.norm(z) < 1e-4:
        z = np.array([0, 1.0, 0]) - y * y[1]
    z = unit(z)
    return np.column_stack([np.cross(y, z), y, z])


class Bone:
    def __init__(self, name, parent, place, axes, deforms):
        self.name, self.parent, self.place, self.axes, self.deforms = name, parent, np.asarray(place, float), axes, deforms

    def local(self):
        """Rotation and place within the parent."""
        if self.parent is None:
            return self.axes, self.place
        return self.parent.axes.T @ self.axes, self.parent.axes.T @ (self.place - self.parent.place)


class Skeleton:
    def __init__(self, name):
        self.name, self.bones = name, {}

    def __getitem__(self, name):
        return self.bones[name]

    def bone(self, name, parent, place, along=None, front=(0, 0, 1), deforms=True):
        """A bone's y axis points along it, so that what replaces a lost limb can be put at its end."""
        axes = np.eye(3) if along is None else frame(along, front)
        self.bones[name] = Bone(name, self.bones.get(parent), place, axes, deforms)

    def link(self, name, parent, place, along=None, front=(0, 0, 1)):
        """A place where things are hung."""
        self.bone(name, parent, place, along, front, deforms=False)

    def joints(self):
        return [b for b in self.bones.values() if b.deforms]


def chain(skeleton, names, soft=0.1, ends=None):
    """Weights along a row of bones; around each joint the skin follows both for `soft` to either side."""
    bones = [skeleton[n] for n in names]
    soft = np.broadcast_to(soft, (len(bones),))

    def weigh(points):
        weights, rest = {}, np.ones(len(points))
        for i, bone in enumerate(bones):
            if i + 1 == len(bones):
                weights[bone.name] = rest
                break
            after = bones[i + 1]
            beyond = bones[i + 2].place if i + 2 < len(bones) else after.place + after.axes[:, 1]
            way = unit(unit(after.place - bone.place) + unit(beyond - after.place))
            passed = smoothstep(-soft[i + 1], soft[i + 1], (points - after.place) @ way)
            weights[bone.name] = rest * (1 - passed)
            rest = rest * passed
        return weights

    return weigh


def rigid(bone):
    return lambda points: {bone: np.ones(len(points))}


class Figure:
    """A body in regions. Each region is a Mesh, built with z up and the front towards -y, and knows which bones move it."""

    # Places of the skeleton where nothing can hang on this body.
    lacks = ()

    def __init__(self, name, skeleton):
        self.name, self.skeleton = name, skeleton
        self.rng = random.Random(zlib.crc32(name.encode()))
        self.regions = {}

    def region(self, name, weigh):
        if name not in self.regions:
            self.regions[name] = (Mesh(self.rng), weigh)
        return self.regions[name][0]

    def weights(self, name, points):
        """Up to four bones for each point: indices into the skeleton's joints, and weights that add up to 1."""
        order = {b.name: i for i, b in enumerate(self.skeleton.joints())}
        table = np.zeros((len(points), len(order)))
        for bone, weight in self.regions[name][1](points @ TO_GLTF.T).items():
            table[:, order[bone]] += np.clip(weight, 0, None)
        joints = np.argsort(-table, axis=1, kind='stable')[:, :4]
        weights = np.take_along_axis(table, joints, 1)
        weights[weights < 0.02] = 0
        weights /= weights.sum(1, keepdims=True)
        return np.where(weights > 0, joints, 0), weights
