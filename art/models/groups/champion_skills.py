"""What champions throw, grow and summon. Projectiles point away from the player, along -Y."""
from math import cos, pi, sin

from meshkit import Model, blob, box, brim, lathe, plate, star, tube

DETAIL, TRIANGLES = .8, 1400
FLAT, ALONG = (90, 0, 0), (90, 0, 0)        # lays a plate on the road; points a lathed shape forward


def axe(m):
    m.add(tube([(0, 0, -1), (0, 0, .9)], [.09, .09]), 'wood')
    blade = [(.05, .4), (.55, .05), (.85, .3), (.92, .6), (.85, .9), (.55, 1.15), (.05, .8)]
    m.add(plate(blade, .14, .05), 'steel', flat=True, mirror=True, shade=.2)
    m.add(blob((.34, .3, .5), 4), 'gold', at=(0, 0, .6))
    m.add(blob((.26, .26, .26), 2), 'gold', at=(0, 0, -1))


def axe_flat(m):
    m.add(tube([(0, .9, 0), (0, -.9, 0)], [.09, .09]), 'wood')
    blade = [(.05, .4), (.55, .05), (.85, .3), (.92, .6), (.85, .9), (.55, 1.15), (.05, .8)]
    m.add(plate(blade, .14, .05), 'steel', rot=FLAT, flat=True, mirror=True, shade=.2)
    m.add(blob((.34, .5, .3), 4), 'gold', at=(0, -.6, 0))
    for start in (0, pi):        # the swirl of air around it
        m.add(tube([(1.25 * cos(start + k * .38), 1.25 * sin(start + k * .38), 0) for k in range(7)], [.02 + .022 * k for k in range(7)], 5), 'sea', shade=.25)


def arrow(m):
    m.add(tube([(0, .9, 0), (0, -.6, 0)], [.08, .08]), 'ink', shade=.3)
    m.add(lathe([(0, 0), (.28, .08), (0, .6)], 6), 'vine', at=(0, -.5, 0), rot=ALONG, flat=True, shade=.3)
    m.add(blob((.5, .5, .06), 2), 'pink', at=(0, .8, 0), shade=.1)
    m.add(blob((.06, .5, .5), 2), 'pink', at=(0, .8, 0), shade=.1)


def fireball(m):
    m.add(blob((.95, .95, .95), 2, 5), 'gold', shade=.6)
    for k in range(8):
        turn = k * pi / 4
        m.add(blob((.46, .46, .46), 2, 3), 'flame', at=(.36 * cos(turn), .2 * (k % 3 - 1), .36 * sin(turn)), shade=.1)


def meteor(m):
    m.add(blob((1, 1, 1), 2.4, 2), 'violet', flat=True)
    for k in range(6):
        m.add(blob((.4, .4, .4), 2, 2), 'flame', at=(.36 * cos(k * 1.05), .25 * (k % 3 - 1), .36 * sin(k * 1.05)), shade=.5)


def vine(m):
    for arm in range(3):
        path = [((1 - .06 * k) * cos(arm * 2.1 + k * .7), (1 - .06 * k) * sin(arm * 2.1 + k * .7), k * .3) for k in range(9)]
        m.add(tube(path, [.24 - .02 * k for k in range(9)], 6), 'vine')
        for k in (2, 5):
            m.add(blob((.75, .4, .1), 2, 2), 'leaf', at=(path[k][0] * 1.3, path[k][1] * 1.3, path[k][2]), rot=(20, 0, arm * 120 + k * 40), shade=.2)
        m.add(plate(star(5, .34, .2), .1), 'pink', at=path[-1], rot=(60, 0, 0), shade=.3)


def leaf(m):
    m.add(plate([(0, -.7), (.4, -.25), (.35, .25), (0, .8), (-.35, .25), (-.4, -.25)], .08, .03), 'leaf', rot=FLAT, shade=.3)


def bandage(m):
    m.add(box((.5, 1.5, .08), .02), 'linen', shade=.4)
    m.add(box((.64, 1.5, .04), .01), 'wood', shade=-.3)
    m.add(box((.54, .2, .11), .02), 'teal', shade=.3)


def missile(m):
    m.add(lathe([(0, -.6), (.2, -.6), (.22, .3)], 8), 'white', rot=ALONG, shade=.2)
    m.add(lathe([(.23, .28), (.15, .55), (0, .78)], 8), 'flame', rot=ALONG)
    m.add(box((.85, .32, .06), .02), 'sea', at=(0, .48, 0))
    m.add(box((.06, .32, .85), .02), 'sea', at=(0, .48, 0))


def shark(m):
    m.add(tube([(0, -1.05, 0), (0, -.6, .02), (0, 0, .04), (0, .7, .02), (0, 1.15, .05)], [.17, .38, .44, .25, .1]), 'shark')
    m.add(blob((.62, 1.3, .4), 2), 'white', at=(0, -.4, -.2))
    m.add(plate([(-.3, 0), (.35, 0), (.35, .75)], .12, .03), 'shark', at=(0, 0, .35), rot=(0, 0, 90), shade=-.1)
    m.add(plate([(0, 0), (.5, -.45), (.3, .05), (.6, .7)], .1), 'shark', at=(0, 1.05, .05), rot=(0, 0, 90))
    m.add(blob((.8, .36, .09), 2, 3), 'shark', at=(.6, -.1, -.1), rot=(0, 15, 30), mirror=True)
    m.add(blob((.13, .13, .13), 2, 2), 'ink', at=(.26, -.78, .17), mirror=True)


def water(m):
    m.add(box((1, 1, .06), .005), 'sea', at=(0, -.5, 0), shade=.3)
    m.add(box((.05, 1, .12), .005), 'white', at=(.5, -.5, 0), mirror=True, shade=.4)
    for k in range(12):
        m.add(box((.22, .01, .1), .003), 'ice', at=(.3 * sin(k * 2.4), -.06 - k * .08, 0), shade=.4)


def ice(m):
    for x, y, height, lean in ((0, 0, 1.7, 25), (.35, .3, 1.1, 15), (-.35, .25, 1.2, 15), (0, .7, .8, 0)):
        m.add(lathe([(0, 0), (.28, .05), (.22, height * .6), (0, height)], 5), 'ice', at=(x, y, -.2), rot=(lean, x * 50, 0), flat=True, shade=.25)


def slug(m):
    m.add(plate(star(5, .55, .26), .14, .04), 'gold', flat=True, shade=.35)
    m.add(plate(star(5, .72, .38), .06), 'ink', flat=True)


def banknotes(m):
    m.add(box((.9, .5, .3), .03), 'vine', shade=.15)
    m.add(box((1, .6, .1), .02), 'ink')
    m.add(box((.22, .54, .34), .02), 'gold', shade=.3)


def cross(m):
    """Two sword cuts, facing the camera."""
    for turn in (40, -50):
        m.add(plate([(0, -1), (.09, 0), (0, 1), (-.09, 0)], .08), 'white', rot=(0, turn, 0), flat=True, shade=.6)
        m.add(plate([(0, -1.2), (.19, 0), (0, 1.2), (-.19, 0)], .03), 'pink', rot=(0, turn, 0), flat=True, shade=.2)


def reticle(m):
    for radius, colour in ((1, 'red'), (.45, 'white')):
        m.add(tube([(radius * cos(k * pi / 12), radius * sin(k * pi / 12), 0) for k in range(25)], [.04] * 25, 4), colour, shade=.4)
    for k in range(4):
        m.add(box((.5, .08, .04), .005), 'red', at=(.8 * cos(k * pi / 2), .8 * sin(k * pi / 2), 0), rot=(0, 0, k * 90), shade=.4)


def drone(m):
    m.add(blob((.7, .7, .55), 2), 'white', shade=.2)
    m.add(brim(.33, .62, 0, .08, 14), 'violet', shade=.2)
    m.add(blob((.34, .34, .34), 2, 3), 'pink', at=(0, -.28, 0), shade=.5)


PALETTE = {
    'wood': '#b87540', 'steel': '#cfe0f2', 'gold': '#ffcb2e', 'white': '#ffffff', 'leaf': '#6fdc4a', 'vine': '#2f9e44', 'flame': '#ff6a1f',
    'violet': '#7a4be0', 'pink': '#ff6ad5', 'linen': '#fff1cf', 'teal': '#22c7c0', 'sea': '#2aa7ff', 'shark': '#51709c', 'ink': '#2a1f48',
    'ice': '#aeeeff', 'red': '#ff2a4a',
}
SHAPES = {f'skill_{shape.__name__}': shape for shape in
          (axe, axe_flat, arrow, fireball, meteor, vine, leaf, bandage, missile, shark, water, ice, slug, banknotes, cross, reticle, drone)}
MODELS = list(SHAPES)


def build(name):
    model = Model(name, PALETTE)
    SHAPES[name](model)
    return [model.build()]
