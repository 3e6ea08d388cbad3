"""The tower: a terrace above the clouds, with the keep that the boss walks out of.

Models are turned to face the player, so X is the game's right and Y points from the crowd to the boss.
"""
import math

import scenery as s
from meshkit import Model, blob, box, lathe, plate, star, tube

COLOURS = {'white': '#ffffff', 'ink': '#2a1c48', 'gold': '#ffc21a', 'stone': '#e8d2b0', 'joint': '#9a7a6c', 'brick': '#c8a088', 'cloth': '#e03448', 'roof': '#4a62d8'}


def roundel(m, y, radius):
    """A round bastion whose top is the floor."""
    m.add(lathe([(radius * .7, -30), (radius * .75, -3), (radius + .4, -1.2), (radius + .4, 0), (0, 0)], 20), 'joint', at=(0, y, 0), flat=True)
    for inner, outer, count in ((.62, .98, 16), (.3, .6, 10)):
        for k in range(count):
            a, b = 2 * math.pi * (k + .03) / count, 2 * math.pi * (k + .97) / count
            outline = [(radius * r * math.cos(t), radius * r * math.sin(t)) for r, t in ((inner, a), (outer, a), (outer, b), (inner, b))]
            s.decal(m, outline, 'stone', 0, y, layer=2, shade=.04 * (k % 2))
    s.decal(m, s.oval(radius * .56, radius * .56, 16), 'roof', 0, y, layer=4, shade=.05)
    s.decal(m, star(8, radius * .25, radius * .13), 'gold', 0, y, layer=5, shade=.15)
    for k in range(20):
        a = 2 * math.pi * k / 20
        if abs(math.cos(a)) > .5:
            m.add(box((.7, 1.15, 1.1), .1), 'brick', at=(radius * math.cos(a), y + radius * math.sin(a), .55), rot=(0, 0, math.degrees(a)), flat=True, shade=.08)


def brazier(m, x, y):
    m.add(box((1, 1, 1.7), .1), 'brick', at=(x, y, .7), flat=True, shade=.1)
    m.add(lathe([(.25, 0), (.65, .45), (.55, .5), (0, .35)], 8), 'gold', at=(x, y, 1.55), flat=True, shade=.1)


def terrace(m):
    """The crowd's bastion at 0, a bridge, and the boss's bastion at 24. Braziers at x = 3.3, y = 7, 12 and 17."""
    roundel(m, 0, 5.6)
    roundel(m, 24, 6.2)
    m.add(box((6.8, 15, 1.4), .1), 'joint', at=(0, 12, -.72), flat=True)
    for row in range(9):
        for x in (-2.35, 2.35):
            s.decal(m, s.slab(1.6, 1.4), 'stone', x, 6 + 1.5 * row, shade=.04 * (row % 2))
    s.decal(m, s.slab(3.2, 19), 'gold', 0, 12, layer=3, shade=.1)
    s.decal(m, s.slab(2.7, 19), 'cloth', 0, 12, layer=3.5, shade=.03)
    for side in (-1, 1):
        for y in (7, 12, 17):
            brazier(m, side * 3.3, y)
        m.add(box((.4, 10, .6), .08), 'brick', at=(side * 3.3, 12, .3), flat=True)


def turret(m, x, y, radius, high):
    m.add(lathe([(radius, -30), (radius, high - 1.2), (radius * 1.25, high - .6), (radius * 1.25, high)], 10), 'brick', at=(x, y, 0), flat=True, shade=.05)
    m.add(lathe([(radius * 1.45, high), (radius * .5, high + radius * 1.7), (0, high + radius * 3)], 10), 'roof', at=(x, y, 0), flat=True, shade=.08)
    m.add(blob((.7, .7, .7), 2, 2), 'gold', at=(x, y, high + radius * 3), shade=.2)
    m.add(box((.7, .4, 1.6), .2), 'gold', at=(x, y - radius * .92, high - 3.2), flat=True, shade=.35)


def keep(m):
    """Its door stands at the origin."""
    def arch(wide, high):
        return [(-wide, 0), (wide, 0)] + [(wide * math.cos(math.pi * k / 8), high + wide * math.sin(math.pi * k / 8)) for k in range(9)]
    for level in range(-5, 8):
        radius = 6.6 - .12 * max(0, level)
        m.add(lathe([(radius, 0), (radius, 4.4), (radius + .4, 4.6), (radius + .4, 5.2)], 14), 'brick', at=(0, 6.6, level * 5.2), rot=(0, 0, 90 / 7), flat=True, shade=.05 * (level % 2))
        for turn in (-51, 0, 51) if level > 1 else ():
            a = math.radians(turn)
            m.add(plate(arch(.6, 1.4), .5), 'gold', at=(radius * .98 * math.sin(a), 6.6 - radius * .98 * math.cos(a), level * 5.2 + 1.2), rot=(0, 0, turn), flat=True, shade=.35)
    m.add(plate(arch(3.4, 4.6), 2.4, .15), 'stone', at=(0, .4, 0), flat=True)
    m.add(plate(arch(2.6, 4.5), .3), 'ink', at=(0, -.8, 0), flat=True)
    m.add(plate(star(8, 1.2, .7), .4), 'gold', at=(0, -.9, 8.3), flat=True, shade=.2)
    for side in (-1, 1):
        turret(m, side * 8.4, 4, 1.8, 8)
        m.add(plate([(-.8, -4), (0, -4.8), (.8, -4), (.8, 0), (-.8, 0)], .15), 'cloth', at=(side * 4.7, .9, 9.4), rot=(0, 0, side * 30), flat=True, shade=.1)
        m.add(tube([(-1, 0, 0), (1, 0, 0)], .14, 5), 'gold', at=(side * 4.7, .8, 9.4), rot=(0, 0, side * 30))


def cloud(m):
    for x, y, size in ((0, 0, 5), (-3.4, .5, 3.6), (3.3, -.4, 3.9), (1, 2.4, 3.4), (-1.2, -2, 3)):
        m.add(blob((size * 1.25, size * 1.1, size * .75), 2, 4), 'white', at=(x, y, 0), shade=.25)


def spire(m):
    turret(m, 0, 0, 1.8, 0)


PARTS = {f'tower_{part.__name__}': part for part in (terrace, keep, cloud, spire)}
MODELS = list(PARTS)
DETAIL, TRIANGLES = 1, 0


def build(name):
    model = Model(name, COLOURS)
    PARTS[name](model)
    s.face_player(model)
    return [model.build()]
