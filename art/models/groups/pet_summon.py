"""The summon's egg, whole and cracked, and the pets' shot."""
import math

from meshkit import Model, blob, lathe

PALETTE = {'main': '#fff3d6', 'accent': '#9b6bff', 'paw': '#fff3d6', 'rim': '#3b2145'}
HEIGHT, CRACK = .74, .38
SPOTS = ((0, .27, .17), (50, .50, .12), (95, .22, .13), (150, .46, .14), (185, .20, .15), (235, .30, .11), (215, .55, .10), (290, .22, .14), (315, .50, .13))


def radius(z):
    t = 2 * z / HEIGHT - 1
    return .30 * math.sqrt(max(0, 1 - t * t)) * (1 - .16 * t)


def shell(low, high, teeth_direction=0):
    """The part of the egg between two heights; a cracked edge gets teeth."""
    def part(m):
        heights = [low + (high - low) * (1 - math.cos(math.pi * k / 20)) / 2 for k in range(21)]
        rings = [(radius(z), z) for z in heights]
        m.add(lathe([(0, low)] * (low > 0) + rings + [(0, high)] * (high < HEIGHT), 32), 'main')
        for k in range(9 if teeth_direction else 0):
            a = 2 * math.pi * (k + (teeth_direction > 0) / 2) / 9
            m.add(lathe([(.075, 0), (0, .10)], 4), 'main', at=(.22 * math.sin(a), .22 * math.cos(a), CRACK), rot=(90 - 90 * teeth_direction, 0, 0), flat=True)
        for a, z, size in SPOTS:
            if low < z < high:
                far, lean = radius(z) - .014, math.degrees(math.atan2(radius(z + .01) - radius(z - .01), .02))
                m.add(blob((size, .05, size), 2, 6), 'accent', at=(far * math.sin(math.radians(a)), -far * math.cos(math.radians(a)), z), rot=(lean, 0, a), shade=.1)
    return part


def shot(m):
    """A paw print, which looks like nothing else on the road. The thin dark rim shows on light roads too."""
    pads = [((.34, .26), 0, (0, -.07))]
    for a in (-66, -23, 23, 66):
        pads.append(((.13, .17), a / 2, (.26 * math.sin(math.radians(a)), -.04 + .26 * math.cos(math.radians(a)))))
    for (width, height), lean, (x, z) in pads:
        for name, rim, depth in (('paw', 0, .14), ('rim', .07, .05)):
            m.add(blob((width + rim, depth, height + rim), 2, 3), name, at=(x, 0, z), rot=(0, lean, 0), shade=.2)


PARTS = {'egg_whole': shell(0, HEIGHT), 'egg_bottom': shell(0, CRACK, 1), 'egg_top': shell(CRACK, HEIGHT, -1), 'shot_pet': shot}
MODELS = list(PARTS)
DETAIL, TRIANGLES = 1, 0


def build(name):
    model = Model(name, PALETTE)
    PARTS[name](model)
    return [model.build()]
