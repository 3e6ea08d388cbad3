using Engine;
using Game.Data;

namespace Game.Modes;

/// <summary>Enemy difficulty scaling by level for a side mode.</summary>
[Table]
public sealed class DifficultyMultiplierRemoteConfig : BaseRemoteSO<DifficultyMultiplierRemoteData>;

public sealed class DifficultyMultiplierRemoteData
{
    public bool UseDifficultyMultiplier;
    public List<IncreaseByLevelData> DifficultyMultipliers = [];

    public float GetDifficultyMultiplier(int level) => DifficultyMultipliers.Count == 0
        ? 1
        : IncreaseByLevelData.GetCumulativeValue(DifficultyMultipliers, level, returnLastValueWhenMissing: true);
}
