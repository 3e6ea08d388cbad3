/*
 * Sets up the Hero tutorial with item sets turned off.
 */
using Game.Data;

namespace Game.Tools;

internal sealed class HeroTutorialScenario() : TutorialScenario(TutorialType.Hero)
{
    public override Dictionary<string, string> Remote => new() { ["use_item_sets"] = "false" };
}
