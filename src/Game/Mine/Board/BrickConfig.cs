namespace Game.Mine;

public sealed class BrickConfig
{
    /// <summary>The hits that the brick takes from a pickaxe.</summary>
    public int Health = 1;
}
