"""Writes skeletons, skinned figures and animations as .glb."""
import json
import os
import struct
import numpy as np
from .export import TO_GLTF, Options, shade, surface_of
from . import wear


def quaternion(m):
    """x, y, z, w of a rotation matrix, or of a stack of them."""
    m = np.asarray(m, float)
    d = np.einsum('...ii->...i', m)
    signs = np.array([[1, -1, -1], [-1, 1, -1], [-1, -1, 1]])
    q = np.sqrt(np.maximum(0, 1 + np.concatenate([d @ signs.T, d.sum(-1, keepdims=True)], -1))) / 2
    best = q.argmax(-1)
    rows = np.stack(
        [
            np.stack(
                [4 * q[..., 0] ** 2, m[..., 0, 1] + m[..., 1, 0], m[..., 0, 2] + m[..., 2, 0], m[..., 2, 1] - m[..., 1, 2]], -1
            ),
            np.stack(
                [m[..., 0, 1] + m[..., 1, 0], 4 * q[..., 1] ** 2, m[..., 1, 2] + m[..., 2, 1], m[..., 0, 2] - m[..., 2, 0]], -1
            ),
            np.stack(
                [m[..., 0, 2] + m[..., 2, 0], m[..., 1, 2] + m[..., 2, 1], 4 * q[..., 2] ** 2, m[..., 1, 0] - m[..., 0, 1]], -1
            ),
            np.stack(
                [m[..., 2, 1] - m[..., 1, 2], m[..., 0, 2] - m[..., 2, 0], m[..., 1, 0] - m[..., 0, 1], 4 * q[..., 3] ** 2], -1
            ),
        ],
        -2,
    )
    q = np.take_along_axis(rows, best[..., None, None], -2)[..., 0, :]
    return q / np.linalg.norm(q, axis=-1, keepdims=True)


class File:
    def __init__(self, name):
        self.binary, self.views, self.accessors, self.animations = bytearray(), [], [], []
        self.nodes, self.meshes, self.skins, self.materials = [{'name': name}], [], [], []
        self.curves = {}

    def accessor(self, data, kind, component, **more):
        self.binary += b'\0' * (-len(self.binary) % 4)
        self.views.append({'buffer': 0, 'byteOffset': len(self.binary), 'byteLength': data.nbytes})
        self.binary.extend(data.tobytes())
        self.accessors.append(
            {'bufferView': len(self.views) - 1, 'componentType': component, 'count': len(data), 'type': kind, **more}
        )
        return len(self.accessors) - 1

    def curve(self, data, kind, **more):
        """Values of an animation. Many clips hold the same bones still, so equal curves are kept once."""
        if not more:
            # Traces of nothing differ with what ran before; zero has no sign.
            data = np.round(data, 6) + 0.0
        raw = data.astype('<f4').tobytes()
        if (raw, kind) not in self.curves:
            self.accessors.append(
                {'bufferView': 0, 'byteOffset': len(self.binary), 'componentType': 5126, 'count': len(data), 'type': kind, **more}
            )
            self.curves[raw, kind] = len(self.accessors) - 1
            self.binary.extend(raw)
        return self.curves[raw, kind]

    def child(self, parent, node):
        self.nodes.append(node)
        self.nodes[parent].setdefault('children', []).append(len(self.nodes) - 1)
        return len(self.nodes) - 1

    def skeleton(self, skeleton, lacks=()):
        """The bones' nodes by name."""
        made = {}
        for bone in skeleton.bones.values():
            if bone.name in lacks:
                continue
            turn, place = bone.local()
            node = {'name': bone.name, 'translation': np.round(place, 5).tolist()}
            if not np.allclose(turn, np.eye(3)):
                node['rotation'] = np.round(quaternion(turn), 6).tolist()
            made[bone.name] = self.child(made[bone.parent.name] if bone.parent else 0, node)
        return made

    def save(self, path):
        if self.curves:
            self.views = [{'buffer': 0, 'byteOffset': 0, 'byteLength': len(self.binary)}]
        scene = {
            'asset': {'version': '2.0'},
            'scene': 0,
            'scenes': [{'nodes': [0]}],
            'nodes': self.nodes,
            'accessors': self.accessors,
            'bufferViews': self.views,
            'buffers': [{'byteLength': len(self.binary)}],
        }
        for key in ('meshes', 'skins', 'materials', 'animations'):
            if getattr(self, key):
                scene[key] = getattr(self, key)
        text = json.dumps(scene, separators=(',', ':')).encode()
        text += b' ' * (-len(text) % 4)
        body = bytes(self.binary) + b'\0' * (-len(self.binary) % 4)
        os.makedirs(os.path.dirname(path), exist_ok=True)
        with open(path, 'wb') as file:
            file.write(struct.pack('<III', 0x46546C67, 2, 28 + len(text) + len(body)))
            file.write(struct.pack('<II', len(text), 0x4E4F534A) + text)
            file.write(struct.pack('<II', len(body), 0x004E4942) + body)


def write_figure(figure, path, options=Options(dust=0.3, dust_height=0.5, reach=0.55, rays=24), lower=0):
    """Returns the number of triangles. `lower` brings down what is not drawn from the ground up."""
    surfaces = []
    for name, (mesh, _) in figure.regions.items():
        if mesh.empty:
            continue
        if options.dust:
            mesh.recolour(wear.settle_dust(options.dust_height, options.dust))
        surfaces.append((name, mesh, _without_slivers(surface_of(mesh))))
    shade([(None, mesh, surface) for _, mesh, surface in surfaces], options)
    out = File(figure.name)
    bones = out.skeleton(figure.skeleton, figure.lacks)
    joints = figure.skeleton.joints()
    if lower:
        out.nodes[bones[joints[0].name]]['translation'][1] -= lower
    inverse = np.zeros((len(joints), 4, 4), '<f4')
    for i, bone in enumerate(joints):
        inverse[i, :3, :3] = bone.axes  # column-major, so this is the transpose
        inverse[i, 3, :3] = -bone.axes.T @ bone.place
        inverse[i, 3, 3] = 1
    out.skins.append(
        {'joints': [bones[b.name] for b in joints], 'inverseBindMatrices': out.accessor(inverse.reshape(-1, 16), 'MAT4', 5126)}
    )
    primitives, count = [], 0
    for material in sorted({m for _, _, s in surfaces for m in s['materials']}):
        rows = np.concatenate(
            [_corners(figure, name, s, s['triangles'][s['materials'] == material].reshape(-1)) for name, _, s in surfaces]
        )
        _, first, index = np.unique(rows, axis=0, return_index=True, return_inverse=True)
        rows, index = rows[first], index.reshape(-1).astype('<u2')
        count += len(index) // 3
        place = rows[:, :3].astype('<f4')
        primitives.append(
            {
                'attributes': {
                    'POSITION': out.accessor(place, 'VEC3', 5126, min=place.min(0).tolist(), max=place.max(0).tolist()),
                    'NORMAL': out.accessor(rows[:, 3:6].astype('<f4'), 'VEC3', 5126),
                    'COLOR_0': out.accessor(rows[:, 6:10].astype('<u2'), 'VEC4', 5123, normalized=True),
                    'JOINTS_0': out.accessor(rows[:, 10:14].astype('<u1'), 'VEC4', 5121),
                    'WEIGHTS_0': out.accessor(rows[:, 14:18].astype('<u2'), 'VEC4', 5123, normalized=True),
                },
                'indices': out.accessor(index, 'SCALAR', 5123),
                'material': len(out.materials),
            }
        )
        out.materials.append({'name': material, 'pbrMetallicRoughness': {'metallicFactor': 0, 'roughnessFactor': 0.85}})
    out.meshes.append({'name': figure.name, 'primitives': primitives})
    out.child(0, {'name': 'Body', 'mesh': 0, 'skin': 0})
    out.save(path)
    return count


def _without_slivers(surface):
    """Closed rims leave faces without an area, which have no normal either."""
    a, b, c = (surface['points'][surface['triangles'][:, i]] for i in range(3))
    whole = (np.linalg.norm(np.cross(b - a, c - a), axis=1) > 1e-7) & (
        np.linalg.norm(surface['normals'][surface['triangles']], axis=2).min(1) > 0.5
    )
    normals = np.where(np.linalg.norm(surface['normals'], axis=1, keepdims=True) > 0.5, surface['normals'], [0.0, 0, 1])
    return {**surface, 'normals': normals, 'triangles': surface['triangles'][whole], 'materials': surface['materials'][whole]}


def _corners(figure, region, surface, corners):
    if not len(corners):
        return np.zeros((0, 18))
    points = surface['points'][corners]
    colours = np.clip(surface['colours'][corners], 0, 1)
    colours[:, 3] = 1 - colours[:, 3]
    joints, weights = figure.weights(region, points)
    weights = np.round(weights * 65535)
    weights[:, 0] += 65535 - weights.sum(1)
    return np.column_stack(
        [
            np.round(points @ TO_GLTF.T, 4),
            np.round(surface['normals'][corners] @ TO_GLTF.T, 3),
            np.round(colours * 65535),
            joints,
            weights,
        ]
    )
