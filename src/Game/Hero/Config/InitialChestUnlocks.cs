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

/// <summary>The fixed results of a chest's first openings.</summary>
public sealed class InitialChestUnlocks
{
    public ChestData ChestData = null!;
    public List<Drop> Items = [];

    public sealed class Drop
    {
        public HeroItemV2 Item = null!;

        /// <summary>Unidentified leaves this opening to chance.</summary>
        public RarityQuality Quality;
    }
}
