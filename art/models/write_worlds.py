"""Write each era's models and colours, as a reference for the game's tables: write_worlds.py -- worlds.json"""
import json
import pathlib
import sys

HERE = pathlib.Path(__file__).parent
sys.path[:0] = [str(HERE), str(HERE / 'groups')]
from eras import PROJECTILES
from road import ORE_GEMS
from scenery import WORLDS

worlds = {}
for era, world in WORLDS.items():
    top, bottom, fog = world['sky']
    worlds[era] = dict(
        SkyTop=top, SkyBottom=bottom, Fog=fog, Road=f'{era}_road', Fence=f'{era}_fence', Ground=f'{era}_ground',
        Scenery=[f'{era}_scenery_{k}' for k in range(1, len(world['things']) + 1)],
        Warriors=[f'{era}_{k}' for k in (1, 2, 3)], Shots=[f'shot_{PROJECTILES[f"{era}_{k}"]}' for k in (1, 2, 3)],
        Enemies=[f'{era}_enemy_{k}' for k in (1, 2, 3)], Boss=f'{era}_boss')
extras = dict(
    HexagonTints=['#ff6a5a', '#ff9a3d', '#ffd23a', '#7ee04a', '#2fd0c0', '#3aa8ff', '#7a6aff', '#c45aff'],
    OreGems=[[x, z, y] for x, y, z in ORE_GEMS])        # positions on ore_rock in game axes (Y up)
pathlib.Path(sys.argv[-1]).write_text(json.dumps(dict(Worlds=worlds, **extras), indent=1) + '\n')
