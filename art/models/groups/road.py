"""Road objects. Sizes are in game metres; objects face the approaching player."""
import math

from meshkit import Model, blob, box, lathe, plate, star, tube

COMMON = {'white': '#ffffff', 'ink': '#2a2750', 'gold': '#ffc21a', 'wood': '#c07a42', 'metal': '#a9b6d6', 'glow': '#4df0ff'}


def ngon(count, radius, turn=0.0, wide=1.0):
    return [(radius * wide * math.sin(math.radians(turn - 360 * k / count)), radius * math.cos(math.radians(turn - 360 * k / count))) for k in range(count)]


# ---------------------------------------------------------------- gates

def gate(m):
    """4.6 wide, 3 high. The game draws text on the panel, which is 3.9 x 1.6 and centred at height 1.75."""
    for x in (-2.08, 2.08):
        m.add(tube([(x, 0, .15), (x, 0, 2.62)], .115, 8), 'white', shade=.12)
        m.add(lathe([(.24, 0), (.24, .12), (.15, .22)], 10), 'main', at=(x, 0, 0))
        m.add(blob((.42, .42, .42), 2, 5), 'main', at=(x, 0, 2.79), shade=.12)
    m.add(box((4.02, .12, 1.72)), 'main', at=(0, 0, 1.74), shade=.10, flat=True)
    for z in (.86, 2.60):
        m.add(blob((4.16, .22, .20), 5, 3), 'white', at=(0, 0, z), shade=.12)


def link(m, x, z, turn, colour='metal', size=1.0):
    ring = [(.17 * size * math.sin(a), 0, .25 * size * math.cos(a)) for a in [2 * math.pi * k / 6 for k in range(7)]]
    m.add(tube(ring, .055 * size, 4), colour, at=(x, -.20, z), rot=(0, turn, 0), shade=.08)


def padlock(m, z=1.5, y=-.34, size=1.0):
    m.add(tube([(x * size, 0, h * size) for x, h in ((-.30, .1), (-.30, .50), (-.16, .72), (.16, .72), (.30, .50), (.30, .1))], .085 * size, 6), 'metal', at=(0, y, z), shade=.12)
    m.add(box((1.0 * size, .36 * size, .84 * size), .12), 'gold', at=(0, y, z - .22 * size), shade=.12, flat=True)
    m.add(lathe([(.11 * size, -.03), (.11 * size, .03)], 8), 'ink', at=(0, y - .19 * size, z - .14 * size), rot=(90, 0, 0))
    m.add(blob((.10 * size, .06, .30 * size), 3, 3), 'ink', at=(0, y - .19 * size, z - .30 * size))


def chains(wide, high):
    """Two crossed chains with a gap for the padlock, placed in front of a locked object."""
    def part(m):
        count = round(math.hypot(wide, high) / .40)
        for side in (-1, 1):
            for k in range(count + 1):
                t = k / count - .5
                if abs(t) > .12:
                    link(m, t * wide, high / 2 + .1 + side * t * high, math.degrees(math.atan2(wide, side * high)) + (0 if k % 2 else 12))
    return part


def brick_part(m):
    m.add(box((1.02, .42, .46)), 'main', at=(0, 0, .23), flat=True)


def plank_part(m):
    m.add(box((4.3, .18, .44)), 'wood', at=(0, 0, .22), flat=True)
    for x in (-1.9, 1.9):
        m.add(lathe([(.07, -.03), (.05, .03)], 6), 'metal', at=(x, -.10, .22), rot=(90, 0, 0), shade=.2)


# ---------------------------------------------------------------- machines

def time_machine(m):
    """3 x 3 x 2: a platform for warriors under an arch with a clock."""
    m.add(plate([(-1.5, -.78), (-1.28, -1), (1.28, -1), (1.5, -.78), (1.5, .78), (1.28, 1), (-1.28, 1), (-1.5, .78)], .26, .06), 'main', at=(0, 0, .13), rot=(90, 0, 0), flat=True)
    m.add(plate([(-1.28, -.72), (-1.12, -.86), (1.12, -.86), (1.28, -.72), (1.28, .60), (-1.28, .60)], .05), 'white', at=(0, 0, .275), rot=(-90, 0, 0), flat=True)
    m.add(blob((2.0, .08, .15), 5, 2), 'ink', at=(0, -1.0, .14), flat=True)
    arch = [(1.30 * math.cos(a), 0, 1.25 + 1.05 * math.sin(a)) for a in [math.pi * k / 8 for k in range(9)]]
    m.add(tube([(1.30, 0, .2), *arch, (-1.30, 0, .2)], .20, 7), 'main', at=(0, .74, 0), shade=.10)
    for x in (-1.30, 1.30):
        for z in (.55, .85, 1.15):
            m.add(lathe([(.27, -.055), (.27, .055)], 8), 'glow', at=(x, .74, z), shade=.2)
        m.add(tube([(x, .74, 1.55), (x * 1.12, .5, 1.9), (x * .8, .42, 2.25)], .07, 5), 'gold', shade=.1)
    m.add(lathe([(.62, -.12), (.66, -.02), (.60, .10)], 14), 'gold', at=(0, .66, 2.36), rot=(90, 0, 0), shade=.1)
    m.add(lathe([(.50, -.02), (.50, .04)], 14), 'white', at=(0, .55, 2.36), rot=(90, 0, 0), shade=.2)
    m.add(blob((.28, .05, .08), 4, 2), 'ink', at=(.11, .49, 2.36))
    m.add(blob((.20, .20, .20), 2, 3), 'glow', at=(0, .72, 3.06), shade=.3)


def clock_hand(m):
    """The time machine's clock hand; its pivot is at the lower end."""
    m.add(blob((.08, .05, .36), 4, 2), 'ink', at=(0, 0, .14))


def capsule(m):
    """Pad for one warrior, and the base of its glass."""
    m.add(lathe([(.46, 0), (.46, .07), (.40, .12)], 10), 'metal', shade=.1)
    m.add(lathe([(.36, .11), (.36, .14)], 10), 'glow', shade=.25)


def capsule_glass(m):
    """Dome over one warrior, which the game draws transparent."""
    m.add(lathe([(.40, .1), (.40, 1.2), (.36, 1.48)], 12), 'glass')
    m.add(lathe([(.36, 1.48), (.2, 1.72), (0, 1.77)], 12), 'white')


def xp_cube(m):
    m.add(box((.92, .92, .92)), 'main', at=(0, 0, .46), flat=True, shade=.06)


def xp_core(m):
    m.add(lathe([(1.0, 0), (1.0, .2), (.62, .3), (.62, 4.6), (1.0, 4.7), (1.0, 5.0)], 12), 'main')
    for z in (1.0, 2.0, 3.0, 4.0):
        m.add(lathe([(.70, z - .12), (.70, z + .12)], 12), 'glow', shade=.25)


def xp_clock(m):
    """Stands on the tower, because its cubes fill the time machines."""
    m.add(lathe([(.98, -.20), (1.04, 0), (.98, .20)], 14), 'gold', at=(0, 0, 6), rot=(90, 0, 0), shade=.1)
    m.add(lathe([(.78, .18), (.78, .24)], 14), 'white', at=(0, 0, 6), rot=(90, 0, 0), shade=.2)
    for size, at in (((.08, .05, .34), (0, -.27, 6.22)), ((.26, .05, .08), (.18, -.27, 6))):
        m.add(blob(size, 4, 2), 'ink', at=at)


def crowd_platform(m):
    """Waiting platform for released warriors: 6 x 4, with arrows along the road."""
    m.add(plate([(-3, -1.7), (-2.7, -2), (2.7, -2), (3, -1.7), (3, 1.7), (2.7, 2), (-2.7, 2), (-3, 1.7)], .22, .06), 'main', at=(0, 0, .11), rot=(90, 0, 0), flat=True)
    for x in (-1.7, 0, 1.7):
        m.add(plate([(-.5, -.5), (0, .0), (.5, -.5), (.5, 0), (0, .5), (-.5, 0)][::-1], .04), 'white', at=(x, 0, .24), rot=(-90, 0, 0), shade=.2, flat=True)
    for x in (-3, 3):
        m.add(tube([(x, -1.9, .75), (x, 1.9, .75)], .09, 6), 'gold', shade=.1)
        for y in (-1.8, 0, 1.8):
            m.add(tube([(x, y, .1), (x, y, .7)], .08, 5), 'white', shade=.1)


# ---------------------------------------------------------------- blocks

def hexagon(high):
    """Flat hexagon, 3.3 wide; the game tints the block by its strength."""
    def part(m):
        m.add(plate(ngon(6, 1.90), high, .13), 'main', at=(0, 0, high / 2), rot=(90, 0, 0), shade=.02, flat=True)
        m.add(plate(ngon(6, 1.42), .10, .05), 'main', at=(0, 0, high + .02), rot=(90, 0, 0), shade=.22, flat=True)
    return part


def small_hexagon(m):
    """Numbered block, 1 high; the game scales its height."""
    m.add(plate(ngon(6, 1.20), 1, .09), 'main', at=(0, 0, .5), rot=(90, 0, 0), shade=.02, flat=True)
    m.add(plate(ngon(6, .86), .08, .04), 'main', at=(0, 0, 1), rot=(90, 0, 0), shade=.22, flat=True)


# ---------------------------------------------------------------- pickups

def coin(m):
    m.add(lathe([(.44, -.09), (.50, -.05), (.50, .05), (.44, .09)], 14), 'gold', at=(0, 0, .5), rot=(90, 0, 0), shade=.04)
    m.add(plate(star(5, .28, .13), .24), 'gold', at=(0, 0, .5), shade=.2, flat=True)


def coin_stack(m):
    for i, (x, y, count) in enumerate(((-.46, .16, 5), (.50, .22, 3), (.04, -.40, 2))):
        for k in range(count):
            m.add(lathe([(.40, -.08), (.46, -.04), (.46, .04), (.40, .08)], 12), 'gold',
                  at=(x + .03 * math.sin(k * 2 + i), y + .03 * math.cos(k * 3), .09 + k * .165), shade=.06 * (k % 2))
        m.add(plate(star(5, .25, .12), .05), 'gold', at=(x, y, .09 + count * .165 - .06), rot=(90, 0, 0), shade=.22, flat=True)


def cash_stack(m):
    for k, (x, y, turn) in enumerate(((-.42, 0, 6), (.44, .05, -8), (0, 0, 14))):
        z = .22 if k < 2 else .66
        m.add(box((.78, 1.10, .42)), 'cash', at=(x, y, z), rot=(0, 0, turn), shade=.05, flat=True)
        m.add(box((.82, .30, .46)), 'white', at=(x, y, z), rot=(0, 0, turn), shade=.1, flat=True)


def diamond(m):
    m.add(lathe([(0, 0), (.52, .52), (.34, .78)], 8), 'gem', flat=True, shade=.04)
    m.add(lathe([(.24, .77), (0, .81)], 8), 'white', flat=True, shade=.1)


ORE_GEMS = ((0, -.95, .62), (-.78, -.62, .52), (.80, -.60, .58), (-.42, -.72, 1.16), (.42, -.70, 1.22),
            (0, -.30, 1.66), (-.84, .05, 1.18), (.86, .05, 1.20), (-.36, .34, 1.58), (.42, .38, 1.56))


def ore_rock(m):
    m.add(blob((2.1, 1.9, 1.7), 2.6, 5, taper=.14), 'rock', at=(0, 0, .74), flat=True)
    m.add(blob((1.0, .9, .8), 2.6, 3), 'rock', at=(-.95, -.25, .32), flat=True, shade=.04)
    m.add(blob((.9, .9, .7), 2.6, 3), 'rock', at=(.98, -.10, .28), flat=True, shade=.04)


def key(m):
    m.add(tube([(.36 * math.sin(a), 0, 1.62 + .36 * math.cos(a)) for a in [2 * math.pi * k / 10 for k in range(11)]], .13, 6), 'main', shade=.08)
    m.add(tube([(0, 0, 1.26), (0, 0, .12)], .12, 6), 'main', shade=.08)
    for z, wide in ((.22, .42), (.52, .32)):
        m.add(blob((wide, .20, .20), 6, 2), 'main', at=(wide / 2 + .04, 0, z), shade=.1)


# ---------------------------------------------------------------- obstacles

def saw_blade(m):
    """Horizontal saw blade, 1.6 wide, with its pivot at the centre."""
    m.add(plate([(r * math.sin(a), r * math.cos(a)) for k in range(12) for r, a in ((.80, -math.pi * k / 6), (.60, -math.pi * (k + .35) / 6))], .10), 'metal', rot=(90, 0, 0), at=(0, 0, .05), shade=.15, flat=True)
    m.add(lathe([(.40, 0), (.40, .14), (.18, .20)], 10), 'main', shade=.08)
    m.add(blob((.16, .16, .12), 2.2, 3), 'white', at=(0, 0, .2), shade=.2)


def obstacle_bar(m):
    """The saw blade's rail, 4 wide; can be stretched along its length."""
    m.add(box((4, .34, .24)), 'main', at=(0, 0, .14), flat=True)
    m.add(box((3.5, .12, .06)), 'ink', at=(0, 0, .27), flat=True)
    for x in (-1.85, 1.85):
        m.add(blob((.42, .56, .46), 6, 3), 'gold', at=(x, 0, .23), shade=.08)


def wall(m):
    """Divider along the road: half a metre thick, 1.3 high, 4 long."""
    m.add(box((.50, 4, 1.10)), 'ink', at=(0, 0, .55), flat=True)
    m.add(box((.56, 4.04, .20)), 'main', at=(0, 0, 1.20), flat=True, shade=.1)


def conveyor(direction):
    """Conveyor belt, 4 wide and 6 long. Arrows show its direction."""
    def part(m):
        m.add(box((3.7, 6, .12)), 'ink', at=(0, 0, .06), flat=True, shade=.08)
        for x in (-1.92, 1.92):
            m.add(box((.26, 6, .30)), 'metal', at=(x, 0, .15), flat=True, shade=.1)
        for k in range(4):
            chevron = [(-1.3, -.45), (0, .25), (1.3, -.45), (1.3, .0), (0, .70), (-1.3, .0)]
            m.add(plate([(x, z * direction) for x, z in (chevron[::-1] if direction > 0 else chevron)], .04), 'main', at=(0, -2.25 + 1.5 * k, .14), rot=(-90, 0, 0), flat=True, shade=.12)
    return part


def barrel(sign=False):
    def part(m):
        m.add(lathe([(.50, 0), (.62, .35), (.62, .95), (.50, 1.30)], 10), 'main')
        for z in (.28, 1.02):
            m.add(lathe([(.625, z - .07), (.625, z + .07)], 10), 'metal', shade=.08)
        if sign:
            m.add(plate(star(8, .36, .22), .10), 'gold', at=(0, -.60, .66), flat=True, shade=.15)
            m.add(tube([(0, 0, 1.28), (.08, 0, 1.48), (.22, 0, 1.56)], .05, 5), 'wood')
            m.add(blob((.20, .20, .20), 2, 3), 'gold', at=(.26, 0, 1.60), shade=.3)
    return part


def bomb(m):
    m.add(blob((.94, .94, .94), 2, 5), 'main', at=(0, 0, .45), shade=.15)
    m.add(lathe([(.24, 0), (.24, .16)], 8), 'ink', at=(0, 0, .84))
    m.add(tube([(0, 0, .94), (.06, 0, 1.12), (.22, 0, 1.18)], .045, 5), 'wood')
    m.add(blob((.22, .22, .22), 2, 3), 'gold', at=(.28, 0, 1.22), shade=.3)


# ---------------------------------------------------------------- landmarks

def finish_line(m):
    """Chequered band over the whole road, with a flag on each side."""
    for row in range(2):
        for k in range(10):
            m.add(plate([(-.5, -.5), (.5, -.5), (.5, .5), (-.5, .5)], .04), 'white' if (k + row) % 2 else 'ink', at=(-4.5 + k, row - .5, .02), rot=(90, 0, 0), flat=True, shade=.1)
    for x in (-5.4, 5.4):
        m.add(tube([(x, 0, 0), (x, 0, 4.2)], .10, 6), 'white', shade=.1)
        m.add(blob((.34, .34, .34), 2, 4), 'gold', at=(x, 0, 4.32), shade=.1)
        side = -1 if x > 0 else 1
        for row in range(3):
            for k in range(4):
                m.add(plate([(0, 0), (.45, 0), (.45, .45), (0, .45)], .05), 'white' if (k + row) % 2 else 'main', at=(x + side * (.1 + k * .45) - (.45 if side < 0 else 0), 0, 2.7 + row * .45), flat=True, shade=.1)


def high_score(m):
    """High-score board. The game draws text on an area of 3 x 1 centred at height 2.2."""
    for x in (-1.5, 1.5):
        m.add(tube([(x, 0, 0), (x, 0, 2.7)], .11, 6), 'white', shade=.1)
    m.add(box((3.5, .20, 1.25)), 'gold', at=(0, 0, 2.2), flat=True)
    m.add(box((3.2, .24, .95)), 'main', at=(0, 0, 2.2), flat=True, shade=.06)
    m.add(plate([(-.60, 0), (.60, 0), (.74, .66), (.30, .34), (0, .80), (-.30, .34), (-.74, .66)], .22, .03), 'gold', at=(0, 0, 2.88), shade=.14, flat=True)


def era_gate(m):
    """Gate at the end of the road, 12 wide and 8 high. The board for the era's name is 6 x 1.3, centred at height 6.6."""
    for x in (-4.9, 4.9):
        m.add(box((1.7, 1.7, 5.6)), 'stone', at=(x, 0, 2.8), flat=True)
        m.add(box((2.1, 2.1, .6)), 'main', at=(x, 0, 5.7), flat=True, shade=.08)
        m.add(lathe([(1.15, 0), (0, 1.7)], 6), 'accent', at=(x, 0, 5.95), flat=True, shade=.1)
        m.add(box((2.1, 2.1, .7)), 'stone', at=(x, 0, .35), flat=True, shade=-.05)
        m.add(blob((.7, .2, 1.5), 4, 3), 'glow', at=(x, -.84, 4.2), shade=.25)
    m.add(box((8.6, 1.3, 1.1)), 'stone', at=(0, 0, 5.3), flat=True)
    m.add(box((6.6, 1.5, 1.9)), 'main', at=(0, 0, 6.6), flat=True)
    m.add(box((6.0, 1.6, 1.35)), 'ink', at=(0, 0, 6.6), flat=True, shade=.06)


def era_gate_floor(m):
    """Round floor under the era gate."""
    for radius, top, colour in ((3.9, .06, 'gold'), (3.6, .08, 'main'), (2.4, .10, 'accent')):
        m.add(lathe([(radius, 0), (radius, top), (0, top)], 20), colour, flat=True, shade=0)


def side_belt(m):
    """One piece, 2 long, of the raised belt that carries released warriors to their platform."""
    m.add(box((1.7, 2, .5)), 'ink', at=(0, 0, -.21), flat=True, shade=.08)
    for x in (-.9, .9):
        m.add(box((.16, 2, .7)), 'main', at=(x, 0, -.15), flat=True, shade=.1)
    m.add(plate([(-.6, 0), (0, .5), (.6, 0), (.6, -.4), (0, .1), (-.6, -.4)], .04), 'glow', at=(0, 0, .06), rot=(-90, 0, 0), flat=True, shade=.12)


def portal(m):
    """Portal swirl of radius 3; the game spins it about its centre."""
    for k, (radius, colour, shade) in enumerate(((2.9, 'main', 0), (2.3, 'accent', .05), (1.7, 'main', .12), (1.1, 'accent', .2), (.55, 'white', .3))):
        wave = [(radius * (1 + .10 * (j % 2)) * math.sin(-2 * math.pi * (j + .4 * k) / 12), radius * (1 + .10 * (j % 2)) * math.cos(-2 * math.pi * (j + .4 * k) / 12)) for j in range(12)]
        m.add(plate(wave, .10 + .10 * k), colour, flat=True, shade=shade)


def fire_pit(m):
    m.add(lathe([(.55, 0), (.45, .5), (.85, .9), (.75, .95)], 8), 'metal', flat=True)
    for x, y, high, wide, colour in ((0, 0, 1.5, .50, 'main'), (.26, -.16, 1.0, .34, 'accent'), (-.28, -.10, .9, .32, 'accent'), (0, -.28, .75, .26, 'gold')):
        m.add(lathe([(wide * .6, 0), (wide, high * .25), (0, high)], 6), colour, at=(x, y, .85), flat=True, shade=.22)


# ---------------------------------------------------------------- signs of danger and of change

def ring(m):
    """Flat ring of radius 1."""
    outer, inner = ngon(40, 1), ngon(40, .82)
    m.add(([(x, y, .06) for x, y in outer] + [(x, y, .09) for x, y in inner], [(k, (k + 1) % 40, 40 + (k + 1) % 40, 40 + k) for k in range(40)]), 'white', shade=.3, flat=True)


def saw_tower(m):
    """Further blades above the first, which can be seen from afar."""
    m.add(lathe([(.34, 0), (.34, 2.1), (0, 2.5)], 8), 'main', shade=.12, flat=True)
    for z in (.9, 1.8):
        m.add(plate(star(12, 1.05, .78), .16), 'ink', at=(0, 0, z), rot=(90, 0, 0), flat=True)
        m.add(lathe([(.70, z), (.70, z + .13), (0, z + .13)], 16), 'white', flat=True, shade=.15)


def ice_chunk(m):
    m.add(lathe([(.8, 0), (1.15, .9), (1.0, 2.1), (.4, 2.8)], 6), 'ice', flat=True, shade=.1)


def ice_shard(m):
    m.add(lathe([(0, -.75), (.55, -.1), (.4, .4), (0, .75)], 5), 'ice', flat=True, shade=.1)


def portal_part(profile, sides):
    """One of the pieces of an enemy portal's ring; its spike points outwards."""
    def part(m):
        m.add(lathe(profile, sides), 'main', flat=True)
        m.add(lathe([(.42, .55), (0, 1.7)], 5), 'accent', flat=True, shade=.15)
    return part


TINTED = dict(main='#dfe3f0')       # almost white, because the game tints these models

ROAD = {
    'gate_good': ([gate], dict(main='#2f9bff')), 'gate_bad': ([gate], dict(main='#ff4d5e')), 'gate_neutral': ([gate], dict(main='#a3b0cc')),
    'gate_special': ([gate], dict(main='#9a55ff')),
    'chain_lock': ([chains(2.4, 2.0)], {}),
    'chain_padlock': ([lambda m: padlock(m, -.6)], {}),      # hangs from its origin
    'wall_brick': ([brick_part], dict(main='#aab0c8')), 'wall_plank': ([plank_part], {}),
    'capsule': ([capsule], {}), 'capsule_glass': ([capsule_glass], dict(glass='#4dbdf5')), 'clock_hand': ([clock_hand], {}), 'xp_cube': ([xp_cube], TINTED), 'xp_core': ([xp_core], TINTED), 'xp_clock': ([xp_clock], {}),
    'crowd_platform': ([crowd_platform], dict(main='#37a0ff')),
    'hex_block': ([hexagon(1.8)], TINTED), 'hex_small': ([small_hexagon], TINTED),
    'coin': ([coin], {}), 'coin_stack': ([coin_stack], {}), 'cash_stack': ([cash_stack], dict(cash='#4fc95a')),
    'diamond': ([diamond], dict(gem='#2fc9ff')), 'ore_rock': ([ore_rock], dict(rock='#7a86ad')),
    'key_common': ([key], dict(main='#ffc62e')), 'key_rare': ([key], dict(main='#b65cff')),
    'saw_blade': ([saw_blade], dict(main='#ff9a2e')), 'saw_blade_lethal': ([saw_blade, saw_tower], dict(main='#ff2d3e', metal='#5a5680')),
    'obstacle_bar': ([obstacle_bar], dict(main='#ff9a2e')), 'obstacle_bar_lethal': ([obstacle_bar], dict(main='#ff3d4e')),
    'wall': ([wall], dict(main='#ff9a3d')),
    'conveyor_forward': ([conveyor(1)], dict(main='#59e05a')), 'conveyor_backward': ([conveyor(-1)], dict(main='#ff5a5a')),
    'barrel': ([barrel()], dict(main='#c07a42')), 'barrel_explosive': ([barrel(True)], dict(main='#ff4d4d')), 'bomb': ([bomb], dict(main='#ff2a3a')),
    'finish_line': ([finish_line], dict(main='#ff4d5e')), 'high_score': ([high_score], dict(main='#7a4dff')),
    'portal': ([portal], dict(main='#6a35e0', accent='#4df0ff')), 'portal_enemy': ([portal], dict(main='#c81f4a', accent='#ff9a2e')),
    'era_gate_floor': ([era_gate_floor], dict(main='#6a5ab8', accent='#8f7fe0')), 'side_belt': ([side_belt], dict(main='#37a0ff')),
    'fire_pit': ([fire_pit], dict(main='#ff7a1a', accent='#ffb02e')),
    'timeline_gate': ([era_gate], dict(stone='#8a7ad8', main='#ffc62e', accent='#ff7ae8')),
    'ring': ([ring], {}), 'ice_chunk': ([ice_chunk], dict(ice='#3fa8ff')), 'ice_shard': ([ice_shard], dict(ice='#3fa8ff')),
    'portal_part': ([portal_part([(.6, -.6), (.9, 0), (.7, .6)], 5)], dict(main='#5a5680', accent='#ff4d5e')),
    'renaissance_portal_part': ([portal_part([(.85, -.6), (.55, -.3), (.55, .3), (.9, .6)], 8)], dict(main='#7a2a48', accent='#ffc62e')),
    'cowboy_portal_part': ([portal_part([(.6, -.7), (.85, -.25), (.85, .25), (.6, .7)], 9)], dict(main='#7a4526', accent='#fff3d6')),
    'mafia_portal_part': ([portal_part([(.9, -.5), (.9, .55)], 6)], dict(main='#34304f', accent='#ffe08a')),
    'space_portal_part': ([portal_part([(0, -.9), (1, 0), (.4, .6)], 6)], dict(main='#dbe4f6', accent='#7aff6a')),
}
for _level, _colour in enumerate(('#4f7bff', '#2fb8a0', '#52c23f', '#a04dff', '#ff9a1f'), 1):
    ROAD[f'time_machine_{_level}'] = ([time_machine], dict(main=_colour))


MODELS = list(ROAD)
DETAIL, TRIANGLES = 0.8, 900


def build(name):
    parts, colours = ROAD[name]
    model = Model(name, COMMON | colours)
    for part in parts:
        part(model)
    for vertex in model.verts:      # face the player
        vertex.x, vertex.y = -vertex.x, -vertex.y
    return [model.build()]
