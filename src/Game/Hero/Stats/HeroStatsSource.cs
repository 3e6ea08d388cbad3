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

/// <summary>A stat source whose totals live in the saved game.</summary>
public abstract class HeroStatsSource : GenericStatsController
{
    public override void IncreaseStat(float value, StatType statType)
    {
        AddToTotal(value, statType);
        OnStatChange?.Invoke(new StatChangeParams(value, statType, StatSourceFlag));
    }

    public override void DecreaseStat(float value, StatType statType) => IncreaseStat(-value, statType);

    protected abstract void AddToTotal(float value, StatType statType);
}
