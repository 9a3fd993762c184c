"""What people have in hand while they work, drawn like weapons: the grip at the origin, ahead is +y."""
from lib.palette import BRASS, DARK, STEEL, WOOD, colour
from lib.shapes import ball, box, rod, tube
from lib.space import move, turn
from .hold import weapon


@weapon('Ladle', group='Tools')
def _(m):
    """Long enough to keep the cook out of the fire."""
    tube(
        m, [(0, -0.36, 0.16), (0, 0.0, 0.0), (0, 0.84, -0.16), (0, 0.98, -0.46)], [0.034, 0.034, 0.03, 0.026], WOOD * 1.3, sides=6
    )
    ball(m, (0, 1.02, -0.52), [0.13, 0.13, 0.09], STEEL * 1.2)


@weapon('Hammer', group='Tools')
def _(m):
    rod(m, (0, -0.14, 0), (0, 0.46, 0), 0.032, WOOD, sides=7, bevel=0.006)
    box(m, (0.10, 0.11, 0.30), STEEL * 0.9, at=move(0, 0.44, -0.02), bevel=0.02)
    rod(m, (0, 0.44, -0.16), (0, 0.44, -0.22), 0.065, STEEL * 1.3, sides=8, bevel=0.01)


@weapon('Gauge', group='Tools')
def _(m):
    """A yellow box with a dial, and a feeler that is held to the ground."""
    yellow = colour('#d9a52c')
    box(m, (0.22, 0.34, 0.20), yellow, at=move(0, 0.05, -0.17), bevel=0.025)
    tube(m, [(0, -0.08, -0.08), (0, -0.07, 0.0), (0, 0.15, 0.0), (0, 0.17, -0.08)], 0.024, DARK * 2, sides=6)
    box(m, (0.15, 0.10, 0.012), colour('#e8e0c0'), at=move(0, 0.10, -0.07) @ turn('x', 12), bevel=0.004, glow=0.15)
    rod(m, (0.06, 0.20, -0.20), (0.06, 0.80, -0.50), 0.018, STEEL, sides=6)
    rod(m, (0.06, 0.76, -0.48), (0.06, 0.86, -0.53), 0.035, BRASS, sides=7, bevel=0.008)
