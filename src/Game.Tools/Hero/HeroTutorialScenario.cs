using Game.App;
using Game.Champions;
using Game.Core;
using Game.Data;
using Game.Debugging;
using Game.Hero;
using Game.Integration;
using Game.Integration.Screens;
using Game.Levels;
using Game.Offers;
using Game.Offers.Screens;
using Game.Pass;
using Game.Pets;
using Game.Player;
using Game.Tutorials;
using Game.Ui;
using Game.Hero.Screens;

namespace Game.Tools;

internal sealed class HeroTutorialScenario() : TutorialScenario(TutorialType.Hero)
{
    public override Dictionary<string, string> Remote => new() { ["use_item_sets"] = "false" };
}
