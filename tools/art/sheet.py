"""A contact sheet of finished models: blender -b -P sheet.py -- OUT.png Furniture Items/Tin ... [turn=DEGREES] [pitch=DEGREES]"""
import glob
import math
import os
import sys

sys.dont_write_bytecode = True
sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))
from lib import studio
from lib.catalogue import MODELS, wanted

out, *names = wanted()
settings = {'turn': 0, 'pitch': 60, **dict(n.split('=') for n in names if '=' in n)}
yaw, pitch = float(settings['turn']), float(settings['pitch'])
names = [n for n in names if '=' not in n]
files = sorted(
    {f for n in names for f in glob.glob(os.path.join(MODELS, n + '*.glb')) + glob.glob(os.path.join(MODELS, n, '*.glb'))}
)
columns = math.ceil(math.sqrt(len(files) * 1.2))
rows = math.ceil(len(files) / columns)
studio.clear()
for i, file in enumerate(files):
    mesh = studio.load(file)
    low = [min(v.co[a] for v in mesh.vertices) for a in range(3)]
    high = [max(v.co[a] for v in mesh.vertices) for a in range(3)]
    size = 1.75 / max(h - l for h, l in zip(high, low))
    x, y = (i % columns) * 2, -(i // columns) * 2.1
    middle = [(h + l) / 2 * size for h, l in zip(high, low)]
    a = math.radians(yaw)
    studio.place(
        mesh,
        (
            x - middle[0] * math.cos(a) + middle[1] * math.sin(a),
            y - middle[0] * math.sin(a) - middle[1] * math.cos(a),
            -min(low[2], 0) * size,
        ),
        yaw,
        size,
    )
    studio.label(os.path.basename(file)[:-4], (x, y - 1.0, 0.01), 0.2)
studio.floor(60)
studio.noon()
studio.camera(((columns - 1), -(rows - 1) * 1.05 - 0.1, 0.3), max(columns * 1.13, rows * 1.95) * 1.53, pitch)
studio.render(out, samples=32)
