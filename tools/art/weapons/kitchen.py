"""What is made at a kitchen table: glass that cuts, glass that burns, a tin that bursts."""
from lib.palette import BONE, BRASS, DARK, FIRE, LEATHER, RED, STEEL, colour, mix
from lib.shapes import ball, box, lathe, tube
from lib.space import move, turn
from lib.wear import rusty
from .hand import blade, wrapped_grip
from .hold import weapon

GLASS = colour('#6f9a74')


@weapon('GlassKnife')
def _(m):
    """Half a bottle, and what drips from it isn't water."""
    wrapped_grip(m, -0.20, 0.12, 0.042, BONE * 0.6, 7)
    tube(m, [(0, -0.18, 0), (0.03, -0.25, -0.04), (0.02, -0.28, -0.12)], 0.012, BONE * 0.6, sides=4)
    blade(
        m,
        [(0.12, 0.05), (0.26, 0.075), (0.40, 0.05), (0.52, 0.045), (0.66, 0.0)],
        [(0.12, -0.045), (0.26, -0.06), (0.40, -0.085), (0.52, -0.03), (0.66, -0.006)],
        0.03,
        GLASS,
    )
    for y, z in ((0.22, -0.03), (0.38, 0.0), (0.55, 0.01)):
        ball(m, (0.018, y, z), [0.012, 0.045, 0.03], colour('#b6c94a'), level=0, glow=0.3)


@weapon('FireBottle')
def _(m):
    """Held by the neck, rag up."""
    lathe(
        m,
        [(0.075, -0.22), (0.10, -0.20), (0.10, 0.02), (0.085, 0.07), (0.036, 0.17), (0.036, 0.27), (0.045, 0.28), (0.045, 0.30)],
        [GLASS * 0.7, GLASS, mix(GLASS, colour('#c98a3a'), 0.6), GLASS * 1.4, GLASS, GLASS, GLASS, GLASS],
        sides=11,
        cap=GLASS * 0.6,
    )
    tube(m, [(0, 0, 0.27), (0.02, 0.02, 0.36), (0.07, 0.05, 0.40), (0.10, 0.05, 0.34)], [0.03, 0.045, 0.04, 0.015], BONE * 0.8, sides=6, flat=0.6)
    ball(m, (0.03, 0.02, 0.42), [0.04, 0.04, 0.07], FIRE, level=0, glow=0.9)
    tube(m, [(0.04, 0, 0.22), (-0.04, 0, 0.23)], 0.022, LEATHER, sides=5)


@weapon('TinGrenade')
def _(m):
    """Fish, says the label."""
    lathe(
        m,
        [(0.10, -0.13), (0.105, -0.11), (0.10, -0.08), (0.10, 0.08), (0.105, 0.11), (0.10, 0.13)],
        [STEEL * 1.2, STEEL * 1.3, RED, RED * 0.85, STEEL * 1.3, STEEL * 1.2],
        sides=12,
        cap=rusty(STEEL, 0.3, 2, 5),
    )
    for a in (0, 90):
        tube(m, [(0.11, 0, -0.13), (0.115, 0, 0), (0.10, 0, 0.14), (-0.10, 0, 0.14), (-0.115, 0, 0), (-0.11, 0, -0.13)], 0.011, DARK * 2, at=turn('z', a), sides=4)
    box(m, (0.05, 0.05, 0.05), BRASS, at=move(0, 0, 0.155), bevel=0.01)
    tube(m, [(0, 0, 0.17), (0.03, 0.0, 0.24), (0.09, 0.02, 0.23)], 0.012, BONE * 0.8, sides=5)
    ball(m, (0.095, 0.02, 0.23), [0.018] * 3, FIRE, level=0, glow=0.9)
