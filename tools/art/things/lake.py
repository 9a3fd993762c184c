"""What the lake left at the last water: a diver's head, a watch, and what hatches there."""
import math
import numpy as np
from lib.catalogue import model
from lib.noise import noise, smoothstep
from lib.palette import ANOMALY, BONE, BRASS, CONCRETE, DARK, RED, TEAL, colour, mix
from lib.shapes import ball, box, lathe, leaf, plank, rock, rod, tube
from lib.space import move, turn
from lib.wear import wood

JELLY, YOLK = colour('#6fae84'), colour('#d9b95c')


def egg(m, at, size, light=0.16):
    """Clear enough to see that somebody looks back."""
    skin = lambda p: mix(JELLY * 0.75, JELLY * 1.1, smoothstep(-0.6, 0.9, p[:, 2:3] / size)) * (0.85 + 0.3 * noise(p, 2.5 / size, 4)[:, None])
    ball(m, (0, 0, 0), [size, size, size * 1.12], skin, at=at, level=2, glow=light)
    ball(m, (size * 0.2, -size * 0.72, size * 0.2), [size * 0.42, size * 0.36, size * 0.36], YOLK, at=at, level=1, glow=light)
    ball(m, (size * 0.24, -size * 0.99, size * 0.24), [size * 0.13, size * 0.1, size * 0.17], DARK, at=at, level=1)


@model('Nature/Nest', dust=0)
def _(m):
    """A clutch as high as a knee, in a wreath of weed."""
    for i in range(34):
        a, reach = i * 2.4, m.rng.uniform(0.72, 1.05)
        start = (math.cos(a) * reach, math.sin(a) * reach, 0.03)
        end = (math.cos(a + 0.9) * reach * 0.95, math.sin(a + 0.9) * reach * 0.95, m.rng.uniform(0.12, 0.34))
        middle = (math.cos(a + 0.45) * reach * 1.12, math.sin(a + 0.45) * reach * 1.12, m.rng.uniform(0.16, 0.4))
        tube(m, [start, middle, end], [0.07, 0.06, 0.02], mix(colour('#3e4a2c'), colour('#6f7a44'), m.rng.random()), sides=5)
    for x, y, z, size in ((0, 0.1, 0.42, 0.42), (-0.48, -0.12, 0.32, 0.33), (0.44, -0.2, 0.33, 0.35), (0.12, -0.5, 0.27, 0.28), (-0.2, 0.5, 0.3, 0.3), (0.46, 0.38, 0.27, 0.27), (-0.05, -0.1, 0.86, 0.26)):
        egg(m, move(x, y, z) @ turn('z', m.rng.uniform(-50, 50)), size)


@model('Items/Clutch')
def _(m):
    """Wrapped in weed, to be carried like soup."""
    for a in (0, 2.1, 4.2):
        egg(m, move(math.cos(a) * 0.22, math.sin(a) * 0.22, 0.25) @ turn('z', a * 57 - 90), 0.22)
    ring = [(math.cos(a) * 0.42, math.sin(a) * 0.42, 0.1 + 0.04 * math.sin(a * 5)) for a in np.linspace(0, 2 * math.pi, 17)]
    tube(m, ring, 0.09, colour('#5a6838'), sides=6)
    tube(m, [(x * 0.8, y * 0.8, z + 0.02) for x, y, z in ring], 0.1, colour('#3e4a2c'), sides=6)


@model('Nature/Warm_Stones', dust=0)
def _(m):
    """A ring of them, hollow in the middle as if it had been meant for something."""
    for i in range(7):
        a = i / 7 * 2 * math.pi
        rock(m, (math.cos(a) * 1.15, math.sin(a) * 1.15, 0.16), m.rng.uniform(0.42, 0.6), colour('#3c3338') * m.rng.uniform(0.85, 1.2), level=2)
    for i in range(9):
        a = i * 2.1
        reach = m.rng.uniform(0.1, 0.75)
        rock(m, (math.cos(a) * reach, math.sin(a) * reach, 0.04), 0.2, mix(colour('#ff8a4a'), ANOMALY, m.rng.uniform(0, 0.5)), level=1)
    lathe(m, [(0.9, 0.05), (0.01, 0.07)], colour('#ff9a5a'), sides=16, caps=(False, False), glow=0.55)


@model('Nature/Lost_Stone', ground=False, dust=0)
def _(m):
    """Has not been told which way is down."""
    rock(m, (0, 0, 0), 0.42, colour('#6b6478'), level=2, flat=0.9)
    for i in range(4):
        a = i * 1.7
        rod(m, (math.cos(a) * 0.34, math.sin(a) * 0.3, -0.12), (math.cos(a + 0.7) * 0.36, math.sin(a + 0.7) * 0.33, 0.16), 0.035, ANOMALY * 1.2, sides=4, glow=0.9)


@model('Furniture/Diving_Helmet')
def _(m):
    """On a post, at the height of a face. One says good morning to it by mistake."""
    rod(m, (0, 0, 0), (0, 0, 1.9), 0.09, wood(m.rng, 0.9), sides=7)
    for a in (0, 2.1, 4.2):
        rod(m, (0, 0, 0.5), (math.cos(a) * 0.55, math.sin(a) * 0.55, 0.02), 0.06, wood(m.rng), sides=5)
    # The suit hangs below, with nobody in it.
    cloth = lambda p: colour('#7c7458') * (0.7 + 0.45 * noise(p * [3, 3, 1], 1.4, 5)[:, None])
    lathe(m, [(0.2, 0.7), (0.36, 0.85), (0.4, 1.35), (0.55, 1.72), (0.5, 1.86), (0.25, 1.95)], cloth, sides=12)
    for x in (-1, 1):
        tube(m, [(x * 0.45, 0, 1.75), (x * 0.72, -0.05, 1.45), (x * 0.68, -0.1, 0.95)], [0.17, 0.15, 0.12], cloth, sides=8)
        ball(m, (x * 0.67, -0.1, 0.85), [0.13, 0.11, 0.15], DARK * 1.6, level=1)
        tube(m, [(x * 0.2, 0, 0.9), (x * 0.24, -0.04, 0.5), (x * 0.26, -0.06, 0.16)], [0.2, 0.16, 0.14], cloth, sides=8)
    lathe(m, [(0.58, 1.86), (0.6, 1.92), (0.42, 2.02), (0.36, 2.1)], BRASS * 0.85, sides=16)
    metal = lambda p: mix(BRASS * 1.25, TEAL * 0.8, smoothstep(0.55, 0.8, noise(p, 3, 7))[:, None] * 0.6)
    ball(m, (0, 0, 2.5), [0.5, 0.52, 0.54], metal, level=2)
    for turned in (0, 85, -85):
        at = move(0, 0, 2.52) @ turn('z', turned) @ turn('x', 90)
        lathe(m, [(0.25, 0.42), (0.27, 0.56), (0.2, 0.58), (0.19, 0.53)], BRASS, at=at, sides=14, cap=colour('#1d3a38'))
        for s in (-0.08, 0.08):
            rod(m, (s, -0.2, 0.585), (s, 0.2, 0.585), 0.018, BRASS * 0.8, at=at, sides=4)
    box(m, (0.16, 0.16, 0.2), BRASS * 0.8, at=move(0, 0.2, 3.02), bevel=0.03)


@model('Furniture/Watch_Chair')
def _(m):
    """Whoever sits up there is responsible. The parasol has outlived the summer."""
    white = BONE * 0.82
    for x in (-1, 1):
        plank(m, (x * 1.0, -1.1, 0), (x * 0.62, -0.3, 3.9), 0.16, 0.14, white, bevel=0.03)
        plank(m, (x * 1.0, 1.0, 0), (x * 0.62, 0.55, 5.0), 0.16, 0.14, white, bevel=0.03)
        plank(m, (x * 0.66, -0.62, 3.5), (x * 0.66, 0.7, 3.5), 0.14, 0.1, white)
    for i in range(7):
        t = (i + 0.6) / 7.6
        plank(m, (-1.0 + 0.38 * t, -1.12 + 0.8 * t, 3.9 * t), (1.0 - 0.38 * t, -1.12 + 0.8 * t, 3.9 * t), 0.13, 0.09, white)
    for i in range(4):
        plank(m, (-0.72, -0.4 + i * 0.29, 2.9), (0.72, -0.4 + i * 0.29, 2.9), 0.26, 0.07, white)
        plank(m, (-0.66, 0.62, 3.3 + i * 0.4), (0.66, 0.62, 3.3 + i * 0.4), 0.07, 0.28, white)
    box(m, (1.1, 0.06, 0.5), RED * 0.9, at=move(0, -0.74, 2.2) @ turn('x', -11), bevel=0.02)
    rod(m, (0.62, 0.7, 2.6), (0.8, 0.6, 6.1), 0.05, BONE * 0.8, sides=6)
    top, panels = np.array([0.82, 0.58, 6.25]), 10
    rim = [(0.82 + math.cos(a) * 1.9, 0.5 + math.sin(a) * 1.9, 5.45 + 0.1 * math.cos(a * 3)) for a in np.arange(panels) * 2 * math.pi / panels]
    for i in range(panels):
        if i != 6:
            shade = (RED if i % 2 else BONE) * m.rng.uniform(0.8, 0.95)
            corners = [top, rim[i], rim[(i + 1) % panels]]
            leaf(m, corners, shade, thickness=0.03)
    tube(m, [(-0.7, -0.5, 3.3), (-0.78, -0.5, 2.9), (-0.7, -0.52, 2.6)], 0.018, DARK * 2, sides=4)
    box(m, (0.1, 0.06, 0.18), colour('#f0a83c'), at=move(-0.7, -0.53, 2.52), bevel=0.02)


@model('Furniture/Standpipe')
def _(m):
    """Painted blue once, which meant that one could drink from it."""
    blue = lambda p: mix(colour('#3f6f8a'), colour('#7a4a30'), smoothstep(0.5, 0.7, noise(p, 2.6, 3))[:, None]) * 0.95
    box(m, (1.1, 1.0, 0.24), CONCRETE * 0.75, at=move(0, 0, 0.1), bevel=0.05)
    rod(m, (0, 0.1, 0.1), (0, 0.1, 2.1), 0.16, blue, sides=10)
    tube(m, [(0, 0.1, 1.95), (0, -0.25, 2.1), (0, -0.62, 2.02), (0, -0.74, 1.72)], 0.11, blue, sides=9)
    rod(m, (0, -0.3, 2.1), (0, -0.3, 2.42), 0.05, BRASS, sides=6)
    tube(m, [(math.cos(a) * 0.3, -0.3 + math.sin(a) * 0.3, 2.44) for a in np.linspace(0, 2 * math.pi, 13)], 0.045, RED, sides=5)
    rod(m, (-0.3, -0.3, 2.44), (0.3, -0.3, 2.44), 0.035, RED, sides=5)
    lathe(m, [(0.52, 0.22), (0.6, 0.3), (0.6, 0.5), (0.5, 0.5), (0.46, 0.3)], CONCRETE * 0.7, at=move(0, -0.8), sides=14, cap=DARK * 2)


@model('Items/Diver_Key')
def _(m):
    """On a cork, so that it floats. It didn't."""
    tube(m, [(math.cos(a) * 0.13, math.sin(a) * 0.13 + 0.3, 0.08) for a in np.linspace(0, 2 * math.pi, 11)], 0.035, BRASS, sides=6)
    rod(m, (0, 0.18, 0.08), (0, -0.34, 0.08), 0.035, BRASS, sides=6)
    for y in (-0.3, -0.2):
        box(m, (0.13, 0.05, 0.05), BRASS, at=move(0.07, y, 0.08), bevel=0.01)
    rod(m, (-0.3, 0.5, 0.12), (-0.1, 0.62, 0.12), 0.12, colour('#a5794a'), sides=9)
    tube(m, [(0, 0.43, 0.1), (-0.08, 0.52, 0.12), (-0.14, 0.58, 0.12)], 0.02, RED, sides=4)
