using Engine;
using Game.Core;
using Game.Data;

namespace Game.Progression;

public sealed class AbilityConfig
{
    public SerializableGuid Key;
    public string Name = "";
    public Sprite Sprite = null!;
    public Rarity Rarity = null!;
    public StatType StatType;
    public StatModifierType StatModifierType;

    /// <summary>What each level adds to the bonus.</summary>
    public List<IncreaseByLevelData> IncreaseByLevelData = [];

    /// <summary>The missions that unlock the ability, in the order they are done.</summary>
    public List<string> MissionIds = [];

    public List<Mission> Missions => [.. MissionIds.Select(MissionContainer.Current.Find).OfType<Mission>()];

    /// <summary>The whole bonus at a level. Warriors and their levels come in whole numbers.</summary>
    public float GetValue(int level)
    {
        float value = level <= 0 ? 0 : Data.IncreaseByLevelData.GetCumulativeValue(IncreaseByLevelData, level, true);
        return StatType is StatType.AddWarrior or StatType.WarriorUpgrade ? MathF.Round(value) : value;
    }
}
