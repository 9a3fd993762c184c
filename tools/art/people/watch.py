"""Sheets of clips, a row each: blender -b -P people/watch.py -- OUT.png Walk Rifle_Shoot ... [body=Man] [pitch=45] [yaw=35] [frames=6] [weapon=Carbine]"""
import math
import os
import sys

sys.path.insert(0, os.path.join(os.path.dirname(os.path.abspath(__file__)), '..'))
sys.dont_write_bytecode = True
import bpy
from lib import posed, studio
from lib.catalogue import MODELS, wanted
from lib.palette import colour

out, *names = wanted()
settings = {
    'body': 'Man',
    'pitch': 45,
    'yaw': 35,
    'frames': 6,
    'skeleton': 'Human',
    'group': 'People',
    **dict(n.split('=') for n in names if '=' in n),
}
clips = [n for n in names if '=' not in n]
frames = int(settings['frames'])
path = os.path.join(MODELS, settings['group'], settings['body'] + '.glb')
TINTS = {'Skin': colour('#c99a78'), 'Hair': colour('#4a3220')}
CARRIED = {
    'Melee': 'Machete',
    'MeleeShield': 'Machete',
    'Pistol': 'Revolver',
    'PistolShield': 'Revolver',
    'Rifle': 'HuntingRifle',
    'MachineGun': 'Rattler',
}

studio.clear()
for row, clip in enumerate(clips):
    length = posed.length(settings['skeleton'], clip)
    for i in range(frames):
        places = posed.bones(path, settings['skeleton'], clip, length * i / (frames - 1))
        pieces = posed.pieces(path, places, TINTS)
        kit = clip.split('_')[0]
        weapon = settings.get('weapon', CARRIED.get(kit))
        if weapon:
            pieces += posed.hung(os.path.join(MODELS, 'Weapons', weapon + '.glb'), places['WeaponLink'])
        shield = os.path.join(MODELS, 'Worn', 'DoorShield.glb')
        if kit.endswith('Shield') and os.path.exists(shield):
            pieces += posed.hung(shield, places['ShieldLink'])
        studio.place(studio._mesh(f'{clip} {i}', pieces), (i * 2.6, -row * 3.6, 0), float(settings['yaw']))
    studio.label(clip, (-1.6, -row * 3.6 - 0.9, 0.01), 0.34)
studio.floor(90)
studio.noon()
pitch = float(settings['pitch'])
rows = len(clips)
studio.camera(((frames - 1) * 1.3 - 0.3, -(rows - 1) * 1.8, 1.6), 60, pitch, 14)
lens = bpy.context.scene.camera.data
lens.type, lens.sensor_fit = 'ORTHO', 'HORIZONTAL'
across = frames * 2.6 + 1.4
lens.ortho_scale = across
height = (rows - 1) * 3.6 * math.sin(math.radians(pitch)) + 4.6
studio.render(out, 1500, int(1500 * height / across), samples=8)
