"""Dogs and wolves: `make animals`, or a part: `make animals Animals/Dog`, `make animals clips`."""
import os
import runpy
import sys

sys.path.insert(0, os.path.join(os.path.dirname(os.path.abspath(__file__)), '..'))
sys.dont_write_bytecode = True
from animals import poses
from animals.beasts import BEASTS
from animals.clips import CLIPS
from animals.skeleton import CANINE
from lib.catalogue import MODELS, asked
from lib.motion import write_clips
from lib.skinned import write_figure

for name, make in BEASTS.items():
    if asked('Animals/' + name):
        path = os.path.join(MODELS, 'Animals', name + '.glb')
        triangles = write_figure(make(), path)
        print(f'Animals/{name:26} {triangles:6} triangles {os.path.getsize(path) // 1024:5} KB')

if asked('clips'):
    write_clips(CANINE, CLIPS, poses.solve)
    for script in ('animals/controller.py', 'people/ragdoll.py'):
        runpy.run_path(os.path.join(os.path.dirname(os.path.abspath(__file__)), '..', script), run_name='__main__')
    print(f'Animations/Canine: {len(CLIPS)} clips')
    for (clip, limb), distance in sorted(poses.MISSED.items()):
        print(f'  {clip}: the {limb} misses its place by {distance:.2f}')
