using Game.Data;
using Game.Offers.Screens;
using Game.Ui;

namespace Game.Tests.Offers;

internal static class ShopTestExtensions
{
    /// <summary>Slides to the shop and waits for the panel to come to rest.</summary>
    public static ShopPanel OpenShop(this TestGame game)
    {
        var navigation = UIManager.Instance.Navigation;
        navigation.SlideTo(NavigationState.Shop);
        game.WaitUntil(() => !navigation.IsSliding);
        return game.Find<ShopPanel>();
    }
}
