using Engine;
using Game.Core;
using Game.Data;

namespace Game.Hero;

/// <summary>A stat that levelled items raise, and how it is written.</summary>
[Table]
public sealed class HeroItemBuff
{
    public string BuffName = "";
    public bool IsPercentage;
    public StatType StatType;

    public string Format(float value) => IsPercentage ? BalanceFormatter.FormatBonus(value) : $"+{BalanceFormatter.Format(value, 1)}";
}

public sealed class HeroItemBuffData
{
    public HeroItemBuff HeroItemBuff = null!;
    public float Value;
}
