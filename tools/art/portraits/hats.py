"""What is worn on and before the head. Each takes the head and returns its pieces, and the shape that hides hair."""
import numpy as np
from lib.noise import noise, smoothstep
from lib.palette import colour, mix
from . import clay
from .clay import ball, bump, carve, join, rod
from .clothes import cloth, rusted

LOW, HIGH = (-1.75, -1.9, -0.5), (1.75, 1.75, 1.75)


def skull(p):
    """The head without its features."""
    return join(ball(p, (0, 0.13, 0.36), (0.78, 0.94, 0.80)), ball(p, (0, -0.05, -0.16), (0.73, 0.76, 0.78)), 0.15)


def _piece(shape, shade, of='Cloth', cell=0.028, low=LOW, high=HIGH):
    points, faces = clay.mesh(shape, low, high, cell)
    return points, faces, shade(points) if callable(shade) else np.tile(shade, (len(points), 1)), of


def _rim(p, height, tilt):
    """How far points are above a plane that rises to the front by `tilt`."""
    return p[..., 2] - height + tilt * p[..., 1]


def hat(shade=colour('#86693f'), band=colour('#3a2a1c'), brim=0.72, height=0.42, tilt=0.10, crown=0.16, pinch=0.12, of='Wool'):
    """Felt or straw with a broad brim."""

    def dome(p):
        up = _rim(p, height, tilt)
        tall = np.stack([p[..., 0], p[..., 1], np.where(up > 0, p[..., 2] - crown * smoothstep(0, 0.8, up), p[..., 2])], -1)
        d = skull(tall) - 0.085
        d = d + pinch * bump(p[..., 0], 0.13) * smoothstep(0.35, 0.9, up)
        d = d + 0.6 * pinch * bump(np.abs(p[..., 0]) - 0.42, 0.16) * bump(p[..., 1] + 0.62, 0.3) * smoothstep(0.25, 0.6, up)
        return np.maximum(d, -up) * 0.85

    def edge(p):
        r = np.hypot(p[..., 0] / 0.93, p[..., 1] - 0.1)
        curl = 0.16 * (np.abs(p[..., 0]) / 1.3) ** 2 * smoothstep(0.8, 1.5, r) - 0.05 * smoothstep(0.9, 1.6, r)
        up = _rim(p, height, tilt) - curl + 0.025 * (noise(p * (1, 1, 0), 2.2, 3) - 0.5) * 2
        return np.maximum(np.abs(up) - 0.032, r - 0.98 - brim) * 0.85

    def ribbon(p):
        up = _rim(p, height, tilt)
        return np.maximum(dome(p) - 0.028, np.abs(up - 0.13) - 0.085)

    whole = lambda p: np.minimum(dome(p), edge(p))
    weave = cloth(shade, 3)
    return [
        _piece(lambda p: join(dome(p), edge(p), 0.05), weave, of, 0.026),
        _piece(ribbon, cloth(band, 2), 'Leather', 0.026),
    ], whole


def bandana(shade=colour('#cf9530'), height=0.44, dots=None):
    def shape(p):
        up = _rim(p, height, 0.22)
        folds = 0.022 * np.sin((_rim(p, height, 0.5)) * 26 + 1.6 * np.sin(p[..., 0] * 4)) * smoothstep(0.5, 0.05, up)
        d = np.maximum(skull(p) - 0.075 + folds, -up)
        knot = ball(p, (0.30, 1.04, 0.34), (0.16, 0.13, 0.13))
        ends = np.minimum(
            rod(p, (0.32, 1.06, 0.3), (0.62, 1.12, -0.2), 0.07, 0.10, (1, 0.5, 1)),
            rod(p, (0.3, 1.06, 0.3), (0.36, 1.2, -0.3), 0.07, 0.1, (1, 0.5, 1)),
        )
        return np.minimum(d, np.minimum(knot, ends)) * 0.85

    def paint(p):
        base = cloth(shade, 1)(p)
        if dots is None:
            return base
        grid = np.cos(np.arctan2(p[:, 0], -p[:, 1]) * 15) * np.cos(p[:, 2] * 24)
        return mix(base, np.asarray(dots), smoothstep(0.55, 0.75, grid)[:, None])

    return [_piece(shape, paint)], shape


def cap(shade=colour('#5c6a46'), height=0.40, badge=None):
    """A soft cap with a peak."""
    shade = np.asarray(shade, float)

    def dome(p):
        up = _rim(p, height, 0.12)
        tall = np.stack([p[..., 0], p[..., 1], p[..., 2] - 0.05 * smoothstep(0, 0.8, up)], -1)
        seam = 0.012 * bump(np.sin(np.arctan2(p[..., 0], p[..., 1]) * 3), 0.08)
        return np.maximum(skull(tall) - 0.10 + seam + 0.05 * (noise(p, 2.3, 4) - 0.5), -up) * 0.9

    def peak(p):
        x, y, z = np.moveaxis(p, -1, 0)
        r = np.hypot(x / 0.80, (y + 0.70) / 0.86)
        up = z - height - 0.10 - 0.30 * (y + 0.9) + 0.34 * x**2
        return np.maximum(np.maximum(np.abs(up) - 0.026, r - 1), y + 0.60) * 0.8

    pieces = [_piece(dome, cloth(shade, 2), cell=0.026), _piece(peak, cloth(shade * 0.72, 3), cell=0.022)]
    band = lambda p: np.maximum(dome(p) - 0.02, np.abs(_rim(p, height, 0.12) - 0.07) - 0.055)
    pieces.append(_piece(band, cloth(shade * 0.66, 3), cell=0.026))
    if badge is not None:
        pieces.append(
            _piece(
                lambda p: ball(p, (0, -0.98, 0.80), (0.075, 0.05, 0.085)),
                badge,
                'Metal',
                0.014,
                (-0.2, -1.2, 0.6),
                (0.2, -0.8, 1.0),
            )
        )
    return pieces, lambda p: np.minimum(dome(p), peak(p))


def woollen(shade, height=0.36):
    """A knitted cap."""
    shade = np.asarray(shade, float)

    def shape(p):
        up = _rim(p, height, 0.20)
        a = np.arctan2(p[..., 0], -(p[..., 1] - 0.1))
        rib = 0.020 * np.abs(np.sin(a * 26))
        tall = np.stack([p[..., 0], p[..., 1], p[..., 2] - 0.11 * smoothstep(0.2, 0.9, up)], -1)
        turn_up = 0.05 * smoothstep(0.31, 0.27, up)
        return np.maximum(skull(tall) - 0.085 - turn_up + rib, -up) * 0.85

    return [_piece(shape, cloth(shade, 2), 'Wool', 0.02)], shape


def helmet(shade=colour('#7f8f72'), badge=colour('#d08a35'), goggles_=False):
    shade = np.asarray(shade, float)

    def line(p):
        return np.where(p[..., 1] < -0.35, 0.40, 0.40 - 0.40 * smoothstep(-0.35, 0.1, p[..., 1]))

    def dome(p):
        up = p[..., 2] - line(p)
        flare = 0.10 * smoothstep(0.28, 0.0, up)
        return np.maximum(skull(p) - 0.16 - flare, -up) * 0.8

    def straps(p):
        x = np.abs(p[..., 0])
        q = np.stack([x, p[..., 1], p[..., 2]], -1)
        d = rod(q, (0.82, -0.08, 0.25), (0.70, -0.20, -0.58), 0.05, flat=(0.4, 1, 1))
        return np.minimum(d, rod(q, (0.70, -0.20, -0.58), (0.0, -0.60, -1.20), 0.05, flat=(1, 1, 0.5)))

    rim = lambda p: np.maximum(dome(p) - 0.025, p[..., 2] - line(p) - 0.05)
    pieces = [
        _piece(dome, rusted(shade, 9, 0.36), 'Metal', 0.028),
        _piece(rim, shade * 0.6, 'Metal', 0.028),
        _piece(straps, cloth(colour('#4a3626')), 'Leather', 0.02, (-1, -1, -1.4), (1, 0.3, 0.4)),
        _piece(
            lambda p: np.maximum(skull(p) - 0.275, np.hypot(p[..., 0] / 1.4, p[..., 2] - 0.74) - 0.085),
            badge,
            'Metal',
            0.016,
            (-0.2, -1.35, 0.6),
            (0.2, -0.7, 0.9),
        ),
    ]
    return pieces, dome


def hard_hat(shade=colour('#d09a2e')):
    shade = np.asarray(shade, float)

    def dome(p):
        up = _rim(p, 0.42, 0.05)
        ribs = 0.035 * bump(np.abs(p[..., 0]) * np.abs(np.abs(p[..., 0]) - 0.24), 0.012) * smoothstep(0.35, 0.55, up)
        return np.maximum(skull(p) - 0.17 - ribs, -up) * 0.85

    def peak(p):
        x, y, z = np.moveaxis(p, -1, 0)
        r = np.hypot(x / 1.02, (y - 0.12) / np.where(y < 0, 1.46, 1.16))
        return np.maximum(np.abs(_rim(p, 0.42, 0.05) + 0.10 * np.clip(-y - 0.8, 0, 1)) - 0.03, r - 1) * 0.85

    whole = lambda p: join(dome(p), peak(p), 0.04)
    return [_piece(whole, rusted(shade, 4, 0.30), 'Rubber', 0.026)], whole


def _ring(p, centre, out, radius, thick):
    """A ring around `centre` that faces `out`."""
    out = np.asarray(out, float) / np.linalg.norm(out)
    d = p - np.asarray(centre, float)
    up = d @ out
    return np.hypot(np.linalg.norm(d - up[..., None] * out, axis=-1) - radius, up) - thick


def _lens(p, centre, out, radius, thick):
    out = np.asarray(out, float) / np.linalg.norm(out)
    d = p - np.asarray(centre, float)
    up = d @ out
    return np.maximum(np.linalg.norm(d - up[..., None] * out, axis=-1) - radius, np.abs(up) - thick)


def goggles(glass=colour('#e08a30'), height=0.62, metal=colour('#8f6a3c')):
    """Pushed up on the forehead."""
    low, high = (-0.75, -1.4, height - 0.45), (0.75, -0.6, height + 0.45)
    pieces = []
    for side in (-1, 1):
        middle, out = np.array([0.27 * side, -0.955, height]), (0.36 * side, -1, 0.34)
        pieces.append(
            _piece(
                lambda p: np.minimum(_ring(p, middle, out, 0.195, 0.052), _lens(p, middle + (0, 0.06, 0), out, 0.20, 0.07)),
                metal,
                'Brass',
                0.018,
                low,
                high,
            )
        )
        pieces.append(_piece(lambda p: ball(p, middle + (0, 0.015, 0), (0.17, 0.085, 0.165)), glass, 'Glass', 0.018, low, high))
    pieces.append(_piece(lambda p: rod(p, (-0.08, -1.03, height), (0.08, -1.03, height), 0.04), metal, 'Brass', 0.016, low, high))
    strap = lambda p: np.maximum(
        np.maximum(skull(p) - 0.12, np.abs(p[..., 2] - height + 0.16 * (p[..., 1] + 0.9)) - 0.065),
        -0.42 + 0 * p[..., 0] - np.abs(p[..., 0]) + 0.84 * (p[..., 1] < 0) * (np.abs(p[..., 0]) < 0.42) * 0,
    )
    pieces.append(_piece(strap, cloth(colour('#3a2a20')), 'Leather', 0.026))
    return pieces, None


def glasses(head, metal=colour('#9a8448'), size=0.205, square=False):
    low, high = (-1.0, -1.35, -0.35), (1.0, 0.2, 0.35)
    x, y, z = head.eye[0] + 0.005, head.eye[1] - 0.295, head.eye[2] - 0.02

    def shape(p):
        q = np.concatenate([np.abs(p[..., :1]), p[..., 1:]], -1)
        if square:
            edge = np.maximum(np.abs(q[..., 0] - x) - 0.02, 0) ** 4 + np.maximum(np.abs(q[..., 2] - z) * 1.25, 0) ** 4
            d = np.hypot(edge**0.25 - size, q[..., 1] - y - 0.30 * (q[..., 0] - x)) - 0.021
        else:
            d = _ring(q, (x, y, z), (0.24, -1, -0.05), size, 0.017)
        bridge = rod(q, (0, y - 0.05, z + 0.07), (x - size + 0.01, y - 0.045, z + 0.03), 0.016)
        arm = np.minimum(
            rod(q, (x + size - 0.01, y + 0.045, z + 0.03), (0.79, -0.50, z + 0.06), 0.016),
            rod(q, (0.79, -0.50, z + 0.06), (0.80, 0.08, z + 0.05), 0.016),
        )
        return np.minimum(d, np.minimum(bridge, arm)) * 0.9

    return [_piece(shape, metal, 'Brass', 0.011, low, high)], None


def face_scarf(shade, top=-0.20, seed=3, dots=None):
    """Cloth over nose and mouth."""
    shade = np.asarray(shade, float)

    def front(p):
        nose = rod(p, (0, -0.86, 0.05), (0, -1.09, -0.36), 0.09, 0.12)
        d = join(skull(p), ball(p, (0, -0.42, -0.62), (0.56, 0.52, 0.62)), 0.2)
        return join(d, nose, 0.22)

    def shape(p):
        x, y, z = np.moveaxis(p, -1, 0)
        edge = top + 0.10 * bump(x, 0.2) + 0.10 * smoothstep(0.3, 0.9, np.abs(x))
        folds = 0.030 * np.sin((z - 0.55 * np.abs(x) ** 1.3) * 19 + np.sin(x * 5)) * smoothstep(0.0, -0.3, z - edge)
        d = front(p) - 0.065 + folds
        hang = ball(p, (0, 0.02, -1.25), (0.78, 0.86, 0.55)) + folds
        d = join(d, hang, 0.12)
        return np.maximum(np.maximum(d, z - edge), -z - 1.75) * 0.8

    def paint(p):
        base = cloth(shade, seed)(p)
        if dots is None:
            return base
        grid = np.sin(np.arctan2(p[:, 0], -p[:, 1]) * 14) * np.sin(p[:, 2] * 15)
        return mix(base, np.asarray(dots), smoothstep(0.6, 0.75, grid)[:, None])

    return [_piece(shape, paint, 'Cloth', 0.026, (-1.1, -1.5, -1.85), (1.1, 1.2, 0.2))], shape


def hood(shade, seed=4):
    """Up over the head, open to the face."""
    shade = np.asarray(shade, float)

    def shape(p):
        x, y, z = np.moveaxis(p, -1, 0)
        outer = join(ball(p, (0, 0.20, 0.22), (0.98, 1.08, 1.10)), ball(p, (0, 0.24, -0.9), (0.88, 0.90, 0.85)), 0.3)
        outer = outer + 0.07 * (noise(p, 1.7, seed) - 0.5) + 0.03 * (noise(p, 4, seed) - 0.5)
        d = carve(outer, outer + 0.075, 0.02)
        face = ball(p, (0, -0.95, -0.12), (0.72, 0.72, 0.98))
        d = carve(d, face, 0.03)
        seam = np.abs(ball(p, (0, -0.95, -0.12), (0.76, 0.76, 1.02))) - 0.05
        return np.minimum(d, np.maximum(seam, np.abs(outer + 0.03) - 0.07)) * 0.85

    return [_piece(shape, cloth(shade, seed), 'Cloth', 0.03, (-1.3, -1.2, -1.9), (1.3, 1.5, 1.6))], None


def gas_mask(rubber=colour('#33362f'), glass=colour('#d6b860')):
    """Covers all of the face: nothing of it shows."""
    metal, low, high = colour('#7d8588'), (-1.05, -1.95, -1.6), (1.05, 0.35, 1.35)

    def shape(p):
        x, y, z = np.moveaxis(p, -1, 0)
        d = join(ball(p, (0, -0.22, -0.10), (0.74, 0.80, 0.78)), ball(p, (0, -0.45, -0.55), (0.52, 0.62, 0.60)), 0.2)
        d = join(d, rod(p, (0, -0.9, 0.15), (0, -1.10, -0.45), 0.11, 0.20), 0.18)
        d = join(d, skull(p) - 0.06, 0.1)
        for side in (-1, 1):
            d = join(d, ball(p, (0.33 * side, -0.93, 0.04), (0.27, 0.16, 0.27)), 0.10)
        ridge = 0.022 * bump(np.sin(np.hypot(x, z + 0.5) * 11), 0.3) * smoothstep(-0.15, -0.5, z)
        return np.maximum(d - ridge, y - 0.2) * 0.9

    pieces = [_piece(shape, cloth(rubber, 2), 'Rubber', 0.024, low, high)]
    for side in (-1, 1):
        middle, out = np.array([0.335 * side, -1.055, 0.04]), (0.34 * side, -1, 0.06)
        pieces.append(
            _piece(
                lambda p: np.minimum(_ring(p, middle, out, 0.225, 0.045), _lens(p, middle + (0, 0.05, 0), out, 0.235, 0.07)),
                metal,
                'Metal',
                0.016,
                low,
                high,
            )
        )
        pieces.append(_piece(lambda p: ball(p, middle + (0, 0.02, 0), (0.20, 0.085, 0.20)), glass, 'Glass', 0.016, low, high))
        pieces.append(
            _piece(
                lambda p: rod(p, (0.40 * side, -0.66, -0.66), (0.56 * side, -0.90, -0.84), 0.15, 0.17),
                metal * 0.7,
                'Metal',
                0.02,
                low,
                high,
            )
        )
    can = lambda p: np.maximum(
        rod(p, (0, -1.12, -0.62), (0, -1.62, -0.86), 0.235),
        0.02 * np.sin(p[..., 1] * 60) - 0.02 + rod(p, (0, -1.12, -0.62), (0, -1.62, -0.86), 0.235),
    )
    pieces.append(_piece(can, metal, 'Metal', 0.018, low, high))
    pieces.append(
        _piece(
            lambda p: np.minimum(
                _ring(p, (0, -1.70, -0.90), (0, -0.9, -0.43), 0.185, 0.04),
                _lens(p, (0, -1.74, -0.92), (0, -0.9, -0.43), 0.17, 0.10),
            ),
            colour('#24282a'),
            'Metal',
            0.016,
            low,
            high,
        )
    )
    return pieces, shape
