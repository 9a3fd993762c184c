"""Renders a finished place from its first camera: blender -b -P place.py -- OUT.png [place=Camp] [dusk] [open] [width=1280] [samples=64]

`open` lifts the roofs. A closer look: [x=0 z=0 distance=12 pitch=45 yaw=0]
"""
import json
import math
import os
import sys

sys.dont_write_bytecode = True
sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))
from lib import studio
from lib.catalogue import CONTENT, MODELS, wanted

out, *options = wanted()
settings = {'width': 1280, 'samples': 64, 'place': 'Camp', **dict(o.split('=') for o in options if '=' in o)}
folder = os.path.join(CONTENT, 'Levels', settings['place'])
layout = json.load(open(os.path.join(folder, 'layout.json')))
grass = json.load(open(os.path.join(folder, 'grass.json')))
studio.clear()
studio.behind = None


def stand(model, position, yaw, size=1, opened=0):
    """The game's y is up and its z leads away, as Blender's y does."""
    x, y, z = position
    file = os.path.join(MODELS, model + '.glb')
    studio.place(
        studio.load(file, hide=(['Leaf'] if opened else []) + (['Roof'] if 'open' in options else [])), (x, z, y), 180 - yaw, size
    )
    if opened:
        leaf, hinge = studio.load_part(file, 'Leaf')
        a = math.radians(180 - yaw)
        at = (
            x + hinge[0] * math.cos(a) - hinge[1] * math.sin(a),
            z + hinge[0] * math.sin(a) + hinge[1] * math.cos(a),
            y + hinge[2],
        )
        studio.place(leaf, at, 180 - yaw - opened, size)


stand(layout['ground'], (0, 0, 0), 180)
for thing in layout['models']:
    stand(thing['model'], thing['position'], thing['yaw'], thing['scale'], thing.get('open', 0))
for kind, x, y, z, yaw, size, _ in grass['clumps']:
    stand(grass['models'][kind], (x, y, z), yaw, size)
if 'dusk' in options:
    studio.dusk()
    for light in layout['lights']:
        x, y, z = light['position']
        studio.lamp((x, z, y), light['colour'], light['range'], light['intensity'])
else:
    studio.noon()
eye, target = layout['camera']['position'], layout['camera']['lookAt']
away = math.dist(eye, target)
pitch = math.degrees(math.asin((eye[1] - target[1]) / away))
look = lambda name, usual: float(settings.get(name, usual))
studio.camera(
    (look('x', target[0]), look('z', target[2]), target[1]),
    look('distance', away),
    look('pitch', pitch),
    layout['camera']['fieldOfView'],
    look('yaw', 0),
)
width = int(settings['width'])
studio.render(out, width, width * 9 // 16, int(settings['samples']))
