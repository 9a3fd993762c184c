"""The bones of all people, standing with the arms half raised, and the places where things hang."""
import numpy as np
from lib.rig import Skeleton

HIPS, SHOULDER, ELBOW, HAND = 1.66, (0.42, 2.59), 0.60, 0.56
ARM = np.array([0.66, -0.75, 0]) / np.hypot(0.66, 0.75)
PREFIX = 'mixamorig:'


def _human():
    s = Skeleton('Human')

    def bone(name, parent, place, along):
        s.bone(PREFIX + name, PREFIX + parent if parent else None, place, along)

    def link(name, parent, place, along=None, front=(0, 0, 1)):
        s.link(name, PREFIX + parent, place, along, front)

    up = (0, 1, 0)
    bone('Hips', '', (0, HIPS, 0), up)
    bone('Spine', 'Hips', (0, 1.80, 0), up)
    bone('Spine1', 'Spine', (0, 2.05, 0), up)
    bone('Spine2', 'Spine1', (0, 2.32, 0), up)
    bone('Neck', 'Spine2', (0, 2.77, -0.02), up)
    bone('Head', 'Neck', (0, 2.92, 0), up)
    for side, x in (('Left', 1), ('Right', -1)):
        arm = ARM * (x, 1, 1)
        shoulder = np.array([x * SHOULDER[0], SHOULDER[1], -0.01])
        bone(side + 'Shoulder', 'Spine2', (x * 0.12, 2.62, -0.01), (x, 0, 0))
        bone(side + 'Arm', side + 'Shoulder', shoulder, arm)
        bone(side + 'ForeArm', side + 'Arm', shoulder + arm * ELBOW, arm)
        bone(side + 'Hand', side + 'ForeArm', shoulder + arm * (ELBOW + HAND), arm)
        bone(side + 'UpLeg', 'Hips', (x * 0.18, 1.56, 0), (0, -1, 0))
        bone(side + 'Leg', side + 'UpLeg', (x * 0.18, 0.87, 0), (0, -1, 0))
        bone(side + 'Foot', side + 'Leg', (x * 0.18, 0.19, 0), (0, 0, 1))
        bone(side + 'ToeBase', side + 'Foot', (x * 0.18, 0.05, 0.20), (0, 0, 1))
    # A weapon's muzzle (z) points where the hand points; its upper side is the thumb's.
    palm = s[PREFIX + 'RightHand']
    grip = palm.place + palm.axes @ (-0.03, 0.14, 0)
    link('WeaponLink', 'RightHand', grip, palm.axes[:, 2], palm.axes[:, 1])
    shield = s[PREFIX + 'LeftForeArm']
    link('ShieldLink', 'LeftForeArm', shield.place + shield.axes @ (0, 0.30, 0), shield.axes[:, 2], -shield.axes[:, 0])
    link('ShieldBackLink', 'Spine2', (0, 2.15, -0.24), up, (0, 0, -1))
    link('RucksackLink', 'Spine2', (0, 1.88, -0.30))
    link('ArmorLink', 'Spine2', (0, 1.74, 0))
    link('BloodLink', 'Spine1', (0, 2.30, 0.2))
    link('CameraLink', 'Head', (0, 3.30, 0.1))
    for name, height in (('CapLink', 3.42), ('HairLink', 3.00), ('BeardLink', 3.00), ('MaskLink', 3.00)):
        link(name, 'Head', (0, height, 0))
    return s


HUMAN = _human()
