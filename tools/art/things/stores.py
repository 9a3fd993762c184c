"""Crates, drums and logs: what stands about in every yard."""
import numpy as np
from lib.catalogue import model
from lib.noise import noise
from lib.palette import RUST, STEEL, TOXIN, WOOD, colour
from lib.shapes import box, lathe, rod, tube
from lib.space import move
from lib.wear import rusty, wood


def crate(m, at, size=(1.5, 1.15, 1.0), tint=None, lid=None):
    """Boards on a dark core; the lid's boards may go to a mesh of their own."""
    w, d, h = size
    tint = wood(m.rng) if tint is None else np.asarray(tint)
    shade = lambda: tint * m.rng.uniform(.85, 1.2)
    box(m, (w - .1, d - .1, h - .08), tint * .5, at=at @ move(0, 0, h / 2), bevel=.02)
    for z in np.linspace(h * .17, h * .83, 3):
        for s in (-1, 1):
            box(m, (w, .05, h * .29), shade(), at=at @ move(0, s * d / 2, z), bevel=.018)
            box(m, (.05, d, h * .29), shade(), at=at @ move(s * w / 2, 0, z), bevel=.018)
    for x in (-1, 1):
        for y in (-1, 1):
            box(m, (.13, .13, h + .02), tint * .8, at=at @ move(x * w / 2, y * d / 2, h / 2), bevel=.02)
    for i in range(4):
        box(lid or m, (w + .08, d / 4 - .015, .06), shade(), at=at @ move(0, (i - 1.5) * d / 4, h + .02), bevel=.018)


def barrel(m, at, paint=RUST, radius=.55, height=1.7, filling=None):
    """A steel drum with two ribs; with `filling` it stands open."""
    r, h = radius, height
    profile = [(r * .94, 0), (r, .05), (r, h * .17), (r, h * .32), (r * 1.05, h * .34), (r * 1.05, h * .37), (r, h * .39),
               (r, h * .52), (r, h * .64), (r * 1.05, h * .66), (r * 1.05, h * .69), (r, h * .71), (r, h * .85), (r, h - .05),
               (r * .98, h), (r * .9, h)]
    lid = h - .06 if filling is None else h - .35
    lathe(m, profile + [(r * .9, lid)], rusty(np.asarray(paint) * .92, .30, m.rng.randrange(99), 2.2), at=at, sides=16,
          caps=(False, True), cap=np.asarray(paint) * .6 if filling is None else filling)
    if filling is None:
        rod(m, (r * .5, 0, lid), (r * .5, 0, lid + .06), .09, STEEL, at=at, sides=7, bevel=.01)


def log(m, start, end, radius):
    start, end = np.asarray(start, float), np.asarray(end, float)
    path = [start + (end - start) * t + [0, 0, m.rng.uniform(-.02, .02)] for t in np.linspace(0, 1, 5)]
    tube(m, path, [radius * m.rng.uniform(.93, 1.05) for _ in path],
         lambda p: WOOD * (.75 + .7 * noise(p, 4.8, 4))[:, None], sides=10, cap=colour('#b08a58'), smooth=False)


@model('Furniture/Crate')
def _(m):
    crate(m, move(0, 0), lid=m.part('Lid', (0, .6, 1.0), opens=('x', -80)))


@model('Furniture/Barrel')
def _(m):
    barrel(m, move(0, 0), colour('#5d7a80'))


@model('Furniture/Barrel_Rust')
def _(m):
    barrel(m, move(0, 0), colour('#b5703c'))


@model('Furniture/Barrel_Green')
def _(m):
    barrel(m, move(0, 0), colour('#7d8a5a'))


@model('Furniture/Barrel_Red')
def _(m):
    barrel(m, move(0, 0), colour('#8e3b32'))


@model('Furniture/Barrel_Toxic')
def _(m):
    """Leaks what it once held."""
    barrel(m, move(0, 0), colour('#a8a23c'))
    lathe(m, [(.30, 1.66), (.42, 1.68), (.40, 1.70), (.1, 1.71)], TOXIN, sides=9, glow=.6)


@model('Furniture/Barrel_Open')
def _(m):
    barrel(m, move(0, 0), RUST * .8, filling=colour('#35302a'))


@model('Furniture/Ammo_Box')
def _(m):
    box(m, (1.0, .62, .5), colour('#56604a'), at=move(0, 0, .25), bevel=.04)
    box(m, (1.04, .66, .14), colour('#5f6a52'), at=move(0, 0, .5), bevel=.04)
    box(m, (.5, .01, .12), colour('#c9b45a'), at=move(0, -.315, .28), bevel=.002)
    for x in (-.35, .35):
        box(m, (.09, .04, .2), STEEL * 1.3, at=move(x, -.33, .42), bevel=.01)


@model('Furniture/Log')
def _(m):
    log(m, (-1.5, 0, .32), (1.5, 0, .32), .38)
