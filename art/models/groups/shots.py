"""Projectiles. They point away from the player and have a dark outline, which keeps them readable on every road.

Hundreds are drawn at once, so each is made of a few spikes without an underside, or of one icosahedron if it is round.
"""
import math

from meshkit import Model

OUTLINE = .026
SUNK = .5           # depth of a spike below its centre line, as a fraction of its height above

# Pieces as (colour, centre along the flight, half length, half width, half height).
SHOTS = {
    'stone': [('#c4c9dc', 0, .25, .27, .22)],
    'bone': [('#fff3d6', -.24, .3, .2, .2), ('#fff3d6', .24, .3, .2, .2)],
    'arrow': [('#ffe14d', 0, .7, .09, .09), ('#ffffff', .6, .32, .22, .12)],
    'spear': [('#ff9a2e', 0, 1.0, .1, .1), ('#ffffff', .85, .42, .19, .14)],
    'axe': [('#ff9a2e', 0, .55, .1, .1), ('#ffffff', .3, .24, .46, .12)],
    'bullet': [('#ffd21f', 0, .48, .17, .17)],
    'cannonball': [('#ff8a1f', 0, .3, .28, .28)],
    'shuriken': [('#ffffff', 0, .45, .13, .08), ('#ffffff', 0, .13, .45, .08)],
    'magic': [('#ff7ae8', 0, .48, .16, .16), ('#fff07a', 0, .16, .48, .16)],
    'laser': [('#5ffff0', 0, .95, .14, .14)],
    'enemy': [('#33202e', 0, .3, .27, .27)],
}
ROUND = {'shot_stone', 'shot_cannonball', 'shot_enemy'}
GLOW = {'shot_enemy': '#ff4a12'}    # burning coal: in plain red it would look like a ruby to collect
GLOW_WIDTH = .055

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
