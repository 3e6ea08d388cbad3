"""The gate into each era: two of its landmarks and a board for its name, 6 x 1.3 and centred at height 6.6."""
import scenery as s
from meshkit import Model, box
from skylines import at

PILLARS = {
    'prehistoric': (lambda m: s.palm(m), 1.8), 'egypt': (s.obelisk, 1.2), 'spartan': (s.columns, .45), 'medieval': (s.tower(1.1), .95),
    'pirates': (s.skull_rock, .75), 'renaissance': (s.church, .55), 'viking': (lambda m: s.pine(m), 1.4), 'samurai': (s.pagoda, .85),
    'cowboy': (s.water_tower, 1), 'modern': (s.skyscraper(3.4, 13, 5), .62), 'mafia': (s.skyscraper(3, 9.5, 4), .8), 'maya': (s.totem, 1.3),
    'magic': (lambda m: s.mushroom(m), 1.7), 'cyberpunk': (s.neon_tower(3.4, 13), .6), 'space': (s.rocket, 1.05),
}

MODELS = [f'{era}_gate' for era in PILLARS]
DETAIL, TRIANGLES = 1, 0


def build(name):
    era = name.removesuffix('_gate')
    model = Model(name, s.COMMON | s.WORLDS[era]['colours'])
    part, size = PILLARS[era]
    for side in (-1, 1):
        at(part, side * 5.2, size)(model)
        model.add(box((.6, .6, 6)), 'fence', at=(side * 3.1, 0, 3), flat=True, shade=.1)
    model.add(box((7, 1.5, 1.9)), 'fence2', at=(0, 0, 6.6), flat=True, shade=.1)
    model.add(box((6.2, 1.6, 1.35)), 'ink', at=(0, 0, 6.6), flat=True, shade=.06)
    s.face_player(model)
    return [model.build()]
