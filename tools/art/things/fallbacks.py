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
    lathe(m, [(.2, 0), (.27, .06), (.25, .2), (.12, .3), (.06, .34), (.10, .42)], SACKING, sides=10, smooth=False)
    lathe(m, [(.07, .32), (.08, .33), (.08, .35), (.07, .36)], WOOD, sides=8, caps=(False, False))
    violet_tag(m, move(.06, -.04, .34))


@item('Fallback_Ammo')
def _(m):
    box(m, (.46, .32, .2), SACKING, at=move(0, 0, .1), bevel=.02)
    violet_tag(m, move(.12, -.1, .2))


@item('Fallback_Consumable')
def _(m):
    bottle(m, move(0, 0), .5, .14, BONE * .8)
    violet_tag(m, move(.05, 0, .42))


@item('Fallback_Memo')
def _(m):
    box(m, (.42, .56, .02), PAPER, at=move(0, 0, .012), bevel=.004)
    violet_tag(m, move(.05, .1, .025))


@item('Fallback_Explosive')
def _(m):
    rod(m, (0, 0, 0), (0, 0, .4), .14, STEEL)
    tube(m, [(0, 0, .4), (.03, 0, .5), (.12, .03, .52)], .014, BONE, sides=5)
    violet_tag(m, move(.1, -.08, .39))


@model('Furniture/Fallback')
def _(m):
    """A plain trestle."""
    plank(m, (-1, 0, 1.3), (1, 0, 1.3), .9, .12, WOOD * 1.4)
    for x in (-.8, .8):
        for y in (-.35, .35):
            plank(m, (x, y * 1.2, 0), (x * .95, y, 1.25), .12, .12, WOOD)
    violet_tag(m, move(.4, -.2, 1.36), 2)


@model('Furniture/Fallback_Chest')
def _(m):
    box(m, (1.4, .9, .7), WOOD * 1.4, at=move(0, 0, .35))
    box(m.part('Lid', (0, .45, .7), opens=('x', -100)), (1.46, .96, .14), WOOD * 1.6, at=move(0, 0, .77))
    violet_tag(m, move(.3, -.1, .85), 2)


@model('Furniture/Fallback_Door')
def _(m):
    for x in (-1, 1):
        plank(m, (x, 0, 0), (x, 0, 4.2), .16, .24, CONCRETE, up=(0, 1, 0))
    leaf = m.part('Leaf', (-.9, 0, 0), opens=('z', -100))
    box(leaf, (1.8, .1, 4.1), WOOD * 1.4, at=move(0, 0, 2.08))
    violet_tag(leaf, move(.4, -.08, 2.2), 2)
