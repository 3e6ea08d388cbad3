using Game.Player;

namespace Game.Levels;

/// <summary>Something good on one side of the road.</summary>
public interface IRivalOffer
{
    /// <summary>True once the crowd has shot at it.</summary>
    bool WasHit { get; }

    /// <summary>By how much stronger it will make a crowd that runs at it from now on, as its sign says: 0.1 for a tenth.</summary>
    float ForeseeGain(PlayerManager player);

    /// <summary>Closes it, because the crowd has taken what stands on the other side.</summary>
    void Expire();
}
