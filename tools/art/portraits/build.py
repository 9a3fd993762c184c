"""Pictures of those who talk and of the faces that players choose from: `make portraits`, or some: `make portraits Cook ava3`."""
import os
import sys

sys.path.insert(0, os.path.join(os.path.dirname(os.path.abspath(__file__)), '..'))
sys.dont_write_bytecode = True
from lib.catalogue import CONTENT, gather, wanted
from portraits import cast, players

gather(__file__)
settings = {'size': 512, 'samples': 56, **dict(w.split('=') for w in wanted() if '=' in w)}
asked = [w for w in wanted() if '=' not in w]
# People in talks are seen before the ground of the talk window, so theirs is left out.
for group, folder, ground in ((cast, 'Entities/Character', False), (players, 'Entities/Ava', True)):
    for name in group.names():
        if not asked or name in asked:
            path = os.path.join(settings.get('to', os.path.join(CONTENT, folder)), name + ('.jpg' if ground else '.png'))
            group.sit(name).take(path, int(settings['size']), int(settings['samples']), ground)
            print(name, flush=True)
