"""Static props shown on screens: chest, egg and mine bricks."""
import math

from meshkit import Model, blob, lathe, tube

COMMON = {'white': '#ffffff', 'ink': '#2a2233', 'gold': '#ffc21a', 'wood': '#b87540', 'stone': '#aab4cf', 'metal': '#8c9abf'}


def chest(m):
    m.add(blob((.90, .62, .44), 6, 4), 'wood', at=(0, 0, .24))
    m.add(tube([(-.40, 0, .46), (.40, 0, .46)], .29, 12), 'wood', shade=.06)
    for x in (-.30, .30):
        m.add(blob((.13, .68, .48), 6, 4), 'gold', at=(x, 0, .25))
        m.add(tube([(x - .045, 0, .46), (x + .045, 0, .46)], .32, 12), 'gold', shade=.05)
    m.add(blob((.94, .66, .07), 6, 4), 'gold', at=(0, 0, .45))
    m.add(blob((.20, .10, .24), 4, 4), 'gold', at=(0, -.33, .42), shade=.15)
    m.add(blob((.06, .05, .10), 2.5, 3), 'ink', at=(0, -.375, .41))


def egg(m):
    m.add(lathe([(0, 0), (.17, .03), (.28, .14), (.33, .30), (.29, .48), (.19, .63), (.09, .70), (0, .72)], 14), 'main')
    for a, z, r in ((0, .30, .10), (70, .50, .08), (150, .25, .11), (220, .48, .09), (290, .20, .09), (310, .52, .06)):
        far = .29 if z < .4 else .235
        m.add(blob((r * 2, r * 2, r * 2), 2, 4), 'accent', at=(far * math.sin(math.radians(a)) * .86, -far * math.cos(math.radians(a)) * .86, z), shade=.1)


LUMPS = ((-.27, .24, .13), (.24, .30, .09), (.30, -.14, .14), (-.12, -.28, .11), (.02, .06, .12), (-.32, -.06, .08), (.10, -.36, .07))


def brick(ore=None):
    """Block of the mine, 1 wide, seen from the front."""
    def part(m):
        m.add(blob((1, .6, 1), 9, 8), 'main', at=(0, 0, .5), flat=True)
        m.add(blob((.84, .62, .84), 9, 8), 'main', at=(0, 0, .5), shade=.12, flat=True)
        for k, (x, z, r) in enumerate(LUMPS):
            if ore is None:
                m.add(blob((r * 2, .10, r * 1.6), 3, 4), 'accent', at=(x, -.31, .5 + z), rot=(0, 25 * k, 0), shade=.04)
            elif k < 5:
                m.add(lathe([(0, -r * 1.2), (r * 1.25, 0), (r * .8, r * .7), (0, r * .8)], 6), ore, at=(x, -.33, .5 + z), rot=(25, 50 * k - 60, 0), shade=.16, flat=True)
    return part


PROPS = {
    'chest': ([chest], {}),
    'egg': ([egg], dict(main='#fff3d6', accent='#9b6bff')),
}
GROUND = {'soil': dict(main='#b36f38', accent='#8f5230'), 'stone': dict(main='#68779f', accent='#505d84')}
ORES = {'coal': '#3b3852', 'ruby': '#ff3d68', 'diamond': '#2fd0ff'}
for _ground, _colours in GROUND.items():
    PROPS[f'brick_{_ground}'] = ([brick()], _colours)
    for _ore, _colour in ORES.items():
        PROPS[f'brick_{_ground}_{_ore}'] = ([brick(_ore)], _colours | {_ore: _colour})


MODELS = list(PROPS)
DETAIL, TRIANGLES = 0.8, 900
LODS = False


def build(name):
    parts, colours = PROPS[name]
    model = Model(name, COMMON | colours)
    for part in parts:
        part(model)
    return [model.build()]
