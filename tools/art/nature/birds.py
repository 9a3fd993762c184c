"""Crows and hens. They stand still; whoever comes near makes them fly, if the game wants it."""
from lib.catalogue import model
from lib.palette import BONE, OCHRE, RED, colour
from lib.shapes import ball, box, leaf, rod, tube
from lib.space import move, turn

BLACK = colour('#1d2024')


def crow(m, head_turn=0, wing=0):
    ball(m, (0, 0, 0.30), (0.15, 0.32, 0.15), BLACK, vary=0.1, smooth=False)
    head = move(0, -0.28, 0.46) @ turn('z', head_turn)
    ball(m, (0, 0, 0), (0.10, 0.115, 0.10), BLACK * 1.25, at=head, smooth=False)
    rod(m, (0, -0.08, -0.01), (0, -0.24, -0.03), 0.035, BLACK * 2, at=head, sides=5, end_radius=0.008, bevel=0.004)
    leaf(m, [(-0.08, 0.24, 0.32), (0.08, 0.24, 0.32), (0.09, 0.62, 0.24), (-0.09, 0.62, 0.24)], BLACK)
    for s in (-1, 1):
        leaf(
            m,
            [
                (s * 0.14, -0.18, 0.36),
                (s * (0.17 + wing), 0.1, 0.33 + wing * 0.5),
                (s * (0.10 + wing * 1.4), 0.42, 0.28 + wing * 0.6),
                (s * 0.08, 0.2, 0.40),
            ],
            BLACK * 1.5,
        )
        tube(m, [(s * 0.05, 0, 0.2), (s * 0.06, -0.02, 0)], 0.014, BLACK * 2, sides=3)


@model('Nature/Crow_A', dust=0)
def _(m):
    crow(m)


@model('Nature/Crow_B', dust=0)
def _(m):
    crow(m, 55, 0.05)


def hen(m, tint, pecking=False):
    ball(m, (0, 0, 0.42), (0.21, 0.32, 0.22), tint, vary=0.08, smooth=False)
    neck, head = ((0, -0.42, 0.30), (0, -0.56, 0.16)) if pecking else ((0, -0.3, 0.62), (0, -0.34, 0.74))
    tube(m, [(0, -0.16, 0.46), neck, head], [0.15, 0.10, 0.08], tint, sides=7)
    ball(m, head, (0.095, 0.10, 0.105), tint * 1.05, smooth=False)
    box(m, (0.035, 0.14, 0.10), RED * 1.5, at=move(head[0], head[1], head[2] + 0.11), bevel=0.012)
    rod(
        m,
        (head[0], head[1] - 0.08, head[2] - 0.01),
        (head[0], head[1] - 0.17, head[2] - 0.04),
        0.03,
        OCHRE * 1.3,
        sides=5,
        end_radius=0.006,
        bevel=0.004,
    )
    leaf(m, [(-0.04, 0.2, 0.46), (0.04, 0.2, 0.46), (0.11, 0.5, 0.80), (0, 0.56, 0.72), (-0.11, 0.5, 0.80)], tint * 0.7)
    for s in (-1, 1):
        ball(m, (s * 0.19, 0.04, 0.44), (0.05, 0.22, 0.13), tint * 0.8, vary=0.1, smooth=False)
        tube(m, [(s * 0.08, 0, 0.25), (s * 0.08, -0.02, 0.0)], 0.018, OCHRE, sides=4)


@model('Nature/Hen_White', dust=0)
def _(m):
    hen(m, BONE)


@model('Nature/Hen_Brown', dust=0)
def _(m):
    hen(m, colour('#8a5636'), pecking=True)
