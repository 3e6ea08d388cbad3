namespace Game.Levels;

/// <summary>How far a run got in a hard era's level, in words for the player.</summary>
/// <param name="Level">Counts from 1; the boss waits in the last one.</param>
public readonly record struct WaveProgress(int Level, int LevelCount)
{
    public bool IsWon { get; init; }

    /// <summary>True once the first enemy has left the portal.</summary>
    public bool IsReached { get; init; }

    public int EnemiesLeft { get; init; }

    /// <summary>The share that is left; 0 unless a living boss has appeared.</summary>
    public float BossHealth { get; init; }

    public bool IsNearMiss => !IsWon && IsReached && (BossHealth > 0 ? BossHealth <= 0.15f : EnemiesLeft <= 3);

    public string Result => this switch
    {
        { IsWon: true } => $"{Name} beaten!",
        { IsReached: false } => HasBoss ? "Boss not reached" : $"{Name}: portal not reached",
        { BossHealth: > 0 } => $"Boss: {100 - BossPercent}% of its health gone",
        _ => $"{Name}: {Enemies} left",
    };

    public string NextStep => this switch
    {
        { IsWon: true } => Level + 1 == LevelCount ? "Next: the boss" : $"Next: level {Level + 1}",
        { IsReached: true, HasBoss: true } => "The boss returns with fewer men. Upgrade first!",
        { IsReached: true } => "The wave returns weaker. Shoot its bombs from afar!",
        _ => $"Upgrade, and try {(HasBoss ? "the boss" : $"level {Level}")} again",
    };

    /// <summary>What a revived crowd still has to beat.</summary>
    public string Remaining => this switch
    {
        { IsReached: false } => HasBoss ? "The boss is still ahead" : "The portal is still ahead",
        { BossHealth: > 0 } => $"The boss has {BossPercent}% of its health left",
        { EnemiesLeft: 1 } => "Only 1 enemy left!",
        _ => $"{Enemies} left",
    };

    private bool HasBoss => Level >= LevelCount;

    private string Name => $"Level {Level} of {LevelCount}";

    private string Enemies => EnemiesLeft switch { 0 => "No enemies", 1 => "1 enemy", _ => $"{EnemiesLeft} enemies" };

    /// <summary>Rounded up, so that a living boss never has 0% left.</summary>
    private int BossPercent => (int)MathF.Ceiling(BossHealth * 100);
}
