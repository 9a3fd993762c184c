"""Turns what a four-legged animal does with paws, back and head into turns of the bones.

A pose names any of these; places are in the game's units (x to the left, y up, z ahead), turns in degrees (forward, to the left, to the right).
"""
import numpy as np
from lib.motion import reach, turned
from lib.rig import frame
from lib.space import unit
from .skeleton import CANINE, PREFIX

STAND = dict(
    hips=(0, -0.02, 0),  # the body, moved from where it stands
    turn=(0, 0, 0),  # of the hips; > 0 lowers the head end
    back=(0, 0, 0),  # of the chest against the hips
    neck=(0, 0, 0),
    head=(0, 0, 0),
    jaw=0,
    tail=(0, 0),  # up, to the left
    left_front=(0.15, 0, 0.42),
    right_front=(-0.15, 0, 0.42),
    left_hind=(0.16, 0, -0.58),
    right_hind=(-0.16, 0, -0.58),  # under the paws
    left_fold=0,
    right_fold=0,  # of the hind heels: > 0 when the leg swings
)
MISSED = {}
_HEEL = np.array([0, 0.32, -0.06])  # from a hind paw up to its heel


def solve(pose, clip=''):
    p = {k: np.asarray(pose.get(k, v), float) for k, v in STAND.items()}
    at, axes, rests = {}, {}, {n: b for n, b in CANINE.bones.items()}

    def put(name, turn, place=None):
        """`turn` is against the standing animal."""
        bone = rests[PREFIX + name]
        axes[name] = turn @ bone.axes
        at[name] = (
            at[bone.parent.name[len(PREFIX) :]] + axes[bone.parent.name[len(PREFIX) :]] @ bone.local()[1]
            if place is None
            else place
        )

    hips = turned(*p['turn'])
    put('Hips', hips, rests[PREFIX + 'Hips'].place + p['hips'])
    put('Spine', hips @ turned(*p['back'] * 0.5))
    chest = hips @ turned(*p['back'])
    put('Spine1', chest)
    neck = chest @ turned(*p['neck'])
    put('Neck', neck)
    face = neck @ turned(*p['head'])
    put('Head', face)
    put('Jaw', face @ turned(float(p['jaw'])))
    up, left = p['tail']
    put('Tail', hips @ turned(up, -left))
    put('Tail1', hips @ turned(up * 1.5, -left * 1.8))
    for side, x in (('Left', 1), ('Right', -1)):
        paw = p[side.lower() + '_front'] + (0, 0.10, 0)
        _limb(put, at, axes, chest, side, ('Arm', 'ForeArm'), paw, (0, 0, -1), clip)
        lift = np.clip(p[side.lower() + '_front'][1] * 2.2, 0, 1)
        put(side + 'Hand', turned(60 * lift), at[side + 'Hand'])
        paw = p[side.lower() + '_hind'] + (0, 0.08, 0)
        fold = turned(float(p[side.lower() + '_fold']))
        heel = paw + fold @ _HEEL
        _limb(put, at, axes, hips, side, ('UpLeg', 'Leg'), heel, (0, 0.2, 1), clip)
        foot, toes = CANINE[PREFIX + side + 'Foot'], CANINE[PREFIX + side + 'ToeBase']
        axes[side + 'Foot'] = frame(paw - heel, fold @ (0, 0, 1.0)) @ _rest(foot, toes.place).T
        at[side + 'ToeBase'] = paw
        put(side + 'ToeBase', turned(float(p[side.lower() + '_fold']) * 0.5), paw)
    turns = {}
    for name in axes:
        bone = rests[PREFIX + name]
        turns[bone.name] = axes[name] if bone.parent is None else axes[bone.parent.name[len(PREFIX) :]].T @ axes[name]
    return turns, {PREFIX + 'Hips': at['Hips']}


def _limb(put, at, axes, trunk, side, names, end, pole, clip):
    upper, lower = (CANINE[PREFIX + side + n] for n in names)
    after = CANINE[PREFIX + side + ('Hand' if names[0] == 'Arm' else 'Foot')]
    first, second = np.linalg.norm(lower.place - upper.place), np.linalg.norm(after.place - lower.place)
    put(side + names[0], trunk)
    start = at[side + names[0]]
    joint, reached = reach(start, end, first, second, trunk @ np.asarray(pole, float))
    if np.linalg.norm(reached - end) > 0.04:
        MISSED[clip, f'{side} {names[0]}'] = max(MISSED.get((clip, f'{side} {names[0]}'), 0), np.linalg.norm(reached - end))
    ahead = trunk[:, 2]
    axes[side + names[0]] = frame(joint - start, ahead) @ _rest(upper, lower.place).T
    at[side + names[1]] = joint
    axes[side + names[1]] = frame(reached - joint, ahead) @ _rest(lower, after.place).T
    other = side + ('Hand' if names[0] == 'Arm' else 'Foot')
    at[other] = reached


def _rest(bone, after):
    """Bones are straight down; where the next joint lies is a little off."""
    return bone.axes.T @ frame(unit(after - bone.place), (0, 0, 1))
