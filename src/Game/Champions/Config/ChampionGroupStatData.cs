using Engine;
using Game.Data;

namespace Game.Champions;

/// <summary>The bonus for fielding a number of champions of one group.</summary>
public sealed class ChampionGroupStatData
{
    public int ActiveCount;
    public Sprite Icon = null!;
    public string HeaderText = "", DescriptionText = "";

    /// <summary>The whole bonus, not an increment over the tier below.</summary>
    public List<StatModification> StatModifications = [];
}
