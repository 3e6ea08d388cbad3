/*
 * Supplies the pets help with its four steps: tower or shop, hatching, feeding or rolling bonuses,
 * and fighting with the equipped pets.
 */
using Game.Data;
using Game.Ui;

namespace Game.Pets.Screens;

public sealed class PetsFeatureInfoDialog() : VerticalFeatureInfoDialog(
    "PETS",
    UIColor.Green,
    new(new FeatureViewData("Climb the tower", "tower"), new("Visit the pet shop", "shop")),
    new(new FeatureViewData("Hatch eggs to collect pets", "pet_egg")),
    new(new FeatureViewData("Feed them to level up", "pet_food"), new("Roll build bonuses", "pet_build_token")),
    new(new FeatureViewData("Equipped pets fight at your side", "dragon")));
