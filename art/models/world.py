"""Render an era from the game camera, to judge colours, sizes and readability.

    blender -b --factory-startup -P world.py -- IMAGE.png MODELS ERA
"""
import math
import pathlib
import random
import sys

import bpy
import numpy
from mathutils import Matrix

numpy.bool = bool       # the glTF importer of Debian's Blender 3.4 baked uses this removed alias

image_path, folder, era = sys.argv[sys.argv.index('--') + 1:]
HERE = pathlib.Path(__file__).parent
sys.path[:0] = [str(HERE), str(HERE / 'groups')]
from meshkit import srgb
from scenery import WORLDS

bpy.ops.wm.read_factory_settings(use_empty=True)
scene, loaded = bpy.context.scene, {}
scene.render.fps = 20


def place(name, x, z, y=0.0, turn=0.0, size=1.0, clip='run', tint=None):
    """Place a model in game coordinates: x sideways, z ahead (-Y in Blender)."""
    key = (name, clip, tint)
    if key not in loaded:
        bpy.ops.import_scene.gltf(filepath=str(pathlib.Path(folder, f'{name}.glb').resolve()))
        objects = list(bpy.context.selected_objects)
        for rig in (o for o in objects if o.type == 'ARMATURE'):
            for track in list(rig.animation_data.nla_tracks):
                rig.animation_data.nla_tracks.remove(track)
            rig.animation_data.action = next(a for a in bpy.data.actions if a.name.startswith(f'{clip}_{rig.name}'))
        scene.frame_set(3)
        bpy.context.view_layer.update()
        mesh = next(o for o in objects if o.type == 'MESH' and o.data.uv_layers)
        baked = bpy.data.meshes.new_from_object(mesh.evaluated_get(bpy.context.evaluated_depsgraph_get()))
        baked.transform(mesh.matrix_world)
        if tint:
            baked.materials[0] = baked.materials[0].copy()
            tree = baked.materials[0].node_tree
            image, surface = next(n for n in tree.nodes if n.type == 'TEX_IMAGE'), next(n for n in tree.nodes if n.type == 'BSDF_PRINCIPLED')
            mix = tree.nodes.new('ShaderNodeMixRGB')
            mix.blend_type, mix.inputs[0].default_value, mix.inputs[2].default_value = 'MULTIPLY', 1, (*linear(tint), 1)
            tree.links.new(image.outputs['Color'], mix.inputs[1])
            tree.links.new(mix.outputs['Color'], surface.inputs['Base Color'])
        for o in objects:
            bpy.data.objects.remove(o)
        loaded[key] = baked
    instance = bpy.data.objects.new(name, loaded[key])
    scene.collection.objects.link(instance)
    instance.matrix_world = Matrix.Translation((-x, -z, y)) @ Matrix.Rotation(math.radians(turn), 4, 'Z') @ Matrix.Scale(size, 4)


def linear(text):
    return [c ** 2.2 for c in srgb(text)]


rng = random.Random(3)
world = WORLDS[era]
for k in range(14):
    place(f'{era}_road', 0, -10 + 10 * k)
for k in range(28):
    for side in (-1, 1):
        place(f'{era}_fence', 5.3 * side, -12.5 + 5 * k)
for k in range(12):
    place(f'{era}_ground', 0, -12 + 12 * k)
count = len(world['things'])
for side in (-1, 1):
    for k in range(14):
        place(f'{era}_scenery_{(k * 2 + (side > 0)) % count + 1}', side * rng.uniform(12.5, 17), -6 + k * 10 + rng.uniform(-2, 2), -.55, rng.choice((-20, 0, 20)), rng.uniform(.85, 1.1))

for ring, (amount, radius) in enumerate(((1, 0), (6, .85), (12, 1.6), (16, 2.4))):
    for k in range(amount):
        a = 2 * math.pi * (k + ring * .3) / amount
        place(f'{era}_{3 if ring < 1 else 2 if ring < 2 else 1}', radius * math.sin(a), radius * math.cos(a), turn=rng.uniform(-6, 6))
place('gate_good', -2.5, 10)
place('gate_bad', 2.5, 10)
for x, z in ((1.4, 17), (2.8, 17.5), (2.1, 19)):
    place(f'{era}_enemy_{rng.randint(1, 3)}', x, z, turn=180, clip='idle')
place('coin_stack', -2.6, 16)
place('diamond', -2.6, 19, .6)
place('time_machine_1', 0, 25)
for x in (-.8, 0, .8):
    place(f'{era}_2', x, 24.7, .3, clip='idle', size=.85)
place('obstacle_bar', 3, 31)
place('key_common', -3, 31)
place('finish_line', 0, 36)
for k, tint in enumerate(('#ff6a5a', '#ff9a3d', '#ffd23a', '#7ee04a', '#2fd0c0', '#3aa8ff', '#7a6aff', '#c45aff')):
    for x in (-3.4, 0, 3.4):
        place('hex_block', x, 42 + 4 * k, tint=tint)
place('timeline_gate', 0, 78)
place('portal', 0, 79, 3)

top, bottom, fog = (linear(c) for c in world['sky'])
sky = bpy.data.worlds.new('sky')
scene.world, sky.use_nodes = sky, True
nodes, links = sky.node_tree.nodes, sky.node_tree.links
nodes['Background'].inputs[0].default_value = (.78, .86, 1, 1)
nodes['Background'].inputs[1].default_value = 1.0
sun = bpy.data.objects.new('sun', bpy.data.lights.new('sun', 'SUN'))
sun.data.energy, sun.data.angle, sun.rotation_euler = 2.3, .1, (math.radians(-38), 0, math.radians(32))
scene.collection.objects.link(sun)

camera = bpy.data.objects.new('camera', bpy.data.cameras.new('camera'))
scene.collection.objects.link(camera)
scene.camera = camera
camera.data.sensor_fit, camera.data.angle = 'VERTICAL', math.radians(60)
camera.location, camera.rotation_euler = (0, 15, 17), (math.radians(90 - 35), 0, math.radians(180))
scene.render.engine = 'CYCLES'
scene.cycles.samples, scene.cycles.use_denoising, scene.cycles.max_bounces = 16, False, 2
scene.view_settings.view_transform = 'Standard'
scene.render.resolution_x, scene.render.resolution_y = 450, 800
scene.render.filepath = str(pathlib.Path(image_path).resolve())
bpy.ops.render.render(write_still=True)
