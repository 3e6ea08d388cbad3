/*
 * Fills the shared help dialog with four rows of captions, each paired with a sprite name; the
 * base class receives them all through its constructor.
 */
using Game.Data;
using Game.Ui;

namespace Game.Mine.Screens;

public sealed class MineFeatureInfoDialog() : VerticalFeatureInfoDialog(
    "MINE",
    UIColor.Orange,
    new(new FeatureViewData("Tap a lit brick to dig", "pickaxe")),
    new(new FeatureViewData("Drill a column", "drill"), new("Blast an area", "dynamite")),
    new(new FeatureViewData("Find coal", "coal"), new("Find rubies", "ruby"), new("Open chests", "chest")),
    new(new FeatureViewData("Research talents with your finds", "talent")));
