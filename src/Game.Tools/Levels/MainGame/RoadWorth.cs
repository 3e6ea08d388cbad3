using Game.Levels;
using Game.Player;

namespace Game.Tools;

/// <summary>
/// What a good player can collect on a road. All roads should offer about the same, or a run would get further by the luck of the
/// road instead of the upgrades bought for it.
/// </summary>
internal sealed class RoadWorth(LevelSpawnData data)
{
    /// <summary>What two shots are worth at the wall. Companions go on firing one.</summary>
    public const float DoubleShotGain = 1.6f;

    /// <summary>The most that a crowd may achieve without leaving the middle or an outer lane, as a share of a good player's strength.</summary>
    private const float MiddleLimit = 0.25f, OuterLimit = 0.45f;

    private const float OuterLaneX = 2.8f;
    private const float FireRate = 30, Recruits = 7.6f, Enemies = 10;
    private const float RecruitsPerEnemy = 0.1f; // make up for the warriors whom enemies cost
    private const float MaxStraightIncome = 14;

    /// <summary>0 for an average road. 1 weighs as much as being a copy of another road.</summary>
    public float Unfairness =>
        MathF.Abs((GetFireRate() + 20) * (HasDoubleShot ? DoubleShotGain : 1) - 20 - FireRate) / 25 + MathF.Abs(GetRecruits() - Recruits - RecruitsPerEnemy * GetEnemies()) / 5
        + MathF.Abs(GetEnemies() - Enemies) / 60 + 4 * Idleness;

    /// <summary>0 if steering pays: neither the middle nor an outer lane leads to the wall with too much strength or income.</summary>
    public float Idleness => MathF.Max(0, GetStraightShare(0) - MiddleLimit)
        + MathF.Max(0, MathF.Max(GetStraightShare(-OuterLaneX), GetStraightShare(OuterLaneX)) - OuterLimit)
        + MathF.Max(0, MathF.Max(new StraightRun(data, -OuterLaneX).Income, new StraightRun(data, OuterLaneX).Income) - MaxStraightIncome) / 50;

    /// <summary>The strength of a crowd that never leaves this lane, as a share of a good player's.</summary>
    public float GetStraightShare(float x) => new StraightRun(data, x).Strength / StraightRun.GetStrength(GetRecruits(), GetFireRate(), HasDoubleShot);

    private bool HasDoubleShot => data.SpawnDatas.Any(static record => record is DoubleShotGateSpawnData);

    /// <summary>The sum of the good fire-rate gates.</summary>
    private float GetFireRate() => data.SpawnDatas.OfType<GateSpawnData>()
        .Where(static gate => gate.UpgradeType == UpgradeType.FireRate)
        .Sum(static gate => MathF.Max(0, gate.IsRandomValue ? (gate.RandomValueRange.X + gate.RandomValueRange.Y) / 2 : gate.DisplayValue));

    /// <summary>The best time machine of each row, in machines of level 1.</summary>
    private float GetRecruits() => data.SpawnDatas.OfType<TimeMachineSpawnData>()
        .GroupBy(static machine => machine.position.Z)
        .Sum(static row => row.Max(static machine => 1 + 0.2f * machine.HumanLevel));

    private int GetEnemies() => data.SpawnDatas.Count(static record =>
        record is EnemySpawnData or DungeonStandingEnemySpawnData or DungeonKamikazeEnemySpawnData or DungeonSidestepEnemySpawnData);
}
