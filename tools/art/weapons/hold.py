"""How a weapon is drawn: the grip at the origin, the muzzle or blade towards +y, its right side towards +x."""
from lib.catalogue import model
from lib.mesh import Model
from lib.shapes import extrude
from lib.space import turn


def weapon(name, group='Weapons'):
    """The finished model points the way people face.

    Firearms mark `FlashSlot` at the muzzle, two-handed weapons `LeftHand`; the part `ReloadOff` shows only while loaded.
    """

    def keep(maker):
        @model(f'{group}/{name}', ground=False, dust=0, reach=0.35)
        def _(m):
            held, facing = Model(name), turn('z', 180)
            maker(held)
            m.merge(held, facing)
            for part, mesh in held.parts.items():
                m.part(part).merge(mesh, facing)
            for mark, point in held.marks.items():
                m.mark(mark, facing[:3, :3] @ point)

        return maker

    return keep


def side(m, outline, width, colour, at=None, bevel=0.02):
    """A flat piece with the given side view."""
    extrude(m, outline, width, colour, at=at, bevel=bevel, step=99)
