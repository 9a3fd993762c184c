"""Common postures, and how clips are written."""
from lib.motion import Clip
from ..poses import STAND

CALM = dict(STAND, head=(2, 0, 0))


_RIGHT_HAND = 'mixamorig:Spine/mixamorig:Spine1/mixamorig:Spine2/mixamorig:RightShoulder/mixamorig:RightArm/mixamorig:RightForeArm/mixamorig:RightHand'


def holding(thing, time=0):
    """Puts one of Models/Held into the right hand. In a clip that goes round, each round takes the last one away."""
    held = dict(text=_RIGHT_HAND, object=f'Models/Held/{thing}')
    return [(time, 'HideWeapon'), (time, 'RemovePrefab', held), (time, 'SpawnPrefab', held)]


def clip(name, seconds, keys, events=(), start=CALM, end=None, loop=False, **curves):
    """Begins in the posture `start` and ends in `end` (else in `start` again); `keys` say only what changes on the way."""
    end = start if end is None else end
    first = {**start, **(keys[0][1] if keys and keys[0][0] == 0 else {})}
    last = {**end, **(keys[-1][1] if keys and keys[-1][0] == seconds else {})}
    between = [k for k in keys if 0 < k[0] < seconds]
    return Clip(name, seconds, [(0, first), *between, (seconds, last)], loop, events, **curves)


def posture(base=CALM, **changes):
    return {**base, **changes}


# On the back; hands and elbows are carried by the chest, so the ground is behind them.
LYING = posture(
    hips=(0, -1.36, 0),
    turn=(-88, 0, 0),
    spine=(0, 0, 0),
    head=(-82, 0, 0),
    left_foot=(0.28, 0.02, 1.36),
    right_foot=(-0.30, 0.02, 1.32),
    left_step=(-68, 24, 0),
    right_step=(-62, -30, 0),
    left_hand=(0.72, 1.56, -0.12),
    right_hand=(-0.74, 1.62, -0.12),
    left_elbow=(1, -0.2, -0.3),
    right_elbow=(-1, -0.2, -0.3),
    left_palm=(0, 0, 1),
    right_palm=(0, 0, 1),
)
# On the belly, the face to one side.
PRONE = posture(
    hips=(0, -1.40, 0),
    turn=(88, 0, 0),
    spine=(0, 0, 0),
    head=(80, 62, 0),
    left_foot=(0.26, -0.03, -1.82),
    right_foot=(-0.30, -0.03, -1.78),
    left_step=(84, 10, 0),
    right_step=(84, -16, 0),
    left_hand=(0.66, 2.86, 0.16),
    right_hand=(-0.72, 1.90, 0.16),
    left_elbow=(1, 0, 0.4),
    right_elbow=(-1, 0, 0.4),
    left_palm=(0, 0, 1),
    right_palm=(0, 0, -1),
)
KNEEL = posture(
    hips=(0, -0.86, -0.06),
    turn=(4, 0, 0),
    spine=(10, 0, 0),
    left_foot=(0.20, 0, 0.36),
    left_step=(0, 6, 0),
    right_foot=(-0.22, 0.02, -0.62),
    right_step=(68, -6, 0),
    right_knee=(-0.1, -0.5, 1),
)
# On a log, a chair or the edge of a bed.
SIT = posture(
    hips=(0, -0.72, -0.10),
    turn=(6, 0, 0),
    spine=(12, 0, 0),
    head=(8, 0, 0),
    left_foot=(0.27, 0, 0.60),
    right_foot=(-0.25, 0, 0.54),
    left_hand=(0.26, 1.97, 0.64),
    right_hand=(-0.26, 1.97, 0.62),
    left_palm=(0, -1, 0),
    right_palm=(0, -1, 0),
    left_elbow=(0.9, -0.6, -0.2),
    right_elbow=(-0.9, -0.6, -0.2),
)

_TURNS = {'turn', 'spine', 'head', 'left_step', 'right_step', 'aim', 'guard'}
_OTHER = {'left': 'right', 'right': 'left'}


def mirrored(pose):
    """The same with left and right exchanged."""
    found = {}
    for name, value in pose.items():
        side, _, rest = name.partition('_')
        if not hasattr(value, '__len__'):
            found[name] = value
        elif name in _TURNS:
            found[_OTHER.get(side, side) + ('_' + rest if rest else '')] = (value[0], -value[1], -value[2])
        else:
            found[_OTHER.get(side, side) + ('_' + rest if rest else '')] = (-value[0], value[1], value[2])
    return found


def other_side(name, clip_):
    """A clip for the other hand or the other side of the bed."""
    return Clip(
        name,
        clip_.length,
        [(t, mirrored(p)) for t, p in clip_.keys],
        clip_.loop,
        [e if e[2] is not None else e[:2] for e in clip_.events],
    )
