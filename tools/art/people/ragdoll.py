#!/usr/bin/env python3
"""Writes how bodies hang together when they fall: Physics/Human.json and Physics/Canine.json. Needs no Blender.

Places and axes are in each bone's own space, as the engine sees it (x to the right, y up, z forward). A limb bends about
its axis; low and high say how far, from the pose in which the model stands.
All are heavier than they look: blasts push everybody alike, and light ones would fly out of sight.
"""
import json
import os
import struct

import numpy as np

CONTENT = os.path.normpath(os.path.join(os.path.dirname(os.path.abspath(__file__)), '../../../content'))
RIGHT, UP, FORWARD = np.eye(3)


def turn(q, v):
    u, w = np.array(q[:3]), q[3]
    return v + 2 * np.cross(u, np.cross(u, v) + w * v)


def times(a, b):
    (ax, ay, az, aw), (bx, by, bz, bw) = a, b
    return np.array(
        [
            aw * bx + ax * bw + ay * bz - az * by,
            aw * by - ax * bz + ay * bw + az * bx,
            aw * bz + ax * by - ay * bx + az * bw,
            aw * bw - ax * bx - ay * by - az * bz,
        ]
    )


class Bone:
    """A bone as the model stands, with x mirrored like all that comes from glTF."""

    def __init__(self, node, parent):
        x, y, z = node.get('translation', (0, 0, 0))
        rx, ry, rz, rw = node.get('rotation', (0, 0, 0, 1))
        self.name = node['name']
        self.place, self.rotation = np.array([-x, y, z]), np.array([rx, -ry, -rz, rw])
        self.at = self.place if parent is None else parent.at + turn(parent.facing, self.place)
        self.facing = self.rotation if parent is None else times(parent.facing, self.rotation)

    def own(self, direction):
        return turn(self.facing * (-1, -1, -1, 1), direction)


def skeleton(name):
    with open(os.path.join(CONTENT, 'Animations', name, name + '.glb'), 'rb') as file:
        data = file.read()
    nodes = json.loads(data[20 : 20 + struct.unpack('<I', data[12:16])[0]])['nodes']
    bones = {}

    def walk(node, parent):
        bone = Bone(node, parent)
        bones[bone.name.replace('mixamorig:', '')] = bone
        for child in node.get('children', []):
            walk(nodes[child], bone)

    walk(nodes[0], None)
    return bones


BONES = {}


def point(v):
    return {axis: round(float(x), 4) + 0 for axis, x in zip('xyzw', v)}


def joint(name, mass, shape, to=None, axis=RIGHT, swing=FORWARD, bend=(0, 0), lean=(0, 0)):
    bone = BONES[name]
    made = {
        'boneName': bone.name,
        'rigidbodySettings': {'mass': mass},
        **shape,
        'bonePos': point(bone.place),
        'boneRot': point(bone.rotation),
    }
    settings = {'connectedBody': ''}
    if to:
        other = BONES[to]
        settings = {
            'connectedBody': other.name,
            'anchor': point((0, 0, 0)),
            'connectedAnchor': point(other.own(bone.at - other.at)),
            'axis': point(bone.own(axis)),
            'swingAxis': point(bone.own(swing)),
            'lowTwistLimit_Limit': bend[0],
            'highTwistLimit_Limit': bend[1],
            'swing1Limit_Limit': lean[0],
            'swing2Limit_Limit': lean[1],
        }
    return {**made, 'characterJointSettings': settings}


def rod(name, end, radius, shrink=1.0):
    """From a bone to the next one."""
    length = float(np.linalg.norm(BONES[end].at - BONES[name].at)) * shrink
    return {
        'colliderType': 'CapsuleCollider',
        'center': point((0, length / 2, 0)),
        'radius': radius,
        'height': round(length + radius, 3),
        'direction': 1,
    }


def box(name, middle, size):
    bone = BONES[name]
    return {
        'colliderType': 'BoxCollider',
        'center': point(bone.own(np.array(middle) - bone.at)),
        'size': point(np.abs(bone.own(np.array(size)))),
    }


def ball(name, middle, radius):
    bone = BONES[name]
    return {'colliderType': 'SphereCollider', 'center': point(bone.own(np.array(middle) - bone.at)), 'radius': radius}


def human():
    yield joint('Hips', 30, box('Hips', (0, 1.72, 0), (0.62, 0.46, 0.40)))
    yield joint('Spine1', 45, box('Spine1', (0, 2.36, 0), (0.70, 0.74, 0.44)), 'Hips', bend=(-15, 35), lean=(15, 20))
    yield joint('Head', 12.5, ball('Head', (0, 3.24, 0.03), 0.27), 'Spine1', bend=(-30, 35), lean=(25, 40))
    for side in ('Left', 'Right'):
        arm = BONES[side + 'ForeArm'].at - BONES[side + 'Arm'].at
        # Turning about this axis brings the hand forward.
        fold = np.cross(arm, FORWARD) / np.linalg.norm(np.cross(arm, FORWARD))
        yield joint(side + 'Arm', 6.25, rod(side + 'Arm', side + 'ForeArm', 0.11), 'Spine1', fold, FORWARD, (-50, 95), (60, 50))
        yield joint(
            side + 'ForeArm', 5, rod(side + 'ForeArm', side + 'Hand', 0.09, 1.2), side + 'Arm', fold, FORWARD, (0, 130), (3, 30)
        )
        yield joint(side + 'UpLeg', 17.5, rod(side + 'UpLeg', side + 'Leg', 0.14), 'Hips', RIGHT, FORWARD, (-95, 20), (30, 20))
        yield joint(
            side + 'Leg', 11.25, rod(side + 'Leg', side + 'Foot', 0.11, 1.15), side + 'UpLeg', RIGHT, FORWARD, (0, 125), (3, 8)
        )


def canine():
    yield joint('Hips', 24, box('Hips', (0, 1.0, -0.42), (0.38, 0.42, 0.46)))
    yield joint('Spine1', 40, box('Spine1', (0, 1.0, 0.22), (0.42, 0.50, 0.74)), 'Hips', bend=(-25, 25), lean=(20, 20))
    yield joint('Head', 12, box('Head', (0, 1.40, 1.06), (0.30, 0.30, 0.54)), 'Spine1', bend=(-40, 45), lean=(35, 35))
    for side in ('Left', 'Right'):
        yield joint(side + 'Arm', 6, rod(side + 'Arm', side + 'ForeArm', 0.09), 'Spine1', RIGHT, FORWARD, (-60, 60), (20, 10))
        yield joint(
            side + 'ForeArm', 4, rod(side + 'ForeArm', side + 'Hand', 0.06), side + 'Arm', RIGHT, FORWARD, (-110, 5), (3, 8)
        )
        yield joint(side + 'UpLeg', 8, rod(side + 'UpLeg', side + 'Leg', 0.11), 'Hips', RIGHT, FORWARD, (-60, 50), (20, 10))
        yield joint(side + 'Leg', 4.8, rod(side + 'Leg', side + 'Foot', 0.07), side + 'UpLeg', RIGHT, FORWARD, (-40, 60), (3, 8))


if __name__ == '__main__':
    for name, body in (('Human', human), ('Canine', canine)):
        BONES.clear()
        BONES.update(skeleton(name))
        with open(os.path.join(CONTENT, f'Physics/{name}.json'), 'w') as file:
            lines = ',\n'.join('    ' + json.dumps(x) for x in body())
            file.write('{\n  "ragdollJoints": [\n' + lines + '\n  ]\n}\n')
