using Engine;
using Game.Screens;
using Game.Ui;

namespace Game.Tools;

/// <summary>Buys the cheapest affordable idle upgrade until none is left.</summary>
internal sealed class UpgradesBot : IAutoPlayerBehaviour
{
    public int Order => 100;

    public bool IsMeta => false;

    public IEnumerator<Wait> BetweenRuns()
    {
        while (FindCheapest() is { } button)
        {
            int level = button.SavedLevel;
            yield return Wait.For(Bot.Tap(button));
            if (button.SavedLevel == level)
            {
                throw new InvalidOperationException($"A tap on {button.UpgradeType} for {button.PriceText} bought nothing.");
            }

            Bot.UsedFeatures.Add(AutoFeature.Upgrades);
            yield return Wait.For(Bot.Settle());
        }
    }

    private static UpgradeButton? FindCheapest() => UIManager.Instance.IdlePanel.UpgradeButtons
        .Where(static button => button is { ActiveInScene: true, IsExecutable: true, ColorState: ButtonColorState.Enabled })
        .MinBy(static button => button.Price);
}
