"""Turns a Model into a .glb: triangles, normals, and colours with the occlusion baked in."""
import json
import struct
import numpy as np
from mathutils import Vector
from mathutils.bvhtree import BVHTree
from mathutils.geometry import tessellate_polygon
from .mesh import corner_normals
from . import wear

# Built with z up and the front towards -y; glTF has y up and the front towards +z.
TO_GLTF = np.array([[1, 0, 0], [0, 0, 1], [0, -1, 0]], float)


class Options:
    def __init__(self, ground=True, dust=0.45, dust_height=0.9, reach=1.1, rays=40, shade=True):
        self.ground, self.dust, self.dust_height = ground, dust, dust_height
        self.reach, self.rays, self.shade = reach, rays, shade


def write(model, path, options=Options()):
    """Returns the number of triangles."""
    if options.dust:
        for _, piece in model.pieces():
            piece.recolour(wear.settle_dust(options.dust_height, options.dust))
    pieces = [(name, piece, surface_of(piece)) for name, piece in model.pieces()]
    if options.shade:
        shade(pieces, options)
    return _write(model, pieces, path)


def surface_of(piece):
    points, sizes, corners, colours, smooth, materials = piece.arrays()
    # Products of matrices differ in their last bits from run to run; a ray along an edge would make that seen.
    points = np.round(points, 5)
    normals = np.round(corner_normals(points, sizes, corners, smooth), 5)
    leaves = np.repeat(materials == 'Foliage', sizes)
    normals[leaves] = _lit_like_the_ground(normals[leaves])
    starts = np.cumsum(sizes) - sizes
    face, triangles = _triangulate(points[corners], sizes, starts)
    leaves = materials[face] == 'Foliage'
    a, b, c = (points[corners][triangles[:, i]] for i in range(3))
    under = leaves & (np.cross(b - a, c - a)[:, 2] < 0)
    triangles[under] = triangles[under][:, ::-1]  # leaves show their upper side
    centres = np.add.reduceat(points[corners], starts) / sizes[:, None]
    return {
        'points': points[corners],
        'normals': normals,
        'colours': colours,
        'triangles': triangles,
        'centres': np.repeat(centres, sizes, axis=0),
        'materials': materials[face],
    }


def _triangulate(places, sizes, starts):
    """Quads split in two; larger faces may be hollow, such as the side view of a rifle."""
    small = np.flatnonzero(sizes <= 4)
    fans = sizes[small] - 2
    face = np.repeat(small, fans)
    step = np.arange(len(face)) - np.repeat(np.cumsum(fans) - fans, fans)
    faces = [face]
    triangles = [np.stack([starts[face], starts[face] + step + 1, starts[face] + step + 2], -1)]
    for large in np.flatnonzero(sizes > 4):
        ring = places[starts[large] : starts[large] + sizes[large]]
        facing = np.cross(ring, np.roll(ring, -1, 0)).sum(0)
        cut = np.array(tessellate_polygon([[Vector(p) for p in ring]]))
        a, b, c = (ring[cut[:, i]] for i in range(3))
        wrong = np.cross(b - a, c - a) @ facing < 0
        cut[wrong] = cut[wrong][:, ::-1]
        faces.append(np.full(len(cut), large))
        triangles.append(cut + starts[large])
    return np.concatenate(faces), np.concatenate(triangles)


def _lit_like_the_ground(normals):
    normals = normals * 0.35 * np.where(normals[:, 2:] < 0, -1, 1) + [0, 0, 1]
    return normals / np.linalg.norm(normals, axis=1, keepdims=True)


def shade(pieces, options):
    """Moving parts and roofs don't darken what is behind them, since they may be open or gone."""

    def tree(chosen):
        points, triangles, count = [], [], 0
        for surface in chosen:
            points.append(surface['points'])
            triangles.append(surface['triangles'] + count)
            count += len(surface['points'])
        return BVHTree.FromPolygons(np.concatenate(points).tolist(), np.concatenate(triangles).tolist(), all_triangles=True)

    body = [surface for name, _, surface in pieces if name is None]
    for name, _, surface in pieces:
        # Corners often sit inside a neighbouring solid: look from a little towards the face's middle.
        points = surface['points'] + (surface['centres'] - surface['points']) * 0.12
        rows = np.round(np.column_stack([points, surface['normals']]), 3)
        _, first, back = np.unique(rows, axis=0, return_index=True, return_inverse=True)
        seen = wear.openness(
            tree(body if name is None else body + [surface]),
            points[first],
            surface['normals'][first],
            options.reach,
            options.rays,
            options.ground,
        )
        dark = wear.shadow(seen)[back.reshape(-1), None]
        glow = surface['colours'][:, 3:]
        surface['colours'][:, :3] *= dark + (1 - dark) * np.clip(glow, 0, 1)


def _opening(parts, accessor):
    """Slow, quick, slow: six frames from shut to open."""
    times = np.linspace(0, 0.6, 7)
    clock = accessor(times.astype('<f4'), 'SCALAR', 5126, min=[0], max=[float(np.float32(0.6))])
    samplers, channels = [], []
    for node, (axis, degrees) in parts:
        half = np.radians(degrees) / 2 * wear.smoothstep(0, 0.6, times)
        turns = np.zeros((7, 4))
        turns[:, :3] = np.sin(half)[:, None] * (TO_GLTF @ np.eye(3)['xyz'.index(axis)])
        turns[:, 3] = np.cos(half)
        channels.append({'sampler': len(samplers), 'target': {'node': node, 'path': 'rotation'}})
        samplers.append({'input': clock, 'output': accessor(turns.astype('<f4'), 'VEC4', 5126), 'interpolation': 'LINEAR'})
    return {'name': 'Open', 'samplers': samplers, 'channels': channels}


def _write(model, pieces, path):
    name = model.name
    binary, views, accessors, meshes, nodes, materials = bytearray(), [], [], [], [], []

    def accessor(data, kind, component, **more):
        while len(binary) % 4:
            binary.append(0)
        raw = data.tobytes()
        views.append({'buffer': 0, 'byteOffset': len(binary), 'byteLength': len(raw)})
        binary.extend(raw)
        accessors.append({'bufferView': len(views) - 1, 'componentType': component, 'count': len(data), 'type': kind, **more})
        return len(accessors) - 1

    count = 0
    for part, piece, surface in pieces:
        primitives = []
        for material in dict.fromkeys(surface['materials']):
            if material not in materials:
                materials.append(material)
            corners = surface['triangles'][surface['materials'] == material].reshape(-1)
            place = ((surface['points'][corners] - piece.origin) @ TO_GLTF.T).astype('<f4')
            normal = (surface['normals'][corners] @ TO_GLTF.T).astype('<f4')
            shade = np.clip(surface['colours'][corners], 0, 1)
            shade[:, 3] = 1 - shade[:, 3]
            shade = np.round(shade * 65535).astype('<u2')
            rows = np.column_stack([np.round(place, 5), np.round(normal, 3), shade]).astype('<f4')
            _, first, index = np.unique(rows, axis=0, return_index=True, return_inverse=True)
            index = index.reshape(-1).astype('<u2' if len(first) < 65535 else '<u4')
            count += len(index) // 3
            place = place[first]
            primitives.append(
                {
                    'attributes': {
                        'POSITION': accessor(place, 'VEC3', 5126, min=place.min(0).tolist(), max=place.max(0).tolist()),
                        'NORMAL': accessor(normal[first], 'VEC3', 5126),
                        'COLOR_0': accessor(shade[first], 'VEC4', 5123, normalized=True),
                    },
                    'indices': accessor(index, 'SCALAR', 5123 if index.dtype.itemsize == 2 else 5125),
                    'material': materials.index(material),
                }
            )
        meshes.append({'name': part or name, 'primitives': primitives})
        if part is None:
            nodes.append({'name': name, 'mesh': len(meshes) - 1})
            continue
        if not nodes:
            nodes.append({'name': name})
        nodes[0].setdefault('children', []).append(len(nodes))
        nodes.append({'name': part, 'mesh': len(meshes) - 1, 'translation': (TO_GLTF @ piece.origin).tolist()})

    for mark, point in model.marks.items():
        nodes[0].setdefault('children', []).append(len(nodes))
        nodes.append({'name': mark, 'translation': (TO_GLTF @ point).tolist()})
    opening = [
        (i, model.parts[n['name']].opens)
        for i, n in enumerate(nodes)
        if n['name'] in model.parts and model.parts[n['name']].opens
    ]
    surfaces = [
        {
            'name': m,
            'pbrMetallicRoughness': {'metallicFactor': 0, 'roughnessFactor': 0.85},
            **({'doubleSided': True} if m == 'Foliage' else {}),
        }
        for m in materials
    ]
    scene = {
        'asset': {'version': '2.0'},
        'scene': 0,
        'scenes': [{'nodes': [0]}],
        'nodes': nodes,
        'meshes': meshes,
        'materials': surfaces,
        'accessors': accessors,
        'bufferViews': views,
        'buffers': [{'byteLength': len(binary)}],
    }
    if opening:
        scene['animations'] = [_opening(opening, accessor)]
        scene['buffers'][0]['byteLength'] = len(binary)
    text = json.dumps(scene, separators=(',', ':')).encode()
    text += b' ' * (-len(text) % 4)
    binary += b'\0' * (-len(binary) % 4)
    with open(path, 'wb') as file:
        file.write(struct.pack('<III', 0x46546C67, 2, 28 + len(text) + len(binary)))
        file.write(struct.pack('<II', len(text), 0x4E4F534A) + text)
        file.write(struct.pack('<II', len(binary), 0x004E4942) + binary)
    return count
