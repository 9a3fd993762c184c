"""Finished figures in a pose of a finished clip, for pictures: what the game does with bones, done once."""
import os
import numpy as np
from . import glb
from .catalogue import CONTENT

_TYPES = {5126: '<f4', 5125: '<u4', 5123: '<u2', 5121: '<u1'}
_WIDTHS = {'SCALAR': 1, 'VEC3': 3, 'VEC4': 4, 'MAT4': 16}
_files = {}


def _open(path):
    if path not in _files:
        _files[path] = glb._scene(path)
    return _files[path]


def _array(path, index):
    scene, body = _open(path)
    a = scene['accessors'][index]
    width = _WIDTHS[a['type']]
    flat = np.frombuffer(
        body,
        _TYPES[a['componentType']],
        a['count'] * width,
        scene['bufferViews'][a['bufferView']]['byteOffset'] + a.get('byteOffset', 0),
    )
    values = flat.reshape(-1, width).astype(float)
    return values / np.iinfo(flat.dtype).max if a.get('normalized') else values


def _matrix(place, turn):
    x, y, z, w = turn
    m = np.eye(4)
    m[:3, :3] = [
        [1 - 2 * (y * y + z * z), 2 * (x * y - z * w), 2 * (x * z + y * w)],
        [2 * (x * y + z * w), 1 - 2 * (x * x + z * z), 2 * (y * z - x * w)],
        [2 * (x * z - y * w), 2 * (y * z + x * w), 1 - 2 * (x * x + y * y)],
    ]
    m[:3, 3] = place
    return m


def bones(path, skeleton, clip=None, time=0.0):
    """The bones of the model at `path` in the game's space, by name."""
    nodes = _open(path)[0]['nodes']
    moves = {}
    if clip:
        source = os.path.join(CONTENT, 'Animations', skeleton, skeleton + '.glb')
        scene = _open(source)[0]
        animation = next(a for a in scene['animations'] if a['name'] == clip)
        for channel in animation['channels']:
            sampler = animation['samplers'][channel['sampler']]
            times, values = _array(source, sampler['input'])[:, 0], _array(source, sampler['output'])
            value = np.array([np.interp(time, times, v) for v in values.T])
            if channel['target']['path'] == 'rotation':
                value /= np.linalg.norm(value)
            moves[scene['nodes'][channel['target']['node']]['name'], channel['target']['path']] = value
    places = {}

    def walk(index, parent):
        node = nodes[index]
        name = node['name']
        place = parent @ _matrix(
            moves.get((name, 'translation'), node.get('translation', (0, 0, 0))),
            moves.get((name, 'rotation'), node.get('rotation', (0, 0, 0, 1))),
        )
        places[name] = place
        for child in node.get('children', []):
            walk(child, place)

    walk(0, np.eye(4))
    return places


def _animations(skeleton):
    scene = _open(os.path.join(CONTENT, 'Animations', skeleton, skeleton + '.glb'))[0]
    return scene, {a['name']: a for a in scene['animations']}


def has(skeleton, clip):
    return clip in _animations(skeleton)[1]


def length(skeleton, clip):
    scene, animations = _animations(skeleton)
    animation = animations[clip]
    return max(scene['accessors'][s['input']]['max'][0] for s in animation['samplers'])


def pieces(path, places, tints=None):
    """Like glb.read, with the skin where the bones took it. `tints` gives materials a colour."""
    scene = _open(path)[0]
    skin = scene['skins'][0]
    inverse = _array(path, skin['inverseBindMatrices']).reshape(-1, 4, 4).transpose(0, 2, 1)
    joints = np.array([places[scene['nodes'][j]['name']] for j in skin['joints']]) @ inverse
    found = []
    for primitive in scene['meshes'][0]['primitives']:
        shape = {k: _array(path, v) for k, v in primitive['attributes'].items()}
        move = (joints[shape['JOINTS_0'].astype(int)] * shape['WEIGHTS_0'][..., None, None]).sum(1)
        points = np.einsum('nij,nj->ni', move[:, :3, :3], shape['POSITION']) + move[:, :3, 3]
        normals = np.einsum('nij,nj->ni', move[:, :3, :3], shape['NORMAL'])
        found.append(
            _tinted(
                'Body',
                points,
                _array(path, primitive['indices']).astype(int).reshape(-1, 3),
                shape['COLOR_0'],
                normals,
                scene['materials'][primitive['material']]['name'],
                tints,
            )
        )
    return found


def hung(path, place, tints=None):
    """A plain model that hangs at a bone."""
    return [
        _tinted(
            name,
            points @ place[:3, :3].T + place[:3, 3],
            triangles,
            np.column_stack([shade[:, :3], 1 - shade[:, 3]]),
            normals @ place[:3, :3].T,
            material,
            tints,
        )
        for name, points, triangles, shade, normals, material in glb.read(path)
    ]


def _tinted(name, points, triangles, shade, normals, material, tints):
    shade = np.column_stack([shade[:, :3] * (tints or {}).get(material, 1), 1 - shade[:, 3]])
    return name, points, triangles, shade, normals / np.maximum(np.linalg.norm(normals, axis=1, keepdims=True), 1e-9), material
