namespace Game;

/// <summary>The warriors of one level.</summary>
public sealed class WarriorType
{
    public WeaponDefinition WeaponDefinition = new();

    /// <summary>The model of this level's crowd warriors.</summary>
    public string Model = "";

    /// <summary>Where health bars and numbers stand, above the feet.</summary>
    public float WarriorHeight = 2;
    public float Health = 1;
    public float Damage = 1;
    public float BattleHealth = 1;
}
