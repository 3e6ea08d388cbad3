using Engine;
using Game.Data;
using Game.Levels;
using Game.Levels.Screens;
using Game.Player;
using Game.Ui;

namespace Game.Tools;

/// <summary>Buys the cheapest idle upgrade until none is affordable.</summary>
internal sealed class UpgradesBot : IAutoPlayerBehaviour
{
    public int Order => 100;

    public bool IsMeta => false;

    private static IEnumerable<UpgradeButton> Offers =>
        UIManager.Instance.IdlePanel.UpgradeButtons.Where(static button => button is { ActiveInScene: true, IsMaxLevel: false });

    public IEnumerator<Wait> BetweenRuns()
    {
        var currency = GameplayRuntimeConfig.Instance.CurrentEra.IdleCurrencyType;
        float purse = currency.Balance();
        string offers = string.Join(',', Offers.Select(static button => $"{button.UpgradeType}:{button.Price:0}"));
        var bought = new List<UpgradeType>();
        while (FindCheapest() is { } button)
        {
            int level = button.SavedLevel;
            yield return Wait.For(Bot.Tap(button));
            if (button.SavedLevel == level)
            {
                throw new InvalidOperationException($"A tap on {button.UpgradeType} for {button.PriceText} bought nothing.");
            }

            bought.Add(button.UpgradeType);
            Bot.UsedFeatures.Add(AutoFeature.Upgrades);
            yield return Wait.For(Bot.Settle());
        }

        if (Offers.Any())
        {
            Bot.Report($"purse={purse:0} offers={offers} bought={bought.Count} purchases={string.Join(',', bought)} left={currency.Balance():0} next={Offers.Min(static button => button.Price):0}");
        }
    }

    private static UpgradeButton? FindCheapest() => Offers
        .Where(static button => button is { IsExecutable: true, ColorState: ButtonColorState.Enabled })
        .MinBy(static button => button.Price);
}
