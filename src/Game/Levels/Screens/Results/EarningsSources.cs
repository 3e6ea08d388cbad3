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
    public void Init(float coins)
    {
        Active = coins > 0 && GameManager.Instance.PlayerManager is { CoinsFromRoad: not null };
        if (!Active)
        {
            return;
        }

        var player = GameManager.Instance.PlayerManager!;
        float road = player.CoinsFromRoad!.Value;
        float income = CurrencyManager.Instance.GetIncomeMultiplier(CurrencyType.Coin) / StatsCalculator.Instance.GetStat(StatType.Income, StatSourceFlag.All) - 1;
        Text = $"Road {Format(road)}<space=1.5em>Wall {Format(coins - road - player.GiftedCoins)}{(player.GiftedCoins > 0 ? $"<space=1.5em>Gift {Format(player.GiftedCoins)}" : "")}{(MathF.Abs(income) < 0.005f ? "" : $"<space=1.5em>Income gates {income:+0%;-0%}")}";
    }

    private static string Format(float amount) => BalanceFormatter.FormatAmount(amount).Color(Kit.Gold);
}
