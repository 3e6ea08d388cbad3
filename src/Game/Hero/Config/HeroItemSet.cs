using Engine;
using Game.Core;
using Game.Data;

namespace Game.Hero;

/// <summary>A theme of items that gives a bonus while enough of them are equipped.</summary>
[Table]
public sealed class HeroItemSet
{
    public SerializableGuid Key;
    public string Name = "";
    public Sprite Icon = null!;
    public List<StatModification> StatModifications = [];
}
