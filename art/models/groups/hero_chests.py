"""The hero's chests: whole for their icons, and as a base and a lid for the opening. A lid's origin is its hinge."""
import math

from mathutils import Vector

from meshkit import Model, blob, box, lathe, plate, star, tube

WIDTH, DEPTH, HEIGHT, WALL = 1.06, .72, .52, .07
HINGE = Vector((0, DEPTH / 2, HEIGHT))
COLOURS = {'ink': '#2a2233', 'light': '#fff6b8', 'gold': '#ffc21a'}
CHESTS = {
    'common': dict(body='#c9803f', lining='#7a4022', frame='#7f95c9'),
    'rare': dict(body='#8a3df5', lining='#e0357f', frame='#ffc21a', gem='#2ff3ff', feather='#ffffff'),
}


def arch(radius, rise, sides):
    """The lid's cross-section."""
    return [(radius * math.cos(math.pi * k / sides), rise * math.sin(math.pi * k / sides)) for k in range(sides + 1)]


def rim(m, z, height, out=.03):
    for side in (-1, 1):
        m.add(box((WIDTH + 2 * out, WALL + out, height), .02), 'frame', at=(0, side * (DEPTH - WALL + out) / 2, z), shade=.1, flat=True)
        m.add(box((WALL + out, DEPTH - 2 * WALL + .04, height - .004), .002), 'frame', at=(side * (WIDTH - WALL + out) / 2, 0, z), shade=.1, flat=True)


def rivet(m, at, colour):
    m.add(blob((.06, .05, .06), 2, 3), colour, at=at, shade=.25, mirror=True)


def jewel(m, at, size):
    m.add(lathe([(size, 0), (size * .6, size * .55), (0, size * .55)], 6), 'gem', at=at, rot=(90, 0, 0), shade=.25, flat=True)


def base(m, kind):
    for row in range(3):
        place = dict(shade=.16 - .05 * (row % 2), flat=True)
        z = .11 + .135 * row
        for side in (-1, 1):
            m.add(box((WIDTH, WALL, .135), .018 if kind == 'common' else .002), 'body', at=(0, side * (DEPTH - WALL) / 2, z), **place)
            m.add(box((WALL, DEPTH - .01, .128 if kind == 'common' else .135), .002), 'body', at=(side * (WIDTH - WALL) / 2, 0, z), **place)
    m.add(box((WIDTH - WALL, DEPTH - WALL, .06), .01), 'light', at=(0, 0, HEIGHT - .07), shade=.8, flat=True)
    rim(m, .05, .10)
    rim(m, HEIGHT - .04, .08)
    for y in (-1, 1):
        m.add(box((.14, .14, HEIGHT - .02), .025), 'frame', at=(WIDTH / 2 - .03, y * (DEPTH / 2 - .03), HEIGHT / 2), shade=.16, flat=True, mirror=True)
    for z in (.14, .36):
        rivet(m, (WIDTH / 2 - .03, -DEPTH / 2 - .04, z), 'gold' if kind == 'common' else 'gem')
    if kind == 'common':
        m.add(plate([(-.13, .14), (-.13, -.06), (0, -.16), (.13, -.06), (.13, .14)], .08, .02), 'gold', at=(0, -DEPTH / 2 - .04, .36), shade=.15, flat=True)
        m.add(blob((.075, .04, .075), 2, 4), 'ink', at=(0, -DEPTH / 2 - .075, .38))
        m.add(box((.035, .04, .10), .005), 'ink', at=(0, -DEPTH / 2 - .07, .325))
        return
    m.add(plate(star(8, .22, .165), .08, .02), 'gold', at=(0, -DEPTH / 2 - .04, .31), shade=.2, flat=True)
    jewel(m, (0, -DEPTH / 2 - .075, .31), .125)
    for k in range(3):
        m.add(blob((.15, .07, .46 - .08 * k), 2.3, 5, taper=-.2), 'feather', at=(WIDTH / 2 + .15 + .02 * k, .0, .47 - .10 * k), rot=(0, 38 + 24 * k, 0), shade=.25, mirror=True)


def lid(m, kind):
    sides, rise = (7, .32) if kind == 'common' else (4, .34)
    across = dict(rot=(0, 0, 90), flat=True)
    m.add(plate(arch(DEPTH / 2, rise, sides), WIDTH), 'body', at=(0, 0, HEIGHT + .05), shade=.14, **across)
    m.add(box((WIDTH - WALL, DEPTH - WALL, .03), .005), 'lining', at=(0, 0, HEIGHT + .04), shade=.25, flat=True)
    rim(m, HEIGHT + .045, .08)
    m.add(plate(arch(DEPTH / 2 + .04, rise + .04, sides), .14, .015), 'frame', at=(WIDTH / 2 - .03, 0, HEIGHT + .05), shade=.14, mirror=True, **across)
    m.add(plate(arch(DEPTH / 2 - .07, rise - .08, sides), .15), 'body', at=(WIDTH / 2 - .025, 0, HEIGHT + .09), shade=.1, mirror=True, **across)
    m.add(plate(arch(DEPTH / 2 + .03, rise + .03, sides), .15, .015), 'frame', at=(0, 0, HEIGHT + .05), shade=.14, **across)
    m.add(box((.17, .08, .15), .025), 'gold', at=(0, -DEPTH / 2 - .05, HEIGHT + .07), shade=.2, flat=True)
    rivet(m, (WIDTH / 2 - .03, -DEPTH / 2 - .005, HEIGHT + .16), 'gold' if kind == 'common' else 'gem')
    if kind == 'common':
        for x, z in arch(DEPTH / 2, rise, sides)[1:-1]:
            m.add(tube([(-WIDTH / 2 + .05, x, 0), (WIDTH / 2 - .05, x, 0)], .008, 4), 'lining', at=(0, 0, HEIGHT + .05 + z))
        return
    crown = [(-.17, 0), (.17, 0), (.23, .20), (.10, .11), (0, .25), (-.10, .11), (-.23, .20)]
    m.add(plate(crown, .09, .012), 'gold', at=(0, 0, HEIGHT + rise + .04), shade=.2, flat=True)
    jewel(m, (0, -.04, HEIGHT + rise + .14), .05)


PARTS = {'': (base, lid), '_base': (base,), '_lid': (lid,)}
MODELS = [f'chest_{kind}{part}' for kind in CHESTS for part in PARTS]
DETAIL, TRIANGLES = 1, 0
LODS = False


def build(name):
    kind = name.split('_')[1]
    model = Model(name, COLOURS | CHESTS[kind])
    for part in PARTS[name.removeprefix(f'chest_{kind}')]:
        part(model, kind)
    if name.endswith('_lid'):
        model.verts = [vertex - HINGE for vertex in model.verts]
    return [model.build()]
