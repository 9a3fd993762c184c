"""Dogs and wolves share their bones, under the names that people's have: the arms are the front legs."""
from lib.rig import Skeleton

PREFIX = 'mixamorig:'


def _canine():
    s = Skeleton('Canine')

    def bone(name, parent, place, along):
        s.bone(PREFIX + name, PREFIX + parent if parent else None, place, along, (0, 1, 0) if along[2] else (0, 0, 1))

    ahead = (0, 0, 1)
    bone('Hips', '', (0, 1.02, -0.46), ahead)
    bone('Spine', 'Hips', (0, 1.02, -0.14), ahead)
    bone('Spine1', 'Spine', (0, 1.02, 0.20), ahead)
    bone('Neck', 'Spine1', (0, 1.10, 0.58), (0, 0.55, 0.8))
    bone('Head', 'Neck', (0, 1.38, 0.86), ahead)
    bone('Jaw', 'Head', (0, 1.31, 0.92), ahead)
    bone('Tail', 'Hips', (0, 1.08, -0.70), (0, 0.3, -1))
    bone('Tail1', 'Tail', (0, 1.20, -0.94), (0, 0.8, -0.6))
    for side, x in (('Left', 1), ('Right', -1)):
        bone(side + 'Arm', 'Spine1', (x * 0.14, 0.94, 0.42), (0, -1, 0))
        bone(side + 'ForeArm', side + 'Arm', (x * 0.15, 0.62, 0.38), (0, -1, 0))
        bone(side + 'Hand', side + 'ForeArm', (x * 0.15, 0.10, 0.42), ahead)
        bone(side + 'UpLeg', 'Hips', (x * 0.13, 0.96, -0.48), (0, -1, 0))
        bone(side + 'Leg', side + 'UpLeg', (x * 0.16, 0.66, -0.40), (0, -1, 0))
        bone(side + 'Foot', side + 'Leg', (x * 0.16, 0.40, -0.64), (0, -1, 0))
        bone(side + 'ToeBase', side + 'Foot', (x * 0.16, 0.08, -0.58), ahead)
    s.link('BloodLink', PREFIX + 'Spine1', (0, 1.1, 0.2))
    s.link('CameraLink', PREFIX + 'Head', (0, 1.5, 0.9))
    s.link('WeaponLink', PREFIX + 'Head', (0, 1.30, 1.24))
    s.link('RucksackLink', PREFIX + 'Spine', (0, 1.2, 0.05))
    s.link('ArmorLink', PREFIX + 'Spine1', (0, 1.2, 0.05))
    return s


CANINE = _canine()
