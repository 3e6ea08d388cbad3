using Engine;
using Game.Data;

namespace Game.Levels;

/// <summary>The rules that differ between standard and hard eras.</summary>
/// <param name="IdleCurrencyType">The currency that idle upgrades are bought with.</param>
public sealed record EraDifficultyConfig(
    EraDifficultyType DifficultyType,
    bool IsLastWarriorInvincible,
    CurrencyType IdleCurrencyType,
    LevelGoalController LevelGoalController,
    LevelEndController LevelEndController,
    TimelineElementTweenController TimelineElementTweenController,
    LevelSpawnableOverrider? LevelSpawnableOverrider)
{
    public Tween PlayTimelineElementTween(Element image) => TimelineElementTweenController.PlayTimelineElementTween(image);
}
