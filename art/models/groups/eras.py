"""Each era's crowd warrior in three variants, its enemies and its boss.

A variant is a row of ERAS: stance, parts and colours. The second and third variant of an era inherit whatever their
row omits. Each needs a distinct two-colour head and back, because the game camera sees warriors from behind.
Red is reserved for enemies, which are the same characters in crimson and dark cloth.
"""
import colorsys
import math

import warriors
from meshkit import blob, brim, lathe, plate, srgb, star, tube
from warriors import (beard, belt, blaster, bow, cape, club, fur_tunic, horned_helmet, in_hand, jetpack, open_coat, quiver,
                      robe, robot_head, royal_cloth, short_hair, skirt, space_helmet, staff, tilt, wizard_hat)


def face(m):
    """Low-poly face: in a crowd only its colours are visible."""
    m.add(blob((.62, .55, .55), 2.7, 6, taper=-.05), 'skin', 'head', (0, 0, 1.14), shade=.08)
    m.add(blob((.15, .06, .19), 2.2, 4), 'white', 'head', (.125, -.262, 1.15), (0, 0, 10), shade=.25, mirror=True)
    m.add(blob((.085, .05, .125), 2.2, 3), 'ink', 'head', (.110, -.292, 1.145), (0, 0, 8), mirror=True)
    m.add(blob((.19, .06, .06), 3, 3), 'hair', 'head', (.13, -.28, 1.275), (0, -18, 10), mirror=True)


# ---------------------------------------------------------------- heads

def shaggy_hair(m):
    m.add(blob((.70, .62, .42), 2.6, 5), 'hair', 'head', (0, .045, 1.29))
    for around, height, fall, out in ((0, 1.06, 60, .22), (45, 1.10, 55, .24), (-45, 1.10, 55, .24), (90, 1.20, 35, .26), (-90, 1.20, 35, .26),
                                      (0, 1.36, 20, .18), (60, 1.42, -10, .16), (-60, 1.42, -10, .16), (150, 1.44, 20, .12), (-150, 1.44, 20, .12)):
        warriors.tuft(m, around, height, .25, .13, fall, out)


def tied_hair(m):
    """Hair tied up on the head, with two feathers."""
    m.add(lathe([(.12, 0), (.26, .16), (.20, .34), (0, .44)], 7), 'hair', 'head', (0, .06, 1.56), (-8, 0, 0), shade=.12, flat=True)
    m.add(lathe([(.19, -.06), (.19, .06)], 8), 'fur', 'head', (0, .06, 1.57), (-8, 0, 0), shade=.15)
    for side in (-1, 1):
        m.add(plate([(0, -.05), (.12, .14), (.05, .46), (-.05, .46), (-.12, .14)], .06), 'spot', 'head', (.14 * side, .24, 1.48), (-34, 34 * side, 0), shade=.2, flat=True)


def bone_in_hair(m):
    m.add(tube([(-.32, 0, 0), (.32, 0, 0)], .05, 7), 'bone', 'head', (0, .12, 1.58), (0, 8, 0), shade=.15)
    for x in (-.34, .34):
        for z in (-.05, .05):
            m.add(blob((.13, .12, .12), 2, 3), 'bone', 'head', (x, .12, 1.58 + z - x * .14), shade=.15)


def beast_hood(m):
    """Head and skin of a big cat, worn as a hood."""
    m.add(blob((.78, .70, .56), 2.6, 6), 'fur', 'head', (0, .07, 1.27))
    m.add(blob((.30, .26, .18), 2.6, 4), 'fur', 'head', (0, -.28, 1.50), shade=.06)
    for side in (-1, 1):
        m.add(blob((.20, .10, .22), 2.2, 4), 'fur', 'head', (.27 * side, .04, 1.58), (0, 22 * side, 0), shade=.05)
        m.add(lathe([(.045, 0), (0, -.16)][::-1], 5), 'bone', 'head', (.12 * side, -.34, 1.45), shade=.2)
    for x, y, z in ((0, .41, 1.30), (.2, .36, 1.42), (-.2, .36, 1.42), (.24, .36, 1.16), (-.24, .36, 1.16), (0, .20, 1.55), (.0, .38, 1.07)):
        m.add(blob((.13, .09, .11), 2, 3), 'spot', 'head', (x, y, z))


def bandana(m):
    m.add(blob((.70, .62, .38), 2.6, 5), 'hat', 'head', (0, .03, 1.32))
    m.add(blob((.16, .14, .13), 2.2, 3), 'hat', 'head', (0, .36, 1.22), shade=.05)
    for side, turn in ((1, 20), (-1, -14)):
        m.add(tube([(.04 * side, .38, 1.20), (.12 * side, .46, 1.10), (.17 * side, .48, .95)], [.05, .07, .03], 5, flat=.5), 'hat', 'head', shade=.05)
    for x, y, z in ((0, .30, 1.42), (.22, .24, 1.40), (-.22, .24, 1.40), (0, .08, 1.51), (.2, .0, 1.48), (-.2, .0, 1.48)):
        m.add(blob((.10, .08, .08), 2, 2), 'trim', 'head', (x, y, z), shade=.15)


def plume(m, colour='accent', at=(.24, .02, 1.46)):
    x, y, z = at
    m.add(tube([(x, y, z), (x + .10, y + .20, z + .18), (x + .02, y + .44, z + .14), (x - .10, y + .60, z - .06)], [.06, .11, .11, .03], 7, flat=.7),
          colour, 'head', shade=.1)


def beret(m):
    m.add(blob((.86, .78, .22), 2.3, 6), 'hat', 'head', (-.03, .06, 1.45), (-8, -7, 0))
    m.add(lathe([(.345, -.05), (.345, .05)], 14), 'trim', 'head', (0, .02, 1.36), scale=(1, .9, 1))
    plume(m)


def brim_hat(m, wide=.60, crown=.24, rise=0.0):
    m.add(brim(.30, wide, rise, n=20), 'hat', 'head', (0, 0, 1.38), (-5, 0, 0), scale=(1.04, .94, 1))
    m.add(lathe([(.345, -.02), (.325, crown * .7), (.25, crown), (0, crown - .03)], 12), 'hat', 'head', (0, 0, 1.38), (-5, 0, 0), scale=(1, .92, 1), shade=.05)
    m.add(lathe([(.385, .0), (.365, .10)], 16), 'trim', 'head', (0, 0, 1.40), (-5, 0, 0), scale=(1, .92, 1), shade=.08)


def musketeer_hat(m):
    brim_hat(m, .62, .20, .04)
    plume(m)


def fedora(m):
    brim_hat(m, .50, .27)


def western_hat(m):
    brim_hat(m, .60, .28, .06)


def tricorn(m):
    """Tricorn with a gold edge and a skull that faces the game camera."""
    m.add(blob((.68, .62, .40), 2.6, 5), 'hat', 'head', (0, .02, 1.40))
    outline = [(-.54, 0), (0, -.06), (.54, 0), (.40, .22), (0, .32), (-.40, .22)]
    for y, lean, size in ((-.29, 14, .8), (.31, -14, 1)):
        edge = [(x * size, z * size) for x, z in outline]
        m.add(plate(edge, .09, .025), 'hat', 'head', (0, y, 1.34), (lean, 0, 0))
        m.add(tube([(x, 0, z) for x, z in (edge[2], *edge[3:], edge[0])], .042, 5), 'trim', 'head', (0, y, 1.34), (lean, 0, 0), shade=.1)
        m.add(blob((.22, .08, .20), 2.3, 4), 'white', 'head', (0, y * 1.24, 1.48), shade=.25)


def dome_helmet(m):
    m.add(blob((.74, .66, .64), 2.6, 6), 'metal', 'head', (0, .075, 1.17), shade=.05)
    m.add(blob((.13, .12, .36), 3, 4), 'metal', 'head', (.24, -.24, 1.05), shade=.05, mirror=True)
    m.add(blob((.07, .08, .26), 3, 3), 'metal', 'head', (0, -.29, 1.24), shade=.08)
    m.add(lathe([(.375, -.035), (.39, 0), (.375, .035)], 14), 'trim', 'head', (0, .07, 1.33), scale=(1, .9, 1), shade=.08)


def crest(m):
    m.add(tube([(0, -.24, 1.50), (0, .02, 1.66), (0, .30, 1.58), (0, .46, 1.34), (0, .46, 1.06)], [.07, .12, .13, .11, .05], 7), 'crest', 'head', shade=.08)


def side_crest(m):
    m.add(tube([(-.46, .10, 1.30), (-.34, .08, 1.60), (0, .06, 1.72), (.34, .08, 1.60), (.46, .10, 1.30)], [.06, .12, .13, .12, .06], 7), 'crest', 'head', shade=.08)


def great_helm(m):
    """Knight's helmet with an eye slit."""
    m.add(lathe([(.33, -.30), (.37, -.10), (.36, .14), (.26, .28), (0, .33)], 12), 'metal', 'head', (0, .0, 1.18), scale=(1, .92, 1), shade=.06)
    m.add(blob((.50, .08, .07), 4, 4), 'ink', 'head', (0, -.315, 1.19))
    m.add(blob((.07, .09, .44), 4, 3), 'trim', 'head', (0, -.33, 1.14), shade=.1)
    m.add(lathe([(.385, -.035), (.385, .035)], 12), 'trim', 'head', (0, 0, 1.30), scale=(1, .92, 1), shade=.08)


def mail_hood(m):
    m.add(blob((.74, .66, .62), 2.6, 6), 'metal', 'head', (0, .075, 1.16))
    m.add(lathe([(.40, -.16), (.30, .06)], 12), 'metal', 'chest', (0, .02, .86), scale=(1, .86, 1), shade=-.04)
    m.add(lathe([(.40, -.05), (.37, .06), (.24, .20), (0, .25)], 12), 'hat', 'head', (0, .05, 1.37), scale=(1, .92, 1), shade=.05)


def morion(m):
    """Helmet with a high comb and a brim that curves up at the front and back."""
    m.add(lathe([(.38, -.02), (.36, .12), (.24, .26), (0, .31)], 12), 'metal', 'head', (0, .02, 1.33), scale=(1, .94, 1), shade=.08)
    m.add(brim(.34, .56), 'metal', 'head', (0, .02, 1.34), scale=(.86, 1.14, 1), shade=.02)
    m.add(blob((.09, .66, .44), 2.2, 5), 'trim', 'head', (0, .02, 1.58), shade=.12)


def straw_hat(m):
    m.add(lathe([(.62, -.03), (.62, 0), (.30, .20), (0, .36)], 14), 'hat', 'head', (0, .02, 1.36), (-4, 0, 0), shade=.06)
    m.add(lathe([(.475, .115), (.40, .165)], 14), 'trim', 'head', (0, .02, 1.365), (-4, 0, 0), shade=.05)


def kabuto(m):
    """Helmet with a wide neck guard and golden horns."""
    m.add(lathe([(.38, -.02), (.37, .10), (.26, .24), (0, .31)], 12), 'armour', 'head', (0, .02, 1.33), scale=(1, .94, 1), shade=.04)
    for k in range(3):
        m.add(lathe([(.50 - .05 * k, -.12 + .1 * k), (.40 - .02 * k, .02 + .1 * k)], 12), 'armour' if k % 2 else 'trim', 'head', (0, .10, 1.14), scale=(1, .9, 1), shade=.04)
    m.add(tube([(-.40, -.20, 1.86), (-.30, -.30, 1.58), (0, -.35, 1.44), (.30, -.30, 1.58), (.40, -.20, 1.86)], [.03, .06, .07, .06, .03], 6), 'gold', 'head', shade=.12)


def topknot(m):
    m.add(blob((.68, .60, .42), 2.6, 5), 'hair', 'head', (0, .05, 1.27))
    m.add(tube([(0, .16, 1.48), (0, .22, 1.66), (0, .36, 1.66)], [.08, .09, .05], 6), 'hair', 'head', shade=.05)
    m.add(lathe([(.36, -.05), (.365, .05)], 14), 'trim', 'head', (0, .03, 1.32), scale=(1, .9, 1), shade=.08)
    for side in (1, -1):
        m.add(tube([(0, .37, 1.30), (.10 * side, .46, 1.18), (.15 * side, .50, 1.0)], [.05, .06, .04], 5, flat=.5), 'trim', 'head', shade=.05)


def army_helmet(m):
    m.add(blob((.80, .74, .48), 2.5, 6), 'hat', 'head', (0, .03, 1.35), shade=.03)
    m.add(lathe([(.43, -.03), (.43, .02)], 14), 'trim', 'head', (0, .0, 1.27), scale=(1, .92, 1))
    m.add(lathe([(.42, -.035), (.41, .035)], 14), 'trim', 'head', (0, .03, 1.40), scale=(1, .92, 1), shade=.05)
    m.add(blob((.42, .38, .10), 2.2, 4), 'white', 'head', (0, .12, 1.56), (-14, 0, 0), shade=.1)


def goggles(m):
    m.add(blob((.42, .14, .16), 3.5, 4), 'ink', 'head', (0, -.34, 1.38))
    m.add(blob((.14, .10, .12), 2.2, 3), 'glow', 'head', (.10, -.38, 1.38), shade=.3, mirror=True)


def flat_cap(m):
    m.add(blob((.80, .80, .22), 2.3, 5), 'hat', 'head', (0, .01, 1.44), (5, 0, 0), shade=.03)
    m.add(blob((.44, .20, .06), 2.6, 4), 'hat', 'head', (0, -.38, 1.36), (10, 0, 0))
    m.add(blob((.12, .12, .08), 2, 3), 'trim', 'head', (0, .02, 1.56), shade=.1)


def feather_crown(count, length):
    """Fan of feathers behind the head."""
    def part(m):
        m.add(blob((.68, .60, .40), 2.6, 5), 'hair', 'head', (0, .06, 1.27))
        m.add(lathe([(.365, -.06), (.37, .06)], 14), 'gold', 'head', (0, .02, 1.33), scale=(1, .9, 1), shade=.08)
        for k in range(count):
            turn = (k - (count - 1) / 2) * (150 / max(count, 4))
            shape = [(-.05, .16), (.05, .16), (.105, length * .75), (0, length), (-.105, length * .75)]
            m.add(plate(shape, .05), ('accent', 'trim')[k % 2], 'head', (0, .20, 1.30), (-12, turn, 0), shade=.08, flat=True)
            tip = [(-.07, length * .82), (.07, length * .82), (0, length + .03)]
            m.add(plate(tip, .07), 'tip', 'head', (0, .20, 1.30), (-12, turn, 0), shade=.15, flat=True)
    return part


def jackal_mask(m):
    m.add(blob((.66, .56, .54), 2.6, 5), 'mask', 'head', (0, 0, 1.20))
    m.add(blob((.26, .44, .22), 2.6, 4, taper=.1), 'mask', 'head', (0, -.36, 1.10), shade=.05)
    for side in (-1, 1):
        m.add(plate([(-.10, 0), (.10, 0), (.03, .44)], .10, .02), 'mask', 'head', (.19 * side, .04, 1.40), (0, 8 * side, 0), shade=.06)
        m.add(blob((.13, .05, .08), 2.2, 3), 'trim', 'head', (.15 * side, -.27, 1.25), shade=.3)


def mohawk(m):
    m.add(blob((.65, .58, .40), 2.6, 5), 'hair', 'head', (0, .05, 1.25))
    for y, z, lean in ((-.20, 1.44, 30), (-.02, 1.50, 8), (.16, 1.48, -22), (.30, 1.36, -55), (.36, 1.20, -85)):
        m.add(lathe([(.11, -.04), (.10, .10), (0, .32)], 6), 'glow', 'head', (0, y, z), (lean, 0, 0), scale=(.7, 1.15, 1), shade=.15)


def visor_helmet(m):
    m.add(blob((.74, .68, .66), 2.8, 6), 'armour', 'head', (0, .03, 1.17))
    m.add(blob((.60, .14, .16), 4, 5), 'glow', 'head', (0, -.31, 1.19), shade=.3)
    m.add(blob((.10, .62, .10), 3, 4), 'glow', 'head', (.17, .08, 1.47), (-6, 0, 0), shade=.3, mirror=True)
    m.add(blob((.30, .06, .10), 3, 3), 'glow', 'head', (0, .37, 1.14), shade=.3)
    m.add(blob((.12, .22, .26), 3, 4), 'accent', 'head', (.38, .02, 1.14), mirror=True)


def circlet(m):
    m.add(lathe([(.37, -.05), (.39, .05)], 12), 'gold', 'head', (0, .03, 1.42), scale=(1, .92, 1), shade=.1)
    for k in range(6):
        a = math.radians(60 * k)
        m.add(lathe([(.07, 0), (0, .16)], 4), 'gold', 'head', (.36 * math.sin(a), .03 + .34 * math.cos(a), 1.45), shade=.15)


# ---------------------------------------------------------------- backs

def round_shield(m):
    place = dict(at=(0, .25, .66), rot=(-80, 0, 0))
    m.add(lathe([(.31, 0), (.33, .03), (.24, .08), (0, .11)], 20), 'shield', 'chest', shade=.08, **place)
    m.add(lathe([(.30, .0), (.35, .02), (.32, .06)], 20), 'trim', 'chest', shade=.08, **place)
    m.add(blob((.16, .16, .10), 2.2, 4), 'trim', 'chest', (0, .375, .675), (-80, 0, 0), shade=.15)


def banner(m):
    m.add(tube([(-.12, .24, .55), (-.12, .30, 2.02)], .025, 5), 'wood', 'chest')
    m.add(plate([(-.12, 1.50), (.30, 1.50), (.30, 2.0), (-.12, 2.0)], .035), 'flag', 'chest', (0, .30, 0), shade=.08, flat=True)
    m.add(lathe([(.12, -.03), (.12, .03)], 8), 'trim', 'chest', (.09, .30, 1.75), (90, 0, 0), shade=.1)


def tabard(m):
    """Tabard with a cross on the back."""
    m.add(blob((.53, .43, .48), 2.9, 5), 'cloth', 'chest', (0, .01, .66))
    m.add(lathe([(.33, -.22), (.27, .08)], 12), 'cloth', 'hips', (0, 0, .46), scale=(1, .84, 1))
    for y in (-.215, .235):
        m.add(blob((.09, .05, .36), 5, 3), 'trim', 'chest', (0, y, .64), shade=.15)
        m.add(blob((.28, .05, .09), 5, 3), 'trim', 'chest', (0, y, .70), shade=.15)


def puffed_suit(m):
    """Wide sleeves and breeches in two colours."""
    m.add(blob((.52, .42, .46), 2.6, 5), 'cloth', 'chest', (0, .01, .66))
    for x in (-.15, 0, .15):
        m.add(blob((.06, .45, .44), 3, 3), 'trim', 'chest', (x, .01, .66), shade=.08)
    m.add(blob((.25, .26, .24), 2.2, 4), 'trim', 'arm.L', (.28, 0, .76), (0, 24, 0), shade=.05, mirror=True)
    m.add(blob((.27, .32, .24), 2.2, 4), 'cloth', 'thigh.L', (.13, 0, .38), mirror=True)
    m.add(lathe([(.32, -.02), (.30, .05)], 12), 'white', 'chest', (0, 0, .87), scale=(1, .9, 1), shade=.2)


def backpack(m):
    m.add(blob((.42, .22, .42), 3.5, 4), 'pack', 'chest', (0, .28, .68), shade=.03)
    m.add(tube([(-.22, .28, .94), (.22, .28, .94)], .09, 7), 'trim', 'chest', shade=.06)
    m.add(blob((.16, .08, .18), 3.5, 3), 'trim', 'chest', (0, .40, .62), shade=.04)


def poncho(m):
    m.add(lathe([(.44, -.40), (.42, -.36), (.22, .06)], 12), 'cloth', 'chest', (0, 0, .86), scale=(1, .84, 1), shade=.03)
    for z, r in ((-.30, .405), (-.16, .335)):
        m.add(lathe([(r + .015, -.035), (r - .005, .035)], 12), 'trim', 'chest', (0, 0, .86 + z + .03), scale=(1, .84, 1), shade=.1)


def jacket(m):
    m.add(blob((.54, .43, .46), 2.9, 5), 'coat', 'chest', (0, .02, .67))
    m.add(lathe([(.31, -.03), (.27, .07)], 12), 'coat', 'chest', (0, .02, .87), scale=(1, .88, 1), shade=.05)
    m.add(blob((.05, .06, .30), 4, 3), 'glow', 'chest', (.13, .235, .66), (0, 18, 0), shade=.3, mirror=True)
    m.add(blob((.34, .06, .05), 4, 3), 'glow', 'chest', (0, .24, .50), shade=.3)


def suit(m):
    m.add(blob((.53, .42, .48), 2.9, 5), 'coat', 'chest', (0, .02, .66))
    m.add(lathe([(.31, -.16), (.27, .08)], 12), 'coat', 'hips', (0, .01, .46), scale=(1, .84, 1))
    m.add(blob((.16, .08, .34), 4, 3), 'white', 'chest', (0, -.18, .70), shade=.15)
    m.add(blob((.07, .06, .28), 3, 3), 'trim', 'chest', (0, -.215, .70))


def braces(m):
    """Shirt with crossed straps."""
    m.add(tube([(.14, .16, .86), (-.12, .205, .52)], .032, 5), 'trim', 'chest')
    m.add(tube([(-.14, .16, .86), (.12, .205, .52)], .032, 5), 'trim', 'chest')
    m.add(tube([(.12, -.16, .86), (.12, -.19, .52)], .032, 5), 'trim', 'chest', mirror=True)


def plates(m):
    """Armour of lacquered plates."""
    m.add(blob((.54, .44, .40), 3.2, 5), 'armour', 'chest', (0, .01, .68))
    for z in (.58, .72):
        m.add(lathe([(.275, -.025), (.275, .025)], 12), 'trim', 'chest', (0, .01, z), scale=(1, .82, 1), shade=.08)
    m.add(blob((.26, .30, .22), 3.6, 4), 'armour', 'arm.L', (.31, 0, .76), (0, 28, 0), shade=.05, mirror=True)
    m.add(blob((.27, .31, .05), 3.6, 3), 'trim', 'arm.L', (.335, 0, .70), (0, 28, 0), shade=.05, mirror=True)
    m.add(lathe([(.36, -.20), (.27, .06)], 8), 'armour', 'hips', (0, 0, .46), scale=(1, .84, 1))


def fur_collar(m):
    m.add(blob((.66, .54, .22), 2.4, 5), 'fur', 'chest', (0, .03, .86), shade=.1)


def stripes(m):
    for z in (.50, .62, .74):
        m.add(lathe([(.262, -.03), (.262, .03)], 12), 'trim', 'chest' if z > .58 else 'hips', (0, 0, z), scale=(1, .77, 1))


# ---------------------------------------------------------------- weapons

def stone(m):
    in_hand(m, 'R', blob((.24, .22, .22), 2.8, 3), 'rock', (0, -.04, .08), flat=True)


def spear(m):
    in_hand(m, 'R', tube([(0, 0, -.44), (0, 0, .80)], .030, 5), 'wood')
    in_hand(m, 'R', lathe([(.03, 0), (.085, .08), (0, .30)], 5), 'metal', (0, 0, .78), shade=.2)
    in_hand(m, 'R', blob((.09, .09, .08), 2.4, 3), 'trim', (0, 0, .76), shade=.1)


def throwing_axe(m):
    in_hand(m, 'R', tube([(0, 0, -.14), (0, 0, .46)], .036, 6), 'wood')
    in_hand(m, 'R', plate([(.02, .22), (.22, .14), (.28, .32), (.22, .50), (.02, .42)], .07, .02), 'metal', rot=(0, 0, -90), shade=.2)


def gun(length, thick, stock='wood', barrel='metal', extra=None):
    """Firearm held along the arm; `extra` adds a drum or a glowing sight."""
    def part(m):
        in_hand(m, 'R', tube([(0, -.06, .09), (0, -length, .09)], thick, 6), barrel, shade=.1)
        in_hand(m, 'R', blob((thick * 2, length * .55, thick * 2.2), 4, 3), stock, (0, -length * .22, .055))
        in_hand(m, 'R', blob((thick * 1.8, .11, .20), 3, 3), stock, (0, .03, -.01), (18, 0, 0))
        if extra:
            in_hand(m, 'R', blob((.13, .16, .16), 2.4, 3), extra, (0, -length * .45, -.02 if extra == 'metal' else .17), shade=.15)
    return part


pistol, musket, rifle, drum_gun = gun(.40, .045), gun(.72, .045), gun(.66, .05, 'ink'), gun(.58, .05, extra='metal')
neon_gun = gun(.52, .06, 'ink', 'glow')


def wand(m):
    in_hand(m, 'R', tube([(0, 0, -.10), (0, 0, .40)], .028, 5), 'wood')
    in_hand(m, 'R', plate(star(5, .15, .07), .08), 'glow', (0, 0, .50), shade=.25, flat=True)


# ---------------------------------------------------------------- model table

SKIN, DARK_SKIN = '#ffc79a', '#c98250'
COAT = dict(sleeves='coat', trousers='trousers', shoes='leather', torso='coat')
CLOTH = dict(sleeves='cloth', trousers='cloth', shoes='leather', torso='cloth')
BARE = dict(sleeves='skin', trousers='skin', shoes='leather', torso='skin')
BASICS = dict(skin=SKIN, hair='#7a3b22', leather='#8a4f2c', wood='#b5713c', metal='#c3cee4', gold='#ffc62e', trim='#ffd35a')

# Per era, three variants of (stance, body, parts, projectile, colours). Omitted colours are inherited from the previous variant.
ERAS = {
    'prehistoric': (
        ('club', {}, [face, shaggy_hair, tied_hair, fur_tunic, stone], 'stone',
         dict(skin='#f0a878', hair='#a3552c', cloth='#ff9a2e', fur='#ffd98a', spot='#2fc46a', rock='#9aa6c0', bone='#fff3d6')),
        ('club', {}, [face, shaggy_hair, bone_in_hair, fur_tunic, club], 'stone', dict(hair='#3f2c4a', cloth='#2fb56a', fur='#d8f08a', spot='#1d7a48')),
        ('club', {}, [face, beast_hood, cape, fur_tunic, spear], 'spear', dict(fur='#ffc23a', spot='#7a3a1c', cloth='#7a4ae0', cape='#8a55f0')),
    ),
    'egypt': (
        ('club', BARE, [face, royal_cloth, skirt, spear], 'spear', dict(skin=DARK_SKIN, hair='#2a2233', cloth='#f6f1e2', trim='#3aa0ff')),
        ('club', BARE, [face, royal_cloth, round_shield, skirt, spear], 'spear', dict(cloth='#2f6fe0', trim='#ffc62e', shield='#19c0b0')),
        ('club', BARE, [royal_cloth, jackal_mask, cape, skirt, staff], 'magic', dict(cloth='#ffc62e', trim='#1f50c0', mask='#3a3560', cape='#14a8a0', glow='#2ff3ff')),
    ),
    'spartan': (
        ('club', BARE, [face, dome_helmet, crest, skirt, spear], 'spear', dict(metal='#e8a24a', crest='#f6f1e2', cloth='#3a78d8', trim='#ffe08a')),
        ('club', BARE, [face, dome_helmet, crest, round_shield, skirt, spear], 'spear', dict(crest='#2f7ff0', cloth='#2f6fe0', shield='#2f6fe0', metal='#ffc04a')),
        ('club', BARE, [face, dome_helmet, side_crest, cape, skirt, spear], 'spear', dict(metal='#ffd23a', crest='#8a43f0', cape='#7a3be0', cloth='#7a3be0', trim='#ffffff')),
    ),
    'medieval': (
        ('bow', dict(sleeves='shirt', trousers='shirt', shoes='leather', gloves='leather'), [face, warriors.hood, skirt, quiver, bow], 'arrow',
         dict(hair='#c9702a', cloth='#2fae4e', trim='#ffd35a', shirt='#f3e2bd', accent='#ff4f5e')),
        ('bow', dict(sleeves='metal', trousers='metal', shoes='leather'), [face, mail_hood, tabard, quiver, bow], 'arrow',
         dict(metal='#b4c0dc', cloth='#2f7ff0', hat='#2f7ff0', trim='#ffffff', accent='#ffc62e')),
        ('bow', dict(sleeves='metal', trousers='metal', shoes='metal', gloves='leather'), [great_helm, plume, tabard, cape, bow], 'arrow',
         dict(metal='#dbe4f6', cloth='#8a43f0', cape='#8a43f0', trim='#ffc62e', accent='#ffc62e')),
    ),
    'pirates': (
        ('gun', dict(sleeves='shirt', trousers='trousers', shoes='leather', torso='shirt'), [face, bandana, stripes, belt, pistol], 'bullet',
         dict(hair='#3a2a2a', hat='#2f8ff0', trim='#ffffff', shirt='#ffffff', trousers='#8a5a34')),
        ('gun', COAT, [face, short_hair, tricorn, open_coat, pistol], 'bullet',
         dict(hat='#34304f', trim='#ffc62e', coat='#19a89a', shirt='#fff3df', trousers='#3f4a78')),
        ('gun', COAT, [face, beard, short_hair, tricorn, plume, open_coat, fur_collar, musket], 'bullet',
         dict(hat='#6a35c9', coat='#6a35c9', accent='#ffffff', fur='#ffc62e', hair='#2a2233')),
    ),
    'renaissance': (
        ('gun', dict(sleeves='trim', trousers='trim', shoes='leather', torso='cloth'), [face, short_hair, beret, puffed_suit, pistol], 'bullet',
         dict(hair='#a8622a', hat='#2fae6a', cloth='#2fae6a', trim='#ffd94a', accent='#ffffff')),
        ('gun', dict(sleeves='cloth', trousers='leather', shoes='leather', torso='cloth'), [face, short_hair, musketeer_hat, tabard, musket], 'bullet',
         dict(hat='#3f5fd0', cloth='#3f8ff5', trim='#ffffff', accent='#ffc62e')),
        ('gun', dict(sleeves='trim', trousers='trim', shoes='leather', torso='cloth'), [face, morion, puffed_suit, cape, musket], 'bullet',
         dict(metal='#ffc93a', cloth='#7a3be0', trim='#ffffff', cape='#9a55ff')),
    ),
    'viking': (
        ('club', dict(sleeves='skin', trousers='leather', shoes='leather', torso='cloth'), [face, shaggy_hair, beard, fur_tunic, throwing_axe], 'axe',
         dict(hair='#ff9a2e', cloth='#3d78c9', fur='#fff0d8', spot='#2f5fa8', bone='#fff0cf')),
        ('club', dict(sleeves='skin', trousers='leather', shoes='leather', torso='cloth'), [face, horned_helmet, beard, round_shield, fur_tunic, throwing_axe], 'axe',
         dict(shield='#2fae6a', cloth='#2fae6a', spot='#1d7a48', trim='#ffd35a')),
        ('club', dict(sleeves='metal', trousers='leather', shoes='leather', torso='cloth'), [face, horned_helmet, beard, cape, fur_collar, fur_tunic, throwing_axe], 'axe',
         dict(metal='#ffcf4a', gold='#ffffff', cape='#6a43e0', cloth='#6a43e0', spot='#4a2ab0')),
    ),
    'samurai': (
        ('bow', CLOTH, [face, straw_hat, robe, bow], 'arrow', dict(hair='#2a2233', hat='#f5cf7a', cloth='#2f6fd0', trim='#ffffff', accent='#ffffff')),
        ('bow', CLOTH, [face, topknot, plates, banner, bow], 'arrow', dict(armour='#19a08a', cloth='#30406a', trim='#ffd35a', flag='#ffffff')),
        ('bow', CLOTH, [face, kabuto, plates, banner, bow], 'arrow', dict(armour='#4a3a9a', trim='#ffc62e', flag='#8a55ff')),
    ),
    'cowboy': (
        ('gun', COAT, [face, short_hair, western_hat, open_coat, pistol], 'bullet',
         dict(hair='#d98a3a', hat='#fff6e6', trim='#3d6fd0', coat='#3d6fd0', shirt='#5aa8ff', trousers='#3d5fa8')),
        ('gun', COAT, [face, short_hair, western_hat, poncho, pistol], 'bullet', dict(hat='#19a89a', trim='#fff0cf', cloth='#19a89a')),
        ('gun', COAT, [face, short_hair, western_hat, cape, open_coat, musket], 'bullet', dict(hat='#3c3560', trim='#ffc62e', coat='#5a4a9a', cape='#ffc62e')),
    ),
    'modern': (
        ('gun', CLOTH, [face, army_helmet, backpack, rifle], 'bullet', dict(hat='#6aa84a', trim='#3f7a38', cloth='#6aa84a', pack='#c9a86a')),
        ('gun', CLOTH, [face, army_helmet, goggles, backpack, rifle], 'bullet', dict(hat='#e0c080', trim='#b58a50', cloth='#e0c080', pack='#4f8ad0', glow='#6dff9a')),
        ('gun', CLOTH, [face, army_helmet, goggles, jetpack, rifle], 'bullet', dict(hat='#f2f6ff', trim='#2f8ff0', cloth='#dce6fa', accent='#ffb02e', glow='#2ff3ff')),
    ),
    'mafia': (
        ('gun', dict(sleeves='white', trousers='trousers', shoes='leather', torso='white'), [face, short_hair, flat_cap, braces, pistol], 'bullet',
         dict(hair='#4a2f24', hat='#f0cf8a', trim='#5a4634', trousers='#d9b070', leather='#2a2233')),
        ('gun', COAT, [face, short_hair, fedora, suit, drum_gun], 'bullet', dict(hat='#ffd75e', trim='#2a2233', coat='#f5c04a', trousers='#f5c04a')),
        ('gun', COAT, [face, short_hair, fedora, suit, fur_collar, drum_gun], 'bullet', dict(hat='#ffffff', trim='#8a43f0', coat='#ffffff', trousers='#ffffff', fur='#8a43f0')),
    ),
    'maya': (
        ('club', BARE, [face, feather_crown(3, .46), skirt, spear], 'spear', dict(skin=DARK_SKIN, hair='#2a2233', cloth='#fff0cf', accent='#2fae6a', trim='#2fae6a', tip='#ffffff')),
        ('club', BARE, [face, feather_crown(5, .58), round_shield, skirt, spear], 'spear', dict(cloth='#19a89a', accent='#2f8ff0', trim='#ffc62e', tip='#ffffff', shield='#2f8ff0')),
        ('club', BARE, [face, feather_crown(7, .70), cape, skirt, staff], 'magic', dict(cloth='#7a3be0', accent='#19c0a0', trim='#8a55ff', tip='#ffd94a', cape='#19a89a', glow='#6dffb0')),
    ),
    'magic': (
        ('club', CLOTH, [face, short_hair, wizard_hat, robe, wand], 'magic', dict(hair='#c9702a', hat='#2f8ff0', cloth='#2f8ff0', trim='#ffffff', glow='#ffe14d')),
        ('club', CLOTH, [face, beard, wizard_hat, cape, robe, staff], 'magic', dict(hair='#f0f2ff', hat='#6a35e0', cloth='#6a35e0', trim='#ffc62e', cape='#ffc62e', glow='#2ff3ff')),
        ('club', CLOTH, [face, beard, wizard_hat, cape, fur_collar, robe, staff], 'magic', dict(hat='#ffffff', cloth='#ffffff', trim='#ffc62e', cape='#19b8c0', fur='#ffc62e', glow='#ff7ae8')),
    ),
    'cyberpunk': (
        ('gun', COAT, [face, mohawk, jacket, neon_gun], 'laser', dict(hair='#f2f6ff', coat='#ffe23a', glow='#2ff3ff', trousers='#e6ecfa', leather='#2a2233')),
        ('gun', COAT, [visor_helmet, jacket, neon_gun], 'laser', dict(armour='#ffe23a', accent='#ffffff', coat='#f2f6ff', trousers='#ffe23a', glow='#2ff3ff')),
        ('gun', COAT, [robot_head, visor_helmet, jacket, jetpack, neon_gun], 'laser', dict(armour='#f2f6ff', accent='#2ff3ff', coat='#b6ff3a', trousers='#f2f6ff', metal='#d0dcf5', glow='#b6ff3a')),
    ),
    'space': (
        ('gun', dict(sleeves='suit', trousers='suit', shoes='accent', torso='suit', gloves='accent'), [space_helmet, backpack, blaster], 'laser',
         dict(suit='#e6ecfa', armour='#ffffff', accent='#ff9a2e', trim='#ff9a2e', pack='#c3cee4', glow='#2ff3ff')),
        ('gun', dict(sleeves='suit', trousers='suit', shoes='accent', torso='suit', gloves='accent'), [space_helmet, warriors.armour, jetpack, blaster], 'laser',
         dict(suit='#8fe0ff', armour='#ffffff', accent='#2f8ff0')),
        ('gun', dict(sleeves='suit', trousers='suit', shoes='accent', torso='suit', gloves='accent'), [space_helmet, warriors.armour, cape, jetpack, blaster], 'laser',
         dict(suit='#ffffff', armour='#ffc93a', accent='#7a3be0', cape='#ffc93a', glow='#ff7ae8')),
    ),
}


def hostile(name, colour):
    """Recolour for an enemy: skin, metal and markings stay, cloth turns crimson or dark."""
    if name in ('skin', 'white', 'ink', 'bone', 'wood', 'metal', 'glow', 'gold', 'rock', 'leather', 'hair'):
        return colour
    h, s, v = colorsys.rgb_to_hsv(*srgb(colour))
    if name in ('trim', 'spot', 'accent', 'tip', 'pack'):
        r, g, b = (.25, .17, .30) if v * (1 - s * .5) < .75 else (1, .80, .36)
    else:
        r, g, b = colorsys.hsv_to_rgb(.975, .78, .62 + .28 * v)
    return '#%02x%02x%02x' % tuple(round(255 * c) for c in (r, g, b))


def horns(m):
    m.add(tube([(.26, .02, 1.46), (.46, 0, 1.56), (.52, -.04, 1.84)], [.11, .10, .02], 7), 'bone', 'head', shade=.15, mirror=True)


LOOKS, PROJECTILES = {}, {}
for _era, _rows in ERAS.items():
    _colours = dict(BASICS)
    for _level, (_stance, _body, _pieces, _projectile, _changes) in enumerate(_rows, 1):
        _colours = _colours | _changes
        LOOKS[f'{_era}_{_level}'] = dict(stance=_stance, body=_body, parts=_pieces, palette=_colours)
        _enemy = {key: hostile(key, value) for key, value in _colours.items()}
        LOOKS[f'{_era}_enemy_{_level}'] = dict(stance=_stance, body=_body, parts=_pieces, palette=_enemy)
        PROJECTILES[f'{_era}_{_level}'] = _projectile
    _pieces = [p for p in _rows[2][2] if p is not plume]
    LOOKS[f'{_era}_boss'] = dict(stance=_rows[2][0], body=_rows[2][1], parts=[*_pieces, horns, *([] if cape in _pieces else [cape]), fur_collar],
                                 palette=_enemy | dict(bone='#fff3d6', fur='#3a2a4a', cape='#8a1f3c'))


MODELS = [*LOOKS, *(f'{name}_weapon' for name in PROJECTILES)]
DETAIL, TRIANGLES = 0.5, 620


def build(name):
    return warriors.build(name, LOOKS)
