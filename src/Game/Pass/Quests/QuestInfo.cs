using Game.Champions;
using Game.Data;
using Game.Pets;

namespace Game.Pass;

public enum Difficulty
{
    None,
    Easy,
    Medium,
    Hard,
}

/// <summary>A quest's objective.</summary>
public sealed class QuestInfo
{
    public QuestType QuestType;
    public Difficulty Difficulty;
    public ChampionType ChampionType;
    public PetType PetType;

    /// <summary>The text shown to the player.</summary>
    public string Name = "";
    public float TargetValue;

    /// <summary>True while the player can't make progress, because the panel that the quest needs is locked.</summary>
    internal bool IsFeatureLocked => Feature is { } feature && FeatureUnlockRemoteConfig.Current.IsNavigationStateLocked(feature);

    /// <summary>The panel that the quest needs; null if it can be completed on the road from the start.</summary>
    internal NavigationState? Feature => QuestType switch
    {
        QuestType.BattleComplete => NavigationState.Battle,
        QuestType.DungeonComplete => NavigationState.Dungeon,
        QuestType.TowerLevelComplete => NavigationState.Tower,
        QuestType.CollectCard or QuestType.UpgradeCard => NavigationState.Cards,
        QuestType.MergeItem or QuestType.OpenCommonChest or QuestType.OpenRareChest or QuestType.CollectFrozenKey => NavigationState.Hero,
        QuestType.CollectPet or QuestType.LevelUpPet or QuestType.UsePetBuild => NavigationState.Pets,
        QuestType.LevelUpChampion => NavigationState.Champions,
        _ => ChampionType == ChampionType.None ? null : NavigationState.Champions,
    };

    internal bool IsValid => QuestType != QuestType.None && TargetValue >= 1;

    public static bool operator ==(QuestInfo? left, QuestInfo? right) => Equals(left, right);

    public static bool operator !=(QuestInfo? left, QuestInfo? right) => !Equals(left, right);

    /// <summary>Ignores <see cref="PetType"/>.</summary>
    public override bool Equals(object? obj) =>
        obj is QuestInfo other &&
        (QuestType, Difficulty, ChampionType, Name) == (other.QuestType, other.Difficulty, other.ChampionType, other.Name) &&
        MathF.Abs(TargetValue - other.TargetValue) < 0.1f;

    // Excludes TargetValue, which Equals compares with a tolerance.
    public override int GetHashCode() => HashCode.Combine(QuestType, Difficulty, ChampionType, Name);
}
