"""The hero: one body per way of fighting, and his equipment fitted to the bones that carry it."""
import math

from mathutils import Vector

import items
import warriors
from meshkit import Model, animated, blob, plate, star, tube
from warriors import BONES, CLIPS, FPS, pulse, tilt

PALETTE = warriors.COMMON | dict(skin='#ffc79a', hair='#ffb52e', cloth='#f3f0ff', tunic='#2f8ff0', trousers='#3d5fa8', leather='#7a4526', gold='#ffc62e', cape='#f0384f')


def slash(t):
    back, cut = pulse(t, 0, .4), pulse(t, .25, .9)
    return {'arm.R': (-50 - 30 * cut, 12 + 60 * back - 45 * cut, 0), 'forearm.R': (-45 + 30 * cut, 0, 0), 'hand.R': (45 * cut, 0, 0),
            'arm.L': (-20, -22, 0), 'forearm.L': (-60, 0, 0), 'chest': (4 * cut, 0, 40 * cut - 35 * back)}


def smash(t):
    lift, blow = pulse(t, 0, .45), pulse(t, .3, .9)
    return {'arm.R': (-40 - 115 * lift - 15 * blow, 8, 0), 'forearm.R': (-50 + 35 * blow, 0, 0), 'hand.R': (50 * blow, 0, 0),
            'arm.L': (-40 - 115 * lift - 15 * blow, -8, 0), 'forearm.L': (-50 + 35 * blow, 0, 0), 'chest': (24 * blow - 14 * lift, 0, 0)}


def thrust(t):
    back, lunge = pulse(t, 0, .35), pulse(t, .2, .85)
    return {'arm.R': (-35 + 45 * back - 55 * lunge, 12, 0), 'forearm.R': (-55 - 30 * back + 50 * lunge, 0, 0), 'hand.R': (80 * lunge, 0, 0),
            'arm.L': (-25 + 55 * lunge, -20, 0), 'forearm.L': (-60, 0, 0), 'chest': (10 * lunge, 0, 30 * lunge - 20 * back)}


def showing_off(arms):
    """An idle clip whose arms turn the weapon's broad side to the front."""
    def pose(t):
        sway = 3 * math.sin(2 * math.pi * t)
        return warriors.idle('club')(t) | {bone: (x + sway, y, z) for bone, (x, y, z) in arms.items()}
    return pose


FIST_ON_HIP = {'arm.L': (10, -28, 0), 'forearm.L': (-20, 75, 0)}

# The stance, the arm movement that replaces the stance's attack, and the arms at rest.
BODIES = {
    'hero': ('club', None, FIST_ON_HIP | {'arm.R': (10, 28, 0), 'forearm.R': (-20, -75, 0)}),
    'hero_swift': ('club', slash, {'arm.R': (-10, 14, 0), 'forearm.R': (-52, 0, -55), 'hand.R': (0, -45, 0), 'arm.L': (-15, -10, 0), 'forearm.L': (-75, 0, -20)}),
    'hero_fortune': ('club', smash, FIST_ON_HIP | {'arm.R': (-10, 16, 0), 'forearm.R': (-68, 0, -55), 'hand.R': (0, -55, 0)}),
    'hero_hunter': ('bow', None, {'arm.L': (-10, -12, 0), 'forearm.L': (-80, 0, 62), 'arm.R': (10, 28, 0), 'forearm.R': (-20, -75, 0)}),
    'hero_heroic': ('club', thrust, FIST_ON_HIP | {'arm.R': (-20, 26, 0), 'forearm.R': (-66, 0, -50), 'hand.R': (0, -25, 0)}),
}

# Scale, rotation and offset from the joint. Swords and the hammer stay upright, because the game bakes its light for that
# orientation; the table hero/looks turns them into the hand.
FITS = {
    'helmet': ((1, .94, .8), (0, 0, 0), (0, .03, .50)),
    'armour': ((.76, .92, .60), (0, 0, 0), (0, 0, -.20)),
    'boots': ((.92, .80, .66), (0, 0, 0), (-.168, -.04, -.265)),
    'weapon': ((1, 1, 1), (0, 0, 0), (0, -.025, .06)),
    'weapon_hunter': ((.9, .9, .9), (90, 90, 0), (0, 0, .15)),
    'weapon_fortune': ((.8, .8, .8), (0, 0, 0), (0, -.025, .06)),
}
WORN = [f'{slot}_{theme}' for slot in ('helmet', 'armour', 'boots', 'weapon') for theme in items.THEMES]

MODELS = [*BODIES, 'hero_portrait', *(f'{item}_worn' for item in WORN), *(f'boots_{theme}_worn_right' for theme in items.THEMES)]
DETAIL, TRIANGLES = 0.9, 2600


class LeftHalf:
    """Takes the left boot out of a pair."""

    def __init__(self, model):
        self.model = model

    def add(self, shape, colour, at, **more):
        if at[0] > 0:
            self.model.add(shape, colour, at=at, **more | {'mirror': False})


def add_body(model):
    warriors.body(model, sleeves='cloth', trousers='trousers', shoes='leather', torso='tunic', gloves='leather')
    for part in (warriors.face, warriors.short_hair, warriors.belt, warriors.cape):
        part(model)
    for around in (150, 180, -150):
        warriors.tuft(model, around, 1.44, .15, .085, 34, .15)
    model.add(tube([(-.075, -.262, 1.005), (-.03, -.27, .975), (.03, -.27, .975), (.075, -.262, 1.005)], .014, 5), 'ink', 'head')
    model.add(plate(star(5, .085, .04), .03), 'gold', 'chest', (0, -.185, .69), shade=.15, flat=True)
    model.add(blob((.44, .38, .11), 2.4, 4), 'cape', 'chest', (0, .01, .855))


def add_item(model, slot, theme):
    """Adds an item around the origin, which stands for its joint."""
    start = len(model.verts)
    items.ITEMS[f'{slot}_{theme}'][0](LeftHalf(model) if slot == 'boots' else model)
    scale, turn, offset = FITS.get(f'{slot}_{theme}', FITS[slot])
    model.verts[start:] = [Vector(tilt([a * b for a, b in zip(vertex, scale)], turn)) + Vector(offset) for vertex in model.verts[start:]]


def build_body(name):
    stance, arms, resting_arms = BODIES[name]
    model = Model(name, PALETTE)
    add_body(model)
    clips = {clip: (seconds, make(stance)) for clip, (seconds, make) in CLIPS.items()}
    clips['idle'] = (clips['idle'][0], showing_off(resting_arms))
    if arms:
        clips['attack'] = (clips['attack'][0], arms)
    return animated(model, BONES, clips, FPS)


def build_portrait(name):
    """The armed hero in one piece, for his icon."""
    model = Model(name, PALETTE | items.THEMES['heroic'])
    add_body(model)
    for slot, bone, pitch in (('armour', 'chest', 0), ('weapon', 'hand.R', 90)):
        start = len(model.verts)
        add_item(model, slot, 'heroic')
        model.verts[start:] = [Vector(tilt(vertex, (pitch, 0, 0))) + Vector(BONES[bone][1]) for vertex in model.verts[start:]]
        model.weights[start:] = [{bone: 1} for _ in model.verts[start:]]
    arms = {'arm.R': (-30, 5, 0), 'forearm.R': (-55, 0, -12), 'hand.R': (0, -40, 0), 'head': (-6, 0, 14)}
    return animated(model, BONES, {'idle': (1, showing_off(FIST_ON_HIP | arms))}, FPS)


def build(name):
    if name in BODIES:
        return build_body(name)
    if name == 'hero_portrait':
        return build_portrait(name)
    slot, theme = name.split('_')[:2]
    model = Model(name, items.COMMON | items.THEMES[theme])
    add_item(model, slot, theme)
    if slot == 'weapon':        # turned in the hand, so no face stays hidden or in shadow
        model.face_info = [(column, shade + .06, flat) for column, shade, flat in model.face_info]
        return [model.build_whole()]
    if name.endswith('_right'):
        model.verts = [Vector((-x, y, z)) for x, y, z in model.verts]
        model.faces = [tuple(reversed(face)) for face in model.faces]
    return [model.build()]
