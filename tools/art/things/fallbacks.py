"""One for each kind of thing, shown when a model is missing."""
from lib.catalogue import model
from lib.fallback import violet_tag
from lib.palette import BONE, CONCRETE, PAPER, SACKING, STEEL, WOOD
from lib.shapes import box, lathe, plank, rod, tube
from lib.space import move
from .item import bottle, item


@item('Fallback')
def _(m):
    """A tied bundle."""
    lathe(m, [(0.2, 0), (0.27, 0.06), (0.25, 0.2), (0.12, 0.3), (0.06, 0.34), (0.10, 0.42)], SACKING, sides=10, smooth=False)
    lathe(m, [(0.07, 0.32), (0.08, 0.33), (0.08, 0.35), (0.07, 0.36)], WOOD, sides=8, caps=(False, False))
    violet_tag(m, move(0.06, -0.04, 0.34))


@item('Fallback_Ammo')
def _(m):
    box(m, (0.46, 0.32, 0.2), SACKING, at=move(0, 0, 0.1), bevel=0.02)
    violet_tag(m, move(0.12, -0.1, 0.2))


@item('Fallback_Consumable')
def _(m):
    bottle(m, move(0, 0), 0.5, 0.14, BONE * 0.8)
    violet_tag(m, move(0.05, 0, 0.42))


@item('Fallback_Memo')
def _(m):
    box(m, (0.42, 0.56, 0.02), PAPER, at=move(0, 0, 0.012), bevel=0.004)
    violet_tag(m, move(0.05, 0.1, 0.025))


@item('Fallback_Explosive')
def _(m):
    rod(m, (0, 0, 0), (0, 0, 0.4), 0.14, STEEL)
    tube(m, [(0, 0, 0.4), (0.03, 0, 0.5), (0.12, 0.03, 0.52)], 0.014, BONE, sides=5)
    violet_tag(m, move(0.1, -0.08, 0.39))


@model('Furniture/Fallback')
def _(m):
    """A plain trestle."""
    plank(m, (-1, 0, 1.3), (1, 0, 1.3), 0.9, 0.12, WOOD * 1.4)
    for x in (-0.8, 0.8):
        for y in (-0.35, 0.35):
            plank(m, (x, y * 1.2, 0), (x * 0.95, y, 1.25), 0.12, 0.12, WOOD)
    violet_tag(m, move(0.4, -0.2, 1.36), 2)


@model('Furniture/Fallback_Chest')
def _(m):
    box(m, (1.4, 0.9, 0.7), WOOD * 1.4, at=move(0, 0, 0.35))
    box(m.part('Lid', (0, 0.45, 0.7), opens=('x', -100)), (1.46, 0.96, 0.14), WOOD * 1.6, at=move(0, 0, 0.77))
    violet_tag(m, move(0.3, -0.1, 0.85), 2)


@model('Furniture/Fallback_Door')
def _(m):
    for x in (-1, 1):
        plank(m, (x, 0, 0), (x, 0, 4.2), 0.16, 0.24, CONCRETE, up=(0, 1, 0))
    leaf = m.part('Leaf', (-0.9, 0, 0), opens=('z', -100))
    box(leaf, (1.8, 0.1, 4.1), WOOD * 1.4, at=move(0, 0, 2.08))
    violet_tag(leaf, move(0.4, -0.08, 2.2), 2)
