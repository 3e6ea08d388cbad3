"""The two halves of the cracked egg, and the pets' shot."""
import math

from meshkit import Model, blob, lathe

PALETTE = {'main': '#fff3d6', 'accent': '#9b6bff', 'core': '#ff6ad5', 'white': '#ffffff'}


def half(profile, teeth_direction, spots):
    def part(m):
        m.add(lathe(profile, 14), 'main')
        for k in range(7):
            a = 2 * math.pi * k / 7 + (teeth_direction > 0) * math.pi / 7
            m.add(lathe([(.10, 0), (0, .12)], 4), 'main', at=(.235 * math.sin(a), .235 * math.cos(a), .38), rot=(90 - 90 * teeth_direction, 0, 0), flat=True)
        for a, z, r, far in spots:
            m.add(blob((r * 2, r * 2, r * 2), 2, 4), 'accent', at=(far * math.sin(math.radians(a)), -far * math.cos(math.radians(a)), z), shade=.1)
    return part


def shot(m):
    m.add(blob((.30, .30, .30), 2, 4), 'core', shade=.3)
    for k in range(3):
        a = 2 * math.pi * k / 3
        m.add(blob((.11, .11, .11), 2, 2), 'white', at=(.22 * math.cos(a), 0, .22 * math.sin(a)), shade=.4)


PARTS = {
    'egg_bottom': half([(0, 0), (.17, .03), (.28, .14), (.33, .30), (.315, .38), (0, .38)], 1, ((0, .28, .10, .25), (150, .25, .11, .25), (290, .20, .09, .25))),
    'egg_top': half([(0, .38), (.315, .38), (.29, .48), (.19, .63), (.09, .70), (0, .72)], -1, ((70, .50, .08, .2), (220, .48, .09, .2), (310, .52, .06, .2))),
    'shot_pet': shot,
}
MODELS = list(PARTS)
DETAIL, TRIANGLES = 0.8, 900


def build(name):
    model = Model(name, PALETTE)
    PARTS[name](model)
    return [model.build()]
