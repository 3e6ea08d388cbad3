using Game.Data;

namespace Game.Levels;

/// <summary>Keeps the coins on the road in step with the wall's pay, which multiplies in the course of an era.</summary>
internal static class RoadCoins
{
    /// <summary>The first run breaks about as many layers. More would make coins worth more than its warriors.</summary>
    private const int TutorialLayers = 3;

    /// <summary>Of the most that the road pays. New players hardly steer yet, and live on its coins.</summary>
    private const float FirstEraShare = 0.5f;

    /// <param name="amount">From the level file.</param>
    public static float Adjust(float amount, Era era)
    {
        if (era.LevelEndHexData.length == 0)
        {
            return amount;
        }

        int layers = LevelData.Current.IsTutorialLevel() ? TutorialLayers : PlayerData.Current.highScore;
        return MathF.Round(amount * era.CoinScale * GetFactor(layers, era));
    }

    /// <param name="layers">Of the era's own wall, that its best run broke.</param>
    private static float GetFactor(int layers, Era era)
    {
        var balance = GameContent.Current.Balance;
        var wall = era.LevelEndHexData;
        layers = Math.Max(LevelData.Current.IsTutorialLevel() ? 0 : balance.RoadCoinMinLayers, layers);

        // Where few layers break, the road would otherwise pay more than the wall.
        float share = balance.RoadCoinShare * (era.Number == 1 ? FirstEraShare : MathF.Sqrt(MathF.Min(1, (float)layers / wall.length)));
        return share * wall.GetReward(wall.GetHealth(layers)) / wall.hexReward;
    }
}
