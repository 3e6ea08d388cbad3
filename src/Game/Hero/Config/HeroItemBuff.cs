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

/// <summary>A stat that levelled items raise, and how it is written.</summary>
[Table]
public sealed class HeroItemBuff
{
    public string BuffName = "";
    public bool IsPercentage;
    public StatType StatType;

    public string Format(float value) => IsPercentage ? $"+{BalanceFormatter.Format(value * 100, 1)}%" : $"+{BalanceFormatter.Format(value, 1)}";
}

public sealed class HeroItemBuffData
{
    public HeroItemBuff HeroItemBuff = null!;
    public float Value;
}
