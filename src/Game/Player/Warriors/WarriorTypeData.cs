using Engine;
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

/// <summary>The model, weapon and stats of one warrior level.</summary>
public sealed class WarriorType
{
    public WeaponDefinition WeaponDefinition = new();

    /// <summary>Asset name of the model.</summary>
    public string Model = "";

    /// <summary>Tints the model, because several levels share one.</summary>
    public Color Skin = Color.White;

    /// <summary>Height in metres at which health bars and floating texts are placed.</summary>
    public float WarriorHeight = 2;
    public float Health = 1;
    public float Damage = 1;
}
