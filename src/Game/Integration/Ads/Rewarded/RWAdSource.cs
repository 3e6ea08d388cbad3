using Engine;

namespace Game;

/// <summary>A place in the game that offers a reward for a video.</summary>
[Table]
public sealed class RWAdSource
{
    /// <summary>Saved games know the placement by it.</summary>
    public SerializableGuid Guid;
    public RewardedAdCategory Category;
    public RewardedAdSource Source;

    /// <summary>The placement's name in reports.</summary>
    public string Item = "";
    public bool IsLimitless;

    /// <summary>Videos a day.</summary>
    public int DailyLimit;
    public bool CanClaimForFree;

    /// <summary>Rewards a day without a video.</summary>
    public int FreeCount;

    /// <summary>What a finished video pays, in this order.</summary>
    public List<RwAdCommandConfig> RWCommands = [];

    /// <summary>The settings of one kind, for those who tune them.</summary>
    public T Command<T>()
        where T : RwAdCommandConfig =>
        RWCommands.OfType<T>().FirstOrDefault() ?? throw new InvalidDataException($"{Item} has no {typeof(T).Name}.");
}
