namespace Game;

/// <summary>A piece of the hero's equipment.</summary>
public class HeroItem
{
    public string Name = "";

    public override string ToString() => $"{Name} ({GetType().Name})";
}
