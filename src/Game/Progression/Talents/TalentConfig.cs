using Engine;
using Game.Core;
using Game.Data;

namespace Game.Progression;

public enum TalentEffectType
{
    None,
    Stat,

    /// <summary>Reserved; has no effect.</summary>
    EnergyCapacity,
}

public sealed class TalentConfig
{
    public SerializableGuid Key;
    public string TalentName = "";
    public string TalentDescription = "";
    public Sprite TalentSprite = null!;
    public TalentEffectType TalentEffect = TalentEffectType.Stat;
    public bool IsSpecialTalent;
    public StatType StatType;
    public List<TalentUnlockPrerequisite> TalentUnlockPrerequisites = [];

    /// <summary>Entry i describes the research from level i to level i + 1.</summary>
    public List<TalentLevelConfig> LevelConfigs = [];

    public int MaxLevel => LevelConfigs.Count;

    /// <summary>The research that starts at this level; free and without effect if there is none.</summary>
    public TalentLevelConfig GetLevelConfig(int level) => level >= 0 && level < MaxLevel ? LevelConfigs[level] : new();

    public float GetLevelEffectValue(int level) => GetLevelConfig(level).EffectValue;

    public bool Requires(TalentConfig other) => TalentUnlockPrerequisites.Exists(prerequisite => prerequisite.TalentKey == other.Key);
}

public sealed class TalentUnlockPrerequisite
{
    public SerializableGuid TalentKey;
    public int TalentLevel;
}
