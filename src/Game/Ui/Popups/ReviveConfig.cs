using Engine;

namespace Game;

/// <summary>What a revive costs and gives.</summary>
[Table]
public sealed class ReviveConfig
{
    private static readonly PerRun<ReviveController> _controller = new(static () => new ReviveController());

    public int ExtraWarriorCount = 5;
    public int ExtraWarriorLevel = 3;

    /// <summary>As long as the application runs.</summary>
    public int MaxReviveCount = 1;

    /// <summary>Whole seconds to decide.</summary>
    public int ReviveClickableDuration = 5;
    public float BumpDistance = 5;
    public List<IncreaseByLevelData> RevivePriceIncreaseConfig = [];

    public static ReviveConfig Current => Tables.Get<ReviveConfig>("revive");

    /// <summary>The extra warriors' place in an era's table.</summary>
    public int ExtraWarriorIndex => ExtraWarriorLevel - 1;

    public static ReviveController Controller => _controller.Value;

    /// <param name="reviveCount">How many there were before.</param>
    public int GetRevivePrice(int reviveCount) =>
        (int)IncreaseByLevelData.GetCumulativeValue(RevivePriceIncreaseConfig, reviveCount + 1, returnLastValueWhenMissing: true);
}
