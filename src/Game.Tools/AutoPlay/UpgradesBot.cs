using Engine;
using Game.Levels.Screens;
using Game.Ui;

namespace Game.Tools;

/// <summary>Buys the idle upgrade that gains most for its price, until none is affordable.</summary>
internal sealed class UpgradesBot : IAutoPlayerBehaviour
{
    public int Order => 100;

    public bool IsMeta => false;

    public IEnumerator<Wait> BetweenRuns()
    {
        while (FindBest() is { } button)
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

    private static UpgradeButton? FindBest() => UIManager.Instance.IdlePanel.UpgradeButtons
        .Where(static button => button is { ActiveInScene: true, IsExecutable: true } && button.ColorState == ButtonColorState.Enabled)
        .MaxBy(static button => button.Gain / button.Price);
}
