using Game.Integration;
using Game.Player;

namespace Game.Offers;

/// <summary>Blessings boost a stat for several levels. None are available until the offer is implemented.</summary>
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

    /// <summary>The rewarded ad that activates the blessing.</summary>
    public RWAdSource RwAdSource = null!;
}
