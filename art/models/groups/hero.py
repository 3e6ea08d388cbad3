"""The hero: one body per way of fighting, and his equipment fitted to the bones that carry it."""
from mathutils import Vector

import items
import warriors
from meshkit import Model, animated
from warriors import BONES, CLIPS, FPS, pulse, tilt

PALETTE = warriors.COMMON | dict(skin='#ffc79a', hair='#ffb52e', cloth='#f3f0ff', trousers='#3d5fa8', leather='#7a4526', gold='#ffc62e', cape='#f0384f')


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


# The stance, and the arm movement that replaces the stance's attack.
BODIES = {'hero': ('club', None), 'hero_swift': ('club', slash), 'hero_fortune': ('club', smash), 'hero_hunter': ('bow', None), 'hero_heroic': ('club', thrust)}

# Scale, rotation and offset from the joint.
FITS = {
    'helmet': ((1, .94, .8), (0, 0, 0), (0, .03, .50)),
    'armour': ((.76, .92, .60), (0, 0, 0), (0, 0, -.20)),
    'boots': ((.92, .80, .66), (0, 0, 0), (-.168, -.04, -.265)),
    'weapon': ((1, 1, 1), (90, 0, 0), (0, -.06, -.025)),
    'weapon_hunter': ((.9, .9, .9), (90, 90, 0), (0, 0, .15)),
    'weapon_fortune': ((.8, .8, .8), (90, 0, -26), (0, -.06, -.025)),
}
WORN = [f'{slot}_{theme}' for slot in ('helmet', 'armour', 'boots', 'weapon') for theme in items.THEMES]

MODELS = [*BODIES, *(f'{item}_worn' for item in WORN), *(f'boots_{theme}_worn_right' for theme in items.THEMES)]
DETAIL, TRIANGLES = 0.9, 2600


class LeftHalf:
    """Takes the left boot out of a pair."""

    def __init__(self, model):
        self.model = model

    def add(self, shape, colour, at, **more):
        if at[0] > 0:
            self.model.add(shape, colour, at=at, **more | {'mirror': False})


def build_body(name):
    stance, arms = BODIES[name]
    model = Model(name, PALETTE)
    warriors.body(model, sleeves='cloth', trousers='trousers', shoes='leather', gloves='leather')
    for part in (warriors.face, warriors.short_hair, warriors.belt, warriors.cape):
        part(model)
    for around in (150, 180, -150):
        warriors.tuft(model, around, 1.42, .19, .085, 38, .15)
    clips = {clip: (seconds, make(stance)) for clip, (seconds, make) in CLIPS.items()}
    if arms:
        clips['attack'] = (clips['attack'][0], arms)
    return animated(model, BONES, clips, FPS)


def build(name):
    if name in BODIES:
        return build_body(name)
    slot, theme = name.split('_')[:2]
    model = Model(name, items.COMMON | items.THEMES[theme])
    items.ITEMS[f'{slot}_{theme}'][0](LeftHalf(model) if slot == 'boots' else model)
    scale, turn, offset = FITS.get(f'{slot}_{theme}', FITS[slot])
    model.verts = [Vector(tilt([a * b for a, b in zip(vertex, scale)], turn)) + Vector(offset) for vertex in model.verts]
    if name.endswith('_right'):
        model.verts = [Vector((-x, y, z)) for x, y, z in model.verts]
        model.faces = [tuple(reversed(face)) for face in model.faces]
    return [model.build()]
