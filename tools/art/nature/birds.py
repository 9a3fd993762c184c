"""Crows and hens. They stand still; whoever comes near makes them fly, if the game wants it."""
from lib.catalogue import model
from lib.palette import BONE, OCHRE, RED, colour
from lib.shapes import ball, box, leaf, rod, tube
from lib.space import move, turn

BLACK = colour('#1d2024')


def crow(m, head_turn=0, wing=0):
    ball(m, (0, 0, .30), (.15, .32, .15), BLACK, vary=.1, smooth=False)
    head = move(0, -.28, .46) @ turn('z', head_turn)
    ball(m, (0, 0, 0), (.10, .115, .10), BLACK * 1.25, at=head, smooth=False)
    rod(m, (0, -.08, -.01), (0, -.24, -.03), .035, BLACK * 2, at=head, sides=5, end_radius=.008, bevel=.004)
    leaf(m, [(-.08, .24, .32), (.08, .24, .32), (.09, .62, .24), (-.09, .62, .24)], BLACK)
    for s in (-1, 1):
        leaf(m, [(s * .14, -.18, .36), (s * (.17 + wing), .1, .33 + wing * .5), (s * (.10 + wing * 1.4), .42, .28 + wing * .6), (s * .08, .2, .40)], BLACK * 1.5)
        tube(m, [(s * .05, 0, .2), (s * .06, -.02, 0)], .014, BLACK * 2, sides=3)


@model('Nature/Crow_A', dust=0)
def _(m):
    crow(m)


@model('Nature/Crow_B', dust=0)
def _(m):
    crow(m, 55, .05)


def hen(m, tint, pecking=False):
    ball(m, (0, 0, .42), (.21, .32, .22), tint, vary=.08, smooth=False)
    neck, head = ((0, -.42, .30), (0, -.56, .16)) if pecking else ((0, -.3, .62), (0, -.34, .74))
    tube(m, [(0, -.16, .46), neck, head], [.15, .10, .08], tint, sides=7)
    ball(m, head, (.095, .10, .105), tint * 1.05, smooth=False)
    box(m, (.035, .14, .10), RED * 1.5, at=move(head[0], head[1], head[2] + .11), bevel=.012)
    rod(m, (head[0], head[1] - .08, head[2] - .01), (head[0], head[1] - .17, head[2] - .04), .03, OCHRE * 1.3, sides=5, end_radius=.006, bevel=.004)
    leaf(m, [(-.04, .2, .46), (.04, .2, .46), (.11, .5, .80), (0, .56, .72), (-.11, .5, .80)], tint * .7)
    for s in (-1, 1):
        ball(m, (s * .19, .04, .44), (.05, .22, .13), tint * .8, vary=.1, smooth=False)
        tube(m, [(s * .08, 0, .25), (s * .08, -.02, .0)], .018, OCHRE, sides=4)


@model('Nature/Hen_White', dust=0)
def _(m):
    hen(m, BONE)


@model('Nature/Hen_Brown', dust=0)
def _(m):
    hen(m, colour('#8a5636'), pecking=True)
