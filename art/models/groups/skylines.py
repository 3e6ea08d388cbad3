"""Each era's skyline: landmarks, hills and sky ornaments on the horizon.

The run camera sees 35 to each side and up to a height of 25; the game fades the lowest 12 into the fog.
"""
import math

from mathutils import Vector

import scenery as s
from meshkit import Model, blob, lathe, plate, star, tube


def at(part, x, size, y=0, z=0):
    def placed(m):
        start = len(m.verts)
        part(m)
        m.verts[start:] = [vertex * size + Vector((x, y, z)) for vertex in m.verts[start:]]
    return placed


def disc(radius, count=18):
    return [(radius * math.cos(2 * math.pi * k / count), radius * math.sin(2 * math.pi * k / count)) for k in range(count)]


def sun(x, z, radius):
    return lambda m: m.add(plate(disc(radius), .1), 'sun', at=(x, 22, z), shade=.25, flat=True)


def clouds(m):
    for x, z, size in ((-24, 21, 1.2), (-4, 23.5, .8), (15, 20, 1), (33, 23, 1.1)):
        for k, (dx, radius) in enumerate(((-2.6, 1.7), (0, 2.6), (2.8, 1.9))):
            outline = [(a * 1.25, max(b, -.2)) for a, b in disc(radius * size, 14) if b > -radius * size * .5]
            m.add(plate(outline, .1), 'white', at=(x + dx * size, 18 + k * .3, z), shade=.3, flat=True)


def stars(m):
    for k in range(26):
        m.add(plate(star(4, .3 + .15 * (k % 3), .1), .05), 'white', at=(-38 + k * 3, 24, 21 + 6 * math.sin(k * 2.3)), shade=.3, flat=True)


def peaks(snow=False):
    def part(m):
        for x, high in ((-42, 15), (-29, 19), (-15, 14), (2, 11), (17, 16), (30, 20), (44, 14)):
            m.add(lathe([(high * .8, 0), (high * .24, high * .7)], 5), 'far', at=(x, 12, 0), scale=(1, .3, 1), flat=True)
            m.add(lathe([(high * .24, high * .7), (0, high)], 5), 'white' if snow else 'far', at=(x, 12, 0), scale=(1, .3, 1), flat=True, shade=.06)
    return part


def hills(m):
    for k, (x, high) in enumerate(((-38, 11), (-18, 9), (3, 7), (22, 10), (42, 12))):
        m.add(plate([(17 * math.cos(math.pi * j / 10), high * math.sin(math.pi * j / 10)) for j in range(11)], .2), 'far', at=(x, 12 + k % 2, 0), shade=.05 * (k % 2), flat=True)


def city(m):
    for k in range(19):
        high = 12 + 5 * math.sin(k * 2.1) + abs(k - 9) * .5
        m.add(plate([(-2.2, 0), (2.2, 0), (2.2, high), (-2.2, high)], .2), 'far', at=(-42 + k * 4.7, 12 + k % 2, 0), shade=.06 * (k % 2), flat=True)


def dinosaur(m):
    m.add(tube([(-5, 0, 1.6), (-2.4, 0, 2.6), (0, 0, 3), (1.8, 0, 3.6), (2.6, 0, 6), (3, 0, 7.6), (4, 0, 7.7)], [.1, .7, 1.5, .9, .5, .45, .4], 6), 'leaf')
    for x in (-1, 1):
        m.add(tube([(x, 0, 0), (x, 0, 2.6)], .55, 5), 'leaf')


def smoke(m):
    for x, z, size in ((0, 7.8, 1.6), (.8, 8.8, 2.1), (2.2, 9.6, 2.5)):
        m.add(blob((size * 1.3, size, size), 2, 3), 'white', at=(x, 0, z), shade=-.08)


def castle(m):
    m.add(plate([(-5, 0), (5, 0), (5, 5), (-5, 5)], 1), 'wall', flat=True)
    for x, size in ((-5, .8), (-2.4, 1.0), (0, 1.3), (2.4, 1.0), (5, .8)):
        at(s.tower(), x, size)(m)


def snowy_cone(m):
    m.add(lathe([(13, 0), (6, 4), (2.8, 7)], 9), 'far', scale=(1, .3, 1), flat=True)
    m.add(lathe([(2.8, 7), (1, 9.3)], 9), 'white', scale=(1, .3, 1), flat=True, shade=.15)


def rainbow(m):
    for k, colour in enumerate(('cap', 'gold', 'leaf', 'crystal')):
        m.add(tube([((21 - k * 1.3) * math.cos(math.pi * j / 14), 16, (21 - k * 1.3) * math.sin(math.pi * j / 14)) for j in range(15)], .75, 4), colour, shade=.2)


def aurora(m):
    for z in (20, 22.5):
        m.add(tube([(x, 20, z + 1.6 * math.sin(x / 6 + z)) for x in range(-44, 45, 4)], .7, 4), 'sun', shade=.2)


# Per era: the colour of the distant layer, the colour of the sun, and the parts of the skyline.
SKYLINES = {
    'prehistoric': ('#6fb890', '#fff6b0', [hills, clouds, at(s.volcano, -11, 2.4, 4), at(smoke, -11, 2.4, 4), at(dinosaur, 13, 2.1), at(s.volcano, 31, 1.8, 4)]),
    'egypt': ('#f0c070', '#fff8c8', [hills, sun(9, 19, 4.5), at(s.pyramid(12), -9, 3, 6), at(s.pyramid(12), 16, 2.3), at(s.pyramid(12), -30, 1.9)]),
    'spartan': ('#8fb4d8', '#fff6b0', [peaks(), clouds, at(s.temple, 0, 2.7), at(s.columns, -24, 2.4), at(s.columns, 24, 2.4)]),
    'medieval': ('#7fc0a8', '#fff6b0', [hills, clouds, at(castle, 0, 1.7), at(s.windmill, -24, 1.9), at(s.tower(), 25, 1.5)]),
    'pirates': ('#58c0a8', '#fff6b0', [clouds, sun(-6, 17, 3.5), at(s.skull_rock, 9, 3.7), at(s.ship(), -15, 2.9), at(s.ship(), 29, 2.1)]),
    'renaissance': ('#a8c878', '#fff6b0', [hills, clouds, at(s.church, 0, 2.1), at(s.tower(1, 7), 11, 1.8), at(s.house(floors=2), -13, 2.4), at(s.house(), 23, 2.3), at(s.church, -27, 1.4)]),
    'viking': ('#7f9cd0', '#8affd0', [peaks(True), aurora, at(s.ship(True), -7, 2.5), at(s.house(4.6, 3, 1.8, 3.2), 14, 2.4)]),
    'samurai': ('#8f9cd8', '#ff6a5a', [sun(11, 18, 5), at(snowy_cone, -4, 2.2, 10), at(s.pagoda, 20, 2.1), at(s.torii, -23, 2.3)]),
    'cowboy': ('#e8905a', '#fff0a0', [hills, sun(1, 13, 6.5), at(s.mesa, -15, 2.7), at(s.mesa, 17, 2.2), at(s.mesa, -33, 1.9), at(s.cactus, 29, 4)]),
    'modern': ('#94b8e8', '#fff6b0', [city, clouds, *(at(s.skyscraper(4.6, 13, 5), x, size) for x, size in ((-13, 1.3), (2, 1.6), (17, 1.2)))]),
    'mafia': ('#4a4078', '#fff6d8', [city, stars, sun(9, 20, 3.8), *(at(s.skyscraper(5, 9.5, 4), x, size) for x, size in ((-15, 1.6), (-3, 2.0), (20, 1.5)))]),
    'maya': ('#3fa878', '#fff6b0', [peaks(), clouds, at(s.pyramid(9.5, 6, 4), 0, 2.5), at(s.totem, -22, 2.8), at(s.totem, 22, 2.8)]),
    'magic': ('#9a80e8', '#fff6d8', [hills, stars, rainbow, at(s.tower(1.3, 7), 0, 1.6), at(s.floating_island, -24, 1.9, z=3), at(s.floating_island, 23, 1.6, z=5)]),
    'cyberpunk': ('#3a2f80', '#ffb45a', [city, stars, sun(0, 16, 8), *(at(s.neon_tower(4.6, 13), x, size) for x, size in ((-22, 1.3), (-11, 1.5), (12, 1.4), (24, 1.2)))]),
    'space': ('#6a58b8', '#7fd8ff', [peaks(), stars, sun(-17, 21, 2), at(s.planet, 8, 2.9, 8, 3), at(s.rocket, -11, 2.2)]),
}

MODELS = [f'{era}_skyline' for era in SKYLINES]
DETAIL, TRIANGLES = 1, 2400
LODS = False


def build(name):
    era = name.removesuffix('_skyline')
    far, sun_colour, parts = SKYLINES[era]
    colours = {key: value for key, value in s.WORLDS[era]['colours'].items() if key not in ('road', 'mark', 'inlay', 'fence', 'fence2', 'ground', 'patch')}
    model = Model(name, s.COMMON | colours | dict(far=far, sun=sun_colour))
    for part in parts:
        part(model)
    s.face_player(model)
    return [model.build()]
