"""How a weapon is drawn: the grip at the origin, the muzzle or blade towards +y, its right side towards +x."""
from lib.catalogue import model
from lib.mesh import Mesh
from lib.shapes import extrude
from lib.space import turn


def weapon(name):
    """The finished model points the way people face."""
    def keep(maker):
        @model(f'Weapons/{name}', ground=False, dust=0, reach=.35)
        def _(m):
            held = Mesh(m.rng)
            maker(held)
            m.merge(held, turn('z', 180))
        return maker
    return keep


def side(m, outline, width, colour, at=None, bevel=.02):
    """A flat piece with the given side view."""
    extrude(m, outline, width, colour, at=at, bevel=bevel, step=99)
