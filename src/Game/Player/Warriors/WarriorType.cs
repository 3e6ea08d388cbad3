using Engine;

namespace Game.Player;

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
