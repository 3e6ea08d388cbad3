"""Hero equipment: six slots in four themes. An item is rendered as an icon and can be attached to a bone."""
import math

from meshkit import Model, blob, lathe, plate, star, tube

COMMON = {'white': '#ffffff', 'ink': '#2a2233', 'leather': '#9a5a34'}

THEMES = {
    'swift': dict(main='#2fae8e', trim='#e8fff6', gem='#4dffd0', metal='#d5e6f2'),
    'fortune': dict(main='#ffb91f', trim='#fff0a8', gem='#ff4f7a', metal='#ffd75a'),
    'hunter': dict(main='#a8643a', trim='#ffe2b8', gem='#ff7a2b', metal='#b9c3d9'),
    'heroic': dict(main='#6d4bff', trim='#ffc62e', gem='#2ff3ff', metal='#e4e9ff'),
}


def wing(m, at, rot=(0, 0, 0), size=1.0):
    """A small wing of three feathers, on both sides."""
    for k in range(3):
        m.add(blob((.11 * size, .05 * size, .34 * size), 2.3, 4, taper=-.2), 'trim', at=(at[0] + .07 * k * size, at[1] + .03 * k, at[2] + .04 * k * size),
              rot=(rot[0], rot[1] + 22 * k, rot[2]), shade=.1, mirror=True)


def grip(m, length=.26):
    m.add(tube([(0, 0, -length), (0, 0, 0)], .045, 8), 'leather')
    m.add(blob((.12, .12, .12), 2, 4), 'gem', at=(0, 0, -length - .03), shade=.1)


def weapon_swift(m):
    grip(m)
    m.add(plate([(-.07, 0), (.07, 0), (.13, .34), (.11, .66), (-.02, .98), (-.06, .62), (-.05, .32)], .07, .02), 'metal', shade=.2)
    m.add(blob((.32, .12, .08), 3, 4), 'main')


def weapon_fortune(m):
    m.add(tube([(0, 0, -.34), (0, 0, .62)], .045, 8), 'leather')
    m.add(tube([(-.27, 0, .66), (.27, 0, .66)], .20, 12), 'metal', shade=.05)
    m.add(tube([(-.06, 0, .66), (.06, 0, .66)], .225, 12), 'gem')
    m.add(plate(star(5, .13, .06), .04), 'trim', at=(.0, -.23, .66), shade=.15, flat=True)


def weapon_hunter(m):
    arc = [(.42 * math.cos(math.radians(a)) - .20, 0, .62 * math.sin(math.radians(a))) for a in range(-78, 79, 26)]
    m.add(tube(arc, [.025, .04, .05, .055, .05, .04, .025], 8), 'main')
    m.add(tube([arc[0], (-.16, 0, 0), arc[-1]], .011, 5), 'white', shade=.2)
    m.add(tube([(-.16, 0, 0), (.40, 0, 0)], .017, 5), 'trim')
    m.add(lathe([(.06, 0), (0, .15)], 5), 'metal', at=(.40, 0, 0), rot=(0, 90, 0), shade=.2)
    m.add(blob((.10, .12, .20), 3, 4), 'gem', at=(.22, 0, 0))


def weapon_heroic(m):
    grip(m, .24)
    m.add(plate([(-.10, .02), (.10, .02), (.10, .72), (0, .98), (-.10, .72)], .08, .03), 'gem', shade=.2)
    m.add(plate([(-.03, .02), (.03, .02), (.03, .72), (0, .84), (-.03, .72)], .10), 'white', shade=.3)
    m.add(plate([(-.24, .10), (-.20, -.03), (.20, -.03), (.24, .10), (.10, .06), (-.10, .06)], .12, .015), 'trim')


def helmet(m):
    m.add(lathe([(.36, 0), (.385, .03), (.38, .22), (.30, .40), (.16, .50), (0, .53)], 16), 'main')
    m.add(lathe([(.39, -.04), (.42, 0), (.40, .07), (.36, .07)], 16), 'trim', shade=.05)
    m.add(blob((.13, .07, .13), 2.3, 4), 'gem', at=(0, -.41, .06), shade=.15)


def helmet_swift(m):
    helmet(m)
    wing(m, (.40, .02, .20), (0, 12, 0))


def helmet_fortune(m):
    m.add(lathe([(.34, 0), (.36, .03), (.38, .20), (.34, .20), (.32, .02)], 16), 'metal')
    for k in range(8):
        a = 2 * math.pi * (k + .5) / 8
        x, y = .36 * math.cos(a), .36 * math.sin(a)
        m.add(lathe([(.10, 0), (.08, .08), (0, .24)], 6), 'metal', at=(x, y, .18))
        m.add(blob((.09, .09, .09), 2, 3), 'gem', at=(x * 1.03, y * 1.03, .43), shade=.1)
    m.add(lathe([(.375, -.03), (.40, 0), (.375, .05)], 16), 'trim')
    m.add(blob((.12, .07, .12), 2.3, 4), 'gem', at=(0, -.39, .11), shade=.15)


def helmet_hunter(m):
    m.add(lathe([(.60, .05), (.56, 0), (.32, -.02), (.32, .03), (.56, .04)], 18), 'main')
    m.add(lathe([(.34, 0), (.32, .20), (.24, .33), (.10, .36), (0, .34)], 14), 'main', shade=.05)
    m.add(lathe([(.35, .02), (.345, .11)], 16), 'gem')
    m.add(plate([(0, -.10), (.08, .02), (.07, .24), (0, .40), (-.05, .22), (-.06, .02)], .03, .012), 'trim', at=(.30, -.12, .22), rot=(-8, 24, 20), shade=.1)


def helmet_heroic(m):
    helmet(m)
    m.add(tube([(0, -.36, .26), (0, -.16, .58), (0, .16, .60), (0, .40, .34)], [.05, .09, .09, .05], 8), 'trim')
    m.add(lathe([(.06, 0), (.05, .10), (0, .30)], 7), 'metal', at=(.36, 0, .22), rot=(0, 34, 0), mirror=True)
    m.add(blob((.50, .10, .10), 3, 4), 'gem', at=(0, -.38, -.03), shade=.2)


def armour(m):
    m.add(blob((.74, .46, .78), 3, 7, taper=-.14), 'main', at=(0, 0, .42))
    m.add(lathe([(.17, 0), (.21, .05), (.17, .10)], 12), 'trim', at=(0, 0, .78), scale=(1.1, .9, 1))
    m.add(lathe([(.345, -.05), (.355, 0), (.345, .05)], 14), 'leather', at=(0, 0, .16), scale=(1, .66, 1))
    m.add(blob((.13, .06, .12), 4, 3), 'trim', at=(0, -.235, .16), shade=.1)


def armour_swift(m):
    armour(m)
    m.add(tube([(.30, -.16, .74), (.0, -.25, .34)], .035, 6), 'trim', mirror=True)
    m.add(blob((.22, .28, .16), 2.4, 4), 'trim', at=(.38, 0, .72), rot=(0, 26, 0), mirror=True)


def armour_fortune(m):
    armour(m)
    m.add(plate(star(5, .19, .09), .06), 'trim', at=(0, -.245, .50), shade=.1, flat=True)
    m.add(blob((.24, .30, .18), 2.4, 4), 'metal', at=(.38, 0, .72), rot=(0, 26, 0), shade=.05, mirror=True)


def armour_hunter(m):
    armour(m)
    for z in (.34, .48, .62):
        m.add(tube([(-.08, -.245, z - .04), (.08, -.25, z + .04)], .018, 5), 'trim', mirror=True)
    for k in range(5):
        m.add(blob((.18, .22, .16), 2.1, 4), 'trim', at=(.14 + .08 * (k % 3), -.14 + .08 * k, .80), mirror=True)


def armour_heroic(m):
    armour(m)
    m.add(blob((.52, .12, .34), 3, 5), 'metal', at=(0, -.20, .54), shade=.05)
    m.add(blob((.15, .08, .15), 2.2, 4), 'gem', at=(0, -.27, .54), shade=.25)
    for z, size in ((.74, 1), (.64, .8)):
        m.add(blob((.30 * size, .34 * size, .16), 2.4, 4), 'trim' if size == 1 else 'metal', at=(.40, 0, z), rot=(0, 28, 0), mirror=True)


def boots(m):
    for side, turn in ((.19, 14), (-.19, -6)):
        m.add(lathe([(.12, .06), (.125, .30), (.145, .46), (.11, .46)], 12), 'main', at=(side, .06, 0))
        m.add(blob((.25, .46, .22), 2.8, 5, taper=.16), 'main', at=(side, -.06, .11), rot=(0, 0, turn))
        m.add(blob((.27, .48, .07), 3, 5), 'leather', at=(side, -.06, .025), rot=(0, 0, turn), shade=-.05)
        m.add(lathe([(.145, 0), (.17, .04), (.145, .09)], 12), 'trim', at=(side, .06, .41), shade=.05)


def boots_swift(m):
    boots(m)
    wing(m, (.34, .10, .34), (0, 20, 0), .8)


def boots_fortune(m):
    boots(m)
    for side in (.19, -.19):
        m.add(blob((.10, .06, .10), 2.2, 4), 'gem', at=(side, -.105, .45), shade=.2)
        m.add(lathe([(.0, 0), (.10, .03), (.0, .10)], 8), 'metal', at=(side, -.30, .12), rot=(70, 0, 0))


def boots_hunter(m):
    boots(m)
    for side in (.19, -.19):
        for k in range(7):
            a = 2 * math.pi * k / 7
            m.add(blob((.12, .12, .13), 2.1, 3), 'trim', at=(side + .13 * math.cos(a), .06 + .13 * math.sin(a), .47))


def boots_heroic(m):
    boots(m)
    for side in (.19, -.19):
        m.add(blob((.20, .10, .26), 3, 4), 'metal', at=(side, -.08, .31), rot=(-6, 0, 0), shade=.05)
        m.add(blob((.07, .06, .12), 2.2, 3), 'gem', at=(side, -.135, .32), shade=.25)


def chain(m):
    ring = [(.34 * math.sin(math.radians(a)), 0, .40 * -math.cos(math.radians(a)) + .42) for a in range(0, 361, 20)]
    for x, y, z in ring[:-1]:
        m.add(blob((.115, .115, .115), 2, 3), 'metal', at=(x, y, z), shade=.05)


def gem(m, theme, at, size=1.0):
    """The gem shape differs per theme."""
    x, y, z = at
    if theme == 'swift':
        m.add(blob((.22 * size, .14 * size, .32 * size), 2.2, 5, taper=.3), 'gem', at=at, shade=.15)
    elif theme == 'fortune':
        m.add(plate(star(5, .22 * size, .11 * size), .12 * size, .02), 'gem', at=at, shade=.15, flat=True)
    elif theme == 'hunter':
        m.add(lathe([(0, -.26 * size), (.06 * size, -.12 * size), (.08 * size, .10 * size), (0, .14 * size)], 8), 'trim', at=at, rot=(0, 10, 0), shade=.1)
    else:
        m.add(lathe([(0, -.22 * size), (.17 * size, .04 * size), (.11 * size, .14 * size), (0, .15 * size)], 6), 'gem', at=at, shade=.2, flat=True)


def necklace(theme):
    def part(m):
        chain(m)
        m.add(blob((.15, .12, .12), 2.4, 4), 'main', at=(0, -.02, .0))
        gem(m, theme, (0, -.05, -.16), 1.15)
    return part


def band(theme):
    def part(m):
        around = [(.30 * math.sin(math.radians(a)), 0, -.30 * math.cos(math.radians(a)) + .30) for a in range(0, 361, 20)]
        m.add(tube(around, .065, 8), 'metal', shade=.05)
        m.add(lathe([(.08, 0), (.15, .07), (.13, .10)], 8), 'trim', at=(0, 0, .60))
        gem(m, theme, (0, -.02, .80), .95)
    return part


SLOTS = ('weapon', 'helmet', 'armour', 'boots', 'necklace', 'ring')
MAKERS = {'necklace': necklace, 'ring': band}
ITEMS = {f'{slot}_{theme}': (MAKERS[slot](theme) if slot in MAKERS else globals()[f'{slot}_{theme}'], theme)
         for theme in THEMES for slot in SLOTS}


MODELS = list(ITEMS)
DETAIL, TRIANGLES = 0.8, 900
LODS = False


def build(name):
    part, theme = ITEMS[name]
    model = Model(name, COMMON | THEMES[theme])
    part(model)
    return [model.build()]
