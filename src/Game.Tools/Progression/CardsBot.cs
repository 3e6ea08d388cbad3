using Engine;
using Game.Data;
using Game.Levels;
using Game.Progression;
using Game.Progression.Screens;
using Game.Ui;

namespace Game.Tools;

/// <summary>Buys cards or abilities with the diamonds above a reserve for hard eras, and upgrades every card that it can.</summary>
internal sealed class CardsBot : IAutoPlayerBehaviour
{
    private const int DiamondReserve = 250, MaxPurchasesPerVisit = 2;

    public int Order => 60;

    private static CardManager Cards => CardManager.Instance;

    public IEnumerator<Wait> BetweenRuns()
    {
        if (!AutoNavigator.IsOpen(NavigationState.Cards))
        {
            yield break;
        }

        for (int i = 0; i < MaxPurchasesPerVisit && ChooseAmount() is > 0 and var amount; i++)
        {
            yield return Wait.For(Buy(amount));
        }

        while (!AbilityManager.UseAbility && Cards.CardConfig.CardDatas.Find(Cards.SaveController.IsCardUpgradeable) is { } card)
        {
            yield return Wait.For(Upgrade(card));
        }
    }

    private static int ChooseAmount() => new[] { CardManager.BundleCardAmount, 1 }.FirstOrDefault(IsWorthBuying);

    private static bool IsWorthBuying(int amount)
    {
        var abilities = AbilityManager.Instance;
        var (currency, price) = !AbilityManager.UseAbility ? Cards.GetPrice(amount)
            : (CurrencyType.Diamond, amount == 1 ? abilities.Config.AbilityPrice : abilities.Config.AbilityBundlePrice);
        bool isHardEra = GameplayRuntimeConfig.CurrentEra.IdleCurrencyType == CurrencyType.Diamond;
        return currency == CurrencyType.CardPack ||
            (!isHardEra && currency.CanPay(price + DiamondReserve) && (!AbilityManager.UseAbility || abilities.CanDraw));
    }

    private static IEnumerator<Wait> Buy(int amount)
    {
        yield return Wait.For(AbilityManager.UseAbility ? AutoNavigator.GoTo<AbilityTab>() : AutoNavigator.GoTo<CardsTab>());
        yield return Wait.For(Bot.CloseModals());
        var navigation = UIManager.Instance.Navigation;
        var buttons = (navigation.GetTab<AbilityTab>()?.PurchaseButtons ?? navigation.GetTab<CardsTab>()?.CardPurchaseButtonsContainer)!;
        yield return Wait.For(Bot.Tap(amount == 1 ? buttons.PurchaseButton : buttons.PurchaseBundleButton));
        yield return Wait.For(Bot.CloseModals());
        Bot.Report(AutoFeature.Cards, $"bought={(AbilityManager.UseAbility ? "abilities" : "cards")} amount={amount}");
    }

    private static IEnumerator<Wait> Upgrade(CardData card)
    {
        yield return Wait.For(AutoNavigator.GoTo<CardsTab>());
        var tab = UIManager.Instance.Navigation.GetTab<CardsTab>()!;
        yield return Wait.For(Bot.Tap(tab.CardsDisplayContainer!.Reveal(card)));
        while (Cards.SaveController.IsCardUpgradeable(card))
        {
            yield return Wait.For(Bot.Tap(tab.GetDialog<CardUpgradeDialog>().UpgradeButton));
        }

        yield return Wait.For(Bot.CloseModals());
    }
}
