using Game.Data;

namespace Game.Pets;

/// <summary>The owned and equipped effects of the pets.</summary>
public sealed class PetsStatsController(PetsPersistentData data) : SummedStatsController
{
    public override StatSourceFlag StatSourceFlag => StatSourceFlag.Pets;

    public override List<StatModification> StatModifications => data.StatModifications;

    public void ClearStats() => StatModifications.Clear();
}
