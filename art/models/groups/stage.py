"""The pedestal that models stand on in menus. Its top is at height 0."""
from meshkit import Model, lathe

MODELS = ['pedestal']
DETAIL, TRIANGLES = 1, 1200
LODS = False


def build(name):
    model = Model(name, {'base': '#3f8df5', 'top': '#a9dcff', 'inlay': '#c9ecff'})
    model.add(lathe([(0, -.24), (.96, -.24), (1, -.21), (1, -.13), (.96, -.10), (0, -.10)], 40), 'base')
    model.add(lathe([(0, -.11), (.86, -.11), (.86, -.04), (.82, -.01), (.78, -.01), (0, -.01)], 40), 'top', shade=.15)
    model.add(lathe([(0, -.02), (.68, -.02), (.67, 0), (.64, 0), (0, 0)], 40), 'inlay', shade=.15)
    return [model.build()]
