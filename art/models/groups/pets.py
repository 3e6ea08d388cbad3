"""Four-legged pets. They share a skeleton and clips; each is a list of parts and a palette."""
import math

from meshkit import Model, animated, blob, lathe, tube

FPS = 20

BONES = {
    'root': (None, (0, 0, 0), (0, .15, 0)),
    'body': ('root', (0, .18, .36), (0, -.10, .38)),
    'head': ('body', (0, -.14, .46), (0, -.20, .86)),
    'tail': ('body', (0, .27, .40), (0, .50, .56)),
}
for _side, _x in (('.L', .11), ('.R', -.11)):
    BONES['front' + _side] = ('body', (_x, -.08, .27), (_x, -.08, .05))
    BONES['back' + _side] = ('body', (_x, .19, .27), (_x, .19, .05))


def body(m):
    m.add(blob((.38, .52, .34), 2.4, 5, taper=.08), 'coat', 'body', (0, .05, .36))
    m.add(blob((.28, .40, .20), 2.4, 4), 'belly', 'body', (0, .02, .275), shade=.05)
    for bone, y in (('front', -.08), ('back', .19)):
        m.add(tube([(.115, y, .28), (.12, y, .10)], [.085, .07], 8), 'coat', bone + '.L', mirror=True)
        m.add(blob((.15, .19, .11), 2.5, 3, taper=.1), 'socks', bone + '.L', (.12, y - .025, .055), mirror=True)


def face(m, snout=.13):
    m.add(blob((.60, .48, .48), 2.5, 6, taper=-.06), 'coat', 'head', (0, -.26, .66))
    m.add(blob((.30, .22, .20), 2.3, 4), 'belly', 'head', (0, -.40 - snout / 2, .575), shade=.1)
    m.add(blob((.10, .07, .07), 2.3, 3), 'ink', 'head', (0, -.51 - snout / 2, .63))
    m.add(blob((.12, .05, .17), 2.2, 4), 'ink', 'head', (.145, -.485, .70), (0, 0, 14), mirror=True)
    for x in (.165, -.125):
        m.add(blob((.05, .03, .06), 2, 2), 'white', 'head', (x, -.512, .735), shade=.4)


def pointed_ears(m):
    for size, colour, y in ((1, 'coat', 0), (.62, 'inner', -.035)):
        m.add(lathe([(.12 * size, 0), (.10 * size, .08 * size), (0, .27 * size)], 7), colour, 'head', (.19, -.22 + y, .84),
              (-6, 20, 0), scale=(1, .6, 1), mirror=True)


def round_ears(m):
    m.add(blob((.21, .11, .20), 2.2, 4), 'dark', 'head', (.22, -.21, .89), (0, 25, 0), mirror=True)


def long_ears(m):
    m.add(tube([(.10, -.20, .85), (.14, -.18, 1.05), (.20, -.12, 1.24)], [.07, .095, .07], 8, flat=.55), 'coat', 'head', mirror=True)
    m.add(tube([(.11, -.245, .90), (.145, -.225, 1.05), (.195, -.165, 1.18)], [.03, .055, .03], 6, flat=.5), 'inner', 'head', mirror=True)


def bushy_tail(m):
    m.add(tube([(0, .28, .40), (0, .44, .46), (0, .56, .62), (0, .58, .78)], [.05, .11, .14, .10], 9), 'coat', 'tail')
    m.add(tube([(0, .58, .79), (0, .55, .92)], [.095, .02], 9), 'belly', 'tail', shade=.1)


def ball_tail(m):
    m.add(blob((.17, .17, .17), 2.1, 4), 'belly', 'tail', (0, .34, .42), shade=.1)


def eye_patches(m):
    m.add(blob((.20, .08, .25), 2.2, 4), 'dark', 'head', (.155, -.455, .69), (0, -25, 14), mirror=True)


def thin_tail(m):
    m.add(tube([(0, .28, .42), (0, .44, .50), (.03, .52, .68), (.08, .50, .86)], [.05, .05, .045, .045], 7), 'coat', 'tail')
    m.add(blob((.11, .11, .12), 2.1, 4), 'belly', 'tail', (.085, .50, .88))


def turtle_face(m):
    m.add(tube([(0, -.10, .40), (0, -.32, .56)], [.12, .13], 8), 'coat', 'head')
    m.add(blob((.48, .46, .42), 2.3, 6), 'coat', 'head', (0, -.42, .62))
    m.add(blob((.30, .22, .15), 2.2, 4, taper=.1), 'belly', 'head', (0, -.58, .53), shade=.1)
    m.add(blob((.11, .06, .17), 2.2, 4), 'ink', 'head', (.13, -.62, .69), (0, 0, 18), mirror=True)
    for x in (.15, -.11):
        m.add(blob((.05, .03, .06), 2, 2), 'white', 'head', (x, -.652, .725), shade=.4)


def shell(m):
    m.add(blob((.88, .90, .74), 2.2, 6), 'dark', 'body', (0, .16, .52))
    m.add(lathe([(.44, -.06), (.50, 0), (.44, .06)], 16), 'inner', 'body', (0, .16, .40), scale=(1, 1.02, 1))
    m.add(blob((.30, .30, .07), 3, 3), 'inner', 'body', (0, .16, .875), shade=.06)
    for turn in range(6):
        a = math.radians(60 * turn)
        m.add(blob((.25, .25, .09), 3, 3), 'inner', 'body', (.345 * math.sin(a), .16 - .35 * math.cos(a), .765),
              (48 * math.cos(a), 48 * math.sin(a), 0), shade=.06)


def dragon(m):
    for a, b in (((.10, -.18, .88), (.17, -.06, 1.08)),):
        m.add(tube([a, ((a[0] + b[0]) / 2 + .03, a[1] + .04, (a[2] + b[2]) / 2), b], [.05, .04, .012], 7), 'horn', 'head', mirror=True)
    for y, z, bone in ((-.10, .92, 'head'), (.0, .84, 'head'), (.05, .56, 'body'), (.18, .55, 'body'), (.30, .48, 'body')):
        m.add(lathe([(.06, -.03), (.05, .02), (0, .13)], 5), 'horn', bone, (0, y, z), (-25, 0, 0), scale=(.5, 1, 1))
    wing = [(.12, .06, .50), (.34, .10, .72), (.55, .16, .70), (.47, .17, .56), (.36, .15, .50), (.26, .13, .42)]
    m.add(([*wing, *((x, y + .03, z) for x, y, z in wing)],
           [(0, 1, 2, 3, 4, 5), (11, 10, 9, 8, 7, 6), *((i, (i + 6), (i + 1) % 6 + 6, (i + 1) % 6) for i in range(6))]),
          'inner', 'body', shade=.1, flat=True, mirror=True)
    m.add(tube([(.12, .07, .50), (.34, .11, .74), (.56, .17, .71)], [.035, .03, .015], 6), 'coat', 'body', mirror=True)
    m.add(tube([(0, .28, .38), (0, .44, .32), (0, .60, .38), (0, .70, .52)], [.11, .085, .06, .03], 8), 'coat', 'tail')
    m.add(lathe([(.0, -.09), (.08, 0), (0, .13)], 6), 'horn', 'tail', (0, .71, .56), scale=(1, .5, 1))


def idle(t):
    s = math.sin(2 * math.pi * t)
    return {'body@': (0, 0, .008 * s), 'head': (3 * s, 0, 5 * math.sin(2 * math.pi * t + 1)), 'tail': (0, 0, 18 * math.sin(4 * math.pi * t))}


def run(t):
    a = 2 * math.pi * t
    pose = {'body@': (0, 0, .05 + .06 * math.sin(a)), 'body': (9 * math.cos(a), 0, 0), 'head': (-8 * math.cos(a), 0, 0),
            'tail': (14 * math.cos(a + 1), 0, 0)}
    for side, late in (('.L', 0), ('.R', .5)):
        pose['front' + side] = (48 * math.sin(a + late), 0, 0)
        pose['back' + side] = (-48 * math.sin(a + late + .4), 0, 0)
    return pose


def attack(t):
    hop = math.sin(math.pi * t)
    nod = math.sin(2 * math.pi * t)
    return {'body@': (0, -.10 * max(0, -nod), .14 * hop), 'body': (-16 * nod, 0, 0), 'head': (-20 * nod, 0, 0),
            'front.L': (-35 * hop, 0, 0), 'front.R': (-35 * hop, 0, 0), 'tail': (25 * hop, 0, 0)}


CLIPS = {'idle': (2.0, idle), 'run': (.5, run), 'attack': (.6, attack)}
COMMON = {'white': '#ffffff', 'ink': '#2a2233'}

PETS = {
    'fox': dict(parts=[body, face, pointed_ears, bushy_tail],
                palette=dict(coat='#ff8a2b', belly='#fff1dc', socks='#5a3328', inner='#ffc9a8')),
    'panda': dict(parts=[body, face, round_ears, eye_patches, ball_tail],
                  palette=dict(coat='#ffffff', belly='#f4f0ff', socks='#3a3550', dark='#3a3550')),
    'bunny': dict(parts=[body, face, long_ears, ball_tail],
                  palette=dict(coat='#c9a6ff', belly='#fff4ff', socks='#fff4ff', inner='#ff9fc6')),
    'cat': dict(parts=[body, face, pointed_ears, thin_tail],
                palette=dict(coat='#8f9bbf', belly='#ffffff', socks='#ffffff', inner='#ffb0c8')),
    'turtle': dict(parts=[body, turtle_face, shell, ball_tail],
                   palette=dict(coat='#8fd44a', belly='#e4f7a8', socks='#6fb83a', dark='#8a4f2d', inner='#e0994f')),
    'dragon': dict(parts=[body, face, dragon],
                   palette=dict(coat='#32c48d', belly='#fff0a8', socks='#28a577', inner='#ff8f4d', horn='#ffd23e')),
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
