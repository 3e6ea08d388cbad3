/*
 * Sets up the HeroWithInventory tutorial with item sets turned on.
 */
using Game.Data;

namespace Game.Tools;

internal sealed class HeroWithInventoryTutorialScenario() : TutorialScenario(TutorialType.HeroWithInventory)
{
    public override Dictionary<string, string> Remote => new() { ["use_item_sets"] = "true" };
}
