"""The hero's chests, merges and gear."""
from synth import ding, effect, fade, mix, noise, slide


def knock(start, volume, pitch):
    return [(start, volume, fade(slide(pitch, pitch / 3, .16))), (start, .6 * volume, fade(noise(.09, 300, 3000), 6))]


SOUNDS = {
    # Timed to the opening: the landing, then three jolts.
    'hero_chest_rattle': lambda: effect(mix(*knock(.25, 1, 150), *knock(.45, .5, 240), *knock(.67, .65, 300), *knock(.89, .8, 380),
                                            (.6, .25, fade(slide(300, 1200, .6, 1.4), 1, .5)))),
    'hero_chest_open': lambda: effect(mix(*knock(0, 1, 320), (0, .4, fade(noise(.4, 3000, 9000), 4)),
                                          *((.06 + k * .07, .7, ding(p, .45)) for k, p in enumerate((784, 1047, 1319, 1568, 2093))))),
    'hero_equip': lambda: effect(mix(*knock(0, 1, 260), (.04, .6, ding(1760, .18)), (.09, .5, ding(2349, .25)))),
}
