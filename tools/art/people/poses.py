"""Turns what a person does with feet, hands and back into turns of the bones.

A pose names any of these; the rest stays as in STAND. Places are in the game's units: x to the person's left, y up, z ahead.
Turns are (bend forward, turn to the left, lean to the right) in degrees.
"""
import numpy as np
from lib.motion import reach, swing, turned
from lib.rig import frame
from lib.space import unit
from .skeleton import ELBOW, HAND, HUMAN, PREFIX

THIGH, SHIN, ANKLE = 0.69, 0.68, 0.19
GRIP = np.array([0.03, 0.14, 0])  # where a handle lies in the hand: towards the palm, along the fingers

STAND = dict(
    hips=(0, -0.05, 0),  # moved from where they are in a person who stands straight
    turn=(0, 0, 0),  # of the hips
    spine=(3, 0, 0),  # of the shoulders against the hips
    head=(0, 0, 0),  # where the face points, whatever the back does
    left_foot=(0.23, 0, 0.03),
    right_foot=(-0.23, 0, -0.04),  # under the ankles
    left_step=(0, 12, 0),
    right_step=(0, -12, 0),  # > 0 lifts the heel, < 0 the toes
    left_knee=(0.15, 0, 1),
    right_knee=(-0.15, 0, 1),  # which way they bend
    left_hand=(0.56, 1.46, 0.10),
    right_hand=(-0.56, 1.46, 0.10),  # wrists, carried along by the chest
    left_elbow=(0.5, -0.5, -0.6),
    right_elbow=(-0.5, -0.5, -0.6),
    left_palm=(-1, 0, -0.35),
    right_palm=(1, 0, -0.35),  # which way they face
    world=0,  # 1: hands and weapon stay where they are while the chest moves
    aim=(0, 0, 0),  # where a weapon's muzzle points against the chest
    level=0,  # 1: .. against the figure, however it bends
    grip=10,  # how far a weapon is tilted out of the line of the hand, towards the thumb
    support=(0, 0, 0),  # where the left hand holds the weapon, from its grip
    guard=(0, 75, 0),  # where a shield on the left arm faces
    hold=0,  # 1: the left hand is there, 0: it is free
)
MISSED = {}


def _note(clip, what, distance):
    if distance > 0.04:
        MISSED[clip, what] = max(distance, MISSED.get((clip, what), 0))


def solve(pose, clip=''):
    """Local turns of all bones, and the hips' place."""
    p = {k: np.asarray(pose.get(k, v), float) for k, v in STAND.items()}
    at, axes = {}, {}

    def put(name, turn, place=None):
        bone = HUMAN[PREFIX + name]
        axes[name] = turn
        if place is None:
            parent = bone.parent.name[len(PREFIX) :]
            place = at[parent] + axes[parent] @ bone.local()[1]
        at[name] = place

    put('Hips', turned(*p['turn']), HUMAN[PREFIX + 'Hips'].place + p['hips'])
    bend = p['spine']
    for name, share in (('Spine', 0.25), ('Spine1', 0.6), ('Spine2', 1)):
        put(name, axes['Hips'] @ turned(*bend * share))
    face = turned(*p['head'])
    put('Neck', _between(axes['Spine2'], face, 0.5))
    put('Head', face)
    for side, x in (('left', 1), ('right', -1)):
        _leg(p, side, at, axes, put, clip)

    chest = axes['Spine2']
    rest = HUMAN[PREFIX + 'Spine2'].place
    still = float(p['world'])

    def carried(point):
        return (at['Spine2'] + chest @ (point - rest)) * (1 - still) + point * still

    lean = _between(chest, np.eye(3), still)
    weapon = None
    if 'weapon' in pose:
        weapon = _between(lean, np.eye(3), float(p['level'])) @ turned(*p['aim'])
        grip = carried(np.asarray(pose['weapon'], float))
        tilt = turned(float(p['grip']))
        hand = weapon @ tilt  # x: away from the palm's side, y: up, z: where the hand points
        hand = np.column_stack([-hand[:, 0], hand[:, 2], hand[:, 1]])
        _arm(p, 'right', at, axes, put, clip, grip - hand @ (GRIP * (-1, 1, 1)), hand, lean)
        if p['hold'] > 0:
            target = grip + weapon @ p['support']
            start = at['Spine2'] + chest @ (HUMAN[PREFIX + 'LeftArm'].place - rest)
            way = unit(target - start + (0, 0.1, 0))
            palm = unit(weapon[:, 1] * 1.0 - weapon[:, 0] * 0.5)
            left = _hand_axes(way, palm, 1)
            held = target - left @ GRIP - palm * 0.05
            free = carried(p['left_hand'])
            share = float(p['hold'])
            _arm(p, 'left', at, axes, put, clip, held * share + free * (1 - share), left if share > 0.5 else None, lean)
        else:
            _arm(p, 'left', at, axes, put, clip, carried(p['left_hand']), None, lean)
    else:
        for side in ('left', 'right'):
            _arm(p, side, at, axes, put, clip, carried(p[side + '_hand']), None, lean)

    turns = {}
    for name in axes:
        bone = HUMAN[PREFIX + name]
        turns[bone.name] = axes[name] if bone.parent is None else axes[bone.parent.name[len(PREFIX) :]].T @ axes[name]
    link = HUMAN['WeaponLink'].local()[0]
    turns['ShieldLink'] = axes['LeftForeArm'].T @ chest @ turned(*p['guard'])
    turns['WeaponLink'] = link if weapon is None else axes['RightHand'].T @ weapon
    return turns, {PREFIX + 'Hips': at['Hips']}


def _between(a, b, share):
    """Part of the way from one turn to another."""
    u, _, v = np.linalg.svd(a * (1 - share) + b * share)
    return u @ np.diag([1, 1, np.linalg.det(u @ v)]) @ v


def _leg(p, side, at, axes, put, clip):
    name = side.capitalize()
    pitch, yaw, roll = p[side + '_step']
    flat = turned(0, yaw)
    foot = flat @ turned(pitch, 0, roll)
    # A lifted heel turns about the ball of the foot, lifted toes about the heel.
    pivot = np.array([0, 0, 0.22 if pitch > 0 else -0.14])
    ankle = p[side + '_foot'] + flat @ pivot + foot @ (np.array([0, ANKLE, 0]) - pivot)
    start = at['Hips'] + axes['Hips'] @ (HUMAN[PREFIX + name + 'UpLeg'].place - HUMAN[PREFIX + 'Hips'].place)
    pole = axes['Hips'] @ p[side + '_knee'] * 0.6 + flat @ (0, 0, 0.4)
    knee, end = reach(start, ankle, THIGH, SHIN, pole)
    _note(clip, side + ' foot', np.linalg.norm(end - ankle))
    # Shins fold about the knees' own axis, which a straight leg takes from the hips.
    thigh, shin = unit(knee - start), unit(end - knee)
    hinge = np.cross(thigh, shin) + 0.2 * axes['Hips'][:, 0]
    put(name + 'UpLeg', frame(thigh, np.cross(thigh, hinge)))
    put(name + 'Leg', frame(shin, np.cross(shin, hinge)), knee)
    put(name + 'Foot', frame(foot[:, 2], foot[:, 1]), end)
    # Toes stay on the ground while the heel is up.
    toes = flat @ turned(pitch * (0.25 if 0 < pitch < 60 else 1), 0, roll)
    put(name + 'ToeBase', frame(toes[:, 2], toes[:, 1]))


def _hand_axes(way, palm, x):
    y = unit(way)
    palm = palm - y * (palm @ y)
    if np.linalg.norm(palm) < 1e-3:
        palm = np.cross(y, [0, 0, 1.0])
    px = unit(palm) * x
    return np.column_stack([px, y, np.cross(px, y)])


def _arm(p, side, at, axes, put, clip, wrist, hand, lean):
    name, x = side.capitalize(), 1 if side == 'left' else -1
    chest = axes['Spine2']
    rest = HUMAN[PREFIX + name + 'Shoulder'].axes
    put(name + 'Shoulder', chest @ rest)
    start = at[name + 'Shoulder'] + axes[name + 'Shoulder'] @ HUMAN[PREFIX + name + 'Arm'].local()[1]
    # A raised arm takes the shoulder along.
    lift = np.clip(unit(wrist - start) @ chest[:, 1] + 0.1, 0, 1) * 22
    put(name + 'Shoulder', chest @ turned(0, 0, x * lift) @ rest)
    start = at[name + 'Shoulder'] + axes[name + 'Shoulder'] @ HUMAN[PREFIX + name + 'Arm'].local()[1]
    elbow, end = reach(start, wrist, ELBOW, HAND, lean @ p[side + '_elbow'])
    _note(clip, side + ' hand', np.linalg.norm(end - wrist))
    upper, fore = unit(elbow - start), unit(end - elbow)
    own = axes[name + 'Shoulder'] @ HUMAN[PREFIX + name + 'Arm'].local()[0]
    own = swing(own[:, 1], upper) @ own
    put(name + 'Arm', own)
    put(name + 'ForeArm', swing(upper, fore) @ own, elbow)
    put(name + 'Hand', _hand_axes(fore, lean @ p[side + '_palm'], x) if hand is None else hand, end)
