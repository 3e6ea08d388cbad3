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
        var balance = GameContent.Current.Balance;
        var wall = era.LevelEndHexData;
        if (wall.length == 0)
        {
            return amount;
        }

        int layers = LevelData.Current.IsTutorialLevel()
            ? TutorialLayers
            : Math.Max(balance.RoadCoinMinLayers, PlayerData.Current.highScore);

        // Where few layers break, the road would otherwise pay more than the wall.
        float share = balance.RoadCoinShare * (era.Number == 1 ? FirstEraShare : MathF.Sqrt(MathF.Min(1, (float)layers / wall.length)));
        return MathF.Round(amount * era.CoinScale * share * wall.GetReward(wall.GetHealth(layers)) / wall.hexReward);
    }
}
