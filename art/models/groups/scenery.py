"""Each era's environment: road, fence, ground and roadside scenery.

A road section is 10 long and 10 wide between the fences. A fence section is 5 long. A ground section is 12 long,
130 wide and half a metre below the road. Scenery stands on the ground and faces the approaching player.
"""
import math

from meshkit import Model, blob, box, lathe, plate, star, tube

COMMON = {'white': '#ffffff', 'ink': '#2a2750', 'gold': '#ffc62e', 'trunk': '#a8683c'}
PAVED = [(-5.6, -5), (5.6, -5), (5.6, 5), (-5.6, 5)]


def flat(m, outline, colour, at=(0, 0, 0), turn=0, shade=0.0, high=.03):
    m.add(plate(outline, high), colour, at=at, rot=(-90, 0, turn), shade=shade, flat=True)


def slab(wide, deep):
    return [(-wide / 2, -deep / 2), (wide / 2, -deep / 2), (wide / 2, deep / 2), (-wide / 2, deep / 2)]


# ---------------------------------------------------------------- roads

def base(m):
    m.add(plate(PAVED, .60), 'road', at=(0, 0, -.30), rot=(-90, 0, 0), flat=True)


def dashes(m):
    for x in (-1.7, 1.7):
        for y in (-2.5, 2.5):
            flat(m, slab(.16, 1.5), 'mark', (x, y, .012), shade=.05, high=.02)


def decal(m, outline, colour='mark', x=0, y=0, turn=0, layer=1, shade=0.0):
    """A single face painted on the road; higher layers lie on top."""
    m.add(([(a, b, .015 * layer) for a, b in outline], [tuple(range(len(outline)))]), colour, at=(x, y, 0), rot=(0, 0, turn), shade=shade, flat=True)


def oval(wide, deep, corners=8):
    return [(wide / 2 * math.cos(2 * math.pi * k / corners), deep / 2 * math.sin(2 * math.pi * k / corners)) for k in range(corners)]


def borders(m, colour='inlay', wide=.3, x=4.5):
    for side in (-1, 1):
        decal(m, slab(wide, 10), colour, side * x, layer=2, shade=.05)


def footprints(m):
    for x, y in ((-1.3, -2.6), (1.3, 2.4)):
        decal(m, oval(1.0, 1.1), 'mark', x, y, shade=-.05)
        for turn in (-32, 0, 32):
            decal(m, [(-.24, -.3), (0, -1.55), (.24, -.3)], 'mark', x, y, turn, shade=-.05)
    for x, y, size in ((-4.4, -3, 1.3), (4.3, -1, 1.6), (-4.2, 2.2, 1.7), (4.5, 3.9, 1.0)):
        decal(m, oval(size, size * 1.5), 'patch', x, y)


def sandstone(m):
    for row in range(4):
        for k in range(3 + row % 2):
            wide = 8.4 / (3 + row % 2)
            decal(m, slab(wide - .14, 2.36), 'mark', -4.2 + wide * (k + .5), -3.75 + 2.5 * row, shade=.035 * ((row + k) % 3))
    for k in range(8):
        for side in (-1, 1):
            decal(m, [(0, -.6), (0, .6), (-.7 * side, 0)], 'inlay', side * 5, -4.375 + 1.25 * k, shade=.05)


def meander(m):
    for side in (-1, 1):
        decal(m, slab(.14, 10), 'inlay', side * 4.8)
        for y in (-3.75, -1.25, 1.25, 3.75):
            for wide, deep, dx, dy in ((1.0, .2, 4.3, -.85), (.16, 1.7, 3.85, 0), (.55, .2, 4.1, .85), (.16, 1.0, 4.35, .4)):
                decal(m, slab(wide, deep), 'inlay', side * dx, y + dy)
    for y in (-2.5, 2.5):
        decal(m, slab(6.4, 4.8), 'mark', 0, y)


def paving(m):
    for row in range(6):
        for k in range(5 + row % 2):
            wide = 10 / (5 + row % 2)
            decal(m, slab(wide - .18, 1.48), 'mark', -5 + wide * (k + .5), -5 + (row + .5) * 10 / 6, shade=.03 * ((row * 2 + k * k) % 3))


def planks(m):
    for k in range(10):
        joint = (-2.5, 1.5, -.5, 3)[k % 4]
        for left, right in ((-5.2, joint - .04), (joint + .04, 5.2)):
            decal(m, slab(right - left, .88), 'mark', (left + right) / 2, k - 4.5, shade=.035 * ((k + (left < -5)) % 3))


def diamonds(m):
    for y in (-10 / 3, 0, 10 / 3):
        for x in (-2.8, 0, 2.8):
            decal(m, oval(2.8, 10 / 3, 4), 'mark', x, y)
    borders(m)


def ice_floes(m):
    for x, y, wide, deep, turn in ((-2.6, -2.8, 3.8, 3.2, 10), (2.2, -1.2, 4.4, 3.8, 40), (-1.8, 2.6, 4.6, 3.6, 70), (3.1, 3.3, 2.6, 2.4, 0)):
        decal(m, oval(wide, deep, 5), 'mark', x, y, turn)
    for side in (-1, 1):
        for y in (-3.3, 0, 3.3):
            decal(m, oval(1.7, 3.8), 'white', side * 5, y, layer=2)


def petals(m):
    for y in (-3.75, -1.25, 1.25, 3.75):
        decal(m, slab(5.6, 2.25), 'mark', 0, y)
    for k in range(14):
        decal(m, oval(.26, .44, 5), 'leaf', 4.7 * math.sin(k * 2.4), -4.6 + k * .7, k * 50, layer=2, shade=.1)


def railway(m):
    for k in range(6):
        decal(m, slab(4.6, .55), 'mark', 0, -5 + (k + .5) * 10 / 6)
    borders(m, wide=.2, x=1.6)


def highway(m):
    dashes(m)
    borders(m, wide=.16)


def avenue(m):
    for x in (-.16, .16):
        decal(m, slab(.12, 10), 'mark', x)
    decal(m, oval(1.3, 1.3, 10), 'inlay', 2.6, 1)
    for y in (-3.75, -1.25, 1.25, 3.75):
        for side in (-1, 1):
            decal(m, slab(1.1, 2.38), 'inlay', side * 4.6, y)


def glyphs(m):
    for size, colour, layer in ((6.4, 'mark', 1), (3.8, 'road', 2), (1.7, 'inlay', 3)):
        for wide, deep in ((1, .3), (.66, .66), (.3, 1)):
            decal(m, slab(size * wide, size * deep * 1.25), colour, layer=layer)
    borders(m)


def runes(m):
    decal(m, oval(6.4, 6.4, 16), 'mark')
    decal(m, oval(5.8, 5.8, 16), 'road', layer=2)
    for turn in (30, 90):
        decal(m, oval(5.6, 5.6, 3), 'mark', turn=turn, layer=3)
    for x, y in ((-4, -4), (4.1, -3), (-3.8, 3.2), (3.6, 4.2)):
        decal(m, star(4, .55, .16), 'inlay', x, y, shade=.2)


def neon(m):
    for x in (-3.3, 3.3):
        decal(m, slab(.10, 10), 'mark', x, shade=.2)
    for side in (-1, 1):
        decal(m, [(0, -.9), (side * 1.8, .5), (side * 1.8, .9), (0, -.5)], 'fence2', shade=.1)


def deck(m):
    for x in (-2.15, 2.15):
        for y in (-2.5, 2.5):
            decal(m, [(-2, -1.8), (-1.5, -2.35), (1.5, -2.35), (2, -1.8), (2, 1.8), (1.5, 2.35), (-1.5, 2.35), (-2, 1.8)], 'mark', x, y)
    for k in range(8):
        for side in (-1, 1):
            decal(m, [(-.3, -.5), (.3, -.1), (.3, .5), (-.3, .1)], 'inlay', side * 4.7, -4.375 + 1.25 * k, shade=.1)


# ---------------------------------------------------------------- fences: 5 long, the road's edge at x = 0

def bumpers(m):
    for k in range(2):
        m.add(box((.56, 2.42, .62), .16), ('fence', 'fence2')[k], at=(0, -1.25 + 2.5 * k, .28), shade=.08, flat=True)


def posts(m):
    for y in (-1.25, 1.25):
        m.add(lathe([(.24, 0), (.22, 1.0), (0, 1.25)], 5), 'fence', at=(0, y, 0), shade=.06, flat=True)
    m.add(box((.16, 5, .18), .03), 'fence2', at=(0, 0, .68), shade=.06, flat=True)


def hedge(m):
    m.add(box((.66, 5, .70), .16), 'fence', at=(0, 0, .32), shade=.06, flat=True)
    m.add(lathe([(.2, 0), (.48, .4), (.42, .8), (0, 1.1)], 6), 'fence2', at=(0, 0, .62), shade=.1, flat=True)


def rail(m):
    m.add(box((.36, 5, .40), .06), 'fence', at=(0, 0, .18), flat=True)
    m.add(box((.18, 5, .14), .03), 'fence2', at=(0, 0, .46), shade=.3, flat=True)


def kerb(m):
    m.add(box((.6, 5, .55), .08), 'fence', at=(0, 0, .25), shade=.05, flat=True)


def topped(fence, *pieces):
    """A fence with one ornament: a stack of (colour, lathe profile)."""
    def part(m):
        fence(m)
        for colour, profile in pieces:
            m.add(lathe(profile, 5), colour, shade=.14, flat=True)
    return part


def tusks(m):
    m.add(tube([(0, -2.3, .25), (0, 2.3, .25)], .3, 5), 'trunk', shade=.08, flat=True)
    m.add(tube([(0, 0, .2), (0, -.1, 1.1), (0, .5, 1.9)], [.28, .22, .04], 5), 'bone', shade=.15)


def battlements(m):
    kerb(m)
    for y in (-1.25, 1.25):
        m.add(box((.62, 1.2, .55), .05), 'fence', at=(0, y, .78), shade=.08, flat=True)
    m.add(lathe([(.06, .4), (.05, 2.7)], 5), 'trunk')
    m.add(plate([(-.36, 2.6), (-.36, 1.6), (0, 1.3), (.36, 1.6), (.36, 2.6)], .14), 'fence2', shade=.1, flat=True)


def ropes(m):
    m.add(lathe([(.28, -.6), (.28, 1.25), (0, 1.35)], 6), 'trunk', shade=.05, flat=True)
    m.add(tube([(0, -2.5, .45), (0, -1.3, .58), (0, 0, 1.0), (0, 1.3, .58), (0, 2.5, .45)], .09, 4), 'fence', shade=.1)


def shields(m):
    posts(m)
    m.add(lathe([(.52, -.06), (.52, .06)], 8), 'roof', at=(0, 0, .85), rot=(90, 0, 0), shade=.1, flat=True)
    m.add(lathe([(0, -.18), (.2, -.07), (.2, .07), (0, .18)], 5), 'gold', at=(0, 0, .85), rot=(90, 0, 0), shade=.1, flat=True)


POLE = [(.09, .3), (.07, 1.7)]
OBELISKS = topped(kerb, ('fence2', [(.36, .5), (.24, 1.7)]), ('gold', [(.26, 1.7), (0, 2.1)]))
PILLARS = topped(kerb, ('fence', [(.28, .5), (.24, 1.6), (.42, 1.75)]), ('fence2', [(.14, 1.75), (.34, 2.1), (.16, 2.35), (.26, 2.45)]))
LANTERNS = topped(posts, ('fence2', POLE), ('gold', [(.18, 1.6), (.36, 1.85), (.36, 2.1), (.18, 2.3)]), ('fence2', [(.5, 2.28), (0, 2.55)]))
STREET_LAMPS = topped(kerb, ('ink', [(.14, .4), (.07, 2.3)]), ('pane', [(.16, 2.3), (.3, 2.8)]), ('ink', [(.36, 2.8), (0, 3.05)]))
TORCHES = topped(kerb, ('stone', [(.34, .5), (.24, 1.1), (.48, 1.4)]), ('fence2', [(.2, 1.4), (.34, 1.65), (0, 2.3)]))
CRYSTALS = topped(kerb, ('crystal', [(0, .8), (.34, 1.4), (0, 2.2)]))
BEACONS = topped(rail, ('fence', POLE), ('fence2', [(0, 1.55), (.26, 1.8), (0, 2.05)]))


# ---------------------------------------------------------------- grounds

def ground(*patches):
    """A wide plain with a few lighter patches: waves, dunes, meadows, streets."""
    def part(m):
        for side in (-1, 1):        # nothing under the road, which would only be overdrawn
            m.add(plate(slab(60, 12), .10), 'ground', at=(side * 35.3, 0, -.60), rot=(-90, 0, 0), flat=True)
            for x, y, wide, deep in patches:
                m.add(([(a, b, .01) for a, b in oval(wide, deep)], [tuple(range(8))]), 'patch', at=(side * x + (1.7 if side > 0 else 0), y * side, -.53), flat=True)
    return part


WAVES = ground((9, -3, 2.6, .35), (14, 2, 3.4, .4), (21, -1, 3, .35), (28, 4, 4, .4))
MEADOW = ground((9.5, 2, 3.2, 2.2), (17, -3, 5, 3), (27, 3, 6, 3.4))
STREETS = ground((11, 0, 3, 11), (24, 0, 4, 11))


# ---------------------------------------------------------------- plants and rocks

def island(m, wide=3.2, colour='sand'):
    m.add(lathe([(wide, 0), (wide * .86, .42), (wide * .5, .55)], 10), colour, flat=True, shade=.04)


def pine(m, x=0, y=0, size=1.0, colour='leaf'):
    m.add(lathe([(.26 * size, 0), (.20 * size, 1.2 * size)], 6), 'trunk', at=(x, y, .3))
    for k in range(3):
        m.add(lathe([((1.55 - .38 * k) * size, 0), (.12 * size, 1.7 * size)], 8), colour, at=(x, y, .3 + (1.0 + 1.05 * k) * size), rot=(0, 0, 20 * k), shade=.05 * k, flat=True)


def round_tree(m, x=0, y=0, size=1.0, colour='leaf'):
    m.add(lathe([(.28 * size, 0), (.2 * size, 2.0 * size)], 6), 'trunk', at=(x, y, .2))
    m.add(blob((2.9 * size, 2.9 * size, 2.5 * size), 2.2, 4), colour, at=(x, y, .2 + 2.9 * size), flat=True)
    m.add(blob((1.9 * size, 1.9 * size, 1.6 * size), 2.2, 3), colour, at=(x + .7 * size, y - .5 * size, .2 + 3.9 * size), flat=True, shade=.08)


def palm(m, x=0, y=0, size=1.0):
    m.add(tube([(x, y, .2), (x + .3 * size, y, 1.9 * size), (x + .9 * size, y, 3.7 * size)], [.30 * size, .22 * size, .17 * size], 6), 'trunk')
    for k in range(7):
        a = 2 * math.pi * k / 7
        c, s = math.cos(a), math.sin(a)
        top = (x + .9 * size, y, 3.75 * size)
        m.add(tube([(top[0] + r * c * size, top[1] + r * s * size, top[2] + z * size) for r, z in ((.1, .1), (1.0, .42), (2.0, -.30))], [.16 * size, .36 * size, .05], 4, flat=.35), 'leaf', shade=.05 * (k % 2), flat=True)


def cypress(m, x=0, y=0, size=1.0):
    m.add(lathe([(.2, 0), (.2, .6)], 5), 'trunk', at=(x, y, .1))
    m.add(lathe([(.35 * size, .3), (.85 * size, 1.6 * size), (.5 * size, 3.6 * size), (0, 5.2 * size)], 7), 'leaf', at=(x, y, .2), flat=True)


def rock(m, x=0, y=0, size=1.0, colour='rock'):
    m.add(lathe([(1.25 * size, 0), (1.15 * size, .7 * size), (.6 * size, 1.5 * size), (0, 1.7 * size)], 6), colour, at=(x, y, 0), rot=(0, 5, 25 * x + 10), flat=True)


def cactus(m, x=0, y=0, size=1.0):
    m.add(tube([(x, y, .1), (x, y, 3.4 * size)], .42 * size, 7), 'leaf', flat=True)
    for side, z in ((-1, 1.3), (1, 1.8)):
        m.add(tube([(x, y, z * size), (x + side * 1.0 * size, y, z * size), (x + side * 1.05 * size, y, (z + 1.1) * size)], .27 * size, 6), 'leaf', flat=True, shade=.05)
    m.add(blob((.4 * size, .4 * size, .3 * size), 2, 2), 'bloom', at=(x, y, 3.75 * size), shade=.15)


def mushroom(m, x=0, y=0, size=1.0, colour='cap'):
    m.add(lathe([(.42 * size, 0), (.30 * size, 1.6 * size), (.36 * size, 2.0 * size)], 7), 'white', at=(x, y, 0))
    m.add(lathe([(1.5 * size, 0), (1.35 * size, .55 * size), (.7 * size, 1.1 * size), (0, 1.25 * size)], 9), colour, at=(x, y, 1.75 * size), flat=True)
    for a, r, z in ((20, 1.0, .82), (140, 1.0, .82), (260, 1.0, .82)):
        m.add(blob((.5 * size, .5 * size, .3 * size), 2, 2), 'white', at=(x + r * size * math.cos(math.radians(a)), y + r * size * math.sin(math.radians(a)), (1.75 + z) * size), shade=.2)


def crystals(m, x=0, y=0, size=1.0):
    for dx, dy, high, wide, lean in ((0, 0, 4.2, .75, 4), (-.9, -.2, 2.6, .55, -18), (.95, -.1, 3.0, .55, 18), (.3, -.8, 1.7, .45, 6)):
        m.add(lathe([(wide * .7 * size, 0), (wide * size, high * .7 * size), (0, high * size)], 6), 'crystal', at=(x + dx * size, y + dy * size, 0), rot=(0, lean, 0), flat=True, shade=.1)


# ---------------------------------------------------------------- buildings and structures

def house(wide=4.0, deep=3.6, high=3.2, roof=2.0, floors=1):
    def part(m):
        m.add(box((wide, deep, high), .06), 'wall', at=(0, 0, high / 2), flat=True)
        m.add(plate([(-wide / 2 - .45, 0), (wide / 2 + .45, 0), (0, roof)], deep + .8), 'roof', at=(0, 0, high), flat=True)
        for floor in range(floors):
            for x in (-wide * .27, wide * .27):
                for y in (-deep / 2, deep / 2):
                    m.add(box((.70, .12, .85), .04), 'ink', at=(x, y, high * (floor + .62) / floors), flat=True, shade=.08)
        for y in (-deep / 2, deep / 2):
            m.add(box((.90, .14, 1.5), .05), 'trunk', at=(0, y, .75), flat=True)
    return part


def tower(radius=1.4, high=6.5, colour='wall'):
    def part(m):
        m.add(lathe([(radius * 1.12, 0), (radius, .8), (radius * .92, high)], 9), colour, flat=True)
        m.add(lathe([(radius * 1.18, high), (radius * 1.18, high + .7)], 9), colour, flat=True, shade=.06)
        m.add(lathe([(radius * 1.4, high + .7), (0, high + 3.4)], 9), 'roof', flat=True, shade=.05)
        for a in (60, 180, 300):
            m.add(box((.5, .3, 1.0), .06), 'ink', at=(radius * .96 * math.sin(math.radians(a)), -radius * .96 * math.cos(math.radians(a)), high * .62), rot=(0, 0, a), flat=True)
    return part


def pyramid(wide=9.0, high=6.5, steps=0):
    def part(m):
        if not steps:
            m.add(lathe([(wide * .70, 0), (wide * .14, high * .8)], 4), 'stone', rot=(0, 0, 45), flat=True)
            m.add(lathe([(wide * .155, high * .8), (0, high)], 4), 'gold', rot=(0, 0, 45), flat=True)
        for k in range(steps):
            side = wide * (1 - k / (steps + .6))
            m.add(box((side, side, high / steps), .10), 'stone', at=(0, 0, high * (k + .5) / steps), flat=True, shade=.03 * k)
        if steps:
            m.add(box((wide * .30, wide * .30, 1.7), .08), 'roof', at=(0, 0, high + .8), flat=True)
            for y in (-1, 1):
                m.add(plate([(0, 0), (wide * .5, 0), (wide * .13, high), (0, high)], wide * .22), 'roof', at=(0, 0, 0), rot=(0, 0, -90 * y), flat=True, shade=.04)
    return part


def obelisk(m):
    m.add(box((1.9, 1.9, .7), .08), 'stone', at=(0, 0, .35), flat=True, shade=-.04)
    m.add(lathe([(.98, .7), (.66, 6.2)], 4), 'stone', rot=(0, 0, 45), flat=True)
    m.add(lathe([(.68, 6.2), (0, 7.3)], 4), 'gold', rot=(0, 0, 45), flat=True, shade=.1)
    for z in (2.0, 3.2, 4.4):
        m.add(box((.62, 1.36 - .07 * z, .5), .04), 'roof', at=(0, 0, z), flat=True)


def columns(m):
    m.add(box((6.4, 3.0, .6), .08), 'stone', at=(0, 0, .3), flat=True)
    for x in (-2.4, -.8, .8, 2.4):
        high = 4.2 if x < 2 else 2.4
        m.add(lathe([(.50, .5), (.40, .9), (.36, high), (.52, high + .3)], 8), 'stone', at=(x, 0, 0), shade=.04)
    m.add(box((5.0, 1.5, .6), .06), 'roof', at=(-.8, 0, 4.75), flat=True)


def temple(m):
    m.add(box((8.0, 6.4, .7), .08), 'stone', at=(0, 0, .35), flat=True)
    for x in (-3.1, -1.05, 1.05, 3.1):
        for y in (-2.5, 2.5):
            m.add(lathe([(.48, .6), (.40, 4.2)], 7), 'stone', at=(x, y, 0), shade=.06)
    m.add(box((5.4, 3.6, 3.6), .05), 'wall', at=(0, 0, 2.4), flat=True)
    m.add(box((7.6, 6.2, .55), .05), 'stone', at=(0, 0, 4.45), flat=True, shade=.05)
    m.add(plate([(-4.1, 0), (4.1, 0), (0, 1.9)], 6.6), 'roof', at=(0, 0, 4.7), flat=True)


def volcano(m):
    m.add(lathe([(6.6, 0), (3.6, 4.2), (1.9, 7.0)], 9), 'rock', flat=True)
    m.add(lathe([(1.75, 6.7), (1.5, 7.15)], 9), 'lava', shade=.25, flat=True)
    for a, length in ((250, 2.6), (300, 3.6), (60, 2.8)):
        c, s = math.cos(math.radians(a)), math.sin(math.radians(a))
        m.add(tube([(1.85 * c, 1.85 * s, 7.0), (2.8 * c, 2.8 * s, 5.6), ((2 + length * .6) * c, (2 + length * .6) * s, 7 - length * .95)], [.40, .42, .22], 5, flat=.5), 'lava', shade=.2, flat=True)


def ribs(m):
    m.add(tube([(-3, 0, .5), (-1, 0, 3.0), (1.4, 0, 3.2), (3.4, 0, 1.0)], [.2, .34, .34, .15], 6), 'bone', shade=.1)
    for x, size in ((-1.6, .9), (-.5, 1.1), (.6, 1.15), (1.7, 1.0)):
        for side in (-1, 1):
            m.add(tube([(x, 0, 2.9), (x, side * 1.4 * size, 2.4), (x, side * 1.5 * size, 0)], [.2, .2, .08], 5), 'bone', shade=.1)


def tent(m):
    m.add(lathe([(2.1, 0), (1.9, 1.7), (0, 3.9)], 8), 'white', flat=True)
    for k in range(4):
        m.add(lathe([(2.14, 0), (1.94, 1.72), (.06, 3.94)], 8), 'roof', flat=True, scale=(1, .30, 1), rot=(0, 0, 45 * k + 22)) if k < 2 else None
    m.add(tube([(0, 0, 3.8), (0, 0, 5.0)], .05, 4), 'trunk')
    m.add(plate([(0, 0), (.95, .28), (0, .56)], .05), 'roof', at=(0, 0, 4.4), flat=True, shade=.1)


def windmill(m):
    m.add(lathe([(1.7, 0), (1.2, 5.0)], 8), 'wall', flat=True)
    m.add(lathe([(1.5, 5.0), (0, 6.9)], 8), 'roof', flat=True)
    for k in range(4):
        m.add(box((.85, .10, 3.3), .03), 'white', at=(1.9 * math.sin(math.radians(90 * k + 20)), -1.5, 5.0 + 1.9 * math.cos(math.radians(90 * k + 20))), rot=(0, 90 * k + 20, 0), flat=True, shade=.1)
    m.add(blob((.6, .6, .6), 2, 3), 'trunk', at=(0, -1.45, 5.0))


def ship(shields=False):
    def part(m):
        hull = [(-2.6, .1), (-2.0, -.9), (2.0, -.9), (2.9, .4), (2.6, .5), (-2.6, .5)]
        m.add(plate(hull, 1.9, .25), 'trunk', at=(0, 0, .9), flat=True)
        m.add(box((4.9, 2.0, .2), .03), 'gold', at=(.1, 0, 1.42), flat=True)
        m.add(tube([(0, 0, 1.2), (0, 0, 6.2)], .12, 5), 'trunk')
        m.add(plate([(-1.7, 2.6), (1.7, 2.6), (1.45, 5.6), (-1.45, 5.6)], .20, .05), 'white', at=(0, -.1, 0), rot=(0, 0, 65), flat=True, shade=.1)
        m.add(plate([(-1.62, 3.5), (1.62, 3.5), (1.55, 4.5), (-1.55, 4.5)], .26), 'roof', at=(0, -.1, 0), rot=(0, 0, 65), flat=True)
        for x in (-1.5, -.5, .5, 1.5) if shields else ():
            for y in (-1, 1):
                m.add(lathe([(.42, -.08), (.42, .08)], 8), 'roof' if int(x * 2) % 4 == 1 else 'white', at=(x, y * 1.02, 1.25), rot=(90, 0, 0), flat=True)
    return part


def skull_rock(m):
    rock(m, 0, 0, 2.0)
    m.add(blob((3.4, 3.0, 3.0), 2.4, 4), 'bone', at=(0, -.6, 3.1), flat=True, shade=.05)
    m.add(box((2.0, 2.0, 1.1), .15), 'bone', at=(0, -.9, 1.4), flat=True)
    for x in (-.75, .75):
        m.add(blob((.95, .5, 1.0), 2.2, 3), 'ink', at=(x, -2.0, 3.0))


def torii(m):
    for x in (-2.2, 2.2):
        m.add(lathe([(.36, 0), (.28, 5.0)], 7), 'roof', at=(x, 0, 0))
        m.add(lathe([(.44, 0), (.40, .6)], 7), 'ink', at=(x, 0, 0))
    m.add(box((5.4, .34, .42), .04), 'roof', at=(0, 0, 3.9), flat=True)
    m.add(plate([(-3.3, .35), (-3.0, 0), (3.0, 0), (3.3, .35), (3.4, .75), (0, .5), (-3.4, .75)], .7), 'ink', at=(0, 0, 5.0), flat=True)


def pagoda(m):
    for k, side in enumerate((4.6, 3.8, 3.0)):
        z = 2.3 * k
        m.add(box((side * .72, side * .72, 1.7), .05), 'wall', at=(0, 0, z + .85), flat=True)
        m.add(lathe([(side * .80, z + 1.6), (side * .72, z + 1.75), (side * .36, z + 2.5)], 4), 'roof', rot=(0, 0, 45), flat=True)
    m.add(lathe([(.2, 6.9), (0, 8.6)], 5), 'gold', flat=True)


def lantern(m):
    m.add(lathe([(.7, 0), (.5, .3), (.28, .5), (.28, 1.6), (.6, 1.8)], 6), 'stone', flat=True)
    m.add(box((.85, .85, .8), .05), 'gold', at=(0, 0, 2.2), flat=True, shade=.2)
    m.add(lathe([(1.05, 2.55), (0, 3.4)], 6), 'stone', flat=True)


def mesa(m):
    m.add(lathe([(4.6, 0), (3.9, 1.2), (3.3, 1.5)], 8), 'rock', flat=True, shade=-.04)
    m.add(lathe([(3.2, 1.4), (2.9, 4.2)], 8), 'rock2', flat=True)
    m.add(lathe([(3.1, 4.1), (2.8, 6.4), (2.0, 6.7)], 8), 'rock', flat=True, shade=.05)


def saloon(m):
    m.add(box((5.2, 4.0, 3.4), .05), 'wall', at=(0, 0, 1.7), flat=True)
    for y in (-2.05, 2.05):
        m.add(box((5.8, .24, 2.0), .06), 'roof', at=(0, y, 4.0), flat=True)
        m.add(box((3.6, .30, .8), .04), 'white', at=(0, y, 4.05), flat=True, shade=.05)
        m.add(box((1.1, .2, 1.7), .04), 'ink', at=(0, y, .85), flat=True)
        for x in (-1.8, 1.8):
            m.add(box((.9, .2, 1.0), .04), 'gold', at=(x, y, 1.9), flat=True, shade=.1)


def water_tower(m):
    for x in (-1, 1):
        for y in (-1, 1):
            m.add(tube([(1.25 * x, 1.25 * y, 0), (.95 * x, .95 * y, 3.6)], .12, 4), 'trunk')
    m.add(lathe([(1.7, 3.4), (1.7, 5.6)], 9), 'wall', flat=True)
    m.add(lathe([(1.95, 5.6), (0, 6.9)], 9), 'roof', flat=True)


def skyscraper(wide, high, rows):
    def part(m):
        m.add(box((wide, wide, high), .08), 'wall', at=(0, 0, high / 2), flat=True)
        m.add(box((wide * .6, wide * .6, .9), .06), 'roof', at=(0, 0, high + .4), flat=True)
        for k in range(rows):
            m.add(box((wide * .80, wide + .10, .55), .02), 'pane', at=(0, 0, 1.6 + k * (high - 2.2) / rows), flat=True, shade=.12)
            m.add(box((wide + .10, wide * .80, .55), .02), 'pane', at=(0, 0, 1.6 + k * (high - 2.2) / rows), flat=True, shade=.12)
    return part


def car(m):
    m.add(box((1.9, 4.0, .85), .16), 'roof', at=(0, 0, .80), flat=True)
    m.add(box((1.6, 2.0, .75), .20), 'pane', at=(0, .2, 1.5), flat=True)
    m.add(box((1.5, 1.7, .18), .04), 'roof', at=(0, .2, 1.92), flat=True, shade=.05)
    for x in (-.92, .92):
        for y in (-1.25, 1.25):
            m.add(lathe([(.44, -.13), (.44, .13)], 8), 'ink', at=(x, y, .44), rot=(0, 90, 0))


def lamp(m):
    m.add(lathe([(.3, 0), (.1, .4), (.09, 4.6)], 6), 'ink')
    m.add(tube([(0, 0, 4.5), (-.3, 0, 5.0), (-1.1, 0, 5.0)], .08, 4), 'ink')
    m.add(lathe([(.36, -.1), (.2, .22)], 6), 'gold', at=(-1.15, 0, 4.8), shade=.3)


def totem(m):
    for k, colour in enumerate(('roof', 'gold', 'wall')):
        m.add(box((1.5, 1.4, 1.5), .14), colour, at=(0, 0, .8 + 1.5 * k), flat=True)
        for x in (-.36, .36):
            for y in (-.70, .70):
                m.add(box((.36, .14, .32), .03), 'white', at=(x, y, 1.0 + 1.5 * k), flat=True, shade=.15)
    m.add(plate([(-2.1, .7), (-.5, 0), (.5, 0), (2.1, .7), (1.3, .9), (0, .45), (-1.3, .9)], .35), 'gold', at=(0, 0, 3.9), flat=True, shade=.08)


def floating_island(m):
    m.add(lathe([(0, 2.2), (1.5, 3.6), (2.6, 4.6)], 8), 'rock', flat=True)
    m.add(lathe([(2.75, 4.5), (2.5, 5.0), (1.5, 5.15)], 8), 'leaf', flat=True)
    m.add(lathe([(.55, 5.0), (.45, 7.2), (.8, 7.3), (0, 9.0)], 7), 'roof', flat=True, shade=.08)


def neon_tower(wide, high):
    def part(m):
        m.add(box((wide, wide, high), .10), 'wall', at=(0, 0, high / 2), flat=True)
        for k in range(4):
            m.add(box((wide + .12, wide + .12, .20), .03), 'neon' if k % 2 else 'neon2', at=(0, 0, high * (.2 + .23 * k)), flat=True, shade=.25)
        for x in (-1, 1):
            m.add(box((.16, .16, high), .02), 'neon2', at=(x * wide * .5, -wide * .5, high / 2), flat=True, shade=.25)
        m.add(tube([(0, 0, high), (0, 0, high + 2.4)], .07, 4), 'neon', shade=.25)
    return part


def neon_sign(m):
    m.add(tube([(0, 0, 0), (0, 0, 3.2)], .16, 5), 'wall')
    m.add(box((3.4, .4, 2.2), .08), 'wall', at=(0, 0, 4.1), flat=True)
    for y in (-.22, .22):
        m.add(box((3.0, .08, .16), .02), 'neon', at=(0, y, 4.9), flat=True, shade=.3)
        m.add(box((3.0, .08, .16), .02), 'neon', at=(0, y, 3.3), flat=True, shade=.3)
        m.add(plate(star(5, .66, .30), .10), 'neon2', at=(0, y, 4.1), flat=True, shade=.3)


def rocket(m):
    m.add(lathe([(.6, .9), (1.15, 2.4), (1.1, 4.6), (.6, 6.4)], 9), 'white', flat=True)
    m.add(lathe([(.66, 6.2), (0, 7.9)], 9), 'roof', flat=True)
    for a in (0, 120, 240):
        m.add(plate([(.7, 2.6), (.8, 1.4), (2.0, 0), (2.0, 1.4)], .22), 'roof', rot=(0, 0, a + 30), flat=True)
    for y in (-1.05, 1.05):
        m.add(lathe([(.5, -.12), (.5, .12)], 9), 'pane', at=(0, y, 4.3), rot=(90, 0, 0), flat=True, shade=.2)


def planet(m):
    m.add(blob((4.4, 4.4, 4.4), 2, 6), 'roof', at=(0, 0, 4.8), flat=True)
    m.add(lathe([(2.7, -.10), (3.9, 0), (2.7, .10)], 14), 'gold', at=(0, 0, 4.8), rot=(18, 14, 0), flat=True, shade=.1)


def dome(m):
    m.add(lathe([(3.0, 0), (2.9, .7)], 10), 'white', flat=True)
    m.add(lathe([(2.7, .6), (2.3, 1.9), (1.3, 2.8), (0, 3.1)], 10), 'pane', flat=True, shade=.1)
    m.add(box((1.3, 1.5, 1.5), .12), 'roof', at=(0, -2.8, .75), flat=True)


def church(m):
    m.add(box((5.0, 5.0, 4.0), .08), 'wall', at=(0, 0, 2), flat=True)
    m.add(lathe([(2.3, 4.0), (2.3, 5.2)], 8), 'wall', flat=True, shade=.05)
    m.add(lathe([(2.6, 5.1), (2.3, 6.6), (1.3, 7.8), (.4, 8.3)], 8), 'roof', flat=True)
    m.add(lathe([(.42, 8.2), (.42, 9.0), (0, 9.8)], 6), 'white', flat=True)
    for x in (-1.5, 0, 1.5):
        for y in (-2.5, 2.5):
            m.add(box((.75, .14, 1.9), .05), 'ink', at=(x, y, 1.9), flat=True, shade=.1)


def fountain(m):
    m.add(lathe([(2.2, 0), (2.2, .8), (1.9, .8)], 10), 'stone', flat=True)
    m.add(lathe([(1.95, .62), (1.95, .68)], 10), 'pane', flat=True, shade=.15)
    m.add(lathe([(.35, .6), (.25, 1.9), (1.1, 2.3), (1.0, 2.4)], 8), 'stone', flat=True)
    m.add(lathe([(.14, 2.3), (.34, 3.2), (0, 3.6)], 6), 'pane', flat=True, shade=.3)


def on_island(part, wide=3.2, colour='sand'):
    def both(m):
        island(m, wide, colour)
        start = len(m.verts)
        part(m)
        for vertex in m.verts[start:]:
            vertex.z += .45
    return both


def group(*parts):
    """Several plants or rocks: (function, x, y, size)."""
    def part(m):
        for make, x, y, size in parts:
            make(m, x, y, size)
    return part


# ---------------------------------------------------------------- model table

# Per era: colours, road, fence, ground and roadside scenery. sky is (top, bottom, fog).
WORLDS = {
    'prehistoric': dict(
        colours=dict(road='#f0d49a', mark='#d8b273', fence='#ffffff', fence2='#ff9a3d', ground='#7fd24a', patch='#98e05e', leaf='#2fae4e', rock='#8d86a8', lava='#ff6a1a', bone='#fff3d6'),
        sky=('#4fb8ff', '#c9f2ff', '#bdf0d8'), road=[base, footprints], fence=tusks, ground=MEADOW,
        things=[group((palm, 0, 0, 1.25), (rock, -1.6, -.4, .5)), volcano, ribs, group((rock, 0, 0, 1.3), (rock, 1.9, -.5, .7)), group((palm, -.6, 0, .9), (palm, 1.4, 1.0, 1.15))]),
    'egypt': dict(
        colours=dict(road='#c99a58', mark='#e6bd78', fence='#2f8ff0', fence2='#fff0cf', ground='#fad27c', patch='#ffe4a4', leaf='#3fb55a', stone='#efc06a', roof='#2f8ff0', inlay='#2f8ff0'),
        sky=('#4fc0ff', '#fff0c4', '#ffe6ac'), road=[base, sandstone], fence=OBELISKS, ground=MEADOW,
        things=[pyramid(), obelisk, group((palm, 0, 0, 1.2), (palm, 1.8, .8, .85)), columns]),
    'spartan': dict(
        colours=dict(road='#f2ece0', mark='#dfe0e6', fence='#ffffff', fence2='#e8503f', ground='#3fb4f5', patch='#7fd2ff', sand='#f5dfa8', leaf='#4a9a4e', stone='#ffffff', wall='#ffe6c2', roof='#f0803f', rock='#d9cdb8', inlay='#2f7fd8'),
        sky=('#3a9cff', '#bfeaff', '#bfeaff'), road=[base, meander], fence=PILLARS, ground=WAVES,
        things=[on_island(temple, 6.2), on_island(columns, 4.6), on_island(group((cypress, -.8, 0, 1), (cypress, 1.0, .4, .75)), 2.8), group((rock, 0, 0, 1.2), (rock, 1.8, -.4, .6))]),
    'medieval': dict(
        colours=dict(road='#a9a6b4', mark='#cfc9c8', fence='#c3c8dc', fence2='#e8485a', ground='#3fb8ff', patch='#86d8ff', sand='#f7e3ae', leaf='#34b06a', wall='#d5dcf0', roof='#e8485a'),
        sky=('#3fb0ff', '#c4f0ff', '#b9ecff'), road=[base, paving], fence=battlements, ground=WAVES,
        things=[on_island(group((pine, 0, 0, 1.2),), 2.8), on_island(group((pine, -1.1, .2, 1.0), (pine, 1.2, -.3, .75)), 3.4), on_island(tower(), 3.2), on_island(tent, 3.6), on_island(windmill, 3.4)]),
    'pirates': dict(
        colours=dict(road='#b07a4c', mark='#f0c78f', fence='#fff0cf', fence2='#e8503f', ground='#1fc4d8', patch='#7ff0ee', sand='#ffe9a8', leaf='#3fbf4a', rock='#9a90b5', bone='#fff6e0', roof='#e8404f'),
        sky=('#2fa8f5', '#c8fbff', '#b4f5f2'), road=[base, planks], fence=ropes, ground=WAVES,
        things=[on_island(group((palm, -.5, 0, 1.2),), 2.8), ship(), on_island(skull_rock, 4.0), on_island(group((palm, -1.0, 0, .9), (palm, .8, .6, 1.2)), 3.4)]),
    'renaissance': dict(
        colours=dict(road='#f7dcc0', mark='#e8b898', fence='#4fae52', fence2='#7fd060', ground='#a9d860', patch='#bfe878', leaf='#3f9a52', wall='#fff0d0', roof='#ef7a45', stone='#f3e6d2', pane='#5fd0ff', inlay='#d9805a'),
        sky=('#5fb4ff', '#ffe9cf', '#fbe8cf'), road=[base, diamonds], fence=hedge, ground=MEADOW,
        things=[church, house(4.2, 4.0, 4.6, 1.8, 2), group((cypress, -.8, 0, 1.1), (cypress, 1.0, .4, .8)), fountain]),
    'viking': dict(
        colours=dict(road='#9cc8f0', mark='#bfdef8', fence='#b5713c', fence2='#3f8ff0', ground='#5fb2e8', patch='#d8f4ff', sand='#ffffff', leaf='#4a9ab0', wall='#b5713c', roof='#e8504a', rock='#8fa0c4'),
        sky=('#6fb8f5', '#eaf8ff', '#e0f2ff'), road=[base, ice_floes], fence=shields, ground=WAVES,
        things=[on_island(group((pine, 0, 0, 1.25),), 2.9), ship(True), on_island(house(4.6, 5.0, 1.8, 3.2), 4.4), on_island(group((pine, -1.1, .2, 1.0), (rock, 1.2, -.3, .8)), 3.2)]),
    'samurai': dict(
        colours=dict(road='#d9d2c4', mark='#b4b4bc', fence='#e8503f', fence2='#4a3f5a', ground='#8fd67a', patch='#ffb8d8', leaf='#ff8fc4', wall='#fff6e6', roof='#e2473f', stone='#b8bfd0'),
        sky=('#7fc4ff', '#ffe2f0', '#ffe0ee'), road=[base, petals], fence=LANTERNS, ground=MEADOW,
        things=[group((round_tree, 0, 0, 1.25),), torii, pagoda, lantern, group((round_tree, -1.2, 0, .9), (round_tree, 1.5, .6, 1.1))]),
    'cowboy': dict(
        colours=dict(road='#f2c48a', mark='#c9925c', fence='#a8643a', fence2='#d08a50', ground='#f0934a', patch='#f8a860', leaf='#3fa856', bloom='#ff5a8a', rock='#d9603a', rock2='#f08a4a', wall='#d99a5a', roof='#4f8ac9', inlay='#9a8f98'),
        sky=('#4fb0f5', '#ffe0b4', '#ffd2a0'), road=[base, railway], fence=posts, ground=MEADOW,
        things=[group((cactus, 0, 0, 1.2),), mesa, saloon, water_tower, group((cactus, -.9, 0, .85), (rock, 1.2, 0, .8))]),
    'modern': dict(
        colours=dict(road='#7f88a8', mark='#ffffff', fence='#ffffff', fence2='#ff5a5a', ground='#8fd070', patch='#a5b0c8', leaf='#3fae56', wall='#5f9af0', roof='#ff8a3d', pane='#c9f0ff', inlay='#ffd75a'),
        sky=('#4fa8ff', '#dcf2ff', '#d2ecff'), road=[base, highway], fence=bumpers, ground=STREETS,
        things=[skyscraper(4.6, 13, 6), skyscraper(5.4, 8.5, 4), group((round_tree, 0, 0, 1.1),), car, lamp]),
    'mafia': dict(
        colours=dict(road='#8f8ab0', mark='#ffd75a', fence='#5f5a88', fence2='#3f3a66', ground='#4f4a80', patch='#5f5a98', leaf='#3f8f8a', wall='#b5584f', roof='#34305a', pane='#ffe08a', inlay='#a9a4c4'),
        sky=('#3a3580', '#ff9a8a', '#a86a98'), road=[base, avenue], fence=STREET_LAMPS, ground=STREETS,
        things=[skyscraper(5.0, 9.5, 4), house(5.0, 4.4, 5.6, 1.4, 2), car, lamp]),
    'maya': dict(
        colours=dict(road='#dcd6b0', mark='#c4bb88', fence='#8fae5a', fence2='#ff9a2e', ground='#2f9a5a', patch='#3fb56c', leaf='#1f8a4a', stone='#d8cf9a', roof='#f0704a', wall='#2fb0a8', rock='#9aa888', inlay='#5fc0a8'),
        sky=('#3fb8d8', '#d8ffd8', '#b0ecc0'), road=[base, glyphs], fence=TORCHES, ground=MEADOW,
        things=[pyramid(9.5, 6.0, 4), totem, group((palm, 0, 0, 1.3), (palm, 1.8, .9, .9)), group((round_tree, 0, 0, 1.3),)]),
    'magic': dict(
        colours=dict(road='#cfb8f6', mark='#bb9fee', fence='#ffffff', fence2='#b06aff', ground='#8a7af0', patch='#a898ff', leaf='#5fe0b0', cap='#ff6ab4', crystal='#ffb8f4', rock='#7a68c8', wall='#f0e6ff', roof='#ff8ad0', inlay='#fff0a0'),
        sky=('#6a5af5', '#ffc8f5', '#e0b8ff'), road=[base, runes], fence=CRYSTALS, ground=MEADOW,
        things=[group((mushroom, 0, 0, 1.5), (mushroom, 1.9, -.5, .8)), group((crystals, 0, 0, 1.2),), floating_island, tower(1.3, 7.0)]),
    'cyberpunk': dict(
        colours=dict(road='#7472b8', mark='#2ff3ff', fence='#2a2756', fence2='#ff5ad8', ground='#2a2760', patch='#343078', wall='#47448a', neon='#2ff3ff', neon2='#ff5ad8', roof='#ff5ad8', pane='#2ff3ff'),
        sky=('#1f1a58', '#ff6ad0', '#6a3fa8'), road=[base, neon], fence=BEACONS, ground=STREETS,
        things=[neon_tower(4.6, 13), neon_tower(5.6, 8), neon_sign, car]),
    'space': dict(
        colours=dict(road='#525c94', mark='#7480b8', fence='#ffffff', fence2='#2ff3ff', ground='#5a4aa8', patch='#6c5cc0', rock='#8878d8', roof='#ff7a4a', pane='#5fe8ff', crystal='#7affc8', inlay='#ffc62e'),
        sky=('#1a1550', '#8a6af0', '#6a55c0'), road=[base, deck], fence=BEACONS, ground=MEADOW,
        things=[rocket, planet, dome, group((rock, 0, 0, 1.4), (rock, 2.0, -.4, .7)), group((crystals, 0, 0, 1.0),)]),
}

def gate_poles(sides, *pieces):
    """Both posts of an upgrade gate, which they cover. The ornament on top is a stack of (colour, lathe profile)."""
    def part(m):
        for x in (-2.08, 2.08):
            m.add(lathe([(.34, 0), (.34, .25), (.2, .4), (.2, 2.5)], sides), 'fence', at=(x, 0, 0), shade=.1, flat=True)
            for colour, profile in pieces:
                m.add(lathe(profile, sides), colour, at=(x, 0, 2.5), shade=.14, flat=True)
    return part


STAKES = gate_poles(5, ('fence2', [(.2, 0), (.33, .1), (.33, .5)]), ('fence', [(.28, .5), (0, 1.1)]))
SPIRES = gate_poles(4, ('fence2', [(.44, 0), (.38, .55)]), ('gold', [(.42, .55), (0, 1.05)]))
URNS = gate_poles(8, ('fence', [(.2, 0), (.38, .15)]), ('fence2', [(.24, .15), (.36, .45), (.16, .7), (.28, .85)]))
TURRETS = gate_poles(6, ('fence', [(.2, -.1), (.36, .1), (.36, .5)]), ('fence2', [(.44, .5), (0, 1.15)]))
LAMPS = gate_poles(6, ('gold', [(.2, 0), (.34, .2), (.34, .45), (.2, .62)]), ('fence2', [(.46, .6), (0, .9)]))
GEMS = gate_poles(5, ('fence2', [(.16, -.1), (.4, .35), (0, 1.1)]))
GATE_POLES = dict(prehistoric=STAKES, egypt=SPIRES, spartan=URNS, medieval=TURRETS, pirates=LAMPS, renaissance=URNS, viking=STAKES, samurai=LAMPS,
                  cowboy=STAKES, modern=TURRETS, mafia=LAMPS, maya=SPIRES, magic=GEMS, cyberpunk=GEMS, space=GEMS)

SCENERY = {}
for _world, _row in WORLDS.items():
    SCENERY |= {f'{_world}_road': (_world, _row['road']), f'{_world}_fence': (_world, [_row['fence']]), f'{_world}_ground': (_world, [_row['ground']])}
    SCENERY[f'{_world}_gate_poles'] = (_world, [GATE_POLES[_world]])
    SCENERY |= {f'{_world}_scenery_{k}': (_world, [thing]) for k, thing in enumerate(_row['things'], 1)}


MODELS = list(SCENERY)
DETAIL, TRIANGLES = 1, 500


def face_player(model):
    for vertex in model.verts:
        vertex.x, vertex.y = -vertex.x, -vertex.y


def build(name):
    world, parts = SCENERY[name]
    model = Model(name, COMMON | WORLDS[world]['colours'])
    for part in parts:
        part(model)
    if '_scenery_' in name:
        face_player(model)
    return [model.build()]
