"""What is sewn into a body. Each function dresses one; heights count from the hips, angles from the front to the left."""
import math
import numpy as np
from lib.noise import noise, smoothstep
from lib.palette import DARK, LEATHER, STEEL, STRAW
from lib.shapes import box, loft, rod, tube
from lib.sheets import grid
from lib.space import move, turn
from lib.wear import rusty
from .body import cloth
from .measures import CHIN, HEAD_SIZE, around_head
from .skeleton import SHOULDER


def jacket(b, shade, low=-.22, gap=16, pockets=True):
    shade = np.asarray(shade, float)
    b.band(low, 1.06, .045, cloth(shade, .25), gap, 360 - gap)
    b.band(1.05, 1.20, .05, shade * .8, gap + 9, 351 - gap)
    b.band(low, low + .05, .06, shade * .7, gap, 360 - gap)
    for start in (22, -46) if pockets else ():
        b.band(.56, .76, .07, shade * .84, start, start + 24)
        b.band(.71, .77, .08, shade * .7, start - 1, start + 25)


def coat(b, shade, low=-1.0):
    shade = np.asarray(shade, float)
    b.band(low, 1.06, .05, cloth(shade, .3), 14, 346)
    b.band(1.04, 1.24, .06, shade * .75, 22, 338)
    for start in (38, -64):
        b.band(-.22, .0, .10, shade * .84, start, start + 26)
        b.band(-.05, .02, .11, shade * .68, start - 1, start + 27)
    b.band(low, low + .07, .07, shade * .65, 14, 346)
    b.band(.06, .17, .065, LEATHER * .5)


def vest(b, shade):
    shade = np.asarray(shade, float)
    b.band(.16, .95, .06, cloth(shade, .2))
    for start in (-46, -14, 18):
        b.band(.30, .58, .12, shade * .82, start, start + 26)
    for start in (-50, 20):
        b.band(.93, 1.13, .035, shade * .8, start, start + 30)


def plates(b, shade, seed=5):
    """Sheet metal on straps."""
    shade = np.asarray(shade, float)

    def metal(amount, part):
        return rusty(shade, amount, part, 3.2)
    b.band(.62, .92, .10, metal(.24, seed), -48, 48)
    b.band(.30, .66, .08, metal(.24, seed - 1), -44, 44)
    b.band(.60, .92, .10, metal(.35, seed + 1), 132, 228)
    b.band(.30, .64, .08, metal(.35, seed - 2), 136, 224)
    for start in (-42, 26):
        b.band(.85, 1.12, .04, LEATHER * .6, start, start + 16)
    for start in (40, 220):
        b.band(.54, .62, .05, LEATHER * .6, start, start + 100)


def apron(b, shade, low=-.78):
    shade = np.asarray(shade, float)
    b.band(.1, .85, .035, cloth(shade, .2), -38, 38)
    b.band(low, .12, .05, cloth(shade, .25), -62, 62)
    b.band(.10, .17, .05, shade * .7)
    for start in (-36, 26):
        b.band(.83, 1.14, .03, shade * .7, start, start + 10)


def skirt(b, shade, low=-.85, off=.04):
    shade = np.asarray(shade, float)
    b.band(low, .10, off, cloth(shade, .3))
    b.band(low, low + .06, off + .015, shade * .75)


def poncho(b, shade, stripe):
    shade, stripe = np.asarray(shade, float), np.asarray(stripe, float)
    heights = np.array([1.2, 1.14, 1.02, .92, .90, .80, .78, .68, .66, .52, .50, .38, .36, .24, .2])[::-1]
    off = np.interp(heights, [.2, .38, .6, .82, 1.02, 1.14, 1.2], [.32, .30, .27, .22, .13, .07, .03])
    z, a = np.meshgrid(heights, np.arange(20) * math.pi / 10, indexing='ij')
    o = off[:, None] + .03 * np.sin(a * 5) * smoothstep(1.0, .3, z)
    points = b.shape.around(a, z - .12 * np.abs(np.cos(a)) * smoothstep(1.1, .3, z), o)
    rows = [shade * .8, shade, shade, shade, stripe, stripe, shade * .7, shade * .7, shade, shade, stripe, stripe, shade * .6, shade * .6, shade][::-1]
    colours = np.repeat(np.array(rows), 20, 0) * (.85 + .3 * noise(points.reshape(-1, 3) * 3, 1, 2))[:, None]
    loft(b.mesh('trunk'), points, colours, caps=(False, False))


def scarf(b, shade):
    shade = np.asarray(shade, float)
    a = np.arange(11) * 2 * math.pi / 10
    ring = np.stack([.20 * np.sin(a), -.19 * np.cos(a) + .01, 2.88 - .05 * np.cos(a)], -1)
    tube(b.mesh('chest'), ring, [.085] * 11, cloth(shade, .35), sides=7)
    tube(b.mesh('chest'), [(.08, -.22, 2.81), (.12, -.30, 2.58), (.10, -.33, 2.28)], [.06, .08, .075], shade * .85, sides=6, flat=.45)


def strap(b, shade, shots=False):
    """Over one shoulder, round the back and to the other hip."""
    shade = np.asarray(shade, float)
    t = np.linspace(0, 1, 9)
    height = 1.06 - t * .92
    for angle in (np.radians(-50 + t * 110), np.radians(230 - t * 110)):
        upper, lower = b.shape.around(angle, height, .07), b.shape.around(angle, height - .12, .07)
        inner_u, inner_l = b.shape.around(angle, height, .02), b.shape.around(angle, height - .12, .02)
        rows = np.stack([inner_l, lower, upper, inner_u])
        if angle[-1] < angle[0]:
            rows = rows[:, ::-1]
        b.mesh('trunk').add(rows.reshape(-1, 3), grid(3, 8), shade)
    if shots:
        for i in range(2, 7):
            place = b.shape.around(np.radians(-50 + t[i] * 110), height[i] - .06, .095)
            box(b.mesh('trunk'), (.07, .07, .12), STRAW * .7, at=move(*place), bevel=.02)


def pouches(b, starts, shade=LEATHER):
    for start in starts:
        b.band(-.12, .10, .13, shade * .8, start, start + 26)
        b.band(.04, .12, .145, shade * .6, start - 2, start + 28)


def holster(b, start=258):
    b.band(-.32, .05, .10, LEATHER * .45, start, start + 22)
    box(b.mesh('trunk'), (.05, .14, .12), DARK * 2, at=move(*b.shape.around(np.radians(start + 11.), np.array(.1), .07)), bevel=.015)


def pads(b, shade, sides=('Left', 'Right')):
    """Beaten metal on the shoulders, with rivets."""
    shade = np.asarray(shade, float)
    for side, at in b.sides:
        if side not in sides:
            continue
        place = move(SHOULDER[0] + .05, .01, SHOULDER[1] + .05) @ turn('y', 34)
        place = place if at is None else at @ place
        a = np.arange(10) * math.pi / 5
        rings = [[(math.cos(q) * .25 * k, math.sin(q) * .235 * k, z) for q in a] for k, z in ((1.0, -.12), (1.04, -.06), (.87, .07), (.47, .14), (.05, .16))]
        loft(b.mesh(side + 'Pad'), rings, shade, at=place, smooth=False, vary=.10)
        for q in (.3, 1.5, 2.8, 4.2, 5.3):
            rod(b.mesh(side + 'Pad'), (math.cos(q) * .2, math.sin(q) * .18, .03), (math.cos(q) * .23, math.sin(q) * .21, .08), .03, STEEL * 1.4, at=place, sides=5, bevel=.005)


def tanks(b, paint):
    for x in (-.15, .15):
        rod(b.mesh('chest'), (x, .46, 1.92), (x, .46, 2.68), .14, rusty(paint, .25, 3), sides=10, bevel=.06)
    box(b.mesh('chest'), (.5, .12, .1), STEEL * .5, at=move(0, .36, 2.36), bevel=.02)


def hood(b, shade):
    """Covers the hair; a gas mask or a scarf fits under it."""
    shade = np.asarray(shade, float)
    a = np.arange(16) * math.pi / 8
    low = np.where(np.cos(a) > .45, .46, -.06)
    t = np.linspace(0, 1, 7)[:, None] ** .8
    points = around_head(np.broadcast_to(a, (7, 16)), np.maximum(low * (1 - t) + .625 * t, 0), .085)
    points[..., 2] = np.where(low * (1 - t) + .625 * t < 0, low * (1 - t) + .625 * t, points[..., 2])
    inner = around_head(a, np.maximum(low, 0), .0)
    inner[:, 2] = low
    own = move(0, 0, CHIN) @ np.diag([HEAD_SIZE] * 3 + [1])
    loft(b.mesh('head'), np.concatenate([inner[None], points]), cloth(shade, .3), at=own, caps=(False, True), smooth=True)
    tube(b.mesh('neck'), [(0, .02, 2.74), (0, .03, 2.90), (0, .04, 3.04)], [.30, .25, .22], shade * .85, sides=10, up=(0, 1, 0), caps=(False, False))


def goggles(b, glass, height=.47):
    own = move(0, 0, CHIN) @ np.diag([HEAD_SIZE] * 3 + [1])
    a = np.arange(16) * math.pi / 8
    rings = [around_head(a, np.full(16, height + z), o) for z, o in ((-.03, .01), (-.025, .06), (.025, .06), (.03, .01))]
    loft(b.mesh('head'), rings, LEATHER * .4, at=own, caps=(False, False))
    for x in (-1, 1):
        rod(b.mesh('head'), (x * .09, -.20, height), (x * .10, -.30, height), .08, STEEL * .7, at=own, sides=9, bevel=.01)
        rod(b.mesh('head'), (x * .1, -.28, height), (x * .10, -.305, height), .06, glass, at=own, sides=9, bevel=.004)

