using Engine;
using Game.Data;
using Game.Integration;

namespace Game.Offers;

/// <summary>A temporary bonus to one stat, which also identifies the blessing.</summary>
public sealed class Blessing
{
    public StatType StatType;
    public string Name = "";
    public Sprite Icon = null!;
    public UIColor Color;
    public string DescriptionPrefix = "";
    public string DescriptionPostfix = "";

    /// <summary>The rewarded ad that activates the blessing.</summary>
    public RWAdSource RwAdSource = null!;

    /// <summary>The bonus that each level adds. The last row ends at the highest level.</summary>
    public List<IncreaseByLevelData> IncreaseByLevelDatas = [];

    public int MaxLevel => IncreaseByLevelDatas[^1].maxLevel;

    public float GetBonus(int level) => IncreaseByLevelData.GetCumulativeValue(IncreaseByLevelDatas, Math.Clamp(level, 1, MaxLevel), true);
}
