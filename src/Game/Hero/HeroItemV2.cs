namespace Game;

/// <summary>A piece of the hero's equipment that is merged into better ones.</summary>
public class HeroItemV2
{
    public string Name = "";

    public override string ToString() => $"{Name} ({GetType().Name})";
}
