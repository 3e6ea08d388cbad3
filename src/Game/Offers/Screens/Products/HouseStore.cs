using Engine;

namespace Game.Offers.Screens;

/// <summary>The built-in store. It takes no money, and asks the player to confirm every purchase.</summary>
public sealed class HouseStore : IPlatformStore
{
    public void RequestPayment(IAPProduct product, Action<bool> answered) => Scenes.Find<IAPUIManager>()!.Ask(product, answered);
}
