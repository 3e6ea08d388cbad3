"""Shots by weapon kind, and the boss."""
from synth import ding, effect, fade, mix, noise, slide

SOUNDS = {
    'shot_throw': lambda: effect(fade(noise(.12, 500, 2600), 3, .04), .10),
    'shot_bow': lambda: effect(mix((0, 1, fade(slide(330, 190, .10, .5), 6)), (.01, .5, fade(noise(.09, 2500, 7000), 4))), .11),
    'shot_magic': lambda: effect(mix((0, 1, fade(slide(900, 1700, .09), 4)), (.03, .5, ding(2349, .1))), .09),
    'shot_laser': lambda: effect(fade(slide(2100, 420, .11, .5), 3), .09),
    'boss_land': lambda: effect(mix((0, 1, fade(slide(120, 32, .7, .5), 3)), (0, .8, fade(noise(.6, 60, 700), 4))), .28),
}
