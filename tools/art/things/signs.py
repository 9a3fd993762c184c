"""What warns people off."""
import math
from lib.catalogue import model
from lib.palette import BONE, DARK, OCHRE, mix
from lib.shapes import plank, rod
from lib.space import move, turn
from lib.wear import rusty, wood


@model('Furniture/Poison_Sign')
def _(m):
    lean = turn('y', 5) @ turn('x', 7)
    plank(m, (0, 0.09, -0.25), (0, 0.09, 2.22), 0.17, 0.13, wood(m.rng), at=lean)
    # Tilted back, since most who read it look down on it.
    plate = lean @ move(0, -0.06, 2.2) @ turn('x', -24)
    corners = [(0, 0.98), (-0.98, 0), (0, -0.98), (0.98, 0)]
    layers = [(1, 0.03, DARK * 1.5), (0.9, 0, rusty(mix(OCHRE, BONE, 0.2) * 1.5, 0.25, 4))]
    for size, y, paint in layers:
        face(m, [(x * size, z * size) for x, z in corners], y - 0.03, paint, plate)
    face(m, [(-x, z) for x, z in corners], 0.02, DARK * 2, plate, front=False)
    for s in (-1, 1):
        bone(m, s, plate)
    face(m, circle(0, 0.17, 0.37, 0.34), -0.06, DARK, plate)
    face(m, [(-0.2, 0.02), (-0.17, -0.3), (0.17, -0.3), (0.2, 0.02)], -0.06, DARK, plate)
    for s in (-1, 1):
        face(m, circle(s * 0.15, 0.12, 0.1, 0.105), -0.075, BONE * 1.1, plate)
        face(m, [(s * 0.06 - 0.015, -0.3), (s * 0.06 - 0.015, -0.18), (s * 0.06 + 0.015, -0.18), (s * 0.06 + 0.015, -0.3)], -0.075, BONE * 1.1, plate)
    face(m, [(-0.045, -0.07), (0, 0.02), (0.045, -0.07)], -0.075, BONE * 1.1, plate)
    for z in (0.72, -0.72):
        rod(m, (0, -0.03, z), (0, -0.07, z), 0.035, DARK * 2, at=plate, sides=6, bevel=0.003)


def circle(x, z, width, height, sides=14):
    return [(x + math.cos(i * math.tau / sides) * width, z + math.sin(i * math.tau / sides) * height) for i in range(sides)]


def bone(m, side, at):
    """Half of the cross behind the skull."""
    ends = [(-0.52 * side, -0.22), (0.52 * side, -0.48)]
    (ax, az), (bx, bz) = ends
    face(m, [(ax, az + 0.045), (ax, az - 0.045), (bx, bz - 0.045), (bx, bz + 0.045)], -0.045, DARK, at)
    for x, z in ends:
        for lift in (-0.05, 0.05):
            face(m, circle(x, z + lift, 0.07, 0.065, 8), -0.045, DARK, at)


def face(m, outline, y, colour, at, front=True):
    """A flat shape that is seen from one side, whichever way its outline runs."""
    turns = sum(a[0] * b[1] - b[0] * a[1] for a, b in zip(outline, outline[1:] + outline[:1])) > 0
    if turns != front:
        outline = outline[::-1]
    m.add([(x, y, z) for x, z in outline], [list(range(len(outline)))], colour, at=at)
