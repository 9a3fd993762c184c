"""Neck, head and what looks out of it."""
import math
import numpy as np
from lib.noise import smoothstep
from lib.palette import DARK, LEATHER, colour, mix
from lib.shapes import box, loft, tube
from lib.space import move, scale, turn
from .colours import SKIN
from .measures import CHIN, HEAD_SIZE, around_head


class Face:
    def head(self, brows=LEATHER * 0.4, stubble=None, lean=0.0):
        own = move(0, -lean, CHIN) @ scale(HEAD_SIZE * (0.97 if self.woman else 1))
        neck = self.mesh('neck', 'Skin')
        tube(
            neck,
            [(0, 0.01, 2.72), (0, 0.015, 2.86), (0, 0.0, 3.02), (0, -0.0, 3.16)],
            np.array([0.17, 0.128, 0.118, 0.11]) * (0.88 if self.woman else 1),
            SKIN * 0.9,
            sides=10,
            caps=(False, False),
            up=(0, 1, 0),
        )
        mesh = self.mesh('head', 'Skin')
        heights = np.array([0, 0.05, 0.13, 0.20, 0.26, 0.30, 0.34, 0.42, 0.50, 0.56, 0.605, 0.625])
        z, a = np.meshgrid(heights, np.arange(16) * math.pi / 8, indexing='ij')
        front = np.clip(np.cos(a), 0, 1)
        eyes = np.exp(-(((z - 0.315) / 0.045) ** 2)) * smoothstep(0.55, 0.9, front)
        points = around_head(a, z)
        points[..., 1] += 0.016 * eyes  # sockets
        shade = SKIN * (1 - 0.22 * eyes - 0.10 * smoothstep(0.16, 0.02, z))[..., None]
        if stubble is not None:
            grown = (smoothstep(0.2, 0.13, z) * smoothstep(-0.2, 0.2, np.cos(a)))[..., None]
            shade = mix(shade, np.asarray(stubble), grown)
        loft(mesh, points, shade.reshape(-1, 3), at=own)
        for x in (-1, 1):
            ear = [(0, -0.03, 0), (0.035, 0.02, 0.07), (0.03, 0.05, 0.02), (0.02, 0.02, -0.055)]
            box(mesh, (0.045, 0.085, 0.12), SKIN * 0.93, at=own @ move(x * 0.235, 0.02, 0.275) @ turn('z', x * 14), bevel=0.018)
        nose = [
            (-0.03, -0.205, 0.335),
            (0.03, -0.205, 0.335),
            (0.046, -0.205, 0.205),
            (-0.046, -0.205, 0.205),
            (0, -0.292, 0.222),
            (0, -0.232, 0.34),
        ]
        mesh.add(nose, [[3, 4, 5, 0], [4, 2, 1, 5], [3, 2, 4], [0, 5, 1]], SKIN * 1.06, at=own)
        box(
            mesh,
            (0.105, 0.022, 0.024),
            SKIN * (0.62, 0.45, 0.45) if self.woman else SKIN * (0.62, 0.52, 0.5),
            at=own @ move(0, -0.203, 0.132),
            bevel=0.006,
        )
        face = self.mesh('head', 'Cloth')
        for x in (-1, 1):
            box(
                face,
                (0.066, 0.02, 0.040),
                colour('#d8d2c6'),
                at=own @ move(x * 0.087, -0.196, 0.303) @ turn('z', x * 10),
                bevel=0.008,
            )
            box(face, (0.034, 0.02, 0.042), DARK, at=own @ move(x * 0.084, -0.203, 0.303) @ turn('z', x * 10), bevel=0.006)
            box(
                face,
                (0.092, 0.03, 0.024),
                brows,
                at=own @ move(x * 0.09, -0.215, 0.352) @ turn('y', x * 3) @ turn('z', x * 10),
                bevel=0.006,
            )
