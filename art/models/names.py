"""Print the names that tables describe, each after the word "model": names.py -- eras.LOOKS road.ROAD"""
import importlib
import pathlib
import sys

sys.path.insert(0, str(pathlib.Path(__file__).parent))
for table in sys.argv[sys.argv.index('--') + 1:]:
    module, name = table.split('.')
    for model in getattr(importlib.import_module(module), name):
        print('model', model)
