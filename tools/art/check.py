#!/usr/bin/env python3
"""Looks for faults in the finished people and animals: blender -b -P check.py. Says nothing about taste."""
import glob
import os
import sys

sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))
sys.dont_write_bytecode = True
import numpy as np
from lib import posed
from lib.catalogue import CONTENT, MODELS

faults = []


def expect(holds, what):
    if not holds:
        faults.append(what)


def check_figure(path, skeleton):
    name = os.path.relpath(path, MODELS)
    scene = posed._open(path)[0]
    for primitive in scene['meshes'][0]['primitives']:
        a = {k: posed._array(path, v) for k, v in primitive['attributes'].items()}
        expect(np.abs(a['WEIGHTS_0'].sum(1) - 1).max() < 1e-4, f'{name}: weights do not add up to 1')
        expect(a['JOINTS_0'].max() < len(scene['skins'][0]['joints']), f'{name}: a weight names no bone')
        expect(np.abs(np.linalg.norm(a['NORMAL'], axis=1) - 1).max() < 0.01, f'{name}: normals are not of unit length')
        expect(all(np.isfinite(v).all() for v in a.values()), f'{name}: a value is not a number')
    standing = posed.pieces(path, posed.bones(path, skeleton))
    points = np.concatenate([p[1] for p in standing])
    expect(abs(points[:, 1].min()) < 0.03, f'{name}: does not stand on the ground ({points[:, 1].min():.2f})')
    if skeleton == 'Human':
        expect(3.4 < points[:, 1].max() < 3.9, f'{name}: is {points[:, 1].max():.2f} tall')
        low = points[points[:, 1] < 0.1]
        expect(low[:, 2].max() > -low[:, 2].min(), f'{name}: the toes do not point towards +z')


def check_gait(skeleton, model, clip, speed, toes):
    """While a sole is on the ground it must go back as fast as the figure goes ahead."""
    length = posed.length(skeleton, clip)
    times = np.linspace(0, length, 41)
    for toe in toes:
        track = np.array([posed.bones(model, skeleton, clip, t)['mixamorig:' + toe][:3, 3] for t in times])
        down = track[:, 1] < track[:, 1].min() + 0.012
        pairs = down[1:] & down[:-1]
        speeds = np.diff(track[:, 2])[pairs] / (times[1] - times[0])
        slip = np.abs(speeds.mean() + speed) / speed if pairs.any() else 0
        expect(pairs.any() and slip < 0.12, f'{skeleton}/{clip}: {toe} slides by {slip:.0%}')


def check_loops(skeleton):
    scene, animations = posed._animations(skeleton)
    source = os.path.join(CONTENT, 'Animations', skeleton, skeleton + '.glb')
    for name, animation in animations.items():
        text = open(os.path.join(CONTENT, 'Animations', skeleton, name + '.clip')).read()
        outputs = [posed._array(source, s['output']) for s in animation['samplers']]
        expect(all(np.isfinite(v).all() for v in outputs), f'{skeleton}/{name}: a value is not a number')
        if '"loop": true' not in text:
            continue
        jump = max(min(np.abs(v[0] - v[-1]).max(), np.abs(v[0] + v[-1]).max()) for v in outputs)
        step = max(np.abs(np.diff(v, axis=0)).max() for v in outputs)
        last = max(np.abs(v[-1] - v[-2]).max() for v in outputs)
        expect(jump < 0.002 and last <= step * 1.01 + 0.002, f'{skeleton}/{name}: jumps by {jump:.3f} when it begins again')


for group, skeleton in (('People', 'Human'), ('Animals', 'Canine')):
    for path in sorted(glob.glob(os.path.join(MODELS, group, '*.glb'))):
        check_figure(path, skeleton)
    check_loops(skeleton)
man, dog = os.path.join(MODELS, 'People/Man.glb'), os.path.join(MODELS, 'Animals/Dog.glb')
for kit in ('', 'Shield_', 'Melee_', 'MeleeShield_', 'Pistol_', 'PistolShield_', 'Rifle_', 'MachineGun_'):
    check_gait('Human', man, kit + 'Walk', 2.6, ('LeftToeBase', 'RightToeBase'))
    check_gait('Human', man, kit + 'Run', 9, ('LeftToeBase', 'RightToeBase'))
for kit in ('', 'Wolf_'):
    check_gait('Canine', dog, kit + 'Walk', 2.6, ('LeftHand', 'RightToeBase'))
    check_gait('Canine', dog, kit + 'Run', 9, ('LeftHand', 'RightToeBase'))
print('\n'.join(faults) or 'No faults.')
sys.exit(bool(faults))
