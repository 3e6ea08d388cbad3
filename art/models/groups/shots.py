"""Projectiles. They point away from the player and have a dark outline, which keeps them readable on every road.

Hundreds are drawn at once, so each is made of a few spikes without an underside, or of one icosahedron if it is round.
"""
import math

from meshkit import Model

OUTLINE = .026
SUNK = .5           # depth of a spike below its centre line, as a fraction of its height above

# Pieces as (colour, centre along the flight, half length, half width, half height).
SHOTS = {
    'stone': [('#b4bddb', 0, .38, .38, .33)],
    'bone': [('#fff3d6', -.36, .42, .34, .3), ('#fff3d6', .36, .42, .34, .3)],
    'arrow': [('#ffe14d', -.1, 1.0, .16, .14), ('#22c46a', .75, .55, .38, .24)],
    'spear': [('#ff9a2e', 0, 1.25, .17, .15), ('#2f9dff', 1.0, .65, .36, .24)],
    'axe': [('#8a4a2a', 0, .85, .17, .14), ('#ff8a1f', .4, .42, .72, .24)],
    'bullet': [('#ff8a1f', -.45, .95, .24, .2), ('#fff04a', .35, .6, .4, .3)],
    'cannonball': [('#ff9a1f', 0, .46, .46, .42)],
    'shuriken': [('#ffffff', 0, .7, .22, .14), ('#ffffff', 0, .22, .7, .14)],
    'magic': [('#7f45ff', 0, .8, .34, .3)],
    'laser': [('#5ffff0', 0, 1.3, .26, .22)],
    'enemy': [('#33202e', 0, .36, .36, .36)],
}
ROUND = {'shot_stone', 'shot_cannonball', 'shot_enemy'}
GLOW = {'shot_enemy': '#ff2f1a'}    # burning coal: in plain red it would look like a ruby to collect
GLOW_WIDTH = .1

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
    pieces = SHOTS[name.removeprefix('shot_')]
    outline = GLOW_WIDTH if name in GLOW else OUTLINE
    model = Model(name, {colour: colour for colour, *_ in pieces} | {'ink': GLOW.get(name, '#2a1f48')})
    for colour, ahead, *size in pieces:
        model.add(solid(*size), colour, at=(0, -ahead, 0), shade=.42, flat=not is_round)
        first = len(model.faces)
        verts, faces = solid(*(side + outline * (1 + side / min(size)) for side in size))
        model.add((verts, faces if is_round else [*faces, (3, 2, 1, 0)]), 'ink', at=(0, -ahead, 0))
        model.faces[first:] = [tuple(reversed(face)) for face in model.faces[first:]]     # inside out: only the far side is drawn
    shot = model.build()
    shot.data.auto_smooth_angle = math.pi       # the outline's faces share their corners
    return [shot]
