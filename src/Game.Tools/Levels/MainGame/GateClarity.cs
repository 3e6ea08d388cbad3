using Game.Levels;
using Game.Player;

namespace Game.Tools;

/// <summary>
/// Lets one of two gates side by side clearly be the better choice, by the numbers that their signs will show when the crowd gets there: each
/// gate counts for less the more others of its kind have given. For the same reason, red gates cost more towards the end.
/// </summary>
internal sealed class GateClarity(IReadOnlyList<SpawnData> road)
{
    private const float AimPoints = 2; // which a player who steers adds to a gate
    private const float MaxShare = 0.77f; // of what the better gate is worth, for the other's number
    private const float LeastToll = 0.13f; // of a red gate; whoever loses less walks through it
    private const float IncomeShare = 0.7f; // of what the same number is worth as damage, which also earns coins at the wall

    private readonly Dictionary<UpgradeType, float> _dividers = GameContent.Current.Balance.GateDividers;

    /// <summary>What the better gates so far have added, for a player who takes them: 0.1 for a tenth.</summary>
    private readonly Dictionary<UpgradeType, float> _gains = new() { [UpgradeType.FireRate] = 0, [UpgradeType.Range] = 0, [UpgradeType.Income] = 0 };

    public void Apply()
    {
        foreach (var row in FindRows())
        {
            if (row[0].DisplayValue < 0)
            {
                row.ForEach(RaiseToll);
                continue;
            }

            var better = row.MaxBy(GetWorth)!;
            float limit = MaxShare * GetWorth(better);
            foreach (var other in row.Where(gate => gate != better && GetNumber(gate) > limit))
            {
                float value = MathF.Floor(limit * (1 + _gains[other.UpgradeType]) * _dividers[other.UpgradeType]);
                Lower(other, MathF.Max(value, RoadTweak.GetLeastTempting(better, other.UpgradeType)));
            }

            _gains[better.UpgradeType] += (better.DisplayValue + AimPoints) / _dividers[better.UpgradeType];
        }
    }

    private void RaiseToll(GateSpawnData gate) =>
        gate.DisplayValue = MathF.Min(gate.DisplayValue, -MathF.Ceiling(LeastToll * (1 + _gains[gate.UpgradeType]) * _dividers[gate.UpgradeType]));

    /// <summary>Leaves the few gates without which the best things of the road would stay on one side for too long.</summary>
    private void Lower(GateSpawnData gate, float value)
    {
        float present = gate.DisplayValue;
        gate.DisplayValue = MathF.Min(present, value);
        if (new RoadSides(new LevelSpawnData { SpawnDatas = [.. road] }).LongestStreak > RoadSides.MaxStreak)
        {
            gate.DisplayValue = present;
        }
    }

    /// <summary>In the order in which they come.</summary>
    private List<List<GateSpawnData>> FindRows() => [.. road.OfType<GateSpawnData>()
        .Where(static gate => gate is { IsRandomValue: false })
        .GroupBy(static gate => (gate.position.Z, gate.DisplayValue < 0))
        .OrderBy(static row => row.Key)
        .Select(static row => row.ToList())];

    private float GetWorth(GateSpawnData gate) => GetNumber(gate) * (gate.UpgradeType == UpgradeType.Income ? IncomeShare : 1);

    /// <summary>What the sign will say: 0.1 for a tenth.</summary>
    private float GetNumber(GateSpawnData gate) => gate.DisplayValue / _dividers[gate.UpgradeType] / (1 + _gains[gate.UpgradeType]);
}
