"""Renders finished .glb files with a sun and a sky much like the game's, to judge them by eye."""
import math
import os
import bpy
import numpy as np
from mathutils import Vector
from . import glb
from .palette import colour

# glTF to Blender: y up to z up, fronts towards -y.
FROM_GLTF = np.array([[1, 0, 0], [0, 0, -1], [0, 1, 0]], float)


def clear():
    bpy.ops.wm.read_factory_settings(use_empty=True)


# Faces seen from behind, which the game doesn't draw: pink to find faults, or None to see through them as in the game.
behind = (1, 0, 1)


def _material(two_sided=False):
    """Vertex colour and glow."""
    name = 'Two sided' if two_sided else 'World'
    if name in bpy.data.materials:
        return bpy.data.materials[name]
    material = bpy.data.materials.new(name)
    material.use_nodes = True
    nodes, link = material.node_tree.nodes, material.node_tree.links.new
    nodes.clear()
    shade, surface, pink = (
        nodes.new(n)
        for n in (
            'ShaderNodeAttribute',
            'ShaderNodeBsdfPrincipled',
            'ShaderNodeEmission' if behind else 'ShaderNodeBsdfTransparent',
        )
    )
    back, rays, both, choose, out = (
        nodes.new(n)
        for n in (
            'ShaderNodeNewGeometry',
            'ShaderNodeLightPath',
            'ShaderNodeMath',
            'ShaderNodeMixShader',
            'ShaderNodeOutputMaterial',
        )
    )
    shade.attribute_name = 'Col'
    surface.inputs['Roughness'].default_value, surface.inputs['Specular'].default_value = 0.8, 0.25
    if behind:
        pink.inputs[0].default_value = (*behind, 1)
    both.operation = 'MULTIPLY'
    link(shade.outputs['Color'], surface.inputs['Base Color'])
    link(shade.outputs['Color'], surface.inputs['Emission'])
    glow = nodes.new('ShaderNodeMath')
    glow.operation, glow.inputs[1].default_value = 'MULTIPLY', 2.5
    link(shade.outputs['Alpha'], glow.inputs[0])
    link(glow.outputs[0], surface.inputs['Emission Strength'])
    link(back.outputs['Backfacing'], both.inputs[0])
    both.inputs[1].default_value = 0
    if not two_sided:
        link(rays.outputs['Is Camera Ray'], both.inputs[1])
    link(both.outputs[0], choose.inputs[0])
    link(surface.outputs[0], choose.inputs[1])
    link(pink.outputs[0], choose.inputs[2])
    link(choose.outputs[0], out.inputs[0])
    material.cycles.sample_as_light = False
    return material


def load(path, hide=()):
    """One mesh for the whole model, in Blender's space; kept for the next use."""
    return _mesh(path + ''.join(hide), [p for p in glb.read(path) if p[0] not in hide])


def load_part(path, part):
    """A moving part about its hinge, and where the hinge is."""
    pieces = [p for p in glb.read(path) if p[0] == part]
    hinge = glb.origin(path, part)
    return _mesh(path + '/' + part, [(p[0], p[1] - hinge, *p[2:]) for p in pieces]), FROM_GLTF @ hinge


def _mesh(key, pieces):
    if key in bpy.data.meshes:
        return bpy.data.meshes[key]
    points, triangles, colours, normals, leaves, count = [], [], [], [], [], 0
    for _, place, index, shade, normal, material in pieces:
        leaves.append(np.full(len(index), material in ('Foliage', 'Cloth', 'Hair')))
        points.append(place @ FROM_GLTF.T)
        normals.append(normal @ FROM_GLTF.T)
        triangles.append(index.astype(int) + count)
        colours.append(shade)
        count += len(place)
    points, triangles, colours, normals = map(np.concatenate, (points, triangles, colours, normals))
    mesh = bpy.data.meshes.new(key)
    mesh.from_pydata(points.tolist(), [], triangles.tolist())
    mesh.attributes.new('Col', 'FLOAT_COLOR', 'POINT').data.foreach_set('color', colours.astype(np.float32).ravel())
    mesh.use_auto_smooth = True
    mesh.polygons.foreach_set('use_smooth', np.ones(len(triangles), bool))
    mesh.normals_split_custom_set_from_vertices(normals.tolist())
    mesh.materials.append(_material())
    mesh.materials.append(_material(two_sided=True))
    mesh.polygons.foreach_set('material_index', np.concatenate(leaves).astype(np.int32))
    return mesh


def place(mesh, position=(0, 0, 0), degrees=0, size=1):
    thing = bpy.data.objects.new('thing', mesh)
    thing.location, thing.scale = position, (size, size, size)
    thing.rotation_euler = (0, 0, math.radians(degrees))
    bpy.context.collection.objects.link(thing)
    return thing


def floor(extent, shade=(0.20, 0.155, 0.095)):
    mesh = bpy.data.meshes.new('floor')
    e = extent
    mesh.from_pydata([(-e, -e, 0), (e, -e, 0), (e, e, 0), (-e, e, 0)], [], [(0, 1, 2, 3)])
    mesh.attributes.new('Col', 'FLOAT_COLOR', 'POINT').data.foreach_set('color', np.tile([*shade, 0], 4).astype(np.float32))
    mesh.materials.append(_material())
    place(mesh)


def label(text, position, size):
    curve = bpy.data.curves.new('label', 'FONT')
    curve.body, curve.size, curve.align_x = text, size, 'CENTER'
    ink = bpy.data.materials.get('Ink') or bpy.data.materials.new('Ink')
    ink.diffuse_color = (0, 0, 0, 1)
    curve.materials.append(ink)
    thing = bpy.data.objects.new('label', curve)
    thing.location = position
    bpy.context.collection.objects.link(thing)


def noon(strength=4.6):
    sun((1, 0.93, 0.82), strength, 1.2, (222, 54))
    sky((0.33, 0.49, 0.67), 0.9)


def dusk():
    sun((1, 0.48, 0.36), 0.9, 5, (165, 22))
    sky((0.11, 0.22, 0.44), 0.8)


def sun(tone, strength, softness, place):
    """Shines from an azimuth and a height, in degrees like its softness."""
    light = bpy.data.lights.new('sun', 'SUN')
    light.color, light.energy, light.angle = tone, strength, math.radians(softness)
    thing = bpy.data.objects.new('sun', light)
    azimuth, height = (math.radians(x) for x in place)
    way = Vector((math.cos(azimuth) * math.cos(height), math.sin(azimuth) * math.cos(height), math.sin(height)))
    thing.rotation_euler = way.to_track_quat('Z', 'Y').to_euler()
    bpy.context.collection.objects.link(thing)


def lamp(position, code, reach, intensity):
    light = bpy.data.lights.new('lamp', 'POINT')
    light.color, light.energy, light.shadow_soft_size = colour(code), 5 * intensity * reach**1.5, 0.3
    thing = bpy.data.objects.new('lamp', light)
    thing.location = position
    bpy.context.collection.objects.link(thing)


def sky(tint, strength):
    world = bpy.data.worlds.new('sky')
    bpy.context.scene.world = world
    world.use_nodes = True
    world.node_tree.nodes['Background'].inputs[0].default_value = (*tint, 1)
    world.node_tree.nodes['Background'].inputs[1].default_value = strength


def camera(target, distance, pitch=60, field=40, yaw=0):
    lens = bpy.data.cameras.new('camera')
    lens.sensor_fit, lens.angle = 'VERTICAL', math.radians(field)
    eye = bpy.data.objects.new('camera', lens)
    p, y = math.radians(pitch), math.radians(yaw)
    eye.location = Vector(target) + distance * Vector((math.sin(y) * math.cos(p), -math.cos(y) * math.cos(p), math.sin(p)))
    eye.rotation_euler = (eye.location - Vector(target)).to_track_quat('Z', 'Y').to_euler()
    bpy.context.collection.objects.link(eye)
    bpy.context.scene.camera = eye


def render(path, width=1280, height=720, samples=48):
    scene = bpy.context.scene
    scene.render.engine = 'CYCLES'
    scene.render.threads_mode, scene.render.threads = 'FIXED', 4
    scene.cycles.samples, scene.cycles.diffuse_bounces, scene.cycles.glossy_bounces = samples, 2, 1
    scene.cycles.use_denoising, scene.cycles.transparent_max_bounces = False, 16
    scene.cycles.sample_clamp_indirect = 3
    scene.render.resolution_x, scene.render.resolution_y = width, height
    scene.view_settings.view_transform, scene.view_settings.look = 'Filmic', 'Medium High Contrast'
    scene.view_settings.exposure = 0.35
    scene.render.filepath = os.path.abspath(path)
    bpy.ops.render.render(write_still=True)
