namespace Game.Levels;

/// <summary>Something good on one side of the road.</summary>
public interface IRivalOffer
{
    /// <summary>Closes it, because the crowd has taken what stands on the other side.</summary>
    void Expire();
}
