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
    Func<LevelEndController> CreateLevelEndController,
    LevelSpawnableOverrider LevelSpawnableOverrider)
{
    public static EraDifficultyConfig Standard { get; } = new(
        EraDifficultyType.Standard,
        IsLastWarriorInvincible: false,
        CurrencyType.Coin,
        new StandardLevelGoalController(),
        static () => new HexagonLevelEndController(),
        new LevelSpawnableOverrider());

    public static EraDifficultyConfig Hard { get; } = new(
        EraDifficultyType.Hard,
        IsLastWarriorInvincible: true,
        CurrencyType.Diamond,
        new HardLevelGoalController(),
        static () => new EnemyWaveLevelEndController(),
        new HardLevelSpawnableOverrider());

    /// <summary>How the era's image appears in the timeline: a hard era's shrinks into place, a standard era's grows.</summary>
    public Tween PlayTimelineElementTween(Element image) =>
        image.ScaleTo(1, 1).From(DifficultyType == EraDifficultyType.Hard ? 1.5f : 0).Delay(0.5f).Ease(Ease.OutBack);
}
