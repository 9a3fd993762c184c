"""Dog and wolf."""
import numpy as np
from lib.noise import noise, smoothstep
from lib.palette import DARK, colour, mix
from . import clay, hats, studio
from .clay import ball, bump, carve, join, rod
from .hair import Groom, Style, unit
from .head import Face, Head
from .sitting import MADE_OF


class Muzzle:
    """The head of a beast, looking along -y."""

    def __init__(self, coat, light, dark, iris, fur, upright=False):
        self.fur = fur
        self.coat, self.light, self.dark, self.upright = map(np.asarray, (coat, light, dark, upright))
        self.eyes = Head(Face(iris=iris, eyes=-0.4))
        self.eyes.eye = np.array([0.335, -0.50, 0.27])

    def flesh(self, p):
        q = np.concatenate([np.abs(p[..., :1]), p[..., 1:]], -1)
        lean = -0.08 if self.upright else 0.0
        d = ball(p, (0, 0.10, 0.22), (0.66, 0.72, 0.60))
        d = join(d, ball(q, (0.38, -0.05, -0.10), (0.32 - lean, 0.45, 0.36)), 0.2)
        d = join(d, rod(p, (0, -0.30, 0.02), (0, -1.12, -0.14), 0.36, 0.225, (1, 1, 0.85)), 0.22)
        d = join(d, rod(q, (0.10, -0.55, -0.16), (0.09, -1.10, -0.24), 0.20, 0.145), 0.08)
        jaw = rod(p, (0, -0.15, -0.34), (0, -0.98, -0.42), 0.22, 0.12)
        slit = np.abs(p[..., 2] + 0.345 - 0.10 * smoothstep(-0.9, -0.45, p[..., 1]) + 0.05 * bump(p[..., 0], 0.06)) - 0.012
        d = carve(join(d, jaw, 0.05), np.maximum(slit, p[..., 1] + 0.50), 0.03)
        d = join(d, rod(q, (0.16, -0.52, 0.42), (0.44, -0.34, 0.42), 0.10), 0.12)
        lid = np.linalg.norm(q - self.eyes.eye, axis=-1) - self.eyes.eye_size - 0.028
        d = carve(join(d, lid, 0.07), np.maximum(self.eyes._opening(q[..., 0], q[..., 2]), q[..., 1] - self.eyes.eye[1]), 0.015)
        if self.upright:
            ear = rod(q, (0.46, 0.16, 0.62), (0.62, 0.20, 1.26), 0.26, 0.03, (1, 0.45, 1))
            ear = carve(ear, rod(q, (0.47, 0.0, 0.62), (0.62, 0.08, 1.16), 0.17, 0.02, (1, 0.5, 1)), 0.03)
        else:
            ear = rod(q, (0.58, 0.16, 0.56), (0.92, -0.08, -0.12), 0.15, 0.24, (0.45, 1, 1))
        d = join(d, ear, 0.08)
        d = join(d, rod(p, (0, 0.45, -0.1), (0, 0.75, -1.6), 0.60, 0.85), 0.3)
        return join(d, ball(p, (0, 0.55, -2.4), (1.15, 1.0, 1.2)), 0.3)

    def shade(self, p):
        """Dark along the back and the ears, light below."""
        ax, y, z = np.abs(p[:, 0]), p[:, 1], p[:, 2]
        low = smoothstep(0.10, -0.35, z + 0.25 * (noise(p, 3, 2) - 0.5) - 0.10 * smoothstep(-0.5, -1.0, y)) * smoothstep(
            0.6, -0.2, y
        )
        shade = mix(self.coat, self.light, (low * 0.9)[:, None])
        if self.upright:
            brow = bump(np.hypot(ax - 0.24, z - 0.52), 0.12) * (y < -0.2)
            shade = mix(shade, self.light, brow[:, None] * 0.7)
            top = smoothstep(0.30, 0.05, ax) * smoothstep(0.1, 0.35, z)
        else:
            top = smoothstep(0.66, 0.78, ax) * smoothstep(-0.5, 0.1, z)
        return mix(shade, self.dark, (top * 0.75)[:, None]) * (0.85 + 0.3 * noise(p, 5, 4))[:, None]


class Beast:
    def __init__(self, muzzle, collar=None, turned=(0, 3, 30)):
        self.muzzle, self.collar, self.turned = muzzle, collar, turned

    def take(self, path, size, samples, ground=False):
        studio.clear()
        m = self.muzzle
        points, faces = clay.mesh(m.flesh, (-1.5, -1.5, -2.9), (1.5, 1.8, 1.4), 0.024)
        groom = Groom(m, points, m.coat, 5)
        bare = lambda p: 1 - np.maximum(
            bump(np.linalg.norm((p - (0, -1.33, -0.06)) / (0.24, 0.18, 0.18), axis=-1), 1),
            (np.linalg.norm(np.abs(p) * (1, 0, 0) + p * (0, 1, 1) - m.eyes.eye, axis=-1) < 0.225) * 1.0,
        )
        back = lambda p: unit(np.stack([0.5 * p[:, 0], 0.75 + 0 * p[:, 1], -0.25 - 0.6 * smoothstep(0, -0.8, p[:, 2])], -1))
        short = lambda p: 0.22 + 0.78 * smoothstep(-0.35, 0.7, p[:, 1] - 0.8 * np.minimum(p[:, 2] + 0.35, 0))
        fur = Style(
            length=self.muzzle.fur,
            lift=0.035,
            thick=0.006,
            guides=7000,
            strands=13,
            spread=0.07,
            clump=0.45,
            weight=0.05,
            mess=0.09,
            steps=5,
        )
        groom.grow(bare, back, fur, short, m.shade)
        skin = studio.material('Skin', **MADE_OF['Skin'])
        shown = [studio.show(points, faces, m.shade(points) * 0.6, skin)]
        shown.append(studio.show(*m.eyes.eyeballs(), studio.material('Eyes', **MADE_OF['Eyes'])))
        shown += [studio.show(*piece, studio.material('Hair', **MADE_OF['Hair'])) for piece in groom.pieces]
        nose = lambda p: carve(
            ball(p, (0, -1.33, -0.05), (0.155, 0.12, 0.115)),
            ball(np.abs(p) * (1, 0, 0) + p * (0, 1, 1), (0.075, -1.46, -0.07), (0.035, 0.07, 0.04)),
            0.02,
        )
        pieces = [hats._piece(nose, DARK * 0.8, 'Rubber', 0.012, (-0.3, -1.6, -0.3), (0.3, -1.1, 0.2))]
        if self.collar is not None:
            ring = (
                lambda p: np.maximum(np.abs(m.flesh(p) - 0.11) - 0.05, np.abs(p[..., 2] + 1.02 - 0.30 * (p[..., 1] - 0.4)) - 0.11)
                * 0.85
            )
            tag = lambda p: np.maximum(np.hypot(p[..., 0], p[..., 2] + 1.56) - 0.13, np.abs(p[..., 1] + 0.50) - 0.03)
            pieces.append(hats._piece(ring, self.collar, 'Leather', 0.026, (-1.4, -1.0, -1.8), (1.4, 1.8, -0.4)))
            pieces.append(hats._piece(tag, colour('#c79a3c'), 'Brass', 0.016, (-0.3, -0.8, -1.8), (0.3, -0.2, -1.3)))
        shown += [studio.show(*piece[:3], studio.material(piece[3], **MADE_OF[piece[3]])) for piece in pieces]
        studio.turn(shown, *self.turned)
        studio.take(path, size, samples, ground)
