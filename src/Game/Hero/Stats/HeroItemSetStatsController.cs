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

/// <summary>The bonus of the active item set.</summary>
public sealed class HeroItemSetStatsController(ItemSetRecord data) : StatListSource
{
    public override StatSourceFlag StatSourceFlag => StatSourceFlag.HeroItemSet;

    protected override List<StatModification> Totals => data.ItemSetBuffs;

    public void EnableItemSetStats(HeroItemSet set) => set.StatModifications.ForEach(stat => IncreaseStat(stat.Value, stat.StatType));

    public void DisableItemSetStats(HeroItemSet set) => set.StatModifications.ForEach(stat => DecreaseStat(stat.Value, stat.StatType));
}
