namespace Game.Hero;

/// <summary>An item of hero equipment.</summary>
public class HeroItem
{
    public string Name = "";

    public override string ToString() => $"{Name} ({GetType().Name})";
}
