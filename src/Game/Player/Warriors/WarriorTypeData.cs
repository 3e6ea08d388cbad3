using Game.Core;

namespace Game.Player;

/// <summary>An era's warrior types by level. Past the end of the table, only damage keeps increasing.</summary>
public sealed class WarriorTypeData
{
    public List<WarriorType> WarriorTypes = [];
    public float WarriorDamageIncreaseAmountPerWarriorUpgradeLevel;

    public WarriorType GetWarriorType(int index) => WarriorTypes.GetItemInRange(index);

    public float GetWarriorTypeDamage(int index) => index < WarriorTypes.Count
        ? GetWarriorType(index).Damage
        : WarriorTypes[^1].Damage + WarriorDamageIncreaseAmountPerWarriorUpgradeLevel * (index - WarriorTypes.Count + 1);
}
