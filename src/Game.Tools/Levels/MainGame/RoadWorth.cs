using Game.Levels;
using Game.Player;

namespace Game.Tools;

/// <summary>
/// What a good player can collect on a road. All roads should offer about the same, or a run would get further by the luck of the
/// road instead of the upgrades bought for it. And no road should offer much to a player who doesn't steer.
/// </summary>
internal sealed class RoadWorth(LevelSpawnData data)
{
    public const float OuterLaneX = 2.8f;
    public const float RangeShare = 0.77f; // of what a point of fire rate is worth

    private const float FireRate = 37, Recruits = 8.2f, Enemies = 10;
    private const float RecruitsPerEnemy = 0.1f; // make up for the warriors whom enemies cost
    private const float NormalFireRate = 20; // the value of a gate that doubles it; summing several is a rough estimate
    private const float DoubleShotGain = 1.6f; // companions go on firing one

    /// <summary>What a crowd may achieve that never leaves its lane: shares of a good player's strength, the sum of its income gates, and the share of the road's coins.</summary>
    private const float MiddleShare = 0.15f, OuterShare = 0.1f, OuterIncome = 14, OuterCoins = 0.4f;

    /// <summary>0 for an average road. 1 weighs as much as being a copy of another road.</summary>
    public float Unfairness =>
        MathF.Abs(GetFireRate() - FireRate) / 25 + MathF.Abs(GetRecruits() - Recruits - RecruitsPerEnemy * GetEnemies()) / 5
        + MathF.Abs(GetEnemies() - Enemies) / 60;

    /// <summary>0 if the road is worth steering on.</summary>
    public float Idleness => 4 * (MathF.Max(0, GetStraightShare(0) - MiddleShare)
        + MathF.Max(0, MathF.Max(GetStraightShare(-OuterLaneX), GetStraightShare(OuterLaneX)) - OuterShare)
        + MathF.Max(0, MathF.Max(new StraightRun(data, -OuterLaneX).Income, new StraightRun(data, OuterLaneX).Income) - OuterIncome) / 50
        + MathF.Max(0, MathF.Max(GetCoinShare(-OuterLaneX), GetCoinShare(OuterLaneX)) - OuterCoins));

    /// <summary>Warriors times fire rate. Only the ratio of two has a meaning.</summary>
    public static float GetStrength(float machines, float fireRate) => (1 + machines) * MathF.Max(0.25f, 1 + fireRate / NormalFireRate);

    public static float WithDoubleShot(float fireRate) => DoubleShotGain * (NormalFireRate + fireRate) - NormalFireRate;

    /// <summary>The strength of a crowd that never leaves this lane, as a share of a good player's.</summary>
    public float GetStraightShare(float x) => new StraightRun(data, x).Strength / GetStrength(GetRecruits(), GetFireRate());

    private float GetCoinShare(float x) => new StraightRun(data, x).Coins / MathF.Max(1, data.SpawnDatas.OfType<CoinStackSpawnData>().Sum(static coins => coins.Amount));

    /// <summary>The sum of the best gate for fire rate or range in each row.</summary>
    private float GetFireRate()
    {
        float sum = data.SpawnDatas.OfType<GateSpawnData>()
            .Where(static gate => gate.UpgradeType != UpgradeType.Income)
            .GroupBy(static gate => gate.position.Z)
            .Sum(static row => row.Max(static gate => MathF.Max(0, RoadObjects.GetValue(gate) * (gate.UpgradeType == UpgradeType.Range ? RangeShare : 1))));
        return data.SpawnDatas.Any(static record => record is DoubleShotGateSpawnData) ? WithDoubleShot(sum) : sum;
    }

    /// <summary>The best time machine of each row, in machines of level 1.</summary>
    private float GetRecruits() => data.SpawnDatas.OfType<TimeMachineSpawnData>()
        .GroupBy(static machine => machine.position.Z)
        .Sum(static row => row.Max(RoadObjects.GetWorth));

    private int GetEnemies() => data.SpawnDatas.Count(static record =>
        record is EnemySpawnData or DungeonStandingEnemySpawnData or DungeonKamikazeEnemySpawnData or DungeonSidestepEnemySpawnData);
}
