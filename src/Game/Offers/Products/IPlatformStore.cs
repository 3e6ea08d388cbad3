namespace Game.Offers;

/// <summary>The store that takes the player's money.</summary>
public interface IPlatformStore
{
    /// <param name="answered">Called once, now or later, with true if the player has paid.</param>
    void RequestPayment(IAPProduct product, Action<bool> answered);
}
