"""Solid shapes with worn, brighter edges."""
import itertools
import math
import numpy as np
from .noise import noise
from .palette import RUBBER, EARTH, RUST, STEEL
from .space import across, apply, turn, unit


def _bevelled_box():
    signs = list(itertools.product((-1, 1), repeat=3))
    index = {s: n for n, s in enumerate(signs)}
    faces, bevel = [], []
    for a in range(3):
        b, c = [q for q in range(3) if q != a]
        for s in (-1, 1):
            ring = []
            for sb, sc in ((-1, -1), (1, -1), (1, 1), (-1, 1)):
                corner = [0, 0, 0]
                corner[a], corner[b], corner[c] = s, sb, sc
                ring.append(index[tuple(corner)] * 3 + a)
            faces.append(ring)
            bevel.append(False)
    for a, b in ((0, 1), (0, 2), (1, 2)):
        c = 3 - a - b
        for sa, sb in itertools.product((-1, 1), repeat=2):
            ends = []
            for sc in (-1, 1):
                corner = [0, 0, 0]
                corner[a], corner[b], corner[c] = sa, sb, sc
                ends.append(index[tuple(corner)] * 3)
            faces.append([ends[0] + a, ends[1] + a, ends[1] + b, ends[0] + b])
            bevel.append(True)
    for n in range(8):
        faces.append([n * 3, n * 3 + 1, n * 3 + 2])
        bevel.append(True)
    points = np.array([[(1.0 if axis == q else 0.8) * s[q] for q in range(3)] for s in signs for axis in range(3)])
    outward = []
    for f in faces:
        p = points[f]
        outward.append(f if np.cross(p[1] - p[0], p[2] - p[0]) @ p.mean(0) > 0 else f[::-1])
    return np.array(signs, float), outward, np.array(bevel)


_SIGNS, _BOX_FACES, _BOX_BEVEL = _bevelled_box()


def box(m, size, colour, at=None, bevel=0.04, edge=1.25, vary=0.04, warp=0, glow=0):
    half = np.array(size, float) / 2
    bevel = min(bevel, half.min() * 0.6)
    points = []
    for sign in _SIGNS:
        shift = np.array([m.rng.uniform(-warp, warp) for _ in range(3)]) if warp else 0
        for axis in range(3):
            reach = half - bevel
            reach[axis] = half[axis]
            points.append(sign * reach + shift)
    if callable(colour):
        m.add(points, _BOX_FACES, colour, at=at, glow=glow)
        return
    colour = np.asarray(colour, float)
    faces = np.where(_BOX_BEVEL[:, None], np.clip(colour * edge + 0.004, 0, 1), colour)
    faces[:6] *= np.array([1 + m.rng.uniform(-vary, vary) for _ in range(6)])[:, None]
    m.add(points, _BOX_FACES, per_face=faces, at=at, glow=glow)


def loft(m, rings, colour=None, at=None, caps=(True, True), closed=True, per_face=None, smooth=True, vary=0, cap=None, glow=0):
    """Skin over rings of equally many points. `colour` may also be one colour per ring."""
    rings = np.asarray(rings, float)
    n, k, _ = rings.shape
    i, j = np.arange(n - 1)[:, None], np.arange(k if closed else k - 1)[None, :]
    after = (j + 1) % k
    faces = np.stack([i * k + j, i * k + after, (i + 1) * k + after, (i + 1) * k + j], -1).reshape(-1, 4)
    per_ring = colour is not None and not callable(colour) and np.ndim(colour) == 2 and len(colour) == n
    points_colour = np.repeat(np.asarray(colour), k, axis=0) if per_ring else colour
    m.add(rings.reshape(-1, 3), faces, points_colour, at=at, per_face=per_face, smooth=smooth, vary=vary, glow=glow)
    for end, ring in ((0, rings[0]), (1, rings[-1])):
        if not caps[end]:
            continue
        if cap is not None:
            shade = cap
        elif per_face is not None:
            shade = np.asarray(per_face)[0]
        else:
            shade = np.asarray(colour)[-end] if per_ring else colour
        m.add(ring, [list(range(k))[::-1] if end == 0 else list(range(k))], shade, at=at, glow=glow)


def tube(
    m, path, radius, colour, at=None, sides=8, caps=(True, True), smooth=True, up=(0, 0, 1), cap=None, glow=0, vary=0, flat=1.0
):
    """Round section along a path; `radius` may differ for each point."""
    path = np.asarray(path, float)
    n = len(path)
    radius = np.broadcast_to(np.asarray(radius, float), (n,))
    heading = np.gradient(path, axis=0) if n > 2 else np.repeat((path[1] - path[0])[None], n, 0)
    side, _ = across(heading[0], up)
    angles = np.arange(sides) * 2 * math.pi / sides + math.pi / sides
    rings = []
    for i in range(n):
        d = unit(heading[i])
        side = unit(side - d * (side @ d))
        other = np.cross(d, side)
        rings.append(path[i] + radius[i] * (np.cos(angles)[:, None] * side + np.sin(angles)[:, None] * other * flat))
    loft(m, rings, colour, at=at, caps=caps, smooth=smooth, cap=cap, glow=glow, vary=vary)


def rod(m, start, end, radius, colour=STEEL, at=None, sides=10, end_radius=None, bevel=0.03, cap=None, glow=0, smooth=True):
    """A cylinder or cone with bevelled rims."""
    end_radius = radius if end_radius is None else end_radius
    start, end = np.asarray(start, float), np.asarray(end, float)
    length = np.linalg.norm(end - start)
    t = min(bevel / length, 0.4)
    bevel = min(bevel, radius * 0.5 + 1e-5, end_radius * 0.5 + 1e-5)
    tube(
        m,
        [start, start + (end - start) * t, end - (end - start) * t, end],
        [radius - bevel, radius, end_radius, end_radius - bevel],
        colour,
        at=at,
        sides=sides,
        smooth=smooth,
        cap=cap,
        glow=glow,
    )


def lathe(m, profile, colour, at=None, sides=12, caps=(True, True), cap=None, smooth=True, glow=0):
    """Turns (radius, height) pairs around the z axis."""
    a = np.arange(sides) * 2 * math.pi / sides
    loft(
        m,
        [[(math.cos(q) * r, math.sin(q) * r, z) for q in a] for r, z in profile],
        colour,
        at=at,
        caps=caps,
        cap=cap,
        smooth=smooth,
        glow=glow,
    )


def plank(m, start, end, width, thickness, colour, at=None, up=(0, 0, 1), bevel=0.03, segments=1, wobble=0, cut=None, grain=0.12):
    """A board or post; `width` lies sideways, `thickness` along `up`. Its sawn ends are brighter."""
    start, end = np.asarray(start, float), np.asarray(end, float)
    side, top = across(end - start, up)
    w, t = width / 2, thickness / 2
    b = min(bevel, w * 0.45, t * 0.45)
    section = np.array([(-w, -t + b), (-w, t - b), (-w + b, t), (w - b, t), (w, t - b), (w, -t + b), (w - b, -t), (-w + b, -t)])
    rings = []
    for i in range(segments + 1):
        centre = start + (end - start) * i / segments
        if 0 < i < segments and wobble:
            centre = centre + side * m.rng.uniform(-wobble, wobble) + top * m.rng.uniform(-wobble, wobble)
        rings.append(centre + section[:, :1] * side + section[:, 1:] * top)
    colour = np.asarray(colour, float)
    faces = []
    for _ in range(segments):
        shade = colour * (1 + m.rng.uniform(-grain, grain))
        faces += [shade * (1.22 if j % 2 else 1.0) for j in range(8)]
    loft(m, rings, per_face=faces, at=at, smooth=False, cap=colour * 1.25 if cut is None else cut)


def leaf(m, points, colour, at=None, thickness=0.008):
    """A flat piece seen from both sides, such as a pane or a tail feather."""
    points = np.asarray(points, float)
    out = unit(np.cross(points[1] - points[0], points[2] - points[0])) * thickness / 2
    n = len(points)
    faces = [[0, i, i + 1] for i in range(1, n - 1)]
    faces += [[n, n + i + 1, n + i] for i in range(1, n - 1)]
    faces += [[i, n + i, n + (i + 1) % n, (i + 1) % n] for i in range(n)]
    m.add(np.concatenate([points + out, points - out]), faces, colour, at=at)


def extrude(m, profile, width, colour, at=None, bevel=0.08, smooth=False, step=0.5):
    """A side view of (y, z) points pulled along x, with bevelled rims; cut every `step` so that rust can show."""
    outline = []
    corners = np.asarray(profile, float)
    for a, b in zip(corners, np.roll(corners, -1, 0)):
        cuts = max(1, int(np.linalg.norm(b - a) / step))
        outline += [a + (b - a) * t / cuts for t in range(cuts)]
    outline = np.array(outline)
    run = np.roll(outline, -1, 0) - np.roll(outline, 1, 0)
    normal = np.stack([run[:, 1], -run[:, 0]], -1)
    normal /= np.linalg.norm(normal, axis=1)[:, None] + 1e-9
    y, z = outline.T
    area = np.sum(y * np.roll(z, -1) - np.roll(y, -1) * z)
    inner = outline - normal * bevel * np.sign(area)
    half = width / 2
    inside = np.linspace(-half + bevel, half - bevel, max(1, int(width / step)) + 1)
    rings = [(-half, inner)] + [(x, outline) for x in inside] + [(half, inner)]
    if area < 0:
        rings = rings[::-1]
    loft(m, [np.column_stack([np.full(len(p), x), p]) for x, p in rings], colour, at=at, smooth=smooth)


def _icosphere(level):
    t = (1 + 5**0.5) / 2
    points = [
        unit(p)
        for p in (
            (-1, t, 0),
            (1, t, 0),
            (-1, -t, 0),
            (1, -t, 0),
            (0, -1, t),
            (0, 1, t),
            (0, -1, -t),
            (0, 1, -t),
            (t, 0, -1),
            (t, 0, 1),
            (-t, 0, -1),
            (-t, 0, 1),
        )
    ]
    faces = [
        (0, 11, 5),
        (0, 5, 1),
        (0, 1, 7),
        (0, 7, 10),
        (0, 10, 11),
        (1, 5, 9),
        (5, 11, 4),
        (11, 10, 2),
        (10, 7, 6),
        (7, 1, 8),
        (3, 9, 4),
        (3, 4, 2),
        (3, 2, 6),
        (3, 6, 8),
        (3, 8, 9),
        (4, 9, 5),
        (2, 4, 11),
        (6, 2, 10),
        (8, 6, 7),
        (9, 8, 1),
    ]
    for _ in range(level):
        middles, finer = {}, []

        def middle(a, b):
            key = (min(a, b), max(a, b))
            if key not in middles:
                middles[key] = len(points)
                points.append(unit(points[a] + points[b]))
            return middles[key]

        for a, b, c in faces:
            x, y, z = middle(a, b), middle(b, c), middle(c, a)
            finer += [(a, x, z), (b, y, x), (c, z, y), (x, y, z)]
        faces = finer
    return np.array(points), np.array(faces)


BALLS = [_icosphere(level) for level in range(3)]


def ball(m, centre, radii, colour, at=None, level=1, smooth=True, glow=0, vary=0):
    points, faces = BALLS[level]
    m.add(
        points * np.asarray(radii, float) + np.asarray(centre, float), faces, colour, at=at, smooth=smooth, glow=glow, vary=vary
    )


def rock(m, centre, radius, colour, at=None, flat=0.65, level=1, rough=0.28):
    points, faces = BALLS[level]
    seed = m.rng.randrange(9999)
    n = noise(points + seed * 0.37, 1.6, seed)
    shape = points * (1 - rough + 2 * rough * n)[:, None] * radius
    shape = shape * [m.rng.uniform(0.8, 1.25), m.rng.uniform(0.8, 1.2), flat]
    shape = apply(turn('z', m.rng.uniform(0, 360)), shape) + np.asarray(centre, float)
    shade = np.asarray(colour) * (0.8 + 0.18 * points[:, 2:] + 0.25 * n[:, None])
    m.add(shape, faces, shade, at=at, vary=0.07)


def tyre(m, at=None, radius=0.66, width=0.42, flat=0, hub=None, sides=14):
    """Stands upright and rolls along y; `flat` presses its foot in."""
    r, w = radius, width
    profile = [
        (r * 0.58, -w * 0.36),
        (r * 0.68, -w * 0.5),
        (r * 0.93, -w * 0.44),
        (r, -w * 0.25),
        (r, w * 0.25),
        (r * 0.93, w * 0.44),
        (r * 0.68, w * 0.5),
        (r * 0.58, w * 0.36),
        (r * 0.58, -w * 0.36),
    ]
    rings = np.array(
        [[(x, q * math.cos(a), q * math.sin(a)) for q, x in profile[::-1]] for a in np.linspace(0, 2 * math.pi, sides + 1)]
    )
    if flat:
        rings[..., 2] = np.maximum(rings[..., 2], -r + flat)
    loft(
        m, rings, lambda p: RUBBER * (1 + 0.6 * noise(p, 3, 1))[:, None] + EARTH * 0.12, at=at, caps=(False, False), closed=False
    )
    if hub is not None:
        rod(m, (-w * 0.3, 0, 0), (w * 0.3, 0, 0), r * 0.6, hub, at=at)
        rod(m, (-w * 0.42, 0, 0), (w * 0.42, 0, 0), r * 0.2, RUST * 0.6, at=at, sides=7)
