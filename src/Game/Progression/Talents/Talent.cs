using Game.Core;

namespace Game.Progression;

/// <summary>A talent's saved progress together with its configuration.</summary>
public sealed class Talent(TalentPersistentData data, TalentConfig config)
{
    public TalentPersistentData Data => data;

    public TalentConfig Config => config;

    public SerializableGuid Key => config.Key;

    /// <summary>Capped, because an update may have removed levels.</summary>
    public int Level => Math.Min(data.TalentLevel, config.MaxLevel);

    public bool IsActive => data.Status == TalentStatus.Active;

    public bool HasReachedMaxLevel => Level >= config.MaxLevel;

    public float Bonus => config.GetLevelEffectValue(Level - 1);

    public TalentLevelConfig NextLevel => config.GetLevelConfig(Level);
}
