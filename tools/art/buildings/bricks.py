"""Brick walls with what is left of their plaster."""
import numpy as np
from lib.catalogue import model
from lib.noise import noise, patches
from lib.palette import CONCRETE, colour
from lib.shapes import box
from lib.space import move
from .pieces import HEIGHT

ROWS = 12
COURSE = HEIGHT / ROWS
BRICK, PLASTER = colour('#76563f'), colour('#9a8f7b')


def bricks(m, standing, thick=0.42, plaster=PLASTER, seed=0):
    """`standing(x, z)` tells whether a brick is there. Hidden sides are left out."""
    cells = {}
    for row in range(ROWS):
        edges = [-1, -1 / 3, 1 / 3, 1] if row % 2 else [-1, -2 / 3, 0, 2 / 3, 1]
        for left, right in zip(edges, edges[1:]):
            if standing((left + right) / 2, (row + 0.5) * COURSE):
                cells[row, left, right] = True
    for row, left, right in cells:
        low, high, x = row * COURSE, (row + 1) * COURSE, (left + right) / 2
        spot = np.array([[x + seed * 3.1, seed, low]])
        plastered = patches(spot, 0.45, seed + 4, 2)[0] > 0.44
        half = thick / 2 + (0.05 if plastered else 0)
        tint = plaster * (0.86 + 0.25 * noise(spot, 0.8, seed)[0]) if plastered else BRICK * m.rng.uniform(0.75, 1.2)
        core = thick / 2 - 0.045  # where bricks and plaster meet
        inset = 0.008 if plastered else 0.035
        for side in (-1, 1):
            _face(m, left, right, low, high, side * half, side * core, inset, tint, side)
        above = sum(max(0, min(e, right) - max(l, left)) for r, l, e in cells if r == row + 1)
        if above < right - left - 0.01:
            points = [(left, -core, high), (right, -core, high), (right, core, high), (left, core, high)]
            m.add(points, [[0, 1, 2, 3]], tint * 1.25)
        for end, neighbour in ((left, -1), (right, 1)):
            if abs(end) > 0.99 or not any(r == row and abs((e if neighbour < 0 else l) - end) < 0.01 for r, l, e in cells):
                points = [(end, -core, low), (end, core, low), (end, core, high), (end, -core, high)]
                m.add(points, [[0, 1, 2, 3] if neighbour > 0 else [3, 2, 1, 0]], tint * 0.85)


def _face(m, left, right, low, high, y, back, inset, tint, side):
    """The brick stands out from the joints around it; its foot reaches under its neighbours, so that no light gets through."""
    o = 0.008
    outer = [(left - o, back, low - o), (right + o, back, low - o), (right + o, back, high + o), (left - o, back, high + o)]
    inner = [
        (left + inset, y, low + inset),
        (right - inset, y, low + inset),
        (right - inset, y, high - inset),
        (left + inset, y, high - inset),
    ]
    faces = [[4, 5, 6, 7], [0, 1, 5, 4], [1, 2, 6, 5], [2, 3, 7, 6], [3, 0, 4, 7]]
    if side > 0:
        faces = [f[::-1] for f in faces]
    m.add(outer + inner, faces, per_face=[tint, tint * 0.6, tint * 0.75, tint * 1.3, tint * 0.75])


def sill(m, z, width):
    box(m, (width, 0.66, 0.14), CONCRETE * 1.05, at=move(0, 0, z), bevel=0.035)


def _broken(top):
    return lambda x, z: z < np.interp(x, *zip(*top))


def family(name, plaster, seed):
    """One kind of house: whole, with a window, with a doorway, and broken in two ways."""

    @model(f'Buildings/{name}')
    def _(m):
        bricks(m, lambda x, z: True, plaster=plaster, seed=seed)

    @model(f'Buildings/{name}_Bare')
    def _(m):
        """Its plaster is gone, all but a few patches."""
        bricks(m, lambda x, z: True, plaster=plaster, seed=seed + 10)

    @model(f'Buildings/{name}_Window')
    def _(m):
        bricks(m, lambda x, z: not (abs(x) < 0.5 and 1.7 < z < 3.6), plaster=plaster, seed=seed + 1)
        sill(m, COURSE * 5 - 0.02, 1.7)
        box(m, (1.9, 0.56, 0.2), CONCRETE, at=move(0, 0, COURSE * 9 + 0.06), bevel=0.04)

    @model(f'Buildings/{name}_Broken_A')
    def _(m):
        """Falls from left to right."""
        bricks(m, _broken([(-1, 4.4), (-0.3, 3.4), (0.2, 2.6), (1, 1.7)]), plaster=plaster, seed=seed + 3)

    @model(f'Buildings/{name}_Broken_B')
    def _(m):
        """Low enough to shoot over."""
        bricks(m, _broken([(-1, 1.9), (-0.3, 1.2), (0.4, 1.0), (1, 1.8)]), plaster=plaster, seed=seed + 4)

    @model(f'Buildings/{name}_Broken_C')
    def _(m):
        """Rises from left to right."""
        bricks(m, _broken([(-1, 2.2), (0, 3.1), (0.5, 4.0), (1, 4.4)]), plaster=plaster, seed=seed + 6)


family('Wall_Brick', PLASTER, 1)
family('Wall_Brick_Green', colour('#7d8a80'), 21)
family('Wall_Brick_Sand', colour('#9b7f62'), 41)


@model('Buildings/Wall_Brick_Door')
def _(m):
    """Only the lintel: the opening takes the whole cell."""
    box(m, (2, 0.5, 0.4), CONCRETE, at=move(0, 0, 4.4), bevel=0.04)
