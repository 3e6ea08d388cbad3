using Game.Levels;
using Game.Player;

namespace Game.Tools;

/// <summary>Estimates what a crowd collects and loses that never leaves its lane.</summary>
/// <param name="x">The middle of the lane, in metres from the middle of the road.</param>
internal sealed class StraightRun(LevelSpawnData data, float x)
{
    public const float CrowdReach = 1.3f;
    private const float MachineReach = 3.3f; // the crowd's and half of the machine
    public const float GateHalfWidth = 2.3f;
    private const float CoinReach = 1.8f;
    private const float AimPoints = 5; // which a crowd adds to a gate straight ahead; one that steers has less time
    private const float SweepShare = 0.5f; // of the things that move from side to side

    /// <summary>At the wall.</summary>
    public float Strength => Survivors * RoadWorth.GetStrength(Machines, FireRate);

    public float Machines => data.SpawnDatas.OfType<TimeMachineSpawnData>().Where(machine => Touches(machine, MachineReach)).Sum(GetShare);

    /// <summary>With the range, which is as good.</summary>
    public float FireRate
    {
        get
        {
            float sum = SumGates(UpgradeType.FireRate) + RoadWorth.RangeShare * SumGates(UpgradeType.Range);
            return data.SpawnDatas.OfType<DoubleShotGateSpawnData>().Any(gate => Touches(gate, GateHalfWidth * gate.scale.X + CrowdReach))
                ? RoadWorth.WithDoubleShot(sum)
                : sum;
        }
    }

    public float Income => SumGates(UpgradeType.Income);

    public float Coins => data.SpawnDatas.OfType<CoinStackSpawnData>().Where(coins => Touches(coins, CoinReach)).Sum(static coins => (float)coins.Amount);

    /// <summary>The share of the warriors that reaches the wall.</summary>
    public float Survivors
    {
        get
        {
            float survivors = 1;
            foreach (var record in data.SpawnDatas)
            {
                survivors *= 1 - GetLoss(record);
            }

            return survivors;
        }
    }

    private float GetLoss(SpawnData record)
    {
        var (share, reach) = RoadObjects.GetLoss(record);
        return Touches(record, reach + CrowdReach) ? share : 0;
    }

    private float SumGates(UpgradeType type) => data.SpawnDatas.OfType<GateSpawnData>()
        .Where(gate => gate.UpgradeType == type && IsTaken(gate))
        .Sum(gate => GetShare(gate) * (RoadObjects.GetValue(gate) + AimPoints));

    /// <summary>Of two gates side by side, the nearer one; from the middle, the left one.</summary>
    private bool IsTaken(GateSpawnData gate) => data.SpawnDatas.OfType<GateSpawnData>().Any(other => other != gate && other.position.Z == gate.position.Z)
        ? gate.position.X > 0 == x > 0
        : Touches(gate, GateHalfWidth * gate.scale.X);

    private bool Touches(SpawnData record, float reach) => MathF.Abs(record.position.X - x) < reach;

    private static float GetShare(SpawnData record) => record.spawnableMovementData switch
    {
        { MoveOnHit: true, MoveOnHitPosition.X: not 0 } => 0, // dodges
        { IsHorizontalMoving: true } => SweepShare,
        _ => 1,
    };
}
