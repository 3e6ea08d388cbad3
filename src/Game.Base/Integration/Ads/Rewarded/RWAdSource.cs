using Engine;
using Game.Core;

namespace Game.Integration;

/// <summary>A rewarded ad placement.</summary>
[Table]
public sealed class RWAdSource
{
    /// <summary>Identifies the placement in saved games.</summary>
    public SerializableGuid Guid;
    public RewardedAdCategory Category;
    public RewardedAdSource Source;

    /// <summary>The placement's name in analytics.</summary>
    public string Item = "";
    public bool IsLimitless;

    /// <summary>Maximum rewarded videos per day.</summary>
    public int DailyLimit;
    public bool CanClaimForFree;

    /// <summary>Claims per day that need no video.</summary>
    public int FreeCount;

    /// <summary>Rewards for a finished video, granted in list order.</summary>
    public List<RwAdCommandConfig> RWCommands = [];

    /// <summary>Returns the first reward config of the given type; throws if there is none.</summary>
    public T GetCommandConfig<T>()
        where T : RwAdCommandConfig =>
        RWCommands.Find(static command => command is T) as T ?? throw new InvalidDataException($"{Item} has no {typeof(T).Name}.");
}
