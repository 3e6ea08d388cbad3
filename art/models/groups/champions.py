"""The champions. None shares a head, back or weapon with a crowd warrior, so each stands out in every era."""
from math import cos, pi, radians, sin

import champion_poses
import warriors
from meshkit import blob, box, lathe, plate, star, tube
from warriors import beard, belt, cape, eye_patch, face, in_hand, open_coat, quiver, short_hair, tuft

FORWARD, BACKWARD, EDGE_ON = (90, 0, 0), (-90, 0, 0), (0, 0, 90)        # point a lathed shape; turn a blade's edge forward


def spike(radius, length, sides=5):
    return lathe([(radius, 0), (0, length)], sides)


def crystal(radius, length):
    return lathe([(radius * .6, 0), (radius, length * .55), (0, length)], 5)


def leaf(length, width):
    """Outline for plate(), from the origin upwards."""
    return [(0, 0), (width / 2, length * .35), (width * .4, length * .7), (0, length), (-width * .4, length * .7), (-width / 2, length * .35)]


def ring(radius, count=12):
    """Path for tube(), facing forward."""
    return [(radius * sin(2 * pi * k / count), 0, radius * cos(2 * pi * k / count)) for k in range(count + 1)]


def held(m, shape, colour, *place, **more):
    in_hand(m, 'R', shape, colour, *place, **more)


def moustache(m, width):
    m.add(tube([(.03, -.31, 1.03), (width * .5, -.31, .99), (width * .85, -.27, 1.0), (width, -.25, 1.09)], [.045, .06, .04, .012], 6), 'hair', 'head', mirror=True)


# ---------------------------------------------------------------- viking: winged helmet, fur mantle, round shield

def viking(m):
    m.add(lathe([(.35, 0), (.33, .14), (.20, .29), (0, .36)], 12), 'metal', 'head', (0, .02, 1.33), scale=(1, .92, 1), shade=.08)
    m.add(lathe([(.37, -.04), (.37, .05)], 12), 'gold', 'head', (0, .02, 1.35), scale=(1, .92, 1))
    for k in range(3):
        m.add(plate(leaf(.58 - .09 * k, .19), .06), 'white', 'head', (.31, .04 + .02 * k, 1.34), (-12, 24 + 27 * k, 12), shade=.25, mirror=True)
    m.add(blob((.60, .26, .42), 2.6, 4), 'hair', 'head', (0, .19, 1.14))
    m.add(blob((.54, .24, .30), 2.4, 4, taper=-.25), 'hair', 'head', (0, -.20, .93))
    m.add(tube([(.11, -.27, .86), (.12, -.31, .70), (.12, -.31, .54)], [.085, .07, .02], 6), 'hair', 'head', mirror=True)
    m.add(lathe([(.075, -.025), (.075, .025)], 7), 'gold', 'head', (.12, -.31, .68), mirror=True)
    moustache(m, .24)
    m.add(blob((.38, .42, .24), 2.3, 4), 'fur', 'chest', (.27, .02, .85), (0, 20, 0), mirror=True)
    m.add(lathe([(.31, -.16), (.25, .08)], 10), 'cloth', 'hips', (0, 0, .44), scale=(1, .82, 1))
    for colour, radius, rise in (('gold', .39, 0), ('cloth', .33, .02), ('metal', .10, .09)):
        m.add(lathe([(radius, min(rise, .03)), (radius, .05 + rise), (0, .08 + rise)], 14), colour, 'chest', (0, .24, .62), BACKWARD, shade=.1)
    m.add(plate(star(4, .32, .10), .03), 'white', 'chest', (0, .335, .62), shade=.2)


def double_axe(m):
    held(m, tube([(0, 0, -.22), (0, 0, .74)], .04, 6), 'leather')
    blade = [(.03, .46), (.22, .28), (.33, .42), (.36, .56), (.33, .70), (.22, .84), (.03, .66)]
    for turn in (50, 230):
        held(m, plate(blade, .06, .025), 'metal', (0, 0, 0), (0, 0, turn), shade=.25, flat=True)
    held(m, blob((.14, .14, .26), 3, 3), 'glow', (0, 0, .56), shade=.2)


# ---------------------------------------------------------------- archer: elf with a feathered cap and a long braid

def archer(m):
    m.add(spike(.08, .30), 'skin', 'head', (.30, .02, 1.12), (-12, 68, 0), shade=.1, mirror=True)
    for around in (150, 185, -145):
        tuft(m, around, 1.42, .17, .085, 40, .15)
    m.add(tube([(0, .26, 1.30), (.04, .48, 1.26), (.12, .55, 1.0), (.20, .50, .74), (.30, .52, .56)], [.09, .15, .14, .09, .015], 7), 'hair', 'head', shade=.08)
    m.add(lathe([(.36, 0), (.26, .17), (0, .33)], 9), 'cloth', 'head', (0, .03, 1.40), (-14, 0, 0), scale=(.92, 1.1, 1))
    m.add(plate([(0, -.54), (.30, -.20), (.37, .14), (.20, .38), (-.20, .38), (-.37, .14), (-.30, -.20)], .09, .03), 'trim', 'head', (0, .02, 1.43), (-100, 0, 0))
    m.add(plate(leaf(.62, .19), .04), 'accent', 'head', (.22, .02, 1.46), (-35, 38, 0), shade=.2)
    m.add(lathe([(.36, -.17), (.20, .05)], 8), 'trim', 'chest', (0, .01, .85), scale=(1, .8, 1), flat=True)
    for k in range(6):
        m.add(plate(leaf(.30, .24), .04), 'cloth', 'hips', (.20 * sin(k * pi / 3), -.15 * cos(k * pi / 3), .50), (152, 0, k * 60))


def longbow(m):
    limb = [(0, -.06, 0), (0, -.03, .20), (0, .10, .42), (0, .14, .54), (0, .06, .66)]
    for side in (-1, 1):
        in_hand(m, 'L', tube([(x, y, z * side) for x, y, z in limb], [.05, .055, .04, .03, .015], 6), 'gold', shade=.1)
        in_hand(m, 'L', plate(leaf(.26, .12), .04), 'glow', (0, -.04, .16 * side), (0, -90 + 42 * side, 90), shade=.2)
    in_hand(m, 'L', tube([(0, .14, .54), (0, .24, 0), (0, .14, -.54)], .01, 4), 'white', shade=.2)
    in_hand(m, 'L', tube([(0, .24, .02), (0, -.34, .02)], .016, 4), 'wood')
    in_hand(m, 'L', spike(.06, .15), 'glow', (0, -.34, .02), FORWARD, shade=.2)


# ---------------------------------------------------------------- cowboy: sheriff with a curled hat and a poncho

def cowboy(m):
    verts, faces = lathe([(.26, -.03), (.44, -.03), (.60, -.015), (.60, .025), (.44, .03), (.26, .03)], 18)
    m.add(([(x, y * .85, z + 1.25 * max(0, abs(x) - .18) ** 2) for x, y, z in verts], faces), 'hat', 'head', (0, 0, 1.38), (-8, 0, 0), shade=.08)
    m.add(blob((.44, .52, .44), 3.2, 4, taper=.10), 'hat', 'head', (.07, .03, 1.56), (-8, 0, 0), shade=.1, mirror=True)
    m.add(lathe([(.315, 0), (.31, .09)], 12), 'leather', 'head', (0, .015, 1.41), (-8, 0, 0), scale=(1, .92, 1))
    m.add(plate(star(5, .14, .065), .05), 'gold', 'head', (0, -.255, 1.60), (-10, 0, 0), shade=.2, flat=True)
    moustache(m, .33)
    for colour, profile in (('poncho', [(.40, -.12), (.17, .08)]), ('hat', [(.45, -.18), (.39, -.11)]), ('trim', [(.50, -.25), (.44, -.17)])):
        verts, faces = lathe(profile, 12)
        m.add(([(x * .9, y * .72, z - 1.1 * y * y) for x, y, z in verts], faces), colour, 'chest', (0, .01, .86), shade=.05)


def six_shooter(m):
    held(m, tube([(0, -.02, .11), (0, -.52, .11)], .055, 7), 'metal', shade=.15)
    held(m, lathe([(.105, 0), (.105, .17)], 8), 'gold', (0, -.05, .09), FORWARD, flat=True, shade=.1)
    held(m, box((.03, .07, .08), .01), 'gold', (0, -.48, .18))
    held(m, box((.04, .10, .05), .01), 'metal', (0, .04, .18), (35, 0, 0))
    held(m, blob((.08, .11, .24), 3, 3), 'leather', (0, .03, -.02), (18, 0, 0))


# ---------------------------------------------------------------- magician: top hat with a rabbit's ears, high collar, fire wand

def magician(m):
    hat = dict(bone='head', at=(0, .02, 1.39), rot=(-7, 6, 0), scale=(1, .92, 1))
    m.add(lathe([(.30, -.02), (.45, 0), (.45, .05), (.27, .04), (.33, .42), (0, .42)], 14), 'hat', **hat)
    m.add(lathe([(.29, .04), (.305, .16)], 14), 'flame', shade=.15, **hat)
    for x, lean in ((-.05, -16), (.15, 30)):
        m.add(blob((.15, .08, .36), 2, 3), 'white', 'head', (x + lean * .002, .07, 1.90), (0, lean, 0), shade=.25)
    moustache(m, .22)
    m.add(spike(.07, .17), 'hair', 'head', (0, -.24, .93), (160, 0, 0))
    m.add(plate([(0, 0), (.24, 0), (.56, .42), (.26, .30), (0, .30)], .05), 'flame', 'chest', (0, .27, .80), (-14, 0, -18), shade=.1, mirror=True)
    m.add(plate([(0, 0), (.13, -.07), (.13, .07)], .06), 'flame', 'chest', (0, -.25, .81), shade=.15, mirror=True)
    m.add(plate(star(5, .17, .08), .03), 'gold', 'chest', (0, .36, .52), (17, 0, 0), shade=.2)


def fire_wand(m):
    held(m, tube([(0, 0, -.16), (0, 0, .42)], .032, 6), 'ink')
    held(m, tube([(0, 0, .34), (0, 0, .44)], .04, 6), 'white', shade=.2)
    held(m, tube([(0, 0, .54), (0, 0, .62), (.02, .02, .74), (-.03, .05, .88)], [.11, .14, .09, .01], 8), 'flame', shade=.3)
    held(m, blob((.17, .30, .19), 2, 3), 'gold', (0, 0, .59), shade=.4)


# ---------------------------------------------------------------- jungle: carved mask under a crown of palm fronds

def jungle(m):
    m.add(blob((.60, .55, .55), 2.6, 4), 'hair', 'head', (0, .02, 1.14))
    m.add(plate([(-.18, .74), (.18, .74), (.33, .98), (.37, 1.36), (.26, 1.58), (-.26, 1.58), (-.37, 1.36), (-.33, .98)], .17, .06), 'wood', 'head', (0, -.26, 0), shade=.08)
    m.add(blob((.25, .07, .22), 2.2, 4), 'teal', 'head', (.155, -.34, 1.26), (0, -14, 0), shade=.15, mirror=True)
    m.add(blob((.15, .06, .13), 2.2, 3), 'gold', 'head', (.15, -.365, 1.26), shade=.35, mirror=True)
    m.add(blob((.06, .04, .08), 2.2, 2), 'ink', 'head', (.14, -.395, 1.26), mirror=True)
    m.add(box((.27, .07, .06), .02), 'pink', 'head', (.15, -.35, 1.42), (0, -16, 0), mirror=True)
    m.add(spike(.09, .26), 'pink', 'head', (0, -.35, 1.07))
    m.add(box((.40, .05, .17), .02), 'ink', 'head', (0, -.34, .94))
    for x in (-.125, 0, .125):
        m.add(box((.10, .04, .10), .01), 'white', 'head', (x, -.36, .96), shade=.3)
    for k, around in enumerate(range(-125, 126, 50)):
        x, y = sin(radians(around)), cos(radians(around))
        frond = [(x * out, .05 + y * out, z) for out, z in ((.08, 1.42), (.30, 1.64), (.52, 1.60), (.66, 1.36))]
        m.add(tube(frond, [.05, .12, .11, .01], 5), 'leaf' if k % 2 else 'vine', 'head', shade=.1)
    m.add(plate(star(6, .26, .15), .07, .03), 'pink', 'head', (0, .02, 1.72), (55, 0, 0), shade=.2)
    m.add(blob((.15, .15, .15), 2, 3), 'gold', 'head', (0, .02, 1.73), shade=.3)
    for k in range(8):
        m.add(plate(leaf(.36, .22), .04), 'leaf' if k % 2 else 'vine', 'hips', (.20 * sin(k * pi / 4), -.15 * cos(k * pi / 4), .54), (148, 0, k * 45))


def vine_spear(m):
    held(m, tube([(0, 0, -.34), (0, 0, .62)], .032, 6), 'wood')
    held(m, tube([(.055 * cos(k * 1.6), .055 * sin(k * 1.6), .12 + .055 * k) for k in range(9)], .026, 4), 'vine')
    held(m, plate(leaf(.40, .22), .06, .03), 'teal', (0, 0, .58), (0, 0, 30), shade=.2, flat=True)
    held(m, blob((.14, .14, .09), 2, 3), 'pink', (0, 0, .59), shade=.2)


# ---------------------------------------------------------------- egypt: mummy with a sun crown and golden wings

def egypt(m):
    m.add(blob((.64, .57, .58), 2.7, 5), 'linen', 'head', (0, 0, 1.14), shade=.1)
    m.add(blob((.52, .12, .20), 3, 4), 'ink', 'head', (0, -.245, 1.16), (0, -7, 0))
    for x, size in ((.125, .14), (-.125, .10)):
        m.add(blob((size, .05, size), 2, 3), 'glow', 'head', (x, -.30, 1.16 + x * .1), shade=.4)
    for z, roll, radius in ((.94, -8, .29), (1.02, 7, .335), (1.29, -9, .335)):
        m.add(lathe([(radius, -.035), (radius + .01, .035)], 14), 'wrap', 'head', (0, 0, z), (0, roll, 0), scale=(1.03, .94, 1), shade=.1)
    m.add(lathe([(.29, 0), (.32, .10)], 12), 'gold', 'head', (0, .01, 1.37), scale=(1, .92, 1), shade=.1)
    m.add(tube([(.03, .02, 1.47), (.22, .02, 1.54), (.29, .02, 1.72), (.22, .02, 1.92)], [.06, .06, .045, .015], 6), 'gold', 'head', shade=.1, mirror=True)
    m.add(blob((.36, .12, .36), 2, 4), 'sun', 'head', (0, .02, 1.72), shade=.25)
    m.add(lathe([(.33, -.09), (.20, .05)], 12), 'teal', 'chest', (0, 0, .82), scale=(1, .8, 1))
    for k in range(4):
        m.add(plate(leaf(.70 - .08 * k, .20), .05), 'teal' if k % 2 else 'gold', 'chest', (.07, .22 + .015 * k, .70), (-8, 58 + 21 * k, 14), shade=.15, mirror=True)
    for z, roll in ((.48, 8), (.60, -8)):
        m.add(lathe([(.255, -.03), (.26, .03)], 10), 'wrap', 'hips', (0, 0, z), (0, roll, 0), scale=(1, .78, 1))
    m.add(tube([(.10, .26, 1.28), (.16, .42, 1.16), (.10, .46, .98), (.20, .54, .84)], .06, 4, flat=.3), 'wrap', 'head', shade=.15)


def ankh(m):
    held(m, tube([(0, 0, -.30), (0, 0, .52)], .036, 6), 'gold', shade=.1)
    held(m, box((.34, .07, .08), .02), 'teal', (0, 0, .46), shade=.15)
    held(m, tube([(x * .8, y, z) for x, y, z in ring(.14, 9)], .038, 5), 'gold', (0, 0, .65), shade=.15)


# ---------------------------------------------------------------- mafia: a stout boss with a sack of money

def mafia(m):
    hat = dict(bone='head', at=(0, 0, 1.38), rot=(5, -11, 0), scale=(1, .98, 1))
    m.add(lathe([(.28, -.02), (.44, -.03), (.44, .02), (.30, .03), (.25, .27), (.13, .28), (0, .21)], 14), 'suit', **hat)
    m.add(lathe([(.315, .02), (.295, .11)], 14), 'white', shade=.2, **hat)
    m.add(blob((.24, .07, .17), 3.5, 3, taper=-.15), 'ink', 'head', (.125, -.30, 1.17), (0, -5, 8), mirror=True)
    m.add(box((.09, .02, .025), .005), 'white', 'head', (.14, -.338, 1.19), (0, -35, 8), shade=.4, mirror=True)
    m.add(blob((.56, .42, .24), 2.6, 4), 'skin', 'head', (0, -.08, .96), shade=.04)
    m.add(tube([(.08, -.27, .98), (.22, -.44, .99)], .032, 6), 'leather', 'head')
    m.add(blob((.07, .07, .07), 2, 2), 'gold', 'head', (.235, -.46, .99), shade=.4)
    m.add(blob((.66, .54, .54), 2.5, 5), 'suit', 'chest', (0, -.01, .62))
    m.add(blob((.30, .32, .16), 3.5, 3), 'suit', 'chest', (.28, 0, .83), (0, 8, 0), mirror=True)
    m.add(plate([(0, -.16), (.15, .13), (-.15, .13)], .05), 'white', 'chest', (0, -.265, .70), (-12, 0, 0), shade=.2)
    m.add(plate(leaf(.25, .08), .04), 'cash', 'chest', (0, -.27, .82), (168, 0, 0), shade=.1)
    m.add(blob((.60, .46, .56), 2.2, 5, taper=.16), 'sack', 'chest', (.14, .46, .76), (0, 14, 0), shade=.08)
    m.add(lathe([(.09, 0), (.18, .15)], 7), 'sack', 'chest', (.21, .46, 1.01), (0, 14, 0))
    for k in range(3):
        m.add(box((.13, .03, .24), .01), 'cash', 'chest', (.18 + .09 * k, .44 + .03 * k, 1.22 - .02 * k), (0, -12 + 28 * k, 0), shade=.2)
    m.add(lathe([(.16, 0), (.16, .05)], 12), 'gold', 'chest', (.14, .66, .78), BACKWARD, shade=.2)
    m.add(plate(star(4, .11, .05), .03), 'cash', 'chest', (.14, .715, .78))


def drum_gun(m):
    held(m, box((.10, .36, .13), .02), 'ink', (0, -.13, .10), shade=.2)
    held(m, tube([(0, -.30, .11), (0, -.62, .11)], .038, 6), 'metal')
    held(m, lathe([(.06, 0), (.06, .08)], 7), 'gold', (0, -.58, .11), FORWARD)
    held(m, lathe([(.15, 0), (.15, .10)], 12), 'gold', (0, -.17, -.03), FORWARD, shade=.15)
    held(m, box((.07, .08, .17), .02), 'leather', (0, -.40, 0))
    held(m, box((.08, .24, .13), .03), 'leather', (0, .13, .05), (-16, 0, 0))


# ---------------------------------------------------------------- ninja: spiked hair, long scarf, a giant throwing star

def ninja(m):
    m.add(blob((.66, .62, .28), 2.8, 4), 'cloth', 'head', (0, -.005, .975))
    m.add(blob((.64, .52, .44), 2.6, 4), 'hair', 'head', (0, .07, 1.27), shade=.1)
    for x, y, back, side, length in ((0, -.08, -8, 8, .46), (.17, -.02, -14, 40, .42), (-.17, -.02, -14, -34, .42), (.22, .12, -36, 72, .34), (-.22, .12, -36, -70, .34),
                                     (.09, .16, -48, 22, .44), (-.09, .16, -52, -20, .42), (0, .22, -92, 0, .32)):
        m.add(spike(.16, length), 'hair', 'head', (x, y, 1.38), (back, side, 0), shade=.18, flat=True)
    m.add(lathe([(.345, -.04), (.345, .04)], 14), 'cloth', 'head', (0, .015, 1.345), scale=(1, .92, 1))
    m.add(plate(star(4, .10, .04), .04), 'gold', 'head', (0, -.31, 1.35), shade=.2)
    m.add(lathe([(.27, -.06), (.33, 0), (.27, .06)], 10), 'glow', 'chest', (0, 0, .85), scale=(1, .9, 1), shade=.1)
    for z, reach in ((0, 1), (-.14, .8)):
        m.add(tube([(.18, .18, .86), (.42 * reach, .30, .92 + z), (.58 * reach, .40, .84 + z), (.76 * reach, .48, .94 + z)], [.06, .08, .08, .02], 5, flat=.5), 'glow', 'chest', shade=.1)
    m.add(plate(star(4, .50, .14), .06, .03), 'metal', 'chest', (0, .32, .66), (0, 35, 0), shade=.2, flat=True)
    m.add(lathe([(.09, 0), (.09, .05)], 8), 'glow', 'chest', (0, .33, .66), BACKWARD, shade=.2)


def katana(m):
    held(m, plate([(-.035, .10), (.04, .10), (.05, .45), (.09, .72), (.10, .90), (.01, .76), (-.025, .46)], .04), 'metal', (0, 0, 0), (0, 0, 60), shade=.35, flat=True)
    held(m, lathe([(.09, 0), (.09, .035)], 8), 'gold', (0, 0, .085))
    held(m, tube([(0, 0, -.17), (0, 0, .08)], .034, 6), 'glow')


# ---------------------------------------------------------------- futuristic: visor, crest and a missile pod on each shoulder

def futuristic(m):
    m.add(blob((.62, .55, .55), 2.7, 5, taper=-.05), 'skin', 'head', (0, 0, 1.14), shade=.08)
    m.add(blob((.68, .58, .50), 3, 4), 'armour', 'head', (0, .06, 1.23))
    m.add(plate([(0, -.09), (.31, -.02), (.36, .13), (0, .06)], .12), 'glow', 'head', (0, -.27, 1.18), (0, 0, 12), shade=.3, mirror=True, flat=True)
    m.add(box((.14, .03, .025), .01), 'ink', 'head', (.02, -.262, .99), (0, -10, 0))
    m.add(plate([(-.26, 0), (.30, -.14), (.44, .16), (.24, .12), (.24, .34), (.06, .22), (-.04, .36), (-.14, .18), (-.28, .22)], .09), 'accent', 'head', (0, .04, 1.42), EDGE_ON, shade=.15, flat=True)
    m.add(box((.54, .42, .32), .08), 'armour', 'chest', (0, 0, .72))
    m.add(plate([(0, -.09), (.11, .06), (-.11, .06)], .04), 'glow', 'chest', (0, -.22, .74), shade=.3)
    m.add(tube([(.08, .24, .66), (.36, .26, .82), (.54, .20, 1.08)], .06, 5), 'suit', 'chest', mirror=True)
    pod = dict(at=(.56, .14, 1.20), rot=(-22, 0, 0), mirror=True)
    m.add(box((.32, .46, .34), .04), 'armour', 'chest', flat=True, shade=.08, **pod)
    m.add(box((.34, .11, .36), .01), 'accent', 'chest', flat=True, **pod)
    for x in (-.075, .075):
        for z in (-.08, .08):
            for colour, shape, y, turn in (('accent', spike(.07, .17, 7), -.23, FORWARD), ('glow', spike(.06, .06, 6), .23, BACKWARD)):
                verts = [tuple(a + b for a, b in zip(warriors.tilt(v, turn), (x, y, z))) for v in shape[0]]
                m.add((verts, shape[1]), colour, 'chest', shade=.25, **pod)


def rail_gun(m):
    held(m, box((.15, .30, .20), .04), 'armour', (0, -.08, .08), flat=True)
    for z in (.01, .16):
        held(m, box((.08, .40, .05), .015), 'accent', (0, -.40, z), flat=True, shade=.1)
    held(m, tube([(0, -.20, .085), (0, -.50, .085)], .035, 5), 'glow', shade=.4)


# ---------------------------------------------------------------- pirate: a shark for a hat, an anchor and a hand cannon

def pirate(m):
    m.add(tube([(0, -.44, 1.52), (0, -.20, 1.50), (0, .10, 1.42), (0, .42, 1.30), (0, .64, 1.34)], [.11, .27, .35, .20, .07], 9), 'shark', 'head', scale=(1.08, 1, 1), shade=.05)
    m.add(plate([(-.18, 0), (.18, 0), (.24, .27)], .10, .02), 'shark', 'head', (0, .08, 1.67), EDGE_ON, shade=.05)
    m.add(plate([(0, 0), (.20, -.22), (.14, .02), (.26, .34)], .06), 'shark', 'head', (0, .62, 1.34), EDGE_ON)
    m.add(plate([(0, -.10), (.32, -.18), (0, .12)], .07), 'shark', 'head', (.33, .08, 1.38), (30, 0, 15), mirror=True)
    m.add(blob((.08, .08, .08), 2, 2), 'ink', 'head', (.21, -.28, 1.58), mirror=True)
    for turn in range(-60, 61, 30):
        m.add(spike(.05, .12), 'white', 'head', (.28 * sin(radians(turn)), -.08 - .30 * cos(radians(turn)), 1.40), (180, 0, 0), shade=.4)
    m.add(tube(ring(.06, 6), .016, 4), 'gold', 'head', (.34, 0, 1.0), shade=.2)
    anchor = dict(bone='chest', at=(0, .30, .56), rot=(0, 22, 0), shade=.15)
    m.add(tube([(0, 0, -.26), (0, 0, .34)], .045, 5), 'gold', **anchor)
    m.add(tube([(-.15, 0, .22), (.15, 0, .22)], .04, 5), 'gold', **anchor)
    m.add(tube([(-.31, 0, .02), (-.22, 0, -.18), (0, 0, -.28), (.22, 0, -.18), (.31, 0, .02)], [.02, .06, .05, .06, .02], 5), 'gold', **anchor)


def hand_cannon(m):
    held(m, lathe([(0, -.10), (.12, -.04), (.13, .10), (.10, .42)], 10), 'ink', (0, -.06, .13), FORWARD, shade=.3)
    for ahead, radius in ((.16, .14), (.46, .135)):
        held(m, lathe([(radius, 0), (radius, .06)], 10), 'gold', (0, -ahead, .13), FORWARD, shade=.15)
    held(m, lathe([(.09, 0), (.09, .02)], 10), 'ink', (0, -.51, .13), FORWARD)
    held(m, tube([(0, -.04, .24), (0, .02, .34)], .018, 4), 'white')


# ---------------------------------------------------------------- robot: a screen for a face and a dish that calls the orbit

def robot(m):
    m.add(box((.74, .54, .50), .09), 'armour', 'head', (0, 0, 1.17), shade=.08)
    m.add(box((.58, .06, .34), .03), 'ink', 'head', (0, -.26, 1.18))
    m.add(box((.15, .04, .13), .02), 'glow', 'head', (.13, -.29, 1.22), (0, -10, 0), shade=.35, mirror=True)
    m.add(box((.20, .04, .035), .01), 'glow', 'head', (0, -.29, 1.08), shade=.35)
    m.add(lathe([(.13, 0), (.13, .06), (.06, .10)], 8), 'accent', 'head', (.36, 0, 1.17), (0, 90, 0), mirror=True)
    m.add(box((.62, .46, .42), .08), 'armour', 'chest', (0, 0, .68))
    m.add(lathe([(.11, 0), (.09, .04)], 8), 'glow', 'chest', (0, -.23, .70), FORWARD, shade=.3)
    m.add(blob((.28, .28, .26), 2.2, 3), 'accent', 'arm.L', (.34, 0, .80), mirror=True)
    m.add(box((.22, .34, .17), .04), 'accent', 'shin.L', (.14, -.04, .085), mirror=True)
    m.add(box((.40, .16, .30), .04), 'metal', 'chest', (0, .28, .68))
    m.add(box((.07, .04, .18), .01), 'glow', 'chest', (.09, .36, .68), shade=.3, mirror=True)
    m.add(tube([(0, .08, 1.40), (0, .10, 1.56)], .06, 6), 'metal', 'head')
    dish = dict(bone='head', at=(0, .10, 1.53), rot=(10, 24, 0))
    m.add(lathe([(0, 0), (.22, .04), (.38, .17), (.35, .18), (.20, .09), (0, .06)], 14), 'white', shade=.15, **dish)
    m.add(tube([(0, 0, .05), (0, 0, .32)], .02, 4), 'metal', **dish)
    m.add(lathe([(0, .29), (.07, .36), (0, .43)], 7), 'accent', shade=.3, **dish)


def designator(m):
    held(m, lathe([(.10, -.12), (.14, -.06), (.14, .22), (.08, .26), (.08, .34)], 8), 'metal', (0, -.04, .03), FORWARD, flat=True)
    held(m, tube(ring(.15, 10), .028, 4), 'accent', (0, -.42, .03), shade=.2)
    held(m, blob((.15, .15, .15), 2, 3), 'glow', (0, -.40, .03), shade=.4)


# ---------------------------------------------------------------- ice: a frost king grown over with crystals

def ice(m):
    m.add(lathe([(.35, -.04), (.36, .05)], 12), 'deep', 'head', (0, .02, 1.37), scale=(1, .92, 1))
    for k in range(7):
        turn = k * 360 / 7
        m.add(crystal(.10, .52 if k == 0 else .40 - .06 * (k % 2)), 'ice', 'head', (.27 * sin(radians(turn)), .02 - .25 * cos(radians(turn)), 1.38), (14, 0, turn), shade=.2, flat=True)
    for x, length in ((0, .40), (.11, .31), (-.11, .31), (.21, .22), (-.21, .22)):
        m.add(spike(.085, length), 'hair', 'head', (x, -.25 + abs(x) * .25, 1.02), (166, 0, 0), shade=.2, flat=True)
    m.add(blob((.30, .32, .20), 2.6, 3), 'deep', 'chest', (.28, 0, .82), (0, 20, 0), mirror=True)
    for y, lean, length in ((0, 42, .44), (.06, 78, .34)):
        m.add(crystal(.09, length), 'ice', 'chest', (.32, y, .84), (-10, lean, 0), shade=.2, flat=True, mirror=True)
    m.add(plate(star(6, .22, .07), .03), 'white', 'chest', (0, .36, .52), (17, 0, 0), shade=.3)


def ice_sword(m):
    held(m, plate([(-.07, .12), (.07, .12), (.12, .62), (0, .92), (-.12, .62)], .09, .06), 'ice', (0, 0, 0), (0, 0, 40), shade=.3, flat=True)
    for lean in (-70, 70):
        held(m, crystal(.05, .22), 'deep', (0, 0, .10), (0, lean, 40), flat=True, shade=.15)
    held(m, tube([(0, 0, -.13), (0, 0, .12)], .035, 5), 'deep')


# ---------------------------------------------------------------- space: an alien in a saucer collar

def space(m):
    m.add(blob((.74, .62, .62), 2.2, 6, taper=-.22), 'skin', 'head', (0, 0, 1.22), shade=.1)
    m.add(blob((.25, .09, .17), 2, 4), 'ink', 'head', (.15, -.265, 1.20), (0, -28, 20), mirror=True)
    m.add(blob((.06, .03, .05), 2, 2), 'white', 'head', (.16, -.31, 1.23), shade=.5, mirror=True)
    m.add(blob((.10, .03, .03), 2, 2), 'ink', 'head', (0, -.235, 1.04))
    m.add(tube([(.14, 0, 1.46), (.20, 0, 1.64), (.32, -.02, 1.74)], [.04, .028, .022], 5), 'skin', 'head', mirror=True)
    m.add(blob((.16, .16, .16), 2, 3), 'glow', 'head', (.35, -.02, 1.77), shade=.3, mirror=True)
    m.add(lathe([(.22, -.07), (.50, 0), (.50, .03), (.24, .08)], 16), 'white', 'chest', (0, .04, .91), (10, 0, 0), shade=.1)
    for k in range(8):
        m.add(blob((.10, .10, .07), 2, 2), 'glow', 'chest', tuple(a + b for a, b in zip(warriors.tilt((.44 * sin(k * pi / 4), .44 * cos(k * pi / 4), .04), (10, 0, 0)), (0, .04, .91))), shade=.3)
    m.add(plate(star(4, .11, .045), .04), 'gold', 'chest', (0, -.19, .66), shade=.3)
    m.add(lathe([(.07, -.16), (.14, -.08), (.14, .10), (0, .22)], 9), 'white', 'chest', (0, .29, .60))
    m.add(plate([(.10, -.14), (.30, -.24), (.12, .08)], .05), 'glow', 'chest', (0, .29, .60), mirror=True, shade=.1)
    m.add(spike(.08, .20), 'gold', 'chest', (0, .29, .45), (180, 0, 0), shade=.4)


def ray_gun(m):
    held(m, blob((.20, .30, .20), 2, 4), 'white', (0, -.08, .11), shade=.15)
    held(m, tube([(0, -.20, .11), (0, -.48, .11)], .025, 5), 'suit')
    for k in range(3):
        held(m, lathe([(.12 - .025 * k, 0), (.12 - .025 * k, .03)], 9), 'gold', (0, -.25 - .07 * k, .11), FORWARD, shade=.2)
    held(m, blob((.12, .12, .12), 2, 3), 'glow', (0, -.52, .11), shade=.3)
    held(m, plate([(-.08, 0), (.10, 0), (.16, .14)], .03), 'glow', (0, -.06, .19), EDGE_ON)


# ---------------------------------------------------------------- model table

def look(stance, parts, body, **palette):
    return dict(stance=stance, parts=parts, body=body, palette=dict(skin='#ffc79a', gold='#ffc62e', leather='#7a4526', metal='#c3cfe6') | palette)


def dressed(suit, trousers, shoes, gloves='skin'):
    return dict(torso=suit, sleeves=suit, trousers=trousers, shoes=shoes, gloves=gloves)


CHAMPIONS = {
    'viking': look('club', [face, viking, belt, double_axe], dict(trousers='leather', shoes='fur'), hair='#ff7a22', cloth='#2f7fe8', fur='#8a5a3c', glow='#5fe0ff'),
    'archer': look('bow', [face, short_hair, archer, belt, quiver, longbow], dict(trousers='trim', shoes='leather', gloves='leather'),
                   hair='#ffd84a', cloth='#35c257', trim='#17804a', accent='#ff4f7a', wood='#b5713c', glow='#9bf05a'),
    'cowboy': look('gun', [face, short_hair, cowboy, belt, six_shooter], dressed('jeans', 'jeans', 'leather', 'leather'),
                   hair='#8a4a22', hat='#fff0d2', poncho='#ff8a2b', trim='#14b8b0', jeans='#3d5fa8'),
    'magician': look('club', [face, short_hair, magician, open_coat, cape, fire_wand], dressed('coat', 'hat', 'ink', 'white'),
                     hair='#e8ecff', hat='#3a2a78', coat='#5a3ad0', shirt='#ffffff', trim='#ffc62e', cape='#6a3df0', flame='#ff7a1f'),
    'jungle': look('club', [jungle, vine_spear], dict(torso='skin'),
                   skin='#b8703f', hair='#2f2430', wood='#d08a3c', leaf='#7fe04a', vine='#23a04a', teal='#19d0c0', pink='#ff5ab8'),
    'egypt': look('club', [egypt, ankh], dressed('linen', 'linen', 'wrap', 'wrap'), linen='#fff6e0', wrap='#dcc596', teal='#14b4d0', sun='#ff6a2b', glow='#4dffd8'),
    'mafia': look('gun', [face, short_hair, mafia, drum_gun], dressed('suit', 'suit', 'white'), skin='#f4b183', hair='#2a2233', suit='#464a6e', sack='#e0bc7c', cash='#3fce5a'),
    'ninja': look('club', [face, ninja, belt, katana], dressed('cloth', 'cloth', 'ink', 'ink'), hair='#e05cff', cloth='#35305e', glow='#9b4dff', leather='#9b4dff'),
    'futuristic': look('gun', [futuristic, rail_gun], dressed('suit', 'suit', 'accent', 'accent'), skin='#c98250', suit='#27304f', armour='#5872b0', accent='#ff8a2b', glow='#3ff3ff'),
    'pirate': look('gun', [face, beard, eye_patch, pirate, open_coat, hand_cannon], dressed('coat', 'shirt', 'leather'),
                   skin='#f4b183', hair='#3a2a2a', shark='#4f9be0', coat='#25407a', shirt='#fff3df', trim='#ffc62e'),
    'robot': look('gun', [robot, designator], dressed('metal', 'metal', 'accent', 'metal'), armour='#ffcf3d', accent='#f0642c', metal='#7d8bb0', glow='#6dff9a'),
    'ice': look('club', [face, short_hair, ice, cape, ice_sword], dressed('deep', 'deep', 'white', 'ice'), skin='#9fd4ff', hair='#ffffff', ice='#7feaff', deep='#2f5fe0', cape='#2f8ff0'),
    'space': look('gun', [space, ray_gun], dressed('suit', 'suit', 'white'), skin='#86ec5a', suit='#7a4dff', glow='#ff4dd2'),
}
LOOKS = {f'champion_{name}': row | {'clips': champion_poses.clips(name, row['stance'])} for name, row in CHAMPIONS.items()}
MODELS = [*LOOKS, *(f'{name}_weapon' for name in LOOKS)]
DETAIL, TRIANGLES = .75, 1600


def build(name):
    return warriors.build(name, LOOKS)
