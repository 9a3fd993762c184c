"""Dogs and wolves share their bones, under the names that people's have: the arms are the front legs."""
from lib.rig import Skeleton

PREFIX = 'mixamorig:'


def _canine():
    s = Skeleton('Canine')

    def bone(name, parent, place, along):
        s.bone(PREFIX + name, PREFIX + parent if parent else None, place, along, (0, 1, 0) if along[2] else (0, 0, 1))

    ahead = (0, 0, 1)
    bone('Hips', '', (0, 1.02, -.46), ahead)
    bone('Spine', 'Hips', (0, 1.02, -.14), ahead)
    bone('Spine1', 'Spine', (0, 1.02, .20), ahead)
    bone('Neck', 'Spine1', (0, 1.10, .58), (0, .55, .8))
    bone('Head', 'Neck', (0, 1.38, .86), ahead)
    bone('Jaw', 'Head', (0, 1.31, .92), ahead)
    bone('Tail', 'Hips', (0, 1.08, -.70), (0, .3, -1))
    bone('Tail1', 'Tail', (0, 1.20, -.94), (0, .8, -.6))
    for side, x in (('Left', 1), ('Right', -1)):
        bone(side + 'Arm', 'Spine1', (x * .14, .94, .42), (0, -1, 0))
        bone(side + 'ForeArm', side + 'Arm', (x * .15, .62, .38), (0, -1, 0))
        bone(side + 'Hand', side + 'ForeArm', (x * .15, .10, .42), ahead)
        bone(side + 'UpLeg', 'Hips', (x * .13, .96, -.48), (0, -1, 0))
        bone(side + 'Leg', side + 'UpLeg', (x * .16, .66, -.40), (0, -1, 0))
        bone(side + 'Foot', side + 'Leg', (x * .16, .40, -.64), (0, -1, 0))
        bone(side + 'ToeBase', side + 'Foot', (x * .16, .08, -.58), ahead)
    s.link('BloodLink', PREFIX + 'Spine1', (0, 1.1, .2))
    s.link('CameraLink', PREFIX + 'Head', (0, 1.5, .9))
    s.link('WeaponLink', PREFIX + 'Head', (0, 1.30, 1.24))
    return s


CANINE = _canine()
