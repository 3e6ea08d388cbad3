/*
 * Bundles what an era's difficulty decides: how runs and levels end, how spawned objects are
 * changed, which currency upgrades cost and how its picture appears. The constructor takes each
 * part ready-made, and the get-only properties keep the same instances for the life of the config.
 */
using Engine;

namespace Game;

/// <summary>All that makes an era a standard or a hard one.</summary>
public sealed class EraDifficultyConfig(
    EraDifficultyType difficultyType,
    bool isLastWarriorInvincible,
    CurrencyType idleCurrencyType,
    LevelGoalController levelGoalController,
    LevelEndController levelEndController,
    TimelineElementTweenController timelineElementTweenController,
    LevelSpawnableOverrider? levelSpawnableOverrider)
{
    public EraDifficultyType DifficultyType { get; } = difficultyType;

    public bool IsLastWarriorInvincible { get; } = isLastWarriorInvincible;

    /// <summary>What upgrades cost in such eras.</summary>
    public CurrencyType IdleCurrencyType { get; } = idleCurrencyType;

    public LevelGoalController LevelGoalController { get; } = levelGoalController;

    public LevelEndController LevelEndController { get; } = levelEndController;

    /// <summary>
    /// May be null, so a caller has to check it before calling Init.
    /// </summary>
    public LevelSpawnableOverrider? LevelSpawnableOverrider { get; } = levelSpawnableOverrider;

    public Tween PlayTimelineElementTween(Element image) => timelineElementTweenController.PlayTimelineElementTween(image);
}
