namespace Game.Tools;

/// <summary>
/// The crowd that a sensible player has on a road. What it shoots at follows it, so a row is equally demanding early and late in an era.
/// </summary>
/// <param name="headStart">How many runs' worth of upgrades the player buys from savings when the era begins.</param>
/// <param name="firstDamage">Per second, by the first crowd of an era before it has recruited anyone.</param>
/// <param name="scale">Health and coins of the era, as a multiple of the first era's.</param>
internal sealed class ExpectedCrowd(int eraNumber, int level, int headStart, float firstDamage, float scale)
{
    private const int LastStage = 8;

    /// <summary>How many time machines it has met on the road so far, without those of veterans.</summary>
    public int Recruits { get; set; }

    public float Scale => scale;

    /// <summary>Grows with the crowd, whose shots raise the other machines to about this level before it gets there.</summary>
    public int VeteranLevel => 2 + Stage;

    private int Stage => Math.Min(level + headStart, LastStage);

    private float Warriors => 1 + 1.5f * (Stage - 1) + Recruits * MathF.Min(4.5f, 1.5f + 0.5f * Stage);

    /// <summary>Hero, champions and pets shoot too.</summary>
    private float HitsPerSecond => (Warriors + Math.Min(eraNumber / 2, 4)) * (1 + 0.1f * Stage);

    /// <summary>Before the era's scale. Each run's upgrades add about half.</summary>
    private float DamagePerSecond => firstDamage * MathF.Pow(1.55f, Stage - 1) * (1 + 0.3f * Recruits);

    /// <summary>The hits that it lands in this time.</summary>
    public int Hits(float seconds) => Math.Max(3, (int)(HitsPerSecond * seconds));

    /// <summary>The damage that it deals in this time.</summary>
    public int Damage(float seconds) => Math.Max(1, (int)(DamagePerSecond * seconds * scale));
}
