namespace Game.Levels;

/// <summary>How far a run got into the end wall, in words for the player.</summary>
public readonly record struct WallProgress(int Broken, int Layers)
{
    private const int NearMiss = 2;
    private const float MinRecordPay = 0.35f, CoinLeap = 2, GreatRecruitShare = 0.65f, GoodRecruitShare = 0.5f;

    /// <summary>How many more layers than the last run; null if there is none to compare with.</summary>
    public int? Gain { get; init; }

    /// <summary>How many layers more than the era's best run before. Its first run sets no record.</summary>
    public int RecordBy { get; init; }

    /// <summary>The run's coins as a multiple of those of the era's richest run before; 0 if there is none to compare with.</summary>
    public float CoinGain { get; init; }

    /// <summary>False if the crowd died on the road.</summary>
    public bool IsReached { get; init; }

    /// <summary>How many warriors joined on the road.</summary>
    public int Recruits { get; init; }

    /// <summary>How many fighters reached the finish line.</summary>
    public int Arrived { get; init; }

    /// <summary>How many warriors died on the road.</summary>
    public int Fallen { get; init; }

    /// <summary>How many warriors the road's time machines held.</summary>
    public int PossibleRecruits { get; init; }

    public bool IsNearMiss => Layers > Broken && Layers - Broken <= NearMiss;

    public bool IsRecord => RecordBy > 0;

    /// <summary>
    /// The weakest lane leads furthest but pays about half. A record for still less isn't the player's doing, nor is one of a crowd that has lost more
    /// warriors than it kept.
    /// </summary>
    public bool IsProudRecord => IsRecord && CoinGain is 0 or >= MinRecordPay && !HasHeavyLosses;

    /// <summary>True if more warriors fell on the road than came to the wall.</summary>
    public bool HasHeavyLosses => Fallen > Arrived;

    public bool IsRichest => CoinGain > 1 && Broken > 0;

    public bool IsProudlyRichest => IsRichest && HasGatheredCrowd;

    public bool IsGreatRun => IsProudlyRichest && CoinGain >= CoinLeap && Recruits >= GreatRecruitShare * PossibleRecruits;

    public bool IsFlawless => IsReached && Fallen == 0 && Recruits > 0 && Recruits >= GoodRecruitShare * PossibleRecruits;

    public bool IsSetback => !IsNearMiss && !IsRichest && (Broken == 0 || Gain < 0);

    /// <summary>
    /// With new upgrades, even a crowd that nobody steers gets further and earns more than before, but it misses time machines and loses
    /// more warriors than it keeps.
    /// </summary>
    private bool HasGatheredCrowd => !HasHeavyLosses && Recruits >= GoodRecruitShare * PossibleRecruits;

    /// <param name="goal">The name of the era behind the wall.</param>
    public string GetComment(string goal) => this switch
    {
        { IsNearMiss: true } => $"Only {(Layers - Broken == 1 ? "1 layer" : $"{Layers - Broken} layers")} left to {goal}!",
        { IsRecord: true } => $"New best: {RecordBy} further than ever!",
        { IsRichest: true, HasHeavyLosses: true } => $"{Fallen} fell on the road: keep them to earn far more!",
        { IsRichest: true } => "More coins than ever in this era!",
        { Gain: > 0 } => $"{Gain} further than last time!",
        { IsSetback: true, IsReached: false } => "Lost on the road: avoid enemies and traps",
        { IsSetback: true } when Recruits < PossibleRecruits / 4 => $"{(Recruits == 0 ? "Nobody" : $"Only {Recruits}")} joined you: use the time machines",
        { IsSetback: true } when Recruits - Fallen < PossibleRecruits / 4 => $"{Fallen} fell on the road: avoid enemies and traps",
        { Gain: < 0 } => $"{-Gain} short of last time",
        { Gain: 0 } => "As far as last time",
        _ => $"Upgrade, and break them all to reach {goal}",
    };
}
