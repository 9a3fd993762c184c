"""The two huts of the camp. Roofs with all that lies on them are parts of their own, and so are walls: both go when somebody is inside."""
import math
import numpy as np
from lib.carpentry import wall
from lib.catalogue import model
from lib.mesh import Mesh
from lib.palette import CONCRETE, LAMP, PAINTS, RUST, STEEL, TEAL, WOOD, colour, mix
from lib.shapes import box, plank, rock, rod, tube, tyre
from lib.sheets import cloth, corrugated
from lib.space import move, turn
from lib.wear import rusty, wood
from nature.birds import crow


class Hut:
    """Front towards -y. The roof falls from the back wall to the front."""

    def __init__(self, m, width, depth, front, back):
        self.m, self.width, self.depth, self.front, self.back = m, width, depth, front, back
        self.roof, self.shell = m.part('Roof'), m.part('Walls')

    def height(self, y):
        return self.front + (self.back - self.front) * (y + self.depth / 2) / self.depth

    def on_roof(self, x, y):
        """Where a thing lies on the sheets, tilted as they are."""
        return move(x, y, self.height(y) + 0.34) @ turn('x', math.degrees(math.atan2(self.back - self.front, self.depth)))

    def walls(self, door, window, side_window=None, face=('boards', 'sheets', 'boards', 'patched')):
        """`door` and `window` are the x of their middles; posts close the corners."""
        m, w, d = self.shell, self.width, self.depth
        x = w / 2 + window
        openings = [(w / 2 + door - 1, w / 2 + door + 1, 0, 4.2), (x - 0.8, x + 0.8, 1.9, 3.2)]
        wall(m, move(-w / 2, -d / 2), w, self.front, self.front, openings, face)
        sides = [(side_window, side_window + 1.3, 2.0, 3.1)] if side_window else []
        wall(m, move(w / 2, -d / 2) @ turn('z', 90), d, self.front, self.back, sides)
        wall(m, move(w / 2, d / 2) @ turn('z', 180), w, self.back, self.back, kinds=('boards', 'sheets'))
        wall(m, move(-w / 2, d / 2) @ turn('z', 270), d, self.back, self.front, kinds=('boards', 'patched'))
        for x in (-w / 2, w / 2):
            for y, h in ((-d / 2, self.front), (d / 2, self.back)):
                plank(m, (x, y, 0), (x + m.rng.uniform(-0.05, 0.05), y, h + 0.05), 0.26, 0.26, wood(m.rng, 0.9), bevel=0.04)
        self.window(move(window, -d / 2), 1.6, 1.9, 3.2)
        self.sills(door)

    def sills(self, door):
        """What still tells where the walls are when they have gone."""
        m, w, d = self.m, self.width / 2, self.depth / 2
        for start, end in (((-w, -d), (door - 1, -d)), ((door + 1, -d), (w, -d)), ((w, -d), (w, d)), ((w, d), (-w, d)), ((-w, d), (-w, -d))):
            for z in (0.16, 0.42):
                plank(m, (*start, z), (*end, z), 0.24, 0.16, wood(m.rng, 0.8), up=(0, 0, 1), bevel=0.02)

    def window(self, at, width, low, high):
        """Dusty panes that keep the colour of the lamp behind them, bars and one shutter."""
        m, z = self.shell, (low + high) / 2
        box(m, (width, 0.03, high - low), mix(LAMP, colour('#6b5a41'), 0.55), at=at @ move(0, 0.04, z), bevel=0.005, glow=0.3)
        plank(m, (0, -0.02, low), (0, -0.02, high), 0.08, 0.08, wood(m.rng), at=at, up=(0, 1, 0))
        plank(m, (-width / 2, -0.02, z), (width / 2, -0.02, z), 0.08, 0.08, wood(m.rng), at=at)
        shutter = at @ move(width / 2 + 0.05, -0.12, z) @ turn('z', -28)
        box(m, (0.95, 0.07, high - low), PAINTS[4], at=shutter @ move(0.48, 0, 0), bevel=0.02)
        for dz in (-0.38, 0.38):
            box(m, (0.95, 0.1, 0.12), wood(m.rng), at=shutter @ move(0.48, -0.02, dz), bevel=0.02)

    def floor(self):
        m, w, d = self.m, self.width, self.depth
        y = -d / 2 + 0.2
        while y < d / 2 - 0.1:
            plank(m, (-w / 2 + 0.1, y, 0.05), (w / 2 - 0.1, y, 0.05), 0.44, 0.08, wood(m.rng, 0.55), bevel=0.015)
            y += 0.46

    def cover(self, overhang=0.55):
        """Sheets in two rows, none like its neighbour."""
        m, roof, w, d = self.m, self.roof, self.width, self.depth
        slope = (self.back - self.front) / d
        for x in np.linspace(-w / 2 + 0.2, w / 2 - 0.2, 4):
            plank(
                roof,
                (x, d / 2 + 0.45, self.height(d / 2 + 0.45) + 0.04),
                (x, -d / 2 - 0.5, self.height(-d / 2 - 0.5) + 0.04),
                0.14,
                0.18,
                wood(m.rng),
            )
        x = w / 2 + overhang
        while x > -w / 2 - overhang + 0.2:
            width = min(m.rng.uniform(1.5, 2.2), x + w / 2 + overhang)
            if x - width < -w / 2 - overhang + 0.6:
                width = x + w / 2 + overhang
            rows = 1 + (m.rng.random() < 0.6)
            for row in range(rows):
                y = d / 2 + overhang - (d + 2 * overhang) * row / rows + m.rng.uniform(-0.05, 0.12)
                length = (d + 2 * overhang) / rows + (0.3 if row < rows - 1 else m.rng.uniform(-0.2, 0.2))
                corrugated(
                    roof,
                    (x, y, self.height(y) + 0.20 + 0.05 * (rows - row) + m.rng.uniform(0, 0.04)),
                    (-1, m.rng.uniform(-0.015, 0.015), m.rng.uniform(-0.015, 0.015)),
                    (m.rng.uniform(-0.02, 0.02), -1, -slope + m.rng.uniform(-0.01, 0.01)),
                    width + 0.12,
                    length * math.hypot(1, slope),
                    PAINTS[m.rng.randrange(7)],
                    rust=(0.12, 0.22, 0.32, 0.42, 0.58)[m.rng.randrange(5)],
                    sag=m.rng.uniform(0, 0.06),
                    curl=(0, 0, 0.06)[m.rng.randrange(3)],
                    row=1.25,
                    pitch=0.33,
                )
            x -= width

    def crows(self, *spots):
        """They sit on the roof, and go with it."""
        for x, y, yaw in spots:
            bird = Mesh(self.m.rng)
            crow(bird, yaw % 90)
            self.roof.merge(bird, move(x, y, self.height(y) + 0.28) @ turn('z', yaw))

    def patches(self, spots):
        for x, y, w, d, tint in spots:
            box(
                self.roof, (w, d, 0.05), colour(tint), at=self.on_roof(x, y) @ turn('z', self.m.rng.uniform(-12, 12)), bevel=0.015
            )


@model('Buildings/Hut_A', dust=0.35)
def _(m):
    """A low house with a stove pipe and a tarpaulin held down by stones."""
    hut = Hut(m, 8.0, 6.0, 4.6, 5.5)
    hut.walls(door=-1.9, window=1.6, side_window=2.6, face=('boards',))
    hut.floor()
    hut.cover()
    hut.patches(
        [
            (-1.6, -0.9, 0.9, 0.8, '#4b4a46'),
            (-0.6, -1.9, 1.2, 0.7, '#5d6468'),
            (-0.3, -0.1, 1.1, 1.0, '#6f7a80'),
            (-2.8, 0.4, 0.8, 0.7, '#3c3b39'),
        ]
    )
    roof = hut.roof
    for x, y, yaw in ((-2.4, 0.7, 0), (2.0, -1.0, 20)):
        tyre(roof, at=hut.on_roof(x, y) @ move(0, 0, 0.18) @ turn('y', 90) @ turn('x', yaw), radius=0.72, width=0.44)
    spread = [np.array((hut.on_roof(x, y) @ [0, 0, 0.06, 1])[:3]) for x, y in ((-0.2, 0.5), (3.5, 0.3), (3.6, 2.9), (-0.1, 2.7))]
    cloth(roof, spread, colour('#566a6b'), sag=-0.03, fold=0.05, cells=10, back=False)
    for corner in spread:
        rock(roof, corner + [0, 0, 0.05], 0.24, CONCRETE * 0.85)
    rod(roof, (-3.1, 1.9, 5.2), (-3.1, 1.9, 7.1), 0.2, rusty(STEEL, 0.6, 3), sides=9)
    rod(roof, (-3.1, 1.9, 7.12), (-3.1, 1.9, 7.42), 0.38, RUST * 0.9, sides=9, end_radius=0.06)
    plank(roof, (-3.6, -2.3, 5.15), (1.4, -2.6, 5.1), 0.3, 0.1, wood(m.rng, 1.2))
    hut.crows((3.4, -0.6, 200), (2.9, -1.8, 150))
    plank(m, (-3.2, -3.5, 0.06), (-0.6, -3.6, 0.06), 0.5, 0.12, wood(m.rng))


@model('Buildings/Hut_B', dust=0.35)
def _(m):
    """The workshop: solar panels, an aerial, an awning in front."""
    hut = Hut(m, 8.0, 6.0, 4.5, 5.4)
    hut.walls(door=2.2, window=-1.6)
    hut.floor()
    hut.cover()
    hut.patches([(2.2, 1.6, 1.0, 0.9, '#5d6468'), (1.9, 0.2, 0.9, 1.0, '#6b4a38'), (-0.2, -1.9, 0.9, 0.7, '#3c3b39')])
    roof = hut.roof
    for x in (-1.7, 0.1):
        panel = hut.on_roof(x, 1.2) @ move(0, 0, 0.35) @ turn('x', 14)
        solar_panel(roof, panel)
        for px in (-0.6, 0.6):
            top = (panel @ [px, 0.9, 0, 1])[:3]
            plank(roof, (*top[:2], hut.height(top[1]) + 0.2), top, 0.08, 0.08, STEEL)
    tyre(roof, at=hut.on_roof(2.5, -0.9) @ move(0, 0, 0.18) @ turn('y', 90), radius=0.72, width=0.42)
    rod(roof, (-3.1, -0.9, 4.9), (-3.1, -0.9, 5.9), 0.52, TEAL, sides=12, end_radius=0.57, cap=WOOD * 0.6)
    tube(roof, [(3.2, 2.2, 5.3), (3.2, 2.2, 9.0)], [0.05, 0.03], STEEL * 1.3, sides=5)
    for z, half in ((7.6, 0.8), (8.1, 0.65), (8.6, 0.5)):
        plank(roof, (3.2 - half, 2.2, z), (3.2 + half, 2.2, z), 0.04, 0.04, STEEL * 1.3)
    hut.crows((-0.3, -1.9, 170))
    awning = [(-3.6, -2.95, 4.35), (0.7, -2.95, 4.4), (0.8, -5.3, 3.55), (-3.8, -5.2, 3.4)]
    striped(hut.shell, awning)
    for x, y, z in awning[2:]:
        plank(hut.shell, (x, y, -0.1), (x, y, z + 0.15), 0.15, 0.15, wood(m.rng))
    plank(m, (1.2, -3.5, 0.06), (3.6, -3.45, 0.06), 0.5, 0.12, wood(m.rng))


@model('Buildings/House_Roof', ground=False, dust=0)
def _(m):
    """Over a house of 8 by 6 cells that is laid out from single walls. Its two front windows have panes."""
    hut = Hut(m, 16.0, 12.0, 4.75, 6.3)
    hut.cover()
    for s in (-1, 1):
        for y in np.arange(-5.75, 6, 0.5):
            plank(hut.roof, (s * 7.95, y, 4.4), (s * 7.95, y, hut.height(y) + 0.1), 0.48, 0.1, wood(m.rng), up=(1, 0, 0))
    for x in np.arange(-7.75, 8, 0.5):
        plank(hut.roof, (x, 5.95, 4.4), (x, 5.95, 6.35), 0.48, 0.1, wood(m.rng), up=(0, 1, 0))
    for x in (-5, 3):
        box(m, (1.4, 0.03, 1.4), mix(LAMP, colour('#6b5a41'), 0.55), at=move(x, -4.92, 2.6), bevel=0.005, glow=0.3)


def striped(m, corners):
    cloth(m, corners, colour('#b3a684'), sag=0.28, cells=(14, 6), fold=0.08, stripes=(colour('#7d4438'), 7))


def solar_panel(m, at):
    """Cells of dark blue glass between bright lines."""
    line = colour('#8497a8')
    box(m, (1.65, 2.3, 0.1), colour('#24384f'), at=at, bevel=0.03, edge=3)
    for x in (-0.41, 0, 0.41):
        box(m, (0.03, 2.2, 0.02), line, at=at @ move(x, 0, 0.052), bevel=0.003)
    for y in (-0.75, -0.25, 0.25, 0.75):
        box(m, (1.55, 0.03, 0.02), line, at=at @ move(0, y, 0.052), bevel=0.003)
