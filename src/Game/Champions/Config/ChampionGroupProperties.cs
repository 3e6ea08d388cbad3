using Engine;

namespace Game.Champions;

/// <summary>How a group is shown. The sprite of group None marks an empty slot.</summary>
public sealed class ChampionGroupProperties
{
    public string Name = "";
    public Sprite Sprite = null!;
}
