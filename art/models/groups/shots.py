"""Projectiles. They point away from the player. Those of the crowd are slim, so that the road stays visible behind hundreds of them, and
a white core in a rim of neither gold nor red tells them from every road, from coins and from enemies.

Hundreds are drawn at once, so each is made of a few spikes without an underside, or of one icosahedron if it is round.
"""
import math

from meshkit import Model

RIM = .03
SUNK = .5           # depth of a spike below its centre line, as a fraction of its height above

# The colour of the rim, and pieces as (colour, centre along the flight, half length, half width, half height).
SHOTS = {
    'stone': ('#3f63d9', [('#eef2ff', 0, .24, .24, .21)]),
    'bone': ('#7a4fe0', [('#ffffff', -.3, .36, .13, .1), ('#ffffff', .3, .36, .13, .1)]),
    'arrow': ('#0f9d58', [('#ffffff', -.1, .75, .09, .07), ('#7dffb8', .55, .32, .15, .08)]),
    'spear': ('#1769e0', [('#ffffff', 0, .95, .09, .07), ('#8cc8ff', .75, .36, .15, .08)]),
    'axe': ('#7a2fd0', [('#ffffff', 0, .75, .09, .07), ('#dcc0ff', .35, .2, .22, .08)]),
    'bullet': ('#0f6cf0', [('#ffffff', 0, 1.0, .125, .1)]),
    'cannonball': ('#2f46c8', [('#b9ccff', 0, .3, .3, .27)]),
    'shuriken': ('#2a1f48', [('#ffffff', 0, .5, .15, .1), ('#ffffff', 0, .15, .5, .1)]),
    'magic': ('#7a2ff0', [('#ffffff', 0, .85, .14, .11)]),
    'laser': ('#00c8f0', [('#ffffff', 0, 1.15, .13, .1)]),
    'enemy': ('#ff2f1a', [('#ffb42e', 0, .54, .54, .54)]),      # a ball of fire: in plain red it would look like a ruby to collect
}
ROUND = {'shot_stone', 'shot_cannonball', 'shot_enemy'}
ENEMY_RIM = .16

MODELS = [f'shot_{name}' for name in SHOTS]
DETAIL, TRIANGLES = 1, 0
LODS = False        # they are simple enough


def spike(length, width, height):
    """A low pyramid that is open at the bottom, which the game's cameras never see."""
    verts = [(width, 0, -height * SUNK), (0, length, -height * SUNK), (-width, 0, -height * SUNK), (0, -length, -height * SUNK), (0, 0, height)]
    return verts, [(k, (k + 1) % 4, 4) for k in range(4)]


def icosahedron(length, width, height):
    belt = [(width * .894 * math.cos(k * math.pi / 5), length * .447 * (-1) ** k, height * .894 * math.sin(k * math.pi / 5)) for k in range(10)]
    sides = [(k, (k + 2) % 10, (k + 1) % 10) if k % 2 == 0 else (k, (k + 1) % 10, (k + 2) % 10) for k in range(10)]
    caps = [((k + 2) % 10, k, 10) if k % 2 == 0 else (k, (k + 2) % 10, 11) for k in range(10)]
    return belt + [(0, length, 0), (0, -length, 0)], sides + caps


def build(name):
    is_round = name in ROUND
    solid = icosahedron if is_round else spike
    rim_colour, pieces = SHOTS[name.removeprefix('shot_')]
    rim = ENEMY_RIM if name == 'shot_enemy' else RIM
    model = Model(name, {colour: colour for colour, *_ in pieces} | {'rim': rim_colour})
    for colour, ahead, *size in pieces:
        model.add(solid(*size), colour, at=(0, -ahead, 0), shade=.42, flat=not is_round)
        first = len(model.faces)
        verts, faces = solid(*(side + rim * (1 + side / min(size)) for side in size))
        model.add((verts, faces if is_round else [*faces, (3, 2, 1, 0)]), 'rim', at=(0, -ahead, 0))
        model.faces[first:] = [tuple(reversed(face)) for face in model.faces[first:]]     # inside out: only the far side is drawn
    shot = model.build()
    shot.data.auto_smooth_angle = math.pi       # the rim's faces share their corners
    return [shot]
