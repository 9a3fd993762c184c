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
    def head(
        self,
        brows=LEATHER * 0.4,
        stubble=None,
        lean=0.0,
        jaw=1.0,
        cheeks=1.0,
        nose=1.0,
        frown=0.0,
        smile=0.0,
        lids=0.0,
        age=0.0,
        scar=False,
    ):
        """`jaw`, `cheeks` and `nose` are sizes; `frown`, `smile`, `lids` and `age` run from 0 to 1."""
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
        points[..., 0] *= 1 + (jaw - 1) * smoothstep(0.24, 0.08, z) + (cheeks - 1) * np.exp(-(((z - 0.24) / 0.05) ** 2))
        shade = SKIN * (1 - (0.22 + 0.12 * age) * eyes - 0.10 * smoothstep(0.16, 0.02, z))[..., None]
        if stubble is not None:
            grown = (smoothstep(0.2, 0.13, z) * smoothstep(-0.2, 0.2, np.cos(a)))[..., None]
            shade = mix(shade, np.asarray(stubble), grown)
        loft(mesh, points, shade.reshape(-1, 3), at=own)
        for x in (-1, 1):
            box(mesh, (0.045, 0.085, 0.12), SKIN * 0.93, at=own @ move(x * 0.235, 0.02, 0.275) @ turn('z', x * 14), bevel=0.018)
        tip = -0.205 - 0.087 * nose
        bridge = [
            (-0.03, -0.205, 0.335),
            (0.03, -0.205, 0.335),
            (0.046 * nose, -0.205, 0.205),
            (-0.046 * nose, -0.205, 0.205),
            (0, tip, 0.222 - 0.02 * (nose - 1)),
            (0, -0.232, 0.34),
        ]
        mesh.add(bridge, [[3, 4, 5, 0], [4, 2, 1, 5], [3, 2, 4], [0, 5, 1]], SKIN * 1.06, at=own)
        lips = SKIN * (0.62, 0.45, 0.45) if self.woman else SKIN * (0.62, 0.52, 0.5)
        for x in (-1, 1):
            corner = own @ move(x * 0.027, -0.203, 0.132) @ turn('y', -x * 22 * smile)
            box(mesh, (0.058 + 0.01 * smile, 0.022, 0.024), lips, at=corner, bevel=0.006)
            if age:
                fold = own @ move(x * 0.078, -0.196, 0.168) @ turn('z', x * 16) @ turn('y', -x * 24)
                box(mesh, (0.010, 0.02, 0.085), SKIN * (1 - 0.40 * age), at=fold, bevel=0.003)
                box(
                    mesh,
                    (0.07, 0.02, 0.008),
                    SKIN * (1 - 0.35 * age),
                    at=own @ move(x * 0.088, -0.196, 0.270) @ turn('z', x * 14),
                    bevel=0.002,
                )
        if age:
            for height in (0.405, 0.432):
                box(mesh, (0.17, 0.02, 0.008), SKIN * (1 - 0.30 * age), at=own @ move(0, -0.204, height), bevel=0.002)
        if scar:
            box(
                mesh,
                (0.012, 0.02, 0.15),
                SKIN * (1.0, 0.72, 0.70),
                at=own @ move(0.125, -0.186, 0.27) @ turn('z', 24) @ turn('y', 16),
                bevel=0.003,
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
            if lids:
                drop = 0.026 * lids
                lid = own @ move(x * 0.087, -0.206, 0.324 - drop / 2) @ turn('z', x * 10)
                box(mesh, (0.072, 0.022, 0.008 + drop), SKIN * 0.86, at=lid, bevel=0.003)
            box(
                face,
                (0.092, 0.03, 0.024),
                brows,
                at=own @ move(x * 0.09, -0.215, 0.352 - 0.008 * frown) @ turn('y', x * (3 - 17 * frown)) @ turn('z', x * 10),
                bevel=0.006,
            )
