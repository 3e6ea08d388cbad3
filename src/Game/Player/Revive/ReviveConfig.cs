using Engine;
using Game.Data;

namespace Game.Player;

/// <summary>Price and benefits of a revive.</summary>
[Table]
public sealed class ReviveConfig
{
    public int ExtraWarriorCount = 5;
    public int ExtraWarriorLevel = 3;

    /// <summary>Limit per application session.</summary>
    public int MaxReviveCount = 1;

    /// <summary>Seconds that the player has to decide.</summary>
    public int ReviveClickableDuration = 5;
    public float BumpDistance = 5;
    public List<IncreaseByLevelData> RevivePriceIncreaseConfig = [];

    public static ReviveConfig Current => Tables.Get<ReviveConfig>("player/revive");

    /// <param name="reviveCount">Number of revives used so far.</param>
    public int GetRevivePrice(int reviveCount) =>
        (int)IncreaseByLevelData.GetCumulativeValue(RevivePriceIncreaseConfig, reviveCount + 1, returnLastValueWhenMissing: true);
}
