using Game.Levels;
using Game.Player;

namespace Game.Tools;

/// <summary>Lets one of two gates side by side clearly be the better choice.</summary>
internal sealed class GateClarity(IReadOnlyList<SpawnData> road)
{
    private const float MaxShare = 0.77f; // of what the better gate is worth, for the other's number
    private const float IncomeShare = 0.7f; // of what the same number is worth as damage, which also earns coins at the wall

    private readonly Dictionary<UpgradeType, float> _dividers = GameContent.Current.Balance.GateDividers;

    public void Apply()
    {
        foreach (var row in FindRows())
        {
            var better = row.MaxBy(GetWorth)!;
            float limit = MaxShare * GetWorth(better);
            foreach (var other in row.Where(gate => gate != better && GetNumber(gate) > limit))
            {
                float value = MathF.Floor(limit * _dividers[other.UpgradeType]);
                Lower(other, MathF.Max(value, RoadTweak.GetLeastTempting(better, other.UpgradeType)));
            }
        }
    }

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

    private List<List<GateSpawnData>> FindRows() => [.. road.OfType<GateSpawnData>()
        .Where(static gate => gate is { IsRandomValue: false, DisplayValue: > 0 })
        .GroupBy(static gate => gate.position.Z)
        .Select(static row => row.ToList())];

    private float GetWorth(GateSpawnData gate) => GetNumber(gate) * (gate.UpgradeType == UpgradeType.Income ? IncomeShare : 1);

    /// <summary>What the sign will say: 0.1 for a tenth.</summary>
    private float GetNumber(GateSpawnData gate) => gate.DisplayValue / _dividers[gate.UpgradeType];
}
