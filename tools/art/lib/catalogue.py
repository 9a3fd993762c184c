"""Generators say which model they make; `make` runs them all or those asked for."""
import importlib
import os
import sys
from .export import Options, write
from .mesh import Model

ROOT = os.path.abspath(os.path.join(os.path.dirname(__file__), '..', '..', '..'))
CONTENT = os.path.join(ROOT, 'content')
MODELS = os.path.join(CONTENT, 'Models')
_makers = {}


def model(path, **options):
    """Marks a function that fills a Model; `path` is the group and name, such as 'Furniture/Crate'."""

    def keep(maker):
        _makers[path] = (maker, Options(**options))
        return maker

    return keep


def wanted():
    """Names given after `--` on the command line."""
    return sys.argv[sys.argv.index('--') + 1 :] if '--' in sys.argv else []


def asked(path):
    """Whether the path begins with a wanted name; without any, everything is."""
    return not wanted() or any(path.startswith(n) for n in wanted())


def _describe_opening(m, path):
    if not any(getattr(part, 'opens', None) for part in m.parts.values()):
        return
    folder = os.path.join(CONTENT, 'Animations', m.name)
    os.makedirs(folder, exist_ok=True)
    with open(os.path.join(folder, 'Open.clip'), 'w') as file:
        file.write('{ "source": "Models/%s.glb", "animation": "Open", "loop": false, "events": [] }\n' % path)


def gather(script):
    """Takes in all generators that lie beside the script."""
    folder = os.path.dirname(os.path.abspath(script))
    for file in sorted(os.listdir(folder)):
        if file.endswith('.py') and file != os.path.basename(script):
            importlib.import_module(f'{os.path.basename(folder)}.{file[:-3]}')


def build(script):
    """Writes the models of the script's folder, or those of them whose path begins with a wanted name."""
    part = os.path.basename(os.path.dirname(os.path.abspath(script)))
    for path, (maker, options) in _makers.items():
        if maker.__module__.split('.')[0] != part or not asked(path):
            continue
        m = Model(path.split('/')[-1])
        maker(m)
        file = os.path.join(MODELS, path + '.glb')
        os.makedirs(os.path.dirname(file), exist_ok=True)
        triangles = write(m, file, options)
        _describe_opening(m, path)
        print(f'{path:34} {triangles:6} triangles {os.path.getsize(file) // 1024:5} KB')
