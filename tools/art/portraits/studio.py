"""The sitter's chair: materials, lamps, camera."""
import math
import os
import bpy
import numpy as np
from mathutils import Vector
from lib.palette import colour


def clear():
    bpy.ops.wm.read_factory_settings(use_empty=True)


def material(name, rough=0.7, shine=0.3, flesh=0.0, metal=0.0, clear_coat=0.0, glow=0.0, grain=0.0):
    """Colour comes from the corners of the faces."""
    if name in bpy.data.materials:
        return bpy.data.materials[name]
    made = bpy.data.materials.new(name)
    made.use_nodes = True
    tree = made.node_tree
    surface = tree.nodes['Principled BSDF']
    shade = tree.nodes.new('ShaderNodeAttribute')
    shade.attribute_name = 'Col'
    tree.links.new(shade.outputs['Color'], surface.inputs['Base Color'])
    values = {'Roughness': rough, 'Specular': shine, 'Metallic': metal, 'Clearcoat': clear_coat, 'Emission Strength': glow}
    for key, value in values.items():
        surface.inputs[key].default_value = value
    if glow:
        tree.links.new(shade.outputs['Color'], surface.inputs['Emission'])
    if flesh:
        surface.inputs['Subsurface'].default_value = flesh
        surface.inputs['Subsurface Radius'].default_value = (0.14, 0.05, 0.03)
        tree.links.new(shade.outputs['Color'], surface.inputs['Subsurface Color'])
    if grain:
        dots, rise = tree.nodes.new('ShaderNodeTexNoise'), tree.nodes.new('ShaderNodeBump')
        place = tree.nodes.new('ShaderNodeNewGeometry')
        dots.inputs['Scale'].default_value, dots.inputs['Detail'].default_value = 38, 3
        rise.inputs['Strength'].default_value, rise.inputs['Distance'].default_value = grain, 0.02
        tree.links.new(place.outputs['Position'], dots.inputs['Vector'])
        tree.links.new(dots.outputs['Fac'], rise.inputs['Height'])
        tree.links.new(rise.outputs['Normal'], surface.inputs['Normal'])
    return made


def show(points, faces, shades, of, smooth=True):
    """Puts a mesh into the picture."""
    made = bpy.data.meshes.new('part')
    points, faces = np.asarray(points, np.float32), np.asarray(faces, np.int32)
    made.vertices.add(len(points))
    made.vertices.foreach_set('co', points.ravel())
    made.loops.add(faces.size)
    made.loops.foreach_set('vertex_index', faces.ravel())
    made.polygons.add(len(faces))
    made.polygons.foreach_set('loop_start', np.arange(len(faces), dtype=np.int32) * faces.shape[1])
    made.polygons.foreach_set('loop_total', np.full(len(faces), faces.shape[1], np.int32))
    made.polygons.foreach_set('use_smooth', np.full(len(faces), smooth))
    made.update(calc_edges=True)
    rgba = np.ones((len(points), 4), np.float32)
    rgba[:, :3] = np.clip(shades, 0, 1)
    made.attributes.new('Col', 'FLOAT_COLOR', 'POINT').data.foreach_set('color', rgba.ravel())
    made.materials.append(of)
    thing = bpy.data.objects.new('part', made)
    bpy.context.collection.objects.link(thing)
    return thing


def lamp(position, target, strength, code, size, glints=True):
    light = bpy.data.lights.new('lamp', 'AREA')
    light.energy, light.color, light.size, light.shape = strength, colour(code), size, 'DISK'
    thing = bpy.data.objects.new('lamp', light)
    thing.location = position
    thing.rotation_euler = (Vector(target) - Vector(position)).to_track_quat('-Z', 'Y').to_euler()
    thing.visible_glossy = glints
    bpy.context.collection.objects.link(thing)


def light():
    """A warm key from the left, a weak cool fill, and a cool rim that draws the outline before a dark ground."""
    face = (0, -0.4, -0.2)
    lamp((-3.6, -5.4, 3.0), face, 800, '#ffe2bd', 1.6)
    lamp((4.2, -4.6, -0.4), face, 120, '#a9c4d8', 3.0, glints=False)
    lamp((3.6, 3.4, 2.2), face, 620, '#9fc8ea', 1.2)
    lamp((-3.8, 3.6, 1.6), face, 190, '#ffb877', 1.4)
    world = bpy.data.worlds.new('room')
    bpy.context.scene.world = world
    world.use_nodes = True
    ground = world.node_tree.nodes['Background']
    ground.inputs[0].default_value, ground.inputs[1].default_value = (*colour('#7f8f96'), 1), 0.22


def camera(target=(0, 0, -0.40), distance=9.1, lens=85.0):
    eye = bpy.data.objects.new('camera', bpy.data.cameras.new('camera'))
    eye.data.lens = lens
    eye.location = (target[0], target[1] - distance, target[2] + 0.35)
    eye.rotation_euler = (Vector(target) - eye.location).to_track_quat('-Z', 'Y').to_euler()
    bpy.context.collection.objects.link(eye)
    bpy.context.scene.camera = eye


def turn(things, nod, tilt, yaw):
    """Turns head and all that sits on it about the neck, in degrees."""
    neck = bpy.data.objects.new('neck', None)
    neck.location = (0, 0.2, -0.9)
    bpy.context.collection.objects.link(neck)
    bpy.context.view_layer.update()
    for thing in things:
        thing.parent = neck
        thing.matrix_parent_inverse = neck.matrix_world.inverted()
    neck.location.z -= 0.26
    neck.rotation_euler = [math.radians(x) for x in (nod, tilt, yaw)]


def _ground():
    """A wall behind the sitter, lighter in its middle."""
    x, z = np.meshgrid(np.linspace(-4, 4, 65), np.linspace(-4, 4, 65), indexing='ij')
    i = np.arange(65 * 65).reshape(65, 65)
    faces = np.stack([i[:-1, :-1], i[1:, :-1], i[1:, 1:], i[:-1, 1:]], -1).reshape(-1, 4)
    near = np.exp(-((np.hypot(x + 0.5, z + 0.2) / 2.1) ** 2)).ravel()[:, None]
    shades = colour('#23251d') + (colour('#6a6a52') - colour('#23251d')) * near
    wall = bpy.data.materials.new('Wall')
    wall.use_nodes = True
    tree = wall.node_tree
    tree.nodes.clear()
    shade, glow, out = (tree.nodes.new(n) for n in ('ShaderNodeAttribute', 'ShaderNodeEmission', 'ShaderNodeOutputMaterial'))
    shade.attribute_name = 'Col'
    tree.links.new(shade.outputs['Color'], glow.inputs['Color'])
    tree.links.new(glow.outputs[0], out.inputs[0])
    shown = show(np.stack([x.ravel(), np.full(65 * 65, 4.0), z.ravel()], -1), faces, shades, wall)
    shown.visible_diffuse = shown.visible_glossy = shown.visible_shadow = False


def take(path, size, samples, ground):
    light()
    camera()
    if ground:
        _ground()
    scene = bpy.context.scene
    scene.render.engine = 'CYCLES'
    scene.cycles.samples, scene.cycles.max_bounces = samples, 3
    scene.cycles.use_denoising, scene.cycles.sample_clamp_indirect = False, 2
    scene.cycles.use_adaptive_sampling, scene.cycles.adaptive_threshold = True, 0.02
    scene.render.film_transparent = not ground
    scene.render.resolution_x = scene.render.resolution_y = size
    scene.view_settings.view_transform, scene.view_settings.look = 'Standard', 'None'
    scene.render.image_settings.file_format = 'JPEG' if ground else 'PNG'
    scene.render.image_settings.color_mode, scene.render.image_settings.quality = 'RGB' if ground else 'RGBA', 90
    scene.render.image_settings.compression = 100
    scene.render.filepath = os.path.abspath(path)
    bpy.ops.render.render(write_still=True)
