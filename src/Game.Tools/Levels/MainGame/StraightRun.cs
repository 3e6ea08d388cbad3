using Game.Levels;
using Game.Player;

namespace Game.Tools;

/// <summary>Estimates what a crowd collects and loses that never leaves its lane.</summary>
/// <param name="x">The middle of the lane, in metres from the middle of the road.</param>
internal sealed class StraightRun(LevelSpawnData data, float x)
{
    private const float CrowdReach = 1.3f;
    private const float MachineReach = 3.3f; // the crowd's and half of the machine
    private const float GateHalfWidth = 2.3f;
    private const float FireRatePerPoint = 1 / 20f;
    private const float AimPoints = 5; // which a crowd straight ahead adds to a gate
    private const float SweepShare = 0.5f; // of the things that move from side to side

    /// <summary>Warriors times fire rate at the wall. Only the ratio to other lanes and roads has a meaning.</summary>
    public float Strength => Survivors * GetStrength(Warriors, FireRate, HasDoubleShot);

    /// <summary>In time machines.</summary>
    public float Warriors => data.SpawnDatas.OfType<TimeMachineSpawnData>().Where(machine => Touches(machine, MachineReach)).Sum(Share);

    public float FireRate => MathF.Max(-15, SumGates(UpgradeType.FireRate));

    public float Income => SumGates(UpgradeType.Income);

    public bool HasDoubleShot => data.SpawnDatas.OfType<DoubleShotGateSpawnData>().Any(gate => Touches(gate, GateHalfWidth * gate.scale.X + CrowdReach));

    /// <summary>The share of the warriors that reaches the wall.</summary>
    public float Survivors => data.SpawnDatas.Aggregate(1f, (share, record) => share * (1 - GetLoss(record)));

    public static float GetStrength(float warriors, float fireRate, bool hasDoubleShot) =>
        (1 + warriors) * (1 + FireRatePerPoint * fireRate) * (hasDoubleShot ? RoadWorth.DoubleShotGain : 1);

    private float GetLoss(SpawnData record) => record switch
    {
        ObstacleSpawnData { IsLethal: true } saw when Touches(saw, saw.Width / 2 + CrowdReach) => 0.12f,
        DungeonStandingEnemySpawnData or DungeonSidestepEnemySpawnData when Touches(record, CrowdReach + 0.5f) => 0.06f,
        DungeonKamikazeEnemySpawnData => 0.04f, // they come to the crowd
        EnemySpawnData when Touches(record, CrowdReach + 1) => 0.06f,
        HexOnWaySpawnData when Touches(record, CrowdReach + 0.5f) => 0.02f,
        _ => 0,
    };

    private float SumGates(UpgradeType type) => data.SpawnDatas.OfType<GateSpawnData>()
        .Where(gate => gate.UpgradeType == type && IsTaken(gate))
        .Sum(gate => Share(gate) * (GetValue(gate) + AimPoints));

    /// <summary>Of two gates side by side, the nearer one.</summary>
    private bool IsTaken(GateSpawnData gate) =>
        data.SpawnDatas.OfType<GateSpawnData>().FirstOrDefault(other => other != gate && other.position.Z == gate.position.Z) is { } twin
            ? MathF.Abs(gate.position.X - x) < MathF.Abs(twin.position.X - x) + (gate.position.X < twin.position.X ? 0.01f : 0)
            : Touches(gate, GateHalfWidth * gate.scale.X);

    private bool Touches(SpawnData record, float reach) => MathF.Abs(record.position.X - x) < reach;

    private static float Share(SpawnData record) => record.spawnableMovementData switch
    {
        { MoveOnHit: true, MoveOnHitPosition.X: not 0 } => 0, // dodges
        { IsHorizontalMoving: true } => SweepShare,
        _ => 1,
    };

    private static float GetValue(GateSpawnData gate) => gate.IsRandomValue ? (gate.RandomValueRange.X + gate.RandomValueRange.Y) / 2 : gate.DisplayValue;
}
