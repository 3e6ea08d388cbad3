"""The dungeons: six caverns, and the traps that stand in all of them.

Models are turned to face the player, so X is the game's right and Y runs down the road.
"""
import math

import scenery as s
from meshkit import Model, blob, box, lathe, plate, star, tube

COMMON = {'white': '#ffffff', 'ink': '#221c44', 'gold': '#ffc21a', 'wood': '#a8683c', 'metal': '#b8c4e0', 'iron': '#4d5478', 'red': '#ff3548', 'flame': '#fff0a0'}


# ---------------------------------------------------------------- caverns

def road(m):
    s.base(m)
    for row in range(5):
        count = 4 + row % 2
        for k in range(count):
            wide = 9.2 / count
            x, y = wide / 2 - .07, .93
            outline = [(-x + .2, -y), (x - .2, -y), (x, -y + .2), (x, y - .2), (x - .2, y), (-x + .2, y), (-x, y - .2), (-x, -y + .2)]
            s.decal(m, outline, 'mark', -4.6 + wide * (k + .5), -4 + 2 * row, shade=-.04 + .035 * ((row * 2 + k * k) % 4))
    for side in (-1, 1):
        s.decal(m, s.slab(.14, 10), 'glow', side * 4.85, layer=2, shade=.2)
        for y in (-2.5, 2.5):
            s.decal(m, s.oval(.6, 1.1, 4), 'glow', side * 4.85, y, layer=3, shade=.3)


def flame(m, x, y, z, size):
    m.add(lathe([(.2, 0), (.36, .3), (.2, .7), (0, 1.15)], 6), 'glow', at=(x, y, z), scale=size, shade=.3)
    m.add(lathe([(.12, 0), (.2, .2), (0, .65)], 5), 'flame', at=(x, y - .22 * size, z), scale=size, shade=.4)


def wall(m):
    """A parapet, low enough for the hammers to swing over, with a brazier."""
    for k in range(3):
        m.add(box((.6, 1.3, .55 + .2 * (k % 2)), .08), 'rock', at=(0, -1.83 + 1.36 * k, .27 + .1 * (k % 2)), flat=True, shade=.1 + .04 * k)
    m.add(box((.85, .85, 1.15), .1), 'mark', at=(0, 2, .57), flat=True, shade=.05)
    m.add(lathe([(.2, 0), (.46, .3), (.4, .34)], 6), 'gold', at=(0, 2, 1.15), flat=True)
    flame(m, 0, 2, 1.45, .85)


def ground(m):
    """A moat on each side of the road, and the cavern's walls behind it."""
    for side in (-1, 1):
        m.add(plate(s.slab(14, 12), .1), 'pool', at=(side * 12.3, 0, -.6), rot=(-90, 0, 0), flat=True, shade=.12)
        for x, y, wide, deep in ((6.9, -3, 1.4, 3), (8.6, 2.5, 2.2, 2.6), (11, -1.5, 1.8, 3.4)):
            s.decal(m, s.oval(wide, deep), 'glow', side * x, y * side, layer=-34, shade=.15)
        for y, x, high in ((-4, 16.5, 30), (0, 15, 24), (4, 17, 34)):
            m.add(lathe([(4.4, 0), (3.3, high * .2), (2.7, high * .5), (4.2, high * .8), (7, high)], 5), 'rock', at=(side * x, y + side, -.6), rot=(0, 0, y * 23), flat=True, shade=-.03 + y * .012)


def stalagmites(m):
    for x, y, radius, high in ((0, 0, 1.2, 6), (1.1, -.7, .7, 3), (-1, -.6, .6, 2.2)):
        m.add(lathe([(radius, 0), (radius * .6, high * .4), (0, high)], 5), 'rock', at=(x, y, 0), flat=True, shade=.12)
    crystals(m, .4, -1.4)


def crystals(m, size=1.0, y=0):
    for x, tilt, high in ((0, 0, 5), (-.8, -24, 3.4), (.8, 22, 3.8), (.1, 40, 2)):
        m.add(lathe([(.4, 0), (.62, high * .72), (0, high)], 5), 'glow', at=(x * size, y - abs(tilt) * .015, 0), rot=(0, tilt, 0), scale=size, flat=True, shade=.15)


def skull(m, z, size, y=0):
    m.add(blob((2, 1.8, 1.7), 2.6, 3), 'white', at=(0, y, z), scale=size)
    m.add(box((1.2, 1, .7), .12), 'white', at=(0, y - .35 * size, z - .9 * size), scale=size, flat=True)
    for side in (-1, 1):
        m.add(blob((.56, .3, .6), 2, 2), 'ink', at=(side * .45 * size, y - .8 * size, z - .05 * size), scale=size)
        m.add(blob((.24, .2, .24), 2, 2), 'glow', at=(side * .45 * size, y - .95 * size, z - .05 * size), scale=size, shade=.35)


def tomb(m):
    m.add(box((2.6, 2.6, .9), .15), 'rock', at=(0, 0, .45), flat=True, shade=.1)
    m.add(box((1.7, 1.7, 3), .15), 'mark', at=(0, 0, 2.3), flat=True)
    skull(m, 4.9, .95)


def hoard(m):
    """An open chest on a heap of gold, guarded by a skull."""
    m.add(lathe([(1.9, 0), (1.5, .7), (0, 1)], 8), 'gold', flat=True, shade=.1)
    m.add(box((2.5, 1.6, 1.3), .15), 'wood', at=(0, 0, 1.4), flat=True)
    m.add(box((2.5, .45, 1.5), .15), 'wood', at=(0, .95, 2.6), rot=(-18, 0, 0), flat=True, shade=-.05)
    m.add(blob((1.9, 1.3, 1.1), 2.5, 3), 'gold', at=(0, 0, 2), flat=True, shade=.15)
    for x in (-.85, .85):
        m.add(box((.3, 1.75, 1.45), .08), 'gold', at=(x, 0, 1.4), flat=True, shade=.1)
    m.add(box((.6, .25, .6), .1), 'gold', at=(0, -.85, 1.6), flat=True, shade=.25)
    skull(m, 3.1, .62, y=-.1)


def pit_head(m):
    for side in (-1, 1):
        m.add(box((.5, .5, 5.4)), 'wood', at=(side * 1.2, 0, 2.7), rot=(0, -side * 6, 0), flat=True)
    for z in (2, 5):
        m.add(box((3.2, .6, .5)), 'wood', at=(0, 0, z), flat=True, shade=.1)
    flame(m, 0, 0, 5.25, 1.5)
    m.add(lathe([(1.6, 0), (1, .9), (0, 1.2)], 6), 'gold', flat=True)


def idol(m):
    for k in range(3):
        m.add(box((2.5 - .3 * k, 2, 1.6), .2), 'mark', at=(0, 0, .8 + 1.6 * k), flat=True, shade=.04 * k)
    for side in (-1, 1):
        m.add(box((.5, .2, .36)), 'glow', at=(side * .45, -1, 4.3), flat=True, shade=.3)
        m.add(lathe([(0, -.9), (.2, 0)], 5), 'white', at=(side * .45, -1.1, 3.5))
    m.add(plate(star(9, 2, 1.3), .3), 'gold', at=(0, .6, 4.6), flat=True, shade=.1)


def skyline(m):
    """The cavern's far end: a great door under a skull, and stalactites."""
    def arch(wide, high):
        return [(-wide, 0), (wide, 0)] + [(wide * math.cos(math.pi * k / 10), high + wide * math.sin(math.pi * k / 10)) for k in range(11)]
    m.add(plate(arch(10.5, 9), 1), 'rock', at=(0, 3, 0), flat=True, shade=.1)
    m.add(plate(arch(7.5, 9), 1), 'glow', at=(0, 2, 0), flat=True, shade=.2)
    m.add(plate(arch(5, 8.5), 1), 'flame', at=(0, 1, 0), flat=True, shade=.3)
    skull(m, 20.5, 3.2)
    for k in range(13):
        m.add(lathe([(0, -11 - 4 * math.sin(k * 2.4) - abs(k - 6)), (3.4, 0), (4, 14)], 5), 'rock', at=(-30 + 5 * k, 8, 36), flat=True, shade=-.08)


# The cavern's landmark, then its colours: joints, flagstones, rock, moat, light.
CAVERNS = {
    'crypt': (tomb, '#2c2552', '#7f78b4', '#4a3e86', '#1f8a5c', '#6aff8a'),
    'grotto': (hoard, '#27404c', '#a8a284', '#2c6274', '#1290b0', '#5af2ff'),
    'frost': (crystals, '#2c4488', '#8fb0dc', '#3f62ac', '#3a8ee0', '#b0f6ff'),
    'lava': (pit_head, '#3a1c28', '#8a7078', '#5c3040', '#f0481c', '#ffb02e'),
    'temple': (idol, '#21402c', '#8ea070', '#356248', '#1a7a68', '#ffe04a'),
    'crystal': (crystals, '#2e1850', '#8c74bc', '#552c88', '#8a2cc0', '#ff7af0'),
}


# ---------------------------------------------------------------- traps

def hammer(m):
    """Pivots at the origin; the head's centre is 5.5 along X, and it strikes along Z."""
    m.add(tube([(-.6, 0, 0), (5.5, 0, 0)], .26, 7), 'wood')
    m.add(lathe([(.6, -.6), (.6, .6)], 8), 'gold', rot=(90, 0, 0), flat=True)
    m.add(lathe([(1.05, -1.1), (1.05, 1.1)], 10), 'red', at=(5.5, 0, 0), shade=.08)
    for z in (-1.15, 1.15):
        m.add(lathe([(1.1, -.35), (1.3, -.2), (1.3, .2), (1.1, .35)], 10), 'metal', at=(5.5, 0, z), flat=True, shade=.08)
    m.add(lathe([(1.12, -.14), (1.12, .14)], 10), 'gold', at=(5.5, 0, 0), shade=.15)
    m.add(lathe([(.4, 0), (0, 1)], 6), 'metal', at=(6.5, 0, 0), rot=(0, 90, 0), flat=True)


def hammer_mount(m):
    m.add(box((2, 2.4, 1.2), .2), 'iron', at=(0, 0, -1.5), flat=True)
    for y in (-.8, .8):
        m.add(plate([(-.9, -1), (.9, -1), (.5, .5), (-.5, .5)], .36, .05), 'metal', at=(0, y, 0), flat=True)


def ring(m, inner, outer, colour, layer, count=24):
    for k in range(count):
        a, b = 2 * math.pi * k / count, 2 * math.pi * (k + 1) / count
        s.decal(m, [(r * math.cos(t), r * math.sin(t)) for r, t in ((inner, a), (outer, a), (outer, b), (inner, b))], colour, layer=layer, shade=.2)


def danger_ring(m):
    """Radius 1."""
    ring(m, .88, 1, 'red', 4)
    ring(m, .36, .44, 'red', 4, 16)
    for turn in range(0, 360, 90):
        s.decal(m, [(-.12, .88), (0, .55), (.12, .88)], 'red', turn=turn, layer=4, shade=.2)


def danger_disc(m):
    s.decal(m, s.oval(2, 2, 24), 'red', layer=3, shade=.15)


def roller(m):
    m.add(lathe([(1.05, 0), (1.05, .25), (.8, .35)], 10), 'iron', flat=True)
    m.add(lathe([(.75, .3), (.75, 3)], 10), 'red', shade=.08)
    m.add(lathe([(.95, 2.9), (.95, 3.15), (.3, 3.4), (0, 4)], 10), 'gold', flat=True, shade=.1)
    for row in range(3):
        m.add(lathe([(.82, -.16), (.82, .16)], 10), 'iron', at=(0, 0, .8 + .8 * row))
        for k in range(6):
            a = 60 * k + 30 * row
            m.add(lathe([(.26, .7), (0, 1.5)], 5), 'white', at=(0, 0, .8 + .8 * row), rot=(0, 90, a), flat=True)


SPIKES = [(x, y) for x in (-1.7, -.57, .57, 1.7) for y in (-1.1, 0, 1.1)]


def spike_bed(m):
    """4.8 x 3.8, with a striped rim."""
    m.add(box((4.8, 3.8, .16), .05), 'gold', at=(0, 0, .02), flat=True, shade=.12)
    s.decal(m, s.slab(4.3, 3.1), 'iron', layer=8, shade=.12)
    for y in (-1.72, 1.72):
        for k in range(6):
            s.decal(m, [(-.3, -.14), (.08, -.14), (.3, .14), (-.08, .14)], 'ink', -1.95 + .78 * k, y, layer=8)
    for x, y in SPIKES:
        s.decal(m, s.oval(.8, .8), 'ink', x, y, layer=9)


def spike_row(m):
    for x, y in SPIKES:
        m.add(lathe([(.36, -1.5), (.32, -.2), (0, .98)], 6), 'white', at=(x, y, 0), flat=True)


def weight(m):
    m.add(lathe([(2.5, 0), (2.5, .35), (1.7, 2.6), (0, 2.6)], 6), 'iron', flat=True, shade=.1)
    m.add(lathe([(2.56, .1), (2.56, .36), (2.42, .7)], 6), 'gold', flat=True, shade=.1)
    m.add(tube([(.7 * math.sin(math.pi * k / 4), 0, 3.1 + .7 * math.cos(math.pi * k / 4)) for k in range(9)], .2, 6), 'metal')
    skull(m, 1.6, .62, -1.75)


def mine_plate(m):
    m.add(lathe([(.9, 0), (.8, .18), (.45, .22)], 8), 'iron', flat=True)
    m.add(lathe([(.45, .2), (.35, .36), (0, .42)], 8), 'red', shade=.25)


# ---------------------------------------------------------------- rewards

def platform(m):
    """4.4 x 3; white where the game tints it."""
    m.add(box((4.4, 3, .3), .12), 'white', at=(0, 0, .15), flat=True, shade=.1)
    for side in (-1, 1):
        m.add(tube([(side * 2, 1.3, .2), (side * 2, 1.3, 2.4)], .15, 6), 'white', shade=.1)
        m.add(blob((.55, .55, .55), 2, 3), 'white', at=(side * 2, 1.3, 2.6), shade=.25)


def gate_frame(m):
    """2.2 wide; the game draws the bar and the text in front of the panel."""
    m.add(box((2.1, .2, 1.9), .08), 'white', at=(0, 0, 1.2), flat=True, shade=.05)
    for side in (-1, 1):
        m.add(tube([(side * 1.02, 0, 0), (side * 1.02, 0, 2.25)], .11, 6), 'white', shade=.3)


def finish(m):
    m.add(lathe([(5.2, 0), (5.2, .14), (4.9, .2), (0, .2)], 20), 'gold', flat=True, shade=.1)
    s.decal(m, s.oval(9, 9, 20), 'violet', layer=15, shade=.05)
    s.decal(m, [(x, y) for x, y in star(8, 4.2, 2.6)], 'gold', layer=16, shade=.15)
    s.decal(m, s.oval(4.4, 4.4, 16), 'violet', layer=17, shade=.15)
    m.add(tube([(4.6, 5, 0)] + [(4.6 * math.cos(math.pi * k / 8), 5, 4 + 4 * math.sin(math.pi * k / 8)) for k in range(9)] + [(-4.6, 5, 0)], .6, 6), 'gold', shade=.1, flat=True)
    m.add(plate([(-4.4, 0), (4.4, 0)] + [(4.4 * math.cos(math.pi * k / 8), 4 + 3.9 * math.sin(math.pi * k / 8)) for k in range(9)], .3), 'violet', at=(0, 5.2, 0), flat=True)
    m.add(plate(star(8, 1.3, .75), .4), 'flame', at=(0, 4.3, 8), flat=True, shade=.3)


def bubble(m):
    m.add(blob((1, 1, 1), 2, 5), 'white', shade=.3)


PROPS = {part.__name__: part for part in (
    hammer, hammer_mount, danger_ring, danger_disc, roller, spike_bed, spike_row, weight, mine_plate, platform, gate_frame, finish, bubble)}
CAVERN_PARTS = {'road': road, 'wall': wall, 'ground': ground, 'rock': stalagmites, 'relic': None, 'skyline': skyline}

MODELS = [f'dungeon_{name}' for name in PROPS] + [f'dungeon_{cavern}_{part}' for cavern in CAVERNS for part in CAVERN_PARTS]
DETAIL, TRIANGLES = 1, 0


def build(name):
    key = name.removeprefix('dungeon_')
    if key in PROPS:
        part, colours = PROPS[key], dict(glow='#ff3548', violet='#6a35c8')
    else:
        cavern, kind = key.split('_')
        relic, *palette = CAVERNS[cavern]
        part, colours = CAVERN_PARTS[kind] or relic, dict(zip(('road', 'mark', 'rock', 'pool', 'glow'), palette))
    model = Model(name, COMMON | colours)
    part(model)
    s.face_player(model)
    return [model.build()]
