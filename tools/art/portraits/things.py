"""Things and small beasts that can be talked to: their finished models, in the light of the portraits."""
import os
import numpy as np
from lib import glb
from lib.catalogue import MODELS
from lib.studio import FROM_GLTF
from . import studio


class Thing:
    """`model` is a path in Models; it is turned by `yaw` and made to fill the picture, or less of it where it comes near."""

    def __init__(self, model, yaw=25, fills=1.0):
        self.model, self.yaw, self.fills = model, np.radians(yaw), fills

    def take(self, path, size, samples, ground=False):
        studio.clear()
        pieces = glb.read(os.path.join(MODELS, self.model + '.glb'))
        c, s = np.cos(self.yaw), np.sin(self.yaw)
        place = np.array([[c, -s, 0], [s, c, 0], [0, 0, 1]]) @ FROM_GLTF
        pieces = [(points @ place.T, faces, shade[:, :3]) for _, points, faces, shade, *_ in pieces]
        every = np.concatenate([points for points, _, _ in pieces])
        low, high = every.min(0), every.max(0)
        middle, much = (low + high) / 2, 3.3 * self.fills / (high - low)[[0, 2]].max()
        for points, faces, shade in pieces:
            studio.show((points - middle) * much - (0, 0, 0.4), faces, shade, studio.material('Paint', 0.7, 0.3), smooth=False)
        studio.take(path, size, samples, ground)
