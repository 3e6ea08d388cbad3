using Game.Levels;
using Game.Player;

namespace Game.Tools;

/// <summary>
/// What a good player can collect on a road. All roads should offer about the same, or a run would get further by the luck of the
/// road instead of the upgrades bought for it.
/// </summary>
internal sealed class RoadWorth(LevelSpawnData data)
{
    private const float FireRate = 30, Recruits = 7.6f, Enemies = 10;
    private const float RecruitsPerEnemy = 0.1f; // make up for the warriors whom enemies cost

    /// <summary>0 for an average road. 1 weighs as much as being a copy of another road.</summary>
    public float Unfairness =>
        MathF.Abs(GetFireRate() - FireRate) / 25 + MathF.Abs(GetRecruits() - Recruits - RecruitsPerEnemy * GetEnemies()) / 5
        + MathF.Abs(GetEnemies() - Enemies) / 60;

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
