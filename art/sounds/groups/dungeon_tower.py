"""The dungeon's traps, and the ambience of dungeon and tower."""
from synth import ding, effect, fade, mix, noise, slide


def swell(sound, attack):
    return fade(sound, 2.5, attack)


def drip(start, pitch):
    return [(start + echo * .22, .5 * .4 ** echo, fade(slide(pitch, pitch * 1.9, .07), 5)) for echo in range(3)]


SOUNDS = {
    'dungeon_hammer': lambda: effect(mix((0, 1, fade(slide(150, 45, .3, .5), 4)), (0, .6, fade(noise(.2, 150, 1800), 6)), (0, .25, ding(415, .3))), .24),
    'dungeon_spikes': lambda: effect(mix((0, 1, fade(noise(.18, 2500, 9000), 3, .06)), (.08, .5, ding(2960, .25))), .12),
    'dungeon_fall': lambda: effect(fade(slide(1900, 600, .55), 1, .08), .08),
    'dungeon_door': lambda: effect(mix((0, .8, swell(noise(.7, 50, 380), .15)), (.55, 1, fade(slide(95, 38, .6, .5), 4))), .22),
    'dungeon_ambience': lambda: effect(mix(
        (0, .5, swell(slide(55, 55, 7), 2)), (0, .3, swell(slide(82.6, 82, 7), 3)), (0, .4, swell(noise(7, 60, 240), 2.5)),
        *drip(1.1, 900), *drip(3.4, 1250), *drip(5.6, 760)), .07),
    'tower_ambience': lambda: effect(mix((0, 1, swell(noise(5, 250, 700), 2)), (2, .7, swell(noise(5, 500, 1300), 2.5))), .05),
}
