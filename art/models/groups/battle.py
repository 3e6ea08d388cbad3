"""The battle's arenas: a floor between spiked fences, stands full of spectators, and the gate that the enemy pours out of."""
import math
import random

import scenery as s
from meshkit import Model, blob, box, lathe, plate, star

COMMON = {'ink': '#150c26', 'gold': '#ffc21a', 'skin': '#ffc9a0', 'red': '#e5384a', 'blue': '#3e8ef0', 'green': '#4cc35a', 'white': '#f4f0ff', 'steel': '#c9d2e8'}
ARENAS = {
    'sun': {'floor': '#d4803c', 'joint': '#94502c', 'mark': '#ffe2a0', 'stone': '#f2d8b8', 'dark': '#9a5a48', 'cloth': '#d8303c'},
    'blossom': {'floor': '#b86a52', 'joint': '#6c3444', 'mark': '#ffd0dc', 'stone': '#f0dcd8', 'dark': '#4c2c54', 'cloth': '#ff5c94'},
    'bunker': {'floor': '#7a84a4', 'joint': '#404864', 'mark': '#ffd84a', 'stone': '#aab4b0', 'dark': '#3c4c4c', 'cloth': '#f07820'},
    'casino': {'floor': '#1c9468', 'joint': '#0c4c44', 'mark': '#ffd860', 'stone': '#7c4c9c', 'dark': '#30184c', 'cloth': '#e02c60'},
    'ember': {'floor': '#665878', 'joint': '#ff6a1c', 'mark': '#ffb03c', 'stone': '#7c6480', 'dark': '#30203c', 'cloth': '#ff4420'},
}


def floor(m):
    """Ten metres of flagstones."""
    m.add(plate(s.slab(15, 10), .5), 'joint', at=(0, 0, -.25), rot=(-90, 0, 0), flat=True)
    for row in range(4):
        for column in range(4):
            s.decal(m, s.slab(2.5, 2.4), 'floor', (column - 1.5) * 2.6, (row - 1.5) * 2.5, shade=.05 * ((row + column) % 2))
    for side in (-1, 1):
        s.decal(m, s.slab(.18, 10), 'mark', side * 4.8, layer=2, shade=.1)
        s.decal(m, s.slab(2.2, 10), 'dark', side * 6.5)


def emblem(m):
    """The ring that the crowd defends."""
    for layer, (radius, colour) in enumerate(((4.3, 'mark'), (4, 'joint'), (3.8, 'floor'))):
        s.decal(m, s.oval(radius * 2, radius * 2, 28), colour, layer=2.3 + layer * .3, shade=.08)
    s.decal(m, star(8, 3.4, 1.7), 'mark', layer=3.3)


def fence(m):
    m.add(box((.5, 5, .6), .08), 'stone', at=(0, 0, .3), flat=True)
    m.add(box((.8, .8, 1.2), .1), 'dark', at=(0, 0, .6), flat=True, shade=.1)
    m.add(blob((.6, .6, .6), 2, 2), 'gold', at=(0, 0, 1.4), shade=.15)


def spikes(count):
    def part(m):
        for k in range(count):
            m.add(lathe([(.26, 0), (0, 1.2 + .35 * (k % 2))], 5), 'steel', at=(.25 * (k % 2), 2.5 * (k + .5) / count - 1.25, 0), rot=(12 * (k - 1), 0, 0), flat=True, shade=.1)
    return part


def stands(seed):
    """Ten metres of tiers on both sides."""
    def part(m):
        rng = random.Random(seed)
        for side in (-1, 1):
            for tier in range(4):
                x, top = side * (8.2 + 1.7 * tier), 2 + 1.3 * tier
                m.add(box((1.7, 10, top), .05), 'dark' if tier % 2 else 'stone', at=(x, 0, top / 2), flat=True)
                for seat in range(6):
                    at = (x + rng.uniform(-.2, .2), (seat - 2.5) * 1.65 + rng.uniform(-.3, .3), top)
                    m.add(lathe([(.46, 0), (.3, .8)], 5), rng.choice(('red', 'blue', 'green', 'white', 'gold', 'cloth')), at=at, shade=.1)
                    m.add(lathe([(.15, .7), (.42, 1), (.34, 1.35), (0, 1.48)], 6), 'skin', at=at, shade=.1)
            m.add(box((1.2, 10, 8.5), .05), 'stone', at=(side * 14.7, 0, 4.25), flat=True)
            m.add(box((.2, .2, 6.4), .03), 'gold', at=(side * 7.25, 0, 3.2), flat=True)
            m.add(plate([(-.6, -2.2), (0, -2.8), (.6, -2.2), (.6, 0), (-.6, 0)], .1), 'cloth', at=(side * 6.65, 0, 6.3), flat=True, shade=.15)
    return part


def gate(m):
    """Closes the arena; whatever is still behind it stays hidden."""
    def arch(wide, high):
        return [(-wide, 0), (wide, 0)] + [(wide * math.cos(math.pi * k / 10), high + .6 * wide * math.sin(math.pi * k / 10)) for k in range(11)]
    m.add(box((50, 2, 11), .1), 'stone', at=(0, 1.6, 5.5), flat=True)
    for k in range(-9, 10):
        m.add(box((1.5, 2, 1.3), .1), 'stone', at=(k * 2.6, 1.6, 11.6), flat=True, shade=.08)
    m.add(plate(arch(6.3, 5), .4), 'gold', at=(0, .5, 0), flat=True, shade=.1)
    m.add(plate(arch(5.6, 4.8), .4), 'ink', at=(0, .2, 0), flat=True)
    for k in range(-3, 4):
        m.add(lathe([(0, -1.6), (.4, 0)], 4), 'steel', at=(k * 1.3, -.2, 8 - .16 * k * k), flat=True, shade=.1)
    m.add(plate(star(8, 2.2, 1.3), .5), 'cloth', at=(0, 0, 11), flat=True, shade=.15)
    m.add(blob((1.7, 1, 1.7), 2, 3), 'gold', at=(0, -.3, 11), shade=.2)
    for side in (-1, 1):
        m.add(lathe([(2.4, 0), (2.1, 12.5), (2.8, 13.2), (2.8, 14.2)], 10), 'dark', at=(side * 9, 0, 0), flat=True, shade=.12)
        m.add(lathe([(3.2, 14.2), (1.1, 16.4), (0, 19)], 10), 'cloth', at=(side * 9, 0, 0), flat=True, shade=.1)
    s.face_player(m)


PARTS = {'floor': floor, 'emblem': emblem, 'fence': fence, 'spikes_1': spikes(2), 'spikes_2': spikes(3), 'stands_1': stands(1), 'stands_2': stands(2), 'gate': gate}
MODELS = [f'arena_{arena}_{part}' for arena in ARENAS for part in PARTS]
DETAIL, TRIANGLES = 1, 0


def build(name):
    _, arena, part = name.split('_', 2)
    model = Model(name, COMMON | ARENAS[arena])
    PARTS[part](model)
    return [model.build()]
