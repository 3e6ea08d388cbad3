namespace Game;

/// <summary>Blessings make a stat better for some levels. There are none until the offer exists.</summary>
public sealed class BlessingsOffer : Offer
{
    public bool TryGetBlessing(StatType statType, out Blessing blessing)
    {
        blessing = null!;
        return false;
    }

    public void ActivateBlessing(Blessing blessing) { }
}

public sealed class Blessing
{
    public StatType StatType;

    /// <summary>The video that gives it.</summary>
    public RWAdSource RwAdSource = null!;
}
