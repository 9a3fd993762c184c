"""Blows, shots, and what they do to people."""
from lib.motion import Clip
from .sets import FISTS, MACHINE_GUN, MELEE, MELEE_SHIELD, PISTOL, PISTOL_SHIELD, RIFLE, UNARMED, UNARMED_SHIELD


def ready(kit, **changes):
    return {**kit.stance, **kit.ready, 'head': (2, 0, 0), **changes}


def punch(kit, name):
    calm = ready(kit)
    return Clip(kit.clip(name), .9, [
        (0, calm),
        (.16, dict(turn=(2, -38, 0), spine=(8, -14, 0), hips=(0, -.18, -.08), right_hand=(-.36, 2.16, .12))),
        (.30, dict(turn=(4, 14, 0), spine=(14, 26, 0), hips=(.03, -.2, .16), right_hand=(-.06, 2.44, 1.12), right_palm=(0, -1, 0), right_step=(38, -20, 0))),
        (.40, dict(turn=(4, 12, 0), spine=(13, 24, 0), right_hand=(-.07, 2.42, 1.06))),
        (.80, calm), (.9, calm)],
        events=[(.10, 'PreAttack'), (.30, 'Attack'), (.9, 'AnimReady')])


def shoot(kit, name, kick, shots=1, rate=.11):
    calm = ready(kit)
    x, y, z = kit.ready['weapon']
    pitch, yaw, roll = kit.ready['aim']
    keys, marks = [(0, calm), (.18, dict(calm, head=(4, 0, -3)))], [(.12, 'PreAttack'), (.20, 'Attack')]
    t = .20
    for _ in range(shots):
        keys += [(t, dict(weapon=(x, y, z), aim=(pitch, yaw, roll), spine=(8, 8, 0))),
                 (t + .04, dict(weapon=(x, y + kick * .25, z - kick), aim=(pitch - kick * 60, yaw, roll), spine=(8 - kick * 50, 5, 0)))]
        marks.append((t, 'Shot'))
        t += rate
    end = t + .55
    keys += [(t + .18, dict(calm)), (end, calm)]
    return Clip(kit.clip(name), end, keys, events=marks + [(end, 'AnimReady')])


CLIPS = [
    punch(UNARMED, 'Punch'),
    shoot(RIFLE, 'Shoot', .14),
    Clip('Hit', .55, [
        (0, {'spine': (3, 0, 0), 'hips': (0, -.05, 0), 'head': (0, 0, 0), 'left_hand': (.5, 1.6, .3), 'right_hand': (-.5, 1.6, .3)}),
        (.10, {'spine': (-16, -16, 8), 'hips': (0, -.12, -.12), 'head': (-18, -24, 8), 'left_hand': (.62, 1.9, .42), 'right_hand': (-.66, 1.8, .2)}),
        (.24, {'spine': (12, -6, 4), 'hips': (0, -.14, -.08), 'head': (14, -8, 0), 'left_hand': (.3, 1.8, .42), 'right_hand': (-.5, 1.6, .26)}),
        (.55, {'spine': (3, 0, 0), 'hips': (0, -.05, 0), 'head': (0, 0, 0), 'left_hand': (.5, 1.6, .3), 'right_hand': (-.5, 1.6, .3)})],
        events=[(.55, 'AnimReady')]),
    Clip('Die', 1.5, [
        (0, {'spine': (3, 0, 0), 'hips': (0, -.05, 0), 'turn': (0, 0, 0), 'head': (0, 0, 0), 'left_hand': (.5, 1.6, .3), 'right_hand': (-.5, 1.6, .3),
             'left_foot': (.23, 0, .03), 'right_foot': (-.23, 0, -.04), 'left_step': (0, 12, 0), 'right_step': (0, -12, 0)}),
        (.14, {'spine': (-20, 10, 0), 'hips': (0, -.1, -.14), 'head': (-30, 10, 0), 'left_hand': (.8, 2.1, .3), 'right_hand': (-.7, 2.2, .2)}),
        (.45, {'spine': (30, 0, 0), 'hips': (0, -.55, -.05), 'turn': (10, 8, 0), 'head': (40, 0, 0), 'left_hand': (.2, 2.0, .36), 'right_hand': (-.2, 1.9, .34),
               'right_step': (40, -12, 0)}),
        (.80, {'hips': (0, -.95, .1), 'turn': (20, 14, 0), 'spine': (34, 0, 6), 'left_step': (60, 12, 0), 'right_step': (70, -12, 0)}),
        (1.2, {'hips': (.1, -1.42, .55), 'turn': (84, 18, 0), 'spine': (4, 0, 0), 'head': (84, 50, 0), 'left_hand': (.5, 2.9, .15), 'right_hand': (-.62, 2.2, .05),
               'left_foot': (.3, .10, -.75), 'right_foot': (-.2, .10, -.7), 'left_step': (95, 20, 0), 'right_step': (95, -20, 0)}),
        (1.5, {'hips': (.1, -1.44, .55)})],
        events=[(.85, 'Ragdoll'), (1.4, 'Dead')]),
]
