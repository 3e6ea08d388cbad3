using Engine;
using Game.App;
using Game.Data;

namespace Game.Tools;

/// <summary>A game far enough along for every feature to be open, with plenty of every currency.</summary>
public static class LateGame
{
    private const float Coins = 1e6f, Diamonds = 20_000, Others = 300;

    /// <summary>Replaces the saved game and boots.</summary>
    public static void Start(Host host)
    {
        new GallerySave((Timeline: 6, Era: 2, Level: 3)).Store();
        GameProgram.Start(host);
        host.Run(FillBalances());
    }

    private static IEnumerator<Wait> FillBalances()
    {
        yield return Wait.Until(AutoPlayer.IsAtHome);
        foreach (var currency in CurrencyManager.Instance.Currencies.Keys)
        {
            float amount = currency switch { CurrencyType.Coin => Coins, CurrencyType.Diamond => Diamonds, _ => Others };
            CurrencyManager.Instance.SetCurrency(new(currency, amount, Core.GameMode.Any, CurrencyActionSource.None));
        }
    }
}
