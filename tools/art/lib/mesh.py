"""Gathers faces with colours per corner. The shapes in shapes.py and sheets.py fill it."""
import random
import zlib
import numpy as np
from . import space
from .flaking import Flaking, Mottled


class Mesh:
    """One movable piece of a model. `origin` is the point it turns about, in the model's space."""

    def __init__(self, rng, origin=(0, 0, 0)):
        self.rng = rng
        self.origin = np.asarray(origin, float)
        self.material = 'Standard'
        self._chunks = []
        self._count = 0

    def add(self, points, faces, colour=None, at=None, smooth=False, glow=0.0, per_face=None, per_corner=None, vary=0.0):
        """`colour` is one colour, one per point, a function from points to colours, `Mottled` or `Flaking`."""
        points = np.asarray(points, float).reshape(-1, 3)
        if isinstance(colour, (Flaking, Mottled)):
            points, faces, per_corner = colour.lay(points, faces)
        sizes = np.array([len(f) for f in faces])
        corners = np.array([i for f in faces for i in f]) if not isinstance(faces, np.ndarray) else faces.ravel()
        if per_face is not None:
            colours = np.repeat(np.asarray(per_face, float), sizes, axis=0)
        elif per_corner is not None:
            colours = np.asarray(per_corner, float)
        else:
            colour = np.asarray(colour(points) if callable(colour) else colour, float)
            colours = colour[corners] if colour.ndim == 2 else np.tile(colour, (len(corners), 1))
        if vary:
            shade = np.array([1 + self.rng.uniform(-vary, vary) for _ in sizes])
            colours = colours * np.repeat(shade, sizes)[:, None]
        glow = np.asarray(glow, float)
        glows = glow[corners] if glow.ndim else np.full(len(corners), float(glow))
        if at is not None:
            points = space.apply(at, points)
            if np.linalg.det(at[:3, :3]) < 0:
                corners, colours, glows = _reversed(sizes, corners, colours, glows)
        self._append(
            points,
            sizes,
            corners,
            np.column_stack([colours, glows]),
            np.full(len(sizes), bool(smooth)),
            np.full(len(sizes), self.material, object),
        )

    def merge(self, other, at=None, tint=1.0):
        """Copies another mesh in, moved by `at`."""
        points, sizes, corners, colours, smooth, materials = other.arrays()
        colours = colours * [tint, tint, tint, 1]
        self._append(points if at is None else space.apply(at, points), sizes, corners, colours, smooth, materials)

    def _append(self, points, sizes, corners, colours, smooth, materials):
        self._chunks.append((points, sizes, corners + self._count, colours, smooth, materials))
        self._count += len(points)

    def arrays(self):
        """points, face sizes, corner indices, corner colours with glow, smooth flags, materials"""
        return tuple(np.concatenate(column) for column in zip(*self._chunks))

    def recolour(self, change):
        """`change(points, colours)` gives every corner's new colour; glowing corners keep theirs."""
        points, sizes, corners, colours, smooth, materials = self.arrays()
        dull = colours[:, 3:] <= 0
        colours = np.column_stack([np.where(dull, change(points[corners], colours[:, :3]), colours[:, :3]), colours[:, 3]])
        self._chunks = [(points, sizes, corners, colours, smooth, materials)]

    @property
    def empty(self):
        return not self._chunks


class Model(Mesh):
    """The fixed body of a thing, and its named parts that move."""

    def __init__(self, name):
        super().__init__(random.Random(zlib.crc32(name.encode())))
        self.name = name
        self.parts = {}
        self.marks = {}

    def part(self, name, origin=(0, 0, 0), opens=None):
        """A part with a node of its own, such as a lid; `origin` is its hinge.

        `opens` is an axis and degrees: the model then has a clip `Open` that turns the part so.
        """
        if name not in self.parts:
            self.parts[name] = Mesh(self.rng, origin)
            self.parts[name].opens = opens
        return self.parts[name]

    def mark(self, name, point):
        """An empty node for the game to find, such as the muzzle."""
        self.marks[name] = np.asarray(point, float)

    def pieces(self):
        return ([] if self.empty else [(None, self)]) + [(n, p) for n, p in self.parts.items() if not p.empty]


def _reversed(sizes, corners, *others):
    ends = np.cumsum(sizes)
    order = np.concatenate([np.arange(end - 1, end - size - 1, -1) for end, size in zip(ends, sizes)])
    return tuple(a[order] for a in (corners, *others))


def newell(points, sizes, corners):
    """Face normals with the length of the face's area."""
    p = points[corners]
    ends = np.cumsum(sizes)
    following = np.arange(1, len(corners) + 1)
    following[ends - 1] = ends - sizes
    return np.add.reduceat(np.cross(p, p[following]), ends - sizes) / 2


def corner_normals(points, sizes, corners, smooth, angle=48):
    """Flat faces keep their own normal; smooth ones share it with neighbours that bend less than `angle`."""
    area = newell(points, sizes, corners)
    length = np.linalg.norm(area, axis=1, keepdims=True)
    flat = area / np.maximum(length, 1e-12)
    face = np.repeat(np.arange(len(sizes)), sizes)
    normals = flat[face].copy()
    wanted = np.flatnonzero(smooth[face])
    if not len(wanted):
        return normals
    order = wanted[np.argsort(corners[wanted], kind='stable')]
    starts = np.flatnonzero(np.r_[True, np.diff(corners[order]) != 0])
    counts = np.diff(np.r_[starts, len(order)])
    group = np.repeat(np.arange(len(starts)), counts)
    repeats = counts[group]
    mine = np.repeat(order, repeats)
    first = np.cumsum(repeats) - repeats
    theirs = order[np.repeat(starts[group], repeats) + np.arange(len(mine)) - np.repeat(first, repeats)]
    near = (flat[face[mine]] * flat[face[theirs]]).sum(1) > np.cos(np.radians(angle))
    total = np.zeros_like(normals)
    np.add.at(total, mine[near], area[face[theirs[near]]])
    total = total[wanted]
    size = np.linalg.norm(total, axis=1, keepdims=True)
    normals[wanted] = np.where(size > 1e-12, total / np.maximum(size, 1e-12), normals[wanted])
    return normals
