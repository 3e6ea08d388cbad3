using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>Where a run's coins came from, so that a run that got further but earned less explains itself.</summary>
public sealed class EarningsSources : Kit.Text
{
    public EarningsSources()
        : base(size: 40)
    {
        Size = new(940, 52);
        Color = Kit.PaleBlue;
    }

    /// <param name="coins">All that the run earned; 0 to stay hidden.</param>
    /// <param name="multiplier">The level-end bonus, which the total shown above includes.</param>
    public void Init(float coins, float multiplier)
    {
        Active = coins > 0 && GameManager.Instance.PlayerManager is { Statistics.Recruits: not null };
        if (!Active)
        {
            return;
        }

        var player = GameManager.Instance.PlayerManager!;
        float income = GameplayRuntimeConfig.Instance.CurrentEra.IdleCurrencyType == CurrencyType.Coin ? player.GateIncome : 0;
        float wall = MathF.Floor(player.Statistics.CoinsFromWall * multiplier), gift = MathF.Floor(player.Statistics.GiftedCoins * multiplier);
        List<string> sources =
        [
            $"Road {Format(MathF.Floor(coins * multiplier) - wall - gift)}", // so that whole coins add up
            $"Wall {Format(wall)}",
        ];
        if (gift > 0)
        {
            sources.Add($"Starting gift {Format(gift)}");
        }

        if (MathF.Abs(income) >= 0.005f)
        {
            sources.Add($"Income gates {income:+0%;-0%}");
        }

        Text = string.Join("<space=1.5em>", sources);
    }

    private static string Format(float amount) => BalanceFormatter.FormatAmount(amount).Color(Kit.Gold);
}
