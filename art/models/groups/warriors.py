"""The skeleton, clips and parts that all humanoids share, and three plain warriors for avatars and tests.

A model is one row of WARRIORS: a palette, a list of parts, a stance, and optionally clips of its own.
"""
import math

from mathutils import Euler, Vector

import meshkit
from meshkit import Model, animated, blob, brim, lathe, plate, tube

FPS = 20

BONES = {
    'root': (None, (0, 0, 0), (0, .15, 0)),
    'hips': ('root', (0, 0, .44), (0, 0, .58)),
    'chest': ('hips', (0, 0, .58), (0, 0, .84)),
    'head': ('chest', (0, 0, .86), (0, 0, 1.4)),
}
for _side, _x in (('.L', 1), ('.R', -1)):
    BONES |= {
        'arm' + _side: ('chest', (.22 * _x, 0, .79), (.31 * _x, 0, .63)),
        'forearm' + _side: ('arm' + _side, (.31 * _x, 0, .63), (.37 * _x, 0, .48)),
        'hand' + _side: ('forearm' + _side, (.37 * _x, 0, .48), (.37 * _x, -.12, .48)),
        'thigh' + _side: ('hips', (.12 * _x, 0, .44), (.125 * _x, 0, .26)),
        'shin' + _side: ('thigh' + _side, (.125 * _x, 0, .26), (.13 * _x, 0, .06)),
    }


def blend(upper, lower, z, width=.05):
    """Skin weights that blend from one bone to the next around height z."""
    def weights(point):
        share = min(1, max(0, .5 + (point.z - z) / (2 * width)))
        return {upper: share, lower: 1 - share}
    return weights


def tilt(point, rot):
    """Rotate a point about X, Y and Z, in degrees."""
    return tuple(Euler([math.radians(a) for a in rot]).to_matrix() @ Vector(point))


# ---------------------------------------------------------------- body

def body(m, sleeves='skin', trousers='skin', shoes='skin', torso='cloth', gloves='skin'):
    m.add(blob((.48, .36, .50), 2.8, 5, taper=.06, bulge=.04), torso, blend('chest', 'hips', .58), (0, 0, .63))
    m.add(tube([(.125, 0, .46), (.125, .005, .27), (.13, 0, .11)], [.105, .095, .085], 8), trousers,
          blend('thigh.L', 'shin.L', .26), mirror=True)
    m.add(blob((.20, .30, .17), 2.8, 4, taper=.12), shoes, 'shin.L', (.135, -.045, .08), (0, 0, 8), mirror=True)
    m.add(tube([(.21, 0, .77), (.31, .01, .63), (.36, 0, .52)], [.088, .078, .072], 8), sleeves,
          blend('arm.L', 'forearm.L', .63), mirror=True)
    m.add(blob((.17, .17, .18), 2.3, 3), gloves, 'hand.L', (.375, -.005, .455), mirror=True)


def face(m, brow='hair', angry=14):
    m.add(blob((.62, .55, .55), 2.7, 6, taper=-.05), 'skin', 'head', (0, 0, 1.14), shade=.08)
    m.add(blob((.10, .12, .15), 2.2, 3), 'skin', 'head', (.315, .01, 1.11), mirror=True)
    m.add(blob((.15, .06, .19), 2.2, 4), 'white', 'head', (.125, -.255, 1.15), (0, 0, 10), shade=.25, mirror=True)
    m.add(blob((.085, .04, .125), 2.2, 3), 'ink', 'head', (.112, -.282, 1.145), (0, 0, 8), mirror=True)
    m.add(blob((.03, .02, .035), 2, 2), 'white', 'head', (.128, -.302, 1.175), shade=.4)
    m.add(blob((.03, .02, .035), 2, 2), 'white', 'head', (-.096, -.302, 1.175), shade=.4)
    m.add(blob((.17, .05, .05), 3, 3), brow, 'head', (.13, -.275, 1.275), (0, -angry, 10), mirror=True)
    m.add(blob((.09, .08, .075), 2.2, 3), 'skin', 'head', (0, -.285, 1.075), shade=.08)


# ---------------------------------------------------------------- parts: head

def tuft(m, around, height, length, thick, fall, out=.30):
    """A lock of hair. around: degrees from the back; fall: how steeply it hangs, -90 (up) to 90."""
    a, drop = math.radians(around), math.radians(fall)
    ahead = (math.sin(a), math.cos(a))
    path = []
    for k in range(4):
        along = length * k / 3
        far = out + along * math.cos(drop) + .02 * k
        path.append((ahead[0] * far * 1.05, ahead[1] * far + .02, height - along * math.sin(drop) - .012 * k * k))
    m.add(tube(path, [thick, thick * .95, thick * .6, .012], 6), 'hair', 'head', shade=.04)


def messy_hair(m):
    m.add(blob((.68, .60, .42), 2.6, 5), 'hair', 'head', (0, .045, 1.29))
    m.add(blob((.62, .22, .50), 2.6, 4), 'hair', 'head', (0, .21, 1.10))
    for around, height, length, thick, fall, out in (
            (0, 1.00, .20, .10, 62, .24), (38, 1.02, .20, .10, 60, .26), (-38, 1.01, .20, .10, 60, .26),
            (18, 1.20, .25, .12, 50, .25), (-20, 1.21, .25, .12, 50, .25), (62, 1.16, .22, .11, 45, .26), (-62, 1.17, .22, .11, 45, .26),
            (0, 1.42, .28, .13, 25, .14), (45, 1.38, .26, .12, 18, .20), (-45, 1.39, .26, .12, 18, .20),
            (92, 1.34, .20, .11, -12, .24), (-92, 1.35, .20, .11, -12, .24),
            (180, 1.46, .20, .12, -55, .03), (110, 1.46, .20, .11, -52, .08), (-110, 1.46, .20, .11, -52, .08),
            (150, 1.40, .22, .09, 38, .17), (180, 1.41, .23, .09, 42, .16), (-150, 1.40, .22, .09, 38, .17)):
        tuft(m, around, height, length, thick, fall, out)


def hair_bone(m):
    m.add(tube([(-.25, 0, 0), (.25, 0, 0)], .035, 7), 'bone', 'head', (0, .10, 1.56), (0, 8, 0), shade=.15)
    for x in (-.28, .28):
        for z in (-.04, .04):
            m.add(blob((.10, .09, .09), 2, 3), 'bone', 'head', (x, .10, 1.56 + z - x * .14), shade=.15)


def beard(m):
    m.add(blob((.50, .22, .30), 2.4, 4, taper=-.25), 'hair', 'head', (0, -.20, .965))
    m.add(blob((.12, .05, .035), 2.2, 2), 'ink', 'head', (0, -.315, 1.01))


def hood(m):
    m.add(blob((.74, .64, .62), 2.6, 6), 'cloth', 'head', (0, .075, 1.17))
    m.add(tube([(0, .10, 1.42), (0, .30, 1.44), (0, .47, 1.34), (0, .55, 1.20)], [.20, .16, .09, .035], 8), 'cloth', 'head')
    m.add(tube([(0, -.20, 1.44), (0, .08, 1.61), (0, .30, 1.60), (0, .49, 1.44), (0, .56, 1.26)], [.04, .05, .05, .04, .03], 6), 'trim', 'head', shade=.05)
    m.add(blob((.13, .13, .13), 2, 4), 'accent', 'head', (0, .57, 1.16), shade=.1)
    ring = [(.30 * math.sin(a), -.235 + .03 * math.cos(a), 1.145 + .27 * math.cos(a))
            for a in [2 * math.pi * k / 14 for k in range(15)]]
    m.add(tube(ring, .045, 6), 'trim', 'head')
    m.add(blob((.62, .50, .20), 2.6, 4, taper=.2), 'cloth', 'chest', (0, .01, .85), shade=.03)
    m.add(tube([(-.02, -.24, .80), (.02, -.24, .80)], .05, 6), 'gold', 'chest', shade=.1)


def feather(m):
    m.add(plate([(0, -.14), (.055, -.02), (.05, .12), (0, .22), (-.03, .10), (-.035, -.02)], .03, .012), 'accent', 'head',
          (.33, .12, 1.46), (-38, 14, 70), shade=.15)


def space_helmet(m):
    m.add(blob((.76, .70, .68), 2.5, 7), 'armour', 'head', (0, .02, 1.16))
    m.add(blob((.62, .16, .36), 3, 5), 'ink', 'head', (0, -.285, 1.15))
    m.add(blob((.56, .14, .30), 3, 5), 'glow', 'head', (0, -.315, 1.15), shade=.15)
    m.add(blob((.16, .03, .05), 2.5, 3), 'white', 'head', (.14, -.385, 1.235), (0, 12, 0), shade=.5)
    m.add(blob((.12, .20, .24), 3, 4), 'accent', 'head', (.385, .02, 1.14), mirror=True)
    m.add(blob((.12, .58, .12), 3, 4), 'accent', 'head', (0, .06, 1.48), (-6, 0, 0))
    m.add(tube([(.40, .06, 1.22), (.43, .08, 1.52)], [.018, .012], 6), 'metal', 'head')
    m.add(blob((.06, .06, .06), 2, 2), 'glow', 'head', (.43, .08, 1.56), shade=.3)


def short_hair(m):
    m.add(blob((.67, .52, .40), 2.6, 5), 'hair', 'head', (0, .07, 1.27))
    m.add(blob((.62, .24, .44), 2.6, 4), 'hair', 'head', (0, .19, 1.12))


def eye_patch(m):
    m.add(blob((.19, .05, .20), 2.4, 4), 'ink', 'head', (-.125, -.29, 1.15))
    m.add(tube([(-.30, -.16, 1.24), (-.12, -.285, 1.25), (.10, -.285, 1.31), (.27, -.18, 1.36)], .014, 4), 'ink', 'head')


def horned_helmet(m):
    m.add(lathe([(.36, -.02), (.37, .08), (.31, .24), (.16, .34), (0, .36)], 14), 'metal', 'head', (0, .02, 1.32), scale=(1, .92, 1))
    m.add(lathe([(.375, -.05), (.39, 0), (.375, .05)], 16), 'gold', 'head', (0, .02, 1.33), scale=(1, .92, 1))
    m.add(blob((.09, .07, .34), 3, 4), 'gold', 'head', (0, -.32, 1.32))
    m.add(tube([(.32, .02, 1.42), (.50, 0, 1.46), (.60, -.02, 1.62), (.56, -.04, 1.78)], [.10, .09, .06, .015], 8), 'bone', 'head', shade=.1, mirror=True)


def wizard_hat(m):
    m.add(brim(.30, .56, 0), 'hat', 'head', (0, .02, 1.36), (-5, 0, 0), scale=(1, .92, 1))
    m.add(tube([(0, .02, 1.36), (0, .03, 1.58), (.03, .10, 1.80), (.12, .16, 1.97)], [.34, .24, .13, .03], 12), 'hat', 'head', shade=.04)
    m.add(lathe([(.345, 0), (.325, .09)], 16), 'trim', 'head', (0, .02, 1.40), (-5, 0, 0), scale=(1, .94, 1))
    m.add(plate([(.10 * (1 if k % 2 == 0 else .45) * math.sin(-math.pi * k / 5), .10 * (1 if k % 2 == 0 else .45) * math.cos(math.pi * k / 5)) for k in range(10)],
                .05), 'trim', 'head', (0, -.285, 1.60), (-14, 0, 0), shade=.15, flat=True)


def royal_cloth(m):
    m.add(blob((.74, .62, .50), 2.8, 6), 'cloth', 'head', (0, .07, 1.29))
    for k in range(3):
        m.add(lathe([(.365 - .02 * k, -.02), (.365 - .02 * k, .02)], 16), 'trim', 'head', (0, .08, 1.30 + .09 * k), scale=(1.02, .86, 1))
    m.add(blob((.20, .16, .58), 3, 5, taper=-.2), 'cloth', 'head', (.36, -.02, 1.02), mirror=True)
    for z in (.86, .98, 1.10):
        m.add(blob((.22, .18, .04), 3, 4), 'trim', 'head', (.36, -.02, z), mirror=True)
    m.add(tube([(0, -.27, 1.40), (0, -.33, 1.50), (0, -.30, 1.60)], [.05, .045, .05], 7), 'gold', 'head', shade=.1)
    m.add(lathe([(.30, -.05), (.24, .06)], 14), 'gold', 'chest', (0, 0, .80), scale=(1, .84, 1))


def robot_head(m):
    m.add(blob((.70, .60, .58), 4, 6), 'armour', 'head', (0, 0, 1.16))
    m.add(blob((.54, .12, .30), 4, 5), 'ink', 'head', (0, -.265, 1.18))
    m.add(blob((.12, .06, .15), 2.6, 4), 'glow', 'head', (.12, -.315, 1.19), shade=.3, mirror=True)
    m.add(blob((.30, .06, .05), 4, 3), 'metal', 'head', (0, -.29, .98))
    m.add(lathe([(.11, 0), (.13, .05), (.08, .10)], 10), 'accent', 'head', (.34, 0, 1.16), (0, 90, 0), mirror=True)
    m.add(tube([(0, .02, 1.42), (0, .02, 1.60)], .025, 6), 'metal', 'head')
    m.add(blob((.13, .13, .13), 2, 4), 'accent', 'head', (0, .02, 1.65), shade=.1)


# ---------------------------------------------------------------- parts: body

def robe(m):
    m.add(lathe([(.34, -.34), (.33, -.28), (.26, .10)], 14), 'cloth', 'hips', (0, 0, .46), scale=(1, .84, 1))
    m.add(lathe([(.35, -.03), (.35, .03)], 14), 'trim', 'hips', (0, 0, .15), scale=(1, .84, 1))


def cape(m):
    rows = [(.84, .22, .20), (.66, .30, .27), (.46, .37, .33), (.26, .42, .42)]
    front = [(x * half, y - .05 * x * x, z) for z, half, y in rows for x in (-1, -.5, 0, .5, 1)]
    back = [(x, y + .03, z) for x, y, z in front]
    cells = [(r * 5 + c, r * 5 + c + 1, r * 5 + c + 6, r * 5 + c + 5) for r in range(3) for c in range(4)]
    rim = [*range(5), 9, 14, 19, 18, 17, 16, 15, 10, 5]
    faces = [*cells, *(tuple(i + 20 for i in reversed(cell)) for cell in cells),
             *((b, a, a + 20, b + 20) for a, b in zip(rim, rim[1:] + rim[:1]))]
    m.add((front + back, faces), 'cape', blend('chest', 'hips', .50, .25))


def open_coat(m):
    m.add(blob((.53, .42, .46), 2.9, 5, taper=.02), 'coat', 'chest', (0, .03, .65))
    m.add(blob((.20, .10, .40), 4, 4), 'shirt', 'chest', (0, -.17, .66), shade=.08)
    m.add(lathe([(.32, -.20), (.27, .08)], 12), 'coat', 'hips', (0, .02, .46), scale=(1, .84, 1))
    m.add(tube([(.10, -.20, .84), (.12, -.22, .60), (.13, -.25, .30)], .028, 5), 'trim', 'chest', mirror=True)


def fur_tunic(m):
    m.add(lathe([(.27, -.12), (.275, -.05), (.25, .10)], 12), 'cloth', 'hips', (0, 0, .45), scale=(1, .8, 1))
    for k in range(8):
        a = 2 * math.pi * (k + .5) / 8
        m.add(lathe([(.09, .10), (.07, .03), (0, -.10)][::-1], 5), 'cloth', 'hips',
              (.225 * math.cos(a), .18 * math.sin(a), .35), shade=-.03)
    m.add(tube([(.20, -.12, .84), (.02, -.20, .74), (-.20, -.16, .58)], [.07, .075, .06], 7), 'fur', 'chest')
    m.add(tube([(.20, .12, .84), (.02, .20, .74), (-.20, .16, .58)], [.07, .075, .06], 7), 'fur', 'chest')
    m.add(blob((.20, .30, .12), 2.4, 4), 'fur', 'chest', (.18, 0, .86), (0, 18, 0), shade=.05)
    for x, y, z in ((.10, -.178, .56), (-.09, -.178, .50), (.16, .155, .60), (-.05, .19, .66), (.06, .185, .48), (-.15, .16, .46)):
        m.add(blob((.08, .03, .07), 2, 3), 'spot', 'chest' if z > .58 else 'hips', (x, y, z))


def belt(m):
    m.add(lathe([(.265, -.04), (.275, 0), (.265, .04)], 14), 'leather', 'hips', (0, 0, .50), scale=(.98, .76, 1))
    m.add(blob((.12, .05, .10), 4, 3), 'gold', 'hips', (0, -.205, .50), shade=.1)


def skirt(m):
    m.add(lathe([(.30, -.14), (.26, .08)], 12), 'cloth', 'hips', (0, 0, .44), scale=(1, .82, 1), shade=-.02)
    m.add(lathe([(.31, -.02), (.31, .02)], 12), 'trim', 'hips', (0, 0, .31), scale=(1, .82, 1))


def quiver(m):
    place = dict(at=(-.10, .27, .66), rot=(-8, -34, 0))
    m.add(lathe([(.075, -.24), (.09, -.22), (.10, .20), (.118, .20), (.118, .25), (.08, .25)], 10), 'leather', 'chest', **place)
    for x, y, z in ((-.05, .01, 0), (.04, .035, .04), (0, -.04, .02)):
        m.add(tube([(x, y, .10), (x * 1.5, y * 1.5, .40 + z)], .015, 5), 'wood', 'chest', **place)
        for turn in (0, 1):
            wide = (.062, .016) if turn else (.016, .062)
            m.add(blob((*wide, .14), 5, 2), 'accent', 'chest',
                  shade=.12, **dict(place, at=tuple(a + b for a, b in zip(place['at'], tilt((x * 1.5, y * 1.5, .42 + z), place['rot'])))))
    m.add(tube([(.20, -.10, .82), (0, -.20, .70), (-.20, -.14, .54)], .028, 6), 'leather', 'chest')


def armour(m):
    m.add(blob((.50, .38, .30), 3.2, 5, taper=-.06), 'armour', 'chest', (0, 0, .74))
    m.add(blob((.20, .06, .14), 3.5, 4), 'accent', 'chest', (0, -.19, .74))
    m.add(blob((.09, .05, .07), 2.2, 3), 'glow', 'chest', (0, -.215, .74), shade=.3)
    m.add(blob((.24, .26, .20), 2.6, 4), 'armour', 'arm.L', (.275, 0, .80), (0, 24, 0), shade=.03, mirror=True)
    m.add(blob((.25, .27, .05), 2.6, 4), 'accent', 'arm.L', (.29, 0, .755), (0, 24, 0), mirror=True)
    m.add(blob((.16, .16, .13), 3, 4), 'armour', 'forearm.L', (.35, 0, .555), (0, 20, 0), mirror=True)
    m.add(blob((.17, .12, .13), 3, 4), 'armour', 'shin.L', (.13, -.06, .25), mirror=True)


def jetpack(m):
    m.add(blob((.34, .16, .34), 3.5, 4), 'metal', 'chest', (0, .25, .74))
    m.add(lathe([(.075, -.20), (.095, -.14), (.095, .12), (.06, .20), (0, .23)], 10), 'accent', 'chest', (.13, .32, .74), mirror=True)
    m.add(lathe([(.05, -.06), (.07, .06)], 8), 'metal', 'chest', (.13, .32, .52), mirror=True)
    m.add(lathe([(0, -.14), (.05, -.02), (.055, .03)], 8), 'glow', 'chest', (.13, .32, .50), shade=.3, mirror=True)
    m.add(blob((.10, .04, .16), 3, 3), 'glow', 'chest', (0, .335, .76), shade=.3)


# ---------------------------------------------------------------- parts: weapons
# Modelled for an arm stretched forward (-Y ahead, Z up), then rotated to fit the hanging arm of the rest pose.

def in_hand(m, side, shape, colour, at=(0, 0, 0), rot=(0, 0, 0), **more):
    verts, faces = shape
    turned = [tuple(Vector(tilt(v, rot)) + Vector(at)) for v in verts]
    x = .375 if side == 'L' else -.375
    m.add((turned, faces), colour, 'hand.' + side, (x, 0, .455), (90, 0, 0), **more)


def club(m):
    in_hand(m, 'R', tube([(0, 0, -.16), (0, 0, .12), (0, -.01, .36), (0, -.02, .62)], [.04, .05, .10, .13], 9), 'wood')
    for a in range(5):
        for z in (.38, .56):
            turn = a * 72 + (36 if z > .5 else 0)
            in_hand(m, 'R', lathe([(.035, 0), (0, .11)], 5), 'bone',
                    (.10 * math.sin(math.radians(turn)), -.10 * math.cos(math.radians(turn)) - .015, z), (90, 0, turn), shade=.15)


def bow(m):
    arc = [(0, .30 * math.cos(a) - .26, .50 * math.sin(a)) for a in [math.radians(d) for d in range(-75, 76, 25)]]
    arc = [(x, -y - .02, z) for x, y, z in arc]
    in_hand(m, 'L', tube(arc, [.02, .034, .042, .045, .042, .034, .02], 7), 'wood')
    in_hand(m, 'L', tube([arc[0], (0, .215, 0), arc[-1]], .009, 4), 'white', shade=.2)
    in_hand(m, 'L', blob((.09, .09, .14), 3, 3), 'gold', (0, -.03, 0))
    in_hand(m, 'L', tube([(0, .2, .02), (0, -.42, .02)], .014, 5), 'wood', shade=.1)
    in_hand(m, 'L', lathe([(.045, 0), (0, .12)], 5), 'metal', (0, -.42, .02), (90, 0, 0), shade=.2)


def blaster(m):
    in_hand(m, 'R', blob((.14, .46, .17), 4, 4), 'armour', (0, -.12, .07))
    in_hand(m, 'R', blob((.15, .20, .08), 4, 3), 'accent', (0, -.06, .16))
    in_hand(m, 'R', blob((.07, .10, .18), 4, 3), 'metal', (0, 0, -.04), (12, 0, 0))
    in_hand(m, 'R', lathe([(.05, 0), (.055, .22), (.08, .24), (.08, .34), (.05, .34)], 10), 'metal', (0, -.32, .07), (90, 0, 0))
    for d in (.06, .13):
        in_hand(m, 'R', lathe([(.072, -.018), (.072, .018)], 10), 'glow', (0, -.34 - d, .07), (90, 0, 0), shade=.3)
    in_hand(m, 'R', blob((.06, .05, .06), 2, 3), 'glow', (0, -.66, .07), shade=.3)


def axe(m):
    in_hand(m, 'R', tube([(0, 0, -.20), (0, 0, .66)], .036, 7), 'wood')
    in_hand(m, 'R', plate([(.03, .30), (.26, .22), (.32, .42), (.26, .62), (.03, .54)], .06, .02), 'metal', rot=(0, 0, -90), shade=.2)
    in_hand(m, 'R', blob((.10, .12, .30), 3, 4), 'gold', (0, 0, .42))


def staff(m):
    in_hand(m, 'R', tube([(0, 0, -.34), (0, 0, .56)], .034, 7), 'wood')
    in_hand(m, 'R', lathe([(.04, 0), (.09, .06), (.06, .12)], 8), 'gold', (0, 0, .54))
    in_hand(m, 'R', lathe([(0, 0), (.11, .13), (0, .30)], 6), 'glow', (0, 0, .62), shade=.25, flat=True)


# ---------------------------------------------------------------- clips

def swing(angle, out=0.0, twist=0.0):
    """Rotation of a hanging limb: forward, and outwards (given for the left side)."""
    return (-angle, -out, twist)


def mirrored(turn):
    return (turn[0], -turn[1], -turn[2])


def both(name, turn):
    return {name + '.L': turn, name + '.R': mirrored(turn)}


def legs_run(t):
    a = 2 * math.pi * t
    pose = {'hips@': (0, 0, .045 * abs(math.sin(a)) - .02), 'hips': (8, 0, 7 * math.sin(a))}
    for side, phase in (('.L', 0), ('.R', math.pi)):
        s = math.sin(a + phase)
        pose['thigh' + side] = swing(10 + 48 * s)
        pose['shin' + side] = swing(-38 + 34 * math.sin(a + phase + .9))
    return pose


def pulse(t, start, end):
    """A pulse: 0 outside start..end, rising to 1 and falling again inside."""
    return math.sin(math.pi * (t - start) / (end - start)) if start < t < end else 0.0


def arms_ready(stance, t=0.0):
    """Arm pose for a stance; t runs through one shot, and 0 and 1 are the rest pose."""
    kick = pulse(t, .35, .75)
    if stance == 'club':
        raise_, strike = pulse(t, 0, .55), pulse(t, .3, .9)
        return {'arm.R': (-35 - 110 * raise_ - 20 * strike, 12, 0), 'forearm.R': (-55 + 30 * strike, 0, 0),
                'hand.R': (25 * raise_ - 70 * strike, 0, 0),
                'arm.L': swing(25 - 40 * strike, 18), 'forearm.L': swing(60), 'chest': (10 * strike - 6 * raise_, 0, 18 * raise_ - 25 * strike)}
    if stance == 'bow':
        pull = 1 - kick
        return {'arm.L': (-80, 22, 0), 'forearm.L': (-10, 14, 0), 'chest': (0, 0, -22), 'head': (0, 0, 22),
                'arm.R': (-62 - 10 * kick, -32 - 12 * pull, 0), 'forearm.R': (-45 - 50 * pull, 0, 30 + 20 * pull)}
    return {'arm.R': (-52 - 14 * kick, 14, 0), 'forearm.R': (-36 + 4 * kick, 4, 0), 'hand.R': (-2 - 10 * kick, 0, 0),
            'arm.L': (-50 - 14 * kick, -2, -30), 'forearm.L': (-48, 0, -42), 'chest': (-5 * kick, 0, 0)}


def idle(stance):
    def pose(t):
        s = math.sin(2 * math.pi * t)
        calm = arms_ready(stance)
        calm = {bone: tuple(.55 * a for a in turn) for bone, turn in calm.items()} if stance != 'gun' else calm
        return calm | {'hips@': (0, 0, .008 * s), 'chest': (2 * s, 0, 0), 'head': (-2 * s, 0, 3 * math.sin(2 * math.pi * t + 1)),
                       **both('thigh', (0, -4, 0))}
    return pose


def run(stance):
    return lambda t: legs_run(t) | arms_ready(stance) | {'head': (-8, 0, arms_ready(stance).get('head', (0, 0, 0))[2])}


def attack(stance):
    return lambda t: {**both('thigh', (0, -7, 0))} | arms_ready(stance, t)


def run_attack(stance):
    return lambda t: legs_run(t) | arms_ready(stance, t)


def side_step(direction):
    def build(stance):
        def pose(t):
            legs = legs_run(t)
            legs['hips'] = (4, 14 * direction, 28 * direction)
            return legs | arms_ready(stance) | {'head': (0, -8 * direction, -20 * direction)}
        return pose
    return build


def die(stance):
    def pose(t):
        fall = min(1, t / .6) ** 2
        bounce = .06 * pulse(t, .6, .8)
        return {'root': (-88 * fall, 0, 0), 'root@': (0, .25 * fall, .16 * fall + .25 * pulse(t, 0, .6) + bounce),
                'head': (18 * fall, 0, 0), **both('arm', (-60 * fall, -75 * fall, 0)), **both('thigh', (-30 * pulse(t, 0, .8) - 12 * fall, -16 * fall, 0)),
                **both('shin', (30 * fall, 0, 0))}
    return pose


def cheer(stance):
    def pose(t):
        s = abs(math.sin(2 * math.pi * t))
        return {'hips@': (0, 0, .16 * s), **both('arm', (0, -120 - 25 * s, 0)), **both('forearm', (0, -15, 0)),
                **both('thigh', (-25 * s, -8, 0)), **both('shin', (40 * s, 0, 0)), 'head': (-10, 0, 0)}
    return pose


def jump(stance):
    def pose(t):
        crouch, air = pulse(t, 0, .3) + pulse(t, .75, 1), pulse(t, .2, .85)
        return {'hips@': (0, 0, .42 * air - .10 * crouch), 'hips': (10 * crouch, 0, 0),
                **both('thigh', swing(40 * crouch + 30 * air)), **both('shin', swing(-70 * crouch - 50 * air)),
                **both('arm', (-40 * air, -70 * air - 10, 0)), 'head': (-8 * air, 0, 0)}
    return pose


CLIPS = {'idle': (2.0, idle), 'run': (.6, run), 'attack': (.6, attack), 'run_attack': (.6, run_attack),
         'step_left': (.6, side_step(1)), 'step_right': (.6, side_step(-1)), 'die': (.9, die), 'cheer': (1.0, cheer),
         'jump': (.8, jump)}


# ---------------------------------------------------------------- model table

COMMON = {'white': '#ffffff', 'ink': '#2a2233'}

WARRIORS = {
    'caveman': dict(
        stance='club', body={}, parts=[face, messy_hair, hair_bone, beard, fur_tunic, club],
        palette=dict(skin='#f0a878', hair='#7a3b22', cloth='#f08a2c', fur='#ffd08a', spot='#8a4020', bone='#fff0cf', wood='#a8683a')),
    'archer': dict(
        stance='bow', body=dict(sleeves='shirt', trousers='shirt', shoes='leather', gloves='leather'),
        parts=[face, hood, feather, skirt, belt, quiver, bow],
        palette=dict(skin='#ffc79a', hair='#c9702a', cloth='#2fae4e', trim='#ffd35a', shirt='#f3e2bd', leather='#9a5a34',
                     wood='#b5713c', accent='#ff4f5e', gold='#ffc62e', metal='#c9d6e6')),
    'gunner': dict(
        stance='gun', body=dict(sleeves='suit', trousers='suit', shoes='accent', torso='suit', gloves='accent'),
        parts=[space_helmet, armour, jetpack, blaster],
        palette=dict(suit='#3b4a7a', armour='#f2f6ff', accent='#7a4dff', metal='#7d8bb0', glow='#2ff3ff')),
}

MODELS = list(WARRIORS)
DETAIL, TRIANGLES = 0.7, 1500
LODS = False


def is_weapon(part):
    probe = Model('probe', {})
    part(probe)
    return all(bone.startswith('hand.') for weights in probe.weights for bone in weights)


def build_weapon(name, look):
    """A rigid model whose origin is the joint of the hand that holds it."""
    model = Model(name, COMMON | look['palette'])
    for part in filter(is_weapon, look['parts']):
        part(model)
    joint = Vector(BONES[next(iter(model.weights[0]))][1])
    model.verts, model.weights = [vertex - joint for vertex in model.verts], [{} for _ in model.verts]
    return [model.build()]


def build(name, looks=WARRIORS):
    """The Blender objects to export for one warrior or its weapon. Only the full-detail body, used for icons, includes the weapon."""
    if name.endswith('_weapon'):
        return build_weapon(name, looks[name.removesuffix('_weapon')])
    look = looks[name]
    model = Model(name, COMMON | look['palette'])
    body(model, **look['body'])
    for part in look['parts']:
        if not (meshkit.TRIANGLES and is_weapon(part)):
            part(model)
    clips = {clip: (seconds, make(look['stance'])) for clip, (seconds, make) in CLIPS.items()} | look.get('clips', {})
    return animated(model, BONES, clips, FPS)
