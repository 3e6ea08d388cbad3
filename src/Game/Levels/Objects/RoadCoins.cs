using Game.Data;
using Game.Player;

namespace Game.Levels;

/// <summary>
/// Makes each heap of coins on the road worth the same share of what the run will probably pay. That multiplies in the course of an era, and
/// with every purchase.
/// </summary>
internal static class RoadCoins
{
    /// <summary>What a run usually breaks, compared with what the crowd that sets out would shoot away in a second.</summary>
    private const float UsualStrength = 16;

    /// <summary>New players break less than this, and hardly steer yet.</summary>
    private const float FirstEraShare = 0.5f;

    /// <summary>Call for a new road, and again when the crowd has become stronger.</summary>
    public static void Share()
    {
        if (GameplayRuntimeConfig.Instance.CurrentEra.IdleCurrencyType != CurrencyType.Coin)
        {
            return;
        }

        var holders = new List<ICoinHolder>();
        LevelManager.Instance.CurrentLevel!.FindAllInTree(holders, includeInactive: true);
        float value = LevelData.Current.IsTutorialLevel() ? 1 : GetHeapWorth() / GetUsualHeap(holders);
        holders.ForEach(holder => holder.SetCoinValue(value));
    }

    private static float GetHeapWorth()
    {
        float share = GameContent.Current.Balance.RoadCoinShare * (GameplayRuntimeConfig.Instance.CurrentEra.Number == 1 ? FirstEraShare : 1);
        return share * ForecastPay(UsualStrength * CrowdPower.Calculate() * Hexagon.HealthShare);
    }

    private static float GetUsualHeap(List<ICoinHolder> holders) =>
        MathF.Max(1, holders.OfType<CoinStack>().Select(static heap => (float)heap.FileAmount).DefaultIfEmpty().Average());

    /// <summary>Before the player's income. The richest lanes count, because most players choose them as long as they can.</summary>
    private static float ForecastPay(float strength)
    {
        float coins = 0;
        foreach (var layer in HexagonLevelEndController.Current!.Layers)
        {
            float health = layer.Hexagons.Min(static block => block.InitialHealth);
            coins += Math.Clamp(strength / health, 0, 1) * layer.Hexagons.Max(static block => block.Prize.Coins);
            strength -= health;
        }

        return coins;
    }
}
