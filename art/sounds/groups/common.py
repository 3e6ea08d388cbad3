"""Synthesised effects for the road and the menus."""
from synth import ding, effect, fade, mix, noise, slide

SOUNDS = {
    'shot': lambda: effect(mix((0, 1, fade(slide(980, 240, .10, .6), 5)), (0, .35, fade(noise(.05, 1500, 6000), 6))), .12),
    'hit': lambda: effect(mix((0, 1, fade(slide(230, 70, .14, .5), 5)), (0, .6, fade(noise(.09, 300, 2500), 7))), .16),
    'coin': lambda: effect(mix((0, .8, ding(1318.5, .09)), (.07, 1, ding(1975.5, .32)))),
    'diamond_collect': lambda: effect(mix(*((k * .045, 1 - .12 * k, ding(p, .24)) for k, p in enumerate((1568, 2093, 2637))))),
    'button': lambda: effect(mix((0, 1, fade(slide(420, 760, .07, .7), 4)), (0, .25, fade(noise(.02, 2000), 6)))),
    'idle_button': lambda: effect(mix((0, 1, fade(slide(360, 620, .08, .7), 4)), (.06, .8, ding(1046.5, .22)))),
    'reward_tick': lambda: effect(ding(2349.3, .09), .13),
    'window_open': lambda: effect(mix((0, .5, fade(noise(.16, 500, 2600), 3, .07)), (.05, 1, fade(slide(300, 620, .12, 1.3), 4, .02))), .12),
    'notice': lambda: effect(mix((.05, 1, fade(slide(392, 380, .09), 4)), (.14, 1, fade(slide(311, 300, .14), 4))), .16),
    'gate_good': lambda: effect(mix(*((k * .04, 1, ding(p, .24)) for k, p in enumerate((784, 988, 1175, 1568))))),
    'gate_upgrade': lambda: effect(mix((0, 1, fade(slide(520, 1040, .12, .8), 3)), (.08, .8, ding(1568, .24))), .16),
    'gate_bad': lambda: effect(mix((0, 1, fade(slide(330, 160, .30), 3)), (.02, .7, fade(slide(349, 170, .30), 3)))),
    'time_machine_upgrade': lambda: effect(mix((0, .8, fade(slide(260, 1040, .22, 1.2), 2, .02)), (.16, 1, ding(1318.5, .22)), (.18, .3, fade(noise(.12, 4000), 5)))),
    'enemy_die': lambda: effect(mix((0, 1, fade(slide(520, 130, .16, .6), 4)), (0, .5, fade(noise(.12, 400, 3000), 6))), .18),
    'warrior_die': lambda: effect(mix((0, 1, fade(slide(294, 82, .30, .7), 3)), (0, .5, fade(noise(.08, 150, 1200), 6))), .22),
    'barrel_die': lambda: effect(mix((0, 1, fade(slide(150, 38, .34, .5), 4)), (0, .9, fade(noise(.36, 80, 1100), 5)), (.02, .3, fade(noise(.16, 2000, 6000), 6))), .24),
    'block_break': lambda: effect(mix((0, 1, fade(noise(.30, 200, 1800), 6)), (0, .8, fade(slide(190, 50, .22, .5), 4)),
                                      (.05, .3, fade(noise(.18, 2500, 7000), 7)))),
    'card_animation': lambda: effect(mix((0, 1, fade(noise(.16, 1200, 5000), 3, .05)), (.12, .5, fade(slide(500, 900, .06), 4))), .15),
}
