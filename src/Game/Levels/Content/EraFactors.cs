namespace Game.Levels;

/// <summary>Tunes one era's difficulty on top of its scale, without regenerating its levels.</summary>
public sealed class EraFactors
{
    /// <summary>Multiplies the health of the era's wall layers, which also open the next era's wall.</summary>
    public float Wall = 1;

    /// <summary>Multiplies the health of road enemies, waves and bosses.</summary>
    public float Enemies = 1;

    /// <summary>Multiplies the prices of upgrades. Unlike a tougher wall, this lengthens an era without demanding more than the top levels give.</summary>
    public float Prices = 1;
}
