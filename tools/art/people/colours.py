"""How cloth and skin are coloured."""
import numpy as np
from lib.noise import noise, smoothstep

SKIN = np.array([0.92, 0.92, 0.92])  # the material brings the tone


def cloth(shade, amount=0.28, seed=0):
    """Cloth in soft folds, darker towards the ground."""
    shade = np.asarray(shade, float)
    return (
        lambda p: shade
        * (1 - amount * 0.5 + amount * noise(p * 2.6 + seed, 1, 3))[:, None]
        * (0.88 + 0.12 * smoothstep(0.2, 2.6, p[:, 2]))[:, None]
    )
