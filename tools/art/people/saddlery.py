"""What dogs wear. Drawn round their trunk, whose middle is .98 high and which is .2 wide and .25 high from there."""
import math
import numpy as np
from lib.palette import BRASS, LEATHER, RED, STEEL, colour
from lib.shapes import box, rod, tube
from lib.space import move, turn
from .wear import worn

ON_DOG = move(0, 0.05, -1.2)


def girth(m, ahead, width, tall, thickness, tint, flat=0.35):
    """A strap all round."""
    a = np.linspace(0, 2 * math.pi, 17)
    path = [(math.cos(t) * width, -ahead, 0.98 + math.sin(t) * tall) for t in a]
    tube(m, path, thickness, tint, at=ON_DOG, sides=6, flat=flat, caps=(False, False))


@worn('Saddlebags')
def _(m):
    canvas, blanket = colour('#75663f'), colour('#5f7a6a')
    for ahead in (-0.06, 0.16):
        girth(m, ahead, 0.235, 0.275, 0.035, LEATHER * 0.6)
    for x in (-1, 1):
        at = ON_DOG @ move(x * 0.28, -0.05, 0.98) @ turn('y', x * 6)
        box(m, (0.13, 0.44, 0.32), canvas, at=at, bevel=0.045, edge=1.15)
        box(m, (0.15, 0.46, 0.12), canvas * 0.8, at=at @ move(0, 0, 0.12), bevel=0.03, edge=1.2)
        box(m, (0.03, 0.05, 0.06), BRASS, at=at @ move(x * 0.075, 0, 0.05), bevel=0.008)
    rod(m, (-0.2, -0.05, 1.27), (0.2, -0.05, 1.27), 0.075, blanket, at=ON_DOG, sides=9, cap=blanket * 0.6)


@worn('DogHarness')
def _(m):
    """Cut from the same road signs as people's, with a red rag that says whose dog it is."""
    for ahead in (0.02, 0.36):
        girth(m, ahead, 0.245, 0.31, 0.035, LEATHER * 0.6)
    for x in (-1, 1):
        at = ON_DOG @ move(x * 0.255, -0.2, 1.0)
        box(m, (0.03, 0.34, 0.30), STEEL * 1.1, at=at @ turn('y', x * 8), bevel=0.012, edge=1.2)
        box(m, (0.035, 0.30, 0.07), colour('#d9a53a'), at=at @ turn('y', x * 8) @ move(0, 0, 0.03), bevel=0.01)
    tube(m, [(-0.2, -0.42, 1.16), (0, -0.56, 0.84), (0.2, -0.42, 1.16)], 0.05, RED, at=ON_DOG, sides=6, flat=0.4)
