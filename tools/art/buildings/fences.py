"""Fences two cells long, and the gate of the camp."""
import numpy as np
from lib.carpentry import boards
from lib.catalogue import model
from lib.palette import OCHRE, PAINTS, RED, RUST, STEEL, colour
from lib.shapes import box, extrude, plank, rod, tube, tyre
from lib.sheets import corrugated
from lib.space import move, turn
from lib.wear import rusty, wood


def posts(m, height=3.0, wire=True):
    """Each piece has its left post and half of what holds it; the last post of a row is a Fence_Post."""
    tops = []
    for x in (-2, 0):
        top = (x + m.rng.uniform(-.1, .1), m.rng.uniform(-.1, .1), height + m.rng.uniform(-.1, .5))
        plank(m, (x, 0, -.2), top, .22, .22, wood(m.rng, .95), bevel=.045, segments=2, wobble=.02)
        tops.append(np.array(top))
    if wire:
        tops.append(np.array([2, 0, height]))
        for a, b in zip(tops, tops[1:]):
            path = [a + (b - a) * t - [0, 0, .12 + .7 * t * (1 - t)] for t in np.linspace(0, 1, 5)]
            tube(m, path, .022, STEEL * .7, sides=3, smooth=False)


@model('Buildings/Fence_Post')
def _(m):
    plank(m, (0, 0, -.2), (.05, 0, 3.3), .24, .24, wood(m.rng, .95), bevel=.045, segments=2, wobble=.02)


@model('Buildings/Fence_Plank')
def _(m):
    posts(m)
    boards(m, move(0, -.14), -1.95, 1.95, .05, 2.55, uneven=.35, gap=.06)
    plank(m, (-2, -.03, .8), (2, -.03, .75), .08, .2, wood(m.rng, .8))


@model('Buildings/Fence_Sheet')
def _(m):
    posts(m)
    for x, paint, rust, curl in ((-1.95, 0, .55, 0), (-.6, 3, .65, .1), (.7, 6, .5, .05)):
        corrugated(m, (x, -.13, m.rng.uniform(0, .12)), (1, 0, m.rng.uniform(-.04, .04)), (0, 0, 1), 1.28, m.rng.uniform(2.3, 2.9), PAINTS[paint], rust=rust,
                   curl=curl, back=True, row=1.0)


@model('Buildings/Fence_Rail')
def _(m):
    posts(m)
    for z in (.55, 1.2, 1.85, 2.45):
        plank(m, (-2.1, -.13, z + m.rng.uniform(-.1, .1)), (2.05, -.13, z + m.rng.uniform(-.1, .1)), .08, .28, wood(m.rng), segments=3, wobble=.015)


@model('Buildings/Fence_Mixed')
def _(m):
    posts(m)
    corrugated(m, (-1.95, -.13, .05), (1, 0, .02), (0, 0, 1), 1.9, 2.6, PAINTS[4], rust=.6, back=True, row=1.0)
    boards(m, move(0, -.14), 0, 1.95, 0, 1.6, uneven=.25, gap=.05)
    plank(m, (0, -.13, 2.2), (2.05, -.13, 2.05), .1, .3, wood(m.rng))


@model('Buildings/Fence_Broken')
def _(m):
    posts(m, 2.6, wire=False)
    boards(m, move(0, -.14), -1.95, -.7, .05, 2.3, uneven=.5, gap=.08)
    plank(m, (-.6, -.5, .06), (1.6, -.2, .5), .36, .08, wood(m.rng))
    plank(m, (0, -.1, 1.2), (1.9, -.4, .1), .08, .26, wood(m.rng))


@model('Buildings/Fence_Wire')
def _(m):
    posts(m, wire=False)
    for z in (.6, 1.2, 1.8, 2.4, 2.9):
        path = [(x, -.02 + m.rng.uniform(-.02, .02), z - .12 * np.sin((x + 2) / 4 * np.pi * 2) ** 2) for x in np.linspace(-2, 2, 9)]
        tube(m, path, .02, STEEL * .75, sides=3, smooth=False)
        for x in np.linspace(-1.8, 1.8, 8):
            rod(m, (x - .05, -.02, z - .12), (x + .05, -.02, z + .02), .012, STEEL, sides=3, bevel=.001)


@model('Buildings/Scrap_Wall')
def _(m):
    """Car doors, a bonnet, tyres and sheet on posts."""
    posts(m, 3.2, wire=False)
    corrugated(m, (-1.95, -.12, 0), (1, 0, .03), (0, 0, 1), 1.5, 2.9, PAINTS[3], rust=.7, back=True, row=1.0)
    for x, z, a, tint in ((.2, .85, 4, PAINTS[0]), (1.3, .9, -6, RED * .8), (.7, 2.15, 88, PAINTS[4])):
        door = [(-.62, -.7), (.62, -.7), (.66, 0), (.62, .2), (.25, .75), (-.45, .75), (-.64, .1)]
        extrude(m, door, .12, rusty(tint, .45, int(x * 10), 2), at=move(x, -.16, z) @ turn('y', a) @ turn('z', 90), bevel=.04, step=.35)
        box(m, (.2, .05, .05), STEEL * 1.5, at=move(x, -.24, z) @ turn('y', a), bevel=.01)
    for i in range(3):
        tyre(m, at=move(-1.1 + i * .1, -.55, .2 + i * .4) @ turn('y', 90))


@model('Buildings/Gate')
def _(m):
    """Three cells wide. Two posts in tyres, a beam with scraps of sheet, and a leaf that stands ajar."""
    for x in (-3, 3):
        plank(m, (x, 0, -.2), (x * 1.01, 0, 5.7), .42, .42, wood(m.rng, 1.05), bevel=.07, segments=3, wobble=.02)
        tyre(m, at=move(x, 0, .24) @ turn('y', 90), radius=.72, width=.45)
    plank(m, (-3.8, 0, 5.3), (3.8, 0, 5.45), .35, .32, wood(m.rng, 1.0), bevel=.05, segments=2)
    for x, tint, width in ((-1.9, OCHRE, 1.2), (-.2, colour('#8a8780'), 1.6), (1.5, RED, 1.0)):
        corrugated(m, (x - width / 2, -.22, 4.2), (1, 0, .03), (0, 0, 1), width, 1.1, tint, rust=.35, wave=.03, back=True, row=.5)
    leaf = m.part('Leaf', (-2.75, 0, 0), opens=('z', -100))
    boards(leaf, move(0, -.02), -2.75, 1.85, .15, 3.4, uneven=.25, gap=.04)
    for z0, z1 in ((.6, .6), (2.9, 2.9)):
        plank(leaf, (-2.7, -.12, z0), (1.8, -.12, z1), .08, .26, STEEL)
    plank(leaf, (-2.6, -.13, .7), (1.7, -.13, 2.8), .08, .28, RUST * .9)
