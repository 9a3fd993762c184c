"""Reads back the .glb files that export.py writes, to look at them."""
import json
import struct
import numpy as np

_TYPES = {5126: '<f4', 5123: '<u2', 5125: '<u4'}
_WIDTHS = {'SCALAR': 1, 'VEC3': 3, 'VEC4': 4}


def _scene(path):
    with open(path, 'rb') as file:
        data = file.read()
    length = struct.unpack_from('<I', data, 12)[0]
    return json.loads(data[20 : 20 + length]), data[28 + length :]


def origin(path, part):
    """The hinge of a moving part."""
    return np.array(next(n for n in _scene(path)[0]['nodes'] if n['name'] == part).get('translation', (0, 0, 0)))


def read(path):
    """Pieces as (node name, points, triangles, colours with glow, normals, material), in glTF's space."""
    scene, body = _scene(path)

    def array(index):
        a = scene['accessors'][index]
        view = scene['bufferViews'][a['bufferView']]
        width = _WIDTHS[a['type']]
        flat = np.frombuffer(body, _TYPES[a['componentType']], a['count'] * width, view['byteOffset'])
        return flat.reshape(-1, width) if width > 1 else flat

    pieces = []
    for node in scene['nodes']:
        for primitive in scene['meshes'][node['mesh']]['primitives'] if 'mesh' in node else []:
            shape = primitive['attributes']
            shade = array(shape['COLOR_0']) / 65535
            shade[:, 3] = 1 - shade[:, 3]
            pieces.append(
                (
                    node['name'],
                    array(shape['POSITION']) + np.array(node.get('translation', (0, 0, 0))),
                    array(primitive['indices']).reshape(-1, 3),
                    shade,
                    array(shape['NORMAL']),
                    scene['materials'][primitive['material']]['name'],
                )
            )
    return pieces
