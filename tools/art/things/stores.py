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
    shade = lambda: tint * m.rng.uniform(0.85, 1.2)
    box(m, (w - 0.1, d - 0.1, h - 0.08), tint * 0.5, at=at @ move(0, 0, h / 2), bevel=0.02)
    for z in np.linspace(h * 0.17, h * 0.83, 3):
        for s in (-1, 1):
            box(m, (w, 0.05, h * 0.29), shade(), at=at @ move(0, s * d / 2, z), bevel=0.018)
            box(m, (0.05, d, h * 0.29), shade(), at=at @ move(s * w / 2, 0, z), bevel=0.018)
    for x in (-1, 1):
        for y in (-1, 1):
            box(m, (0.13, 0.13, h + 0.02), tint * 0.8, at=at @ move(x * w / 2, y * d / 2, h / 2), bevel=0.02)
    for i in range(4):
        box(lid or m, (w + 0.08, d / 4 - 0.015, 0.06), shade(), at=at @ move(0, (i - 1.5) * d / 4, h + 0.02), bevel=0.018)


def barrel(m, at, paint=RUST, radius=0.55, height=1.7, filling=None):
    """A steel drum with two ribs; with `filling` it stands open."""
    r, h = radius, height
    profile = [
        (r * 0.94, 0),
        (r, 0.05),
        (r, h * 0.17),
        (r, h * 0.32),
        (r * 1.05, h * 0.34),
        (r * 1.05, h * 0.37),
        (r, h * 0.39),
        (r, h * 0.52),
        (r, h * 0.64),
        (r * 1.05, h * 0.66),
        (r * 1.05, h * 0.69),
        (r, h * 0.71),
        (r, h * 0.85),
        (r, h - 0.05),
        (r * 0.98, h),
        (r * 0.9, h),
    ]
    lid = h - 0.06 if filling is None else h - 0.35
    lathe(
        m,
        profile + [(r * 0.9, lid)],
        rusty(np.asarray(paint) * 0.92, 0.30, m.rng.randrange(99), 2.2),
        at=at,
        sides=16,
        caps=(False, True),
        cap=np.asarray(paint) * 0.6 if filling is None else filling,
    )
    if filling is None:
        rod(m, (r * 0.5, 0, lid), (r * 0.5, 0, lid + 0.06), 0.09, STEEL, at=at, sides=7, bevel=0.01)


def log(m, start, end, radius):
    start, end = np.asarray(start, float), np.asarray(end, float)
    path = [start + (end - start) * t + [0, 0, m.rng.uniform(-0.02, 0.02)] for t in np.linspace(0, 1, 5)]
    tube(
        m,
        path,
        [radius * m.rng.uniform(0.93, 1.05) for _ in path],
        lambda p: WOOD * (0.75 + 0.7 * noise(p, 4.8, 4))[:, None],
        sides=10,
        cap=colour('#b08a58'),
        smooth=False,
    )


@model('Furniture/Crate')
def _(m):
    crate(m, move(0, 0), lid=m.part('Lid', (0, 0.6, 1.0), opens=('x', -80)))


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
    lathe(m, [(0.30, 1.66), (0.42, 1.68), (0.40, 1.70), (0.1, 1.71)], TOXIN, sides=9, glow=0.6)


@model('Furniture/Barrel_Open')
def _(m):
    barrel(m, move(0, 0), RUST * 0.8, filling=colour('#35302a'))


@model('Furniture/Ammo_Box')
def _(m):
    box(m, (1.0, 0.62, 0.5), colour('#56604a'), at=move(0, 0, 0.25), bevel=0.04)
    box(m, (1.04, 0.66, 0.14), colour('#5f6a52'), at=move(0, 0, 0.5), bevel=0.04)
    box(m, (0.5, 0.01, 0.12), colour('#c9b45a'), at=move(0, -0.315, 0.28), bevel=0.002)
    for x in (-0.35, 0.35):
        box(m, (0.09, 0.04, 0.2), STEEL * 1.3, at=move(x, -0.33, 0.42), bevel=0.01)


@model('Furniture/Log')
def _(m):
    log(m, (-1.5, 0, 0.32), (1.5, 0, 0.32), 0.38)
