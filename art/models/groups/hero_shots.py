"""The projectiles of the hero's weapons: flat shapes, larger than the crowd's shots so that they stand out among them."""
import math

from meshkit import Model, plate, star

OUTLINE, LAYER = .06, .05


def crescent(width, depth, belly):
    angles = [math.pi * k / 8 for k in range(9)]
    return [(width * math.cos(a), depth * math.sin(a)) for a in angles] + [(width * math.cos(a), belly * math.sin(a)) for a in reversed(angles[1:-1])]


def symmetric(*right):
    """An outline from its right half, listed from the back to the front."""
    return [*right, *((-x, ahead) for x, ahead in reversed(right) if x)]


def shifted(outline, ahead):
    return [(x, y + ahead) for x, y in outline]


# Layers from the bottom up, as (colour, outline of (x, ahead) points). The first `outlined` layers get a dark edge.
SHOTS = {
    'swift': dict(outlined=2, layers=[
        ('#2fe6a8', shifted(crescent(.85, .85, .22), -.1)), ('#2fe6a8', shifted(crescent(.5, .5, .14), -.65)), ('#ffffff', shifted(crescent(.68, .66, .42), 0))]),
    'fortune': dict(spins=True, outlined=2, layers=[
        ('#b8682f', symmetric((.09, -.75), (.09, .3))), ('#ffc91f', symmetric((.46, .02), (.56, .12), (.56, .56), (.46, .66))), ('#ff4f7a', shifted(star(5, .27, .13), .33))]),
    'hunter': dict(outlined=3, layers=[
        ('#ffe2b8', symmetric((.08, -.9), (.08, .6))), ('#ff3d3d', symmetric((0, -.95), (.33, -1.3), (.33, -.75), (0, -.35))),
        ('#ff7a1a', symmetric((0, .42), (.46, .18), (0, 1.45))), ('#fff07a', symmetric((0, .6), (.2, .5), (0, 1.1)))]),
    'heroic': dict(outlined=3, layers=[
        ('#7a4dff', symmetric((0, -1.35), (.16, -1.1), (.09, -.5))), ('#2ff3ff', symmetric((.22, -.5), (.3, .8), (0, 1.5))),
        ('#ffc62e', symmetric((.16, -.7), (.52, -.62), (.62, -.25), (.2, -.42))), ('#ffffff', symmetric((.06, -.35), (.11, .75), (0, 1.15)))]),
}

MODELS = [f'shot_hero_{name}' for name in SHOTS]
DETAIL, TRIANGLES = 1, 0


def grown(outline, distance):
    """Moves the edges of a counter-clockwise outline outwards."""
    def normal(a, b):
        length = math.dist(a, b)
        return (b[1] - a[1]) / length, (a[0] - b[0]) / length

    points = []
    for before, point, after in zip(outline[-1:] + outline, outline, outline[1:] + outline[:1]):
        (ax, ay), (bx, by) = normal(before, point), normal(point, after)
        reach = distance / max(.3, 1 + ax * bx + ay * by)
        points.append((point[0] + (ax + bx) * reach, point[1] + (ay + by) * reach))
    return points


def build(name):
    shot = SHOTS[name.removeprefix('shot_hero_')]
    pitch = 0 if shot.get('spins') else 14      # nose up, so that the camera sees more of the shape
    model = Model(name, {colour: colour for colour, _ in shot['layers']} | {'ink': '#2a1f48'})
    for index, (colour, outline) in enumerate(shot['layers']):
        model.add(plate(outline, LAYER), colour, at=(0, 0, LAYER * index), rot=(90 - pitch, 0, 0), shade=.25, flat=True)
        if index < shot['outlined']:
            model.add(plate(grown(outline, OUTLINE), LAYER), 'ink', at=(0, 0, -LAYER), rot=(90 - pitch, 0, 0), flat=True)
    return [model.build()]
