using Engine;
using Game.Data;

namespace Game.Levels;

/// <summary>The rules that differ between standard and hard eras.</summary>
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

    /// <summary>The currency that idle upgrades are bought with.</summary>
    public CurrencyType IdleCurrencyType { get; } = idleCurrencyType;

    public LevelGoalController LevelGoalController { get; } = levelGoalController;

    public LevelEndController LevelEndController { get; } = levelEndController;

    public LevelSpawnableOverrider? LevelSpawnableOverrider { get; } = levelSpawnableOverrider;

    public Tween PlayTimelineElementTween(Element image) => timelineElementTweenController.PlayTimelineElementTween(image);
}
