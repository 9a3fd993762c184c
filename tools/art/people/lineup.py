"""People side by side from the game's camera: blender -b -P people/lineup.py -- OUT.png [clip=Idle] [pitch=60] [distance=14.5]"""
import os
import sys

sys.path.insert(0, os.path.join(os.path.dirname(os.path.abspath(__file__)), '..'))
sys.dont_write_bytecode = True
from lib import posed, studio
from lib.catalogue import MODELS, wanted
from lib.palette import colour

HAIR = {
    'Dark': '#110B0B',
    'Brown': '#392613',
    'Gray': '#808080',
    'Blond': '#86694d',
    'Blond_2': '#ffd092',
    'Foxy': '#d06b4b',
    'DarkGray': '#585858',
}
SKINS = ['#dcb394', '#c99a78', '#a87450', '#8f6144', '#7a4f36']
LINKS = {
    'Helmet': 'CapLink',
    'Hat': 'CapLink',
    'HardHat': 'CapLink',
    'Cap': 'CapLink',
    'Bandana': 'CapLink',
    'GasMask': 'MaskLink',
    'Scarf': 'MaskLink',
    'Jacket': 'ArmorLink',
    'PlateVest': 'ArmorLink',
    'Rucksack': 'RucksackLink',
    'DoorShield': 'ShieldBackLink',
}
# body, skin, hair colour, hair, beard, worn, weapon, clip, moment
ROWS = [
    [
        ('Scout', 2, 'Brown', 'UniqueShort', '', ['Cap', 'Rucksack'], 'HuntingRifle', 'Rifle_Idle', 0),
        ('Listener', 2, 'Brown', '', '', ['GasMask'], '', 'Idle_Think', 0.5),
        ('Ferryman', 2, 'Foxy', 'UniqueShort', '', ['Hat'], '', 'Idle_Hip', 0.5),
        ('Warden', 5, 'Dark', '', '', ['Helmet'], 'Carbine', 'Rifle_Idle', 2),
        ('Cook', 1, 'Blond', '', 'BeardAndMustache', ['Bandana'], '', 'Idle_Hips', 0.5),
    ],
    [
        ('Settler_Man', 4, 'DarkGray', 'UniqueShort', 'ShortBeardAndMustache', [], '', 'Idle_Fold', 0.5),
        ('Mechanic', 3, 'Dark', 'Girl_Bouffant', '', [], 'Wrench_Heavy', 'Melee_Idle', 0),
        ('Elder', 3, 'Gray', 'Girl_Wavy', 'LongBeardAndMustache', [], '', 'Idle', 1),
        ('Youth', 5, 'Dark', 'Facon', '', [], '', 'Idle_Greet', 0.5),
        ('Medic', 1, 'Blond', 'Girl_Bob', '', [], '', 'Idle', 2),
    ],
    [
        ('Stray', 1, 'Foxy', 'Facon', 'Beard', [], 'Machete', 'Melee_Ready', 0),
        ('Trader', 4, 'Dark', 'Businessman', 'Mustache', ['HardHat'], '', 'Idle_Hip', 0.5),
        ('Settler_Woman', 2, 'Blond_2', 'Girl_Braids', '', [], '', 'Idle', 3),
        ('Stray_Woman', 5, 'Dark', 'Girl_Wavy', '', ['Scarf'], 'Revolver', 'Pistol_Ready', 0),
        ('Man', 2, 'Brown', 'Tail', 'ShortBeard', ['PlateVest', 'DoorShield'], '', 'Idle', 0),
    ],
    [
        ('Man', 2, 'Brown', 'UniqueShort', '', [], '', 'Idle', 1),
        ('Woman', 1, 'Blond_2', 'Girl_Bob', '', [], '', 'Idle', 2),
        ('Operator_Man', 3, 'Dark', 'Businessman', '', [], '', 'Idle', 0),
        ('Operator_Woman', 1, 'Foxy', 'Girl_Wavy', '', [], '', 'Idle', 3),
    ],
]


def person(entry, position, degrees):
    body, skin, shade, hair, beard, worn, weapon, clip, moment = entry
    path = os.path.join(MODELS, 'People', body + '.glb')
    if settings.get('clip'):
        clip = settings['clip']
    if not posed.has('Human', clip):
        clip = 'Idle'
    time = posed.length('Human', clip) * moment if moment < 1 else moment
    places = posed.bones(path, 'Human', clip, time)
    tints = {'Skin': colour(SKINS[skin - 1]), 'Hair': colour(HAIR[shade])}
    pieces = posed.pieces(path, places, tints)
    for group, name, link in [('Hair', hair, 'HairLink'), ('Hair', beard, 'BeardLink'), ('Weapons', weapon, 'WeaponLink')] + [
        ('Worn', w, LINKS[w]) for w in worn
    ]:
        if name:
            pieces += posed.hung(os.path.join(MODELS, group, name + '.glb'), places[link], tints)
    studio.place(studio._mesh(body, pieces), position, degrees)


settings = {'pitch': 60, 'distance': 14.5, 'y': -0.45, 'rows': '01', **dict(n.split('=') for n in wanted() if '=' in n)}
studio.behind = None
studio.clear()
rows = [ROWS[int(r)] for r in settings['rows']]
for (row, entries), (y, x) in zip(enumerate(rows), ((-1.35, -5.35), (1.65, -4.35), (4.65, -5.35))):
    for i, entry in enumerate(entries):
        person(entry, (x + i * 2.36, y, 0), (7, -9, 12, 3, -12, 10, -6)[(row * 3 + i) % 7])
studio.floor(60, (0.27, 0.20, 0.125))
studio.noon()
studio.camera((0.1, 0.45, 1.45), float(settings['distance']), float(settings['pitch']), 33)
studio.render(wanted()[0], samples=40)
