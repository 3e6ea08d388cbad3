"""Projectiles. They point away from the player and have a dark outline, which keeps them readable on every road.

Hundreds are drawn at once, so each is made of a few octahedra, or of one icosahedron if it is round.
"""
import math

from meshkit import Model

OUTLINE = .026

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
    'enemy': [('#ff2a2a', 0, .38, .31, .31)],
}
ROUND = {'shot_stone', 'shot_cannonball', 'shot_enemy'}

MODELS = [f'shot_{name}' for name in SHOTS]
DETAIL, TRIANGLES = 1, 0


def octahedron(length, width, height):
    verts = [(width, 0, 0), (0, length, 0), (-width, 0, 0), (0, -length, 0), (0, 0, height), (0, 0, -height)]
    return verts, [face for k in range(4) for face in ((k, (k + 1) % 4, 4), ((k + 1) % 4, k, 5))]


def icosahedron(length, width, height):
    belt = [(width * .894 * math.cos(k * math.pi / 5), length * .447 * (-1) ** k, height * .894 * math.sin(k * math.pi / 5)) for k in range(10)]
    sides = [(k, (k + 2) % 10, (k + 1) % 10) if k % 2 == 0 else (k, (k + 1) % 10, (k + 2) % 10) for k in range(10)]
    caps = [((k + 2) % 10, k, 10) if k % 2 == 0 else (k, (k + 2) % 10, 11) for k in range(10)]
    return belt + [(0, length, 0), (0, -length, 0)], sides + caps


def build(name):
    solid, count = (icosahedron, 20) if name in ROUND else (octahedron, 8)
    pieces = SHOTS[name.removeprefix('shot_')]
    model = Model(name, {colour: colour for colour, *_ in pieces} | {'ink': '#2a1f48'})
    for colour, ahead, *size in pieces:
        model.add(solid(*size), colour, at=(0, -ahead, 0), shade=.42)
        model.add(solid(*(side + OUTLINE * (1 + side / min(size)) for side in size)), 'ink', at=(0, -ahead, 0))
        model.faces[-count:] = [tuple(reversed(face)) for face in model.faces[-count:]]     # inside out: only the far side is drawn
    return [model.build()]
