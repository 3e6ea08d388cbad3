namespace Game.Hero;

/// <summary>An item of hero equipment that can be merged into a higher rarity.</summary>
public class HeroItemV2
{
    public string Name = "";

    public override string ToString() => $"{Name} ({GetType().Name})";
}
