using Game.Levels;
using Game.Player;

namespace Game.Tools;

/// <summary>Whether a road makes the crowd change sides: the best things take turns, both sides add fire rate, and whoever stays at an edge is hurt there.</summary>
internal sealed class RoadSides(LevelSpawnData data)
{
    public const int MaxStreak = 2;
    public const float MaxSafeMetres = 58.5f; // at an edge: four and a half rows

    private const int MaxFireRateSurplus = 1;
    private const float RowGap = 5; // between things of one row, in metres
    private const float MinWorth = 0.4f; // as a share of a time machine; less isn't worth a change of sides
    private const float Difference = 0.1f;

    public bool IsOneSided => LongestStreak > MaxStreak || LongestSafeMetres > MaxSafeMetres || FireRateSurplus > MaxFireRateSurplus;

    /// <summary>How many rows in succession have their best thing on the same side.</summary>
    public int LongestStreak
    {
        get
        {
            var (longest, streak, side) = (0, 0, 0);
            foreach (int next in FindGoodSides())
            {
                streak = next == side ? streak + 1 : 1;
                side = next;
                longest = Math.Max(longest, streak);
            }

            return longest;
        }
    }

    /// <summary>How far a crowd gets at an edge without being hurt.</summary>
    public float LongestSafeMetres => MathF.Max(GetSafeMetres(-RoadWorth.OuterLaneX), GetSafeMetres(RoadWorth.OuterLaneX));

    /// <summary>How many more of the gates that add fire rate stand on one side than on the other.</summary>
    private int FireRateSurplus => Math.Abs(data.SpawnDatas.OfType<GateSpawnData>()
        .Where(static gate => gate is { UpgradeType: UpgradeType.FireRate, DisplayValue: > 0 })
        .Sum(static gate => Math.Sign(gate.position.X)));

    /// <summary>Whether a crowd that never leaves this lane loses by it.</summary>
    public static bool Hurts(SpawnData record, float x) => new StraightRun(new LevelSpawnData { SpawnDatas = [record] }, x).Strength < 1;

    /// <summary>
    /// Those on the left, with as many on the right. What level their warriors start from makes no difference: shots soon raise all of them to the same.
    /// </summary>
    public static IEnumerable<TimeMachineSpawnData> FindEqualMachines(IReadOnlyCollection<SpawnData> road)
    {
        var machines = road.OfType<TimeMachineSpawnData>().ToList();
        return machines.Where(machine => machine.position.X < 0 && CountNear(machine, -1) == CountNear(machine, 1));

        int CountNear(TimeMachineSpawnData machine, int side) =>
            machines.Count(other => other.position.X * side > 0 && MathF.Abs(other.position.Z - machine.position.Z) < RowGap);
    }

    private IEnumerable<int> FindGoodSides()
    {
        var (left, right, lastZ) = (0f, 0f, float.MinValue);
        foreach (var record in data.SpawnDatas.Where(static record => GetWorth(record) >= MinWorth).OrderBy(static record => record.position.Z))
        {
            if (record.position.Z - lastZ > RowGap)
            {
                if (MathF.Abs(left - right) > Difference)
                {
                    yield return left > right ? -1 : 1;
                }

                (left, right) = (0, 0);
            }

            lastZ = record.position.Z;
            ref float side = ref record.position.X < 0 ? ref left : ref right;
            side += GetWorth(record);
        }

        if (MathF.Abs(left - right) > Difference)
        {
            yield return left > right ? -1 : 1;
        }
    }

    /// <summary>What slides from side to side belongs to none.</summary>
    private static float GetWorth(SpawnData record) => record.spawnableMovementData.IsHorizontalMoving ? 0 : RoadObjects.GetWorth(record);

    private float GetSafeMetres(float x)
    {
        var records = data.SpawnDatas.Where(static record => record is not LevelEndEnemySpawnData).OrderBy(static record => record.position.Z).ToList();
        var (longest, last) = (0f, records[0].position.Z);
        foreach (var record in records)
        {
            if (Hurts(record, x))
            {
                longest = MathF.Max(longest, record.position.Z - last);
                last = record.position.Z;
            }
        }

        return MathF.Max(longest, records[^1].position.Z - last);
    }
}
