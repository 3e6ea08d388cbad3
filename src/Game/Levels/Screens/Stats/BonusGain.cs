using Game.Data;

namespace Game.Levels.Screens;

/// <summary>What bonuses make of the power and of what the player earns: 0.1 for a tenth more.</summary>
public readonly record struct BonusGain(float Power, float Coins = 0, float Diamonds = 0)
{
    /// <summary>True if anything rises noticeably, whatever else falls.</summary>
    public bool HasGain => Power >= PowerGain.Noticeable || Coins >= PowerGain.Noticeable || Diamonds >= PowerGain.Noticeable;

    public bool HasLoss => Power <= -PowerGain.Noticeable || Coins <= -PowerGain.Noticeable || Diamonds <= -PowerGain.Noticeable;

    /// <param name="source">Whose stats would change.</param>
    public static BonusGain Calculate(StatSourceFlag source, List<StatModification> changes) => new(PowerGain.Calculate(source, changes));

    /// <summary>What a bonus adds that already counts.</summary>
    public static BonusGain CalculateOwned(StatSourceFlag source, StatModification bonus)
    {
        var loss = Calculate(source, [StatModification.CreateStatModification(bonus.StatType, -bonus.Value)]);
        return new(1 / (1 + loss.Power) - 1, 1 / (1 + loss.Coins) - 1, 1 / (1 + loss.Diamonds) - 1);
    }

    /// <summary>Names only what changes noticeably.</summary>
    /// <param name="separator">Between two changes.</param>
    public string Describe(string separator = "  ", bool isColored = true) => string.Join(
        separator,
        new[] { (Name: "POWER", Gain: Power), (Name: "COINS", Gain: Coins), (Name: "DIAMONDS", Gain: Diamonds) }
            .Where(static change => MathF.Abs(change.Gain) >= PowerGain.Noticeable)
            .Select(change => PowerGain.Describe(change.Name, change.Gain, isColored)));
}
