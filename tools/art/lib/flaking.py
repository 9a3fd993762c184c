"""Colours finer than the faces they lie on. Between the corners of a face colours flow, so faces are cut up for them."""
import numpy as np

# Keeps cuts away from corners, where they would leave slivers.
_LEAST = 0.12


def cut(points, faces, field):
    """Splits faces where `field(points)` changes its sign. Gives the points, the faces, and which of them lie above 0."""
    points = [tuple(p) for p in np.asarray(points, float)]
    values = np.asarray(field(np.array(points)), float)
    above = values > 0
    between = {}

    def crossing(a, b):
        key = (min(a, b), max(a, b))
        if key not in between:
            low, high = key
            t = np.clip(values[low] / (values[low] - values[high]), _LEAST, 1 - _LEAST)
            between[key] = len(points)
            points.append(tuple(np.array(points[low]) * (1 - t) + np.array(points[high]) * t))
        return between[key]

    result, sides, waiting = [], [], [list(map(int, f)) for f in faces][::-1]
    while waiting:
        face = waiting.pop()
        changes = sum(above[a] != above[b] for a, b in zip(face, face[1:] + face[:1]))
        if changes > 2 and len(face) == 4:
            waiting += [[face[0], face[2], face[3]], face[:3]]
            continue
        if changes != 2:
            result.append(face)
            sides.append(values[face].mean() > 0)
            continue
        parts = {True: [], False: []}
        for a, b in zip(face, face[1:] + face[:1]):
            parts[bool(above[a])].append(a)
            if above[a] != above[b]:
                for part in parts.values():
                    part.append(crossing(a, b))
        for side, part in parts.items():
            result.append(part)
            sides.append(side)
    return np.array(points), result, np.array(sides)


def diced(points, faces, step, axes=(1, 2)):
    """Cuts large faces into pieces of about `step` along the `axes`, so that patches can show on them."""
    for axis in axes:
        low, high = (float(f(np.asarray(points)[:, axis])) for f in (np.min, np.max))
        count = max(1, round((high - low) / step))
        for i in range(1, count):
            line = low + (high - low) * i / count
            points, faces, _ = cut(points, faces, lambda p: p[:, axis] - line)
    return points, faces


class Mottled:
    """A colour for `Mesh.add` that changes within a face: `shade` gives it for points, and faces are cut to `step` for it, and where one of `rims` is 0."""

    def __init__(self, shade, step=0.25, rims=()):
        self.shade, self.step, self.rims = shade, step, rims

    def lay(self, points, faces):
        """Points, faces and a colour for each corner."""
        points, faces = diced(points, faces, self.step, (0, 1, 2))
        for rim in self.rims:
            points, faces, _ = cut(points, faces, rim)
        points = np.asarray(points, float)
        return points, faces, self.shade(points)[np.concatenate(faces)]


class Flaking:
    """A colour for `Mesh.add` with sharp rims: `base`, and over it each layer's colour where its field is above 0."""

    def __init__(self, base, *layers, step=0.6):
        self.base, self.layers, self.step = base, layers, step

    def lay(self, points, faces):
        """Points, faces and a colour for each corner."""
        if any(len(f) > 4 for f in faces):
            points, faces = diced(points, faces, self.step)
        for field, _ in self.layers:
            points, faces, _ = cut(points, faces, field)
        sizes = [len(f) for f in faces]
        corners = points[np.concatenate(faces)]
        colours = self.base(corners)
        starts = np.cumsum([0, *sizes[:-1]])
        for field, shade in self.layers:
            # By its corners: a piece along a rim may have its middle on the other side.
            above = np.add.reduceat(np.asarray(field(corners), float), starts) > 0
            colours = np.where(np.repeat(above, sizes)[:, None], shade(corners), colours)
        return points, faces, colours
