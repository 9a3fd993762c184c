"""The shell of a bus, open on its door side and good to sleep in."""
import numpy as np
from lib.catalogue import model
from lib.palette import DARK, GLASS, RUST, SKY_GLASS, STEEL, colour, mix
from lib.shapes import box, loft, plank, rod, tyre
from lib.space import move, turn
from lib.wear import weathered
from .car import glass

LENGTH, WIDTH, HEIGHT = 12.0, 3.6, 4.4


def panel(m, corner, along, up, size, shade, cells):
    """A flat sheet with enough points for rust to show, seen from both sides."""
    a, b = np.asarray(along, float), np.asarray(up, float)
    u, v = np.meshgrid(np.linspace(0, size[0], cells[0] + 1), np.linspace(0, size[1], cells[1] + 1))
    points = (np.asarray(corner, float) + u[..., None] * a + v[..., None] * b).reshape(-1, 3)
    k = cells[0] + 1
    faces = [[j * k + i, j * k + i + 1, (j + 1) * k + i + 1, (j + 1) * k + i] for j in range(cells[1]) for i in range(cells[0])]
    m.add(points, faces, shade(points))
    inner = points - np.cross(a, b) * 0.06
    m.add(inner, [[q, t, s, r] for q, r, s, t in faces], shade(points) * 0.55)
    corners = [0, cells[0], len(points) - 1, len(points) - k]
    rim = np.concatenate([points[corners], inner[corners]])
    m.add(rim, [[i, i + 4, (i + 1) % 4 + 4, (i + 1) % 4] for i in range(4)], shade(rim) * 1.15)


@model('Vehicles/Bus_Shell')
def _(m):
    """The front looks towards -y; the roof is a part of its own."""
    paint, band = weathered(colour('#a08a52'), 4, 0.8, 2.4), weathered(colour('#6f8288'), 9, 0.8, 2.4)
    half, end = WIDTH / 2, LENGTH / 2
    for s in (-1, 1):
        start = (half, -end, 0) if s > 0 else (-half, end, 0)
        along = (0, s, 0)
        place = lambda d, z: (start[0], start[1] + s * d, z)
        door = 1.6 if s < 0 else 0
        panel(m, place(0, 0.7), along, (0, 0, 1), (LENGTH - door, 1.3), band, (16, 3))
        panel(m, place(0, 3.4), along, (0, 0, 1), (LENGTH, 0.7), paint, (18, 2))
        for i in range(9):
            d = 0.1 + i * (LENGTH - 0.2) / 8
            plank(m, place(d, 1.9), place(d, 3.5), 0.14, 0.12, colour('#7a6a45'), up=(1, 0, 0))
            if i < 8 and m.rng.random() < 0.45 and (s > 0 or i < 6):
                x, y, _ = place(d + 0.7, 0)
                glass(
                    m,
                    [
                        (x, y - 0.6, 2.05),
                        (x, y + 0.6, 2.05),
                        (x, y + 0.6, 3.35 - m.rng.random()),
                        (x, y - 0.6, 3.35 - m.rng.random() * 0.3),
                    ],
                    mix(GLASS, SKY_GLASS, 0.25),
                )
        for y in (-3.8, 3.6):
            tyre(m, at=move(s * 1.45, y, 0.72), radius=0.85, width=0.5, flat=0.12, hub=RUST)
    panel(m, (-half, -end, 0.7), (1, 0, 0), (0, 0, 1), (WIDTH, 1.4), band, (6, 3))
    panel(m, (half, end, 0.7), (-1, 0, 0), (0, 0, 1), (WIDTH, 3.4), paint, (6, 6))
    glass(m, [(-1.2, end + 0.06, 2.5), (1.2, end + 0.06, 2.5), (1.1, end + 0.06, 3.5), (-1.1, end + 0.06, 3.5)])
    panel(m, (-half, -end, 3.5), (1, 0, 0), (0, 0, 1), (WIDTH, 0.6), paint, (6, 1))
    for x in (-1.2, 1.2):
        rod(m, (x, -end + 0.05, 1.3), (x, -end - 0.1, 1.3), 0.26, STEEL * 1.3, cap=DARK)
    plank(m, (-half, -end - 0.15, 0.75), (half, -end - 0.1, 0.7), 0.16, 0.35, STEEL)
    panel(m, (-half, end, 0.95), (1, 0, 0), (0, -1, 0), (WIDTH, LENGTH), weathered(colour('#55504a'), 3), (6, 14))
    for i in range(5):
        for x in (-1.15, 1.1):
            if m.rng.random() < 0.25:
                continue
            y = -2.6 + i * 1.7
            box(m, (1.1, 0.8, 0.2), colour('#5a4a42') * m.rng.uniform(0.8, 1.2), at=move(x, y, 1.5), bevel=0.05)
            box(
                m,
                (1.1, 0.18, 1.0),
                colour('#5a4a42') * m.rng.uniform(0.8, 1.2),
                at=move(x, y + 0.4, 2.0) @ turn('x', -8),
                bevel=0.05,
            )
    roof = m.part('Roof')
    arch = [(half, 4.05), (half * 0.95, 4.3), (half * 0.7, HEIGHT), (-half * 0.7, HEIGHT), (-half * 0.95, 4.3), (-half, 4.05)]
    loft(
        roof,
        [[(x * 1.01, y, z) for x, z in arch] for y in np.linspace(end + 0.05, -end - 0.05, 22)],
        weathered(colour('#a39468'), 7, 1, 2, above=0.28, grain=0.6),
        caps=(False, False),
        closed=False,
        smooth=True,
    )
    for y in np.linspace(-end + 0.4, end - 0.4, 9):
        plank(roof, (-half * 0.72, y, HEIGHT + 0.02), (half * 0.72, y, HEIGHT + 0.02), 0.12, 0.05, colour('#8f8258'))
    box(roof, (1.2, 1.4, 0.2), colour('#7a6a45'), at=move(0.1, 1.5, HEIGHT + 0.08), bevel=0.05)
