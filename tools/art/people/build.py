"""Everything about people: `make people`, or a part of it: `make people People/Man`, `make people Hair`, `make people clips`."""
import os
import runpy
import sys

sys.path.insert(0, os.path.join(os.path.dirname(os.path.abspath(__file__)), '..'))
sys.dont_write_bytecode = True
from lib.catalogue import MODELS, asked, build
from lib.motion import write_clips
from lib.skinned import write_figure
from people import armour, cast, gore, hair, hats, masks, packs, poses, saddlery, sleeves
from people.clips import CLIPS
from people.skeleton import HUMAN

build(__file__)
figures = {'People/' + name: (lambda name=name: cast.make(name), 0) for name in cast.names()}
figures.update({'Worn/' + name: (make, sleeves.LINK) for name, make in sleeves.SEWN.items()})
for name, (make, lower) in figures.items():
    if asked(name):
        path = os.path.join(MODELS, name + '.glb')
        triangles = write_figure(make(), path, lower=lower)
        print(f'{name:34} {triangles:6} triangles {os.path.getsize(path) // 1024:5} KB')

if asked('clips'):
    write_clips(HUMAN, CLIPS, poses.solve)
    for script in ('controller.py', 'ragdoll.py'):
        runpy.run_path(os.path.join(os.path.dirname(os.path.abspath(__file__)), script), run_name='__main__')
    print(f'Animations/Human: {len(CLIPS)} clips')
    for (clip, limb), distance in sorted(poses.MISSED.items()):
        print(f'  {clip}: the {limb} misses its place by {distance:.2f}')
