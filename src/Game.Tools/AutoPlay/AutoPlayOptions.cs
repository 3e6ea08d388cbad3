namespace Game.Tools;

/// <summary>What kind of person the automatic player imitates.</summary>
public sealed record AutoPlayOptions
{
    public Steering Steering { get; init; }

    /// <summary>False to buy only the six upgrades and do only what tutorials force.</summary>
    public bool UsesMeta { get; init; } = true;

    /// <summary>False to take all diamonds away whenever a hard era begins.</summary>
    public bool HasSavings { get; init; } = true;

    /// <summary>False to skip everything between runs, including upgrades.</summary>
    public bool Buys { get; init; } = true;
}
