using Engine;

namespace Game;

/// <summary>Buys idle upgrades like a sensible person: always the cheapest one that can be paid.</summary>
internal static class AutoBuyer
{
    /// <summary>One after another, as fast as a finger taps.</summary>
    public static IEnumerator<Wait> BuyUpgrades()
    {
        while (FindCheapest() is { } button)
        {
            int level = button.SavedLevel;
            yield return Wait.For(AutoPlayer.Tap(button));
            if (button.SavedLevel == level)
            {
                throw new InvalidOperationException($"A tap on {button.UpgradeType} for {button.PriceText} buys nothing.");
            }
        }
    }

    private static UpgradeButton? FindCheapest() => UIManager.Instance.IdlePanel.UpgradeButtons
        .Where(static button => button is { ActiveInScene: true, IsExecutable: true } && button.ColorState == ButtonColorState.Enabled)
        .MinBy(static button => button.Price);
}
