"""What lies flat on the ground and is drawn with it: cracks, ruts and worn lines, leaves and pebbles in drifts."""
import numpy as np
from lib.noise import noise, patches, smoothstep
from lib.palette import colour

STONES = [colour(c) for c in ('#8d877a', '#a39a86', '#6f6a60')]
FALLEN = [colour(c) for c in ('#8a5a34', '#a37840', '#6b4a30', '#b59a5c')]


def settle(ground, spots, up=0.025):
    """Lays (x, z) spots on the finished ground."""
    drop = lambda x, z: ground.ray_cast((x, z, 40), (0, 0, -1))[0]
    found = [drop(x, z) for x, z in np.asarray(spots, float).reshape(-1, 2).tolist()]
    return np.array([(p.x, p.y, p.z + up) if p else (0, 0, -50) for p in found])


def ribbon(m, ground, path, width, shade, seed=0, gaps=0.0, step=0.5, uneven=0.9, up=0.03, bend=0.0, where=None):
    """A band of uneven width along a broken line. `gaps` is the part of it that is worn away; there is none where `where` is false."""
    path = np.asarray(path, float)
    lengths = np.linalg.norm(np.diff(path, axis=0), axis=1)
    at = np.concatenate([[0], np.cumsum(lengths)])
    t = np.linspace(0, at[-1], max(2, int(at[-1] / step)))
    middle = np.stack([np.interp(t, at, path[:, i]) for i in (0, 1)], -1)
    if bend:
        middle = middle + np.stack([noise(middle, 0.9, seed + k) + 0.5 * noise(middle, 2.3, seed + k) - 0.75 for k in (5, 6)], -1) * bend
    heading = np.gradient(middle, axis=0)
    side = np.stack([heading[:, 1], -heading[:, 0]], -1) / np.linalg.norm(heading, axis=1)[:, None]
    wide = width * (1 - uneven / 2 + uneven * noise(middle, 1.1, seed)) * smoothstep(0, uneven, np.minimum(t, t[-1] - t) + 0.06)
    if where is not None:
        wide = wide * where(middle)
    if gaps:
        wide = wide * smoothstep(gaps - 0.08, gaps + 0.08, patches(middle, 0.5, seed + 2, 2))
    middle = middle + side * (noise(middle, 0.6, seed + 1)[:, None] - 0.5) * width
    points = settle(ground, np.stack([middle - side * wide[:, None] / 2, middle + side * wide[:, None] / 2], 1), up)
    faces = [[2 * i, 2 * i + 1, 2 * i + 3, 2 * i + 2] for i in range(len(t) - 1) if max(wide[i], wide[i + 1]) > 0.02]
    if faces:
        m.add(points, _upwards(points, faces), shade, smooth=True, vary=0.05)


def mend(m, ground, middle, size, along, shade, seam, seed=0):
    """New tar in the old: cut straight along the road, sealed around, and worn where wheels go over it."""
    along = np.asarray(along, float) / np.linalg.norm(along)
    spot = lambda a, b: np.asarray(middle) + along * a * size[0] + np.array([-along[1], along[0]]) * b * size[1]
    columns, rows = (max(2, int(s / 0.3)) for s in size)
    spots = np.array([spot(a, b) for a in np.linspace(-0.5, 0.5, columns) for b in np.linspace(-0.5, 0.5, rows)])
    worn = smoothstep(0.4, 0.75, patches(spots, 0.9, seed, 2))[:, None]
    faces = [[i * rows + j, i * rows + j + 1, (i + 1) * rows + j + 1, (i + 1) * rows + j] for i in range(columns - 1) for j in range(rows - 1)]
    points = settle(ground, spots, 0.037)
    m.add(points, _upwards(points, faces), shade * (1 + 0.3 * worn), smooth=True)
    corners = [(-0.5, -0.5), (0.5, -0.5), (0.5, 0.5), (-0.5, 0.5)]
    for i in range(4):
        ribbon(m, ground, [spot(*corners[i - 1]), spot(*corners[i])], 0.13, seam, seed + i, gaps=0.25, step=0.2, uneven=0.4, up=0.042)


def leaves(m, ground, spots, tints, size=(0.07, 0.2)):
    """Leaves, chips and scraps: one crooked face each."""
    _pieces(m, ground, spots, tints, size, sides=4, dome=0)


def pebbles(m, ground, spots, tints, size=(0.05, 0.2)):
    _pieces(m, ground, spots, tints, size, sides=5, dome=0.45)


def _pieces(m, ground, spots, tints, size, sides, dome):
    random = np.random.RandomState(len(spots))
    places, corners, faces, shades = settle(ground, spots), [], [], []
    for place in places:
        reach = size[0] + (size[1] - size[0]) * random.rand() ** 3
        turns = np.sort(np.arange(sides) + random.uniform(-0.3, 0.3, sides)) * 2 * np.pi / sides + random.rand() * 6
        ring = np.stack([np.cos(turns), np.sin(turns) * random.uniform(0.45, 1), 0 * turns], -1) * reach * random.uniform(0.75, 1.2, (sides, 1))
        turned = random.rand() * 6.28
        ring[:, :2] = ring[:, :2] @ [[np.cos(turned), np.sin(turned)], [-np.sin(turned), np.cos(turned)]]
        tint, first = tints[random.randint(len(tints))] * random.uniform(0.8, 1.2), len(corners)
        if dome:
            corners += [*(place + ring - [0, 0, 0.03]), place + [ring[0, 0] * 0.3, ring[0, 1] * 0.3, reach * dome]]
            faces += [[first + i, first + (i + 1) % sides, first + sides] for i in range(sides)]
            shades += [tint * (0.72 + 0.14 * i) for i in range(sides)]
        else:
            ring[:, 2] = random.uniform(0, 0.05, sides)
            corners += [*(place + ring)]
            faces.append(list(range(first, first + sides)))
            shades.append(tint)
    if faces:
        corners = np.array(corners)
        m.add(corners, _upwards(corners, faces), per_face=np.array(shades))


def _upwards(points, faces):
    """Only fronts are drawn."""
    def turned(face):
        a, b, c = points[face[0]], points[face[1]], points[face[2]]
        return np.cross(b - a, c - a)[2] < 0
    return [face[::-1] if turned(face) else face for face in faces]
