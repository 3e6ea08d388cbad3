using Engine;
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

namespace Game.Hero;

/// <summary>A theme of items that gives a bonus while enough of them are equipped.</summary>
[Table]
public sealed class HeroItemSet
{
    public SerializableGuid Key;
    public string Name = "";
    public Sprite Icon = null!;
    public List<StatModification> StatModifications = [];
}
