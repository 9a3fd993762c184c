"""Things lie on the ground and are drawn larger than life, so that they are found from above."""
from lib.catalogue import model
from lib.palette import STEEL, colour
from lib.shapes import lathe
from lib.space import turn

GLASS_GREEN, GLASS_BROWN, GLASS_BLUE = map(colour, ('#5d7a5a', '#7a4a24', '#3f6f96'))


def item(name):
    return model(f'Items/{name}', dust=0, reach=0.45)


def bottle(m, at, height, radius, glass, label=None, neck=0.36, sides=12, cork=None):
    """Shoulders and a narrow neck; the label is a band of another colour."""
    h, r = height, radius
    profile = [
        (r * 0.85, 0),
        (r, h * 0.05),
        (r, h * 0.18),
        (r, h * 0.50),
        (r, h * 0.58),
        (r * neck, h * 0.76),
        (r * neck, h * 0.92),
        (r * neck * 1.25, h * 0.93),
        (r * neck * 1.25, h),
    ]
    shades = [glass] * 9
    shades[0], shades[4] = glass * 0.7, glass * 1.5
    lathe(m, profile, shades, at=at, sides=sides, cap=glass * 0.6)
    if label is not None:
        lathe(
            m,
            [(r * 1.02, h * 0.16), (r * 1.03, h * 0.18), (r * 1.03, h * 0.48), (r * 1.02, h * 0.50)],
            label,
            at=at,
            sides=sides,
            caps=(False, False),
        )
    if cork is not None:
        lathe(m, [(r * neck * 0.9, h * 0.98), (r * neck, h * 1.1), (r * neck * 0.8, h * 1.12)], cork, at=at, sides=7)


def lying(yaw=0):
    """A thing that stands along z, laid down along y."""
    return turn('z', yaw) @ turn('x', 90)


LID = STEEL * 1.4
