"""Flying and floating pets. They share a skeleton and clips; each is a list of parts and a palette."""
import math

from meshkit import Model, animated, blob, lathe, plate, tube

FPS = 20

BONES = {
    'root': (None, (0, 0, 0), (0, .15, 0)),
    'body': ('root', (0, 0, .58), (0, -.10, .58)),
    'tail': ('body', (0, .05, .36), (0, .05, .12)),
    'wing.L': ('body', (.25, .06, .60), (.50, .06, .60)),
    'wing.R': ('body', (-.25, .06, .60), (-.50, .06, .60)),
}


def ball(m, size=(.64, .54, .60), z=.58):
    m.add(blob(size, 2.4, 7), 'coat', 'body', (0, 0, z))


def eyes(m, z=.64, y=-.25, apart=.13, size=1.0):
    m.add(blob((.13 * size, .05, .18 * size), 2.2, 4), 'ink', 'body', (apart, y, z), (0, 0, 12), mirror=True)
    for x in (apart + .018, -apart + .022):
        m.add(blob((.052 * size, .03, .062 * size), 2, 2), 'white', 'body', (x, y - .027, z + .035), shade=.4)


def smile(m, z=.51, y=-.265):
    m.add(tube([(-.06, y, z + .012), (0, y - .01, z - .016), (.06, y, z + .012)], .014, 5), 'ink', 'body')
    m.add(blob((.10, .03, .06), 2.2, 3), 'cheek', 'body', (.22, y + .04, z + .02), (0, 0, 35), shade=.05, mirror=True)


def owl(m):
    ball(m, (.66, .54, .72))
    m.add(blob((.44, .20, .40), 2.4, 5), 'belly', 'body', (0, -.20, .43), shade=.06)
    m.add(blob((.27, .10, .28), 2.2, 5), 'belly', 'body', (.135, -.235, .68), (0, 0, 14), shade=.12, mirror=True)
    eyes(m, .68, -.285, .125, 1.0)
    m.add(lathe([(.05, 0), (.035, .06), (0, .11)], 6), 'gold', 'body', (0, -.28, .61), (112, 0, 0), shade=.1)
    m.add(lathe([(.10, 0), (.07, .09), (0, .22)], 6), 'dark', 'body', (.21, -.06, .86), (0, 28, 0), scale=(1, .6, 1), mirror=True)
    m.add(blob((.12, .34, .44), 2.3, 5, taper=-.2), 'dark', 'wing.L', (.33, .04, .54), (0, -14, 0), mirror=True)
    m.add(blob((.13, .18, .07), 2.3, 3), 'gold', 'body', (.12, -.10, .22), mirror=True)


def bat_wing(m, colour='inner'):
    wing = [(.24, .06, .60), (.46, .08, .84), (.80, .12, .78), (.74, .12, .56), (.60, .11, .62), (.52, .10, .46), (.40, .09, .54), (.28, .07, .44)]
    count = len(wing)
    m.add(([*wing, *((x, y + .03, z) for x, y, z in wing)],
           [tuple(range(count)), tuple(reversed(range(count, 2 * count))),
            *((i, i + count, (i + 1) % count + count, (i + 1) % count) for i in range(count))]), colour, 'wing.L', shade=.1, flat=True, mirror=True)
    m.add(tube([(.22, .07, .58), (.46, .09, .86), (.81, .13, .79)], [.035, .035, .015], 6), 'coat', 'wing.L', mirror=True)


def bat(m):
    ball(m)
    bat_wing(m)
    eyes(m)
    smile(m)
    m.add(lathe([(.022, 0), (0, .07)], 5), 'white', 'body', (.045, -.28, .505), (180, 0, 0), shade=.3, mirror=True)
    for size, colour, y in ((1, 'coat', 0), (.62, 'inner', -.04)):
        m.add(lathe([(.13 * size, 0), (.11 * size, .10 * size), (0, .30 * size)], 7), colour, 'body', (.19, -.03 + y, .80), (-6, 24, 0), scale=(1, .6, 1), mirror=True)


def bee(m):
    m.add(blob((.58, .66, .54), 2.3, 7), 'coat', 'body', (0, .06, .56))
    for y, wide in ((.10, .292), (.25, .262)):
        m.add(lathe([(wide, -.045), (wide + .01, 0), (wide, .045)], 16), 'ink', 'body', (0, y, .56), (90, 0, 0), scale=(1, .93, 1))
    m.add(lathe([(.05, 0), (0, .16)], 6), 'ink', 'body', (0, .36, .55), (-90, 0, 0))
    m.add(blob((.42, .22, .05), 2.2, 5), 'wing', 'wing.L', (.30, .12, .90), (0, -38, 22), shade=.2, mirror=True)
    eyes(m, .62, -.225, .13)
    smile(m, .49, -.24)
    m.add(tube([(.09, -.14, .80), (.14, -.22, .95)], .016, 5), 'ink', 'body', mirror=True)
    m.add(blob((.08, .08, .08), 2, 3), 'ink', 'body', (.145, -.23, .98), mirror=True)


def ghost(m):
    m.add(lathe([(.0, .16), (.27, .18), (.31, .34), (.32, .58), (.27, .78), (.15, .90), (0, .93)], 16), 'coat', 'body', scale=(1, .88, 1))
    for k in range(8):
        a = 2 * math.pi * k / 8
        m.add(blob((.20, .20, .24), 2.2, 4), 'coat', 'tail', (.225 * math.cos(a), .20 * math.sin(a), .19 + .03 * (k % 2)))
    m.add(blob((.22, .16, .15), 2.2, 4), 'coat', 'wing.L', (.35, -.10, .52), (0, 24, 0), mirror=True)
    eyes(m, .66, -.255, .115, 1.1)
    m.add(blob((.11, .04, .13), 2.2, 4), 'ink', 'body', (0, -.275, .49))
    m.add(blob((.11, .03, .06), 2.2, 3), 'cheek', 'body', (.20, -.225, .54), (0, 0, 35), mirror=True)


def jellyfish(m):
    m.add(lathe([(.10, .46), (.31, .47), (.35, .55), (.33, .70), (.24, .84), (.12, .90), (0, .92)], 16), 'coat', 'body')
    for k in range(10):
        a = 2 * math.pi * k / 10
        m.add(blob((.17, .17, .13), 2.2, 3), 'inner', 'body', (.29 * math.cos(a), .29 * math.sin(a), .48), shade=.1)
    for k in range(6):
        a = 2 * math.pi * (k + .5) / 6
        x, y = .17 * math.cos(a), .17 * math.sin(a)
        m.add(tube([(x, y, .46), (x * 1.4, y * 1.2, .32), (x * .9, y * 1.1, .20), (x * 1.3, y * 1.2, .07)], [.05, .05, .04, .02], 6), 'inner', 'tail')
    eyes(m, .66, -.315, .12)
    smile(m, .555, -.335)


def octopus(m):
    ball(m, (.66, .58, .62), .64)
    for k in range(8):
        a = 2 * math.pi * (k + .5) / 8
        c, s = math.cos(a), math.sin(a)
        m.add(tube([(.16 * c, .15 * s, .42), (.28 * c, .27 * s, .26), (.42 * c, .40 * s, .16), (.50 * c, .48 * s, .25)], [.10, .085, .065, .03], 7), 'coat', 'tail')
    for x, y, z, r in ((.20, -.10, .90, .09), (-.16, .02, .94, .11), (.02, .16, .93, .08)):
        m.add(blob((r, r, r * .6), 2, 3), 'inner', 'body', (x, y, z), shade=.1)
    eyes(m, .66, -.27, .13, 1.05)
    smile(m, .53, -.275)


def ufo(m):
    m.add(lathe([(.0, .28), (.22, .30), (.50, .44), (.53, .48), (.48, .53), (.26, .62), (0, .62)], 18), 'metal', 'body')
    m.add(lathe([(.27, .585), (.28, .62), (.25, .62)], 16), 'coat', 'body')
    for k in range(8):
        a = 2 * math.pi * (k + .5) / 8
        m.add(blob((.10, .10, .09), 2, 3), 'glow', 'body', (.45 * math.cos(a), .45 * math.sin(a), .535), shade=.3)
    m.add(blob((.42, .40, .42), 2.2, 6), 'alien', 'body', (0, 0, .76))
    eyes(m, .80, -.185, .095, 1.0)
    m.add(tube([(0, 0, .95), (0, 0, 1.08)], .016, 5), 'metal', 'body')
    m.add(blob((.09, .09, .09), 2, 3), 'glow', 'body', (0, 0, 1.12), shade=.3)


def drone(m):
    m.add(blob((.56, .48, .42), 3.4, 6), 'coat', 'body', (0, 0, .58))
    m.add(blob((.40, .10, .26), 3, 5), 'ink', 'body', (0, -.215, .59))
    m.add(blob((.085, .05, .13), 2.4, 4), 'glow', 'body', (.09, -.26, .60), shade=.35, mirror=True)
    m.add(blob((.60, .52, .07), 3.4, 5), 'accent', 'body', (0, 0, .44))


def rotors(m):
    m.add(tube([(.22, .02, .66), (.48, .02, .76)], .04, 6), 'metal', 'wing.L', mirror=True)
    m.add(lathe([(.06, -.03), (.06, .08), (0, .10)], 8), 'accent', 'wing.L', (.48, .02, .76), mirror=True)
    m.add(blob((.46, .09, .025), 2.6, 4), 'metal', 'wing.L', (.48, .02, .87), (0, 0, 24), shade=.2, mirror=True)


def cannons(m):
    m.add(tube([(.36, .14, .54), (.36, -.30, .54)], .075, 9), 'metal', 'wing.L', mirror=True)
    m.add(lathe([(.08, 0), (.095, .05), (.055, .05)], 9), 'accent', 'wing.L', (.36, -.30, .54), (90, 0, 0), mirror=True)
    m.add(lathe([(.12, .0), (.17, .06), (0, .12)], 9), 'accent', 'body', (0, .0, .76))


def jets(m):
    m.add(lathe([(.07, -.20), (.11, -.10), (.11, .14), (0, .30)], 10), 'accent', 'wing.L', (.38, .05, .60), mirror=True)
    m.add(lathe([(0, -.17), (.055, -.03), (.055, .02)], 8), 'glow', 'wing.L', (.38, .05, .40), shade=.3, mirror=True)
    m.add(plate([(0, 0), (.10, 0), (.02, .24), (-.08, .24)], .05, .01), 'metal', 'body', (0, .12, .76), (0, 0, 90))


def boiler(m):
    for x, height in ((.15, .30), (-.14, .22)):
        m.add(lathe([(.065, 0), (.065, height), (.09, height), (.09, height + .05), (.05, height + .05)], 9), 'metal', 'body', (x, .08, .74))
    for k in range(8):
        a = 45 * k
        m.add(blob((.06, .06, .08), 4, 3), 'gold', 'wing.L', (.33, -.02 + .19 * math.cos(math.radians(a)), .56 + .19 * math.sin(math.radians(a))), (a, 0, 0), mirror=True)
    m.add(lathe([(.17, -.035), (.17, .035)], 14), 'gold', 'wing.L', (.33, -.02, .56), (0, 90, 0), mirror=True)
    m.add(lathe([(.07, -.05), (.07, .05)], 10), 'metal', 'wing.L', (.34, -.02, .56), (0, 90, 0), mirror=True)


def brain(m):
    for x, y, z, r in ((.10, -.06, .84, .22), (.11, .10, .84, .22), (.07, .02, .92, .22)):
        m.add(blob((r, r * 1.1, r), 2.2, 4), 'brain', 'body', (x, y, z), shade=.05, mirror=True)
    m.add(lathe([(.27, 0), (.29, .04), (.27, .08)], 16), 'metal', 'body', (0, .02, .73))
    m.add(tube([(.24, .02, .76), (.36, .02, .86), (.36, .02, .66), (.26, .0, .56)], .025, 6), 'glow', 'body', shade=.2, mirror=True)


# ---------------------------------------------------------------- clips

def flap(angle):
    return {'wing.L': (0, -angle, 0), 'wing.R': (0, angle, 0)}


def idle(t):
    s = math.sin(2 * math.pi * t)
    return {'body@': (0, 0, .05 * s), 'body': (2 * s, 0, 3 * math.sin(2 * math.pi * t + 1)), 'tail': (8 * s, 0, 0)} | flap(14 * math.sin(8 * math.pi * t))


def run(t):
    s = math.sin(2 * math.pi * t)
    return {'body@': (0, 0, .04 * s), 'body': (14, 0, 4 * s), 'tail': (-24 + 8 * s, 0, 0)} | flap(24 * math.sin(4 * math.pi * t))


def attack(t):
    nod, hop = math.sin(2 * math.pi * t), math.sin(math.pi * t)
    return {'body@': (0, -.14 * max(0, -nod), .10 * hop), 'body': (-24 * nod, 0, 0), 'tail': (30 * nod, 0, 0)} | flap(34 * hop)


CLIPS = {'idle': (2.0, idle), 'run': (.5, run), 'attack': (.6, attack)}
COMMON = {'white': '#ffffff', 'ink': '#2a2233', 'cheek': '#ff8fa8', 'gold': '#ffc62e', 'metal': '#aab6d6'}
MACHINE = dict(glow='#2ff3ff', accent='#ff8a2b')

PETS = {
    'owl': dict(parts=[owl], palette=dict(coat='#a8683a', belly='#ffe2b8', dark='#7d4526')),
    'bat': dict(parts=[bat], palette=dict(coat='#6d4bc4', inner='#b57bff')),
    'bee': dict(parts=[bee], palette=dict(coat='#ffc928', wing='#d9f4ff')),
    'ghost': dict(parts=[ghost], palette=dict(coat='#f4f4ff')),
    'jellyfish': dict(parts=[jellyfish], palette=dict(coat='#ff7fc0', inner='#ffb8e0')),
    'octopus': dict(parts=[octopus], palette=dict(coat='#ff5a4d', inner='#ffb09a')),
    'ufo': dict(parts=[ufo], palette=dict(coat='#7a4dff', glow='#ffe14d', alien='#6fe04a')),
    'drone': dict(parts=[drone, rotors], palette=MACHINE | dict(coat='#f2f6ff', accent='#2f9bff')),
    'drone_cannon': dict(parts=[drone, cannons], palette=MACHINE | dict(coat='#e5484d', accent='#ffc62e', glow='#ffe14d')),
    'drone_jet': dict(parts=[drone, jets], palette=MACHINE | dict(coat='#5a4dd6', accent='#ff8a2b')),
    'drone_steam': dict(parts=[drone, boiler], palette=MACHINE | dict(coat='#a8683a', accent='#7a4526', glow='#ffb02e')),
    'drone_brain': dict(parts=[drone, brain], palette=MACHINE | dict(coat='#3d4a7a', accent='#35c96b', brain='#ff8fc0', glow='#7dff6a')),
}


MODELS = list(PETS)
DETAIL, TRIANGLES = 0.7, 900


def build(name):
    """The Blender objects to export for one pet."""
    look = PETS[name]
    model = Model(name, COMMON | look['palette'])
    for part in look['parts']:
        part(model)
    return animated(model, BONES, CLIPS, FPS)
