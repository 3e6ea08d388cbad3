"""The arena's horn, drums and spectators, and the boss's roar."""
from synth import effect, fade, jingle, mix, noise, slide

BEAT = .24


def drums():
    """Two bars that loop; the silent last layer sets the length."""
    def hit(step, pitch, volume):
        return [(step * BEAT, volume, fade(slide(pitch, pitch * .45, .22, .5), 5)), (step * BEAT, volume * .3, fade(noise(.08, 200, 1500), 6))]
    low = [layer for step in (0, 3, 4, 8, 11, 12) for layer in hit(step, 120, 1)]
    high = [layer for step in (2, 6, 7, 10, 14, 14.5, 15) for layer in hit(step, 230, .5)]
    return effect(mix(*low, *high, (0, 0, noise(16 * BEAT, 100, 200))), .09)


SOUNDS = {
    'battle_horn': lambda: jingle(1.6, (60, 47), ('D4+A4 . D4+A4 A4+D5 A4+D5 . .', 'D3 . D3 A2 . . .'), .15),
    'battle_drums': drums,
    'battle_cheer': lambda: effect(mix((0, 1, fade(noise(2.4, 500, 2400), 2.5, .4)), (.3, .1, fade(slide(1900, 2600, .4), 2, .05))), .1),
    'battle_roar': lambda: effect(mix(*((0, 1 / k, fade(slide(95 * k, 58 * k, .9), 2.5, .08)) for k in (1, 1.07, 2, 3.1, 4.2)), (0, .7, fade(noise(.9, 150, 900), 3, .08))), .25),
}
