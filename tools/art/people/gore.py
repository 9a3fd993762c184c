"""What is left where a limb was. The game puts it at the joint, with y along the limb."""
import math
import numpy as np
from lib.catalogue import model
from lib.noise import noise
from lib.palette import colour
from lib.shapes import ball, loft, rod

FLESH, BLOOD, BONE = colour('#8a2f2a'), colour('#5a1512'), colour('#d8cdb0')


def stump(name, radius, bone, sides=9):
    @model('Bio/' + name, ground=False, dust=0, reach=0.2)
    def _(m):
        a = np.arange(sides) * 2 * math.pi / sides
        torn = 0.75 + 0.5 * noise(np.stack([np.cos(a), np.sin(a), 0 * a], -1) * 2.3 + radius * 9, 1, 4)
        rings = [
            [(math.cos(q) * radius * r, math.sin(q) * radius * r, z * (k if z > 0 else 1)) for q, k in zip(a, torn)]
            for r, z in ((1.02, -0.10), (1.06, 0.0), (0.92, 0.06), (0.6, 0.05), (0.25, 0.03))
        ]
        loft(m, rings, lambda p: BLOOD + (FLESH - BLOOD) * noise(p * 14, 1, 2)[:, None], smooth=False, vary=0.15)
        rod(m, (0, 0, 0), (0.01, 0, 0.12), bone, BONE, sides=6, bevel=0.012)
        for i in range(3):
            q = m.rng.uniform(0, 6.28)
            ball(m, (math.cos(q) * radius * 0.6, math.sin(q) * radius * 0.6, 0.05), radius * 0.22, FLESH * 1.2, level=0)


for suffix, size in (('', 1), ('_female', 0.88)):
    stump('head' + suffix, 0.13 * size, 0.035)
    stump('arm' + suffix, 0.135 * size, 0.032)
    stump('leg' + suffix, 0.155 * size, 0.042)
