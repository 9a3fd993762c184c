"""How things that are worn are written: each hangs at its link of the skeleton, and stands on the ground when it is dropped."""
import numpy as np
from lib.catalogue import model
from lib.noise import noise
from lib.space import move, scale
from .measures import HEAD_SIZE


ON_HEAD = move(0, 0, -0.42) @ scale(HEAD_SIZE)
ON_FACE = scale(HEAD_SIZE)
ON_CHEST = move(0, 0, -1.74)
ON_BACK = move(0, -0.30, -1.88)
_LOOK = {'ground': False, 'dust': 0, 'reach': 0.3}


def worn(name):
    def keep(draw):
        def make(m):
            m.material = 'Cloth'
            draw(m)

        return model('Worn/' + name, **_LOOK)(make)

    return keep


def felt(shade, amount=0.3):
    shade = np.asarray(shade, float)
    return lambda p: shade * (1 - amount / 2 + amount * noise(p * 6, 1, 5))[:, None]
