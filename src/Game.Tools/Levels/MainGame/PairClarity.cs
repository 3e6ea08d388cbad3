using Game.Levels;
using Game.Player;

namespace Game.Tools;

/// <summary>
/// Lets the larger number of two gates side by side be the better choice. Each gate adds to what others of its kind have given, and fire rate
/// multiplies with range, so otherwise +50% of one may be worth less than +30% of the other.
/// </summary>
internal sealed class PairClarity(IReadOnlyList<SpawnData> road)
{
    private const float AimPoints = 2; // which a player who steers adds to a gate
    private const float MaxShare = 0.85f; // of the better gate's number

    private readonly Dictionary<UpgradeType, float> _dividers = GameContent.Current.Balance.GateDividers;

    /// <summary>What the better gates so far have added, for a player who takes them: 0.1 for a tenth.</summary>
    private readonly Dictionary<UpgradeType, float> _gains = new() { [UpgradeType.FireRate] = 0, [UpgradeType.Range] = 0 };

    public void Apply()
    {
        foreach (var row in FindRows())
        {
            var better = row.MaxBy(GetStrength)!;
            foreach (var other in row.Where(gate => gate != better && GetNumber(gate) > MaxShare * GetNumber(better)))
            {
                Lower(other, MathF.Floor(MaxShare * GetNumber(better) * _dividers[other.UpgradeType]));
            }

            _gains[better.UpgradeType] += GetNumber(better, AimPoints);
        }
    }

    /// <summary>Leaves the few gates without which the best things of the road would stay on one side for too long.</summary>
    private void Lower(GateSpawnData gate, float value)
    {
        float present = gate.DisplayValue;
        gate.DisplayValue = value;
        if (new RoadSides(new LevelSpawnData { SpawnDatas = [.. road] }).LongestStreak > RoadSides.MaxStreak)
        {
            gate.DisplayValue = present;
        }
    }

    /// <summary>The gates that make the crowd stronger, in the order in which they come.</summary>
    private List<List<GateSpawnData>> FindRows() => [.. road.OfType<GateSpawnData>()
        .Where(gate => gate is { IsRandomValue: false, DisplayValue: > 0 } && _gains.ContainsKey(gate.UpgradeType))
        .GroupBy(static gate => gate.position.Z)
        .OrderBy(static row => row.Key)
        .Select(static row => row.ToList())];

    /// <summary>By how much the gate multiplies the crowd's damage.</summary>
    private float GetStrength(GateSpawnData gate) => 1 + GetNumber(gate, AimPoints) / (1 + _gains[gate.UpgradeType]);

    /// <summary>What the sign says: 0.1 for a tenth.</summary>
    private float GetNumber(GateSpawnData gate, float aimPoints = 0) => (gate.DisplayValue + aimPoints) / _dividers[gate.UpgradeType];
}
