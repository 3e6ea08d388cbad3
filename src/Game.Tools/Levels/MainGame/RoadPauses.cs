using Game.Levels;
using Game.Player;

namespace Game.Tools;

/// <summary>How long a crowd can stay in one lane without missing or losing anything.</summary>
internal sealed class RoadPauses
{
    public const float MaxSeconds = 6;

    private const float RowGap = 3; // objects closer than this, in metres, are one question
    private const float Negligible = 0.1f; // share of the crowd's strength; a lone enemy is shot instead of avoided
    private const float AimReach = 2.2f; // from which an XP station or a key is hit

    private static readonly float[] _lanes = [-3, -2, -1, 0, 1, 2, 3];

    private readonly float[] _laneStarts = new float[_lanes.Length];
    private float _longest;

    public RoadPauses(LevelSpawnData data)
    {
        var records = data.SpawnDatas.Where(static record => record is not LevelEndEnemySpawnData).OrderBy(static record => record.position.Z).ToList();
        Array.Fill(_laneStarts, records[0].position.Z);
        for (int i = 0; i < records.Count;)
        {
            var row = new LevelSpawnData();
            do
            {
                row.SpawnDatas.Add(records[i++]);
            }
            while (i < records.Count && records[i].position.Z - records[i - 1].position.Z <= RowGap);
            Pass(row);
        }
    }

    public float LongestSeconds => _longest / PlayerMovementSettings.Current.data.playerSpeed;

    private void Pass(LevelSpawnData row)
    {
        float z = row.SpawnDatas[0].position.Z;
        float[] worth = [.. _lanes.Select(x => GetWorth(row, x))];
        float enough = (1 - Negligible) * worth.Max();
        bool isTie = MathF.Min(worth[0], worth[^1]) >= enough && HasTwoGates(row);
        for (int lane = 0; lane < _lanes.Length; lane++)
        {
            _longest = MathF.Max(_longest, z - _laneStarts[lane]);
            if (isTie || worth[lane] < enough || row.SpawnDatas.Exists(record => MustBeFollowed(record) || NeedsAMove(record, _lanes[lane])))
            {
                _laneStarts[lane] = z;
            }
        }
    }

    /// <summary>If they are worth the same, the crowd gets the worse one unless it changes sides.</summary>
    private static bool HasTwoGates(LevelSpawnData row) => row.SpawnDatas.OfType<GateSpawnData>()
        .Where(static gate => gate.DisplayValue > 0)
        .GroupBy(static gate => gate.position.Z)
        .Any(static gates => gates.Count() > 1);

    /// <summary>It slides, or will jump aside.</summary>
    private static bool MustBeFollowed(SpawnData record) => record is TimeMachineSpawnData or GateSpawnData
        && record.spawnableMovementData is { IsHorizontalMoving: true } or { MoveOnHit: true, MoveOnHitPosition.X: not 0 };

    private static bool NeedsAMove(SpawnData record, float x) => MathF.Abs(record.position.X - x) is var distance && record switch
    {
        XpStationSpawnData or FrozenKeySpawnData => distance > AimReach,
        ObstacleSpawnData saw => distance < saw.Width / 2 + StraightRun.CrowdReach,
        HexOnWaySpawnData => distance < 0.5f + StraightRun.CrowdReach,
        GateSpawnData { DisplayValue: < 0 } toll => distance < StraightRun.GateHalfWidth * toll.scale.X,
        _ => false,
    };

    private static float GetWorth(LevelSpawnData row, float x)
    {
        var run = new StraightRun(row, x);
        return run.Strength * (1 + run.Income / 100);
    }
}
