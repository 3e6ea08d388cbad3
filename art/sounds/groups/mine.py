from synth import ding, effect, fade, mix, noise, slide

SOUNDS = {
    'mine_soil': lambda: effect(mix((0, 1, fade(slide(190, 70, .14))), (0, .9, fade(noise(.2, 200, 1800))), (.07, .4, fade(noise(.14, 500, 3000))))),
    'mine_crack': lambda: effect(mix((0, .7, ding(1760, .16)), (0, .5, ding(2490, .1)), (0, 1, fade(noise(.06, 1200, 7000))), (0, .6, fade(slide(240, 110, .08))))),
    'mine_stone': lambda: effect(mix((0, .5, ding(1320, .14)), (0, 1, fade(slide(150, 55, .2))), *[(i * .05, .9 - i * .18, fade(noise(.12, 600, 5000))) for i in range(4)])),
    'mine_drill': lambda: effect(mix((0, .5, fade(slide(160, 420, .85), 1.2)), *[(i * .04, .7, fade(noise(.05, 300, 3200))) for i in range(20)])),
    'mine_fuse': lambda: effect(fade(noise(.5, 3500, 9000), .8), .08),
    'mine_blast': lambda: effect(mix((0, 1, fade(slide(120, 32, .7), 4)), (0, 1, fade(noise(.8, 60, 1400), 4)), (0, .6, fade(noise(.15, 1000, 6000)))), .26),
    'mine_slide': lambda: effect(fade(noise(.3, 60, 420), 2, .04), .1),
}
