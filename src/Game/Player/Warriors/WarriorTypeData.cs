using Engine;
using Game.Core;

namespace Game.Player;

/// <summary>An era's warrior types by level. Past the end of the table, only damage keeps increasing.</summary>
public sealed class WarriorTypeData
{
    public List<WarriorType> WarriorTypes = [];
    public float WarriorDamageIncreaseAmountPerWarriorUpgradeLevel;

    /// <summary>Makes the models of all levels, so that no run has to wait for one.</summary>
    public void PrepareLooks()
    {
        WarriorTypes.ForEach(static type => WarriorDye.Apply(Assets.Get<Model>(type.Model), type.HueShift));
        foreach (var metal in WarriorArmour.Metals)
        {
            WarriorDye.Apply(Assets.Get<Model>(WarriorTypes[^1].Model), 0, metal);
        }
    }

    public WarriorType GetWarriorType(int index) => WarriorTypes.GetItemInRange(index);

    public float GetWarriorTypeDamage(int index) => index < WarriorTypes.Count
        ? GetWarriorType(index).Damage
        : WarriorTypes[^1].Damage + WarriorDamageIncreaseAmountPerWarriorUpgradeLevel * (index - WarriorTypes.Count + 1);
}
