using Engine;

namespace Game.Hero;

/// <summary>A chest with equipment for the hero.</summary>
[Table]
public sealed class ChestData
{
    public string Name = "";
}
